using System.Collections.Concurrent;
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>
/// The game that runs the world can end between any two commands, and another one carries the world on. Every <see cref="Tale"/> must come
/// to the same when that happens before each of its steps, though clients then send again all that they have done.
/// </summary>
public sealed class HandingOnTests
{
    /// <summary>A client sends these as soon as the line is back, before it asks for a place.</summary>
    private static readonly string[] earned = ["endJob", "endMatchThree", "winFindTwo", "saveRoom"];

    /// <summary>Chance has a hand in what is won, so only the number of all pieces counts.</summary>
    private static readonly string[] drawnByLot = ["thingsInventoryUnity", "buyedClothesUnity", "buyedFurnitureUnity"];

    [Fact]
    public async Task A_world_that_ends_between_any_two_commands_takes_nothing_along()
    {
        var losses = new ConcurrentBag<string>();
        await Parallel.ForEachAsync(Tale.All.Append(Tale.Trade), new ParallelOptions { MaxDegreeOfParallelism = 8 }, async (tale, _) =>
        {
            List<string[]> whole = await Play(tale, isHandedOn: false);
            List<string[]> broken = await Play(tale, isHandedOn: true);
            foreach ((int i, string step) in tale.Parts.Index())
            {
                bool isVain = step.StartsWith("not ", StringComparison.Ordinal);
                int last = step.StartsWith("first ", StringComparison.Ordinal) ? i + 2 : i + 1;
                if (whole[(i + 1)..(last + 1)].Any(facts => !facts.SequenceEqual(whole[i])) == isVain && tale != Tale.Trade)
                {
                    losses.Add($"{tale.Name}: with nothing lost, {step} doesn't do what it says");
                }
            }

            string[] expected = tale == Tale.Trade ? whole[0] : whole[^1];
            if (!expected.SequenceEqual(broken[^1]))
            {
                losses.Add($"{tale.Name}: {string.Join(", ", expected.Except(broken[^1]))} "
                    + $"became {string.Join(", ", broken[^1].Except(expected))}");
            }
        });
        Assert.True(losses.IsEmpty, string.Join(Environment.NewLine, losses));
    }

    /// <summary>Tells what both players have at the beginning and after each step, as it lies on the disk.</summary>
    private static async Task<List<string[]>> Play(Tale tale, bool isHandedOn)
    {
        var clock = new StandingClock();
        await using TestWorld test = await TestWorld.Start(Set);
        Client ann = await test.SignIn("ann");
        Client bob = await test.SignIn("bob");
        long start = test.World.Now;
        test.Change(ann, Prepare);
        test.Change(bob, Prepare);
        await GoHome();
        List<string[]> facts = [Facts()];
        var sent = new List<(string Step, string Message)>();
        foreach ((int i, string part) in tale.Parts.Index())
        {
            if (isHandedOn && i > 0)
            {
                await test.PassOn(Set);
                (ann, bob) = (await ann.Return(test.Server), await bob.Return(test.Server));
                foreach ((string step, string message) in sent.Where(sent => Tale.IsSentAgain(sent.Step)))
                {
                    await test.Do(step, ann, bob, message);
                }

                if (!earned.Any(part.Contains))
                {
                    await GoHome();
                }
            }

            if (test.World.Neighbourhood is not null && part != "WAIT")
            {
                // On a busy machine the neighbour's answer would come before what the deed itself has changed is noted.
                test.World.Run(() =>
                {
                    test.World.AfterSaving(() => facts.Add(Facts()));
                    test.Play(ann, bob, Tale.Deed(part));
                });
                continue;
            }

            foreach (string step in part.Split(" + "))
            {
                await Do(Tale.Deed(step));
            }

            facts.Add(Facts());
        }

        await ann.DisposeAsync();
        await bob.DisposeAsync();
        return facts;

        LocalWorldSettings Set(LocalWorldSettings settings) => tale.Set(settings) with { Time = clock };

        void Prepare(Account account)
        {
            Tale.Provide(account);

            // Otherwise neighbours begin something by themselves in one of the two playings.
            JsonObject courtesies = account.Own.Section("courtesies");
            Array.ForEach(["friendship", "parcel", "request", "trade"], kind => courtesies[kind] = start);
        }

        async Task GoHome()
        {
            await ann.GoHome();
            await bob.Visit(ann);
        }

        async Task Do(string step)
        {
            if (step == "WAIT")
            {
                for (int i = 0; i < 600 && Facts().SequenceEqual(facts[^1]); i++)
                {
                    await Task.Delay(100);
                }

                return;
            }

            if (test.World.Run(() => Tale.Arrange(step, test.World.Accounts.Find(ann.Id)!, test.World.Accounts.Find(bob.Id)!)))
            {
                return;
            }

            sent.Add((step, await test.Do($"{step} deed={facts.Count}", ann, bob)));
        }

        string[] Facts() =>
        [
            .. new[] { (Name: "ann", Player: ann), (Name: "bob", Player: bob) }
                .SelectMany(one => Lines(one.Name, JsonNode.Parse(File.ReadAllText(test.FileOf(one.Player))), start))
                .Select(fact => fact.Replace(ann.Id, "ANN").Replace(bob.Id, "BOB")),
        ];
    }

    /// <summary>One line for each value of an account. Times are told in minutes since the start.</summary>
    private static IEnumerable<string> Lines(string path, JsonNode? node, long start)
    {
        string name = path.Split('.')[^1];
        return name switch
        {
            "index" or "counter" or "clockOffset" or "signIn" or "id" or "hasCounted" or "hasCountedForOthers" or "untold" => [],

            // Named by the second, and each line in them begins with one.
            "complaintLogs" => node!.AsObject().Select(log => $"{path}: {log.Value.Text().Split(": ")[^1]}"),
            "state" => [
                $"{path}: {drawnByLot.Sum(table => Pieces(node![table]))} pieces",
                $"{path}: {node!["thingsInventoryUnity"]!.AsObject().Count(thing => thing.Key.StartsWith("Box"))} kinds of boxes",
                .. node!.AsObject().Where(member => !drawnByLot.Contains(member.Key))
                    .SelectMany(member => Lines($"{path}.{member.Key}", member.Value, start)),
            ],
            _ => node switch
            {
                JsonObject members => members.SelectMany(member => Lines($"{path}.{member.Key}", member.Value, start)),
                JsonArray items => items.SelectMany((item, i) => Lines($"{path}.{i}", item, start)),
                _ => node.Number() is > 1_000_000_000 and < 5_000_000_000 and var time
                    ? [$"{path}: minute {Math.Round((time - start) / 60.0)}"]
                    : [$"{path}: {node.Text()}"],
            },
        };
    }

    private static long Pieces(JsonNode? node) => node is JsonObject members
        ? members.Sum(member => member.Key == "quantity" ? member.Value.Number() ?? 0 : Pieces(member.Value)) : 0;

    /// <summary>However long a playing takes, both happen at the same time.</summary>
    private sealed class StandingClock : TimeProvider
    {
        private readonly DateTimeOffset now = DateTimeOffset.UtcNow;

        public override DateTimeOffset GetUtcNow() => now;
    }
}
