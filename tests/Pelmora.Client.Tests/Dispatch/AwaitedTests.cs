using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Dispatched;

/// <summary>Somebody says yes while the game of whoever asked is closed.</summary>
public sealed class AwaitedTests : DispatchTest
{
    private static int News => Find("notificationsArea").Children.Count + Find("notificationsCenterArea").Children.Count;

    [Theory]
    [InlineData("friendWasAdded", """{"friendsList":{"21":{"look":"{}","nickname":"Ann"}}}""", "")]
    [InlineData("friendWasAdded", """{"friendsList":{"22":{"look":"{}","nickname":"Ann"}}}""",
        """{"command":"addFriendRequest","userID":"22","nickname":"Ann"}""")]
    [InlineData("successfullEngagement", """{"wedding":["23",1]}""",
        """{"command":"requestEngagementWedding","mode":"engagement","userID":"23","nickname":"Ann","gender":"GenF"}""")]
    [InlineData("successfullWedding", """{"wedding":["24","2","Ann"]}""",
        """{"command":"requestEngagementWedding","mode":"wedding","userID":"24","nickname":"Ann","gender":"GenF"}""")]
    public void What_came_of_a_question_is_told_at_the_next_start_and_once(string outcome, string state, string question)
    {
        Json news = Json.Parse(state);
        string other = news.Find("friendsList")?.Names[0] ?? news["wedding"][0].Text;
        if (question.Length == 0)
        {
            Friend.Ask(other);
        }
        else
        {
            Multiplayer(question);
            Pass(1);
            Tap("accept");
        }

        Pass(11);
        foreach (string key in news.Names)
        {
            State[key] = news[key];
        }

        // The game may be closed once more before anybody can read it.
        var loading = new SceneObject("loading", Find("LoadingScreen"));
        Awaited.Tell();
        Pass(1);
        loading.Destroy();
        Pass(1);

        // Some servers tell it as well.
        Multiplayer($$"""{"command":"{{outcome}}","friendID":"{{other}}","look":"{}","nickname":"Ann","wedding":["{{other}}",1]}""");
        Assert.Equal(1, News);
    }

    /// <summary>Who has ended a friendship alone asks a friend. The other one is a friend on another server only.</summary>
    [Fact]
    public void What_the_player_knew_and_what_holds_elsewhere_is_no_news()
    {
        State["friendsList"] = Json.Parse("""{"31":{"look":"{}","nickname":"Ann"}}""");
        Multiplayer("""{"command":"addFriendRequest","userID":"31","nickname":"Ann"}""");
        Pass(1);
        Tap("accept");
        Friend.Ask("32");
        Pass(11);
        Awaited.Tell();
        Assert.Equal(0, News);

        GameSettings.Current = GameSettings.Current with { ServerHost = "elsewhere" };
        State["friendsList"]["32"] = new Json { { "look", "{}" }, { "nickname", "Bo" } };
        Awaited.Tell();
        Assert.Equal(0, News);
    }

    [Fact]
    public void Who_has_ended_a_friendship_and_asks_anew_hears_of_the_second_yes_too()
    {
        const string Yes = """{"command":"friendWasAdded","friendID":"33","look":"{}","nickname":"Ann"}""";
        Multiplayer(Yes);
        Json friend = State["friendsList"]["33"];
        State["friendsList"].Remove("33");
        Friend.Ask("33");
        Pass(11);
        Assert.Equal(0, News);

        State["friendsList"]["33"] = friend;
        Awaited.Tell();
        Multiplayer(Yes);
        Assert.Equal(1, News);
    }

    /// <summary>The state came before the yes, which was sent again. The next question has no answer yet.</summary>
    [Fact]
    public void A_question_that_comes_again_goes_when_its_answer_has_arrived()
    {
        Multiplayer("""{"command":"addFriendRequest","userID":"8","nickname":"Ann"}""");
        Multiplayer("""{"command":"requestEngagementWedding","mode":"wedding","userID":"8","nickname":"Ann","gender":"GenF"}""");
        Multiplayer("""{"command":"friendWasAdded","friendID":"8","look":"{}","nickname":"Ann"}""");
        Multiplayer("""{"command":"successfullEngagement","friendID":"8","wedding":["8",1,"Ann"]}""");
        Assert.Equal([true, false], Find("notificationsCenterArea").Children.Select(box => box.Find("accept") is not null));
    }
}
