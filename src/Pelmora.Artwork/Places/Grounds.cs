/*
 * Paints flat surfaces onto an Easel. Boards and Checks turn a Plot into a shape, fill it with a
 * base colour and then clip to it, so their pieces may run over the edge. Water does the same for
 * a ready shape and calls Ripples within its clip; Ripples can also be called alone and then
 * covers the whole view. Scales works straight in picture units around the origin and sets no
 * clip.
 */
namespace Pelmora.Artwork.Places;

/// <summary>What one walks on, and what lies beside it: slabs, boards, tiles, water, beds of flowers.</summary>
internal static class Grounds
{
    /// <summary>A line along the ground through x, y, x, y ... cells.</summary>
    public static void Trace(this Easel g, Tint colour, double width, double alpha, params ReadOnlySpan<double> places) =>
        g.Stroke(Iso.Top(0, Shape.Line(places)), colour, width, alpha);

    /// <summary>Boards that run along x, or along y.</summary>
    public static void Boards(this Easel g, Plot plot, Tint wood, bool alongX, double width = 2.5, double rim = 0)
    {
        Shape ground = plot.ToShape();
        if (rim > 0)
        {
            // Strokes lie half inside the shape, and the fill below hides that half. A rim of 8
            // therefore shows 4 of wood and 2.5 of dark line around it.
            g.Stroke(ground, wood.Ink, rim + 5);
            g.Stroke(ground, wood.Top, rim);
        }

        g.Fill(ground, wood);
        using (g.Clip(ground))
        {
            var scatter = new Pick("boards");
            // Across counts over the boards and along counts with them, so one pair of loops
            // serves both directions. Piece swaps the two back into x and y.
            double from = alongX ? plot.Top : plot.Left;
            double to = alongX ? plot.Bottom : plot.Right;
            double start = alongX ? plot.Left : plot.Top;
            double end = alongX ? plot.Right : plot.Bottom;
            void Piece(double a0, double b0, double a1, double b1, Tint colour, double alpha) =>
                g.Fill(alongX ? Iso.Area(a0, b0, a1, b1) : Iso.Area(b0, a0, b1, a1), colour, alpha);
            // The width must be above zero, or this loop never ends.
            for (double across = from; across < to; across += width)
            {
                // Each board starts up to 18 cells before the edge, so the joints of neighbours
                // don't line up. The clip cuts off what sticks out.
                for (double along = start - scatter.Between(0, 18); along < end; along += 18)
                {
                    int kind = scatter.Next(4);
                    if (kind < 2)
                    {
                        Piece(along, across, along + 18, across + width, kind == 0 ? wood.Light(0.4) : wood.Shade(0.3), 0.55);
                    }

                    Piece(along, across, along + 0.12, across + width, wood.Ink, 0.4);
                }

                // The seam follows the pieces of its board, as their tint would cover it.
                Piece(start, across, end, across + 0.1, wood.Ink, 0.38);
            }
        }
    }

    /// <summary>Square tiles in two colours.</summary>
    public static void Checks(this Easel g, Plot plot, Tint one, Tint other, double size)
    {
        Shape ground = plot.ToShape();
        g.Fill(ground, one);
        using (g.Clip(ground))
        {
            var squares = new Shape();
            for (int i = 0; plot.Left + (i * size) < plot.Right; i++)
            {
                // Starting at 0 or 1 in turn shifts every second column by one tile. Only the
                // other colour is painted, since the first already fills the ground. The size must
                // be above zero for the loops to end.
                for (int j = i % 2; plot.Top + (j * size) < plot.Bottom; j += 2)
                {
                    double x = plot.Left + (i * size);
                    double y = plot.Top + (j * size);
                    squares.Add(Iso.Area(x, y, x + size, y + size));
                }
            }

            g.Fill(squares, other);
            g.Stroke(squares, one.Shade(0.8), 1.4, 0.5);
        }
    }

    /// <summary>A sheet of water with light ripples.</summary>
    public static void Water(this Easel g, Shape surface, View view, string seed)
    {
        // The fade spans the view and not the surface, so separate waters in one view share the
        // same run of colour.
        g.Fill(surface, Fade.Along(view.Left, view.Top, view.Right, view.Bottom, (0, "A9DFE8", 1), (0.5, "84CBE0", 1), (1, "63B3D6", 1)));
        using (g.Clip(surface))
        {
            // Only the inner half of this stroke is within the clip, which leaves a darker shore 7
            // wide.
            g.Stroke(surface, "3E8FB8", 14, 0.25);
            Ripples(g, view, seed);
        }
    }

    public static void Ripples(this Easel g, View view, string seed)
    {
        var scatter = new Pick(seed);
        for (double y = view.Top; y < view.Bottom; y += 58)
        {
            for (double x = view.Left; x < view.Right; x += 210)
            {
                // One ripple for each field of 210 by 58, moved about within it. Near the right
                // edge it may reach up to 24 into the next field, as 170 + 64 = 234.
                double left = x + scatter.Between(0, 170);
                double high = y + scatter.Between(0, 40);
                double wide = scatter.Between(26, 64);
                bool light = scatter.Next(3) > 0;
                g.Stroke(
                    Shape.Curve(left, high, left + (wide * 0.25), high - 5,
                        left + (wide * 0.5), high, left + (wide * 0.75), high + 4, left + wide, high),
                    light ? "E4F8FB" : "4FA3CB", 3, light ? 0.75 : 0.4);
            }
        }
    }

    /// <summary>Half circles in rows like scales, each ring in the next colour, from the outside in.</summary>
    public static void Scales(this Easel g, double w, double l, double size, params ReadOnlySpan<Tint> rings)
    {
        int row = 0;
        for (double y = -l - size; y < l + (size * 2); y += size / 2, row++)
        {
            // Odd rows are shifted by one size, half the distance between circles. Rows are only
            // half a size apart, so each covers the lower part of the one before and leaves the
            // scales.
            for (double x = -w - (row % 2 * size) - size; x < w + (size * 2); x += size * 2)
            {
                for (int i = 0; i < rings.Length; i++)
                {
                    // Three rings at size 30 get 30, 20 and 10, with the largest first so that the
                    // smaller ones stay visible. Without the cast, whole-number division would
                    // make them all 30.
                    g.Dot(new Spot(x, y), size * (1 - ((double)i / rings.Length)), rings[i]);
                }
            }
        }
    }
}
