using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>The client without a window against a world that comes and goes, over real sockets.</summary>
public sealed class LossTests : IAsyncDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-loss-").FullName;
    private readonly List<string> lines = [];
    private readonly Action<string> sink = Log.Sink;
    private LocalWorldSettings settings;
    private LocalWorld.LocalWorld? world;

    public LossTests()
    {
        settings = new LocalWorldSettings { DataFolder = Path.Combine(folder, "world"), Neighbours = false, DrawAhead = false, CharacterCreation = false, Log = static _ => { } }.OnFreePorts();
        Engine.World.Reset();
        GameManager.initializationData = new Json();
        Log.Sink = lines.Add;
    }

    public async ValueTask DisposeAsync()
    {
        Engine.World.Reset();
        GameSettings.Current = new GameSettings();
        Log.Sink = sink;
        if (world is not null)
        {
            await world.DisposeAsync();
        }

        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task A_world_that_comes_back_is_found_again()
    {
        await StartWorld();
        FirstScene.Build();
        Tap("vk");
        Until(() => SocketMultiplayer.IsThere && GameManager.initializationData.Count > 0, "signed in");
        await world!.DisposeAsync();
        Until(() => !SocketDataCommunication.instance.isConnected && !SocketMultiplayer.instance.isConnected, "alone");
        Until(() => Engine.World.Find("notificationsCenterArea")!.Children.Count == 1, "told so");

        await StartWorld();
        Until(() => SocketDataCommunication.instance.isConnected, "connected again");
        Assert.False(SocketMultiplayer.instance.isConnected);
        GameManager.instance.m_time = 0;
        SocketDataCommunication.SendJson(new Json { { "command", "updateTime" } });
        Until(() => GameManager.instance.m_time > 0, "told the time");

        string place = "";
        SocketMultiplayer.instance.onMessage.Add(text => place = Json.Parse(text).TextOf("locationID"));
        SocketMultiplayer.SendJson(new Json { { "command", "connectToRoom" }, { "room", GameManager.user_id } });
        Until(() => place == GameManager.user_id, "at home");
    }

    [Fact]
    public async Task Without_a_world_the_player_can_try_again()
    {
        await StartWorld();
        await world!.DisposeAsync();
        world = null;
        FirstScene.Build();
        Until(() => Engine.World.Find("ImportantNotifications")!.Get<ErrorNotification>() is not null, "told so");
        Assert.Null(Engine.World.Find("SocialLogin"));

        await StartWorld();
        Frame.StepMany(3);
        Engine.World.Find("ImportantNotifications")!.Tree().Select(thing => thing.Get<Button>()).Last(button => button is not null)!.Click();
        Tap("gp");
        Until(() => GameManager.initializationData.Count > 0, "signed in");
    }

    private async Task StartWorld()
    {
        world = await LocalWorld.LocalWorld.Start(settings);
        settings = settings with { ContentPort = world.ContentPort, Ports = world.Ports };
        GameSettings.Current = new GameSettings
        {
            DataFolder = Path.Combine(folder, "client"),
            ContentScheme = "http",
            ContentHost = $"127.0.0.1:{world.ContentPort}",
            ServerScheme = "ws",
            ServerHost = "127.0.0.1",
            Ports = world.Ports.ToDictionary(p => p.Network, p => new ServerPorts(p.Data, p.Multiplayer)),
            Salt = world.Salt,
        };
    }

    private void Tap(string network)
    {
        Until(() => Engine.World.Find(network) is not null, "asked for a network");
        Engine.World.Find(network)!.Get<Button>()!.Click();
    }

    private void Until(Func<bool> condition, string what)
    {
        for (int i = 0; i < 6000 && !condition(); i++)
        {
            Frame.Step(0.05);
            Thread.Sleep(5);
        }

        Assert.True(condition(), $"never {what}; the last lines:\n{string.Join('\n', lines.TakeLast(15))}");
    }
}
