using System.Globalization;

namespace Pelmora.Client;

/// <summary>The shelves of the furniture shop and of the furniture that one owns, in their order, and what stands on them.</summary>
internal static class FurnitureRules
{
    private static readonly string[] categories =
    [
        "Partition", "Microphone", "Drums", "KeysClub", "Stool", "Chair", "Moto", "Sofa", "Computer", "Wall_TV", "TV", "Painting",
        "Vase", "Lamp", "Half_Table", "Full_Table", "Fridge", "Stove", "BigCupboard", "KitchenSink", "Bollard", "Nightstand",
        "Cupboard", "Toilet", "Shower", "Sink", "Dumbbells", "Guitar", "Recorder", "Bookcase", "Bed", "Double_Bed", "Floor", "Wall",
        "Door", "Window",
    ];

    /// <summary>Some things are won and never sold.</summary>
    public static readonly string[] ShopCategories = [.. categories.Except(["Microphone", "Drums", "KeysClub", "Moto"])];

    /// <summary>Coverings aren't kept.</summary>
    public static readonly string[] InventoryCategories = [.. categories.Except(["Floor", "Wall"])];

    /// <summary>A shelf's pieces, the highest number first. Before the floors lies the eraser.</summary>
    public static List<string> ItemsOf(Json shop, string category)
    {
        Json shelf = shop.Find(category) ?? Json.Object();
        List<string> items = [.. shelf.Names.Where(name => ShopOffer.From(shelf[name], name) is not null).OrderByDescending(NumberOf)];
        if (category == "Floor")
        {
            items.Insert(0, Stretch.Eraser);
        }

        return items;
    }

    /// <summary>The first pieces that a shelf had, by their numbers.</summary>
    public static string[] OldestOf(Json shop, string category, int most) =>
        [.. ItemsOf(shop, category).AsEnumerable().Reverse().Where(ContentNames.IsPlain).Take(most)];

    /// <summary>All digits of a name read as one number: Chair12_3 is 123.</summary>
    private static long NumberOf(string name) =>
        long.TryParse(string.Concat(name.Where(char.IsAsciiDigit)), NumberStyles.None, CultureInfo.InvariantCulture, out long number)
            ? number
            : 0;
}
