/*
 * Checks the windows that list friends: searching, deleting, paging, refusing requests, and
 * picking somebody for a present or a request. The constructor fills the state with six friends
 * through Befriend, whose ids follow from their order, so f1 is Boris and f3 is Dan. Tests open a
 * window over that state, press a friend's button with TapOn, and compare the rows on the page,
 * the messages sent and the state afterwards.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Social;

public class FriendsTests : WindowTest
{
    public FriendsTests()
    {
        DrawnSheet("ConfirmationDeleteFriendWindow");
        State["denyToFriends"] = "0";
        // Six are one more than a page holds, so Zed stands alone on the second.
        Befriend("Anna", "Boris", "Ханна", "Dan", "Eve", "Zed");
    }

    private static string[] Rows => Cells("friendsMasked");

    [Fact]
    public void A_search_shows_who_matches_even_if_they_are_as_many_as_before()
    {
        Open<FriendsList>();
        InputField search = Find("search").Get<InputField>()!;
        // The search ignores case, in Cyrillic too, and matches within a name. "AN" and "e" both
        // find two friends, so a list that is redrawn only when the count changes would fail here.
        foreach ((string typed, string[] found) in new (string, string[])[]
        {
            ("AN", ["Anna", "Dan"]), ("e", ["Eve", "Zed"]), ("q", []), ("хан", ["Ханна"]),
        })
        {
            search.Text = typed;
            Assert.Equal(found, Rows);
        }

        // Ханна is the only match but keeps her number among all six.
        Assert.Equal("3", Written("Number"));
    }

    [Fact]
    public void A_friend_is_deleted_once_and_only_after_the_question()
    {
        Open<FriendsList>();
        TapOn("Boris", "DeleteFriend");
        Built(Opened<DeleteFriendConf>()!);
        Tap("cancel");
        Assert.Empty(Sent);

        TapOn("Boris", "DeleteFriend");
        Built(Opened<DeleteFriendConf>()!);
        Tap("confirm");
        TapOn("Boris", "DeleteFriend");
        // Boris's row is still there after the deletion, but its button must not ask or send
        // again.
        Assert.Null(Opened<DeleteFriendConf>());
        TapOn("Dan", "FindFriend");
        TapOn("Anna", "ToFriendHome");
        Assert.Equal(
            [
                """{"command":"deleteFriend","friendID":"f1"}""", """{"command":"findFriendOnLocation","friendID":"f3"}""",
                """{"command":"connectToRoom","room":"f0"}""",
            ],
            TakeSent());
        Assert.False(Friend.Is("f1"));
        Assert.Contains("Boris", Rows);

        // His row also keeps its place until then: had the others moved up, Zed would be on the
        // first page.
        Tap("downButton");
        Assert.Equal(["Zed"], Rows);
    }

    [Fact]
    public void Who_has_parted_from_the_player_meanwhile_leaves_the_list_when_deleted()
    {
        Open<FriendsList>();
        // The news alone changes no row. The tap on delete then finds no friend to ask about,
        // takes the row out without a message, and Zed moves up.
        AnswerMultiplayer("""{"command":"friendIsGone","friendID":"f1"}""");
        TapOn("Boris", "DeleteFriend");
        Assert.Null(Opened<DeleteFriendConf>());
        Assert.Equal(["Anna", "Ханна", "Dan", "Eve", "Zed"], Rows);
    }

    /// <summary>
    /// One tap changes the setting and is sent once. Two taps bring back the "0" it began with, so
    /// nothing is sent. The last row ends the window with the whole scene instead of the cross, and
    /// the change must go out all the same.
    /// </summary>
    [Theory]
    [InlineData(1, true, 1)]
    [InlineData(2, true, 0)]
    [InlineData(1, false, 1)]
    public void The_refusal_is_sent_when_the_window_ends_with_it_changed(int taps, bool byCross, int messages)
    {
        Open<FriendsList>();
        for (int i = 0; i < taps; i++)
        {
            Tap("checkBox");
        }

        Assert.Empty(Sent);
        if (byCross)
        {
            Tap("Close.png");
        }
        else
        {
            Run(GameManager.instance.destroyAllScenes());
        }

        Assert.Equal(Enumerable.Repeat("""{"command":"setDenyToFriends","value":"1"}""", messages), TakeSent());
        // The count doubles as the expected value: one message means "1", none leaves "0".
        Assert.Equal($"{messages}", State.TextOf("denyToFriends"));
    }

    /// <summary>
    /// 2.5 is cut to heart 2, 7 is held at the highest, 5, and a word that is no number gives 1.
    /// </summary>
    [Theory]
    [InlineData("\"2.5\"", 2)]
    [InlineData("7", 5)]
    [InlineData("\"close\"", 1)]
    public void The_heart_shows_how_close_two_are(string level, int heart)
    {
        State["relationships"] = Json.Parse($$"""{"f0":{{level}}}""");
        Open<FriendsList>();
        Assert.Equal($"Relationships{heart}.png", Find("Anna").Find("Relationships")!.Get<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void Of_three_hundred_friends_only_those_in_sight_are_dressed()
    {
        Befriend([.. Enumerable.Range(0, 300).Select(i => $"Pal{i}")]);
        var picked = new List<string>();
        FriendsListForSend picker = Open<FriendsListForSend>(window => window.friendSelectedEvent.Add(picked.Add));
        Tap("downButton");
        Pass(0.6);
        // Figures exist only for the five rows of the page, and those of the page before are gone.
        Assert.Equal(5, picker.container.GetAll<Player>().Count());

        // Pal5 is the first on the second page; the pick hands over the id, not the name, and
        // closes the window.
        TapOn("Pal5", "select");
        Assert.Equal(["f5"], picked);
        Assert.False(picker.IsAlive);
    }

    [Fact]
    public void The_friend_who_is_picked_for_a_request_is_asked_about()
    {
        Open<RequestConsumablesFriends>(window => window.thing = "C_Paint");
        TapOn("Dan", "select");
        Assert.Equal("C_Paint", Opened<RequestConsumables>()!.thing);
        Frame.StepMany(2);
        // The new window first asks the server who has already made a request to Dan.
        Assert.Equal(["""{"command":"getWhoRequested","userID":"f3"}"""], TakeSent());
    }

    [Theory]
    [InlineData("FriendsList")]
    [InlineData("BlocksWindow")]
    public void Whoever_is_here_is_listed_in_todays_clothes_and_from_then_on_by_todays_name(string list)
    {
        State["mutedList"] = Json.Parse("""{"f0":{"nickname":"Anna","look":{}}}""");
        // This data is grouped by field and then by id. Its name and clothes for f0 differ from
        // those in both lists, so finding Fez shows that it goes first.
        State["locationData"] = Json.Parse("""
            {"id":{"f0":1},"nickname":{"f0":"Annabel"},"look":{"f0":{"Hat":["Fez","0"]}}}
            """);
        GameWindow window = Built((GameWindow)GUIManager.addWindow(list)!);
        Assert.Contains(window.container.GetAll<Player>(), part => part.m_clothes.GetValueOrDefault("Hat") is ["Fez", ..]);
        window.close();
        // With Anna gone from the place, the new name can only come from what the first window
        // stored in the list.
        State["locationData"] = Json.Object();
        Assert.Contains("Annabel", Texts(Built((GameWindow)GUIManager.addWindow(list)!).container));
    }

    [Fact]
    public void A_friends_portrait_opens_the_way_to_their_home_and_to_a_request()
    {
        // The first entry isn't shown as a portrait with a look, and Boris, at index 1, is found
        // under AvaBkg_1. His look is JSON within a string.
        GameManager.socialFriends =
        [
            Json.Parse("""{"id":"Lumko"}"""),
            Json.Parse("""{"id":"f1","first_name":"Boris","last_name":"Bird","look":"{\"Hat\":[\"Fez\",\"0\"]}"}"""),
        ];
        Preload();
        Gui.Init("Player");
        Pass(0.1);
        SceneObject portrait = Find("AvaBkg_1");
        Assert.Equal("Fez", Assert.Single(portrait.GetAll<Player>()).m_clothes["Hat"][0]);
        Assert.Equal(("Boris", "Bird"), (Written(portrait, "firstNameText"), Written(portrait, "lastNameText")));
        Assert.False(Mouse.CanReach(Find(portrait, "toVisit")));
        Mouse.Tap(portrait);

        // The second half of a double click leads nowhere.
        Assert.False(Mouse.CanReach(Find(portrait, "toVisit")));
        Pass(0.3);
        // The buttons answer only a moment after the portrait was tapped: not at once, but after
        // 0.3 s.
        Assert.True(Mouse.CanReach(Find(portrait, "toVisit")));
        Mouse.Tap(Find(portrait, "RequestCons"));
        Assert.Equal("f1", Opened<RequestConsumables>()!.userID);
    }

    private static void TapOn(string friend, string button) => Mouse.Tap(Find(friend).Find(button)!);

    private static void Befriend(params string[] names)
    {
        // Replaces the whole list, so a second call drops the friends that the constructor made.
        State["friendsList"] = Json.Object();
        foreach ((int i, string name) in names.Index())
        {
            State["friendsList"][$"f{i}"] = new Json { { "look", "{}" }, { "nickname", name } };
        }
    }
}
