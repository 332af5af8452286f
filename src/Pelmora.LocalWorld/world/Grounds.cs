using System.Globalization;
using System.Text.Json.Nodes;
using Pelmora.Artwork.Rooms;

namespace Pelmora.LocalWorld;

/// <summary>Where a neighbour can walk without running into anything.</summary>
internal static class Grounds
{
    private const int Width = 94;
    private const int Length = 84;
    private const int LongestWalk = 30;

    /// <summary>The cells to some spot nearby, from the one where the walker stands.</summary>
    public static List<(int X, int Y)>? Path(Place place, Player walker)
    {
        if (place.IsHome)
        {
            return AcrossRoom(place.Owner!, walker);
        }

        if (PublicLocation.Find(place.Name) is not { } location)
        {
            return null;
        }

        // On open ground people go straight.
        (int x, int y) = location.Open.Any();
        x = Math.Clamp(x, walker.X - LongestWalk, walker.X + LongestWalk);
        y = Math.Clamp(y, walker.Y - LongestWalk, walker.Y + LongestWalk);
        var way = new List<(int X, int Y)> { (walker.X, walker.Y) };
        while (way[^1] != (x, y))
        {
            way.Add((way[^1].X + Math.Sign(x - way[^1].X), way[^1].Y + Math.Sign(y - way[^1].Y)));
        }

        return way;
    }

    /// <summary>The cell nearest to a spot of a home on which nothing stands.</summary>
    public static (int X, int Y) Nearest(Account owner, int room, int x, int y)
    {
        bool[,] free = FreeCells(owner, room);
        var cells = from column in Enumerable.Range(0, Width)
                    from row in Enumerable.Range(0, Length)
                    where free[column, row]
                    select (column, row);
        return cells.DefaultIfEmpty((x, y)).MinBy(cell => Math.Max(Math.Abs(cell.Item1 - x), Math.Abs(cell.Item2 - y)));
    }

    private static List<(int X, int Y)>? AcrossRoom(Account owner, Player walker)
    {
        bool[,] free = FreeCells(owner, walker.LocalRoom);
        var from = new Dictionary<(int X, int Y), (int X, int Y)> { [(walker.X, walker.Y)] = (walker.X, walker.Y) };
        var edge = new Queue<(int X, int Y)>([(walker.X, walker.Y)]);
        while (edge.TryDequeue(out (int X, int Y) cell))
        {
            for (int step = 0; step < 9; step++)
            {
                (int X, int Y) next = (cell.X + step % 3 - 1, cell.Y + step / 3 - 1);
                if (next.X is >= 0 and < Width && next.Y is >= 0 and < Length && free[next.X, next.Y] && from.TryAdd(next, cell))
                {
                    edge.Enqueue(next);
                }
            }
        }

        (int X, int Y)[] near = [.. from.Keys.Where(c => Math.Max(Math.Abs(c.X - walker.X), Math.Abs(c.Y - walker.Y)) is > 3 and <= LongestWalk)];
        if (near.Length == 0)
        {
            return null;
        }

        var way = new List<(int X, int Y)> { near[Random.Shared.Next(near.Length)] };
        while (way[^1] != (walker.X, walker.Y))
        {
            way.Add(from[way[^1]]);
        }

        way.Reverse();
        return way;
    }

    private static bool[,] FreeCells(Account owner, int room)
    {
        JsonObject furniture = owner.State.Section("interiorUnity").Object(room.ToString(CultureInfo.InvariantCulture)).Object("Furniture") ?? [];
        bool[,] free = new bool[Width, Length];
        Fill(2, 3, 70, 71, true);
        foreach ((_, JsonNode? node) in furniture)
        {
            var piece = (JsonObject)node!;
            FurnitureItem item = FurnitureList.Find(piece.Text("isoTag"), piece.Text("isoName"));
            (int width, int length) = piece.Number("orientation") < 0 ? (item.Length, item.Width) : (item.Width, item.Length);
            int x = (int)piece.Number("isoPointX");
            int y = (int)piece.Number("isoPointY");
            Fill(x, y, x + width - 1, y + length - 1, false);
        }

        return free;

        void Fill(int x0, int y0, int x1, int y1, bool value)
        {
            for (int x = Math.Max(0, x0); x <= Math.Min(Width - 1, x1); x++)
            {
                for (int y = Math.Max(0, y0); y <= Math.Min(Length - 1, y1); y++)
                {
                    free[x, y] = value;
                }
            }
        }
    }
}
