using static Pelmora.Client.EventInk;
using static Pelmora.Client.Shared;

namespace Pelmora.Client;

public sealed class EventUniversalTakeEventValute() : TakeWindow(TakeWindows.Universal);

public sealed class AutumnEventValute() : TakeWindow(TakeWindows.Autumn);

public sealed class DefenderEventValute() : TakeWindow(TakeWindows.Defender);

public sealed class HalloweenEventValute() : TakeWindow(TakeWindows.Halloween);

public sealed class MarchEventValute() : TakeWindow(TakeWindows.March);

public sealed class NewYearEventValute() : TakeWindow(TakeWindows.NewYear);

public sealed class ValentineEventValute() : TakeWindow(TakeWindows.Valentine);

/// <summary>The table of the festivals' gifts for friends. A row is read when its window opens, in the language of that moment.</summary>
internal static class TakeWindows
{
    private static readonly Pair deep = (4, -4);

    public static TakeSettings Universal => new(
        "EventTakeEventValuteUniv", (Text("pluralLights1"), Text("pluralLights2"), Text("pluralLights3")))
    {
        Panel = "EventTakeEventValuteUnivWindow",
        Banner = "Upd33",
        TakeAt = (150, 35),
        Take = Letters(26, Purple) with { Spacing = 0.6f },
        TakeShift = (-4, 3),
        Title = Title((-1, 496), Letters(36, Purple)),
        Lines = Letters(23, Color.White, Blue),
        Sizes = (23, 29, 23, 25),
        LinesAt = (-4, 232),
        WaitAt = (-4, 108),
        CloseAt = (496, 469),
    };

    public static TakeSettings Autumn => new("AutumnEventValuteWindow", (Text("Фонарик"), Text("Фонарика"), Text("Фонариков")))
    {
        ButtonSheet = "AutumnGUI",
        Command = "setEventValute",
        LimitWord = Text("фонарик"),
        TakeAt = (150, 7),
        Take = OnButton(Color.White, Brown),
        Title = Title((-4, 291), Letters(29, Color.White, Brown)),
        Lines = Letters(27, Color.White, Brown) with { ShadowAt = deep },
        LinesAt = (-4, 229),
        WaitAt = (-1, 93),
        CloseAt = (503, 282),
    };

    public static TakeSettings Defender => new("DefenderEventValuteWindow", (Text("Медаль"), Text("Медали"), Text("Медалей")))
    {
        ButtonSheet = "DefenderGUI",
        TakeAt = (126, 35),
        Take = OnButton(Color.White, Olive),
        Title = Title((-20, 255), Letters(29, Color.White, Olive)),
        Lines = Letters(27, Olive, Color.White),
        LinesAt = (-27, 210),
        WaitAt = (-22, 99),
        CloseAt = (471, 265),
    };

    public static TakeSettings Halloween => new("HalloweenEventValuteWindow", (Text("Конфета"), Text("Конфеты"), Text("Конфет")))
    {
        ButtonSheet = "HalloweenGUI",
        Command = "setEventValute",
        LimitWord = Text("конфета"),
        FixedWords = (Text("Конфет"), Text("конфет")),
        TakeAt = (150, 7),
        Take = Letters(26, Color.White, Violet),
        TakeShift = (0, 0),
        TakeBreak = " ",
        Title = Title((20, 291), Letters(29, Color.White, Violet)),
        Lines = Letters(29, Orange, Violet) with { ShadowAt = deep },
        Sizes = (29, 29, 23, 25),
        LinesAt = (20, 229),
        WaitAt = (20, 93),
        WaitInk = Color.White,
        CloseAt = (542, 270),
    };

    public static TakeSettings March => new("MarchEventValuteWindow", Flowers)
    {
        ButtonSheet = "MarchGUI",
        TakeAt = (126, 35),
        Take = OnButton(Rose),
        Title = Title((-20, 275), Letters(29, Color.White, Rose)),
        Lines = Letters(27, Rose, Color.White),
        LinesAt = (-27, 210),
        WaitAt = (-22, 99),
        CloseAt = (471, 282),
    };

    public static TakeSettings NewYear => new(
        "NewYearEventValuteWindow", (Text("Настроение"), Text("Настроения"), Text("Настроений")))
    {
        ButtonSheet = "AutumnGUI",
        IsAnimated = true,
        Command = "setEventValuteTwo",
        Reply = "successedGetEventValuteTwo",
        Members = ("valuteTwo", "takeTimeValuteTwo"),
        TakeAt = (253, 109),
        Take = OnButton(Color.White, Brown),
        Title = new(Text("Новогоднее\nнастроение"), (107, 423), (575, 100), Letters(38, Teal, Color.White) with { Spacing = 0.7f }),
        Lines = Letters(23, Color.White, Brown),
        Sizes = (23, 23, 21, 23),
        LinesAt = (107, 331),
        WaitAt = (110, 195),
        CloseAt = (654, 445),
    };

    public static TakeSettings Valentine => new("ValentineEventValuteWindow", Flowers)
    {
        ButtonSheet = "ValentineGUI",
        LimitWord = Text("цветок"),
        TakeAt = (134, 47),
        Take = OnButton(Color.White, Brown),
        Title = Title((22, 370), Letters(29, Color.White, Brown)),
        Lines = Letters(27, Color.White, Brown) with { ShadowAt = deep },
        LinesAt = (22, 269),
        WaitAt = (22, 132),
        CloseAt = (546, 338),
    };

    private static (string, string, string) Flowers => (Text("Цветок"), Text("Цветка"), Text("Цветков"));

    private static Lettering OnButton(Color color, Color? shadow = null) => Letters(26, color, shadow) with { Spacing = 0.8f };

    private static Caption Title(Pair at, Lettering look) => new(Text("Валюта ивента"), at, (575, 60), look);
}
