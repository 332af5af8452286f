namespace Pelmora.LocalWorld;

/// <summary>Two holiday places have no postcard of their own. While their goods are on sale, the square's postcard leads there.</summary>
internal static class Holidays
{
    public const string Chalet = "NewYear";

    private static readonly (string Place, Stall Season)[] detours = [(Chalet, Stall.Winter), ("DefenderDay", Stall.February)];

    /// <summary>The calendar of the game is three hours ahead of UTC.</summary>
    public static DateOnly DayOf(long now) => DateOnly.FromDateTime(DateTimeOffset.FromUnixTimeSeconds(now).UtcDateTime.AddHours(3));

    /// <summary>Where a postcard leads. Who is at the holiday place already gets to the square itself.</summary>
    public static string Destination(string postcard, string? from, long now) =>
        detours.Where(detour => postcard == "Square" && detour.Place != from && detour.Season.IsOpen(now))
            .Select(detour => detour.Place).FirstOrDefault(postcard);
}
