using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

public sealed class WindowTests : GuiTest
{
    private static SceneObject Layer => GameManager.instance.windowsGUI;

    [Fact]
    public void A_window_stands_in_the_middle_and_its_buttons_are_clicked()
    {
        Sheet("TestWindow", ("TestWindow.png", 861, 613));
        TestWindow window = GUIManager.addWindow<TestWindow>();
        Frame.StepMany(3);
        Vector2 layer = Layer.Rect!.Size;
        Assert.Equal(new Vector2(MathF.Truncate((layer.X - 861) / 2), MathF.Truncate((layer.Y - 613) / 2)),
            window.goPanel!.Rect!.AnchoredPosition);

        Tap("ok");
        Assert.Equal(1, window.Clicks);

        Screen.SetSize(960, 640);
        GameManager.instance.windowsGUI.Get<Canvas>()!.Fit();
        GameManager.instance.resolutionChanged.Raise();
        layer = Layer.Rect!.Size;
        Assert.Equal(MathF.Truncate((layer.X - 861) / 2), window.goPanel!.Rect!.AnchoredPosition.X);
        Assert.Equal(layer, window.container.Find("bkgForDenyClick")!.Rect!.Size);
    }

    [Fact]
    public void Closing_leaves_nothing_behind()
    {
        Sheet("TestWindow", ("TestWindow.png", 400, 300));
        int before = SocketDataCommunication.instance.onMessage.Count;
        TestWindow window = GUIManager.addWindow<TestWindow>();
        Frame.StepMany(3);
        Hear("""{"command":"answer"}""");
        Tap("Close.png");
        Hear("""{"command":"answer"}""");

        Assert.Equal(1, window.Answers);
        Assert.Equal(before, SocketDataCommunication.instance.onMessage.Count);
        Assert.Empty(Layer.Children);
    }

    [Fact]
    public void Notices_step_aside_while_a_window_is_open()
    {
        Sheet("TestWindow", ("TestWindow.png", 861, 613));
        Gui.showNotification("Thank you");
        RectTransform area = Find("notificationsArea").Rect!;
        Vector2 usual = area.AnchoredPosition;
        TestWindow window = GUIManager.addWindow<TestWindow>();
        Frame.StepMany(3);
        Assert.True(area.AnchoredPosition.X > usual.X + 195);

        window.close();
        Frame.StepMany(2);
        Assert.Equal(usual, area.AnchoredPosition);
    }

    [Fact]
    public void What_cannot_be_built_closes()
    {
        TestWindow window = GUIManager.addWindow<TestWindow>();
        Until(() => !window.IsAlive, step: 0.1);
        Assert.Empty(Layer.Children);
        Assert.Single(Find("notificationsArea").Children);
    }

    [Fact]
    public void One_that_breaks_off_before_its_cross_is_there_goes_and_says_so()
    {
        Sheet("TestWindow", ("TestWindow.png", 400, 300));
        ExpectError("nothing works");
        BrokenWindow window = GUIManager.addWindow<BrokenWindow>();
        Until(() => !window.IsAlive, step: 0.1);
        Assert.Empty(Layer.Children);
        Assert.Single(Find("notificationsArea").Children);
    }

    [Fact]
    public void While_it_waits_it_can_be_closed()
    {
        WaitingWindow window = GUIManager.addWindow<WaitingWindow>();
        Pass(1);
        Tap("Close.png");
        Assert.False(window.IsAlive);
    }

    [Fact]
    public void Hints_show_their_pictures_in_order()
    {
        Sheet("HelpingWindow", ("HelpingWindow.png", 880, 440));
        Sheet("3HelpingAtlas", ("b.png", 100, 200), ("a.png", 60, 100));
        Downloaded("3HelpingAtlasTexture", "3Atlas_en.crn");
        Downloaded("3HelpingAtlasXml", "3Atlas_en.xml");
        GUIManager.addWindow<HelpingWindow>().questIndex = "3";
        Until(() => World.Find("helpingContainer") is not null, step: 0.1);

        SceneObject strip = Find("helpingContainer");
        Assert.Equal(["b.png", "1", "a.png", "2"], strip.Children.Select(piece => piece.Get<Label>()?.Text ?? piece.Name));
        Assert.Equal((880 - 180) / 2, strip.Rect!.AnchoredPosition.X);
        Assert.Equal(new Vector2(120, 170), strip.Find("a.png")!.Rect!.AnchoredPosition);
    }

    [Fact]
    public void A_finer_picture_keeps_its_size()
    {
        Sheet("Fine");
        Text("FineXml", """<TextureAtlas><SubTexture name="a.png" x="0" y="0" width="1" """
            + """height="1" frameX="0" frameY="0" frameHeight="1" density="2"/></TextureAtlas>""");
        Image picture = Layer.Picture(AssetsManager.instance.ParseAtlas("FineTexture", "FineXml")!["a.png"]);
        Assert.Equal(new Vector2(0.5f), picture.Rect.Size);
    }

    [Fact]
    public void Furniture_stands_in_the_middle_of_its_box_with_its_bedding()
    {
        Sheet("Plain");
        Files.Write("texture_Bed1", Files.Read("PlainTexture")!);
        string[] parts = ["Bed.png", "Bed_part2.png", "Bed_part1.png"];
        IEnumerable<string> entries = parts.Order().Select(part =>
            $"""<SubTexture name="{part}" x="0" y="0" width="80" height="100" frameX="-10" frameY="-6" frameHeight="120"/>""");
        Text("xml_Bed1", $"<TextureAtlas>{string.Concat(entries)}</TextureAtlas>");
        Downloaded("texture_Bed1", "Bed1.crn");
        Downloaded("xml_Bed1", "Bed1.xml");
        SceneObject box = Layer.Clip("box", default, (120, 107));
        box.Holder("price");

        Run(FurniturePreview.Show(box, new Vector2(120, 107), 0.5f, "Bed", "../Bed1"));
        Assert.Single(box.Children);
        Run(FurniturePreview.Show(box, new Vector2(120, 107), 0.5f, "Bed", "Bed1"));
        Assert.InRange(Vector2.Distance(new Vector2(35, 21.5f), box.Children[0].Rect!.AnchoredPosition), 0, 0.01f);
        Assert.Equal(parts, box.Children[0].Children.Select(part => part.Name));
    }

    [Fact]
    public void The_error_waits_for_its_text()
    {
        ErrorNotification error = World.Find("ImportantNotifications")!.Add<ErrorNotification>();
        error.comment = "login timeout";
        Frame.StepMany(2);
        Assert.Equal("login timeout", Find("comment").Get<Label>()!.Text);
        Assert.Equal(Find("ImportantNotifications").Rect!.Size, Find("bkgForDenyClick").Rect!.Size);
    }

    private sealed class TestWindow : GameWindow
    {
        public int Clicks;
        public int Answers;

        protected override IEnumerator Build()
        {
            yield return Panel("TestWindow");
            OnData("answer", _ => Answers++);
            Button("YellowButtonTwo.png", at: (20, 20), "OK", () => Clicks++, name: "ok");
            Cross(at: (300, 200));
        }
    }

    private sealed class BrokenWindow : GameWindow
    {
        protected override IEnumerator Build()
        {
            yield return Panel("TestWindow");
            throw new InvalidOperationException("nothing works");
        }
    }

    private sealed class WaitingWindow : GameWindow
    {
        protected override IEnumerator Build()
        {
            yield return Wait.Seconds(1000);
        }
    }
}
