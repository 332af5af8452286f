/*
 * Plays out what two or more people do with each other: gestures, talks, seats, snowballs and
 * valentines, begun here or told by another client. The player is "7" at 40, 40 and the guest "8"
 * at 50, 50; others join with Come. An action is entered in Actions.actionsIDPool under the id of
 * whoever does it, and busyActionsIDPool holds what is taken. Arrive ends the walk, Pass lets the
 * gesture run, and Commands() gives the commands sent since it was last called. Many tests
 * therefore call it once just to drop the earlier ones.
 */
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Acting;

public sealed class PeopleTests : ActionTest
{
    [Theory]
    [InlineData("hug", "hug", "hug", 1.1)]
    [InlineData("handshake", "handshakeOne", "handshakeTwo", 2.1)]
    [InlineData("push", "push", "pushed", 1.1)]
    [InlineData("kiss", "kiss", "kissed", 1.1)]
    public void Gestures_are_made_together_and_end_for_both(string gesture, string mine, string theirs, double seconds)
    {
        Actions.setActionOnOtherPlayer("7", "8", gesture);
        // The message goes out when the walk begins and not at arrival, so the others can start it
        // as well.
        Assert.Equal("actionOnOtherPlayer", Commands());
        Arrive("7");
        Assert.Equal((mine, theirs), (Me.animState, Guest.animState));
        // The time is just over the length of the gesture: 2.1 seconds for the handshake and 1.1
        // for the others.
        Pass(seconds);
        // One cancelAction ends it for both.
        Assert.Equal(("stay", "stay", "cancelAction"), (Me.animState, Guest.animState, Commands()));
    }

    [Theory]
    [InlineData("", "", "setNeed:talk=14 cancelAction", "You need be friends to enhance your relationship")]
    [InlineData("8", "", "upRelationships setNeed:talk=14 cancelAction", "Continue the conversation to enhance your relationship")]
    [InlineData("8", "4.5", "upRelationships setNeed:talk=14 cancelAction", "Continue the conversation to enhance your relationship")]
    [InlineData("8", "5", "setNeed:talk=14 cancelAction", "")]
    public void Talking_brings_friends_closer(string friends, string level, string commands, string told)
    {
        // The two empty strings mean no friend and no level yet. The level is stored as text, such
        // as "4.5".
        State["friendsList"] = friends.Length > 0 ? new Json { { friends, "" } } : Json.Object();
        State["relationships"] = level.Length > 0 ? new Json { { "8", level } } : Json.Object();
        Actions.setActionOnOtherPlayer("7", "8", "talking");
        Arrive("7");
        // Drops the message of the start, so that only those of the end are compared.
        Commands();
        // A talk is over by now. The need is met in every row, but the relationship rises only
        // with a friend and below 5: 4.5 still sends upRelationships, while 5 sends and says
        // nothing of it.
        Pass(5.2);
        Assert.Equal((commands, told), (Commands(), string.Concat(Told)));
    }

    /// <summary>The other client may say a moment earlier that the talk is over. It is also the one that counts it for friends.</summary>
    [Theory]
    [InlineData(4.8, "setNeed:talk=14")]
    [InlineData(2, "")]
    public void Who_is_talked_to_enjoys_it_too_unless_it_was_broken_off(double seconds, string commands)
    {
        State["friendsList"] = Json.Parse("""{"8":""}""");
        Actions.setActionOnOtherPlayer("8", "7", "talking");
        Arrive("8");
        Pass(seconds);
        // Stands for the end told by the other client. After 4.8 seconds the talk counts as
        // finished and the need is met; after 2 it counts as broken off.
        Actions.cancelAction("8");
        Assert.Equal(("stay", "stay"), (Me.animState, Guest.animState));
        // Both rows end 5.3 seconds after the arrival, past the natural end, so a reward that came
        // late would be noticed.
        Pass(5.3 - seconds);
        // There is no upRelationships even though "8" is a friend.
        Assert.Equal(commands, Commands());
        Assert.Empty(Told);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_talks_on_with_somebody_who_has_left(bool isGone)
    {
        Actions.setActionOnOtherPlayer("7", "8", "talking");
        Arrive("7");
        Pass(1);
        Assert.Equal("talking", Me.animState);
        if (isGone)
        {
            People.deleteUser("8");
        }
        else
        {
            Moving.instance!.moveToPoint("8", 60, 60);
            // The talk ends once the guest is seen walking, which takes a moment; after deleteUser
            // it is over at once.
            Pass(0.2);
        }

        Assert.Equal(("stay", 0, false), (Me.animState, Actions.busyActionsIDPool.Count, Actions.inAction("7")));
        // The rest of the talk's time passes, to show that its end no longer comes: neither
        // upRelationships nor setNeed follows the cancelAction.
        Pass(5);
        Assert.Equal("actionOnOtherPlayer cancelAction", Commands());
    }

    [Fact]
    public void Who_is_approached_stops_what_they_were_doing()
    {
        Furnish("Chair", 50, 46);
        Use("8", "Chair");
        Pass(1);
        Actions.setActionOnOtherPlayer("7", "8", "talking");
        Arrive("7");
        // The guest's entry for the chair is gone. The talk is held under "7" alone, who began it,
        // although both play the animation.
        Assert.Equal(("talking", "7"), (Guest.animState, string.Join(' ', Actions.actionsIDPool.Keys)));
    }

    [Fact]
    public void Who_is_hugged_from_behind_turns_round()
    {
        // The chair is in the way of the usual place in front of the guest, so the player comes
        // from the other side.
        Furnish("Chair", 53, 46);
        Actions.setActionOnOtherPlayer("7", "8", "hug");
        Arrive("7");
        // Coming from the front the player would look along -1. Here it is 1, and the guest has
        // turned to -1 to face them.
        Assert.Equal((1, -1, "hug"),
            (Engine.getIsoParameters("7")!.orientation, Engine.getIsoParameters("8")!.orientation, Guest.animState));
    }

    [Theory]
    [InlineData(40, "room", "actionOnPlayer")]
    [InlineData(60, "room", "setPosition actionOnPlayer")]
    [InlineData(60, "job", "actionOnPlayer")]
    public void An_emote_that_breaks_off_a_walk_tells_where(int goal, string place, string commands)
    {
        State["locationType"] = place;
        // The stored position is where the walk was to end. With 40 it is where the player stands,
        // and there is nothing to correct; with 60 the others would see them there, so setPosition
        // goes first. At a "job" it is not sent.
        State["locationData"]["position"]["7"] = new Json { { "x", goal }, { "y", 40 } };
        Actions.setActionOnPlayer("7", "sleep");
        Assert.Equal(commands, Commands());
    }

    /// <summary>Else those who come later would see it still.</summary>
    [Fact]
    public void An_emote_that_somebody_ends_with_a_hug_is_told_to_be_over()
    {
        Actions.setActionOnPlayer("7", "sleep");
        // The spot comes from the other's client: 4 more in x and 3 less in y than the player's
        // 40, 40, looking along -1.
        Actions.setActionOnOtherPlayer("8", "7", "hug", (new GridPoint(44, 37), -1));
        Arrive("8");
        Assert.Equal("hug", Me.animState);
        Commands();
        Pass(2);
        // The hug is the guest's and needs no message from here. The cancelAction ends the
        // player's own sleep, which the hug had replaced.
        Assert.Equal(("stay", "cancelAction"), (Me.animState, Commands()));
    }

    [Fact]
    public void Others_dance_where_their_own_client_has_them_and_until_it_says_so()
    {
        AnswerMultiplayer("""{"command":"actionOnPlayer","id":"8","animation":"danceMaid","x":55,"y":52,"orientation":-1}""");
        Frame.Step(0.01);
        // The guest is put on the cell from the message without walking there.
        Assert.Equal(("danceMaid", (55, 52), -1), (Guest.animState, Cell("8"), Engine.getIsoParameters("8")!.orientation));
        // The stored position follows the message, too, with its numbers as text.
        Assert.Equal("""{"x":"55","y":"52","orientation":"-1"}""", State["locationData"]["position"]["8"].Write());
        AnswerMultiplayer("""{"command":"cancelAction","playerID":"8"}""");
        AnswerMultiplayer("""{"command":"setPosition","id":"8","x":55,"y":52,"orientation":1}""");
        Frame.Step(0.01);
        // The dance has no end of its own here: cancelAction stops it, and the setPosition behind
        // it turns the guest to 1.
        Assert.Equal(("stay", 1), (Guest.animState, Engine.getIsoParameters("8")!.orientation));
    }

    [Fact]
    public void Others_are_seen_walking_and_sitting_down()
    {
        Furnish("Chair", 60, 52);
        // The path is JSON inside a string, its steps keyed by number from "0".
        AnswerMultiplayer("""
            {"command":"moving","id":"8","positionData":{"x":52,"y":50,"orientation":1},"path":"{\"0\":[51,50],\"1\":[52,50]}"}
            """);
        Pass(1);
        Assert.Equal((52, 50), Cell("8"));
        AnswerMultiplayer("""{"command":"actionOnFurniture","id":"8","actionID":"Chair","x":60,"y":52,"orientation":1}""");
        // The message is handled with the next frame; only then is there a walk for Arrive to end.
        Frame.Step(0.01);
        Arrive("8");
        Pass(1);
        Assert.Equal("sitBreathe", Guest.animState);
    }

    /// <summary>Neither who is busy with somebody, nor with somebody who is busy.</summary>
    [Fact]
    public void One_thing_is_done_at_a_time()
    {
        Come("9", 30, 50);
        Actions.setActionOnOtherPlayer("7", "8", "talking");
        Arrive("7");
        Commands();
        Actions.setActionOnOtherPlayer("7", "9", "hug");
        // The hug with "9" is dropped without a message, and the talk with "8" stays as it is.
        Assert.Equal(("", "8", "talking"), (Commands(), Actions.actionsIDPool["7"].guestID, Me.animState));
        Actions.cancelAction("7");
        Commands();
        Actions.setActionOnOtherPlayer("9", "8", "talking");
        Arrive("9");
        Actions.setActionOnOtherPlayer("7", "8", "hug");
        // Now the player is free, but the guest is busy, although only as the one who is talked
        // to. No entry may be left behind, or the player would count as busy.
        Assert.Equal(("", false), (Commands(), Actions.actionsIDPool.ContainsKey("7")));
    }

    /// <summary>Such as a ride that had begun before the player came.</summary>
    [Fact]
    public void Who_ends_what_was_not_seen_here_goes_where_it_led()
    {
        // No action is known for the guest, so the stored position is the only hint of where they
        // are.
        State["locationData"]["position"]["8"] = new Json { { "x", 60 }, { "y", 52 }, { "orientation", 1 } };
        AnswerMultiplayer("""{"command":"cancelAction","playerID":"8"}""");
        Pass(4);
        Assert.Equal((60, 52), Cell("8"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Others_get_up_when_they_say_so(bool isOnTheWay)
    {
        Furnish("Chair", 50, 46);
        Actions.setActionOnFurniture("8", "Chair", 0, 0);
        if (!isOnTheWay)
        {
            // Without this the guest is still walking to the chair, and the walk has to be given
            // up as cleanly as the seat.
            Arrive("8");
        }

        AnswerMultiplayer("""{"command":"cancelAction","playerID":"8"}""");
        Pass(2);
        // The chair must be free again as well, or nobody could sit down there later.
        Assert.Equal(("stay", 0, 0), (Guest.animState, Actions.actionsIDPool.Count, Actions.busyActionsIDPool.Count));
    }

    [Fact]
    public void Before_the_room_is_rearranged_everybody_stops()
    {
        Furnish("Chair", 50, 54);
        Use("8", "Chair");
        // One sits and the other is still on their way, so both kinds of entry have to be cleared.
        Actions.setActionOnOtherPlayer("7", "8", "hug");
        Assert.True(Actions.EndAll());
        Assert.Empty(Actions.actionsIDPool);
    }

    [Theory]
    [InlineData("hug", 0)]
    [InlineData("scare", 1)]
    public void Nobody_comes_close_unwashed(string gesture, int told)
    {
        // With soap at 0 the hug is refused before any message, and the player says why. The
        // snowball is thrown from afar and goes out.
        State["needs"]["soap"] = 0;
        Actions.setActionOnOtherPlayer("7", "8", gesture);
        Assert.Equal((told, told == 0), (Sent.Count(message => message["command"].Text == "actionOnOtherPlayer"), Says("I need to wash")));
    }

    /// <summary>One who sits at a table may leave no room before them, but at their back.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Somebody_whom_nobody_can_reach_is_left_alone(bool isOpenBehind)
    {
        Engine.setWalkableRange(47, 47, 55, 55, false);
        // The guest's own cell stays walkable inside the blocked square from 47 to 55.
        Engine.setWalkableRange(50, 50, 50, 50, true);
        if (isOpenBehind)
        {
            // Must come after the blocking, since the two overlap from 47 to 49. It opens the way
            // to 49, 49, the cell at the guest's back.
            Engine.setWalkableRange(0, 0, 49, 49, true);
        }

        Actions.setActionOnOtherPlayer("7", "8", "hug");
        Arrive("7");
        // With no way at all the player stays at 40, 40 and says so.
        Assert.Equal((isOpenBehind ? (49, 49) : (40, 40), !isOpenBehind), (Cell("7"), Says("PlayerCantFindPath")));
    }

    [Fact]
    public void Who_has_gone_on_is_not_hugged()
    {
        Actions.setActionOnOtherPlayer("7", "8", "hug");
        // Moves the guest without ending anything, so it is only at arrival that the player finds
        // them gone.
        Engine.setPositionPoint("8", 55, 55, 0);
        Arrive("7");
        // No entry may remain, or the player would be stuck in a hug without a partner.
        Assert.Equal(("stay", "stay", 0), (Me.animState, Guest.animState, Actions.actionsIDPool.Count));
    }

    /// <summary>
    /// On every client only one of them goes: the one with the greater id if neither had heard of the other, and else the one who was
    /// first. Here the player is "7"; the others' clients tell their cells.
    /// </summary>
    [Theory]
    [InlineData("7", "8", "8", "actionOnOtherPlayer cancelAction moving")]
    [InlineData("7", "6", "7", "actionOnOtherPlayer")]
    [InlineData("8", "9", "9", "")]
    [InlineData("9", "8", "9", "")]
    [InlineData("6", "7", "6", "")]
    public void Two_who_go_to_each_other_meet(string first, string second, string goes, string commands)
    {
        // Far away, and where one of them needs no step.
        foreach ((int x, int y) in ((int, int)[])[(60, 50), (44, 37), (36, 43)])
        {
            // The spot beside somebody is 4 more in x and 3 less in y. At 44, 37 the second is
            // already on the spot beside the first, and at 36, 43 the first is on the one beside
            // the second.
            Stand(first, 40, 40);
            Stand(second, x, y);
            // The player's own client finds the spot itself, hence null; for the others it is
            // given, as their message would do.
            Actions.setActionOnOtherPlayer(first, second, "hug", first == "7" ? null : (new GridPoint(x + 4, y - 3), -1));
            // Only a moment passes, so the second starts while the first is still under way.
            Pass(0.2);
            Actions.setActionOnOtherPlayer(second, first, "talking", second == "7" ? null : (new GridPoint(44, 37), -1));
            // In the first row the player has already set out but must give way to "8": the start
            // is followed by cancelAction and a walk back. In the second "7" is the greater and
            // just goes.
            Assert.Equal(commands, Commands());
            Arrive(goes);
            string gesture = goes == first ? "hug" : "talking";
            Assert.Equal((gesture, gesture), (Avatar(first).animState, Avatar(second).animState));
            // Whoever was to wait stands where they began: the second at x, y if the first goes,
            // else the first at 40, 40.
            Assert.Equal(goes == first ? (x, y) : (40, 40), Cell(goes == first ? second : first));
            // Outlasts the hug as well as the talk, since either may have been played.
            Pass(6);
            Assert.Equal(("stay", "stay", 0), (Avatar(first).animState, Avatar(second).animState, Actions.actionsIDPool.Count));
            // Empties the list, so the next distance starts without leftovers.
            Commands();
        }

        void Stand(string id, int x, int y)
        {
            // The same avatars serve the three distances, so they come only once.
            if (Engine.getIsoObject(id) is null)
            {
                Come(id, x, y);
            }

            Engine.setPositionPoint(id, x, y, 0);
            // The stored position is reset along with the cell, because others walk to it when
            // they are done and would leave the place just given.
            State["locationData"]["position"][id] = new Json { { "x", x }, { "y", y }, { "orientation", 1 } };
        }

        Player Avatar(string id) => Engine.getIsoObject(id)!.Get<Player>()!;
    }

    [Fact]
    public void Who_has_gone_on_comes_back_to_somebody_who_is_on_their_way()
    {
        Actions.setActionOnOtherPlayer("8", "7", "hug");
        // The player has left the cell the guest is heading for.
        Engine.setPositionPoint("7", 42, 44, 0);
        Actions.setActionOnOtherPlayer("7", "8", "talking");
        // The wish to talk sends no action of its own. It only leads the player back to 40, 40,
        // where the hug that was on its way takes place.
        Assert.Equal("moving", Commands());
        Arrive("8");
        Assert.Equal((40, 40, "hug", "hug"), (Cell("7").X, Cell("7").Y, Me.animState, Guest.animState));
    }

    [Fact]
    public void Who_has_sat_down_elsewhere_stays_seated()
    {
        Furnish("Chair", 50, 54);
        Actions.setActionOnOtherPlayer("7", "8", "hug");
        Use("8", "Chair");
        // The player has not been stopped by the guest's sitting down; that is noticed only at
        // arrival.
        Assert.True(Actions.actionsPosPool.ContainsKey("7"));
        Arrive("7");
        // What remains is the guest's seat, and the player's hug is dropped.
        Assert.Equal("8", string.Join(' ', Actions.actionsIDPool.Keys));
    }

    /// <summary>Here they may still be on their way to the spot, or have left the place.</summary>
    [Theory]
    [InlineData("7", 60)]
    [InlineData("gone", 45)]
    public void Others_go_where_their_own_client_has_sent_them(string guest, int x)
    {
        // Neither spot fits a hug with the player at 40, 40 in the first row or has a partner in
        // the second, but the guest must end there all the same.
        State["locationData"]["position"]["8"] = new Json { { "x", x }, { "y", 38 }, { "orientation", -1 } };
        Actions.setActionOnOtherPlayer("8", guest, "hug", (new GridPoint(x, 38), -1));
        Pass(6);
        Assert.Equal(((x, 38), -1), (Cell("8"), Engine.getIsoParameters("8")!.orientation));
    }

    /// <summary>Their client may have broken off a walk that goes on here, or turned them round.</summary>
    [Fact]
    public void Others_end_where_their_own_client_has_them()
    {
        State["locationData"]["position"]["8"] = new Json { { "x", 56 }, { "y", 52 }, { "orientation", -1 } };
        // The walk here leads to 52, 50, and once it has ended the guest goes on to the stored 56,
        // 52.
        Moving.instance!.moveToPoint("8", 52, 50);
        Pass(3);
        Assert.Equal(((56, 52), -1), (Cell("8"), Engine.getIsoParameters("8")!.orientation));

        Come("9", 66, 52);
        Actions.setActionOnOtherPlayer("9", "8", "hug", (new GridPoint(60, 49), -1));
        Arrive("9");
        // For the hug the guest is turned to 1, towards the one who came.
        Assert.Equal(("hug", 1), (Guest.animState, Engine.getIsoParameters("8")!.orientation));
        Pass(2);
        // Afterwards the guest looks along -1 again, as their client has stored it.
        Assert.Equal(("stay", -1), (Guest.animState, Engine.getIsoParameters("8")!.orientation));
    }

    [Fact]
    public void Who_is_met_half_way_waits_there()
    {
        Come("9", 60, 50);
        Actions.setActionOnOtherPlayer("9", "8", "hug", (new GridPoint(54, 47), -1));
        Moving.instance!.moveToPoint("8", 30, 70);
        // The guest wants to go to "9", who is already coming. As "9" has the greater id, the
        // guest's walks are given up and they wait at 50, 50.
        Actions.setActionOnOtherPlayer("8", "9", "talking", (new GridPoint(64, 47), -1));
        Pass(1);
        Assert.Equal((50, 50), Cell("8"));
    }

    /// <summary>Each client has seen its own player come first. The one with the greater id stays.</summary>
    [Theory]
    [InlineData("6", "", "7")]
    [InlineData("8", "cancelAction moving", "8")]
    public void Two_who_take_a_seat_at_once_agree_on_who_has_it(string other, string commands, string seated)
    {
        if (other == "6")
        {
            Come("6", 50, 50);
        }

        Furnish("Chair", 45, 45);
        Use("7", "Chair");
        Commands();
        // The chair is already taken here by the player when the other's claim comes in.
        Use(other, "Chair");
        Pass(2);
        // Against "8" the player loses the seat, says so and walks off. Against "6" they keep it
        // and send nothing.
        Assert.Equal(commands, Commands());
        // The key joins two numbers and the name of the chair, and it is not made of the 45, 45 it
        // was furnished at.
        Assert.Equal(seated, Actions.busyActionsIDPool["48_46_Chair"]);
    }

    [Fact]
    public void Who_comes_second_to_a_seat_steps_aside()
    {
        Furnish("Chair", 50, 46);
        // The player only sets out; the guest gets to the chair before them.
        Actions.setActionOnFurniture("7", "Chair", 0, 0);
        Use("8", "Chair");
        Commands();
        Arrive("7");
        Pass(2);
        Assert.Equal(("cancelAction moving", "8"), (Commands(), string.Join(' ', Actions.actionsIDPool.Keys)));
        // The player ends on the cell from which one would talk to the seated guest, not on the
        // chair.
        Assert.Equal((Cell("8").X + 4, Cell("8").Y - 3), Cell("7"));
    }

    [Theory]
    [InlineData(1, 58, 44)]
    [InlineData(-1, 44, 58)]
    public void Who_comes_second_to_somebody_steps_back(int side, int x, int y)
    {
        Engine.rotateIso("8", side);
        // Stands close to the guest, so that they are there before the player, who has set out
        // first.
        Come("9", 48, 50);
        Actions.setActionOnOtherPlayer("7", "8", "hug");
        Actions.setActionOnOtherPlayer("9", "8", "talking");
        Arrive("9");
        Arrive("7");
        Pass(1);
        // The player keeps twice the usual distance. For side 1 that is 8 more in x and 6 less in
        // y, giving 58, 44; for -1 the two change places, giving 44, 58.
        Assert.Equal((x, y, "talking"), (Cell("7").X, Cell("7").Y, Guest.animState));
    }

    /// <summary>It may stand elsewhere on their screen.</summary>
    [Fact]
    public void Where_somebody_elses_pet_makes_room_for_a_hug_their_own_client_tells()
    {
        SceneObject pet = Walker("Pet_0_8", 52, 48, "Pet");
        (pet.Add<AnthroPet>().petIndex, pet.Get<AnthroPet>()!.sick) = ("0", "n");
        Actions.setActionOnOtherPlayer("7", "8", "hug");
        Arrive("7");
        Pass(2);
        // The pet is in the way of the hug but must not be moved on this client's own account.
        Assert.Equal((52, 48), Cell("Pet_0_8"));
        Multiplayer("""{"command":"movingPet","petID":"Pet_0_8","path":"{\"0\":[48,52]}"}""");
        Pass(2);
        Assert.Equal((48, 52), Cell("Pet_0_8"));
    }

    [Fact]
    public void Two_snowballs_at_one_target_both_arrive()
    {
        // Far enough away for the shots to be still in the air at the first count.
        Engine.setPositionPoint("8", 80, 10, 0);
        Come("9", 40, 42);
        Actions.setActionOnOtherPlayer("7", "8", "scare");
        Actions.setActionOnOtherPlayer("9", "8", "scare");
        Pass(0.7);
        // Both are flying at once: the second throw doesn't replace the first, though the target
        // is the same.
        Assert.Equal(2, Scene.Tree().Count(thing => thing.Name == "SnowShot"));
        Pass(3);
        // A shot that lost its target or its end would remain in the scene.
        Assert.DoesNotContain(Scene.Tree(), thing => thing.Name == "SnowShot");
    }

    [Fact]
    public void Snowballs_fly_from_where_one_stands()
    {
        Actions.setActionOnOtherPlayer("7", "8", "scare");
        // It all happens within the call, without a walk or a frame. The cancelAction is even sent
        // before the actionOnOtherPlayer.
        Assert.Equal(("setEventValuteSnowed setSnowed cancelAction actionOnOtherPlayer", "shot", "shoted"),
            (Commands(), Me.animState, Guest.animState));
        // The throw doesn't keep the player busy, although the animation still runs.
        Assert.False(Actions.inAction("7"));
    }

    [Fact]
    public void Others_see_a_snowball_thrown_though_its_end_is_told_at_once()
    {
        // Whoever stands in front of something needs a moment to arrive, even where they are.
        Guest.Object.Position += new System.Numerics.Vector3(0, 0, 0.01f);
        AnswerMultiplayer(
            """{"command":"actionOnOtherPlayer","id":"8","actionID":"7","animation":"scare","x":50,"y":50,"orientation":1}""");
        AnswerMultiplayer("""{"command":"cancelAction","playerID":"8"}""");
        // Both messages wait for this frame. The end must not swallow the throw, or nobody would
        // see it.
        Frame.Step(0.01);
        Assert.Equal(("shot", "shoted"), (Guest.animState, Me.animState));
    }

    [Theory]
    [InlineData("1", 100, "hug", 0)]
    [InlineData("1", -1, "hug", 1)]
    [InlineData("0", 100, "hug", 1)]
    [InlineData("1", 100, "valentine", 0)]
    public void Important_people_may_want_their_peace(string refuses, int vipLeft, string gesture, int begun)
    {
        // The refusal holds only with VIP time left: with -1 it ended a second ago, and the hug
        // begins.
        State["locationData"]["denyToInteractive"] = new Json { { "8", refuses } };
        State["locationData"]["vip"] = new Json { { "8", GameManager.instance.m_time + vipLeft } };
        Actions.setActionOnOtherPlayer("7", "8", gesture);
        // A valentine is no action between avatars, so nothing is entered; its window opens in
        // spite of the refusal.
        Assert.Equal(begun, Actions.actionsIDPool.Count);
        Assert.Equal(gesture == "valentine", GameManager.instance.windowsGUI.Get<GiftValentine>()?.receiverID == "8");
    }

    [Fact]
    public void A_valentine_is_given_once_and_perhaps_in_secret()
    {
        Sheet("ValentineGUI", ("Take.png", 354, 80));
        Sheet("ValentineGiftWindow", ("ValentineGiftWindow.png", 461, 330));
        Downloaded("ValentineGUITexture", "ValentineGUI.crn");
        Downloaded("ValentineGUIXml", "ValentineGUI.xml");
        Open();
        // With the box ticked the message carries the anonymous nickname.
        Tap("checkBox");
        Tap("Take");
        // The message is broken over two lines for reading only; ReplaceLineEndings joins them
        // again before the comparison.
        Assert.Equal(
            """
            {"nickname":"AnonymeValentine14.02.2020","command":"giveValentineGift","userID":"8",
            "locationID":"7","locationName":"Home","locationType":"room"}
            """.ReplaceLineEndings(""),
            Assert.Single(TakeSent()));
        // The second window is for the same receiver. Nothing is sent now, and the player is told
        // instead.
        Open();
        Tap("Take");
        Assert.Empty(TakeSent());
        Assert.Contains("YouAlreadyGiveValentine", Told);

        static void Open()
        {
            GUIManager.addWindow<GiftValentine>().receiverID = "8";
            // Gives the window a few frames before its buttons are tapped.
            Frame.StepMany(5);
        }
    }

    /// <summary>
    /// Looks at the texts on the player's own avatar, which are apart from the messages collected
    /// in Told.
    /// </summary>
    private bool Says(string words) => Me.Object.GetAll<WorldText>().Any(part => part.Text == words);
}
