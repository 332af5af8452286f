/*
 * Follows two clients through one visit, from signing in to parting, and checks after each step
 * what the other one is told. The steps build on each other: Bob must be in Ann's room before she
 * can hear him walk or leave.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class ProtocolTests
{
    [Fact]
    public async Task Two_players_sign_in_from_different_networks_and_meet()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Client.SignIn(test.World, "ann");
        await using Client bob = await Client.SignIn(test.World, "bob", "gp");
        Assert.NotEqual(ann.Id, bob.Id);

        JsonObject home = await ann.Ask($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""", "successfullyConnectedToRoom");
        Assert.Equal(ann.Id, Client.Text(home, "locationID"));
        JsonObject visit = await bob.Ask($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""", "successfullyConnectedToRoom");
        // The host comes first and the guest after her, in the order of arrival.
        Assert.Equal([ann.Id, bob.Id], ((JsonObject)visit["locationData"]!["id"]!).Select(p => p.Key));
        Assert.NotNull(visit["locationData"]!["interior"]!["0"]);

        JsonObject arrival = await ann.Hear("userConnected");
        Assert.NotNull(arrival["locationData"]!["position"]![bob.Id]);
        // The path is JSON text inside the JSON request, and Ann must receive it unchanged, sign
        // for sign.
        await bob.Send("""{"command":"moving","x":41,"y":50,"path":"{\"0\":[40,50],\"1\":[41,50]}","orientation":-1}""");
        JsonObject walk = await ann.Hear("moving");
        Assert.Equal((bob.Id, "41"), (Client.Text(walk, "id"), Client.Text(walk["positionData"], "x")));
        Assert.Equal("""{"0":[40,50],"1":[41,50]}""", Client.Text(walk, "path"));

        // There is no request to leave: entering another place takes Bob out of the room, and Ann
        // hears of it.
        await bob.Ask("""{"command":"connectToFreeLocation","location":"Park","type":"normal"}""", "successfullyConnectedToLocation");
        Assert.Equal(bob.Id, Client.Text(await ann.Hear("userDisonnected"), "id"));
    }
}
