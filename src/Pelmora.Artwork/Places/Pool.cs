/*
 * Paints the pool from the ground up: deck, rim, water, and then the toys and rails on top. The
 * outline in water serves for the rim, the fill and the clip, so a change to it moves them all
 * together. Whatever belongs under the surface is drawn while the clip is held; Toys runs after it
 * has ended, since the rails reach over the rim.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>The pool: people swim exactly where water is.</summary>
internal static class Pool
{
    /// <summary>
    /// A basin from (215, 243) to (304, 342) with a bay at the back, from x 263 to 296 and up to y
    /// 221.
    /// </summary>
    private static readonly Plot water = new Plot().And(215, 243, 263, 243, 263, 221, 296, 221, 296, 243, 304, 243, 304, 342, 215, 342);

    /// <summary>Warm stones around the basin, as far as the sunbeds stand.</summary>
    private static readonly Plot deck = new Plot().And(191, 241, 251, 241, 251, 212, 308, 212, 308, 241, 327, 241, 327, 354, 191, 354);

    public static void Draw(Easel g)
    {
        g.Pave(deck, "F3E4C8", 4.5);
        Shape surface = water.ToShape();
        // Strokes run from wide to narrow, centred on the outline, and the fill later covers their
        // inner half. Of the 53 pixels of light stone 26.5 remain outside, with 2.5 of ink around
        // them.
        g.Stroke(surface, "A98F68", 66, 0.35);
        g.Stroke(surface, Grounds.Slab.Ink, 58);
        g.Stroke(surface, "FFF6E4", 53);
        g.Stroke(surface, "7FC3D8", 16);
        Spot top = Iso.At(240, 230);
        Spot low = Iso.At(290, 340);
        g.Fill(surface, Fade.Along(top.X, top.Y, low.X, low.Y, (0, "B9EDF0", 1), (0.5, "8FDCE8", 1), (1, "6CC4E0", 1)));
        using (g.Clip(surface))
        {
            // tiles on the ground shine through
            for (double a = 210; a < 345; a += 4.5)
            {
                g.Trace("FFFFFF", 2, 0.3, a, 215, a, 345);
                g.Trace("FFFFFF", 2, 0.3, 210, a, 306, a);
            }

            foreach (double y in (ReadOnlySpan<double>)[268, 293, 318])
            {
                g.Trace("4FA3CB", 12, 0.4, 219, y, 300, y);
            }

            // the walls of the basin lie in the shade at the back
            g.Fill(Grounds.Area(215, 243, 304, 245.2), "3E8FB8", 0.3);
            g.Fill(Grounds.Area(215, 243, 217.2, 342), "3E8FB8", 0.22);
            g.Fill(Grounds.Area(263, 221, 296, 223.2), "3E8FB8", 0.3);
            g.Fill(Grounds.Area(263, 221, 265.2, 243), "3E8FB8", 0.22);
            g.Ripples(new View(-2700, 4400, 1700, 6600), "pool");
            foreach (double y in (ReadOnlySpan<double>)[257, 266, 275, 284])
            {
                Spot p = Iso.At(219, y);
                g.Fill(Shape.Oval(p.X, p.Y, 92, 44), "FFFFFF", 0.55);
                g.Fill(Shape.Oval(p.X + 26, p.Y + 12, 66, 30), "FFFFFF", 0.6);
            }
        }

        // Painted after the clip has ended, so the line shows on both sides of the outline and
        // covers the border of the fill.
        g.Stroke(surface, "4FA3CB", 4, 0.8);
        Toys(g);
    }

    private static void Toys(Easel g)
    {
        foreach (var (x, y, colour) in (ReadOnlySpan<(double, double, Tint)>)[(252, 300, Palette.Coral), (286, 322, Palette.Butter), (236, 326, Palette.Rose)])
        {
            Spot p = Iso.At(x, y);
            g.Fill(Shape.Oval(p.X + 4, p.Y + 10, 56, 24), "3E8FB8", 0.3);
            Shape ring = Shape.Oval(p.X, p.Y, 40, 19);
            g.Stroke(ring, colour.Ink, 27);
            g.Stroke(ring, colour, 22);
            // Steps of two give 0, 90, 180 and 270 degrees, so four light marks sit on the middle
            // line of the ring, with its radii of 40 and 19.
            for (int i = 0; i < 8; i += 2)
            {
                var (sin, cos) = Math.SinCos(i * Math.PI / 4);
                g.Fill(Shape.Oval(p.X + cos * 40, p.Y + sin * 19, 10, 9), "FFF6E4");
            }

            g.Stroke(Shape.Curve(p.X - 34, p.Y - 16, p.X, p.Y - 25, p.X + 34, p.Y - 16), "FFFFFF", 3, 0.7);
        }

        // steps with rails at two places
        foreach (double x in (ReadOnlySpan<double>)[240, 284])
        {
            // Two rails 3.4 cells apart make one ladder at y 342, the near edge of the basin.
            foreach (double side in (ReadOnlySpan<double>)[0, 3.4])
            {
                Spot p = Iso.At(x + side, 342);
                Shape rail = new Shape().From(p.X - 12, p.Y + 14).Bend(p.X - 12, p.Y - 52, p.X + 30, p.Y - 62, p.X + 30, p.Y - 6);
                g.Stroke(rail, "6E7F93", 9);
                g.Stroke(rail, "E3ECF3", 5);
            }
        }
    }
}
