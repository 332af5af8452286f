/*
 * Paints plants straight onto the street, at a place given in cells but with radii and heights in
 * pixels. Trees and bushes are built from overlapping ovals, then shaded at the lower right and
 * lit at the upper left, to agree with the cast shadows. Hedges are boxes with leaf marks on top.
 * Scattered details come from a seeded pick, so the same arguments paint the same plant again.
 * Shadows are a separate call, which has to come before the plant that stands on them.
 */
namespace Pelmora.Artwork.Rooms.Street;

/// <summary>
/// Trees, bushes and hedges of the street. Crowns are lobes: all outlines first, then all fills, which leaves one outline
/// around the whole.
/// </summary>
internal static class Greenery
{
    /// <summary>What is painted into the street is never mirrored, so its shadows fall to the lower right.</summary>
    public static void Cast(this Easel g, double x, double y, double radius, double strength = 0.22)
    {
        Spot p = Iso.At(x, y);
        g.Blur(Shape.Oval(p.X + (radius * 0.45), p.Y + (radius * 0.16), radius, radius * 0.5), "4A4A3A", 7, strength);
    }

    public static void Tree(this Easel g, double x, double y, double height, double radius, Tint leaves, string seed)
    {
        // Ring and leaf marks draw from this one sequence, so an additional draw in the ring would
        // also move all the marks.
        var scatter = new Pick(seed);
        Spot p = Iso.At(x, y);
        // Height runs from the foot to the base of the crown, not to the treetop. The trunk ends a
        // little higher up in screen terms than it would without the lobes, which cover its upper
        // end.
        double crown = p.Y - height;
        Tint bark = "9A6638";
        Shape trunk = new Shape()
            .From(p.X - (radius * 0.13), p.Y)
            .Bend(p.X - (radius * 0.06), p.Y - (height * 0.25), p.X - (radius * 0.08), p.Y - (height * 0.5), p.X - (radius * 0.07),
                crown + (radius * 0.2))
            .To(p.X + (radius * 0.09), crown + (radius * 0.2))
            .Bend(p.X + (radius * 0.07), p.Y - (height * 0.5), p.X + (radius * 0.07), p.Y - (height * 0.25), p.X + (radius * 0.16), p.Y)
            .Bend(p.X + (radius * 0.05), p.Y + (radius * 0.05), p.X - (radius * 0.05), p.Y + (radius * 0.05), p.X - (radius * 0.13), p.Y)
            .Close();
        g.Draw(trunk,
            Fade.Across(p.X - (radius * 0.12), p.X + (radius * 0.14), (0, bark.Top, 1), (0.5, bark, 1), (1, bark.Deep, 1)), bark.Ink, 3);

        double middle = crown - (radius * 0.35);
        var lobes = new (double X, double Y, double R)[10];
        for (int i = 0; i < 9; i++)
        {
            // Nine lobes, 40 degrees apart with a small seeded shift, keep the ring closed but
            // uneven.
            var (sin, cos) = Math.SinCos((i * Math.PI * 2 / 9) + (scatter.Part() * 0.3));
            lobes[i] = (p.X + (cos * radius * 0.62), middle + (sin * radius * 0.52), radius * scatter.Between(0.40, 0.50));
        }

        // The large lobe in the centre closes the hole that the ring would leave.
        lobes[9] = (p.X, middle, radius * 0.72);
        foreach (var (lx, ly, r) in lobes)
        {
            g.Stroke(Shape.Oval(lx, ly, r, r * 0.94), leaves.Ink, 6.4);
        }

        foreach (var (lx, ly, r) in lobes)
        {
            // The fill covers the inner half of the 6.4 wide outlines and 0.3 more, so no seam
            // shows between lobes and about 2.9 of the line remains around the crown.
            g.Fill(Shape.Oval(lx, ly, r + 0.3, (r * 0.94) + 0.3), leaves);
        }

        foreach (var (lx, ly, r) in lobes)
        {
            // Shade goes to lobes at the lower right, light to those at the upper left, and the
            // two ranges overlap. With a radius of 100 the centre lobe lies 35 above the crown's
            // base, inside both limits of 50 and 25, so it is shaded first and then lit.
            if (lx > p.X - (radius * 0.2) && ly > crown - (radius * 0.5))
            {
                g.Fill(Shape.Oval(lx + (r * 0.06), ly + (r * 0.16), r * 0.92, r * 0.76), leaves.Right, 0.55);
            }
        }

        g.Fill(Shape.Oval(p.X + (radius * 0.10), crown - (radius * 0.10), radius * 0.62, radius * 0.42), leaves.Right, 0.35);
        foreach (var (lx, ly, r) in lobes)
        {
            if (lx < p.X + (radius * 0.35) && ly < crown - (radius * 0.25))
            {
                g.Fill(Shape.Oval(lx - (r * 0.10), ly - (r * 0.14), r * 0.74, r * 0.62), leaves.Top, 0.9);
            }
        }

        g.Fill(Shape.Oval(p.X - (radius * 0.22), crown - (radius * 0.72), radius * 0.34, radius * 0.2), leaves.Glint, 0.55);
        for (int i = 0; i < 16; i++)
        {
            var (sin, cos) = Math.SinCos(scatter.Part() * 6.28);
            // The square root spreads the marks evenly over the area; without it they would crowd
            // in the middle.
            double far = Math.Sqrt(scatter.Part()) * radius * 0.8;
            double lx = p.X + (cos * far);
            double ly = middle + (sin * far * 0.86);
            // True above the diagonal through the centre of the crown, towards the upper left.
            // Marks there are bright, the others dark.
            bool lit = lx + ly < p.X + middle;
            g.Stroke(Shape.Curve(lx - 6, ly, lx, ly + 4, lx + 6, ly), lit ? leaves.Glint : leaves.Deep, 2.4, lit ? 0.7 : 0.45);
        }
    }

    public static void Bush(this Easel g, double x, double y, double radius, Tint leaves, Tint? blossom, string seed)
    {
        // The seed moves only the blossoms. The shape of a bush is the same for every seed and
        // changes with the radius alone.
        var scatter = new Pick(seed);
        Spot p = Iso.At(x, y);
        foreach (var (dx, dy, r) in bushLobes)
        {
            g.Stroke(Shape.Oval(p.X + (dx * radius), p.Y + (dy * radius), r * radius, r * radius * 0.9), leaves.Ink, 5.6);
        }

        foreach (var (dx, dy, r) in bushLobes)
        {
            g.Fill(Shape.Oval(p.X + (dx * radius), p.Y + (dy * radius), (r * radius) + 0.3, (r * radius * 0.9) + 0.3), leaves);
        }

        g.Fill(Shape.Oval(p.X + (radius * 0.25), p.Y - (radius * 0.16), radius * 0.62, radius * 0.30), leaves.Right, 0.55);
        g.Fill(Shape.Oval(p.X - (radius * 0.26), p.Y - (radius * 0.68), radius * 0.38, radius * 0.28), leaves.Top, 0.95);
        g.Fill(Shape.Oval(p.X - (radius * 0.62), p.Y - (radius * 0.36), radius * 0.26, radius * 0.22), leaves.Top, 0.8);
        // Without a blossom colour the condition fails at once and no flower is drawn.
        for (int i = 0; blossom is { } petals && i < 7; i++)
        {
            double bx = p.X + (scatter.Between(-0.75, 0.75) * radius);
            double by = p.Y - (radius * scatter.Between(0.12, 0.84));
            g.Draw(Shape.Oval(bx, by, 5.5, 5.2), petals, petals.Ink, 1.4);
            g.Fill(Shape.Oval(bx - 1, by - 1, 2, 2), "FFF7DC");
        }
    }

    public static void Hedge(this Easel g, double x0, double y0, double x1, double y1, double height, Tint leaves)
    {
        g.Box(x0, y0, 0, x1, y1, height, leaves, 0.6, 12, 0, 2.6, 0.2);
        // The seed comes from the back corner, so hedges in different places usually differ while
        // each one stays the same in every drawing.
        var scatter = new Pick("hedge" + (int)((x0 * 31) + y0));
        // Marks follow the sum of the two sides, not the area: a hedge of 10 by 2 cells gets 15.
        int count = (int)((x1 - x0 + y1 - y0) * 1.3);
        for (int i = 0; i < count; i++)
        {
            // The half cell kept free at each edge asks for sides of at least one cell, or the
            // lower bound would pass the upper.
            Spot p = Iso.At(scatter.Between(x0 + 0.5, x1 - 0.5), scatter.Between(y0 + 0.5, y1 - 0.5), height);
            g.Stroke(Shape.Curve(p.X - 5, p.Y, p.X, p.Y + 3.5, p.X + 5, p.Y), i % 2 == 0 ? leaves.Glint : leaves.Right, 2.2, 0.7);
        }
    }

    /// <summary>
    /// Centres and radii are multiples of the bush's radius, measured from its foot with negative y
    /// upwards. The highest lobe reaches 0.6 + 0.5 * 0.9 = 1.05 radii above the foot. The
    /// highlights in Bush are placed to suit these lobes.
    /// </summary>
    private static readonly (double X, double Y, double R)[] bushLobes =
        [(-0.55, -0.28, 0.46), (0.55, -0.26, 0.46), (-0.2, -0.6, 0.5), (0.28, -0.58, 0.46), (0, -0.3, 0.62)];
}
