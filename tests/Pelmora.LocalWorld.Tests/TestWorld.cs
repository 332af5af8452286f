using System.Buffers;
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>
/// A world in a folder of its own, which can be stopped and started again. A test fails with an error in its log, with a refused command
/// that has changed an account all the same, and with a world that remembers a player who has left.
/// </summary>
internal sealed partial class TestWorld : IAsyncDisposable
{
    private static readonly HttpClient web = new();

    /// <summary>No festival is on and midnight is far, whenever the tests run.</summary>
    private static readonly DateTimeOffset plainDay = new(2022, 9, 14, 9, 0, 0, TimeSpan.Zero);

    private static readonly string[] notes = ["savedAt", "writtenAt", "hasCounted", "over"];

    /// <summary>The last refusal of the command that this thread runs.</summary>
    [ThreadStatic]
    private static string? refused;

    private string folder = TestFolder.Create("pelmora-world");
    private readonly CheckedLog log = new();
    private readonly Clock clock = new();
    private readonly ConcurrentQueue<string> unsaved = [];
    private readonly ConcurrentQueue<string> leftovers = [];
    private readonly Dictionary<Account, byte[]> lastSaved = [];
    private readonly List<Client> company = [];

    public WorldServer Server { get; private set; } = null!;

    public World World => Server.World;

    public ConcurrentQueue<string> Log => log.Lines;

    public static async Task<TestWorld> Start(Func<LocalWorldSettings, LocalWorldSettings>? change = null)
    {
        var test = new TestWorld();
        await test.StartAgain(change);
        return test;
    }

    public async Task StartAgain(Func<LocalWorldSettings, LocalWorldSettings>? change = null)
    {
        await Stop();
        LocalWorldSettings settings = new LocalWorldSettings
        {
            DataFolder = folder,
            Date = plainDay,
            Time = clock,
            Neighbours = false,
            DrawAhead = false,
            CharacterCreation = false,
            Log = Note,
        }.OnFreePorts();
        Server = await WorldServer.Start(change is null ? settings : change(settings));
        World world = World;

        // In a crowd all are alike.
        world.Saved = () =>
        {
            Account[] accounts = [.. world.Accounts.All.Take(15)];
            CheckSaved(accounts, account => account.Saved);
            CheckRefused(accounts);
        };
    }

    /// <summary>
    /// Kills the world and lets another one carry it on, by the same clock. What lies on the disk at that moment is all that the next one
    /// finds.
    /// </summary>
    public async Task PassOn(Func<LocalWorldSettings, LocalWorldSettings>? change = null)
    {
        long clock = Server.ClockOffset;
        LocalWorldSettings Same(LocalWorldSettings settings) => (change?.Invoke(settings) ?? settings) with { ClockOffset = clock };
        string left = TestFolder.Create("pelmora-world");
        string old = folder;
        WorldServer dead = Server;
        dead.World.Run(() =>
        {
            foreach (string file in Directory.GetFiles(old, "*", SearchOption.AllDirectories))
            {
                string place = Path.Combine(left, Path.GetRelativePath(old, file));
                Directory.CreateDirectory(Path.GetDirectoryName(place)!);
                File.Copy(file, place);
            }
        });
        Server = null!;
        folder = left;
        await StartAgain(Same);
        await dead.DisposeAsync();
        Directory.Delete(old, true);
    }

    public Task<Client> SignIn(string token, string network = "vk") => Client.SignIn(Server, token, network);

    /// <summary>Ann is at home, and Bob is her guest. They stay as long as the world does.</summary>
    public async Task<(Client Ann, Client Bob)> Meet()
    {
        Client ann = await SignIn("ann");
        Client bob = await SignIn("bob");
        company.AddRange([ann, bob]);
        await ann.GoHome();
        await bob.Visit(ann);
        return (ann, bob);
    }

    /// <summary>Waits for what the world only hears of, such as the end of a line.</summary>
    public async Task Until(Func<bool> holds)
    {
        for (int i = 0; i < 500 && !World.Run(holds); i++)
        {
            await Task.Delay(10);
        }
    }

    /// <summary>How it is when so many seconds have gone by for the world's schedule.</summary>
    public Task<T> Later<T>(double seconds, Func<T> look)
    {
        var later = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        World.Run(() => World.Schedule.After(seconds, () => later.SetResult(look())));
        return later.Task;
    }

    /// <summary>Plays a step of a <see cref="Tale"/>, and waits until it is done.</summary>
    /// <param name="message">What was sent for it before, if it is to come again in the same words.</param>
    /// <returns>What was sent.</returns>
    public async Task<string> Do(string step, Client ann, Client bob, string? message = null)
    {
        string[] words = step.Split(' ');
        (Client actor, words) = words[0] == "bob" ? (bob, words[1..]) : (ann, words);
        message ??= Tale.Message(words, Saved(actor), ann.Id, bob.Id).ToJsonString();

        // The second question is answered when the first command is done.
        if (Tale.IsSeenByOthers(words[0]))
        {
            await actor.Send(message);
            await actor.Ask("""{"command":"updateSubscriptions"}""", "updateSubscriptions");
        }
        else
        {
            await actor.SendData(message);
            await actor.AskData("""{"command":"updateTime"}""", "updateClientTime");
        }

        return message;
    }

    /// <summary>Puts the clock forward. What the world's schedule has put off takes its real time all the same.</summary>
    public void Pass(int seconds) => clock.Ahead += TimeSpan.FromSeconds(seconds);

    public void Change(Client player, Action<Account> change) => World.Run(() => change(World.Accounts.Find(player.Id)!));

    /// <summary>Ann and Bob do what the steps of a <see cref="Tale"/> say, without the way over the line.</summary>
    public void Play(Client ann, Client bob, params string[] steps)
    {
        foreach (string[] words in steps.Select(step => step.Split(' ')))
        {
            (Client actor, string[] deed) = words[0] == "bob" ? (bob, words[1..]) : (ann, words);
            World.Run(() =>
            {
                Player from = World.Find(actor.Id)!;
                if (!Tale.Arrange(words[0], World.Accounts.Find(ann.Id)!, World.Accounts.Find(bob.Id)!))
                {
                    World.Answer(from, Tale.IsSeenByOthers(deed[0]), Tale.Message(deed, from.Account.State, ann.Id, bob.Id));
                }
            });
        }
    }

    /// <summary>The commands that a player is told meanwhile.</summary>
    public string Overhear(Client player, Action deed) => World.Run(() =>
    {
        var heard = new List<string>();
        Player listener = World.Find(player.Id)!;
        (IListener? data, IListener? multiplayer) = (listener.Data, listener.Multiplayer);
        listener.Data = listener.Multiplayer = new Ear(message => heard.Add(message.Text("command")));
        deed();
        (listener.Data, listener.Multiplayer) = (data, multiplayer);
        return string.Join(' ', heard);
    });

    /// <summary>An account as it lies on the disk: all that a kill at this moment would leave of it.</summary>
    public JsonNode Saved(Client player) => JsonNode.Parse(File.ReadAllText(FileOf(player.Id)))!["state"]!;

    public string FileOf(Client player) => FileOf(player.Id);

    /// <summary>Changes the folder of the accounts while no world runs.</summary>
    public async Task StopAndChange(Action<string> change)
    {
        await Server.DisposeAsync();
        change(Path.Combine(folder, "accounts"));
        Server = null!;
        await StartAgain();
    }

    /// <summary>Asks the content server for an address exactly as it is written.</summary>
    public Task<HttpResponseMessage> Ask(string address) => web.GetAsync(Address(address));

    public Task<string> Get(string address) => web.GetStringAsync(Address(address));

    /// <summary>What this machine's store hands out for a purchase.</summary>
    public string Token(Client buyer, string product, string number)
    {
        byte[] key = Encoding.UTF8.GetBytes(new LocalWorldSettings { DataFolder = folder }.TakeStoreKey());
        return $"{number}.{Convert.ToHexStringLower(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes($"{number} {buyer.Id} {product}")))}";
    }

    /// <summary>Where an account is written before it takes its place. A folder there makes the saving fail.</summary>
    public string DraftOf(Client player) => FileOf(player) + ".draft";

    public Task<HttpResponseMessage> Pay(Client buyer, string token, string product, string? salt = null) =>
        web.PostAsync(Address("/ssd/GP/Pelmora/payment.php"), new FormUrlEncodedContent(new Dictionary<string, string>
        {
            ["purchaseToken"] = token,
            ["productId"] = product,
            ["user_id"] = buyer.Id,
            ["platform"] = "gp",
            ["sig_server_generated"] = buyer.Signature,
            ["hash"] = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes($"gp_{buyer.Signature}_{salt ?? Server.Salt}"))),
        }));

    public async ValueTask DisposeAsync()
    {
        foreach (Client player in company)
        {
            await player.DisposeAsync();
        }

        await Stop();
        Directory.Delete(folder, recursive: true);
        log.Check();
    }

    private async Task Stop()
    {
        if (Server is { } server)
        {
            Server = null!;
            await server.DisposeAsync();

            // Under the world's lock, since the last connections may still be hanging up.
            server.World.Run(() => CheckSaved(server.World.Accounts.All, account => File.ReadAllBytes(FileOf(account.Id))));
            Assert.Empty(unsaved);
            await CheckForgotten(server.World);
            Assert.True(leftovers.IsEmpty, string.Join(Environment.NewLine, leftovers));
        }
    }

    /// <summary>How a command notes that it hasn't done what it was asked.</summary>
    [GeneratedRegex("^(refused (?!the address|a message|a payment|.* letters$)|nothing to sell|no price|not enough money)")]
    private static partial Regex Refusal { get; }

    private void Note(string line)
    {
        refused = Refusal.IsMatch(line) ? line : refused;
        log.Write(line);
    }

    /// <summary>
    /// When an account or a part of it was saved, how something was refused, for whoever asks again, and what has ended by itself.
    /// </summary>
    private static bool IsNote(string member) => notes.Any(member.StartsWith);

    /// <summary>A refused command has taken nothing, given nothing and left no half of anything.</summary>
    private void CheckRefused(Account[] accounts)
    {
        foreach (Account account in accounts)
        {
            if (refused is not null && lastSaved.TryGetValue(account, out byte[]? before) && !before.AsSpan().SequenceEqual(account.Saved)
                && Changes(before, account.Saved) is { Length: > 0 } left)
            {
                leftovers.Enqueue($"{refused}, but it left {string.Join(", ", left)}");
            }

            lastSaved[account] = account.Saved;
        }

        refused = null;
    }

    private async Task CheckForgotten(World world)
    {
        for (int i = 0; i < 250 && world.Run(() => world.Players.Any(player => player.Multiplayer is not Neighbour)); i++)
        {
            await Task.Delay(20);
        }

        foreach (string place in world.Run(() => Leftovers.Of(world)))
        {
            leftovers.Enqueue($"{place} still names a player who has left");
        }
    }

    /// <summary>
    /// What somebody has today is there tomorrow. A command that changes a part of an account which an earlier one has kept would lose the
    /// change. Accounts that can't be saved stay touched.
    /// </summary>
    private void CheckSaved(IEnumerable<Account> accounts, Func<Account, byte[]> saved)
    {
        foreach (Account account in accounts.Where(account => !account.IsTouched))
        {
            var now = new ArrayBufferWriter<byte>();
            using (Utf8JsonWriter writer = Json.Writer(now))
            {
                account.WriteTo(writer);
            }

            if (!now.WrittenSpan.SequenceEqual(saved(account)))
            {
                unsaved.Enqueue(string.Join(", ", Members(now.WrittenSpan).Except(Members(saved(account)))));
            }
        }

    }

    /// <summary>What an account has otherwise than before.</summary>
    public static string[] Changes(byte[] before, byte[] after) =>
        [.. Members(after).Except(Members(before)).Where(member => !IsNote(member))];

    private static IEnumerable<string> Members(ReadOnlySpan<byte> text) =>
        JsonNode.Parse(text)!.AsObject()
            .SelectMany(part => part.Value!.AsObject()).Select(member => $"{member.Key}: {member.Value?.ToJsonString()}");

    private string FileOf(string id) => Path.Combine(folder, "accounts", id + ".json");

    private Uri Address(string address) =>
        new($"http://127.0.0.1:{Server.ContentPort}{address}",
            new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true });

    private sealed class Clock : TimeProvider
    {
        public TimeSpan Ahead { get; set; }

        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Ahead;
    }

    /// <summary>Hears what a player is told, in place of a line.</summary>
    internal sealed class Ear(Action<JsonObject> hear) : IListener
    {
        public void Hear(JsonObject message) => hear(message);

        public void Close()
        {
        }
    }
}
