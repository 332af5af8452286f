using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.NetworkInformation;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>The whole client without a window, and a world that comes and goes as the test wants, over real sockets.</summary>
public abstract class WindowlessTest : IAsyncDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-windowless-").FullName;
    private readonly CheckedLog log = new();
    private readonly Action<string> sink = Log.Sink;
    private readonly IVkNetwork vk = SocialNetworks.Vk;
    private readonly LocalWorldSettings settings;

    protected WindowlessTest()
    {
        settings = new LocalWorldSettings
        {
            DataFolder = Path.Combine(folder, "world"),
            ContentFolder = Game.Drawn,
            DrawAhead = false,
            Neighbours = false,
            Date = Game.PlainDay,
            CharacterCreation = false,
            Log = log.Write,
        };

        // The world returns to its ports, so they lie below those that the system hands out to anybody in the meantime.
        // Tests that run beside these have theirs there, too.
        int[] taken = [.. IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners().Select(listener => listener.Port)];
        int port;
        do
        {
            port = Random.Shared.Next(20_000, 30_000);
        }
        while (taken.Any(other => other >= port && other <= port + (settings.Ports.Count * 2)));

        settings = settings with
        {
            ContentPort = port,
            Ports = [.. settings.Ports.Select(p => p with { Data = ++port, Multiplayer = ++port })],
        };
        Open();
        Log.Sink = log.Write;
    }

    private protected static ErrorNotification? Error => Engine.World.Find("ImportantNotifications")!.Get<ErrorNotification>();

    private protected ConcurrentQueue<string> Lines => log.Lines;

    private protected WorldServer? Server { get; private set; }

    public async ValueTask DisposeAsync()
    {
        Engine.World.Reset();
        GameSettings.Current = new GameSettings();
        Log.Sink = sink;
        SocialNetworks.Vk = vk;
        if (Server is not null)
        {
            await Server.DisposeAsync();
        }

        Directory.Delete(folder, true);
        log.Check();
        GC.SuppressFinalize(this);
    }

    /// <summary>A game that has only just been opened.</summary>
    private protected static void Open()
    {
        Engine.World.Reset();
        DoOnMainThread.ExecuteOnMainThread.Clear();
        GameManager.initializationData = new Json();
    }

    private protected async Task StartWorld(Func<LocalWorldSettings, LocalWorldSettings>? change = null)
    {
        LocalWorldSettings wanted = change?.Invoke(settings) ?? settings;
        Server = await WorldServer.Start(wanted);
        GameSettings.Current = WorldHost.SettingsFor(Server, wanted, new GameSettings { DataFolder = Path.Combine(folder, "client") });
    }

    private protected async Task EndWorld()
    {
        await CloseWorld();
        Until(() => !SocketDataCommunication.instance.isConnected && !SocketMultiplayer.instance.isConnected, "alone");
    }

    private protected async Task CloseWorld()
    {
        await Server!.DisposeAsync();
        Server = null;
    }

    private protected static void TryAgain()
    {
        Frame.StepMany(3);
        Error!.Object.GetAll<Button>().Last().Click();
    }

    private protected void Tap(string button)
    {
        Until(() => Engine.World.Find(button) is not null, $"offered {button}");
        Engine.World.Find(button)!.Get<Button>()!.Click();
    }

    private protected void Until(Func<bool> condition, string what) => Assert.True(
        Within(Game.Timeout, condition), $"never {what}; the last lines:\n{string.Join('\n', log.Lines.TakeLast(15))}");

    /// <summary>Plays on until something has happened, or for so long.</summary>
    private protected static bool Within(TimeSpan time, Func<bool> condition)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(5))
        {
            if (waited.Elapsed > time)
            {
                return false;
            }

            // The game's time goes ten times as fast, but not while the world draws: that may take long, and the game would give up.
            Frame.Step(WebRequest.Running > 0 ? 0.005 : 0.05);
        }

        return true;
    }
}
