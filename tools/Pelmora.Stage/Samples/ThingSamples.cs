using System.Text.Json.Nodes;
using Pelmora.Artwork.Goods;

namespace Pelmora.Stage;

/// <summary>Things: boxes, parcels and trade.</summary>
internal sealed class ThingSamples : Samples
{
    protected override Sample[] Windows =>
    [
        Prize("OpenedBox", """{"Type": "Clothes", "Category": "Hat", "Name": "GenM_GenF_Hat3"}"""),
        Prize("OpenedBox.furniture", """{"Type": "Furniture", "Category": "Sofa", "Name": "Sofa2"}"""),
        Prize("OpenedBox.coins", """{"Type": "Valute", "Name": "BigGoldCoin", "Count": 100}"""),
        new("BoxesShop.worn", stage => stage.With($$"""{"buyedClothesUnity": {{Clothes("BoxSpring")}} }""", () => stage.Open<BoxesShop>())),
        new("BoxesShopCollection", stage =>
        {
            stage.Open<BoxesShop>();
            stage.Tap("showCollectionButton");
        }),
        Tapped<Inventory>("parcel", "Send", "select", "plus"),
        new("Inventory.empty", stage => Without("thingsInventoryUnity", () => stage.Open<Inventory>())),
        new("Exchange", stage =>
        {
            // What is still on its way about the last trade would end this one.
            stage.Settle();
            stage.InWorld(static (player, world) =>
                world.Trades.Open(world.PlayerOf(player), world.PlayerOf(world.Accounts.Find(Mira)!)));
            stage.Open<Exchange>(window => (window.receiverID, window.receiverName) = (Mira, "Mira"));
            stage.Tap(Owned.Things.First());
            stage.Hear($$"""{"command": "setPreviewsForExchange", "fromUserID": "{{Mira}}", "things": {"Fish4": 2, "C_Paint": 12} }""",
                multiplayer: true);
            stage.Hear($$"""{"command": "setCheckBoxExchange", "fromUserID": "{{Mira}}", "status": "On"}""", multiplayer: true);
        }),
    ];

    protected override void Provide(Account player, LocalWorld.World world)
    {
        foreach ((int i, string thing) in ((string[])["C_Rope", "C_Nails", "Fish2", "C_Decrease", "BoxParty", "C_Cloth"]).Index())
        {
            Belongings.Give(player, thing, (i * i) + 1);
        }
    }

    /// <summary>As an account has them that owns all clothes of a collection.</summary>
    private static string Clothes(string collection) => new JsonObject(
        from good in Collections.Of(collection)
        where !good.IsFurniture
        group good by good.Category into shelf
        select KeyValuePair.Create(shelf.Key, (JsonNode?)new JsonObject(
            shelf.Select(good => KeyValuePair.Create(good.Name, (JsonNode?)new JsonObject { ["quantity"] = 1 }))))).ToJsonString();

    private static Sample Prize(string name, string reward) =>
        new(name, stage => stage.Open<OpenedBox>(window => window.rewards = Json.Parse($"[{reward}]")));
}
