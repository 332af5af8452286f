/*
 * Paints a flowering figure from back to front in the local pixels of Standing, where up is
 * negative. The hedge and glow come first, then limbs, body, stalk, face and a row of posies at
 * the foot. Grown turns each yellow shape into a mass of blossoms, and everything from the limbs
 * on is tinted by the floodlight after dark.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The mascot as the town's gardeners grow it: yellow flowers on a frame, 330 pixels high.</summary>
internal static class FlowerFigure
{
    public static void FloweringLumko(this Easel g, double x, double y)
    {
        using Easel.Held here = g.Standing(x, y, up: 16);
        Tint gold = "FFD24A";
        Tint leaf = Foliage.Green;
        Shape stalk = Shape.Curve(0, -262, 2, -278, -2, -296);

        // A hedge behind it, from which it stands out.
        g.Clump(new Spot(0, -128), 132, Foliage.Dark);
        // By day the halo shrinks to 1 and disappears beneath the body.
        g.Halo(0, -140, g.AfterDark ? 230 : 1, Strokes.Lamplight, 0.8);
        using Easel.Lit floodlit = g.In(g.AfterDark ? "F4DCD0" : (Tint?)null);
        // The limbs come before the body, which covers their inner ends.
        Grown(g, Shape.Blob(64, -150, 92, -176, 104, -214, 124, -206, 118, -166, 92, -130, 66, -122), gold);
        Grown(g, Shape.Blob(-66, -150, -92, -126, -104, -92, -88, -82, -70, -104, -58, -122), gold);
        Grown(g, Shape.Blob(0, -270, 46, -252, 76, -196, 84, -130, 66, -66, 0, -36, -66, -66, -84, -130, -76, -196, -46, -252), gold);
        g.Rod(stalk, leaf, 9);
        // Multiplying x by side mirrors the leaf, eye and cheek. The glint's offset of -3 is not
        // multiplied, so it sits on the left in both eyes.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            g.Inked(new Shape().From(0, -290).Bend(side * 14, -334, side * 58, -336, side * 84, -312)
                .Bend(side * 66, -284, side * 26, -276, 0, -290).Close(), leaf.Light(0.2), 2.4);
            g.Stroke(Shape.Curve(side * 6, -292, side * 36, -306, side * 68, -312), leaf.Shade(0.6), 2.6);
            g.Inked(Shape.Oval(side * 27, -172, 8.5, 12), Palette.DeepBrown, 1.6);
            g.Dot(new Spot((side * 27) - 3, -177), 3.4, "FFFFFF");
            for (int i = 0; i < 3; i++)
            {
                g.Bloom((side * 50) + ((i - 1) * 10), -146 + (i % 2 * 9), 9, Palette.Rose);
            }
        }

        g.Stroke(Shape.Curve(-18, -146, 0, -132, 18, -146), Palette.DeepBrown, 5);
        for (int i = -4; i <= 4; i++)
        {
            // In C# a remainder keeps its sign, so odd posies are raised by 8 on the left and
            // lowered by 8 on the right. Adding 4 before the remainder keeps the colour index
            // within 0 to 3.
            g.Posy(new Spot(i * 23, -24 + (i % 2 * 8) - (i * i * 0.6)), 26, Planting.Warm[(i + 4) % 4]);
        }
    }

    /// <summary>A shape thick with blossoms, a little darker where it turns from the light.</summary>
    private static void Grown(Easel g, Shape shape, Tint petals)
    {
        // The fade spans fixed positions, so limbs and body are shaded as one figure.
        g.Draw(shape, Fade.Across(-90, 110, (0, petals.Top, 1), (0.5, petals, 1), (1, petals.Shade(0.55), 1)), petals.Ink, 5);
        using Easel.Held inside = g.Clip(shape);
        // One fixed grid for all shapes, with odd rows shifted by half a step. Its rows run from
        // -268 to -28, and the clip cuts off whatever falls outside the shape.
        for (int row = 0; row < 13; row++)
        {
            for (double x = -112 + (row % 2 * 12); x < 130; x += 24)
            {
                double y = -268 + (row * 20);
                for (int petal = 0; petal < 5; petal++)
                {
                    g.Dot(new Spot(x, y) + Touches.Round(petal / 5.0, 5.4), 4.2, petals.Light(0.7), 0.75);
                }

                g.Dot(new Spot(x, y), 2.8, Palette.Honey);
            }
        }
    }
}
