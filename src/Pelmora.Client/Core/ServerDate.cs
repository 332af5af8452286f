using System.Globalization;

namespace Pelmora.Client;

/// <summary>
/// The calendar of the festivals. Its days begin three hours before those of the server's clock, wherever the player lives.
/// </summary>
public static class ServerDate
{
    private const int SecondsAhead = 10800;
    public const int SecondsInDay = 86400;

    public static DateOnly Today => At(GameManager.instance.m_time);

    public static int SecondsToMidnight => SecondsInDay - (int)((GameManager.instance.m_time + SecondsAhead) % SecondsInDay);

    /// <summary>When the next day begins, by the clock on the player's wall: "21:00".</summary>
    public static string NextMidnight =>
        DateTime.UtcNow.AddSeconds(SecondsToMidnight + 30).ToLocalTime().ToString("HH:mm", CultureInfo.InvariantCulture);

    public static DateOnly At(long serverTime) => DateOnly.FromDateTime(DateTime.UnixEpoch.AddSeconds(serverTime + SecondsAhead));

    /// <summary>The server's time at the midnight with which a day begins.</summary>
    public static long StartOf(DateOnly day) =>
        (long)((day.ToDateTime(TimeOnly.MinValue) - DateTime.UnixEpoch).TotalSeconds - SecondsAhead);
}
