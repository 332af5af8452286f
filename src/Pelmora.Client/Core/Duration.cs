namespace Pelmora.Client;

/// <summary>The usual ways of writing a number of seconds. Units of which there are none are left out.</summary>
internal static class Duration
{
    public static string InFull(long seconds) => GameManager.instance.convertTime(seconds, useD: true, useH: true, useM: true, useS: true);

    /// <summary>Down to minutes; the last minute is counted in seconds.</summary>
    public static string ToTheMinute(long seconds) =>
        GameManager.instance.convertTime(seconds, useD: true, useH: true, useM: true, useS: seconds < 60);
}
