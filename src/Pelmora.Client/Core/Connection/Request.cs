namespace Pelmora.Client;

/// <summary>
/// A message to a server, until nothing more can come of it. Whoever has asked for something hands on what to do then:
/// <code>
/// SocketDataCommunication.Ask("openBox", ("boxName", box))?.Then(ShowPrize).Else(_ => Close());
/// </code>
/// </summary>
public sealed class Request
{
    /// <summary>An answer takes so many seconds at most, but on a line that hangs.</summary>
    internal const double LongestAnswer = 10;

    /// <summary>What was sent within so many seconds before a loss may never have arrived: a dead line isn't noticed at once.</summary>
    private const double SecondsOfDoubt = 60;

    /// <summary>For so many seconds something passing waits for its connection.</summary>
    private const double Patience = 25;

    /// <summary>Clicks within so many seconds were meant as one.</summary>
    private const double DoubleClick = 1;

    private readonly Fates.Entry entry;
    private readonly double writtenAt = Frame.Time;
    private Action<Json>? done;
    private Action<Json?>? failed;
    private bool isGivenUp;

    /// <param name="isAsked">Somebody waits for the answer.</param>
    internal Request(Fates.Entry entry, Json message, string text, bool isAsked)
    {
        this.entry = entry;
        Command = message.TextOf("command");
        Thing = entry.Thing is { } member ? $"{Command} {message.TextOf(member)}" : null;
        Text = text;
        IsOpen = isAsked;
    }

    /// <summary>The latest time that a message has told, over either connection.</summary>
    internal static long Latest { get; set; }

    /// <summary>The answer is awaited.</summary>
    public bool IsOpen { get; internal set; }

    internal string Command { get; }

    /// <summary>What the message tells whole, if anything.</summary>
    internal string? Thing { get; }

    /// <summary>Written and signed once: however often it is sent, it is the same message.</summary>
    internal string Text { get; }

    /// <summary>Infinity while it waits for the connection.</summary>
    internal double SentAt { get; set; } = double.PositiveInfinity;

    /// <summary>Something that was sent later has its answer.</summary>
    internal bool HasArrived { get; set; }

    /// <summary>The line was lost before the answer came, and it isn't sent again.</summary>
    internal bool IsLost { get; set; }

    internal bool IsWaiting => double.IsPositiveInfinity(SentAt);

    internal bool IsPassing => entry.Fate == Fate.Passing;

    /// <summary>Its answer may also come unasked, or be that to an older question: it doesn't show what has arrived.</summary>
    internal bool MayBeSilent => entry.MayBeSilent;

    /// <summary>Only a line that hangs, or a refusal without a word, takes so long.</summary>
    internal bool IsOverdue => IsOpen && Frame.Time - SentAt >= LongestAnswer;

    /// <summary>
    /// It is sent again if the connection is lost now. Some servers say that whatever lasts may come twice, and counts once.
    /// </summary>
    internal bool IsInDoubt => !isGivenUp && !IsOld && (IsOpen || !HasArrived)
        && (entry.Fate == Fate.Repeated || (!IsPassing && State.Has("repeatsCountOnce")));

    internal bool MustArrive => !HasArrived && (IsInDoubt || (IsWaiting && !IsPassing));

    /// <summary>Nothing more will come of it.</summary>
    internal bool IsOver => IsOld || !(IsWaiting || IsOpen || isGivenUp || IsInDoubt);

    /// <summary>It is of no use any more.</summary>
    internal bool IsTooLate => IsPassing && IsWaiting && Frame.Time - writtenAt >= Patience;

    private bool IsOld => Frame.Time - SentAt >= SecondsOfDoubt;

    /// <summary>Runs when the server has done it, however late; with an empty answer where silence says so.</summary>
    public Request Then(Action<Json> answered)
    {
        done += answered;
        return this;
    }

    /// <summary>Runs when it won't be done: with the refusal, or with null after silence or a lost line.</summary>
    public Request Else(Action<Json?> refused)
    {
        failed += refused;
        return this;
    }

    /// <summary>Answers don't name their question, so those with the same one go one at a time.</summary>
    internal bool Excludes(Fates.Entry next) => IsOpen && !entry.MayBeSilent && entry.Answers.Intersect(next.Answers).Any();

    /// <summary>Something newer is sent instead, but its own answer still comes, and says nothing of the newer one.</summary>
    internal void GiveWay() => isGivenUp = true;

    /// <summary>Tells whoever asks again that the answer is awaited, but for a double click.</summary>
    internal void TellOfWait()
    {
        if (IsOpen && Frame.Time - writtenAt >= DoubleClick)
        {
            Notices.Show("PurchaseUnanswered");
        }
    }

    internal bool IsEndedBy(Json reply) => !IsWaiting
        && (entry.IsAnswer(reply) || entry.Refusals.Contains(reply.TextOf("command")) || IsNamedBy(reply));

    internal void End(Json reply)
    {
        if (entry.IsAnswer(reply))
        {
            IsOpen = false;
            Tell(done, reply);
        }
        else
        {
            Fail(IsNamedBy(reply) ? "OrderRefused" : null, reply);
        }

        // Whatever else comes is the same answer again, or meant for another question.
        done = null;
    }

    /// <param name="notice">What the player is told, if anything.</param>
    /// <param name="refusal">Null if nothing has come. Even then it may still be answered, very late.</param>
    internal void Fail(string? notice = null, Json? refusal = null)
    {
        if (!IsOpen)
        {
            return;
        }

        (IsOpen, isGivenUp) = (false, true);
        if (refusal is null && entry.MayBeSilent)
        {
            // Over a lost line, silence says nothing.
            notice = IsLost ? "Unanswered" : null;
            Tell(done, Json.Object());
            done = null;
        }
        else
        {
            Tell(failed, refusal);
        }

        if (notice is not null)
        {
            Notices.Show(notice);
            if (!IsLost)
            {
                // What was shown as done at once mustn't stay.
                Renewal.instance.Begin();
            }
        }
    }

    /// <summary>This world names whatever it refuses.</summary>
    private bool IsNamedBy(Json reply) => reply.TextOf("command") == "orderRefused" && reply.TextOf("order") == Command;

    /// <summary>All others hear the message first.</summary>
    private void Tell<T>(Action<T>? listener, T reply)
    {
        if (listener is not null)
        {
            DoOnMainThread.ExecuteOnMainThread.Enqueue(() => Guard.Run($"the answer to {Command}", () => listener(reply)));
        }
    }
}
