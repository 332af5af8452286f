using System.Globalization;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Rooms;

/// <summary>The furniture that is for sale, and the measures and labels of every other piece that a name can stand for.</summary>
public static class FurnitureList
{
    /// <summary>Enough for the second page of each shelf of the shop.</summary>
    private const int LeastPerCategory = 12;

    public static IReadOnlyList<string> Categories { get; } = [.. Workshop.Categories];

    /// <summary>Every piece on the list, category by category.</summary>
    public static IReadOnlyList<FurnitureItem> All { get; } = [.. Categories.SelectMany(Fill)];

    /// <summary>The piece behind any category and name, listed or not.</summary>
    public static FurnitureItem Find(string category, string name)
    {
        var (design, colours) = Workshop.Find(category, name);
        return new FurnitureItem(
            category, name, design.Width, design.Length, Workshop.StandingOf(category), $"{design.Label}, {colours.Name}");
    }

    private static IEnumerable<FurnitureItem> Fill(string category)
    {
        (int numbered, string[] named) = Workshop.Count(category);
        int count = numbered == 0 ? 0 : Math.Max(LeastPerCategory, 2 * numbered);
        if (category == "Floor")
        {
            // Each rug has a page of the shop to itself, its pieces in their places. The first place of the shelf is the eraser's.
            count += Rugs.Pieces - 1 - (count % Rugs.Pieces);
            count += (Rugs.Pieces - 1) * named.Length % Rugs.Pieces;
        }

        IEnumerable<string> names = Enumerable.Range(1, count).Select(number => category + number.ToString(CultureInfo.InvariantCulture));
        return names.Concat(named).Concat(category == "Floor" ? Rugs.Names : []).Select(name => Find(category, name));
    }
}
