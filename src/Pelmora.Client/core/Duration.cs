namespace Pelmora.Client;

/// <summary>The two usual ways of writing a number of seconds. Units of which there are none are left out.</summary>
internal static class Duration
{
    public static string InFull(int seconds) => GameManager.instance.convertTime(seconds, useD: true, useH: true, useM: true, useS: true);

    /// <summary>For waits of less than a day.</summary>
    public static string InHoursAndMinutes(int seconds) =>
        GameManager.instance.convertTime(seconds, useD: false, useH: true, useM: true, useS: false);
}
