using System.Text.Json.Nodes;
using Pelmora.LocalWorld.Catalogues;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class SocialTests
{
    [Fact]
    public async Task Friends_are_made_by_asking_and_one_heart_is_all_that_one_can_give()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();

        // Nobody becomes a friend without having asked.
        await bob.Send($$"""{"command":"confirmAddFriend","userID":"{{ann.Id}}"}""");
        await ann.Send($$"""{"command":"addFriendRequest","userID":"{{bob.Id}}"}""");
        Assert.Equal(ann.Id, Client.Text(await bob.Hear("addFriendRequest"), "userID"));
        await bob.Send($$"""{"command":"confirmAddFriend","userID":"{{ann.Id}}"}""");
        Assert.Equal(bob.Id, Client.Text(await ann.Hear("friendWasAdded"), "friendID"));
        Assert.Equal(ann.Id, Client.Text(await bob.Hear("friendWasAdded"), "friendID"));

        await bob.Send($$"""{"command":"like","userID":"{{ann.Id}}"}""");
        await bob.Send($$"""{"command":"like","userID":"{{ann.Id}}"}""");
        await bob.Send($$"""{"command":"like","userID":"{{bob.Id}}"}""");
        await bob.Send("""{"command":"saveStatus","status":"done"}""");
        Assert.Equal("1", Client.Text(await ann.Hear("youLiked"), "likes"));
        Assert.Equal("updateStatus", Client.Text(await ann.Hear("youLiked", "updateStatus"), "command"));
    }

    [Fact]
    public async Task Both_are_told_when_a_talk_has_made_them_closer()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        foreach ((Client one, Client other) in new[] { (ann, bob), (bob, ann) })
        {
            test.Change(one, account =>
            {
                account.State.Section("friendsList")[other.Id] = new JsonObject();
                account.State.Section("relationships")[other.Id] = 2.75;
            });
        }

        test.Play(ann, bob, "upRelationships userID=BOB action=talking", "upRelationships userID=BOB action=talking", "sendText text=bye");
        foreach ((Client one, Client other) in new[] { (ann, bob), (bob, ann) })
        {
            JsonObject closer = await one.Hear("relationshipUpped");
            Assert.Equal((other.Id, Client.Text(other.State, "nickname"), "3"),
                (Client.Text(closer, "friendID"), Client.Text(closer, "nickname"), Client.Text(closer, "level")));
            Assert.Equal("incomingText", Client.Text(await one.Hear("relationshipUpped", "incomingText"), "command"));
            Assert.Equal("3.25", test.Saved(one)["relationships"]![other.Id]!.ToString());
        }
    }

    /// <summary>Small things that come without a price. "BOB" is a friend who stands beside the player.</summary>
    [Theory]
    [InlineData("look", "123456", true, """{"command":"savePlayerLook","look":{"Skin":["GenM_GenF_Skin1","123456"]}}""")]
    [InlineData("look", "GenM_GenF_Skin3", true, """{"command":"savePlayerLook","look":{"Skin":["GenM_GenF_Skin3","0"]}}""")]
    [InlineData("profileBkg", "2", true, """{"command":"saveBkg","bkg":2}""")]
    [InlineData("denyToInteractive", "1", true, """{"command":"setDenyToInteractive","value":"1"}""")]
    [InlineData("relationships", "1.25", true, """{"command":"upRelationships","userID":"BOB","action":"talking"}""")]
    [InlineData("pets", "\"level\":1", false, """{"command":"trainingPet","petIndex":"0","action":"sit"}""")]
    [InlineData("pets", "\"isWalked\":\"y\"", false, """{"command":"setPetWalked","petsWalked":{"0":1}}""")]
    [InlineData("moneyReturn", "\"read\":\"1\"", false, """{"command":"moneyReturnWasRead"}""")]
    [InlineData("musicLevel", "0.25", false, """{"command":"setSoundSettings","musicLevel":0.25,"soundsLevel":0.5}""")]
    [InlineData("soundsLevel", "0.5", false, """{"command":"setSoundSettings","musicLevel":0.25,"soundsLevel":0.5}""")]
    [InlineData("mutedList", "BOB", false, """{"command":"mute","userID":"BOB"}""")]
    [InlineData("mutedList", "{}", false, """{"command":"mute","userID":"BOB"}""", """{"command":"deleteMuted","value":["BOB"]}""")]
    public async Task What_players_do_is_there_tomorrow(string member, string kept, bool overMultiplayer, params string[] messages)
    {
        static LocalWorldSettings Generous(LocalWorldSettings settings) => settings with { SubscribedNetwork = "vk", Payback = true };
        await using TestWorld test = await TestWorld.Start(Generous);
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        test.Change(ann, account =>
        {
            account.State["vip"] = test.World.Now + GameTime.Hour;
            account.State.Section("friendsList")[bob.Id] = new JsonObject();
            Belongings.Give(account, "petFood1");
        });
        await ann.GoHome();
        await bob.Visit(ann);
        foreach (string message in messages.Select(message => message.Replace("BOB", bob.Id, StringComparison.Ordinal)))
        {
            await (overMultiplayer ? ann.Send(message) : ann.SendData(message));
        }

        await ann.GoHome();
        await ann.Init();
        await test.StartAgain(Generous);
        await using Client again = await test.SignIn("ann");
        Assert.Contains(kept.Replace("BOB", bob.Id, StringComparison.Ordinal), Client.Text(again.State, member), StringComparison.Ordinal);
    }

    [Fact]
    public async Task Whom_a_player_silences_is_listed_with_their_own_face()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        test.Change(bob, account => account.State.Section("look")["Skin"] = new JsonArray("GenM_GenF_Skin1", "123456"));
        JsonObject told = await ann.AskData($$"""{"command":"mute","userID":"{{bob.Id}}"}""", "successfullMutedByUser");
        Assert.Contains("123456", Client.Text(told["mutedData"], "look"), StringComparison.Ordinal);
        JsonObject card = await ann.AskData($$"""{"command":"getRelations","userID":"{{bob.Id}}"}""", "successfullyGetRelations");
        Assert.Contains("123456", Client.Text(card, "look"), StringComparison.Ordinal);
    }

    [Fact]
    public async Task Nobody_is_bound_to_a_friend_whose_account_is_gone()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client before = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        test.Change(before, account =>
        {
            FriendCommands.Befriend(account, test.World.Accounts.Find(bob.Id)!);
            account.State.Section("requestCons")[bob.Id] = new JsonObject { ["con"] = "C_Fur" };
            account.Own.Section("askedBy")[bob.Id] = test.World.Now;
            account.Own.Section("offers")[$"{Offers.Couple} {bob.Id}"] = "engagement";
        });
        await test.StopAndChange(folder => File.Delete(Path.Combine(folder, bob.Id + ".json")));

        await using Client ann = await test.SignIn("ann");
        Assert.Empty(ann.Part("requestCons").AsObject());
        JsonObject late = await ann.Ask($$"""{"command":"wedding","userID":"{{bob.Id}}"}""", "offerFailed");
        Assert.Equal("over", Client.Text(late, "why"));
        await ann.AskData($$"""{"command":"deleteFriend","friendID":"{{bob.Id}}"}""", "friendWasDeleted");
        Assert.Empty(test.Saved(ann)["friendsList"]!.AsObject());
    }

    [Fact]
    public async Task Friends_are_listed_under_the_name_and_with_the_face_that_they_have_today()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Play(ann, bob, "addFriendRequest userID=BOB", "bob confirmAddFriend userID=ANN");
        test.Change(bob, Tale.Provide);
        test.Play(ann, bob, "bob buy Nickname//Wren", "bob savePlayerLook look=LOOK");
        await ann.Init();
        await bob.Init();
        JsonNode friend = ann.Part("friendsList")[bob.Id]!;
        Assert.Equal(("Wren", Client.Text(bob.State, "look")), (Client.Text(friend, "nickname"), Client.Text(friend, "look")));
    }

    [Fact]
    public async Task Those_who_play_too_are_known_by_their_own_faces()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        JsonObject playing = await ann.AskData(
            $$"""{"command":"getPlayingUsers","items":[["{{ann.Id}}","nobody"],["{{bob.Id}}"]]}""", "successfullGetPlayingUsers");
        Assert.Equal((bob.Id, Client.Text(bob.State, "look")), playing["items"]!.AsObject().Select(one => (one.Key, one.Value.Text())).Single());
    }

    [Fact]
    public async Task Only_who_wants_to_is_called_by_name_among_the_best()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await ann.SendData("""{"command":"saveShowHideNameTop","value":1}""");
        await ann.AskData("""{"command":"setLanguage","language":"ru"}""", "languageSelected");
        await using Client cy = await test.SignIn("cy");
        JsonObject Entry(Client who) =>
            cy.State["topUsers"]!.AsObject().Select(place => place.Value!.AsObject()).Single(entry => Client.Text(entry, "id") == who.Id);
        Assert.Equal(Client.Text(ann.State, "nickname"), Client.Text(Entry(ann), "firstname"));
        Assert.False(Entry(bob).ContainsKey("firstname"));
    }

    [Fact]
    public async Task The_best_come_first_and_only_those_are_named_who_want_to_be()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, account => (account.State["rating"], account.State["luxury"]) = (70, 900));
        test.Change(bob, account => (account.State["rating"], account.State["luxury"]) = (900, 70));
        test.Play(ann, bob, "saveShowHideNameTop value=1", "bob saveShowHideNameTop value=1", "bob saveShowHideNameTop value=0");
        JsonObject top = test.World.Run(() => Ranking.Of(test.World));
        Assert.Equal([(bob.Id, "0", ""), (ann.Id, "1", Client.Text(ann.State, "nickname"))],
            top.Select(place => (Client.Text(place.Value, "id"), Client.Text(place.Value, "showName"), Client.Text(place.Value, "firstname"))));
    }

    [Theory]
    [InlineData(60, false)]
    [InlineData(0, true)]
    public async Task Who_was_silenced_is_heard_again_when_the_time_is_over(int secondsLeft, bool isHeard)
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, account => account.State["muted"] = new JsonObject { ["time"] = test.World.Now + secondsLeft });
        test.Play(ann, bob, "sendText text=hello", "bob sendText text=well");
        Assert.Equal(isHeard ? ann.Id : bob.Id, Client.Text(await bob.Hear("incomingText"), "id"));
    }

    [Fact]
    public async Task Only_friends_find_each_other_and_whoever_refuses_requests_gets_none()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await ann.GoHome();
        await bob.GoHome();
        string request = $$"""{"command":"addFriendRequest","userID":"{{bob.Id}}"}""";
        string search = $$"""{"command":"findFriendOnLocation","friendID":"{{bob.Id}}"}""";

        await ann.Ask(search, "friendNotFound");
        await ann.Send(request);
        await bob.Hear("addFriendRequest");
        await bob.Ask($$"""{"command":"confirmAddFriend","userID":"{{ann.Id}}"}""", "friendWasAdded");
        JsonNode where = (await ann.Ask(search, "friendWasFound"))["locationData"]!;
        Assert.Equal((bob.Id, "room", "Home"),
            (Client.Text(where, "locationID"), Client.Text(where, "locationType"), Client.Text(where, "locationName")));

        await bob.SendData("""{"command":"setDenyToFriends","value":"1"}""");
        await bob.AskData($$"""{"command":"deleteFriend","friendID":"{{ann.Id}}"}""", "friendWasDeleted");
        await ann.Ask(search, "friendNotFound");
        await ann.Ask(request, "forbiddenToAddToFriends");
    }

    [Fact]
    public async Task A_colour_needs_a_subscription_and_outlives_it()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await ann.GoHome();
        World world = test.World;
        async Task<string> Heard() =>
            Client.Text(await ann.Ask("""{"command":"sendText","text":"hi","color":"B0247A"}""", "incomingText"), "color");

        Assert.Equal("", await Heard());
        test.Change(ann, account =>
            (account.State["active_simple_sub"], account.State["active_simple_sub_name"], account.State["active_simple_sub_time"])
            = ("1", "sub1", world.Now + 3600));
        Assert.Equal("B0247A", await Heard());
        world.Run(() => Expiry.EndSubscription(world.Find(ann.Id)!));
        Assert.Equal("B0247A", await Heard());
    }

    [Fact]
    public async Task An_owner_decides_who_comes_in()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await ann.GoHome();
        string visit = $$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""";

        await ann.Send("""{"command":"inEditModeRoom","mode":"true"}""");
        await ann.Ask("""{"command":"saveStatus","status":"building"}""", "successfulSavedStatus");
        await bob.Ask(visit, "roomInEditMode");
        await ann.Send("""{"command":"inEditModeRoom","mode":"false"}""");
        await ann.Ask("""{"command":"saveStatus","status":"done"}""", "successfulSavedStatus");
        await bob.Visit(ann);

        // Bob came in just before she began: she is told of him, and the home stays open.
        await ann.Send("""{"command":"inEditModeRoom","mode":"true"}""");
        await ann.Ask("""{"command":"saveStatus","status":"receiving"}""", "successfulSavedStatus");
        await using Client cleo = await test.SignIn("cleo");
        await cleo.Visit(ann);

        await bob.Send($$"""{"command":"kickFrom","userID":"{{ann.Id}}"}""");
        await ann.Send($$"""{"command":"kickFrom","userID":"{{bob.Id}}"}""");
        await bob.Hear("youHasBeenKicked");
        Assert.Equal(bob.Id, Client.Text(await ann.Hear("userDisonnected"), "id"));
        await ann.AskData($$"""{"command":"saveHomeSettingHome","denyAccess":"0","blackList":{"{{bob.Id}}":"Bob"} }""",
            "successfulHomeSettingsSaved");
        await bob.Ask(visit, "denyAccess");
        await ann.Init();
        Assert.Equal(Client.Text(bob.State, "nickname"), Client.Text(ann.Part("blackList"), bob.Id));

        await cleo.GoHome();
        await ann.AskData("""{"command":"saveHomeSettingHome","denyAccess":"1","blackList":{} }""", "successfulHomeSettingsSaved");
        await cleo.Ask(visit, "denyAccess");
    }

    [Fact]
    public async Task A_location_of_ones_own_opens_only_with_its_password()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");

        // The digest of "sesame".
        JsonObject made = await ann.Ask(
            """
            {"command":"createOwnLocation","locationUserName":"Cove","location":"Beach","locationType":"location",
             "mode":"diamonds","time":2,"rating":10,"nickname":"x","passMD5":"c8dae1c50e092f3d877192fc555b1dcf"}
            """,
            "successfullyCreatedOwnLocation");
        Assert.Equal(100 - 10 - (2 * PriceList.PlaceForAnHourInDiamonds), made.Number("diamonds"));
        await ann.Ask(
            """{"command":"createOwnLocation","locationUserName":"Cove","location":"Beach","mode":"goldCoins","time":1,"rating":0}""",
            "youHaveThisLocation");

        JsonObject list = await bob.Ask("""{"command":"getLocationsList"}""", "locationsList");
        JsonNode row = JsonNode.Parse(list["locationsList"]![0]!.ToString())![0]!;
        Assert.Equal(("Cove", "1", ann.Id, Client.Text(ann.State, "nickname")),
            (Client.Text(row, "locationUserName"), Client.Text(row, "passMD5"), Client.Text(row, "id"), Client.Text(row, "nickname")));

        Assert.InRange((row as JsonObject).Number("time") - test.World.Now, GameTime.Hour, 2 * GameTime.Hour);

        string request = $$"""{"command":"connectToLocation","locationName":"Beach","locationID":"{{Client.Text(row, "locationID")}}" """;
        Assert.Null((await bob.Ask(request + "}", "enterLocationPassword"))["wrongPassword"]);
        Assert.NotNull((await bob.Ask(request + ""","password":"guess"}""", "enterLocationPassword"))["wrongPassword"]);
        await bob.Ask(request + ""","password":"sesame"}""", "successfullyConnectedToLocation");
        Assert.NotNull((await ann.Ask(request + "}", "successfullyConnectedToLocation"))["youOwner"]);
    }

    [Fact]
    public async Task Only_an_admin_silences_and_bans()
    {
        await using TestWorld test = await TestWorld.Start(s => s with { AdminNetwork = "gp" });
        await using Client ann = await test.SignIn("ann", "gp");
        await using Client bob = await test.SignIn("bob");
        await ann.GoHome();
        await bob.Visit(ann);
        await bob.AskData($$"""{"command":"complaint","complaintID":"{{ann.Id}}","complaints":{"spam":"1"},"locationID":"{{ann.Id}}"}""",
            "complaintSuccessed");
        await bob.AskData($$"""{"command":"complaint","complaintID":"{{ann.Id}}","complaints":{"spam":"1"},"locationID":"{{ann.Id}}"}""",
            "complaintBadTime");
        await bob.Send($$"""{"command":"ban","userID":"{{ann.Id}}","banTime":60,"reason":{"spam":"1"} }""");

        JsonObject open = await ann.AskData("""{"command":"getAdminComplaints"}""", "successedGetAdminComplaints");
        Assert.Equal(bob.Id, Client.Text(open["complaints"]![ann.Id]!["reason"]![0], "id"));
        await ann.Ask($$"""{"command":"mute","userID":"{{bob.Id}}","muteTime":60,"reason":{"spam":"1"},"comment":"Enough"}""", "successedMuted");
        await bob.Hear("youHasBeenMuted");
        JsonObject refusal = await bob.Ask("""{"command":"sendText","text":"hello"}""", "You have disabled chat for");
        Assert.InRange(int.Parse(Client.Text(refusal, "time")), 1, 60);
        Assert.Equal(("""{"spam":"1"}""", "Enough"), (Client.Text(refusal, "reason"), Client.Text(refusal, "comment")));

        await ann.Ask($$"""{"command":"ban","userID":"{{bob.Id}}","banTime":60,"reason":{"spam":"1"} }""", "successedBanned");
        await bob.Hear("youHasBeenBanned");
        await bob.Send($$"""{"command":"connectToRoom","room":"{{bob.Id}}"}""");
        await bob.Ask("""{"command":"getLocationsList"}""", "locationsList");
        await bob.Init();
        Assert.NotNull(bob.State["banned"]);

        // Requests would open over the notice, and nobody could answer them.
        await ann.Ask($$"""{"command":"addFriendRequest","userID":"{{bob.Id}}"}""", "offerFailed");
        JsonObject home = await ann.GoHome();
        Assert.Equal([ann.Id], home["locationData"]!["id"]!.AsObject().Select(person => person.Key));
    }

    [Fact]
    public async Task A_neighbour_is_there_and_talks()
    {
        await using TestWorld test = await TestWorld.Start(Lively);
        await using Client ann = await test.SignIn("ann");
        await Meet(ann);
        await ann.Send("""{"command":"sendText","text":"Hello there!"}""");
        while (Client.Text(await ann.Hear("incomingText"), "id") != ann.Id)
        {
            // Somebody may have greeted first.
        }

        Assert.NotEqual(ann.Id, Client.Text(await ann.Hear("incomingText"), "id"));
    }

    [Theory]
    [InlineData("See you!", "bye")]
    [InlineData("Nice to see you all", "hello")]
    [InlineData("Ну, пока, Мира", "bye")]
    [InlineData("Я пока не знаю", "chat")]
    [InlineData("Покажи свою шляпу", "chat")]
    [InlineData("Hi! How are you?", "how are you")]
    [InlineData("Как ты поймала щуку?", "question")]
    [InlineData("I'm fine, thanks", "fine")]
    [InlineData("Thanks a lot!", "thanks")]
    public void Neighbours_understand_what_a_line_is_about(string line, string topic) => Assert.Equal(topic, Phrasebook.TopicOf(line));

    [Fact]
    public async Task Neighbours_answer_each_other_and_say_nothing_twice()
    {
        var openings = Rules.Read("SmallTalk").SelectMany(place => place.Value!.AsObject()).SelectMany(temper => temper.Value!.AsArray())
            .Select(remark => remark!["en"]).OfType<JsonArray>().ToDictionary(talk => talk[1]!.ToString(), talk => talk[0]!.ToString());
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.002 });
        await using Client ann = await test.SignIn("ann");
        await ann.Ask("""{"command":"connectToFreeLocation","location":"Park","type":"normal"}""", "successfullyConnectedToLocation");
        var speakers = new Dictionary<string, string>();
        while (speakers.Count < 25 || !speakers.Keys.Any(openings.ContainsKey))
        {
            JsonObject next = await ann.Hear("incomingText");
            speakers.Add(Client.Text(next, "text"), Client.Text(next, "id"));
        }

        string answer = speakers.Keys.First(openings.ContainsKey);
        Assert.NotEqual(speakers[openings[answer]], speakers[answer]);
    }

    [Fact]
    public async Task Nobody_walks_away_from_a_player_who_stands_beside_them()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.003 });
        await using Client ann = await test.SignIn("ann");
        Player neighbour = test.World.Find(await Meet(ann))!;
        (int X, int Y) cell = test.World.Run(() =>
        {
            test.World.Find(ann.Id)!.StandAt(neighbour.X + 3, neighbour.Y, 1);
            return (neighbour.X, neighbour.Y);
        });

        // For them, that is more than five minutes.
        await Task.Delay(1000);
        Assert.Equal(cell, test.World.Run(() => (neighbour.X, neighbour.Y)));
    }

    [Fact]
    public async Task Whoever_is_asked_to_be_a_friend_stays_for_a_talk()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.003 });
        await using Client ann = await test.SignIn("ann");
        await Meet(ann);
        var moved = new TaskCompletionSource<IEnumerable<Player>>();
        test.World.Run(() =>
        {
            Player player = test.World.Find(ann.Id)!;
            var met = player.Place!.People.Where(person => person != player).ToDictionary(person => person, person => (person.X, person.Y));
            foreach (Player neighbour in met.Keys)
            {
                test.World.Answer(player, overMultiplayer: true,
                    new JsonObject { ["command"] = "addFriendRequest", ["userID"] = neighbour.Id });
            }

            test.World.Schedule.After(110,
                () => moved.SetResult([.. met.Where(person => person.Value != (person.Key.X, person.Key.Y)).Select(person => person.Key)]));
        });
        Assert.Empty(await moved.Task);
    }

    [Fact]
    public async Task A_neighbour_makes_friends()
    {
        await using TestWorld test = await TestWorld.Start(Lively);
        await using Client ann = await test.SignIn("ann");
        string neighbour = await Meet(ann);
        await ann.Send($$"""{"command":"addFriendRequest","userID":"{{neighbour}}"}""");
        Assert.Equal(neighbour, Client.Text(await ann.Hear("friendWasAdded"), "friendID"));
    }

    [Fact]
    public async Task A_neighbour_throws_snowballs_back_now_and_then()
    {
        await using TestWorld test = await TestWorld.Start(Lively);
        await using Client ann = await test.SignIn("ann");
        string neighbour = await Meet(ann);
        for (int i = 0; i < 40; i++)
        {
            await ann.Send($$"""{"command":"actionOnOtherPlayer","actionID":"{{neighbour}}","animation":"scare","destX":20,"destY":20}""");
        }

        JsonObject back = await ann.Hear("actionOnOtherPlayer");
        Assert.Equal((neighbour, ann.Id, "scare"),
            (Client.Text(back, "id"), Client.Text(back, "actionID"), Client.Text(back, "animation")));
    }

    [Fact]
    public async Task A_neighbour_drops_in_and_says_goodbye_before_leaving()
    {
        await using TestWorld test = await TestWorld.Start(s => Lively(s) with { Pace = 0.01 });
        await using Client ann = await test.SignIn("ann");
        await ann.GoHome();
        string guest = (await ann.Hear("userConnected"))["locationData"]!["id"]!.AsObject().Single().Key;
        string said = "";
        while (await ann.Hear("incomingText", "userDisonnected") is var next && Client.Text(next, "command") == "incomingText")
        {
            said = Client.Text(next, "text");
        }

        Assert.Contains(Rules.Read("Phrases")["en"]!["leaving"]!.AsArray(),
            line => line!.ToString().Replace("{0}", Client.Text(ann.State, "nickname")) == said);
        JsonObject home = await ann.Ask($$"""{"command":"connectToRoom","room":"{{guest}}"}""", "successfullyConnectedToRoom");
        Assert.NotNull(home["locationData"]!["id"]![guest]);
    }

    [Fact]
    public async Task A_neighbour_who_is_shown_the_door_is_soon_somewhere_else()
    {
        await using TestWorld test = await TestWorld.Start(s => Lively(s) with { Pace = 0.01 });
        await using Client ann = await test.SignIn("ann");
        await ann.GoHome();
        string guest = (await ann.Hear("userConnected"))["locationData"]!["id"]!.AsObject().Single().Key;
        await ann.Send($$"""{"command":"kickFrom","userID":"{{guest}}"}""");
        await ann.Hear("userDisonnected");
        var met = new TaskCompletionSource<string?>();
        test.World.Run(() => test.World.Schedule.After(10, () => met.SetResult(test.World.Find(guest)?.Place?.Id)));
        Assert.NotNull(await met.Task);
        Assert.NotEqual(ann.Id, await met.Task);
    }

    [Theory]
    [InlineData("en", "ru", true)]
    [InlineData("ru", "en", false)]
    [InlineData("ru", null, true)]
    public async Task Neighbours_write_in_the_language_of_whoever_reads(string machine, string? chosen, bool isCyrillic)
    {
        await using TestWorld test = await TestWorld.Start(s => Lively(s) with { Pace = 0.01, Language = machine });
        await using Client ann = await test.SignIn("ann");
        if (chosen is not null)
        {
            await ann.AskData($$"""{"command":"setLanguage","language":"{{chosen}}"}""", "languageSelected");
        }

        await ann.GoHome();
        JsonObject visitor = await ann.Hear("userConnected");
        JsonObject park = await ann.Ask("""{"command":"connectToFreeLocation","location":"Park","type":"normal"}""",
            "successfullyConnectedToLocation");
        JsonObject list = await ann.Ask("""{"command":"getLocationsList"}""", "locationsList");
        string[] written =
        [
            .. new[] { visitor, park }.SelectMany(place => place["locationData"]!["status"]!.AsObject())
                .Where(status => status.Key != ann.Id).Select(status => status.Value!.ToString()),
            .. JsonNode.Parse(list["locationsList"]![0]!.ToString())!.AsArray()
                .Select(place => Client.Text(place!.AsObject(), "locationUserName")),
        ];
        Assert.True(written.Length > 10);
        Assert.All(written, text => Assert.Matches(isCyrillic ? @"^\P{IsBasicLatin}" : "^[A-Z]", text));
    }

    private static LocalWorldSettings Lively(LocalWorldSettings settings) => settings with { Neighbours = true, Pace = 0.03 };

    /// <summary>Goes to the park and tells who is there.</summary>
    private static async Task<string> Meet(Client player)
    {
        JsonObject park = await player.Ask("""{"command":"connectToFreeLocation","location":"Park","type":"normal"}""",
            "successfullyConnectedToLocation");
        return park["locationData"]!["id"]!.AsObject().First(person => person.Key != player.Id).Key;
    }
}
