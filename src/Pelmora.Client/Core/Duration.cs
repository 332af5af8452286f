namespace Pelmora.Client;

/// <summary>The usual ways of writing a number of seconds. Units of which there are none are left out.</summary>
internal static class Duration
{
    public static string InFull(long seconds) => GameManager.instance.convertTime(seconds, useD: true, useH: true, useM: true, useS: true);

    /// <summary>The two largest units.</summary>
    public static string Briefly(long seconds) => GameManager.instance.convertTime(
        seconds,
        useD: seconds >= ServerDate.SecondsInDay,
        useH: seconds >= 3600,
        useM: seconds is >= 60 and < ServerDate.SecondsInDay,
        useS: seconds < 3600).TrimEnd();

    /// <summary>Down to minutes; the last minute is counted in seconds.</summary>
    public static string ToTheMinute(long seconds) =>
        GameManager.instance.convertTime(seconds, useD: true, useH: true, useM: true, useS: seconds < 60);
}
