/*
 * Takes pairs of players through proposals, answers, weddings and divorces, and checks what both
 * sides and bystanders hear. Acquaint comes first where a pair is needed: it writes gender,
 * friendship and level into the saved accounts, and test.Meet then brings the two together.
 * Propose and Accept just send, so a test waits with Hear before it takes the next step. That
 * nothing happened is shown by a harmless request, whose answer must arrive before any news.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Engagements, weddings and divorces.</summary>
public class CoupleTests
{
    private const string Divorce = """{"command":"divorce"}""";

    [Fact]
    public async Task Two_get_engaged_marry_and_part_each_step_on_both_sides()
    {
        await using TestWorld test = await TestWorld.Start();
        await Acquaint(test, "5", "GenM");
        (Client ann, Client bob) = await test.Meet();

        await Propose(ann, bob, "engagement");
        await bob.Hear("requestEngagementWedding");
        await bob.Send($$"""{"command":"denyWedding","userID":"{{ann.Id}}"}""");
        await ann.Hear("denyWedding");
        // The refusal has used up the proposal, so a late yes finds nothing to accept.
        await AcceptsInVain(bob, ann);

        // The order matters, because a wedding can be proposed only to somebody one is engaged to.
        // The step is the number stored with the couple: 1 for engaged, 2 for married.
        foreach ((string mode, string news, string step) in new[]
        {
            ("engagement", "successfullEngagement", "1"), ("wedding", "successfullWedding", "2"),
        })
        {
            await Propose(ann, bob, mode);
            await bob.Hear("requestEngagementWedding");
            await Accept(bob, ann);
            foreach ((Client one, Client other) in new[] { (ann, bob), (bob, ann) })
            {
                JsonNode couple = (await one.Hear(news))["wedding"]!;
                // Each side gets the other one's id, the step and the other one's nickname; after
                // the engagement Ann reads Bob's id, "1" and Bob's nickname.
                Assert.Equal([other.Id, step, Client.Text(other.State, "nickname")], couple.AsArray().Select(part => part.Text()));
            }
        }

        // Whoever stands by may propose from then on.
        await using Client cleo = await test.SignIn("cleo");
        // Cleo has to be in the same place, as she learns of the divorce by standing by.
        await cleo.Visit(ann);
        await bob.Ask(Divorce, "successfullDivorce");
        await ann.Hear("divorce");
        // The news of Bob, who asked for the divorce, comes before that of Ann. An empty array
        // means that somebody is single.
        foreach (Client single in new[] { bob, ann })
        {
            JsonObject news = await cleo.Hear("updateWedding");
            Assert.Equal((single.Id, "[]"), (Client.Text(news, "userID"), news["wedding"]!.ToJsonString()));
        }

        await Propose(bob, ann, "engagement");
        await ann.Hear("requestEngagementWedding");
    }

    /// <summary>After a loss everybody comes back when they like.</summary>
    [Theory]
    [InlineData("CLOSE; requestEngagementWedding userID=BOB mode=engagement", "bob wedding userID=ANN", "successfullEngagement")]
    [InlineData("CLOSE; requestEngagementWedding userID=BOB mode=engagement", "bob denyWedding userID=ANN", "denyWedding")]
    [InlineData("CLOSE; requestEngagementWedding userID=BOB mode=engagement; bob wedding userID=ANN", "bob divorce", "divorce")]
    [InlineData("deleteFriend friendID=BOB; addFriendRequest userID=BOB", "bob confirmAddFriend userID=ANN", "friendWasAdded")]
    [InlineData("deleteFriend friendID=BOB; addFriendRequest userID=BOB", "bob denyAddFriend userID=ANN", "denyAddFriend")]
    [InlineData("deleteFriend friendID=BOB; addFriendRequest userID=BOB",
        "bob confirmAddFriend userID=ANN; bob deleteFriend friendID=ANN", "successfullyConnectedToRoom")]
    public async Task Who_was_away_when_the_other_one_decided_hears_what_holds_now(string before, string meanwhile, string first)
    {
        await using TestWorld test = await TestWorld.Start();
        await Acquaint(test, "5", "GenM");
        (Client ann, Client bob) = await test.Meet();
        test.Play(ann, bob, before.Split("; "));
        await ann.DisposeAsync();
        // Waits until the world has let go of Ann; otherwise the decision could still reach her
        // old connection instead of being kept for her return.
        await test.Until(() => test.World.Find(ann.Id) is null);
        test.Play(ann, bob, meanwhile.Split("; "));
        await using Client later = await ann.Return(test.Server);
        await later.Send($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""");
        // Hear returns whichever of these comes first. Entering the room marks the end of the
        // waiting news, so in the last row, where the new friendship is ended again before Ann
        // returns, she must hear nothing before it.
        Assert.Equal(first, Client.Text(await later.Hear(
            "successfullEngagement", "denyWedding", "divorce", "friendWasAdded", "denyAddFriend", "successfullyConnectedToRoom"), "command"));
    }

    [Fact]
    public async Task When_both_propose_at_once_a_no_after_the_yes_refuses_nobody()
    {
        await using TestWorld test = await TestWorld.Start();
        await Acquaint(test, "5", "GenM");
        (Client ann, Client bob) = await test.Meet();
        await Propose(ann, bob, "engagement");
        await bob.Hear("requestEngagementWedding");
        await Propose(bob, ann, "engagement");
        await ann.Hear("requestEngagementWedding");
        await Accept(bob, ann);
        // Bob's yes to Ann also settles his own proposal to her, so she is told that it is over.
        await ann.Hear("offerEnded");
        await ann.Ask($$"""{"command":"denyWedding","userID":"{{bob.Id}}"}""", "offerFailed");
        await bob.Send("""{"command":"saveStatus","status":"waiting"}""");
        // Had Ann's no been passed on, denyWedding would arrive before the answer to saveStatus,
        // which was sent later.
        Assert.Equal("successfulSavedStatus", Client.Text(await bob.Hear("denyWedding", "successfulSavedStatus"), "command"));
        // Bob is engaged by now, so he can't propose again, not even to Ann.
        await Propose(bob, ann, "engagement");
        Assert.Equal("taken", Client.Text(await bob.Hear("offerFailed"), "why"));
    }

    [Fact]
    public async Task Whoever_gets_engaged_can_accept_nobody_else_any_more()
    {
        await using TestWorld test = await TestWorld.Start();
        await Acquaint(test, "5", "GenM");
        (Client ann, Client bob) = await test.Meet();
        await using Client kim = await test.SignIn("kim");
        // Kim courts both, and the two of a couple must differ in gender, so Kim's is changed in
        // between: GenM for Ann, GenF for Bob.
        foreach ((Client courted, string gender) in new[] { (ann, "GenM"), (bob, "GenF") })
        {
            test.Change(kim, account =>
            {
                account.State["gender"] = gender;
                account.State.Section("friendsList")[courted.Id] = new JsonObject();
                account.State.Section("relationships")[courted.Id] = 5;
            });
            await Propose(kim, courted, "engagement");
            // Both proposals must have arrived before Ann and Bob get engaged, or there would be
            // nothing to end.
            await courted.Hear("requestEngagementWedding");
        }

        await Propose(ann, bob, "engagement");
        await bob.Hear("requestEngagementWedding");
        await Accept(bob, ann);
        // The engagement ends Kim's offers on both sides, and Kim is told the reason.
        Assert.Equal(kim.Id, Client.Text(await ann.Hear("offerEnded"), "userID"));
        Assert.Equal(kim.Id, Client.Text(await bob.Hear("offerEnded"), "userID"));
        Assert.Equal("taken", Client.Text(await kim.Hear("offerFailed"), "why"));
    }

    /// <summary>
    /// Each row breaks one rule and keeps the others: a level just under 5, two of the same gender,
    /// and a wedding without an engagement.
    /// </summary>
    [Theory]
    [InlineData("4.9", "GenM", "engagement")]
    [InlineData("5", "GenF", "engagement")]
    [InlineData("5", "GenM", "wedding")]
    public async Task A_proposal_against_the_rules_joins_nobody(string level, string gender, string mode)
    {
        await using TestWorld test = await TestWorld.Start();
        await Acquaint(test, level, gender);
        (Client ann, Client bob) = await test.Meet();
        await Propose(ann, bob, mode);
        Assert.Equal("distant", Client.Text(await ann.Hear("offerFailed"), "why"));
        // The refused proposal must leave nothing behind that Bob could accept.
        await AcceptsInVain(bob, ann);
    }

    [Fact]
    public async Task A_yes_to_somebody_who_has_changed_since_the_proposal_joins_nobody()
    {
        await using TestWorld test = await TestWorld.Start();
        await Acquaint(test, "5", "GenM");
        (Client ann, Client bob) = await test.Meet();
        await Propose(ann, bob, "engagement");
        await bob.Hear("requestEngagementWedding");
        // The proposal was allowed when it was made. Now both are GenM, so the rules have to be
        // checked once more at the yes.
        test.Change(ann, account => account.State["gender"] = "GenM");
        await Accept(bob, ann);
        foreach (Client player in (Client[])[bob, ann])
        {
            // The success is listed too, so that a wrongful engagement fails the test at once
            // instead of leaving it to wait for a refusal.
            Assert.Equal("over", Client.Text(await player.Hear("offerFailed", "successfullEngagement"), "why"));
        }
    }

    private static Task Propose(Client from, Client to, string mode) =>
        from.Send($$"""{"command":"requestEngagementWedding","userID":"{{to.Id}}","mode":"{{mode}}"}""");

    /// <summary>
    /// The userID names the one who proposed, not the one who answers.
    /// </summary>
    private static Task Accept(Client asked, Client proposer) => asked.Send($$"""{"command":"wedding","userID":"{{proposer.Id}}"}""");

    /// <summary>
    /// The answer to the harmless request must come first; an engagement or a wedding would have
    /// been heard before it.
    /// </summary>
    private static async Task AcceptsInVain(Client asked, Client proposer)
    {
        await Accept(asked, proposer);
        Assert.Equal("successfulSavedStatus", await NextOf(asked));
    }

    /// <summary>
    /// News of a couple if there is any; else the answer to a harmless request, which comes after all that was sent before.
    /// </summary>
    private static async Task<string> NextOf(Client player)
    {
        await player.Send("""{"command":"saveStatus","status":"waiting"}""");
        return Client.Text(await player.Hear("successfullEngagement", "successfullWedding", "successfulSavedStatus"), "command");
    }

    /// <summary>Makes Ann, a woman, and Bob friends of the given level.</summary>
    private static async Task Acquaint(TestWorld test, string level, string genderOfBob)
    {
        string ann, bob;
        // Signing in makes sure that both accounts exist and yields their ids. The clients are
        // closed before the world is stopped.
        await using (Client first = await test.SignIn("ann"), second = await test.SignIn("bob"))
        {
            (ann, bob) = (first.Id, second.Id);
        }

        await test.StopAndChange(accounts =>
        {
            // Friendship and level are kept in both accounts, so each is written with the other as
            // its friend.
            foreach ((string id, string friend, string gender) in new[] { (ann, bob, "GenF"), (bob, ann, genderOfBob) })
            {
                string file = Path.Combine(accounts, id + ".json");
                JsonNode account = JsonNode.Parse(File.ReadAllText(file))!;
                account["state"]!["gender"] = gender;
                // The whole list is replaced, which leaves the other one as the only friend.
                account["state"]!["friendsList"] = new JsonObject { [friend] = new JsonObject() };
                account["state"]!["relationships"] = new JsonObject { [friend] = level };
                File.WriteAllText(file, account.ToJsonString());
            }
        });
    }
}
