namespace Pelmora.Client;

/// <summary>
/// Waits for the answer to the purchase of a wallpaper or floor. The player may close the window, change rooms or leave home
/// meanwhile, and buy something else: answers don't name their purchase, so this one is known by what it has cost.
/// </summary>
internal sealed class CoveringOrder : Component
{
    /// <summary>So long an answer may still come after the window was closed. A refusal has none.</summary>
    private const double LatestAnswer = 60;

    /// <summary>The oldest first, as the answers come.</summary>
    private static readonly List<CoveringOrder> orders = [];

    private Buying window = null!;
    private Price price;
    private (int Gold, int Diamonds) before = (Wallet.Gold, Wallet.Diamonds);
    private double closedFor;

    public bool IsPaid { get; private set; }

    /// <param name="deliver">Is told whether the window was still open, and with it the room that the purchase is for.</param>
    public static CoveringOrder Watch(Buying window, Price price, Action<bool> deliver)
    {
        CoveringOrder order = GameManager.instance.Object.Add<CoveringOrder>();
        order.window = window;
        order.price = price;
        orders.Add(order);
        order.OnData("successfulPurchase", reply =>
        {
            if (!orders.Exists(static other => other.IsPaid) && order.IsAnswer(reply))
            {
                order.IsPaid = true;
                bool isOpen = window.IsAlive;
                DoOnMainThread.ExecuteOnMainThread.Enqueue(() => deliver(isOpen));
            }
        });
        return order;
    }

    /// <summary>The whole state has come anew, with all that was paid until then: no answer is awaited any more.</summary>
    public static void EndAll() => orders.ToList().ForEach(static order => order.Destroy());

    protected override void LateUpdate()
    {
        before = (Wallet.Gold, Wallet.Diamonds);
        closedFor += window.IsAlive ? 0 : Frame.Delta;
        if (IsPaid || closedFor > (window.IsBuying ? LatestAnswer : 0))
        {
            Destroy();
        }
    }

    protected override void Destroyed() => orders.Remove(this);

    private bool IsAnswer(Json reply)
    {
        // Goods of other kinds come with a flag, but for gold, which shows in the balance.
        bool hasFlag = reply.Names.Any(static name =>
            name.StartsWith("successfully", StringComparison.Ordinal) || name.StartsWith("update", StringComparison.Ordinal));
        int gold = before.Gold - reply.IntOf("goldCoins", before.Gold);
        int diamonds = before.Diamonds - reply.IntOf("diamonds", before.Diamonds);
        bool isItsPrice = (gold, diamonds) == (price.Currency == Currency.Diamonds ? (0, price.Amount) : (price.Amount, 0));
        return window.IsBuying && !hasFlag && (isItsPrice || (window.IsAlive && gold >= 0));
    }
}
