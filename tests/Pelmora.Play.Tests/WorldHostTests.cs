/*
 * Opens real worlds in a temporary folder and checks how games that use the same folder find,
 * share and take over one world. Two files there matter: running.json, the note that tells where
 * the world is, and running.lock, which is held while a world runs. The tests spoil one or the
 * other, or close the first game, and then compare addresses or let Answers ask the world over
 * HTTP. Dispose removes the folder and then has the log checked for errors.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Pelmora.Client;
using Pelmora.LocalWorld;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class WorldHostTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-worlds-").FullName;
    private readonly CheckedLog log = new();

    /// <summary>
    /// Built anew at each use, with ports picked at that moment; only the folder and the log stay
    /// the same throughout a test.
    /// </summary>
    private LocalWorldSettings Settings =>
        new LocalWorldSettings { DataFolder = folder, Neighbours = false, DrawAhead = false, CharacterCreation = false, Log = log.Write }
            .OnFreePorts();

    public void Dispose()
    {
        Directory.Delete(folder, true);
        // This may throw, so it comes after the folder is gone.
        log.Check();
    }

    [Fact]
    public async Task Games_that_start_together_share_one_world()
    {
        // Open blocks its caller, so each call gets a task of its own; otherwise the games would
        // start one after another.
        WorldHost[] games =
            await Task.WhenAll(Enumerable.Range(0, 3).Select(_ => Task.Run(() => WorldHost.Open(Settings, new GameSettings()))));
        Assert.Single(games.Select(game => game.Game.ContentHost).Distinct());
        foreach (WorldHost game in games)
        {
            game.Dispose();
        }
    }

    [Fact]
    public void The_note_of_a_killed_game_does_not_lead_into_another_world()
    {
        using WorldHost other = WorldHost.Open(Settings with { DataFolder = Path.Combine(folder, "other") }, new GameSettings());
        // The other world is still running, so the copied note leads to an address that does
        // answer.
        File.Copy(Path.Combine(folder, "other", "running.json"), Path.Combine(folder, "running.json"));
        using WorldHost own = WorldHost.Open(Settings, new GameSettings());
        Assert.NotEqual(other.Game.ContentHost, own.Game.ContentHost);
    }

    [Fact]
    public void A_note_that_cannot_be_deleted_keeps_nobody_from_playing()
    {
        // A folder by the note's name can be neither deleted nor written as a file.
        Directory.CreateDirectory(Path.Combine(folder, "running.json"));
        using WorldHost world = WorldHost.Open(Settings, new GameSettings());
        Assert.NotNull(world.Own);
    }

    /// <summary>Only root may have the first ports, so root can't fail here.</summary>
    [Fact]
    public void A_world_whose_port_the_system_refuses_takes_another()
    {
        using WorldHost world = WorldHost.Open(Settings with { ContentPort = 1 }, new GameSettings());
        Assert.NotNull(world.Own);
    }

    [Fact]
    public async Task A_second_game_joins_the_world_and_carries_it_on()
    {
        WorldHost first = WorldHost.Open(Settings, new GameSettings());
        using WorldHost second = WorldHost.Open(Settings, new GameSettings());
        Assert.Equal((first.Game.ContentHost, first.Game.Salt), (second.Game.ContentHost, second.Game.Salt));

        // Closed in the middle of the test, so that the second game has to answer at the address
        // which both had.
        first.Dispose();
        await Answers(second);
    }

    [Fact]
    public async Task The_world_goes_on_by_the_same_clock_and_keeps_its_folder_though_nothing_can_be_noted()
    {
        LocalWorldSettings onThatDay = Settings with { Date = new DateTimeOffset(2022, 12, 20, 12, 0, 0, TimeSpan.Zero) };
        WorldHost first = WorldHost.Open(onThatDay, new GameSettings());
        long offset = first.Own!.ClockOffset;
        // A clock started afresh from the set date would now differ by these 1.1 seconds, and the
        // comparison of offsets would show it.
        await Task.Delay(1100);
        using WorldHost second = WorldHost.Open(onThatDay, new GameSettings());
        first.Dispose();
        string note = Path.Combine(folder, "running.json");
        // From here on the note can't be written, because a folder has its name.
        Directory.CreateDirectory(note);
        await Answers(second);
        await Task.Delay(600);
        Assert.Equal(offset, second.Own!.ClockOffset);
        // Throws accepts exactly IOException. A missing lock file would give FileNotFoundException
        // and fail as well, so the file must exist and be held.
        Assert.Throws<IOException>(
            () => File.Open(Path.ChangeExtension(note, ".lock"), FileMode.Open, FileAccess.ReadWrite, FileShare.None));

        // With the folder out of the way, a third game must still be led to the second one's
        // world.
        Directory.Delete(note);
        using WorldHost third = await Task.Run(() => WorldHost.Open(Settings, new GameSettings()));
        Assert.Equal(second.Game.ContentHost, third.Game.ContentHost);
    }

    [Fact]
    public async Task A_game_that_has_hung_with_the_world_is_told_of_in_time()
    {
        // Such a game still has its folder and its ports, but says nothing.
        using var deaf = new TcpListener(IPAddress.Loopback, 0);
        // The port is known only after the start. The system takes connections for the listener,
        // but nobody reads or answers them.
        deaf.Start();
        await File.WriteAllTextAsync(Path.Combine(folder, "running.json"), $$"""{"contentHost":"{{deaf.LocalEndpoint}}"}""");
        using FileStream hold = File.Open(Path.Combine(folder, "running.lock"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        var waited = Stopwatch.StartNew();
        await Assert.ThrowsAsync<TimeoutException>(() => Task.Run(() => WorldHost.Open(Settings, new GameSettings())));
        // Less than 5 seconds would mean giving up too early on a slow world, more than 60 that
        // the player waits too long.
        Assert.InRange(waited.Elapsed.TotalSeconds, 5, 60);
    }

    /// <summary>
    /// Asks until the world answers, since taking it over needs a while. A refused request is
    /// repeated up to 100 times, 100 ms apart; the next failure goes to the test. An answer without
    /// the expected word fails at once.
    /// </summary>
    private static async Task Answers(WorldHost game)
    {
        using var client = new HttpClient();
        for (int i = 0; ; i++)
        {
            try
            {
                Assert.Contains("version", await client.GetStringAsync($"http://{game.Game.ContentHost}/ssd/appVersionPL.json"),
                    StringComparison.Ordinal);
                return;
            }
            catch (HttpRequestException) when (i < 100)
            {
                await Task.Delay(100);
            }
        }
    }
}
