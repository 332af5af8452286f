/*
 * Adds mud or foam to an item, with the head animated and the other containers still. Dirty cuts
 * splashes to the grey pet's stencils and lets flies circle the head; Foam piles up bubbles and
 * lets a few more rise beside and above it. The moving parts are computed from the frame number
 * alone and repeat after 12 frames, while mud and foam are redrawn alike in each frame.
 */
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.Artwork.People.Pets;

/// <summary>Mud on a pet that has walked a lot, and the foam that takes it off.</summary>
internal static class Grooming
{
    private static readonly Ramp mud = Ramp.Of(0x6E4A28);

    /// <summary>
    /// Spots with the same container share one layer and one mask, and later ones lie over earlier
    /// ones. Each name must have a "Grey-" stencil in the pet file.
    /// </summary>
    private static readonly (string Container, float X, float Y, float R)[] spots =
    [
        // Tails and ears differ from breed to breed; only their roots lie alike.
        ("Tail", 214, 470, 8), ("EarFront", 222, 322, 7), ("EarBack", 278, 318, 6),
        ("Head", 206, 380, 17), ("Head", 296, 378, 13), ("Head", 252, 334, 15), ("Head", 274, 330, 7),
        ("Body", 262, 424, 16), ("Body", 276, 452, 13), ("Body", 250, 452, 9),
        ("BicepsFront", 231, 416, 9), ("WristFront", 228, 450, 12), ("BicepsBack", 279, 416, 4), ("WristBack", 288, 438, 5),
        ("HipFront", 235, 478, 8), ("HipBack", 273, 478, 7), ("FootFront", 240, 506, 17), ("FootBack", 280, 505, 16),
    ];

    /// <summary>Each splash is cut to the piece of the body that it lies on.</summary>
    public static void Dirty(Item item)
    {
        foreach (IGrouping<string, (string Container, float X, float Y, float R)> group in spots.GroupBy(spot => spot.Container))
        {
            // The mask comes from the grey pet whatever the breed, which is why the spots on ears
            // and tail keep to the roots.
            Stencil fur = Stencil.File("pet")["Grey-" + group.Key];
            // A local function, so that the same mud can serve as a still drawing or as the ground
            // of an animated one.
            void Mud(SKCanvas c)
            {
                c.SaveLayer();
                foreach ((_, float x, float y, float r) in group)
                {
                    Splash(c, x, y, r);
                }

                using var within = new SKPaint { BlendMode = SKBlendMode.DstIn };
                // On Restore this layer keeps the splashes only where the stencil has paint. The
                // outer layer shields the pet below from that wiping.
                c.SaveLayer(within);
                fur.Draw(c);
                c.Restore();
                c.Restore();
            }

            // GroupBy yields the key "Head" once, so the flies are drawn by one container only.
            if (group.Key == "Head")
            {
                item.Animate("Head", 12, 12, (c, frame) =>
                {
                    Mud(c);
                    // Drawn once the layers of the mud are closed; inside them the mask would cut
                    // away flies that are off the head.
                    Flies(c, frame * MathF.Tau / 12);
                });
            }
            else
            {
                item.Put(group.Key, Mud);
            }
        }
    }

    public static void Foam(Item item)
    {
        // The heaps hold still although they are redrawn in each frame, because Bubbles starts its
        // Random from the same seed every time.
        item.Animate("Head", 12, 12, (c, frame) =>
        {
            Bubbles(c, 11, (252, 322, 22), (226, 326, 14), (280, 326, 15), (252, 306, 13), (206, 346, 10));
            for (int i = 0; i < 5; i++)
            {
                // The share of the climb done so far, wrapping from 1 to 0. The steps of 0.4 wrap
                // to starts of 0, 0.4, 0.8, 0.2 and 0.6, so the five bubbles are spread evenly
                // over the climb.
                float risen = ((frame / 12f) + (i * 0.4f)) % 1;
                // The outer two, i = 0 and 4, start lower at y = 390, the others at 316. At frame
                // 6 bubble 1 has risen 0.9: its y is 316 - 68.4 = 247.6 and its radius 11.3.
                SKPath bubble = Curve.Circle(184 + (i * 35) + (6 * MathF.Sin((risen * 6) + i)),
                    (i % 4 == 0 ? 390 : 316) - (risen * 76), 5 + (risen * 7));
                c.Fill(bubble, new SKColor(0x90E4F4FF));
                c.Stroke(bubble, new SKColor(0xFF6FAAD0), 2.6f);
            }
        });
        item.Put("Body", c => Bubbles(c, 5, (254, 408, 15), (272, 414, 12), (258, 436, 17), (276, 444, 11), (250, 458, 10)));
        item.Put("WristFront", c => Bubbles(c, 3, (228, 436, 11), (222, 450, 9)));
    }

    /// <summary>From afar, mud could be a fur's pattern: flies and a smell leave no doubt.</summary>
    private static void Flies(SKCanvas c, float turn)
    {
        foreach (int side in (int[])[-1, 1])
        {
            float x = 252 + (side * 78);
            // Six points, 11 apart from y = 386 up to 331, sway in a wave that runs along the line
            // as the turn grows.
            c.Stroke(
                Curve.Open([.. Enumerable.Range(0, 6).Select(i => new Pt(x + (6 * MathF.Sin(turn + (i * 1.5f))), 386 - (i * 11)))]),
                new SKColor(0xC07E9440), 5);
            // Swings sideways once and up and down twice in a turn. Adding side to the phase keeps
            // the two flies out of step.
            Pt fly = (252 + (side * 62) + (16 * MathF.Cos(turn + side)), 296 + (10 * MathF.Sin((2 * turn) + side)));
            foreach (int wing in (int[])[-1, 1])
            {
                c.Rounded(Curve.Oval(fly.X + (wing * 6), fly.Y - 6, 5, 4), Ramp.Pale with { Base = SKColors.White }, null, -1, -1, 1.6f);
            }

            c.Fill(Curve.Oval(fly.X, fly.Y, 6.4f, 5.4f), Ramp.Rgb(0x2E2A36));
        }
    }

    private static void Splash(SKCanvas c, float x, float y, float r)
    {
        var outline = new Pt[9];
        for (int i = 0; i < outline.Length; i++)
        {
            float a = i * MathF.Tau / outline.Length;
            // The reach stays between 0.48 and 1.12 of r. Its phase depends on x and not on the
            // frame, so a splash keeps its shape while the head is animated.
            float reach = r * (0.8f + (0.32f * MathF.Sin((i * 2.4f) + x)));
            outline[i] = (x + (reach * MathF.Cos(a)), y + (reach * 0.85f * MathF.Sin(a)));
        }

        c.Fill(Curve.Closed(outline), mud.Base.WithAlpha(225));
        c.Stroke(Curve.Closed(outline), mud.Shadow.WithAlpha(225), 2);
        c.Fill(Curve.Circle(x + (r * 1.25f), y - (r * 0.6f), r * 0.2f), mud.Base.WithAlpha(225));
    }

    private static void Bubbles(SKCanvas c, int seed, params (float X, float Y, float R)[] heaps)
    {
        var chance = new Random(seed);
        var foam = new Ramp(new SKColor(0xFFF4FBFF), new SKColor(0xFFCDE6F5), SKColors.White, new SKColor(0xFF7FB6D6));
        foreach ((float x, float y, float r) in heaps)
        {
            c.Rounded(Curve.Circle(x, y, r), foam, null, -3, -4, 2);
        }

        // Small bubbles wait until the heaps are done, so that none is hidden by a neighbouring
        // heap.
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
