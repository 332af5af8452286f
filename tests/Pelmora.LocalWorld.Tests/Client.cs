using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>A player at the far end of plain sockets, who knows nothing but the protocol.</summary>
internal sealed class Client : IAsyncDisposable
{
    /// <summary>Only a test that fails waits so long. The neighbours take up to ten seconds even on an idle machine.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    private readonly WorldServer world;
    private readonly ClientWebSocket data = new();
    private readonly ClientWebSocket multiplayer = new();
    private JsonObject sender;

    private Client(WorldServer world, string token)
    {
        this.world = world;
        sender = new JsonObject { ["access_token_verification"] = token };
    }

    public string Id { get; private set; } = "";

    public string Signature { get; set; } = "";

    public JsonObject State { get; private set; } = [];

    /// <summary>Connects and goes through the handshake up to the state, or up to the first start of somebody new.</summary>
    public static async Task<Client> SignIn(WorldServer world, string token, string network = "vk")
    {
        var client = new Client(world, token);
        await client.Connect(network);
        JsonObject signed = await client.AskData("""{"command":"get_signature"}""", "successfully_get_signature");
        client.Id = Text(signed, "logged_user_id");
        client.Signature = Text(signed, "sig_server_generated");
        client.sender = new JsonObject { ["logged_user_id"] = client.Id, ["sig_server_generated"] = client.Signature };
        await client.AskData("""{"command":"getTime"}""", "successfullGetTime");
        await client.AskData("""{"command":"getPlayingUsers","items":[]}""", "successfullGetPlayingUsers");
        await client.Init();
        return client;
    }

    /// <summary>
    /// Comes back after a loss as the game does: with the old signature, without a new sign-in, and with something short at first.
    /// </summary>
    public async Task<Client> Return(WorldServer again, string network = "vk", bool isSilent = false)
    {
        var client = new Client(again, "") { Id = Id, Signature = Signature, sender = (JsonObject)sender.DeepClone() };
        await client.Connect(network);
        if (!isSilent)
        {
            await client.SendData("""{"command":"updateBalance"}""");
        }

        return client;
    }

    public async Task Init()
    {
        await SendData("""{"command":"init"}""");
        JsonObject answer = await HearData("initialization", "firstStart");
        State = answer["initializationData"] as JsonObject ?? [];
    }

    /// <summary>A part of the state that travels as text.</summary>
    public JsonNode Part(string key) => JsonNode.Parse(Text(State, key))!;

    public Task<JsonObject> GoHome() => Visit(this);

    public Task<JsonObject> Visit(Client host) =>
        Ask($$"""{"command":"connectToRoom","room":"{{host.Id}}"}""", "successfullyConnectedToRoom");

    /// <summary>The message that buys "Kind/Category/Name". Festivals' currency is paid by "buyEvents".</summary>
    public static string Order(string goods, int count = 1, string extra = "{}", string command = "buy")
    {
        string[] words = [.. goods.Split('/'), "", ""];
        return $$"""
            {"command":"{{command}}","typeOfPurchase":"{{words[0]}}","categoryOfPurchase":"{{words[1]}}",
             "nameOfPurchase":"{{words[2]}}","count":{{count}},"addit":{{extra}}}
            """;
    }

    /// <summary>Buys something that must be sold; a refusal has no answer.</summary>
    public Task<JsonObject> Buy(string goods, string extra = "{}") => AskData(Order(goods, extra: extra), "successfulPurchase");

    /// <summary>Tries to buy something and tells what the player has afterwards.</summary>
    public async Task<(string GoldCoins, string Diamonds)> BuyInVain(string goods, int count = 1, string extra = "{}")
    {
        await SendData(Order(goods, count, extra));
        JsonObject next = await AskData("""{"command":"updateBalance"}""", "updateBalance");
        return (Text(next, "goldCoins"), Text(next, "diamonds"));
    }

    /// <summary>Pretends to be somebody else from now on.</summary>
    public void Claim(string id) => sender = new JsonObject { ["logged_user_id"] = id, ["sig_server_generated"] = Signature };

    public Task SendData(string message) => Send(data, message);

    public Task Send(string message) => Send(multiplayer, message);

    public Task SendRaw(string text) => multiplayer.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Binary, true, default);

    public async Task<JsonObject> AskData(string message, string reply)
    {
        await SendData(message);
        return await HearData(reply);
    }

    public async Task<JsonObject> Ask(string message, string reply)
    {
        await Send(message);
        return await Hear(reply);
    }

    /// <summary>The next message with one of these commands; what comes before it is passed over.</summary>
    public Task<JsonObject> Hear(params string[] commands) => Hear(multiplayer, commands);

    public Task<JsonObject> HearData(params string[] commands) => Hear(data, commands);

    /// <summary>Ends the game in order. A line that is lost says nothing.</summary>
    public async Task Close()
    {
        await data.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default);
        await multiplayer.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default);
    }

    public ValueTask DisposeAsync()
    {
        data.Abort();
        multiplayer.Abort();
        data.Dispose();
        multiplayer.Dispose();
        return ValueTask.CompletedTask;
    }

    public static string Text(JsonNode? owner, string name) => owner?[name]?.ToString() ?? "";

    private async Task Connect(string network)
    {
        NetworkPorts ports = world.Ports.Single(p => p.Network == network);
        await data.ConnectAsync(new Uri($"ws://127.0.0.1:{ports.Data}"), default);
        await multiplayer.ConnectAsync(new Uri($"ws://127.0.0.1:{ports.Multiplayer}"), default);
    }

    private async Task<JsonObject> Hear(ClientWebSocket socket, string[] commands)
    {
        using var timeout = new CancellationTokenSource(patience);
        while (true)
        {
            var text = new MemoryStream();
            byte[] buffer = new byte[64 << 10];
            ValueWebSocketReceiveResult part;
            do
            {
                try
                {
                    part = await socket.ReceiveAsync(buffer.AsMemory(), timeout.Token);
                }
                catch (OperationCanceledException)
                {
                    Assert.Fail("no answer " + string.Join(" or ", commands));
                    throw;
                }

                text.Write(buffer, 0, part.Count);
            }
            while (!part.EndOfMessage);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                Assert.Fail("closed instead of " + string.Join(" or ", commands));
            }

            // When something was told is never the same.
            var message = (JsonObject)JsonNode.Parse(text.ToArray())!;
            message.Remove("moment");
            if (socket == multiplayer)
            {
                // Whoever reads a name in the news of somebody else must not find their own there.
                string about = Text(message, "userID") + Text(message, "id");
                string name = Text(message, "nickname");
                Assert.False(about != Id && name.Length > 0 && name == Text(State, "nickname"),
                    $"\"{Text(message, "command")}\" tells {name} of themselves as of somebody else");
            }

            if (commands.Contains(Text(message, "command")))
            {
                return message;
            }
        }
    }

    private Task Send(ClientWebSocket socket, string message)
    {
        string hash = Signature.Length == 0 ? "none"
            : Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes($"{message}_{Signature}_{world.Salt}")));
        var envelope = new JsonObject { ["data"] = message, ["hash"] = hash, ["queryvars"] = sender.DeepClone() };
        return socket.SendAsync(Encoding.UTF8.GetBytes(envelope.ToJsonString()), WebSocketMessageType.Binary, true, default);
    }
}
