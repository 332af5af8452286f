using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>What shop windows ask before anything is bought, and gifts of the networks.</summary>
internal sealed class ShopCommands(World world) : Commands(world)
{
    private const string PromoHat = "GenM_GenF_Hat1011";

    [OnData("getCountLimitShop")]
    private void BundlesLeft(Player from, JsonObject message) =>
        from.TellData(new JsonObject { ["command"] = "updateCountLimitShop", ["count"] = SpecialCounter.BundlesLeft(World, from.Account.Gender) });

    [OnData("getVKPromoActionReward")]
    private void PromoReward(Player from, JsonObject message)
    {
        Belongings.GiveClothes(from.Account, "Hat", PromoHat);
        from.TellData(new JsonObject
        {
            ["command"] = "successfullyGetVKPromoActionReward", ["buyedClothesUnity"] = from.Account.State.Section("buyedClothesUnity").Copy(),
        });
    }

    /// <summary>Shows somebody's look on the beach, for testing looks.</summary>
    [OnData("getTestLook")]
    private void TestLook(Player from, JsonObject message) =>
        from.TellData(new JsonObject { ["command"] = "successedGetLookTest", ["index"] = message.Member("index").Copy(), ["look"] = from.Account.LookText });
}
