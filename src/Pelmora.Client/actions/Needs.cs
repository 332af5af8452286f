namespace Pelmora.Client;

/// <summary>The avatar's needs, each from 0 to 20: in the state, and on the strips of the display.</summary>
internal static class Needs
{
    public const int Full = 20;

    public static readonly string[] needsNames = ["game", "food", "talk", "soap"];

    /// <summary>Null for a need that the avatar doesn't have.</summary>
    public static int? Of(string need) => Values?.Has(need) == true ? Values.IntOf(need) : null;

    /// <summary>Raises or lowers a need within its limits. False when that changes nothing.</summary>
    public static bool Change(string need, int by)
    {
        if (Of(need) is not { } before)
        {
            return false;
        }

        int after = Math.Clamp(before + by, 0, Full);
        Values![need] = after;
        if (StripOf(need) is { } strip)
        {
            strip.StartRoutine(strip.setCount(after));
        }

        return after != before;
    }

    private static Json? Values => GameManager.initializationData.Find("needs");

    private static NeedsStrip? StripOf(string need) => need switch
    {
        "game" => GUIManager.instance?.gameStrip,
        "food" => GUIManager.instance?.foodStrip,
        "talk" => GUIManager.instance?.talkStrip,
        "soap" => GUIManager.instance?.soapStrip,
        _ => null,
    };
}
