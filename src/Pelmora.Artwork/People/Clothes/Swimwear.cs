/*
 * Builds three racks of swimwear: Tops, Bottoms and Suits. The cuts are composed from Torso,
 * Sleeves and Legwear, and details are painted through a callback handed to those or by a later
 * Put on Body. Trunks and Suit gather the steps that shorts and bathing suits have in common, and
 * both get their legs from Thighs. Panels, Frill and Bow paint trimmings in canvas coordinates, so
 * they depend on where the body stands on the canvas.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>For the pool and the beach. All of it covers the under-suit.</summary>
internal static class Swimwear
{
    public static readonly Rack Tops = new(Dyes.Cloth,
        new Cut("Swim top", item => Torso.Sew(item, 398, 2.4f, Torso.Neck.Round, item.Pick(3))),
        new Cut("Bathing shirt", item =>
        {
            Torso.Sew(item, 416, 2.2f, Torso.Neck.Round, item.Pick(4));
            Sleeves.Sew(item, 0.45f, 2.2f);
        }),
        new Cut("Frilled swim top", item =>
        {
            Torso.Sew(item, 398, 2.4f, Torso.Neck.Round, Print.Plain);
            item.Put("Body", c => Frill(c, item.Accent, 355, 303, 359, 6));
        }, "GenF"),
        new Cut("Surf shirt", item =>
        {
            Torso.Sew(item, 420, 2.4f, Torso.Neck.High, Print.Plain, null, c => Panels(c, item));
            Sleeves.Sew(item, 1.95f, 2.6f, true);
        }),
        new Cut("Swim top with a bow", item =>
        {
            Torso.Sew(item, 398, 2.4f, Torso.Neck.Round, Print.Dots);
            item.Put("Body", c => Bow(c, item.Accent, 336, 357));
        }, "GenF"),
        new Cut("Life jacket", item =>
        {
            Torso.Sew(item, 414, 6, Torso.Neck.Pointed, Print.Plain, null, c =>
            {
                c.Stroke(Curve.Open((337, 326), (338, 420)), item.Cloth.Line, 2.4f);
                // Each strap is a seam, a dark band that dips to y + 8 in the middle, and a white
                // buckle, 16 by 11, painted last over the lowest part of the band.
                foreach (float y in (float[])[352, 376, 399])
                {
                    c.Stroke(Curve.Open((280, y - 5), (334, y), (384, y - 5)), item.Cloth.Shadow, 2);
                    c.Stroke(Curve.Open((280, y + 3), (334, y + 8), (384, y + 3)), Ramp.Rgb(0x45424F), 4.4f);
                    c.Rounded(
                        Curve.Closed(new(330, y + 2, true), new(346, y + 2, true), new(346, y + 13, true), new(330, y + 13, true)),
                        Ramp.White, null, -1, -1, 2);
                }
            });
        }),
        new Cut("Sailor swim top", item =>
        {
            Torso.Sew(item, 404, 2.6f, Torso.Neck.Pointed, Print.Plain, null, c =>
            {
                // Gives four stripes, at 366, 380, 394 and 408. The top itself is sewn in white,
                // so the item's cloth colour appears in the stripes and the collar.
                for (float y = 366; y < 410; y += 14)
                {
                    c.Stroke(Curve.Open((280, y - 5), (334, y), (384, y - 5)), item.Cloth.Base, 5.4f);
                }
            }, Ramp.White);
            item.Put("Body", c =>
            {
                // Mirrors one collar flap about x = 337: the corner 27 out lands on 310 and on
                // 364.
                foreach (int side in (int[])[-1, 1])
                {
                    c.Rounded(
                        Curve.Closed(
                            new(337, 352, true), new(337 + (side * 13), 322, true),
                            new(337 + (side * 27), 324, true), new(337 + (side * 25), 342, true)),
                        item.Cloth, null, -2, -2, 2.4f);
                }

                // Drawn after both flaps, over the point at 337, 352 where they meet.
                Bow(c, Ramp.Of(0xE4604E), 337, 354, 0.7f);
            });
        }),
        new Cut("Two-coloured swim shirt", item =>
        {
            Torso.Sew(item, 418, 2.6f, Torso.Neck.Round, Print.Plain, null, c =>
            {
                c.Fill(Curve.Closed(new(270, 372, true), new(400, 352, true), new(400, 440, true), new(270, 440, true)), item.Accent.Base);
                // Follows the patch's slanted upper edge, so it must come after the fill, which
                // would hide its lower half.
                c.Stroke(Curve.Open((270, 372), (400, 352)), SKColors.White, 4.4f);
            });
            Sleeves.Sew(item, 0.5f, 2.6f);
        }));

    public static readonly Rack Bottoms = new(Dyes.Cloth,
        Trunks("Swim shorts", (_, _) => { }),
        Trunks("Striped swim shorts", (c, item) =>
        {
            // Gives five bands, from 416 to 484, each 5 lower in the middle than at its left end.
            for (float y = 416; y < 500; y += 17)
            {
                c.Stroke(Curve.Open((270, y), (336, y + 5), (400, y)), item.Accent.Base, 6);
            }
        }),
        Trunks("Flowered swim shorts", (c, item) => Print.Of(item, Print.Flowers, 402, 510)(c)),
        new Cut("Swim skirt", item => Legwear.Skirt(item, 482, 13, Print.Dots), "GenF"),
        Trunks("Surf shorts", (c, item) =>
        {
            foreach (float x in (float[])[299, 366])
            {
                c.Stroke(Curve.Open((x, 405), (x, 505)), item.Accent.Light, 7);
            }

            c.Stroke(Curve.Open((335, 414), (330, 431)), SKColors.White, 2.4f);
            c.Stroke(Curve.Open((337, 414), (344, 429)), SKColors.White, 2.4f);
        }),
        new Cut("Frilled swim skirt", item => Legwear.Skirt(item, 480, 20, Print.Plain, c =>
        {
            // Nine tufts over 128 here and ten over 146 below keep nearly the same spacing, about
            // 14, though the lower frill is wider.
            Frill(c, item.Accent, 447, 270, 398, 9);
            Frill(c, item.Cloth, 470, 262, 408, 10);
        }), "GenF"),
        new Cut("Swim leggings", item =>
        {
            // One stripe shared by pelvis and legs: both get it in the same coordinates, so it
            // runs on from 410 to 540 across the pieces.
            Action<SKCanvas> stripe = c => c.Stroke(Curve.Open((299, 410), (298, 470), (303, 540)), item.Accent.Light, 5);
            Legwear.Pelvis(item, 406, 2.2f, null, stripe);
            Legwear.Legs(item, 1.85f, 2.2f, 14.6f, 10.6f, true, stripe);
        }),
        Trunks("Two-coloured swim shorts", (c, item) =>
        {
            c.Fill(Curve.Closed(new(260, 448, true), new(410, 448, true), new(410, 520, true), new(260, 520, true)), item.Accent.Base);
            c.Stroke(Curve.Open((260, 448), (410, 448)), SKColors.White, 4);
        }),
        Trunks("Starry swim shorts", (c, item) =>
        {
            // Six rows of five stars, with odd rows moved by 9, about half the spacing of 19. Star
            // 7 is column 2 of row 1: x = 290 + 38 + 9 = 337 and y = 418 + 16 = 434.
            for (int i = 0; i < 30; i++)
            {
                c.Fill(Curve.Star(290 + (i % 5 * 19) + (i / 5 % 2 * 9), 418 + (i / 5 * 16), 5.4f, 2.4f), item.Accent.Light);
            }
        }));

    public static readonly Rack Suits = new(Dyes.Cloth,
        new Cut("Bathing suit", item => Suit(item, Print.Plain)),
        new Cut("Striped bathing suit", item => Suit(item, Print.Stripes)),
        new Cut("Wetsuit", item =>
        {
            // The legs end above the knee, while the sleeves, at length 1.95, reach almost to the
            // wrist.
            Thighs(item);
            Legwear.Pelvis(item, 406, 2.2f);
            Torso.Sew(item, 424, 2.4f, Torso.Neck.High, Print.Plain, null, c => Panels(c, item));
            Sleeves.Sew(item, 1.95f, 2.6f, true);
        }),
        new Cut("Swim dress", item => Torso.Sew(item, 0, 2.2f, Torso.Neck.Round, Print.Dots, new Torso.Skirt(481, 15)), "GenF"),
        new Cut("Flowered bathing suit", item => Suit(item, Print.Flowers)),
        new Cut("Old-time bathing suit", item =>
        {
            Suit(item, Print.Stripes, c =>
            {
                c.Stroke(Curve.Open((337, 330), (338, 384)), item.Cloth.Line, 2.2f);
                // Buttons at y 345, 361 and 377, set just to the right of the front line.
                for (int i = 0; i < 3; i++)
                {
                    c.Rounded(Curve.Circle(343, 345 + (i * 16), 3.6f), Ramp.White, null, -1, -1, 1.8f);
                }
            });
            Sleeves.Sew(item, 0.42f, 2.4f, true);
        }),
        new Cut("Dotted bathing suit", item => Suit(item, Print.Dots)),
        new Cut("Racing suit", item => Suit(item, Print.Plain, c =>
        {
            // The two panels curve in to x 309 and 357 at y 372, which leaves 48 of the suit's own
            // cloth between them.
            c.Fill(Curve.Closed(new(280, 330, true), (309, 372), (304, 410), new(310, 440, true), new(280, 440, true)), item.Accent.Base);
            c.Fill(Curve.Closed(new(384, 330, true), (357, 372), (361, 410), new(356, 440, true), new(384, 440, true)), item.Accent.Base);
        })),
        new Cut("Bathing suit with a bow", item =>
        {
            Suit(item, Print.Plain);
            item.Put("Body", c =>
            {
                // The belt comes before the bow, whose knot then sits on it close to the point
                // 342, 404.
                c.Cord(Curve.Open((299, 400), (322, 405), (342, 404), (364, 398)), item.Accent, 11, 6);
                Bow(c, item.Accent, 343, 404);
            });
        }, "GenF"),
        new Cut("Zigzag bathing suit", item => Suit(item, Print.Zigzag)));

    /// <summary>
    /// Hands the same print to thighs and pelvis, so a pattern in canvas coordinates carries on
    /// from one to the other. The print gets the item as an argument because the racks are built
    /// before there is one; a print that draws nothing gives plain shorts.
    /// </summary>
    private static Cut Trunks(string label, Action<SKCanvas, Item> print) => new(label, item =>
    {
        Thighs(item, c => print(c, item));
        Legwear.Pelvis(item, 406, 2.2f, null, c => print(c, item));
    });

    /// <summary>
    /// Legs and pelvis get the print over the same range, 406 to 500, so that it matches where they
    /// join. The torso comes last and is given 428, which is 22 past the pelvis's 406; detail goes
    /// to the torso alone.
    /// </summary>
    private static void Suit(Item item, int print, Action<SKCanvas>? detail = null)
    {
        Thighs(item, Print.Of(item, print, 406, 500));
        Legwear.Pelvis(item, 406, 2.2f, null, Print.Of(item, print, 406, 500));
        Torso.Sew(item, 428, 2.4f, Torso.Neck.Round, print, null, detail);
    }

    /// <summary>Legs that end above the knee and need no piece on the shank.</summary>
    private static void Thighs(Item item, Action<SKCanvas>? print = null) => Legwear.Thighs(item, item.Cloth, 0.86f, 18.8f, 15.6f, c =>
    {
        print?.Invoke(c);
        // Follows the print so that the trim stays on top. One curve from x 280 to 385 serves both
        // legs.
        c.Stroke(Curve.Open((280, 476), (316, 480), (345, 480), (385, 477)), item.Accent.Light, 3);
    });

    /// <summary>
    /// Colours both flanks with the accent and leaves the cloth free down the middle, from x 311 to
    /// 355 at y 390, where the cord then runs.
    /// </summary>
    private static void Panels(SKCanvas c, Item item)
    {
        c.Fill(Curve.Closed(new(270, 330, true), (303, 352), (311, 390), new(304, 440, true), new(270, 440, true)), item.Accent.Base);
        c.Fill(Curve.Closed(new(396, 330, true), (362, 352), (355, 390), new(361, 440, true), new(396, 440, true)), item.Accent.Base);
        c.Cord(Curve.Open((337, 320), (339, 396)), item.Cloth.Line, 4.6f, Ramp.White.Light, 1.8f);
    }

    /// <summary>
    /// Lays ovals from left to right, each over the one before. Their half-width is 0.62 of the
    /// spacing, so neighbours overlap, and the sine lets the row sag by up to 7. From 303 to 359
    /// with 6, the spacing is 9.3; the first centre is at x 307.7 and 1.8 down, the third 6.8 down.
    /// A count of zero draws nothing.
    /// </summary>
    private static void Frill(SKCanvas c, Ramp ramp, float y, float from, float to, int count)
    {
        for (int i = 0; i < count; i++)
        {
            float t = (i + 0.5f) / count;
            float x = from + ((to - from) * t);
            c.Rounded(Curve.Oval(x, y + (7 * MathF.Sin(t * MathF.PI)), (to - from) / count * 0.62f, 8), ramp, null, -2, -3, 2.2f);
        }
    }

    /// <summary>
    /// Moves the origin to the knot before scaling, so that size works about the knot and leaves
    /// its place alone: at 0.7 a loop reaches 15.4 out instead of 22. The using declaration
    /// restores the canvas on return; without it, later strokes would land shifted and scaled.
    /// </summary>
    private static void Bow(SKCanvas c, Ramp ramp, float x, float y, float size = 1)
    {
        using SKAutoCanvasRestore place = c.At(x, y);
        c.Scale(size);
        foreach (int side in (int[])[-1, 1])
        {
            c.Rounded(Curve.Closed(new(0, 0, true), (side * 12, -11), (side * 22, -8), (side * 21, 6), (side * 10, 8)),
                ramp, null, -2, -3, 2.6f);
        }

        // The knot goes on last, to cover the corner where the two loops meet.
        c.Rounded(Curve.Oval(0, 0, 5, 5.6f), ramp, null, -1, -1, 2.4f);
    }
}
