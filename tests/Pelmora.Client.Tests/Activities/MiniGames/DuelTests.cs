/*
 * Plays whole duels in the MatchThreeGame window against an opponent who exists only as messages.
 * Begin opens the game through an invitation from user "8"; From and SendBoard then speak for that
 * user, or for the stranger "9", and Move taps a swap that MoveFinder proposes. The host deals the
 * board and moves first, while the guest waits for the board and for the host's move. What the
 * window sends is taken from Sent, and what it shows is compared by AssertShown. Where the
 * opponent is left out, the bot plays that side.
 */
using System.Numerics;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;
using static Pelmora.Client.Tests.Games.BoardRulesTests;

namespace Pelmora.Client.Tests.Games;

public class DuelTests : WindowTest
{
    private MatchThreeGame game = null!;

    public DuelTests()
    {
        DrawnSheet("GUIMatchThree", "/MatchThree/23/GUIMatchThreeAtlas23");
        DrawnSheet("heartMask", "/MatchThree/23/MaskAtlas23");
        Downloaded("heartMaskTexture", "MaskAtlas23.png");
        DrawnSheet("Bkg6", "/MatchThree/Bkg6");
        // So many that no duel ends by itself; tests about the end set a low goal before they
        // begin.
        Goal(candies: 999);
    }

    private MatchThree Board => game.matchThree;

    [Fact]
    public void The_host_moves_only_when_the_other_side_has_the_board_and_sends_what_it_shows()
    {
        Begin(isHost: true);
        // The first "ready" of the opponent is answered with the board, the second says that it
        // has arrived and frees the host's move. The one from "9" in between must not count.
        From("8", "readyMatchThreeGame");
        Pass(0.2);
        BoardRules theirs = BoardRules.Read(Json.Parse(Assert.Single(TakeSent()))["grid"])!;
        From("9", "readyMatchThreeGame");
        Pass(1);
        Assert.False(Board.IsPlayersMove);

        From("8", "readyMatchThreeGame");
        for (int round = 0; round < 5 && theirs.HasMove; round++)
        {
            Move();
            Until(() => Sent.Count > 0);
            // The test keeps the opponent's board by applying the scenario it was sent, as a real
            // partner would.
            theirs = MoveRecord.Read(Json.Parse(TakeSent()[0])["scenario"], theirs)!.Value.After;
            if (MoveFinder.GetHintMoves(theirs, "easy") is [var hint])
            {
                // Checked as soon as the message is out, so the pieces must already lie as the
                // record says.
                AssertShown(theirs);
                // Play changes theirs as well, so the next round starts from the board after this
                // answer.
                From("8", "matchThreeScenario", ("scenario", theirs.Play(hint.Start, hint.Fin, Chance.Dice).ToJson()));
            }
        }
    }

    [Fact]
    public void Only_the_opponent_is_believed_and_a_bad_move_gives_the_turn_back()
    {
        Begin(isHost: false);
        From("9", "getMatchThreeGrid", ("grid", BoardRules.Of(Dead).ToJson()));
        // The right sender but no board in the message, so the guest has to go on waiting for one.
        From("8", "getMatchThreeGrid", ("grid", Json.Array()));
        Pass(1);
        Assert.Single(TakeSent());
        SendBoard("getMatchThreeGrid", Lesson);
        // A move, a farewell and a new board, each of which would change the game if it came from
        // "8". From "9" they leave the turn with the enemy.
        From("9", "matchThreeScenario", ("scenario", FirstMove()));
        From("9", "playerDisonnectedMatchThreeGame");
        From("9", "refreshMatchThreeGrid", ("grid", BoardRules.Of(Dead).ToJson()));
        Pass(5);
        Assert.Equal("enemyTurn", Written("turnGOText"));

        // Columns run from 0 to 5, so this swap cannot have happened. The board stays as it was
        // and the turn passes to the player, who would otherwise wait for nothing.
        From("8", "matchThreeScenario", ("scenario", Json.Parse("""{"swapped":{"p1":{"c":9,"r":0},"p2":{"c":8,"r":0}}}""")));
        Pass(0.5);
        Assert.Equal("yourTurn", Written("turnGOText"));
        AssertShown(BoardRules.Of(Lesson));
    }

    [Fact]
    public void The_host_sends_its_move_before_the_board_that_replaces_a_dead_one()
    {
        Begin(isHost: true);
        From("8", "readyMatchThreeGame");
        Until(() => Sent.Count > 0);
        From("8", "readyMatchThreeGame");
        Until(() => Board.IsPlayersMove);
        TakeSent();
        // Puts the dead board in place directly. The two taps swap cells that make no line, which
        // still uses up the turn.
        Board.SetupGrid(BoardRules.Of(Dead));
        Tap("Bkg_0 0");
        Tap("Bkg_0 1");
        Pass(5);

        Json[] sent = [.. TakeSent().Select(Json.Parse)];
        // The order matters to the receiver: the move belongs to the old board and would not fit
        // the new one.
        Assert.Equal(["matchThreeScenario", "refreshMatchThreeGrid"], sent.Select(message => message.TextOf("command")));
        BoardRules fresh = BoardRules.Read(sent[1]["grid"])!;
        Assert.True(fresh.HasMove);
        AssertShown(fresh);
    }

    [Fact]
    public void A_new_board_waits_until_the_move_before_it_has_been_shown()
    {
        const string Fresh = "523451 545123 155345 534512 451234 123451";
        Begin(isHost: false);
        SendBoard("getMatchThreeGrid", Lesson);
        From("8", "matchThreeScenario", ("scenario", BoardRules.Of(Lesson).Play(new(0, 4), new(0, 5), new Random(1)).ToJson()));
        // Arrives while the move before it is still being shown. The counter below must have left
        // 0, which proves that the move was played out and not skipped.
        SendBoard("refreshMatchThreeGrid", Fresh);
        Until(() => Board.IsPlayersMove);
        Assert.NotEqual("0/999", Written("HP2"));
        AssertShown(BoardRules.Of(Fresh));
    }

    /// <summary>The window has no cross: whoever names the new pieces could let lines follow on lines for ever.</summary>
    [Fact]
    public void The_other_side_cannot_hold_the_screen()
    {
        const string Start = "551212 345434 121212 343434 121212 343434";
        // The swap lines up three fives in row 0. In the first 300 waves the gaps are filled with
        // hearts, which form a line again at once, so the record is hundreds of waves long; after
        // that the pieces are random.
        MoveRecord endless = BoardRules.Of(Start)
            .Play(new(2, 0), new(2, 1), (wave, _) => wave < 300 ? BoardRules.Heart : Chance.Dice.Next(1, 6))!;
        Begin(isHost: false);
        SendBoard("getMatchThreeGrid", Start);
        // A pile of boards on top, and then the endless move and the farewell. However much has
        // gathered, the player must have the turn five seconds later.
        for (int i = 0; i < 300; i++)
        {
            SendBoard("refreshMatchThreeGrid", i % 2 == 0 ? Start : Dead);
        }

        From("8", "matchThreeScenario", ("scenario", endless.ToJson()));
        From("8", "playerDisonnectedMatchThreeGame");
        Pass(5);
        Assert.True(Board.IsPlayersMove);
    }

    [Theory]
    [InlineData(true, 0, 10)]
    [InlineData(true, 1, 15)]
    [InlineData(false, 0, 15)]
    public void No_wait_for_the_other_side_is_endless(bool isHost, int readies, int seconds)
    {
        // A host waits 10 seconds for the first "ready" and 15 for the second; a guest waits 15
        // for the board.
        Begin(isHost);
        if (readies > 0)
        {
            From("8", "readyMatchThreeGame");
        }

        Pass(seconds - 1);
        Assert.True(game.IsAlive);
        // Half a second past the limit, after a check one second before it.
        Pass(1.5);
        Assert.Equal((false, null), (game.IsAlive, MatchThreeGame.Running));
        Assert.Contains("player not ready", Told);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_bot_takes_the_side_of_one_who_leaves_or_is_silent(bool leaves)
    {
        Begin(isHost: false);
        if (leaves)
        {
            From("8", "playerDisonnectedMatchThreeGame");
        }
        else
        {
            SendBoard("getMatchThreeGrid", Lesson);
            // SendBoard has used 0.1 seconds, so this stands at 79.1 and the next wait ends at
            // 80.6. The limit for a silent opponent lies between them.
            Pass(79);
            Assert.False(Board.IsBot);
            Pass(1.5);
        }

        Assert.Contains(leaves ? "player left" : "player afk", Told);
        // If the opponent left before sending any board, the game has to find one itself before
        // the player can move.
        Until(() => Board.IsPlayersMove);
        TakeSent();
        Move();
        Until(() => Board.IsPlayersMove);
        // With the bot on the other side nobody is there to receive moves, so none are sent.
        Assert.Empty(TakeSent());
    }

    [Fact]
    public void However_long_the_player_thinks_the_other_side_has_its_full_time()
    {
        Begin(isHost: false);
        SendBoard("getMatchThreeGrid", Lesson);
        From("8", "matchThreeScenario");
        Until(() => Board.IsPlayersMove);
        // Longer than the opponent's own limit. The 70 seconds after the move stay within it, so
        // the bot would step in only if the player's time were counted as well.
        Pass(90);
        Move();
        Pass(70);
        Assert.False(Board.IsBot);
        Assert.DoesNotContain("player afk", Told);
    }

    [Fact]
    public void Against_the_bot_too_a_dead_board_is_replaced()
    {
        Begin(isHost: false);
        SendBoard("getMatchThreeGrid", Lesson);
        From("8", "playerDisonnectedMatchThreeGame");
        Until(() => Board.IsPlayersMove);
        // Replaced on the spot, as there is no host to send another board. The player is told and
        // gets one that has a move.
        Board.SetupGrid(BoardRules.Of(Dead));
        Tap("Bkg_0 0");
        Tap("Bkg_0 1");
        Until(() => Board.IsPlayersMove);
        Assert.Contains("no moves", Told);
        Assert.True(Board.grid.HasMove);
        AssertShown(Board.grid);
    }

    [Theory]
    [InlineData(true, "win", 6, 1, 6)]
    [InlineData(false, "loose", 4, 1, 6)]
    [InlineData(true, "win", 6, 3, 2)]
    public void The_end_is_reported_once_and_the_last_attempt_brings_a_rest(bool wins, string result, int keys, int attempts, int left)
    {
        Goal(candies: 3);
        State["matchThree"] = new Json { { "n_keys", 2 }, { "attempts", attempts } };
        Begin(isHost: false);
        SendBoard("getMatchThreeGrid", Lesson);
        // A message without a scenario counts as a bad move, which is the quickest way to give the
        // guest the turn.
        From("8", "matchThreeScenario");
        Until(() => Board.IsPlayersMove);
        // Two pieces of two keys make four, and with the two from before 6 of 10. As long as keys
        // are lacking, the counter shows keys and the hearts are not counted.
        Board.OnMatchThreePiecesEvent.Raise((BoardRules.TwoKeys, new Vector2[2]));
        Board.OnMatchThreePiecesEvent.Raise((BoardRules.Heart, new Vector2[3]));
        Board.OnMatchThreePiecesEnemyEvent.Raise((BoardRules.Heart, new Vector2[3]));
        Assert.Equal(("6/10", BoardRules.Key, "0/3", "0/3"), (Written("counterGO"), Counted(), Written("HP1"), Written("HP2")));
        (wins ? Board.OnMatchThreePiecesEvent : Board.OnMatchThreePiecesEnemyEvent).Raise((BoardRules.Candy, new Vector2[4]));
        TakeSent();
        // A swap without a line is enough to finish the turn, and the game ends after it has been
        // sent.
        Tap("Bkg_0 0");
        Tap("Bkg_0 1");
        Until(() => !game.IsAlive);
        Pass(1);

        string[] sent = TakeSent();
        Assert.Contains("matchThreeScenario", sent[0]);
        // The report gives the four keys of this game whether it was won or lost. The player's own
        // state differs: 2 + 4 = 6 after a win, but 4 after a defeat.
        Assert.Equal([$$"""{"command":"endMatchThree","n_keys":4,"n_hearts":0,"res":"{{result}}"}"""], sent[1..]);
        Json state = State["matchThree"];
        Assert.Equal((keys, left, null), (state.IntOf("n_keys"), state.IntOf("attempts"), MatchThreeGame.Running));
        // The last attempt sets the number back to 6 and starts a rest of about a day; with
        // attempts left there is no "time".
        Assert.Equal(attempts == 1, state.Has("time"));
        Assert.Contains($"DuelsLeft {attempts - 1}", Told);
        if (attempts == 1)
        {
            Assert.InRange(state.IntOf("time") - GameManager.instance.m_time, 86_300, 86_400);
        }

        // Nobody is left by an opponent from a game that is over.
        IsUnplugged = true;
        Pass(0.5);
        Assert.DoesNotContain("player left", Told);
    }

    [Theory]
    [InlineData(4, 9)]
    [InlineData(13, 15)]
    public void Once_the_chains_are_broken_hearts_fill_the_box_and_no_more_than_fill_it(int before, int after)
    {
        Goal(candies: 3);
        State["matchThree"] = new Json { { "n_keys", 10 }, { "n_hearts", before }, { "attempts", 3 } };
        Begin(isHost: false);
        SendBoard("getMatchThreeGrid", Lesson);
        From("8", "matchThreeScenario");
        Until(() => Board.IsPlayersMove);
        // The chains were already broken with 10 keys, so these three are neither stored nor
        // reported.
        Board.OnMatchThreePiecesEvent.Raise((BoardRules.Key, new Vector2[3]));
        Board.OnMatchThreePiecesEvent.Raise((BoardRules.Heart, new Vector2[3]));
        Board.OnMatchThreePiecesEvent.Raise((BoardRules.TwoHearts, new Vector2[1]));
        // Three hearts and one piece of two make five. The counter may pass the box's 15 during
        // the game, as in 13 + 5 = 18.
        Assert.Equal(($"{before + 5}/15", BoardRules.Heart), (Written("counterGO"), Counted()));
        Board.OnMatchThreePiecesEvent.Raise((BoardRules.Candy, new Vector2[4]));
        TakeSent();
        Tap("Bkg_0 0");
        Tap("Bkg_0 1");
        Until(() => !game.IsAlive);
        Assert.Equal("""{"command":"endMatchThree","n_keys":0,"n_hearts":5,"res":"win"}""", TakeSent()[^1]);
        // What is stored stops at 15, so from 13 the player is told of a gain of 2, while the
        // report still says 5.
        Assert.Equal((10, after), (State["matchThree"].IntOf("n_keys"), State["matchThree"].IntOf("n_hearts")));
        Assert.Contains($"heartsForTheBox +{after - before}", Told);
    }

    [Fact]
    public void Each_side_stands_under_its_own_name_in_its_own_clothes()
    {
        (State["gender"], State["look"]) = ("GenM", """{"Hat":["Fez","0"]}""");
        // The opponent's looks are read from the location's data under the user's id, where the
        // look is itself JSON inside a string.
        State["locationData"] = Json.Parse("""
            {"id":{"8":1},"nickname":{"8":"Ann"},"gender":{"8":"GenF"},"look":{"8":"{\"Hat\":[\"Crown\",\"0\"]}"} }
            """);
        Begin(isHost: true);
        Assert.Equal(["Robin GenM Fez", "Ann GenF Crown"], new[] { "player1", "player2" }.Select(side =>
        {
            Player figure = Find(side).GetAll<Player>().Single();
            return $"{Written(Find(side), "nickname")} {figure.gender} {figure.m_clothes["Hat"][0]}";
        }));

        // Whoever writes in the chat needs the room where they stand.
        SceneObject[] sides = [Find("player1"), Find("player2")];
        GameManager.instance.Talking.Raise(true);
        Assert.All(sides, side => Assert.False(side.IsActive));
        GameManager.instance.Talking.Raise(false);
        Assert.All(sides, side => Assert.True(side.IsActive));
    }

    [Fact]
    public void With_all_boxes_open_a_game_is_played_for_fun()
    {
        const string Done = """{"currentBox":1,"complete":1,"attempts":1}""";
        Goal(candies: 3);
        // "complete" is set, so there is no box left to fill. The one attempt that remains must
        // still be there afterwards, which the comparison of the whole text proves.
        State["matchThree"] = Json.Parse(Done);
        Begin(isHost: false);
        SendBoard("getMatchThreeGrid", Lesson);
        From("8", "matchThreeScenario");
        Until(() => Board.IsPlayersMove);
        Assert.Equal(["OpenedBox.png", "OpenedBox.png", "Champion.png"], Find("StripBoxes.png").Children.Select(box => box.Name));

        Board.OnMatchThreePiecesEvent.Raise((BoardRules.Heart, new Vector2[3]));
        TakeSent();
        // This one move takes the three candies of the goal and wins.
        Move("2");
        Until(() => !game.IsAlive);
        Pass(1);
        Assert.Equal(["WinMatchThree"], Told);
        Assert.DoesNotContain(TakeSent(), message => message.Contains("endMatchThree"));
        Assert.Equal(Done, State["matchThree"].Write());
    }

    [Theory]
    [InlineData("MatchThreeBoxes", "MatchThreeBoxes.json")]
    [InlineData("GUIMatchThreeXml", "GUIMatchThreeAtlas23.xml")]
    [InlineData("heartMaskXml", "MaskAtlas23.xml")]
    public void A_damaged_file_ends_the_duel_with_a_notice_and_frees_the_player(string key, string file)
    {
        // The text is neither JSON nor a sheet, like an error page saved in place of the file. The
        // window must give up its place in Running, or the player would count as busy.
        Catalogue(key, "<html>", file);
        Begin(isHost: true);
        Assert.Equal((false, null), (game.IsAlive, MatchThreeGame.Running));
        Assert.Equal(["WindowFailed"], Told);
    }

    [Fact]
    public void The_lessons_take_only_the_shown_move_and_count_nothing()
    {
        State["Dialogs"] = Json.Parse("""{"LumkoMatchThree":[]}""");
        string before = State["matchThree"].Write();
        game = Open<MatchThreeGame>(window => (window.isLearning, window.duel) = (true, MatchThreeDuel.WithBot()));
        // A swap other than the shown one is ignored altogether and does not even use up the turn.
        Tap("Bkg_0 0");
        Tap("Bkg_0 1");
        Assert.True(Board.IsPlayersMove);
        // The codes name the moves of the lessons in their order; after the third one the window
        // closes by itself.
        Move("0");
        Move("1");
        Move("2");
        Until(() => !game.IsAlive);
        Pass(0.1);
        Assert.Equal((0, before, null), (Sent.Count, State["matchThree"].Write(), MatchThreeGame.Running));
    }

    [Fact]
    public void A_challenge_that_is_accepted_late_ends_no_other_game()
    {
        Preload();
        game = Open<MatchThreeGame>(window => window.duel = MatchThreeDuel.WithBot());
        From("8", "createMatchThreeGame", ("turn", 1));
        Pass(0.2);
        Assert.Equal((true, "bot"), (game.IsAlive, MatchThreeGame.Running?.enemyID));
        // The late opponent is turned down, so that nobody waits there for a game that will not
        // come.
        Assert.Equal("""{"command":"denyMatchThreeGame","userID":"8"}""", Assert.Single(TakeSent()));
    }

    [Fact]
    public void A_new_game_takes_the_place_of_the_one_before()
    {
        MatchThreeGame before = Open<MatchThreeGame>(window => window.duel = MatchThreeDuel.WithBot());
        game = Open<MatchThreeGame>(window => window.duel = MatchThreeDuel.WithBot());
        // Just one duel can run, so opening the second window closes the first.
        Assert.Equal((false, true), (before.IsAlive, game.IsAlive));
    }

    /// <summary>What the picture beside the counter of the box shows.</summary>
    private static int Counted() => Find("BkgCounter.png").Children[0].Get<Image>()!.Sprite!.Name[0] - '0';

    private static void From(string sender, string command, params (string Name, Json Value)[] members)
    {
        // The sender's id is what the game goes by when it decides whom to believe.
        var message = new Json { { "command", command }, { "userID", sender } };
        Array.ForEach(members, member => message[member.Name] = member.Value);
        AnswerMultiplayer(message.Write());
    }

    private static void SendBoard(string command, string rows)
    {
        From("8", command, ("grid", BoardRules.Of(rows).ToJson()));
        // Gives the window a moment to take in the board before the next message.
        Pass(0.1);
    }

    /// <summary>
    /// One box that needs 10 keys and 15 hearts, the limits seen in the counters. Three dollar
    /// signs let the JSON's own double braces stand, and the space after the number keeps its brace
    /// apart.
    /// </summary>
    private void Goal(int candies) =>
        Catalogue("MatchThreeBoxes", $$$"""{"Boxes":["A"],"Needs":{"Need0":{"n_keys":10,"n_hearts":15}},"maxCandies":{{{candies}}} }""");

    private void Begin(bool isHost)
    {
        Preload();
        // The "turn" member makes the player the host; without it the player is the guest.
        From("8", "createMatchThreeGame", isHost ? [("turn", 1)] : []);
        game = Built(Opened<MatchThreeGame>()!);
    }

    private void Move(string code = "easy")
    {
        Until(() => Board.IsPlayersMove);
        (BoardCell start, BoardCell fin) = MoveFinder.GetHintMoves(Board.grid, code)[0];
        // The fields are named row first, whereas BoardCell takes the column first.
        Tap($"Bkg_{start.Row} {start.Col}");
        Tap($"Bkg_{fin.Row} {fin.Col}");
        // The turn has to be over right after the second tap; otherwise the swap was not accepted.
        Assert.False(Board.IsPlayersMove);
    }

    private void AssertShown(BoardRules board)
    {
        Assert.Equal(Kinds(board), BoardCell.All.Select(cell => Board.View[cell].type));
        // One piece for each of the 6 * 6 cells. A taken piece left lying under a new one would
        // not show in the kinds but raises this count.
        Assert.Equal(36, Find("gameField").Children.Count);
    }
}
