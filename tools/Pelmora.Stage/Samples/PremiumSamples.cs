namespace Pelmora.Stage;

/// <summary>Diamonds, gold, VIP days and subscriptions.</summary>
internal sealed class PremiumSamples : Samples
{
    protected override Sample[] Windows =>
    [
        new("StoreDialog", _ => StoreDialog.Ask(new StoreProduct("item5", 15.99m, "USD"), _ => { })),
        Window<GoldCoinsShop>(),
        Tapped<GoldCoinsShop>("asked", "IconItem2.png"),
        new("MoneyReturn", stage =>
        {
            // Marked as read, or it would greet every other sample at home.
            GameManager.initializationData["moneyReturn"] = Json.Parse("""{"pets":2,"rooms":1,"diamonds":120,"goldCoins":5000,"read":1}""");
            stage.Open<MoneyReturn>();
        }),
    ];
}
