/*
 * Adds small furnishings to an Easel as extension methods that do not call one another. Garland
 * and Flags hang things on a slack line between two points of the picture and share one set of
 * colours; Parasol, Lounger and Fence stand at places on the ground plan; Trodden follows a given
 * shape. Each paints its far or lower parts first and lets the nearer ones cover them.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>Smaller things of parks, shores and squares.</summary>
internal static class SmallFixtures
{
    /// <summary>
    /// Used in turn by index modulo the length, for bulbs and flags alike, so a change of colour or
    /// order shows in both.
    /// </summary>
    private static readonly Tint[] bulbs = [Palette.Butter, Palette.Coral, Palette.Mint, Palette.Rose, "8FD0F0"];

    /// <summary>A string of bulbs between two points.</summary>
    public static void Garland(this Easel g, Spot from, Spot to, double sag, double size)
    {
        // About one gap for every 46 of length, and at least four: a distance of 460 gives ten
        // gaps and nine bulbs, as the two ends stay free.
        int count = Math.Max(4, (int)((to - from).Length / 46));
        var line = new List<Spot>();
        for (int i = 0; i <= count * 2; i++)
        {
            // The line is sampled twice per gap, so every second sample is the very point where a
            // bulb hangs and the bulbs stay on the curve.
            line.Add(Spot.Slack(from, to, sag, i / (count * 2.0)));
        }

        g.Stroke(Shape.Smooth(line, false), "4C6A7E", 2.6);
        for (int i = 1; i < count; i++)
        {
            Spot p = Spot.Slack(from, to, sag, (double)i / count);
            Tint bulb = bulbs[i % bulbs.Length];
            g.Fill(Shape.Oval(p.X, p.Y + size, size * 3, size * 3),
                Fade.Around(p.X, p.Y + size, size * 3, size * 3, (0, bulb, 0.5), (1, bulb, 0)));
            g.Ball(new Spot(p.X, p.Y + size), size, bulb, 1.6);
        }
    }

    /// <summary>Little flags between two points.</summary>
    public static void Flags(this Easel g, Spot from, Spot to, double sag = 34)
    {
        int count = Math.Max(4, (int)((to - from).Length / 34));
        for (int i = 0; i < count; i++)
        {
            // A flag takes up the part from 0.12 to 0.88 of its share, which leaves a gap to the
            // next. Both corners lie on the slack line, so flags tilt with it.
            Spot a = Spot.Slack(from, to, sag, (i + 0.12) / count);
            Spot b = Spot.Slack(from, to, sag, (i + 0.88) / count);
            Tint cloth = bulbs[i % bulbs.Length];
            g.Draw(Shape.Line(a.X, a.Y, b.X, b.Y, (a.X + b.X) / 2, ((a.Y + b.Y) / 2) + 26).Close(), cloth, cloth.Ink, 1.6);
            g.Stroke(Shape.Line(a.X, a.Y, b.X, b.Y), "4C6A7E", 2.2);
        }
    }

    /// <summary>
    /// The place is the foot of the pole on the ground; high and radius are measured on the
    /// picture.
    /// </summary>
    public static void Parasol(this Easel g, double x, double y, Tint cloth, double high, double radius)
    {
        Spot p = Iso.At(x, y);
        g.Blur(Shape.Oval(p.X + 40, p.Y + 14, radius * 0.9, radius * 0.42), "6A5236", 7, 0.22);
        g.Stroke(Shape.Line(p.X, p.Y, p.X, p.Y - high), "B9A27E", 8);
        g.Stroke(Shape.Line(p.X - 1, p.Y, p.X - 1, p.Y - high), "FFF6E4", 4.6);
        // The rim hangs 18 below the top of the pole and the tip rises 34 above it, which gives
        // the cloth its slope.
        double rim = p.Y - high + 18;
        double top = p.Y - high - 34;
        const int Panels = 8;
        for (int i = 0; i < Panels; i++)
        {
            // Only the near half of the rim shows; the panels meet at the tip.
            double a = Math.PI * i / Panels;
            double b = Math.PI * (i + 1) / Panels;
            // Angles run over half a turn from the left end to the right. The factor 0.34 flattens
            // the circle: with a radius of 100 the middle of the rim lies 34 lower than its ends.
            var left = new Spot(p.X - (Math.Cos(a) * radius), rim + (Math.Sin(a) * radius * 0.34));
            var right = new Spot(p.X - (Math.Cos(b) * radius), rim + (Math.Sin(b) * radius * 0.34));
            Tint colour = i % 2 == 0 ? cloth : "FFF6E4";
            Shape panel = new Shape().From(p.X, top)
                .Bend(p.X + ((left.X - p.X) * 0.55), top + 4, left.X, rim - 26, left.X, left.Y)
                .Bend(left.X + ((right.X - left.X) * 0.3), left.Y - 4, right.X - ((right.X - left.X) * 0.3), right.Y - 4, right.X, right.Y)
                .Bend(right.X, rim - 26, p.X + ((right.X - p.X) * 0.55), top + 4, p.X, top).Close();
            // The left four panels are mixed towards the light and the right four towards the
            // shaded side.
            g.Draw(panel, i < Panels / 2 ? colour.Top.Mix(colour, 0.4) : colour.Right.Mix(colour, 0.4), cloth.Ink, 2);
        }

        g.Ball(new Spot(p.X, top - 2), 6, Palette.Butter, 1.6);
    }

    /// <summary>A sunbed whose head lies at the low end of x.</summary>
    public static void Lounger(this Easel g, double x, double y, Tint cloth)
    {
        g.Blur(Iso.Ring(x, y, x + 9.4, y + 4, 0.4, 0), "6A5236", 4, 0.28);
        g.Box(x, y, 14, x + 9, y + 3.6, 24, "E8C79A", 0.2, 2, 0, 2.2);
        g.Box(x + 2.6, y + 0.3, 24, x + 8.7, y + 3.3, 33, cloth, 0.4, 5, 0, 2);
        // The backrest starts at 32, just under the mattress top at 33, so no gap shows where they
        // meet. It leans towards low x as it rises to 70.
        Shape back = Shape.Polygon(Iso.At(x + 2.7, y + 0.3, 32), Iso.At(x + 2.7, y + 3.3, 32),
            Iso.At(x + 0.2, y + 3.3, 70), Iso.At(x + 0.2, y + 0.3, 70));
        g.Draw(back, cloth.Top, cloth.Ink, 2.2);
        g.Box(x + 1, y + 0.7, 52, x + 1.8, y + 2.9, 66, Palette.Cream, 0.3, 5, 0, 1.8);
    }

    /// <summary>A low fence of posts and two rails.</summary>
    public static void Fence(this Easel g, double x0, double y0, double x1, double y1, Tint wood, double high)
    {
        // The fence is a straight line along the longer extent, or along y if both are equal; the
        // other extent is ignored. The first corner must hold the lower values.
        double length = Math.Max(x1 - x0, y1 - y0);
        bool alongX = x1 - x0 > y1 - y0;
        // This counts gaps, so one more post is set: a length of 40 gives 6 gaps and 7 posts. The
        // least of 1 keeps the divisions below from dividing by zero.
        int posts = Math.Max(1, (int)Math.Round(length / 7));
        foreach (double z in (ReadOnlySpan<double>)[high * 0.4, high * 0.78])
        {
            g.Box(x0, y0, z - 5, alongX ? x1 : x0 + 0.35, alongX ? y0 + 0.35 : y1, z + 5, wood, 0.1, 2, 0, 2, 0);
        }

        for (int i = 0; i <= posts; i++)
        {
            double x = alongX ? x0 + ((x1 - x0) * i / posts) : x0;
            double y = alongX ? y0 : y0 + ((y1 - y0) * i / posts);
            g.Box(x - 0.3, y - 0.3, 0, x + 0.5, y + 0.5, high, wood, 0.2, 4, 0, 2.2, 0.1);
        }
    }

    /// <summary>Snow on the ground that people have pressed flat.</summary>
    public static void Trodden(this Easel g, Shape way, double width)
    {
        // The darker band is 10 wider, so 5 of it shows as an edge on each side.
        g.Stroke(way, "C9DAE6", width + 10, 0.8);
        g.Stroke(way, "E6EEF4", width);
    }
}
