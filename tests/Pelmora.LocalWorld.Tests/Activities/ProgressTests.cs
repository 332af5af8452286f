/*
 * Checks calendars, quests, rewards and the status text in two ways. Some tests start a TestWorld
 * at a chosen date, sign in a Client and compare the JSON replies to its commands. Others build an
 * Account in memory and call QuestBook, QuestCommands or CalendarCommands directly, passing the
 * time in as a number of seconds. Many expected values are read from Rules.All or a catalogue, so
 * those tests follow the game data when it changes. Account state is usually prepared first,
 * through test.Change where a world is running, because the command under test judges what it
 * finds there.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Quests, calendars and what stands on a card.</summary>
public class ProgressTests
{
    private const string Stamp = """{"command":"takeGiftCalendarEntries"}""";
    private const string Advent = """{"command":"check_advent_reward"}""";
    private const string Time = """{"command":"getTime"}""";

    /// <summary>
    /// On 12 December the first request finds doors 1, 2 and 3 waiting, and two days later just 4
    /// and 5, so unopened doors add up and opened ones stay opened. The stamp row covers the other
    /// calendar with the same steps.
    /// </summary>
    [Theory]
    [InlineData(12, Advent, "successfully_get_advent")]
    [InlineData(1, Stamp, "successfullyTakeGiftEntries")]
    public async Task A_calendar_gives_once_a_day(int day, string request, string reply)
    {
        await using TestWorld test = await TestWorld.Start(On(day));
        foreach (int today in (int[])[day, day + 2])
        {
            // The restart keeps the saved account and moves the date, so the second round also
            // proves that what was taken on the first day survived on disk.
            await test.StartAgain(On(today));
            await using Client ann = await test.SignIn("ann");
            JsonObject gift = await ann.AskData(request, reply);
            // The stamp reply carries no "rewards" member, so null is expected there. For that
            // calendar the proof of a gift is that AskData received the named reply at all.
            Assert.Equal(request == Stamp ? null : today == day ? """["1","2","3"]""" : """["4","5"]""", gift["rewards"]?.ToJsonString());
            await GetsNothing(ann, request, reply);
        }
    }

    /// <summary>A game asks once, at its own midnight, and its clock may be ahead.</summary>
    [Fact]
    public async Task The_next_advent_door_opens_a_moment_before_midnight()
    {
        // The game's day turns at 21:00 UTC, which is midnight at UTC+3. Starting five hours
        // earlier puts the player on the calendar's first day, with one door to open.
        var midnight = new DateTimeOffset(2022, 12, 10, 21, 0, 0, TimeSpan.Zero);
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = midnight.AddHours(-5) });
        await using Client ann = await test.SignIn("ann");
        Assert.Equal("""["1"]""", (await ann.AskData(Advent, "successfully_get_advent"))["rewards"]!.ToJsonString());
        // Moves the clock to two seconds before midnight. The distance is taken from World.Now and
        // not from the five hours, because some seconds may already have gone by since the start.
        // Door 2 must open although its day has not quite begun.
        test.Pass((int)(midnight.ToUnixTimeSeconds() - test.World.Now) - 2);
        Assert.Equal("""["2"]""", (await ann.AskData(Advent, "successfully_get_advent"))["rewards"]!.ToJsonString());
    }

    [Fact]
    public void Who_comes_every_day_stamps_every_square_of_every_month_and_begins_again()
    {
        JsonObject months = Rules.All.Object("CalendarEntriesExtended2020")!;
        // Lists the squares in catalogue order as "month1 1" and so on, the same form in which the
        // loop below notes each visit.
        string[] squares = [.. months.SelectMany(month => month.Value!.AsObject().Select(day => month.Key + " " + day.Key))];
        var account = new Account("ann", NewPlayers.Ready(0), []);
        var stamped = new List<string>();
        // Runs one day longer than there are squares, so the last visit shows the return to the
        // first square.
        for (long day = 1; day <= squares.Length + 1; day++)
        {
            // TurnPage works on the account alone and takes the time as an argument, so a whole
            // round of the calendar needs no running world.
            CalendarCommands.TurnPage(account, day * GameTime.Day);
            JsonObject state = account.State;
            // Notes the square first and then marks it as taken today. Without that mark and its
            // time, the next day's TurnPage would have no taken stamp to move on from.
            stamped.Add($"month{state.Text("currentMonth")} {state.Text("currentDay")}");
            (state["takeGiftEntries"], state["timestampCalendar"]) = (1, day * GameTime.Day);
        }

        Assert.Equal([.. squares, squares[0]], stamped);
    }

    [Fact]
    public async Task Clothes_from_the_calendar_are_told_as_owned()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        JsonObject month = Rules.All.Object("CalendarEntriesExtended2020").Object("month1")!;
        // Puts the player on the first square of month1 that holds clothes, wherever the catalogue
        // has it. This relies on a new account standing in month1.
        test.Change(ann, account => account.State["currentDay"] = month.First(day => day.Value!["clothes"] is not null).Key);
        JsonObject gift = await ann.AskData(Stamp, "successfullyTakeGiftEntries");
        Assert.Contains(gift.Text("clothesName"), gift.Object("buyedClothesUnity").Object(gift.Text("clothesCategory"))!);

        // Clearing the taken mark lets the same square be stamped again. The clothes are owned by
        // now, so coins must come in their place, on top of the balance told in the first reply.
        test.Change(ann, account => account.State["takeGiftEntries"] = 0);
        IsCoins(await ann.AskData(Stamp, "successfullyTakeGiftEntries"), before: gift.Number("goldCoins"));
    }

    [Fact]
    public async Task Clothes_that_a_quest_promises_and_the_player_has_are_paid_in_coins()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        (string index, JsonNode? quest) = Rules.All.Object("MainQuests")!.First(
            quest => quest.Value!["rewards"]!["clothes"]!.AsObject().Count > 0);
        // The player holds the quest, already owns its first promised garment and has exactly the
        // gold that finishing the quest by payment costs.
        test.Change(ann, account =>
        {
            account.State.Section("takenQuests").Section("main")[index] = 1;
            Belongings.GiveClothes(account, quest!["rewards"]!["clothes"]!["0"]!["category"].Text(),
                quest["rewards"]!["clothes"]!["0"]!["name"].Text());
            account.GoldCoins = quest["price"]!["cost"].Number() ?? 0;
        });
        // Buying the quest completes it and brings the balance down to zero before the rewards are
        // added.
        JsonObject reply = await ann.Buy($"Quest/main/{index}");
        // With nothing left after the payment, the final balance is the quest's own gold plus the
        // coins paid for the garment. IsCoins adds the second part itself, so only the first is
        // passed in.
        IsCoins(reply, before: quest!["rewards"]!["goldCoins"].Number() ?? 0);
    }

    [Fact]
    public async Task Behind_each_advent_door_is_what_it_shows()
    {
        // On 31 December a single request opens the doors of the season together, so the account
        // can be compared with the whole catalogue.
        await using TestWorld test = await TestWorld.Start(On(31));
        await using Client ann = await test.SignIn("ann");
        (long gold, long diamonds) = (ann.State.Number("goldCoins"), ann.State.Number("diamonds"));
        await ann.AskData(Advent, "successfully_get_advent");
        test.Change(ann, account =>
        {
            // Groups the gifts by type, so that each kind can be checked against the place where
            // the account keeps it.
            ILookup<string, JsonObject> gifts = Catalogue.Read("AdventCalendar2022.json").Select(door => (JsonObject)door.Value!)
                .ToLookup(gift => gift.Text("type"));
            Assert.Equal(gold + gifts["goldCoins"].Sum(gift => gift.Number("count")), account.GoldCoins);
            Assert.Equal(diamonds + gifts["diamonds"].Sum(gift => gift.Number("count")), account.Diamonds);
            // The same potion may lie behind several doors, so the counts are summed by name
            // before they are compared with what the player holds.
            Assert.All(gifts["potion"].GroupBy(gift => gift.Text("name"), gift => gift.Number("count")),
                potion => Assert.Equal(potion.Sum(), Belongings.Count(account, potion.Key)));
            Assert.All(gifts["clothes"], gift => Assert.True(Belongings.OwnsClothes(account, gift.Text("category"), gift.Text("name"))));
            Assert.All(gifts["furniture"],
                gift => Assert.True(Belongings.OwnsFurniture(account, gift.Text("category"), gift.Text("name"))));
        });
    }

    [Fact]
    public async Task The_advent_doors_are_shut_when_the_season_is_over()
    {
        // Day 60 counted from 1 December is 29 January.
        await using TestWorld test = await TestWorld.Start(On(60));
        await using Client ann = await test.SignIn("ann");
        await GetsNothing(ann, Advent, "successfully_get_advent");
    }

    /// <summary>Day 1 brings the winter's quest, and Halloween's ended with 10 November.</summary>
    [Theory]
    [InlineData(1, "41")]
    [InlineData(-19, "")]
    public async Task Somebody_who_plays_past_midnight_gets_the_quests_of_the_new_day(int day, string festive)
    {
        await using TestWorld test = await TestWorld.Start(On(day));
        await using Client ann = await test.SignIn("ann");
        await ann.GoHome();
        // Leaves the account as it would stand at the end of yesterday: filled with that day's
        // quests, and with the daily ones already completed.
        test.Change(ann, account =>
        {
            QuestBook.Fill(account, test.World.Now - GameTime.Day);
            JsonObject yesterdays = QuestBook.Taken(account).Section("daily");
            // A JSON node can have only one parent, so the quests are cloned into the completed
            // section before the taken section is emptied.
            QuestBook.Completed(account)["daily"] = yesterdays.DeepClone();
            yesterdays.Clear();
        });

        // Nothing is asked for here. The world has to notice by itself that the day has changed
        // and send the news to a player who is signed in.
        JsonObject news = await ann.HearData("successfullyGetQuest");
        // Yesterday's finished daily quests must be gone from the completed list, or they would
        // count against the new day.
        Assert.Empty(news["completedQuests"]!["daily"]!.AsObject());
        Assert.Equal(ann.Part("takenQuests")["daily"]!.ToJsonString(), news["takenQuests"]!["daily"]!.ToJsonString());
        // Both the list of taken quests and the descriptions sent along must name the same festive
        // quest. On 11 November both are empty, because the Halloween quest taken the day before
        // was not done.
        Assert.Equal((festive, festive), (Keys(news["takenQuests"]!["event"]), Keys(news["EventQuests"])));

        static string Keys(JsonNode? quests) => string.Join(' ', quests!.AsObject().Select(quest => quest.Key));
    }

    [Fact]
    public async Task A_festivals_quest_that_is_done_can_still_be_handed_in_the_day_after()
    {
        await using TestWorld test = await TestWorld.Start(On(-19));
        // The first client is closed at the end of this block, so the sign-in below is a fresh one
        // and has to decide what happens to a quest from the day before.
        await using (Client before = await test.SignIn("ann"))
        {
            // Day -19 is 11 November, so filling the book for one day earlier hands out the
            // Halloween quest on its last day. The deeds are then set to what it asks for.
            test.Change(before, account =>
            {
                QuestBook.Fill(account, test.World.Now - GameTime.Day);
                account.State["questVariables"] = new JsonObject { ["talkPumpkinAction"] = 1, ["turnIntoPumpkin"] = 3 };
            });
        }

        await using Client ann = await test.SignIn("ann");
        // The description must be sent too, although the festival is over, since the player still
        // has the quest to hand in.
        Assert.NotNull(ann.Part("EventQuests")["35"]);
        JsonObject paid = await ann.AskData("""{"command":"tryCompleteQuest","type":"event","index":"35"}""", "successfullyCompletedQuest");
        Assert.Empty(paid["takenQuests"]!["event"]!.AsObject());
    }

    [Fact]
    public void Todays_quest_waits_once_it_is_done_and_the_next_one_comes_after_it()
    {
        // The QuestBook calls below get their time from this value, so the test does not depend on
        // the real clock.
        long today = new DateTimeOffset(2022, 9, 14, 12, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        var player = new Player(new Account("ann", NewPlayers.Ready(0), []));
        QuestBook.Fill(player.Account, today);
        string done = Daily();
        // Sets every deed the quest asks for to the count it needs, whichever quest the day
        // happened to bring.
        foreach ((string deed, JsonNode? count) in Rules.All["DailyQuests"]![done]!["needs"]!["actions"]!.AsObject())
        {
            player.Account.State.Section("questVariables")[deed] = count.Copy();
        }

        // A new day would normally bring another quest, but a done one that has not been handed in
        // must stay.
        QuestBook.Fill(player.Account, today + GameTime.Day);
        Assert.Equal(done, Daily());
        // Handing it in makes room at once, so the next quest is there without another Fill.
        QuestCommands.Finish(player, "daily", done, today + GameTime.Day, []);
        string next = Daily();
        Assert.NotEqual(done, next);
        QuestBook.Fill(player.Account, today + (2 * GameTime.Day));
        // The third day must bring neither the finished quest nor the one that was left undone.
        Assert.DoesNotContain(Daily(), new[] { done, next });

        // Assert.Single also checks that exactly one daily quest is held each time this is called.
        string Daily() => Assert.Single(player.Account.State.Section("takenQuests").Section("daily")).Key;
    }

    /// <summary>The favour that asks for two hugs counts them too.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void No_quest_of_the_day_is_done_before_it_begins(int hugs, bool isGiven)
    {
        var account = new Account("ann", NewPlayers.Ready(0), []);
        // This favour and daily quest "1" both look at hugAction, so hugs made for the favour
        // could complete the daily quest before it is given.
        QuestBook.Enter(account, "additional", "11");
        account.State.Section("questVariables")["hugAction"] = hugs;
        int quests = Rules.All.Object("DailyQuests")!.Count;
        // The day number leaves a remainder of 1 when divided by the number of daily quests,
        // however many there are, which makes it the turn of quest "1". With one hug it is given;
        // with two it would be done already and is passed over.
        QuestBook.Fill(account, ((1000 * quests) + 1) * GameTime.Day);
        Assert.Equal(isGiven, QuestCommands.IsTaken(account, "daily", "1"));
    }

    [Theory]
    [InlineData("1", "goldCoins", "diamonds")]
    [InlineData("7", "diamonds", "goldCoins")]
    public async Task A_stamp_brings_what_its_square_shows(string day, string currency, string other)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // Both balances start at zero, so the totals in the reply are exactly what the stamp gave.
        test.Change(ann, account => (account.State["currentDay"], account.GoldCoins, account.Diamonds) = (day, 0, 0));
        JsonObject gift = await ann.AskData(Stamp, "successfullyTakeGiftEntries");
        // The promise is looked up in the listed data by day and currency, and the other currency
        // has to stay at zero.
        long promised = Listed.Number($"CalendarEntriesExtended2020/month1/{day}/{currency}");
        Assert.Equal((promised, 0), (gift.Number(currency), gift.Number(other)));
    }

    /// <summary>What was done on other days must not complete it at once.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_festivals_quest_is_new_each_time_the_festival_comes(bool wasNotedWithoutItsYear)
    {
        // The same player goes through both Decembers, so the second round starts with what the
        // first one left behind.
        var player = new Player(new Account("ann", NewPlayers.Ready(0), []));
        foreach (string day in new[] { "2022-12-10", "2023-12-10" })
        {
            long now = DateTimeOffset.Parse(day + "T12:00Z", null).ToUnixTimeSeconds();
            QuestBook.Fill(player.Account, now);
            // In the second year the quest must be taken again and be undone, although it was
            // completed a year before with both deeds at 3.
            Assert.True(QuestCommands.IsTaken(player.Account, "event", "41"));
            Assert.False(QuestCommands.IsDone(player.Account, "event", "41"));
            player.Account.State["questVariables"] = new JsonObject { ["sendGiftAction"] = 3, ["wavingHandAction"] = 3 };
            QuestCommands.Finish(player, "event", "41", now, []);
            if (wasNotedWithoutItsYear)
            {
                // Replaces the completion note with a bare 1, which does not tell the year. Such a
                // note must still hold back the quest in January and let it return next December.
                QuestBook.Completed(player.Account).Section("event")["41"] = 1;
            }

            // In January it is still the same winter.
            QuestBook.Fill(player.Account, now + (30 * GameTime.Day));
            Assert.False(QuestCommands.IsTaken(player.Account, "event", "41"));
        }
    }

    [Theory]
    [InlineData("musician")]
    [InlineData("scientist")]
    [InlineData("businessman")]
    [InlineData("cook")]
    [InlineData("florist")]
    public void The_story_gives_the_things_for_its_promotion_and_its_handiwork_so_that_it_hangs_on_no_luck(string profession)
    {
        // One account goes through the main quests in catalogue order and gets nothing but their
        // prizes, so anything it can spend was given by the story.
        var account = new Account("ann", NewPlayers.Ready(0), []);
        foreach ((_, JsonNode? quest) in Rules.All.Object("MainQuests")!)
        {
            JsonObject deeds = quest!["needs"]!["actions"]!.AsObject();
            // A quest that asks for a promotion uses up the things listed for the profession's
            // step 2.
            if (deeds.ContainsKey("promoteProfessionAction"))
            {
                Spend(Rules.All["ProfessionsConditions"]![profession]!["conditions"]!["2"]!["thing"]!.AsObject()
                    .Select(thing => (thing.Key, thing.Value)));
            }

            // A quest that asks for handiwork uses up the ingredients of the profession's first
            // recipe.
            if (deeds.ContainsKey("hobbieCreateAction"))
            {
                Spend(Catalogues.RecipeFiles.All()[profession]![0]!["needs"]!.AsArray()
                    .Select(need => (need!["name"].Text(), need["count"])));
            }

            // Prizes are added after the spending above, so a quest cannot supply the things
            // needed for its own completion.
            foreach ((_, JsonNode? prize) in quest["rewards"]!["things"]!.AsObject())
            {
                Belongings.Give(account, prize!["name"].Text(), prize["count"].Number() ?? 0);
            }
        }

        void Spend(IEnumerable<(string Thing, JsonNode? Count)> needs)
        {
            foreach ((string thing, JsonNode? count) in needs)
            {
                // A missing count fails here as well, because comparing with null gives false.
                // Taking the things afterwards keeps them from being counted again for a later
                // quest.
                Assert.True(Belongings.Count(account, thing) >= count.Number(), $"the story is short of {thing}");
                Belongings.Take(account, thing, count.Number() ?? 0);
            }
        }
    }

    [Fact]
    public async Task Neighbours_like_back_and_a_later_quest_counts_it()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.03 });
        await using Client ann = await test.SignIn("ann");
        // Each room is entered before its owner is liked, and both answers are awaited, so three
        // likes have been given when the loop ends.
        foreach (string neighbour in Neighbourhood.Residents.Select(resident => resident.Key).Take(3))
        {
            await ann.Ask($$"""{"command":"connectToRoom","room":"{{neighbour}}"}""", "successfullyConnectedToRoom");
            await ann.Ask($$"""{"command":"like","userID":"{{neighbour}}"}""", "youLiked");
        }

        // The quest is taken only after the likes, and completed straight away. That succeeds only
        // if the likes that came back earlier are counted when it begins.
        await ann.AskData("""{"command":"getQuest","type":"additional","index":"5"}""", "successfullyGetQuest");
        await ann.AskData("""{"command":"tryCompleteQuest","type":"additional","index":"5"}""", "successfullyCompletedQuest");
    }

    /// <summary>Nobody can like, or grow closer to, the same people once more.</summary>
    [Theory]
    [InlineData("main", "12", "likeAction", """{"whoLiked":{"7":1,"8":1}}""", 2)]
    [InlineData("main", "12", "likeAction", """{"whoLiked":{"5":1,"6":1,"7":1,"8":1}}""", 3)]
    [InlineData("main", "5", "addFriendAction", """{"friendsList":{"7":{}}}""", 1)]
    [InlineData("main", "19", "upRelationshipsRelationships3Action", """{"relationships":{"7":2.75}}""", 0)]
    [InlineData("main", "19", "upRelationshipsRelationships3Action", """{"relationships":{"7":3}}""", 1)]
    [InlineData("additional", "5", "takeLikeAction", """{"likes":2}""", 2)]
    [InlineData("additional", "6", "duelAction", """{"matchThree":{"complete":1}}""", 1)]
    public void A_quest_counts_what_was_done_before_it_and_cannot_be_done_again(
        string kind, string index, string deed, string before, long counted)
    {
        // The row's JSON is laid over a new account's state before the quest is entered, as the
        // traces of earlier play.
        var account = new Account("ann", NewPlayers.Ready(0), []);
        foreach ((string member, JsonNode? value) in JsonNode.Parse(before)!.AsObject())
        {
            account.State[member] = value.Copy();
        }

        // Entering the quest turns those traces into a starting count. Two people liked give 2,
        // but four give 3, so the count is capped; a relationship of 2.75 gives 0 where one of 3
        // gives 1.
        QuestBook.Enter(account, kind, index);
        Assert.Equal(counted, QuestBook.Deeds(account).Number(deed));
    }

    [Theory]
    [InlineData(1, "")]
    [InlineData(3, "1")]
    public async Task A_promotion_from_before_its_quest_counts(int step, string counted)
    {
        await using TestWorld test = await TestWorld.Start();
        // This sign-in serves to create the account file. The client is closed by hand and not by
        // a using, because its Id is needed afterwards to find that file.
        Client before = await test.SignIn("ann");
        await before.DisposeAsync();
        // The file is edited while the world is stopped, so a running world cannot write its own
        // copy over the change.
        await test.StopAndChange(accounts =>
        {
            string file = Path.Combine(accounts, before.Id + ".json");
            JsonNode account = JsonNode.Parse(File.ReadAllText(file))!;
            JsonNode state = account["state"]!;
            // The profession is written with a capital here, unlike "cook" in the other tests, and
            // a step of 3 must still be recognised as a promotion.
            state["professionsUnity"] = new JsonObject { ["Cook"] = step };
            state["takenQuests"] = new JsonObject();
            // With main quests 0 to 14 completed and none taken, signing in has to begin the one
            // that asks for a promotion. Step 1 is where a career starts, so it counts as none.
            state["completedQuests"] = new JsonObject { ["main"] = new JsonObject(Enumerable.Range(0, 15).Select(Done)) };
            File.WriteAllText(file, account.ToJsonString());
        });
        await using Client ann = await test.SignIn("ann");
        Assert.Equal(counted, Client.Text(ann.Part("questVariables"), "promoteProfessionAction"));

        static KeyValuePair<string, JsonNode?> Done(int quest) => new($"{quest}", 1);
    }

    [Theory]
    [InlineData("one\\n\\n<b>two</b>\\n3\\n4\\n5", "one\n<b>two</b>\n3\n4 5")]
    [InlineData("\\u202E \\n", "")]
    [InlineData(null, null)]
    public async Task A_status_keeps_a_few_short_lines(string? typed, string? saved)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // A null row stands for a very long text that would be unwieldy in the attribute. Its
        // 10,000 letters must be cut to 120.
        typed ??= new string('a', 10_000) + "\\nb";
        // The text goes into the JSON as typed, so its escapes become real line breaks and
        // characters only when the world parses it. Empty lines are then dropped, and what follows
        // the fourth line is joined to it with a space.
        JsonObject reply = await ann.Ask($$"""{"command":"saveStatus","status":"{{typed}}"}""", "successfulSavedStatus");
        Assert.Equal(saved ?? new string('a', 120), Client.Text(reply, "status"));
    }

    [Fact]
    public void The_story_pays_in_furniture_and_clothes_that_exist()
    {
        JsonObject[] prizes = [.. Rules.All["MainQuests"]!.AsObject().Select(quest => quest.Value!["rewards"]!.AsObject())];
        // Pairs each kind of prize with the shop catalogue in which it has to be found.
        foreach ((string kind, string shop) in new[] { ("furniture", "Shops/FurnitureShop.json"), ("clothes", "Shops/ClothesShop.json") })
        {
            // A prize must be listed under its own category as well as by name, so a right name in
            // a wrong category fails.
            Assert.All(
                prizes.SelectMany(prize => prize[kind]!.AsObject()).Select(item => item.Value),
                item => Assert.NotNull(Catalogue.Read(shop)[Client.Text(item, "category")]?[Client.Text(item, "name")]));
        }
    }

    /// <summary>
    /// Day 1 is noon UTC on 1 December 2022, and the count runs on beyond the month: 31 is 31
    /// December, 60 is 29 January, and -19 is 11 November.
    /// </summary>
    private static Func<LocalWorldSettings, LocalWorldSettings> On(int dayOfDecember) =>
        settings => settings with { Date = new DateTimeOffset(2022, 12, 1, 12, 0, 0, TimeSpan.Zero).AddDays(dayOfDecember - 1) };

    /// <summary>
    /// Expects exactly one reward, in gold coins, that has really been added to the balance. The
    /// caller passes the balance as it would be without that reward.
    /// </summary>
    private static void IsCoins(JsonObject reply, long before)
    {
        JsonNode given = Assert.Single(reply["rewards"]!.AsArray())!;
        Assert.Equal(("Valute", "BigGoldCoin"), (given["Type"].Text(), given["Name"].Text()));
        Assert.Equal(before + given["Count"].Number(), reply.Number("goldCoins"));
    }

    /// <summary>
    /// A refused request gets no answer, so waiting for one would only run into a timeout. The time
    /// is asked for right after it, and hearing that answer first shows that the request before it
    /// brought nothing.
    /// </summary>
    private static async Task GetsNothing(Client player, string request, string reply)
    {
        await player.SendData(request);
        await player.SendData(Time);
        Assert.Equal("successfullGetTime", Client.Text(await player.HearData(reply, "successfullGetTime"), "command"));
    }
}
