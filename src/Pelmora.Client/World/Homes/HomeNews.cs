namespace Pelmora.Client;

/// <summary>The news windows that open on coming home, on certain days.</summary>
internal static class HomeNews
{
    private static readonly (Season Season, string Window)[] news =
    [
        (Season.RareClothesNews, "UpdateNews3"),
        (Season.Advent, "AdventCalendar"),
        (Season.ParkNews, "UpdateNewsSimple1"),
        (Season.RareClothes, "UpdateNews3"),
        (Season.NewClothes, "UpdateNewsSimple"),
        (Season.SurpriseBoxes, "UpdateNewsBoxes"),
        (Season.Easter, "UpdateNewsEvent"),
        (Season.PastFestivals, "UpdateNews6"),
        (Season.CheapDiamonds, "UpdateNews5"),
    ];

    /// <summary>The windows of that moment, in their order.</summary>
    public static IEnumerable<string> On(long serverTime)
    {
        DateOnly today = ServerDate.At(serverTime);
        return news.Where(entry => entry.Season.IsOn(today)).Select(entry => entry.Window);
    }
}
