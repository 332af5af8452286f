/*
 * Draws a rug on the floor between two corners, in one of several patterns. Rug moves the canvas
 * to the rug's middle, level with the ground, paints fringe, shadow, border and field, and hands
 * the inside to a pattern method. Those methods work in pixels around that middle and receive half
 * the width and half the length. Most patterns are clipped to the field, while Medallion is drawn
 * after the clip ends because it also decorates the border.
 */
namespace Pelmora.Artwork.Places.Indoors;

/// <summary>Woven rugs with fringes. They are drawn level with the floor, in pixels around their middle.</summary>
internal static class Carpets
{
    public static void Rug(
        this Easel g, double x0, double y0, double x1, double y1, Tint field, Tint border, Tint thread, Woven pattern = Woven.Medallion)
    {
        using Easel.Held level = g.OnGround((x0 + x1) / 2, (y0 + y1) / 2);
        // Half sizes, at 20 pixels to a floor unit: a rug from 128 to 154 has w = 260 and is 520
        // wide. Both must exceed the band below, so a Medallion rug has to be more than 4.4 units
        // each way.
        double w = (x1 - x0) * 10;
        double l = (y1 - y0) * 10;
        Shape Inset(double by) => Shape.Box(by - w, by - l, 2 * (w - by), 2 * (l - by), 4);
        // The threads run the full length and 11 pixels past each end. The rug painted over them
        // leaves only those ends in sight, as fringe.
        for (double a = 5 - w; a < w; a += 9)
        {
            g.Stroke(Shape.Line(a, -l - 11, a, l + 11), thread, 3.4);
        }

        g.Fill(Inset(0).Shift(4, 4), "4A2C40", 0.2);
        g.Inked(Inset(0), border);
        double band = pattern == Woven.Medallion ? 44 : 22;
        g.Fill(Inset(band), field);
        using (g.Clip(Inset(band)))
        {
            switch (pattern)
            {
                case Woven.Fans:
                    g.Scales(w, l, 92, thread.Mix(field, 0.6), field, border, field, border);
                    break;
                case Woven.Arches:
                    Arches(g, w, l, [field, border, thread, border.Light(0.4)]);
                    break;
                case Woven.Wreath:
                    Wreath(g, w - band, l - band, border);
                    break;
                case Woven.Hearts:
                    Hearts(g, w, l, border, thread);
                    break;
                case Woven.Snowflake:
                    Snowflake(g, Math.Min(w, l) * 0.7, thread);
                    break;
            }
        }

        // Stroked after the clip has ended, which would otherwise cut away the outer half of this
        // line and all of the one at 7.
        g.Stroke(Inset(band), thread, 4);
        g.Stroke(Inset(7), thread, 2.6);
        if (pattern == Woven.Medallion)
        {
            Medallion(g, w, l, field, border, thread);
        }
        else if (pattern is Woven.Plain or Woven.Snowflake)
        {
            g.Stroke(Inset(band + 18), pattern == Woven.Plain ? border : thread, 3, 0.5);
        }
    }

    /// <summary>Tiles with a quarter of a rainbow each, turned every way.</summary>
    private static void Arches(Easel g, double w, double l, Tint[] colours)
    {
        const double Size = 88;
        // Tiles start at the corner -w, -l and run on until they pass the far edges, where the
        // caller's clip trims them.
        for (int i = 0; (i * Size) - w < w; i++)
        {
            for (int j = 0; (j * Size) - l < l; j++)
            {
                int turn = Flooring.Vary(i, j, 4);
                // The turn picks the corner the arcs spread from: its remainder chooses left or
                // right, its half top or bottom. Turn 2 is left and one tile down.
                var corner = new Spot((i * Size) - w + (turn % 2 * Size), (j * Size) - l + (turn / 2 * Size));
                Shape tile = Shape.Box((i * Size) - w, (j * Size) - l, Size, Size);
                using Easel.Held inside = g.Clip(tile);
                g.Fill(tile, colours[0]);
                for (int ring = 1; ring < 4; ring++)
                {
                    // The discs shrink from 0.87 to 0.58 to 0.29 of the tile, so each leaves a
                    // ring of the one before. Three successive colours of the four are used,
                    // shifted by i + j from tile to tile.
                    g.Dot(corner, Size * (1.16 - (ring * 0.29)), colours[(ring + i + j) % 4]);
                }
            }
        }
    }

    private static void Wreath(Easel g, double w, double l, Tint leaf)
    {
        const double In = 34;
        Shape stem = Shape.Box(In - w, In - l, 2 * (w - In), 2 * (l - In), 40);
        g.Stroke(stem, leaf.Shade(0.3), 4);
        foreach (var (i, (at, angle)) in Outdoors.Paving.Along(stem, step: 21).Index())
        {
            using Easel.Held here = g.Shift(at);
            // Leaves lean to either side of the stem in turn, by 0.8 radians from its direction.
            // Each pass has its own shift, so the rotation does not build up.
            g.Canvas.RotateRadians(angle + (i % 2 == 0 ? 0.8f : -0.8f));
            if (i % 9 == 4)
            {
                g.Inked(Shape.Blob(0, -15, 11, 0, 0, 15, -11, 0).Shift(12, 0), Palette.Butter, 1.6);
            }
            else
            {
                g.Draw(new Shape().From(2, 0).Bend(10, -11, 24, -9, 32, 0).Bend(24, 9, 10, 11, 2, 0).Close(),
                    i % 3 == 0 ? leaf.Light(0.3) : leaf, leaf.Deep, 1.3);
            }
        }
    }

    private static void Hearts(Easel g, double w, double l, Tint border, Tint thread)
    {
        const double Step = 58;
        int row = 0;
        for (double y = -l + 42; y < l; y += Step, row++)
        {
            // Odd rows start half a step, 29 pixels, further along, which sets their hearts
            // between those of the row before.
            for (double x = -w + 42 + (row % 2 * Step / 2); x < w; x += Step)
            {
                // Upright for the viewer, who looks along the rug's diagonal.
                using Easel.Held here = g.Shift(new Spot(x, y));
                g.Canvas.RotateDegrees(-45);
                g.Fill(Shape.Heart(0, 0, 13, -14), row % 2 == 0 ? thread : border);
            }
        }
    }

    private static void Snowflake(Easel g, double reach, Tint thread)
    {
        for (int arm = 0; arm < 6; arm++)
        {
            g.Stroke(Shape.Line(0, 0, 0, -reach), thread, reach * 0.075);
            foreach (var (from, far) in (ReadOnlySpan<(double, double)>)[(0.34, 0.2), (0.56, 0.24), (0.78, 0.16)])
            {
                // The side branches form a V opening outwards. With a reach of 100, the first
                // meets the arm at 34 and has its tips at 48, 20 to each side.
                double tip = reach * (from + (far * 0.7));
                g.Stroke(Shape.Line(-reach * far, -tip, 0, -reach * from, reach * far, -tip), thread, reach * 0.06);
            }

            g.Fill(Shape.Star(0, -reach * 1.06, reach * 0.08, points: 4), thread);
            // Here the rotation is meant to build up: six turns of 60 degrees draw the arms and
            // bring the canvas back to where it began.
            g.Canvas.RotateDegrees(60);
        }

        g.Fill(Shape.Star(0, 0, reach * 0.2, points: 12, inner: 0.8), thread);
    }

    /// <summary>A star of many threads inside a border of diamonds.</summary>
    private static void Medallion(Easel g, double w, double l, Tint field, Tint border, Tint thread)
    {
        int across = (int)(w / 17);
        int along = (int)(l / 17);
        for (int i = 0; i <= across; i++)
        {
            for (int j = 0; j <= along; j++)
            {
                // Spreads the points evenly from 25 - w to w - 25, so the outer ones lie inside
                // the border of 44. With w = 260 there are 15 steps of about 31. Both half sizes
                // must be at least 17, or the division is 0 by 0.
                var at = new Spot((25 - w) * (1 - (2.0 * i / across)), (25 - l) * (1 - (2.0 * j / along)));
                if (i == 0 || j == 0 || i == across || j == along)
                {
                    g.Fill(Shape.Star(at.X, at.Y, 12, 4, 0.7), (i + j) % 2 == 0 ? thread : field);
                }
                else if ((i + j) % 2 == 0 && Math.Abs(at.X) < w - 54 && Math.Abs(at.Y) < l - 54)
                {
                    // Inside, every second point gets a small faint diamond, kept 54 from the edge
                    // to stay clear of the border.
                    g.Fill(Shape.Star(at.X, at.Y, 9, 4), i % 2 == 0 ? thread : border, 0.6);
                }
            }
        }

        double size = Math.Min(w, l) * 0.6;
        foreach (var (part, colour) in (ReadOnlySpan<(double, Tint)>)
            [(1, thread), (0.92, border), (0.62, thread), (0.54, field), (0.24, thread)])
        {
            // The stars go from largest to smallest. In any other order a larger one would bury
            // those before it.
            g.Fill(Shape.Star(0, 0, size * part, 8, 0.76), colour);
        }
    }
}
