/*
 * Draws laughter, anger, fear and tears over the head, each as a rack with a single cut in fixed
 * colours. Laughing is a still picture made with item.Put; the others use item.Animate, whose
 * callback paints one frame at a time. Those callbacks keep no state: they work out each position
 * from the frame number alone. Where a frame is divided by 4 or 6, the divisor repeats the third
 * argument of Animate, and the two must change together for the loop to close. Squeeze stands
 * apart from the racks and draws shut eyes for whichever item a caller passes.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>What strong feelings do to a face.</summary>
internal static class Faces
{
    private static readonly SKColor red = Ramp.Rgb(0xE24B3C);
    private static readonly SKColor darkRed = Ramp.Rgb(0x8A2420);

    public static readonly Rack Laughing = new(Dyes.None, new Cut("Laughing mouth", Laugh));
    public static readonly Rack Angry = new(Dyes.None, new Cut("Anger", Anger));
    public static readonly Rack Fear = new(Dyes.None, new Cut("Fear", Pale));
    public static readonly Rack Tears = new(Dyes.None, new Cut("Tears", Weep));

    /// <summary>Squeezed shut, for everything that is too much.</summary>
    public static void Squeeze(Item item) => item.Put("Head", c =>
    {
        // The sign turns the chevrons towards each other: the left one runs through x 312, 329 and
        // 312, the right one through 368, 351 and 368, like "> <".
        foreach ((float x, int side) in ((float, int)[])[(321, 1), (359, -1)])
        {
            c.Stroke(Curve.Open(new(x - (side * 9), 251, true), new(x + (side * 8), 260, true), new(x - (side * 9), 268, true)),
                Ramp.Rgb(0x35201C), 4.4f);
        }
    });

    private static void Laugh(Item item) => item.Put("Head", c =>
    {
        SKPath mouth = Curve.Closed(new(324, 284, true), (343, 288.5f), new(363, 283, true), (360, 299), (345, 308), (329, 300));
        c.Fill(mouth, Ramp.Rgb(0x7A2630));
        // Tongue and teeth are drawn larger than the opening and rely on Within to be cut to it;
        // the outline comes afterwards to cover the cut edges.
        c.Within(mouth, () =>
        {
            c.Fill(Curve.Oval(345, 306, 11, 7), Ramp.Rgb(0xEE7F7C));
            c.Fill(Curve.Closed((320, 280), (366, 279), (361, 290), (343, 294), (326, 291)), SKColors.White);
        });
        c.Stroke(mouth, Ramp.Rgb(0x5E2430), 2.4f);
    });

    /// <summary>A throbbing vein on the brow, and steam.</summary>
    private static void Anger(Item item) => item.Animate("Head", 8, 4, (c, frame) =>
    {
        // Even frames give 1 and odd ones 1.16, which makes the throb. Translating before scaling
        // keeps the vein's centre still.
        float size = 1 + (frame % 2 * 0.16f);
        c.Save();
        c.Translate(384, 208);
        c.Scale(size);
        // All dark edges go down before the red cores, so no edge can cover a core. Four quarter
        // turns make a full circle, so the second loop starts at the same angle as the first.
        for (int i = 0; i < 4; i++)
        {
            c.RotateDegrees(90);
            SKPath arc = Curve.Open((4, 17), (5.5f, 5.5f), (17, 4));
            c.Stroke(arc, darkRed, 9.5f);
        }

        for (int i = 0; i < 4; i++)
        {
            c.RotateDegrees(90);
            c.Stroke(Curve.Open((4, 17), (5.5f, 5.5f), (17, 4)), red, 5);
        }

        c.Restore();

        SKPath teeth = Curve.Closed(
            new(325, 289, true), (343, 284), new(361, 288, true), new(359, 301, true), (343, 298), new(327, 302, true));
        c.Fill(teeth, SKColors.White);
        foreach (float x in (float[])[334, 343, 352])
        {
            c.Stroke(Curve.Open((x, 284), (x, 302)), Ramp.Rgb(0x9A8C90), 1.6f);
        }

        c.Stroke(teeth, Ramp.Rgb(0x5E2430), 2.8f);
        // The steam drifts out and up as it grows: at frame 3 it has moved 9 sideways and 6 up,
        // and its radius has gone from 6 to 9.
        float puff = frame / 4f;
        foreach (int side in (int[])[-1, 1])
        {
            float x = 340 + (side * (62 + (puff * 12)));
            float y = 250 - (puff * 8);
            c.Rounded(
                Curve.Circle(x, y, 6 + (puff * 4)),
                new Ramp(SKColors.White.WithAlpha(230), Ramp.Rgb(0xDDE3EA).WithAlpha(230), SKColors.White, Ramp.Rgb(0x98A2B4)),
                null, -2, -2, 2);
        }
    });

    /// <summary>The blood leaves the brow, cold drops run down.</summary>
    private static void Pale(Item item) => item.Animate("Head", 10, 6, (c, frame) =>
    {
        Stencil head = Stencil.File("person-f")["Head-Skin"];
        // Collects the pallor on a layer of its own, so that the mask below trims just this and
        // leaves the rest of the picture alone.
        c.SaveLayer();
        SKPath brow = Curve.Closed((270, 170), (410, 170), (410, 262), (375, 250), (340, 264), (305, 250), (270, 262));
        c.Fill(brow, Ramp.Rgb(0x7C92D8).WithAlpha(120));
        foreach (float x in (float[])[300, 315, 330, 345, 360, 375])
        {
            // The remainder makes the streaks alternate in length: they end at 238 for x 300 and
            // at 245.5 for x 315.
            c.Stroke(Curve.Open((x, 200), (x, 238 + (x % 30 / 2))), Ramp.Rgb(0x5C70B8).WithAlpha(120), 2.4f);
        }

        // DstIn keeps what is already on the layer only where the head's skin is drawn. The first
        // Restore applies that mask, the second lays the trimmed pallor on the face, so both are
        // needed and in this order.
        using var within = new SKPaint { BlendMode = SKBlendMode.DstIn };
        c.SaveLayer(within);
        head.Draw(c);
        c.Restore();
        c.Restore();
        // Neighbouring points go to opposite sides of y 295, and the sign flips with each frame,
        // so the mouth trembles.
        float quiver = frame % 2 == 0 ? 2.4f : -2.4f;
        c.Stroke(
            Curve.Open([.. Enumerable.Range(0, 7).Select(i => new Pt(329 + (i * 4.6f), 295 + (i % 2 == 0 ? quiver : -quiver)))]),
            Ramp.Rgb(0x5E2430), 2.8f);
        float run = frame / 6f;
        Drop(c, 303, 268 + (run * 26), 5);
        // Half a cycle ahead of the other drop; the remainder brings it back to the top at frame
        // 3, when the first is halfway down.
        Drop(c, 377, 262 + ((run + 0.5f) % 1 * 26), 5.4f);
    });

    private static void Weep(Item item) => item.Animate("Head", 12, 6, (c, frame) =>
    {
        float run = frame / 6f;
        // A full sine wave over the cycle, so the last frame leads back into the first without a
        // jump. It moves only the upper lip.
        float sob = 2 * MathF.Sin(run * MathF.Tau);
        SKPath mouth = Curve.Closed((330, 302), (334, 290 - sob), (343, 285 - sob), (352, 290 - sob), (356, 302), (343, 302));
        c.Fill(mouth, Ramp.Rgb(0x7A2630));
        c.Within(mouth, () => c.Fill(Curve.Oval(343, 303, 9, 6), Ramp.Rgb(0xEE7F7C)));
        c.Stroke(mouth, Ramp.Rgb(0x5E2430), 2.4f);
        foreach ((float x, float side) in ((float, float)[])[(316, -1), (365, 1)])
        {
            c.Stroke(Curve.Open((x + (side * 10), 266), (x - (side * 2), 262), (x - (side * 14), 261)), Ramp.Rgb(0x35201C), 4.4f);
            SKPath stream = Curve.Closed(
                (x - 5, 268), (x + 5, 268), (x + 6 + (side * 3), 288), (x + 5 + (side * 5), 306),
                (x - 5 + (side * 5), 306), (x - 6 + (side * 3), 288));
            c.Fill(stream, Ramp.Water.Base.WithAlpha(200));
            c.Stroke(stream, Ramp.Water.Line.WithAlpha(190), 1.8f);
            // Two drops half a cycle apart, so one is under way while the other starts again.
            for (int i = 0; i < 2; i++)
            {
                float fall = (run + (i * 0.5f)) % 1;
                c.Stroke(Curve.Open((x + (side * fall * 4), 270 + (fall * 30)), (x + (side * fall * 4), 276 + (fall * 30))),
                    Ramp.Water.Light, 2.6f);
                // Squaring fall speeds the drop up as it flies outwards and shrinks: halfway it is
                // 18 from the eye's x, 11.5 below its start, with a radius of 4.8.
                Drop(c, x + (side * (7 + (fall * 22))), 302 + (fall * fall * 46), 5.6f - (fall * 1.6f));
            }
        }
    });

    /// <summary>
    /// The point lies 1.9 radii above y and the round end one radius below, so a drop of radius 5
    /// reaches from y - 9.5 to y + 5.
    /// </summary>
    private static void Drop(SKCanvas c, float x, float y, float r) =>
        c.Rounded(Curve.Closed(new(x, y - (r * 1.9f), true), (x + r, y + (r * 0.2f)), (x, y + r), (x - r, y + (r * 0.2f))),
            Ramp.Water, null, -1.4f, -1.4f, 2);
}
