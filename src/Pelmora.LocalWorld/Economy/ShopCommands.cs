namespace Pelmora.LocalWorld;

/// <summary>What the shops ask for besides a purchase: stock, balance, the end of a subscription, and gifts of the networks.</summary>
internal sealed class ShopCommands(World world) : Commands(world)
{
    private const string PromoHat = "GenM_GenF_Hat1011";

    [OnData("getCountLimitShop")]
    private void BundlesLeft(Player from, JsonObject message) =>
        from.TellData(new JsonObject
        {
            ["command"] = "updateCountLimitShop", ["count"] = SpecialSeller.BundlesLeft(World, from.Account.Gender),
        });

    [OnData("updateBalance")]
    private void Balance(Player from, JsonObject message) => from.TellBalance();

    [OnData("cancelSubscription"), Awaited, Once]
    private void CancelSubscription(Player from, JsonObject message) => Expiry.EndSubscription(from);

    [OnData("getVKPromoActionReward"), Awaited, Once]
    private void PromoReward(Player from, JsonObject message)
    {
        Belongings.GiveClothes(from.Account, "Hat", PromoHat);
        Reply(from, "successfullyGetVKPromoActionReward", "buyedClothesUnity");
    }
}
