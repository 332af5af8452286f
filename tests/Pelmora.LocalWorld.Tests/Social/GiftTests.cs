/*
 * Drives a world through signed-in clients to check that things sent as parcels, or given on
 * request, leave one account and reach the other once. Each test starts its own TestWorld, sends
 * JSON commands, waits for the named answers and often counts belongings directly in the world, so
 * that messages and accounts are both checked. Restarts in the middle of a test show what is kept;
 * a client from before a restart still serves for its Id. The private helpers at the end stock and
 * count things and play out the steps of asking, giving and thanking that several tests share.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class GiftTests
{
    /// <summary>
    /// Names no parcel: a single one of these empties the whole mailbox, as the test of the full
    /// mailbox shows.
    /// </summary>
    private const string TakeAll = """{"command":"getPackages"}""";

    [Fact]
    public async Task A_parcel_leaves_its_sender_and_is_taken_out_once()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await ann.GoHome();
        await bob.GoHome();
        Give(test, ann, "C_Glue", 3);

        string parcel = $$"""{"command":"sendPackage","IDForSend":"{{bob.Id}}","gifts":{"C_Glue":2} }""";
        await ann.Ask(parcel, "succesfullySendedPackage");
        await bob.Hear("newMailPackage");
        // The first parcel left 1 of the 3, so the same request for 2 must be refused as a whole.
        Assert.Equal("lacking", Client.Text(await ann.Ask(parcel, "packageRefused"), "why"));
        // What lies in the mailbox is not yet bob's: he has 0 until he takes it out.
        Assert.Equal((1, 0), (Count(test, ann.Id, "C_Glue"), Count(test, bob.Id, "C_Glue")));

        await bob.AskData(TakeAll, "successfullyGetPackages");
        // Taking from an emptied mailbox also counts as a success but must add nothing, so bob
        // ends with 2 and not 4.
        await bob.AskData(TakeAll, "successfullyGetPackages");
        // Counting only after a restart checks what was kept, both the things taken out and the
        // emptied mailbox.
        await test.StartAgain();
        await using Client bobAgain = await test.SignIn("bob");
        Assert.Equal((1, 2), (Count(test, ann.Id, "C_Glue"), Count(test, bob.Id, "C_Glue")));
        Assert.Empty(bobAgain.Part("mailbox").AsObject());
    }

    [Fact]
    public async Task A_parcel_for_a_full_mailbox_stays_with_its_sender()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        Give(test, ann, "C_Glue", 3);

        // A newcomer already has one.
        for (int letter = 1; letter < 99; letter++)
        {
            // Runs 98 times, which makes 99 with the newcomer's parcel and leaves room for just
            // one more. Posting straight into the account needs no sender who owns the things.
            test.Change(bob, account => GiftCommands.Post(test.World, account, "Eve", "1", "{}", new JsonObject { ["C_Rim"] = 1 }));
        }

        string parcel = $$"""{"command":"sendPackage","IDForSend":"{{bob.Id}}","gifts":{"C_Glue":2} }""";
        await ann.Ask(parcel, "succesfullySendedPackage");
        // Brings ann from 1 back to 2. Without it the next parcel would be refused as lacking, and
        // the full mailbox would not be tested.
        Give(test, ann, "C_Glue", 1);
        Assert.Equal("full", Client.Text(await ann.Ask(parcel, "packageRefused"), "why"));
        await bob.AskData(TakeAll, "successfullyGetPackages");
        // The refused parcel cost ann nothing, and bob got the one accepted parcel together with
        // the 98 posted ones.
        Assert.Equal((2, 2, 98), (Count(test, ann.Id, "C_Glue"), Count(test, bob.Id, "C_Glue"), Count(test, bob.Id, "C_Rim")));
    }

    /// <summary>A box of one's own that is opened meanwhile still holds what one has made.</summary>
    [Fact]
    public async Task A_handmade_box_comes_by_post_with_what_lies_in_it()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        // The makers have different professions so that the name found in an opened box can tell
        // whose work it is.
        foreach ((Client maker, string profession) in new[] { (ann, "cook"), (bob, "florist") })
        {
            await maker.AskData($$"""{"command":"selectProfession","profession":"{{profession}}"}""", "successfullySelectProfession");
        }

        // The order of the two purchases matters: the box sent below must be the one made first,
        // so bob finds recipe 0 and ann is left with recipe 1.
        await ann.Buy("BuyCraft/cook/0");
        await ann.Buy("BuyCraft/cook/1");
        await ann.Ask($$"""{"command":"sendPackage","IDForSend":"{{bob.Id}}","gifts":{"BoxHandmade":1} }""", "succesfullySendedPackage");
        // bob makes and opens his own box while ann's still lies in his mailbox. It must hold his
        // florist's work, untouched by what is on its way to him.
        await bob.Buy("BuyCraft/florist/0");
        Assert.Equal(Made("florist", 0), await Opened(bob));
        await bob.AskData(TakeAll, "successfullyGetPackages");
        Assert.Equal((Made("cook", 0), Made("cook", 1)), (await Opened(bob), await Opened(ann)));

        // The expected name is read from the catalogue, so the test needs no change when a recipe
        // gets another result.
        static string Made(string profession, int recipe) =>
            Client.Text(Catalogue.Read("Hobbie.json")[profession]![recipe]!["result"], "name");
        static async Task<string> Opened(Client owner) => Client.Text(
            (await owner.AskData("""{"command":"openBox","boxName":"BoxHandmade"}""", "successfullyOpenedBox"))["rewards"]![0], "Name");
    }

    [Fact]
    public async Task A_parcel_arrives_though_the_world_ended_while_only_the_senders_file_could_be_replaced()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await ann.Buy("ThingCraft//C_Glue");
        (long sender, long receiver) = (Count(test, ann.Id, "C_Glue"), Count(test, bob.Id, "C_Glue"));

        string blocked = test.FileOf(bob);
        // A directory in the place of bob's account file keeps that file from being written, while
        // ann's can still be saved. The old file is set aside for later.
        File.Move(blocked, blocked + ".aside");
        Directory.CreateDirectory(blocked);
        await ann.Ask($$"""{"command":"sendPackage","IDForSend":"{{bob.Id}}","gifts":{"C_Glue":1} }""", "succesfullySendedPackage");
        await ann.AskData("""{"command":"updateBalance"}""", "updateBalance");
        // The old file goes back before the next start, so bob's account is read as it was before
        // the parcel. The parcel must then reach him from what was saved elsewhere.
        await test.StopAndChange(_ =>
        {
            Directory.Delete(blocked);
            File.Move(blocked + ".aside", blocked);
        });

        await using Client bobAgain = await test.SignIn("bob");
        await bobAgain.AskData(TakeAll, "successfullyGetPackages");
        // Compared with the counts from before the sending, so the test does not depend on how
        // many a purchase adds or a newcomer owns.
        Assert.Equal((sender - 1, receiver + 1), (Count(test, ann.Id, "C_Glue"), Count(test, bob.Id, "C_Glue")));
    }

    [Fact]
    public async Task A_thing_is_given_only_as_it_was_asked_for_and_asked_for_once_a_day()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await ann.GoHome();
        await bob.GoHome();
        // Two of each, so that a refusal below cannot come from bob having none left.
        Give(test, bob, "C_Fur", 2);
        Give(test, bob, "C_Rim", 2);
        string Message(string command, Client to, string thing) =>
            $$"""{"command":"{{command}}","userID":"{{to.Id}}","consumableName":"{{thing}}"}""";

        await ann.Ask(Message("requestCons", bob, "C_Fur"), "success requestCons");
        // A second request on the same day must not count, even for another thing. No success is
        // awaited here; the refusal of C_Rim below shows that the request was dropped.
        await ann.Send(Message("requestCons", bob, "C_Rim"));
        await ann.GoHome();
        // The order matters: C_Rim was never validly asked for, the first C_Fur meets the open
        // request, and the second finds that request used up. An entry without a refusal waits for
        // the inventory update instead.
        foreach ((string thing, string refusal) in new[] { ("C_Rim", "over"), ("C_Fur", ""), ("C_Fur", "over") })
        {
            await bob.Send(Message("giveCons", ann, thing));
            JsonObject answer = await (refusal.Length > 0 ? bob.Hear("packageRefused") : bob.HearData("successfully_update_inventory"));
            Assert.Equal(refusal, Client.Text(answer, "why"));
        }

        await bob.GoHome();
        Assert.Equal("C_Fur", Client.Text(await ann.Hear("haveGift"), "giftName"));
        Assert.Equal((1, 1, 0), (Count(test, ann.Id, "C_Fur"), Count(test, bob.Id, "C_Fur"), Count(test, ann.Id, "C_Rim")));

        await test.StartAgain();
        await using Client annAgain = await test.SignIn("ann");
        JsonObject who = await annAgain.AskData($$"""{"command":"getWhoRequested","userID":"{{bob.Id}}"}""", "successedGetWhoRequested");
        // The answer holds JSON inside a string, hence the second parse. ann still finds her own
        // request after the gift and the restart.
        Assert.NotNull(JsonNode.Parse(Client.Text(who, "whoRequested"))![ann.Id]);
        await using Client eve = await test.SignIn("eve");
        // eve has asked for nothing, so she must not be shown that ann has.
        who = await eve.AskData($$"""{"command":"getWhoRequested","userID":"{{bob.Id}}"}""", "successedGetWhoRequested");
        Assert.Equal("{}", Client.Text(who, "whoRequested"));
    }

    /// <summary>
    /// An open request is shown again on the same day (1). Once it is refused, or a day has passed,
    /// there is none (0).
    /// </summary>
    [Theory]
    [InlineData(0, false, 1)]
    [InlineData(0, true, 0)]
    [InlineData(1, false, 0)]
    public async Task A_request_that_nobody_has_closed_comes_again_at_the_starts_of_one_day(int days, bool isClosed, int requests)
    {
        // A fixed noon keeps the restart from slipping past midnight by chance: it comes at 13:00
        // on 1 May for 0 days and at 13:00 on 2 May for 1 day.
        var day = new DateTimeOffset(2030, 5, 1, 12, 0, 0, TimeSpan.Zero);
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = day });
        await using (Client ann = await test.SignIn("ann"))
        await using (Client bob = await test.SignIn("bob"))
        {
            await ann.Ask($$"""{"command":"requestCons","userID":"{{bob.Id}}","consumableName":"C_Fur"}""", "success requestCons");
            if (isClosed)
            {
                await bob.Send($$"""{"command":"refuseCons","userID":"{{ann.Id}}"}""");
                // The refusal is sent without waiting for an answer. Asking for something that has
                // one gives it time to be handled before bob's client closes.
                await bob.Ask("""{"command":"updateSubscriptions"}""", "updateSubscriptions");
            }
        }

        await test.StartAgain(settings => settings with { Date = day.AddDays(days).AddHours(1) });
        await using Client again = await test.SignIn("bob");
        Assert.Equal(requests, again.Part("requestCons").AsObject().Count);
    }

    [Fact]
    public async Task Who_plays_alone_gets_a_friend_and_a_parcel_gives_and_is_given_a_thing_and_trades()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.003 });
        await using Client ann = await test.SignIn("ann");
        await ann.Ask("""{"command":"connectToFreeLocation","location":"Park","type":"normal"}""", "successfullyConnectedToLocation");
        // Any neighbour may be the one who asks, so the id is taken from the message and used for
        // the rest of the test.
        string friend = Client.Text(await ann.Hear("addFriendRequest"), "userID");
        await ann.Send($$"""{"command":"confirmAddFriend","userID":"{{friend}}"}""");
        await ann.Hear("newMailPackage");
        await ann.AskData(TakeAll, "successfullyGetPackages");

        await ann.Send($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""");
        // The message lists requests by the id of the asker, with the wanted thing under con.
        string wanted = Client.Text((await ann.Hear("requestCons"))["requestCons"]![friend], "con");
        // Nothing is put into ann's account by hand, so the neighbour has to ask for something she
        // owns by now.
        await GiveWanted(ann, friend, wanted);
        await HearThanks(ann, Client.Text(ann.State, "nickname"));
        // Now the other way round: the friend's gift is itself the awaited answer to the request.
        await ann.Ask($$"""{"command":"requestCons","userID":"{{friend}}","consumableName":"C_Nails"}""", "haveGift");

        await ann.Ask("""{"command":"connectToFreeLocation","location":"Park","type":"normal"}""", "successfullyConnectedToLocation");
        await ann.Hear("startExchange");
    }

    /// <summary>The connection for what others see comes back only when the player wants it.</summary>
    [Fact]
    public async Task A_gift_that_comes_while_half_of_the_line_is_lost_is_told_later()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await AskForFurAndLeave(test);
        // Until connectToRoom is sent below, only the data connection is in use, so the gift comes
        // when there is no way yet to tell ann of it.
        await using Client back = await ann.Return(test.Server);
        await back.AskData("""{"command":"updateTime"}""", "updateClientTime");
        await GiveWanted(bob, ann.Id, "C_Fur");
        // Added after the gift. The late message must list these 3 too, so it has to show the
        // belongings as they are when it is told, not as they were when the gift came.
        Give(test, ann, "C_Rim", 3);
        await back.Send($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""");
        JsonObject gift = await back.Hear("haveGift");
        Assert.Equal(("1", "3"), (Quantity("C_Fur"), Quantity("C_Rim")));

        string Quantity(string thing) => Client.Text(gift["thingsInventoryUnity"]![thing], "quantity");
    }

    [Fact]
    public async Task A_gift_for_somebody_who_has_left_is_told_once_when_they_are_back()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await AskForFurAndLeave(test);
        await GiveWanted(bob, ann.Id, "C_Fur");
        await test.StartAgain();
        // The gift was made while ann was away and the world has been restarted since, so the news
        // itself must have been kept.
        Assert.Equal("haveGift C_Fur", await FirstNews());
        // Another restart must not bring the news back: now the answer about the room comes first,
        // and having no giftName it ends in a space.
        await test.StartAgain();
        Assert.Equal("successfullyConnectedToRoom ", await FirstNews());

        async Task<string> FirstNews()
        {
            await using Client back = await test.SignIn("ann");
            await back.Send($$"""{"command":"connectToRoom","room":"{{back.Id}}"}""");
            // Whichever of the two comes first is returned, so a gift told again would show up
            // instead of the answer about the room.
            JsonObject news = await back.Hear("haveGift", "successfullyConnectedToRoom");
            await back.Ask("""{"command":"updateSubscriptions"}""", "updateSubscriptions");
            return Client.Text(news, "command") + " " + Client.Text(news, "giftName");
        }
    }

    /// <summary>Whose lines were both lost comes back without a new start.</summary>
    [Fact]
    public async Task Parcels_for_somebody_who_has_left_are_told_once_when_they_are_back()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client bob = await test.SignIn("bob");
        Give(test, bob, "C_Rim", 3);
        Client ann = await test.SignIn("ann");
        // Closed before the parcels are sent. The object still serves for its Id, the mailbox it
        // saw at sign-in and Return.
        await ann.DisposeAsync();
        for (int parcel = 0; parcel < 2; parcel++)
        {
            await bob.Ask($$"""{"command":"sendPackage","IDForSend":"{{ann.Id}}","gifts":{"C_Rim":1} }""", "succesfullySendedPackage");
        }

        await using Client back = await ann.Return(test.Server);
        await back.Send($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""");
        // One message must bring both parcels, on top of what the mailbox held at sign-in.
        Assert.Equal(ann.Part("mailbox").AsObject().Count + 2, (await back.Hear("newMailPackage"))["mailbox"]!.AsObject().Count);
        // A second newMailPackage here would mean that the parcels were told one by one.
        Assert.Equal("successfullyConnectedToRoom",
            Client.Text(await back.Hear("newMailPackage", "successfullyConnectedToRoom"), "command"));
    }

    [Fact]
    public async Task Thanks_go_to_the_giver_and_not_to_a_namesake()
    {
        // The account id of the neighbour who asks in this test, which is why Neighbours is
        // switched on below.
        const string Tobias = "100000102";
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.003 });
        await using Client namesake = await test.SignIn("ann");
        await using Client giver = await test.SignIn("bob");
        // Both players get the same nickname, so looking up the giver by name could find the wrong
        // one.
        foreach (Client player in new[] { namesake, giver })
        {
            test.Change(player, account => account.State["nickname"] = "Robin");
            await player.GoHome();
        }

        Give(test, giver, "C_Nails", 1);
        // Puts the request in as though the neighbour had sent it, so the test need not wait for
        // one and knows what is wanted and from whom.
        test.World.Run(() => test.World.Answer(test.World.Find(Tobias)!, overMultiplayer: true, new JsonObject
        {
            ["command"] = "requestCons", ["userID"] = giver.Id, ["consumableName"] = "C_Nails",
        }));
        await GiveWanted(giver, Tobias, "C_Nails");
        // Listens on the giver's client only, so thanks said at the namesake's home do not count.
        await HearThanks(giver, "Robin");
    }

    [Fact]
    public async Task Neighbours_look_in_on_a_player_at_home_and_leave_again()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.001 });
        await using Client ann = await test.SignIn("ann");
        await ann.GoHome();
        Player host = test.World.Find(ann.Id)!;
        int alone = 0;
        const int Looks = 300;
        for (int look = 0; look < Looks; look++)
        {
            await Task.Delay(10);
            // Counts the looks at which the host is the only one in the place.
            alone += test.World.Run(() => host.Place!.People.Count == 1) ? 1 : 0;
        }

        Assert.True(test.World.Run(() => host.Account.Own.ContainsKey("wasVisited")));
        // At least 225 of the 300 looks must find the host alone, so visitors may not stay for
        // long. The check of wasVisited above keeps this from passing merely because nobody came.
        Assert.InRange(alone, Looks * 3 / 4, Looks);
    }

    [Fact]
    public async Task Neighbours_offer_nothing_to_somebody_who_plays()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.003 });
        await using Client ann = await test.SignIn("ann");
        await ann.AskData("""{"command":"playFindTwo","gameIndex":"0"}""", "updateBalance");
        await ann.Ask("""{"command":"connectToFreeLocation","location":"Park","type":"normal"}""", "successfullyConnectedToLocation");
        // Gives the neighbours time to make an offer, which must not come while the game is on.
        await Task.Delay(1000);
        await ann.Send("""{"command":"saveStatus","status":"playing"}""");
        // The answer to saveStatus marks the end of the wait: a friend request sent during it
        // would be heard first.
        Assert.Equal("successfulSavedStatus", Client.Text(await ann.Hear("addFriendRequest", "successfulSavedStatus"), "command"));

        // The request must come once the game is won, which shows that the game held it back and
        // not a lack of neighbours.
        await ann.SendData("""{"command":"winFindTwo","gameIndex":"0"}""");
        await ann.Hear("addFriendRequest");
    }

    /// <summary>Whoever asked for a thing comes by for it. Others talk as well.</summary>
    private static async Task HearThanks(Client giver, string nickname)
    {
        // The nickname is filled into each phrase so that a line can be compared as a whole.
        List<string> thanks =
            [.. Rules.Read("Phrases")["en"]!["asked for"]!.AsArray().Select(line => line!.ToString().Replace("{0}", nickname))];
        string said = "";
        // Passes over other talk and stops at the first thanks. After 20 lines without any, the
        // last one fails the check below.
        for (int i = 0; i < 20 && !thanks.Contains(said); i++)
        {
            said = Client.Text(await giver.Hear("incomingText"), "text");
        }

        Assert.Contains(said, thanks);
    }

    /// <summary>
    /// Leaves ann with an open request that bob can meet with his one C_Fur. Waiting until bob
    /// hears that she has gone makes sure that a later gift finds her away. The returned Ann is
    /// already closed and serves for her Id and Return.
    /// </summary>
    private static async Task<(Client Ann, Client Bob)> AskForFurAndLeave(TestWorld test)
    {
        (Client ann, Client bob) = await test.Meet();
        Give(test, bob, "C_Fur", 1);
        await ann.Ask($$"""{"command":"requestCons","userID":"{{bob.Id}}","consumableName":"C_Fur"}""", "success requestCons");
        await ann.DisposeAsync();
        await bob.Hear("userDisonnected");
        return (ann, bob);
    }

    /// <summary>
    /// Needs an open request from the asker for this very thing. Without one the world answers
    /// packageRefused and the awaited update does not come.
    /// </summary>
    private static async Task GiveWanted(Client from, string asker, string thing)
    {
        await from.Send($$"""{"command":"giveCons","userID":"{{asker}}","consumableName":"{{thing}}"}""");
        await from.HearData("successfully_update_inventory");
    }

    /// <summary>
    /// Adds to what the account holds without any command, so no sender, request or price is
    /// involved.
    /// </summary>
    private static void Give(TestWorld test, Client to, string thing, int count) =>
        test.Change(to, account => Belongings.Give(account, thing, count));

    /// <summary>
    /// Goes by account id and not by client, so it also counts for somebody who has left or signed
    /// in before a restart. The account must exist.
    /// </summary>
    private static long Count(TestWorld test, string id, string thing) =>
        test.World.Run(() => Belongings.Count(test.World.Accounts.Find(id)!, thing));
}
