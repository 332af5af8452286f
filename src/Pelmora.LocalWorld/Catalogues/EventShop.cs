using System.Text.Json.Nodes;
using Pelmora.Artwork.People;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>A festival's shop: things that nobody else sells, for the festival's own currency or for diamonds.</summary>
internal sealed record EventShop(string File, int FirstItem, string[] Clothes, string[] Furniture)
{
    private const int PerCategory = 4;

    public static readonly EventShop[] All =
    [
        new("ShopEaster2023", 1031, ["Ears", "Top", "Hat", "Shoes"], ["Cupboard", "Vase"]),
        new("ShopHalloween2022", 1041, ["Hat", "SelfTop", "Ears", "Tail"], ["Sofa", "Vase"]),
        new("ShopNewYear", 1051, ["Hat", "Top", "Neck", "Socks"], ["Cupboard", "Lamp"]),
        new("SaleSummerFest201620172018201920202021", 1061, ["Hat", "Pants", "Glasses", "Shoes"], ["Sofa", "Chair"]),
        new("ShopAutumn", 1071, ["Hair", "Top", "Neck", "Hat"], ["Cupboard", "Painting"]),
        new("ShopDefender", 1081, ["Hat", "Top", "Pants", "Shoes"], ["Half_Table", "Bookcase"]),
        new("ShopMarch", 1091, ["SelfTop", "Hair", "Ears", "Hat"], ["Cupboard", "Vase"]),
        new("ShopValentine", 1101, ["Shoes", "Top", "Tail", "Hat"], ["Sofa", "Lamp"]),
    ];

    public JsonObject Make()
    {
        var clothes = new JsonObject();
        foreach (string category in Clothes)
        {
            bool cut = category is "Hair" or "Top" or "Pants" or "SelfTop" or "Shoes";
            clothes[category] = new JsonObject { [Wardrobe.Men] = Shelf(cut ? Wardrobe.Men : Wardrobe.Everybody), [Wardrobe.Women] = Shelf(cut ? Wardrobe.Women : Wardrobe.Everybody) };

            JsonObject Shelf(string gender) => Priced(ClothesFiles.Names(gender, category, FirstItem, PerCategory), 25);
        }

        var furniture = new JsonObject();
        foreach (string category in Furniture)
        {
            furniture[category] = Priced(Enumerable.Range(FirstItem, PerCategory).Select(number => category + number), 35);
        }

        return new JsonObject { ["clothes"] = clothes, ["furniture"] = furniture };
    }

    /// <summary>What a festival's thing costs in one of its two currencies; null when no festival sells it for that.</summary>
    public static long? Price(string kind, string category, string item, string currency)
    {
        foreach (EventShop shop in All)
        {
            JsonObject? shelf = Catalogue.Read($"Shops/Events/{shop.File}.json").Object(kind).Object(category);
            JsonObject? offer = kind == "furniture" ? shelf.Object(item) : shelf.Object(Wardrobe.Women).Object(item) ?? shelf.Object(Wardrobe.Men).Object(item);
            if (offer.Number(currency) is > 0 and var price)
            {
                return price;
            }
        }

        return null;
    }

    private static JsonObject Priced(IEnumerable<string> names, int least) => new(names.Select((name, i) => KeyValuePair.Create(
        name, (JsonNode?)new JsonObject { ["priceEventValute"] = least + 10 * i, ["priceDiamonds"] = 8 + 4 * i })));
}
