using Pelmora.Client;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class StartTests : IDisposable
{
    private const int MostPages = 20;

    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-play-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void A_player_signs_in_accepts_the_terms_and_is_at_home()
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        using (var game = new Game(folder, cold: true))
        {
            game.Until("SocialLogin", 20);
            game.Play(0.3);
            game.Keep("1-sign-in");
            game.Tap("vk");
            game.Until(() => GameManager.IsThere && GameManager.initializationData.Count > 0, 30, "told who the player is");
            game.Play(1.5);
            game.Keep("2-start");
            game.Until("Accept", 120);
            game.Keep("3-terms");
            game.Tap("Accept");
            game.Until(() => Engine.World.Find("Accept") is null, 10, "past the terms");
            game.Keep("4-travel");
            AtHome(game, 180);
            game.Until(IsGreeted, 30, "greeted");
            game.Keep("5-home");
            HearOut(game);

            // Lumko greets the player at every homecoming until the quest book has been opened.
            game.Tap("Quests");
            game.Until(() => GameManager.initializationData["questVariables"].Has("openQuestsAction"), 30, "known to have opened the quest book");
        }

        Dictionary<string, DateTime> before = Cached();
        using (var game = new Game(folder, cold: true))
        {
            game.Until("SocialLogin", 20);
            game.Tap("vk");
            AtHome(game, 60);
            Assert.Null(Engine.World.Find("Accept"));
            game.Play(1);
            Assert.False(IsGreeted());
        }

        // A later visit may look at something new; but nothing comes twice.
        IEnumerable<string> again = Cached().Where(file => before.TryGetValue(file.Key, out DateTime written) && written != file.Value).Select(file => file.Key);
        Assert.Equal("", string.Join(' ', again));
    }

    private static bool IsGreeted() => GameManager.instance.dialogsGUI.Children.Count > 0;

    /// <summary>Turns the pages of the greeting, and closes the last.</summary>
    private static void HearOut(Game game)
    {
        static string? WayOn() => Array.Find(["next", "close"], name => Engine.World.Find(name) is not null);

        for (int page = 0; page < MostPages && IsGreeted(); page++)
        {
            game.Until(() => WayOn() is not null, 30, "able to turn the page");
            game.Tap(WayOn()!);
        }

        Assert.False(IsGreeted());
    }

    private static void AtHome(Game game, double seconds)
    {
        game.Until(() => GameManager.IsThere && GameManager.instance.sceneScript is Home { isDone: true } && !GameManager.sceneIsLoading, seconds, "at home");
        Assert.NotNull(GameManager.instance.isoEngine!.getIsoObject(GameManager.user_id));
    }

    /// <summary>When each cached file was written. The version file isn't in the manifest and comes anew each time.</summary>
    private Dictionary<string, DateTime> Cached() => new DirectoryInfo(Path.Combine(folder, "client", "cache")).GetFiles()
        .Where(file => !file.Name.Contains("version", StringComparison.Ordinal)).ToDictionary(file => file.Name, file => file.LastWriteTimeUtc);
}
