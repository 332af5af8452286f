/*
 * Checks what the world grants for work: pay, rest, experience, pieces, promotions and crafted
 * things. Most tests use Cook to sign in a player with a profession, set the account up through
 * test.Change, and then run a shift with Shift, which connects to the job and reports its end. The
 * client's report only claims pay and pieces, and the tests show how far the world accepts it. A
 * rest follows a paid shift, so a test that works repeatedly has to clear the rest first. A
 * request that should be passed over is followed by one that is answered, which shows that the
 * first has been handled.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Shifts, promotions and crafting, as far as the world has a say in them.</summary>
public class WorkTests
{
    private const string Apply = """{"command":"tryProfessionPromotion"}""";
    /// <summary>
    /// Start of a path into the listed data; a field name such as Salary or Clients is added to it.
    /// </summary>
    private const string FirstStep = "JobRequirements/cook/Levels/1/";
    private const string ToWork = """{"command":"connectToJob","location":"CookJob"}""";

    /// <summary>
    /// What one client pays a cook on the first step. Expected pay is worked out from it, so these
    /// tests follow the data.
    /// </summary>
    private static readonly long salary = Listed.Number(FirstStep + "Salary");

    /// <param name="paid">Null when it is all that a cook's first step pays for its clients.</param>
    [Theory]
    [InlineData(86, 0, false, 86)]
    [InlineData(9999, 0, false, null)]
    [InlineData(-50, 0, false, 0)]
    [InlineData(100, 25, false, 100)]
    [InlineData(100, 25, true, 125)]
    [InlineData(40, 9999, true, 50)]
    public async Task A_shift_pays_no_more_than_its_clients_could(int pay, int bonus, bool isVip, int? paid)
    {
        // The rows show the limits. A claim of -50 pays 0 and one of 9999 pays the clients' total.
        // A bonus counts only for a VIP and adds at most a quarter of the pay, so 40 with a bonus
        // of 9999 comes to 50.
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Cook(test);
        test.Change(ann, account =>
        {
            account.GoldCoins = 0;
            // The largest int makes the membership one that is in force, and 0 means there is
            // none.
            account.State["vip"] = isVip ? int.MaxValue : 0;
        });
        // With the purse emptied beforehand, the balance in the reply is the pay itself.
        Assert.Equal(paid ?? (salary * Listed.Number(FirstStep + "Clients")), (await Shift(ann, pay, bonus)).Number("goldCoins"));
    }

    [Theory]
    [InlineData(1, 5, 10)]
    [InlineData(7, 17, 300)]
    public async Task Rests_are_short_for_a_beginner_and_grow_with_the_career(int level, int afterShift, int afterPractice)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Cook(test);
        test.Change(ann, account =>
        {
            // Career and skill are raised together, because the rest after a shift and the rest
            // after practice are both checked. At level 1 they last 5 and 10 minutes, at level 7
            // they last 17 and 300.
            account.State["professionsUnity"]!["cook"] = level;
            account.State["skillsUnity"]!["cook"]!["cookery"] = level - 1;
        });
        // The world's clock runs on during the test, so it is read before and after, and the start
        // of each rest has to lie between the two readings.
        long before = test.World.Now;
        JsonObject shift = await Shift(ann, 100);
        JsonObject practice = await ann.AskData("""{"command":"tryUpSkill","skillName":"cookery"}""", "successfullyUppedSkill");
        long after = test.World.Now;
        // The reply names the moment when the rest ends, in seconds. Taking off the expected
        // minutes gives back the moment when it began.
        Assert.InRange(shift.Number("atWorkUnity") - (afterShift * 60), before, after);
        Assert.InRange(practice.Number("skillsTimestamp") - (afterPractice * 60), before, after);
    }

    [Fact]
    public async Task The_experience_of_a_shift_is_told_with_its_pay()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Cook(test);
        // A full shift brings 10 points. Starting at 95 takes the total past 100, and it must be
        // told as 105.
        test.Change(ann, account => account.State["experience"] = 95);
        Assert.Equal(105, (await Shift(ann, 100)).Number("experience"));
    }

    [Fact]
    public async Task A_shift_leaves_one_piece_for_each_client_at_most_and_counts_once_before_a_rest()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Cook(test);
        // Emptied so that the things in the reply are only those the shift left.
        test.Change(ann, account => account.State["thingsInventoryUnity"] = new JsonObject());
        // The report claims 45 pieces, 40 of them of one kind. Five are granted in all, and the
        // surplus of one kind is cut to 2 so that the others get their share.
        JsonObject end = await Shift(ann, 100,
            pieces: """{"BoxHome":1,"C_Glue":1,"C_Mechanism":1,"C_Scissors":1,"C_Scoth":1,"C_Lightbulb":40}""");
        Assert.Equal(
            [("C_Lightbulb", 2), ("C_Mechanism", 1), ("C_Scissors", 1), ("C_Scoth", 1)],
            Things(end));

        // A second report without a new shift must not pay. The refused promotion after it is
        // there to be waited for: once it is answered, the report has been dealt with and the
        // saved gold can be compared.
        await ann.SendData("""{"command":"endJob","resultSalary":100}""");
        await ann.AskData(Apply, "cantPromoteProfession");
        Assert.Equal(end.Number("goldCoins"), test.Saved(ann).AsObject().Number("goldCoins"));

        // Work is asked for during the rest, and then a room. The first answer must be the refusal
        // and the next one the room, which shows that no connection to the job came in between.
        await ann.Send(ToWork);
        await ann.Send($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""");
        Assert.Equal("tooEarlyForWork",
            (await ann.Hear("tooEarlyForWork", "successfullyConnectedToJob", "successfullyConnectedToRoom")).Text("command"));
        Assert.Equal("successfullyConnectedToRoom",
            (await ann.Hear("successfullyConnectedToJob", "successfullyConnectedToRoom")).Text("command"));
    }

    /// <summary>The client tells of the shift once it knows that it has left.</summary>
    [Theory]
    [InlineData(1, 2, 60)]
    [InlineData(3, 6, 180)]
    public async Task Who_leaves_in_the_middle_of_a_shift_is_paid_and_has_learnt_and_rests_for_those_who_were_served(
        int served, int experience, int rest)
    {
        // The claim of 9999 is cut to the salary of the clients who were served. Each of them also
        // brings 2 experience and a rest of 60 seconds, so three give 6 points and 180 seconds.
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Cook(test);
        test.Change(ann, account => account.GoldCoins = 0);
        await ann.Ask(ToWork, "successfullyConnectedToJob");
        // Going home comes before the report, so the world has to remember the shift after the
        // player has left the job.
        await ann.GoHome();
        long before = test.World.Now;
        JsonObject end = await ann.AskData(
            $$"""{"command":"endJob","resultSalary":9999,"served":{{served}}}""", "successfullyCompletedJob");
        long paid = served * salary;
        // The same points are added to the player's experience and to the cook's own.
        Assert.Equal((paid, experience, experience), (end.Number("goldCoins"), end.Number("experience"),
            end.Object("professionsExpUnity").Number("cook")));
        Assert.InRange(end.Number("atWorkUnity") - rest, before, test.World.Now);

        // The shift was settled by the first report, so this one must change nothing. The answered
        // request after it makes sure that it was handled before the balance is read.
        await ann.SendData("""{"command":"endJob","resultSalary":100}""");
        await ann.AskData(Apply, "cantPromoteProfession");
        Assert.Equal(paid, test.Saved(ann).AsObject().Number("goldCoins"));
    }

    [Fact]
    public async Task Who_leaves_before_serving_anybody_may_begin_again()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Cook(test);
        test.Change(ann, account => account.GoldCoins = 0);
        await ann.Ask(ToWork, "successfullyConnectedToJob");
        // Leaves without reporting anybody as served. No rest may follow, or the connection inside
        // the next Shift would be refused.
        await ann.GoHome();
        Assert.Equal(20, (await Shift(ann, 20)).Number("goldCoins"));
    }

    /// <summary>As when the game that ran the world is closed, and the worker's game carries it on.</summary>
    [Fact]
    public async Task A_shift_outlasts_a_new_start_of_the_world_and_is_paid_once()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Cook(test);
        long before = ann.State.Number("goldCoins");
        await ann.Ask(ToWork, "successfullyConnectedToJob");
        // The first round reports the shift after a restart and is paid. The second restarts and
        // reports again, and the balance must stay at one payment, so the settled shift has to be
        // saved as well.
        for (int i = 0; i < 2; i++)
        {
            await test.StartAgain();
            await using Client again = await test.SignIn("ann");
            await again.SendData("""{"command":"endJob","resultSalary":20}""");
            // The balance is asked for separately because a report that is passed over gives no
            // reply to read it from. This way one check fits both rounds.
            Assert.Equal(before + 20, (await again.AskData("""{"command":"updateBalance"}""", "updateBalance")).Number("goldCoins"));
        }
    }

    [Fact]
    public async Task Another_profession_has_to_wait_and_the_wait_is_sold_only_while_there_is_one()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Cook(test);
        // Sent while the wait after choosing cook is still running, so it must have no effect. The
        // list at the end proves it, because florist is not in it.
        await ann.SendData("""{"command":"selectProfession","profession":"florist"}""");
        JsonObject paid = await ann.Buy("JobChange");
        // The first purchase has ended the wait, so a second one is refused and the diamonds stay
        // as they were.
        Assert.Equal(paid.Text("diamonds"), (await ann.BuyInVain("JobChange")).Diamonds);
        JsonObject chosen = await ann.AskData("""{"command":"selectProfession","profession":"musician"}""", "successfullySelectProfession");
        Assert.Equal(["cook", "musician"], chosen.Object("professionsUnity")!.Select(career => career.Key));
    }

    [Fact]
    public async Task Who_comes_back_to_a_profession_is_as_far_in_it_as_before()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        // Gives the player the means for the promotion and the purchases that follow.
        test.Change(ann, Tale.Provide);
        test.Play(ann, bob, "selectProfession profession=cook", "ABLE", "tryProfessionPromotion");
        string[] career = ["professionsUnity", "professionsExpUnity", "skillsUnity"];
        string[] before = Career();
        // Makes sure that the promotion really happened. Otherwise the comparison below could pass
        // with a career that had only been started anew.
        Assert.Equal("2", before[0]);
        // A change of profession has to be bought each time, on the way to florist and on the way
        // back.
        test.Play(ann, bob, "buy JobChange", "selectProfession profession=florist", "buy JobChange", "selectProfession profession=cook");
        Assert.Equal(before, Career());

        // Reads the step, the experience and the skills of the cook as JSON text, inside
        // World.Run, so that they are taken from the live account in one go.
        string[] Career() => test.World.Run(() => career
            .Select(part => test.World.Accounts.Find(ann.Id)!.State.Object(part)!["cook"]!.ToJsonString()).ToArray());
    }

    [Fact]
    public async Task A_recipe_takes_as_many_of_each_thing_as_it_says()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Play(ann, bob, "selectProfession profession=cook");
        JsonArray recipes = Catalogue.Read("Hobbie.json").Items("cook");
        // Picks a recipe that needs more than one of its first ingredient. One piece can then be
        // missing while some are still there, which tells a check of the count from a check of
        // mere presence.
        int index = recipes.ToList().FindIndex(recipe => recipe!["needs"]![0]!["count"].Number() > 1);
        JsonNode[] needs = [.. recipes[index]!["needs"]!.AsArray().Select(need => need!)];
        // In the first round one piece is lacking, so the ingredients must all remain. In the
        // second nothing is lacking, so they are used up and only the box is left.
        foreach ((int lacking, string[] left) in new[] { (1, needs.Select(need => need["name"].Text()).ToArray()), (0, ["BoxHandmade"]) })
        {
            test.Change(ann, account =>
            {
                account.State["thingsInventoryUnity"] = new JsonObject();
                // Only the first ingredient is given short. The comparison is by reference, which
                // works because needs holds the very nodes that are passed in.
                Array.ForEach(needs, need =>
                    Belongings.Give(account, need["name"].Text(), need["count"].Number()!.Value - (need == needs[0] ? lacking : 0)));
            });
            test.Play(ann, bob, $"createCraft profession=cook index={index}");
            // The inventory also has a "counter" member that is not a thing, so it is left out.
            // Both sides are sorted because the order does not matter here.
            test.Change(ann, account => Assert.Equal(left.Order(),
                account.State.Object("thingsInventoryUnity")!.Select(thing => thing.Key).Where(thing => thing != "counter").Order()));
        }
    }

    /// <summary>A cook's second step asks for 30 experience, a mechanism and a star in cookery.</summary>
    [Theory]
    [InlineData(30, 1, 1, "promoteProfession")]
    [InlineData(29, 1, 1, "cantPromoteProfession")]
    [InlineData(30, 0, 1, "cantPromoteProfession")]
    [InlineData(30, 1, 0, "cantPromoteProfession")]
    public async Task A_promotion_needs_experience_skill_and_things_and_uses_the_things_up(
        int experience, int cookery, int mechanisms, string answer)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Cook(test);
        // Sets the three conditions separately, so each refused row misses just one of them: 29
        // experience in place of 30, no mechanism, or no star.
        test.Change(ann, account =>
        {
            account.State["professionsExpUnity"]!["cook"] = experience;
            account.State["skillsUnity"]!["cook"]!["cookery"] = cookery;
            account.State["thingsInventoryUnity"] = new JsonObject();
            // Without a mechanism the player gets glue, so the refusal comes from having the wrong
            // thing and not from an empty inventory.
            Belongings.Give(account, mechanisms > 0 ? "C_Mechanism" : "C_Glue");
        });
        await ann.SendData(Apply);
        Assert.Equal(answer, (await ann.HearData("promoteProfession", "cantPromoteProfession")).Text("command"));
        // A promotion moves the cook to step 2 and uses up the mechanism. A refusal leaves both
        // the step and the things untouched.
        test.Change(ann, account => Assert.Equal(
            answer == "promoteProfession" ? (2, 0) : (1, mechanisms),
            (account.State.Section("professionsUnity").Number("cook"), Belongings.Count(account, "C_Mechanism"))));
    }

    [Theory]
    [InlineData("musician", "MusicianJob")]
    [InlineData("scientist", "ScientistJob")]
    [InlineData("businessman", "BusinessmanJob")]
    [InlineData("cook", "CookJob")]
    [InlineData("florist", "FloristJob")]
    public async Task Working_and_practising_lead_to_the_top_in_a_few_shifts_for_each_step(string profession, string place)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await ann.AskData($$"""{"command":"selectProfession","profession":"{{profession}}"}""", "successfullySelectProfession");
        // Keeps the levels reached so far, since a later step asks for a level in total and not
        // for that many further practices.
        var skills = new Dictionary<string, long>();
        foreach ((string step, JsonNode? asked) in ann.Part("ProfessionsConditions")[profession]!["conditions"]!.AsObject())
        {
            // Four shifts have to bring enough experience and pieces for any step. Each one claims
            // the very things that the step asks for.
            for (int shift = 0; shift < 4; shift++)
            {
                // Ends the rest from the shift before, or the connection to the job would be
                // refused.
                test.Change(ann, account => account.State["atWorkUnity"] = 0);
                await Shift(ann, 100, pieces: asked!["thing"]!.ToJsonString(), place: place);
            }

            foreach ((string skill, JsonNode? level) in asked!["skill"]!.AsObject())
            {
                // TryAdd sets a skill to 0 only when it is met for the first time. If a skill was
                // brought to 1 for an earlier step and this one asks for 2, it is practised once
                // more.
                for (skills.TryAdd(skill, 0); skills[skill] < level.Number(); skills[skill]++)
                {
                    // Practice has its own rest, apart from the one after work, and it is cleared
                    // in the same way.
                    test.Change(ann, account => account.State["skillsTimestamp"] = 0);
                    await ann.AskData($$"""{"command":"tryUpSkill","skillName":"{{skill}}"}""", "successfullyUppedSkill");
                }
            }

            // The key of the conditions is the step they lead to, so it must equal the player's
            // new step.
            Assert.Equal(step, (await ann.AskData(Apply, "promoteProfession")).Object("professionsUnity").Text(profession));
        }

        // Beyond the last listed step there is nothing to be promoted to.
        await ann.AskData(Apply, "cantPromoteProfession");
    }

    [Fact]
    public void Whatever_skills_are_practised_on_and_recipes_are_made_of_is_for_sale()
    {
        JsonObject furniture = Catalogue.Read("Shops/FurnitureShop.json");
        // Each of these kinds needs at least one offer marked "G". A kind that is missing from the
        // shop counts as an empty list, so it fails the check and does not raise a null error.
        Assert.All(["Bookcase", "Dumbbells", "Bollard", "Stove", "Guitar"], (string kind) =>
            Assert.Contains(furniture.Object(kind) ?? [], offer => offer.Value![0]!.ToString() == "G"));
        IEnumerable<string> needs = Catalogue.Read("Hobbie.json").SelectMany(group => group.Value!.AsArray())
            .SelectMany(recipe => recipe!["needs"]!.AsArray()).Select(need => Client.Text(need, "name"));
        // What is left after taking away the things with a price would be an ingredient that
        // nobody can buy.
        Assert.Empty(needs.Except(Catalogue.Read("Shops/ThingsPrice.json").Select(thing => thing.Key)));
    }

    [Fact]
    public async Task What_is_crafted_costs_its_ingredients_and_comes_out_of_a_box_in_the_order_of_making()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Cook(test);
        JsonArray recipes = Catalogue.Read("Hobbie.json")["cook"]!.AsArray();
        test.Change(ann, account => account.State["thingsInventoryUnity"] = new JsonObject());
        // Each ingredient is bought once, and the inventory after crafting shows that this was
        // exactly enough.
        foreach (JsonNode? need in recipes[1]!["needs"]!.AsArray())
        {
            await ann.Buy($"ThingCraft//{Client.Text(need, "name")}");
        }

        // Another profession's recipe and a second helping are both passed over.
        await ann.SendData("""{"command":"createCraft","profession":"florist","index":1}""");
        JsonObject made = await ann.AskData("""{"command":"createCraft","profession":"cook","index":1}""", "successfullyCreatedCraft");
        await ann.SendData("""{"command":"createCraft","profession":"cook","index":1}""");
        Assert.Equal(("cook", "clothes"), (made.Text("recipeCategory"), made.Text("type")));
        // Only the box is left, so the ingredients were used up and the florist's recipe added
        // nothing.
        Assert.Equal([("BoxHandmade", 1)], Things(made));
        JsonObject bought = await ann.Buy("BuyCraft/cook/0");
        // The bought craft makes it two boxes. A third would mean that the second attempt at
        // crafting had worked without ingredients.
        Assert.Equal([("BoxHandmade", 2)], Things(bought));

        // Both boxes have the same name, so only the order of making tells what is inside. The
        // crafted clothes of recipe 1 come out first, then the bought furniture of recipe 0.
        foreach ((int index, string store) in new[] { (1, "buyedClothesUnity"), (0, "buyedFurnitureUnity") })
        {
            JsonObject opened = await ann.AskData("""{"command":"openBox","boxName":"BoxHandmade"}""", "successfullyOpenedBox");
            JsonNode result = recipes[index]!["result"]!;
            Assert.Contains(Client.Text(result, "name"), opened[store]![Client.Text(result, "category")]!.ToJsonString());
        }
    }

    [Fact]
    public async Task Every_recipe_that_belongs_to_no_profession_is_taught_by_a_quest()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await Cook(test);
        (string Group, int Index)[] recipes = [.. Catalogue.Read("Hobbie.json")
            .Where(group => !Rules.All.Object("ProfessionsConditions")!.ContainsKey(group.Key))
            .SelectMany(group => group.Value!.AsArray().Select((_, index) => (group.Key, index)))];
        // Assert.All passes on an empty list, so without this line the test would prove nothing if
        // no such recipe were found.
        Assert.NotEmpty(recipes);
        test.Change(ann, account =>
        {
            // The recipes have to be unknown before any quest is finished, or finding them
            // afterwards would not show that a quest taught them.
            Assert.All(recipes, recipe => Assert.Null(HobbyCommands.Recipe(account, recipe.Group, recipe.Index)));
            // Finishes the event quests one after another without their needs being met, since
            // only what they teach matters here.
            foreach ((string quest, _) in Rules.All.Object("EventQuests")!)
            {
                QuestCommands.Finish(test.World.Find(ann.Id)!, "event", quest, now: 0, reply: []);
            }

            Assert.All(recipes, recipe => Assert.NotNull(HobbyCommands.Recipe(account, recipe.Group, recipe.Index)));
        });
    }

    /// <summary>
    /// Keeps only the members that are objects, which leaves out the inventory's "counter". The
    /// pairs are sorted by name, so expected lists have to be written in that order.
    /// </summary>
    private static IEnumerable<(string, long)> Things(JsonObject reply) => reply.Object("thingsInventoryUnity")!
        .Where(thing => thing.Value is JsonObject).Select(thing => (thing.Key, thing.Value!.AsObject().Number("quantity"))).Order();

    /// <summary>
    /// Signs in "ann" and makes her a cook. The caller owns the client and has to dispose of it.
    /// Choosing the profession also starts the wait for another one.
    /// </summary>
    private static async Task<Client> Cook(TestWorld test)
    {
        Client ann = await test.SignIn("ann");
        await ann.AskData("""{"command":"selectProfession","profession":"cook"}""", "successfullySelectProfession");
        return ann;
    }

    /// <summary>
    /// Works one whole shift and returns the reply that settles it. Pay, bonus and pieces are what
    /// the client claims, and the pieces go into the request as raw JSON. The connection is awaited
    /// first because a report counts only for a shift that was begun, so this cannot be called
    /// during a rest.
    /// </summary>
    private static async Task<JsonObject> Shift(Client worker, int pay, int bonus = 0, string pieces = "{}", string place = "CookJob")
    {
        await worker.Ask($$"""{"command":"connectToJob","location":"{{place}}"}""", "successfullyConnectedToJob");
        return await worker.AskData(
            $$"""{"command":"endJob","resultSalary":{{pay}},"bonusSalary":{{bonus}},"piecesConsumables":{{pieces}}}""",
            "successfullyCompletedJob");
    }
}
