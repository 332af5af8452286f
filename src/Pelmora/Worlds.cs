using System.Globalization;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;

namespace Pelmora;

/// <summary>
/// The world of this machine's player. A second game joins the one that runs already: its ports are noted in its folder. When
/// somebody else has the usual ports, it takes free ones.
/// </summary>
internal sealed class Worlds : IDisposable
{
    private readonly LocalWorld.LocalWorld? own;
    private readonly string note;

    private Worlds(LocalWorldSettings settings, GameSettings game)
    {
        note = Path.Combine(settings.DataFolder, "running.json");
        if (ReadNote() is { } running)
        {
            Game = game.With(running);
        }
        else
        {
            own = Start(settings);
            Json address = AddressOf(own);
            File.WriteAllText(note, address.Write());
            Game = game.With(address);
        }

        Game = Game with { Salt = settings.TakeSalt(), Friends = Json.Parse(LocalWorld.LocalWorld.Friends) };
    }

    /// <summary>The settings with which a game plays in this world.</summary>
    public GameSettings Game { get; }

    public static Worlds Open(LocalWorldSettings settings, GameSettings game) => new(settings, game);

    public void Dispose()
    {
        if (own is not null)
        {
            File.Delete(note);
            own.DisposeAsync().AsTask().GetAwaiter().GetResult();
        }
    }

    private static LocalWorld.LocalWorld Start(LocalWorldSettings settings)
    {
        try
        {
            return LocalWorld.LocalWorld.Start(settings).GetAwaiter().GetResult();
        }
        catch (IOException)
        {
            return LocalWorld.LocalWorld.Start(settings.OnFreePorts()).GetAwaiter().GetResult();
        }
    }

    private static Json AddressOf(LocalWorld.LocalWorld world)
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

    /// <summary>Where the world already runs; null when the note is old or missing.</summary>
    private Json? ReadNote()
    {
        if (!File.Exists(note) || !Json.TryParse(File.ReadAllText(note), out Json? address))
        {
            return null;
        }

        using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(2) };
        try
        {
            using HttpResponseMessage answer = client.GetAsync($"http://{address.TextOf("contentHost")}/ssd/appVersionPL.json").GetAwaiter().GetResult();
            return answer.IsSuccessStatusCode ? address : null;
        }
        catch (Exception gone) when (gone is HttpRequestException or TaskCanceledException or UriFormatException)
        {
            return null;
        }
    }
}
