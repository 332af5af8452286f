/*
 * Plays through what happens when players use furniture: walking there, the movement, the commands
 * sent, the needs and skills gained, and the end of it. Most tests call Furnish and Use, let time
 * pass and compare Commands with the state of the player. Actions keeps the running actions in
 * pools: actionsIDPool by player and busyActionsIDPool by the place taken, and several tests check
 * that both are empty again afterwards. Commands empties what it reads, so the order of these
 * calls decides which commands a comparison sees.
 */
using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Acting;

/// <summary>
/// Player "7" is the one at this screen and sends commands and gains needs; "8" is seen from
/// outside. Times are tested from both sides, shortly before and shortly after the end.
/// </summary>
public sealed class FurnitureTests : ActionTest
{
    [Fact]
    public void Reading_is_told_takes_its_time_and_does_the_reader_good()
    {
        Furnish("Bookcase", 30, 40);
        Actions.setActionOnFurniture("7", "Bookcase", 31, 42);
        // x and y are the cell that was tapped, destX and destY the one where the reader will
        // stand: (33, 41) for a bookcase at (30, 40). The message goes out before the walk.
        Assert.Equal(
            """{"command":"actionOnFurniture","actionType":"actionOnFurniture","actionID":"Bookcase","x":31,"y":42"""
            + ""","destX":33,"destY":41,"orientation":"-1","locationID":"7","locationName":"Home","locationType":"room","remember":"n"}""",
            Assert.Single(TakeSent()));
        Arrive("7");
        Assert.Equal(((33, 41), "reading", -1, true),
            (Cell("7"), Me.animState, Engine.getIsoParameters("7")!.orientation, Actions.inAction("7")));
        // At 4.8 seconds nothing may have come, at 5.3 everything must have, so the reading ends
        // in between. Both needs rise from 10 to 12.
        Pass(4.8);
        Assert.Equal("", Commands());
        Pass(0.5);
        Assert.Equal("setNeed:talk=12 setNeed:game=12 cancelAction", Commands());
        Assert.Equal(("stay", false, 0), (Me.animState, Actions.inAction("7"), Actions.busyActionsIDPool.Count));
    }

    [Theory]
    [InlineData("Sink", 2, "setNeed:soap=12 cancelAction")]
    [InlineData("KitchenSink", 2, "setNeed:soap=12 cancelAction")]
    [InlineData("Shower", 4, "setNeed:soap=14 cancelAction")]
    [InlineData("Bollard", 4, "tryUpSkill cancelAction")]
    public void What_furniture_is_good_for_comes_when_its_time_is_over(string kind, double seconds, string commands)
    {
        State["currentProfessionUnity"] = "cook";
        State["skillsUnity"] = Json.Parse("""{"cook":{"cleaning":3}}""");
        Furnish(kind, 30, 40);
        Use("7", kind);
        // Throws away the message that announced the action, so that only its results are
        // compared.
        Commands();
        // The result must fall within 0.3 seconds of the given time: for a shower of 4 seconds
        // between 3.7 and 4.3.
        Pass(seconds - 0.3);
        Assert.Equal("", Commands());
        Pass(0.6);
        Assert.Equal(commands, Commands());
    }

    [Fact]
    public void Cooks_eat_what_they_have_cooked()
    {
        // The pan's picture has to be there before the stove is put up; the test below shows that
        // cooking goes on without it.
        Sheet("Pan", ("Pan.png", 30, 30));
        Downloaded("PanTexture", "Pan1.crn");
        Downloaded("PanXml", "Pan1.xml");
        State["currentProfessionUnity"] = "cook";
        State["skillsUnity"] = Json.Parse("""{"cook":{"cookery":3}}""");
        Drawable pan = Furnish("Stove", 30, 40).spriteRendererDict["Pan"];
        Assert.False(pan.Enabled);
        Use("7", "Stove");
        Assert.Equal(("cooking", true, 0), (Me.animState, pan.Enabled, Me.clothes.Count));
        // Cooking gives way to eating by itself after about 3 seconds, with fork and bowl worn
        // like clothes. No result is sent at this point.
        Pass(3.2);
        Assert.Equal(("eat", "Fork Ramen"), (Me.animState, string.Join(' ', Me.clothes.Keys.Order())));
        Assert.Equal("actionOnFurniture", Commands());
        Pass(6.5);
        // Skill and need come together at the end of the meal, and then the action is ended. Pan
        // and fork must be gone too.
        Assert.Equal("tryUpSkill setNeed:food=14 cancelAction", Commands());
        Assert.Equal(("stay", false, 0), (Me.animState, pan.Enabled, Me.clothes.Count));
    }

    /// <summary>
    /// The guest's washing is shown, but the player's needs stay at 10 and no command is sent: the
    /// guest's own screen takes care of that.
    /// </summary>
    [Fact]
    public void What_others_do_is_seen_and_changes_nothing_else()
    {
        FurnitureController sink = Furnish("Sink", 30, 40);
        Use("8", sink.isoID);
        Assert.Equal(("emptyAction", true), (Guest.animState, Actions.inAction("8")));
        Pass(2.5);
        Assert.Equal(("stay", "food10 talk10 soap10 game10", ""), (Guest.animState, Needs(), Commands()));
    }

    [Fact]
    public void Who_comes_first_gets_the_seat()
    {
        Furnish("Chair", 45, 45);
        Actions.setActionOnFurniture("7", "Chair", 45, 45);
        Actions.setActionOnFurniture("8", "Chair", 45, 45);
        // Both walk during these frames, so the order of the two calls decides nothing. The guest
        // at (50, 50) has the shorter way to the seat's cell (48, 46).
        Arrive("7");
        Arrive("8");
        Pass(1);
        Assert.Equal(("stay", "sitBreathe"), (Me.animState, Guest.animState));
        // A taken place is kept under its cell and the piece's ID, with the player as the value.
        Assert.Equal("48_46_Chair 8", string.Join(' ', Actions.busyActionsIDPool.Select(busy => $"{busy.Key} {busy.Value}")));
        Assert.False(Actions.actionsIDPool.ContainsKey("7"));
    }

    [Fact]
    public void Nobody_makes_music_on_an_empty_stomach()
    {
        Furnish("Guitar", 30, 40);
        State["needs"]["food"] = 0;
        Actions.setActionOnFurniture("7", "Guitar", 0, 0);
        // The refusal comes before anything is stored or sent; the player just says why.
        Assert.Equal((0, ""), (Actions.actionsIDPool.Count, Commands()));
        Assert.Contains(Me.Object.GetAll<WorldText>(), part => part.Text == "I'm too hungry");
    }

    [Fact]
    public void What_the_player_has_ended_does_not_go_on_in_the_next_room()
    {
        Furnish("Chair", 45, 45);
        Furnish("Armchair", 30, 40);
        // Actions as the room's data remembers them. Cancelling must remove the player's own
        // entry, while the guest's stays as the server gave it.
        State["locationData"]["action"] = Json.Parse("""{"7":{"actionID":"Chair"},"8":{"actionID":"Armchair"}}""");
        Use("7", "Chair");
        Use("8", "Armchair");
        Actions.cancelAction("7");
        Actions.cancelAction("8");
        Assert.Equal(["8"], State["locationData"]["action"].Names);
    }

    [Fact]
    public void Whoever_walks_away_or_leaves_lets_go_of_everything()
    {
        FurnitureController fridge = Furnish("Fridge", 30, 40);
        Furnish("Bookcase", 30, 50);
        Use("8", "Fridge");
        Pass(0.5);
        Assert.True(IsOpen());

        // Somebody else helps themselves from the other side.
        Actions.actionsIDPool["7"] = new ActionRecord
        {
            actionID = "side", playerID = "7", furnitureID = "Fridge", isoName = "Fridge1", isoTag = "Fridge", destPlayerOrientation = 1,
            IsInUse = true,
        };
        Actions.cancelAction("8");
        Assert.True(IsOpen());
        Actions.cancelAction("7");
        Assert.Equal((false, "stay"), (IsOpen(), Guest.animState));
        Assert.DoesNotContain("Ramen", Guest.clothes.Keys);

        // What is left of the meal doesn't end the reading.
        Use("8", "Bookcase");
        Pass(3);
        Assert.Equal(("reading", true), (Guest.animState, Actions.inAction("8")));
        People.deleteUser("8");
        Assert.Equal((0, 0), (Actions.busyActionsIDPool.Count, Actions.inActionIDPool.Count));

        // The door is two pictures that take turns, so both are checked.
        bool IsOpen() => fridge.spriteRendererDict["Fridge_part0.png"].Enabled && !fridge.spriteRendererDict["Fridge.png"].Enabled;
    }

    [Fact]
    public void Sleepers_get_up_when_their_bed_goes()
    {
        FurnitureController bed = Furnish("Bed", 30, 40);
        Use("7", "Bed");
        // A sleeper's own figure is hidden, as the bed shows one of its own. Getting up must bring
        // it back.
        Assert.False(Me.Object.ActiveSelf);
        foreach (string sleeper in Actions.associatedFurnitureIDPool[bed.isoID])
        {
            Actions.cancelAction(sleeper);
        }

        // The bed goes after its sleepers were cancelled, the dumbbells below while they are still
        // in use. In the second case the action must nevertheless come to an end, and a minute is
        // ample time for it.
        Engine.destroyFurnitureIso("Bed");
        Assert.True(Me.Object.ActiveSelf);
        Furnish("Dumbbells", 30, 40);
        Use("7", "Dumbbells");
        Engine.destroyFurnitureIso("Dumbbells");
        Pass(60);
        Assert.False(Actions.inAction("7"));
    }

    [Fact]
    public void Whoever_changes_clothes_or_drinks_in_bed_is_seen_so_there_and_gets_up_so()
    {
        State["locationData"]["look"] = Json.Parse("""{"8":"{}"}""");
        Guest.applyEffect("C_Increase", 600);
        FurnitureController bed = Furnish("Bed", 30, 40);
        Use("8", "Bed");
        Assert.False(Guest.Object.ActiveSelf);
        // The figure in the bed is a player of its own. Effects and clothes that arrive while the
        // guest is hidden must reach it, and must be on the guest after getting up.
        Player sleeper = bed.spriteRendererDict["player"].Object.Get<Player>()!;
        Assert.Equal("C_Increase", sleeper.effect);
        // The time left is handed over rather than started again, with one second of leeway.
        Assert.InRange(sleeper.timeEffect, Guest.timeEffect, Guest.timeEffect + 1);
        Multiplayer("""{"command":"newPlayerLook","userID":"8","look":"{\"Hat\":[\"Hat1\",\"0\"]}"}""");
        Pass(1);

        // So it is with potions.
        AnswerMultiplayer("""{"command":"successDeleteUserEffect","userID":"8","effect":"C_Increase"}""");
        Assert.Equal("", sleeper.effect);
        AnswerMultiplayer("""{"command":"successEffectOnUser","userID":"8","effect":"C_Decrease","effectTime":600}""");
        Pass(0.1);
        Assert.Equal(("C_Decrease", "sleepInBed"), (sleeper.effect, sleeper.animState));
        Actions.cancelAction("8");
        Pass(1);
        // Both changes were made in bed: the second potion has replaced the first, and the hat is
        // on.
        Assert.Equal(("C_Decrease", "Hat"), (Guest.effect, string.Join(' ', Guest.clothes.Keys)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void In_a_rearranged_room_only_those_get_up_whose_piece_is_gone(bool isLampLate)
    {
        Item("Bed", "Bed1", 3, 3, 0);
        Item("Chair", "Chair1", 3, 3);
        Json room = RoomEntry.EmptyRoom();
        new RoomEntry("Bed1", "Bed", "Bed", 30, 40).AddTo(room);
        new RoomEntry("Lamp1", "Lamp", "Lamp", 20, 20).AddTo(room);
        // The room before is the room after plus a chair, so the chair is the one piece that
        // disappears.
        Json before = room.Clone();
        new RoomEntry("Chair1", "Chair", "Chair", 45, 45).AddTo(before);
        // In the late case the lamp isn't known on the first loading and arrives with the renewal.
        // Neither may disturb the sleeper.
        if (!isLampLate)
        {
            Item("Lamp", "Lamp1", 3, 3);
        }

        Run(Rooms.loadRoom(before));
        Use("7", "Chair");
        Use("8", "Bed");
        Assert.Equal(("sitBreathe", false), (Me.animState, Guest.Object.ActiveSelf));

        Item("Lamp", "Lamp1", 3, 3);
        // Renewing must keep the bed that stays: its user remains in the pool and the figure in it
        // still exists. Clearing the room and loading it again would wake everybody.
        Run(Rooms.Renew(room));
        Assert.Equal(["8"], Actions.actionsIDPool.Keys);
        Assert.Equal("stay", Me.animState);
        Assert.True(Engine.getFurnitureController("Bed")!.spriteRendererDict["player"].Object.Get<Player>().Exists());
        Assert.Equal(["Bed", "Lamp"], Engine.getIsoParemetersList().Select(p => p.isoID).Except(["7", "8"]));
    }

    [Fact]
    public void An_angler_has_a_rod_also_in_new_clothes()
    {
        State["locationData"]["look"] = Json.Parse("""{"8":"{}"}""");
        Furnish("FishingPlace", 30, 40);
        Use("7", "FishingPlace");
        // No fishing rod has been put into State here, so the player's action is announced and
        // ended at once.
        Assert.Equal(("actionOnFurniture cancelAction", "stay", false), (Commands(), Me.animState, Me.clothes.ContainsKey("InHandGames")));

        Use("8", "FishingPlace");
        Multiplayer("""{"command":"newPlayerLook","userID":"8","look":"{\"Hat\":[\"Hat1\",\"0\"]}"}""");
        Pass(1);
        // A new look replaces the clothes, but what the action has put into the hand must be kept.
        // It goes when the action ends, and the hat stays.
        Assert.Equal(["Hat", "InHandGames"], Guest.clothes.Keys.Order());
        Actions.cancelAction("8");
        Assert.Equal(["Hat"], Guest.clothes.Keys);
    }

    [Fact]
    public void An_angler_casts_again_from_the_same_seat()
    {
        State["fishing"] = Json.Parse("""{"rods":["FishingRod1"],"baits":{}}""");
        Furnish("FishingPlace", 30, 40);
        Use("7", "FishingPlace");
        Assert.Equal("n", Sent[0]["remember"].Text);
        Assert.NotNull(Opened<FishingGame>());
        Opened<FishingGame>()!.close();
        // A moment passes between closing the window and the second cast, with the player still on
        // the seat.
        Pass(0.1);
        Actions.setActionOnFurniture("7", "FishingPlace", 0, 0);
        Assert.NotNull(Opened<FishingGame>());
        // Nothing has emptied Sent since the first cast, so this single command covers both:
        // casting again from the same seat isn't announced again.
        Assert.Equal("actionOnFurniture", Commands());
    }

    /// <summary>
    /// Zero is the limit: with 1 point of food the guitar can be played again, and sitting down is
    /// possible even with none.
    /// </summary>
    [Theory]
    [InlineData("Guitar", 0, false)]
    [InlineData("Chair", 0, true)]
    [InlineData("Guitar", 1, true)]
    public void Hungry_players_don_t_exert_themselves(string kind, int food, bool goes)
    {
        Furnish(kind, 30, 40);
        State["needs"]["food"] = food;
        Actions.setActionOnFurniture("7", kind, 0, 0);
        Assert.Equal(goes, Actions.actionsIDPool.ContainsKey("7"));
    }

    [Fact]
    public void Where_no_way_leads_nothing_begins()
    {
        Furnish("Chair", 10, 10);
        // Blocks the column x = 20 between the player at (40, 40) and the chair at (10, 10).
        Engine.setWalkableRange(20, 0, 20, 83, false);
        Actions.setActionOnFurniture("7", "Chair", 10, 10);
        Assert.Equal(("cancelAction", 0), (Commands(), Actions.actionsIDPool.Count));
        // An unknown ID leaves no record behind either.
        Actions.setActionOnFurniture("8", "nothing", 10, 10);
        Assert.Empty(Actions.actionsIDPool);
    }

    [Theory]
    [InlineData("7", true)]
    [InlineData("8", false)]
    public void A_chair_pushed_up_to_the_table_is_out_of_reach_and_the_player_says_so(string playerID, bool says)
    {
        Furnish("Chair", 45, 45);
        // The seat is entered from (48, 46), and the table stands there. The action is dropped
        // without a command, and only the player's own refusal is spoken.
        Furnish("Full_Table", 48, 44);
        Actions.setActionOnFurniture(playerID, "Chair", 46, 46);
        Assert.Equal(("", 0), (Commands(), Actions.actionsIDPool.Count));
        Assert.Equal(says, Me.Object.Find("chatAbove") is { IsActive: true });
    }

    /// <summary>
    /// The movement follows the skill in creation: 7 is still medium, 8 is already hard.
    /// </summary>
    [Theory]
    [InlineData(3, "guitarLow")]
    [InlineData(7, "guitarMedium")]
    [InlineData(8, "guitarHard")]
    public void Practice_can_be_seen(int skill, string movement)
    {
        State["currentProfessionUnity"] = "musician";
        State["skillsUnity"] = new Json { { "musician", new Json { { "creation", skill } } } };
        Furnish("Guitar", 30, 40);
        Use("7", "Guitar");
        Assert.Equal(movement, Me.animState);
    }

    [Fact]
    public void Musicians_play_on_until_they_walk_away()
    {
        Furnish("Drums", 30, 40);
        State["currentProfessionUnity"] = "musician";
        State["skillsUnity"] = Json.Parse("""{"musician":{"creation":4}}""");
        Use("7", "Drums");
        // For musicians the gain comes at the beginning, since their playing has no end of its
        // own.
        Assert.Equal("actionOnFurniture setNeed:game=14 tryUpSkill", Commands());
        Pass(20);
        // After 20 seconds the movement goes on although no action is counted as running. The next
        // gesture has to end it, which is why cancelAction is sent first and the sticks disappear.
        Assert.Equal(("drums", false), (Me.animState, Actions.inAction("7")));
        Assert.Contains("DrumSticks", Me.clothes.Keys);
        Actions.setActionOnPlayer("7", "laught");
        Assert.DoesNotContain("DrumSticks", Me.clothes.Keys);
        Assert.Equal(("laught", "cancelAction actionOnPlayer"), (Me.animState, Commands()));
    }

    /// <summary>All lanes begin at one cell. Two who have set out at once both ride, each first on their own screen.</summary>
    [Theory]
    [InlineData("AquaParkSlide1_1", 226, 257)]
    [InlineData("AquaParkSlide1_2", 226, 266)]
    public void Who_comes_to_the_lanes_stops_nobody_on_them(string second, int x, int y)
    {
        // The lanes lie beyond the usual grid, so it is enlarged first and then made walkable.
        Engine.SetGrid(300, 300);
        Engine.setWalkableRange(0, 0, 299, 299, true);
        Walker("AquaParkSlide1_1", 155, 257, "SpecialActionLocation");
        Walker("AquaParkSlide1_2", 155, 267, "SpecialActionLocation");
        // The guest sets out first but is 6 cells further away, so the player is on the start when
        // the guest gets there. In one case they take different lanes, in the other the same one.
        Engine.setPositionPoint("7", 165, 234, 0);
        Engine.setPositionPoint("8", 165, 228, 0);
        Actions.setActionOnFurniture("8", second, 0, 0);
        Actions.setActionOnFurniture("7", "AquaParkSlide1_2", 0, 0);
        Pass(20);
        Assert.Equal(((226, 266), (x, y), 0), (Cell("7"), Cell("8"), Actions.busyActionsIDPool.Count));
    }

    [Theory]
    [InlineData("Guitar", "tryUpSkill setNeed:game=12 tryUpSkill")]
    [InlineData("Dumbbells", "tryUpSkill")]
    [InlineData("Fridge", "setNeed:food=12")]
    [InlineData("Stove", "setNeed:food=14")]
    public void Without_the_pictures_of_its_things_an_action_goes_on(string kind, string commands)
    {
        State["currentProfessionUnity"] = "cook";
        State["skillsUnity"] = Json.Parse("""{"cook":{"power":3,"creation":3}}""");
        Furnish(kind, 30, 40);
        Use("7", kind);
        Assert.True(Actions.inAction("7"));
        // Long enough for the stove, which takes longest with cooking and eating. It tries no
        // skill here, because the cook has no cookery among the skills.
        Pass(9.5);
        Assert.Equal((false, $"actionOnFurniture {commands} cancelAction"), (Actions.inAction("7"), Commands()));
    }

    /// <summary>The wait that is shown from then on looked like the time that the practice would take.</summary>
    [Theory]
    [InlineData(600, "SkillHasGrown\nNextPractice")]
    [InlineData(0, "SkillHasGrown")]
    public void A_skill_that_has_grown_is_told_with_the_wait(int wait, string told)
    {
        State["currentProfessionUnity"] = "cook";
        State["skillsUnity"] = Json.Parse("""{"cook":{"power":3,"creation":3}}""");
        // A wait of 0 gives a time that has already come, so the second line of the message must
        // be missing.
        long until = GameManager.instance.m_time + wait;
        Answer($$$"""{"command":"successfullyUppedSkill","skillsUnity":{"cook":{"power":4,"creation":3}},"skillsTimestamp":{{{until}}} }""");
        Assert.Equal([told], Told);
    }

    /// <summary>The whole large slide takes about 7.9 seconds; each lane's first part is as fast as its last.</summary>
    [Theory]
    [InlineData("AquaParkSlide2", 7.9, 278, 277, -1)]
    [InlineData("AquaParkSlide1_3", 2.7, 226, 275, 1)]
    public void Slides_carry_people_down(string slide, double seconds, int x, int y, int facing)
    {
        Engine.SetGrid(300, 300);
        Engine.setWalkableRange(0, 0, 299, 299, true);
        Walker(slide, 160, 230, "SpecialActionLocation");
        // The rider is put at the top of the slide, so the measured time holds no walk.
        GridPoint top = slide.EndsWith('2') ? new(227, 237) : new(165, 235);
        Engine.setPositionPoint("7", top.X, top.Y, 0);
        // The camera gets wide borders and starts on the rider, so that only its following is
        // tested.
        GameManager.instance.MoveCamera!.setBorder(-100000, -100000, 100000, 100000);
        GameManager.instance.mainCamera.Object.Position = Engine.getIsoObject("7")!.Position with { Z = -100 };
        Actions.setActionOnFurniture("7", slide, 0, 0);
        // The cell at the bottom is sent at the start of the ride, before the rider gets there.
        Assert.Equal(("setPosition", x, y, facing),
            (Sent[0]["command"].Text, Sent[0]["x"].Int, Sent[0]["y"].Int, Sent[0]["orientation"].Int));
        // Still riding 0.4 seconds before the given time, and done 0.4 seconds after it.
        Pass(seconds - 0.4);
        Assert.True(Actions.inAction("7"));

        // The view goes along: the slide leads far out of it.
        (Vector2 low, Vector2 high) = GameManager.instance.mainCamera.View;
        Vector2 rider = Engine.getIsoObject("7")!.Position.AsVector2();
        // Clamping leaves the rider's position unchanged only if it lies inside the view, at least
        // one unit from its edge.
        Assert.Equal(rider, Vector2.Clamp(rider, low + Vector2.One, high - Vector2.One));
        Pass(0.8);
        Assert.False(Actions.inAction("7"));
        // Nothing left over from the ride may move the player afterwards.
        Pass(10);
        Assert.Equal((x, y), Cell("7"));
    }
}
