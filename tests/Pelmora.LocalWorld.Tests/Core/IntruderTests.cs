using System.Net;
using System.Net.WebSockets;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Who else is on the player's machine: web pages and other users.</summary>
public class IntruderTests
{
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
        await test.StopAndChange(accounts =>
            Assert.InRange(Directory.GetFiles(Path.Combine(accounts, "..", "content"), "Vase*", SearchOption.AllDirectories).Length,
                1, drawn / 2));
    }

    [Fact]
    public async Task Sign_ins_without_end_fill_no_disk()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await Assert.ThrowsAnyAsync<Exception>(async () =>
        {
            for (int i = 0; i < 100; i++)
            {
                await (await test.SignIn("made up " + i)).DisposeAsync();
            }
        });
        Assert.InRange(test.World.Accounts.All.Count(), 10, 99);
        await (await test.SignIn("ann")).DisposeAsync();
    }
}
