namespace Pelmora.Client;

/// <summary>
/// What the display shows only on certain days. The date is the server's, in the zone three hours east of Greenwich, and holds for
/// all taps until the display is built again.
/// </summary>
internal sealed class Offers(int serverTime)
{
    private static readonly Color Yellow = new(0.9922f, 0.7608f, 0);

    private readonly DateTime date = DateTime.UnixEpoch.AddSeconds(serverTime + 10800.0);

    public string DiamondsShop => In(2023, 6, 1, 24) ? "DiamondsShopSale" : "DiamondsShop";

    /// <summary>The names of the icons that this day has, in their order.</summary>
    public IEnumerable<string> Icons
    {
        get
        {
            if (In(2022, 12, 1, 31) || In(2023, 1, 1, 5))
            {
                yield return "CalendarGift";
            }

            if (In(2023, 4, 1, 30))
            {
                yield return "BoxesShop";
            }

            if (In(2023, 3, 1, 31) || In(2023, 4, 1, 7))
            {
                yield return "LimitShop";
            }

            if (In(2023, 5, 1, 31) || In(2023, 6, 1, 8))
            {
                yield return "EventValute";
            }

            if (In(2022, 10, 1, 31) || In(2022, 11, 1, 10))
            {
                yield return "EventLocation";
            }
        }
    }

    public void BuildGifts(Display display)
    {
        if (Icons.Contains("CalendarGift"))
        {
            Image gift = display.Picture("CalendarGift", Corner.TopLeft, (340, -14), opens: "AdventCalendar");
            Display.Caption(gift, "CalendarGiftText", "CalendarGift", (0, -40), (135, 50), Display.Sea);
        }
    }

    public void Build(Display display)
    {
        foreach (string icon in Icons)
        {
            switch (icon)
            {
                case "BoxesShop":
                    Image boxes = display.Picture(icon, Corner.TopLeft, (336, -8), opens: "BoxesShop", sound: false);
                    Display.Caption(boxes, "BoxesShopText", "BoxesShop", (0, -40), (103, 50), Display.Plum);
                    break;
                case "LimitShop":
                    // In the first week of April the boxes stand there too.
                    float x = Icons.Contains("BoxesShop") ? 442 : 330;
                    Image rare = display.Picture(icon, Corner.TopLeft, (x, -30), opens: "LimitShop");
                    Display.Caption(rare, "LimitShopText", "LimitShop", (0, 17), (103, 30), Display.Sea, Yellow);
                    break;
                case "EventValute":
                    Image sale = display.Picture(icon, Corner.TopLeft, (326, -13), opens: "SaleEvents", sound: false);
                    Display.Caption(sale, "eventValuteText", "EventTitle14Febr", (0, -30), (133, 50), Display.Plum);
                    break;
                case "EventLocation":
                    Image feast = display.Picture(icon, Corner.TopLeft, (336, -12), sprite: "EventValute.png");
                    Display.Caption(feast, "eventLocationText", "EventLocation", (0, -16), (103, 50), Display.Plum);
                    feast.OnTap(static () => SocketMultiplayer.SendJson(new Json
                    {
                        { "command", "connectToFreeLocation" },
                        { "location", "Halloween" },
                        { "type", "normal" },
                    }));
                    break;
            }
        }
    }

    /// <summary>Marks the calendar while today's gift waits in it, a full day after the last one.</summary>
    public SceneObject? MarkCalendar(Image calendar)
    {
        Json state = GameManager.initializationData;
        Atlas? atlas = AssetsManager.instance.ParseAtlas("ExclamationTexture", "ExclamationXml");
        if (serverTime - state.IntOf("timestampCalendar") <= 86399 || state.TextOf("takeGiftEntries") != "0" || atlas is null)
        {
            return null;
        }

        Image mark = calendar.Object.Picture(atlas["Exclamation.png"], (46.6f, 0), name: "Exclamation");
        mark.TakesTaps = false;
        Juggler.instance.add(new JugglerData(mark, atlas.List, atlas, "Exclamation.png", 24, "Exclamation"));
        return mark.Object;
    }

    private bool In(int year, int month, int first, int last) =>
        date.Year == year && date.Month == month && date.Day >= first && date.Day <= last;
}
