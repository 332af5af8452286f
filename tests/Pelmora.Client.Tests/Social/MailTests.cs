/*
 * Checks the mailbox and both sides of asking friends for things: RequestConsumables asks,
 * GiveConsumableWindow answers. Tests put letters or requests into the state or a window, play the
 * server with Answer and AnswerMultiplayer, and compare what is shown with what is sent. The
 * windows act on the server's word: letters stay until it has handed them over, and its list of
 * earlier requests decides whether a friend can be asked again. Where it stays silent, the player
 * isn't held up.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Social;

public class MailTests : WindowTest
{
    /// <summary>
    /// Gives the box Surprise the picture of C_Paint, which the first letter's gift has to show.
    /// </summary>
    public MailTests() => Catalogue("Boxes", """{"Surprise":{"Image":"C_Paint"}}""");

    [Fact]
    public void Letters_show_their_gifts_and_are_taken_once()
    {
        // Sender -1 has its nickname looked up as a text, hence "not found", while the same word
        // from player 8 is shown as it is. The torn look gives no figure, the count "3" may be a
        // string, a thing nobody knows is still listed, and the last letter has no gift.
        State["mailbox"] = Json.Parse("""
            {"0":{"id":"-1","nickname":"NoKey","look":"{}","gift":{"Surprise":2}},
             "1":{"id":"8","nickname":"NoKey","look":"torn","gift":{"C_Glue":"3","NoSuchThing":1}},
             "2":{"id":"9","nickname":"Kim","look":"{\"Hat\":[\"Fez\",\"0\"]}"}}
            """);
        Open<Mailbox>();
        Assert.Equal(["Localized text not found", "NoKey", "Kim"], Texts(Find("incomingMsgMasked")));
        Assert.Equal("Fez",
            Assert.Single(Find("incomingMsgMasked").GetAll<Player>()).m_clothes["Hat"][0]);
        Assert.Equal("C_Paint.png", Find("Surprise").Find("picture")!.Get<Image>()!.Sprite!.Name);

        // Rows are named after the letters' keys. The tap shows the gifts of letter 1 and turns
        // its envelope green.
        Mouse.Tap(Find("incomingMsgMasked").Tree().Single(part => part.Name == "1"));
        Assert.Equal(["3", "1"], Texts(Find("giftsContainer")));
        Assert.Equal(
            ["BlueMail.png", "GreenMail.png", "BlueMail.png"],
            Find("incomingMsgMasked").Tree().Where(part => part.Name == "envelope").Select(part => part.Get<Image>()!.Sprite!.Name));

        // The point is taken once, so that the second tap lands there whatever the first has done
        // to the button. Only one request may go out.
        System.Numerics.Vector2 takeAll = Find("getPackagesButton").OnScreen(new(0.5f));
        Mouse.TapAt(takeAll);
        Mouse.TapAt(takeAll);
        Assert.Equal(["""{"command":"getPackages"}"""], TakeSent());
        // The letters leave only with the server's success, which comes next.
        Assert.Equal(3, Cells("incomingMsgMasked").Length);

        Answer("""{"command":"successfullyGetPackages","thingsInventoryUnity":{"counter":0}}""");
        Assert.Empty(Cells("incomingMsgMasked"));
        Assert.Empty(Texts(Find("giftsContainer")));

        Tap("Close.png");
        Assert.DoesNotContain(Open<Mailbox>().container.Tree(), part => part is { Name: "getPackagesButton", IsActive: true });
    }

    [Fact]
    public void A_parcel_that_comes_while_the_mailbox_is_open_is_seen_before_it_is_taken()
    {
        State["mailbox"] = Json.Parse(
            """{"0":{"id":"8","nickname":"Kim","gift":{"C_Glue":1}},"1":{"id":"9","nickname":"Lee","gift":{"C_Fur":2}}}""");
        Open<Mailbox>();
        Mouse.Tap(Find("incomingMsgMasked").Tree().Single(part => part.Name == "1"));
        State["mailbox"]["2"] = Json.Parse("""{"id":"7","nickname":"Max","gift":{"C_Rim":3}}""");
        // The message carries the whole mailbox, not just the new letter.
        AnswerMultiplayer(new Json { { "command", "newMailPackage" }, { "mailbox", State["mailbox"].Clone() } }.Write());
        Assert.Equal(["Kim", "Lee", "Max"], Texts(Find("incomingMsgMasked")));
        // Letter 1 stays the chosen one though the list was rebuilt around it.
        Assert.Equal(["2"], Texts(Find("giftsContainer")));

        // One more comes just before the world hands all of them over.
        Tap("getPackagesButton");
        State["mailbox"]["3"] = Json.Parse("""{"id":"7","nickname":"Max","gift":{"C_Rim":3}}""");
        AnswerMultiplayer(new Json { { "command", "newMailPackage" }, { "mailbox", State["mailbox"].Clone() } }.Write());
        Answer("""{"command":"successfullyGetPackages","thingsInventoryUnity":{"counter":0}}""");
        // The answer empties the window, including the letter that came after the request.
        Assert.False(Find("getPackagesButton").ActiveSelf);
        // A later parcel makes the window useful again: its gift is shown without a tap, and the
        // button is back.
        AnswerMultiplayer("""{"command":"newMailPackage","mailbox":{"0":{"id":"7","nickname":"Max","gift":{"C_Rim":4}}}}""");
        Assert.Equal(["Max"], Texts(Find("incomingMsgMasked")));
        Assert.Equal(["4"], Texts(Find("giftsContainer")));
        Assert.True(Find("getPackagesButton").IsActive);
    }

    /// <summary>
    /// Hours and minutes are rounded, halves to the even number: 83,400 s are 23.2 h and read 23,
    /// 9,000 s are 2.5 h and read 2, 90 s are 1.5 m and read 2. With 0 the day is over. 93,600 s
    /// would mean a request made two hours in the future, which doesn't count.
    /// </summary>
    [Theory]
    [InlineData(83_400, "23 h.")]
    [InlineData(9_000, "2 h.")]
    [InlineData(90, "2 m.")]
    [InlineData(1, "1 s.")]
    [InlineData(0, null)]
    [InlineData(93_600, null)]
    public void A_friend_is_asked_once_a_day(int secondsLeft, string? told)
    {
        RequestConsumables window = GUIManager.addWindow<RequestConsumables>();
        window.userID = "8";
        Frame.StepMany(2);
        Sent.Clear();
        // Dates the player's request, id 7, so that secondsLeft remain of its day of 86,400 s.
        // Friend 9 has just asked as well, and that must not hold the player back.
        var asked = new Json { { "9", GameManager.instance.m_time }, { "7", GameManager.instance.m_time + secondsLeft - 86_400 } };
        Preload();
        Answer(new Json { { "command", "successedGetWhoRequested" }, { "whoRequested", asked.Write() } }.Write());
        Built(window);
        // The waiting time is the second line of the description; if there is none, this gives
        // null.
        Assert.Equal(told, Written("desc").Split('\n').ElementAtOrDefault(1));

        Tap("right");
        Pass(0.3);
        Tap("C_Nails");
        // While the day lasts, the tap sends nothing and the window stays; otherwise it asks and
        // closes.
        Assert.Equal(told is null ? ["""{"command":"requestCons","userID":"8","consumableName":"C_Nails","nickname":"Robin"}"""] : [],
            TakeSent());
        Assert.Equal(told is not null, window.IsAlive);
    }

    [Fact]
    public void A_thing_that_was_chosen_before_the_friend_is_asked_for_at_once()
    {
        RequestConsumables window = GUIManager.addWindow<RequestConsumables>();
        (window.userID, window.thing) = ("8", "C_Paint");
        Frame.StepMany(2);
        // The answer says that nobody has asked yet, so the request goes out without a tap.
        Answer("""{"command":"successedGetWhoRequested","whoRequested":"{}"}""");
        Pass(0.2);
        Assert.Equal("C_Paint", Sent[^1].TextOf("consumableName"));
        Assert.False(window.IsAlive);
    }

    [Fact]
    public void Friends_are_asked_for_whatever_the_world_lets_them_give()
    {
        // Compares the buttons with the catalogue of the local world, so that a thing added to
        // only one of them is noticed. Both are sorted, as the order doesn't matter.
        IEnumerable<string> allowed = Json.Parse(Sources.Read("src/Pelmora.LocalWorld/Catalogues/Files/ThingsToAskFor.json")).Names;
        IEnumerable<string> offered = Open<RequestConsumables>(window => window.userID = "8").container.Tree()
            .Where(part => part.Get<Button>() is not null).Select(part => part.Name).Where(name => name.StartsWith("C_"));
        Assert.Equal(allowed.Order(), offered.Order());
    }

    [Fact]
    public void The_shelf_of_things_to_ask_for_shows_only_whole_ones()
    {
        SceneObject window = Open<RequestConsumables>(window => window.userID = "8").container;
        Assert.Equal(["C_Fur", "C_Glue", "C_Thread", "C_Cloth", "C_Rim"], Shown());
        Tap("right");
        Pass(0.3);
        // One step moves the shelf by two, so three of the five things stay in sight. Those out of
        // view are inactive, not just covered.
        Assert.Equal(["C_Thread", "C_Cloth", "C_Rim", "C_Paint", "C_Nails"], Shown());

        IEnumerable<string> Shown() => window.Tree()
            .Where(part => part.IsActive && part.Name.StartsWith("C_", StringComparison.Ordinal)).Select(part => part.Name);
    }

    [Fact]
    public void Without_an_answer_the_player_may_ask_anyway()
    {
        Open<RequestConsumables>(window => window.userID = "8");
        Tap("C_Fur");
        // The last message is the one that counts, since the window has already sent its question
        // about earlier requests.
        Assert.Equal("requestCons", Sent[^1].TextOf("command"));
    }

    [Fact]
    public void Requests_are_answered_one_by_one_and_those_not_seen_keep_waiting()
    {
        State["repeatsCountOnce"] = 1;
        Json requests = Json.Parse(
            """{"1":{"con":"C_Fur","nick":"Ann","look":"{}"},"2":{"con":"Odd","nick":"Bob"},"3":{"con":"C_Rim","nick":"Cy"}}""");
        Open<GiveConsumableWindow>(window => window.requestCons = requests);
        Pass(1);

        // Nobody here is a friend, and only Bob's look isn't told.
        Assert.Null(World.Find("Somebody.png"));
        Tap("give");
        // Giving to Ann brings up Bob, whose unknown thing is still shown by its name.
        Assert.Equal(("Bob", "Odd"), (Written("nickname"), Assert.Single(Find("consumable").Children).Name));
        Assert.NotNull(World.Find("Somebody.png"));
        // Closing refuses Bob, the one in view. The window takes answered requests out of the very
        // object it was given, so only Cy's is left for the next one.
        Tap("Close.png");
        Assert.Equal(["3"], requests.Names);

        GiveConsumableWindow last = Open<GiveConsumableWindow>(window => window.requestCons = requests);
        Pass(1);
        Tap("give");
        Assert.False(last.IsAlive);
        Assert.Equal(
            [
                """{"command":"giveCons","userID":"1","consumableName":"C_Fur"}""",
                """{"command":"refuseCons","userID":"2"}""",
                """{"command":"giveCons","userID":"3","consumableName":"C_Rim"}""",
            ],
            TakeSent());
    }

    [Fact]
    public void Any_number_of_friends_who_ask_at_once_share_one_window()
    {
        FriendsList open = Open<FriendsList>();
        for (int i = 1; i <= 34; i++)
        {
            Ask(i);
        }

        // Requests wait while another window is open and appear once it closes.
        Assert.Null(Opened<GiveConsumableWindow>());
        open.close();
        Pass(1);
        Assert.Single(GameManager.instance.windowsGUI.Components.OfType<GiveConsumableWindow>());

        // One more joins them. Who has had enough closes them all, and is asked again at home.
        Ask(35);
        Tap("Close.png");
        Pass(1);
        // Closing refuses only the request in view: 35 less 1 leaves 34 in the state.
        Assert.Equal((null, 34), (Opened<GiveConsumableWindow>(), State["requestCons"].Count));

        // Each message brings just its own request, so the client has to add them up.
        void Ask(int id) => AnswerMultiplayer(
            $$"""{"command":"requestCons","userID":"{{id}}","requestCons":{"{{id}}":{"con":"C_Fur","nick":"Ann"} } }""");
    }

    /// <summary>Silence is a yes, since a server may only tell that it refuses.</summary>
    [Theory]
    [InlineData("nothing", 0, 1)]
    [InlineData("nothing", 11, 2)]
    [InlineData("""{"command":"consWereGiven"}""", 0, 2)]
    [InlineData("""{"command":"packageRefused","why":"lacking","wasAskedFor":1,"thingsInventoryUnity":{}}""", 11, 1, "NothingToGive")]
    public void A_thing_that_was_asked_for_counts_as_a_present_unless_it_is_refused(
        string answer, double seconds, int presents, string told = "")
    {
        QuestWants(3, "sendGiftAction");
        Json requests = Json.Parse("""{"1":{"con":"C_Fur","nick":"Ann"}}""");
        Open<GiveConsumableWindow>(window => window.requestCons = requests);
        Pass(1);
        Tap("give");
        // The parcel is the present that counts in each row; the thing given above is the one in
        // question.
        Assert.True(Parcel.Send(Json.Parse("""{"C_Rim":1}"""), "8"));
        TakeSent();
        // This confirms the parcel and must not be taken for an answer about the thing that was
        // asked for.
        AnswerMultiplayer("""{"command":"succesfullySendedPackage","thingsInventoryUnity":{}}""");
        Assert.Equal(["Package sent!"], Told);
        if (answer.StartsWith('{'))
        {
            AnswerMultiplayer(answer);
            Assert.Equal(told.Length > 0 ? ["Package sent!", told] : ["Package sent!"], Told);
        }

        Pass(seconds);
        // This message concerns neither present. With 0 s passed it must not settle the open one,
        // while after 11 s of silence that one counts.
        AnswerMultiplayer("""{"command":"locationsList"}""");
        Assert.Equal(presents, Sent.Count(message => message.TextOf("event") == "sendGiftAction"));
    }

    [Fact]
    public void Without_requests_nothing_flashes_up()
    {
        GiveConsumableWindow window = GUIManager.addWindow<GiveConsumableWindow>();
        window.requestCons = Json.Object();
        // The window is hidden as soon as it gets the empty list, and gone two frames later.
        Assert.False(window.container.IsActive);
        Frame.StepMany(2);
        Assert.False(window.IsAlive);
        Assert.Empty(Told);
    }
}
