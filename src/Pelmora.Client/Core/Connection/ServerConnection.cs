namespace Pelmora.Client;

/// <summary>Base of the two connections to the game's servers. Listeners stay subscribed across reconnections.</summary>
public abstract class ServerConnection<T> : LastingComponent<T>
    where T : ServerConnection<T>
{
    /// <summary>How long a message waits for the connection before it is dropped.</summary>
    private const double TimeoutSeconds = 25;

    private const int LongestLine = 600;

    private readonly List<(string Text, double Until)> waiting = [];
    private WebSocket? w;
    private Routine? pump;

    /// <summary>Every received message, in the order in which they came.</summary>
    public Signal<string> onMessage { get; } = new();

    public Signal onOpen { get; } = new();

    /// <summary>The connection couldn't be opened or was lost.</summary>
    public Signal onClose { get; } = new();

    public bool isConnected { get; private set; }

    /// <summary>The last attempt failed because the server's certificate was rejected.</summary>
    public bool IsUntrusted => w is { IsUntrusted: true };

    /// <summary>Identifies the sender. It is part of every message.</summary>
    public Json? queryvars { get; set; }

    /// <summary>The network signed in with.</summary>
    public string platform { get; set; } = "";

    protected string Url { get; private set; } = "";

    /// <summary>An <see cref="Order"/> was sent, and no message has been received since.</summary>
    protected bool IsAnswerAwaited { get; private set; }

    /// <summary>It is open, or an attempt to open it is under way.</summary>
    protected bool IsBusy => pump is { IsRunning: true };

    private static string Name => typeof(T).Name;

    private bool IsOpen => isConnected && w is { IsOpen: true };

    /// <summary>Signs and sends a message. While the connection is away, the message waits for some seconds.</summary>
    public static void SendJson(Json msg) => instance.Deliver(msg);

    /// <summary>Sends a command with its members: <c>Send("kickFrom", ("userID", id))</c>.</summary>
    public static void Send(string command, params ReadOnlySpan<(string Name, Json? Value)> members) => SendJson(Message(command, members));

    /// <summary>
    /// Sends a command that costs or gives something: at once or not at all, since a queued one would be carried out in addition to the
    /// player's second try. Notifies the player when it can't be sent.
    /// </summary>
    /// <returns>True if it was sent.</returns>
    public static bool Order(string command, params ReadOnlySpan<(string Name, Json? Value)> members)
    {
        if (!IsThereOrTells())
        {
            return false;
        }

        Send(command, members);
        instance.IsAnswerAwaited = true;
        return true;
    }

    /// <summary>Checks whether an <see cref="Order"/> could be sent now, and notifies the player if not.</summary>
    public static bool IsThereOrTells()
    {
        if (instance.IsOpen)
        {
            return true;
        }

        Notices.Show("NoConnection");
        return false;
    }

    /// <summary>
    /// Sends a command for something that the player has earned already. It waits for the connection without a time limit.
    /// </summary>
    public static void SendEarned(string command, params ReadOnlySpan<(string Name, Json? Value)> members) =>
        SendEarned(Message(command, members));

    /// <summary>The same with the whole message.</summary>
    public static void SendEarned(Json msg) => instance.Deliver(msg, double.PositiveInfinity);

    /// <summary>Opens the connection. Ends when it is open, has failed, or was replaced by another attempt.</summary>
    public IEnumerator Connect(string url)
    {
        Log.Info("Connecting " + Name);
        Url = url;
        Drop();
        w = new WebSocket(new Uri(url));
        w.onOpen.Add(Opened);
        w.onMessage.Add(Heard);
        w.onClose.Add(Closed);
        Routine attempt = pump = StartRoutine(w.Connect());
        yield return Wait.Until(() => isConnected || attempt.IsDone);
    }

    protected static Json Message(string command, ReadOnlySpan<(string Name, Json? Value)> members)
    {
        var message = new Json { { "command", command } };
        foreach ((string name, Json? value) in members)
        {
            message[name] = value;
        }

        return message;
    }

    protected virtual void Deliver(Json msg, double timeoutSeconds = TimeoutSeconds)
    {
        if (platform.Length == 0)
        {
            throw new ArgumentException("Incorrect platform");
        }

        if (queryvars is null)
        {
            throw new ArgumentException("Incorrect queryvars");
        }

        msg["requestTime"] = GameManager.instance.m_time;
        string text = Envelope.Seal(msg, queryvars, platform, GameSettings.Current.Salt);
        if (IsOpen)
        {
            w!.SendString(text);
        }
        else
        {
            waiting.Add((text, Frame.Time + timeoutSeconds));
        }
    }

    protected override void Update()
    {
        if (waiting.Count > 0 && waiting.RemoveAll(message => Frame.Time >= message.Until) is > 0 and var lost)
        {
            Log.Warn($"{lost} messages of {Name} found no connection and are lost");
        }
    }

    protected override void Destroyed()
    {
        w?.Close();
        base.Destroyed();
    }

    protected virtual void Opened()
    {
        Log.Info(Name + " Connected");
        isConnected = true;
        foreach ((string text, _) in waiting)
        {
            w!.SendString(text);
        }

        waiting.Clear();
        onOpen.Raise();
    }

    protected virtual void Closed()
    {
        Log.Warn("onClose " + Name);
        isConnected = false;
        onClose.Raise();
    }

    protected void DropWaiting() => waiting.Clear();

    private void Heard(string text)
    {
        IsAnswerAwaited = false;
        string line = text.Length > LongestLine ? $"{text[..LongestLine]}... ({text.Length} letters)" : text;
        Log.Info($"msg {Name} {Secrets.Mask(line)}");
        onMessage.Raise(text);
    }

    /// <summary>Closes the last attempt and unsubscribes from it, so that its end isn't reported.</summary>
    private void Drop()
    {
        pump?.Stop();
        isConnected = false;
        if (w is not null)
        {
            w.onOpen.Clear();
            w.onMessage.Clear();
            w.onClose.Clear();
            w.Close();
        }
    }
}
