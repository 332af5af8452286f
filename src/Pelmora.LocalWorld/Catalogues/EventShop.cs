using Pelmora.Artwork.Goods;
using Pelmora.Artwork.People;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>A festival's shop: things that nobody else sells, for the festival's own currency or for diamonds.</summary>
/// <param name="File">The catalogue's file, without its ending.</param>
/// <param name="Season">When it sells for the festival's own currency; null if it sells for diamonds only.</param>
/// <param name="Festivals">The collections that it has.</param>
internal sealed record EventShop(string File, Season? Season, params string[] Festivals)
{
    public static readonly EventShop[] All =
    [
        new("ShopEaster2023", Season.Easter, "Easter"),
        new("ShopHalloween2022", Season.Halloween, "Halloween"),
        new("ShopNewYear", Season.NewYear, "New Year"),
        new(
            "SaleSummerFest201620172018201920202021", null,
            "Summer festival", "Halloween", "New Year", "Defender Day", "Easter", "Autumn", "Spring", "Valentine"),
        new("ShopDefender", Season.SummerFestival, "Defender Day"),

        // Their festivals have had no days for their own currency since.
        new("ShopAutumn", null, "Autumn"),
        new("ShopMarch", null, "Spring"),
        new("ShopValentine", null, "Valentine"),
    ];

    public string Address => $"Shops/Events/{File}.json";

    /// <summary>A thing has the same prices in every list that holds its collection.</summary>
    public static JsonObject Make(params string[] collections)
    {
        var clothes = new JsonObject();
        var furniture = new JsonObject();

        // The grandest things lie on top.
        foreach ((string festival, (int place, Good good)) in
            collections.SelectMany(name => Collections.Of(name).Index().Reverse(), (name, entry) => (name.Replace(" ", ""), entry)))
        {
            JsonObject[] shelves = good.IsFurniture
                ? [furniture.Section(good.Category)]
                : [clothes.Section(good.Category).Section(Wardrobe.Men), clothes.Section(good.Category).Section(Wardrobe.Women)];
            long price = PriceList.Current.FestivalGood(good.Name, place);
            foreach (JsonObject shelf in shelves)
            {
                shelf[good.Name] = new JsonObject
                {
                    ["priceEventValute"] = price, ["priceDiamonds"] = price / 2, ["festival"] = festival,
                };
            }
        }

        return new JsonObject { ["clothes"] = clothes, ["furniture"] = furniture };
    }

    /// <summary>What a festival's thing costs in one of its two currencies; null when no festival sells it for that.</summary>
    public static long? Price(string kind, string category, string item, string currency) =>
        Price(All.Select(shop => shop.Address), kind, category, item, currency);

    /// <summary>What it costs in its festival's own currency, while that festival's shop or the shared one sells it.</summary>
    public static long? PriceAt(long now, string kind, string category, string item) => Price(
        [ShopSeason.CatalogueAt(now), .. All.Where(shop => shop.Season?.Allows(now) == true).Select(shop => shop.Address)],
        kind, category, item, "priceEventValute");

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
