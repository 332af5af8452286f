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

    /// <summary>Fills a need after something that the player has done, and tells the server.</summary>
    public static void Fill(string need, int by)
    {
        bool changed = Change(need, by);
        if (Of(need) is not { } now)
        {
            Log.Warn($"the avatar has no need \"{need}\"");
            return;
        }

        if (now == Full)
        {
            QuestEvents.Report($"max{char.ToUpperInvariant(need[0])}{need[1..]}ValueAction");
        }

        if (changed)
        {
            SocketDataCommunication.Send("setNeed", ("needName", need), ("needValue", now));
        }
    }

    /// <summary>The same, with the need's pieces leaping out of whatever has filled it.</summary>
    public static void Fill(string need, int by, string isoID)
    {
        string piece = need switch
        {
            "food" => "Cookie.png",
            "soap" => "Soap.png",
            "talk" => "Talk.png",
            _ => "Joystick.png",
        };
        PiecesManager.Burst(piece, by, isoID);
        Fill(need, by);
    }

    private static Json? Values => State.Find("needs");

    private static NeedsStrip? StripOf(string need) => need switch
    {
        "game" => GUIManager.instance?.gameStrip,
        "food" => GUIManager.instance?.foodStrip,
        "talk" => GUIManager.instance?.talkStrip,
        "soap" => GUIManager.instance?.soapStrip,
        _ => null,
    };
}
