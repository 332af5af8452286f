namespace Pelmora.Client;

public sealed class UpdateNews() : NewsWindow(NewsWindows.SummerFest);

public sealed class UpdateNews2() : NewsWindow(NewsWindows.WinterSet);

public sealed class UpdateNews3() : NewsWindow(NewsWindows.RareSet);

public sealed class UpdateNews4() : NewsWindow(NewsWindows.LunarYear);

public sealed class UpdateNews5() : NewsWindow(NewsWindows.Diamonds);

public sealed class UpdateNews6() : NewsWindow(NewsWindows.PastFestivals);

public sealed class UpdateNews7() : NewsWindow(NewsWindows.ParkBand);

public sealed class UpdateNews8() : NewsWindow(NewsWindows.Calendar);

public sealed class UpdateNewsBoxes() : NewsWindow(NewsWindows.Boxes);

public sealed class UpdateNewsEvent() : NewsWindow(NewsWindows.Easter);

public sealed class UpdateNewsSaleShop() : NewsWindow(NewsWindows.DiamondsOnStrip);

public sealed class UpdateNewsSimple() : NewsWindow(NewsWindows.NewClothes);

public sealed class UpdateNewsSimple1() : NewsWindow(NewsWindows.ParkFlowers);

/// <summary>The table of all news. <see cref="HomeNews"/> knows on which days they are shown.</summary>
internal static class NewsWindows
{
    private const string Go = "EasterGo";

    public static NewsSettings PastFestivals => new("EventSale shop", "EventSaleDesc", "Upd33")
    {
        PictureAt = (128, 117),
        TextY = 36,
        Letters = Letters(24) with { Spacing = 0.8f },
        Opens = "SaleEvents",
    };

    public static NewsSettings Diamonds => new("SaleTitleUpd", "SaleDescUpd", "UpdSale")
    {
        PictureAt = (107, 67),
        PictureScale = 1.2f,
        TextY = 35,
        Letters = Letters(24),
        Remark = "SaleDesc2Upd",
        Opens = "DiamondsShopSale",
    };

    public static NewsSettings DiamondsOnStrip => Diamonds with
    {
        TextY = 68,
        Letters = Letters(22) with { Shadow = new Color(0.04000534f, 0.2043898f, 0.2924528f) },
        HasStrip = true,
    };

    public static NewsSettings RareSet => OnStrip("LimitTitleUpd", "LimitDescUpd", "Upd79", (67, 21)) with { Opens = "LimitShop" };

    public static NewsSettings Boxes => OnStrip("BoxesShopTitleUpd", "BoxesSaleDesc", "Upd81", (67, 47)) with { Opens = "BoxesShop" };

    public static NewsSettings Easter => OnStrip("EasterTitleUpd", "EasterDescUpd", "Upd82", (68, 54)) with { Button = Go };

    public static NewsSettings NewClothes =>
        OnStrip("aprilTitle", "aprilDesc", "Upd80", (69, 49)) with { Button = Go, Opens = "ClothesShop", GivesWay = true };

    public static NewsSettings ParkFlowers =>
        OnStrip("8March2022Title", "8March2022Desc", "Upd78", (69, 49)) with { Button = Go, LeadsTo = "Park" };

    public static NewsSettings LunarYear => OnStrip("lunarTitle", "lunarDesc", "Upd62", (69, 53)) with
    {
        TextY = 73,
        Letters = Letters(24) with { Shadow = Color.Black },
        Button = Go,
        ButtonY = 31,
        LeadsTo = "Alley",
    };

    public static NewsSettings ParkBand =>
        LunarYear with { Title = "8March2022Title", Text = "8March2022Desc", Picture = "Upd64", LeadsTo = "Park" };

    public static NewsSettings SummerFest => new("SummerFestTitle", "SummerFestDesc", "Upd55")
    {
        PictureAt = (155, 152),
        PictureScale = 0.9f,
        TitleY = 420,
        TextY = 62,
        TextHeight = 100,
        Letters = Letters(21),
        Button = Go,
        LeadsTo = "SummerFest2021",
    };

    public static NewsSettings WinterSet => new("LimitTitleUpd", "LimitDescUpd", "Upd61")
    {
        PictureAt = (128, 117),
        PictureScale = 0.82f,
        TextY = 38,
        Opens = "LimitShop",
    };

    public static NewsSettings Calendar => new("calendarTitle", "calendarDesc", "Upd61")
    {
        PictureAt = (67, 57),
        TitleY = 420,
        TextY = 10,
        TextHeight = 100,
        Letters = Letters(25),
        Button = null,
    };

    private static Lettering Letters(float size) => new(size) { Spacing = 0.6f, Shadow = NewsSettings.BlueShadow, Fits = true };

    private static NewsSettings OnStrip(string title, string text, string picture, Pair at) =>
        new(title, text, picture) { PictureAt = at, HasStrip = true, Letters = Letters(22) with { Shadow = Color.Black } };
}
