/*
 * Fills a rack with small things to hold, each drawn around a local origin that Grip supplies. All
 * but the balloon go through Hold, which adds the item's cloth ramp and passes the drawing on to
 * Grip.Hold; the balloon uses Grip.Float. Within a drawing, order is depth: cords, stems and limbs
 * come first so that the larger shapes hide their ends.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>What people carry about for pleasure, in the near hand that hangs down.</summary>
internal static class Carried
{
    public static readonly Rack Rack = new(Dyes.Bright,
        new Cut("Balloon", item => Grip.Float(item, c =>
        {
            Ramp ramp = item.Cloth;
            // The string has to be drawn before the Translate below, which stays in force for the
            // rest of the callback. It ends at x = -54, and the knot's tip at -22 lands there too
            // once shifted by -32.
            c.Stroke(Curve.Open((0, 4), (-20, -60), (-54, -132)), Ramp.Rgb(0x6A5A60), 2);
            c.Translate(-32, 0);
            c.Rounded(Curve.Closed(new(-22, -134, true), new(-16, -126, true), new(-28, -126, true)), ramp, null, -1, -1, 2.4f);
            c.Rounded(
                Curve.Closed((-22, -134), (-52, -168), (-24, -208), (6, -170)), ramp,
                () => c.Stroke(Curve.Open((-42, -170), (-34, -190)), ramp.Light, 6), -6, -6);
        })),
        new Cut("Ice cream", item => Hold(item, (c, ramp) =>
        {
            // The scoops reach down to y = -12 and the cone's rim starts at -16, so the cone drawn
            // last hides their lower edges.
            c.Rounded(Curve.Circle(3, -32, 12), ramp, null, -3, -3);
            c.Rounded(Curve.Circle(-5, -22, 10), item.Accent, null, -3, -3);
            c.Rounded(Curve.Circle(11, -22, 10), Ramp.Of(0xF4EADA), null, -3, -3);
            c.Rounded(Curve.Closed(new(-13, -16, true), (3, -11), new(19, -16, true), new(2, 19, true)), Ramp.Of(0xE0A860), () =>
            {
                c.Stroke(Curve.Open((-10, -12), (8, 12)), Ramp.Wood.Line, 1.8f);
                c.Stroke(Curve.Open((15, -12), (-4, 10)), Ramp.Wood.Line, 1.8f);
            }, -2, -2);
        })),
        new Cut("Handbag", item => Hold(item, (c, ramp) =>
        {
            // The handle ends at y = 26, below the bag's top edge near 20, so the bag drawn over
            // it covers both ends.
            c.Cord(Curve.Open((-16, 26), (-13, 2), (0, -4), (13, 2), (16, 26)), ramp.Line, 7, ramp.Shadow, 3);
            c.Rounded(
                Curve.Closed(new(-22, 20, true), (0, 17), new(22, 20, true), (27, 44), (20, 55), (-20, 55), (-27, 44)), ramp,
                () => c.Stroke(Curve.Open((-28, 32), (0, 37), (28, 32)), ramp.Line, 2.2f), -5, -5);
            c.Rounded(Curve.Circle(0, 36, 4.4f), Ramp.Gold, null, -1, -1, 2);
        })),
        new Cut("Teddy", item => Hold(item, (c, _) =>
        {
            // The fur is a fixed brown unless item.Again is set, when it takes the accent colour.
            // The bow takes the cloth colour in either case.
            Ramp fur = item.Again ? item.Accent : Ramp.Of(0xC08A55);
            // Feet, arms and ears, from their centres and radii. Body and head are drawn later and
            // overlap them, so each shows only its outer part.
            foreach ((float x, float y, float r) in
                ((float, float, float)[])[(-13, 42, 9), (13, 42, 9), (-17, 24, 7), (17, 24, 7), (-13, -18, 7), (13, -18, 7)])
            {
                c.Rounded(Curve.Circle(x, y, r), fur, null, -2, -2, 2.6f);
            }

            c.Rounded(Curve.Oval(0, 28, 16, 18), fur, () => c.Fill(Curve.Oval(0, 30, 9, 11), fur.Light), -3, -3, 2.6f);
            c.Rounded(Curve.Circle(0, -4, 18), fur, () => c.Fill(Curve.Oval(0, 3, 8.4f, 6.6f), fur.Light), -3, -3, 2.6f);
            c.Fill(Curve.Circle(-7, -6, 2.4f), fur.Line);
            c.Fill(Curve.Circle(7, -6, 2.4f), fur.Line);
            c.Fill(Curve.Oval(0, 0, 3, 2.2f), fur.Line);
            // The bow comes last, as it sits where the head, down to y = 14, overlaps the body, up
            // from y = 10.
            c.Rounded(Curve.Closed((0, 12), (-10, 8), (-10, 17), (0, 14), (10, 17), (10, 8)), item.Cloth, null, -1, -1, 2);
        }, false)),
        new Cut("Lantern", item => Hold(item, (c, ramp) =>
        {
            c.Stroke(Curve.Open((0, 0), (0, 18)), Ramp.Wood.Line, 3);
            // The glow is see-through and wider than the lantern, 34 against about 20, so drawn
            // first it shows as a halo.
            c.Fill(Curve.Circle(0, 40, 34), Ramp.Rgb(0xFFE9A0).WithAlpha(70));
            c.Rounded(Curve.Oval(0, 40, 19, 21), ramp, () =>
            {
                foreach (float x in (float[])[-9, 0, 9])
                {
                    // The ribs bulge in proportion to x: -9 runs from -5.4 out to -10.8 and back,
                    // while 0 stays straight.
                    c.Stroke(Curve.Open((x * 0.6f, 18), (x * 1.2f, 40), (x * 0.6f, 62)), ramp.Shadow, 1.8f);
                }

                c.Fill(Curve.Oval(-3, 40, 7, 11), ramp.Light);
            }, -3, -3);
            // The two gold caps cover the top and bottom of the paper, which spans y = 19 to 61.
            c.Rounded(
                Curve.Closed(new(-9, 17, true), new(9, 17, true), new(9, 22, true), new(-9, 22, true)), Ramp.Gold, null, -1, -1, 2.2f);
            c.Rounded(
                Curve.Closed(new(-9, 59, true), new(9, 59, true), new(9, 64, true), new(-9, 64, true)), Ramp.Gold, null, -1, -1, 2.2f);
        })),
        new Cut("Rose", item => Hold(item, (c, ramp) =>
        {
            Ramp green = Ramp.Of(0x4FA66A);
            c.Cord(Curve.Open((2, 20), (0, -10), (6, -34)), green, 6, 2.8f);
            c.Rounded(Curve.Closed(new(1, -12, true), (-12, -16), new(-18, -26, true), (-6, -26)), green, null, -1, -1, 2.2f);
            // The bloom goes over the stem's upper end at (6, -34).
            c.Rounded(Curve.Closed((-8, -46), (0, -56), (14, -56), (21, -44), (14, -31), (0, -31)), ramp, () =>
            {
                c.Stroke(Curve.Open((-4, -46), (6, -40), (17, -47)), ramp.Line, 2);
                c.Stroke(Curve.Open((0, -51), (7, -47), (13, -52)), ramp.Line, 2);
            }, -3, -3);
        })),
        new Cut("Folded umbrella", item => Hold(item, (c, ramp) =>
        {
            // Handle and shaft are a single line down to y = 92. The cloth drawn over it stops at
            // 84, which leaves the tip showing.
            c.Cord(Curve.Open((-10, -12), (-8, -22), (2, -20), (2, -6), (2, 92)), Ramp.Wood, 7, 3.4f);
            c.Rounded(
                Curve.Closed(new(-8, 14, true), (2, 11), new(12, 14, true), (11, 50), new(3, 84, true), (-7, 50)), ramp,
                () => c.Stroke(Curve.Open((2, 12), (4, 50), (3, 84)), ramp.Shadow, 2.4f), -3, -3);
        })),
        new Cut("Book", item => Hold(item, (c, ramp) =>
        {
            SKPath cover = Curve.Closed(new(-15, -12, true), new(15, -15, true), new(18, 27, true), new(-12, 30, true));
            c.Rounded(cover, ramp, null, -3, -3);
            c.Fill(Curve.Star(1, 6, 8, 3.6f), Ramp.Gold.Base);
            c.Stroke(Curve.Open((-9, -12), (-6, 29)), ramp.Line, 2);
        }, false)));

    /// <summary>
    /// Reads item.Cloth when the drawing runs, so one Cut serves any colour. The held flag goes on
    /// to Grip.Hold unchanged; the teddy and the book pass false.
    /// </summary>
    private static void Hold(Item item, Action<SKCanvas, Ramp> draw, bool held = true) =>
        Grip.Hold(item, true, 0, c => draw(c, item.Cloth), held);
}
