/*
 * Checks how clients and the world talk to each other and what survives on the disk: signing in,
 * the form of the state, garbage and huge messages, damaged files and restarts. Each test starts
 * its own TestWorld and signs Clients in to it, then compares the messages they hear or the state
 * they are given. Clients speak in two ways, with Send and Hear or with SendData and HearData, and
 * a message is awaited the way it comes. The file tests stop the world, change its account files
 * and sign the same players in again.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class ProtocolTests
{
    [Fact]
    public async Task The_state_has_the_player_and_the_settings_and_what_is_not_always_there_as_text()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // Both are put there empty so that they are certain to be in the state, one as an object
        // and one as an array.
        test.Change(ann, account => (account.State["matchThree"], account.State["swimmingCircle"]) = (new JsonObject(), new JsonArray()));
        await ann.Init();
        foreach (string key in (string[])["look", "matchThree", "swimmingCircle"])
        {
            // These have to arrive as a string that holds JSON, not as nested JSON. Part reads
            // that string, so the next check fails if its content can't be used.
            Assert.True(ann.State[key]?.GetValueKind() == System.Text.Json.JsonValueKind.String, key + " is no text");
            Assert.NotNull(ann.Part(key));
        }

        foreach (string key in new[]
        {
            "id", "nickname", "gender", "diamonds", "goldCoins", "vip", "soundsOn", "musicOn", "soundsLevel", "musicLevel", "topUsers",
        })
        {
            Assert.NotNull(ann.State[key]);
        }

        Assert.Equal(ann.Id, Client.Text(ann.State, "id"));
        Assert.Equal(196, ann.Part("interiorUnity")["0"]!["Floor"]!.AsObject().Count);
    }

    [Fact]
    public async Task Two_players_sign_in_from_different_networks_and_meet()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob", "gp");
        Assert.NotEqual(ann.Id, bob.Id);

        JsonObject home = await ann.Ask($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""", "successfullyConnectedToRoom");
        Assert.Equal(ann.Id, Client.Text(home, "locationID"));
        JsonObject visit = await bob.Ask($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""", "successfullyConnectedToRoom");
        // The order of the keys counts here too: the host comes before the visitor.
        Assert.Equal([ann.Id, bob.Id], ((JsonObject)visit["locationData"]!["id"]!).Select(p => p.Key));
        Assert.NotNull(visit["locationData"]!["interior"]!["0"]);

        JsonObject arrival = await ann.Hear("userConnected");
        Assert.NotNull(arrival["locationData"]!["position"]![bob.Id]);
        // The path is sent as text with JSON inside, and has to reach Ann as the same text. The x
        // goes out as a number and is compared as text.
        await bob.Send("""{"command":"moving","x":41,"y":50,"path":"{\"0\":[40,50],\"1\":[41,50]}","orientation":-1}""");
        JsonObject walk = await ann.Hear("moving");
        Assert.Equal((bob.Id, "41"), (Client.Text(walk, "id"), Client.Text(walk["positionData"], "x")));
        Assert.Equal("""{"0":[40,50],"1":[41,50]}""", Client.Text(walk, "path"));

        // Bob goes to another place without saying goodbye to Ann, and she must still hear that he
        // has left. The spelling of userDisonnected is part of the protocol.
        await bob.Ask("""{"command":"connectToFreeLocation","location":"Park","type":"normal"}""", "successfullyConnectedToLocation");
        Assert.Equal(bob.Id, Client.Text(await ann.Hear("userDisonnected"), "id"));
    }

    [Fact]
    public async Task Coming_home_twice_leaves_the_home_open_to_visitors()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await ann.GoHome();
        await ann.GoHome();
        JsonObject visit = await bob.Visit(ann);
        // Ann and Bob make two. Her second arrival must neither close the home that she left for
        // it nor count her twice.
        Assert.Equal(2, visit["locationData"]!["id"]!.AsObject().Count);
    }

    [Fact]
    public async Task A_new_player_makes_a_character_and_keeps_it()
    {
        await using TestWorld test = await TestWorld.Start(s => s with { CharacterCreation = true });
        await using Client ann = await test.SignIn("ann");
        // With CharacterCreation on, a new account gets an empty state until a character has been
        // made.
        Assert.Empty(ann.State);
        // This is sent before there is a character and must have no effect: further down
        // takeGiftEntries is still 0 and there are 1000 gold coins.
        await ann.SendData("""{"command":"takeGiftCalendarEntries"}""");
        await ann.AskData("""{"command":"acceptanceOfConditions"}""", "successfullyAcceptanceOfConditions");
        await ann.AskData(
            """{"command":"createCharacter","gender":"GenM","look":{"Hair":["GenM_Hair4","808080"],"Top":["GenF_Top2","808080"],"Hat":""" +
            """["../x","0"]},"nickname":"  A very long nickname  "}""",
            "successfullCreatedCharacter");
        await ann.Init();
        // The spaces around the nickname are cut off first, and then it is limited to 15
        // characters: "A very long nickname" becomes "A very long nic".
        Assert.Equal(("GenM", "A very long nic"), (Client.Text(ann.State, "gender"), Client.Text(ann.State, "nickname")));
        Assert.Equal(("0", "1000"), (Client.Text(ann.State, "takeGiftEntries"), Client.Text(ann.State, "goldCoins")));

        // Making a character a second time is answered as a success but must change nothing. The
        // nickname after the restart is still the first one, not "B".
        await ann.AskData("""{"command":"createCharacter","gender":"GenM","look":{"Hair":["GenM_Hair4","808080"]},"nickname":"B"}""",
            "successfullCreatedCharacter");
        await test.StartAgain();
        await using Client again = await test.SignIn("ann");
        Assert.Equal((ann.Id, "A very long nic", "1"),
            (again.Id, Client.Text(again.State, "nickname"), Client.Text(again.State, "acceptanceOfConditions")));
    }

    [Fact]
    public async Task Only_whoever_signed_in_is_believed()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client eve = await test.SignIn("eve");
        await ann.GoHome();
        await eve.Visit(ann);

        string signature = eve.Signature;
        // Three messages follow: one with a wrong signature, one with Eve's own signature but
        // Ann's id, and an honest one. Ann hears texts in the order in which they were sent, so if
        // the first that she hears is the honest one, the other two were dropped.
        eve.Signature = "guessed";
        await eve.Send("""{"command":"sendText","text":"unsigned"}""");
        eve.Signature = signature;
        eve.Claim(ann.Id);
        await eve.Send("""{"command":"sendText","text":"as somebody else"}""");
        eve.Claim(eve.Id);
        await eve.Send("""{"command":"sendText","text":"honest"}""");

        JsonObject heard = await ann.Hear("incomingText");
        Assert.Equal((eve.Id, "honest"), (Client.Text(heard, "id"), Client.Text(heard, "text")));
        // The log may say that something was refused, but must not contain a signature with which
        // somebody could speak as Eve.
        Assert.DoesNotContain(test.Log, line => line.Contains(signature, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("[1,2,3]")]
    [InlineData("""{"data":"\ud800","hash":"x","queryvars":{"\udc00":1}}""")]
    [InlineData("""{"data":5,"hash":[],"queryvars":"x"}""")]
    [InlineData("""{"data":"{\"command\":\"sendText\"}","hash":"x","queryvars":{"logged_user_id":"1","logged_user_id":"2"}}""")]
    public async Task Garbage_costs_nobody_anything(string garbage)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // The garbage ranges from nothing at all and unfinished JSON to an array in place of an
        // object, halves of surrogate pairs, values of the wrong kind and a key that is there
        // twice.
        await ann.SendRaw(garbage);
        await ann.Send("""{"command":"noSuchThing"}""");
        // This one is well formed, but x is far beyond any integer type, y is null and the path
        // has text where numbers belong.
        await ann.Send("""{"command":"moving","x":1e99,"y":null,"path":{"0":["a"]}}""");
        // Arriving at home over the same line shows that neither the garbage nor the odd commands
        // have ended the connection.
        await ann.GoHome();
        Assert.Contains(test.Log, line => line.Contains("noSuchThing", StringComparison.Ordinal));
    }

    [Fact]
    public async Task A_huge_message_ends_only_its_own_connection()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client eve = await test.SignIn("eve");
        try
        {
            // 20 << 20 is 20,971,520 characters. Whether sending them throws depends on how soon
            // the other side closes, so both outcomes are accepted here and the check comes after
            // it.
            await eve.SendRaw(new string('x', 20 << 20));
        }
        catch (System.Net.WebSockets.WebSocketException)
        {
            // Closed in the middle of it.
        }

        await Assert.ThrowsAnyAsync<Exception>(eve.GoHome);
        await ann.GoHome();
    }

    /// <summary>As after a power cut in the middle of writing.</summary>
    [Fact]
    public async Task Half_a_file_costs_at_most_its_own_account()
    {
        await using TestWorld test = await TestWorld.Start();
        string ann;
        string bob;
        // Both have to be signed out before the files are changed, so only their ids leave this
        // block.
        await using (Client one = await test.SignIn("ann"))
        await using (Client two = await test.SignIn("bob"))
        {
            (ann, bob) = (one.Id, two.Id);
        }

        await test.StopAndChange(accounts =>
        {
            // For Ann only the draft is cut off and her real file is whole, so she keeps her
            // account. For Bob the real file is cut off, so he gets a new account with another id.
            File.WriteAllText(Path.Combine(accounts, ann + ".json.draft"), "{\"state\":{\"dia");
            File.WriteAllText(Path.Combine(accounts, bob + ".json"), "{\"state\":{\"dia");
        });
        await using Client again = await test.SignIn("ann");
        await using Client other = await test.SignIn("bob");
        Assert.Equal(ann, again.Id);
        Assert.NotEqual(bob, other.Id);
        // Bob is told where the unreadable file was put. It still has his old id as its name and
        // its content unchanged, so that it can be repaired.
        string kept = Client.Text(await other.HearData("accountWasUnreadable"), "file");
        Assert.Equal((bob, "{\"state\":{\"dia"), (Path.GetFileNameWithoutExtension(kept), File.ReadAllText(kept)));

        // Nobody is told twice, nor of somebody else's account.
        await other.SendData("""{"command":"init"}""");
        await again.SendData("""{"command":"getTime"}""");
        // Asking for the time gives an answer that is certain to come. If a second warning had
        // been sent before it, that would be heard first.
        Assert.Equal("successfullGetTime", Client.Text(await again.HearData("successfullGetTime", "accountWasUnreadable"), "command"));
        await other.SendData("""{"command":"getTime"}""");
        Assert.Equal("successfullGetTime", Client.Text(await other.HearData("successfullGetTime", "accountWasUnreadable"), "command"));
    }

    [Fact]
    public async Task Whoever_puts_a_repaired_file_back_has_their_account_again()
    {
        await using TestWorld test = await TestWorld.Start();

        // The ids are drawn, and the files are read in their order: several players, so that old and new ones come first.
        string[] players = ["ann", "bob", "cleo", "dan", "eve", "fay", "gus", "hal"];
        string[] ids = await SignAllIn();
        var whole = new Dictionary<string, string>();
        await test.StopAndChange(accounts =>
        {
            foreach (string id in ids)
            {
                // The whole text is kept in memory before the file is spoilt, since it is what
                // gets put back later.
                whole[id] = File.ReadAllText(Path.Combine(accounts, id + ".json"));
                File.WriteAllText(Path.Combine(accounts, id + ".json"), "{");
            }
        });
        // With spoilt files everybody gets a new account, and none of the new ids may be one of
        // the old ones.
        Assert.Empty(ids.Intersect(await SignAllIn()));

        // Now each player has two readable files, the repaired old one and the one made in the
        // meantime. The old one has to win, whichever is read first.
        await test.StopAndChange(accounts => Assert.All(ids, id => File.WriteAllText(Path.Combine(accounts, id + ".json"), whole[id])));
        Assert.Equal(ids, await SignAllIn());
        // The accounts made in the meantime must be gone as well, not just unused. Both sides are
        // sorted because the order of the accounts doesn't matter here.
        Assert.Equal(ids.Order(), test.World.Accounts.All.Select(account => account.Id).Order());

        async Task<string[]> SignAllIn()
        {
            var found = new List<string>();
            foreach (string player in players)
            {
                await using Client client = await test.SignIn(player);
                found.Add(client.Id);
            }

            return [.. found];
        }
    }

    [Fact]
    public async Task A_purchase_is_on_the_disk_before_it_is_confirmed()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        for (int i = 0; i < 20; i++)
        {
            JsonObject reply = await ann.Buy("ThingCraft//C_Glue");
            // The file is read as soon as the reply is there. Twenty purchases in a row make it
            // likely that a reply which comes before the writing is caught.
            Assert.Equal(Client.Text(reply, "goldCoins"), Client.Text(test.Saved(ann), "goldCoins"));
        }
    }

    /// <summary>Both sides of a trade were being saved when the power went.</summary>
    [Theory]
    [InlineData(true, "7")]
    [InlineData(false, "100")]
    public async Task Accounts_that_changed_together_are_all_new_or_all_old(bool wereComplete, string diamonds)
    {
        await using TestWorld test = await TestWorld.Start();
        string[] tokens = ["ann", "bob"];
        foreach (string token in tokens)
        {
            // Signing in once is enough to have an account file for each of them.
            await (await test.SignIn(token)).DisposeAsync();
        }

        await test.StopAndChange(accounts =>
        {
            // The list is made before any draft is written, so the loop doesn't meet its own
            // drafts.
            string[] files = Directory.GetFiles(accounts);
            foreach (string file in files)
            {
                File.WriteAllText(file + ".draft",
                    File.ReadAllText(file).Replace("\"diamonds\":\"100\"", "\"diamonds\":\"7\"", StringComparison.Ordinal));
            }

            if (wereComplete)
            {
                // The marker says that all drafts were written, and one has already taken the
                // place of its file, as if the power went between two moves. The rest has to be
                // finished, so both have 7 diamonds. Without the marker the drafts don't count and
                // both keep 100.
                File.WriteAllText(Path.Combine(accounts, "drafts.complete"), "");
                File.Move(files[0] + ".draft", files[0], overwrite: true);
            }
        });
        foreach (string token in tokens)
        {
            await using Client again = await test.SignIn(token);
            Assert.Equal(diamonds, Client.Text(again.State, "diamonds"));
        }
    }

    [Fact]
    public async Task Two_games_of_one_player_do_not_cut_each_other_off_from_the_account()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client first = await test.SignIn("ann");
        await using Client second = await test.SignIn("ann");
        JsonObject one = await first.Buy("ThingCraft//C_Glue");
        JsonObject two = await second.Buy("ThingCraft//C_Glue");
        // Both games work on one account: the second purchase has to find the glue of the first
        // and make it 2, instead of starting at 1 again.
        Assert.Equal([1, 2], new[] { one, two }.Select(reply => (int)reply["thingsInventoryUnity"]!["C_Glue"]!["quantity"]!));
    }

    [Fact]
    public async Task What_was_bought_is_there_after_a_restart()
    {
        await using TestWorld test = await TestWorld.Start();
        string id;
        await using (Client ann = await test.SignIn("ann"))
        {
            id = ann.Id;
            await ann.Buy("Potions//C_Increase");
            // The 99 that is asked for comes back as 20 after the restart, so a client can't set a
            // need as high as it likes.
            await ann.SendData("""{"command":"setNeed","needName":"food","needValue":99}""");
            // Waiting for this answer before the client is closed gives the messages sent before
            // it time to be dealt with.
            await ann.AskData("""{"command":"setLanguage","language":"ru"}""", "languageSelected");
        }

        await test.StartAgain();
        await using Client again = await test.SignIn("ann");
        Assert.Equal((id, "ru"), (again.Id, Client.Text(again.State, "language")));
        Assert.Equal("1", Client.Text(again.Part("thingsInventoryUnity")["C_Increase"], "quantity"));
        Assert.Equal("20", Client.Text(again.Part("needs"), "food"));
    }

    /// <summary>Only what a client leaves unread is limited.</summary>
    [Fact]
    public async Task Whoever_reads_all_is_told_any_amount()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // 3 << 20 is 3,145,728 characters, and they are part of every initialization. Eight
        // answers make more than 25 million, but each is read before the next is asked for, so
        // never more than one is waiting.
        test.Change(ann, static account => account.State["status"] = new string('x', 3 << 20));
        for (int answer = 0; answer < 8; answer++)
        {
            await ann.AskData("""{"command":"init"}""", "initialization");
        }
    }
}
