namespace Pelmora.LocalWorld;

/// <summary>
/// The sellers of the Easter garden, the winter square and the summer festival share one shop and one exchange. While another
/// festival than Easter is on, its own goods and pictures are served under the addresses that those two windows ask for.
/// </summary>
/// <param name="Suffix">What the names of the festival's files end with.</param>
internal sealed record ShopSeason(string Suffix, DateOnly First, DateOnly Last, string[] Collections)
{
    public static readonly ShopSeason Winter = new("InWinter", new(2022, 12, 1), new(2023, 1, 15), ["New Year"]);
    public static readonly ShopSeason February = new("InFebruary", new(2023, 2, 1), new(2023, 2, 25), ["Defender Day", "Summer festival"]);
    public static readonly ShopSeason[] All = [Winter, February];

    private const string Goods = "Shops/Events/ShopEaster2023.json";

    private static readonly string[] sheets = ["GUIElements/UniversalShopEaster", "Windows/Upd82Atlas", "Windows/ExchangeUnivWindowAtlas"];

    public static string[] Addresses { get; } = [Goods, .. sheets.SelectMany(sheet => new[] { sheet + ".crn", sheet + ".xml" })];

    /// <summary>Where the list of its goods is made.</summary>
    public string Catalogue => Instead(Goods);

    public static ShopSeason? At(long now) => All.FirstOrDefault(season => season.IsOpen(now));

    public bool IsOpen(long now) => GameTime.DayOf(now) is var day && day >= First && day <= Last;

    /// <summary>The file that is served for an address.</summary>
    public string Instead(string address) => Addresses.Contains(address) ? address.Insert(address.LastIndexOf('.'), Suffix) : address;
}
