/*
 * Runs a local server that a game plays against in place of the world, and lets through only what
 * EveryServer knows. Files go from Serve through Fetch to the Thin for files, while WebSocket
 * messages go from Connect through Pass to the Thin for messages. Both ways feed the shared set of
 * names, which decides whether a file with an otherwise unknown name is handed out. The
 * constructor returns when the server is listening, and Game then holds the addresses to play
 * with. Disposing ends the open connections too.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using SkiaSharp;
using WebSocket = System.Net.WebSockets.WebSocket;

namespace Pelmora.Stage;

/// <summary>
/// Stands between a game and its world, and hands on only what every server has. It also sells half of the world's furniture, so the game
/// can't count on what the world happens to sell.
/// </summary>
internal sealed partial class PlainServer : IAsyncDisposable
{
    private const string FurnitureShop = "Shops/FurnitureShop.json";

    /// <summary>The interface's elements. Everywhere else the postcards are among them, which have a sheet of their own in the world.</summary>
    private const string Elements = "GUIElements/GUIElements";
    private const string Postcards = "Windows/PostcardsAtlas";

    private readonly GameSettings world;
    /// <summary>
    /// Requests go straight to the world's host, even where the system is set up to use a proxy.
    /// </summary>
    private readonly HttpClient web = new(new SocketsHttpHandler { UseProxy = false });
    private readonly WebApplication app;

    /// <summary>All names that the server has told: there are files for whatever it sells, owns or wears.</summary>
    private readonly ConcurrentDictionary<string, bool> named = new(StringComparer.Ordinal);
    /// <summary>
    /// The catalogues are fetched only when a file is asked for that isn't known yet. Requests that
    /// come together wait for the same task, so it happens once.
    /// </summary>
    private readonly Lazy<Task> catalogues;

    /// <param name="world">The settings with which a game plays in the world itself.</param>
    public PlainServer(GameSettings world)
    {
        this.world = world;
        // The results are dropped: what counts is that Fetch notes the names on its way. These
        // addresses are in the list of files themselves, so Fetch doesn't wait for the catalogues
        // here, which would be waiting for itself.
        catalogues = new(() => Task.WhenAll(EveryServer.Catalogues.Select(address => Fetch("/ssd/VK/Pelmora/" + address))));
        // Filled in by the Kestrel callback below, and of use only after the start.
        ListenOptions? content = null;
        var doors = new List<(string Network, ListenOptions Data, ListenOptions Multiplayer)>();
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            content = Listen();
            // Each network gets two doors of its own, because the port is all that later tells
            // Connect which connection of the world is meant.
            doors.AddRange(world.Ports.Keys.Select(network => (network, Listen(), Listen())));

            ListenOptions Listen()
            {
                ListenOptions? door = null;
                // Port 0 lets the system choose a free one, whose number stands in IPEndPoint once
                // the server has started. Kestrel calls the inner function at once, so the door is
                // set when Listen returns.
                kestrel.Listen(IPAddress.Loopback, 0, options => door = options);
                return door!;
            }
        });
        app = builder.Build();
        app.UseWebSockets();
        app.Run(context => context.WebSockets.IsWebSocketRequest ? Connect(context) : Serve(context));
        // Waits for the start, since the ports read below are still 0 before it.
        app.StartAsync().GetAwaiter().GetResult();
        // Only the content host and the ports are replaced; the other settings stay those of the
        // world.
        Game = world with
        {
            ContentHost = content!.IPEndPoint!.ToString(),
            Ports = doors.ToDictionary(
                door => door.Network, door => new ServerPorts(door.Data.IPEndPoint!.Port, door.Multiplayer.IPEndPoint!.Port)),
        };
    }

    /// <summary>The settings with which a game plays here.</summary>
    public GameSettings Game { get; }

    public async ValueTask DisposeAsync()
    {
        // With a token that is already cancelled, the stop doesn't wait for open connections to
        // end by themselves. The web client goes last, as requests under way may still use it.
        await app.StopAsync(new CancellationToken(canceled: true));
        await app.DisposeAsync();
        web.Dispose();
    }

    private async Task Serve(HttpContext context)
    {
        // The game's addresses contain doubled slashes, but the patterns and lists here expect
        // single ones: "//Stickers//Stickers.crn" becomes "/Stickers/Stickers.crn".
        string path = Slashes().Replace(context.Request.Path.Value!, "/");
        if (HttpMethods.IsPost(context.Request.Method))
        {
            // Posts are passed on and answered unchanged. The content type goes along so that the
            // world can read the form.
            using var form = new StreamContent(context.Request.Body);
            form.Headers.TryAddWithoutValidation("Content-Type", context.Request.ContentType);
            using HttpResponseMessage answer = await web.PostAsync($"http://{world.ContentHost}{path}", form);
            // Has to be set before the body is copied, because the status goes out with the first
            // bytes.
            context.Response.StatusCode = (int)answer.StatusCode;
            await answer.Content.CopyToAsync(context.Response.Body);
        }
        else if (await Fetch(path) is { } file)
        {
            await context.Response.Body.WriteAsync(file);
        }
        else
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
        }
    }

    /// <summary>
    /// Returns null, which Serve turns into 404, if EveryServer has no such file or the world's
    /// answer isn't a success.
    /// </summary>
    private async Task<byte[]?> Fetch(string path)
    {
        // What belongs to no network's folder, such as the version, isn't the world's own.
        string? address = NetworkFolder().Match(path) is { Success: true } folder ? path[folder.Length..] : null;
        if (address is not null && !EveryServer.HasFile(address, named.ContainsKey))
        {
            await catalogues.Value;
            // Asked a second time, because the catalogues may have brought the name in the
            // meantime.
            if (!EveryServer.HasFile(address, named.ContainsKey))
            {
                return null;
            }
        }

        using HttpResponseMessage answer = await web.GetAsync($"http://{world.ContentHost}{path}");
        byte[] file = await answer.Content.ReadAsByteArrayAsync();
        // The picture and its list are both rebuilt here, so they stay in step. It happens before
        // thinning, so the added postcards have to pass the filter of the elements' sheet too.
        if (address?.StartsWith(Elements + ".", StringComparison.Ordinal) == true)
        {
            file = await AddPostcards(path[..path.LastIndexOf('.')], isList: address.EndsWith(".xml", StringComparison.Ordinal));
        }

        return !answer.IsSuccessStatusCode ? null : address is null ? file : Thin(address, file);
    }

    /// <summary>
    /// Makes one sheet of two by putting the postcards below the elements. If the elements' picture
    /// is 1000 high, a postcard listed at y = 10 moves to 1010. The list therefore needs the
    /// picture as well, if only for its height.
    /// </summary>
    private async Task<byte[]> AddPostcards(string elements, bool isList)
    {
        string postcards = elements.Replace(Elements, Postcards, StringComparison.Ordinal);
        using SKBitmap above = SKBitmap.Decode(await Get(elements + ".crn"));
        if (isList)
        {
            XElement list = Read(await Get(elements + ".xml"));
            foreach (XElement postcard in Read(await Get(postcards + ".xml")).Elements())
            {
                // Has to come before Add, which puts a copy into the list, as the postcard still
                // belongs to its own one.
                postcard.SetAttributeValue("y", (int)postcard.Attribute("y")! + above.Height);
                list.Add(postcard);
            }

            return Encoding.UTF8.GetBytes(list.ToString());
        }

        using SKBitmap below = SKBitmap.Decode(await Get(postcards + ".crn"));
        using var both = new SKBitmap(Math.Max(above.Width, below.Width), above.Height + below.Height);
        using var canvas = new SKCanvas(both);
        canvas.DrawBitmap(above, 0, 0, SKSamplingOptions.Default);
        canvas.DrawBitmap(below, 0, above.Height, SKSamplingOptions.Default);
        // The answer is a PNG, although it is asked for under the ending .crn.
        return both.Encode(SKEncodedImageFormat.Png, 100).ToArray();

        Task<byte[]> Get(string file) => web.GetByteArrayAsync($"http://{world.ContentHost}{file}");
    }

    private static XElement Read(byte[] list) => XElement.Load(new MemoryStream(list));

    private byte[] Thin(string address, byte[] file)
    {
        if (address.EndsWith(".xml", StringComparison.Ordinal))
        {
            XElement list = Read(file);
            EveryServer.Thin(list, address);
            return Encoding.UTF8.GetBytes(list.ToString());
        }

        // Pictures and other files that are neither lists nor catalogues go through as they are.
        if (!address.EndsWith(".json", StringComparison.Ordinal) || address == "cacheControlCRN.json")
        {
            return file;
        }

        Json catalogue = Json.Parse(Encoding.UTF8.GetString(file));
        if (address.StartsWith("Localization/", StringComparison.Ordinal))
        {
            // Returns before Note, so words in translated texts don't count as names of goods.
            EveryServer.Thin(catalogue);
            return Encoding.UTF8.GetBytes(catalogue.Write());
        }

        if (address == FurnitureShop)
        {
            foreach (Json shelf in catalogue)
            {
                // Takes the first half, rounded down: a shelf of five loses two, and a shelf of
                // one keeps its piece. The names are copied before any is removed, and this comes
                // before Note, so the pieces taken out aren't noted from here.
                Array.ForEach([.. shelf.Names.Take(shelf.Count / 2)], name => shelf.Remove(name));
            }
        }

        string text = catalogue.Write();
        Note(text);
        return Encoding.UTF8.GetBytes(text);
    }

    private void Note(string text)
    {
        // Letters, digits and underscores make a word, so "Hat_12-a" gives "Hat_12" and "a". Keys
        // of the JSON are noted like values.
        foreach (ValueMatch word in Word().EnumerateMatches(text))
        {
            named.TryAdd(text.Substring(word.Index, word.Length), true);
        }
    }

    /// <summary>Joins a game's connection to the same one of the world, until either ends.</summary>
    private async Task Connect(HttpContext context)
    {
        int port = context.Connection.LocalPort;
        // First throws for a WebSocket that comes in at the content door, which belongs to no
        // network.
        string network = Game.Ports.First(ports => port == ports.Value.Data || port == ports.Value.Multiplayer).Key;
        bool isMultiplayer = port == Game.Ports[network].Multiplayer;
        using WebSocket game = await context.WebSockets.AcceptWebSocketAsync();
        using var server = new ClientWebSocket();
        try
        {
            int behind = isMultiplayer ? world.Ports[network].Multiplayer : world.Ports[network].Data;
            await server.ConnectAsync(new Uri($"ws://{world.ServerHost}:{behind}"), context.RequestAborted);
            // WhenAny hands back the direction that ended first, and the second await brings up
            // its exception for the catch below. Leaving the block then disposes both sockets,
            // which ends the other direction. Only what the world sends is thinned.
            await await Task.WhenAny(
                Pass(game, server, static text => text, context.RequestAborted),
                Pass(server, game, text => Thin(text, isMultiplayer), context.RequestAborted));
        }
        catch (Exception end) when (end is WebSocketException or OperationCanceledException or IOException)
        {
            // One side is gone, or the stage is cleared.
        }
    }

    /// <summary>
    /// Null tells Pass to drop the message. Names are noted after thinning, so only what the game
    /// gets to see counts.
    /// </summary>
    private string? Thin(string text, bool isMultiplayer)
    {
        Json message = Json.Parse(text);
        if (!EveryServer.Thin(message, isMultiplayer))
        {
            return null;
        }

        text = message.Write();
        Note(text);
        return text;
    }

    private static async Task Pass(WebSocket from, WebSocket to, Func<string, string?> change, CancellationToken stop)
    {
        using var message = new MemoryStream();
        byte[] buffer = new byte[64 << 10];
        while (await from.ReceiveAsync(buffer.AsMemory(), stop) is { MessageType: not WebSocketMessageType.Close } part)
        {
            // Long messages come in several parts. They are gathered and decoded as a whole, since
            // a part may end in the middle of a UTF-8 character.
            message.Write(buffer, 0, part.Count);
            if (part.EndOfMessage)
            {
                string text = Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
                message.SetLength(0);
                if (change(text) is { } changed)
                {
                    await to.SendAsync(Encoding.UTF8.GetBytes(changed), WebSocketMessageType.Text, true, stop);
                }
            }
        }

        // Reached when the sender closes, and tells the other side so.
        await to.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stop);
    }

    [GeneratedRegex("/{2,}")]
    private static partial Regex Slashes();

    /// <summary>
    /// What follows the match is the address that EveryServer knows: "/ssd/AB/Pelmora/Shops/X.json"
    /// leaves "Shops/X.json". Paths that go on with "payment" don't match, so Fetch hands them on
    /// unfiltered.
    /// </summary>
    [GeneratedRegex("^/ssd/[A-Z]+/Pelmora/(?!payment)")]
    private static partial Regex NetworkFolder();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
