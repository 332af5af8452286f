using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>
/// What two players have begun can end at any moment in another way than it should. Nobody has lost or won anything then, and the world
/// remembers nothing of it.
/// </summary>
public sealed class GivenUpTests
{
    /// <summary>In the words of a <see cref="Tale"/>. Each is given up after every one of its steps.</summary>
    private static readonly string[] acts =
    [
        Tale.Trade.Steps.Split("; ")[0],
        $"requestMatchThreeGame userID=BOB + bob createMatchThreeGame userID=ANN + sendMatchThreeGrid userID=BOB grid={Tale.Board}",
        "actionOnFurniture actionID=Sofa x=30 y=30 destX=30 destY=32 remember=y",
        "bob actionOnFurniture actionID=Sofa x=30 y=30 destX=30 destY=32 remember=y",
        "bob changeRoom newRoom=1",
    ];

    [Fact]
    public async Task Nothing_is_left_of_what_is_given_up()
    {
        await using TestWorld test = await TestWorld.Start(static settings => settings with { Pace = 0 });
        Client ann = await test.SignIn("ann");
        Client bob = await test.SignIn("bob");
        test.Change(ann, Tale.Provide);
        test.Change(bob, Tale.Provide);
        test.Change(ann, account => account.Rooms["1"] = account.Rooms["0"]!.DeepClone());
        await Meet();
        var faults = new List<string>();
        foreach (string[] steps in acts.Select(act => act.Split(" + ")))
        {
            for (int done = 1; done <= steps.Length; done++)
            {
                foreach (string end in (string[])["Ann goes out", "Bob goes out", "Ann's line breaks", "Bob's line breaks"])
                {
                    string[] before = Facts();
                    foreach (string step in steps[..done])
                    {
                        await test.Do(step, ann, bob);
                    }

                    switch (end)
                    {
                        case "Ann goes out":
                            await GoOut(ann);
                            break;
                        case "Bob goes out":
                            await GoOut(bob);
                            break;
                        case "Ann's line breaks":
                            ann = await Break(ann);
                            break;
                        case "Bob's line breaks":
                            bob = await Break(bob);
                            break;
                    }

                    await Meet();

                    // For whoever's line is lost a trade waits, here for no time.
                    await test.Until(() => !test.World.Trades.IsTrading(test.World.Find(bob.Id)!));
                    string[] after = Facts();
                    faults.AddRange(after.Except(before).Concat(before.Except(after).Select(fact => "no " + fact))
                        .Select(fact => $"{end} after \"{steps[done - 1]}\": {fact}"));
                }
            }
        }

        await ann.DisposeAsync();
        await bob.DisposeAsync();
        Assert.True(faults.Count == 0, string.Join(Environment.NewLine, faults));

        async Task Meet()
        {
            await ann.GoHome();
            await bob.Visit(ann);
        }

        static Task GoOut(Client player) =>
            player.Ask("""{"command":"connectToFreeLocation","location":"Park"}""", "successfullyConnectedToLocation");

        async Task<Client> Break(Client player)
        {
            await player.DisposeAsync();
            await test.Until(() => test.World.Find(player.Id) is null);
            Client back = await player.Return(test.Server);
            await test.Until(() => test.World.Find(player.Id) is { Data: not null });
            return back;
        }

        string[] Facts() => test.World.Run<string[]>(() =>
        [
            .. Leftovers.Naming(test.World, [ann.Id, bob.Id]).CountBy(place => place).Select(place => $"{place.Key} {place.Value} times"),
            .. Of("Ann", ann), .. Of("Bob", bob),
            .. PeopleTables.Describe(test.World.Places.Find(ann.Id)!, test.World.Find(bob.Id)!)
                .Where(side => side.Key != "position").Select(side => $"those who come are told {side.Key} {side.Value?.ToJsonString()}"),
        ]);

        IEnumerable<string> Of(string name, Client player) => JsonNode.Parse(File.ReadAllText(test.FileOf(player)))!.AsObject()
            .SelectMany(part => part.Value!.AsObject()).Where(member => member.Key != "savedAt")
            .Select(member => $"{name}'s {member.Key} {member.Value?.ToJsonString()}");
    }
}
