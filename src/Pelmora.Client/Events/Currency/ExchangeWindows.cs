namespace Pelmora.Client;

public sealed class EventUniversalExchangeValute() : ExchangeWindow(ExchangeWindows.Universal);

public sealed class HalloweenExchange() : ExchangeWindow(ExchangeWindows.Halloween);

public sealed class NewYearExchange() : ExchangeWindow(ExchangeWindows.NewYear);

public sealed class EasterExchange() : ExchangeWindow(ExchangeWindows.Easter);

public sealed class AutumnExchange() : ExchangeWindow(ExchangeWindows.Autumn);

/// <summary>The table of the festivals' exchanges.</summary>
internal static class ExchangeWindows
{
    public static readonly ExchangeSettings Universal = Capped("ExchangeWindow") with
    {
        Sheet = "ExchangeUnivWindowAtlas",
        File = "//Windows//ExchangeUnivWindowAtlas",
        TellsOfCap = true,
        CoinAt = (403, 510),
    };

    public static readonly ExchangeSettings Halloween = Capped("ExchangeCandiesWindow") with
    {
        Counters = ((72, -54), (260, -55)),
        CapAt = (-28, -107),
        ListAt = (43, 47),
        ButtonAt = (150, 412),
        Arrows = ((401, 373), (401, 49)),
        CloseAt = (436, 578),
    };

    public static readonly ExchangeSettings NewYear =
        new("ExchangeMoodWindow", "exchangeNewYearValute", "successedGetEventValuteNewYear", "successfullyExchangeNewYear")
        {
            Counters = ((103, -77), (291, -77)),
            ListAt = (69, 41),
            ButtonAt = (188, 428),
            Arrows = ((434, 366), (434, 42)),
            CloseAt = (474, 580),
            Clears = OpenOnce.NewYearExchange | OpenOnce.NewYearShop,
        };

    public static readonly ExchangeSettings Easter =
        new("ExchangeCarrotsWindow", "exchangeEasterValute", "successedGetEventValuteEaster", "successfullyExchangeEaster")
        {
            Counters = ((65, -57), (253, -57)),
            ListAt = (33, 47),
            ButtonAt = (150, 448),
            Arrows = ((391, 373), (391, 49)),
            CloseAt = (426, 578),
        };

    public static readonly ExchangeSettings Autumn =
        new("ExchangeLanternsWindow", "exchangeAutumnValute", "successedGetEventValuteAutumn", "successfullyExchangeAutumn")
        {
            Cap = "availableAutumnValute",
            TellsOfCap = true,
            Clears = OpenOnce.NewYearExchange | OpenOnce.NewYearShop,
        };

    private static ExchangeSettings Capped(string panel) =>
        new(panel, "exchangeAvailableValute", "successedGetAvailableEventValute",
            "successfullyExchangeAvailableValute")
        { Cap = "availableExchangeValute" };
}
