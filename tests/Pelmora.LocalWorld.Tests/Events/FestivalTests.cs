/*
 * Plays the festivals through a TestWorld whose date is set for each test, since season, shops,
 * quests and the daily cap hang on it. Most tests sign a client in, prepare the account with
 * test.Change, send commands and compare the answers or the state. SendData does not wait for an
 * answer, so the tests call Init before they read coins or cap from the client's state, or listen
 * for a later answer that shows the earlier command went unanswered. Other tests hold the rules,
 * prices and shop catalogues against each other without a client.
 */
using System.Text.Json.Nodes;
using Pelmora.Artwork.Goods;
using Pelmora.LocalWorld.Catalogues;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>How festival currency is earned and spent.</summary>
public sealed class FestivalTests
{
    /// <summary>
    /// Also the answer that several tests wait for, to be sure an exchange has been handled before
    /// they go on.
    /// </summary>
    private const string Exchanged = "successedGetAvailableEventValute";

    /// <summary>
    /// Noon in UTC lies nine hours before the game's midnight, so a test that starts here stays
    /// within one game day.
    /// </summary>
    private static readonly DateTimeOffset october = new(2022, 10, 15, 12, 0, 0, TimeSpan.Zero);
    private static readonly DateTimeOffset february = new(2023, 2, 14, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// The cap is 7 and 30 of each fish are held. 3 + 4 just fits and 4 + 4 is refused whole, not
    /// cut down to 7. 5 and -3 add up to 2 but are refused for the negative count, and BoxHome is
    /// held yet not wanted.
    /// </summary>
    [Theory]
    [InlineData("""{"Fish1":3,"Fish2":4}""", 7)]
    [InlineData("""{"Fish1":4,"Fish2":4}""", 0)]
    [InlineData("""{"Fish1":31}""", 0)]
    [InlineData("""{"Fish1":5,"Fish2":-3}""", 0)]
    [InlineData("""{"BoxHome":1}""", 0)]
    public async Task An_exchange_takes_only_what_is_held_and_wanted_up_to_the_cap(string things, int coins)
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = october });
        await using Client ann = await SignIn(test, coins: 0);
        await ann.SendData(Exchange(things));
        await ann.Init();
        Assert.Equal((coins, 7 - coins), (Coins(ann), Cap(ann)));
        // SignIn leaves 60 fish in all, so a refused exchange must leave 60 and an accepted one
        // must take one fish for each coin.
        Assert.Equal(60 - coins, Belongings.Count(AccountOf(test, ann), "Fish1") + Belongings.Count(AccountOf(test, ann), "Fish2"));
    }

    /// <summary>
    /// Anybody can send the words of every season. Midnight is at 21:00: whoever is still at the festival can bring the evening to an end.
    /// </summary>
    [Theory]
    [InlineData("2022-09-14T12:00Z", "")]
    [InlineData("2022-11-10T22:00Z", "successedGetAvailableEventValute successedGetEventValuteAutumn successfulPurchaseEventValute")]
    [InlineData("2022-11-11T12:00Z", "")]
    [InlineData("2022-12-20T12:00Z", "successedGetAvailableEventValute successedGetEventValuteAutumn successedGetEventValuteNewYear")]
    [InlineData("2023-04-07T12:00Z", "successedGetAvailableEventValute successedGetEventValuteAutumn successedGetEventValuteEaster")]
    public async Task What_belongs_to_a_season_is_refused_outside_it_and_all_swaps_have_one_cap(string time, string answered)
    {
        Good piece = Collections.Of("Halloween").First(good => good.IsFurniture);
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = DateTimeOffset.Parse(time, null) });
        await using Client ann = await SignIn(test, coins: 500);
        (string, int)[] swaps = [("Available", 3), ("Autumn", 2), ("Easter", 2), ("Easter", 1), ("Available", 3), ("NewYear", 9)];
        // The swaps go out in this order whatever the season. In the November row 3 and 2 are
        // taken, which leaves 2 of a cap of 7, so the second Available swap of 3 gets no answer.
        foreach ((string swap, int things) in swaps)
        {
            await ann.SendData($$"""{"command":"exchange{{swap}}Valute","thingsForExchange":{"Fish1":{{things}}} }""");
        }

        await ann.SendData(Client.Order($"Furniture/{piece.Category}/{piece.Name}", command: "buyEvents"));
        // Refused commands stay unanswered, so this harmless one goes last: its answer tells the
        // loop below that nothing more will come.
        await ann.SendData("""{"command":"deleteMuted","value":[]}""");
        const string Last = "successfullDeletedFromMuted";
        var answers = new List<string>();
        while (answers.LastOrDefault() != Last)
        {
            answers.Add(Client.Text(await ann.HearData(Exchanged, "successedGetEventValuteAutumn", "successedGetEventValuteEaster",
                "successedGetEventValuteNewYear", "successfulPurchaseEventValute", Last), "command"));
        }

        // The closing answer is dropped; what is left must match in order as well as in content.
        Assert.Equal(answered, string.Join(' ', answers.SkipLast(1)));
    }

    /// <summary>The game's midnight is nine hours after that noon.</summary>
    [Theory]
    [InlineData(8, 2)]
    [InlineData(10, 7)]
    public async Task The_cap_begins_afresh_at_midnight(int hoursLater, int cap)
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = october });
        // The block ends the first client's session before the world is started again.
        await using (Client before = await SignIn(test, coins: 0))
        {
            await before.AskData(Exchange("""{"Fish1":5}"""), Exchanged);
        }

        // Eight hours on it is 20:00 and the 5 used coins still count, so 7 - 5 = 2 remain. Ten
        // hours on it is 22:00, past midnight, and the whole 7 are back.
        await test.StartAgain(settings => settings with { Date = october.AddHours(hoursLater) });
        await using Client ann = await test.SignIn("ann");
        Assert.Equal(cap, Cap(ann));
    }

    [Fact]
    public async Task Who_plays_past_midnight_hears_of_the_new_days_swaps()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = october });
        await using Client ann = await SignIn(test, coins: 0);
        await ann.GoHome();
        // Uses up the whole cap, so the 7 heard at the end can only come from a renewal.
        await ann.AskData(Exchange("""{"Fish1":7}"""), Exchanged);
        // Instead of moving the clock on, the account is set back: its quests and its last renewal
        // are dated yesterday, so the running world finds a new day for it.
        test.Change(ann, account =>
        {
            QuestBook.Fill(account, test.World.Now - GameTime.Day);
            account.Own[Purse.LastRenewed] = GameTime.DayNumber(test.World.Now) - 1;
        });
        Assert.Equal("7", Client.Text(await ann.HearData("exchangesRenewed"), "availableExchangeValute"));
    }

    /// <summary>
    /// The first evening buys something small; the dearest thing takes days, and who comes every day gets half of all or more.
    /// </summary>
    [Theory]
    [InlineData("2022-10-01", "2022-11-10", "Halloween", "Halloween2022")]
    [InlineData("2023-02-01", "2023-02-25", "Defender Day", "Defender")]
    [InlineData("2023-04-01", "2023-04-30", "Easter", "Easter2023")]
    public async Task A_festivals_goods_take_more_than_a_day_and_no_more_than_a_season(
        string first, string last, string festival, string shop)
    {
        DateTimeOffset noon = DateTimeOffset.Parse(first + "T12:00Z", null);
        // Both the first and the last day count: 1 October to 10 November is 40 days apart and
        // makes 41.
        int days = (DateTimeOffset.Parse(last + "T12:00Z", null) - noon).Days + 1;
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = noon });
        await using Client ann = await test.SignIn("ann");
        // Sums the coins of the quests open on the first day, which are counted once and not for
        // each day.
        int quest = Rules.EventQuests(noon.ToUnixTimeSeconds())
            .Sum(open => int.Parse(Client.Text(open.Value!["rewards"], "eventValute"), null));
        int[] prices = [.. Collections.Of(festival).Select(good => (int)EventShop.Price(
            good.IsFurniture ? "furniture" : "clothes", good.Category, good.Name, "priceEventValute")!)];
        // What a newcomer can have on the first evening: the coins held at sign-in, the quests'
        // rewards and one full cap.
        int firstDay = Coins(ann) + quest + Cap(ann);
        // The upper bound is one below the dearest price, so the first day must not be enough for
        // it.
        Assert.InRange(firstDay, prices.Min(), prices.Max() - 1);
        // The first day already holds one cap, hence days - 1 more. The total has to lie between
        // half the price of all goods and the whole of it.
        Assert.InRange(firstDay + ((days - 1) * Cap(ann)), prices.Sum() / 2, prices.Sum());
        // Ties the prices from EventShop to the shop's own catalogue, at least for the dearest
        // piece.
        Assert.Contains(prices.Max().ToString(null as IFormatProvider), Catalogue.Read($"Shops/Events/Shop{shop}.json").ToJsonString());
    }

    [Fact]
    public void The_sale_of_past_festivals_has_the_things_of_all_of_them()
    {
        string sale = Catalogue.Read("Shops/Events/SaleSummerFest201620172018201920202021.json").ToJsonString();
        // The quotes around the name keep a short name from being found inside a longer one.
        Assert.All(EventShop.All.SelectMany(shop => shop.Festivals).SelectMany(Collections.Of),
            good => Assert.Contains($"\"{good.Name}\"", sale));
    }

    /// <summary>Each festival's shop closes some hours after the midnight of its last day, which is at 21:00.</summary>
    [Theory]
    [InlineData("ShopHalloween2022", "2022-10-15T12:00Z", 0, 1, true)]
    [InlineData("ShopHalloween2022", "2022-10-15T12:00Z", -1, 1, false)]
    [InlineData("ShopHalloween2022", "2022-10-15T12:00Z", 500, 2, false)]
    [InlineData("ShopHalloween2022", "2022-11-10T23:00Z", 0, 1, true)]
    [InlineData("ShopNewYear", "2022-12-01T12:00Z", 0, 1, true)]
    [InlineData("ShopNewYear", "2023-01-15T23:00Z", 0, 1, true)]
    [InlineData("ShopNewYear", "2023-02-01T12:00Z", 0, 1, false)]
    [InlineData("ShopDefender", "2023-02-25T23:00Z", 0, 1, true)]
    [InlineData("ShopEaster2023", "2023-04-01T12:00Z", 0, 1, true)]
    [InlineData("ShopEaster2023", "2023-04-30T23:00Z", 0, 1, true)]
    [InlineData("ShopEaster2023", "2023-05-01T12:00Z", 0, 1, false)]
    public async Task A_festivals_piece_costs_the_catalogues_price_as_long_as_its_shop_is_open(
        string shop, string time, int spare, int count, bool isSold)
    {
        (string category, JsonNode? shelf) = Catalogue.Read($"Shops/Events/{shop}.json")["furniture"]!.AsObject().First();
        (string name, JsonNode? offer) = shelf!.AsObject().First();
        // spare is what the player holds beyond the price of one piece: -1 falls a single coin
        // short, and 0 pays exactly.
        int coins = int.Parse(Client.Text(offer, "priceEventValute"), null) + spare;
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = DateTimeOffset.Parse(time, null) });
        await using Client ann = await SignIn(test, coins);
        await ann.SendData(Client.Order($"Furniture/{category}/{name}", count, command: "buyEvents"));
        await ann.Init();
        // A sale of one piece leaves just the spare coins. A refusal must leave all coins in place
        // and the piece out of the owned furniture, so both are compared at once; this also covers
        // the order for 2, which is refused even with 500 to spare.
        Assert.Equal((isSold ? spare : coins, isSold), (Coins(ann), Client.Text(ann.State, "buyedFurnitureUnity").Contains($"\"{name}\"")));
    }

    [Fact]
    public async Task Clothes_that_are_owned_are_not_paid_for_again()
    {
        Good piece = Collections.Of("Halloween").First(good => !good.IsFurniture);
        string order = Client.Order($"Clothes/{piece.Category}/{piece.Name}", command: "buyEvents");
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = october });
        await using Client ann = await SignIn(test, coins: 500);
        string diamonds = Client.Text(ann.State, "diamonds");
        JsonObject bought = await ann.AskData(order, "successfulPurchaseEventValute");
        await ann.SendData(order);
        // Tries the same piece by the other way, an order with the default command and the
        // ClothesEvent path, which could otherwise charge for it.
        await ann.SendData(Client.Order($"ClothesEvent/{piece.Category}/{piece.Name}"));
        await ann.Init();
        // The first purchase's answer carries the balance after paying. Neither later order may
        // change it, nor the diamonds noted before.
        Assert.Equal(((int)bought["eventValute"]!, diamonds), (Coins(ann), Client.Text(ann.State, "diamonds")));
    }

    [Fact]
    public async Task The_gift_counts_the_real_friends_and_a_second_try_is_not_answered_as_a_gift()
    {
        const string Take = """{"command":"takeEventValute","countValute":40}""";
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = october });
        await using Client bob = await test.SignIn("bob");
        await using Client ann = await SignIn(test, coins: 0);
        // Has to come before the gift: this list, with bob as its one entry, is where the number
        // of friends comes from. The 40 that the client claims in Take is not believed, and 1 is
        // paid.
        await ann.AskData($$"""{"command":"getPlayingUsers","items":[["{{bob.Id}}","1"]]}""", "successfullGetPlayingUsers");
        Assert.Equal("1", Client.Text(await ann.AskData(Take, "successedGetEventValute"), "countValute"));

        await ann.SendData(Take);
        await ann.SendData(Exchange("""{"Fish1":2}"""));
        // Listens for both answers and takes whichever comes first. If the second try were
        // answered as a gift, that would be heard before the exchange. The exchange's countValute
        // is the whole balance: 1 from the gift and 2 for the fish make 3.
        JsonObject next = await ann.HearData("successedGetEventValute", Exchanged);
        Assert.Equal((Exchanged, "3"), (Client.Text(next, "command"), Client.Text(next, "countValute")));
    }

    [Fact]
    public async Task The_gift_for_friends_goes_up_to_the_number_that_its_window_tells()
    {
        string told = Texts.English.Text("(Максимум 40 друзей, 1 друг = 1 {0})");
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = october });
        await using Client ann = await SignIn(test, coins: 0);
        // Both the stored friends and the claim are set to 500, far above the limit, so that only
        // the limit decides the gift.
        test.Change(ann, account => account.Own[Purse.PlayingFriends] = 500);
        JsonObject gift = await ann.AskData("""{"command":"takeEventValute","countValute":500}""", "successedGetEventValute");
        // The space before the number keeps it from matching the tail of a longer one, such as 40
        // in 140. A changed limit has to be changed in the window's text too.
        Assert.Contains($" {gift.Number("countValute")} friends", told);
    }

    /// <summary>
    /// One world through the year, so that a file that was kept from the season before would show. In somebody's own place a festival
    /// goes on after its last day, 25 February.
    /// </summary>
    [Fact]
    public async Task The_shared_shop_has_the_goods_and_the_coin_of_the_season_under_a_mark_of_their_own()
    {
        const string Folder = "/ssd/VK/Pelmora/";
        await using TestWorld test = await TestWorld.Start();
        // Holds the pictures and the date marks together; Add returns false on a repeat, so a
        // picture or mark carried over from an earlier season fails.
        var seen = new HashSet<string>();
        foreach ((string day, string[] collections) in new[]
        {
            ("2022-12-20", ["New Year"]), ("2023-02-26", ["Defender Day", "Summer festival"]), ("2023-04-07", (string[])["Easter"]),
        })
        {
            // Restarts the same world instead of making a new one, since only then could files of
            // the former season still lie there.
            await test.StartAgain(settings => settings with { Date = DateTimeOffset.Parse(day + "T12:00Z", null) });
            // The address stays ShopEaster2023.json in each season; only the contents change, so
            // clients depend on the mark below to notice.
            string goods = await test.Get(Folder + "Shops/Events/ShopEaster2023.json");
            Assert.All(collections.SelectMany(Collections.Of), good => Assert.Contains($"\"{good.Name}\"", goods));
            Assert.True(seen.Add(await test.Get(Folder + "GUIElements/UniversalShopEaster.crn")));

            JsonNode entry = JsonNode.Parse(await test.Get(Folder + "cacheControlCRN.json"))!["ShopEaster2023.json"]!;
            // The listed size must equal the length of the text just served, and the date must be
            // one that no earlier season had.
            Assert.Equal((goods.Length, true), ((int)entry["size"]!, seen.Add(Client.Text(entry, "date"))));
        }
    }

    [Theory]
    [InlineData("2022-10-15", "35")]
    [InlineData("2026-10-15", "")]
    [InlineData("2023-04-30", "21")]
    [InlineData("2023-05-01", "")]
    [InlineData("2027-02-10", "")]
    [InlineData("2027-01-05", "41")]
    [InlineData("2027-07-01", "27")]
    public void A_festivals_quest_is_given_only_when_it_can_be_done(string day, string quest)
    {
        long noon = DateTimeOffset.Parse(day + "T12:00Z", null).ToUnixTimeSeconds();
        // With no quest open the joined text is empty, and two would show as two keys with a space
        // between, so each row fixes the exact set.
        Assert.Equal(quest, string.Join(' ', Rules.EventQuests(noon).Select(open => open.Key)));
    }

    [Fact]
    public async Task Waits_go_back_with_the_date_and_days_of_vip_outlast_the_journey()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = null });
        // Kept as a fixed moment, not as time left, because vip must come through the change of
        // date unaltered.
        long vip = test.World.Now + (30 * GameTime.Day);
        await using (Client ann = await test.SignIn("ann"))
        {
            test.Change(ann, account =>
            {
                (account.State["vip"], account.State["atWorkUnity"]) = (vip, test.World.Now + 2000);
                account.State.Section("effects")["C_Increase"] = test.World.Now + 500;
            });
        }

        // The second start on that day must not take the years off again.
        for (int start = 0; start < 2; start++)
        {
            await test.StartAgain();
            await using Client back = await test.SignIn("ann");
            test.Change(back, account =>
            {
                // 2000 seconds were left when the account was changed. The same wait must still be
                // left by the new world's clock, with up to 1000 seconds allowed for the time the
                // test itself takes.
                Assert.InRange(account.State.Number("atWorkUnity") - test.World.Now, 1000, 2001);
                Assert.InRange(account.State.Object("effects").Number("C_Increase") - test.World.Now, 100, 501);
                // Unlike the waits, vip is compared as the absolute time that was stored.
                Assert.Equal(vip, account.State.Number("vip"));
            });
        }
    }

    [Fact]
    public async Task A_clock_that_was_ahead_locks_nothing_for_longer_than_a_rest_lasts()
    {
        await using TestWorld test = await TestWorld.Start();
        // 3000 days lie far beyond any wait the game sets, so each value left uncorrected would
        // stand out.
        long later = test.World.Now + (3000L * GameTime.Day);
        await using (Client ann = await test.SignIn("ann"))
        {
            // Writes the far time into waits of different shapes: plain fields, one nested in a
            // pet's skill, one in an object and one in account.Own, which is kept apart from
            // State.
            test.Change(ann, account =>
            {
                JsonObject state = account.State;
                (state["atWorkUnity"], state["changeWorkTimer"], state["skillsTimestamp"], state["vip"]) = (later, later, later, later);
                (state["timestampCalendar"], state["takeGiftEntries"]) = (later, 1);
                state.Section("pets").Section("0").Section("skills")["sit"] = new JsonObject { ["level"] = 1, ["time"] = later };
                state["muted"] = new JsonObject { ["time"] = later };
                account.Own["complainedAt"] = later;
            });
        }

        await test.StartAgain();
        await using Client back = await test.SignIn("ann");
        test.Change(back, account =>
        {
            JsonObject state = account.State;
            long[] waits =
            [
                state.Number("atWorkUnity"), state.Number("changeWorkTimer"), state.Number("skillsTimestamp"),
                state.Number("timestampCalendar"), state.Object("pets").Object("0").Object("skills").Object("sit").Number("time"),
                account.Own.Number("complainedAt"),
            ];
            // The lower bound of 1 rules out that a wait was simply removed or set to zero; the
            // upper one allows a week from the new start.
            Assert.All(waits, time => Assert.InRange(time, 1, test.World.Now + (7 * GameTime.Day)));
            // The calendar is held more strictly than the other waits: its time may not lie in the
            // future at all.
            Assert.InRange(state.Number("timestampCalendar"), 1, test.World.Now);
            Assert.Equal(later, state.Number("vip"));

            // The clock of a fixed day starts anew with the world.
            Assert.InRange(state.Object("muted").Number("time"), later - 60, later);
        });
    }

    [Fact]
    public async Task A_spell_costs_nothing_and_the_pumpkin_is_told_how_long_it_lasts()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = october });
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        // With Purse.Second at zero, bob's success shows that the spell asks for none of it.
        test.Change(bob, account => Purse.Of(account)[Purse.Second] = 0);
        await ann.GoHome();
        await bob.Visit(ann);

        JsonObject seen = await bob.Ask(
            $$"""{"command":"applyEffectOnUser","newEffectName":"PumpkinCat","user_id":"{{ann.Id}}"}""", "successEffectOnUser");
        // The caster and the one who is enchanted get different answers, and both must tell the
        // same time.
        JsonObject felt = await ann.Hear("successEffect");
        Assert.Equal("PumpkinCat", Assert.Single(felt["effects"]!.AsObject()).Key);
        Assert.Equal(Client.Text(seen, "effectTime"), Client.Text(felt, "effectTime"));
        // The pumpkin lasts at most a fifth of the usual EffectTime.
        Assert.InRange(felt.Number("effectTime"), 1, ThingCommands.EffectTime / 5);

        // What lasts already is not replaced.
        JsonObject vain = await bob.Ask(
            $$"""{"command":"applyEffectOnUser","newEffectName":"PumpkinAngry","user_id":"{{ann.Id}}"}""", "successEffectOnUser");
        // The second spell is still answered as a success; only the time of 0 tells that it did
        // nothing, and the saved account must hold the first effect alone.
        Assert.Equal(0, vain.Number("effectTime"));
        Assert.Equal("PumpkinCat", Assert.Single(test.Saved(ann)["effects"]!.AsObject()).Key);
    }

    [Fact]
    public async Task The_merchants_quest_pays_medals_once()
    {
        const string Complete = """{"command":"tryCompleteQuest","type":"event","index":"19"}""";
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = new(2023, 2, 23, 12, 0, 0, TimeSpan.Zero) });
        await using Client ann = await SignIn(test, coins: 1);
        // The quest needs the four threads and the talk with the merchant, so both come before the
        // attempt to complete it.
        test.Change(ann, account => Belongings.Give(account, "C_Thread", 4));
        await ann.SendData("""{"command":"trackQuestEvent","event":"talkMerchantLunarAction","count":1}""");
        // The answer's countValute is the balance and not the reward, so the one coin from SignIn
        // is added to the listed amount.
        long paid = 1 + Listed.Number("EventQuests/19/rewards/eventValute");
        Assert.Equal(paid, (await ann.AskData(Complete, "successedGetEventValuteEaster")).Number("countValute"));

        await ann.SendData(Complete);
        await ann.Init();
        // The second attempt is given no answer to wait for, so the unchanged balance after Init
        // is the proof.
        Assert.Equal(paid, Coins(ann));
    }

    [Fact]
    public async Task A_second_snowball_earns_nothing_and_says_how_long_to_wait()
    {
        // Three months on is 15 January, when the New Year festival is still open.
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = october.AddMonths(3) });
        await using Client ann = await test.SignIn("ann");
        await using Client eve = await test.SignIn("eve");
        await ann.GoHome();
        await eve.Visit(ann);
        string snowball = $$"""{"command":"setEventValuteSnowed","snowedID":"{{ann.Id}}"}""";
        JsonObject hit = await eve.AskData(snowball, "successedGetEventValuteScared");
        Assert.Equal(ann.Id, Client.Text(await eve.AskData(snowball, "yourFriendAlreadyScared"), "scaredID"));

        await eve.Init();
        // valuteTwo in the first answer is the balance after the hit; the second throw must not
        // have raised it.
        Assert.Equal(Client.Text(hit, "valuteTwo"), Client.Text(eve.State["eventValute"], "valuteTwo"));
        Assert.NotNull(eve.State["scared"]![ann.Id]);

        // An hour later, whoever was hit then is forgotten.
        test.Change(eve, account => account.State["scared"] = new JsonObject { [ann.Id] = test.World.Now, ["7"] = test.World.Now });
        JsonObject again = await eve.AskData(snowball, "successedGetEventValuteScared");
        Assert.Equal(1, int.Parse(Client.Text(again, "valuteTwo")) - int.Parse(Client.Text(hit, "valuteTwo")));
        // Ann is entered anew by this throw, while the expired player 7 must be gone from the
        // list.
        Assert.Equal([ann.Id], again["scared"]!.AsObject().Select(player => player.Key));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(330, false)]
    public async Task A_valentine_is_remembered_as_given_until_the_year_ends(int daysLater, bool isGiven)
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = february });
        await using (Client ann = await test.SignIn("ann"))
        await using (Client giver = await test.SignIn("eve"))
        {
            await giver.GoHome();
            await giver.Ask($$"""{"command":"giveValentineGift","userID":"{{ann.Id}}"}""", "updateValentines");
        }

        // One day on is 15 February of the same year; 330 days on is 10 January of the next, when
        // the mark must be gone.
        await test.StartAgain(settings => settings with { Date = february.AddDays(daysLater) });
        await using Client eve = await test.SignIn("eve");
        Assert.Equal(isGiven, eve.State.ContainsKey("valentine_donated"));
    }

    /// <summary>
    /// things is put in as raw JSON and not as a quoted string, so callers pass a whole object.
    /// </summary>
    private static string Exchange(string things) => $$"""{"command":"exchangeAvailableValute","thingsForExchange":{{things}}}""";

    /// <summary>
    /// The count reaches the client as text, hence the parsing; a missing value would make the test
    /// fail here.
    /// </summary>
    private static int Coins(Client player) => int.Parse(Client.Text(player.State["eventValute"], "count"), null);

    private static int Cap(Client player) => int.Parse(Client.Text(player.State, "availableExchangeValute"), null);

    /// <summary>
    /// Reads the world's own account and not the client's copy, so it needs no Init before it.
    /// </summary>
    private static Account AccountOf(TestWorld test, Client player) => test.World.Accounts.Find(player.Id)!;

    /// <summary>
    /// Signs ann in with a known purse and known goods. The caller owns the client and has to
    /// dispose of it.
    /// </summary>
    private static async Task<Client> SignIn(TestWorld test, int coins)
    {
        Client ann = await test.SignIn("ann");
        test.Change(ann, account =>
        {
            // Overwrites the balance, so coins that a newcomer starts with do not disturb the
            // sums.
            Purse.Of(account)[Purse.First] = coins;
            // Gives only the difference to 30, which brings the count to exactly 30 whatever the
            // account held before; the exchange test relies on the total of 60.
            Belongings.Give(account, "Fish1", 30 - Belongings.Count(account, "Fish1"));
            Belongings.Give(account, "Fish2", 30 - Belongings.Count(account, "Fish2"));
            Belongings.Give(account, "BoxHome", 1);
        });
        return ann;
    }
}
