/*
 * Drives the complaint form, the moderators' desk and the ban and mute forms through taps and
 * typed text, then checks the JSON that leaves the client and the texts on screen. Tests of the
 * desk start with OpenDesk, which sets the rights, waits for the window's request and answers it
 * with Desk. From there a test taps its way from window to window and plays the server's part with
 * Answer. Sent gathers messages until TakeSent empties it, so a test that expects a single message
 * has to take the earlier ones first.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Social;

public sealed class ModerationTests : WindowTest
{
    /// <summary>
    /// Several tests rest on the order and spelling here. Mira's later reason, Tom's at time 12, is
    /// the one the desk must show first. Eve's reason is empty. The history runs from old to new
    /// and writes "mira" in lower case, so both the reversal on screen and a search that ignores
    /// case can be seen.
    /// </summary>
    private const string Desk = """
        {"command":"successedGetAdminComplaints",
         "complaints":{"8":{"nickname":"Mira","reason":[
           {"nickname":"Old","id":3,"complaints":{"other":"1"}},
           {"nickname":"Tom","id":9,"complaints":{"spam":"1","insults":"1"},
            "comment":"<b>loud</b>","time":12,"locationID":"Park1","chatTime":"11"}]},
          "5":{"nickname":"Eve","reason":[{}]}},
         "historyComplaints":[{"date":"01.02.2020","nickname":"mira","id":8,"type":"Mute","adminName":"Robin"},
          {"date":"03.04.2020","nickname":"Eve","id":5,"type":"Ban","adminName":"Kim"}]}
        """;

    public ModerationTests()
    {
        DrawnSheet("AdminGUI", "//GUIElements//AdminGUI");
        Array.ForEach(["AdminWindow", "AdminComplaintsWindow", "AdminChatLogWindow", "ReasonBanWindow", "ReasonMuteWindow"],
            name => DrawnSheet(name));
    }

    [Fact]
    public void A_complaint_needs_a_reason_and_lists_them_in_the_order_of_ticking()
    {
        (State["nickname"], State["locationID"]) = ("Robin", "Park1");
        Open<Complaint>(form => (form.complaintID, form.complaintNickname, form.serverTime) = ("8", "Mira", "11"));
        // No reason is ticked yet, so the tap must send nothing and leave the form usable for the
        // second try.
        Tap("send");
        Assert.Empty(Sent);

        // Row 3 goes on, off and on again, while row 5 is ticked in between. Row 3 thus counts as
        // the later one, and insults precedes spam in the message.
        Array.ForEach([3, 5, 3, 3], TickRow);
        Type("comment", "one\ntwo ");
        Tap("send");
        Assert.Equal(
            """{"command":"complaint","complaintID":"8","complaintNickname":"Mira","complaints":{"insults":"1","spam":"1"}""" +
            ""","nickname":"Robin","serverTime":"11","locationID":"Park1","comment":"one\ntwo ","requestTime":1600000000}""",
            Assert.Single(Sent).Write());
        Assert.Null(Opened<Complaint>());
    }

    [Fact]
    public void A_complaint_about_nobody_cannot_be_sent()
    {
        // Opened without a complaintID, so even a ticked reason is not enough.
        Open<Complaint>();
        TickRow(0);
        Tap("send");
        Assert.Empty(Sent);
    }

    /// <summary>
    /// The three fields add up to seconds and may be negative: -1 day and 25 hours make 90000 -
    /// 86400 = 3600. Days hold four digits, so 99999 counts as 9999 and the sum is 863913600 +
    /// 35996400 + 599940 = 900509940. The letter in "3a0" is dropped, which leaves 30 minutes. A
    /// sum of zero or less, a lone minus or an empty comment sends nothing.
    /// </summary>
    [Theory]
    [InlineData("1", "", "", "x", "86400")]
    [InlineData("-1", "25", "", "x", "3600")]
    [InlineData("99999", "9999", "9999", "x", "900509940")]
    [InlineData("", "", "3a0", "x", "1800")]
    [InlineData("-1", "", "", "x", "")]
    [InlineData("0", "0", "0", "x", "")]
    [InlineData("1", "-", "", "x", "")]
    [InlineData("1", "", "", "", "")]
    public void A_ban_needs_a_time_and_a_comment(string days, string hours, string minutes, string comment, string sent)
    {
        Open<BanReason>(form => form.complaintID = "8");
        TickRow(0);
        Type("inputTextDaysGO", days);
        Type("inputTextHoursGO", hours);
        Type("inputTextMinutesGO", minutes);
        Type("comment", comment);
        Tap("send");
        // Joining the texts turns "no message" into an empty string, so one assertion serves the
        // refused rows as well.
        Assert.Equal(sent, string.Concat(Sent.Select(message => message.TextOf("banTime"))));
    }

    [Fact]
    public void From_the_desk_a_moderator_reads_the_newest_complaint_and_its_chat_and_mutes()
    {
        OpenDesk("moderator");
        Assert.Null(World.Find("remove"));
        Tap("View");
        SceneObject records = Built(Opened<AdminComplaints>()!).container;
        Assert.EndsWith("Tom (9)", Written(records, "header"), StringComparison.Ordinal);
        Assert.Equal("Reason: spam Complaint, insults Complaint", Written(records, "reasons"));
        // The tags must appear as typed and not be taken for formatting.
        Assert.Equal("<b>loud</b>", Written(records, "comment"));

        Tap("View chat");
        Assert.Equal(
            """{"command":"getChatLog","complaintTime":12,"locationID":"Park1","chatTime":"11","requestTime":1600000000}""",
            Assert.Single(Sent).Write());
        TakeSent();
        // Of the bracketed parts, " <8>" and " <Ёж_1>" vanish with the space before them. The
        // "<1>" that opens the line, "<b>" right behind a letter and "<c d>" with a space inside
        // all stay.
        Answer("""{"command":"successedGetChatLog","log":"<1> Mira <8>: a<b> <c d> <Ёж_1>!"}""");
        AdminChatLog log = Built(Opened<AdminChatLog>()!);
        Assert.Equal("<1> Mira: a<b> <c d>!", Written("log"));
        log.close();

        Tap("Mute");
        SceneObject form = Built(Opened<MuteReason>()!).container;
        TickRow(1);
        Type("inputTextMinutesGO", "2");
        // Looked up inside the form, because the complaint window beneath has a "comment" of its
        // own.
        Find(form, "comment").Get<InputField>()!.Text = "Hush";
        Tap("send");
        Assert.Equal(
            """{"command":"mute","userID":"8","nickname":"Mira","muteTime":120"""
            + ""","reason":{"flood chatting":"1"},"comment":"Hush","requestTime":1600000000}""",
            Assert.Single(Sent).Write());
        // A refusal is told to the moderator and leaves the form waiting, so the success that
        // follows can still be handled.
        AnswerMultiplayer("""{"command":"deskRefused","why":"moderator"}""");
        Assert.Equal("ModeratorsAreSafe", Told.Last());
        Answer("""{"command":"successedMuted"}""");
        Assert.Null(Opened<Administration>());
        Assert.NotNull(Opened<AdminComplaints>());
    }

    [Fact]
    public void From_the_desk_a_player_is_banned_for_what_the_form_says()
    {
        OpenDesk("moderator");
        Tap("View");
        Built(Opened<AdminComplaints>()!);
        Tap("Ban");
        Built(Opened<BanReason>()!);
        TickRow(3);
        Type("inputTextHoursGO", "1");
        Type("comment", "Out");
        Tap("send");
        // TakeSent yields the text without requestTime, whereas the messages in Sent still carry
        // it.
        Assert.Equal(
            """{"command":"ban","userID":"8","nickname":"Mira","banTime":3600,"reason":{"spam":"1"},"comment":"Out"}""",
            Assert.Single(TakeSent()));
        Answer("""{"command":"successedBanned"}""");
        Assert.Null(Opened<Administration>());
    }

    [Fact]
    public void A_long_chat_opens_at_its_end_and_the_wheel_leads_back()
    {
        Open<AdminChatLog>(window => window.chatLog = string.Join('\n', Enumerable.Range(1, 60)));
        ScrollList list = Find("list").Get<ScrollList>()!;
        // End above zero proves that sixty lines overflow the view; otherwise an offset equal to
        // End would say nothing.
        Assert.True(list.End > 0 && list.Offset == list.End);
        Mouse.Roll(list.Object, 1);
        Assert.True(list.Offset < list.End);
    }

    [Fact]
    public void A_double_click_on_a_cards_cross_closes_one_case()
    {
        OpenDesk("admin");
        // Measured once before the first tap, so the second tap hits the same point even if the
        // cards have moved up by then. Eve's case must survive it.
        System.Numerics.Vector2 cross = Find("remove").OnScreen(Corner.Center);
        Mouse.TapAt(cross);
        Mouse.TapAt(cross);
        Assert.Equal("""{"command":"removeComplaint","complaintID":"8","requestTime":1600000000}""", Assert.Single(Sent).Write());
        Assert.Equal(["Eve (5)"], People("complaints"));
    }

    [Fact]
    public void The_history_is_searched_a_second_after_the_first_edit()
    {
        OpenDesk("moderator");
        InputField search = Find("search").Get<InputField>()!;
        search.Text = "K";
        Pass(0.7);
        Assert.Empty(People("history"));
        // The second edit comes at 0.7 s and the result is there at 1.2 s, so the wait is not
        // started anew. The search uses the text present when it ends: "K" would have found Eve's
        // entry through Kim.
        search.Text = "MIR";
        Pass(0.5);
        Assert.Equal(["mira (8)"], People("history"));

        foreach ((string typed, string found) in new[] { ("robin", "mira (8)"), ("03.04", "Eve (5)") })
        {
            search.Text = typed;
            Pass(1.2);
            Assert.Equal([found], People("history"));
        }

        search.Text = "";
        Pass(1.2);
        Assert.Equal(["Eve (5)", "mira (8)"], People("history"));
        // The button narrows the history to the player of the first complaint without writing into
        // the search field.
        Tap("find");
        Pass(1.2);
        Assert.Equal(["mira (8)"], People("history"));
        Assert.Equal("", search.Text);
    }

    [Fact]
    public void Without_an_answer_the_desk_is_empty_and_can_be_closed()
    {
        Open<Administration>();
        Assert.Empty(People("complaints"));
        Tap("Close.png");
        Assert.Null(Opened<Administration>());
    }

    private static SceneObject[] All(SceneObject under, string name) => [.. under.Tree().Where(thing => thing.Name == name)];

    private static string[] People(string list) => [.. All(Find(list), "person").Select(person => person.Get<InputField>()!.Text)];

    /// <summary>
    /// Rows are counted from zero among the boxes that share a parent with "send", so the form has
    /// to be open already.
    /// </summary>
    private static void TickRow(int row) => Mouse.Tap(All(Find("send").Parent!, "checkBoxShow")[row]);

    private static void Type(string field, string text)
    {
        // The tap puts the focus on the field, without which the typed text would have nowhere to
        // go.
        Tap(field);
        Input.Feed(new InputFrame { Typed = text });
        Pass(0.1);
    }

    private void OpenDesk(string rights)
    {
        // The rights have to be in the state before the window is built, as they decide whether
        // the "remove" crosses appear.
        State["adminRights"] = rights;
        var desk = (Administration)GUIManager.addWindow("Administration")!;
        Until(() => Sent.Count > 0);
        Assert.Equal("getAdminComplaints", Assert.Single(Sent).TextOf("command"));
        TakeSent();
        Answer(Desk);
        Built(desk);
    }
}
