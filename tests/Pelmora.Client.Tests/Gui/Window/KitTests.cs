using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

public sealed class KitTests : WindowTest
{
    private static readonly PageLayout twoByTwo = new((60, 60), (260, 260)) { Columns = 2, Rows = 2, First = (10, 140), Step = (120, 120) };

    private readonly List<string> tapped = [];

    private static SceneObject Panel { get; set; } = null!;

    [Theory]
    [InlineData(false, 0, 0)]
    [InlineData(false, -260, 0)]
    [InlineData(true, 0, 240)]
    public void Pages_turn_by_arrows_and_wheel_and_stop_at_both_ends(bool scrolls, float x, float y)
    {
        PagedGrid<string> grid = Grid(twoByTwo with { Slide = (x, y), Scrolls = scrolls }, "a b c d e f g h i");
        Vector2 first = Find("a").ToWorld(default);
        Tap("back");
        Assert.Equal("1/3", Written("counter"));
        Assert.False(Find("back").Get<Button>()!.Interactable);

        Tap("on");
        Tap("on");
        Tap("on");
        Pass(0.6);
        Assert.Equal("3/3", Written("counter"));
        Assert.Equal(["i"], Cells());
        Assert.False(Find("on").Get<Button>()!.Interactable);

        // Over a gap, in the small steps of a touchpad. Two of them are a notch, and the third begins another.
        Mouse.Roll(grid.Object, 0.5f);
        Mouse.Roll(grid.Object, 0.5f);
        Mouse.Roll(grid.Object, 0.5f);
        Pass(0.6);
        Assert.Equal("2/3", Written("counter"));
        Assert.InRange(Vector2.Distance(first, Find("e").ToWorld(default)), 0, 0.01f);
        Tap("h");
        Assert.Equal(["h"], tapped);
    }

    [Theory]
    [InlineData("a b c d e", "2/2")]
    [InlineData("a b c d", "1/1")]
    [InlineData("", "1/1")]
    public void A_list_that_shrinks_keeps_its_page_while_there_is_one(string left, string counter)
    {
        PagedGrid<string> grid = Grid(twoByTwo, "a b c d e f");
        grid.WhenEmpty(Panel.Text("nothing", default, (100, 30), 20, name: "hint")).ShowPage(2);
        grid.Show(left.Split(' ', StringSplitOptions.RemoveEmptyEntries), grid.Page);
        Assert.Equal(counter, Written("counter"));
        Assert.Equal(left == "", Texts(Panel).Contains("nothing"));
    }

    [Fact]
    public void What_a_cell_started_ends_with_its_page()
    {
        Stand();
        List<Routine> loads = [];
        PagedGrid<int> grid = Panel.Paged<int>(twoByTwo, (_, cell) => loads.Add(cell.StartRoutine(Endless())));
        grid.Show(Enumerable.Range(0, 5));
        grid.Next();
        Frame.StepMany(2);
        Assert.Equal([false, false, false, false, true], loads.Select(load => load.IsRunning));
    }

    [Fact]
    public void A_tab_stays_chosen_when_its_page_is_built_again()
    {
        Stand();
        var tabs = new Tabs(tapped.Add);
        PagedGrid<string> grid = Panel.Paged<string>(twoByTwo, (key, cell) => tabs.Add(key, cell.Object.ThingCell(key, count: 3)));
        grid.Show(["a", "b", "c", "d", "e"]);
        Tap("a");
        Tap("b");
        grid.Next();
        grid.Previous();
        Assert.Equal(["a", "b"], tapped);
        Assert.Equal("b", Assert.Single(Panel.Tree(), thing => thing.Name == "chosen").Parent!.Name);
    }

    [Fact]
    public void A_scrolling_list_shows_its_last_row_and_no_more()
    {
        Stand();
        ScrollList list = Panel.Scrolling((60, 60), (200, 100)).Bar();
        for (int i = 0; i < 5; i++)
        {
            list.Add(40).Object.Plain("row" + i, Color.White, default, (200, 40));
        }

        Assert.False(Mouse.CanReach(Find("row4")));
        Mouse.Roll(list.Object, -10);
        Assert.Equal(list.Object.ToWorld(default).Y, Find("row4").ToWorld(default).Y, 1.01);
        Assert.Equal(0, Find("bar").Get<ScrollBar>()!.Value);

        Find("bar").Get<ScrollBar>()!.Value = 1;
        Assert.True(Mouse.CanReach(Find("row0")));
        list.Clear();
        Assert.Null(Panel.Tree().FirstOrDefault(thing => thing.Name == "bar" && thing.IsActive));
    }

    [Fact]
    public void Letters_that_shrink_take_their_shadow_along()
    {
        var look = new Lettering(30) { Shadow = Color.Black, ShadowAt = (5, -5), Fits = true };
        Label label = new SceneObject("window").Text(string.Join(' ', Enumerable.Repeat("word", 12)), default, (200, 80), look);
        Assert.InRange(label.Style.Size, 15, 25);
        Assert.Equal(label.Style.Size / 30, label.ShadowScale, 3);
        label.Rewrite("word", 30);
        Assert.Equal((30, 1), (label.Style.Size, label.ShadowScale));
    }

    [Theory]
    [InlineData(300, 40, 88, 12)]
    [InlineData(40, 300, 12, 88)]
    [InlineData(30, 20, 30, 20)]
    public void A_picture_of_any_shape_stays_in_its_box(int width, int height, int shownWidth, int shownHeight)
    {
        Sheet("Odd", ("Odd.png", width, height));
        Image shown = new SceneObject("window").Plain("box", Color.White, default, (100, 100))
            .Object.ShowPicture(AssetsManager.instance.ParseSheet("OddTexture", "OddXml")!["Odd.png"])!;
        Assert.Equal((shownWidth, shownHeight), ((int)MathF.Round(shown.Rect.Width), (int)MathF.Round(shown.Rect.Height)));
    }

    [Fact]
    public void A_covered_button_is_out_of_reach()
    {
        Grid(twoByTwo, "a");
        SceneObject tile = Find("a");
        tile.SaleMark(default, 30);
        tile.PriceTag(default, Price.Gold(5));
        Assert.True(Mouse.CanReach(tile));
        Stand();
        Assert.False(Mouse.CanReach(tile));
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    public void A_window_waits_for_its_field_but_not_forever(bool fieldComes, bool hasWayOut, bool stays)
    {
        Plain window = GUIManager.addWindow<Plain>();
        (window.Field, window.MayClose) = ("", hasWayOut);
        Pass(2);
        Assert.Equal(hasWayOut, World.Find("Close.png") is { } cross && Mouse.CanReach(cross));
        window.Field = fieldComes ? "here" : "";
        Pass(29);
        Assert.Equal(stays, window.IsAlive);
        Assert.Equal(fieldComes, window.WentOn);
        Assert.Equal(stays ? [] : ["WindowFailed"], Told);
        Assert.Null(World.Find("waiting"));
    }

    [Fact]
    public void A_window_that_loads_or_opens_while_the_place_is_taken_down_is_never_left_without_its_pictures()
    {
        Plain loading = GUIManager.addWindow<Plain>();
        Routine leaving = GameManager.instance.StartRoutine(GameManager.instance.destroyAllScenes());
        Assert.False(loading.IsAlive);
        while (!leaving.IsDone)
        {
            Plain window = GUIManager.addWindow<Plain>();
            Frame.StepMany(1);
            Assert.Equal(window.IsAlive, window.container.IsAlive);
        }
    }

    [Fact]
    public void A_sheet_that_a_loading_window_has_opened_is_given_back_only_with_the_window()
    {
        DrawnSheet("SkillsWindow");
        Slow window = GUIManager.addWindow<Slow>();
        Until(() => window.Opened is not null);
        AssetsManager.instance.purgeUnusedTextures(force: true);
        Pass(6);
        Assert.True(window.Opened!.Texture.IsAlive);

        window.close();
        Pass(1);
        Assert.False(window.Opened.Texture.IsAlive);
    }

    private static IEnumerator Endless()
    {
        yield return Wait.Seconds(1000);
    }

    private void Stand() => Panel = Built(GUIManager.addWindow<Plain>()).goPanel!;

    private PagedGrid<string> Grid(PageLayout layout, string entries)
    {
        Stand();
        Sprite? arrow = Shared.Art("YellowButtonUp.png");
        PagedGrid<string> grid = Panel.Paged<string>(layout,
            (name, cell) => cell.Object.ThingCell(name, count: null).OnTap(() => tapped.Add(name)))
            .Arrows(Panel.Picture(arrow, (12, 10), name: "back").Point(Pointing.Left),
                Panel.Picture(arrow, (330, 10), name: "on").Point(Pointing.Right))
            .Counter(Panel.Text("", (150, 10), (80, 30), 20, name: "counter"));
        grid.Show(entries.Split(' '));
        return grid;
    }

    /// <summary>Has one of its sheets, and waits for the next file.</summary>
    private sealed class Slow : GameWindow
    {
        public Atlas? Opened;

        protected override IEnumerator Build()
        {
            Opened = Sheet("SkillsWindow");
            yield return Endless();
        }
    }

    /// <summary>A panel that is up before the field that it waits for.</summary>
    private sealed class Plain : GameWindow
    {
        public string Field = "set";
        public bool MayClose = true;
        public bool WentOn;

        protected override bool HasWayOut => MayClose;

        protected override IEnumerator Build()
        {
            PutPanel(Art("PreviewFurnitureShop.png"));
            imagePanel!.Rect.Size = new Vector2(400, 400);
            resolutionChanged();
            yield return Await(() => Field != "");
            WentOn = true;
        }
    }
}
