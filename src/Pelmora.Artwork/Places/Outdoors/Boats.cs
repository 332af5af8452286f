/*
 * Adds drawings of floating things, and of the jetty beside them, to the Easel. Places and lengths
 * along the floor are in cells, heights in pixels, with the water lying below height 0 at a jetty.
 * The class keeps no state, and the methods build on each other: Sailboat starts from Rowboat, and
 * Jetty hangs up a Lifebuoy. Each one paints from back to front, so the order of its calls decides
 * what covers what.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>What floats: boats that people would fit in, swans and rings.</summary>
internal static class Boats
{
    /// <summary>A rowing boat 18 cells long that lies along x.</summary>
    public static void Rowboat(this Easel g, double x, double y, Tint paint)
    {
        // The outline at a given scale and height. It is scaled around the boat's own origin
        // before x and y are added, so the layers stay centred.
        Shape Hull(double size, double up) =>
            Iso.Top(up, new Shape().From(-8, -2.4).Bend(-3, -4.4, 5, -4.2, 10, 0).Bend(5, 4.2, -3, 4.4, -8, 2.4).Close()
                .Map(p => new Spot(x + (p.X * size), y + (p.Y * size))));
        g.Fill(Hull(1.05, -10), "2F7EAE", 0.3);
        g.Stroke(Hull(0.92, -3), "FFFFFF", 7, 0.7);
        // The side is a stack of 13 outlines, 4 pixels apart, that widen from 0.84 to 1 at height
        // 48. All the ink goes down before any paint: the fills then hide the inner lines and
        // leave ink only around the whole hull. One joint loop would leave lines between the
        // layers.
        for (int up = 0; up <= 48; up += 4)
        {
            g.Stroke(Hull(0.84 + (up / 300.0), up), paint.Ink, 5);
        }

        for (int up = 0; up <= 48; up += 4)
        {
            // Layers 28 and 32 form the cream stripe; the others lighten from a shade of about
            // 0.53 at the water to 0 at the rim.
            g.Fill(Hull(0.84 + (up / 300.0), up), up is 28 or 32 ? Strokes.Cream : paint.Shade((48 - up) / 90.0));
        }

        g.Fill(Hull(1, 48), Strokes.Timber.Shade(0.6));
        // Floor and benches are cut to the opening, because the benches are 8 cells wide and the
        // hull narrows towards its ends.
        using (g.Clip(Hull(1, 48)))
        {
            g.Inked(Hull(0.84, 18), Strokes.Timber.Shade(0.15), 1.6);
            foreach (double seat in (ReadOnlySpan<double>)[-7, -2, 3.4])
            {
                g.Box(x + seat, y - 4, 34, x + seat + 1.8, y + 4, 40, Strokes.Timber.Top, edge: 0.05, top: 0, line: 1.8);
            }
        }

        // Drawn after the inside, so that the rim covers the cut ends of the benches.
        g.Rod(Hull(1, 48), Strokes.Cream, 6);
        g.Rod(Iso.At(x + 1, y, 62), Iso.At(x - 3, y + 7, 14), Strokes.Timber, 5);
        // The blade carries on from the shaft's lower end, nearly three times as thick.
        g.Rod(Iso.At(x - 3, y + 7, 14), Iso.At(x - 3.8, y + 8.6, 4), Strokes.Timber, 14);
    }

    public static void Sailboat(this Easel g, double x, double y, Tint paint)
    {
        // The hull goes first. The sails' plane starts at height 40, below the rim at 48, so the
        // mast's foot stands inside the boat.
        g.Rowboat(x, y, paint);
        using Easel.Held sails = g.OnWall(Facade.AlongX(y), x + 2, up: 40);
        Shape main = new Shape().From(-8, -470).Bend(-90, -360, -170, -200, -190, -64).To(-8, -64).Close();
        g.Fill(main, "FFFBF2");
        using (g.Clip(main))
        {
            // The stripes are wider than the sail and are clipped to it; its outline is stroked
            // later so that it stays whole.
            g.Fill(Shape.Box(-200, -170, 200, 44).Add(Shape.Box(-200, -260, 200, 44)), paint);
        }

        g.Stroke(main, Strokes.Cream.Ink, 2.4);
        g.Inked(new Shape().From(8, -430).Bend(80, -300, 130, -150, 150, -24).To(12, -64).Close(), Palette.Butter.Light(0.3));
        g.Rod(Shape.Line(0, 0, 0, -500).Add(Shape.Line(0, -60, -196, -60)), Strokes.Timber, 8);
        g.Inked(Shape.Line(3, -502, 56, -490, 3, -474).Close(), Palette.Coral);
    }

    public static void Swan(this Easel g, double x, double y, bool left)
    {
        using Easel.Held here = g.Standing(x, y, mirrored: left);
        Tint white = "FAFCFF";
        g.Fill(Shape.Oval(0, 10, 58, 15), "2F7EAE", 0.25);
        g.Stroke(Shape.Oval(0, 6, 70, 20), "FFFFFF", 2.6, 0.7);
        // The neck comes before the body, which covers its lower end. The bird is drawn facing
        // right, and mirroring turns it to the left.
        g.Rod(Shape.Curve(34, -8, 40, -34, 26, -66, 34, -86, 46, -78), white, 11);
        g.Inked(Shape.Blob(-58, -34, -26, -26, 14, -26, 44, -12, 32, 10, -24, 10), white);
        g.Inked(Shape.Blob(-44, -48, -8, -40, 18, -16, -4, -2, -32, -14), white, 1.8);
        g.Inked(Shape.Line(49, -84, 64, -66, 45, -73).Close(), Palette.Coral, 1.4);
        g.Fill(Shape.Oval(42, -83, 2, 2), "3A3948");
    }

    /// <summary>A striped ring around the origin of the plane that is being drawn on.</summary>
    public static void Lifebuoy(this Easel g, double radius, Tint colour)
    {
        Shape ring = Shape.Oval(0, 0, radius, radius);
        // The rod is 0.62 of the radius thick, so the ring spans about 0.69 to 1.31 radii. The
        // four cream bands reach from 0.72 to 1.32 and are 0.6 radians wide; they are laid out for
        // radius 1 and then scaled.
        g.Rod(ring, colour, radius * 0.62);
        for (int i = 0; i < 4; i++)
        {
            var (s0, c0) = Math.SinCos((i * Math.PI / 2) - 0.3);
            var (s1, c1) = Math.SinCos((i * Math.PI / 2) + 0.3);
            g.Fill(Shape.Line(c0 * 0.72, s0 * 0.72, c0 * 1.32, s0 * 1.32, c1 * 1.32, s1 * 1.32, c1 * 0.72, s1 * 0.72)
                .Close().Map(p => p * radius),
                Strokes.Cream);
        }
    }

    /// <summary>A deck of boards on piles, its top at the given height.</summary>
    public static void Jetty(this Easel g, double x0, double y0, double x1, double y1)
    {
        Tint wood = "E8BC84";
        g.Blur(Iso.Area(x0 + 2, y0 + 2, x1 + 4.5, y1 + 4), "2F6E96", 6, 0.35);
        // Piles rise from the waterline at -52, where a white ring of foam is drawn first, behind
        // the wood.
        void Pile(double x, double y, double top)
        {
            g.Stroke(Iso.Top(-52, Shape.Oval(x, y, 1, 1)), "FFFFFF", 3, 0.7);
            g.Turned(x, y, "B98450", [(14, -52), (14, top)], smooth: false);
        }

        // The deck is 20 pixels thick with its top at height 0, so what walks on it needs no
        // raising.
        g.Box(x0, y0, -20, x1, y1, 0, wood.Shade(0.3), edge: 0.1, top: 0);
        g.Boards(Plot.Of((x0, y0, x1, y1)), wood, alongX: false, width: 1.8);
        g.Stroke(Iso.Area(x0, y0, x1, y1), wood.Ink, 2.6);
        double step = (x1 - x0) / 4;
        for (int i = 1; i <= 4; i++)
        {
            g.Turned(x0 + (i * step), y0, "B98450", [(13, 0), (13, 70)], smooth: false);
            // A rope hangs back to the post before, so the first post has none: four posts, three
            // ropes, each pulled down by 22 in the middle.
            if (i > 1)
            {
                Spot a = Iso.At(x0 + ((i - 1) * step), y0, 54);
                Spot b = Iso.At(x0 + (i * step), y0, 54);
                g.Rod(Shape.Curve(a.X, a.Y, (a.X + b.X) / 2, ((a.Y + b.Y) / 2) + 22, b.X, b.Y), "F3E0B0", 4);
            }

            Pile(x0 + (i * step), y1 + 0.4, 20);
        }

        Pile(x1 + 0.4, (y0 + y1) / 2, 20);
        using Easel.Held hung = g.OnWall(Facade.AlongX(y0 + 0.8), x1 - step, up: 34);
        g.Lifebuoy(22, Palette.Coral);
    }
}
