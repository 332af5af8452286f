using Pelmora.Client;
using Pelmora.LocalWorld;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class WorldHostTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-worlds-").FullName;
    private readonly CheckedLog log = new();

    private LocalWorldSettings Settings =>
        new LocalWorldSettings { DataFolder = folder, Neighbours = false, DrawAhead = false, CharacterCreation = false, Log = log.Write }.OnFreePorts();

    public void Dispose()
    {
        Directory.Delete(folder, true);
        log.Check();
    }

    [Fact]
    public async Task Games_that_start_together_share_one_world()
    {
        WorldHost[] games = await Task.WhenAll(Enumerable.Range(0, 3).Select(_ => Task.Run(() => WorldHost.Open(Settings, new GameSettings()))));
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
        File.Copy(Path.Combine(folder, "other", "running.json"), Path.Combine(folder, "running.json"));
        using WorldHost own = WorldHost.Open(Settings, new GameSettings());
        Assert.NotEqual(other.Game.ContentHost, own.Game.ContentHost);
    }

    [Fact]
    public async Task A_second_game_joins_the_world_and_carries_it_on()
    {
        WorldHost first = WorldHost.Open(Settings, new GameSettings());
        using WorldHost second = WorldHost.Open(Settings, new GameSettings());
        Assert.Equal((first.Game.ContentHost, first.Game.Salt), (second.Game.ContentHost, second.Game.Salt));

        first.Dispose();
        using var client = new HttpClient();
        for (int i = 0; ; i++)
        {
            try
            {
                Assert.Contains("version", await client.GetStringAsync($"http://{second.Game.ContentHost}/ssd/appVersionPL.json"), StringComparison.Ordinal);
                return;
            }
            catch (HttpRequestException) when (i < 100)
            {
                await Task.Delay(100);
            }
        }
    }
}
