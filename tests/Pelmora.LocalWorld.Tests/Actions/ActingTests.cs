/*
 * Lets clients act in one TestWorld and checks what the others hear at once, or find on a later
 * visit. Meet brings Ann and Bob together in Ann's home; SignIn adds latecomers, who read the
 * state of the place from the answer to Visit. Commands go out as JSON through Send or as short
 * lines through Play, and Hear waits for news under one of the given names. To show that something
 * is not passed on, a test sends a harmless message after it and checks that this one is heard
 * first.
 */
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
        // The order matters: Bob tries Ann's pet before his own. If the world passed the first
        // command on, Ann would hear that pet first and the check below would fail.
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
        // Numbers and texts are mixed on purpose in what is sent; Client.Text turns both into
        // text, so x=2 is compared as "2".
        await ann.Send(
            """{"command":"actionOnFurniture","actionID":"3_46_0","x":2,"y":53,"destX":8,"destY":53,"orientation":"1","remember":"y"}""");
        JsonObject sits = await bob.Hear("actionOnFurniture");
        Assert.Equal(("2", "8", "y"), (Client.Text(sits, "x"), Client.Text(sits, "destX"), Client.Text(sits, "remember")));

        // Her client sends no way as long as it takes her to be alone.
        await ann.Send("""{"command":"movingPet","petIndex":"0","x":20,"y":30,"orientation":-1}""");
        JsonObject strolls = await bob.Hear("movingPet");
        // Without a path in the command, the world makes one of a single step from x and y, so
        // that 20 and 30 become {"0":[20,30]}.
        Assert.Equal(("0", "20", """{"0":[20,30]}"""),
            (Client.Text(strolls, "petIndex"), Client.Text(strolls, "x"), Client.Text(strolls, "path")));

        // The status is saved under one name and reaches the guests under another, newPetsData,
        // still sorted by the index of the pet.
        await ann.Send("""{"command":"savePetsStatus","status":{"0":{"isWalked":"n","walkingCount":3,"sickCount":1,"isSick":"n"}}}""");
        Assert.Equal("3", Client.Text((await bob.Hear("newPetsData"))["status"]!["0"], "walkingCount"));
    }

    [Fact]
    public async Task A_seat_is_left_behind_with_the_room_that_it_stands_in()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        // The room has to be bought first, or there would be no room 1 to change to further down.
        test.Play(ann, bob, "buy Rooms", "actionOnFurniture actionID=3_46_0 x=2 y=53 destX=8 destY=53 remember=y");
        // Each look at the place needs a newcomer, since the answer to a visit holds the whole
        // state. Cleo comes while Ann sits and Dan after she has changed rooms, so the seat must
        // be in the first answer and gone from the second.
        await using Client cleo = await test.SignIn("cleo");
        Assert.Contains(ann.Id, (await cleo.Visit(ann))["locationData"]!["action"]!.AsObject());
        test.Play(ann, bob, "changeRoom newRoom=1");
        await using Client dan = await test.SignIn("dan");
        Assert.DoesNotContain(ann.Id, (await dan.Visit(ann))["locationData"]!["action"]!.AsObject());
    }

    /// <param name="news">All that Bob's game is told, in which nothing may be the wrong way round.</param>
    [Theory]
    [InlineData("actionOnFurniture actionID=3_46_0 x=2 y=53 destX=8 destY=54 orientation=-1 remember=y",
        "actionID=3_46_0 actionType=actionOnFurniture destX=8 destY=54 id=ANN orientation=-1 remember=y x=2 y=53")]
    [InlineData("actionOnFurniture actionID=3_46_0 x=2 y=53 destX=8 destY=54 orientation=1 remember=n",
        "actionID=3_46_0 actionType=actionOnFurniture destX=8 destY=54 id=ANN orientation=1 remember=n x=2 y=53")]
    [InlineData("actionOnOtherPlayer actionID=BOB animation=handshake destX=20 destY=21 orientation=-1",
        "actionID=BOB animation=handshake id=ANN orientation=-1 x=20 y=21")]
    [InlineData("actionOnPlayer animation=laught", "animation=laught id=ANN orientation=-1 x=40 y=50")]
    [InlineData("actionOnPet actionID=Pet_1_BOB petIndex=1 action=sit",
        "action=sit actionID=Pet_1_BOB id=ANN orientation=-1 petIndex=1 x=40 y=50")]
    [InlineData("cancelAction", "playerID=ANN")]
    [InlineData("moving x=12 y=31 orientation=-1 path={'0':[11,30],'1':[12,31]}",
        "id=ANN path={'0':[11,30],'1':[12,31]} positionData={'x':12,'y':31,'orientation':-1}")]
    [InlineData("setPosition x=12 y=31 orientation=-1", "id=ANN orientation=-1 x=12 y=31")]
    [InlineData("movingPet petIndex=1 x=22 y=33 orientation=-1 path={'0':[21,32],'1':[22,33]}",
        "orientation=-1 path={'0':[21,32],'1':[22,33]} petID=Pet_1_ANN petIndex=1 x=22 y=33")]
    [InlineData("changeRoom newRoom=1", "id=ANN locationID=ANN newRoom=1", "userChangedLocalRoom")]
    [InlineData("updatePetNickname petIndex=1", "nickname=Rex petIndex=1 userID=ANN")]
    [InlineData("savePetLook petIndex=1 look={'Skin':['PetSkin2','0'],'Cleaning':['Foam','0']}",
        "look={'Skin':['PetSkin2','0']} petID=Pet_1_ANN petIndex=1 userID=ANN", "newPetLook")]
    [InlineData("savePetsData inRoom={'1':1} isShowed={'1':'n'}", "inRoom={'1':1} isShowed={'1':'n'} userID=ANN", "newPetsData")]
    [InlineData("cleaningPet petIndex=1", "petID=Pet_1_ANN petIndex=1 userID=ANN", "successfullyCleanedPet")]
    [InlineData("vetPet petIndex=1", "petID=Pet_1_ANN petIndex=1 userID=ANN", "successfullyVetPet")]
    public async Task The_others_are_told_the_whole_of_it(string deed, string news, string command = "")
    {
        // A row gives Ann's deed, then the whole of the news that Bob should hear, then the name
        // of that news where it differs from the name of the deed.
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        // The rows share this preparation: a room 1 to change to, a second pet called Rex, which
        // gets index 1 and so the name Pet_1_ANN, and one thing each for washing and curing it.
        test.Change(ann, account =>
        {
            account.Rooms["1"] = new JsonObject();
            Pets.Add(account, "PetSkin2", "Rex");
            Array.ForEach(["soapPet", "pillPet"], thing => Belongings.Give(account, thing));
        });
        // This gives Ann a known place. Rows whose deed names no place, such as actionOnPlayer,
        // expect x=40 y=50 orientation=-1 from here.
        test.Play(ann, bob, "setPosition x=40 y=50 orientation=-1");
        // Taking this news out now keeps the row that tests setPosition from hearing the
        // preparation in place of its own deed.
        await bob.Hear("setPosition");
        test.Play(ann, bob, deed);
        JsonObject told = await bob.Hear(command.Length > 0 ? command : deed.Split(' ')[0]);
        // All members but the command's name are joined in ordinal order, so a missing or an
        // additional member fails as surely as a wrong value. Thus changeRoom newRoom=1 has to
        // come out as "id=ANN locationID=ANN newRoom=1".
        Assert.Equal(news, string.Join(' ', told.Where(member => member.Key != "command").OrderBy(member => member.Key, StringComparer.Ordinal)
            .Select(member => $"{member.Key}={Plain(member.Value)}")));

        // The rows can't know the ids, so these become ANN and BOB. Double quotes become single
        // ones, which lets the rows hold JSON without escapes.
        string Plain(JsonNode? value) => (value is JsonValue ? value.Text() : Json.Write(value!))
            .Replace(ann.Id, "ANN").Replace(bob.Id, "BOB").Replace('"', '\'');
    }

    [Fact]
    public async Task What_was_done_and_said_elsewhere_just_before_the_journey_stays_there()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        // Ann stands in her own home while these deeds name Bob's as their place, as if they had
        // been sent just before she travelled.
        string[] deeds =
        [
            "moving x=12 y=31 orientation=-1 path={'0':[12,31]}", "setPosition x=12 y=31 orientation=-1", "actionOnPlayer animation=laught",
            "cancelAction", "sendText text=psst", "sendSticker sticker=1 stickersName=Lamb",
        ];
        test.Play(ann, bob, [.. deeds.Select(deed => deed + " locationID=BOB"), "sendText text=hello locationID=ANN"]);
        // Texts and stickers arrive under other names than they are sent, so both kinds of names
        // are listened for. The first to come must be "hello", the only one that names the place
        // where both are; "psst" would show that a stray one got through.
        JsonObject heard = await bob.Hear([.. deeds.Select(deed => deed.Split(' ')[0]), "incomingText", "incomingSticker"]);
        Assert.Equal("hello", Client.Text(heard, "text"));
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
        // The question mark becomes a name with a path and a tag in it. The text that follows
        // marks the end: if Bob hears it first, the action was dropped.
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
        // Six pets are added to the one that a new account already has.
        Assert.Equal(7, spots.Length);
        Assert.Distinct(spots);
    }

    [Fact]
    public async Task Guests_see_a_pet_being_washed_and_cured()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        // Washing uses up a soapPet and curing a pillPet, so Ann needs both before the deeds can
        // succeed.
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
        // The state holds the time until which Ann is a VIP, so a moment still to come makes her
        // one. Both settings are needed for the refusal.
        test.Change(ann, account => (account.State["vip"], account.State["denyToInteractive"]) = (test.World.Now + 1000, "1"));
        await bob.Ask(hug, "denyToInteractionUser");
        // Waving is aimed at nobody and is passed on. It follows the refused hug, so hearing it
        // first proves that the hug never reached Ann.
        await bob.Send("""{"command":"actionOnPlayer","animation":"wavingHand"}""");
        Assert.Equal("actionOnPlayer", Client.Text(await ann.Hear("actionOnOtherPlayer", "actionOnPlayer"), "command"));

        // Only the VIP time is taken away. Ann still has denyToInteractive at "1", yet the same
        // hug now arrives, so the wish alone doesn't count.
        test.Change(ann, account => account.State["vip"] = 0);
        await bob.Send(hug);
        Assert.Equal(bob.Id, Client.Text(await ann.Hear("actionOnOtherPlayer"), "id"));
    }

    [Fact]
    public async Task A_neighbour_who_calls_comes_into_the_hosts_room()
    {
        // Ann is the only client here; with Neighbours on, the caller is one that the world itself
        // plays.
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.004 });
        await using Client ann = await test.SignIn("ann");
        test.Change(ann, account =>
        {
            account.Own["wasVisited"] = 1;
            // Room 1 must be there before Ann goes home and changes to it. The caller's news then
            // has to name that room.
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
        // Messages of two clients have no order among themselves. Waiting for the wave makes sure
        // that Bob's hug comes after it.
        await bob.Hear("actionOnPlayer");
        await bob.Send(
            $$"""{"command":"actionOnOtherPlayer","actionID":"{{ann.Id}}","animation":"hug","destX":24,"destY":58,"orientation":"1"}""");

        // Whoever is hugged stops waving and turns round, once it has come to that.
        await ann.Send("""{"command":"setPosition","x":20,"y":61,"orientation":-1}""");
        Assert.Equal("61", Client.Text(await bob.Hear("setPosition"), "y"));
        await ann.Send("""{"command":"cancelAction"}""");
        await bob.Hear("cancelAction");
        await bob.Send("""{"command":"setPosition","x":18,"y":32,"orientation":1}""");
        // This place lies outside of what the world accepts. The check below still expects 18 and
        // 32, so it must not replace the one before.
        await bob.Send("""{"command":"setPosition","x":1000,"y":-5,"orientation":1}""");
        await bob.Send("""{"command":"actionOnPlayer","animation":"wavingHand"}""");
        await bob.Send($$"""{"command":"actionOnPet","actionID":"Pet_0_{{ann.Id}}","petIndex":"0","action":"stroke"}""");
        // Once Ann hears the last of Bob's messages, the world has dealt with the earlier ones
        // too, and Cleo can look.
        await ann.Hear("actionOnPet");

        JsonNode seen = (await cleo.Visit(ann))["locationData"]!;
        // Ann's wave is over, and Bob's wave has ended with his stroking the pet, which is itself
        // not kept for those who come later.
        Assert.Empty(seen["action"]!.AsObject());
        Assert.Equal("-1", Client.Text(seen["position"]![ann.Id], "orientation"));
        Assert.Equal("""{"x":18,"y":32,"orientation":1}""", seen["position"]![bob.Id]!.ToJsonString());

        // This takes the news of Cleo's arrival out of the way, so that the next userConnected is
        // the one of Ann coming home.
        await bob.Hear("userConnected");
        await ann.GoHome();
        // The pet is still where the movingPet at the beginning put it, even after its owner has
        // entered anew.
        Assert.Equal("""{"x":20,"y":30,"orientation":-1}""",
            (await bob.Hear("userConnected"))["locationData"]!["petsPositionData"]!["0"]!.ToJsonString());
    }
}
