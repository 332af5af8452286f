using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>What one does, the others see: those who are there, and those who come later.</summary>
public sealed class ActingTests
{
    [Fact]
    public async Task Pets_that_follow_their_owner_are_seen_by_the_others()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        foreach (Client owner in (Client[])[ann, bob])
        {
            // Only the second is his to move.
            await bob.Send($$"""{"command":"movingPet","petID":"Pet_0_{{owner.Id}}","path":"{\"0\":[30,40]}"}""");
        }

        Assert.Equal($"Pet_0_{bob.Id}", Client.Text(await ann.Hear("movingPet"), "petID"));
    }

    [Fact]
    public async Task Guests_are_told_where_the_host_sits_and_how_the_pets_are()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        await ann.Send(
            """{"command":"actionOnFurniture","actionID":"3_46_0","x":2,"y":53,"destX":8,"destY":53,"orientation":"1","remember":"y"}""");
        JsonObject sits = await bob.Hear("actionOnFurniture");
        Assert.Equal(("2", "8", "y"), (Client.Text(sits, "x"), Client.Text(sits, "destX"), Client.Text(sits, "remember")));

        // Her client sends no way as long as it takes her to be alone.
        await ann.Send("""{"command":"movingPet","petIndex":"0","x":20,"y":30,"orientation":-1}""");
        JsonObject strolls = await bob.Hear("movingPet");
        Assert.Equal(("0", "20", """{"0":[20,30]}"""),
            (Client.Text(strolls, "petIndex"), Client.Text(strolls, "x"), Client.Text(strolls, "path")));

        await ann.Send("""{"command":"savePetsStatus","status":{"0":{"isWalked":"n","walkingCount":3,"sickCount":1,"isSick":"n"}}}""");
        Assert.Equal("3", Client.Text((await bob.Hear("newPetsData"))["status"]!["0"], "walkingCount"));
    }

    [Fact]
    public async Task A_seat_is_left_behind_with_the_room_that_it_stands_in()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        test.Play(ann, bob, "buy Rooms", "actionOnFurniture actionID=3_46_0 x=2 y=53 destX=8 destY=53 remember=y");
        await using Client cleo = await test.SignIn("cleo");
        Assert.Contains(ann.Id, (await cleo.Visit(ann))["locationData"]!["action"]!.AsObject());
        test.Play(ann, bob, "changeRoom newRoom=1");
        await using Client dan = await test.SignIn("dan");
        Assert.DoesNotContain(ann.Id, (await dan.Visit(ann))["locationData"]!["action"]!.AsObject());
    }

    /// <summary>What is passed on is looked up by the others: as a movement, a piece of furniture or a pet.</summary>
    [Theory]
    [InlineData("actionOnFurniture actionID=? x=2 y=53 destX=8 destY=53")]
    [InlineData("actionOnOtherPlayer actionID=BOB animation=? destX=20 destY=20")]
    [InlineData("actionOnOtherPlayer actionID=? animation=hug destX=20 destY=20")]
    [InlineData("actionOnPlayer animation=?")]
    [InlineData("actionOnPet actionID=? petIndex=0 action=stroke")]
    [InlineData("actionOnPet actionID=Pet_0_ANN petIndex=0 action=?")]
    public async Task An_action_under_no_proper_name_reaches_nobody(string action)
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Play(ann, bob, action.Replace("?", "../<b>"), "sendText text=sorry");
        Assert.Equal("incomingText", Client.Text(await bob.Hear(action.Split(' ')[0], "incomingText"), "command"));
    }

    [Fact]
    public void Pets_at_home_lie_side_by_side()
    {
        var owner = new Account("ann", NewPlayers.Ready(0), []);
        for (int i = 0; i < 6; i++)
        {
            Pets.Add(owner, "PetSkin1", "Mo");
        }

        string[] spots = [.. PetSpots.Of(owner).Select(spot => $"{spot.Value!["x"]} {spot.Value["y"]}")];
        Assert.Equal(7, spots.Length);
        Assert.Distinct(spots);
    }

    [Fact]
    public async Task Guests_see_a_pet_being_washed_and_cured()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, account => Array.ForEach(["soapPet", "pillPet"], thing => Belongings.Give(account, thing)));
        test.Play(ann, bob, "cleaningPet petIndex=0", "vetPet petIndex=0");
        foreach (string news in new[] { "successfullyCleanedPet", "successfullyVetPet" })
        {
            Assert.Equal($"Pet_0_{ann.Id}", Client.Text(await bob.Hear(news), "petID"));
        }
    }

    [Fact]
    public async Task Only_a_VIP_is_spared_the_gestures_of_others()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        string hug = $$"""{"command":"actionOnOtherPlayer","actionID":"{{ann.Id}}","animation":"hug","destX":20,"destY":20}""";
        test.Change(ann, account => (account.State["vip"], account.State["denyToInteractive"]) = (test.World.Now + 1000, "1"));
        await bob.Ask(hug, "denyToInteractionUser");
        await bob.Send("""{"command":"actionOnPlayer","animation":"wavingHand"}""");
        Assert.Equal("actionOnPlayer", Client.Text(await ann.Hear("actionOnOtherPlayer", "actionOnPlayer"), "command"));

        test.Change(ann, account => account.State["vip"] = 0);
        await bob.Send(hug);
        Assert.Equal(bob.Id, Client.Text(await ann.Hear("actionOnOtherPlayer"), "id"));
    }

    [Fact]
    public async Task A_neighbour_who_calls_comes_into_the_hosts_room()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.004 });
        await using Client ann = await test.SignIn("ann");
        test.Change(ann, account =>
        {
            account.Own["wasVisited"] = 1;
            account.State.Section("interiorUnity")["1"] = new JsonObject();
        });
        await ann.GoHome();
        await ann.Send("""{"command":"changeRoom","newRoom":"1"}""");
        Assert.Equal("1", Client.Text(await ann.Hear("userChangedLocalRoom"), "newRoom"));
    }

    [Fact]
    public async Task Who_comes_later_finds_people_as_a_hug_or_a_pet_has_left_them()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await using Client cleo = await test.SignIn("cleo");
        await ann.GoHome();
        await bob.Visit(ann);
        await ann.Send("""{"command":"movingPet","petIndex":"0","x":20,"y":30,"orientation":-1}""");
        await ann.Send("""{"command":"actionOnPlayer","animation":"wavingHand"}""");
        await bob.Hear("actionOnPlayer");
        await bob.Send(
            $$"""{"command":"actionOnOtherPlayer","actionID":"{{ann.Id}}","animation":"hug","destX":24,"destY":58,"orientation":"1"}""");

        // Whoever is hugged stops waving and turns round, once it has come to that.
        await ann.Send("""{"command":"setPosition","x":20,"y":61,"orientation":-1}""");
        Assert.Equal("61", Client.Text(await bob.Hear("setPosition"), "y"));
        await ann.Send("""{"command":"cancelAction"}""");
        await bob.Hear("cancelAction");
        await bob.Send("""{"command":"setPosition","x":18,"y":32,"orientation":1}""");
        await bob.Send("""{"command":"setPosition","x":1000,"y":-5,"orientation":1}""");
        await bob.Send("""{"command":"actionOnPlayer","animation":"wavingHand"}""");
        await bob.Send($$"""{"command":"actionOnPet","actionID":"Pet_0_{{ann.Id}}","petIndex":"0","action":"stroke"}""");
        await ann.Hear("actionOnPet");

        JsonNode seen = (await cleo.Visit(ann))["locationData"]!;
        Assert.Empty(seen["action"]!.AsObject());
        Assert.Equal("-1", Client.Text(seen["position"]![ann.Id], "orientation"));
        Assert.Equal("""{"x":18,"y":32,"orientation":1}""", seen["position"]![bob.Id]!.ToJsonString());

        await bob.Hear("userConnected");
        await ann.GoHome();
        Assert.Equal("20", Client.Text((await bob.Hear("userConnected"))["locationData"]!["petsPositionData"]!["0"], "x"));
    }
}
