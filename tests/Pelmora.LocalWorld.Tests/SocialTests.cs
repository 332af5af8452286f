using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class SocialTests
{
    [Fact]
    public async Task Friends_are_made_by_asking_and_one_heart_is_all_that_one_can_give()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Client.SignIn(test.World, "ann");
        await using Client bob = await Client.SignIn(test.World, "bob");
        await ann.GoHome();
        await bob.Visit(ann);

        // Nobody becomes a friend without having asked.
        await bob.Send($$"""{"command":"confirmAddFriend","userID":"{{ann.Id}}"}""");
        await ann.Send($$"""{"command":"addFriendRequest","userID":"{{bob.Id}}"}""");
        Assert.Equal(ann.Id, Client.Text(await bob.Hear("addFriendRequest"), "userID"));
        await bob.Send($$"""{"command":"confirmAddFriend","userID":"{{ann.Id}}"}""");
        Assert.Equal(bob.Id, Client.Text(await ann.Hear("friendWasAdded"), "friendID"));
        Assert.Equal(ann.Id, Client.Text(await bob.Hear("friendWasAdded"), "friendID"));

        await bob.Send($$"""{"command":"like","userID":"{{ann.Id}}"}""");
        await bob.Send($$"""{"command":"like","userID":"{{ann.Id}}"}""");
        await bob.Send($$"""{"command":"like","userID":"{{bob.Id}}"}""");
        await bob.Send("""{"command":"saveStatus","status":"done"}""");
        Assert.Equal("1", Client.Text(await ann.Hear("youLiked"), "likes"));
        Assert.Equal("updateStatus", Client.Text(await ann.Hear("youLiked", "updateStatus"), "command"));
    }

    [Fact]
    public async Task An_owner_decides_who_comes_in()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Client.SignIn(test.World, "ann");
        await using Client bob = await Client.SignIn(test.World, "bob");
        await ann.GoHome();
        string visit = $$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""";

        await ann.Send("""{"command":"inEditModeRoom","mode":"true"}""");
        await ann.Ask("""{"command":"saveStatus","status":"building"}""", "successfulSavedStatus");
        await bob.Ask(visit, "roomInEditMode");
        await ann.Send("""{"command":"inEditModeRoom","mode":"false"}""");
        await ann.Ask("""{"command":"saveStatus","status":"done"}""", "successfulSavedStatus");
        await bob.Visit(ann);

        await bob.Send($$"""{"command":"kickFrom","userID":"{{ann.Id}}"}""");
        await ann.Send($$"""{"command":"kickFrom","userID":"{{bob.Id}}"}""");
        await bob.Hear("youHasBeenKicked");
        await ann.AskData($$"""{"command":"saveHomeSettingHome","denyAccess":"0","blackList":{"{{bob.Id}}":"Bob"} }""", "successfulHomeSettingsSaved");
        await bob.Ask(visit, "denyAccess");
    }

    [Fact]
    public async Task A_location_of_ones_own_opens_only_with_its_password()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Client.SignIn(test.World, "ann");
        await using Client bob = await Client.SignIn(test.World, "bob");

        // The digest of "sesame".
        JsonObject made = await ann.Ask(
            """{"command":"createOwnLocation","locationUserName":"Cove","location":"Beach","locationType":"location","mode":"diamonds","time":2,"rating":10,"nickname":"x","passMD5":"c8dae1c50e092f3d877192fc555b1dcf"}""",
            "successfullyCreatedOwnLocation");
        Assert.Equal("84", Client.Text(made, "diamonds"));
        await ann.Ask("""{"command":"createOwnLocation","locationUserName":"Cove","location":"Beach","mode":"goldCoins","time":1,"rating":0}""", "youHaveThisLocation");

        JsonObject list = await bob.Ask("""{"command":"getLocationsList"}""", "locationsList");
        JsonNode row = JsonNode.Parse(list["locationsList"]![0]!.ToString())![0]!;
        Assert.Equal(("Cove", "1"), (Client.Text(row, "locationUserName"), Client.Text(row, "passMD5")));

        string request = $$"""{"command":"connectToLocation","locationName":"Beach","locationID":"{{Client.Text(row, "locationID")}}" """;
        Assert.Null((await bob.Ask(request + "}", "enterLocationPassword"))["wrongPassword"]);
        Assert.NotNull((await bob.Ask(request + ""","password":"guess"}""", "enterLocationPassword"))["wrongPassword"]);
        await bob.Ask(request + ""","password":"sesame"}""", "successfullyConnectedToLocation");
        Assert.NotNull((await ann.Ask(request + "}", "successfullyConnectedToLocation"))["youOwner"]);
    }

    [Fact]
    public async Task A_neighbour_is_there_greets_answers_and_trades()
    {
        await using TestWorld test = await TestWorld.Start(s => s with { Neighbours = true });
        await using Client ann = await Client.SignIn(test.World, "ann");
        JsonObject park = await ann.Ask("""{"command":"connectToFreeLocation","location":"Park","type":"normal"}""", "successfullyConnectedToLocation");
        string neighbour = park["locationData"]!["id"]!.AsObject().First(person => person.Key != ann.Id).Key;

        await ann.Send($$"""{"command":"addFriendRequest","userID":"{{neighbour}}"}""");
        Assert.Equal(neighbour, Client.Text(await ann.Hear("friendWasAdded"), "friendID"));

        await ann.Buy("Potions", name: "C_Increase");
        await ann.Send($$"""{"command":"startExchange","userID":"{{neighbour}}"}""");
        await ann.Hear("acceptedExchange");
        await ann.Send($$"""{"command":"sendPreviewsForExchange","forUserID":"{{neighbour}}","things":{"C_Increase":1} }""");
        JsonObject offer = (await ann.Hear("setPreviewsForExchange"))["things"]!.AsObject();
        Assert.NotEmpty(offer);
        await ann.Send($$"""{"command":"setCheckBoxExchange","forUserID":"{{neighbour}}","status":"On"}""");
        await ann.Hear("setCheckBoxExchange");
        await ann.Send($$"""{"command":"beginExchange","forUserID":"{{neighbour}}","thingsForSend":{"C_Increase":1},"thingsForReceive":{{offer.ToJsonString()}} }""");
        JsonObject result = await ann.Hear("successfullExchange");
        Assert.All(offer, thing => Assert.NotNull(result["thingsInventoryUnity"]![thing.Key]));
        Assert.Null(result["thingsInventoryUnity"]!["C_Increase"]);
    }
}
