namespace Pelmora.Client;

/// <summary>Notices in the player's language. Without a display there is nobody to tell, and nothing happens.</summary>
public static class Notices
{
    /// <summary>A short notice with the text of a key.</summary>
    public static void Show(string key) => ShowText(Shared.Text(key));

    /// <summary>A short notice with words that are put together already.</summary>
    public static void ShowText(string text) => GUIManager.instance?.showNotification(text);

    /// <summary>A box in the middle of the screen. It may outlast the language, so its text is asked for anew.</summary>
    internal static void Box(Func<string> text, string kind, string userID = "") =>
        GUIManager.instance?.showCenterNotification(text, kind, userID);
}
