namespace Pelmora.LocalWorld;

/// <summary>The locations that everybody may visit, by the names of their scenes.</summary>
internal static class PublicLocations
{
    public static readonly HashSet<string> Names = new(StringComparer.Ordinal)
    {
        "IceRink", "Square", "Alley", "Park", "City", "CityNight", "Aquapark", "Beach", "Club", "MaidenCafe",
        "NewYear", "NewYearSquare", "DefenderDay", "Halloween", "SummerFest2021",
    };
}
