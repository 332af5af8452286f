namespace Pelmora.Client;

/// <summary>The rods and baits that the player has, those on sale, and what bites on them.</summary>
public static class FishingGear
{
    public const string Rods = "Rods";
    public const string Baits = "Baits";

    /// <summary>One tile of a carousel.</summary>
    public static readonly Pair Tile = (145, 201);

    public static string[] OwnRods => [.. (State.Find("fishing", "rods") ?? []).Select(rod => rod.Text)];

    public static IReadOnlyList<string> OwnBaits => State.Find("fishing", "baits")?.Names ?? [];

    public static int CountOf(string bait) => State.Find("fishing", "baits", bait)?.IntOf("count") ?? 0;

    /// <param name="shelf"><see cref="Rods"/> or <see cref="Baits"/>.</param>
    public static IReadOnlyList<string> OnSale(string shelf) => State.Find("FishingShopAndChance", shelf)?.Names ?? [];

    public static Price PriceOf(string shelf, string name) => Price.Gold(Figure(shelf, name, "price"));

    /// <summary>The fish at one of the nine places of a rod's and a bait's table; null if there is none.</summary>
    public static string? Fish(string rod, string bait, int place) =>
        State.Find("FishingGameChance", $"{Figure(Rods, rod, "chance") + Figure(Baits, bait, "chance")}", $"{place}")?.Text;

    /// <summary>A strip that shows one rod or bait at a time. <paramref name="inscribe"/> adds to its tile.</summary>
    public static PagedGrid<string> Carousel(SceneObject on, Pair at, string name, Action<string, SceneObject> inscribe) =>
        on.Paged<string>(new PageLayout(at, Tile) { Slide = (-Tile.X, 0), Scrolls = true }, (item, cell) =>
        {
            SceneObject tile = cell.Object.Picture(Shared.Art("BkgPreviewBaitsAndRods.png"), name: item).Object;
            tile.ShowPicture(PictureOf(item), name: "preview");
            inscribe(item, tile);
        }, name);

    public static Sprite? PictureOf(string item) => Shared.Sheet("Fishing")?[item + ".png"];

    private static int Figure(string shelf, string name, string member) =>
        State.Find("FishingShopAndChance", shelf, name)?.IntOf(member) ?? 0;
}
