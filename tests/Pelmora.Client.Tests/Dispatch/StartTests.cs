/*
 * Drives the client from its start by handing JSON messages to Data and Multiplayer or calling the
 * callbacks on Main.instance, then steps frames and checks the scene, the State tree and the
 * messages sent. Tests that need the first message to meet an empty state go through Begin; the
 * others call Data directly and keep what the state already holds. Sound, music and language live
 * in static fields of GameManager, so the tests on them copy the result, restore the field and
 * only then assert.
 */
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Dispatched;

public sealed class StartTests : DispatchTest
{
    /// <summary>
    /// Bare members without outer braces, so that it can be spliced in as the first part of an
    /// initializationData object.
    /// </summary>
    private const string Settings = "\"soundsLevel\":1,\"musicLevel\":1";

    /// <summary>
    /// The end is an absolute moment in seconds. Both rows fit a clock at 1600000000: 90 seconds
    /// are left in the first, and 863913600 seconds, exactly 9999 days, in the second. Parts that
    /// are zero are not written, and the trailing space belongs to the text.
    /// </summary>
    [Theory]
    [InlineData("1600000090", "1 m 30 s ")]
    [InlineData("2463913600", "9999 d ")]
    public void A_banned_player_sees_why_and_gets_no_further(string end, string left)
    {
        Sheet("NotificationBackground", ("NotificationBackground.png", 1100, 700));
        Downloaded("NotificationBackgroundTexture", "NotificationBackgroundAtlas.crn");
        Downloaded("NotificationBackgroundXml", "NotificationBackgroundAtlas.xml");
        // With three dollar signs only a triple brace interpolates, so the JSON braces stay
        // literal; the spaces keep neighbouring braces from running together. The reason is itself
        // JSON inside a string.
        Data($$$"""{"command":"initialization","initializationData":{ {{{Settings}}},"banned":""" +
            $$$"""{"reason":"{\"spam\":\"1\"}","comment":"Be kind","time":"{{{end}}}"} } }""");
        Pass(5);
        Assert.Null(World.Find("LoadingMainPrefab"));
        Assert.Equal(left, Find("time").Get<Label>()!.Text);
        Assert.EndsWith(": Be kind", Find("comment").Get<Label>()!.Text, StringComparison.Ordinal);
        Assert.Empty(TakeSent());

        // After a lost line the state comes again.
        Data($$$"""{"command":"initialization","initializationData":{ {{{Settings}}},"banned":""" +
            $$$"""{"reason":"{\"spam\":\"1\"}","comment":"Be kind","time":"{{{end}}}"} } }""");
        Pass(5);
        Assert.Single(Find("ImportantNotifications").Components.OfType<YouHasBeenBanned>());
    }

    [Fact]
    public void Who_is_banned_while_playing_sees_why_and_for_how_long()
    {
        Sheet("NotificationBackground", ("NotificationBackground.png", 1100, 700));
        Downloaded("NotificationBackgroundTexture", "NotificationBackgroundAtlas.crn");
        Downloaded("NotificationBackgroundXml", "NotificationBackgroundAtlas.xml");
        // Here the reason is a plain object and the time is the seconds left, not the moment of
        // the end: 90 gives the same text as 1600000090 does at the start.
        Multiplayer("""{"command":"youHasBeenBanned","reason":{"spam":"1"},"comment":"Be kind","time":90}""");
        Pass(2);
        Assert.Equal("1 m 30 s ", Find("time").Get<Label>()!.Text);
        Assert.EndsWith(": Be kind", Find("comment").Get<Label>()!.Text, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("""{"command":"youHasBeenBanned","reason":{}}""", "the message youHasBeenBanned")]
    [InlineData("""{"command":"initialization"}""")]
    [InlineData("""{"command":"initialization","initializationData":"x"}""")]
    public void Half_a_message_locks_no_screen(string message, string? error = null)
    {
        // The expectation has to stand before the message is delivered. Rows without an error text
        // must pass quietly.
        if (error is not null)
        {
            ExpectError(error);
        }

        Data(message);
        Multiplayer(message);
        Assert.Empty(Find("LoadingScreen").Children);
        Assert.Empty(Find("ImportantNotifications").Children);
        Assert.Equal("Robin", State["nickname"].Text);
    }

    [Fact]
    public void A_payment_on_the_networks_page_asks_for_the_new_balance()
    {
        // Neither another method nor text that isn't JSON may ask for a balance.
        Main.instance.OK_API_callback("""{"method":"showInvite"}""");
        Main.instance.FB_API_callback("closed");
        Assert.Empty(TakeSent());
        Main.instance.OK_API_callback("""{"method":"showPayment"}""");
        Main.instance.FB_API_callback("""{"method":"showPayment"}""");
        Assert.Equal(["""{"command":"updateBalance"}""", """{"command":"updateBalance"}"""], TakeSent());
    }

    [Fact]
    public void Of_several_troubles_only_the_last_is_shown()
    {
        Main.instance.showErrorNotif("first");
        Main.instance.showErrorNotif("second");
        Frame.StepMany(2);
        Assert.Equal(["second"], Find("ImportantNotifications").Components.OfType<ErrorNotification>().Select(static window => window.comment));
    }

    [Fact]
    public void The_swimming_ring_and_the_duels_progress_are_there_again()
    {
        // Both values arrive as JSON inside strings, yet are read from State as a tree.
        Begin($$"""
            {"command":"initialization","initializationData":{ {{Settings}},
             "matchThree":"{\"n_keys\":2}","swimmingCircle":"[\"Duck\",\"0\"]"} }
            """);
        Assert.Equal((2, "Duck"), (State["matchThree"]["n_keys"].Int, State["swimmingCircle"][0].Text));
    }

    [Fact]
    public void Sound_and_music_are_as_loud_as_they_were_left()
    {
        // The levels come as strings. 0.25 and 0.5 are exact in binary, so they can be compared
        // without a tolerance.
        Begin("""{"command":"initialization","initializationData":{"soundsLevel":"0.25","musicLevel":"0.5"} }""");
        (float, float) levels = (GameManager.soundsLevel, GameManager.musicLevel);
        (GameManager.soundsLevel, GameManager.musicLevel) = (1, 1);
        Assert.Equal((0.25f, 0.5f), levels);
    }

    [Theory]
    [InlineData("0", "1")]
    [InlineData("1", "0")]
    public void What_was_silenced_stays_silent(string sounds, string music)
    {
        Begin($$"""{"command":"initialization","initializationData":{ {{Settings}},"soundsOn":"{{sounds}}","musicOn":"{{music}}"} }""");
        (bool, bool) heard = (GameManager.soundsOn, GameManager.musicOn);
        GameManager.soundsOn = GameManager.musicOn = true;
        Assert.Equal((sounds == "1", music == "1"), heard);
    }

    [Fact]
    public void The_chosen_language_comes_back()
    {
        string before = GameManager.language;
        // Asks for a language other than the current one, since an ignored message would otherwise
        // pass unnoticed.
        Begin($$"""{"command":"initialization","initializationData":{ {{Settings}},"language":"{{(before == "ru" ? "en" : "ru")}}"} }""");
        (string after, GameManager.language) = (GameManager.language, before);
        Assert.Equal(before == "ru" ? "en" : "ru", after);
    }

    [Fact]
    public void People_and_pets_have_their_rings_of_actions()
    {
        Begin($$"""{"command":"initialization","initializationData":{ {{Settings}} } }""");
        // A bar parts the pages of a ring and a space the names on a page, so order and paging are
        // both checked.
        Assert.Equal(
            [
                "exchange visitCard addFriend inGuest | handshake push kiss talking hug",
                "handshake push kiss talking hug",
                "stroke training | lay jump givePaw sit",
                "stroke",
            ],
            new[] { "guestAnimations", "lumkoAnimations", "petAnimations", "petGuestAnimations" }.Select(static ring =>
                string.Join(" | ", State[ring].Select(static page => string.Join(' ', page.Names)))));
    }

    [Fact]
    public void Needs_fall_together_and_only_once_however_often_the_state_comes()
    {
        // Nothing can be downloaded here.
        GameManager.domain = "not an address";
        // The state comes twice, so a countdown started again beside the first would show as
        // doubled messages below.
        for (int i = 0; i < 2; i++)
        {
            Begin($$"""{"command":"initialization","initializationData":{ {{Settings}},"acceptanceOfConditions":1,"needs":"{\"game\":""" +
                $$"""0,\"food\":\"5\",\"talk\":1,\"soap\":0}","muted":1} }""");
            for (int s = 0; s < 3000 && !TakeSent().Contains("""{"command":"connectToRoom","room":"7"}"""); s++)
            {
                Frame.Step(0.25);
            }
        }

        Pass(10);
        // Counting starts here: 2400 steps of 0.25 make 600 seconds.
        Sent.Clear();
        for (int s = 0; s < 2400; s++)
        {
            Frame.Step(0.25);
        }

        // Food goes from 5 to 4 and talk from 1 to 0, while game and soap stay at 0 and don't turn
        // negative. One message covers all four.
        Assert.Equal("""{"game":0,"food":4,"talk":0,"soap":0}""", State["needs"].Write());
        string[] sent = TakeSent();
        Assert.Single(sent, """{"command":"decreaseNeeds"}""");

        // Who was muted is so for as long as before.
        Assert.InRange(sent.Count(static text => text == """{"command":"decreaseMute"}"""), 59, 61);
    }

    /// <summary>Nothing is known of the player before.</summary>
    private static void Begin(string message)
    {
        // Must come before the message, or values from an earlier state could remain beside the
        // new ones.
        GameManager.initializationData = new Json();
        Data(message);
    }
}
