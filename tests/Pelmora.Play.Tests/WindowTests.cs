using Pelmora.Client;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class WindowTests : IDisposable
{
    /// <summary>Windows that need nothing but their name to open.</summary>
    private static readonly string[] windows = ["Animations", "ZooMarket", "ZooAccessoriesShop", "ZooManagement", "ZooClothesShop", "ZooClothesInventory"];

    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-windows-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Windows_have_all_their_pictures_and_words_in_both_languages()
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        using var game = new Game(folder);
        game.Until("SocialLogin", 20);
        game.Tap("vk");
        game.Until("Accept", 120);
        game.Tap("Accept");
        game.Until(() => GameManager.instance.sceneScript is Home { isDone: true } && !GameManager.sceneIsLoading, 180, "at home");
        GameManager.instance.dialogsGUI.DestroyChildren();
        int before = game.Lines.Count;
        var missing = new List<string>();
        foreach (string language in (string[])["en", "ru"])
        {
            Routine texts = GameManager.instance.StartRoutine(LocalizationManager.instance.LoadLocalizedText("localizedText_" + language));
            game.Until(() => texts.IsDone, 10, $"speaking {language}");
            foreach (string name in windows)
            {
                var window = (GameWindow)GUIManager.addWindow(name)!;
                game.Until(() => window.goPanel is not null, 20, $"open: {name}");
                game.Play(1.5);
                game.Keep($"window-{name}-{language}");
                missing.AddRange(window.container.Tree().Where(thing => thing.Get<Label>()?.Text.Contains("not found", StringComparison.Ordinal) == true)
                    .Select(thing => $"{name}: the text of {thing.Name}"));
                window.close();
            }
        }

        missing.AddRange(game.Lines.Skip(before).Where(line => line.StartsWith("warning: no picture", StringComparison.Ordinal) || line.StartsWith("error", StringComparison.Ordinal)));
        Assert.Equal("", string.Join('\n', missing.Distinct()));
    }
}
