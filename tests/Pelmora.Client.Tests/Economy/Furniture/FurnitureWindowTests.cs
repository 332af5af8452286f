using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class FurnitureWindowTests : RoomTest
{
    private static string[] Tiles =>
        [.. Find("previewMasked").Tree().Where(thing => thing.Name.StartsWith("previewMasked_", StringComparison.Ordinal))
            .Select(thing => thing.Name["previewMasked_".Length..])];

    [Theory]
    [InlineData("Sofa", """{"Sofa":{"Sofa3":["G",1],"Sofa12":["G",1],"Sofa7":["G",1]}}""", "Sofa12 Sofa7 Sofa3")]
    [InlineData("Lamp", """{"Lamp":{"Lamp1_2":["G",1],"Lamp12":["G",1],"Lamp2":["G",1]}}""", "Lamp1_2 Lamp12 Lamp2")]
    [InlineData("Floor", """{"Floor":{"Floor1":["G",1],"Floor2":["G",1]}}""", "DelFloor Floor2 Floor1")]
    public void The_shop_puts_the_highest_number_first(string category, string catalogue, string order) =>
        Assert.Equal(order, string.Join(' ', FurnitureRules.ItemsOf(Json.Parse(catalogue), category)));

    [Theory]
    [InlineData("G", 250, "6")]
    [InlineData("G", 750, "16")]
    [InlineData("G", 150, "3")]
    [InlineData("D", 7, "15")]
    [InlineData("D", 25, "55")]
    [InlineData("E", 25, "")]
    public void Luxury_follows_the_full_price(string currency, int price, string luxury) =>
        Assert.Equal(luxury, new ShopOffer(currency, price, Sale: 50, IsNew: false, NeedsVip: false).LuxuryText);

    [Fact]
    public void The_shop_opens_on_the_floors_with_the_furniture_in_its_column()
    {
        OpenShop();
        Assert.Equal(["DelFloor", "Floor10", "Floor1"], Tiles);
        Assert.False(Find("arrowUp").Get<Button>()!.Interactable);
        Tap("Stool");
        Assert.Equal("DelFloor", Tiles[0]);

        Tap("Sofa");
        Assert.Equal("1/2", Written("pageText"));
        Tap("arrowRight");
        Pass(0.6);
        Assert.Equal(["Sofa1"], Tiles);
        Assert.Equal(["25%", "Sale"], Texts(Find("sale")));
        Assert.Contains("New", Texts(Find("previewMasked_Sofa1").Parent!));
        State["diamonds"] = 113;
        Tap("previewMasked_Sofa1");
        Assert.Equal(("113", "25%"), (Written(Built(Asked).goPanel!, "Price"), Written(Asked.goPanel!, "Percents")));
        TakeSent();
        Pass(3);
        Mouse.Tap(Find("Buy").Parent!);
        Assert.Equal(
            """{"command":"buy","typeOfPurchase":"Furniture","categoryOfPurchase":"Sofa","nameOfPurchase":"Sofa1","count":1,"addit":{}}""",
            Assert.Single(TakeSent()));
    }

    [Theory]
    [InlineData("Sofa", 0, false)]
    [InlineData("Sofa", 1, true)]
    [InlineData("Floor", 0, false)]
    [InlineData("Floor", 1, true)]
    public void What_wears_a_crown_is_for_VIPs_alone(string category, int secondsLeft, bool isServed)
    {
        Item("Floor", "Floor10", 7, 7);
        OpenShop().generatePreviews(category);
        State["vip"] = GameManager.instance.m_time + secondsLeft;
        Tap($"previewMasked_{category}10");
        Assert.Equal(isServed, Asked is not null || Rooms.inEditor);
        Assert.Equal(!isServed, Told.Contains("NeedVIP"));
    }

    [Fact]
    public void The_inventory_offers_only_the_categories_with_free_pieces()
    {
        State["buyedFurnitureUnity"] = Json.Parse("""
            {"Stool":{"Stool1":{"quantity":1,"index":1}},"Chair":{"Chair1":{"quantity":1,"index":1}},
             "Door":{"Door1":{"quantity":1,"index":1}},"Window":{"Window1":{"quantity":1,"index":1}}}
            """);
        State["interiorUnity"]["1"] = Json.Parse("""{"Furniture":{"a":{"isoTag":"Chair","isoName":"Chair1"}}}""");
        Open<FurnitureInventory>();
        Assert.Equal((0, "1/1"), (Tiles.Length, Written("pageText")));
        SceneObject hint = Find("empty");
        Assert.Equal(["FurnitureWaitsUnder", "Stool", "Door", "Window"], Texts(hint));
        Tap("Chair");
        Mouse.Tap(Find(hint, "Window"));
        Assert.Equal((false, "Window1"), (hint.ActiveSelf, Assert.Single(Tiles)));
        Assert.True(Mouse.CanReach(Find(Find("categoryMasked"), "Window")));
    }

    [Fact]
    public void The_inventory_lists_what_stands_nowhere_and_hands_it_to_the_editor()
    {
        Item("Partition", "Partition1", 2, 2);
        Item("Partition", "Partition2", 2, 2);
        State["buyedFurnitureUnity"] = Json.Parse("""
            {"Partition":{"counter":3,"Partition1":{"quantity":3,"index":1},
             "Partition2":{"quantity":"1","index":"2"},"Partition3":{"quantity":1,"index":3}}}
            """);
        State["interiorUnity"]["1"] =
            Json.Parse(
                """{"Furniture":{"a":{"isoTag":"Partition","isoName":"Partition1"},"b":{"isoTag":"Partition","isoName":"Partition3"}}}""");
        Put("Partition", "Partition1", "here", 20, 20);
        State["interiorUnity"][$"{RoomManager.currentRoom}"] =
            Json.Parse("""{"Furniture":{"here":{"isoTag":"Partition","isoName":"Partition1"}}}""");

        FurnitureInventory window = Open<FurnitureInventory>();
        Assert.Equal(["Partition2", "Partition1"], Tiles);
        Assert.Equal(["1 PC."], Texts(Find("previewMasked_Partition1").Parent!));

        Tap("previewMasked_Partition1");
        Frame.StepMany(5);
        Assert.True(!window.IsAlive && Rooms.inEditor);
        Assert.Equal("Partition1", Engine.getIsoName(IsoEngine.placedIsoObject));

        // What is in the hand isn't in the inventory.
        Open<FurnitureInventory>();
        Assert.Equal(["Partition2"], Tiles);
    }

    private FurnitureShop OpenShop()
    {
        string plain = string.Concat(Enumerable.Range(2, 8).Select(number => $"\"Sofa{number}\":[\"G\",10],"));
        Catalogue("FurnitureShop", $$"""
            {"Sofa":{"Sofa1":["D",150],{{plain}}"Sofa10":["D",3,"V"],"Sofa11":"damaged"},"Floor":{"Floor1":["G",2],"Floor10":["D",1,"V"]} }
            """);
        Catalogue("Sale", """{"FurnitureShop":{"Sofa1":"25"}}""");
        Catalogue("New", """{"FurnitureShop":["Sofa1"]}""");
        return Open<FurnitureShop>();
    }
}
