using Pelmora.Client;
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
        game.Tap("vk");
        game.Until(Game.IsAt<CharacterCreation>, "making a character");
        game.AcceptTerms();
        game.Tap("changeGender");
        game.Tap("Top");
        game.Tap("right");
        game.Tap("preview");
        game.Tap("Pants");
        game.Tap("preview");
        game.Tap("create");
        Assert.Equal("CharacterCreation", GameManager.instance.sceneScript!.GetType().Name);

        game.Type("Mia");
        game.Pass(seconds: 1);
        game.Keep("character");
        Look chosen = Engine.World.Find("CharacterCreationBkg.crn")!.Children.Select(piece => piece.Get<Player>())
            .First(player => player is not null)!.clothes;
        game.Tap("create");
        game.Arrive<Home>();
        game.Pass(seconds: 1);
        game.Keep("character-at-home");
        Assert.Equal(("Mia", "GenF"), (GameManager.initializationData.TextOf("nickname"), Own()!.gender));
        Assert.Equal(Items(chosen), Items(Own()!.clothes));
    }

    [Fact]
    public void Greeting_news_and_gifts_come_one_after_the_other()
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        using var game = new Game(folder, date: new(2022, 12, 13, 9, 0, 0, TimeSpan.Zero));
        game.Tap("vk");
        game.Until("Accept");
        game.AcceptTerms();
        game.Arrive<Home>();
        game.Until(() => Game.IsSpokenTo, "greeted");
        game.Pass(seconds: 1);
        Assert.Equal("", Windows());

        game.HearOut();
        game.Until(() => Windows().Length > 0, "told the news");
        game.Pass(seconds: 1);
        Assert.Equal("UpdateNews3", Windows());

        game.Tap("Close*");
        game.Until(() => Windows() == "AdventCalendar OpenedBox", "given the calendar's gifts");
    }

    private static string Windows() =>
        string.Join(' ', GameManager.instance.windowsGUI.Components.OfType<GameWindow>().Select(window => window.GetType().Name));

    private static Player? Own() => GameManager.instance.isoEngine?.getIsoObject(GameManager.user_id)?.Get<Player>();

    private static string Items(Look look) =>
        string.Join(' ', look.Select(entry => $"{entry.Key}={entry.Value[0]}").Order(StringComparer.Ordinal));
}
