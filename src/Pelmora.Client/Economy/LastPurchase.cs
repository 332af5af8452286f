namespace Pelmora.Client;

/// <summary>
/// The purchase that was sent last. A line that hangs closes nothing for a while and then delivers everything: so the same is not
/// ordered again before its answer has come.
/// </summary>
internal sealed class LastPurchase : LastingComponent<LastPurchase>
{
    /// <summary>By then a dead line has been noticed. A refusal has no answer either, and must not count for long.</summary>
    private const double TimeoutSeconds = 50;

    private static readonly string[] answers =
    [
        "successfulPurchase", "successfulPurchaseEventValute", "successedGetAvailableEventValute", "successedGetEventValuteAutumn",
        "successedGetEventValuteEaster", "successedGetEventValuteNewYear", "accountIsFull", "initialization",
    ];

    private string? order;
    private double until;

    /// <summary>What kind of goods it was.</summary>
    public string Kind { get; private set; } = "";

    /// <summary>Its answer may still come.</summary>
    public bool IsOpen => order is not null && Frame.RealTime < until;

    /// <summary>Is the answer to an order like this one still to come? The player is told so.</summary>
    public bool IsAwaitedAndTells(string next)
    {
        bool isAwaited = IsOpen && order == next;
        if (isAwaited)
        {
            Notices.Show("PurchaseUnanswered");
        }

        return isAwaited;
    }

    public void Await(string sent, string kind = "") => (order, Kind, until) = (sent, kind, Frame.RealTime + TimeoutSeconds);

    protected override void Created()
    {
        base.Created();
        foreach (string answer in answers)
        {
            this.OnData(answer, _ => order = null);
        }
    }
}
