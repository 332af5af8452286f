/*
 * Opens windows that promise or bring goods and checks that these are seen. The constructor starts
 * a host that makes up pictures and atlases from the file names asked for, and points the client's
 * domain at it. Open prepares the data for one window, Until waits for the downloads, and Seen
 * collects what avatars wear and which furniture has its picture. The tiles are tested the same
 * way, but by measuring the figure.
 */
using System.Numerics;
using System.Text;
using Pelmora.Client.Tests.Content;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

/// <summary>What can be had is seen: clothes on somebody, furniture in its box. The pictures' sizes stand in their names.</summary>
public sealed class GoodsTests : WindowTest
{
    private const string Hat = "Hat_90x50";
    private const string Sofa = "Sofa_80x60";

    private readonly ContentHost host = new();

    /// <summary>
    /// Without the address the name is split: Hat_90x50.xml loses its last four characters and
    /// gives Hat, 90 and 50. A name that doesn't fall into exactly three parts gets no file, so a
    /// category must contain neither an underscore nor a small x. Files ending in crn get one and
    /// the same picture; others get an atlas of the size named.
    /// </summary>
    public GoodsTests()
    {
        byte[] picture = Files.Read("GUIElementsTexture")!;
        GameManager.domain = new Uri(host.Address).Authority;
        host.Makes = address => address[^1][..^4].Split('_', 'x') is [var category, var width, var height]
            ? address[^1].EndsWith("crn", StringComparison.Ordinal)
                ? picture
                : List(address[0] == "Furniture" ? category : "Head", width, height)
            : null;
        State["gender"] = "GenF";
    }

    public override void Dispose()
    {
        host.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData("AdventCalendar")]
    [InlineData("Quests")]
    [InlineData("BoxesShopCollection")]
    [InlineData("ToyMachineCollections")]
    [InlineData("OpenedBox")]
    [InlineData("ToyMachineWin")]
    [InlineData("ConfirmCreateHobbie")]
    public void A_window_shows_the_goods_that_it_promises_or_brings(string window)
    {
        // Both kinds go through the same window in turn; the first is destroyed and two frames
        // pass, so nothing of it is left to be seen.
        foreach ((string type, string category, string name) in new[] { ("clothes", "Hat", Hat), ("furniture", "Sofa", Sofa) })
        {
            GameWindow opened = Open(window, type, category, name);
            Until(() => Seen(opened.container).Any());
            Assert.Equal([name], Seen(opened.container));
            opened.Destroy();
            Frame.StepMany(2);
        }
    }

    [Fact]
    public void Furniture_is_still_seen_when_a_server_in_trouble_has_recovered()
    {
        host.Failures[Sofa + ".xml"] = 503;
        GameWindow opened = Open("Quests", "furniture", "Sofa", Sofa);
        // More than four requests show that the client keeps trying while it gets a 503. Only then
        // is the failure lifted, and the same window has to show the sofa without being opened
        // again.
        Until(() => host.Asked.Count(static file => file == Sofa + ".xml") > 4);
        Assert.Empty(Seen(opened.container));
        host.Failures.Clear();
        Until(() => Seen(opened.container).Any());
    }

    [Theory]
    [InlineData("Hat", "60x40")]
    [InlineData("Hat", "900x100")]
    [InlineData("Mask", "100x900")]
    [InlineData("Glasses", "700x700")]
    public void However_large_something_worn_is_its_tile_shows_it_whole(string category, string size)
    {
        var room = new Vector2(122, 148);
        SceneObject tile = GameManager.instance.windowsGUI.Clip("tile", (300, 200), (126, 208));
        CloseUp.Show(tile, CloseUp.TileMiddle, (room.X, room.Y), category, $"{category}_{size}");
        Player figure = tile.GetAll<Player>().Single();
        // The scale stays at zero until the figure has been fitted, so measuring earlier would
        // give an extent of nothing.
        Until(() => figure.Object.LocalScale.X > 0);

        (Vector2 from, Vector2 to) = figure.Body.Extent(category)!.Value;
        // Turns the figure's position into one relative to the middle of the tile. The extent is
        // then scaled and added: feet at (0, -40), a lower corner at (-20, 10) and a scale of 2
        // give (-40, -20).
        Vector2 feet = figure.Object.LocalPosition.AsVector2() - tile.Rect!.LowerLeft - (Vector2)CloseUp.TileMiddle;
        (Vector2 lower, Vector2 upper) = (feet + (from * figure.Object.LocalScale), feet + (to * figure.Object.LocalScale));
        // Half the room is 61 by 74, so the limits leave one unit to spare on each side.
        Assert.True(lower.X >= -62 && lower.Y >= -75 && upper.X <= 62 && upper.Y <= 75, $"from {lower} to {upper}");
        // Guards the other end: fitting must not shrink the thing until it can hardly be seen.
        Assert.True(upper.X - lower.X > 30 || upper.Y - lower.Y > 30, $"only {upper - lower}");
    }

    /// <summary>What the avatars on an element wear, and the furniture whose picture lies on it.</summary>
    private static IEnumerable<string> Seen(SceneObject on) => on.Tree().SelectMany(part =>
        part.Get<Player>() is { } figure
            ? figure.m_clothes.Where(item => item.Key != "Skin" && figure.Body.Shows(item.Key)).Select(item => item.Value[0])
            : part.Name == Sofa && part.Children.Any(picture => picture.Get<Image>() is { Sprite: not null }) ? [Sofa] : []);

    /// <summary>
    /// An atlas with one sprite that starts at the corner and has the full size from the name.
    /// </summary>
    private static byte[] List(string sprite, string width, string height) => Encoding.UTF8.GetBytes($"""
        <TextureAtlas><SubTexture name="{sprite}.png" x="0" y="0" width="{width}" height="{height}" frameX="0" frameY="0"
          frameHeight="{height}"/></TextureAtlas>
        """);

    /// <summary>
    /// Each window reads its goods from another place, so each case fills that source before
    /// opening it. Any name not listed opens ConfirmCreateHobbie.
    /// </summary>
    private GameWindow Open(string window, string type, string category, string name)
    {
        // Only the inner members, without braces, so that the cases can set them into objects of
        // different depth.
        string item = $"""
            "type":"{type}","category":"{category}","name":"{name}","gender":"GenF","rarity":1
            """;
        string capital = type == "clothes" ? "Clothes" : "Furniture";
        switch (window)
        {
            case "AdventCalendar":
                Catalogue("AdventCalendar2020", $$"""{"1":{ {{item}} } }""", "AdventCalendar2022.json");
                // Two days of 86,400 seconds after the start of the season, so that the calendar
                // is opened while it runs.
                GameManager.instance.m_time = (int)ServerDate.StartOf(Season.AdventEve) + (2 * 86_400);
                return Open<AdventCalendar>();
            case "Quests":
                State["takenQuests"] = Json.Parse("""{"main":{"40":1}}""");
                State["MainQuests"] = Json.Parse($$$"""{"40":{"rewards":{"{{{type}}}":{"0":{ {{{item}}} } } } } }""");
                Catalogue("Boxes", "{}");
                Quests book = Open<Quests>();
                Tap("main40");
                return book;
            case "BoxesShopCollection":
                // Here the type is written with a capital. Replace changes every match in the
                // text, so a name or category must not contain the type.
                Catalogue("BoxesShop", $$"""{"RewardsList":[{ {{item.Replace(type, capital)}} }]}""");
                return Open<BoxesShopCollection>();
            case "ToyMachineCollections":
                State["ToyMachine"] = Json.Parse($$$"""{"G":[{"{{{type}}}":{"{{{category}}}":[{ {{{item}}} }]} }]}""");
                // The callback sets what the window is to show, as these goods are picked by mode
                // and index.
                return Open<ToyMachineCollections>(machine => (machine.mode, machine.index) = ("G", 0));
            case "OpenedBox":
                return Open<OpenedBox>(box => box.rewards =
                    Json.Parse($$"""[{"Type":"{{capital}}","Category":"{{category}}","Name":"{{name}}"}]"""));
            case "ToyMachineWin":
                return Open<ToyMachineWin>(win => (win.rewardType, win.rewardCategory, win.rewardName) = (type, category, name));
            default:
                return Open<ConfirmCreateHobbie>(question => (question.craftType, question.craftCategory, question.craftName,
                    question.profession, question.index) = (type, category, name, "cook", 0));
        }
    }
}
