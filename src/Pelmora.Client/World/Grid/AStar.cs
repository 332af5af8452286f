namespace Pelmora.Client;

/// <summary>Finds the shortest way over the cells that can be walked.</summary>
public sealed class AStar : SingleComponent<AStar>
{
    private const double StraightCost = 1;
    private const double DiagonalCost = 1.4142135;

    private readonly PriorityQueue<Knot, long> open = new();

    /// <summary>The cells around the end from which the start may still be reached.</summary>
    private readonly Queue<Knot> around = new();
    private readonly Knot[] neighbours = new Knot[9];
    private IsoEngine isoEngine = null!;
    private int search;

    /// <summary>
    /// The cells from the start to the end, both included. An empty way means that none exists; null that there is nothing to walk:
    /// the end is blocked or outside, or it is the start.
    /// </summary>
    public List<GridPoint>? findPath(float startX, float startY, float endX, float endY)
    {
        Knot? start = isoEngine.GetKnot(Rounding.Whole(startX), Rounding.Whole(startY));
        Knot? end = isoEngine.GetKnot(Rounding.Whole(endX), Rounding.Whole(endY));
        if (start is null || end is not { walkable: true } || start == end)
        {
            return null;
        }

        if (!start.walkable)
        {
            return [];
        }

        search++;
        open.Clear();
        around.Clear();
        around.Enqueue(end);
        end.ReachesEnd = search;
        bool met = false;
        Note(start, null, 0, end);
        while (open.TryDequeue(out Knot? current, out _))
        {
            // A cell that was reached again by a shorter way is in the queue more than once.
            if (current.IsClosed)
            {
                continue;
            }

            if (current == end)
            {
                return Route(end);
            }

            current.IsClosed = true;
            Expand(current, end);

            // A walled-in end is found out from its own side, long before all ground on this side has been looked at.
            if (!met && !(met = Spread()) && around.Count == 0)
            {
                return [];
            }
        }

        return [];
    }

    /// <summary>The length of the way between two cells where nothing is in it.</summary>
    public static double diagonal(Knot knot, Knot endKnot)
    {
        int x = Math.Abs(knot.x - endKnot.x);
        int y = Math.Abs(knot.y - endKnot.y);
        int both = Math.Min(x, y);
        return (both * DiagonalCost) + ((x + y - (2 * both)) * StraightCost);
    }

    protected override void Created()
    {
        base.Created();
        isoEngine = Object.Get<IsoEngine>()!;
    }

    private static List<GridPoint> Route(Knot end)
    {
        var route = new List<GridPoint>();
        for (Knot? knot = end; knot is not null; knot = knot.parent)
        {
            route.Add(new GridPoint(knot.x, knot.y));
        }

        route.Reverse();
        return route;
    }

    /// <summary>Goes one cell further out from the end. True when that meets the search.</summary>
    private bool Spread()
    {
        foreach (Knot next in Neighbours(around.Dequeue()))
        {
            if (next.Search == search)
            {
                return true;
            }

            if (next.ReachesEnd != search)
            {
                next.ReachesEnd = search;
                around.Enqueue(next);
            }
        }

        return false;
    }

    private void Expand(Knot current, Knot end)
    {
        foreach (Knot next in Neighbours(current))
        {
            if (next.Search == search && next.IsClosed)
            {
                continue;
            }

            double step = next.x == current.x || next.y == current.y ? StraightCost : DiagonalCost;
            double cost = current.g + (step * next.costMultiplier);
            if (next.Search != search || cost < next.g)
            {
                Note(next, current, cost, end);
            }
        }
    }

    /// <summary>The cells to which one can step from this one, and the cell itself.</summary>
    private ReadOnlySpan<Knot> Neighbours(Knot knot)
    {
        Knot[,] knots = isoEngine.Knots;
        int lastX = Math.Min(knot.x + 1, knots.GetLength(0) - 1);
        int lastY = Math.Min(knot.y + 1, knots.GetLength(1) - 1);
        int count = 0;
        for (int x = Math.Max(knot.x - 1, 0); x <= lastX; x++)
        {
            for (int y = Math.Max(knot.y - 1, 0); y <= lastY; y++)
            {
                if (knots[x, y] is { walkable: true } next)
                {
                    neighbours[count++] = next;
                }
            }
        }

        return neighbours.AsSpan(0, count);
    }

    private void Note(Knot knot, Knot? parent, double cost, Knot end)
    {
        knot.Search = search;
        knot.IsClosed = false;
        knot.parent = parent;
        knot.g = cost;
        double left = diagonal(knot, end);

        open.Enqueue(knot, (Units(cost + left) << 30) | Units(left));
    }

    /// <summary>
    /// Whole numbers keep equal sums equal, so that among equally good cells the one nearest to the end can come first: its way is
    /// the lower half of a place in the queue. Both halves hold ways of 4000 cells and more.
    /// </summary>
    private static long Units(double length) => (long)((length * (1 << 18)) + 0.5);
}
