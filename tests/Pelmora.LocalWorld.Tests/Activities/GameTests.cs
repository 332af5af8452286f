/*
 * Tests the games of the world through clients that send commands and wait for named replies:
 * match-three duels against players, neighbours and the bot, and also fishing, find-two and the
 * toy machine. A duel runs from request to creation, then a board, then a reported end, and the
 * helpers at the bottom build these messages. Where a test must show that something gets no
 * answer, it sends a harmless command afterwards and checks that this one's reply comes first.
 * Accounts are changed directly to skip waiting or to begin near a limit.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class GameTests
{
    /// <summary>
    /// Serves both as the room to enter and as the userID that the game messages are sent to.
    /// </summary>
    private const string Mira = "100000101";

    /// <summary>Comes back as "incomingText", after the answers to all that was sent before.</summary>
    private const string Done = """{"command":"sendText","text":"done"}""";

    /// <summary>
    /// The neighbour creates the game, gets a board on which it can't move, then a playable one,
    /// and at last a scenario it can't read.
    /// </summary>
    [Fact]
    public async Task A_neighbour_answers_a_move_and_leaves_a_game_that_makes_no_sense()
    {
        // The low pace keeps the neighbour's thinking time short enough for a test.
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.03 });
        await using Client ann = await test.SignIn("ann");
        await ann.Ask($$"""{"command":"connectToRoom","room":"{{Mira}}"}""", "successfullyConnectedToRoom");
        Assert.NotNull((await ann.Ask(To(Mira, "requestMatchThreeGame"), "createMatchThreeGame"))["turn"]);
        // This ready message is taken before the board is sent, so that it can't pass for the
        // answer to the board below.
        await ann.Hear("readyMatchThreeGame");
        await ann.Ask(To(Mira, "sendMatchThreeGrid", $"\"grid\":{Tale.Board},"), "readyMatchThreeGame");

        // A board without a move is followed by another one.
        string stuck = $"[{string.Join(',', Enumerable.Range(0, 36)
            .Select(i => $$"""{"type":{{1 + (((i % 6) + (i / 6 * 2)) % 5)}},"col":{{i % 6}},"row":{{i / 6}}}"""))}]";
        // A turn that takes no pieces: it hands the move to the neighbour and leaves the board as
        // it was sent.
        const string Pass = """ "scenario":{"swapped":{"p1":{"c":0,"r":0},"p2":{"c":1,"r":0}},"badSwap":1,"deletedPieces":[]}, """;
        await ann.Send(To(Mira, "refreshMatchThreeGrid", $"\"grid\":{stuck},"));
        await ann.Send(To(Mira, "matchThreeScenario", Pass));
        // Leaves the neighbour time to meet the stuck board before a playable one replaces it. Its
        // move must then follow from the new board alone, as no further turn is passed.
        await Task.Delay(200);
        JsonObject move = await ann.Ask(To(Mira, "refreshMatchThreeGrid", $"\"grid\":{Tale.Board},"), "matchThreeScenario");
        Assert.NotEmpty(move["scenario"]!["newPieces"]!.AsArray());
        // The scenario is a number where an object is expected, and the neighbour answers by
        // leaving the game.
        await ann.Ask(To(Mira, "matchThreeScenario", "\"scenario\":7,"), "playerDisonnectedMatchThreeGame");
    }

    /// <summary>The player's move takes a row of fours and one of threes.</summary>
    [Fact]
    public void A_neighbour_follows_a_move_and_answers_with_one_that_the_board_has()
    {
        // The board once the player's move is done, six digits to a row. New pieces are read from
        // it at the cells where some fell in: cell 8 is column 2, row 1, and its digit 2 becomes
        // "t":2. Seven cells match the four and three pieces taken.
        const string After = "121231412514554514213341543154255154";
        var fallen = new[] { 0, 1, 2, 3, 7, 8, 9 }.Select(cell =>
            new JsonObject { ["c"] = cell % 6, ["r"] = cell / 6, ["t"] = After[cell] - '0' });
        JsonObject move = JsonNode.Parse("""{"swapped":{"p1":{"c":1,"r":2},"p2":{"c":1,"r":3}}}""")!.AsObject();
        move["newPieces"] = new JsonArray(new JsonArray(new JsonArray([.. fallen])));
        // Repeated in case the choice of move varies; each round reads a fresh board, since
        // following the move changes it.
        for (int game = 0; game < 40; game++)
        {
            DuelBoard board = DuelBoard.Read(JsonNode.Parse(Tale.Board))!;
            Assert.True(board.Follow(move));
            JsonObject answer = board.Move()!;
            // The answer is checked on a separate copy: its swap is carried out on the digits of
            // After, so a board that had followed the player's move wrongly would give lines that
            // don't match here.
            char[] kinds = After.ToCharArray();
            (int one, int other) = (Cell(answer["swapped"]!["p1"]), Cell(answer["swapped"]!["p2"]));
            (kinds[one], kinds[other]) = (kinds[other], kinds[one]);
            // After the swap, the cells of each deleted line must all hold one kind.
            Assert.All(answer["deletedPieces"]![0]!.AsArray(),
                line => Assert.Single(line!.AsArray().Select(cell => kinds[Cell(cell)]).Distinct()));
        }

        // Turns column and row into an index of the 36 digits: column 1, row 2 is 1 + 6 * 2 = 13.
        static int Cell(JsonNode? cell) => (int)cell!["c"]! + (6 * (int)cell["r"]!);
    }

    /// <summary>On this board nothing but one swap makes a line, and that is one of three fives.</summary>
    [Fact]
    public void A_neighbour_finds_the_only_move_and_tells_what_falls_in()
    {
        // The top row begins 5 5 3 and a 5 lies below the 3. Swapping those two, at column 2 in
        // rows 0 and 1, gives 5 5 5.
        const string Board = "553451345123512345234512451234123451";
        var cells = Board.Select((kind, i) => new JsonObject { ["type"] = kind - '0', ["col"] = i % 6, ["row"] = i / 6 });
        JsonObject move = DuelBoard.Read(new JsonArray([.. cells]))!.Move()!;
        Assert.Equal("""{"p1":{"c":2,"r":0},"p2":{"c":2,"r":1}}""", move["swapped"]!.ToJsonString());
        Assert.Equal([0, 1, 2], move["deletedPieces"]![0]![0]!.AsArray().Select(cell => (int)cell!["c"]!));
        // The taken line lies in the top row, so nothing is above it to fall and the three new
        // pieces land in row 0, one in each column.
        Assert.Equal([(0, 0), (1, 0), (2, 0)], move["newPieces"]![0]!.AsArray().SelectMany(column => column!.AsArray())
            .Select(piece => ((int)piece!["c"]!, (int)piece["r"]!)));
    }

    /// <summary>
    /// Ann accepts only after the challenger has gone home, so no game may be created for her.
    /// </summary>
    [Fact]
    public async Task A_challenge_does_not_follow_a_challenger_who_has_left()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        await bob.Send(To(ann.Id, "requestMatchThreeGame"));
        await ann.Hear("requestMatchThreeGame");
        await bob.GoHome();

        await ann.Send(To(bob.Id, "createMatchThreeGame"));
        await ann.Send($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""");
        // Both replies are listened for, and the one for the room must come first. Had the late
        // acceptance worked, createMatchThreeGame would have arrived before it.
        Assert.Equal("successfullyConnectedToRoom",
            Client.Text(await ann.Hear("createMatchThreeGame", "successfullyConnectedToRoom"), "command"));
    }

    [Fact]
    public async Task Keys_come_before_hearts_and_a_game_counts_once()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();

        // Without a duel no move is passed on.
        await ann.Send(To(bob.Id, "matchThreeScenario"));
        await ann.Send(Done);
        Assert.Equal("incomingText", Client.Text(await bob.Hear("matchThreeScenario", "incomingText"), "command"));

        // The figures are box, keys, hearts and attempts left. A lost game brings 4 of the 9 keys
        // it claims, and none of the 500 hearts that End always reports.
        Assert.Equal("0 4 0 5", await Play(keys: 9, "loose"));
        // This duel has already been counted. A second count would send another reply, which the
        // next Play would take for its own.
        await ann.Send(End(keys: 500, "win"));
        // However many keys are claimed, they stop at 30 in this box, and the hearts of the same
        // game don't count yet.
        Assert.Equal("0 30 0 4", await Play(keys: 500, "win"));
        // With the keys complete the hearts count and fill the box: the box number rises to 1,
        // keys and hearts begin again at 0, and a prize is given.
        Assert.Equal("1 0 0 3 prize", await Play(keys: 0, "win"));

        await Duel(ann, bob);
        await bob.GoHome();
        await ann.Hear("playerDisonnectedMatchThreeGame");
        // The win counts although no board was sent in this duel, because the opponent left it.
        Assert.Equal("2", Client.Text((await ann.Ask(End(keys: 2, "win"), "endGameMatchThreeInfo"))["resources"], "n_keys"));

        // Who has run away has no game to tell of.
        await bob.Send(End(keys: 2, "win"));
        await bob.Send(Done);
        Assert.Equal("incomingText", Client.Text(await bob.Hear("endGameMatchThreeInfo", "incomingText"), "command"));

        // Plays one duel to its end and returns the figures, with "prize" added if there was a
        // reward. The win sent before the board claims 1 key; if it were answered, that reply
        // would be read instead of the real one and the figures would differ.
        async Task<string> Play(int keys, string result)
        {
            await Duel(ann, bob);

            // Nobody has won before there is a board.
            await ann.Send(End(keys: 1, "win"));
            await Duel(ann, bob);
            await ann.Send(To(bob.Id, "sendMatchThreeGrid", $"\"grid\":{Tale.Board},"));
            JsonObject end = await ann.Ask(End(keys, result), "endGameMatchThreeInfo");
            string figures = string.Join(' ',
                ((string[])["currentBox", "n_keys", "n_hearts", "attempts"]).Select(name => Client.Text(end["resources"], name)));
            if (end["rewards"]?[0] is not { } prize)
            {
                return figures;
            }

            // A prize has to be among the player's clothes under its own category, not merely be
            // named in the reply.
            Assert.Contains(Client.Text(prize, "Name"), end["buyedClothesUnity"]![Client.Text(prize, "Category")]!.AsObject());
            return figures + " prize";
        }
    }

    /// <summary>The game goes on while the line is away, or the world changes hands.</summary>
    [Theory]
    [InlineData("Beach", 15, false, "1")]
    [InlineData("Beach", 15, true, "1")]
    [InlineData("Beach", 5, false, "")]
    [InlineData("Beach Park", 15, false, "")]
    public async Task A_game_against_the_bot_counts_only_where_it_stands_and_with_time_to_play_it(
        string way, int seconds, bool isHandedOn, string keys)
    {
        await using TestWorld test = await TestWorld.Start();
        // Not disposed by a using statement, since the variable may be given another client after
        // the handover; the last line of the test disposes of whichever is current.
        Client ann = await test.SignIn("ann");
        foreach (string place in way.Split(' '))
        {
            await ann.Ask($$"""{"command":"connectToLocation","locationName":"{{place}}"}""", "successfullyConnectedToLocation");
        }

        PlayFor(test, ann, seconds);
        if (isHandedOn)
        {
            await test.PassOn();
            ann = await ann.Return(test.Server);
        }

        // The result is reported twice for one game. If both counted, the keys collected below
        // would read "1 2" instead of "1".
        await ann.Send(End(keys: 1, "win"));
        await ann.Send(End(keys: 1, "win"));
        await ann.Send($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""");
        await ann.Send(Done);
        var counted = new List<string>();
        // Gathers the key counts until the text comes back, which has no resources and so ends the
        // loop. A game that doesn't count leaves the list empty.
        while ((await ann.Hear("endGameMatchThreeInfo", "incomingText"))["resources"] is { } progress)
        {
            counted.Add(Client.Text(progress, "n_keys"));
        }

        Assert.Equal(keys, string.Join(' ', counted));
        await ann.DisposeAsync();
    }

    /// <summary>
    /// The rows show a game at the Beach, no game in the Park, and no game but all boxes complete.
    /// </summary>
    [Theory]
    [InlineData("Beach", false, true)]
    [InlineData("Park", false, false)]
    [InlineData("Park", true, true)]
    public async Task The_favour_of_a_duel_takes_a_real_game_or_all_prize_boxes(string place, bool hasAllBoxes, bool isDone)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        if (hasAllBoxes)
        {
            test.Change(ann, account => account.State.Section("matchThree")["complete"] = 1);
        }

        // The favour is taken before the game is played, so that the game falls within it.
        await ann.AskData("""{"command":"getQuest","type":"additional","index":"6"}""", "successfullyGetQuest");
        await ann.Ask($$"""{"command":"connectToLocation","locationName":"{{place}}"}""", "successfullyConnectedToLocation");
        PlayFor(test, ann, seconds: 15);
        // A lost game is enough for the favour.
        await ann.Send(End(keys: 1, "loose"));
        // Waits for the text to come back, so that the end of the game has been dealt with before
        // completion is asked for.
        await ann.Ask(Done, "incomingText");

        await ann.SendData("""{"command":"tryCompleteQuest","type":"additional","index":"6"}""");
        // A refused completion sends no reply that is listened for, so this one ends the wait; it
        // has no completedQuests.
        await ann.SendData("""{"command":"deleteMuted","value":[]}""");
        JsonObject reply = await ann.HearData("successfullyCompletedQuest", "successfullDeletedFromMuted");
        Assert.Equal(isDone, reply.ContainsKey("completedQuests"));
    }

    [Fact]
    public async Task Six_duels_make_a_day()
    {
        await using TestWorld test = await TestWorld.Start();
        // The number is the day to which the world moves after a round, so the second round is
        // played on 15 September and shows that the limit is lifted.
        foreach (int day in (int[])[15, 16])
        {
            await using Client ann = await test.SignIn("ann");
            await using Client bob = await test.SignIn("bob");
            await ann.GoHome();
            await bob.Visit(ann);
            var left = new List<string>();
            for (int duel = 0; duel < 6; duel++)
            {
                // Bob has played less than Ann.
                test.Change(bob, account => account.State.Remove("matchThree"));
                await Duel(ann, bob);
                await ann.Send(To(bob.Id, "sendMatchThreeGrid", $"\"grid\":{Tale.Board},"));
                left.Add(Client.Text((await ann.Ask(End(keys: 0, "loose"), "endGameMatchThreeInfo"))["resources"], "attempts"));
            }

            // The sixth duel already shows the full 6 again, but the refusal below proves that
            // they can't be used yet.
            Assert.Equal("5 4 3 2 1 6", string.Join(' ', left));
            JsonObject refusal = await ann.Ask(To(bob.Id, "requestMatchThreeGame"), "errorMatchThreeGame");
            // The time given for new attempts lies nearly a whole day ahead; the hour of leeway
            // covers the time the duels took.
            Assert.InRange(refusal.Number("attemptsTime") - test.World.Now, GameTime.Day - GameTime.Hour, GameTime.Day);

            // The machine plays on, but only for fun.
            await ann.Ask("""{"command":"connectToLocation","locationName":"Beach"}""", "successfullyConnectedToLocation");
            PlayFor(test, ann, seconds: 15);
            await ann.Send(End(keys: 9, "win"));
            await ann.Send(Done);
            Assert.Equal("incomingText", Client.Text(await ann.Hear("endGameMatchThreeInfo", "incomingText"), "command"));
            await test.StartAgain(settings => settings with { Date = new DateTimeOffset(2022, 9, day, 10, 0, 0, TimeSpan.Zero) });
        }
    }

    /// <summary>Whoever plays three a day would else find the game closed on each third one.</summary>
    [Theory]
    [InlineData(0, "2")]
    [InlineData(1, "6")]
    public async Task A_new_day_brings_back_the_duels_of_the_last_one(int daysAgo, string left)
    {
        // The account holds 3 keys and 2 attempts. If they were last played today the 2 stay, if
        // yesterday they become 6, and the keys stay 3 in both cases.
        await using TestWorld test = await TestWorld.Start();
        // The first client is gone at the end of this block, so the account is changed before the
        // second sign-in, which is what has to renew the attempts.
        await using (Client before = await test.SignIn("ann"))
        {
            Play(before);
        }

        await using Client ann = await test.SignIn("ann");
        Assert.Equal(("3", left), (Client.Text(ann.Part("matchThree"), "n_keys"), Client.Text(ann.Part("matchThree"), "attempts")));

        // The same for somebody who has stayed.
        await ann.GoHome();
        Play(ann);
        // Fills the quests as of a day ago, so that the daily renewal falls due while the player
        // is signed in. The test waits for its message before it reads the saved account.
        test.Change(ann, account => QuestBook.Fill(account, test.World.Now - GameTime.Day));
        await ann.HearData("exchangesRenewed");
        Assert.Equal(left, Client.Text(test.Saved(ann)["matchThree"], "attempts"));

        // Writes the state of the game together with the day number it was last played on, counted
        // back from today.
        void Play(Client player) => test.Change(player, account =>
        {
            account.State["matchThree"] = new JsonObject { ["n_keys"] = 3, ["attempts"] = 2 };
            account.Own[DuelCommands.LastPlayed] = GameTime.DayNumber(test.World.Now) - daysAgo;
        });
    }

    [Fact]
    public async Task A_prize_is_given_only_for_what_was_paid()
    {
        const string Win = """{"command":"winFindTwo","gameIndex":"0"}""";
        const string Pull = """{"command":"tryCatchFishing","rod":"Rod1","bait":"Bait1","status":"missed"}""";
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        int gold = int.Parse(Client.Text(ann.State, "goldCoins"));
        await ann.Buy("Rods//Rod1");
        await ann.Buy("Baits//Bait1", """{"count":1}""");
        // Only three claims should be answered: the win of game 0 after it was paid, the first
        // pull, and machine 0. A win comes before payment, another is for game 2, one is repeated,
        // and the second pull has no bait left.
        string[] claims =
        [
            Win, """{"command":"playFindTwo","gameIndex":"0"}""", """{"command":"winFindTwo","gameIndex":"2"}""", Win, Win, Pull, Pull,
            """{"command":"playToyMachine","mode":"G","index":9}""", """{"command":"playToyMachine","mode":"G","index":0}""",
        ];
        foreach (string claim in claims)
        {
            await ann.SendData(claim);
        }

        // Takes whichever prize reply comes next, so an answer to an unpaid claim would put the
        // three checks below out of step.
        Task<JsonObject> Next() => ann.HearData("winFindTwo", "youCatchFish", "toyMachineWin");
        Assert.Contains(Client.Text(await Next(), "rewardName"), (string[])["C_Glue", "C_Thread", "C_Nails"]);
        Assert.Equal("Boot", Client.Text(await Next(), "rewardName"));
        JsonObject toy = await Next();
        JsonNode gear = ann.Part("FishingShopAndChance");
        JsonNode?[] paid = [gear["Rods"]!["Rod1"], gear["Baits"]!["Bait1"], ann.Part("FindTwoSizePriceRewards")["0"]];
        // One rod, one bait, one round of find-two and one play at the machine: the refused claims
        // must not have cost anything.
        long spent = paid.Sum(offer => long.Parse(Client.Text(offer, "price"))) + Catalogues.PriceList.ToyMachine("Plush zoo");
        Assert.Equal(("toyMachineWin", $"{gold - spent}"), (Client.Text(toy, "command"), Client.Text(toy, "goldCoins")));
    }

    [Fact]
    public async Task A_catch_lies_among_the_things_and_every_cast_takes_a_bait()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        const int Casts = 40;
        test.Change(ann, account =>
            account.State["fishing"] = JsonNode.Parse($$"""{"rods":["Rod1"],"baits":{"Bait1":{"count":{{Casts}} } } }"""));
        // Kept as the stock before fishing; Init further down loads the account anew for
        // comparison.
        JsonNode things = ann.Part("thingsInventoryUnity");
        var caught = new List<string>();
        for (int left = Casts - 1; left >= 0; left--)
        {
            JsonObject reply = await ann.AskData(
                """{"command":"tryCatchFishing","rod":"Rod1","bait":"Bait1","status":"catched"}""", "youCatchFish");
            // The count runs from 39 down to 1. After the last cast the bait has no entry at all,
            // which reads as an empty text.
            Assert.Equal(left == 0 ? "" : $"{left}", Client.Text(reply["fishing"]!["baits"]!["Bait1"], "count"));
            string catched = Client.Text(reply, "rewardName");
            // Even a successful cast can bring a boot, which is not counted among the things.
            if (catched != "Boot")
            {
                caught.Add(catched);
                Assert.Equal(Quantity(things, catched) + caught.Count(thing => thing == catched),
                    Quantity(reply["thingsInventoryUnity"]!, catched));
            }
        }

        // Were every catch a boot, the checks on quantities would pass without testing anything.
        Assert.NotEmpty(caught);
        await ann.Init();
        Assert.All(caught.CountBy(thing => thing),
            thing => Assert.Equal(Quantity(things, thing.Key) + thing.Value, Quantity(ann.Part("thingsInventoryUnity"), thing.Key)));

        // A thing the player doesn't own has no entry and counts as 0.
        static int Quantity(JsonNode things, string thing) => things[thing] is { } entry ? int.Parse(Client.Text(entry, "quantity")) : 0;
    }

    [Fact]
    public async Task The_last_prize_box_ends_the_prizes_but_not_the_games()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        // Starts in box 5 with its keys and hearts nearly or fully gathered, so that the hearts of
        // one win complete it even with 0 keys.
        test.Change(ann, account =>
            account.State["matchThree"] = new JsonObject { ["currentBox"] = 5, ["n_keys"] = 120, ["n_hearts"] = 149 });
        await Duel(ann, bob);
        await ann.Send(To(bob.Id, "sendMatchThreeGrid", $"\"grid\":{Tale.Board},"));
        JsonObject last = await ann.Ask(End(keys: 0, "win"), "endGameMatchThreeInfo");
        Assert.Equal(("900", "1"), (Client.Text(last["rewards"]![1], "Count"), Client.Text(last["resources"], "complete")));

        // A further duel can still be created and played, but its end is no longer answered with
        // progress.
        await Duel(ann, bob);
        await ann.Send(To(bob.Id, "sendMatchThreeGrid", $"\"grid\":{Tale.Board},"));
        await ann.Send(End(keys: 9, "win"));
        await ann.Send(Done);
        Assert.Equal("incomingText", Client.Text(await ann.Hear("endGameMatchThreeInfo", "incomingText"), "command"));
    }

    [Fact]
    public async Task The_next_cast_begins_with_the_rod_and_bait_that_were_bought_or_used_last()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // Two of Bait1 are needed: one is used by the cast below, and the other keeps its entry in
        // the list so that its place can be checked.
        test.Change(ann, account => account.State["fishing"] =
            JsonNode.Parse("""{"rods":["Rod1"],"baits":{"Bait1":{"count":2},"Bait2":{"count":1}}}"""));
        test.Change(ann, account => account.GoldCoins = 9000);
        Assert.Equal("Rod2 Rod1 Bait1 Bait2", Order(await ann.Buy("Rods//Rod2")));
        Assert.Equal("Rod2 Rod1 Bait2 Bait1", Order(await ann.Buy("Baits//Bait2", """{"count":1}""")));
        Assert.Equal("Rod1 Rod2 Bait1 Bait2", Order(await ann.AskData(
            """{"command":"tryCatchFishing","rod":"Rod1","bait":"Bait1","status":"missed"}""", "youCatchFish")));

        // Rods are an array and baits an object, so for baits the order of the keys is what
        // counts.
        static string Order(JsonObject reply) => string.Join(' ', reply["fishing"]!["rods"]!.AsArray().Select(rod => rod.Text())
            .Concat(reply["fishing"]!["baits"]!.AsObject().Select(bait => bait.Key)));
    }

    [Fact]
    public async Task A_toy_machine_stops_when_the_diamonds_run_out()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        var balances = new List<int> { int.Parse(Client.Text(ann.State, "diamonds")) };
        // Asks for more plays than the balance can pay for at a price of 2 or more: with 10
        // diamonds it sends six. Nothing is read in between, so the balance is not yet updated
        // here.
        for (int play = 0; play <= balances[0]; play += 2)
        {
            await ann.SendData("""{"command":"playToyMachine","mode":"D","index":0}""");
        }

        await ann.SendData("""{"command":"deleteMuted","value":[]}""");
        // Plays that can't be paid bring no win. The loop ends at the reply to deleteMuted, which
        // has no rewardName.
        while (await ann.HearData("toyMachineWin", "successfullDeletedFromMuted") is var reply && reply.ContainsKey("rewardName"))
        {
            balances.Add(int.Parse(Client.Text(reply, "diamonds")));
        }

        // Each play must lower the balance by the same amount, and there must have been at least
        // one. The rest must then be too small for another play, but not below zero.
        int price = Assert.Single(balances.Zip(balances.Skip(1), (before, after) => before - after).Distinct());
        Assert.InRange(balances[^1], 0, price - 1);
    }

    /// <summary>Furniture comes again and again, clothes only until the player has them all. The rarer a toy, the more luxury.</summary>
    [Fact]
    public async Task A_toy_machine_gives_each_piece_of_clothing_once_and_luxury_with_every_toy()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        test.Change(ann, account => account.GoldCoins = 90_000);
        JsonNode machine = Catalogue.Read("MiniGames/ToyMachine/ToyMachine.json")["G"]![0]!;
        // Looks up rarity by name over both kinds of toy; a name that appeared twice would make
        // ToDictionary throw.
        var rarities = new[] { "clothes", "furniture" }
            .SelectMany(type => machine[type]!.AsObject()).SelectMany(shelf => shelf.Value!.AsArray())
            .ToDictionary(toy => Client.Text(toy, "name"), toy => int.Parse(Client.Text(toy, "rarity"), null));
        long luxury = ann.State.Number("luxury");
        long rating = ann.State.Number("rating");
        var clothes = new List<string>();
        for (int play = 0; play < 150; play++)
        {
            JsonObject toy = await ann.AskData("""{"command":"playToyMachine","mode":"G","index":0}""", "toyMachineWin");
            // A toy of rarity 3 gives 6, and both luxury and rating rise by that amount. The
            // totals are carried on from play to play, so a single wrong gain fails at once.
            int gain = 2 * rarities[toy.Text("rewardName")];
            (luxury, rating) = (luxury + gain, rating + gain);
            Assert.Equal((gain, luxury, rating), (toy.Number("gotLuxury"), toy.Number("luxury"), toy.Number("rating")));
            clothes.AddRange(toy.Text("rewardType") == "clothes" ? [toy.Text("rewardName")] : []);
        }

        // Both lists are sorted and compared in full, so a piece given twice fails as surely as
        // one never given. The 150 plays have to be enough to bring them all.
        Assert.Equal(machine["clothes"]!.AsObject().SelectMany(shelf => shelf.Value!.AsArray()).Select(toy => Client.Text(toy, "name")).Order(),
            clothes.Order());
    }

    /// <summary>Lets time pass for a player, who may have begun a game.</summary>
    private static void PlayFor(TestWorld test, Client player, int seconds) => test.Change(player, account =>
    {
        // Without a begun game the value isn't above 0 and the account stays as it is, which the
        // tests in the Park rely on.
        if (account.Own.Number(Duels.ResultCountsFrom) is > 0 and var from)
        {
            // Moves the start back instead of waiting: from 1000, 15 seconds make it 985.
            account.Own[Duels.ResultCountsFrom] = from - seconds;
        }
    });

    /// <summary>
    /// Brings two players who can reach each other into a duel. Bob hears the challenge before he
    /// accepts, because the acceptance needs one to answer. There is no board yet; the caller sends
    /// it if the result is to count.
    /// </summary>
    private static async Task Duel(Client ann, Client bob)
    {
        await ann.Send(To(bob.Id, "requestMatchThreeGame"));
        await bob.Hear("requestMatchThreeGame");
        await bob.Ask(To(ann.Id, "createMatchThreeGame"), "createMatchThreeGame");
    }

    /// <summary>
    /// The hearts are fixed at 500, far more than a game is credited with, so that the tests show
    /// when hearts count and when they don't.
    /// </summary>
    private static string End(int keys, string result) =>
        $$"""{"command":"endMatchThree","n_keys":{{keys}},"n_hearts":500,"res":"{{result}}"}""";

    /// <summary>
    /// The extra members stand before userID, so they must end with a comma; with none given the
    /// JSON is still valid.
    /// </summary>
    private static string To(string id, string command, string members = "") =>
        $$"""{"command":"{{command}}",{{members}}"userID":"{{id}}"}""";
}
