using System.Numerics;
using Pelmora.Client;
using Pelmora.Engine;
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
        LookAt(new Vector2(Avatar.Object.Position.X, Avatar.Object.Position.Y));
        game.TapWorld(new Vector2(Avatar.Object.Position.X, Avatar.Object.Position.Y + 0.95f));
        game.Until("menu", 5);
        game.Play(2.3);
        game.Keep("acting-1-ring");
        SceneObject wave = Engine.World.Find("menu")!.Find("wavingHand")!;
        game.TapWorld(wave.ToWorld(new Vector2(0.25f)));
        Assert.Equal("wavingHand", Avatar.animState);

        Tap(game, "Sofa");
        game.Until(() => Avatar.animState == "sitBreathe", 30, "seated");
        game.Keep("acting-2-sofa");

        int before = GameManager.initializationData["needs"].IntOf("talk");
        Tap(game, "Bookcase");
        game.Until(() => ActionsManager.instance!.inAction(GameManager.user_id), 30, "reading");
        game.Keep("acting-3-book");
        game.Until(() => !ActionsManager.instance!.inAction(GameManager.user_id), 20, "done with the book");
        Assert.Equal((before + 2, "stay"), (GameManager.initializationData["needs"].IntOf("talk"), Avatar.animState));
    }

    /// <summary>Clicks on the first piece of a kind, once it is in the middle of the view.</summary>
    private static void Tap(Game game, string kind)
    {
        IsoParameters piece = Room.getIsoParemetersList().First(p => p.isoTag == kind);
        Drawable picture = Room.getFurnitureController(piece.isoID)!.spriteRendererDict[kind + ".png"];
        (Vector2 from, Vector2 to) = picture.LocalBounds;
        Vector2 middle = picture.Object.ToWorld((from + to) / 2);
        LookAt(middle);
        game.TapWorld(middle);
    }

    private static void LookAt(Vector2 place)
    {
        GameManager.instance.mainCamera.Object.Position = new Vector3(place, -100);
        GameManager.instance.MoveCamera!.calcCameraPosAtCenter();
    }
}
