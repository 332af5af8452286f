using System.Diagnostics;
using System.Globalization;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;

namespace Pelmora;

/// <summary>
/// The world of this machine's player. A second game joins the one that runs already: its ports are noted in its folder. When the
/// first game ends, the second one carries the world on, on the same ports. When somebody else has the usual ports, it takes free
/// ones.
/// </summary>
internal sealed class WorldHost : IDisposable
{
    /// <summary>In the note, beside the address: by how many seconds the world's clock is ahead.</summary>
    private const string Clock = "clockOffset";

    private static readonly TimeSpan betweenLooks = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan longestStart = TimeSpan.FromMinutes(1);

    /// <summary>A world that is there and says nothing for so long has hung.</summary>
    private static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(8);

    private readonly CancellationTokenSource end = new();
    private readonly string note;
    private readonly Task caring;
    private WorldServer? own;

    // Held for as long as the world runs: two at a time would overwrite each other's accounts.
    private FileStream? hold;

    private WorldHost(LocalWorldSettings settings, GameSettings game)
    {
        note = Path.Combine(settings.DataFolder, "running.json");
        Json? address = Join();
        if (address is null)
        {
            try
            {
                own = Start(settings);
            }
            catch
            {
                hold!.Dispose();
                throw;
            }

            address = AddressOf(own);
        }

        caring = own is not null && WriteNote(address) ? Task.CompletedTask : Task.Run(() => Care(settings, address));
        Game = SettingsFor(address, settings, game);
    }

    /// <summary>The settings with which a game plays in this world.</summary>
    public GameSettings Game { get; }

    /// <summary>The world itself, while it is this game that runs it.</summary>
    public WorldServer? Own => own;

    public static WorldHost Open(LocalWorldSettings settings, GameSettings game) => new(settings, game);

    /// <summary>The settings with which a game plays in a world that runs without a host.</summary>
    public static GameSettings SettingsFor(WorldServer world, LocalWorldSettings settings, GameSettings game) =>
        SettingsFor(AddressOf(world), settings, game);

    public void Dispose()
    {
        end.Cancel();
        caring.GetAwaiter().GetResult();
        if (own is not null)
        {
            DeleteNote();
            own.DisposeAsync().AsTask().GetAwaiter().GetResult();
        }

        hold?.Dispose();
        end.Dispose();
    }

    /// <summary>
    /// The address of the world that runs already, or null when this game is to start it. The hold decides, not the note: a game that
    /// was killed leaves its note behind, and another folder's world may answer there by now.
    /// </summary>
    private Json? Join()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(note)!);
        for (var waited = Stopwatch.StartNew(); ; Thread.Sleep(100))
        {
            if (TakeHold())
            {
                DeleteNote();
                return null;
            }

            Json? running = ReadNote();
            if (running is not null && Answers(running))
            {
                return running;
            }

            // Without a note the other game was started a moment ago and hasn't opened its doors yet.
            if (waited.Elapsed > (running is null ? longestStart : longestSilence))
            {
                throw new TimeoutException("another game keeps the world and doesn't answer");
            }

            // A disk that takes nothing refuses the hold too, but waiting won't help there.
            File.Create($"{note}.{Path.GetRandomFileName()}", 1, FileOptions.DeleteOnClose).Dispose();
        }
    }

    private bool TakeHold()
    {
        try
        {
            hold = new FileStream(Path.ChangeExtension(note, ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    /// <summary>
    /// Starts the world anew, at the same address and by the same clock, once the game that ran it has ended. Notes where it runs, as
    /// soon as the disk takes the note.
    /// </summary>
    private async Task Care(LocalWorldSettings settings, Json address)
    {
        LocalWorldSettings same = settings with
        {
            ContentPort = int.Parse(address.TextOf("contentHost").Split(':')[^1], CultureInfo.InvariantCulture),
            Ports = [.. address["ports"].Names.Select(name => new NetworkPorts(
                name, address["ports"][name].IntOf("data"), address["ports"][name].IntOf("multiplayer")))],
            ClockOffset = long.Parse(address.TextOf(Clock, "0"), CultureInfo.InvariantCulture),
        };
        while (!end.IsCancellationRequested)
        {
            if (own is null && TakeHold())
            {
                own = await StartAgain(same);
            }

            if (own is not null && WriteNote(address))
            {
                return;
            }

            await Task.WhenAny(Task.Delay(betweenLooks, end.Token));
        }
    }

    private async Task<WorldServer?> StartAgain(LocalWorldSettings settings)
    {
        try
        {
            return await WorldServer.Start(settings);
        }
        catch (IOException)
        {
            // Somebody else has taken the ports meanwhile.
            hold!.Dispose();
            return null;
        }
    }

    private static WorldServer Start(LocalWorldSettings settings)
    {
        try
        {
            return WorldServer.Start(settings).GetAwaiter().GetResult();
        }
        catch (IOException)
        {
            return WorldServer.Start(settings.OnFreePorts()).GetAwaiter().GetResult();
        }
    }

    private static GameSettings SettingsFor(Json address, LocalWorldSettings settings, GameSettings game) => game.With(address) with
    {
        Salt = settings.TakeSalt(),
        StoreKey = settings.TakeStoreKey(),
        Friends = () => Json.Parse(WorldServer.Friends(settings)),
    };

    private static Json AddressOf(WorldServer world)
    {
        var ports = new Json();
        foreach (NetworkPorts network in world.Ports)
        {
            ports[network.Network] = new Json { { "data", network.Data }, { "multiplayer", network.Multiplayer } };
        }

        return new Json
        {
            { "contentScheme", "http" },
            { "contentHost", "127.0.0.1:" + world.ContentPort.ToString(CultureInfo.InvariantCulture) },
            { "serverScheme", "ws" },
            { "serverHost", "127.0.0.1" },
            { "ports", ports },
            { Clock, world.ClockOffset.ToString(CultureInfo.InvariantCulture) },
        };
    }

    private static bool Answers(Json address)
    {
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { Timeout = TimeSpan.FromSeconds(2) };
        try
        {
            using HttpResponseMessage answer = client.GetAsync($"http://{address.TextOf("contentHost")}/ssd/appVersionPL.json")
                .GetAwaiter().GetResult();
            return answer.IsSuccessStatusCode;
        }
        catch (Exception gone) when (gone is HttpRequestException or TaskCanceledException or UriFormatException)
        {
            return false;
        }
    }

    private bool WriteNote(Json address)
    {
        try
        {
            File.WriteAllText(note, address.Write());
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private void DeleteNote()
    {
        try
        {
            File.Delete(note);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Somebody is reading it just now. It says nothing without the hold.
        }
    }

    /// <summary>Where the world runs, or ran when it was last noted.</summary>
    private Json? ReadNote()
    {
        try
        {
            return File.Exists(note) && Json.TryParse(File.ReadAllText(note), out Json? address) ? address : null;
        }
        catch (IOException)
        {
            // It is being written just now.
            return null;
        }
    }
}
