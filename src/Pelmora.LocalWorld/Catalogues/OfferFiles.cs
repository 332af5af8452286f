namespace Pelmora.LocalWorld.Catalogues;

/// <summary>Which things of the shops are on sale or new.</summary>
internal static class OfferFiles
{
    private static readonly int[] percents = [10, 15, 20, 25, 30, 50];

    public static JsonObject Sale() => new()
    {
        ["ClothesShop"] = Percented(OfEach(ClothesFiles.Shop(), 9)),
        ["AquaParkShop"] = AquaParkSale(),
        ["SkinsShop"] = new JsonObject { ["Skin4"] = 20, ["Skin9"] = 30 },
        ["FurnitureShop"] = Percented(OfEach(FurnitureFiles.Shop(), 7, "Wall", "Floor")),
        ["PetShop"] = new JsonObject { ["3"] = 25, ["7"] = 50 },
        ["AnimationsShop"] = Percented(Catalogue.Read("Shops/AnimationsPrice.json").Select(emote => emote.Key).Where((_, i) => i % 6 == 4)),
        ["PetClothesShop"] = new JsonObject(),
    };

    /// <summary>The sale of the pet clothes shop alone, by the places on its shelves.</summary>
    public static JsonObject PetSale()
    {
        var sale = new JsonObject();
        foreach (string category in PetFiles.ClothesCategories)
        {
            sale[category] = new JsonObject { ["2"] = 25, ["9"] = 50 };
        }

        return new JsonObject { ["PetClothesShop"] = sale };
    }

    public static JsonObject New()
    {
        var petClothes = new JsonObject();
        foreach (string category in PetFiles.ClothesCategories)
        {
            petClothes[category] = new JsonArray("12", "13");
        }

        return new JsonObject
        {
            ["ClothesShop"] = List(Last(ClothesFiles.Shop())),
            ["SkinsShop"] = new JsonArray("Skin11", "Skin12"),
            ["FurnitureShop"] = List(Last(FurnitureFiles.Shop()).Where(name => char.IsAsciiDigit(name[^1]))),
            ["PetShop"] = Json.Table(["12", "13"], 1),
            ["PetClothesShop"] = petClothes,
        };
    }

    /// <summary>The aqua park's own part, which comes with a player's state.</summary>
    public static JsonObject AquaParkSale() => Percented(OfEach(ClothesFiles.AquaPark(), 5));

    public static JsonArray AquaParkNew() => List(Last(ClothesFiles.AquaPark()));

    /// <summary>Things with names of their own are never reduced: the percents of all others would change.</summary>
    private static IEnumerable<string> OfEach(JsonObject shop, int step, params string[] except) => shop
        .Where(shelf => !except.Contains(shelf.Key))
        .SelectMany((shelf, shelfNumber) => ((JsonObject)shelf.Value!).Select(item => item.Key)
            .Where((name, i) => i % step == shelfNumber % step && name.TrimEnd([.. "0123456789"]).EndsWith(shelf.Key, StringComparison.Ordinal)));

    /// <summary>The highest numbers of each shelf, for women and men alike.</summary>
    private static IEnumerable<string> Last(JsonObject shop) => shop.SelectMany(shelf =>
        ((JsonObject)shelf.Value!)
            .Select(item => item.Key).GroupBy(name => name.TrimEnd([.. "0123456789"])).SelectMany(kind => kind.TakeLast(2)));

    private static JsonObject Percented(IEnumerable<string> names) =>
        new(names.Select((name, i) => KeyValuePair.Create(name, (JsonNode?)percents[i % percents.Length])));

    private static JsonArray List(IEnumerable<string> names) => new([.. names.Select(name => (JsonNode)name)]);
}
