/*
 * Each test starts a world of its own and brings its clients together in Ann's home by GoHome and
 * Visit. Commands go out as JSON, and their outcome is read either from what a client hears or
 * from the locationData that comes with an arrival. Waiting with Hear also sets the order, as it
 * keeps one client's next step from overtaking another's.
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
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await ann.GoHome();
        await bob.Visit(ann);
        foreach (Client owner in (Client[])[ann, bob])
        {
            // Only the second is his to move.
            await bob.Send($$"""{"command":"movingPet","petID":"Pet_0_{{owner.Id}}","path":"{\"0\":[30,40]}"}""");
        }

        // Ann's pet is tried first, so a first movingPet that names Bob's pet shows that the other
        // was not passed on.
        Assert.Equal($"Pet_0_{bob.Id}", Client.Text(await ann.Hear("movingPet"), "petID"));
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
        await bob.Send($$"""{"command":"actionOnOtherPlayer","actionID":"{{ann.Id}}","animation":"hug","destX":24,"destY":58,"orientation":"1"}""");
        await bob.Send($$"""{"command":"actionOnPet","actionID":"Pet_0_{{ann.Id}}","petIndex":"0","action":"stroke"}""");
        await ann.Hear("actionOnPet");

        JsonNode seen = (await cleo.Visit(ann))["locationData"]!;
        Assert.Empty(seen["action"]!.AsObject());
        Assert.Equal("-1", Client.Text(seen["position"]![ann.Id], "orientation"));
        // The stroke comes after the hug, so Bob is found by the pet at 20, 30 and not at the
        // hug's 24, 58.
        Assert.Equal("""{"x":18,"y":32,"orientation":1}""", seen["position"]![bob.Id]!.ToJsonString());

        // This takes Cleo's arrival out of the way, so that the next userConnected is Ann's
        // return.
        await bob.Hear("userConnected");
        await ann.GoHome();
        Assert.Equal("20", Client.Text((await bob.Hear("userConnected"))["locationData"]!["petsPositionData"]!["0"], "x"));
    }
}
