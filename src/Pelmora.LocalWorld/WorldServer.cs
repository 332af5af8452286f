using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;

namespace Pelmora.LocalWorld;

/// <summary>
/// The world that the game brings along: content over HTTP, and a data and a multiplayer socket for each sign-in network, all on
/// this machine only.
/// </summary>
public sealed class WorldServer : IAsyncDisposable
{
    private readonly WebApplication app;
    private readonly CancellationTokenSource stop = new();
    private readonly Task drawing;
    private readonly Task living;

    private WorldServer(
        WebApplication app, World world, Envelope envelope, string salt, Func<(int Content, List<NetworkPorts> Networks)> ports,
        ContentStore? drawAhead)
    {
        this.app = app;
        World = world;
        Envelope = envelope;
        Salt = salt;
        (ContentPort, List<NetworkPorts> networks) = ports();
        Ports = networks;
        living = Live(world);
        drawing = drawAhead is null ? Task.CompletedTask : Task.Run(() => drawAhead.DrawAhead(stop.Token));
    }

    public int ContentPort { get; }

    /// <summary>By how many seconds the world's clock is ahead of the real one.</summary>
    public long ClockOffset => World.ClockOffset;

    public IReadOnlyList<NetworkPorts> Ports { get; }

    /// <summary>What clients of this world sign their messages with.</summary>
    public string Salt { get; }

    /// <summary>For the stage, which sets the scene from inside.</summary>
    internal World World { get; }

    /// <summary>For whoever comes in without a port.</summary>
    internal Envelope Envelope { get; }

    /// <summary>
    /// The people who live here, as a sign-in network lists friends: a JSON array of "id", "first_name" and "last_name". Those who play
    /// on this machine come first, so that they can visit each other.
    /// </summary>
    public static string Friends(LocalWorldSettings settings) =>
        Json.Write(Neighbourhood.Friends(AccountStore.Nicknames(settings.AccountsFolder)));

    /// <summary>
    /// Starts the world. Throws an <see cref="IOException"/> when a port can't be had, for instance because another one has it.
    /// </summary>
    public static async Task<WorldServer> Start(LocalWorldSettings settings)
    {
        string salt = settings.TakeSalt();
        var envelope = new Envelope(salt, Secrets.Take(settings.DataFolder, "signature.key"));
        string storeKey = settings.TakeStoreKey();
        var store = new ContentStore(settings.ContentFolder ?? Path.Combine(settings.DataFolder, "content"), settings.Log);
        var content = new ContentServer(store, settings.Log);
        var opened = new TaskCompletionSource<World>();

        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        ListenOptions? contentDoor = null;
        var doors = new List<(NetworkPorts Network, ListenOptions Data, ListenOptions Multiplayer)>();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = 64 << 10;
            contentDoor = Listen(kestrel, settings.ContentPort, null);
            foreach (NetworkPorts network in settings.Ports)
            {
                doors.Add((network, Listen(kestrel, network.Data, new Door(network.Network, false)),
                    Listen(kestrel, network.Multiplayer, new Door(network.Network, true))));
            }
        });
        WebApplication app = builder.Build();
        app.UseWebSockets();
        app.Run(async context =>
        {
            if (IsFromWebPage(context.Request))
            {
                context.Response.StatusCode = StatusCodes.Status403Forbidden;
            }
            else if (context.Features.Get<Door>() is not { } door)
            {
                await (HttpMethods.IsPost(context.Request.Method) && context.Request.Path == Payments.Address
                    ? new Payments(await opened.Task, envelope, storeKey).Serve(context)
                    : content.Serve(context, ShopSeason.At((await opened.Task).Now)));
            }
            else if (context.WebSockets.IsWebSocketRequest)
            {
                using System.Net.WebSockets.WebSocket socket = await context.WebSockets.AcceptWebSocketAsync();
                await new Connection(await opened.Task, envelope, socket, door.Network, door.IsMultiplayer).Run(context.RequestAborted);
            }
            else
            {
                context.Response.StatusCode = StatusCodes.Status400BadRequest;
            }
        });

        World world;
        try
        {
            // The accounts are read only by the world that has the ports: two at a time would overwrite each other's.
            await app.StartAsync();
            world = new World(settings, new AccountStore(settings.AccountsFolder, settings.Log)) { MakeRoom = store.GiveUpAll };
            store.IsOwned = world.Owns;
            opened.SetResult(world);
        }
        catch (Exception failure)
        {
            await app.DisposeAsync();

            // Some systems keep whole ranges of ports for themselves, and refuse them in another way than one that is taken.
            if (failure is SocketException)
            {
                throw new IOException(failure.Message, failure);
            }

            throw;
        }

        return new WorldServer(app, world, envelope, salt, () => (contentDoor!.IPEndPoint!.Port,
            [.. doors.Select(d => new NetworkPorts(d.Network.Network, d.Data.IPEndPoint!.Port, d.Multiplayer.IPEndPoint!.Port))]),
            settings.DrawAhead ? store : null);
    }

    public async ValueTask DisposeAsync()
    {
        await stop.CancelAsync();
        World.Run(() => World.Players.ToList().ForEach(static player => player.HasHeard()));
        await app.StopAsync(new CancellationToken(canceled: true));
        await app.DisposeAsync();
        try
        {
            await Task.WhenAll(drawing, living);
        }
        catch (OperationCanceledException)
        {
            // Stopped in the middle of drawing ahead.
        }

        stop.Dispose();
    }

    /// <summary>Lets time pass in the world.</summary>
    private async Task Live(World world)
    {
        using var clock = new PeriodicTimer(TimeSpan.FromMilliseconds(100));
        while (await clock.WaitForNextTickAsync(stop.Token))
        {
            try
            {
                world.Tick();
            }
            catch (Exception failure)
            {
                // Without its clock, the world would stand still for the rest of the run.
                world.Log($"error in the world's clock: {failure}");
            }
        }
    }

    /// <summary>
    /// Any page in the player's browser can reach this machine's ports. The browser tells when a page asks, and a page whose own name was
    /// bent to this machine still carries that name.
    /// </summary>
    private static bool IsFromWebPage(HttpRequest request) =>
        request.Headers.Origin.Count > 0
        || request.Headers["Sec-Fetch-Site"].ToString() is "cross-site" or "same-site"
        || request.Host.Host.ToLowerInvariant() is not ("127.0.0.1" or "localhost");

    private static ListenOptions Listen(KestrelServerOptions kestrel, int port, Door? door)
    {
        ListenOptions? options = null;
        kestrel.Listen(IPAddress.Loopback, port, listen =>
        {
            options = listen;
            if (door is not null)
            {
                listen.Use(next => connection =>
                {
                    connection.Features.Set(door);
                    return next(connection);
                });
            }
        });
        return options!;
    }

    /// <summary>Tells by which port somebody came in.</summary>
    private sealed record Door(string Network, bool IsMultiplayer);
}
