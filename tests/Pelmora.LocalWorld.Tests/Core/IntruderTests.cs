using System.Net;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Who else is on the player's machine: web pages and other users.</summary>
public class IntruderTests
{
    /// <summary>Until they have the world's own signature, they sign with the key of that page.</summary>
    [Theory]
    [InlineData("key", "key", "7 key")]
    [InlineData("key", "guess", null)]
    [InlineData("", "", null)]
    public void Players_who_come_from_a_networks_page_are_known_by_its_key(string key, string signedWith, string? token)
    {
        const string Data = """{"command":"get_signature"}""";
        string hash = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes($"{Data}_{signedWith}_salt")));
        var letter = new JsonObject
        {
            ["data"] = Data, ["hash"] = hash, ["queryvars"] = new JsonObject { ["viewer_id"] = 7, ["auth_key"] = key },
        };
        Assert.Equal(token, new Envelope("salt", [1]).Open(letter.ToJsonString(), out _)?.Token);
    }

    [Theory]
    [InlineData("Origin", "https://example.org")]
    [InlineData("Host", "example.org")]
    [InlineData("Sec-Fetch-Site", "cross-site")]
    public async Task Web_pages_stay_outside(string header, string value)
    {
        await using TestWorld test = await TestWorld.Start();
        CancellationToken end = TestContext.Current.CancellationToken;
        using var web = new HttpClient { DefaultRequestHeaders = { { header, value } } };
        HttpResponseMessage answer = await web.GetAsync($"http://127.0.0.1:{test.Server.ContentPort}/ssd/appVersionPL.json", end);
        Assert.Equal(HttpStatusCode.Forbidden, answer.StatusCode);

        using var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader(header, value);
        await Assert.ThrowsAsync<WebSocketException>(
            () => socket.ConnectAsync(new Uri($"ws://127.0.0.1:{test.Server.Ports[0].Data}"), end));
    }

    [Fact]
    public async Task Accounts_are_for_their_owner_alone()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await test.StopAndChange(static accounts => Assert.All([accounts, .. Directory.GetFiles(accounts)], static path =>
            Assert.True(
                OperatingSystem.IsWindows() || (File.GetUnixFileMode(path) & (UnixFileMode.GroupRead | UnixFileMode.OtherRead)) == 0)));
    }

    [Fact]
    public async Task Made_up_names_fill_no_disk_and_leave_the_real_ones_alone()
    {
        await using TestWorld test = await TestWorld.Start();
        const string Folder = "/ssd/VK/Pelmora/Furniture/Vase/";
        int drawn = 0;
        while (drawn < 1200 && (await test.Ask($"{Folder}Vase{5000 + drawn}.xml")).IsSuccessStatusCode)
        {
            drawn++;
        }

        Assert.InRange(drawn, 100, 1199);
        Assert.True((await test.Ask(Folder + "Vase1.xml")).IsSuccessStatusCode);
        await using (Client ann = await test.SignIn("ann"))
        {
            test.Change(ann, account => Belongings.GiveFurniture(account, "Vase", "Vase9001"));
            Assert.True((await test.Ask(Folder + "Vase9001.xml")).IsSuccessStatusCode);
            Assert.False((await test.Ask(Folder + "Vase9002.xml")).IsSuccessStatusCode);
        }

        await test.StopAndChange(accounts =>
            Assert.InRange(Directory.GetFiles(Path.Combine(accounts, "..", "content"), "Vase*", SearchOption.AllDirectories).Length,
                1, drawn / 2));
    }

    /// <summary>A newcomer comes in before a crowd that somebody has sent ahead.</summary>
    [Fact]
    public void Sign_ins_without_end_fill_no_disk_and_keep_nobody_out()
    {
        var schedule = new Schedule(pace: 0);
        var newcomers = new Newcomers(schedule);
        List<string> entered = [];
        for (int i = 0; i < 42; i++)
        {
            Come("made up " + i);
        }

        Assert.Equal(30, entered.Count);
        Come("ann");
        schedule.Take()!();
        Assert.Equal((31, "ann"), (entered.Count, entered[^1]));
        while (schedule.Take() is { } next)
        {
            next();
        }

        Assert.Equal(43, entered.Distinct().Count());

        void Come(string name) => newcomers.Add(() =>
        {
            entered.Add(name);
            return true;
        });
    }

    [Fact]
    public async Task A_crowd_that_does_not_say_who_it_is_keeps_nobody_out()
    {
        await using TestWorld test = await TestWorld.Start();
        CancellationToken end = TestContext.Current.CancellationToken;
        var crowd = new List<ClientWebSocket>();
        for (int i = 0; i < 70; i++)
        {
            var socket = new ClientWebSocket();
            crowd.Add(socket);
            await socket.ConnectAsync(new Uri($"ws://127.0.0.1:{test.Server.Ports[0].Data}"), end);
        }

        await using Client ann = await test.SignIn("ann");
        await ann.GoHome();
        Task<WebSocketReceiveResult> heard = crowd[0].ReceiveAsync(new ArraySegment<byte>(new byte[9]), end);
        await Assert.ThrowsAsync<WebSocketException>(() => heard.WaitAsync(TimeSpan.FromMinutes(1), end));
        await crowd[^1].SendAsync("{}"u8.ToArray(), WebSocketMessageType.Text, true, end);
        crowd.ForEach(socket => socket.Dispose());
    }

    [Fact]
    public async Task Nothing_long_is_taken_before_the_world_knows_who_speaks()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        JsonNode room = ann.Part("interiorUnity")["0"]!;
        room["Furniture"] = new JsonObject();
        string save = $$"""{"command":"saveRoom","roomNumber":"0","interior":{{room.ToJsonString()}}}""";
        await using Client again = await ann.Return(test.Server, isSilent: true);
        foreach (bool isKnown in new[] { false, true })
        {
            await again.SendData(save);
            await again.AskData("""{"command":"updateBalance"}""", "updateBalance");
            Assert.Equal(isKnown, test.Saved(ann)["interiorUnity"]!["0"]!["Furniture"]!.AsObject().Count == 0);
        }
    }

    /// <summary>Small things are free, however many they are.</summary>
    [Fact]
    public void Whoever_makes_much_work_at_once_has_to_wait()
    {
        var allowance = new Allowance();
        Assert.Equal([0, 0], new[] { 30 << 20, 30 << 20 }.Select(written => allowance.Spend(500, written)));
        Assert.InRange(allowance.Spend(2 << 20, 0), 3000, 4000);
        Assert.Equal(0, allowance.Spend(500, 100 << 10));
        Assert.InRange(allowance.Spend(0, 1L << 30), 1000, 5000);
    }

    [Fact]
    public async Task Who_never_reads_loses_the_connection_before_the_memory_is_full()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client eve = await test.SignIn("eve");
        await Assert.ThrowsAnyAsync<WebSocketException>(async () =>
        {
            for (int asked = 0; asked < 100_000; asked++)
            {
                await eve.SendData("""{"command":"init"}""");
            }
        });
        await (await test.SignIn("eve")).DisposeAsync();
    }

    [Theory]
    [InlineData(200_000)]
    [InlineData(3_000_000)]
    public async Task Long_texts_are_not_read_to_their_end(int length)
    {
        string text = string.Concat(Enumerable.Repeat("ab ", length / 3));
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Equal(119, Names.TidyLines(text, 120, 4).Length);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000);

        await using TestWorld test = await TestWorld.Start();
        await using Client eve = await test.SignIn("eve");
        await eve.GoHome();
        await eve.Send($$"""{"command":"saveStatus","status":"{{text}}"}""");
        await eve.Ask("""{"command":"saveStatus","status":"short"}""", "successfulSavedStatus");
    }
}
