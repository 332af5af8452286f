namespace Pelmora.LocalWorld;

/// <summary>Two holiday places have no postcard of their own. On their days the square's postcard leads there.</summary>
internal static class Holidays
{
    public const string Chalet = "NewYear";

    private static readonly (string Place, DateOnly First, DateOnly Last)[] detours =
        [(Chalet, new(2022, 12, 1), new(2023, 1, 15)), ("DefenderDay", new(2023, 2, 1), new(2023, 3, 10))];

    /// <summary>Where a postcard leads. Who is at the holiday place already gets to the square itself.</summary>
    public static string Destination(string postcard, string? from, long now)
    {
        var day = DateOnly.FromDateTime(DateTimeOffset.FromUnixTimeSeconds(now).UtcDateTime.AddHours(3));
        return detours.Where(detour => postcard == "Square" && detour.Place != from && day >= detour.First && day <= detour.Last)
            .Select(detour => detour.Place).FirstOrDefault(postcard);
    }
}
