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
    private static readonly TimeSpan betweenLooks = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan longestStart = TimeSpan.FromMinutes(1);

    private readonly CancellationTokenSource end = new();
    private readonly string note;
    private readonly Task following = Task.CompletedTask;
    private WorldServer? own;

    // Held by whoever runs the world: two at a time would overwrite each other's accounts.
    private FileStream? hold;

    private WorldHost(LocalWorldSettings settings, GameSettings game)
    {
        note = Path.Combine(settings.DataFolder, "running.json");
        if (Join() is { } running)
        {
            Game = game.With(running);
            following = Task.Run(() => Follow(settings, running));
        }
        else
        {
            own = Start(settings);
            Json address = AddressOf(own);
            File.WriteAllText(note, address.Write());
            Game = game.With(address);
        }

        Game = Game with { Salt = settings.TakeSalt(), StoreKey = settings.TakeStoreKey(), Friends = () => Json.Parse(WorldServer.Friends(settings)) };
    }

    /// <summary>The settings with which a game plays in this world.</summary>
    public GameSettings Game { get; }

    /// <summary>The world itself, while it is this game that runs it.</summary>
    public WorldServer? Own => own;

    public static WorldHost Open(LocalWorldSettings settings, GameSettings game) => new(settings, game);

    public void Dispose()
    {
        end.Cancel();
        following.GetAwaiter().GetResult();
        if (own is not null)
        {
            File.Delete(note);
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
        for (var waited = Stopwatch.StartNew(); waited.Elapsed < longestStart; Thread.Sleep(100))
        {
            if (TakeHold())
            {
                File.Delete(note);
                return null;
            }

            // A game that was started a moment ago may not have opened its doors yet.
            if (ReadNote() is { } running && Answers(running))
            {
                return running;
            }

            // A disk that takes nothing refuses the hold too, but waiting won't help there.
            File.Create($"{note}.{Path.GetRandomFileName()}", 1, FileOptions.DeleteOnClose).Dispose();
        }

        throw new IOException("another game keeps the world's folder and doesn't answer");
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

    /// <summary>Starts the world anew, at the same address, once the game that ran it has ended.</summary>
    private async Task Follow(LocalWorldSettings settings, Json running)
    {
        LocalWorldSettings same = settings with
        {
            ContentPort = int.Parse(running.TextOf("contentHost").Split(':')[^1], CultureInfo.InvariantCulture),
            Ports = [.. running["ports"].Names.Select(name => new NetworkPorts(
                name, running["ports"][name].IntOf("data"), running["ports"][name].IntOf("multiplayer")))],
        };
        while (own is null && !end.IsCancellationRequested)
        {
            await Task.WhenAny(Task.Delay(betweenLooks, end.Token));
            if (!end.IsCancellationRequested && TakeHold())
            {
                try
                {
                    own = await WorldServer.Start(same);
                    await File.WriteAllTextAsync(note, running.Write());
                }
                catch (IOException)
                {
                    // Somebody else has taken the ports meanwhile.
                    hold?.Dispose();
                }
            }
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
        };
    }

    private static bool Answers(Json address)
    {
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { Timeout = TimeSpan.FromSeconds(2) };
        try
        {
            using HttpResponseMessage answer = client.GetAsync($"http://{address.TextOf("contentHost")}/ssd/appVersionPL.json").GetAwaiter().GetResult();
            return answer.IsSuccessStatusCode;
        }
        catch (Exception gone) when (gone is HttpRequestException or TaskCanceledException or UriFormatException)
        {
            return false;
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
