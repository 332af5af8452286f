namespace Pelmora.Artwork.Painting;

/// <summary>
/// From the room to the picture: x cells to the lower right, y cells to the lower left, heights in pixels straight up. The
/// result counts from a piece's anchor, the back corner of its footprint, with y down.
/// </summary>
internal static class Iso
{
    public static Spot At(double x, double y, double z = 0) => new(20 * (x - y), (10 * (x + y)) - z);

    /// <summary>Lays a drawing in (x cells, y cells) onto a level plane.</summary>
    public static Shape Top(double z, Shape flat) => flat.Map(p => At(p.X, p.Y, z));

    /// <summary>Lays a drawing in (y cells, z pixels) onto a plane that looks to the lower right: the front of a piece.</summary>
    public static Shape Front(double x, Shape flat) => flat.Map(p => At(x, p.X, p.Y));

    /// <summary>Lays a drawing in (x cells, z pixels) onto a plane that looks to the lower left.</summary>
    public static Shape Side(double y, Shape flat) => flat.Map(p => At(p.X, y, p.Y));

    /// <summary>A rectangle on the ground, in cells.</summary>
    public static Shape Area(double x0, double y0, double x1, double y1, double radius = 0) =>
        Top(0, Shape.Box(x0, y0, x1 - x0, y1 - y0, radius));

    /// <summary>A panel on an upright plane, from (a0, z0) to (a1, z1); the radius is in pixels.</summary>
    public static Shape Panel(double a0, double z0, double a1, double z1, double radius = 0) =>
        Shape.Box(a0, z0, a1 - a0, z1 - z0, radius / 20, radius);

    /// <summary>A level cut through a box whose upright edges are round.</summary>
    public static void Ring(List<Spot> into, double x0, double y0, double x1, double y1, double radius, double z)
    {
        double r = Math.Max(0, Math.Min(radius, Math.Min(x1 - x0, y1 - y0) / 2));
        if (r < 0.02)
        {
            into.AddRange([At(x1, y1, z), At(x0, y1, z), At(x0, y0, z), At(x1, y0, z)]);
            return;
        }

        int steps = (int)Math.Clamp(4 + (r * 7), 5, 20);
        for (int corner = 0; corner < 4; corner++)
        {
            double x = corner is 0 or 3 ? x1 - r : x0 + r;
            double y = corner < 2 ? y1 - r : y0 + r;
            for (int i = 0; i <= steps; i++)
            {
                var (sin, cos) = Math.SinCos((corner + ((double)i / steps)) * Math.PI / 2);
                into.Add(At(x + (r * cos), y + (r * sin), z));
            }
        }
    }

    public static Shape Ring(double x0, double y0, double x1, double y1, double radius, double z)
    {
        var ring = new List<Spot>();
        Ring(ring, x0, y0, x1, y1, radius, z);
        return Shape.Polygon(ring);
    }

    /// <summary>The smallest outline without dents around all spots, always turning the same way. Sorts the list.</summary>
    public static List<Spot> Hull(List<Spot> spots)
    {
        spots.Sort(static (a, b) => a.X != b.X ? a.X.CompareTo(b.X) : a.Y.CompareTo(b.Y));
        var hull = new List<Spot>(64);
        Half(spots, hull, 0, 1);
        hull.RemoveAt(hull.Count - 1);
        Half(spots, hull, spots.Count - 1, -1);
        hull.RemoveAt(hull.Count - 1);
        return hull;
    }

    private static void Half(List<Spot> spots, List<Spot> hull, int from, int step)
    {
        int start = hull.Count;
        for (int i = from; i >= 0 && i < spots.Count; i += step)
        {
            Spot next = spots[i];
            while (hull.Count >= start + 2 && Turn(hull[^2], hull[^1], next) <= 0.001)
            {
                hull.RemoveAt(hull.Count - 1);
            }

            hull.Add(next);
        }
    }

    private static double Turn(Spot a, Spot b, Spot c) => ((b.X - a.X) * (c.Y - a.Y)) - ((b.Y - a.Y) * (c.X - a.X));
}
