using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Ann has a potion and Bob has glue. However a trade goes, nothing is doubled and nothing vanishes.</summary>
public sealed class TradeTests : IAsyncLifetime
{
    private const string Potion = """{"C_Increase":1}""";
    private const string Glue = """{"C_Glue":1}""";
    private const string Done = "successfullExchange";
    private const string Denied = "denyExchange";
    private const string Preview = "setPreviewsForExchange";
    private const string Ticked = "setCheckBoxExchange";

    private TestWorld test = null!;
    private Client ann = null!;
    private Client bob = null!;

    public ValueTask InitializeAsync() => Begin(pace: 0.03);

    private async ValueTask Begin(double pace)
    {
        test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = pace, AdminNetwork = "gp" });
        (ann, bob) = (await test.SignIn("ann"), await test.SignIn("bob"));
        await ann.Buy("Potions//C_Increase");
        await bob.Buy("ThingCraft//C_Glue");
        await ann.GoHome();
        await bob.Visit(ann);
    }

    public async ValueTask DisposeAsync()
    {
        await ann.DisposeAsync();
        await bob.DisposeAsync();
        await test.DisposeAsync();
    }

    [Fact]
    public async Task Things_change_hands_once_when_both_confirm_what_was_shown()
    {
        await Agree(ann, Potion, bob, Glue);
        await Confirm(ann, bob.Id, Potion, Glue);
        await Confirm(ann, bob.Id, Potion, Glue);
        await Confirm(bob, ann.Id, Glue, Potion);

        Assert.Equal("C_Glue 1", Things((await ann.Hear(Done))["thingsInventoryUnity"]!));
        Assert.Equal("C_Increase 1", Things((await bob.Hear(Done))["thingsInventoryUnity"]!));
    }

    [Theory]
    [InlineData("asks for more than was shown")]
    [InlineData("gives less than was shown")]
    [InlineData("unticks after the other has confirmed")]
    [InlineData("unticks before the other confirms")]
    [InlineData("swaps the goods and keeps the tick")]
    [InlineData("drinks the potion")]
    [InlineData("walks away")]
    public async Task A_trade_is_called_off_when_one_side(string does)
    {
        await Agree(ann, Potion, bob, Glue);
        (string gives, string gets) = (Potion, Glue);
        switch (does)
        {
            case "asks for more than was shown":
                gets = """{"C_Glue":5}""";
                break;
            case "gives less than was shown":
                gives = "{}";
                break;
            case "unticks after the other has confirmed":
                await Confirm(bob, ann.Id, Glue, Potion);
                await bob.Ask("""{"command":"useIt","thingName":"C_Glue"}""", "wrongEffect");
                await Tick(ann, bob.Id, "Off");
                await Tick(ann, bob.Id, "On");
                break;
            case "unticks before the other confirms":
                await Tick(ann, bob.Id, "Off");
                break;
            case "swaps the goods and keeps the tick":
                await Show(ann, bob.Id, gives = "{}");
                break;
            case "drinks the potion":
                await ann.Ask("""{"command":"useIt","thingName":"C_Increase"}""", "successEffect");
                break;
            case "walks away":
                await ann.Visit(bob);
                break;
        }

        await Confirm(ann, bob.Id, gives, gets);
        await Confirm(bob, ann.Id, Glue, Potion);

        JsonObject end = await bob.Hear(Denied, Done);
        Assert.Equal((Denied, ann.Id), (Client.Text(end, "command"), Client.Text(end, "userID")));
        Assert.Equal((does == "drinks the potion" ? "" : "C_Increase 1", "C_Glue 1"), (await Things(ann), await Things(bob)));
    }

    [Theory]
    [InlineData(true, Done)]
    [InlineData(false, Denied)]
    public async Task A_trade_waits_for_somebody_whose_line_is_lost_but_not_for_ever(bool goesOn, string end)
    {
        await DisposeAsync();
        await Begin(pace: goesOn ? 1 : 0.01);
        await Agree(ann, Potion, bob, Glue);
        await ann.DisposeAsync();
        await test.Until(() => test.World.Find(ann.Id) is null);
        ann = await ann.Return(test.Server);
        await ann.GoHome();
        if (goesOn)
        {
            await Show(ann, bob.Id, Potion);
            await bob.Hear(Preview);
            await Tick(ann, bob.Id, "On");
            await bob.Hear(Ticked);
            await Confirm(ann, bob.Id, Potion, Glue);
            await Confirm(bob, ann.Id, Glue, Potion);
        }

        Assert.Equal(end, Client.Text(await bob.Hear(Denied, Done), "command"));
    }

    [Fact]
    public async Task A_trade_that_has_gone_on_after_a_lost_line_may_take_its_time()
    {
        await Agree(ann, Potion, bob, Glue);
        test.World.Run(() =>
        {
            Player player = test.World.Find(ann.Id)!;
            IListener line = player.Multiplayer!;
            test.World.HangUp(player, line);
            player.Return(test.World, line);
            test.Play(ann, bob, "connectToRoom room=ANN", "sendPreviewsForExchange forUserID=BOB things=" + Potion);
        });
        Assert.True(await test.Later(61, () => test.World.Trades.IsTrading(test.World.Find(bob.Id)!)), "the trade was called off");
    }

    /// <summary>Nobody looks at a dead window, or waits for somebody who won't come back to the trade.</summary>
    [Theory]
    [InlineData("closes the game")]
    [InlineData("closes the game after a lost line")]
    [InlineData("is banned after agreeing to it")]
    [InlineData("is back before the loss is noticed")]
    [InlineData("loses the line at the same time")]
    public async Task A_trade_ends_at_once_when_the_partner(string does)
    {
        await DisposeAsync();
        await Begin(pace: 10);
        await Agree(ann, Potion, bob, Glue);
        await using Client left = ann;
        switch (does)
        {
            case "closes the game":
                await ann.Close();
                break;
            case "closes the game after a lost line":
                ann = await ann.Return(test.Server);
                await ann.Ask("""{"command":"updateSubscriptions"}""", "updateSubscriptions");
                await ann.Close();
                break;
            case "is banned after agreeing to it":
                await Confirm(ann, bob.Id, Potion, Glue);
                await using (Client judge = await test.SignIn("kim", "gp"))
                {
                    await judge.Ask($$"""{"command":"ban","userID":"{{ann.Id}}","banTime":60,"reason":{"spam":1} }""", "successedBanned");
                }

                break;
            case "is back before the loss is noticed":
                await Confirm(bob, ann.Id, Glue, Potion);
                await bob.Ask("""{"command":"updateSubscriptions"}""", "updateSubscriptions");
                ann = await ann.Return(test.Server);
                await ann.GoHome();
                break;
            case "loses the line at the same time":
                await ann.DisposeAsync();
                await bob.DisposeAsync();
                await test.Until(() => test.World.Find(ann.Id) is null && test.World.Find(bob.Id) is null);
                (ann, bob) = (await ann.Return(test.Server), await bob.Return(test.Server));
                await ann.GoHome();
                await bob.Visit(ann);
                await Show(bob, ann.Id, Glue);
                break;
        }

        Assert.True((await bob.Hear(Denied)).ContainsKey("byYou"), "Ann has called nothing off");
        Assert.Equal("C_Glue 1", await Things(bob));
    }

    /// <summary>Whoever has confirmed first and loses the line can't know what the other one has done then.</summary>
    [Theory]
    [InlineData(true, Done, "C_Glue 1")]
    [InlineData(false, Denied, "C_Increase 1")]
    public async Task A_confirmation_that_comes_again_is_answered_with_what_became_of_the_trade(bool isMade, string answer, string things)
    {
        await Agree(ann, Potion, bob, Glue);
        string confirmation = $$"""
            {"command":"beginExchange","forUserID":"{{bob.Id}}","thingsForSend":{{Potion}},"thingsForReceive":{{Glue}},"deed":5}
            """;
        await ann.Send(confirmation);
        await ann.Ask("""{"command":"updateSubscriptions"}""", "updateSubscriptions");
        if (isMade)
        {
            await Confirm(bob, ann.Id, Glue, Potion);
            await bob.Hear(Done);
        }

        await ann.DisposeAsync();
        await test.Until(() => test.World.Find(ann.Id) is null);
        if (!isMade)
        {
            Assert.True((await bob.Hear(Denied)).ContainsKey("byYou"), "Ann has called nothing off");
        }

        ann = await ann.Return(test.Server);
        await ann.Ask(confirmation, answer);
        Assert.Equal(things, await Things(ann));
    }

    [Theory]
    [InlineData("{}", Denied)]
    [InlineData("""{"C_Glue":9}""", Denied)]
    [InlineData("""{"C_Glue":1,"C_Increase":1}""", Done)]
    public async Task Who_has_agreed_to_an_offer_is_asked_again_for_less_but_not_for_more(string then, string end)
    {
        test.Change(ann, account => Belongings.Give(account, "C_Glue", 9));
        await Agree(ann, Potion, bob, Glue);
        await Show(ann, bob.Id, then);
        await Tick(ann, bob.Id, "On");
        await bob.Hear(Ticked);
        await Confirm(ann, bob.Id, then, Glue);
        await Confirm(bob, ann.Id, Glue, then);
        Assert.Equal(end, Client.Text(await bob.Hear(Denied, Done), "command"));
    }

    [Fact]
    public async Task Only_what_one_owns_is_shown_to_the_partner()
    {
        await Open(ann, bob);
        foreach (string things in (string[])[Glue, """{"C_Increase":2}""", """{"C_Increase":0}""", """{"C_Increase":-1}""",
            """{"C_Increase":"x"}""", """{"counter":1}""", "[]"])
        {
            await Show(ann, bob.Id, things);
        }

        await Show(ann, bob.Id, Potion);
        Assert.Equal(Potion, (await bob.Hear(Preview))["things"]!.ToJsonString());
    }

    [Fact]
    public async Task An_acceptance_that_nobody_asked_for_opens_no_trade()
    {
        await bob.Ask($$"""{"command":"acceptedExchange","userID":"{{ann.Id}}"}""", Denied);
        await Show(bob, ann.Id, Glue);
        await bob.Send("""{"command":"actionOnPlayer","animation":"laught"}""");

        Assert.Equal("actionOnPlayer", Client.Text(await ann.Hear("acceptedExchange", Preview, "actionOnPlayer"), "command"));
    }

    [Fact]
    public async Task Nobody_trades_with_two_at_once()
    {
        await using Client kim = await test.SignIn("kim");
        await kim.Visit(ann);
        await Agree(ann, Potion, bob, Glue);
        Assert.Equal("busy", Client.Text(await kim.Ask($$"""{"command":"startExchange","userID":"{{ann.Id}}"}""", "offerFailed"), "why"));

        await ann.Send($$"""{"command":"startExchange","userID":"{{kim.Id}}"}""");
        await kim.Hear("startExchange");
        await kim.Ask($$"""{"command":"acceptedExchange","userID":"{{ann.Id}}"}""", Denied);
        await Confirm(ann, bob.Id, Potion, Glue);
        await Confirm(bob, ann.Id, Glue, Potion);
        await bob.Hear(Done);
        Assert.Equal(("C_Glue 1", "C_Increase 1"), (await Things(ann), await Things(bob)));
    }

    [Fact]
    public async Task When_both_have_asked_a_yes_and_a_no_at_once_end_the_trade_for_both()
    {
        await ann.Send($$"""{"command":"startExchange","userID":"{{bob.Id}}"}""");
        await bob.Hear("startExchange");
        await bob.Send($$"""{"command":"startExchange","userID":"{{ann.Id}}"}""");
        await ann.Hear("startExchange");
        await ann.Send($$"""{"command":"acceptedExchange","userID":"{{bob.Id}}"}""");
        await bob.Hear("acceptedExchange");
        await bob.Ask($$"""{"command":"denyExchange","userID":"{{ann.Id}}"}""", Denied);
        await ann.Hear(Denied);
    }

    [Fact]
    public async Task Handmade_boxes_take_their_content_along()
    {
        const string Box = """{"BoxHandmade":2}""";
        await ann.AskData("""{"command":"selectProfession","profession":"cook"}""", "successfullySelectProfession");
        await ann.Buy("BuyCraft/cook/0");
        await ann.Buy("BuyCraft/cook/1");
        await Agree(ann, Box, bob, Glue);
        await Confirm(ann, bob.Id, Box, Glue);
        await Confirm(bob, ann.Id, Glue, Box);
        await bob.Hear(Done);

        foreach (JsonNode? recipe in Catalogue.Read("Hobbie.json")["cook"]!.AsArray().Take(2))
        {
            JsonObject opened = await bob.AskData("""{"command":"openBox","boxName":"BoxHandmade"}""", "successfullyOpenedBox");
            Assert.Equal(Client.Text(recipe!["result"], "name"), Client.Text(opened["rewards"]![0], "Name"));
        }
    }

    [Fact]
    public async Task A_neighbour_shows_something_answers_an_offer_and_ticks()
    {
        string neighbour = await MeetNeighbour();
        await ann.Ask($$"""{"command":"startExchange","userID":"{{neighbour}}"}""", "acceptedExchange");
        Assert.Single((await ann.Hear(Preview))["things"]!.AsObject());

        // A tick that comes before the neighbour has thought it over doesn't get less.
        await Show(ann, neighbour, Potion);
        await Tick(ann, neighbour, "On");
        JsonNode offer = (await ann.Hear(Preview))["things"]!;
        Assert.InRange(offer.AsObject().Sum(thing => Worth(thing.Key) * (int)thing.Value!), 1, Worth("C_Increase"));
        Assert.Equal("On", Client.Text(await ann.Hear(Ticked), "status"));
        await Confirm(ann, neighbour, Potion, offer.ToJsonString());

        Assert.Equal(
            string.Join(", ", offer.AsObject().Select(thing => $"{thing.Key} {thing.Value}")),
            Things((await ann.Hear(Done))["thingsInventoryUnity"]!));
    }

    [Fact]
    public async Task A_neighbour_who_trades_does_nothing_else()
    {
        string neighbour = await MeetNeighbour();
        await ann.Ask($$"""{"command":"startExchange","userID":"{{neighbour}}"}""", "acceptedExchange");
        await ann.Hear(Preview);
        Player mira = test.World.Find(neighbour)!;
        string Stands() => test.World.Run(() => $"{mira.X} {mira.Y} {mira.Action?.ToJsonString()}");

        // What was begun before comes to its end first.
        string before = "";
        for (int still = 0; still < 50; still++)
        {
            await Task.Delay(10);
            (before, still) = Stands() is var now && now == before ? (before, still) : (now, 0);
        }

        for (int look = 0; look < 200; look++)
        {
            Assert.Equal(before, Stands());
            await Task.Delay(10);
        }
    }

    [Fact]
    public async Task A_neighbour_takes_nothing_back_that_was_shown()
    {
        test.Change(ann, account => Belongings.Give(account, "C_Cloth"));
        string neighbour = await MeetNeighbour();
        await ann.Ask($$"""{"command":"startExchange","userID":"{{neighbour}}"}""", "acceptedExchange");
        string shown = (await ann.Hear(Preview))["things"]!.AsObject().Single().Key;
        await Show(ann, neighbour, """{"C_Cloth":1}""");
        Assert.Contains(shown, (await ann.Hear(Preview))["things"]!.AsObject());
    }

    [Theory]
    [InlineData("petFood1")]
    [InlineData("BoxHome")]
    public async Task A_neighbour_gives_about_what_the_offer_costs_in_its_shop(string thing)
    {
        test.Change(ann, account => Belongings.Give(account, thing));
        string neighbour = await MeetNeighbour();
        await ann.Ask($$"""{"command":"startExchange","userID":"{{neighbour}}"}""", "acceptedExchange");
        await ann.Hear(Preview);
        await Show(ann, neighbour, $$"""{"{{thing}}":1}""");
        JsonObject offer = (await ann.Hear(Preview))["things"]!.AsObject();
        Assert.InRange(offer.Sum(ware => offer.Number(ware.Key) * Worth(ware.Key)), Worth(thing) * 3 / 4, Worth(thing));
    }

    [Fact]
    public async Task A_neighbour_gives_nothing_for_nothing_and_sometimes_declines()
    {
        string neighbour = await MeetNeighbour();
        var answers = new List<string>();
        for (int i = 0; i < 5; i++)
        {
            await ann.Send($$"""{"command":"startExchange","userID":"{{neighbour}}"}""");
            answers.Add(Client.Text(await ann.Hear("acceptedExchange", Denied), "command"));
            if (answers[^1] != Denied)
            {
                await Tick(ann, neighbour, "On");
                Assert.Equal(Denied, Client.Text(await ann.Hear(Ticked, Denied), "command"));
            }
        }

        Assert.Single(answers, Denied);
    }

    [Fact]
    public async Task A_neighbour_stands_by_its_own_proposal_also_to_somebody_it_has_traded_with()
    {
        string neighbour = await MeetNeighbour();
        World world = test.World;
        for (int time = 0; time < 2; time++)
        {
            var proposal = new JsonObject { ["command"] = "startExchange", ["userID"] = ann.Id };
            world.Run(() => world.Answer(world.Find(neighbour)!, overMultiplayer: true, proposal));
            await ann.Hear("startExchange");
            await ann.Send($$"""{"command":"acceptedExchange","userID":"{{neighbour}}"}""");
            Assert.Equal(Preview, Client.Text(await ann.Hear(Preview, Denied), "command"));
            await Tick(ann, neighbour, "On");
            await ann.Hear(Denied);
        }
    }

    private static async Task Open(Client one, Client other)
    {
        await one.Send($$"""{"command":"startExchange","userID":"{{other.Id}}"}""");
        while (Client.Text(await other.Hear("startExchange"), "userID") != one.Id)
        {
            // A neighbour had the same idea.
        }

        await other.Send($$"""{"command":"acceptedExchange","userID":"{{one.Id}}"}""");
        await one.Hear("acceptedExchange");
    }

    private static async Task Agree(Client one, string gives, Client other, string gets)
    {
        await Open(one, other);
        foreach ((Client from, Client to, string things) in new[] { (one, other, gives), (other, one, gets) })
        {
            await Show(from, to.Id, things);
            await Tick(from, to.Id, "On");
            await to.Hear(Ticked);
        }
    }

    private static Task Show(Client from, string to, string things) =>
        from.Send($$"""{"command":"sendPreviewsForExchange","forUserID":"{{to}}","things":{{things}} }""");

    private static Task Tick(Client from, string to, string status) =>
        from.Send($$"""{"command":"setCheckBoxExchange","forUserID":"{{to}}","status":"{{status}}"}""");

    private static Task Confirm(Client from, string to, string gives, string gets) =>
        from.Send($$"""{"command":"beginExchange","forUserID":"{{to}}","thingsForSend":{{gives}},"thingsForReceive":{{gets}} }""");

    private static string Things(JsonNode inventory) =>
        string.Join(", ",
            inventory.AsObject().Where(thing => thing.Key != "counter").Select(thing => $"{thing.Key} {thing.Value!["quantity"]}"));

    private static long Worth(string thing)
    {
        const int CoinsPerDiamond = 40;
        if (Catalogue.Read("Shops/BoxesShop.json").Items("BoxesList").OfType<JsonObject>()
            .FirstOrDefault(offer => offer.Text("boxName") == thing) is { } box)
        {
            return box.Number("priceGoldCoins") + (CoinsPerDiamond * box.Number("priceDiamonds"));
        }

        JsonObject price = Catalogue.Read("Shops/ThingsPrice.json").Object(thing) ?? Rules.All.Object("PotionsShop").Object(thing)
            ?? Catalogue.Read("Shops/PetAccessories.json")
                .Select(offer => offer.Value!.AsObject()).First(offer => offer.Text("name") == thing);
        return price.Number("price") * (price.Text("valute") == "D" ? CoinsPerDiamond : 1);
    }

    private static async Task<string> Things(Client player)
    {
        await player.Init();
        return Things(player.Part("thingsInventoryUnity"));
    }

    private async Task<string> MeetNeighbour()
    {
        const string Mira = "100000101";
        await ann.Ask($$"""{"command":"connectToRoom","room":"{{Mira}}"}""", "successfullyConnectedToRoom");
        return Mira;
    }
}
