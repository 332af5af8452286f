using Pelmora.Artwork.Rooms;

namespace Pelmora.LocalWorld;

/// <summary>The cells that a piece of furniture takes.</summary>
internal sealed record Footprint(string Id, string Tag, int X, int Y, int Width, int Length, bool Mirrored)
{
    public Area Area => new(X, Y, X + Width - 1, Y + Length - 1);

    public static Footprint Of(string id, string tag, string name, int x, int y, bool mirrored)
    {
        FurnitureItem item = FurnitureList.Find(tag, name);
        (int width, int length) = mirrored ? (item.Length, item.Width) : (item.Width, item.Length);
        return new Footprint(id, item.Category, x, y, width, length, mirrored);
    }

    /// <summary>People stand in front of things: how far away, how far along, and whether they turn their back to it.</summary>
    public UseSpot? Spot()
    {
        (int front, int side, int length) = Mirrored ? (Y + Length, X, Width) : (X + Width, Y, Length);
        (int Away, int Along, bool IsSeat)? place = Tag switch
        {
            "Chair" or "Stool" => (0, length / 2, true),
            "Sofa" or "Bench" or "BenchSummerFest" => (0, 3, true),
            "Bookcase" or "Stove" or "KitchenSink" or "Bollard" => (0, 1, false),
            "Fridge" => (4, 2, false),
            "Guitar" or "Dumbbells" => (1, 1, false),
            _ => null,
        };
        if (place is not var (away, along, isSeat))
        {
            // Anglers stand on their place, and stay there like those who sit.
            return Tag == "FishingPlace" ? new UseSpot(Id, X, Y, X + 3, Y + 3, Mirrored ? "1" : "-1", IsSeat: true) : null;
        }

        (int x, int y) = Mirrored ? (side + along, front + away) : (front + away, side + along);
        return new UseSpot(Id, X + 1, Y + 1, x, y, isSeat == Mirrored ? "-1" : "1", isSeat);
    }
}
