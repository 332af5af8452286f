/*
 * Paints a fir as a trunk and four overlapping skirts of needles, from the lowest to the highest,
 * so that each one covers the top of the one below. Sizes are shares of high, measured in pixels
 * up from the foot.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>Trees that don't grow in the home's street.</summary>
internal static class Trees
{
    public static void Fir(this Easel g, double x, double y, double high, Tint needles, bool snow)
    {
        Spot p = Iso.At(x, y);
        Tint bark = "8A5A38";
        g.Draw(Shape.Box(p.X - high * 0.035, p.Y - high * 0.16, high * 0.07, high * 0.17, 3), bark, bark.Ink, 2.4);
        for (int tier = 0; tier < 4; tier++)
        {
            // For a height of 100 the lowest skirt spans 10 to 50 above the foot and 29 to each
            // side; the top one spans 70 to 104 and 12.5.
            double low = p.Y - high * (0.1 + 0.2 * tier);
            double tip = low - high * (0.40 - 0.02 * tier);
            double half = high * (0.29 - 0.055 * tier);
            Shape skirt = new Shape().From(p.X, tip).Bend(p.X + half * 0.3, tip + high * 0.16, p.X + half * 0.6, low - high * 0.06, p.X + half, low - high * 0.02);
            for (int i = 0; i < 4; i++)
            {
                double from = p.X + half * (1 - i * 0.5);
                double to = from - half * 0.5;
                // Four scallops lead from right to left, each half of half wide. The last ends
                // 0.02 of the height further up, level with the right corner, so the outline is
                // symmetrical.
                skirt.Bend(from - half * 0.1, low + high * 0.035, to + half * 0.1, low + high * 0.035, to, low - (i == 3 ? high * 0.02 : 0));
            }

            skirt.Bend(p.X - half * 0.6, low - high * 0.06, p.X - half * 0.3, tip + high * 0.16, p.X, tip).Close();
            g.Draw(skirt, Fade.Across(p.X - half, p.X + half, (0, needles.Top, 1), (0.45, needles, 1), (1, needles.Right, 1)), needles.Ink, 2.8);
            if (!snow)
            {
                continue;
            }

            using (g.Clip(skirt))
            {
                // Snow reaches 56 percent of the way down the skirt, in a wavy edge. The clip
                // trims its sides.
                double edge = tip + (low - tip) * 0.56;
                g.Draw(
                    new Shape().From(p.X - half, tip - 4).To(p.X + half, tip - 4).To(p.X + half, edge).Bend(p.X + half * 0.5, edge + 14, p.X + half * 0.3, edge - 18, p.X, edge + 6)
                        .Bend(p.X - half * 0.3, edge - 18, p.X - half * 0.5, edge + 14, p.X - half, edge).Close(),
                    "F7FBFD", "BFD6E4", 2);
            }

            // The snow has covered the inner half of the outline, so it is stroked again.
            g.Stroke(skirt, needles.Ink, 2.8);
        }
    }
}
