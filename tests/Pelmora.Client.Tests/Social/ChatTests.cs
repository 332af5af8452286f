/*
 * Checks what the chats send, draw and refuse, mostly on the wide chat and the large one alike,
 * through a bool that goes to Shown. A test plays other people with Say or AnswerMultiplayer and
 * the player with Enter and Tap, then reads Said, Sent and Told. TakeSent also empties what was
 * sent, so later checks in a test start from nothing. Messages are often compared as whole JSON
 * text, which makes the order of their fields part of the expectation.
 */
using System.Numerics;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Social;

public class ChatTests : ChatTest
{
    /// <summary>
    /// The fields that tell where and by whom something is said, in the order in which both chats
    /// write them. They are spliced into the expected messages.
    /// </summary>
    private const string Here = """
        "locationID":"Park1","locationName":"Park","locationType":"location","nickname":"Robin"
        """;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Return_sends_once_and_the_caret_stays(bool full)
    {
        ChatWindow chat = Shown(full);
        // An empty Return adds no message, and the two texts after it go out without a tap on the
        // field between them.
        Enter("");
        Enter(" hello, all");
        Enter("and again");
        Assert.Equal(
            [
                $$"""{"command":"sendText",{{Here}},"text":" hello, all","language":"en"}""",
                $$"""{"command":"sendText",{{Here}},"text":"and again","language":"en"}""",
            ],
            TakeSent());
        // The player's own words aren't drawn on sending; nothing has come back from the server
        // here.
        Assert.Empty(Said(chat));

        // In a place of this type the same Return sends nothing.
        State["locationType"] = "LumkoHome";
        Enter("anybody?");
        Assert.Empty(Sent);
    }

    [Fact]
    public void A_window_takes_the_caret_and_keeps_Return_from_the_chat()
    {
        Enter("");
        Open<FriendsList>();
        Enter("behind the window");
        Tap("search");
        Enter("Kim");

        // The text typed behind the window reached neither the server nor the chat's field, and
        // Return in the search field leaves the caret there.
        Assert.Empty(Sent);
        Assert.Equal("", Part(Wide, "text").Get<InputField>()!.Text);
        Assert.True(Find("search").Get<InputField>()!.IsFocused);
    }

    /// <summary>
    /// The first row drops a repeat but tells "hi" from "Hi". Ten equal letters have nine
    /// neighbouring pairs and pass; eleven have ten and don't, nor do ten doubled letters. A word
    /// of 14 letters passes and one of 15 doesn't, while 15 characters with a space do. At 2 s
    /// apart the sixth text is dropped, and so is the 7 after the pause; a pause after the first
    /// text lets six more through, and at 2.6 s all seven go.
    /// </summary>
    [Theory]
    [InlineData(0.5, "hi|hi|Hi", "hi|Hi")]
    [InlineData(0.5, "aaaaaaaaaa|aaaaaaaaaaa|aa bb cc dd ee ff gg hh ii jj", "aaaaaaaaaa")]
    [InlineData(0.5, "abcdefghijklmn|abcdefghijklmno|abcdefg ijklmno", "abcdefghijklmn|abcdefg ijklmno")]
    [InlineData(2.0, "1|2|3|4|5|6|(pause)|7", "1|2|3|4|5")]
    [InlineData(2.0, "0|(pause)|1|2|3|4|5|6|7", "0|1|2|3|4|5|6")]
    [InlineData(2.6, "1|2|3|4|5|6|7", "1|2|3|4|5|6|7")]
    public void Floods_stay_out_of_the_wide_chat(double gap, string typed, string sent)
    {
        Enter("");
        foreach (string text in typed.Split('|'))
        {
            // A pause is 10 s and an empty Return, and the next text adds its own gap: with 2 s,
            // the 7 comes some 12 s after the 6.
            Pass(text == "(pause)" ? 10 : gap);
            Enter(text == "(pause)" ? "" : text);
        }

        Assert.Equal(sent.Split('|'), Sent.Select(message => message.TextOf("text")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_others_send_forges_no_line_and_the_muted_are_not_heard(bool full)
    {
        // The muted are looked up by id, so neither the text nor the sticker from 9 may show.
        State["mutedList"] = Json.Parse("""{"9":{}}""");
        // The line break, the carriage return and the direction mark each turn into a space, so
        // the text can't start a line that seems to be Bo's. The tag stays as plain letters.
        Say("x\n[1] Bo>\u202E<b>y", nickname: "K\rm");
        Say("unheard", id: "9");
        AnswerMultiplayer("""{"command":"incomingSticker","id":"9","nickname":"Lee","sticker":"3"}""");
        // A sticker without a picture is written out by its number, and a colour that can't be
        // read gives the default one.
        AnswerMultiplayer("""{"command":"incomingSticker","id":"8","nickname":"Kim","sticker":"999","color":"nonsense"}""");
        ChatWindow chat = Shown(full);
        Assert.Equal(["K m> x [1] Bo> <b>y", "Kim> sticker#999"], Said(chat));
        Assert.Equal(ChatLine.DefaultColor, Part(chat, "coloredTextGO").Get<Label>()!.Color);

        // The upper bound shows that 10,000 letters are cut, the lower one that a good part of
        // them is kept.
        Say(new string('w', 10_000));
        Assert.InRange(Said(chat)[^1].Length, 300, 1000);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Others_are_read_in_their_colour_and_seen_with_their_stickers(bool full)
    {
        AnswerMultiplayer("""{"command":"incomingText","id":"8","nickname":"Kim","text":"hi","color":"FF0000"}""");
        ChatWindow chat = Shown(full);
        Assert.Equal(Color.Red, Part(chat, "coloredTextGO").Get<Label>()!.Color);
        // Only Lamb has a sheet of its own here; RedPanda falls back on the common one. Both
        // stickers are called 3Bkg, and Part takes the later one.
        foreach ((string pack, string sheet) in new[] { ("Lamb", "StickersLamb"), ("RedPanda", "Stickers") })
        {
            AnswerMultiplayer(
                $$"""{"command":"incomingSticker","id":"8","nickname":"Kim","sticker":"3","stickersName":"{{pack}}"}""");
            Assert.Same(Shared.Sheet(sheet)!["3.png"], Part(chat, "3Bkg").Get<Image>()!.Sprite);
        }
    }

    [Fact]
    public void A_moderators_mute_is_explained_in_the_log()
    {
        // The time is in seconds: 3660 is 1 h. 1 m. The reason is JSON within a string, and its
        // names are listed with commas, each followed by "Complaint".
        AnswerMultiplayer("""
            {"command":"You have disabled chat for","text":"Lumko","time":"3660",
             "reason":"{\"spam\":1,\"other\":1}","comment":"Calm down"}
            """);
        Assert.Equal(["> Lumko 1 h. 1 m. for reason: spam Complaint, other Complaint. Comment: Calm down"], Said(Wide));

        // Whoever has the log folded up learns at least that nobody hears them.
        Assert.Equal(["youHasBeenMuted"], Told);
    }

    [Fact]
    public void A_long_log_builds_only_what_is_seen_and_follows_unless_one_has_scrolled_back()
    {
        for (int i = 0; i < 2000; i++)
        {
            Wide.addText("Kim", "8", $"line {i}", "", "");
        }

        Say("newest");
        Assert.Equal("Kim> newest", Said(Wide)[^1]);
        // Of 2001 lines only about a screenful exists as objects.
        Assert.InRange(Said(Wide).Length, 10, 13);

        Mouse.Roll(Part(Wide, "chatFieldMasked"), 1);
        string[] read = Said(Wide);
        Assert.Contains("Kim> line 1990", read);
        Say("meanwhile");
        // While one reads further up, a new line must not move the text.
        Assert.Equal(read, Said(Wide));

        // Rolling back to the end makes the log follow new lines again.
        Mouse.Roll(Part(Wide, "chatFieldMasked"), -3);
        Say("and on");
        Assert.Equal("Kim> and on", Said(Wide)[^1]);
    }

    [Fact]
    public void Words_can_be_copied_from_the_log()
    {
        (Action<string> write, string copied) = (Desktop.WriteClipboard, "");
        Desktop.WriteClipboard = text => copied = text;
        Say("one");
        Say("two");
        Mouse.Tap(Part(Wide, "chatFieldText"));
        Input.Feed(new InputFrame { Keys = { Key.Control }, Strokes = { Key.A, Key.C } });
        Frame.Step(0.01);
        // Put back before the assertion, so that a mismatch can't leave this test's writer to
        // later tests.
        Desktop.WriteClipboard = write;
        // The copy keeps the times, which Said cuts off, and puts a line break between the lines
        // but none after the last.
        Assert.Matches(@"^\S+ Kim> one\n\S+ Kim> two$", copied);
    }

    [Fact]
    public void Another_size_of_the_screen_loses_nothing()
    {
        ChatWindow chat = Shown(full: true);
        // This part shows only as long as nothing has been said.
        Assert.True(Part(chat, "quiet").IsActive);
        Say("before");
        Assert.False(Part(chat, "quiet").IsActive);
        Input.Feed(new InputFrame { Typed = "half a thou" });
        Frame.Step(0.01);
        Input.Feed(new InputFrame());
        Screen.SetSize(960, 640);
        Pass(1);
        // The display is set up again for the new size. The reference taken before must still
        // work, and the half-typed text must still be in the field for "ght" to complete it.
        Gui.Init();
        Enter("ght");

        Assert.Equal(["Kim> before"], Said(chat));
        Assert.Equal(["Kim> before"], Said(Wide));
        Assert.Equal("half a thought", Assert.Single(Sent).TextOf("text"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_nickname_menu_befriends_and_mutes_others_only(bool full)
    {
        ChatWindow chat = Shown(full);
        // Forty lines of the player's own push Kim's to the lower end of a full log, where the
        // menu has the least room to unfold.
        for (int i = 0; i < 40; i++)
        {
            Say("mine", id: "7", nickname: "Robin");
        }

        Say("hello");
        // The player's own name, id 7, opens no menu.
        Assert.False(Mouse.CanReach(Part(chat, "Robin")));
        Mouse.Tap(Part(chat, "Kim"));

        // A double click only opens it, wherever it unfolds.
        foreach (double moment in (double[])[0.05, 0.1, 0.1])
        {
            Pass(moment);
            Mouse.TapAt(Input.Pointer);
        }

        Pass(0.6);
        // A new line moves the log while the menu is open, and the tap on addFriend must still
        // find it.
        Say("the menu stays in reach", id: "7", nickname: "Robin");
        Tap(chat, "addFriend");
        Assert.Equal(["""{"command":"addFriendRequest","userID":"8"}"""], TakeSent());

        // For someone who is a friend already, the same button only tells so and sends nothing.
        State["friendsList"] = Json.Parse("""{"8":{}}""");
        Tap(chat, "Kim");
        Tap(chat, "addFriend");
        Assert.Equal(["friendRequest", "AlreadyFriends"], Told);
        Tap(chat, "mute");
        Assert.Equal(["""{"command":"mute","userID":"8"}"""], TakeSent());
        // A choice also closes the menu.
        Assert.False(chat.Log!.HasMenu);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_complaint_is_about_whoever_wrote_the_line_and_when(bool full)
    {
        ChatWindow chat = Shown(full);
        Say("rude");
        Tap(chat, "Kim");
        Tap(chat, "report");
        Complaint form = Opened<Complaint>()!;
        // The 55 is the server time that Say gives its lines, so the form takes the time of the
        // line and not that of the complaint.
        Assert.Equal(("8", "Kim", "55"), (form.complaintID, form.complaintNickname, form.serverTime));
    }

    [Fact]
    public void Return_sends_from_the_large_chat_though_the_caret_was_lost()
    {
        ChatWindow chat = Shown(full: true);
        Part(chat, "text").Get<InputField>()!.Text = "hello";
        // Nothing has the caret now, so Return has to reach the large chat by another way than its
        // field.
        Interface.Select(null);
        Enter("");
        Assert.Equal("hello", Assert.Single(Sent).TextOf("text"));
    }

    [Fact]
    public void Where_nobody_listens_the_large_chat_has_no_stickers_and_requests_stand_beside_it()
    {
        State["locationType"] = "LumkoHome";
        ChatWindow chat = Shown(full: true);
        Tap(chat, "stickersButton");
        Assert.DoesNotContain(chat.Object.Tree(), part => part.Name == "previewButton_2");
        Assert.Equal(["ChatIsElsewhere"], Told);

        Gui.showCenterNotification("text", "addFriend", "42");
        Frame.Step(0.1);
        // The request has to stand in the right part of the screen, clear of the large chat.
        Assert.InRange(World.Find("notificationsCenterArea")!.Children[0].OnScreen(Vector2.Zero).X, 900, 1280);
    }

    /// <summary>
    /// The last column holds the end of the sticker message, since the two chats write the colour
    /// and the pack in opposite order.
    /// </summary>
    [Theory]
    [InlineData(false, "Theme.crn", "Stickers.crn", """ "stickersName":"Lamb","color":"FF0000" """)]
    [InlineData(true, "colorButton", "stickersButton", """ "color":"FF0000","stickersName":"Lamb" """)]
    public void Colours_are_for_subscribers_and_the_second_pack_for_VIPs(bool full, string colours, string stickers, string ending)
    {
        ChatWindow chat = Shown(full);
        Tap(chat, colours);
        Tap(chat, stickers);
        Assert.DoesNotContain(chat.Object.Tree(), part => part.Name is "colorPicker" or "lamb");
        // Only the refused colour is explained; the second pack is left out without a word.
        Assert.Equal(["colorPickerChat"], Told);
        Tap(chat, "previewButton_2");
        Assert.Equal([$$"""{"command":"sendSticker",{{Here}},"sticker":"2","stickersName":""}"""], TakeSent());

        // The state holds the time at which VIP ends. It opens the second pack but not the
        // colours, which need the subscription set below.
        State["vip"] = GameManager.instance.m_time + 100;
        Tap(chat, colours);
        Assert.DoesNotContain(chat.Object.Tree(), part => part.Name == "colorPicker");
        State["subscriptions"] = Json.Parse("""{"sub2":1}""");
        Tap(chat, colours);
        Part(chat, "picker").Get<ColorPicker>()!.Color = Color.Red;
        Tap(chat, stickers);
        Tap(chat, "lamb");
        Tap(chat, "previewButton_5");
        Assert.Equal([$$"""{"command":"sendSticker",{{Here}},"sticker":"5",{{ending.Trim()}}}"""], TakeSent());

        // The pack stays chosen, and the colour is for words too, in this chat.
        Tap(chat, stickers);
        Tap(chat, "previewButton_6");
        Enter("red");
        Assert.Equal([("Lamb", "FF0000"), ("", "FF0000")], Sent.Select(message => (message.TextOf("stickersName"), message.TextOf("color"))));
        Sent.Clear();
        // Leads to the other chat: the large one closes, or the wide one opens it. The colour was
        // chosen for one chat only, so the words sent here carry none.
        Tap(full ? "closeButton" : "ChatIcon");
        Frame.StepMany(2);
        Enter("");
        Enter("plain");
        Assert.False(Assert.Single(Sent).Has("color"));
    }

    [Fact]
    public void The_buttons_above_the_log_make_way_for_the_stickers()
    {
        Tap(Wide, "Stickers.crn");
        Assert.False(Part(Wide, "buttons").IsActive);
        Tap(Wide, "Stickers.crn");
        Assert.True(Part(Wide, "buttons").IsActive);
    }

    [Fact]
    public void Folding_is_told_to_the_server_and_the_height_outlasts_a_journey()
    {
        Tap(Wide, "ExpandCollapse.crn");
        Assert.False(Part(Wide, "ChatBkg").IsActive);
        // Changing the size of a folded chat unfolds it, which is why a "1" follows the "0".
        Tap(Wide, "Size.crn");
        Assert.Equal(["""{"command":"showHideChat","value":"0"}""", """{"command":"showHideChat","value":"1"}"""], TakeSent());

        Say("in the park");
        Run(GameManager.instance.destroyAllScenes());
        Gui.Init("Guest");
        // The height survives the end of the scene, while the lines said there are gone.
        Assert.Equal(400, Part(Wide, "ChatBkg").Rect!.Height);
        Assert.Empty(Gui.mobileChat!.Log!.Lines);
    }
}
