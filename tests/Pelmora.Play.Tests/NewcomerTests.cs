using Pelmora.Client;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class NewcomerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-newcomer-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Who_makes_a_character_comes_home_in_exactly_that_look()
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        using var game = new Game(folder, newcomer: true);
        game.Until("SocialLogin", 20);
        game.Play(0.3);
        game.Tap("vk");
        game.Until(() => GameManager.IsThere && GameManager.instance.sceneScript is CharacterCreation { isDone: true } && !GameManager.sceneIsLoading, 120, "making a character");
        game.Tap("Accept");
        game.Play(0.5);
        game.Tap("changeGender");
        game.Tap("Top");
        game.Tap("right");
        game.Play(1);
        game.Tap("preview");
        game.Tap("Pants");
        game.Tap("preview");
        game.Tap("create");
        Assert.Equal("CharacterCreation", GameManager.instance.sceneScript!.GetType().Name);

        game.Type("Mia");
        game.Play(2);
        game.Keep("character");
        Look chosen = Engine.World.Find("CharacterCreationBkg.crn")!.Children.Select(piece => piece.Get<Player>()).First(player => player is not null)!.clothes;
        game.Tap("create");
        game.Until(() => GameManager.instance.sceneScript is Home { isDone: true } && !GameManager.sceneIsLoading, 180, "at home");
        game.Until(() => Own() is not null, 20, "there in person");
        game.Play(3);
        game.Keep("character-at-home");
        Assert.Equal(("Mia", "GenF"), (GameManager.initializationData.TextOf("nickname"), Own()!.gender));
        Assert.Equal(Items(chosen), Items(Own()!.clothes));
    }

    private static Player? Own() => GameManager.instance.isoEngine?.getIsoObject(GameManager.user_id)?.Get<Player>();

    private static string Items(Look look) =>
        string.Join(' ', look.Select(entry => $"{entry.Key}={entry.Value[0]}").Order(StringComparer.Ordinal));
}
