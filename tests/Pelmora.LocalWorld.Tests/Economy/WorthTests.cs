/*
 * Checks the economy's tables and commands by comparing what one choice brings with what the next
 * one does. Job steps, tackle and the pairs game are worked out from Rules.All alone, with
 * Trader.Worth and FishingCommands giving the value of prizes and catches. The skill tests sign a
 * client in to a TestWorld of their own, send commands and read the balance or the timestamp that
 * follows. The daily quests are filled straight into an Account without a world.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>
/// What playing is worth: whoever comes further, pays more or plays better has more of it. Any one price may change by a quarter, and
/// any one salary by a tenth: what is held here is what players would feel.
/// </summary>
public class WorthTests
{
    private const string BestTackle = """{"rods":["Rod3"],"baits":{}}""";

    /// <summary>As long as nobody lingers, a client takes some 25 seconds.</summary>
    [Fact]
    public void The_higher_a_step_the_more_it_brings_in_an_hour_and_in_an_evening()
    {
        Assert.All(Rules.All.Object("JobRequirements")!, career =>
        {
            // Each step becomes two figures: pay per second of a whole round, and pay in an
            // evening of 7200 seconds. With salary 10, 4 clients and a rest of 100, a round lasts
            // 200 and pays 40; the evening holds one shift and floor(7100 / 200) = 35 further
            // rounds, so 1440.
            double[][] steps = [.. career.Value!["Levels"]!.AsObject().Select(step => (JsonObject)step.Value!).Select(step =>
            {
                double pay = step.Number("Salary") * step.Number("Clients");
                double shift = 25 * step.Number("Clients");
                double round = shift + step.Number("Rest");
                return new[] { pay / round, pay * (1 + Math.Floor((7200 - shift) / round)) };
            })];
            // Between neighbours a figure may dip to 0.85 or rise to 1.5 times, since whole rounds
            // make the evening jump.
            Assert.All(steps.Zip(steps.Skip(1)), pair =>
                Assert.All([0, 1], i => Assert.InRange(pair.Second[i] / pair.First[i], 0.85, 1.5)));
            Assert.All([0, 1], i => Assert.InRange(steps[^1][i] / steps[0][i], 1.4, 2.2));
        });
    }

    [Fact]
    public void Better_bait_brings_more_than_it_costs_with_every_rod_and_so_does_a_better_rod()
    {
        JsonObject gear = Rules.All.Object("FishingShopAndChance")!;
        // Rows are rods and columns are baits, both in the order of the rules, so that order has
        // to run from worst to best.
        double[][] catches = [.. gear.Object("Rods")!.Select(rod => gear.Object("Baits")!.Select(bait =>
        {
            (long chance, JsonObject fish) = FishingCommands.Biting(rod.Key, bait.Key);
            double worth = FishingCommands.Luck(chance) / 100.0 * fish.Average(f => Trader.Worth(f.Value.Text()));
            return worth - bait.Value!["price"]!.GetValue<int>();
        }).ToArray())];
        // Equal neighbours pass here, while a better rod must be strictly better with each bait.
        Assert.All(catches, rod => Assert.Equal(rod.Order(), rod));
        Assert.All(catches.Zip(catches.Skip(1)), rods =>
            Assert.All(rods.First.Zip(rods.Second), pair => Assert.True(pair.First < pair.Second)));
    }

    [Fact]
    public void Who_finds_all_pairs_gets_more_than_the_game_has_cost() =>
        Assert.All(Rules.All.Object("FindTwoSizePriceRewards")!, game => Assert.True(
            game.Value!["rewards"]!.AsObject().Average(prize => Trader.Worth(prize.Value.Text())) > game.Value!["price"]!.GetValue<int>()));

    [Fact]
    public async Task The_end_of_a_skills_wait_costs_more_the_longer_it_would_last()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        var costs = new List<long>();
        long left = ann.State.Number("diamonds");
        // Each wait starts from the balance the last purchase left, so the differences are the
        // single prices.
        foreach (int minutes in (int[])[0, 7, 61, 300])
        {
            test.Change(ann, account => account.State["skillsTimestamp"] = test.World.Now + (60 * minutes));
            long now = (await ann.Buy("SkillTime")).Number("diamonds");
            costs.Add(left - now);
            left = now;
            Assert.Equal(0, test.Saved(ann).AsObject().Number("skillsTimestamp"));
        }

        Assert.Equal(0, costs[0]);
        // Distinct drops repeats and Order sorts, so only strictly rising costs match.
        Assert.Equal(costs.Distinct().Order(), costs);
    }

    /// <summary>A musician needs creativity and charisma.</summary>
    [Theory]
    [InlineData("cookery", false)]
    [InlineData("creation", true)]
    public async Task Only_skills_that_the_profession_asks_for_have_to_rest(string skill, bool rests)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await ann.AskData("""{"command":"selectProfession","profession":"musician"}""", "successfullySelectProfession");
        JsonObject raised = await ann.AskData($$"""{"command":"tryUpSkill","skillName":"{{skill}}"}""", "successfullyUppedSkill");
        Assert.Equal(1, raised.Object("skillsUnity").Object("musician").Number(skill));
        Assert.Equal(rests, raised.Number("skillsTimestamp") > test.World.Now);
    }

    /// <summary>A beginner's day mustn't be lost to a goldfish.</summary>
    [Theory]
    [InlineData("""{"rods":["Rod1"],"baits":{}}""", new string[0])]
    [InlineData(BestTackle, new[] { "14", "15" })]
    public void Only_anglers_are_asked_for_the_fish_that_their_rod_can_bring(string tackle, string[] asked)
    {
        long today = 1_700_000_000;
        var account = new Account("ann", NewPlayers.Ready(0), []);
        account.State["fishing"] = JsonNode.Parse(tackle);
        var quests = new HashSet<string>();
        // Two days for each quest in the rules give the daily choice time to come round to those
        // this tackle allows.
        for (int day = 0; day < 2 * Rules.All.Object("DailyQuests")!.Count; day++)
        {
            QuestBook.Fill(account, today + (day * GameTime.Day));
            quests.Add(Assert.Single(account.State.Section("takenQuests").Section("daily")).Key);
        }

        JsonObject rules = Rules.All.Object("DailyQuests")!;
        Assert.Equal(asked, quests.Where(quest => rules.Object(quest).Object("needs").Object("things")!.Count > 0).Order());
    }
}
