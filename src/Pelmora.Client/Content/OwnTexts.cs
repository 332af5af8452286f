namespace Pelmora.Client;

/// <summary>
/// The words that the game brings along: for all that it says without every server having a text for it, and for what it says before
/// any texts are there. A server that has the same key keeps the last word.
/// </summary>
internal static class OwnTexts
{
    private static readonly Json english = Read("en");
    private static readonly Json russian = Read("ru");

    /// <summary>Whoever plays in a third language gets the English words.</summary>
    public static Json In(string language) => language == "ru" ? russian : english;

    private static Json Read(string language)
    {
        using var file = new StreamReader(typeof(OwnTexts).Assembly.GetManifestResourceStream($"Texts/{language}.json")!);
        return Json.Parse(file.ReadToEnd());
    }
}
