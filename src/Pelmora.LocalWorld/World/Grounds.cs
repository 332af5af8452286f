using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>Where a neighbour can walk without running into anything.</summary>
internal static class Grounds
{
    /// <summary>The cells of a home, with its yard.</summary>
    private const int Width = 94;
    private const int Length = 84;

    /// <summary>The floor of a room, between its four walls.</summary>
    private static readonly Area floor = new(2, 3, 70, 71);

    /// <summary>Where furniture may stand in a home: anywhere before the two back walls.</summary>
    public static readonly Area Furnishable = new(floor.X0, floor.Y0, Width - 1, Length - 1);

    /// <summary>How much room strollers in a location leave to those who stand there.</summary>
    private const int Apart = 7;

    /// <summary>How far from their company people stroll in a home: not on their toes, and not out of their sight.</summary>
    private const int Closest = 6;
    private const int Farthest = 16;

    /// <summary>All cells of a place, whether one can stand there or not; none where everybody is alone.</summary>
    public static Area Of(Place? place) => place is { IsHome: true }
        ? new Area(0, 0, Width - 1, Length - 1)
        : PublicLocation.Find(place?.Name ?? "")?.Ground ?? new Area(0, 0, -1, -1);

    /// <summary>The cells to some spot nearby, from the one where the walker stands.</summary>
    public static List<(int X, int Y)>? Path(Place place, Player walker, Player company)
    {
        if (place.IsHome)
        {
            return Across(FreeAround(walker), walker,
                cell => Between(cell, walker) > 3 && Between(cell, company) is >= Closest and <= Farthest);
        }

        if (PublicLocation.Find(place.Name) is not { } location)
        {
            return null;
        }

        (int X, int Y) goal = Haunt(location, place);
        return Across(location.Free.Contains, walker, cell => cell == goal);
    }

    /// <summary>The cells to where one uses a piece of furniture; null when no way leads there.</summary>
    public static List<(int X, int Y)>? Path(Player walker, UseSpot spot) =>
        Across(FreeAround(walker), walker, cell => cell == (spot.FromX, spot.FromY));

    /// <summary>Can a cell be walked where somebody is?</summary>
    public static bool IsFree(Player walker, (int X, int Y) cell) => FreeAround(walker)(cell);

    /// <summary>Somewhere to stand in a location where one hides neither who comes in nor anybody who is there.</summary>
    public static (int X, int Y) Haunt(PublicLocation location, Place place) => Random.Shared.GetItems(location.Haunts, 20).MaxBy(cell =>
        place.People.Select(other => (other.X, other.Y))
            .Append(location.Entrance).Select(other => Beside(cell, other)).Append(Apart).Min());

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

    /// <summary>Everything that stands in a room of a home.</summary>
    public static IEnumerable<Footprint> Furniture(Account owner, int room)
    {
        foreach ((string id, JsonNode? node) in owner.Rooms.Object(room.ToString(CultureInfo.InvariantCulture)).Object("Furniture") ?? [])
        {
            var piece = (JsonObject)node!;
            yield return Footprint.Of(
                id, piece.Text("isoTag"), piece.Text("isoName"), (int)piece.Number("isoPointX"),
                (int)piece.Number("isoPointY"), piece.Number("orientation") < 0);
        }
    }

    /// <summary>A seat or something to do that is free where somebody is.</summary>
    public static UseSpot? FreeSpot(Player guest)
    {
        IEnumerable<UseSpot> all = guest.Place switch
        {
            { IsHome: true, Owner: { } owner } => Furniture(owner, guest.LocalRoom).Select(piece => piece.Spot()).OfType<UseSpot>(),
            { } place => PublicLocation.Find(place.Name)?.Spots ?? [],
            null => [],
        };
        Func<(int X, int Y), bool> isFree = FreeAround(guest);
        HashSet<(int, int)> taken = [.. (guest.Place?.People ?? []).Select(p => (p.X, p.Y))];

        // A slide takes one rider at a time, whom the world has at its exit from the start.
        return all.Where(
            s => isFree((s.FromX, s.FromY)) && !taken.Contains((s.FromX, s.FromY)) && !(s.Exit is { } exit && taken.Contains(exit)))
            .Shuffle().FirstOrDefault();
    }

    /// <summary>How far apart two people look, in cells: they are higher than they are wide, and the view is from above.</summary>
    private static int Beside((int X, int Y) cell, (int X, int Y) other)
    {
        var (x, y) = (cell.X - other.X, cell.Y - other.Y);
        return Math.Max(Math.Abs(x - y), Math.Abs(x + y) / 3);
    }

    private static int Between((int X, int Y) cell, Player player) => Between(cell, (player.X, player.Y));

    private static int Between((int X, int Y) cell, (int X, int Y) other) =>
        Math.Max(Math.Abs(cell.X - other.X), Math.Abs(cell.Y - other.Y));

    /// <summary>Tells which cells can be walked where somebody is.</summary>
    private static Func<(int X, int Y), bool> FreeAround(Player walker)
    {
        if (walker.Place is { IsHome: true, Owner: { } owner })
        {
            bool[,] free = FreeCells(owner, walker.LocalRoom);
            return cell => cell.X is >= 0 and < Width && cell.Y is >= 0 and < Length && free[cell.X, cell.Y];
        }

        return PublicLocation.Find(walker.Place?.Name ?? "") is { } location ? location.Free.Contains : _ => false;
    }

    /// <summary>The shortest way to any one of the goals that can be reached.</summary>
    private static List<(int X, int Y)>? Across(Func<(int X, int Y), bool> isFree, Player walker, Func<(int X, int Y), bool> isGoal)
    {
        var from = new Dictionary<(int X, int Y), (int X, int Y)> { [(walker.X, walker.Y)] = (walker.X, walker.Y) };
        var lengths = new Dictionary<(int X, int Y), int> { [(walker.X, walker.Y)] = 0 };
        var edge = new PriorityQueue<(int X, int Y), int>([((walker.X, walker.Y), 0)]);
        while (edge.TryDequeue(out (int X, int Y) cell, out int length))
        {
            for (int step = 0; step < 9; step++)
            {
                // A diagonal step is longer, or people would zigzag for nothing.
                (int X, int Y) next = (cell.X + (step % 3) - 1, cell.Y + (step / 3) - 1);
                int further = length + (next.X == cell.X || next.Y == cell.Y ? 10 : 14);
                if (isFree(next) && further < lengths.GetValueOrDefault(next, int.MaxValue))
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
        Fill(floor.X0, floor.Y0, floor.X1, floor.Y1, true);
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
}
