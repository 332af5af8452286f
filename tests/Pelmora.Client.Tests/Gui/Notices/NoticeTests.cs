/*
 * Checks the three kinds of notice: toasts that stack in one area, boxes in the centre that ask
 * for an answer, and tooltips that follow the pointer. Notices are raised through Gui or through a
 * server message, time is moved on with Pass or Frame.Step, and the outcome is read from the scene
 * tree and from Sent. Time matters throughout: a box that has just come into view doesn't yet take
 * clicks, so tests that tap one let a second pass first.
 */
using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

public sealed class NoticeTests : GuiTest
{
    /// <summary>
    /// Read anew from the scene at each use, in child order, so the oldest toast comes first and
    /// the newest last.
    /// </summary>
    private static float[] Heights => [.. Find("notificationsArea").Children.Select(toast => toast.Rect!.AnchoredPosition.Y)];

    [Fact]
    public void Toasts_stack_edge_to_edge_and_make_room()
    {
        Gui.showNotification("one");
        float height = Find("notificationsArea").Children[0].Rect!.Height;
        // The highest toast may start at 265 at most. With a height of 50 that is 5 + 1 = 6
        // toasts, at 0 to 250.
        int fit = (int)MathF.Floor(265 / height) + 1;
        for (int i = 1; i < fit; i++)
        {
            Gui.showNotification("one");
        }

        // The newest lies at 0 and each older one a height further up. Both sides are rounded,
        // since sums of floats needn't match to the last digit.
        Assert.Equal(Enumerable.Range(0, fit).Select(i => MathF.Round((fit - 1 - i) * height, 2)), Heights.Select(y => MathF.Round(y, 2)));
        // One more than fits pushes the oldest out, so the count stays the same.
        Gui.showNotification("one");
        Assert.Equal(fit, Heights.Length);

        // A tapped one leaves its gap.
        Find("notificationsArea").Children[fit - 2].Get<Button>()!.Click();
        Assert.Equal((fit - 1, 0f), (Heights.Length, Heights[^1]));
        // The toast at index fit - 2 lay one height up. The one before it keeps its place at two
        // heights instead of sliding down.
        Assert.Equal(2 * height, Heights[^2]);
    }

    [Fact]
    public void A_toast_grows_with_its_text_and_goes_after_ten_seconds_in_sight()
    {
        Gui.showNotification("short");
        Gui.showNotification("A longer text that needs some more lines than one, since a notice is never wider than the others");
        RectTransform[] toasts = [.. Find("notificationsArea").Children.Select(toast => toast.Rect!)];
        Assert.Equal(195, toasts[1].Width);
        Assert.True(toasts[1].Height > toasts[0].Height + 20);

        // A child of LoadingScreen stands for a journey in progress. The 20 seconds beneath it
        // don't count towards the ten: afterwards both toasts outlast 9.5 seconds and are gone at
        // 10.5.
        var travelScreen = new SceneObject("travel", Find("LoadingScreen"));
        Pass(20);
        travelScreen.Destroy();
        Pass(9.5);
        Assert.Equal(2, Heights.Length);
        Pass(1);
        Assert.Empty(Heights);
    }

    [Fact]
    public void A_toast_that_has_been_read_does_not_come_along_to_another_place()
    {
        // Four seconds in sight are enough to count as read, long before the ten are over. The
        // second toast is covered at once, so it is still owed to the player and outlives the
        // journey.
        Gui.showNotification("You need skates here");
        Pass(4);
        Gui.showNotification("This place closes");
        var travelScreen = new SceneObject("travel", Find("LoadingScreen"));
        Pass(1);
        travelScreen.Destroy();
        Assert.Single(Heights);
    }

    [Theory]
    [InlineData("addFriend", "confirmAddFriend", "denyAddFriend", true)]
    [InlineData("requestMatchThreeGame", "createMatchThreeGame", "denyMatchThreeGame", false)]
    [InlineData("engagement", "wedding", "denyWedding", true)]
    [InlineData("wedding", "wedding", "denyWedding", true)]
    [InlineData("disconnected", null, null, true)]
    [InlineData("divorce", null, null, true)]
    [InlineData("congratWedding", null, null, true)]
    public void Requests_are_answered(string type, string? accept, string? refuse, bool closesByTap)
    {
        // Asks anew for each button, as an answer closes the box. If the earlier box still stands,
        // the same kind from the same player adds no second one, and the last child is that box.
        SceneObject Ask()
        {
            Gui.showCenterNotification("text", type, "42");
            Pass(1);
            return Find("notificationsCenterArea").Children[^1];
        }

        SceneObject box = Ask();
        // Clicks the box itself, beside its buttons. Only the match three request has to stay open
        // then.
        box.Get<Button>()?.Click();
        Assert.Equal(!closesByTap, box.IsAlive);
        foreach ((string button, string? command) in new[] { ("accept", accept), ("deny", refuse) })
        {
            box = Ask();
            // Notices without a command have no such button; the click is skipped, the box stays
            // and nothing is sent, which the null cases below expect.
            box.Find(button)?.Get<Button>()!.Click();
            Assert.Equal(command is null, box.IsAlive);
            Assert.Equal(command, Sent.LastOrDefault()?["command"].Text);
            Assert.Equal(command is null ? null : "42", Sent.LastOrDefault()?["userID"].Text);
        }

        // The loop ends with the refusal, so this looks at the last message of it. Refusing a
        // wedding also carries a nickname; the other kinds have none.
        Assert.Equal(refuse == "denyWedding" ? "Robin" : null, Sent.LastOrDefault()?.Find("nickname")?.Text);
    }

    [Fact]
    public void A_long_request_stays_above_its_buttons()
    {
        Gui.showCenterNotification("Wolfgang Wonder challenges you to a game of match three", "requestMatchThreeGame", "42");
        Label text = Find("notificationTextGO").Get<Label>()!;
        // With Y counted negative downwards, the difference is how deep the text reaches: 40 high
        // at -10 ends at 50. It may end at 62 at the lowest.
        Assert.InRange(text.PreferredHeight - text.Rect.AnchoredPosition.Y, 1, 98 - 36);
    }

    [Fact]
    public void The_level_of_a_relationship_decides_on_its_picture()
    {
        // The fraction is cut off, not rounded: 2.7 shows picture 2, where rounding would give 3.
        GameManager.initializationData["relationships"] = Json.Parse("""{"42":2.7}""");
        Gui.showCenterNotification("text", "upRelationships", "42");
        Assert.Equal("Relationships2.png", Find("icon").Get<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void An_accepted_trade_is_answered_before_it_opens()
    {
        Gui.showCenterExchange("42", "Ann");
        Assert.StartsWith("Ann ", Find("notificationTextGO").Get<Label>()!.Text);
        // Without this second the tap would come too early to count as an answer.
        Pass(1);
        Tap("accept");
        Assert.Equal("acceptedExchange", Assert.Single(Sent)["command"].Text);
        Assert.True(Exchange.IsWith("42"));
        Assert.Empty(Find("notificationsCenterArea").Children);
    }

    [Fact]
    public void A_refused_trade_is_answered_and_opens_nothing()
    {
        Gui.showCenterExchange("42", "Ann");
        Pass(1);
        Tap("deny");
        // Assert.Single is evaluated first, so Sent[0] is known to exist when the user is read
        // from it.
        Assert.Equal(("denyExchange", "42"), (Assert.Single(Sent).TextOf("command"), Sent[0].TextOf("userID")));
        Assert.Null(GameManager.instance.windowsGUI.Get<Exchange>());
    }

    [Fact]
    public void A_box_lets_the_click_through_that_was_meant_for_what_lies_behind()
    {
        int clicks = 0;
        GameManager.instance.windowsGUI.Plain("behind", Color.White, default, (1280, 800)).OnTap(() => clicks++);
        Gui.showCenterNotification("text", "addFriend", "42");
        // Half a second after it appears the box is visible but not yet answerable, so the first
        // tap reaches the plain element behind it. The same spot after a full second answers the
        // box, and the count behind stays at 1.
        Pass(0.5);
        Vector2 place = Find("accept").OnScreen(new Vector2(0.5f));
        Mouse.TapAt(place);
        Assert.Equal((1, 0), (clicks, Sent.Count));

        Pass(0.5);
        Mouse.TapAt(place);
        Assert.Equal((1, 1), (clicks, Sent.Count));
    }

    [Fact]
    public void A_box_that_stands_speaks_the_language_of_now()
    {
        Gui.Init("Player");
        Dispatch.onMultiplayerMessage("""{"command":"addFriendRequest","userID":"42","nickname":"Ann"}""");
        Text("localizedText_ru", """{"wants to add you as a friend":"хочет дружить","Accept":"Да"}""");
        Downloaded("localizedText_ru", "localizedText_ru.json");
        Run(LocalizationManager.instance.LoadLocalizedText("localizedText_ru"));
        // Initialises again while the box stands. It must survive this and take its words from the
        // texts loaded just before, while the player's name stays as it came.
        Gui.Init();
        Assert.Equal(("Ann хочет дружить", "Да"), (Find("notificationTextGO").Get<Label>()!.Text, Find("addText").Get<Label>()!.Text));
    }

    /// <summary>A box that comes during a journey would take the first click in the new place.</summary>
    [Fact]
    public void A_box_waits_behind_a_loading_screen()
    {
        var travelScreen = new SceneObject("travel", Find("LoadingScreen"));
        Gui.showCenterNotification("text", "addFriend", "42");
        SceneObject box = Find("notificationsCenterArea").Children[0];
        Pass(2);
        Assert.False(box.IsActive);
        travelScreen.Destroy();
        // The delay before a box takes clicks starts when it comes into view, not when it was
        // asked for. The two seconds behind the loading screen therefore don't help: the first tap
        // is ignored, the one after a full second is sent.
        Pass(0.5);
        Mouse.TapAt(box.Find("accept")!.OnScreen(new Vector2(0.5f)));
        Assert.Equal((true, 0), (box.IsActive, Sent.Count));
        Pass(0.5);
        Mouse.TapAt(box.Find("accept")!.OnScreen(new Vector2(0.5f)));
        Assert.Single(Sent);
    }

    /// <summary>On top of each other they hid what one accepts.</summary>
    [Fact]
    public void Requests_come_one_at_a_time_the_oldest_first()
    {
        SceneObject area = Find("notificationsCenterArea");
        int clicks = 0;
        GameManager.instance.windowsGUI.Plain("behind", Color.White, default, (1280, 800)).OnTap(() => clicks++);
        Gui.showCenterNotification("Ann", "addFriend", "42");
        Gui.showCenterNotification("Dot", "addFriend", "45");
        Gui.showCenterNotification("Cy", "requestMatchThreeGame", "44");
        Gui.showCenterExchange("43", "Bob");
        // One box is in view, and the number tells how many wait behind it: four requests, so
        // three.
        Assert.Equal("Ann +3", InView());

        // The second half of a double click neither answers the next one nor reaches what lies behind.
        Vector2 accept = area.Children[0].Find("accept")!.OnScreen(new Vector2(0.5f));
        Mouse.TapAt(accept);
        Mouse.TapAt(accept);
        Assert.Equal(("confirmAddFriend", 0), (Assert.Single(Sent)["command"].Text, clicks));
        Assert.Equal("Dot +2", InView());

        // Withdrawn while it waited.
        Dispatch.onMultiplayerMessage("""{"command":"offerEnded","offer":"requestMatchThreeGame","userID":"44"}""");
        Assert.Equal("Dot +1", InView());
        // The offer to reconnect goes in front of the waiting requests and counts them as its own
        // queue. Once the connection opens it is gone, and the queue is as before.
        Gui.showCenterNotification("The others are gone", "reconnect", "");
        Assert.Equal("The others are gone +2", InView());
        SocketMultiplayer.instance.onOpen.Raise();
        Assert.Equal("Dot +1", InView());

        // A journey ends what only those in one place can do.
        Gui.Destroy();
        // Bob's trade ends with the place, while Dot's request for friendship stays. Nobody waits
        // behind it any more, so the number disappears too.
        Assert.Equal("Dot", InView());

        // Lets a second pass, so that the box in front is ready for taps, then insists on exactly
        // one active box. Its visible labels are joined in tree order without those on the
        // buttons, which leaves the text and the number waiting.
        string InView()
        {
            Pass(1);
            SceneObject box = Assert.Single(area.Children, static box => box.IsActive);
            return string.Join(' ', box.Tree().Where(static part => part.IsActive && part.Get<Label>() is not null)
                .Where(static part => part.Parent!.Name is not ("accept" or "deny" or "reconnect"))
                .Select(static part => part.Get<Label>()!.Text));
        }
    }

    [Fact]
    public void Each_player_has_one_box_of_a_kind_which_goes_with_the_offer()
    {
        SceneObject area = Find("notificationsCenterArea");
        Gui.showCenterNotification("text", "addFriend", "42");
        SceneObject first = area.Children[0];
        Gui.showCenterNotification("text", "addFriend", "42");
        Gui.showCenterNotification("text", "addFriend", "43");
        Gui.showCenterNotification("text", "engagement", "42");
        Gui.showCenterExchange("42", "Ann");
        Gui.showCenterExchange("42", "Ann");
        // Six calls leave four boxes: friendship with 42 and with 43, the engagement and the
        // trade. A repeated request keeps the first box rather than replacing it.
        Assert.Equal((4, first), (area.Children.Count, area.Children[0]));

        // The server names the offer, not the type given to showCenterNotification: addFriend is
        // withdrawn as addFriendRequest. Only the boxes of player 42 for these two offers go; 43
        // and the engagement remain.
        Dispatch.onMultiplayerMessage("""{"command":"offerEnded","offer":"addFriendRequest","userID":"42"}""");
        Dispatch.onMultiplayerMessage("""{"command":"offerEnded","offer":"startExchange","userID":"42"}""");
        Assert.Equal(2, area.Children.Count);

        // Nobody trades or duels with somebody who is elsewhere by now.
        Gui.showCenterExchange("42", "Ann");
        Gui.showCenterNotification("text", "requestMatchThreeGame", "42");
        Gui.Destroy();
        Assert.Equal(["addFriendRequest", "requestEngagementWedding"], area.Children.Select(box => box.Get<RequestBox>()!.Offer));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_way_back_is_offered_once_until_the_connection_stands(bool isPlaying)
    {
        if (isPlaying)
        {
            // With a game open, the box is made but kept hidden, and a toast tells of the loss
            // instead.
            GUIManager.addWindow<MatchThreeGame>();
        }

        SceneObject area = Find("notificationsCenterArea");
        Gui.showCenterNotification("The others are gone", "reconnect", "");
        Gui.showCenterNotification("The others are gone", "reconnect", "");
        Frame.Step(0.1);
        Assert.Equal(!isPlaying, Assert.Single(area.Children).IsActive);
        Assert.Equal(isPlaying, Heights.Length > 0);
        SocketMultiplayer.instance.onOpen.Raise();
        Assert.Empty(area.Children);
    }

    [Theory]
    [InlineData(typeof(MatchThreeGame), false)]
    [InlineData(typeof(FindTwoGamePlay), false)]
    [InlineData(typeof(FriendsList), true)]
    public void Boxes_wait_for_the_end_of_a_game_and_stand_beside_a_window(Type window, bool isShown)
    {
        Gui.showCenterNotification("text", "addFriend", "42");
        SceneObject box = Find("notificationsCenterArea").Children[0];
        Frame.Step(0.1);
        // The window type comes from the test data, so it is created by reflection and added as a
        // plain Component. The box was already in view, so it has to react to a window opened
        // later.
        Component opened = GameManager.instance.windowsGUI.Add((Component)Activator.CreateInstance(window)!);
        Frame.Step(0.1);
        Assert.Equal(isShown, box.IsActive);
        // Beside a window, the right edge of the box may lie at 300 at most, which keeps it out of
        // the middle.
        Assert.True(!isShown || box.OnScreen(Vector2.One).X <= 300);

        opened.Destroy();
        Frame.Step(0.1);
        Assert.True(box.IsActive);
        // Once the window is closed the box returns to the middle of a screen 1280 wide, give or
        // take one.
        Assert.InRange(box.OnScreen(new Vector2(0.5f)).X, 639, 641);
    }

    [Theory]
    [InlineData("Hunger", true)]
    [InlineData("Locations", false)]
    public void Tooltips_fit_their_text_and_the_screen(string element, bool oneLine)
    {
        Gui.Init("Player");
        SceneObject thing = Find(element);
        thing.Get<HoverArea>()!.Entered.Raise();
        // Entering twice without leaving must not make a second tooltip, which Assert.Single below
        // would notice.
        thing.Get<HoverArea>()!.Entered.Raise();
        RectTransform box = Assert.Single(GameManager.instance.descriptions.Children).Rect!;
        Label text = GameManager.instance.descriptions.Children[0].Children[0].Get<Label>()!;
        // Short text stays on one line, with the box 35 high and 20 wider than the text. Longer
        // text wraps in a fixed width of 230, and the height grows instead.
        Assert.Equal(oneLine ? new Vector2(text.PreferredWidth + 20, 35) : new Vector2(230, text.PreferredHeight + 20), box.Size);

        // The far corners and a point near an edge would push the box out if it merely followed
        // the pointer. Its position must keep the whole box inside the layer.
        foreach (Vector2 pointer in new Vector2[] { new(0, 0), new(1279, 799), new(640, 795) })
        {
            Input.Feed(new InputFrame { Pointer = pointer });
            Frame.Step(0.1);
            Vector2 layer = GameManager.instance.descriptions.Rect!.Size;
            Assert.InRange(box.AnchoredPosition.X, 0, layer.X - box.Width);
            Assert.InRange(box.AnchoredPosition.Y, 0, layer.Y - box.Height);
        }

        thing.Get<HoverArea>()!.Left.Raise();
        Assert.Empty(GameManager.instance.descriptions.Children);
    }
}
