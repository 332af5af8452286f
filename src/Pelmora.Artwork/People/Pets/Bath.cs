/*
 * Adds mud or foam to an item, one drawing for each body container it touches. Dirty groups a
 * fixed table of spots by container and cuts each group to the grey pet's stencil, while Foam
 * places its heaps without a mask. Splash shapes come from their coordinates and bubbles from
 * fixed seeds, so a redraw gives the same picture.
 */
using Pelmora.Artwork.People.Clothes;
using SkiaSharp;

namespace Pelmora.Artwork.People.Pets;

/// <summary>Mud on a pet that has walked a lot, and the foam that takes it off.</summary>
internal static class Bath
{
    private static readonly Ramp mud = Ramp.Of(0x8A6238);

    /// <summary>
    /// Centre and radius of each splash in canvas units. The container name must also exist as a
    /// "Grey-" stencil in the pet file, since Dirty looks its mask up by that name.
    /// </summary>
    private static readonly (string Container, float X, float Y, float R)[] spots =
    [
        ("Tail", 182, 436, 15), ("Tail", 205, 462, 11), ("Tail", 176, 466, 7),
        ("Head", 206, 376, 13), ("Head", 296, 372, 9), ("Head", 250, 334, 10), ("Head", 266, 328, 5),
        ("EarFront", 216, 306, 8), ("EarBack", 284, 304, 7),
        ("Body", 262, 424, 12), ("Body", 276, 444, 8), ("Body", 252, 448, 6),
        ("BicepsFront", 231, 416, 6), ("WristFront", 227, 444, 6), ("BicepsBack", 279, 416, 4), ("WristBack", 288, 438, 5),
        ("HipFront", 235, 478, 8), ("HipBack", 273, 478, 7), ("FootFront", 240, 503, 10), ("FootBack", 280, 502, 9),
    ];

    /// <summary>Each splash is cut to the piece of the body that it lies on.</summary>
    public static void Dirty(Item item)
    {
        foreach (IGrouping<string, (string Container, float X, float Y, float R)> group in spots.GroupBy(spot => spot.Container))
        {
            Stencil fur = Stencil.File("pet")["Grey-" + group.Key];
            item.Put(group.Key, c =>
            {
                // The splashes need a layer of their own: the mask below wipes whatever it does
                // not cover, and without the layer it would wipe the pet too.
                c.SaveLayer();
                foreach ((_, float x, float y, float r) in group)
                {
                    Splash(c, x, y, r);
                }

                // DstIn keeps the splashes only where the stencil is opaque. The first Restore
                // applies the mask to the splashes, the second lays the result on the pet.
                using var within = new SKPaint { BlendMode = SKBlendMode.DstIn };
                c.SaveLayer(within);
                fur.Draw(c);
                c.Restore();
                c.Restore();
            });
        }
    }

    public static void Foam(Item item)
    {
        item.Put("Head", c => Bubbles(c, 11, (252, 322, 22), (226, 326, 14), (280, 326, 15), (252, 306, 13), (206, 346, 10)));
        item.Put("Body", c => Bubbles(c, 5, (254, 408, 15), (272, 414, 12), (258, 436, 17), (276, 444, 11), (250, 458, 10)));
        item.Put("WristFront", c => Bubbles(c, 3, (228, 436, 11), (222, 450, 9)));
    }

    private static void Splash(SKCanvas c, float x, float y, float r)
    {
        var outline = new Pt[9];
        for (int i = 0; i < outline.Length; i++)
        {
            float a = i * MathF.Tau / outline.Length;
            // The sine keeps the reach between 0.48 and 1.12 of r, and x shifts its phase, so
            // splashes at different x get different outlines.
            float reach = r * (0.8f + (0.32f * MathF.Sin((i * 2.4f) + x)));
            outline[i] = (x + (reach * MathF.Cos(a)), y + (reach * 0.85f * MathF.Sin(a)));
        }

        c.Fill(Curve.Closed(outline), mud.Base.WithAlpha(225));
        c.Stroke(Curve.Closed(outline), mud.Shadow.WithAlpha(225), 2);
        c.Fill(Curve.Circle(x + (r * 1.25f), y - (r * 0.6f), r * 0.2f), mud.Base.WithAlpha(225));
    }

    private static void Bubbles(SKCanvas c, int seed, params (float X, float Y, float R)[] heaps)
    {
        // Each small bubble takes two numbers, angle then size, so another draw in between would
        // change all later bubbles.
        var chance = new Random(seed);
        var foam = new Ramp(new SKColor(0xFFF4FBFF), new SKColor(0xFFCDE6F5), SKColors.White, new SKColor(0xFF7FB6D6));
        foreach ((float x, float y, float r) in heaps)
        {
            c.Rounded(Curve.Circle(x, y, r), foam, null, -3, -4, 2);
        }

        // A second pass, so that small bubbles also lie over neighbouring heaps. For r = 22 their
        // radius runs from 4.84 to just under 9.24.
        foreach ((float x, float y, float r) in heaps)
        {
            for (int i = 0; i < 4; i++)
            {
                float a = (float)chance.NextDouble() * MathF.Tau;
                float small = r * (0.22f + ((float)chance.NextDouble() * 0.2f));
                c.Rounded(Curve.Circle(x + (r * 0.9f * MathF.Cos(a)), y + (r * 0.9f * MathF.Sin(a)), small), foam, null, -1, -1, 1.6f);
            }

            c.Stroke(Curve.Open((x - (r * 0.55f), y - (r * 0.1f)), (x - (r * 0.25f), y - (r * 0.55f))), SKColors.White, 3);
        }
    }
}
