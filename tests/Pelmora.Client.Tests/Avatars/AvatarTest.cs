/*
 * Sets up the player, the pet and the managers for tests of avatars, and offers helpers to advance
 * time and compare points. The constructor fills the tables and settings first, then adds the
 * managers, then creates both avatars and steps one frame. Dispose puts the static user and
 * settings back, since they would otherwise reach the next test.
 */
using System.Numerics;
using Pelmora.Engine;

namespace Pelmora.Client.Tests.Avatars;

/// <summary>An avatar and a pet in an empty scene, with the managers that they talk to.</summary>
public abstract class AvatarTest : SceneTest
{
    protected static readonly byte[] Pixel =
        Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==");

    private readonly string folder = TestFolder.Create("pelmora-avatars");

    protected AvatarTest()
    {
        GameTables.Fill();
        GameSettings.Current = new GameSettings { DataFolder = folder };
        GameManager.user_id = "me";
        var game = new SceneObject("Game");
        game.Add<AssetsManager>();
        game.Add<Juggler>();
        game.Add<GameManager>();
        Player = Templates.Create("Player/Player").Get<Player>()!;
        Pet = Templates.Create("Pets/Anthro/AnthroPet").Get<AnthroPet>()!;
        Frame.Step(0.03);
    }

    protected Player Player { get; }

    protected AnthroPet Pet { get; }

    public override void Dispose()
    {
        base.Dispose();
        GameManager.user_id = "";
        GameSettings.Current = new GameSettings();
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// Steps whole frames of 0.03 seconds and so may overshoot: Run(0.1) makes 4 steps, 0.12
    /// seconds.
    /// </summary>
    protected static void Run(double seconds)
    {
        for (double passed = 0; passed < seconds; passed += 0.03)
        {
            Frame.Step(0.03);
        }
    }

    /// <summary>
    /// "Hair Hat" becomes the items Hair1 and Hat1, each in its category.
    /// </summary>
    protected static Look Look(string items) =>
        Client.Look.Of(items.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(category => (category, category + "1")));

    protected static void Near(Vector2 expected, Vector2 actual, float distance = 1e-3f) =>
        Xunit.Assert.True(Vector2.Distance(expected, actual) < distance, $"{actual} instead of {expected}");
}
