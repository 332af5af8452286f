namespace Pelmora.Client;

/// <summary>What the two connections to the game's servers have in common. Listeners stay across reconnections.</summary>
public abstract class ServerConnection<T> : LastingComponent<T>
    where T : ServerConnection<T>
{
    /// <summary>So long a message waits for the connection before it is lost.</summary>
    private const double Patience = 25;

    private const int LongestLine = 600;

    private readonly Queue<(string Text, double Until)> waiting = new();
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

    /// <summary>It is open, or an attempt to open it is under way.</summary>
    protected bool IsBusy => pump is { IsRunning: true };

    private static string Name => typeof(T).Name;

    /// <summary>Signs a message and sends it, or keeps it for a while if the connection is just away.</summary>
    public static void SendJson(Json msg) => instance.Deliver(msg);

    /// <summary>Sends a command with its members: <c>Send("kickFrom", ("userID", id))</c>.</summary>
    public static void Send(string command, params ReadOnlySpan<(string Name, Json? Value)> members) => SendJson(Message(command, members));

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

    protected virtual void Deliver(Json msg)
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
        if (isConnected && w!.IsOpen)
        {
            w.SendString(text);
        }
        else
        {
            waiting.Enqueue((text, Frame.Time + Patience));
        }
    }

    protected override void Update()
    {
        while (waiting.TryPeek(out (string Text, double Until) oldest) && Frame.Time >= oldest.Until)
        {
            waiting.Dequeue();
            Log.Warn($"a message of {Name} found no connection and is lost");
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
        while (waiting.TryDequeue(out (string Text, double Until) next))
        {
            w!.SendString(next.Text);
        }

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
