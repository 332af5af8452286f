/*
 * Plays a client that sends forged or malformed commands to a test world, and checks what other
 * players hear of it and what the account keeps. Each test starts its own TestWorld, signs in one
 * or two clients and lets them talk to it through Send, Ask, Buy and Hear, while test.Change and
 * test.Saved reach the stored account directly. Where no refusal is awaited, it is shown by a
 * message that follows or by the saved account, so the order of the calls is part of what is
 * tested.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>What a changed client might try in order to get something for nothing.</summary>
public class CheatingTests
{
    /// <summary>
    /// Among the cases are a number too large for a 32-bit integer (99999999999), a negative destY,
    /// a path that leads to 84, action names with slashes in them and a PetHat1 that has not been
    /// bought.
    /// </summary>
    [Theory]
    [InlineData("""{"command":"actionOnPlayer","animation":"bullWhite"}""")]
    [InlineData("""{"command":"actionOnFurniture","actionID":"../x","x":1,"y":1}""")]
    [InlineData("""{"command":"actionOnFurniture","actionID":"a","x":99999999999,"y":1,"destX":9,"destY":9}""")]
    [InlineData("""{"command":"actionOnFurniture","actionID":"a","x":1,"y":1,"destX":9,"destY":-1}""")]
    [InlineData("""{"command":"actionOnPet","actionID":"Pet_0_1","petIndex":0,"action":"a/b"}""")]
    [InlineData("""{"command":"moving","x":1,"y":1,"path":{"0":[1,2000000000]}}""")]
    [InlineData("""{"command":"moving","x":1,"y":1,"path":{"0":[1,84]}}""")]
    [InlineData("""{"command":"moving","x":1,"y":84,"path":{"0":[1,1]}}""")]
    [InlineData("""{"command":"savePlayerLook","look":{"Skin":["GenM_GenF_Skin1","0"],"Hair":["GenF_Hair17","0"]}}""")]
    [InlineData("""{"command":"savePetLook","petIndex":0,"look":{"Skin":["PetSkin14","0"]}}""")]
    [InlineData("""{"command":"savePetLook","petIndex":0,"look":{"Skin":["PetSkin7","0"],"Hat":["PetHat1","0"]}}""")]
    public async Task Others_see_nothing_that_a_player_has_no_right_to(string message)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client eve = await test.SignIn("eve");
        await using Client ann = await test.SignIn("ann");
        await ann.GoHome();
        await eve.Visit(ann);
        await eve.Send(message);
        // This wave is allowed and is sent after the forged command. Had that command been passed
        // on, it would reach ann earlier and be what Hear returns below, so hearing the wave first
        // shows that the other was held back.
        await eve.Send("""{"command":"actionOnPlayer","animation":"wavingHand"}""");
        JsonObject next = await ann.Hear("actionOnPlayer", "actionOnFurniture", "actionOnPet", "moving", "newPlayerLook", "newPetLook");
        Assert.Equal("wavingHand", Client.Text(next, "animation"));
    }

    /// <summary>A number may come as a text, and such a text can be as long as a book.</summary>
    [Fact]
    public async Task What_others_are_told_and_accounts_keep_is_what_was_read_and_never_what_came()
    {
        // The quotes belong to the value, so the number enters the JSON as a text: "1." and 30
        // zeros, which reads as 1.
        string one = "\"1." + new string('0', 30) + "\"";
        string endless = "\"1." + new string('0', 100_000) + "\"";
        await using TestWorld test = await TestWorld.Start();
        await using Client eve = await test.SignIn("eve");
        await using Client ann = await test.SignIn("ann");
        // Nine pieces are enough for both rounds below, as each round gives away one at most.
        test.Change(eve, account => Belongings.Give(account, "C_Glue", 9));
        await ann.GoHome();
        await eve.Visit(ann);
        await eve.Send($$"""{"command":"startExchange","userID":"{{ann.Id}}"}""");
        await ann.Hear("startExchange");
        await ann.Send($$"""{"command":"acceptedExchange","userID":"{{eve.Id}}"}""");
        await eve.Hear("acceptedExchange");
        foreach (string number in (string[])[endless, one])
        {
            // The space between the last braces is needed: in a literal that starts with two
            // dollar signs, four closing braces in a row do not compile.
            await eve.Send($$"""{"command":"sendPackage","IDForSend":"{{ann.Id}}","gifts":{"C_Glue":{{number}}} }""");
            await eve.Send($$"""{"command":"sendPreviewsForExchange","forUserID":"{{ann.Id}}","things":{"C_Glue":{{number}}} }""");
            await eve.Send($$"""{"command":"moving","x":1,"y":1,"path":{"0":[{{number}},1]} }""");
        }

        // The long text goes first. Whether it is turned down or read as 1, the first package,
        // preview and path that ann hears must hold a plain 1 with none of the zeros.
        Assert.Equal("""{"C_Glue":1}""", (await ann.Hear("newMailPackage"))["mailbox"]!.AsObject().Last().Value!["gift"]!.ToJsonString());
        Assert.Equal("""{"C_Glue":1}""", (await ann.Hear("setPreviewsForExchange"))["things"]!.ToJsonString());
        Assert.Equal("""{"0":[1,1]}""", Client.Text(await ann.Hear("moving"), "path"));
    }

    [Fact]
    public async Task A_ready_made_look_is_sold_whole_or_not_at_all()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client eve = await test.SignIn("eve");
        (string name, JsonNode? listed) = JsonNode.Parse(await test.Get("/ssd/VK/Pelmora/Shops/LooksPrice.json"))!.AsObject()
            .First(look => Client.Text(look.Value, "Gender") == Client.Text(eve.State, "gender"));
        test.Change(eve, account => account.GoldCoins = account.Diamonds = 90_000);
        // Only the skin and the name of the look are ordered at first, so the purchase has to fail
        // and must leave no "Look" shelf in the wardrobe.
        var order = new JsonObject { ["Skin"] = eve.Part("look")["Skin"]!.DeepClone(), ["lookName"] = name };
        await eve.BuyInVain("Clothes", extra: order.ToJsonString());
        Assert.Null(test.Saved(eve)["buyedClothesUnity"]!["Look"]);

        foreach ((string category, JsonNode? item) in listed!.AsObject().Where(part => part.Key is not ("Gender" or "Price")))
        {
            // A JsonNode can have one parent only, so the part is cloned before it goes into the
            // order.
            order[category] = item!.DeepClone();
        }

        JsonObject reply = await eve.Buy("Clothes", order.ToJsonString());
        Assert.NotNull(reply["buyedClothesUnity"]!["Look"]![name]);

        // Whoever has it may take it off, and put each part of it on again.
        test.Change(eve, account =>
        {
            // With the worn look emptied, leave to wear a part can only come from what the
            // purchase put into the account, and not from the part being worn already.
            account.State["look"] = new JsonObject();
            Assert.All(listed.AsObject().Where(part => part.Key is not ("Gender" or "Price")),
                part => Assert.True(Looks.MayWear(account, part.Key, part.Value![0].Text()), part.Key));
        });
    }

    [Fact]
    public async Task A_dirty_pet_can_be_dressed_but_gets_clean_and_well_only_with_care()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client eve = await test.SignIn("eve");
        await eve.Send("""{"command":"savePetLook","petIndex":0,"look":{"Skin":["PetSkin7","0"],"Hat":["PetHat1","0"]}}""");
        // The look is answered without the hat that was never bought, and badSavedLook follows it.
        Assert.False((await eve.Hear("newPetLook"))["look"]!.AsObject().ContainsKey("Hat"));
        await eve.Hear("badSavedLook");
        await eve.Buy("PetClothesShop", """{"petIndex":0,"forBuying":{"Hat":"PetHat1"}}""");
        await eve.Send("""{"command":"savePetLook","petIndex":0,"look":{"Skin":["PetSkin7","0"],"Hat":["PetHat1","0"]}}""");
        await eve.Buy("PetClothesShop", """{"petIndex":0,"forBuying":{"Neck":"PetNeck1"}}""");
        await eve.Send("""{"command":"savePetsStatus","status":{"0":{"isWalked":"n","walkingCount":3,"sickCount":4,"isSick":"y"}}}""");
        await eve.Send("""
            {"command":"savePetLook","petIndex":0,
             "look":{"Skin":["PetSkin7","0"],"Hat":["PetHat1","0"],"Neck":["PetNeck1","0"],"Dirt":["Dirt"]}}
            """);
        // This report claims a healthy, walked pet with no care given in between. The saved status
        // must still show the 3 and the "y" of the report before it.
        await eve.Send("""{"command":"savePetsStatus","status":{"0":{"isWalked":"n","walkingCount":0,"sickCount":0,"isSick":"n"}}}""");
        // The trip home follows the bare sends, so that they have been dealt with before the saved
        // account is read.
        await eve.GoHome();
        JsonNode pet = test.Saved(eve)["pets"]!["0"]!;
        Assert.Equal(("3", "y"), (Client.Text(pet["status"], "walkingCount"), Client.Text(pet["status"], "isSick")));
        // Hat and collar were saved in the same look as the dirt, so dirt must not stop a pet from
        // being dressed.
        Assert.Equal(("PetHat1", "PetNeck1"), (pet["look"]!["Hat"]![0]!.ToString(), pet["look"]!["Neck"]![0]!.ToString()));

        test.Change(eve, account => Belongings.Give(account, "pillPet"));
        // After the vet has used the pill, a lower sickCount is believed: 4 may now become 1,
        // which the report before the visit could not achieve.
        await eve.Ask("""{"command":"vetPet","petIndex":"0"}""", "successfullyVetPet");
        await eve.Send("""{"command":"savePetsStatus","status":{"0":{"isWalked":"n","walkingCount":3,"sickCount":1,"isSick":"n"}}}""");
        await eve.GoHome();
        Assert.Equal("1", Client.Text(test.Saved(eve)["pets"]!["0"]!["status"], "sickCount"));
    }
}
