using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

/// <summary>The chalet and the Easter garden. The player is "7", and every repair needs two things.</summary>
public sealed class HolidayPlaceTests : LocationTest
{
    private static readonly string[] broken =
    [
        "LoungerRepair", "TrainRepair", "BigTableRepair", "SnowmanRepair", "SnowmanHalf", "DeerRepair",
        "WebRepair", "GarlandRepair", "TreeRepair",
    ];

    public HolidayPlaceTests()
    {
        Preload();
        State["eventValute"] = Json.Parse($$"""{"valuteTwo":"{{EventInteractiveManager.MoodNeeded}}"}""");
        (EventInteractiveManager.clickedShop, EventInteractiveManager.clickedExchange) = (false, false);
    }

    private static EventInteractiveManager Chalet => EventInteractiveManager.instance!;

    private static Player Avatar => Grid.getIsoObject("7")!.Get<Player>()!;

    private string[] Repairs => [.. TakeSent().Where(message => message.Contains("repair", StringComparison.Ordinal))];

    [Theory]
    [InlineData(0, "Lounger Train BigTable Snowman Deer Web Garland Tree", "")]
    [InlineData(3, "Snowman Deer Web Garland Tree", "Lounger Train BigTable")]
    [InlineData(4, "SnowmanHalf Deer Web Garland Tree", "Lounger Train BigTable")]
    [InlineData(5, "Deer Web Garland Tree", "Lounger Train BigTable Snowman")]
    [InlineData(9, "", "Lounger Train BigTable Snowman Deer Web Garland Tree")]
    public void The_chalet_shows_how_far_it_is_mended(int repairs, string takingTaps, string whole)
    {
        Visit(repairs);
        string[] things =
            [.. Grid.getIsoParemetersList().Where(p => p.isoTag == "NYInteractive" && !p.isoID.Contains("ID")).Select(p => p.isoID)];
        ILookup<bool, string> byTaps = things.Except(["NYItem1", "NYItem2"]).ToLookup(id => Grid.getFurnitureController(id)!.useCollider);
        Assert.Equal((takingTaps, whole), (string.Join(' ', byTaps[true]).Replace("Repair", ""), string.Join(' ', byTaps[false])));
        Assert.Equal(repairs < 9, things.Contains("NYItem2"));
    }

    /// <summary>Fails when a footprint or a wall shuts a decoration off, which would end the game for good.</summary>
    [Fact]
    public void Every_decoration_can_be_walked_to_and_mended()
    {
        foreach ((int repairs, string thing) in broken.Index())
        {
            SceneScript visit = Visit(repairs, items: "{}");
            Work(thing);
            Assert.Equal([$$"""{"command":"repairEventFurniture","currentRecipe":{{repairs}}}"""], Repairs);
            Assert.Null(Grid.getIsoObject(thing));
            Hear("""{"command":"successedGetEventValute"}""");
            visit.Destroy();
            Frame.StepMany(2);
        }
    }

    [Fact]
    public void A_repair_takes_all_things_and_then_one_more_piece_of_work()
    {
        VisitWithThingsNearby();
        Grid.setAreaFurnitureIso("NYItem1");
        Begin("LoungerRepair");
        Assert.Equal(1, Grid.getIsoParameters("7")!.orientation);
        Pass(1.2);
        Work("NYItem1");
        Assert.True(Grid.isWalkable(58, 50));
        Work("LoungerRepair");
        Assert.Contains("CollectBeforeRepair1", Told);
        Work("NYItem2");
        Assert.Contains("MendUnderHammer", Told);
        Assert.Empty(Repairs);
        Assert.Null(Grid.getIsoObject("NYItem1") ?? Grid.getIsoObject("NYItem2"));

        Work("LoungerRepair");
        Assert.Single(Repairs);
        Until(() => Grid.getIsoObject("Lounger") is not null);
        Assert.Equal(((35, 35), -1), (CellOf("Lounger"), Grid.getIsoParameters("Lounger")!.orientation));
        Assert.False(Grid.getFurnitureController("Lounger")!.useCollider);
    }

    [Theory]
    [InlineData(0, 35, 35, 0, "MendUnderHammer", "RepairNextVisit")]
    [InlineData(8, 5, 40, 3)]
    public void A_repair_mends_what_it_is_for_and_the_next_one_waits_for_another_visit(
        int repairs, int x, int y, int height, params string[] notices)
    {
        Visit(repairs, items: "{}");
        if (repairs < 2)
        {
            Work("BigTableRepair");
        }

        Work(broken[repairs]);
        Until(() =>
            Grid.getIsoParameters("Lounger") is { } mended && (mended.isoPointX, mended.isoPointY, mended.isoPointZ) == (x, y, height));
        Assert.Null(Grid.getIsoObject(broken[repairs]));

        Chalet.Tap("BigTableRepair");
        Pass(3);
        Assert.Single(Repairs);
        Assert.Equal(notices, Told);
        State["eventValute"]["takeTime"] = GameManager.instance.m_time + 7200;
        Chalet.Tap("BigTableRepair");
        Assert.Equal(repairs < 2, Told.Contains("RepairNextVisitIn"));
        Assert.Equal(repairs < 2, Grid.getIsoObject("BigTableRepair").Exists());
    }

    [Fact]
    public void After_the_last_repair_Santa_is_thanked_and_takes_no_more()
    {
        Visit(8);
        Chalet.Tap("EventExchangeNPC");
        Assert.True(EventInteractiveManager.clickedExchange);
        EventInteractiveManager.clickedExchange = false;

        Answer("""{"command":"successedGetEventValute","countValute":15,"takeTime":0,"valuteTwo":0,"collected":9}""");
        Chalet.Tap("EventExchangeNPC");
        Assert.Equal(["youEarnedEventValute", "EventValuteTakenAway", "ChaletIsWhole", "ChaletIsWhole"], Told);
        Assert.False(EventInteractiveManager.clickedExchange);
    }

    /// <summary>The train's hammer hangs over no part of the train that takes taps.</summary>
    [Fact]
    public void A_click_on_the_hammer_is_one_on_what_it_marks()
    {
        Sheet("RepairIcon", ("Repair.png", 20, 20));
        Visit(1);
        State["eventValute"] = Json.Parse("""{"valuteTwo":7}""");
        SceneObject hammer = Grid.getIsoObject("TrainRepair")!.Find("Repair.crn")!;
        Camera camera = GameManager.instance.mainCamera;
        camera.Object.Position = hammer.Position with { Z = camera.Object.Position.Z };
        Mouse.TapAt(camera.ToScreen(hammer.ToWorld(hammer.Get<CircleCollider>()!.Offset)));
        Assert.Equal([Missing(mood: 7)], Told);
    }

    [Fact]
    public void The_second_of_work_ends_on_whatever_was_tapped_last()
    {
        VisitWithThingsNearby();
        Begin("NYItem1");
        Chalet.cancelAction(GameManager.user_id);
        Pass(1.2);
        Assert.NotNull(Grid.getIsoObject("NYItem1"));

        Begin("NYItem1");
        Chalet.Tap("NYItem2");
        Pass(1.2);
        Assert.Equal((true, false), (Grid.getIsoObject("NYItem1").Exists(), Grid.getIsoObject("NYItem2").Exists()));
    }

    [Fact]
    public void A_thing_that_is_gone_is_not_reported_as_mended()
    {
        Visit(0, items: "{}");
        Begin("LoungerRepair");
        Grid.destroyIso("LoungerRepair");
        Pass(1.2);
        Assert.Empty(Repairs);
    }

    [Theory]
    [InlineData("""{"valuteTwo":7}""", 7)]
    [InlineData("{}", 0)]
    [InlineData("""{"valuteTwo":7,"takeTime":"2000000000"}""", null)]
    public void Who_is_tired_or_not_in_the_mood_is_told_and_stays(string purse, int? mood)
    {
        Visit(0);
        State["eventValute"] = Json.Parse(purse);
        Chalet.Tap("LoungerRepair");
        Pass(1);
        Assert.StartsWith(mood is { } left ? Missing(left) : "canGetValuteTime", Assert.Single(Told), StringComparison.Ordinal);
        Assert.Equal((60, 45), CellOf("7"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_on_the_interface_does_nothing_to_what_lies_behind(bool isCovered)
    {
        Visit(0);
        State["eventValute"] = Json.Parse("""{"valuteTwo":7}""");
        if (isCovered)
        {
            GameManager.instance.gui.Plain("cover", Color.White, default, (2000, 2000));
        }

        BoxCollider lounger = Grid.getFurnitureController("LoungerRepair")!.boxCollider2D!;
        Camera camera = GameManager.instance.mainCamera;
        camera.Object.Position = lounger.Object.Position with { Z = camera.Object.Position.Z };
        Mouse.TapAt(camera.ToScreen(lounger.Object.ToWorld(lounger.Offset)));
        Assert.Equal(isCovered ? [] : [Missing(mood: 7)], Told);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("[{")]
    [InlineData("""[{"Repaired":"Lounger"}]""")]
    public void Without_a_recipe_the_chalet_opens_and_nothing_is_mended(string? file)
    {
        if (file is not null)
        {
            Recipes(file);
        }

        Enter("NewYear");
        Chalet.Tap("LoungerRepair");
        Pass(2);
        Assert.Equal(((60, 45), "0"), (CellOf("7"), State.TextOf("collectedNYEvent")));
    }

    [Fact]
    public void The_gardens_windows_open_once_and_leaving_takes_its_flags_down()
    {
        SceneScript garden = Enter("Easter");
        foreach (string id in (string[])["EventSellerNPC", "EventExchangeNPC", "EventSellerNPC", "EventExchangeNPC"])
        {
            EasterMiniGameManager.instance!.Tap(id);
        }

        Assert.Equal(["EventUniversalShop", "EventUniversalExchangeValute"],
            GameManager.instance.windowsGUI.Components.OfType<GameWindow>().Select(window => window.GetType().Name));
        Assert.False(EventInteractiveManager.clickedShop);
        garden.Destroy();
        Frame.StepMany(2);
        Assert.False(EasterMiniGameManager.clickedShop || EasterMiniGameManager.clickedExchange);
    }

    [Fact]
    public void The_goddess_of_the_garden_speaks_when_she_is_tapped()
    {
        State["Dialogs"] = Json.Parse("""{"RabbitGoddess":[{"dialog":{"0":{"name":"Lumko","id":"Lumko","image":"/"} } }]}""");
        Enter("Easter");
        EasterMiniGameManager.instance!.Tap("EventGuest");
        Assert.False(NPCDialogManager.instance!.isShown);
        EasterMiniGameManager.instance.Tap("StatueEaster");
        Assert.True(NPCDialogManager.instance.isShown);
    }

    [Fact]
    public void The_chalets_cupboard_is_its_shop()
    {
        Visit(0);
        Chalet.Tap(NewYear.ShopCupboard);
        Chalet.Tap(NewYear.ShopCupboard);
        Assert.Single(GameManager.instance.windowsGUI.Components.OfType<NewYearShop>());
    }

    /// <summary>What somebody with this much mood is told.</summary>
    private static string Missing(int mood) => $"notEnoughtMood{EventInteractiveManager.MoodNeeded - mood}";

    private static void Begin(string thing)
    {
        Chalet.Tap(thing);
        for (int tenths = 0; tenths < 600 && Avatar.animState != "emptyAction"; tenths++)
        {
            Pass(0.1);
        }

        Assert.True(Avatar.animState == "emptyAction", "never got to " + thing);
    }

    private static void Work(string thing)
    {
        Begin(thing);
        Pass(1.2);
    }

    private void Recipes(string file) => Catalogue("NYInteractive", file, "//EventsInteractive//NYInteractive.json");

    private SceneScript Visit(int repairs, string items = """{"NYItem1":1,"NYItem2":1}""")
    {
        Recipes($"[{string.Join(',', Enumerable.Repeat($$"""{"ToCollect":{{items}},"Repaired":"Lounger"}""", 9))}]");
        State["collectedNYEvent"] = $"{repairs}";
        return Enter("NewYear");
    }

    /// <summary>Wherever the things fell, they lie beside the player.</summary>
    private void VisitWithThingsNearby()
    {
        Visit(0);
        Grid.setPositionPoint("NYItem1", 58, 50, 0);
        Grid.setPositionPoint("NYItem2", 66, 50, 0);
    }
}
