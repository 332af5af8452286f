using Pelmora.Artwork.Kit;
using Pelmora.Artwork.People;
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.Artwork.Goods;

/// <summary>
/// What those wear who work in the public places, sell at the festivals, or wait to be served at the jobs. Chance would put a waitress
/// into pyjamas. A drawing's title is the names that it is worn under; its section says who wears it.
/// </summary>
public static class Uniforms
{
    private static readonly string[] files = ["staff", "clients"];

    private static readonly Lazy<Dictionary<string, Sketchbook.Page>> pieces = new(() =>
        (from page in files.SelectMany(Sketchbook.Read) from name in page.Title.Split(' ') select (name, page)).ToDictionary());

    private static readonly (string Word, string Category)[] otherWords =
        [("Dress", "SelfTop"), ("Rouge", "Blush"), ("Stockings", "Socks")];

    public static IEnumerable<string> Names => pieces.Value.Keys;

    /// <summary>The category that the last part of a uniform's name tells: "GenF_DressW1" is a "SelfTop".</summary>
    public static string CategoryOf(string name) =>
        otherWords.Concat(Wardrobe.Categories.Select(category => (Word: category, Category: category)))
            .Where(kind => name.Split('_')[^1].StartsWith(kind.Word, StringComparison.Ordinal)).MaxBy(kind => kind.Word.Length).Category;

    internal static bool Has(string name) => pieces.Value.ContainsKey(name);

    /// <summary>Draws a piece of a uniform and returns whose it is; null if the item is none.</summary>
    internal static string? Draw(Item item)
    {
        if (!pieces.Value.TryGetValue(item.Name, out Sketchbook.Page? page) || CategoryOf(item.Name) != item.Category)
        {
            return null;
        }

        Dressmaker.Sew(item, page.Strokes);
        return page.Section;
    }
}
