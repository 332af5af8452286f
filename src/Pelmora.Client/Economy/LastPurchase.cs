namespace Pelmora.Client;

/// <summary>
/// The purchase that was sent last. A line that hangs closes nothing for a while and then delivers everything: so the same is not
/// ordered again before its answer has come.
/// </summary>
internal sealed class LastPurchase : LastingComponent<LastPurchase>
{
    /// <summary>By then a dead line has been noticed.</summary>
    private const double TimeoutSeconds = 50;

    /// <summary>Some refusals have no answer. A server that tells the time after so many seconds has refused.</summary>
    private const double LongestAnswer = 10;

    private static readonly string[] answers =
    [
        "successfulPurchase", "successfulPurchaseEventValute", "successedGetAvailableEventValute", "successedGetEventValuteAutumn",
        "successedGetEventValuteEaster", "successedGetEventValuteNewYear", "accountIsFull", "initialization",
    ];

    private string? order;
    private double sentAt;

    /// <summary>What kind of goods it was.</summary>
    public string Kind { get; private set; } = "";

    /// <summary>Its answer may still come.</summary>
    public bool IsOpen => order is not null && Frame.RealTime - sentAt < TimeoutSeconds;

    /// <summary>Is the answer to an order like this one still to come? The player is told so.</summary>
    public bool IsAwaitedAndTells(string next)
    {
        bool isAwaited = IsOpen && order == next;
        if (isAwaited)
        {
            Notices.Show("PurchaseUnanswered");
            SocketDataCommunication.Send("updateTime");
        }

        return isAwaited;
    }

    public void Await(string sent, string kind = "") => (order, Kind, sentAt) = (sent, kind, Frame.RealTime);

    protected override void Created()
    {
        base.Created();
        foreach (string answer in answers)
        {
            this.OnData(answer, _ => order = null);
        }

        this.OnData("updateClientTime", _ => order = Frame.RealTime - sentAt < LongestAnswer ? order : null);
    }
}
