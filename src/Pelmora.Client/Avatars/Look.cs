namespace Pelmora.Client;

/// <summary>
/// What somebody wears, in order: the clothes category, and its entry of texts. An entry holds the item, then its colour as
/// RRGGBB (anything else, such as "0", leaves the item as it is), "1" for overlay colouring, hue, brightness, contrast and
/// saturation; the later ones may be missing.
/// </summary>
public sealed class Look : OrderedDictionary<string, string[]>
{
    /// <summary>Items in their own colours.</summary>
    public static Look Of(params IEnumerable<(string Category, string Item)> items)
    {
        var look = new Look();
        foreach ((string category, string item) in items)
        {
            look[category] = [item, "0"];
        }

        return look;
    }

    /// <summary>Reads the form that the server keeps, as an object or as its text. Members that are no entries are left out.</summary>
    public static Look From(Json? source)
    {
        if (source?.Kind == JsonKind.String)
        {
            return From(source.Text);
        }

        var look = new Look();
        foreach (string category in source?.Names ?? [])
        {
            if (source![category] is { IsArray: true, Count: > 0 } entry)
            {
                look[category] = [.. entry.Select(text => text.Text)];
            }
        }

        return look;
    }

    /// <summary>Reads a look that travels as a text; a damaged one is an empty look.</summary>
    public static Look From(string text)
    {
        if (!Json.TryParse(text, out Json? source))
        {
            Log.Warn("a look that can't be read");
        }

        return From(source is { IsObject: true } ? source : null);
    }

    public Json ToJson()
    {
        var result = Json.Object();
        foreach ((string category, string[] entry) in this)
        {
            result[category] = Json.Array(entry.Select(text => new Json(text)));
        }

        return result;
    }

    /// <summary>A copy whose entries can be changed without changing these.</summary>
    public Look Copy()
    {
        var copy = new Look();
        foreach ((string category, string[] entry) in this)
        {
            copy[category] = [.. entry];
        }

        return copy;
    }
}
