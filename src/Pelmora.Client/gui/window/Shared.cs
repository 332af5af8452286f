namespace Pelmora.Client;

/// <summary>The pictures and words that the whole interface has at hand from the start.</summary>
public static class Shared
{
    /// <summary>The sheet of the display, and of the pieces that many windows have in common.</summary>
    public static Atlas? guiElementsAtlas => AssetsManager.instance.ParseAtlas("GUIElementsTexture", "GUIElementsXml");

    /// <summary>A picture of that sheet, such as "Close.png".</summary>
    public static Sprite? Art(string name) => guiElementsAtlas?[name];

    /// <summary>The text of a key in the present language.</summary>
    public static string Text(string key) => LocalizationManager.instance.GetLocalizedValue(key);

    /// <summary>A sentence that the game writes out in Russian. It is its own key: a language file that has it gives other words.</summary>
    public static string Literal(string sentence) => LocalizationManager.instance.Contains(sentence) ? Text(sentence) : sentence;

    /// <summary>Words that are needed before there is a language file, or because none could be had.</summary>
    public static string BuiltIn(string english, string russian) => GameManager.language == "ru" ? russian : english;
}
