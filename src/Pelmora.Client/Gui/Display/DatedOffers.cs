namespace Pelmora.Client;

/// <summary>
/// What the display shows only on certain days. The date is the server's, in the zone three hours east of Greenwich, and holds for
/// all taps until the display is built again.
/// </summary>
internal sealed class DatedOffers(long serverTime)
{
    /// <summary>The display's width from which two offers fit side by side, left of the globe.</summary>
    private const float RoomForTwo = 860;

    private static readonly Color yellow = new(0.9922f, 0.7608f, 0);

    private static readonly (string Icon, Season Season)[] offers =
    [
        ("CalendarGift", Season.Advent),
        ("BoxesShop", Season.SurpriseBoxes),
        ("LimitShop", Season.RareClothes),
        ("EventValute", Season.PastFestivals),
        ("EventLocation", Season.Halloween),
    ];

    private readonly DateOnly today = ServerDate.At(serverTime);

    public string DiamondsShop => Season.CheapDiamonds.IsOn(today) ? "DiamondsShopSale" : "DiamondsShop";

    /// <summary>The names of the icons that this day has, in their order.</summary>
    public IEnumerable<string> Icons => offers.Where(offer => offer.Season.IsOn(today)).Select(offer => offer.Icon);

    public void Build(Display display)
    {
        foreach (string icon in Icons)
        {
            switch (icon)
            {
                case "CalendarGift":
                    Image gift = display.Picture(icon, Corner.TopLeft, (340, -14), opens: "AdventCalendar");
                    Display.Caption(gift, "CalendarGiftText", "CalendarGift", (0, -40), (135, 50), Display.Sea);
                    break;
                case "BoxesShop":
                    Image boxes = display.Picture(icon, Corner.TopLeft, (336, -8), opens: "BoxesShop");
                    boxes.Object.Add<Quiet>();
                    Display.Caption(boxes, "BoxesShopText", "BoxesShop", (0, -40), (103, 50), Display.Plum);
                    break;
                case "LimitShop":
                    Image rare = display.Picture(icon, Corner.TopLeft, PlaceOfLimitShop(display.Width), opens: "LimitShop");
                    Display.Caption(rare, "LimitShopText", "LimitShop", (0, -6), (103, 50), Display.Sea, yellow);
                    break;
                case "EventValute":
                    Image sale = display.Picture(icon, Corner.TopLeft, (326, -13), opens: "SaleEvents");
                    sale.Object.Add<Quiet>();
                    Display.Caption(sale, "eventValuteText", "EventTitle14Febr", (10, -30), (107, 50), Display.Plum);
                    break;
                case "EventLocation":
                    Image feast = display.Picture(icon, Corner.TopLeft, (336, -12), sprite: "EventValute.png");
                    Display.Caption(feast, "eventLocationText", "EventLocation", (0, -16), (103, 50), Display.Plum);
                    feast.OnTap(() => Places.GoToPublic("Halloween")).Object.Add<Quiet>();
                    break;
            }
        }
    }

    /// <summary>While there are surprise boxes, they have its place: it stands beside them then, or below on a narrow screen.</summary>
    private Pair PlaceOfLimitShop(float width) =>
        !Icons.Contains("BoxesShop") ? (330, -30) : width >= RoomForTwo ? (446, -30) : (330, -126);
}
