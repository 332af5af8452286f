/*
 * Checks the order and luxury rules for shop furniture, and the inventory window that offers what
 * the player owns but hasn't placed. The inventory tests set owned quantities in the state, place
 * pieces in the room, open the window and read the remaining items from the names of its preview
 * tiles.
 */
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class FurnitureWindowTests : RoomTest
{
    private static string[] Tiles =>
        [.. Find("previewMasked").Tree().Where(thing => thing.Name.StartsWith("previewMasked_", StringComparison.Ordinal)).Select(thing => thing.Name["previewMasked_".Length..])];

    /// <summary>
    /// Numbers are compared as numbers, so Sofa12 comes before Sofa7. DelFloor leads the floors
    /// although the catalogue doesn't contain it.
    /// </summary>
    [Theory]
    [InlineData("Sofa", """{"Sofa":{"Sofa3":0,"Sofa12":0,"Sofa7":0}}""", "Sofa12 Sofa7 Sofa3")]
    [InlineData("Lamp", """{"Lamp":{"Lamp1_2":0,"Lamp12":0,"Lamp2":0}}""", "Lamp1_2 Lamp12 Lamp2")]
    [InlineData("Floor", """{"Floor":{"Floor1":0,"Floor2":0}}""", "DelFloor Floor2 Floor1")]
    public void The_shop_puts_the_highest_number_first(string category, string catalogue, string order) =>
        Assert.Equal(order, string.Join(' ', FurnitureRules.ItemsOf(Json.Parse(catalogue), category)));

    /// <summary>
    /// The currency sets the scale: a price of 25 gives 55 in D but an empty text in E.
    /// </summary>
    [Theory]
    [InlineData("G", 250, "6")]
    [InlineData("G", 750, "16")]
    [InlineData("G", 150, "3")]
    [InlineData("D", 7, "15")]
    [InlineData("D", 25, "55")]
    [InlineData("E", 25, "")]
    public void Luxury_follows_the_full_price(string currency, int price, string luxury) => Assert.Equal(luxury, FurnitureRules.Luxury(currency, price));

    [Fact]
    public void The_inventory_opens_on_a_shelf_where_something_waits()
    {
        Item("Partition", "Partition1", 2, 2);
        Put("Partition", "Partition1", "here", 20, 20);
        // The only Partition1 owned already stands in the room, so that shelf has nothing left and
        // the window must open on the sofas.
        State["buyedFurnitureUnity"] = Json.Parse("""{"Partition":{"Partition1":{"quantity":1,"index":1}},"Sofa":{"Sofa1":{"quantity":1,"index":1}}}""");
        Open<FurnitureInventory>();
        Assert.Equal(["Sofa1"], Tiles);
    }

    [Fact]
    public void The_inventory_lists_what_stands_nowhere_and_hands_it_to_the_editor()
    {
        Item("Partition", "Partition1", 2, 2);
        Item("Partition", "Partition2", 2, 2);
        // Of three Partition1, one stands in this room and one in the stored interior, which
        // leaves 1. Partition3 is used up by the interior, and Partition2 counts although its
        // quantity is text. The counter entry must not become a tile.
        State["buyedFurnitureUnity"] = Json.Parse("""
            {"Partition":{"counter":3,"Partition1":{"quantity":3,"index":1},"Partition2":{"quantity":"1","index":"2"},"Partition3":{"quantity":1,"index":3}}}
            """);
        State["interiorUnity"]["1"] = Json.Parse("""{"Furniture":{"a":{"isoTag":"Partition","isoName":"Partition1"},"b":{"isoTag":"Partition","isoName":"Partition3"}}}""");
        Put("Partition", "Partition1", "here", 20, 20);

        FurnitureInventory window = Open<FurnitureInventory>();
        Assert.Equal(["Partition2", "Partition1"], Tiles);
        Assert.Equal("1", Find("Count_Partition1").Children[0].Get<Label>()!.Text);

        Tap("previewMasked_Partition1");
        Frame.StepMany(5);
        // Choosing a tile closes the window, starts edit mode and makes the piece the one being
        // placed.
        Assert.True(!window.IsAlive && Rooms.inEditor);
        Assert.Equal("Partition1", Engine.getIsoName(IsoEngine.placedIsoObject));

        // What is in the hand isn't in the inventory.
        Open<FurnitureInventory>();
        // The last free Partition1 is now in the hand, so its count falls to zero and its tile
        // disappears.
        Assert.Equal(["Partition2"], Tiles);
    }
}
