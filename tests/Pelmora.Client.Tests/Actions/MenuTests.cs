/*
 * Checks the ring of icons, the scene object "menu", that opens around whoever is tapped: which
 * icons it offers, what choosing one sends or opens, and where it stands on the screen. The
 * constructor sets the clock and three animation tables, whose "menu1", "menu2" and "menu3" become
 * the pages of a ring. A test then changes State, taps an avatar, reads the page with Icons() and
 * goes on with Choose(). Tests tap the guest twice before they read the ring, while the player's
 * own avatar, the mascot and the NPC need one tap. Results are read from the messages sent, the
 * words told and the window that is open.
 */
using System.Numerics;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Acting;

public sealed class MenuTests : ActionTest
{
    /// <summary>
    /// Seconds on the game's clock. It falls on a Wednesday, which the duel test asserts, and the
    /// waiting times in the rows below are counted from it: 1617192060 is 60 seconds later and
    /// reads "1 m. ".
    /// </summary>
    private const int April = 1_617_192_000;
    /// <summary>
    /// A moment at which the guest's ring has the pumpkin icon, which it lacks at the other one.
    /// </summary>
    private const int Halloween = 1_667_300_000;

    public MenuTests()
    {
        // Tests that need another time overwrite this before their first tap, because the ring is
        // built from the clock as it is then.
        GameManager.instance.m_time = April;
        // The order inside "menu1" is deliberately not alphabetical: the ring sorts its icons,
        // while the table has to keep addFriend at index 2.
        State["guestAnimations"] = Json.Parse(
            """{"menu1":{"exchange":1,"visitCard":1,"addFriend":1,"inGuest":1},"menu2":{"handshake":1,"push":1}}""");
        // The empty "menu3" matters: it still counts as a page, so the second page gets an
        // iconNext.
        State["menuAnimations"] = Json.Parse("""{"menu1":{"sleep":1,"ILU":1},"menu2":{"angry":1},"menu3":{}}""");
        State["petAnimations"] = Json.Parse("""{"menu1":{"stroke":1,"training":1,"vet":1},"menu2":{"lay":1}}""");
    }

    /// <summary>What is set in the state besides friends; then the icons.</summary>
    [Theory]
    [InlineData("", April, "addFriend engagement exchange inGuest visitCard iconNext")]
    [InlineData("""{"friendsList":{"8":{}},"gender":"GenM"}""", April, "exchange inGuest visitCard iconNext")]
    [InlineData("""{"wedding":["8","1"]}""", Halloween, "addFriend exchange inGuest pumpkin visitCard wedding iconNext")]
    [InlineData("""{"wedding":["8","2"]}""", April, "addFriend exchange inGuest visitCard iconNext")]
    [InlineData("""{"wedding":["9","1"]}""", April, "addFriend exchange inGuest visitCard iconNext")]
    public void Guests_are_offered_what_is_possible(string state, int time, string icons)
    {
        // The first row changes nothing and gets engagement. A wedding entry of ["8","1"] puts
        // wedding in its place, while "2" as the second value, or "9" instead of the guest's id,
        // gives neither icon.
        GameManager.instance.m_time = time;
        // An empty string stands for no changes and is not parsed at all.
        foreach (string key in state.Length > 0 ? Json.Parse(state).Names : [])
        {
            State[key] = Json.Parse(state)[key];
        }

        Tap(Guest.Object);
        Tap(Guest.Object);
        // The order counts here: icons come sorted by name, with iconNext behind them whatever its
        // name.
        Assert.Equal(icons, Icons());
        // Building the ring adds, drops and sorts icons, but it must do so on its own list. If it
        // changed the table in State, addFriend would no longer be found at index 2.
        Assert.Equal("addFriend", State["guestAnimations"]["menu1"].NameAt(2));
    }

    /// <summary>The icon; what the player's state has besides; what goes out, and what opens or is said.</summary>
    [Theory]
    [InlineData("PumpkinCat", "{}", """{"command":"applyEffectOnUser","newEffectName":"PumpkinCat","user_id":"8","locationID":"7",*""")]
    [InlineData("engagement", "{}", "", "Need to raise relationships to level: Friends forever")]
    [InlineData(
        "engagement",
        """{"relationships":{"8":5}}""",
        """{"command":"requestEngagementWedding","userID":"8","mode":"engagement","gender":"GenF","nickname":"Robin"}""",
        "The proposal was sent")]
    [InlineData(
        "wedding",
        "{}",
        """{"command":"requestEngagementWedding","userID":"8","mode":"wedding","gender":"GenF","nickname":"Robin"}""",
        "Предложение было отправлено")]
    [InlineData(
        "engagement", """{"relationships":{"8":5},"theirs":{"8":["9",1]}}""", "", "This player is already in a relationship")]
    [InlineData("exchange", "{}", """{"command":"startExchange","userID":"8"}""", "exchangeRequest")]
    [InlineData("addFriend", "{}", """{"command":"addFriendRequest","userID":"8"}""", "friendRequest")]
    [InlineData("inGuest", "{}", """{"command":"connectToRoom","room":"8"}""")]
    [InlineData("visitCard", "{}", "", "VisitCard")]
    [InlineData("gameMatchThree", "{}", """{"command":"requestMatchThreeGame","userID":"8"}""", "duelRequest")]
    [InlineData("gameMatchThree", """{"matchThree":{"time":1617192060}}""", "", "your attempts match three 1 m. ")]
    [InlineData("botMatchThree", "{}", "", "MatchThreeGame")]
    [InlineData("botMatchThree", """{"matchThree":{"time":1617192060}}""", "", "your attempts match three 1 m. ")]
    [InlineData("trainingMatchThree", """{"matchThree":{"time":1617192060}}""", "", "MatchThreeGame")]
    [InlineData("hug", "{}", """{"command":"actionOnOtherPlayer",*""")]
    public void Each_icon_of_a_guests_ring_does_what_it_shows(string icon, string state, string sent, string shown = "")
    {
        // The keys of the row are laid over the state one by one, so what it doesn't name stays as
        // the fixture has set it.
        foreach (string key in Json.Parse(state).Names)
        {
            State[key] = Json.Parse(state)[key];
        }

        // "theirs" is only a carrier within the row: its value belongs under locationData, where
        // the couples of the others are looked up. Without it an empty object is put there.
        State["locationData"]["wedding"] = State.Find("theirs") ?? Json.Object();
        // The first page is reduced to the icon under test, and "menu2" stays as it was.
        State["guestAnimations"]["menu1"] = Json.Parse($$"""{"{{icon}}":1}""");
        Tap(Guest.Object);
        Tap(Guest.Object);
        // An icon may stand on the second page instead of the first, so the page is turned once
        // before choosing.
        if (World.Find("menu")!.Find(icon) is null)
        {
            Choose("iconNext");
        }

        Choose(icon);
        // The type name of an open window comes first, then the words told. OfType drops the null
        // when no window is open, so an empty expectation means that neither a window nor a word
        // appeared.
        string?[] seen = [GameManager.instance.windowsGUI.Get<GameWindow>()?.GetType().Name, .. Told];
        Assert.Equal(shown, string.Join(" | ", seen.OfType<string>()));
        Assert.Null(World.Find("menu"));
        // Only the first message is compared. With nothing sent it becomes "", which is what the
        // rows with an empty expectation ask for.
        string first = TakeSent().FirstOrDefault("");
        // A trailing * compares only the beginning: for the hug these are the 33 characters up to
        // the comma after the command. Math.Min lets a shorter message fail the comparison instead
        // of throwing on the range.
        Assert.Equal(sent.TrimEnd('*'), sent.EndsWith('*') ? first[..Math.Min(first.Length, sent.Length - 1)] : first);
    }

    [Fact]
    public void A_pumpkin_is_chosen_in_a_ring_of_its_own()
    {
        // The clock has to be set before the taps, or the ring would open without the pumpkin.
        GameManager.instance.m_time = Halloween;
        Tap(Guest.Object);
        Tap(Guest.Object);
        Choose("pumpkin");
        // Choosing the pumpkin does not close the menu but fills it with the three effects, so
        // Icons() can read it again.
        Assert.Equal("PumpkinAngry PumpkinCat PumpkinScared", Icons());
        Choose("PumpkinScared");
        // Assert.Single also shows that opening the inner ring has sent nothing.
        Assert.Equal("PumpkinScared", Assert.Single(Sent)["newEffectName"].Text);
    }

    /// <summary>Where the game was played counts, and nobody would know it.</summary>
    [Fact]
    public void Without_a_connection_only_a_lesson_is_played()
    {
        IsUnplugged = true;
        Frame.StepMany(3);
        // The refused icon goes first, while no game window from the lesson can be open yet.
        foreach ((string icon, bool plays) in new[] { ("botMatchThree", false), ("trainingMatchThree", true) })
        {
            Tap(new SceneObject("MatchThreeNPC", Scene));
            // Both icons are offered without a connection, too; the refusal comes only with the
            // choice.
            Assert.Equal("botMatchThree trainingMatchThree", Icons());
            Choose(icon);
            // The pattern is false for a missing window as well as for a game that is no lesson,
            // so the first round accepts either.
            Assert.Equal(plays, Opened<MatchThreeGame>() is { isLearning: true });
        }
    }

    [Theory]
    [InlineData("", "hug talking")]
    [InlineData("cook", "charisma hug talking")]
    public void The_mascot_trains_those_who_have_a_profession(string profession, string icons)
    {
        // The table doesn't name charisma. It is the profession that adds it, and the empty one in
        // the first row leaves it out.
        State["lumkoAnimations"] = Json.Parse("""{"menu1":{"talking":1,"hug":1}}""");
        State["currentProfessionUnity"] = profession;
        Tap(new SceneObject("Lumko", Scene) { Tag = "Lumko" });
        Assert.Equal(icons, Icons());
    }

    [Fact]
    public void The_duel_is_offered_on_a_working_day_and_says_how_many_are_left()
    {
        // These 4 attempts are the first number of the "(4/6)" read from the icon's text below.
        State["matchThree"] = Json.Parse("""{"attempts":4}""");
        State["currentProfessionUnity"] = "cook";
        Tap(Guest.Object);
        Tap(Guest.Object);
        Choose("iconNext");
        // The weekday is compared together with the icons, so a changed clock shows up as such and
        // not as a missing duel. The table's second page has only handshake and push; charisma and
        // gameMatchThree are added to it. Being the last page, it has no iconNext.
        Assert.Equal((DayOfWeek.Wednesday, "charisma gameMatchThree handshake push"), (ServerDate.Today.DayOfWeek, Icons()));
        Assert.EndsWith(" (4/6)", World.Find("gameMatchThree text")!.Get<WorldText>()!.Text);
    }

    /// <summary>Seconds of VIP time that are left, and what was subscribed to; then the pictures of the plate.</summary>
    [Theory]
    [InlineData(-1, "{}", "Normal.png")]
    [InlineData(60, "{}", "Normal.png VIP.png")]
    [InlineData(-1, """{"sub1":1}""", "Gold.png")]
    public void A_tap_on_somebody_shows_who_they_are(int vipLeft, string subscriptions, string pictures)
    {
        // The three pictures are registered with their sizes before the tap, so that the plate can
        // be compared by sprite name.
        Sheet("PlayerName", ("Normal.png", 90, 30), ("Gold.png", 90, 30), ("VIP.png", 20, 20));
        (Guest.nickname, Guest.gender) = ("Leo", "GenM");
        (Guest.vip, Guest.subscription) = (GameManager.instance.m_time + vipLeft, Json.Parse(subscriptions));
        // One tap is enough for the plate. With vipLeft at -1 the VIP time ended a second ago and
        // its picture is missing; with 60 it is there beside the normal plate. A subscription
        // replaces Normal.png by Gold.png.
        Tap(Guest.Object);
        SceneObject[] plate = [.. Guest.Object.Find("playerNameAboveContainer")!.Tree()];
        // Parts of the plate without a sprite yield null and are dropped, so just the pictures are
        // left, in the order of the tree.
        Assert.Equal(pictures, string.Join(' ', plate.Select(part => part.Get<SpriteRenderer>()?.Sprite?.Name).OfType<string>()));
        Assert.Equal(["Leo", "GenM"], plate.Select(part => part.Get<WorldText>()?.Text).OfType<string>());
    }

    [Fact]
    public void An_arrow_over_somebody_gives_way_to_the_ring_and_comes_back()
    {
        Sheet("ArrowCalendar", ("Arrow.png", 10, 10));
        Marker.Arrow.Put(Guest.Object, default);
        // The arrow is fetched before the ring opens, so that the same object can be asked again
        // after it was hidden.
        SceneObject arrow = Guest.Object.Find("Arrow.crn")!;
        Tap(Guest.Object);
        Tap(Guest.Object);
        Assert.False(arrow.IsActive);
        Tap(Me.Object);
        // The arrow is looked at again only after a frame has passed since the tap on the other
        // avatar.
        Frame.Step(0.1);
        Assert.True(arrow.IsActive);
    }

    [Fact]
    public void Pages_are_turned_to_the_last_one_even_when_it_is_empty()
    {
        Tap(Me.Object);
        Assert.Equal("ILU sleep iconNext", Icons());
        Choose("iconNext");
        Assert.Equal("angry iconNext", Icons());
        // "menu3" has no icons, yet the page is turned to. The ring is then open and empty, which
        // Icons() reports as "" and not by failing.
        Choose("iconNext");
        Assert.Equal("", Icons());
        // A second tap on the same avatar closes the ring, even on the empty page.
        Tap(Me.Object);
        Assert.Null(World.Find("menu"));
        Tap(Me.Object);
        // A tap on something else closes it as well.
        Tap(new SceneObject("sofa", Scene) { Tag = "Furniture" });
        Assert.Null(World.Find("menu"));
        Tap(Me.Object);
        Choose("ILU");
        Assert.Equal(("ILU", "actionOnPlayer"), (Me.animState, Commands()));
        Assert.Null(World.Find("menu"));
    }

    /// <summary>The icon is gone by the second half of a double click, and the floor lies there, or a button behind the ring.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_double_click_on_an_icon_only_chooses_it(bool hasOpenedWindow)
    {
        Sheet("AnimationIcons", ("sleep.png", 60, 60));
        Camera camera = GameManager.instance.mainCamera;
        // The avatar is brought to the middle of the view, with the camera's depth kept, so that
        // the ring has room and the edges play no part.
        camera.Object.Position = Me.Object.Position with { Z = camera.Object.Position.Z };
        Tap(Me.Object);
        Pass(2.5);
        SceneObject icon = World.Find("menu")!.Find("sleep")!;
        // The point is worked out before the first click, because the icon no longer exists at the
        // second. The 0.3 leads from the icon's position into its picture.
        Vector2 place = camera.ToScreen(icon.Position.AsVector2() + new Vector2(0.3f));
        int clicks = 0;
        Mouse.TapAt(place);
        if (hasOpenedWindow)
        {
            // This button covers the place of the icon and counts the clicks that get through to
            // it.
            GameManager.instance.windowsGUI.Plain("window", Color.White, default, (1280, 800)).OnTap(() => clicks++);
        }

        Pass(0.2);
        Mouse.TapAt(place);
        // The second click, 0.2 seconds after the first, must reach neither the floor nor the
        // button: there is no "moving", and clicks is still 0.
        Assert.Equal(("actionOnPlayer", 0), (Commands(), clicks));
        // Now 0.7 seconds have passed since the choice, and a click counts again: the button gets
        // it if there is one, else the player walks.
        Pass(0.5);
        Mouse.TapAt(place);
        Assert.Equal(hasOpenedWindow ? ("", 1) : ("moving", 0), (Commands(), clicks));
    }

    /// <summary>
    /// Nothing of a ring lies outside the window, in whichever corner its avatar stands. When that one leaves, the ring goes, too.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    public void Rings_stay_in_the_window_as_long_as_their_avatar(int right, int top)
    {
        Camera camera = GameManager.instance.mainCamera;
        Tap(Me.Object);
        // The camera moves only after the ring has opened, so the ring has to follow the view and
        // not just be placed well once.
        LookAt(0.1f);
        Pass(2.5);
        (var from, var to) = camera.View;
        // An icon's position is taken as its lower corner, so 0.5 is added for the check against
        // the far edges.
        Assert.All(World.Find("menu")!.Children, icon => Assert.True(
            icon.Position.X > from.X && icon.Position.Y > from.Y && icon.Position.X + 0.5f < to.X && icon.Position.Y + 0.5f < to.Y));

        // A negative distance puts the avatar 1.5 outside the corner.
        LookAt(-1.5f);
        Pass(0.1);
        Assert.Null(World.Find("menu"));

        void LookAt(float inside)
        {
            (var from, var to) = camera.View;
            var corner = new Vector2(right == 1 ? to.X - inside : from.X + inside, top == 1 ? to.Y - inside : from.Y + inside);
            // The camera moves by the way from the corner point to the avatar. With a left edge at
            // 0, inside at 0.1 and the avatar at 5, it moves by 4.9, and the avatar is 0.1 from
            // the new edge.
            camera.Object.Position += new Vector3(Me.Object.Position.AsVector2() - corner, 0);
        }
    }

    /// <summary>Beside the edge a ring moves away from its avatar only where the display would cover an icon.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rings_stand_around_their_avatar_near_the_edge_too(bool isCovered)
    {
        Camera camera = GameManager.instance.mainCamera;
        (var from, var to) = camera.View;
        // Puts the avatar 1.6 from the left edge at half height. The avatar's own Z is subtracted
        // again, so the camera keeps its depth.
        camera.Object.Position += Me.Object.Position - new Vector3(from + new Vector2(1.6f, (to.Y - from.Y) / 2), Me.Object.Position.Z);
        if (isCovered)
        {
            GameManager.instance.gui.Plain("cover", Color.White, default, (60, 2000));
        }

        Tap(Me.Object);
        Pass(0.2);
        Vector3 place = World.Find("menu")!.Position;
        // Covered, the ring must stand more than 0.1 to the right of its avatar; uncovered, it
        // must not.
        Assert.Equal(isCovered, place.X > Me.Object.Position.X + 0.1f);

        // A window that opens over everything is no reason to move.
        GameManager.instance.windowsGUI.Plain("window", Color.White, default, (1280, 800));
        Pass(0.2);
        Assert.Equal(place, World.Find("menu")!.Position);
    }

    /// <summary>
    /// Needs an open ring and fails without one. Thus "" means a ring with no icons, and a closed
    /// ring is checked with World.Find.
    /// </summary>
    private static string Icons() => string.Join(' ', World.Find("menu")!.Children.Select(icon => icon.Name));

    /// <summary>
    /// The icon must be on the page that is shown; others are not found until iconNext has been
    /// chosen.
    /// </summary>
    private void Choose(string icon) => Tap(World.Find("menu")!.Find(icon)!);

    /// <summary>
    /// Goes straight to the tap handling, past the mouse. Only the double click test uses
    /// Mouse.TapAt, since there it matters what lies under the pointer.
    /// </summary>
    private void Tap(SceneObject thing) => Actions.Tap(thing);
}
