/*
 * Extends the easel with small festive pieces that the fixtures and pictures of the holidays
 * share. Cord and Bunting hang along a slack line between two spots, while Present and Settle are
 * built from boxes measured in cells. Present finishes with a Bow, which can also be drawn alone
 * at a chosen size.
 */
namespace Pelmora.Artwork.Places.Holidays;

/// <summary>What any holiday is dressed with: bunting, presents, bows, a bench in its colours.</summary>
internal static class Decorations
{
    public static void Cord(this Easel g, Spot from, Spot to, double sag) =>
        g.Stroke(Shape.Smooth([.. Enumerable.Range(0, 9).Select(i => Spot.Slack(from, to, sag, i / 8.0))], closed: false), "54445C", 2.8);

    public static void Bunting(this Easel g, Spot from, Spot to, Tint[] cloths, double sag)
    {
        // One flag for each 44 pixels of span, but at least three: 440 pixels give ten.
        int count = Math.Max(3, (int)((to - from).Length / 44));
        for (int i = 0; i < count; i++)
        {
            Spot left = Spot.Slack(from, to, sag, (i + 0.1) / count);
            Spot right = Spot.Slack(from, to, sag, (i + 0.9) / count);
            // Flags fill 0.1 to 0.9 of their share of the line, which leaves gaps. The cloths
            // repeat in order, so the array must not be empty: its length is the divisor.
            g.Inked(Shape.Polygon(left, right, ((left + right) * 0.5) + new Spot(0, 40)), cloths[i % cloths.Length], 1.8);
        }

        // Uses the same ends and sag as the flags, so it runs along their upper edges, and comes
        // last to cover them.
        g.Cord(from, to, sag);
    }

    /// <summary>A wrapped box around a cell, its size in cells.</summary>
    public static void Present(this Easel g, double x, double y, double size, Tint paper, double up = 0)
    {
        double half = size / 2;
        double top = up + (size * 19);
        // Butter paper gets a coral ribbon; other papers get cream.
        Tint ribbon = paper == Palette.Butter ? Palette.Coral : Strokes.Cream;
        g.Box(x - half, y - half, up, x + half, y + half, top, paper, edge: 0.1, top: 2, line: 2);
        // The two ribbons climb the two visible sides and cross at the middle of the top, where
        // the bow hides the crossing.
        g.Stroke(Shape.Smooth([Iso.At(x + half, y, up + 3), Iso.At(x + half, y, top), Iso.At(x - half, y, top)], closed: false, tension: 0),
            ribbon, 7);
        g.Stroke(Shape.Smooth([Iso.At(x, y + half, up + 3), Iso.At(x, y + half, top), Iso.At(x, y - half, top)], closed: false, tension: 0),
            ribbon, 7);
        g.Bow(Iso.At(x, y, top + 4), size / 3.6, ribbon);
    }

    public static void Bow(this Easel g, Spot knot, double size, Tint silk)
    {
        using Easel.Held here = g.Standing(knot, size);
        // Mirrors one tail and one loop about the knot. Loops start and end at the origin, so the
        // oval painted afterwards covers where they meet.
        foreach (double side in (ReadOnlySpan<double>)[-1, 1])
        {
            g.Inked(Shape.Line(0, 0, side * 20, 22, side * 11, 20, side * 8, 28).Close(), silk.Right, 1.8);
            g.Inked(new Shape().From(0, 0).Bend(side * 30, -36, side * 44, 14, 0, 0).Close(), silk, 1.8);
        }

        g.Inked(Shape.Oval(0, -1, 6, 6), silk.Top, 1.8);
    }

    /// <summary>A bench of boards with a cushion on its seat, 6 cells deep; it looks to the lower right.</summary>
    public static void Settle(this Easel g, double length, Tint wood, Tint cushion)
    {
        g.Shadow(6, length, 0.28);
        void End(double y)
        {
            g.Box(0.4, y, 0, 1.2, y + 0.7, 126, wood.Right, edge: 0.1, top: 5);
            g.Box(4.6, y, 0, 5.4, y + 0.7, 62, wood.Right, edge: 0.1, top: 2);
            g.Box(1, y - 0.1, 60, 5.7, y + 0.8, 69, wood, edge: 0.2, top: 3);
        }

        // The far end, the boards and cushion, then the near end: this order lets the near posts
        // overlap the boards. The slats are 19 high and start 23 apart, which leaves gaps of 4.
        End(0.1);
        foreach (double z in (ReadOnlySpan<double>)[50, 73, 96])
        {
            g.Box(0.6, 0.8, z, 1.1, length - 0.8, z + 19, wood, edge: 0.1, top: 2, line: 2);
        }

        g.Box(1, 0.8, 22, 5.4, length - 0.8, 32, wood, edge: 0.1, top: 2, line: 2);
        g.Box(1.2, 0.9, 31, 5.5, length - 0.9, 43, cushion, edge: 0.6, top: 6, bottom: 3, line: 2);
        End(length - 0.8);
    }
}
