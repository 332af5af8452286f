using System.Globalization;
using System.Text.Json.Nodes;
using Pelmora.Artwork.Rooms;

namespace Pelmora.LocalWorld;

/// <summary>Something to use: the piece, the part of it that is meant, and the cell on which one stands for it.</summary>
internal sealed record Spot(string Id, int X, int Y, int FromX, int FromY, string Orientation, bool IsSeat);

/// <summary>Where a neighbour can walk without running into anything.</summary>
internal static class Grounds
{
    private const int Width = 94;
    private const int Length = 84;
    private const int LongestWalk = 30;

    /// <summary>How far from their company people stroll in a home: not on their toes, and not out of their sight.</summary>
    private const int Closest = 6;
    private const int Farthest = 16;

    /// <summary>The cells to some spot nearby, from the one where the walker stands.</summary>
    public static List<(int X, int Y)>? Path(Place place, Player walker, Player company)
    {
        if (place.IsHome)
        {
            return AcrossRoom(place.Owner!, walker, cell => Between(cell, walker) > 3 && Between(cell, company) is >= Closest and <= Farthest);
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

    /// <summary>The cells to where one uses a piece of furniture; null when no way leads there.</summary>
    public static List<(int X, int Y)>? Path(Player walker, Spot spot) => AcrossRoom(walker.Place!.Owner!, walker, cell => cell == (spot.FromX, spot.FromY));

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

    /// <summary>A seat or something to do that is free in the room of a home where somebody is.</summary>
    public static Spot? FreeSpot(Player guest)
    {
        if (guest.Place is not { IsHome: true, Owner: { } owner } home)
        {
            return null;
        }

        bool[,] free = FreeCells(owner, guest.LocalRoom);
        List<Spot> spots = [.. Furniture(owner, guest.LocalRoom).Select(SpotAt).OfType<Spot>()
            .Where(s => s.FromX < Width && s.FromY < Length && free[s.FromX, s.FromY] && !home.People.Any(p => (p.X, p.Y) == (s.FromX, s.FromY)))];
        return spots.Count == 0 ? null : spots[Random.Shared.Next(spots.Count)];
    }

    /// <summary>People stand in front of things: how far away, how far along, and whether they turn their back to it.</summary>
    private static Spot? SpotAt(Footprint piece)
    {
        (int front, int side, int length) = piece.Mirrored
            ? (piece.Y + piece.Length, piece.X, piece.Width)
            : (piece.X + piece.Width, piece.Y, piece.Length);
        (int Away, int Along, bool IsSeat)? place = piece.Tag switch
        {
            "Chair" or "Stool" => (0, length / 2, true),
            "Sofa" => (0, 3, true),
            "Bookcase" or "Stove" or "KitchenSink" or "Bollard" => (0, 1, false),
            "Fridge" => (4, 2, false),
            "Guitar" or "Dumbbells" => (1, 1, false),
            _ => null,
        };
        if (place is not var (away, along, isSeat))
        {
            return null;
        }

        (int x, int y) = piece.Mirrored ? (side + along, front + away) : (front + away, side + along);
        return new Spot(piece.Id, piece.X + 1, piece.Y + 1, x, y, isSeat == piece.Mirrored ? "-1" : "1", isSeat);
    }

    private static int Between((int X, int Y) cell, Player player) => Math.Max(Math.Abs(cell.X - player.X), Math.Abs(cell.Y - player.Y));

    /// <summary>The shortest way to any one of the goals that can be reached.</summary>
    private static List<(int X, int Y)>? AcrossRoom(Account owner, Player walker, Func<(int X, int Y), bool> isGoal)
    {
        bool[,] free = FreeCells(owner, walker.LocalRoom);
        var from = new Dictionary<(int X, int Y), (int X, int Y)> { [(walker.X, walker.Y)] = (walker.X, walker.Y) };
        var lengths = new Dictionary<(int X, int Y), int> { [(walker.X, walker.Y)] = 0 };
        var edge = new PriorityQueue<(int X, int Y), int>([((walker.X, walker.Y), 0)]);
        while (edge.TryDequeue(out (int X, int Y) cell, out int length))
        {
            for (int step = 0; step < 9; step++)
            {
                // A diagonal step is longer, or people would zigzag for nothing.
                (int X, int Y) next = (cell.X + step % 3 - 1, cell.Y + step / 3 - 1);
                int further = length + (next.X == cell.X || next.Y == cell.Y ? 10 : 14);
                if (next.X is >= 0 and < Width && next.Y is >= 0 and < Length && free[next.X, next.Y] && further < lengths.GetValueOrDefault(next, int.MaxValue))
                {
                    (from[next], lengths[next]) = (cell, further);
                    edge.Enqueue(next, further);
                }
            }
        }

        (int X, int Y)[] near = [.. from.Keys.Where(isGoal)];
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
        bool[,] free = new bool[Width, Length];
        Fill(2, 3, 70, 71, true);
        foreach (Footprint piece in Furniture(owner, room))
        {
            Fill(piece.X, piece.Y, piece.X + piece.Width - 1, piece.Y + piece.Length - 1, false);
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

    private static IEnumerable<Footprint> Furniture(Account owner, int room)
    {
        JsonObject home = owner.State.Section("interiorUnity");
        foreach ((string id, JsonNode? node) in home.Object(room.ToString(CultureInfo.InvariantCulture)).Object("Furniture") ?? [])
        {
            var piece = (JsonObject)node!;
            FurnitureItem item = FurnitureList.Find(piece.Text("isoTag"), piece.Text("isoName"));
            bool mirrored = piece.Number("orientation") < 0;
            (int width, int length) = mirrored ? (item.Length, item.Width) : (item.Width, item.Length);
            yield return new Footprint(id, item.Category, (int)piece.Number("isoPointX"), (int)piece.Number("isoPointY"), width, length, mirrored);
        }
    }

    /// <summary>The cells that a piece of furniture takes.</summary>
    private sealed record Footprint(string Id, string Tag, int X, int Y, int Width, int Length, bool Mirrored);
}
