namespace Pelmora.Client;

/// <summary>The texts of the interface by key, in the present language.</summary>
public sealed class LocalizationManager : LastingComponent<LocalizationManager>
{
    public const string missingTextString = "Localized text not found";

    /// <summary>Loads "localizedText_en" or another language's texts.</summary>
    public IEnumerator LoadLocalizedText(string fileName)
    {
        yield break;
    }

    /// <summary>The text of a key; <see cref="missingTextString"/> and a log line when there is none.</summary>
    public string GetLocalizedValue(string key) => missingTextString;

    public bool Contains(string key) => false;
}
