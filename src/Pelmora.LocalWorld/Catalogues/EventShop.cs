using System.Text.Json.Nodes;
using Pelmora.Artwork.Goods;
using Pelmora.Artwork.People;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>A festival's shop: things that nobody else sells, for the festival's own currency or for diamonds.</summary>
internal sealed record EventShop(string File, params string[] Festivals)
{
    public static readonly EventShop[] All =
    [
        new("ShopEaster2023", "Easter"),
        new("ShopHalloween2022", "Halloween"),
        new("ShopNewYear", "New Year"),
        new(
            "SaleSummerFest201620172018201920202021",
            "Summer festival", "Halloween", "New Year", "Defender Day", "Easter", "Autumn", "Spring", "Valentine"),
        new("ShopAutumn", "Autumn"),
        new("ShopDefender", "Defender Day"),
        new("ShopMarch", "Spring"),
        new("ShopValentine", "Valentine"),
    ];

    /// <summary>A thing has the same prices in every list that holds its collection.</summary>
    public static JsonObject Make(params string[] collections)
    {
        var clothes = new JsonObject();
        var furniture = new JsonObject();

        // The grandest things lie on top.
        foreach ((int place, Good good) in collections.SelectMany(name => Collections.Of(name).Index().Reverse()))
        {
            JsonObject[] shelves = good.IsFurniture
                ? [furniture.Section(good.Category)]
                : [clothes.Section(good.Category).Section(Wardrobe.Men), clothes.Section(good.Category).Section(Wardrobe.Women)];
            long price = PriceList.Current.FestivalGood(good.Name, place);
            foreach (JsonObject shelf in shelves)
            {
                shelf[good.Name] = new JsonObject { ["priceEventValute"] = price, ["priceDiamonds"] = price / 2 };
            }
        }

        return new JsonObject { ["clothes"] = clothes, ["furniture"] = furniture };
    }

    /// <summary>What a festival's thing costs in one of its two currencies; null when no festival sells it for that.</summary>
    public static long? Price(string kind, string category, string item, string currency) =>
        Price(All.Select(shop => $"Shops/Events/{shop.File}.json"), kind, category, item, currency);

    /// <summary>What it costs in its festival's own currency, while that festival's shop is open.</summary>
    public static long? PriceAt(long now, string kind, string category, string item)
    {
        // In winter the shared shop has the New Year's goods as well.
        var open = new List<string> { ShopSeason.CatalogueAt(now) };
        if (Season.Halloween.Allows(now))
        {
            open.Add("Shops/Events/ShopHalloween2022.json");
        }

        return Price(open, kind, category, item, "priceEventValute");
    }

    private static long? Price(IEnumerable<string> catalogues, string kind, string category, string item, string currency)
    {
        foreach (string catalogue in catalogues)
        {
            JsonObject? shelf = Catalogue.Read(catalogue).Object(kind).Object(category);
            JsonObject? offer = kind == "furniture"
                ? shelf.Object(item)
                : shelf.Object(Wardrobe.Women).Object(item) ?? shelf.Object(Wardrobe.Men).Object(item);
            if (offer.Number(currency) is > 0 and var price)
            {
                return price;
            }
        }

        return null;
    }
}
