/*
 * Plays offers between three connected players, from trade and duel to friendship and proposal,
 * and checks who is told what when an offer is answered, overtaken, repeated or kept. Before each
 * test InitializeAsync starts a fresh world and brings all three into Ann's home, where they hear
 * each other's texts. Offer sends a request and waits until the other has heard it, and Begin adds
 * the yes. Since messages on different lines have no order of their own, the tests wait for one
 * player to hear something before another acts.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Kim has offered Bob something and he hasn't answered yet, when something else happens.</summary>
public sealed class OfferTests : IAsyncLifetime
{
    /// <summary>
    /// These words are both the commands that the clients send and the names by which offerEnded
    /// says which offer is over, so a change has to suit both uses.
    /// </summary>
    private const string Trade = "startExchange";
    private const string Duel = "requestMatchThreeGame";
    private const string Friendship = "addFriendRequest";
    private const string Couple = "requestEngagementWedding";

    /// <summary>
    /// Couple has no entry, so looking it up here would throw. Proposals also need a mode, and are
    /// therefore written out and answered with "wedding" where they are used.
    /// </summary>
    private static readonly Dictionary<string, (string Yes, string No)> answers = new()
    {
        [Trade] = ("acceptedExchange", "denyExchange"),
        [Duel] = ("createMatchThreeGame", "denyMatchThreeGame"),
        [Friendship] = ("confirmAddFriend", "denyAddFriend"),
    };

    /// <summary>
    /// The test framework makes a new instance for each case and awaits InitializeAsync before the
    /// test runs, so these are set by the time a test reads them.
    /// </summary>
    private TestWorld test = null!;
    private Client ann = null!;
    private Client bob = null!;
    private Client kim = null!;

    public async ValueTask InitializeAsync()
    {
        test = await TestWorld.Start(settings => settings with { Pace = 0.2 });
        (ann, bob, kim) = (await test.SignIn("ann"), await test.SignIn("bob"), await test.SignIn("kim"));
        // Ann has to be at home first, since the other two come to her as visitors.
        await ann.GoHome();
        await bob.Visit(ann);
        await kim.Visit(ann);
    }

    public async ValueTask DisposeAsync()
    {
        // Some tests have already closed Kim's or Bob's client themselves, so closing a client
        // twice has to do no harm.
        foreach (Client client in (Client[])[ann, bob, kim])
        {
            await client.DisposeAsync();
        }

        await test.DisposeAsync();
    }

    /// <summary>Perhaps the other one hasn't even seen the offer, and who made it waits.</summary>
    [Theory]
    [InlineData(Trade, "Kim leaves")]
    [InlineData(Trade, "Bob leaves", "left")]
    [InlineData(Trade, "Bob plays with Ann", "busy")]
    [InlineData(Trade, "Kim trades with Ann")]
    [InlineData(Duel, "Kim's game ends")]
    [InlineData(Duel, "Bob trades with Ann", "busy")]
    [InlineData(Duel, "Bob plays with Ann", "busy")]
    [InlineData(Friendship, "Kim accepts Bob's")]
    public async Task An_offer_ends_and_whoever_still_answers_is_told(string offer, string happens, string? why = null)
    {
        // Offer returns only when Bob has heard it, so whatever happens next meets an offer that
        // is already open.
        await Offer(kim, offer, bob);
        switch (happens)
        {
            case "Kim leaves":
                await kim.GoHome();
                break;
            case "Bob leaves":
                await bob.Send($$"""{"command":"connectToRoom","room":"{{bob.Id}}"}""");
                break;
            case "Kim's game ends":
                await kim.DisposeAsync();
                break;
            case "Kim accepts Bob's":
                // The requests cross: Kim has asked Bob, now Bob asks Kim and she says yes. Her
                // own request has then nothing left to ask.
                await Begin(bob, offer, kim);
                break;
            case var begun:
                // The sentence itself says what begins and with whom. "Bob plays with Ann" has no
                // "trades" and starts with Bob, so Ann begins a duel with him; "Kim trades with
                // Ann" gives a trade with Kim.
                await Begin(ann, begun.Contains("trades") ? Trade : Duel, begun.StartsWith("Bob", StringComparison.Ordinal) ? bob : kim);
                break;
        }

        JsonObject ended = await bob.Hear("offerEnded");
        // Bob is told which offer ended and who had made it, whichever of the two was the cause.
        Assert.Equal((offer, kim.Id), (Client.Text(ended, "offer"), Client.Text(ended, "userID")));
        // There is no reason to check where Kim took part in the ending herself: she left, closed
        // her game, or began something with somebody else or with Bob.
        if (why is not null)
        {
            Assert.Equal(why, Client.Text(await kim.Hear("offerFailed"), "why"));
        }

        // A yes has opened the trade's window already, and a no may have closed it.
        (string late, string told) = offer == Trade ? (answers[offer].Yes, answers[offer].No) : (answers[offer].No, "offerFailed");
        JsonObject word = await bob.Ask(To(kim, late), told);
        // A late yes to a trade is answered with denyExchange, which carries no reason. A late no
        // to a duel or a friendship gets offerFailed with "over".
        Assert.Equal(offer == Trade ? null : "over", word["why"]?.ToString());
    }

    [Theory]
    [InlineData(Trade, Trade, "busy")]
    [InlineData(Trade, Duel, "busy")]
    [InlineData(Duel, Duel, "enemyInGame")]
    public async Task Who_is_busy_with_somebody_else_is_not_asked(string begun, string asked, string why)
    {
        await Begin(ann, begun, bob);
        // Ann hears the yes only once the trade or duel has begun. Without this wait Kim's request
        // could overtake Bob's answer.
        await ann.Hear(answers[begun].Yes);
        // The form of the refusal depends on what Bob is busy with, not on what Kim asks: a
        // challenge during a trade gets offerFailed with "why", and only a running duel gives
        // errorMatchThreeGame with "error".
        JsonObject refusal = await kim.Ask(To(bob, asked), begun == Duel ? "errorMatchThreeGame" : "offerFailed");
        Assert.Equal(why, Client.Text(refusal, begun == Duel ? "error" : "why"));
        // The text is sent after the refused request, so if Bob had been asked, he would hear the
        // question before the text.
        await kim.Send("""{"command":"sendText","text":"a pity"}""");
        Assert.Equal("incomingText", Client.Text(await bob.Hear(asked, "incomingText"), "command"));
    }

    /// <summary>A side that gives up waiting tells nobody: the silence does.</summary>
    [Fact]
    public async Task A_duel_goes_on_as_long_as_something_is_said_in_it()
    {
        await Begin(ann, Duel, bob);
        await ann.Hear(answers[Duel].Yes);
        // Three times 90 is 270, far more than the 110 that ends the duel below. It goes on only
        // because each readyMatchThreeGame starts the waiting anew.
        for (int i = 0; i < 3; i++)
        {
            test.Pass(90);
            await ann.Send(To(bob, "readyMatchThreeGame"));
            await bob.Hear("readyMatchThreeGame");
        }

        Assert.Equal("enemyInGame", Client.Text(await kim.Ask(To(bob, Duel), "errorMatchThreeGame"), "error"));
        // Counted from the last word between Ann and Bob, 110 is too long. Kim's refused challenge
        // in between doesn't keep their duel alive.
        test.Pass(110);
        // This is the check itself: Offer completes only if Bob hears the challenge, so he must be
        // free again.
        await Offer(kim, Duel, bob);
    }

    /// <summary>Only Bob's own game knows that he plays against the machine.</summary>
    [Fact]
    public async Task A_challenger_hears_whether_the_other_plays_or_does_not_want_to()
    {
        await Offer(kim, Duel, bob);
        // With isPlaying the no reaches Kim as enemyInGame. The same command without it, further
        // down, reaches Ann as a plain denyMatchThreeGame that names Bob.
        await bob.Send($$"""{"command":"denyMatchThreeGame","userID":"{{kim.Id}}","isPlaying":1}""");
        Assert.Equal("enemyInGame", Client.Text(await kim.Hear("errorMatchThreeGame", "denyMatchThreeGame"), "error"));
        await Offer(ann, Duel, bob);
        await bob.Send(To(ann, "denyMatchThreeGame"));
        Assert.Equal(bob.Id, Client.Text(await ann.Hear("denyMatchThreeGame"), "userID"));
    }

    [Theory]
    [InlineData(true, "enemyAttempts", "yourAttempts")]
    [InlineData(false, "yourAttempts", "enemyAttempts")]
    public async Task Both_hear_whose_games_have_run_out_since_the_challenge(bool areBobs, string kimHears, string bobHears)
    {
        await Offer(kim, Duel, bob);
        // This is changed only after the challenge has reached Bob, so the lack of games comes to
        // light when he accepts and not when Kim asks.
        test.Change(areBobs ? bob : kim, account => account.State.Section("matchThree")["time"] = test.World.Now + GameTime.Day);
        await bob.Send(To(kim, "createMatchThreeGame"));
        // Both get the same kind of message from their own side. If Bob's games have run out, Kim
        // hears enemyAttempts with his id and Bob hears yourAttempts with hers.
        foreach ((Client one, Client other, string hears) in new[] { (kim, bob, kimHears), (bob, kim, bobHears) })
        {
            JsonObject refusal = await one.Hear("errorMatchThreeGame", "createMatchThreeGame");
            Assert.Equal((hears, other.Id), (Client.Text(refusal, "error"), Client.Text(refusal, "userID")));
        }
    }

    /// <summary>The no was lost with the line, and is sent again over the next one.</summary>
    [Theory]
    [InlineData(false, Friendship)]
    [InlineData(true, "successfullyConnectedToRoom")]
    public async Task Who_is_back_is_asked_again_unless_they_have_answered(bool hasAnswered, string heard)
    {
        await ann.Send($$"""{"command":"addFriendRequest","userID":"{{bob.Id}}"}""");
        await bob.Hear(Friendship);
        // The old client isn't closed first, so Bob comes back while his former line may still
        // seem to be in use.
        await using Client back = await bob.Return(test.Server);
        if (hasAnswered)
        {
            await back.Send($$"""{"command":"denyAddFriend","userID":"{{ann.Id}}"}""");
        }

        // Entering a room is what brings open questions back. The no, if there is one, was sent
        // before it on the same line, so the request must be gone by then and only the room is
        // heard.
        await back.Send($$"""{"command":"connectToRoom","room":"{{bob.Id}}"}""");
        Assert.Equal(heard, Client.Text(await back.Hear(Friendship, "successfullyConnectedToRoom"), "command"));
    }

    [Fact]
    public async Task A_yes_to_one_friend_leaves_the_requests_of_others_open()
    {
        await Offer(kim, Friendship, bob);
        await Offer(ann, Friendship, bob);
        foreach (Client friend in new[] { kim, ann })
        {
            await bob.Send(To(friend, "confirmAddFriend"));
            // Listening for offerFailed too lets a refused yes fail in the comparison, instead of
            // leaving the test to wait for news that doesn't come.
            Assert.Equal(friend.Id, Client.Text(await bob.Hear("friendWasAdded", "offerFailed"), "friendID"));
        }
    }

    /// <summary>Else the question would stay on the screen of somebody who is no friend any more.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_proposal_ends_with_the_friendship_and_others_stay(bool isEndedByTheOneWhoAsked)
    {
        foreach (Client friend in new[] { ann, kim })
        {
            // Friendship and closeness are kept in the accounts of both sides, so each has to name
            // the other before a proposal can be made.
            foreach ((Client one, Client other, string gender) in new[] { (friend, bob, "GenF"), (bob, friend, "GenM") })
            {
                test.Change(one, account =>
                {
                    account.State["gender"] = gender;
                    account.State.Section("friendsList")[other.Id] = new JsonObject();
                    account.State.Section("relationships")[other.Id] = 5;
                });
            }

            await friend.Send($$"""{"command":"requestEngagementWedding","userID":"{{bob.Id}}","mode":"engagement"}""");
            await bob.Hear("requestEngagementWedding");
        }

        (Client ends, Client left) = isEndedByTheOneWhoAsked ? (kim, bob) : (bob, kim);
        await ends.AskData($$"""{"command":"deleteFriend","friendID":"{{left.Id}}"}""", "friendWasDeleted");
        // The ended proposal is Kim's in both cases, because she made it, even when Bob is the one
        // who deletes the friend.
        Assert.Equal(kim.Id, Client.Text(await bob.Hear("offerEnded"), "userID"));
        // Ann's proposal was made first and has nothing to do with Kim, so a yes to it must still
        // lead to an engagement.
        await bob.Send(To(ann, "wedding"));
        Assert.Equal(ann.Id, Client.Text(await bob.Hear("successfullEngagement", "offerFailed"), "friendID"));
    }

    [Fact]
    public async Task A_late_yes_neither_ends_a_running_duel_nor_a_close_friendship()
    {
        await Offer(kim, Duel, bob);
        // Bob's duel with Ann overtakes Kim's challenge, so his yes to Kim comes too late and gets
        // offerFailed.
        await Begin(ann, Duel, bob);
        await ann.Hear("createMatchThreeGame");
        await bob.Ask(To(kim, "createMatchThreeGame"), "offerFailed");
        // That Ann still hears this from Bob shows that the late yes hasn't ended their duel.
        await bob.Send(To(ann, "readyMatchThreeGame"));
        await ann.Hear("readyMatchThreeGame");

        await Offer(kim, Friendship, bob);
        await Begin(bob, Friendship, kim);
        await bob.Hear("friendWasAdded");
        // The closeness is raised after the two became friends. If the late yes made the
        // friendship anew, this 5 would be lost.
        test.Change(bob, account => account.State.Section("relationships")[kim.Id] = 5);
        await bob.Send(To(kim, "confirmAddFriend"));
        // Nothing is heard in answer to the yes. Going home and fetching the state come after it
        // on the same line, so the state that is read shows what it did.
        await bob.GoHome();
        await bob.Init();
        Assert.Equal("5", bob.Part("relationships")[kim.Id]!.ToString());
    }

    [Theory]
    [InlineData(Trade)]
    [InlineData(Duel)]
    [InlineData(Friendship)]
    public async Task A_repeated_request_is_told_once_and_waits_after_a_refusal(string offer)
    {
        await Insist();
        // Five requests and then a text: Bob hears the request once and the text next, so the four
        // repeats told him nothing.
        Assert.Equal([offer, "incomingText"], [await Next(), await Next()]);
        await bob.Send(To(kim, answers[offer].No));
        // Kim has to know of the no before she insists again, or her requests could still belong
        // to the first offer.
        await kim.Hear(answers[offer].No);
        await Insist();
        // The order is now turned round. After a refusal the new request is held back, so the text
        // that was sent after it arrives first, and the request follows once.
        Assert.Equal(["incomingText", offer], [await Next(), await Next()]);

        async Task Insist()
        {
            for (int i = 0; i < 5; i++)
            {
                await kim.Send(To(bob, offer));
            }

            await kim.Send("""{"command":"sendText","text":"please"}""");
        }

        async Task<string> Next() => Client.Text(await bob.Hear(offer, "incomingText"), "command");
    }

    [Fact]
    public async Task A_request_that_is_taken_back_and_made_again_and_again_is_told_once()
    {
        await Offer(kim, Trade, bob);
        // Leaving, coming back and asking are done four times, twelve messages in all, in a single
        // run of the world. They go straight to Answer, so no time passes on any line between
        // them.
        test.World.Run(() =>
        {
            foreach (string message in Enumerable.Repeat((string[])[Visit(kim), Visit(ann), To(bob, Trade)], 4).SelectMany(static once => once))
            {
                test.World.Answer(test.World.Find(kim.Id)!, overMultiplayer: true, Json.Parse(message)!);
            }
        });
        await bob.Hear(Trade);
        // A marker is told to Bob somewhat later. If more than one of the four requests were
        // passed on, he would hear a second startExchange before it.
        test.World.Run(() => test.World.Schedule.After(10, () => test.World.Find(bob.Id)!.Tell(new JsonObject { ["command"] = "later" })));
        Assert.Equal("later", Client.Text(await bob.Hear(Trade, "later"), "command"));

        static string Visit(Client host) => $$"""{"command":"connectToRoom","room":"{{host.Id}}"}""";
    }

    [Fact]
    public async Task Both_are_told_when_one_has_no_room_for_more_friends()
    {
        test.Change(bob, static account =>
        {
            // Bob gets 500 friends with the ids 0 to 499, which fills his list. Kim's request
            // still reaches him, and only his yes fails.
            for (int i = 0; i < 500; i++)
            {
                account.State.Section("friendsList")[$"{i}"] = new JsonObject();
            }
        });
        await Offer(kim, Friendship, bob);
        await bob.Send(To(kim, "confirmAddFriend"));
        Assert.Equal("full", Client.Text(await bob.Hear("offerFailed"), "why"));
        Assert.Equal("full", Client.Text(await kim.Hear("offerFailed"), "why"));
    }

    [Fact]
    public async Task Who_plays_already_when_a_challenge_is_accepted_leaves_the_other_to_the_machine()
    {
        await Begin(kim, Duel, bob);
        await kim.Hear("createMatchThreeGame");
        // Kim answers with a no although the duel has begun. For Bob this is no refusal any more,
        // so he hears that the other player is gone.
        await kim.Send(To(bob, answers[Duel].No));
        Assert.Equal(kim.Id, Client.Text(await bob.Hear("playerDisonnectedMatchThreeGame"), "userID"));
    }

    [Theory]
    [InlineData(Friendship, "confirmAddFriend", "friendWasAdded")]
    [InlineData(Couple, "wedding", "successfullEngagement")]
    public async Task What_was_asked_can_be_accepted_after_the_world_was_started_again(string offer, string yes, string news)
    {
        // Only a proposal needs a friendship that is already close. For a friendship request the
        // list is empty and nothing is prepared.
        foreach ((Client one, Client other) in offer == Couple ? new[] { (kim, bob), (bob, kim) } : [])
        {
            test.Change(one, account =>
            {
                account.State.Section("friendsList")[other.Id] = new JsonObject();
                account.State.Section("relationships")[other.Id] = 5;
            });
        }

        await kim.Send($$"""{"command":"{{offer}}","userID":"{{bob.Id}}","mode":"engagement"}""");
        await bob.Hear(offer);
        await test.StartAgain();
        // Only Bob signs in again, so his yes has to work while Kim has no new connection.
        await using Client later = await test.SignIn("bob");

        // The game may have ended before the question was seen.
        await later.Send($$"""{"command":"connectToRoom","room":"{{later.Id}}"}""");
        Assert.Equal(kim.Id, Client.Text(await later.Hear(offer), "userID"));
        await later.Send(To(kim, yes));
        Assert.Equal(kim.Id, Client.Text(await later.Hear(news, "offerFailed"), "friendID"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_nobody_has_answered_comes_again_in_the_order_in_which_it_was_asked(bool isWorldStartedAgain)
    {
        foreach ((Client one, Client other, string gender) in new[] { (ann, bob, "GenF"), (bob, ann, "GenM") })
        {
            test.Change(one, account =>
            {
                account.State["gender"] = gender;
                account.State.Section("friendsList")[other.Id] = new JsonObject();
                account.State.Section("relationships")[other.Id] = 5;
            });
        }

        await using Client lou = await test.SignIn("lou");
        await using Client tim = await test.SignIn("tim");
        await lou.GoHome();
        await tim.GoHome();
        // The order of asking is Lou, Tim, Ann, Kim. Lou is refused in between, which must leave
        // the others in their order: Tim, Ann, Kim.
        await Offer(lou, Friendship, bob);
        await Offer(tim, Friendship, bob);
        await bob.Send(To(lou, answers[Friendship].No));
        await lou.Hear(answers[Friendship].No);
        // The proposal comes between two friendship requests, so sorting the questions by their
        // kind instead of by their time would be noticed.
        await ann.Send($$"""{"command":"{{Couple}}","userID":"{{bob.Id}}","mode":"engagement"}""");
        await bob.Hear(Couple);
        await Offer(kim, Friendship, bob);
        await bob.DisposeAsync();
        if (isWorldStartedAgain)
        {
            await test.StartAgain();
        }

        await using Client later = await test.SignIn("bob");
        await later.Send($$"""{"command":"connectToRoom","room":"{{later.Id}}"}""");
        foreach (Client asker in new[] { tim, ann, kim })
        {
            Assert.Equal(asker.Id, Client.Text(await later.Hear(Friendship, Couple), "userID"));
        }
    }

    [Fact]
    public async Task Who_is_deleted_as_a_friend_is_no_friend_any_more_for_either_client()
    {
        await Begin(kim, Friendship, bob);
        await kim.Hear("friendWasAdded");
        // The request goes out through SendData, yet both players hear of it through Hear, each
        // with the id of the other.
        await kim.SendData($$"""{"command":"deleteFriend","friendID":"{{bob.Id}}"}""");
        Assert.Equal(bob.Id, Client.Text(await kim.Hear("friendIsGone"), "friendID"));
        Assert.Equal(kim.Id, Client.Text(await bob.Hear("friendIsGone"), "friendID"));
    }

    /// <summary>
    /// The userID is the player to whom the command is directed, not the sender. It suits only
    /// commands that need nothing else.
    /// </summary>
    private static string To(Client player, string command) => $$"""{"command":"{{command}}","userID":"{{player.Id}}"}""";

    private static async Task Offer(Client from, string offer, Client to)
    {
        // Waiting until the other has heard it makes sure that an answer sent next finds the
        // offer.
        await from.Send(To(to, offer));
        await to.Hear(offer);
    }

    /// <summary>The other says yes at once.</summary>
    private static async Task Begin(Client from, string offer, Client to)
    {
        await Offer(from, offer, to);
        // Nobody waits here until the yes has been dealt with. A test that depends on it has to
        // hear its effect first.
        await to.Send(To(from, answers[offer].Yes));
    }
}
