namespace Pelmora.Client;

/// <summary>What the two connections to the game's servers have in common. Listeners stay across reconnections.</summary>
public abstract class ServerConnection<T> : LastingComponent<T>
    where T : ServerConnection<T>
{
    /// <summary>So long a message waits for the connection before it is lost.</summary>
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

    /// <summary>The last attempt failed on the server's certificate.</summary>
    public bool IsUntrusted => w is { IsUntrusted: true };

    /// <summary>Who sends: goes with every message.</summary>
    public Json? queryvars { get; set; }

    /// <summary>The network signed in with.</summary>
    public string platform { get; set; } = "";

    protected string Url { get; private set; } = "";

    /// <summary>Something was ordered, and nothing was heard since.</summary>
    protected bool IsAnswerAwaited { get; private set; }

    /// <summary>It is open, or an attempt to open it is under way.</summary>
    protected bool IsBusy => pump is { IsRunning: true };

    private static string Name => typeof(T).Name;

    private bool IsOpen => isConnected && w is { IsOpen: true };

    /// <summary>Signs a message and sends it, or keeps it for a while if the connection is just away.</summary>
    public static void SendJson(Json msg) => instance.Deliver(msg);

    /// <summary>Sends a command with its members: <c>Send("kickFrom", ("userID", id))</c>.</summary>
    public static void Send(string command, params ReadOnlySpan<(string Name, Json? Value)> members) => SendJson(Message(command, members));

    /// <summary>
    /// Sends what costs or gives something, at once or not at all: what waited for the connection would be carried out beside the
    /// player's second try. Tells the player when it can't be sent.
    /// </summary>
    /// <returns>Has it gone out?</returns>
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

    /// <summary>For those who must know before they begin that an <see cref="Order"/> would go out.</summary>
    public static bool IsThereOrTells()
    {
        if (instance.IsOpen)
        {
            return true;
        }

        Notices.Show("NoConnection");
        return false;
    }

    /// <summary>Sends what the player has earned already. It waits for the connection for as long as the game runs.</summary>
    public static void SendEarned(string command, params ReadOnlySpan<(string Name, Json? Value)> members) =>
        instance.Deliver(Message(command, members), double.PositiveInfinity);

    /// <summary>Opens the connection and ends when it is open, has failed or was given up for another attempt.</summary>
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

    /// <summary>Lets go of the last attempt, whose end is then nobody's business any more.</summary>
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
