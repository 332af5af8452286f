using Pelmora.Artwork.Kit;
using Pelmora.Artwork.People;
using Pelmora.Artwork.People.Clothes;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Goods;

/// <summary>
/// What is drawn by hand and had in one place only: the goods of each season, toy machine and hobby, and the costumes. Each is a
/// section of a file in Drawings, with its cheapest or commonest piece first. A piece's title is its category, a word for its name,
/// for furniture its measures, and what it is called: "Lamp Pumpkin 3x3x90 | Pumpkin lantern".
/// </summary>
public static class Collections
{
    private static readonly string[] files = ["seasons", "prizes", "hobbies", "costumes"];

    private static readonly Lazy<Dictionary<string, (Good Good, Sketchbook.Page Page)>> pieces = new(() =>
        files.SelectMany(Sketchbook.Read).Select(page => (Good: Describe(page.Title), Page: page)).ToDictionary(piece => piece.Good.Name));

    public static IEnumerable<string> Names => pieces.Value.Values.Select(piece => piece.Page.Section).Distinct();

    public static IReadOnlyList<Good> Of(string collection) =>
        [.. pieces.Value.Values.Where(piece => piece.Page.Section == collection).Select(piece => piece.Good)];

    /// <summary>Draws a piece of clothing and returns what it is called; null if it belongs to no collection.</summary>
    internal static string? Draw(Item item)
    {
        if (!pieces.Value.TryGetValue(item.Name, out var piece) || piece.Good.IsFurniture || piece.Good.Category != item.Category)
        {
            return null;
        }

        Dressmaker.Sew(item, piece.Page.Strokes);
        return piece.Good.Label;
    }

    internal static string[] RecipeOf(string name) => pieces.Value[name].Page.Strokes;

    internal static Design? Furniture(string category, string name) =>
        pieces.Value.TryGetValue(name, out var piece) && piece.Good.IsFurniture && piece.Good.Category == category
            ? Cabinetmaker.Build(piece.Good, measures: piece.Page.Title.Split(' ')[2], piece.Page.Strokes)
            : null;

    private static Good Describe(string title)
    {
        string[] fields = title.Split(" | ");
        string[] words = fields[0].Split(' ');
        bool furniture = words.Length > 2;
        return new Good(furniture, words[0], (furniture ? "" : Wardrobe.Everybody + "_") + words[0] + words[1], fields[1]);
    }
}
