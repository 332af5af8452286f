namespace Pelmora.LocalWorld;

internal delegate Bill? Offer(Order order);

/// <summary>Everything that is bought with coins and diamonds.</summary>
internal sealed class Purchases(World world) : Commands(world)
{
    /// <summary>Anything else can be had once only, or is counted, and makes nobody's account much larger.</summary>
    private static readonly string[] endless = ["Rooms", "Repairs", "Pet", "LooksSlot"];

    private readonly Dictionary<string, Offer> offers = MarkAttribute.Collect<SellsAttribute, Offer>(MarkAttribute.CreateAll<Seller>());

    [OnData("buy"), Awaited, Once]
    private void Buy(Player from, JsonObject message)
    {
        string kind = message.Text("typeOfPurchase");
        var order = new Order(from.Account, message.Text("categoryOfPurchase"), message.Text("nameOfPurchase"),
            message.Whole("count", 1, 10_000) ?? 0, message.Object("addit") ?? [], World);
        if (order.Count == 0 || !offers.TryGetValue(kind, out Offer? offer) || offer(order) is not { } bill)
        {
            World.Log($"nothing to sell: {World.Shorten(kind + " " + order.Category + " " + order.Name)}");
            return;
        }

        if (bill is not { GoldCoins: { } goldCoins, Diamonds: { } diamonds })
        {
            World.Log($"no price for {World.Shorten(kind + " " + order.Name)}");
            return;
        }

        Account buyer = from.Account;
        if (buyer.IsFull && endless.Contains(kind))
        {
            Refuse(message, "the account is full");
            from.TellFull();
            return;
        }

        if (!buyer.Pay(goldCoins, diamonds))
        {
            World.Log($"not enough money for {World.Shorten(kind + " " + order.Name)}");
            return;
        }

        var reply = new JsonObject { ["command"] = "successfulPurchase" };
        bill.Deliver(reply);
        if (reply.ContainsKey("look") || reply.ContainsKey("petLook"))
        {
            // A look that was chosen before comes too late.
            buyer.TryRenew("look" + reply.Text("petIndex"), message, Now);
        }

        from.TellData(buyer.CopyInto(reply, "diamonds", "goldCoins"));
    }
}
