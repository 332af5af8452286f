namespace Pelmora.Client;

/// <summary>Looks as they travel: JSON text, from clothes category to an item with its colours.</summary>
internal static class Looks
{
    /// <summary>The look in a text; null, with a log line, when it holds none.</summary>
    public static Dictionary<string, List<string>>? Parse(string text)
    {
        if (!Json.TryParse(text, out Json? document) || !document.IsObject)
        {
            Log.Warn("a look that can't be read");
            return null;
        }

        var look = new Dictionary<string, List<string>>(StringComparer.Ordinal);
        foreach (string category in document.Names)
        {
            look[category] = [.. document[category].Select(part => part.Text)];
        }

        return look;
    }
}
