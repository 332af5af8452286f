namespace Pelmora.LocalWorld;

/// <summary>Two holiday places have no postcard of their own. While their goods are on sale, the square's postcard leads there.</summary>
internal static class Holidays
{
    public const string Chalet = "NewYear";

    private static readonly (string Place, Season Season)[] detours =
        [(Chalet, Season.NewYear), ("DefenderDay", Season.SummerFestival)];

    /// <summary>Where a postcard leads. Who is at the holiday place already gets to the square itself.</summary>
    public static string Destination(string postcard, string? from, long now) =>
        detours.Where(detour => postcard == "Square" && detour.Place != from && detour.Season.IsOn(now))
            .Select(detour => detour.Place).FirstOrDefault(postcard);
}
