namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>What wooden furniture has in common: grain, boards, and recesses that one looks into from the front.</summary>
internal static class Timber
{
    /// <summary>Long calm lines on a level board, along y.</summary>
    public static void Grain(this Easel g, double z, double x0, double y0, double x1, double y1, Tint wood, Pick pick)
    {
        double length = y1 - y0;
        for (double x = x0 + 0.5; x < x1 - 0.3; x += pick.Between(0.75, 1.25))
        {
            double from = pick.Part() * length * 0.5;
            double to = Math.Min(length, from + (length * pick.Between(0.25, 0.65)));
            double bend = pick.Between(-0.08, 0.08);
            g.Stroke(Iso.Top(z, Shape.Curve(x, y0 + from, x + bend, y0 + ((from + to) / 2), x, y0 + to)), wood.Right, 1.6, 0.45);
        }
    }

    /// <summary>
    /// A recess in the front plane x, as deep as <paramref name="back"/>: draw the contents until the answer is disposed.
    /// </summary>
    public static Recess Niche(
        this Easel g, double x, double back, double y0, double z0, double y1, double z1, Tint inside, double radius = 3)
    {
        Shape opening = Iso.Front(x, Iso.Panel(y0, z0, y1, z1, radius));
        Easel.Held clip = g.Clip(opening);
        g.Fill(Iso.Front(back, Shape.Box(y0 - 2, z0 - 2, y1 - y0 + 4, z1 - z0 + 60)), inside.Deep);
        g.Fill(opening, "5A2E20", 0.2);
        g.Fill(Shape.Polygon(Iso.At(back, y0, z0), Iso.At(x, y0, z0), Iso.At(x, y0, z1 + 40), Iso.At(back, y0, z1 + 40)),
            inside.Mix(inside.Deep, 0.35));
        g.Fill(Shape.Polygon(Iso.At(back, y0, z0), Iso.At(x, y0, z0), Iso.At(x, y1, z0), Iso.At(back, y1, z0)),
            inside.Top.Mix(inside.Deep, 0.25));
        return new Recess(g, clip, opening, inside);
    }

    /// <summary>Books side by side on a shelf, from y0 to y1.</summary>
    public static void Books(this Easel g, double x, double y0, double y1, double z, double room, Pick pick)
    {
        double y = y0;
        while (true)
        {
            double thick = pick.Between(0.40, 0.72);
            if (y + thick > y1)
            {
                return;
            }

            double high = room * pick.Between(0.74, 0.94);
            double depth = pick.Part() * 0.25;
            Tint binding = pick.Of(Palette.Many).Mix(Palette.Cream, 0.12);
            g.Box(x - 1.7, y, z, x - depth, y + thick, z + high, binding, 0.06, 1.5, 0, 1.3, 0.1);
            g.Stroke(Iso.Front(x - depth, Shape.Line(y + 0.08, z + (high * 0.78), y + thick - 0.08, z + (high * 0.78))),
                binding.Light(0.7), 1.6, 0.9);
            y += thick + 0.015;
        }
    }

    /// <summary>A small pot with leaves for shelves and boards.</summary>
    public static void SmallPlant(this Easel g, double x, double y, double z, Tint pot)
    {
        Spot foot = Iso.At(x, y, z);
        foreach (var (dx, dy, wide, dark) in leaves)
        {
            g.Leaf(foot.X, foot.Y - 16, foot.X + dx, foot.Y + dy, wide, dark ? Palette.Leaf : "6BBF7C");
        }

        g.Turned(x, y, pot, [(8.5, z), (12, z + 18)], 1.5, false);
    }

    private static readonly (double X, double Y, double Wide, bool Dark)[] leaves =
        [(-21, -34, 6.5, true), (20, -33, 6.5, true), (-9, -43, 7, false), (10, -42, 6.5, false)];

    internal readonly struct Recess(Easel easel, Easel.Held clip, Shape opening, Tint frame) : IDisposable
    {
        public void Dispose()
        {
            clip.Dispose();
            easel.Stroke(opening, frame.Ink, 1.8, 0.9);
        }
    }
}
