namespace Pelmora.Client;

/// <summary>The flags by which the seasonal places keep their sellers from opening a second window.</summary>
[Flags]
public enum OpenOnce
{
    None = 0,
    EasterShop = 1,
    EasterExchange = 2,
    NewYearShop = 4,
    NewYearExchange = 8,
}

internal static class OpenOnceFlags
{
    /// <summary>Lets these sellers open their windows again.</summary>
    public static void Clear(this OpenOnce flags)
    {
        EasterMiniGameManager.clickedShop &= !flags.HasFlag(OpenOnce.EasterShop);
        EasterMiniGameManager.clickedExchange &= !flags.HasFlag(OpenOnce.EasterExchange);
        EventInteractiveManager.clickedShop &= !flags.HasFlag(OpenOnce.NewYearShop);
        EventInteractiveManager.clickedExchange &= !flags.HasFlag(OpenOnce.NewYearExchange);
    }
}
