/*
 * Paints wall coverings on a Facade, between two cells along it and up to a given height. Each
 * covering lays a ground colour and then adds its pattern, so the order of fills decides what
 * shows. Bricks and Stripes cut their pattern at the ends of the range, while Wainscot and the
 * marks in Logs leave out what would not fit. Wainscot ends with two calls to Moulding, which also
 * serves alone as a rail.
 */
namespace Pelmora.Artwork.Places.Indoors;

/// <summary>What walls are made of, from one cell to another and between two heights.</summary>
internal static class Masonry
{
    /// <summary>Bricks, or with light joints and little difference between them, glazed tiles.</summary>
    public static void Bricks(
        this Easel g, Facade face, double from, double to, double low, double high, Tint brick, Tint joint, double variety = 0.3)
    {
        const double Long = 2.8;
        const double Tall = 24;
        var scatter = new Pick("bricks");
        // One shape for each shade gathers its bricks first, so the wall takes three fills instead
        // of one for each brick.
        Shape[] kinds = [new(), new(), new()];
        for (int row = 0; low + (row * Tall) < high; row++)
        {
            double z = low + (row * Tall);
            // Odd rows begin half a brick, 1.4, before the start to stagger the joints; Math.Max
            // below cuts that brick at the edge.
            for (double a = from - (row % 2 * Long / 2); a < to; a += Long)
            {
                // Three of the five choices are 0, the plain brick.
                kinds[scatter.Of(0, 0, 0, 1, 2)].Add(face.Panel(Math.Max(from, a + 0.07), z + 1.4, Math.Min(to, a + Long - 0.07),
                    Math.Min(high, z + Tall - 1.4)));
            }
        }

        // The joint colour lies under everything and shows through the gaps, 0.14 wide and 2.8
        // high, left between bricks.
        g.Fill(face.Panel(from, low, to, high), joint);
        g.Fill(kinds[0], brick);
        g.Fill(kinds[1], brick.Light(variety * 0.7));
        g.Fill(kinds[2], brick.Shade(variety));
    }

    public static void Logs(this Easel g, Facade face, double from, double to, double high, Tint wood)
    {
        const double Tall = 36;
        var scatter = new Pick("logs");
        for (double z = 0; z < high; z += Tall)
        {
            Tint log = wood.Light(scatter.Between(0, 0.14));
            // The top log may be cut short by high. Its highlight is measured from this edge, so
            // it stays below the cut.
            double top = Math.Min(high, z + Tall);
            g.Fill(face.Panel(from, z, to, top), log);
            g.Fill(face.Panel(from, z, to, z + 10), log.Shade(0.55));
            g.Fill(face.Panel(from, top - 14, to, top - 7), log.Top, 0.8);
            g.Stroke(face.Line(from, z, to, z), wood.Ink, 2.4, 0.8);
            // A mark with its knot reaches a + 3.8, so stopping 4 before the end keeps it on the
            // wall.
            for (double a = from + scatter.Between(1, 9); a < to - 4; a += scatter.Between(7, 16))
            {
                g.Stroke(face.Line(a, z + 17, a + 3, z + 17), wood.Ink, 1.6, 0.3);
                g.Stroke(face.Lay(Shape.Oval(a + 3.5, z + 18, 0.3, 3.5)), wood.Ink, 1.6, 0.3);
            }
        }
    }

    public static void Stripes(
        this Easel g, Facade face, double from, double to, double low, double high, Tint paper, Tint stripe, double step = 3)
    {
        g.Fill(face.Panel(from, low, to, high), paper);
        // With a step of 3 a stripe is 1.35 wide and 1.65 of paper follows. The step must be above
        // zero or the loop would not end.
        for (double a = from; a < to; a += step)
        {
            g.Fill(face.Panel(a, low, Math.Min(to, a + (step * 0.45)), high), stripe);
        }
    }

    /// <summary>Panels along the foot of a wall, between a skirting board and a rail.</summary>
    public static void Wainscot(this Easel g, Facade face, double from, double to, double high, Tint panel, Tint trim)
    {
        g.Fill(face.Panel(from, 0, to, high), panel);
        // Panels of 3.4 with gaps of 0.8, drawn only where a complete one fits, so a stretch of 4
        // or less has none. They run from 30 to high - 16, which calls for a high above 46.
        for (double a = from + 0.6; a < to - 3.4; a += 4.2)
        {
            Shape field = face.Panel(a, 30, a + 3.4, high - 16, 3);
            g.Fill(field, panel.Top, 0.7);
            g.Stroke(field, panel.Ink, 1.6, 0.45);
        }

        g.Moulding(face, from, to, 0, 18, trim);
        g.Moulding(face, from, to, high - 4, high + 8, trim);
    }

    public static void Moulding(this Easel g, Facade face, double from, double to, double low, double high, Tint trim)
    {
        // A thin shade 6 deep under the moulding makes it stand out from the wall.
        g.Fill(face.Panel(from, low - 6, to, low), "4A2C40", 0.13);
        g.Fill(face.Panel(from, low, to, high), trim);
        g.Stroke(face.Line(from, high - 2.5, to, high - 2.5), trim.Glint, 2);
        g.Stroke(face.Panel(from, low, to, high), trim.Ink, 1.6, 0.6);
    }
}
