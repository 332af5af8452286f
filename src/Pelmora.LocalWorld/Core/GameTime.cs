namespace Pelmora.LocalWorld;

/// <summary>Spans in seconds, and the game's calendar, which is three hours ahead of UTC wherever the world runs.</summary>
internal static class GameTime
{
    public const int Hour = 3600;
    public const int Day = 24 * Hour;

    private const int Ahead = 3 * Hour;

    public static DateTime ClockAt(long now) => DateTime.UnixEpoch.AddSeconds(now + Ahead);

    public static DateOnly DayOf(long now) => DateOnly.FromDateTime(ClockAt(now));

    /// <summary>Counts the days since the clock began.</summary>
    public static long DayNumber(long now) => (now + Ahead) / Day;
}
