namespace Pelmora.Client;

/// <summary>The texts of the interface by key, in the present language.</summary>
public sealed class LocalizationManager : LastingComponent<LocalizationManager>
{
    public const string missingTextString = "Localized text not found";

    private Json localizedText = Json.Object();

    /// <summary>The language of the texts that are loaded; null while there are none.</summary>
    private string? language;

    /// <summary>Nothing can be read yet, since the server is in trouble.</summary>
    internal bool IsLate => language is null && AssetsManager.instance.MayComeLater("localizedText_" + GameManager.language);

    private Json Own => OwnTexts.In(language ?? GameManager.language);

    /// <summary>Takes over a language that the server names. Anything but a short code of small letters leaves the present one.</summary>
    public static void SetLanguage(string code)
    {
        if (code.Length is 2 or 3 && code.All(char.IsAsciiLetterLower))
        {
            GameManager.language = code;
        }
        else
        {
            Log.Warn("the server names a language that is none");
        }
    }

    /// <summary>
    /// Loads "localizedText_en" or another language's texts. When they can't be had, the game stays in the language that it has.
    /// </summary>
    public IEnumerator LoadLocalizedText(string fileName)
    {
        string wanted = GameManager.language;
        yield return AssetsManager.instance.LoadJson(fileName, $"//Localization//{fileName}.json");
        if (AssetsManager.instance.getJSON(fileName) is { Count: > 0 } texts)
        {
            (localizedText, language) = (texts, wanted);
        }
        else if (language is { } present)
        {
            GameManager.language = present;
        }
    }

    /// <summary>
    /// The text of a key, by the server or else by the game itself; <see cref="missingTextString"/> and a log line when there is none.
    /// </summary>
    public string GetLocalizedValue(string key)
    {
        string text = (localizedText.Has(key) ? localizedText : Own).TextOf(key, missingTextString);
        if (text == missingTextString)
        {
            Log.Warn("key GetLocalizedValue " + key);
        }

        return text;
    }

    public bool Contains(string key) => localizedText.Has(key) || Own.Has(key);
}
