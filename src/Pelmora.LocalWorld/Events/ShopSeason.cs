namespace Pelmora.LocalWorld;

/// <summary>
/// The sellers of the Easter garden, the winter square and the summer festival share one shop and one exchange. While another
/// festival than Easter is on, its own goods and pictures are served under the addresses that those two windows ask for.
/// </summary>
/// <param name="Suffix">What the names of the festival's files end with.</param>
internal sealed record ShopSeason(string Suffix, Season Season, string[] Collections)
{
    public static readonly ShopSeason[] All =
    [
        new("InWinter", Season.NewYear, ["New Year"]),
        new("InFebruary", Season.SummerFestival, ["Defender Day", "Summer festival"]),
    ];

    private const string Goods = "Shops/Events/ShopEaster2023.json";

    private static readonly string[] sheets = ["GUIElements/UniversalShopEaster", "Windows/Upd82Atlas", "Windows/ExchangeUnivWindowAtlas"];

    public static string[] Addresses { get; } = [Goods, .. sheets.SelectMany(sheet => new[] { sheet + ".crn", sheet + ".xml" })];

    /// <summary>Where the list of its goods is made.</summary>
    public string Catalogue => Instead(Goods);

    /// <summary>
    /// Whose goods the shared shop holds; null for Easter's. They stay until the next festival brings its own: somebody's own summer
    /// festival may outlast the season.
    /// </summary>
    public static ShopSeason? At(long now)
    {
        ShopSeason latest = All.MaxBy(shop => shop.Season.LastBegin(now))!;
        return latest.Season.LastBegin(now) > Season.Easter.LastBegin(now) ? latest : null;
    }

    /// <summary>The list of what the shared shop sells.</summary>
    public static string CatalogueAt(long now) => At(now)?.Catalogue ?? Goods;

    /// <summary>The file that is served for an address.</summary>
    public string Instead(string address) => Addresses.Contains(address) ? address.Insert(address.LastIndexOf('.'), Suffix) : address;
}
