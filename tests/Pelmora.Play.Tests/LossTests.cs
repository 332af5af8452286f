using System.Net;
using System.Net.Sockets;
using Pelmora.Client;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>The client without a window against a world that comes and goes, over real sockets.</summary>
public sealed class LossTests : WindowlessTest
{
    [Fact]
    public async Task A_world_that_comes_back_is_found_again()
    {
        await StartWorld();
        FirstScene.Build();
        Tap("vk");
        Until(() => SocketMultiplayer.IsThere && GameManager.initializationData.Count > 0, "signed in");
        Assert.DoesNotContain(Lines, static line => line.Contains("the player's state has no", StringComparison.Ordinal));
        await EndWorld();
        Until(() => Error is not null, "told so in front of the start-up screen");

        await StartWorld();
        Until(() => SocketDataCommunication.instance.isConnected, "connected again");
        Assert.False(SocketMultiplayer.instance.isConnected);
        GameManager.instance.m_time = 0;
        SocketDataCommunication.SendJson(new Json { { "command", "updateTime" } });
        Until(() => GameManager.instance.m_time > 0, "told the time");

        TryAgain();
        Tap("Accept");
        Until(() => Lines.Contains("Home is ready") && !AcceptanceOfConditions.IsOpen, "at home");

        await EndWorld();
        Until(() => Engine.World.Find("reconnect") is not null, "offered the way back");
        Lines.Clear();
        await StartWorld();
        Tap("reconnect");
        Until(() => Lines.Any(static line => line.Contains("successfullyConnectedToRoom", StringComparison.Ordinal)), "back");
        Assert.Null(Engine.World.Find("reconnect"));
        Assert.DoesNotContain("Home is ready", Lines);
    }

    /// <summary>A line that the last one opens late would take the avatar.</summary>
    [Fact]
    public async Task A_game_connects_when_the_last_one_of_its_player_has_told_all()
    {
        await StartWorld();
        Directory.CreateDirectory(GameSettings.Current.DataFolder);
        LastSignIn.Keep("vk");
        FirstScene.Build();
        Tap("vk");
        double end = Frame.Time + 8;
        Until(() =>
        {
            if (Frame.Time < end)
            {
                LastSignIn.KeepEnding();
            }

            return SocketMultiplayer.IsThere && SocketMultiplayer.instance.isConnected;
        }, "connected");
        Assert.True(Frame.Time > end);
    }

    /// <summary>The first game, which runs the world, is closed while the second one works and plays.</summary>
    [Fact]
    public async Task A_shift_and_a_game_that_was_paid_go_on_without_the_world_and_the_next_one_pays()
    {
        await StartWorld();
        FirstScene.Build();
        Tap("vk");
        Tap("Accept");
        Until(() => Lines.Contains("Home is ready") && !AcceptanceOfConditions.IsOpen, "at home");
        SocketDataCommunication.Send("selectProfession", ("profession", "cook"));
        Until(() => Me.Profession == "cook", "a cook");
        SocketMultiplayer.Send("connectToJob", ("location", "CookJob"));
        Until(() => JobManager.instance?.Order is not null && Main.instance.loadSceneRoutine is { IsRunning: false }, "at work");

        await EndWorld();
        Until(() => Engine.World.Find("reconnect") is not null, "offered the way back");
        JobManager job = JobManager.instance!;
        while (job.Order is { } order)
        {
            Assert.False(Engine.World.Find("reconnect")!.IsActive);
            string next = order.Ingredients.FirstOrDefault(thing => !order.Has(thing)) ?? order.ClientID;
            job.Tap(next);
            Until(() => order.Has(next) || job.Order != order, "served");
        }

        int gold = Wallet.Gold;
        await StartWorld();
        Until(() => Wallet.Gold == gold + job.resultSalary, "paid");
        Tap("take");
        Until(() => Lines.Count(line => line == "Home is ready") == 2, "at home again");

        GUIManager.addWindow<FindTwoGame>();
        Tap("yellowBtn0");
        Until(() => Wallet.Gold < gold + job.resultSalary && Engine.World.Find("cardsContainer") is not null, "playing");
        await EndWorld();
        while (Engine.World.Find("cardsContainer") is { } cards)
        {
            IGrouping<string, SceneObject> pair = cards.Children.GroupBy(card => card.Name).First();
            pair.Take(2).ToList().ForEach(card => card.Get<Button>()!.Click());
            Until(() => !pair.First().IsAlive, "a pair less");
        }

        await StartWorld();
        Until(() => GameManager.instance.windowsGUI.Get<FishingGameCatched>() is not null, "given the prize");
    }

    [Fact]
    public async Task A_prize_whose_answer_was_lost_is_given_once_and_told_when_the_line_is_back()
    {
        using OneWay way = await EnterBy("data");
        int gold = Wallet.Gold;
        SocketDataCommunication.Send("playFindTwo", ("gameIndex", "0"));
        Until(() => Wallet.Gold < gold, "playing");

        string[] before = Things();
        way.IsOneWay = true;
        SocketDataCommunication.Send("winFindTwo", ("gameIndex", "0"));
        Until(() => !Things().SequenceEqual(before), "given a prize");
        string[] won = Things();
        way.Break();
        Until(() => GameManager.instance.windowsGUI.Get<FishingGameCatched>() is not null, "told of the prize");
        Assert.Equal(won, Things());

        string[] Things() => Server!.World.Run(() => Server.World.Accounts.Find(GameManager.user_id)!.State["thingsInventoryUnity"]!
            .AsObject().Select(thing => $"{thing.Key} {thing.Value}").ToArray());
    }

    [Fact]
    public async Task A_line_that_is_lost_on_the_way_and_soon_back_delays_nobody()
    {
        using OneWay way = await EnterBy("multiplayer");
        Places.GoToPublic("Park");
        Until(() => Lines.Contains("loading scene Park"), "on the way");
        way.Break();
        Until(() => !SocketMultiplayer.instance.isConnected, "lost");
        Until(() => Lines.Contains("Park is ready"), "there");
        Until(() => Lines.Count(static line => line.Contains("successfullyConnectedToLocation", StringComparison.Ordinal)) == 2, "seen there");
        Assert.Equal(("Park", 1), (Whereabouts.Name, Lines.Count(static line => line.StartsWith("loading scene Park", StringComparison.Ordinal))));
        Assert.DoesNotContain(Lines, static line => line.Contains("error window", StringComparison.Ordinal));
    }

    [Fact]
    public async Task Somebody_new_chooses_the_language_once_however_often_the_line_is_lost()
    {
        await StartWorld(static settings => settings with { CharacterCreation = true });
        FirstScene.Build();
        Tap("gp");
        Until(() => Lines.Contains("LanguageSelection is ready"), "asked for the language");
        await EndWorld();
        await StartWorld(static settings => settings with { CharacterCreation = true });
        WayBack.instance.Take();
        Until(() => SocketMultiplayer.instance.isConnected && SocketDataCommunication.instance.isConnected, "back");
        Tap("English");
        Until(() => Lines.Contains("CharacterCreation is ready"), "making a character");
        Assert.Single(Lines, "loading scene LanguageSelection");
    }

    [Fact]
    public async Task A_refused_sign_in_is_offered_again_and_shows_no_token()
    {
        await StartWorld();
        IEnumerable<string> friends = Enumerable.Range(0, 120)
            .Select(i => i < 5 ? $$"""{"id":{{i}},"deactivated":1}""" : $$"""{"id":{{i}}}""");
        SocialNetworks.Vk = new ScriptedVk(
            """{"error":{"error_msg":"too fast","request_params":[{"key":"access_token","value":"hush"}]}}""",
            $$"""{"response":{"items":[{{string.Join(',', friends)}}]} }""");
        FirstScene.Build();
        Tap("vk");
        Until(() => Error is not null, "told so");
        Assert.Matches("^Error friends.get .*too fast", Error!.comment);
        Assert.DoesNotContain("hush", Error.comment + string.Concat(Lines), StringComparison.Ordinal);

        TryAgain();
        Tap("vk");
        Until(() => GameManager.initializationData.Count > 0, "signed in");
        Assert.Equal([50, 50, 15], Main.instance.friendsIDsChunked.Select(chunk => chunk.Count));
        Assert.Equal(120, Main.instance.friendsData.Count);
    }

    [Fact]
    public async Task Without_a_world_the_player_can_try_again()
    {
        await StartWorld();
        await CloseWorld();
        FirstScene.Build();
        Until(() => Error is not null, "told so");
        Assert.Null(Engine.World.Find("SocialLogin"));

        await StartWorld();
        TryAgain();
        Tap("gp");
        Until(() => GameManager.initializationData.Count > 0, "signed in");
    }

    /// <summary>The first attempt and the later ones end in different places.</summary>
    [Fact]
    public async Task Every_failure_of_the_start_waits_for_the_player()
    {
        await StartWorld();
        await CloseWorld();
        FirstScene.Build();
        for (int attempt = 0; attempt < 3; attempt++)
        {
            Until(() => Error is not null, "told so");
            ErrorNotification shown = Error!;
            Assert.False(Within(TimeSpan.FromSeconds(1), () => Error != shown));
            TryAgain();
            Until(() => Error != shown, "tried again");
        }
    }

    [Fact]
    public async Task A_world_that_another_game_keeps_is_asked_for_again()
    {
        await StartWorld();
        GameSettings found = GameSettings.Current;
        GameSettings.Current = found with { ContentHost = "", ServerHost = "" };
        int asked = 0;
        FirstScene.Build(() => asked++ == 0 ? Task.FromException<GameSettings>(new TimeoutException()) : Task.FromResult(found));
        Until(() => Error is not null, "told so");
        Assert.StartsWith("Another Pelmora", Error!.comment, StringComparison.Ordinal);
        TryAgain();
        Until(() => Engine.World.Find("SocialLogin") is not null, "asked to sign in");
    }

    /// <summary>Comes home in a new world, with one of the two lines on a way that can fail.</summary>
    private async Task<OneWay> EnterBy(string line)
    {
        await StartWorld();
        ServerPorts usual = GameSettings.Current.Ports["vk"];
        var way = new OneWay(line == "data" ? usual.Data : usual.Multiplayer);
        var ports = new Json { { "vk", new Json { { line, way.Port } } } };
        GameSettings.Current = GameSettings.Current.With(new Json { { "ports", ports } });
        FirstScene.Build();
        Tap("vk");
        Tap("Accept");
        Until(() => Lines.Contains("Home is ready") && !AcceptanceOfConditions.IsOpen, "at home");
        return way;
    }

    /// <summary>A way to the world on which its answers can get lost.</summary>
    private sealed class OneWay : IDisposable
    {
        private readonly TcpListener door = new(IPAddress.Loopback, 0);
        private readonly List<Socket> ends = [];

        public OneWay(int world)
        {
            door.Start();
            _ = Open(world);
        }

        public int Port => ((IPEndPoint)door.LocalEndpoint).Port;

        public bool IsOneWay { get; set; }

        /// <summary>The next line is whole again.</summary>
        public void Break()
        {
            ends.ForEach(static end => end.Dispose());
            IsOneWay = false;
        }

        public void Dispose() => door.Dispose();

        private async Task Open(int world)
        {
            while (true)
            {
                Socket game = await door.AcceptSocketAsync();
                var there = new Socket(SocketType.Stream, ProtocolType.Tcp);
                await there.ConnectAsync(IPAddress.Loopback, world);
                ends.AddRange([game, there]);
                _ = Carry(game, there, isAnswer: false);
                _ = Carry(there, game, isAnswer: true);
            }
        }

        private async Task Carry(Socket from, Socket to, bool isAnswer)
        {
            byte[] buffer = new byte[65536];
            while (await from.ReceiveAsync(buffer) is > 0 and var count)
            {
                if (!isAnswer || !IsOneWay)
                {
                    await to.SendAsync(buffer.AsMemory(0, count));
                }
            }

            to.Dispose();
        }
    }

    /// <summary>Answers the questions for friends with these texts, one after the other.</summary>
    private sealed class ScriptedVk(params string[] replies) : IVkNetwork
    {
        private int asked;

        public Signal LoggedIn { get; } = new();

        public string AccessToken => "hush-0123456789abcdef0123456789abcdef";

        public void Login(string application, string apiVersion) => LoggedIn.Raise();

        public void Logout() => throw new NotSupportedException();

        public void ShowSettingsBox(string mask) => throw new NotSupportedException();

        public void Request(string method, Action<string> reply) => reply(replies[asked++]);
    }
}
