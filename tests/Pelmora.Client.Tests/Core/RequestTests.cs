using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Core;

/// <summary>Servers that answer late, refuse, or never answer.</summary>
public sealed class RequestTests : WindowTest
{
    private const string Bought = """{"command":"successfulPurchase","goldCoins":"5"}""";
    private const string Time = """{"command":"updateClientTime","time":1}""";

    public RequestTests() => Sheet("BuyingWindow", ("BuyingWindow.png", 341, 450));

    private int Orders => Sent.Count(static message => message.TextOf("command") == "buy");

    [Fact]
    public void Only_the_window_that_has_bought_says_thanks()
    {
        Ask("Sofa1").buy();
        Asked.close();
        Buying second = Ask("Sofa2");
        Hear(Bought);
        Pass(0.1);
        Assert.Equal((true, 0), (second.IsAlive, Told.Length));
        second.buy();
        Assert.Equal(2, Orders);
    }

    /// <summary>Whatever this world refuses, it names. Others keep silent, and have refused once they answer something later.</summary>
    [Theory]
    [InlineData("""{"command":"orderRefused","order":"buy"}""", 0, "OrderRefused", 2)]
    [InlineData("""{"command":"orderRefused","order":"openBox"}""", 0, "", 1)]
    [InlineData(Time, 0, "", 1)]
    [InlineData(Time, 11, "Unanswered", 2)]
    public void What_was_refused_can_be_bought_again(string answer, double seconds, string told, int orders)
    {
        Ask("Sofa1").buy();
        Pass(seconds);
        Hear(answer);
        Assert.Equal(told, string.Concat(Told));
        if (Asked.Alive() is null)
        {
            Ask("Sofa1");
        }

        Asked.buy();
        Assert.Equal(orders, Orders);
    }

    [Fact]
    public void An_answer_counts_however_late_it_is()
    {
        Ask("Sofa1").buy();
        Pass(11);
        Hear(Time);
        Pass(5);
        Hear(Bought);
        Pass(0.1);
        Assert.Null(Asked.Alive());
        Assert.Contains("Thank you for your purchase", Told);
    }

    /// <summary>The display of a place, a button of a window and a list would each lead to a journey of its own.</summary>
    [Fact]
    public void Only_one_journey_is_under_way_until_the_place_is_reached_or_refused()
    {
        string heard = "";
        foreach (string answer in (string[])["denyAccess", "successfullyConnectedToRoom"])
        {
            SocketMultiplayer.Ask("connectToRoom")!.Then(_ => heard += "there").Else(refusal => heard += refusal!.TextOf("command") + " ");
            Assert.Null(SocketMultiplayer.Ask("connectToLocation"));
            SocketMultiplayer.instance.Heard($$"""{"command":"{{answer}}"}""");
            Pass(0.1);
        }

        Assert.Equal(("denyAccess there", 0), (heard, Told.Length));
    }

    [Fact]
    public void Who_looks_for_a_friend_without_a_connection_is_told_so()
    {
        IsUnplugged = true;
        Pass(0.2);
        SocketMultiplayer.Ask("findFriendOnLocation");
        Pass(30);
        Assert.Equal(["NoConnection"], Told);
    }

    /// <summary>The state that comes then tells whether it was carried out. Some servers know an order again, and answer it anew.</summary>
    [Theory]
    [InlineData(false, "lost", "buy")]
    [InlineData(true, "", "buy buy")]
    public void An_order_on_a_lost_line_is_sent_again_where_it_counts_once(bool countsOnce, string ended, string sent)
    {
        if (countsOnce)
        {
            State["repeatsCountOnce"] = 1;
        }

        string end = "";
        SocketDataCommunication.Ask("buy")!.Then(_ => end = "bought").Else(_ => end = "lost");
        IsUnplugged = true;
        Pass(0.2);
        IsUnplugged = false;
        Pass(2);
        Assert.Equal("", end);
        Answer(new Json { { "command", "initialization" }, { "initializationData", State.Clone() } }.Write());
        Pass(0.1);
        Assert.Equal(ended, end);
        Assert.Equal(sent + " init", string.Join(' ', SentCommands));
        Hear(Bought);
        Pass(0.1);
        Assert.Equal(countsOnce ? "bought" : "lost", end);

        // Only what is sent again has the number that it had before.
        SocketDataCommunication.Ask("buy");
        Assert.Equal(countsOnce ? 3 : 1, Sent.DistinctBy(static message => message.TextOf("deed")).Count());
    }

    /// <summary>Both lines tell of the look, and the server keeps what is newer.</summary>
    [Fact]
    public void What_is_done_after_a_late_answer_about_the_time_is_newer_all_the_same()
    {
        State["repeatsCountOnce"] = 1;
        SocketDataCommunication.Send("buy");
        Answer("""{"command":"updateClientTime","time":5}""");
        SocketMultiplayer.Send("savePlayerLook");
        Assert.Equal(5, GameManager.instance.m_time);
        Assert.Single(Sent.DistinctBy(static message => message.TextOf("requestTime")));
    }

    [Fact]
    public void While_an_order_waits_to_be_sent_again_nobody_hears_that_nothing_was_paid()
    {
        State["repeatsCountOnce"] = 1;
        SocketDataCommunication.Ask("buy");
        IsUnplugged = true;
        Pass(2);
        Assert.Null(SocketDataCommunication.Ask("buy"));
        Assert.Equal(["PurchaseUnanswered"], Told);
    }

    /// <summary>Whoever has lost the line has left the place, and with it the trade. A friendship can wait, where nobody is asked twice.</summary>
    [Theory]
    [InlineData("startExchange", true, "friendRequest Unanswered", "")]
    [InlineData("addFriendRequest", false, "friendRequest Unanswered", "")]
    [InlineData("addFriendRequest", true, "friendRequest", "addFriendRequest")]
    [InlineData("startExchange", true, "friendRequest", "", "acceptedExchange")]
    [InlineData("requestMatchThreeGame", true, "friendRequest", "", "denyMatchThreeGame")]
    [InlineData("addFriendRequest", false, "friendRequest", "", "friendWasAdded")]
    [InlineData("requestEngagementWedding", false, "friendRequest", "", "successfullEngagement")]
    public void Who_was_told_that_somebody_is_asked_hears_if_they_may_not_have_been(
        string question, bool countsOnce, string told, string again, string answer = "")
    {
        if (countsOnce)
        {
            State["repeatsCountOnce"] = 1;
        }

        SocketMultiplayer.AskPlayer(question, "friendRequest", ("userID", "8"));
        SocketMultiplayer.instance.Heard($$"""{"command":"{{answer}}"}""");
        LoseLine();
        HashSet<string> heard = [.. Told];
        Pass(12);
        heard.UnionWith(Told);
        Assert.Equal(told, string.Join(' ', heard));
        Assert.Equal(again, string.Join(' ', SentCommands.Intersect([question])));
    }

    /// <summary>It may be meant for somebody whom the player asked before.</summary>
    [Fact]
    public void What_another_player_answers_does_not_show_what_has_arrived()
    {
        State["repeatsCountOnce"] = 1;
        SocketMultiplayer.Send("cleaningPet");
        Pass(0.2);
        SocketMultiplayer.AskPlayer("addFriendRequest", "friendRequest", ("userID", "8"));
        SocketMultiplayer.instance.Heard("""{"command":"denyAddFriend"}""");
        LoseLine();
        Pass(1);
        Assert.Equal(["cleaningPet", "addFriendRequest"], SentCommands.Take(2));
    }

    /// <summary>After a lost line the gift is sent again, and its answer comes a second time.</summary>
    [Fact]
    public void A_gift_counts_once_for_a_quest_however_often_it_is_answered()
    {
        State["repeatsCountOnce"] = 1;
        int counted = 0;
        SocketMultiplayer.Ask("giveCons")!.Then(_ => counted++);
        SocketMultiplayer.instance.Heard("""{"command":"consWereGiven"}""");
        SocketMultiplayer.instance.Heard("""{"command":"consWereGiven"}""");
        Pass(0.2);
        Assert.Equal(1, counted);
    }

    [Fact]
    public void A_server_that_never_tells_the_state_again_locks_nothing()
    {
        Assert.NotNull(SocketDataCommunication.Ask("buy"));
        IsUnplugged = true;
        Pass(0.2);
        IsUnplugged = false;
        Pass(2);
        Assert.Null(SocketDataCommunication.Ask("buy"));
        Pass(11);
        Assert.NotNull(SocketDataCommunication.Ask("buy"));
        Assert.Equal("Robin", Me.Nickname);

        // The next time it does tell it.
        Hear("""{"command":"orderRefused","order":"buy"}""");
        Pass(1);
        Json state = State.Clone();
        state["goldCoins"] = "4";
        Answer(new Json { { "command", "initialization" }, { "initializationData", state } }.Write());
        Assert.Equal(4, Wallet.Gold);
    }

    private static Buying Ask(string name)
    {
        Buying window = Buying.Ask("Furniture", Price.Gold(1), "Sofa", name);
        Frame.StepMany(3);
        return window;
    }
}
