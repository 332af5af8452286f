namespace Pelmora.Client;

/// <summary>The news windows that open on coming home, on certain days.</summary>
internal static class HomeNews
{
    private static readonly (DateOnly From, DateOnly To, string Window)[] news =
    [
        (new(2022, 11, 1), new(2022, 12, 13), "UpdateNews3"),
        (new(2022, 12, 1), new(2023, 1, 5), "AdventCalendar"),
        (new(2023, 3, 1), new(2023, 3, 22), "UpdateNewsSimple1"),
        (new(2023, 3, 1), new(2023, 4, 7), "UpdateNews3"),
        (new(2023, 4, 1), new(2023, 4, 8), "UpdateNewsSimple"),
        (new(2023, 4, 1), new(2023, 4, 30), "UpdateNewsBoxes"),
        (Easter.Opens, Easter.Closes, "UpdateNewsEvent"),
        (new(2023, 1, 1), new(2023, 1, 22), "UpdateNewsSimple"),
        (new(2023, 5, 1), new(2023, 6, 8), "UpdateNews6"),
        (new(2023, 6, 1), new(2023, 6, 24), "UpdateNews5"),
    ];

    public static void Show(int serverTime)
    {
        foreach (string window in On(serverTime))
        {
            GUIManager.addWindow(window);
        }

        if (GameManager.OSbits == "32")
        {
            Notices.Show("OSbitsMusic");
        }
    }

    /// <summary>The windows of that moment, in their order.</summary>
    internal static IEnumerable<string> On(int serverTime)
    {
        DateOnly today = ServerDate.At(serverTime);
        return news.Where(entry => today.IsBetween(entry.From, entry.To)).Select(entry => entry.Window);
    }
}
