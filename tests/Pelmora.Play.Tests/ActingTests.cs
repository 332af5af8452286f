/*
 * Plays one session by mouse, with a temporary folder for the game, and checks the avatar's state
 * after waving, sitting down and reading. The steps build on one another: the tap on the avatar
 * must bring up the menu before the waving hand can be found in it, and the book is taken from the
 * sofa.
 */
using Pelmora.Client;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class ActingTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-play-").FullName;

    private static IsoEngine Room => GameManager.instance.isoEngine!;

    private static Player Avatar => Room.getIsoObject(GameManager.user_id)!.Get<Player>()!;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void A_player_waves_sits_down_and_reads_by_mouse()
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        using var game = new Game(folder);
        game.SignIn("vk");
        game.TapWorld(() => Avatar.Object, "the avatar");
        game.Pass(seconds: 2.3);
        game.Keep("acting-1-ring");
        game.TapWorld(() => Engine.World.Find("menu")?.Find("wavingHand"), "the waving hand");
        Assert.Equal("wavingHand", Avatar.animState);

        Tap(game, "Sofa");
        game.Hurry(() => Avatar.animState == "sitBreathe", "seated");
        game.Keep("acting-2-sofa");

        int before = GameManager.initializationData["needs"].IntOf("talk");
        Tap(game, "Bookcase");
        // The start of the reading is awaited first, or the wait for its end could be over before
        // it has begun.
        game.Hurry(() => ActionsManager.instance!.inAction(GameManager.user_id), "reading");
        game.Keep("acting-3-book");
        game.Hurry(() => !ActionsManager.instance!.inAction(GameManager.user_id), "done with the book");
        Assert.Equal((before + 2, "stay"), (GameManager.initializationData["needs"].IntOf("talk"), Avatar.animState));
    }

    /// <summary>
    /// The piece is looked up inside the callback, and of several of a kind the first in the list
    /// is tapped.
    /// </summary>
    private static void Tap(Game game, string kind) =>
        game.TapWorld(() => Room.getIsoObject(Room.getIsoParemetersList().First(piece => piece.isoTag == kind).isoID), kind);
}
