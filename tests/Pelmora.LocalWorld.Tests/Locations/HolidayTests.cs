/*
 * Plays through the holiday places, their repairs and exchanges, and the places that players open
 * for themselves. The date matters to much of this, so tests set it in the settings when the world
 * starts, or start the world again at a later date. Create opens a place for an hour under a
 * password, WayTo builds the request that enters it, and GoTo takes the public way. Changes are
 * made through test.Change or by requests, then read from answers, from the client's State after
 * Init, or from the account itself.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Pelmora.LocalWorld.Catalogues;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>The holiday places, and those that players open for a time.</summary>
public sealed class HolidayTests
{
    private const string Entered = "successfullyConnectedToLocation";
    private const string Mended = "successedGetEventValute";

    /// <summary>
    /// Falls in the season of the chalet and on a full minute; the test of password guesses needs
    /// the latter.
    /// </summary>
    private static readonly DateTimeOffset december = new(2022, 12, 20, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// The first two rows lie on either side of the start: 21:00Z on November 30 is midnight of
    /// December 1 at UTC+3, and an hour earlier the Square is still reached directly.
    /// </summary>
    [Theory]
    [InlineData("2022-11-30T20:00Z", "Square")]
    [InlineData("2022-11-30T21:00Z", "NewYear")]
    [InlineData("2023-01-16T12:00Z", "Square")]
    [InlineData("2023-02-23T12:00Z", "DefenderDay")]
    public async Task On_holidays_the_way_to_the_square_leads_past_the_holiday_place(string time, string first)
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = DateTimeOffset.Parse(time, null) });
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await GoTo(bob, "Square");
        JsonObject entered = await GoTo(ann, "Square");
        // Bob has gone the same way before. In NewYear Ann is alone all the same, so the count is
        // 1; in the Square and in DefenderDay she finds him, which makes 2.
        Assert.Equal((first, first == "NewYear" ? 1 : 2),
            (Client.Text(entered, "locationName"), entered["locationData"]!["id"]!.AsObject().Count));
        // The holiday place is in the way just once: the second request, made from inside it,
        // reaches the Square.
        Assert.Equal("Square", Client.Text(await GoTo(ann, "Square"), "locationName"));
    }

    /// <summary>The mood is enough for three repairs. The world is started anew to let time pass.</summary>
    [Fact]
    public async Task A_repair_counts_in_the_chalet_in_its_turn_after_a_rest_and_while_the_mood_lasts()
    {
        await using TestWorld test = await TestWorld.Start();
        await using (Client newcomer = await test.SignIn("ann"))
        {
            // Exactly three times the price, so the fourth repair must fail for want of mood and
            // for no other reason.
            test.Change(newcomer, account => Purse.Of(account)[Purse.Second] = 3 * PriceList.ChaletRepair);
        }

        (string Place, int[] Tries, string Done)[] visits =
        [
            ("Park", [0], "0"), ("NewYear", [1, 0, 0, 1], "1"), ("NewYear", [0, 2], "1"), ("NewYear", [1], "2"),
            ("NewYear", [2], "3"), ("NewYear", [3], "3"),
        ];
        // In the second visit recipe 1 is out of turn, 0 counts, and the next 0 and 1 do not,
        // since the rest has just begun. In the third, 0 is done already and 2 is not due yet.
        // Then 1 and 2 count in one visit each, and 3 finds no mood left. The Park shows that
        // repairs count nowhere but in the chalet.
        foreach ((int hour, (string place, int[] tries, string done)) in visits.Index())
        {
            // Visits are 66 minutes apart, which is rest enough: recipe 2 counts one step after
            // recipe 1.
            await test.StartAgain(settings => settings with { Date = december.AddHours(hour * 1.1) });
            await using Client ann = await test.SignIn("ann");
            await GoTo(ann, place);
            foreach (int recipe in tries)
            {
                await ann.SendData($$"""{"command":"repairEventFurniture","currentRecipe":{{recipe}}}""");
            }

            // Init comes after the tries, so that the State read next reflects them.
            await ann.Init();
            // Before the first repair the counter may be missing, which is taken as 0.
            Assert.Equal(done, ann.State["collectedNYEvent"]?.ToString() ?? "0");
        }
    }

    [Fact]
    public async Task A_repair_turns_mood_into_festival_coins()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = december });
        await using Client ann = await test.SignIn("ann");
        // In December this leads to the chalet, where repairs are possible, and not to the Square
        // itself.
        await GoTo(ann, "Square");
        JsonNode before = ann.State["eventValute"]!;
        JsonObject after = await ann.AskData("""{"command":"repairEventFurniture","currentRecipe":0}""", Mended);
        // Differences are compared, so the balances at the start don't matter: 15 coins are gained
        // while the second currency falls by the price of a repair.
        Assert.Equal((15, -PriceList.ChaletRepair), ((int)after["countValute"]! - (int)before["count"]!, (int)after["valuteTwo"]! - (int)before["valuteTwo"]!));
    }

    /// <summary>
    /// The chalet has nine repairs. After eight there is one to go and all three fish are taken;
    /// after nine they stay with their owner.
    /// </summary>
    [Theory]
    [InlineData(8, 3)]
    [InlineData(9, 0)]
    public async Task Santa_takes_things_only_while_there_is_something_to_mend(int repairs, int taken)
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = december });
        await using Client ann = await test.SignIn("ann");
        test.Change(ann, account =>
        {
            account.State["collectedNYEvent"] = repairs;
            Belongings.Give(account, "Fish1", 3);
        });
        await ann.SendData("""{"command":"exchangeNewYearValute","thingsForExchange":{"Fish1":3}}""");
        // Waits for a later answer, so that the exchange has been dealt with before the belongings
        // are counted.
        await ann.Init();
        test.Change(ann, account => Assert.Equal(3 - taken, Belongings.Count(account, "Fish1")));
    }

    /// <summary>Signs that can't be seen are left out, as of every name.</summary>
    [Theory]
    [InlineData("  ", null)]
    [InlineData(@"\u202E\u200B", null)]
    [InlineData(@" \u202ESea\nside", "Seaside")]
    public async Task Gold_buys_neither_rating_nor_lock_and_a_blank_name_becomes_the_owners(string name, string? shown)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        JsonObject made = await Create(ann, "goldCoins", name);
        // State still holds the balance from before the purchase and the answer the one after it,
        // so the difference is the price paid.
        Assert.Equal(PriceList.PlaceForAnHourInGold, int.Parse(Client.Text(ann.State, "goldCoins"), null) - int.Parse(Client.Text(made, "goldCoins"), null));

        JsonObject list = await ann.Ask("""{"command":"getLocationsList"}""", "locationsList");
        // The list arrives as an array whose first element is JSON text, which holds the rows;
        // hence the second parsing and the second index.
        JsonNode row = JsonNode.Parse(list["locationsList"]![0]!.ToString())![0]!;
        Assert.Equal(
            (shown ?? Client.Text(ann.State, "nickname"), "0", ""),
            (Client.Text(row, "locationUserName"), Client.Text(row, "rating"), Client.Text(row, "passMD5")));
    }

    [Fact]
    public async Task Every_place_of_everyday_life_can_be_had_for_oneself_and_is_listed_as_what_it_is()
    {
        string[] places =
            ["Home", "IceRink", "Square", "Beach", "MaidenCafe", "Club", "City", "CityNight", "Alley", "Park", "Aquapark", "SummerFest2021"];
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        // Paid in diamonds, a rating is kept: the 5 asked for here must appear in the list,
        // whereas gold gets 0.
        test.Play(ann, bob,
            [.. places.Select(place => $"createOwnLocation location={place} locationUserName=My{place} mode=diamonds time=1 rating=5")]);
        string list = (await bob.Ask("""{"command":"getLocationsList"}""", "locationsList"))["locationsList"]![0].Text();
        // Places and rows are matched by position, so the list must keep the order in which the
        // places were made.
        foreach ((string place, JsonNode? row) in places.Zip(JsonNode.Parse(list)!.AsArray()))
        {
            // Home is a room and the rest are locations, which changes the type in the list, the
            // command to enter and the answer to it.
            string type = place == "Home" ? "room" : "location";
            Assert.Equal((place, "My" + place, type, "5"), (Client.Text(row, "location"), Client.Text(row, "locationUserName"),
                Client.Text(row, "locationType"), Client.Text(row, "rating")));
            test.Play(ann, bob, place == "Home" ? $"bob connectToRoom room={row!["locationID"]}"
                : $"bob connectToLocation locationName={place} locationID={row!["locationID"]}");
            JsonObject there = await bob.Hear(place == "Home" ? "successfullyConnectedToRoom" : Entered);
            Assert.Equal((place, type), (Client.Text(there, "locationName"), Client.Text(there, "locationType")));
        }
    }

    [Fact]
    public async Task A_locked_home_opens_to_its_password_and_a_place_too_dear_is_not_made()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        // Sent without waiting for an answer. The creation that follows is awaited, so this
        // request has been handled by the time the list is read.
        await ann.Send(
            """{"command":"createOwnLocation","locationUserName":"Dear","location":"Park","mode":"diamonds","time":9999,"rating":0}""");
        await Create(ann, "diamonds", "Nest", location: "Home");
        Assert.DoesNotContain("Dear", (await bob.Ask("""{"command":"getLocationsList"}""", "locationsList")).ToJsonString());

        // Asking by the owner's id leads to the question for a password, and the question names
        // the locationID to use from then on.
        JsonObject question = await bob.Ask($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""", "enterLocationPassword");
        // The password goes out as plain text here, although Create handed over its MD5 hash.
        string way = $$"""{"command":"connectToRoom","room":"{{Client.Text(question, "locationID")}}","password":"sesame"}""";
        Assert.NotNull((await bob.Ask(way.Replace("sesame", "barley"), "enterLocationPassword"))["wrongPassword"]);
        await bob.Ask(way, "successfullyConnectedToRoom");
    }

    [Fact]
    public async Task A_place_without_a_password_is_open_to_guests()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        JsonObject made = await Create(ann, "diamonds", "Cove", password: "");
        // Takes the password field out of the request altogether. A raw string literal can't have
        // a quote right before its closing quotes, so a space stands between them and Trim removes
        // it.
        await bob.Ask(WayTo(made).Replace(""","password":"sesame" """.Trim(), ""), Entered);
    }

    [Fact]
    public async Task Who_keeps_guessing_is_not_let_in_even_when_right()
    {
        // A minute has just begun.
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = december });
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        string way = WayTo(await Create(ann, "diamonds", "Cove"));
        // Six wrong guesses get the ordinary question again. The seventh try is right, but comes
        // within the same minute and must be refused as well.
        for (int guess = 0; guess < 6; guess++)
        {
            await bob.Ask(way.Replace("sesame", "guess" + guess), "enterLocationPassword");
        }

        long before = test.World.Now;
        long wait = (await bob.Ask(way, "enterLocationPassword")).Number("wait");
        // The wait lasts until the minute is over. The clock may move during the request, so the
        // times before and after it give the bounds: at second 10 before and 12 after, 48 to 50
        // will do.
        Assert.InRange(wait, 60 - (test.World.Now % 60), 60 - (before % 60));
        // The right password has been sent to the world by now, and the log must not show it.
        Assert.DoesNotContain(test.Log, line => line.Contains("sesame") || line.Contains("c8dae1c5"));
    }

    [Fact]
    public async Task An_own_place_stays_open_for_the_hours_that_were_paid()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        test.Play(ann, bob, "createOwnLocation locationUserName=Cove location=Beach mode=goldCoins time=2 rating=0");
        // Now counts seconds, hence the factor of 60. Two hours were paid for, so the place is
        // found after 119 minutes and gone after 121.
        test.Change(ann, account => Assert.Equal([true, false], new[] { 119, 121 }.Select(minutes =>
            OwnLocations.Find(account, "Beach", test.World.Now + (minutes * 60)) is not null)));
    }

    [Fact]
    public async Task Everybody_leaves_when_the_time_is_up()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Pace = 0.0001 });
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        string way = WayTo(await Create(ann, "diamonds", "Cove"));
        await ann.Ask(way, Entered);
        await bob.Ask(way, Entered);

        // Moves the end of the paid time to the present, so that the test need not wait an hour.
        test.Change(ann, account => OwnLocations.Find(account, "Beach", test.World.Now)!["until"] = test.World.Now);
        await ann.Hear("locationLifeTimeout");
        await bob.Hear("locationLifeTimeout");
        // The request that let Bob in before must now find no place, rather than ask for a
        // password.
        await bob.Ask(way, "locationNotExist");
    }

    /// <summary>
    /// Fits what Create makes by default: a Beach with the password sesame. Tests replace that word
    /// to guess wrong.
    /// </summary>
    private static string WayTo(JsonObject made) =>
        $$"""
        {"command":"connectToLocation","locationName":"Beach",
         "locationID":"{{Client.Text(made, "locationID")}}","password":"sesame"}
        """;

    /// <summary>
    /// Returns the whole answer, since the tests need the locationName beside the locationData.
    /// </summary>
    private static Task<JsonObject> GoTo(Client player, string place) =>
        player.Ask($$"""{"command":"connectToFreeLocation","location":"{{place}}"}""", Entered);

    /// <summary>A place for an hour.</summary>
    private static Task<JsonObject> Create(
        Client owner, string mode, string name, string location = "Beach", string password = "sesame") => owner.Ask(
        $$"""
        {"command":"createOwnLocation","locationUserName":"{{name}}","location":"{{location}}","mode":"{{mode}}","time":1,"rating":9,
         "passMD5":"{{Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(password)))}}"}
        """,
        "successfullyCreatedOwnLocation");
}
