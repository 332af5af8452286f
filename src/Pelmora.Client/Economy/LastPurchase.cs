namespace Pelmora.Client;

/// <summary>
/// What was bought last. A line that hangs closes nothing for a while and then delivers everything: so the same is not ordered again
/// before its answer has come.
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

    /// <summary>The kinds of the purchases that may still be answered, the oldest first.</summary>
    private readonly List<(string Kind, double Until)> open = [];

    /// <summary>The kinds that the last answer can have meant.</summary>
    private string[] meant = [];

    private string? order;
    private double until;

    /// <summary>Is the answer to an order like this one still to come? The player is told so.</summary>
    public bool IsAwaitedAndTells(string next)
    {
        bool isAwaited = order == next && Frame.RealTime < until;
        if (isAwaited)
        {
            Notices.Show("PurchaseUnanswered");
        }

        return isAwaited;
    }

    /// <summary>Answers don't name their purchase. Was no other kind open when the last one came?</summary>
    public bool MeansOnly(string kind) => Array.TrueForAll(meant, other => other == kind);

    /// <param name="sent">What was ordered.</param>
    /// <param name="kind">Of a purchase for gold or diamonds: what kind it is.</param>
    public void Await(string sent, string kind = "")
    {
        (order, until) = (sent, Frame.RealTime + TimeoutSeconds);
        if (kind.Length > 0)
        {
            open.Add((kind, until));
        }
    }

    protected override void Created()
    {
        base.Created();
        foreach (string answer in answers)
        {
            this.OnData(answer, _ => order = null);
        }

        this.OnData("successfulPurchase", _ =>
        {
            open.RemoveAll(static purchase => Frame.RealTime >= purchase.Until);
            meant = [.. open.Select(static purchase => purchase.Kind)];
            open.RemoveRange(0, Math.Min(open.Count, 1));
        });
        this.OnData("initialization", _ => open.Clear());
    }
}
