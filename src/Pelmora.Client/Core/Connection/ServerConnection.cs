namespace Pelmora.Client;

/// <summary>Base of the two connections to the game's servers. Listeners stay subscribed across reconnections.</summary>
public abstract class ServerConnection<T> : LastingComponent<T>
    where T : ServerConnection<T>
{
    /// <summary>What was sent within so many seconds before a loss may never have arrived: a dead line isn't noticed at once.</summary>
    private const double SecondsOfDoubt = 60;

    /// <summary>Seconds between two attempts to reconnect while the closed game waits for them.</summary>
    private const double LastPause = 0.5;

    /// <summary>A server that can't bear a message hangs up within so many seconds.</summary>
    private const double SecondsToHangUp = 5;

    private const int LongestLine = 600;

    /// <summary>In letters. The server reads nothing longer before it knows who speaks.</summary>
    private const int LongestFromStranger = 4000;

    /// <summary>In letters. The largest room has fewer, so only what is longer can have ended a connection.</summary>
    private const int LongestBearable = 2 << 20;

    private readonly List<Letter> waiting = [];

    /// <summary>What was earned or set, and sent a moment ago.</summary>
    private readonly List<(Letter Letter, double SentAt)> inDoubt = [];

    private double nextTry;
    private double heardAt;

    /// <summary>May have ended the connection when that was lost last.</summary>
    private Letter? suspect;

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

    /// <summary>Something waits for the connection that must not be lost.</summary>
    internal bool HasUnsent => waiting.Exists(static letter => letter.Until == double.PositiveInfinity);

    /// <summary>Something that lasts was sent, and nothing was heard since: the line may hang, and the server not know of it yet.</summary>
    internal bool IsUnheard => inDoubt.Exists(sent => sent.SentAt >= heardAt && IsInDoubt(sent.SentAt));

    internal abstract Fates Fates { get; }

    protected string Url { get; private set; } = "";

    /// <summary>It is open, or an attempt to open it is under way.</summary>
    protected bool IsBusy => pump is { IsRunning: true };

    protected bool IsOpen => isConnected && w is { IsOpen: true };

    private static string Name => typeof(T).Name;

    /// <summary>Signs and sends a message. Its <see cref="Fate"/> tells what becomes of it while the connection is away.</summary>
    public static void SendJson(Json msg)
    {
        if (instance.Fates.Of(msg.TextOf("command")) != Fate.Ordered || IsThereOrTells())
        {
            instance.Deliver(msg);
        }
    }

    /// <summary>Sends a command with its members: <c>Send("kickFrom", ("userID", id))</c>.</summary>
    public static void Send(string command, params ReadOnlySpan<(string Name, Json? Value)> members) => SendJson(Message(command, members));

    /// <summary>Sends what is to be <see cref="Fate.Ordered"/>, and notifies the player when it can't be sent.</summary>
    /// <returns>True if it was sent.</returns>
    public static bool Order(string command, params ReadOnlySpan<(string Name, Json? Value)> members)
    {
        bool isThere = IsThereOrTells();
        if (isThere)
        {
            Send(command, members);
        }

        return isThere;
    }

    /// <summary>Checks whether an <see cref="Order"/> could be sent now, and notifies the player if not.</summary>
    public static bool IsThereOrTells()
    {
        if (!instance.IsOpen)
        {
            Notices.Show("NoConnection");
        }

        return instance.IsOpen;
    }

    /// <summary>The game is closed. Called with each frame until everything is sent that must not be lost.</summary>
    internal virtual bool HasFinished()
    {
        if (HasUnsent && !IsBusy && Url.Length > 0 && Frame.Time >= nextTry)
        {
            nextTry = Frame.Time + LastPause;
            StartRoutine(Connect(Url));
        }

        return !HasUnsent;
    }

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

        string command = msg.TextOf("command");
        Fate fate = Fates.Of(command);
        double patience = fate == Fate.Passing ? Fates.Patience : double.PositiveInfinity;
        msg["requestTime"] = GameManager.instance.m_time;
        string text = Envelope.Seal(msg, queryvars, platform, GameSettings.Current.Salt);
        var letter = new Letter(command, text, Frame.Time + patience, fate == Fate.Repeated ? Fates.ThingIn(msg) ?? text : null);
        if (IsOpen)
        {
            Post(letter);
        }
        else
        {
            waiting.Add(letter);
        }
    }

    protected override void Update()
    {
        if (waiting.Count > 0 && waiting.RemoveAll(letter => Frame.Time >= letter.Until) is > 0 and var lost)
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
        if (waiting.Exists(static letter => letter.Text.Length > LongestFromStranger))
        {
            Introduce();
        }

        waiting.ForEach(Post);
        waiting.Clear();
        onOpen.Raise();
    }

    protected virtual void Closed()
    {
        Log.Warn("onClose " + Name);
        isConnected = false;
        GiveUpWhatEndsIt();
        waiting.InsertRange(0, inDoubt.Where(static sent => IsInDoubt(sent.SentAt)).Select(static sent => sent.Letter));
        inDoubt.Clear();
        onClose.Raise();
        Renewal.instance.Begin();
    }

    /// <summary>Sends something short, before a long message that has waited for the connection.</summary>
    protected virtual void Introduce()
    {
    }

    /// <summary>Drops what was of use only where the player was.</summary>
    protected void DropWaiting() => waiting.RemoveAll(static letter => letter.Until != double.PositiveInfinity);

    protected virtual void Heard(string text)
    {
        heardAt = Frame.Time;
        inDoubt.RemoveAll(sent => Fates.IsConfirmed(sent.Letter.Command, text));
        string line = text.Length > LongestLine ? $"{text[..LongestLine]}... ({text.Length} letters)" : text;
        Log.Info($"msg {Name} {Secrets.Mask(line)}");
        onMessage.Raise(text);
    }

    private static bool IsInDoubt(double sentAt) => Frame.Time - sentAt < SecondsOfDoubt;

    /// <summary>
    /// What is far too long and has ended the connection twice isn't sent a third time, or the player would never get back in. The state
    /// shows what holds instead.
    /// </summary>
    private void GiveUpWhatEndsIt()
    {
        Letter? heaviest = inDoubt.Where(sent => sent.SentAt >= heardAt && Frame.Time - sent.SentAt < SecondsToHangUp)
            .Select(static sent => sent.Letter).Where(static letter => letter.Text.Length > LongestBearable)
            .MaxBy(static letter => letter.Text.Length);
        if (heaviest is not null && heaviest == suspect)
        {
            Log.Warn($"{heaviest.Command} has ended {Name} twice and is given up");
            inDoubt.RemoveAll(sent => sent.Letter == heaviest);
        }

        suspect = heaviest;
    }

    private void Post(Letter letter)
    {
        w!.SendString(letter.Text);
        if (letter.Thing is not null)
        {
            inDoubt.RemoveAll(sent => sent.Letter.Thing == letter.Thing || !IsInDoubt(sent.SentAt));
            inDoubt.Add((letter, Frame.Time));
        }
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

    /// <summary>A sealed message, until when it is of use, and for what is <see cref="Fate.Repeated"/> what a newer one replaces.</summary>
    private sealed record Letter(string Command, string Text, double Until, string? Thing);
}
