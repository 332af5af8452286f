namespace Pelmora.LocalWorld;

/// <summary>Cells from one corner to the other, both included.</summary>
internal readonly record struct Area(int X0, int Y0, int X1, int Y1)
{
    public (int X, int Y) Any() => (Random.Shared.Next(X0, X1 + 1), Random.Shared.Next(Y0, Y1 + 1));
}

/// <summary>
/// A location that everybody may visit, by the name of its scene: the cell where people come in, in the middle of the first view, and
/// open ground near it where nothing stands in the way.
/// </summary>
internal sealed record PublicLocation(string Name, int X, int Y, Area Open)
{
    private static readonly Dictionary<string, PublicLocation> All = new PublicLocation[]
    {
        new("IceRink", 30, 30, new Area(14, 14, 62, 62)),
        new("Square", 54, 54, new Area(49, 49, 82, 82)),
        new("Alley", 143, 168, new Area(108, 166, 186, 181)),
        new("Park", 132, 114, new Area(130, 112, 176, 152)),
        new("City", 122, 130, new Area(118, 125, 156, 146)),
        new("CityNight", 122, 130, new Area(118, 125, 156, 146)),
        new("Aquapark", 213, 243, new Area(213, 239, 240, 249)),
        new("Beach", 38, 70, new Area(16, 40, 70, 104)),
        new("Club", 58, 142, new Area(50, 124, 76, 184)),
        new("MaidenCafe", 32, 46, new Area(28, 41, 37, 56)),
        new("Halloween", 112, 118, new Area(104, 111, 123, 130)),
        new("DefenderDay", 30, 58, new Area(22, 54, 60, 70)),
        new("SquareNewYear", 54, 54, new Area(49, 49, 82, 82)),
        new("SummerFest2021", 88, 110, new Area(40, 105, 90, 118)),
        new("NewYear", 50, 50, new Area(48, 48, 52, 52)),
    }.ToDictionary(location => location.Name, StringComparer.Ordinal);

    public static PublicLocation? Find(string name) => All.GetValueOrDefault(name);
}
