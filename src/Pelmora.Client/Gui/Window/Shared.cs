namespace Pelmora.Client;

/// <summary>The pictures and words that the whole interface has at hand from the start.</summary>
public static class Shared
{
    /// <summary>The sheet of the display, and of the pieces that many windows have in common.</summary>
    public static Atlas? guiElementsAtlas => Shared.Sheet("GUIElements");

    /// <summary>A fetched sheet by the name in its keys "...Texture" and "...Xml"; null while either file is missing.</summary>
    public static Atlas? Sheet(string name) =>
        AssetsManager.IsThere ? AssetsManager.instance.ParseSheet(name + "Texture", name + "Xml") : null;

    /// <summary>A picture of the display's sheet, such as "Close.png".</summary>
    public static Sprite? Art(string name) => guiElementsAtlas?[name];

    /// <summary>The text of a key in the present language. Some errors are told before there are any managers.</summary>
    public static string Text(string key) => LocalizationManager.IsThere
        ? LocalizationManager.instance.GetLocalizedValue(key)
        : OwnTexts.In(GameManager.language).TextOf(key, LocalizationManager.missingTextString);
}
