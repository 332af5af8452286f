namespace Pelmora.Client;

/// <summary>Base of the two connections to the game's servers. Listeners stay subscribed across reconnections.</summary>
public abstract class ServerConnection<T> : LastingComponent<T>
    where T : ServerConnection<T>
{
    /// <summary>So many seconds has a line to answer the closed game before it tries another one.</summary>
    private const double LastPatience = 3;

    private const int LongestLine = 600;

    /// <summary>In letters. The server reads nothing longer before it knows who speaks.</summary>
    private const int LongestFromStranger = 4000;

    /// <summary>
    /// What waits for the connection, would be sent again if that was lost, or may still be answered, in the order of the player's deeds.
    /// </summary>
    private readonly List<Request> requests = [];

    private double? nextTry;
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

    /// <summary>The server has all that must not be lost. Only an answer to something that was sent later shows it: the line may hang.</summary>
    internal bool HasArrived => !requests.Exists(static request => request.MustArrive);

    internal abstract Fates Fates { get; }

    /// <summary>A question that changes nothing. Every server answers it.</summary>
    protected abstract string Harmless { get; }

    protected string Url { get; private set; } = "";

    /// <summary>It is open, or an attempt to open it is under way.</summary>
    protected bool IsBusy => pump is { IsRunning: true };

    protected bool IsOpen => isConnected && w is { IsOpen: true };

    private static string Name => typeof(T).Name;

    /// <summary>Signs and sends a message. Its <see cref="Fate"/> tells what becomes of it while the connection is away.</summary>
    public static void SendJson(Json msg) => instance.Deliver(msg, isAsked: false);

    /// <summary>Sends a command with its members: <c>Send("kickFrom", ("userID", id))</c>.</summary>
    public static void Send(string command, params ReadOnlySpan<(string Name, Json? Value)> members) => SendJson(Message(command, members));

    /// <summary>Sends what the player waits for. They are told if it can't be sent now, or isn't answered.</summary>
    /// <returns>Null if it wasn't sent.</returns>
    public static Request? Ask(string command, params ReadOnlySpan<(string Name, Json? Value)> members) => AskJson(Message(command, members));

    /// <inheritdoc cref="Ask"/>
    public static Request? AskJson(Json msg)
    {
        Fates.Entry next = instance.Fates[msg.TextOf("command")];
        Request? awaited = instance.requests.Find(open => open.Excludes(next));
        awaited?.TellOfWait();
        return awaited is null && (next.Fate != Fate.Ordered || IsThereOrTells()) ? instance.Deliver(msg, isAsked: true) : null;
    }

    /// <summary>Does a message of this kind wait, or may have to be sent again?</summary>
    public static bool IsInDoubt(string command) => instance.requests.Exists(sent => sent.Command == command && sent.IsInDoubt);

    /// <summary>Is an answer awaited to a command that begins like this?</summary>
    protected bool IsAwaited(string command) =>
        requests.Exists(asked => asked.IsOpen && asked.Command.StartsWith(command, StringComparison.Ordinal));

    /// <summary>Checks whether an order could be sent now, and notifies the player if not. One that is in doubt may still be paid.</summary>
    public static bool IsThereOrTells()
    {
        if (!instance.IsOpen)
        {
            bool isInDoubt = instance.requests.Exists(static sent => sent is { IsOpen: true, IsPassing: false });
            Notices.Show(isInDoubt ? "PurchaseUnanswered" : "NoConnection");
        }

        return instance.IsOpen;
    }

    /// <summary>The game is closed. Called with each frame until the server has all that must not be lost.</summary>
    internal bool HasFinished()
    {
        if (HasArrived)
        {
            // The server is told that nobody comes back.
            HangUp();
            return true;
        }

        LastSignIn.KeepEnding();
        Probe();
        if (IsBusy && !isConnected)
        {
            // However slowly a line opens, its time to answer begins only then.
            nextTry = Frame.Time + LastPatience;
        }

        nextTry ??= Frame.Time + (IsBusy ? LastPatience : 0);
        if (Frame.Time >= nextTry)
        {
            nextTry = Frame.Time + LastPatience;
            Lose();
            StartRoutine(Connect(Url));
        }

        return false;
    }

    /// <summary>Opens the connection. Ends when it is open, has failed, or was replaced by another attempt.</summary>
    public IEnumerator Connect(string url)
    {
        Log.Info("Connecting " + Name);
        Url = url;
        HangUp();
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

    /// <summary>
    /// Asks something <see cref="Harmless"/>. Whoever answers that has dealt with all that was sent before, if only by silence.
    /// </summary>
    internal void Probe()
    {
        if (IsOpen && !requests.Exists(request => request.IsOpen && request.Command == Harmless))
        {
            List<Request> overdue = requests.FindAll(static request => request.IsOverdue);
            Deliver(Message(Harmless, []), isAsked: true).Then(_ => overdue.ForEach(static request => request.Fail("Unanswered")));
        }
    }

    protected virtual Request Deliver(Json msg, bool isAsked)
    {
        if (platform.Length == 0)
        {
            throw new ArgumentException("Incorrect platform");
        }

        if (queryvars is null)
        {
            throw new ArgumentException("Incorrect queryvars");
        }

        Fates.Entry entry = Fates[msg.TextOf("command")];
        msg["requestTime"] = GameManager.instance.m_time;
        if (entry.Fate != Fate.Passing && State.Has("repeatsCountOnce"))
        {
            // By these the server knows it again, and what is newer. A late answer may have set the clock back.
            msg["deed"] = Random.Shared.NextInt64();
            msg["requestTime"] = Request.Latest = Math.Max(Request.Latest, GameManager.instance.m_time);
        }

        string text = Envelope.Seal(msg, queryvars, platform, GameSettings.Current.Salt);
        var request = new Request(entry, msg, text, isAsked);
        foreach (Request older in requests.FindAll(older => older is { IsOpen: false, Thing: { } thing } && thing == request.Thing))
        {
            if (older.IsWaiting)
            {
                requests.Remove(older);
            }
            else
            {
                older.GiveWay();
            }
        }

        requests.Add(request);
        if (IsOpen)
        {
            Post(request);
        }

        return request;
    }

    protected override void Update()
    {
        for (int i = requests.Count - 1; i >= 0; i--)
        {
            Request request = requests[i];
            if (request.IsTooLate)
            {
                Log.Warn($"{request.Command} of {Name} found no connection and is lost");
                requests.RemoveAt(i);
                request.Fail("NoConnection");
            }
            else if (request.IsOver || (request.IsLost && !Renewal.instance.IsUnderWay))
            {
                requests.RemoveAt(i);

                // With a question that changes nothing, nothing is lost.
                request.Fail(request.Command == Harmless ? null : "Unanswered");
            }
            else if (request.IsOverdue)
            {
                Probe();
            }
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
        List<Request> waiting = requests.FindAll(static request => request.IsWaiting);
        if (waiting.Exists(static request => request.Text.Length > LongestFromStranger))
        {
            Deliver(Message(Harmless, []), isAsked: false);
        }

        waiting.ForEach(Post);
        onOpen.Raise();
    }

    protected virtual void Closed()
    {
        Log.Warn("onClose " + Name);
        isConnected = false;
        Lose();
        onClose.Raise();
        Renewal.instance.Begin();
    }

    protected void Drop(Predicate<Request> isLost)
    {
        List<Request> lost = requests.FindAll(isLost);
        requests.RemoveAll(isLost);
        lost.ForEach(static request => request.Fail());
    }

    internal virtual void Heard(string text)
    {
        Settle(text);
        string line = text.Length > LongestLine ? $"{text[..LongestLine]}... ({text.Length} letters)" : text;
        Log.Info($"msg {Name} {Secrets.Mask(line)}");
        onMessage.Raise(text);
    }

    /// <summary>An answer belongs to whoever has waited longest, and shows that all before has arrived.</summary>
    private void Settle(string text)
    {
        if (requests.Count == 0 || !Json.TryParse(text, out Json? reply))
        {
            return;
        }

        List<Request> ended = requests.FindAll(request => request.IsEndedBy(reply));
        if ((ended.Find(static request => request.IsOpen) ?? ended.FirstOrDefault()) is { } answered)
        {
            if (!answered.MayBeSilent)
            {
                requests.Remove(answered);
                requests.FindAll(sent => sent.SentAt < answered.SentAt).ForEach(static sent => sent.HasArrived = true);
            }

            if (!answered.IsPassing && !State.Has("repeatsCountOnce"))
            {
                // Other servers don't number what they tell, but the answer to an older question may itself be older.
                Renewal.instance.Compare((long)(answered.SentAt * 1000));
            }

            answered.End(reply);
        }
    }

    /// <summary>Nothing more will be heard on the line. What is in doubt goes out again over the next one.</summary>
    private void Lose()
    {
        requests.FindAll(static sent => sent.IsInDoubt).ForEach(static sent => sent.SentAt = double.PositiveInfinity);
        requests.ForEach(static sent => sent.IsLost = !sent.IsWaiting);

        // What became of an order, the whole state will show.
        Drop(static sent => sent.IsPassing || (sent.IsLost && !sent.IsOpen));
    }

    private void Post(Request request)
    {
        w!.SendString(request.Text);
        request.SentAt = Frame.Time;

        // Its answer mustn't be taken for that to a later one, which would say that all before has arrived.
        request.IsOpen |= request.Command == Harmless;
        if (request.IsOver)
        {
            requests.Remove(request);
        }
    }

    /// <summary>Closes the last attempt and unsubscribes from it, so that its end isn't reported.</summary>
    private void HangUp()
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
