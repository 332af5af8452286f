/*
 * Checks that what the client shows has words in the catalogues, by searching its source files for
 * keys and sentences with the two expressions at the end. A call written in a way that they don't
 * match goes unchecked, so they have to keep up with how the client asks for texts.
 */
using System.Text.RegularExpressions;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Content;

public sealed partial class LiteralTests : GuiTest
{
    [Fact]
    public void A_sentence_shows_as_it_stands_unless_the_language_has_other_words()
    {
        Text("localizedText_en", """{"Подарить":"Give"}""");
        Downloaded("localizedText_en", "localizedText_en.json");
        Run(LocalizationManager.instance.LoadLocalizedText("localizedText_en"));
        Assert.Equal(["Give", "Отнять"], ((string[])["Подарить", "Отнять"]).Select(Shared.Literal));
    }

    [Fact]
    public void Every_sentence_has_English_words()
    {
        Json english = Json.Parse(Sources.Read("src/Pelmora.LocalWorld/Texts/localizedText_en.json"));
        string[] sentences = [.. Sources.Client
            .SelectMany(file => Call().Matches(File.ReadAllText(file)))
            .Select(call => Regex.Unescape(call.Groups[1].Value))];
        Assert.NotEmpty(sentences);
        // The second argument comes back when the sentence isn't listed. A missing one thus
        // returns itself, and its Cyrillic letters fail the test.
        Assert.All(sentences, sentence => Assert.DoesNotMatch(@"\p{IsCyrillic}", english.TextOf(sentence, sentence)));
    }

    /// <summary>A misspelt key would show as "Localized text not found". The names of things are keys, too.</summary>
    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void Every_key_that_the_game_shows_has_its_words(string language)
    {
        Json words = Json.Parse(Sources.Read($"src/Pelmora.LocalWorld/Texts/localizedText_{language}.json"));
        string[] keys = [.. Sources.Client.SelectMany(file => Key().Matches(File.ReadAllText(file)))
            .SelectMany(call => call.Groups.Values.Skip(1)).Where(key => key.Success).Select(key => key.Value).Distinct()];
        // Without this, an expression that has stopped matching would leave no keys and let the
        // next check pass.
        Assert.True(keys.Length > 300);
        Assert.Equal([], keys.Where(key => words.TextOf(key).Length == 0));
    }

    /// <summary>
    /// A choice gives two keys: T(on ? "A" : "B") yields A and B. Texts with braces are left out,
    /// since their keys are put together at run time.
    /// </summary>
    [GeneratedRegex("""
        "(C_\w+|Fish\d|Seafood\d)" | (?:\bT|\bShared\.Text|\bNotices\.Show)\( (?:[^()"]*\?\s*"([^"{}]+)"\s*:\s*)? "([^"{}]+)"\)
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Key();

    [GeneratedRegex("""\bLiteral\(\s*"((?:[^"\\]|\\.)*)"\)""")]
    private static partial Regex Call();
}
