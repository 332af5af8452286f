/*
 * Paints a decorated fir as a stack of overlapping rings. DressedFir chooses the number of rings
 * from the height, then scales its local pixels so that the tree comes out as high as asked. It
 * calls Tier from the lowest ring to the highest, each covering the tip of the one below, and Tier
 * lays Bough after Bough before adding snow, bulbs and baubles. In these local pixels y is
 * negative upwards, so a smaller y is higher on the tree.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The firs that are put up for New Year.</summary>
internal static class FestiveFir
{
    private static readonly Tint red = "DC4C4C";
    private static readonly Tint needles = "3E9470";

    /// <summary>A fir with lights, baubles and a star, and out of doors with snow.</summary>
    public static void DressedFir(this Easel g, double x, double y, double high, bool snow = true)
    {
        // More height gives more rings rather than only larger ones. For 700 this is 5 rings, a
        // local top of 696 and a scale of about 1.006; below 500 or from 1000 on, the count stays
        // at 4 or 8 and only the scale changes.
        int tiers = (int)Math.Clamp(high / 125, 4, 8);
        double top = 156 + (108 * tiers);
        using Easel.Held here = g.Standing(x, y, size: high / top);
        g.Rounded(Shape.Box(-26, -130, 52, 120, 10), -26, 26, "8A5A38");
        for (int tier = 0; tier < tiers; tier++)
        {
            double low = -130 - (tier * 108);
            // With 5 rings the half widths fall by 35 each, from 194 to 54. A ring reaches 230 up
            // while the next starts only 108 higher, so no trunk shows between them; the limit at
            // -top keeps the last tip under the star.
            Tier(g, tier, low, half: 54 + ((tiers - 1 - tier) * (50 - (3 * tiers))), tip: Math.Max(low - 230, -top), snow);
        }

        g.Halo(0, -top - 24, 130, Strokes.Lamplight, 0.9);
        g.Rounded(Shape.Star(0, -top - 24, 58), -58, 58, Palette.Butter);
    }

    /// <summary>One ring of boughs with its snow, its lights and its baubles.</summary>
    private static void Tier(Easel g, int tier, double low, double half, double tip, bool snow)
    {
        // A point on the ring's lower edge, with part from -1 at the left to 1 at the right. The
        // middle hangs lower than the ends by a fifth of half, which makes the ring look round.
        Spot Hem(double part, double up = 0) => new(half * part, low + ((1 - (part * part)) * half * 0.2) - up);
        g.Fill(Shape.Polygon(new(0, tip), Hem(0.86, up: 34), Hem(0, up: 34), Hem(-0.86, up: 34)), needles.Deep);

        // From both sides to the middle, which is nearest.
        int boughs = 5 + (int)(half / 29);
        // Goes in pairs, left then right. A half of 54 gives boughs = 6 and parts -1, 1, -0.67,
        // 0.67, -0.33, 0.33 and 0, so the middle one covers its neighbours.
        for (int i = 0; i <= boughs; i++)
        {
            double part = (i % 2 == 0 ? -1 : 1) * (1 - (i / 2 * 2.0 / boughs));
            Bough(g, new(half * part * 0.3, tip + ((low - tip) * 0.3)), Hem(part), half * 1.3 / boughs, part);
        }

        // Even rings get four drifts from -0.75, odd ones three from -0.5, so that the drifts do
        // not stand in columns. Without snow the loop ends at once.
        for (double part = -0.75 + (tier % 2 * 0.25); snow && part < 0.8; part += 0.5)
        {
            Spot Drift(double x, double up) => Hem(part + (x * 0.17), 62 + up);
            g.Draw(
                Shape.Smooth(
                    [
                        Drift(-1, -4), Drift(-0.5, 14), Drift(0.1, 20), Drift(0.7, 12), Drift(1, -6),
                        Drift(0.7, -18), Drift(0.4, -6), Drift(0, -26), Drift(-0.3, -8), Drift(-0.7, -16),
                    ], true),
                Roofs.Snow, "9CB8D8", 2);
        }

        // Dividing by half keeps the bulbs 26 pixels apart sideways on a ring of any width. The
        // string slopes one way on even rings and the other way on odd ones.
        for (double part = -0.8; part <= 0.8; part += 26 / half)
        {
            Spot bulb = Hem(part, up: 30 - (part * ((tier % 2 * 20) - 10)));
            g.Halo(bulb.X, bulb.Y, 22, Strokes.Lamplight, 0.9);
            g.Fill(Shape.Oval(bulb.X, bulb.Y, 5, 5), "FFFBE0");
        }

        int baubles = 2 + (int)(half / 75);
        for (int i = 0; i < baubles; i++)
        {
            // Spread evenly between -0.85 and 0.85. Red swaps places from ring to ring, and the
            // other colour needs entries 1 to 3 of Strokes.Bright.
            g.Ball(Hem(((i + 0.5) / baubles * 1.7) - 0.85, up: 14 - (i % 2 * 6)),
                14, i % 2 == tier % 2 ? red : Strokes.Bright[1 + (tier % 3)]);
        }
    }

    /// <summary>A bough with its twigs, from the trunk to its tip.</summary>
    /// <param name="side">From -1, in the light, to 1.</param>
    private static void Bough(Easel g, Spot from, Spot to, double half, double side)
    {
        Spot way = to - from;
        Spot across = new Spot(-way.Y, way.X) * (half / way.Length);
        // Measures along the bough in sixths and across it in half widths; from and to must
        // differ, or across has no direction.
        Spot At(double along, double off) => from + (way * (along / 6)) + (across * off);
        int[] twigs = [1, 2, 3, 4, 5];
        // Two points for each twig, its tip and then a notch at 0.55 of its breadth. The breadth
        // is greatest near the middle: 0.62 at twig 1 and 1.06 at twig 3.
        IEnumerable<Spot> Edge(int of) => twigs.Select(twig => (twig, Broad: of * (1.1 - (Math.Abs(twig - 3.2) * 0.22))))
            .SelectMany(at => new[] { At(at.twig + 0.35, at.Broad), At(at.twig + 0.2, at.Broad * 0.55) });

        Tint green = side < 0 ? needles.Light(-side * 0.2) : needles.Shade(side * 0.5);
        // The second edge is reversed so that the outline returns from the tip to the trunk
        // without crossing itself.
        g.Inked(Shape.Polygon([from, .. Edge(1), to, .. Edge(-1).Reverse()]), green, 2);
        foreach (int twig in twigs)
        {
            g.Stroke(Shape.Smooth([At(twig + 0.34, 0.5), At(twig - 0.5, 0), At(twig + 0.34, -0.5)], false, 0), green.Light(0.4), 2.2, 0.8);
        }
    }
}
