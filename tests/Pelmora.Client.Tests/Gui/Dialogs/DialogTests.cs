using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

public sealed class DialogTests : GuiTest
{
    private static SceneObject Layer => GameManager.instance.dialogsGUI;

    public DialogTests() => GameManager.initializationData["Dialogs"] = Json.Parse("""
        {"Ann":[{"dialog":{"0":{"name":"n","id":"a","image":"Ann"},"1":{"name":"n","id":"b","image":"Ann"}}},
                {"dialog":{"0":{"name":"n","id":"c","image":"../x"}}}, {"dialog":{}}, {"dialog":{"0":{"name":"n","id":"d","image":"Ann"}}}],
         "Tom":[{"dialog":{"0":{"id":"Lumko"},"1":{"id":"d."},"2":{"id":"h."},"3":{"id":"m."}}}]}
        """);

    [Fact]
    public void A_talk_goes_page_by_page()
    {
        Sheet("Ann", ("Ann.png", 200, 300));
        Downloaded("AnnTexture", "Ann.crn");
        Downloaded("AnnXml", "Ann.xml");
        NPCDialogManager.instance!.showDialog(0, "Ann");
        Until("next");
        Assert.Null(World.Find("close"));
        Tap("next");
        Until("close");
        Assert.Null(World.Find("next"));
        Assert.Equal(200, Find("character").Rect!.Width);

        // The rest of a double click.
        Tap("tapGuard");
        Assert.True(NPCDialogManager.instance.isShown);
        Pass(0.3);
        Tap("close");
        Assert.Empty(Layer.Children);
        Assert.Empty(Sent);
    }

    /// <summary>It mustn't be closed like that, though: the last page may ask something.</summary>
    [Theory]
    [InlineData(2, "d")]
    [InlineData(9, "m")]
    public void A_double_click_turns_one_page_and_who_knows_the_talk_clicks_through_it(int clicks, string read)
    {
        NPCDialogManager.instance!.showDialog(0, "Tom");
        Until("next");
        Vector2 place = Find("next").OnScreen(new Vector2(0.5f));
        for (int i = 0; i < clicks; i++)
        {
            Mouse.TapAt(place);
            Frame.StepMany(5);
        }

        Assert.Equal(read, Find("dialogue").Get<Label>()!.Text);
    }

    [Fact]
    public void A_talk_counts_for_the_quest_that_waits_for_it()
    {
        GameManager.initializationData["takenQuests"] = Json.Parse("""{"main":{"1":1}}""");
        GameManager.initializationData["MainQuests"] = Json.Parse("""{"1":{"needs":{"actions":{"talkWithNPCEventAction":1}}}}""");
        NPCDialogManager.instance!.showDialog(0, "Ann");
        Assert.Equal("talkWithNPCEventAction", Assert.Single(Sent).TextOf("event"));
    }

    [Fact]
    public void A_missing_portrait_leaves_the_words_and_a_missing_talk_nothing()
    {
        NPCDialogManager dialogs = NPCDialogManager.instance!;
        dialogs.showDialog(1, "Ann");
        Until("close");
        dialogs.closeDialog();
        foreach ((int talk, string who) in new[] { (2, "Ann"), (9, "Ann"), (0, "Bob") })
        {
            dialogs.showDialog(talk, who);
            Assert.False(dialogs.isShown);
            Assert.Empty(Layer.Children);
        }
    }

    [Fact]
    public void The_news_about_clothes_count_as_read_when_a_person_has_told_them()
    {
        NPCDialogManager.instance!.showDialog(3, "Ann");
        Until("close");
        Tap("close");
        Assert.Equal("read_vip_unisex_notification", Assert.Single(Sent)["command"].Text);
        Assert.Equal("1", GameManager.initializationData["read_vip_unisex"].Text);
    }

    [Fact]
    public void The_display_makes_room_for_whoever_speaks()
    {
        Canvas display = GameManager.instance.gui.Canvas!;
        NPCDialogManager.instance!.showDialog(1, "Ann");
        Assert.False(display.IsActive);
        NPCDialogManager.instance.closeDialog();
        NPCDialogManager.instance.showDialog(0, "Ann");
        Until("next");
        Assert.False(display.IsActive);
        NPCDialogManager.instance.closeDialog();
        Assert.True(display.IsActive);
    }

    [Fact]
    public void A_journey_ends_a_talk()
    {
        NPCDialogManager.instance!.showDialog(1, "Ann");
        Until("close");
        Run(GameManager.instance.destroyAllScenes());
        Assert.False(NPCDialogManager.instance.isShown);
        Assert.Empty(Layer.Children);
    }

    [Fact]
    public void A_talk_opens_again_after_another_dialog_has_emptied_the_layer()
    {
        NPCDialogManager.instance!.showDialog(1, "Ann");
        DialogsManager.instance!.closeDialog();
        Assert.False(NPCDialogManager.instance.isShown);

        NPCDialogManager.instance.showDialog(1, "Ann");
        Until("close");
    }

    [Fact]
    public void A_second_talk_takes_over_from_one_that_waits_for_its_portrait()
    {
        NPCDialogManager.instance!.showDialog(0, "Ann");
        NPCDialogManager.instance.showDialog(1, "Ann");
        Pass(3);
        Assert.Null(World.Find("next"));
        Assert.NotNull(World.Find("close"));
    }

    private static void Until(string button) => Until(() => World.Find(button) is not null, step: 0.1);
}
