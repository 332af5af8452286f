using static Pelmora.Client.EventInk;

namespace Pelmora.Client;

public sealed class EventUniversalShop() : EventShopWindow(EventShops.Universal);

public sealed class SaleEvents() : EventShopWindow(EventShops.Sale);

public sealed class HalloweenShop() : EventShopWindow(EventShops.Halloween);

public sealed class NewYearShop() : EventShopWindow(EventShops.NewYear);

public sealed class AutumnShop() : EventShopWindow(EventShops.Autumn);

public sealed class DefenderShop() : EventShopWindow(EventShops.Defender);

public sealed class MarchShop() : EventShopWindow(EventShops.March);

public sealed class ValentineShop() : EventShopWindow(EventShops.Valentine);

/// <summary>The table of the festivals' shops. A row is read when its window opens, in the language of that moment.</summary>
internal static class EventShops
{
    private static readonly Pair captionBox = (252, 60);

    public static EventShopSettings Universal => new("ShopEventJson", "ShopEaster2023")
    {
        Panel = "EventShopUnivWindow",
        PanelSheet = "UniversalShop",
        Sheet = ("UniversalShop", "//GUIElements//UniversalShopAtlas"),
        Banner = "Upd82",
        Title = new(Shared.Text("Event shop"), (41, 674), (485, 60), Letters(36, Purple)),
        BalanceAt = (364, 488),
        Balance = Letters(29, Color.White),
        ListAt = (67, 28),
        Arrows = ((257, 471), (257, 30)),
        CloseAt = (497, 646),
        CloseScale = 1.6f,
        Card = new()
        {
            Strip = "EventShopUnivStrip.png",
            Mask = "EventShopUnivPreviewMask.png",
            MaskAt = (12, 11),
            TickAt = (97, 100),
            CoinAt = (275, 78),
            EventButtonAt = (328, 123),
            DiamondButtonAt = (328, 53),
            EventPriceAt = (-2, 31),
            DiamondPriceAt = (-2, -31),
            OrAt = (84, 2),
            Letters = Letters(20, Rose),
        },
        VipSeesAll = true,
        Clears = OpenOnce.EasterShop | OpenOnce.NewYearShop,
    };

    public static EventShopSettings Sale => Universal with
    {
        Key = "SaleEvents",
        File = "SaleSummerFest201620172018201920202021",
        Banner = "Upd33",
        Title = new(Shared.Text("EventTitle14Febr"), (98, 674), (371, 60), Letters(30, Purple)),
        BalanceAt = null,
        CloseScale = 1.4f,
        Card = Universal.Card with
        {
            CoinAt = null,
            DiamondPriceAt = (14, -31),
        },
        TicksFurniture = true,
        DiamondKind = "EventSale",
    };

    public static EventShopSettings Halloween => new("ShopHalloween", "ShopHalloween2022")
    {
        Panel = "HalloweenShopWindow",
        Sheet = Gui("Halloween"),
        BalanceAt = (-8, 578),
        Balance = Letters(29, Orange, Violet),
        ListAt = (50, 64),
        Arrows = ((278, 518), (278, 26)),
        CloseAt = (526, 556),
        Card = new()
        {
            MaskAt = (22, 18),
            EventButton = "buyCandiesAndvaluteTwo",
            EventButtonAt = (394, 131),
            DiamondButtonAt = (394, 61),
            Letters = Letters(20, Color.White, Violet),
            PriceInk = Orange,
        },
        VipSeesAll = true,
    };

    public static EventShopSettings NewYear => new("ShopNewYear", "ShopNewYear")
    {
        Panel = "NewYearShopWindow",
        Sheet = Gui("NewYear"),
        Title = new(Shared.Text("Новый\nГод"), (278, 644), (252, 80), Letters(38, Teal, Color.White) with { Spacing = 0.7f }),
        BalanceAt = (40, 678),
        SecondBalanceAt = (40, 614),
        ListAt = (151, 123),
        Arrows = ((375, 576), (375, 84)),
        CloseAt = (672, 664),
        VipSeesAll = true,
        DiamondKind = "EventNY",
        Clears = OpenOnce.NewYearShop,
    };

    public static EventShopSettings Autumn => new("ShopAutumn", "ShopAutumn")
    {
        Panel = "AutumnShopWindow",
        Sheet = Gui("Autumn"),
        Title = new(Shared.Text("осенний фестиваль"), (262, 635), captionBox, Letters(26, Color.White, Brown) with { Spacing = 0.8f }),
        BalanceAt = (64, 630),
        ListAt = (129, 94),
        Arrows = ((350, 550), (350, 58)),
        CloseAt = (612, 614),
        Card = new() { EventButton = "buyLanterns" },
    };

    public static EventShopSettings Defender => new("ShopDefender", "ShopDefender")
    {
        Panel = "DefenderShopWindow",
        Sheet = Gui("Defender"),
        Title = PlainTitle((203, 604), Color.White, Olive),
        BalanceAt = (453, 684),
        ListAt = (76, 97),
        Arrows = ((300, 550), (300, 58)),
        CloseAt = (588, 618),
        Clears = OpenOnce.NewYearShop,
    };

    public static EventShopSettings March => Defender with
    {
        Key = "ShopMarch",
        File = "ShopMarch",
        Panel = "8MarchShopWindow",
        Sheet = Gui("March"),
        Title = PlainTitle((203, 604), Rose),
        Balance = Letters(29, Color.White),
        Card = new() { Letters = Letters(20, Rose) },
    };

    public static EventShopSettings Valentine => new("ShopValentine", "ShopValentine")
    {
        Panel = "ValentineShopWindow",
        Sheet = Gui("Valentine"),
        Title = PlainTitle((226, 604), Color.White),
        BalanceAt = (34, 612),
        ListAt = (99, 97),
        Arrows = ((323, 550), (323, 58)),
        CloseAt = (588, 576),
        Clears = OpenOnce.NewYearShop,
    };

    private static (string Name, string File) Gui(string festival) => (festival + "GUI", $"//GUIElements//{festival}GUI");

    private static Caption PlainTitle(Pair at, Color color, Color? shadow = null) =>
        new(Shared.Text("Магазин\nивента"), at, captionBox, Letters(30, color, shadow) with { Spacing = 0.6f });
}
