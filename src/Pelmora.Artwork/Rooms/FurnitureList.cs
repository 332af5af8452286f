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
            category, name, design.Width, design.Length, design.Height, Workshop.StandingOf(category), design.Parts, colours.English,
            $"{design.English}, {colours.English}", $"{design.Russian}, {colours.Russian}");
    }

    private static IEnumerable<FurnitureItem> Fill(string category)
    {
        int count = Math.Max(LeastPerCategory, 2 * Workshop.DesignsOf(category));
        for (int number = 1; number <= count; number++)
        {
            yield return Price(Find(category, category + number.ToString(CultureInfo.InvariantCulture)), number);
        }

        foreach (string rug in category == "Floor" ? Rugs.Names : [])
        {
            yield return Price(Find(category, rug), 1);
        }
    }

    /// <summary>Bigger pieces cost more; every fifth is sold for diamonds, every tenth to VIP players alone.</summary>
    private static FurnitureItem Price(FurnitureItem item, int number)
    {
        if (item.Standing == Standing.Covering)
        {
            return number % 5 == 0
                ? item with { Currency = "D", Price = 1, NeedsVip = number % 10 == 0 }
                : item with { Price = (item.Category == "Wall" ? 5 : 2) * (2 + number % 4) };
        }

        int worth = 60 + 6 * item.Width * item.Length + 15 * (number % 7);
        return number % 5 == 0
            ? item with { Currency = "D", Price = Math.Max(3, worth / 30), NeedsVip = number % 10 == 0 }
            : item with { Price = worth / 10 * 10 };
    }
}
