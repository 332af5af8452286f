using System.Text.RegularExpressions;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Content;

public sealed partial class TextTests : GuiTest
{
    /// <summary>A server with one text of its own for what the game says itself, and hardly any others.</summary>
    [Theory]
    [InlineData("en", "Say something…", "Give")]
    [InlineData("ru", "Напиши что-нибудь…", "Подарить")]
    [InlineData("de", "Say something…", "Give")]
    public void The_game_brings_its_own_words_but_the_server_has_the_last_one(string language, string hint, string give)
    {
        (string before, GameManager.language) = (GameManager.language, language);
        Text("localizedText_" + language, """{"StoreTitle":"Our shop"}""");
        Downloaded("localizedText_" + language, $"localizedText_{language}.json");
        Run(LocalizationManager.instance.LoadLocalizedText("localizedText_" + language));
        (string[] told, GameManager.language) =
            ([.. ((string[])["ChatHint", "Подарить", "StoreTitle", "NoSuchText"]).Select(Shared.Text)], before);
        Assert.Equal([hint, give, "Our shop", LocalizationManager.missingTextString], told);
    }

    /// <summary>An error can come before the game has its managers, and before any server has answered.</summary>
    [Fact]
    public void Whoever_finds_no_world_reads_that_in_their_language()
    {
        LocalizationManager.instance.Destroy();
        (string before, GameManager.language) = (GameManager.language, "ru");
        (string early, _) = (Shared.Text("NoWorld"), World.Find("Game")!.Add<LocalizationManager>());
        (string late, GameManager.language) = (Shared.Text("NoWorld"), before);
        Assert.Equal(("Мир сейчас недоступен", early), (early, late));
    }

    /// <summary>A misspelt key would show as "Localized text not found". The names of things are keys, too.</summary>
    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void Every_key_that_the_game_shows_has_its_words(string language)
    {
        Json words = Json.Parse(Sources.Read($"src/Pelmora.LocalWorld/Texts/localizedText_{language}.json"));
        string[] keys = [.. Sources.Client.SelectMany(file => Key().Matches(File.ReadAllText(file)))
            .SelectMany(call => call.Groups.Values.Skip(1)).Where(key => key.Success).Select(key => Regex.Unescape(key.Value)).Distinct()];
        Assert.True(keys.Length > 300);
        Assert.Equal([], keys.Where(key => words.TextOf(key).Length + OwnTexts.In(language).TextOf(key).Length == 0));
    }

    [GeneratedRegex("""
        "(C_\w+|Fish\d|Seafood\d)" | (?:\bT|\bText|\bNotices\.Show)\( (?:[^()"]*\?\s*"([^"]+)"\s*:\s*)? "([^"]+)"\)
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Key();
}
