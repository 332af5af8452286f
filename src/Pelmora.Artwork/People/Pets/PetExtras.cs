/*
 * Offers two racks of things for pets, glasses and neckwear, as cuts whose actions put a drawing
 * into an item. Glasses go to the head and share one routine that takes the shape of the lens as a
 * function; neckwear goes to the body, and several pieces start from the same band. Colours come
 * from the item's cloth and accent, with some fixed ones for metal and the like. Later strokes
 * cover earlier ones, so the order within a drawing matters.
 */
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.Artwork.People.Pets;

/// <summary>What pets wear on nose and neck.</summary>
internal static class PetExtras
{
    /// <summary>
    /// Centres of the near and the far eye; lenses are built round them, so they must agree with
    /// the pet's drawing.
    /// </summary>
    private static readonly (float X, float Y)[] eyes = [(227, 358), (280, 358)];

    /// <summary>
    /// Each function receives the centre of an eye and returns the outline of a lens there. The
    /// flag chooses a dark tint over clear glass.
    /// </summary>
    public static readonly Rack Glasses = new(Dyes.Bright,
        new Cut("Round glasses", item => Frames(item, false, (x, y) => Curve.Circle(x, y, 19))),
        new Cut(
            "Sunglasses",
            item => Frames(
                item, true,
                (x, y) => Curve.Closed((x - 21, y - 12), (x, y - 15), (x + 21, y - 12), (x + 18, y + 9), (x, y + 16), (x - 18, y + 9)))),
        new Cut("Star glasses", item => Frames(item, true, (x, y) => Curve.Star(x, y + 1, 25, 14))),
        new Cut("Heart glasses", item => Frames(item, true, (x, y) => Curve.Heart(x, y, 21))));

    /// <summary>
    /// Medal and Ruff pass false, as Held in PetHands does for things that are not dyed: both paint
    /// in fixed colours and never read the item's cloth.
    /// </summary>
    public static readonly Rack Neck = new(Dyes.Cloth,
        new Cut("Scarf", item => PetHats.Trace(item, "Neck_Scarf")),
        new Cut("Bow tie", BowTie),
        new Cut("Collar with a bell", Bell),
        new Cut("Neckerchief", Kerchief),
        new Cut("Garland", Garland),
        new Cut("Tie", Tie),
        new Cut("Cape", Cape),
        new Cut("Medal", Medal, "", false),
        new Cut("Ruff", Ruff, "", false),
        new Cut("Little jacket", Jacket),
        new Cut("Pearls", Pearls),
        new Cut("Rucksack", Rucksack));

    private static void Frames(Item item, bool dark, Func<float, float, SKPath> shape) => item.Put("Head", c =>
    {
        // The bridge comes first, so that the lenses and their rims lie over it.
        c.Cord(Curve.Open((242, 353), (254, 349), (264, 353)), item.Cloth, 5, 2);
        foreach ((float x, float y) in eyes)
        {
            SKPath lens = shape(x, y);
            // Both tints let the eye show through: the dark one has an alpha of 225 of 255, the
            // clear one 70.
            c.Fill(lens, dark ? item.Cloth.Line.WithAlpha(225) : new SKColor(0xE6, 0xF6, 0xFF, 70));
            // The glint is a slanted stroke clipped to the lens, so it fits each shape. It is
            // fainter on dark glass.
            c.Within(lens,
                () => c.Stroke(Curve.Open((x - 14, y + 6), (x + 4, y - 16)), SKColors.White.WithAlpha(dark ? (byte)90 : (byte)150), 6));
            // The rim is last and covers the edges of tint and glint.
            c.Cord(lens, item.Cloth, 6.4f, 2.8f);
        }
    });

    /// <summary>A band round the neck, on which most other things hang.</summary>
    private static void Band(SKCanvas c, Ramp ramp, float width)
    {
        SKPath band = Curve.Open((237, 392), (256, 400), (277, 397));
        // The outer stroke is 5 wider than the inner, which leaves a line of 2.5 on either side
        // whatever the width.
        c.Cord(band, ramp, width + 5, width);
    }

    private static void BowTie(Item item) => item.Put("Body", c =>
    {
        Band(c, item.Cloth, 3);
        // Both loops start at x = 262 and are mirrored by side. The knot follows, since it has to
        // cover the place where they meet.
        foreach (int side in (int[])[-1, 1])
        {
            c.Rounded(
                Curve.Closed(new(262, 403, true), new(262 + (side * 19), 392, true),
                    (262 + (side * 21), 403), new(262 + (side * 18), 415, true)),
                item.Cloth, null, -2, -3);
        }

        c.Rounded(Curve.Oval(262, 403, 5, 6), item.Accent, null, -1, -1, 2.4f);
    });

    private static void Bell(Item item) => item.Put("Body", c =>
    {
        Band(c, item.Cloth, 6);
        Ramp gold = Ramp.Of(0xF2B83A);
        // The slit is 20 long and the bell 18 across, so it runs from edge to edge.
        c.Rounded(Curve.Circle(264, 410, 9), gold, () => c.Stroke(Curve.Open((254, 411), (274, 411)), gold.Line, 2.2f), -3, -3);
        c.Fill(Curve.Circle(264, 414.5f, 2), gold.Line);
    });

    private static void Kerchief(Item item) => item.Put("Body", c =>
    {
        // Needs no band, as its own upper edge follows the neck.
        SKPath cloth = Curve.Closed(new(236, 390, true), (258, 399), new(281, 394, true), (276, 412), new(264, 428, true), (247, 409));
        c.Rounded(cloth, item.Cloth, () =>
        {
            foreach ((float x, float y) in ((float, float)[])[(252, 403), (264, 405), (274, 402), (258, 412), (268, 414), (264, 422)])
            {
                c.Fill(Curve.Circle(x, y, 2), item.Accent.Light);
            }
        }, -2, -4);
    });

    private static void Garland(Item item) => item.Put("Body", c =>
    {
        (float X, float Y)[] places = [(238, 395), (246, 404), (257, 409), (268, 407), (277, 400)];
        for (int i = 0; i < places.Length; i++)
        {
            // Even places take the cloth and odd ones the accent, which gives three flowers of the
            // first and two of the second.
            Ramp petals = i % 2 == 0 ? item.Cloth : item.Accent;
            c.Flower(places[i].X, places[i].Y, petals, 4.4f, 3.6f, 2.8f);
        }
    });

    private static void Tie(Item item) => item.Put("Body", c =>
    {
        Band(c, item.Accent, 5);
        SKPath tie = Curve.Closed(new(258, 406, true), new(268, 406, true), new(274, 438, true), new(264, 449, true), new(255, 438, true));
        c.Rounded(tie, item.Cloth, () =>
        {
            // Each stripe lies 11 below the last and overshoots both sides of the tie. The fourth,
            // from y = 457 to 445, still reaches the tip at 449.
            for (int i = 0; i < 4; i++)
            {
                c.Stroke(Curve.Open((250, 424 + (i * 11)), (280, 412 + (i * 11))), item.Accent.Base, 3);
            }
        }, -2, -2);
        // The knot comes last, to hide the top of the tie and the middle of the band.
        c.Rounded(Curve.Closed(new(256, 399, true), new(270, 399, true), new(267, 408, true), new(259, 408, true)),
            item.Cloth, null, -1, -1, 2.4f);
    });

    /// <summary>Seen on both sides of the body, under the chin and over the shoulders.</summary>
    private static void Cape(Item item) => item.Put("Body", c =>
    {
        // The two halves leave the belly free between them; the band then joins them at the neck,
        // and the clasp covers the band.
        c.Rounded(
            Curve.Closed(
                new(238, 392, true), (222, 420), (212, 462), new(214, 496, true),
                (228, 490), new(240, 498, true), (238, 450), new(246, 402, true)),
            item.Cloth, null, -3, -4, 2.8f);
        c.Rounded(
            Curve.Closed(
                new(278, 396, true), (292, 424), (302, 462), new(302, 492, true),
                (290, 486), new(279, 494, true), (282, 450), new(272, 402, true)),
            item.Cloth, null, -3, -4, 2.8f);
        Band(c, item.Cloth, 7);
        c.Rounded(Curve.Circle(262, 403, 7), Ramp.Of(0xF2B83A), null, -2, -2, 2.4f);
    });

    private static void Medal(Item item) => item.Put("Body", c =>
    {
        foreach ((float from, uint colour) in ((float, uint)[])[(244, 0x4A90D9), (275, 0xE4604E)])
        {
            // Both ribbons end at (260, 424). The medal has its centre at 433 and a radius of 13,
            // so its top at 420 hides the join.
            c.Cord(Curve.Open((from, 396), (260, 424)), Ramp.Of(colour), 9, 5);
        }

        Ramp gold = Ramp.Of(0xF2B83A);
        c.Rounded(Curve.Circle(260, 433, 13), gold, () => c.Fill(Curve.Star(260, 434, 8, 3.8f), gold.Light), -3, -3, 2.6f);
    });

    private static void Ruff(Item item) => item.Put("Body", c =>
    {
        Ramp white = new(Ramp.Rgb(0xFBFAF8), Ramp.Rgb(0xD8D6E2), SKColors.White, Ramp.Rgb(0x76708A));
        // The lower row goes first and the upper one overlaps it. With 8 and 7 puffs the rows are
        // staggered: the upper has one at x = 258, where the lower has a gap.
        foreach ((float row, int count) in ((float, int)[])[(407, 8), (399, 7)])
        {
            for (int i = 0; i < count; i++)
            {
                // Runs evenly about 0, and its square lifts the ends round the neck. For the first
                // of 8 it is -3.5 / 4 = -0.875, which puts the puff at about (229.1, 401.6).
                float t = (i - ((count - 1) / 2f)) / (count / 2f);
                c.Rounded(Curve.Oval(258 + (t * 33), row - (t * t * 7), 6.4f, 8.4f), white, null, -2, -2, 2.2f);
            }
        }
    });

    private static void Jacket(Item item) => item.Put("Body", c =>
    {
        SKPath left = Curve.Closed(
            new(236, 392, true), (229, 420), new(230, 452, true), new(250, 456, true), (252, 430), new(258, 404, true));
        SKPath right = Curve.Closed(
            new(280, 396, true), (288, 424), new(289, 450, true), new(270, 456, true), (268, 430), new(262, 404, true));
        foreach (SKPath half in (SKPath[])[left, right])
        {
            // One curve serves both halves, so the stripe lines up across the open front.
            c.Rounded(half, item.Cloth, () => c.Stroke(Curve.Open((220, 446), (258, 450), (296, 443)), item.Accent.Light, 4), -3, -3, 2.8f);
        }

        foreach (float y in (float[])[416, 430])
        {
            c.Rounded(Curve.Circle(250, y, 2.8f), Ramp.Of(0xF2B83A), null, -1, -1, 1.6f);
        }
    });

    private static void Pearls(Item item) => item.Put("Body", c =>
    {
        for (int i = 0; i < 9; i++)
        {
            // Runs from -1 to 1. The outer pearls sit at x = 237 and 279 and y = 395, and the
            // large middle one, i = 4, hangs lowest at (258, 412).
            float t = (i - 4) / 4f;
            c.Rounded(Curve.Circle(258 + (t * 21), 412 - (t * t * 17), i == 4 ? 6.4f : 4.6f),
                i == 4 ? item.Cloth : item.Accent, null, -1.4f, -1.4f, 2);
        }
    });

    private static void Rucksack(Item item) => item.Put("Body", c =>
    {
        // Only the straps are drawn. The lean spreads them outwards on the way down: the near one
        // goes from x = 242 over 239 to 233.
        foreach ((float x, float lean) in ((float, float)[])[(242, -3), (276, 3)])
        {
            SKPath strap = Curve.Open((x, 395), (x + lean, 420), (x + (lean * 3), 442));
            c.Cord(strap, item.Cloth, 11.4f, 6.4f);
            c.Rounded(
                Curve.Closed(new(x + lean - 5, 415, true), new(x + lean + 5, 415, true),
                    new(x + lean + 5, 423, true), new(x + lean - 5, 423, true)),
                Ramp.Of(0xF2B83A), null, -1, -1, 2);
        }

        // The strap across the chest is drawn after the other two, so it lies over them.
        c.Cord(Curve.Open((241, 430), (260, 434), (278, 430)), item.Cloth.Line, 7, item.Accent.Base, 3);
    });
}
