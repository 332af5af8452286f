namespace Pelmora.Client;

/// <summary>The player's two festival currencies. Only the server changes them; what is missing reads as 0.</summary>
public static class EventPurse
{
    /// <summary>The sheet with the picture of the running festival's currency.</summary>
    public const string CoinSheet = "UniversalShopEaster";

    public const string CoinFile = "//GUIElements//UniversalShopEaster";

    /// <summary>
    /// The festival's sheet that every server has, with cards, buttons, arrows and a coin. Opened last, it lends what another lacks.
    /// </summary>
    public const string SpareSheet = "AutumnGUI";

    public static bool Exists => Record is not null;

    public static int Count => Read("count");

    public static int Second => Read("valuteTwo");

    private static Json? Record => State.Find("eventValute");

    public static int Read(string member) => Record?.IntOf(member) ?? 0;

    /// <summary>When something can be had again, in server seconds.</summary>
    public static long TimeOf(string member) => Record?.LongOf(member) ?? 0;
}
