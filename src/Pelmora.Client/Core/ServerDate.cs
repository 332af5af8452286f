namespace Pelmora.Client;

/// <summary>
/// The calendar of the festivals. Its days begin three hours before those of the server's clock, wherever the player lives.
/// </summary>
public static class ServerDate
{
    private const int SecondsAhead = 10800;
    public const int SecondsInDay = 86400;

    public static DateOnly Today => At(GameManager.instance.m_time);

    public static int SecondsToMidnight => SecondsInDay - (int)(((long)GameManager.instance.m_time + SecondsAhead) % SecondsInDay);

    public static DateOnly At(int serverTime) => DateOnly.FromDateTime(DateTime.UnixEpoch.AddSeconds((long)serverTime + SecondsAhead));

    /// <summary>The server's time at the midnight with which a day begins.</summary>
    public static int StartOf(DateOnly day) =>
        (int)((day.ToDateTime(TimeOnly.MinValue) - DateTime.UnixEpoch).TotalSeconds - SecondsAhead);
}
