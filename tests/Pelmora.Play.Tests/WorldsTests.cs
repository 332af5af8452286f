/*
 * Checks that a second game opened with the same settings gets the first one's address and salt,
 * and that the address still answers once the first game is closed. The first is therefore
 * disposed in mid-test, while the second lives until the end, before the folder is deleted.
 */
using Pelmora.Client;
using Pelmora.LocalWorld;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class WorldsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-worlds-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public async Task A_second_game_joins_the_world_and_carries_it_on()
    {
        LocalWorldSettings settings = new LocalWorldSettings { DataFolder = folder, Neighbours = false, DrawAhead = false, CharacterCreation = false, Log = static _ => { } }.OnFreePorts();
        Worlds first = Worlds.Open(settings, new GameSettings());
        using Worlds second = Worlds.Open(settings, new GameSettings());
        Assert.Equal((first.Game.ContentHost, first.Game.Salt), (second.Game.ContentHost, second.Game.Salt));

        first.Dispose();
        using var client = new HttpClient();
        // The takeover needs time, so failed requests are repeated up to 100 times, 100 ms apart,
        // before the error is let through.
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
