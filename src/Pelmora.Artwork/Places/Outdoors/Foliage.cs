/*
 * Draws trees, shrubs and hedges, nearly all of them from Clump, which layers three scalloped
 * outlines and scatters leaves or blossoms on top. Crown, Shrub, Hedgerow and Topiary place clumps
 * from back to front, and ShadeTree sets a Crown on a trunk. Fir builds its own tiers instead, and
 * Dapple paints only the shade on the ground. Irregularities come from a Pick seeded with the
 * plant's position, so the number and order of the draws from it are part of how a plant looks.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>Trees and shrubs at the scale of people, built from clumps of leaves.</summary>
internal static class Foliage
{
    public static readonly Tint Green = "7CC068";
    public static readonly Tint Lime = "A2D06A";
    public static readonly Tint Dark = "58A874";
    public static readonly Tint Cherry = "F8B4C4";

    /// <summary>
    /// For ShadeTree and Topiary; Fir has a local of the same name that hides it.
    /// </summary>
    private static readonly Tint bark = "A06C40";

    /// <summary>Where the clumps of a crown lie and how large they are, from the back to the front, for a radius of 1.</summary>
    private static readonly (double X, double Y, double R)[] crown =
    [
        (0.05, -0.58, 0.42), (-0.46, -0.36, 0.40), (0.50, -0.32, 0.40), (0.66, 0.14, 0.35), (-0.66, 0.12, 0.35), (0.34, 0.42, 0.38),
        (-0.30, 0.44, 0.37), (0.24, -0.02, 0.42), (-0.22, -0.10, 0.42),
    ];

    /// <summary>A round mass of leaves: a shadow tone, the colour itself, a light on the upper left.</summary>
    public static void Clump(this Easel g, Spot middle, double radius, Tint leaves, Tint? blossom = null)
    {
        // The outline swells to 1.16 times the radius at most, so a margin of 1.3 leaves out only
        // clumps that would not show.
        if (!g.Sees(middle.X - (radius * 1.3), middle.Y - (radius * 1.3), middle.X + (radius * 1.3), middle.Y + (radius * 1.3)))
        {
            return;
        }

        // A clump's own choices, so that those beside the canvas can be left out without changing the others.
        var scatter = new Pick($"clump{middle.X:0}{middle.Y:0}");
        // Decides the family of tones: leaves at least as green as red get a green shade and a
        // yellowish light, while Cherry gets a rose shade and a creamy light.
        bool green = leaves.Base.Green >= leaves.Base.Red;
        Tint shade = green ? leaves.Mix("24705E", 0.36) : leaves.Mix("B8486C", 0.3);
        Tint light = leaves.Mix(green ? "F0F8A8" : "FFF6E8", 0.42);
        // Three layers, each smaller and further to the upper left. They draw from one scatter in
        // turn, so an added or removed draw changes every outline and leaf after it.
        g.Draw(Scalloped(middle, radius, scatter), shade, shade.Ink.Mix(shade, 0.3), 2.2);
        g.Fill(Scalloped(middle - new Spot(radius * 0.07, radius * 0.15), radius * 0.82, scatter), leaves);
        g.Fill(Scalloped(middle - new Spot(radius * 0.22, radius * 0.36), radius * 0.46, scatter), light);
        // A radius of 52 gives 6 leaves. Thumbnails leave them out, which cannot alter the
        // outlines, as those have made their draws already.
        for (int i = 0; i < radius / 9 && !g.IsThumbnail(); i++)
        {
            // Steps of 2.4 radians, close to the golden angle, keep successive leaves from lining
            // up.
            var (sin, cos) = Math.SinCos((i * 2.4) + scatter.Part());
            double far = radius * scatter.Between(0.3, 0.8);
            double x = middle.X + (cos * far);
            double y = middle.Y + (sin * far * 0.84);
            // With a blossom tint, three of every four places become flowers and the fourth stays
            // a leaf. Both draws are made before this choice, so the places are the same either
            // way.
            if (blossom is { } petals && i % 4 != 3)
            {
                g.Bloom(x, y, 8.5, petals);
                continue;
            }

            Shape leaf = new Shape()
                .From(x - 7, y - 3).Bend(x - 4, y + 6, x + 4, y + 6, x + 8, y + 2).Bend(x + 4, y - 5, x - 2, y - 5, x - 7, y - 3);
            // Leaves towards the lower right take the plain colour; the others alternate between
            // light and shade.
            g.Fill(leaf, sin + cos > 0.7 ? leaves : i % 2 == 0 ? light : shade, 0.85);
        }
    }

    /// <summary>A tree; 560 to 800 pixels are two to three people.</summary>
    public static void ShadeTree(this Easel g, double x, double y, double high, Tint leaves, Tint? blossom = null)
    {
        // The trunk is drawn for a tree of 600 and scaled. The block ends before the crown because
        // Crown takes a point and radius on the canvas, which this scale would change again.
        using (g.Standing(x, y, size: high / 600))
        {
            g.Rod(Shape.Curve(0, -150, -34, -220, -84, -290), bark, 15);
            g.Rod(Shape.Curve(4, -170, 40, -226, 76, -300), bark, 13);
            Shape trunk = new Shape().From(-40, 4).Bend(-18, -16, -17, -90, -20, -170).To(-13, -330).To(13, -330).To(20, -170)
                .Bend(16, -90, 20, -18, 44, 4).Bend(26, 10, 18, 2, 8, 14).Bend(-6, 6, -24, 12, -40, 4).Close();
            g.Rounded(trunk, -22, 24, bark, 3);
            g.Stroke(Shape.Curve(-6, -20, -3, -70, -8, -118).Add(Shape.Curve(9, -60, 7, -110, 10, -160)), bark.Ink, 2, 0.4);
        }

        g.Crown(Iso.At(x, y, high * 0.69), high * 0.33, leaves, blossom);
    }

    /// <summary>
    /// The radius here is that of the whole crown; its nine clumps take shares of 0.35 to 0.42 and
    /// shift by up to 0.05 of it. The seed is the rounded x of the middle alone, so drawing a crown
    /// again at the same place repeats its shifts.
    /// </summary>
    public static void Crown(this Easel g, Spot middle, double radius, Tint leaves, Tint? blossom = null)
    {
        var scatter = new Pick($"crown{middle.X:0}");
        foreach (var (dx, dy, r) in crown)
        {
            Spot at = middle + (new Spot(dx + scatter.Between(-0.05, 0.05), dy + scatter.Between(-0.05, 0.05)) * radius);
            g.Clump(at, r * radius, leaves, blossom);
        }
    }

    public static void Fir(this Easel g, double x, double y, double high, Tint needles, bool snow)
    {
        Spot p = Iso.At(x, y);
        Tint bark = "8A5A38";
        g.Draw(Shape.Box(p.X - (high * 0.035), p.Y - (high * 0.16), high * 0.07, high * 0.17, 3), bark, bark.Ink, 2.4);
        for (int tier = 0; tier < 4; tier++)
        {
            // Each tier is narrower and starts a fifth of the height above the last, overlapping
            // it. The lowest runs from 0.1 to 0.5 of the height, the fourth from 0.7 to 1.04, so
            // the tip ends slightly above high.
            double low = p.Y - (high * (0.1 + (0.2 * tier)));
            double tip = low - (high * (0.40 - (0.02 * tier)));
            double half = high * (0.29 - (0.055 * tier));
            Shape skirt = new Shape().From(p.X, tip)
                .Bend(p.X + (half * 0.3), tip + (high * 0.16), p.X + (half * 0.6), low - (high * 0.06), p.X + half, low - (high * 0.02));
            // Four scallops from right to left, each half of half wide. The last ends a little
            // higher, at the level where the right side met the hem, so that both sides match.
            for (int i = 0; i < 4; i++)
            {
                double from = p.X + (half * (1 - (i * 0.5)));
                double to = from - (half * 0.5);
                skirt.Bend(from - (half * 0.1), low + (high * 0.035), to + (half * 0.1), low + (high * 0.035), to,
                    low - (i == 3 ? high * 0.02 : 0));
            }

            skirt.Bend(p.X - (half * 0.6), low - (high * 0.06), p.X - (half * 0.3), tip + (high * 0.16), p.X, tip).Close();
            g.Draw(skirt,
                Fade.Across(p.X - half, p.X + half, (0, needles.Top, 1), (0.45, needles, 1), (1, needles.Right, 1)), needles.Ink, 2.8);
            if (!snow)
            {
                continue;
            }

            // The clip lets the snow be a plain block with a wavy lower edge, 0.56 of the way down
            // the tier.
            using (g.Clip(skirt))
            {
                double edge = tip + ((low - tip) * 0.56);
                g.Draw(
                    new Shape().From(p.X - half, tip - 4).To(p.X + half, tip - 4).To(p.X + half, edge)
                        .Bend(p.X + (half * 0.5), edge + 14, p.X + (half * 0.3), edge - 18, p.X, edge + 6)
                        .Bend(p.X - (half * 0.3), edge - 18, p.X - (half * 0.5), edge + 14, p.X - half, edge).Close(),
                    "F7FBFD", "BFD6E4", 2);
            }

            // The snow has covered the inner part of the outline, so it is drawn once more.
            g.Stroke(skirt, needles.Ink, 2.8);
        }
    }

    public static void Shrub(this Easel g, double x, double y, double radius, Tint leaves, Tint blossom, double up = 0)
    {
        // The lift applies to the shadow as well, so that a shrub in a raised bed keeps its shadow
        // on the soil.
        Spot p = Iso.At(x, y, up);
        g.Blur(Shape.Oval(p.X + (radius * 0.15), p.Y, radius * 1.05, radius * 0.42), Strokes.Shadow, 4, 0.25);
        // The high clump at the back comes first; the two lower ones then overlap it.
        g.Clump(p + (new Spot(0, -0.78) * radius), radius * 0.66, leaves, blossom);
        g.Clump(p + (new Spot(0.48, -0.34) * radius), radius * 0.56, leaves, blossom);
        g.Clump(p + (new Spot(-0.42, -0.3) * radius), radius * 0.6, leaves, blossom);
    }

    /// <summary>A hedge from one cell to another, which must lie further to the front.</summary>
    public static void Hedgerow(this Easel g, Spot from, Spot to, double radius, Tint leaves, Tint blossom)
    {
        var scatter = new Pick($"hedge{from.X:0}{from.Y:0}");
        Spot a = Iso.At(from.X, from.Y, radius * 0.6);
        Spot b = Iso.At(to.X, to.Y, radius * 0.6);
        g.Stroke(Shape.Line(a.X, a.Y, b.X, b.Y).Shift(6, radius * 0.7), Strokes.Shadow, radius * 1.1, 0.18);
        // At least 1, so that the division in the loop holds even when both cells are the same. A
        // length of 250 with a radius of 60 gives 4 steps and thus 5 clumps, 62.5 apart, both ends
        // included.
        int count = Math.Max(1, (int)((b - a).Length / radius));
        for (int i = 0; i <= count; i++)
        {
            // Painted from the first cell to the second, which is why the second has to be nearer
            // the front.
            g.Clump(a + ((b - a) * ((double)i / count)), radius * scatter.Between(0.92, 1.1), leaves, blossom);
        }
    }

    /// <summary>A clipped ball on a stem in a tub.</summary>
    public static void Topiary(this Easel g, double x, double y, Tint tub, Tint blossom)
    {
        g.Footing(x, y, 36);
        g.Turned(x, y, tub, [(22, 0), (30, 44), (33, 46), (33, 54)], smooth: false, inside: "7A5238");
        // The stem runs from the tub's rim at 54 to 130, and the ball, centred at 152 with a
        // radius of 52, hides its upper end.
        g.Rod(Iso.At(x, y, 54), Iso.At(x, y, 130), bark, 7);
        g.Clump(Iso.At(x, y, 152), 52, Green, blossom);
    }

    /// <summary>The shade of a crown on the ground, with flecks of sun in it.</summary>
    public static void Dapple(this Easel g, double x, double y, double radius)
    {
        Spot p = Iso.At(x, y) + new Spot(radius * 0.3, radius * 0.08);
        if (!g.Sees(p.X - (radius * 1.3), p.Y - radius, p.X + (radius * 1.3), p.Y + radius))
        {
            return;
        }

        var scatter = new Pick($"shade{x:0}{y:0}");
        var shade = new Shape();
        // The root spreads the ovals evenly over the area instead of crowding them at the centre.
        // The upper limit of the size falls from 0.27 to 0.135, staying above the lower limit of
        // 0.1, so the outer ovals are smaller and leave gaps for the sun.
        for (int i = 0; i < 46; i++)
        {
            var (sin, cos) = Math.SinCos(i * 2.4);
            double far = Math.Sqrt(i / 46.0) * radius;
            double size = radius * scatter.Between(0.1, 0.27 - (i * 0.003));
            shade.Add(Shape.Oval(p.X + (cos * far), p.Y + (sin * far * 0.5), size, size * 0.5));
        }

        // All ovals are filled as one shape, so the shade does not darken where they overlap.
        g.Fill(shade, "3E5A6E", 0.17);
    }

    /// <summary>
    /// Returns a closed ring of bulges, flattened to 0.88 of its height. It makes one draw for the
    /// turn and one for each bulge, which moves the caller's scatter on.
    /// </summary>
    private static Shape Scalloped(Spot middle, double radius, Pick scatter)
    {
        // Larger clumps get more bulges, between 6 and 14; a radius of 52 gives 10.
        int count = (int)Math.Clamp(5 + (radius / 9), 6, 14);
        double start = scatter.Part();
        Spot Point(double step, double far)
        {
            var (sin, cos) = Math.SinCos(start + (step * Math.PI * 2 / count));
            return middle + (new Spot(cos, sin * 0.88) * (radius * far));
        }

        Spot first = Point(0, 0.9);
        Shape shape = new Shape().From(first.X, first.Y);
        for (int i = 0; i < count; i++)
        {
            // The ends of each bulge lie at 0.9 of the radius and its control points beyond 1,
            // which makes the notches between bulges. The last end is a full turn from the first
            // point, so the outline meets itself.
            double bulge = scatter.Between(1.04, 1.16);
            Spot a = Point(i + 0.15, bulge);
            Spot b = Point(i + 0.85, bulge);
            Spot end = Point(i + 1, 0.9);
            shape.Bend(a.X, a.Y, b.X, b.Y, end.X, end.Y);
        }

        return shape.Close();
    }
}
