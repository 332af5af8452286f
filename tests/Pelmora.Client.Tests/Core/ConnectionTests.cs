using System.Text;
using Pelmora.Client.Tests.Dispatched;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Core;

public sealed class ConnectionTests : DispatchTest
{
    private readonly List<Wire> wires = [];

    public ConnectionTests() => WebSocket.Opener = address =>
    {
        var wire = new Wire(address.Host);
        wires.Add(wire);
        return wire;
    };

    private static new SocketDataCommunication Data => SocketDataCommunication.instance;

    private static new SocketMultiplayer Multiplayer => SocketMultiplayer.instance;

    private static int Notices => World.Find("notificationsArea")!.Children.Count;

    [Theory]
    [InlineData("vk", """{"auth_key":"k","sig_server_generated":"s"}""", "k")]
    [InlineData("vk", """{"logged_user_id":"7","sig_server_generated":"s"}""", "s")]
    [InlineData("ok", """{"sig":"k"}""", "k")]
    [InlineData("gp", """{"auth_key":"k","sig_server_generated":"s"}""", "s")]
    [InlineData("fb", """{"access_token_verification":"t"}""", null)]
    [InlineData("xx", """{"sig_server_generated":"s"}""", null)]
    public void A_message_is_signed_over_exactly_its_text(string network, string sender, string? key)
    {
        var message = new Json { { "command", "сок/\u000B\"" }, { "level", 0.7f }, { "requestTime", 3 } };
        string text = Envelope.Seal(message, Json.Parse(sender), network, "salt");
        Json envelope = Json.Parse(text);
        string data = "{\"command\":\"\\u0441\\u043E\\u043A/\\u000B\\\"\",\"level\":0.699999988079071,\"requestTime\":3}";
        Assert.Equal(["data", "hash", "queryvars"], envelope.Names);
        Assert.Equal(data, envelope["data"].Text);
        Assert.Equal(key is null ? "none" : GameManager.Md5Sum($"{data}_{key}_salt"), envelope["hash"].Text);
        Assert.Equal(sender, envelope["queryvars"].Write());
        Assert.Equal("5d41402abc4b2a76b9719d911017c592", GameManager.Md5Sum("hello"));
    }

    [Fact]
    public void A_settings_file_leads_each_connection_to_its_own_port()
    {
        GameSettings settings = new GameSettings { ServerHost = "there" }.With(Json.Parse("""
            {"ports":{"vk":{"data":7,"multiplayer":8},"ok":{"data":9} } }
            """));
        Assert.Equal(["wss://there:7", "wss://there:8"], [settings.DataAddress("vk"), settings.MultiplayerAddress("vk")]);
        Assert.Equal(["wss://there:9", new GameSettings { ServerHost = "there" }.MultiplayerAddress("ok")],
            [settings.DataAddress("ok"), settings.MultiplayerAddress("ok")]);
    }

    [Fact]
    public void Each_entry_of_a_settings_file_sets_what_it_names_and_nothing_else()
    {
        var usual = new GameSettings { ServerHost = "here" };
        System.Reflection.PropertyInfo[] members =
            [.. typeof(GameSettings).GetProperties().Where(static member => member.PropertyType == typeof(string) && member.Name != "Player")];
        Assert.True(members.Length > 8);
        foreach (System.Reflection.PropertyInfo named in members)
        {
            GameSettings settings = usual.With(new Json { { char.ToLowerInvariant(named.Name[0]) + named.Name[1..], "there" } });
            Assert.All(members, member => Assert.Equal(member == named ? "there" : member.GetValue(usual), member.GetValue(settings)));
        }

        GameSettings whole = usual.With(Json.Parse("""{"storePrices":{"a":1},"launchParameters":{"b":2}}"""));
        Assert.Equal(("""{"a":1}""", """{"b":2}"""), (whole.StorePrices!.Write(), whole.LaunchParameters!.Write()));
    }

    [Fact]
    public void Only_web_sockets_are_taken()
    {
        Assert.Equal("Unsupported protocol: http", Assert.Throws<ArgumentException>(() => new WebSocket(new Uri("http://a"))).Message);
        Data.platform = "";
        Assert.Equal("Incorrect platform", Assert.Throws<ArgumentException>(() => SocketDataCommunication.SendJson(new Json())).Message);
        Data.platform = "vk";
        Data.queryvars = null;
        Assert.Equal("Incorrect queryvars", Assert.Throws<ArgumentException>(() => SocketDataCommunication.SendJson(new Json())).Message);
    }

    [Fact]
    public void The_data_connection_comes_back_soon_and_brings_all_that_waited()
    {
        Routine start = Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Closed;
        Pass(0.2);
        Assert.Equal((true, 2), (start.IsDone, wires.Count));
        SocketDataCommunication.Send("setNeed");
        SocketDataCommunication.Send("endJob");
        for (int second = 0; second < 60; second++)
        {
            wires[^1].State = SocketState.Closed;
            Pass(1);
        }

        Assert.InRange(wires.Count, 12, 16);
        SocketDataCommunication.Send("updateTime");
        Pass(26);
        SocketDataCommunication.Send("getQuest");
        wires[^1].State = SocketState.Open;
        Pass(0.2);
        Assert.Equal((true, 0), (Data.isConnected, Data.attempts));
        Assert.Equal(["setNeed", "endJob", "getQuest"], wires[^1].Sent);
    }

    [Fact]
    public void A_server_that_hangs_up_on_everybody_is_given_time()
    {
        Data.StartRoutine(Data.Connect("wss://a/"));
        for (int call = 0; call < 60; call++)
        {
            wires[^1].State = SocketState.Open;
            Pass(0.2);
            wires[^1].State = SocketState.Closed;
            Pass(0.3);
        }

        Assert.InRange(wires.Count, 6, 12);
    }

    /// <summary>The server reads nothing long before it knows who speaks.</summary>
    [Fact]
    public void A_room_that_has_waited_for_the_connection_comes_after_something_short()
    {
        Data.StartRoutine(Data.Connect("wss://a/"));
        SocketDataCommunication.Send("saveRoom", ("roomNumber", "0"), ("interior", new string('x', 20_000)));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        Assert.Equal(["updateTime", "saveRoom"], wires[0].Sent);
    }

    /// <summary>A dead line isn't noticed at once, and few answers confirm what was earned. Other servers would pay it twice.</summary>
    [Theory]
    [InlineData(true, 50, "", "endJob winFindTwo saveRoom trackQuestEvent")]
    [InlineData(true, 50, "successfullyCompletedJob", "winFindTwo saveRoom trackQuestEvent")]
    [InlineData(true, 50, "winFindTwo", "endJob saveRoom trackQuestEvent")]
    [InlineData(true, 70, "", "")]
    [InlineData(false, 50, "", "saveRoom")]
    public void What_was_earned_shortly_before_a_loss_is_sent_again_where_it_counts_once(
        bool countsOnce, int seconds, string answer, string repeated)
    {
        CountOnce(countsOnce);
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        SocketDataCommunication.Send("saveRoom", ("roomNumber", "0"));
        SocketDataCommunication.Send("endJob", ("resultSalary", 5));
        SocketDataCommunication.Send("winFindTwo", ("gameIndex", "0"));
        SocketDataCommunication.Send("saveRoom", ("roomNumber", "0"));
        SocketDataCommunication.Send("trackQuestEvent");
        wires[0].Incoming.Enqueue(Encoding.UTF8.GetBytes($$"""{"command":"{{answer}}"}"""));
        Pass(seconds);
        wires[0].State = SocketState.Closed;
        SocketDataCommunication.Send("setLanguage");
        Pass(0.2);
        wires[^1].State = SocketState.Open;
        Pass(0.2);

        // What came later has the last word.
        Assert.Equal($"{repeated} setLanguage".TrimStart(), string.Join(' ', wires[^1].Sent));
    }

    [Fact]
    public void What_was_set_shortly_before_a_loss_is_set_again_in_the_same_order()
    {
        Multiplayer.StartRoutine(Multiplayer.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        SocketMultiplayer.Send("savePlayerLook", ("look", "old"));
        wires[0].Incoming.Enqueue("""{"command":"successfullSavedLook"}"""u8.ToArray());
        SocketMultiplayer.Send("saveBkg", ("bkg", 1));
        Pass(0.2);
        SocketMultiplayer.Send("saveStatus", ("status", "away"));
        SocketMultiplayer.Send("deleteEffect", ("effectName", "Cat"));
        SocketMultiplayer.Send("saveBkg", ("bkg", 2));
        SocketMultiplayer.Send("saveBkg", ("bkg", 1));
        wires[0].State = SocketState.Closed;
        Pass(0.2);
        SocketMultiplayer.Send("connectToRoom");
        wires[1].State = SocketState.Open;
        Pass(0.2);
        Assert.Equal(["saveStatus", "saveBkg 1", "connectToRoom"], wires[1].Sent);
    }

    /// <summary>
    /// Others walk about while a line dies: only an answer shows that all before it has arrived. The pets' window tells only what has changed,
    /// so neither message replaces the other.
    /// </summary>
    [Theory]
    [InlineData(true, "moving",
        "savePetsData savePetsData like like requestCons giveValentineGift addFriendRequest ban cleaningPet connectToRoom")]
    [InlineData(true, "successfullyCleanedPet", "connectToRoom")]
    [InlineData(false, "moving", "savePetsData savePetsData ban connectToRoom")]
    public void What_is_done_to_others_is_sent_again_until_an_answer_shows_that_it_has_arrived(bool countsOnce, string heard, string sent)
    {
        CountOnce(countsOnce);
        Multiplayer.StartRoutine(Multiplayer.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        SocketMultiplayer.Send("savePetsData", ("inRoom", "{}"), ("isShowed", """{"0":"n"}"""));
        SocketMultiplayer.Send("savePetsData", ("inRoom", "{}"), ("isShowed", """{"1":"n"}"""));
        SocketMultiplayer.Send("like", ("userID", "8"));
        SocketMultiplayer.Send("like", ("userID", "9"));
        SocketMultiplayer.Send("requestCons", ("userID", "8"));
        SocketMultiplayer.Send("giveValentineGift", ("userID", "8"));
        SocketMultiplayer.Send("addFriendRequest", ("userID", "8"));
        SocketMultiplayer.Send("ban", ("userID", "9"));
        Pass(0.2);
        SocketMultiplayer.Send("cleaningPet", ("petIndex", 1));
        wires[0].Incoming.Enqueue(Encoding.UTF8.GetBytes($$"""{"command":"{{heard}}"}"""));
        Pass(5);
        wires[0].State = SocketState.Closed;
        Pass(0.2);
        SocketMultiplayer.Send("connectToRoom");
        wires[1].State = SocketState.Open;
        Pass(0.2);
        Assert.Equal(sent, string.Join(' ', wires[1].Sent));
    }

    /// <summary>One shift reports several deeds at once.</summary>
    [Fact]
    public void Each_deed_for_a_quest_counts_when_the_line_is_lost_among_their_answers()
    {
        CountOnce();
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        SocketDataCommunication.Send("trackQuestEvent", ("bkg", "a"));
        SocketDataCommunication.Send("trackQuestEvent", ("bkg", "b"));
        wires[0].Incoming.Enqueue("""{"command":"successfullySetQuestVariables"}"""u8.ToArray());
        Pass(0.2);
        wires[0].State = SocketState.Closed;
        Pass(1);
        wires[^1].State = SocketState.Open;
        Pass(0.2);
        Assert.Equal(["trackQuestEvent b"], wires[^1].Sent);
    }

    /// <summary>Alone at home nothing is heard but answers.</summary>
    [Fact]
    public void The_state_is_soon_asked_for_whatever_the_player_does_meanwhile()
    {
        Data.StartRoutine(Data.Connect("wss://a/"));
        Multiplayer.StartRoutine(Multiplayer.Connect("wss://b/"));
        wires.ForEach(wire => wire.State = SocketState.Open);
        Pass(0.2);
        SocketMultiplayer.Send("savePetsStatus");
        wires[0].State = SocketState.Closed;
        Pass(0.2);
        wires[^1].State = SocketState.Open;
        Pass(0.2);
        Multiplayer.Heard("""{"command":"locationsList"}""");
        SocketMultiplayer.Send("savePetsStatus");
        for (int second = 0; second < 5; second++)
        {
            Pass(1);
            if (wires[1].Sent[^1] == "getLocationsList")
            {
                Multiplayer.Heard("""{"command":"locationsList"}""");
            }
        }

        Assert.Equal(["init"], wires[^1].Sent);
    }

    /// <summary>The first state was told before the player's last deed, and would undo it.</summary>
    [Fact]
    public void After_a_loss_the_state_is_taken_over_in_place_and_asked_for_again_if_the_player_did_something_meanwhile()
    {
        Data.onMessage.Add(Dispatch.onDataMessage);
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        wires[0].State = SocketState.Closed;
        Pass(1);
        wires[^1].State = SocketState.Open;
        Pass(1);
        State["status"] = "away";
        foreach (string status in (string[])["away", "back"])
        {
            wires[^1].Incoming.Enqueue("""
                {"command":"initialization","initializationData":{"status":"back","goldCoins":"4","interiorUnity":"{\"0\":{},\"1\":{} }"} }
                """u8.ToArray());
            Pass(2);
            Assert.Equal((status, 4, "7"), (State.TextOf("status"), Wallet.Gold, Whereabouts.ID));
        }

        Assert.Equal(["init", "init"], wires[^1].Sent);
        Assert.Equal(2, Owned.Rooms.Count);
    }

    /// <summary>Each answer would lack what was done meanwhile, and the whole state makes a slow line slower still.</summary>
    [Fact]
    public void While_much_is_done_on_a_slow_line_the_state_waits_until_the_player_rests()
    {
        Data.onMessage.Add(Dispatch.onDataMessage);
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        Renewal.instance.Begin();
        for (int second = 0; second < 50; second++)
        {
            State["status"] = $"{Math.Min(second, 40)}";
            int asked = wires[0].Sent.Count;
            Pass(1);
            if (wires[0].Sent.Count > asked)
            {
                Pass(2);
                wires[0].Incoming.Enqueue("""{"command":"initialization","initializationData":{"status":"40","goldCoins":"4"} }"""u8.ToArray());
            }
        }

        Assert.Equal(["init", "init"], wires[0].Sent);
        Assert.Equal(("40", 4), (State.TextOf("status"), Wallet.Gold));
    }

    /// <summary>One line may be slow. Other servers don't number what they tell.</summary>
    [Theory]
    [InlineData(5, 4, true)]
    [InlineData(5, 5, false)]
    [InlineData(5, 0, false)]
    public void Where_one_line_tells_something_older_than_the_other_the_state_decides(int first, int then, bool isAsked)
    {
        Data.onMessage.Add(Dispatch.onDataMessage);
        Multiplayer.onMessage.Add(Dispatch.onMultiplayerMessage);
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        Data.Heard($$"""{"moment":{{first}}}""");
        Multiplayer.Heard($$"""{"moment":{{then}}}""");
        Pass(1);
        Assert.Equal(isAsked, wires[0].Sent.Contains("init"));
    }

    /// <summary>Both answers tell the balance.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void At_other_servers_the_state_decides_when_the_later_of_two_orders_is_answered_first(bool isOvertaken)
    {
        Data.StartRoutine(Data.Connect("wss://a/"));
        Multiplayer.StartRoutine(Multiplayer.Connect("wss://b/"));
        wires.ForEach(wire => wire.State = SocketState.Open);
        Pass(0.2);
        SocketMultiplayer.Ask("createOwnLocation");
        Pass(0.2);
        SocketDataCommunication.Ask("buy");
        Action[] answers =
        [
            () => Multiplayer.Heard("""{"command":"successfullyCreatedOwnLocation"}"""),
            () => Data.Heard("""{"command":"successfulPurchase"}"""),
        ];
        Array.ForEach(isOvertaken ? [.. answers.Reverse()] : answers, static answer => answer());
        Pass(1);
        Assert.Equal(isOvertaken, wires[0].Sent.Contains("init"));
    }

    /// <summary>The gears would turn for ever, or the letters still lie in the mailbox.</summary>
    [Theory]
    [InlineData("firstSetLanguage", "languageSelectedFirstStart")]
    [InlineData("createCharacter", "successfullCreatedCharacter")]
    [InlineData("getPackages", "successfullyGetPackages")]
    public void What_the_player_waits_for_is_asked_again_until_it_is_answered(string question, string answer)
    {
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        SocketDataCommunication.Send(question);
        for (int end = 0; end < 3; end++)
        {
            wires[^1].State = SocketState.Closed;
            Pass(6);
            wires[^1].State = SocketState.Open;
            Pass(0.2);
            Assert.Equal(end < 2, wires[^1].Sent.Contains(question));
            wires[^1].Incoming.Enqueue(Encoding.UTF8.GetBytes(end == 0 ? "{}" : $$"""{"command":"{{answer}}"}"""));
            Pass(0.2);
        }
    }

    [Fact]
    public void The_end_of_a_connection_costs_no_message()
    {
        var heard = new List<string>();
        Data.onMessage.Add(heard.Add);
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        wires[0].Incoming.Enqueue("{}"u8.ToArray());
        wires[0].Incoming.Enqueue("[]"u8.ToArray());
        wires[0].State = SocketState.Closed;
        SocketDataCommunication.SendJson(new Json { { "command", "getQuest" } });
        Assert.Null(SocketDataCommunication.Ask("buy"));
        Pass(5.5);
        Assert.Equal(["{}", "[]"], heard);
        Assert.Empty(wires[0].Sent);
        wires[1].State = SocketState.Open;
        Pass(0.2);
        Assert.Equal(["getQuest"], wires[1].Sent);
    }

    [Fact]
    public void The_multiplayer_connection_comes_back_only_for_a_journey()
    {
        int closed = 0;
        Multiplayer.onClose.Add(() => closed++);
        Multiplayer.StartRoutine(Multiplayer.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        wires[0].State = SocketState.Closed;
        Pass(20);
        Assert.Equal((1, 1), (closed, wires.Count));
        SocketMultiplayer.SendJson(new Json { { "command", "moving" } });
        Assert.Single(wires);
        SocketMultiplayer.SendJson(new Json { { "command", "connectToRoom" }, { "room", "7" } });
        wires[1].State = SocketState.Open;
        Pass(0.2);
        Assert.Equal(["connectToRoom"], wires[1].Sent);
    }

    /// <summary>Somebody says yes too late, and is asked anew.</summary>
    [Theory]
    [InlineData("savePetLook", "newPetLook")]
    [InlineData("confirmAddFriend", "offerFailed")]
    [InlineData("wedding", "offerFailed")]
    public void What_the_server_has_answered_is_not_sent_again_over_what_came_later(string command, string answer)
    {
        Multiplayer.StartRoutine(Multiplayer.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        SocketMultiplayer.Send(command);
        wires[0].Incoming.Enqueue(Encoding.UTF8.GetBytes($$"""{"command":"{{answer}}"}"""));
        Pass(0.2);
        wires[0].State = SocketState.Closed;
        Pass(0.2);
        SocketMultiplayer.Send("connectToRoom");
        wires[1].State = SocketState.Open;
        Pass(0.2);
        Assert.Equal(["connectToRoom"], wires[1].Sent);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_setting_that_others_see_waits_for_the_journey_or_for_the_end_of_the_game(bool isClosing)
    {
        Multiplayer.StartRoutine(Multiplayer.Connect("wss://a/"));
        wires[0].State = SocketState.Closed;
        Pass(0.2);
        SocketMultiplayer.Send("saveBkg");
        SocketMultiplayer.Send("ban");
        SocketMultiplayer.Send("confirmAddFriend");
        SocketMultiplayer.Send("divorce");
        SocketMultiplayer.Send("cleaningPet");
        SocketMultiplayer.Send("moving");
        Pass(40);
        Assert.Equal((false, 1), (Multiplayer.HasArrived, wires.Count));
        if (isClosing)
        {
            // Nobody comes back with the line that a closed game opens.
            State["locationType"] = "room";
            Main.instance.HasBegun = true;
            Main.instance.Object.Add<WayBack>();
            Desktop.Closing.Raise();
            Frame.StepMany(1);
            Assert.False(Multiplayer.HasFinished());
            wires[^1].State = SocketState.Closed;
            Pass(4);
            Assert.False(Multiplayer.HasFinished());
        }
        else
        {
            SocketMultiplayer.Send("connectToRoom");
        }

        wires[^1].State = SocketState.Open;
        Pass(0.2);
        string[] lasting = ["saveBkg", "ban", "confirmAddFriend", "divorce", "cleaningPet"];
        Assert.Equal(isClosing ? lasting : [.. lasting, "connectToRoom"], wires[^1].Sent);
        Assert.False(Multiplayer.HasFinished());
        Multiplayer.Heard("""{"command":"locationsList"}""");
        Assert.True(Multiplayer.HasFinished());
    }

    [Fact]
    public void A_closed_game_waits_until_the_server_has_taken_what_was_sent()
    {
        CountOnce();
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        SocketDataCommunication.Send("endJob");
        Assert.False(Data.HasFinished());
        wires[0].State = SocketState.Closed;
        Pass(0.2);
        Assert.False(Data.HasFinished());
        wires[^1].State = SocketState.Open;
        Pass(0.2);
        Assert.False(Data.HasFinished());
        Assert.Equal(["endJob", "updateTime"], wires[^1].Sent);
        wires[^1].Incoming.Enqueue("""{"command":"updateClientTime","time":5}"""u8.ToArray());
        Pass(0.2);
        Assert.True(Data.HasFinished());
    }

    [Theory]
    [InlineData("updateTime", "saveRoom", "updateClientTime")]
    [InlineData("updateTime", "saveRoom", "updateClientTime", false)]
    [InlineData("setLanguage", "setLanguage", "languageSelected")]
    public void A_late_answer_does_not_show_that_what_was_sent_since_has_arrived(
        string first, string second, string answer, bool isOpen = true)
    {
        CountOnce();
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = isOpen ? SocketState.Open : SocketState.Connecting;
        Pass(0.2);
        SocketDataCommunication.Send(first);
        wires[0].State = SocketState.Open;
        Pass(0.2);
        SocketDataCommunication.Send(second);
        Pass(0.2);
        Data.Probe();
        Data.Heard($$"""{"command":"{{answer}}"}""");
        Assert.False(Data.HasArrived);
        Data.Probe();
        Data.Heard($$"""{"command":"{{answer}}"}""");
        Assert.True(Data.HasArrived);
    }

    [Fact]
    public void Nobody_hears_that_the_server_has_not_told_the_time()
    {
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        SocketDataCommunication.Send("updateTime");
        Pass(65);
        Assert.Equal(0, Notices);
    }

    [Fact]
    public void A_closed_game_on_a_line_that_hangs_tells_all_over_a_new_one_however_slowly_that_opens()
    {
        CountOnce();
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        SocketDataCommunication.Send("endJob");
        for (int second = 0; second < 9; second++)
        {
            Assert.False(Data.HasFinished());
            Pass(1);
        }

        wires[^1].State = SocketState.Open;
        Pass(0.2);
        Assert.Equal((2, "endJob"), (wires.Count, string.Join(' ', wires[^1].Sent)));
    }

    /// <summary>The parcel's things still show in the game, and would be sent a second time.</summary>
    [Theory]
    [InlineData("dead")]
    [InlineData("closed")]
    [InlineData("opening")]
    public void Who_lost_both_lines_hears_the_state_and_orders_again(string data)
    {
        Data.StartRoutine(Data.Connect("wss://a/"));
        Multiplayer.StartRoutine(Multiplayer.Connect("wss://b/"));
        wires.ForEach(wire => wire.State = SocketState.Open);
        Pass(0.2);
        Assert.True(SocketMultiplayer.Ask("sendPackage") is not null);
        Pass(1);
        if (data != "dead")
        {
            wires[0].State = SocketState.Closed;
            Pass(0.2);
        }

        if (data == "opening")
        {
            wires[^1].State = SocketState.Open;
        }

        wires[1].State = SocketState.Closed;
        Pass(0.2);
        Multiplayer.Reopen();
        wires[^1].State = SocketState.Open;
        Pass(0.2);
        Assert.Equal((true, null), (Multiplayer.isConnected, SocketMultiplayer.Ask("sendPackage")));

        // The first answer is lost too.
        for (int answer = 0; answer < 2; answer++)
        {
            wires.Last(wire => wire.Host == "a").State = SocketState.Closed;
            Pass(6);
            wires[^1].State = SocketState.Open;
            Pass(1);
            Assert.Equal(["init"], wires[^1].Sent);
        }

        Data.onMessage.Add(Dispatch.onDataMessage);
        wires[^1].Incoming.Enqueue("""{"command":"initialization","initializationData":{"goldCoins":"4"} }"""u8.ToArray());
        Pass(0.2);
        Assert.Equal((4, 1, true), (Wallet.Gold, Notices, SocketMultiplayer.Ask("sendPackage") is not null));
    }

    [Fact]
    public void A_saved_room_is_sent_until_a_server_takes_it()
    {
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.2);
        SocketDataCommunication.Send("saveRoom", ("roomNumber", "0"), ("interior", new string('x', 1_500_000)));
        for (int end = 0; end < 4; end++)
        {
            wires[^1].State = SocketState.Closed;
            Pass(6);
            wires[^1].State = SocketState.Open;
            Pass(0.2);
            Assert.Contains("saveRoom", wires[^1].Sent);
        }
    }

    [Fact]
    public void Messages_are_heard_one_a_frame_and_their_secrets_are_not_logged()
    {
        var heard = new List<string>();
        Data.onMessage.Add(text => heard.Add(Json.Parse(text)["n"].Text));
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        for (int i = 0; i < 3; i++)
        {
            wires[0].Incoming.Enqueue(Encoding.UTF8.GetBytes($$"""{"sig_server_generated" : "secret{{i}}","n":"ы{{i}}"}"""));
        }

        Frame.Step(0.03);
        Assert.Equal(["ы0"], heard);
        Frame.StepMany(2);
        Assert.Equal(["ы0", "ы1", "ы2"], heard);
        Assert.DoesNotContain(Lines, line => line.Contains("secret", StringComparison.Ordinal));
    }

    [Fact]
    public void Messages_that_pile_up_are_heard_soon_and_each_after_what_the_last_one_has_put_off()
    {
        var heard = new List<string>();
        Data.onMessage.Add(text =>
        {
            heard.Add(text);
            DoOnMainThread.ExecuteOnMainThread.Enqueue(() => heard.Add("after " + text));
        });
        Data.StartRoutine(Data.Connect("wss://a/"));
        wires[0].State = SocketState.Open;
        Pass(0.1);
        for (int second = 0; second < 5; second++)
        {
            for (int frame = 0; frame < 30; frame++)
            {
                for (int i = 0; i < 10; i++)
                {
                    wires[0].Incoming.Enqueue(Encoding.UTF8.GetBytes($"{(((second * 30) + frame) * 10) + i}"));
                }

                Frame.Step(1 / 30f);
            }
        }

        Frame.StepMany(15);
        Assert.True(heard.Count > 2 * 1400, $"{heard.Count / 2} of 1500 messages were heard");
        Frame.StepMany(30);
        Assert.Equal(Enumerable.Range(0, 1500).SelectMany(n => new[] { $"{n}", $"after {n}" }), heard);
    }

    /// <summary>This world says that whatever lasts may come twice. Other servers don't.</summary>
    private static void CountOnce(bool counts = true)
    {
        if (counts)
        {
            State["repeatsCountOnce"] = 1;
        }
    }

    private sealed class Wire(string host) : ISocket
    {
        public string Host => host;

        public SocketState State { get; set; } = SocketState.Connecting;

        public string Error => "";

        public Queue<byte[]> Incoming { get; } = new();

        /// <summary>The commands that went out, and which background was chosen.</summary>
        public List<string> Sent { get; } = [];

        public bool Send(byte[] message)
        {
            Json data = Json.Parse(Json.Parse(Encoding.UTF8.GetString(message))["data"].Text);
            Sent.Add($"{data["command"].Text} {data.TextOf("bkg")}".TrimEnd());
            return true;
        }

        public bool TryTake(out byte[] message) => Incoming.TryDequeue(out message!);

        public void Close()
        {
        }
    }
}
