using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Economy;

public class TradeTests : WindowTest
{
    private const string On = """{"command":"setCheckBoxExchange","status":"On","forUserID":"8"}""";
    private const string Off = """{"command":"setCheckBoxExchange","status":"Off","forUserID":"8"}""";

    public TradeTests()
    {
        Catalogue("Boxes", "{}");
        State["thingsInventoryUnity"] = Json.Parse(
            """{"counter":2,"C_Glue":{"quantity":"2","index":1},"C_Fur":{"quantity":1,"index":2}}""");
    }

    [Fact]
    public void Both_ticks_count_down_and_confirm_what_lies_on_the_counter()
    {
        Exchange window = Trade();
        for (int i = 0; i < 3; i++)
        {
            TapOn("pages", "C_Glue");
        }

        Assert.Equal([Shown("""{"C_Glue":1}"""), Shown("""{"C_Glue":2}""")], TakeSent());
        Assert.Equal(["1", "0"], Texts(Find("pages")));

        Tap("checkOneSender");
        TapOn("sendContainer", "C_Glue");
        Assert.Equal([On, Shown("""{"C_Glue":1}"""), Off], TakeSent());

        Offers("""{"C_Paint":3}""");
        Assert.Equal("CheckBoxOff.png", Find("checkTwoSender").Get<Image>()!.Sprite!.Name);
        Ticks("On");
        Assert.Equal("CheckBoxOn.png", Find("checkTwoSender").Get<Image>()!.Sprite!.Name);
        Tap("checkOneSender");
        Pass(2.5);
        Assert.Equal("The exchange will start in: 1", Written("timerText"));
        Assert.Equal([On], TakeSent());

        Pass(1);
        Assert.Equal(["""{"command":"beginExchange","thingsForSend":{"C_Glue":1},"thingsForReceive":{"C_Paint":3},"forUserID":"8"}"""],
            TakeSent());
        Assert.False(window.IsAlive);
    }

    [Theory]
    [InlineData("the partner's untick")]
    [InlineData("the partner's new offer")]
    [InlineData("the own untick")]
    [InlineData("a tap on a thing of which none is left")]
    public void The_countdown_is_stopped_by(string change)
    {
        Exchange window = Trade();
        TapOn("pages", "C_Fur");
        Tap("checkOneSender");
        Ticks("On");
        Pass(2.5);
        Action happen = change switch
        {
            "the partner's untick" => () => Ticks("Off"),
            "the partner's new offer" => () => Offers("{}"),
            "the own untick" => () => Tap("checkOneSender"),
            _ => () => TapOn("pages", "C_Fur"),
        };
        happen();
        Pass(4);

        Assert.True(window.IsAlive);
        Assert.Equal("", Written("timerText"));
        Assert.DoesNotContain(TakeSent(), message => message.Contains("beginExchange"));
    }

    [Theory]
    [InlineData("""{"C_Paint":2}""", false)]
    [InlineData("""{"C_Fur":9}""", false)]
    [InlineData("""{"C_Fur":1,"C_Paint":3}""", true)]
    public void The_own_tick_stays_for_a_better_offer_only(string then, bool stays)
    {
        Trade();
        Offers("""{"C_Paint":3}""");
        Tap("checkOneSender");
        Ticks("On");
        TakeSent();
        Offers(then);
        Ticks("On");
        Assert.Equal(stays ? [] : [Off], TakeSent());
        Assert.Equal((stays, stays), (Find("checkOneSender").Get<TickBox>()!.IsOn, Written("timerText").Length > 0));
    }

    [Theory]
    [InlineData("denyExchange", "8", "Kim denyToExchange")]
    [InlineData("denyExchange", "9", "")]
    [InlineData("successfullExchange denyExchange", "8", "")]
    [InlineData("denyExchange", "8", "TradeIsOff", ""","byYou":1""")]
    public void A_trade_that_fails_after_the_countdown_is_told(string answers, string from, string told, string by = "")
    {
        Exchange window = Trade();
        Tap("checkOneSender");
        Ticks("On");
        Pass(3.5);
        Assert.False(window.IsAlive);

        foreach (string command in answers.Split(' '))
        {
            AnswerMultiplayer($$"""{"command":"{{command}}","thingsInventoryUnity":{},"userID":"{{from}}"{{by}}}""");
        }

        Assert.Equal(told, string.Concat(Told));
    }

    [Fact]
    public void A_ninth_kind_is_not_taken()
    {
        State["thingsInventoryUnity"] = Json.Parse(
            $"{{{string.Join(",", Enumerable.Range(1, 9).Select(i => $$""" "Fish{{i}}":{"quantity":2,"index":1} """))}}}");
        Trade();
        foreach (string thing in (string[])[.. Cells(), "Fish1"])
        {
            TapOn("pages", thing);
        }

        Assert.Equal(["2", "1", "1", "1", "1", "1", "1", "1"], Texts(Find("sendContainer")));
    }

    [Fact]
    public void Only_sound_offers_of_the_partner_are_shown_and_early_ones_too()
    {
        Exchange window = GUIManager.addWindow<Exchange>();
        (window.receiverID, window.receiverName) = ("8", "Kim");
        SocketMultiplayer.instance.Heard("""{"command":"setPreviewsForExchange","fromUserID":"8","things":{"C_Paint":"3"}}""");
        Built(window);
        foreach (string things in (string[])["[]", "null", """{"C_Fur":0}""", """{"C_Fur":-2}""", """{"C_Fur":1.5}""", """{"C_Fur":{}}"""])
        {
            Offers(things);
        }

        Offers("""{"C_Fur":1}""", from: "9");
        Assert.Equal(["3"], Texts(Find("receiveContainer")));
    }

    [Fact]
    public void Either_side_calls_the_trade_off_and_nobody_else()
    {
        Trade();
        Tap("Close.png");
        Assert.Equal(["""{"command":"denyExchange","userID":"8"}"""], TakeSent());

        Exchange window = Trade();
        AnswerMultiplayer("""{"command":"denyExchange","userID":"9"}""");
        Assert.True(window.IsAlive);

        AnswerMultiplayer("""{"command":"denyExchange","userID":"8"}""");
        Assert.False(window.IsAlive);
        Assert.Equal(["Kim denyToExchange"], Told);
        Assert.Empty(TakeSent());
    }

    /// <summary>Neither side knows what the other one has changed meanwhile.</summary>
    [Theory]
    [InlineData("""{"command":"successfullyConnectedToRoom","locationID":"7"}""")]
    [InlineData("""{"command":"userConnected","locationData":{"locationID":"7","id":{"8":1}}}""")]
    public void After_a_lost_line_both_show_their_offers_and_agree_anew(string back)
    {
        Exchange window = Trade();
        TapOn("pages", "C_Fur");
        Tap("checkOneSender");
        if (back.Contains("successfully", StringComparison.Ordinal))
        {
            Ticks("On");
            IsUnplugged = true;
            Pass(4);
            Assert.Equal("", Written("timerText"));
            IsUnplugged = false;
            SocketMultiplayer.instance.Reopen();
            Pass(2);
        }

        TakeSent();
        SocketMultiplayer.instance.Heard(back);
        Pass(0.1);
        Assert.Equal(Shown("""{"C_Fur":1}"""), TakeSent()[0]);
        Assert.True(window.IsAlive);
        Assert.False(Find("checkOneSender").Get<TickBox>()!.IsOn);
    }

    [Fact]
    public void Each_offer_made_lets_one_acceptance_open_a_window()
    {
        const string Accepted = """{"command":"acceptedExchange","userID":"8"}""";
        State["locationData"] = Json.Parse("""{"nickname":{"8":"Kim","9":"Lee"}}""");
        Preload();
        TradeOffers.Make("9");
        TakeSent();
        AnswerMultiplayer(Accepted);
        Assert.Null(Opened<Exchange>());
        Assert.Equal(["""{"command":"denyExchange","userID":"8"}"""], TakeSent());

        TradeOffers.Make("8");
        AnswerMultiplayer(Accepted);
        Exchange window = Built(Opened<Exchange>()!);
        Assert.Equal("Kim", window.receiverName);

        // Both have asked, and both said yes.
        TradeOffers.Make("8");
        AnswerMultiplayer(Accepted);
        Assert.Same(window, Assert.Single(GameManager.instance.windowsGUI.Components.OfType<Exchange>()));

        window.close();
        AnswerMultiplayer(Accepted);
        Assert.Null(Opened<Exchange>());

        TradeOffers.Make("8");
        TakeSent();
        GUIManager.addWindow<FindTwoGamePlay>();
        AnswerMultiplayer(Accepted);
        Assert.Null(Opened<Exchange>());
        Assert.Contains("""{"command":"denyExchange","userID":"8"}""", TakeSent());
    }

    [Fact]
    public void A_trade_with_somebody_else_calls_off_the_one_before()
    {
        State["locationData"] = Json.Parse("""{"nickname":{"9":"Lee"}}""");
        Exchange before = Trade();
        TradeOffers.Make("9");
        TakeSent();
        AnswerMultiplayer("""{"command":"acceptedExchange","userID":"9"}""");
        Assert.False(before.IsAlive);
        Assert.Equal("Lee", Built(Opened<Exchange>()!).receiverName);
        Assert.Equal(["""{"command":"denyExchange","userID":"8"}"""], TakeSent());
    }

    private static string Shown(string things) => $$"""{"command":"sendPreviewsForExchange","forUserID":"8","things":{{things}}}""";

    private static void TapOn(string list, string thing) => Mouse.Tap(Find(Find(list), thing));

    private static void Offers(string things, string from = "8") =>
        AnswerMultiplayer($$"""{"command":"setPreviewsForExchange","fromUserID":"{{from}}","things":{{things}} }""");

    private static void Ticks(string status) =>
        AnswerMultiplayer($$"""{"command":"setCheckBoxExchange","fromUserID":"8","status":"{{status}}"}""");

    private Exchange Trade() => Open<Exchange>(window => (window.receiverID, window.receiverName) = ("8", "Kim"));
}
