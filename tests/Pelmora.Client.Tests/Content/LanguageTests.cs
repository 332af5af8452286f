/*
 * Checks how the game changes its language, lets a newcomer choose one, and sends the player of an
 * old release to the new one. The tests play the server: Answer hands the game a command, and
 * TakeSent takes out what the game has sent since. Texts of a language count as available once
 * Catalogue has put them there, and a window needs its sheet from DrawnSheet before it can open.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Content;

public sealed class LanguageTests : WindowTest
{
    [Fact]
    public void A_language_whose_texts_cant_be_had_leaves_the_present_one()
    {
        GameManager.language = "en";
        Preload();
        // No catalogue for ru has been put up, so the change must fail and leave both the language
        // and its words as they were.
        Answer("""{"command":"languageSelected","language":"ru"}""");
        Until(() => Told.Length > 0);
        Assert.Equal(("WindowFailed", "en", "Time"), (Told.Single(), GameManager.language, Shared.Text("Time")));
    }

    [Fact]
    public void Another_language_is_there_at_once_and_stays_when_the_next_one_cant_be_had()
    {
        Preload();
        Catalogue("localizedText_ru", """{"Time":"Время","successfullySetNewLanguage":"готово","WindowFailed":"не вышло"}""");
        Answer("""{"command":"languageSelected","language":"ru"}""");
        Until(() => Told.Length > 0);
        (string told, string word) = (Told[0], Shared.Text("Time"));
        Answer("""{"command":"languageSelected","language":"de"}""");
        // The notice that German can't be had comes in Russian, from the texts that are still
        // loaded.
        Until(() => Told.Contains("не вышло"));
        (string language, GameManager.language) = (GameManager.language, "en");
        // The language is back at en by now, yet the last word is still Russian: the words follow
        // the texts that were loaded, not the field.
        Assert.Equal(("готово", "Время", "ru", "Время"), (told, word, language, Shared.Text("Time")));
    }

    [Fact]
    public void The_start_screen_tells_one_thing_after_the_other()
    {
        Templates.Create("Prefabs/LoadingMainPrefab", World.Find("LoadingScreen")).Get<LoadingMainScript>()!.animText(0);
        var told = new List<string>();
        // 600 steps of 0.1 are a minute of game time. A text is noted when it differs from the
        // last one, so the list holds the order of the tips and not how long each one stood.
        for (int i = 0; i < 600; i++)
        {
            Frame.Step(0.1);
            string text = Assert.Single(Texts(Find("tips")));
            if (text != told.LastOrDefault())
            {
                told.Add(text);
            }
        }

        Assert.True(told.Count > 5);
        // The tips show their keys here, so the list must read loadingText1, loadingText2 and so
        // on, without a gap, a repetition or a new beginning.
        Assert.Equal(Enumerable.Range(1, told.Count).Select(static number => $"loadingText{number}"), told);
    }

    [Fact]
    public void A_newcomer_without_the_window_of_languages_can_try_again()
    {
        // The sheet of the window isn't there, so the window can't open and an error has to take
        // its place.
        GameTables.SceneScripts.Add(new SceneObject("scene"), "LanguageSelection");
        Until(() => World.Find("ImportantNotifications")!.Get<ErrorNotification>() is not null);
        Assert.Null(Opened<LanguagesSelect>());
    }

    [Fact]
    public void A_newcomer_chooses_the_language_before_anything_else()
    {
        DrawnSheet("LanguagesGUI", "//GUIElements//LanguagesGUI");
        GameManager.initializationData = new Json();
        Preload();
        GameTables.SceneScripts.Add(new SceneObject("scene"), "LanguageSelection");
        Until(() => Opened<LanguagesSelect>() is { IsBuilt: true });
        Tap("Russian");
        // The choice is sent and the window closes at once, before the server has agreed.
        Assert.Equal(["""{"command":"firstSetLanguage","language":"ru"}"""], TakeSent());
        Assert.Null(Opened<LanguagesSelect>());

        // The answer never comes: nobody stays locked before the game.
        Pass(11);
        // After eleven seconds of silence the window is back, and a new choice is sent like the
        // first.
        Until(() => Opened<LanguagesSelect>() is { IsBuilt: true });
        Tap("English");
        Assert.Contains("""{"command":"firstSetLanguage","language":"en"}""", TakeSent());
    }

    [Theory]
    [InlineData("Russian", """{"command":"setLanguage","language":"ru"}""")]
    [InlineData("English", "")]
    public void In_the_game_only_another_language_is_asked_for(string choice, string sent)
    {
        GameManager.language = "en";
        DrawnSheet("LanguagesGUI", "//GUIElements//LanguagesGUI");
        Open<LanguagesSelect>();
        Tap(choice);
        // Joining no messages gives an empty text, so the row for English, which is the present
        // language, checks that nothing was sent.
        Assert.Equal(sent, string.Concat(TakeSent()));
        Assert.Null(Opened<LanguagesSelect>());
    }

    [Theory]
    [InlineData("", "CloseGame", true)]
    [InlineData("https://pelmora.example/", "UpdateGame", false)]
    public void An_old_game_offers_the_page_of_the_new_one_only_if_there_is_one(string page, string button, bool tellsWhere)
    {
        GameSettings.Current = GameSettings.Current with { DownloadPage = page };
        SceneObject window = Templates.Create("AppUpdater/AppUpdater", World.Find("StartWindows"));
        window.Get<AppUpdater>()!.info = Json.Parse("""{"info_english":"Now with a lake","info_russian":"Теперь с озером"}""");
        Frame.StepMany(2);
        // Tied to the start alone, because without a page the hint UpdateIsElsewhere follows in
        // the same text.
        Assert.Matches("^UpdateIsOut\nNow with a lake", Written(window, "description"));
        Assert.Equal([button], Texts(Find(window, "updateButton")));
        Assert.Equal(tellsWhere, Written(window, "description").Contains("UpdateIsElsewhere", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_old_game_ends_once_the_page_has_opened_and_else_shows_its_address(bool opens)
    {
        (Func<string, Task<bool>> openLink, Action quit) = (Desktop.OpenLink, Desktop.Quit);
        (string asked, int ended) = ("", 0);
        GameSettings.Current = GameSettings.Current with { DownloadPage = "https://pelmora.example/new" };
        try
        {
            // OpenLink and Quit are static and shared with other tests, so the old ones are kept
            // and the finally block puts them back even if a step throws.
            Desktop.OpenLink = address =>
            {
                asked = address;
                return Task.FromResult(opens);
            };
            Desktop.Quit = () => ended++;
            Templates.Create("AppUpdater/AppUpdater", World.Find("StartWindows"));
            Frame.StepMany(2);
            Tap("updateButton");
            // The answer of OpenLink is a task, and the window needs a few frames to act on it.
            Frame.StepMany(3);
        }
        finally
        {
            (Desktop.OpenLink, Desktop.Quit) = (openLink, quit);
        }

        string? notice = World.Find("ImportantNotifications")!.Get<ErrorNotification>()?.comment;
        Assert.Equal(("https://pelmora.example/new", opens ? 1 : 0), (asked, ended));
        // Without a notice the right side is false, which fits a page that has opened. If it
        // hasn't, the notice must end with the address on a line of its own.
        Assert.Equal(!opens, notice?.EndsWith("\nhttps://pelmora.example/new", StringComparison.Ordinal) ?? false);
    }
}
