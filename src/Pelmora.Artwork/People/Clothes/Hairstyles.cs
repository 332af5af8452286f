/*
 * Paints hair on a figure's head and lists the cuts on offer. An entry in the table pairs a name
 * with a drawing method; that method gets the Item being drawn and hands its shapes to named
 * layers through item.Put. Hair that hangs or rises behind the skull goes to HeadBack, and the cap
 * with its fringe goes to Head. Seven cuts finish in Front, which adds strands and a shine, and
 * four of those build their outline with Crown; locks, buzz cut and mohawk paint their own.
 * Nothing is kept between calls, but the pieces of one cut share fixed head coordinates, so they
 * must be moved together.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>
/// Hair that is drawn by program. All of it stays within what a hat covers; what hangs or stands out lies behind the head.
/// </summary>
internal static class Hairstyles
{
    /// <summary>
    /// The entries hold methods, not pictures, so a cut is painted only when its method is called
    /// with an Item. The last three are stored as whatever Pressed.Under returns; the mohawk is not
    /// wrapped and fills the HeadPressed layer itself.
    /// </summary>
    public static readonly Cut[] More =
    [
        new("Ponytail", Ponytail, "GenF"),
        new("Plaits", Plaits, "GenF"),
        new("Puffs", Puffs, "GenF"),
        new("Long straight hair", Straight),
        new("Locks", Locks),
        new("Buzz cut", Buzz, "GenM"),
        new("Mohawk", Mohawk, "GenM"),
        Pressed.Under(new("Side parting", SideParting, "GenM")),
        Pressed.Under(new("Top knot", TopKnot, "GenM"), isBun: true),
        Pressed.Under(new("Spikes", Spikes, "GenM")),
    ];

    /// <summary>The hair on the skull: one outline for all, and a hairline from the right temple to the left.</summary>
    private static SKPath Crown(params Pt[] hairline) => Curve.Closed(
    [
        new(288, 266, true), (277, 238), (280, 207), (300, 183), (335, 173),
        (369, 181), (390, 205), (395, 232), new(387, 258, true), .. hairline,
    ]);

    /// <summary>
    /// The strands and the shine are handed to Rounded as a callback, so they belong to the inside
    /// of the shape and not to its edge. With no strands given, only the shine is drawn.
    /// </summary>
    private static void Front(Item item, SKPath shape, params SKPath[] strands) => item.Put("Head", c => c.Rounded(shape, item.Cloth, () =>
    {
        foreach (SKPath strand in strands)
        {
            c.Stroke(strand, item.Cloth.Shadow, 2.6f);
        }

        // The shine comes after the strands so that they do not cut through it. Its place is fixed
        // at the upper left of the skull, so an outline passed to Front has to cover x 296 to 338
        // near y 187 to 208.
        c.Stroke(Curve.Open((296, 208), (314, 192), (338, 187)), item.Cloth.Light.WithAlpha(190), 6);
    }));

    private static void Ponytail(Item item)
    {
        // The tail leaves the skull between (304, 190) and (294, 222) and ends in a point at (262,
        // 336). Its root lies under the crown that Front draws.
        item.Put("HeadBack", c => c.Rounded(
            Curve.Closed(
                (304, 190), (268, 176), (238, 198), (228, 248), (238, 300),
                new(262, 336, true), (266, 294), (272, 250), (294, 222)), item.Cloth, () =>
            {
                c.Stroke(Curve.Open((290, 196), (254, 214), (246, 300)), item.Cloth.Shadow, 2.6f);
                c.Stroke(Curve.Open((282, 190), (246, 208), (238, 256)), item.Cloth.Light, 4);
            }));
        Front(
            item, Crown((382, 240), (372, 222), (344, 212), (318, 226), (302, 246), (298, 260)),
            Curve.Open((350, 178), (322, 196), (298, 228)), Curve.Open((376, 190), (368, 212), (376, 232)));
        // The tie is put on Head after the hair, centred on the spot where the tail leaves the
        // skull, so it hides the seam between the two layers.
        item.Put("Head", c => c.Rounded(Curve.Oval(289, 203, 7, 12), Ramp.Of(0xF07E66), null, -2, -3, 2.6f));
    }

    private static void Plaits(Item item)
    {
        item.Put("HeadBack", c =>
        {
            // The side is -1 or 1 and makes the plait drift outwards, away from the face, as it
            // goes down.
            foreach ((float x, int side) in ((float, int)[])[(284, -1), (394, 1)])
            {
                // The links are painted from the lowest up, so that an upper link overlaps the one
                // below it. Link 5 sits at y 356 with a half width of 8, link 0 at y 276 with
                // 12.5. The step of 16 is less than the full link height of 22, which leaves no
                // gaps.
                for (int i = 5; i >= 0; i--)
                {
                    float y = 276 + (i * 16);
                    float r = 12.5f - (i * 0.9f);
                    c.Rounded(
                        Curve.Oval(x + (side * i * 1.6f), y, r, 11), item.Cloth,
                        () => c.Stroke(Curve.Open((x - 12, y - 5), (x, y + 3), (x + 12, y - 5)), item.Cloth.Shadow, 2), -3, -3, 2.8f);
                }

                // This is where a seventh link would sit, y 372. The loose tuft starts 4 above it
                // and flares down to 386, and its sideways shift of 8 matches that of the lowest
                // link.
                float end = 276 + (6 * 16);
                c.Rounded(
                    Curve.Closed(
                        new(x + (side * 8) - 5, end - 4, true), new(x + (side * 8) + 5, end - 4, true),
                        (x + (side * 10) + 6, end + 14), (x + (side * 10) - 6, end + 14)),
                    item.Cloth, null, -2, -2, 2.6f);
                // The band is painted last because it covers the joint between the lowest link and
                // the tuft.
                c.Rounded(Curve.Oval(x + (side * 8), end - 5, 7, 4.4f), Ramp.Of(0xF49AB0), null, -1, -1, 2.4f);
            }
        });
        // The hairline rises to a sharp corner at (342, 206), and the first strand runs straight
        // down to that same point, which makes the middle parting. Move one and the other must
        // follow.
        Front(
            item, Crown((383, 262), (380, 238), (366, 220), new(342, 206, true), (318, 222), (303, 240), (300, 264)),
            Curve.Open((342, 175), (342, 206)), Curve.Open((318, 184), (298, 214), (292, 250)),
            Curve.Open((364, 184), (384, 212), (386, 246)));
    }

    private static void Puffs(Item item)
    {
        item.Put("HeadBack", c =>
        {
            foreach ((float x, float y, float r) in ((float, float, float)[])[(282, 184, 33), (392, 188, 29)])
            {
                c.Rounded(Curve.Cloud(x, y, r, r, bumps: 13, inner: 0.87f), item.Cloth, () =>
                {
                    for (int i = 0; i < 7; i++)
                    {
                        // Steps of 2.4 radians, about 137 degrees, scatter the seven small curls
                        // round a circle at half the puff's radius without two landing on the same
                        // spot. For the puff of radius 33 that circle is 16.5 wide from its
                        // centre.
                        float a = i * 2.4f;
                        c.Stroke(
                            Curve.Open(
                                (x + (r * 0.5f * MathF.Cos(a)) - 4, y + (r * 0.5f * MathF.Sin(a))),
                                (x + (r * 0.5f * MathF.Cos(a)), y + (r * 0.5f * MathF.Sin(a)) - 4),
                                (x + (r * 0.5f * MathF.Cos(a)) + 4, y + (r * 0.5f * MathF.Sin(a)))),
                            item.Cloth.Shadow, 2.4f);
                    }
                });
            }
        });
        Front(
            item, Crown((381, 244), (370, 228), (344, 221), (316, 227), (303, 242), (298, 258)),
            Curve.Open((340, 174), (338, 198), (340, 220)), Curve.Open((308, 192), (300, 214), (300, 236)));
    }

    private static void Straight(Item item)
    {
        // The back sheet reaches down to about y 384, further than the front hair, so it shows
        // below and between the side strands. Its strokes are kept near the two sides.
        item.Put("HeadBack", c => c.Rounded(
            Curve.Closed(
                (300, 190), (274, 214), (268, 280), (266, 340), new(270, 376, true), (336, 384),
                new(402, 372, true), (404, 330), (402, 270), (396, 212), (370, 190)),
            item.Cloth, () =>
            {
                foreach (float x in (float[])[284, 300, 384])
                {
                    c.Stroke(Curve.Open((x, 260), (x - 2, 330), (x, 382)), item.Cloth.Shadow, 2.6f);
                }
            }));
        // Crown is not used here because the outline must run on down both sides of the face, to
        // (280, 330) and (396, 316), before it turns back up to the parting at (345, 204).
        Front(item, Curve.Closed(
            new(280, 330, true), (272, 268), (276, 212), (300, 183), (335, 173), (369, 181), (392, 206), (399, 262), new(396, 316, true),
            (388, 284), (383, 244), (368, 216), new(345, 204, true), (318, 218), (303, 246), (297, 284)),
            Curve.Open((344, 174), (345, 202)), Curve.Open((322, 186), (294, 224), (287, 300)),
            Curve.Open((364, 186), (388, 224), (391, 290)));
    }

    private static void Locks(Item item)
    {
        // A strand needs three points, root, bend and tip, because Lock reads indexes 0 to 2.
        // Fewer would throw, and a fourth would bend the cord but get no marks.
        Pt[][] strands =
        [
            [(300, 196), (274, 236), (272, 306)], [(306, 196), (284, 250), (286, 326)], [(380, 200), (400, 240), (400, 300)],
            [(374, 200), (392, 256), (388, 318)], [(318, 210), (300, 270), (302, 330)],
        ];
        item.Put("HeadBack", c =>
        {
            foreach (Pt[] strand in strands)
            {
                Lock(c, item, strand);
            }
        });
        item.Put("Head", c =>
        {
            // The order runs from the outer locks to the short ones in the middle, alternating
            // left and right, so the later ones lie on top at the forehead.
            foreach (Pt[] strand in (Pt[][])
            [
                [(332, 182), (300, 204), (290, 262)], [(346, 182), (382, 202), (391, 252)], [(336, 180), (312, 198), (302, 240)],
                [(346, 180), (368, 196), (380, 228)], [(340, 180), (330, 200), (322, 226)], [(344, 180), (352, 198), (358, 222)],
            ])
            {
                Lock(c, item, strand);
            }
        });
    }

    private static void Lock(SKCanvas c, Item item, Pt[] strand)
    {
        SKPath line = Curve.Open(strand);
        c.Cord(line, item.Cloth, 19, 13.4f);
        for (int i = 1; i < 6; i++)
        {
            // Marks 1 and 2 fall at one and two thirds of the upper half; marks 3 to 5 at zero,
            // one and two thirds of the lower half, so mark 3 sits exactly on the bend. Dividing
            // by 3f matters, as whole number division would put them all on the ends. The points
            // lie on straight lines, so a sharply bent strand would leave its marks beside the
            // cord.
            Pt at = i < 3 ? Pt.Lerp(strand[0], strand[1], i / 3f) : Pt.Lerp(strand[1], strand[2], (i - 3) / 3f);
            c.Stroke(Curve.Open(at + new Pt(-6, -2), at + new Pt(6, 3)), item.Cloth.Shadow, 2.4f);
        }

        // The bead sits at 0.84 of the lower half, past the last mark at 0.67. For a strand from
        // (274, 236) to (272, 306) that is about (272, 295).
        Pt end = Pt.Lerp(strand[1], strand[2], 0.84f);
        c.Stroke(Curve.Open(end + new Pt(-5, 0), end + new Pt(5, 0)), Ramp.Rgb(0xF2B83A), 4.4f);
    }

    private static void Buzz(Item item) => item.Put("Head", c =>
    {
        SKPath cap = Curve.Closed(
            new(294, 256, true), (286, 228), (294, 202), (314, 188), (340, 183), (366, 189), (383, 207), (388, 232),
            new(385, 250, true), (380, 234), (366, 224), (343, 221), (318, 225), (303, 237), (299, 254));
        c.Rounded(cap, item.Cloth, () =>
        {
            // The seed is fixed and the generator is made anew inside the callback, so the stubble
            // falls in the same places whenever the cap is drawn. A shared or unseeded one would
            // make it flicker between drawings.
            var chance = new Random(5);
            for (int i = 0; i < 90; i++)
            {
                float x = 288 + (float)(chance.NextDouble() * 100);
                float y = 186 + (float)(chance.NextDouble() * 60);
                c.Stroke(Curve.Open((x, y), (x + 1, y + 4)), item.Cloth.Shadow.WithAlpha(170), 1.4f);
            }
        }, -3, -3, 2.6f);
    });

    private static void Mohawk(Item item)
    {
        // The shaved sides are a half transparent fill without an edge, so what lies beneath shows
        // through. The same shape serves both layers below.
        void Sides(SKCanvas c) => c.Fill(
            Curve.Closed(
                new(297, 256, true), (291, 228), (298, 205), (316, 193), (340, 189), (364, 194), (379, 210), (383, 232),
                new(385, 250, true), (380, 234), (366, 224), (343, 221), (318, 225), (303, 237), (299, 254)),
            item.Cloth.Shadow.WithAlpha(150));

        item.Put("HeadPressed", Sides);
        item.Put("Head", Sides);
        // The crest comes after the sides on Head so that it covers them, and it is left out of
        // HeadPressed, which therefore holds the flat sides alone.
        item.Put("Head", c =>
        {
            SKPath crest = Curve.Closed(
                new(304, 216, true), (290, 192), new(270, 176, true), new(294, 175, true), new(290, 152, true), new(315, 161, true),
                new(325, 139, true), new(342, 155, true), new(364, 137, true), new(369, 159, true), new(395, 151, true),
                new(385, 177, true), (378, 200), new(362, 226, true), (346, 212), (322, 210));
            c.Rounded(crest, item.Cloth, () =>
            {
                foreach (Pt tip in (Pt[])[(287, 184), (303, 166), (330, 153), (359, 151), (380, 166)])
                {
                    // The strands fan out from one root at (334, 214). The middle point is pushed
                    // 2 to the right to give a slight bend: for the tip (287, 184) it is (312.5,
                    // 199).
                    c.Stroke(Curve.Open((334, 214), Pt.Lerp((334, 214), tip, 0.5f) + new Pt(2, 0), tip), item.Cloth.Shadow, 2.6f);
                }
            });
        });
    }

    /// <summary>
    /// The outline has a corner at (306, 184), where the parting starts, and the strands all begin
    /// near it and sweep to the right.
    /// </summary>
    private static void SideParting(Item item) => Front(item,
        Curve.Closed(
            new(296, 258, true), (284, 232), (286, 204), new(306, 184, true), (338, 170), (376, 178), (396, 206), (394, 234),
            new(386, 252, true), (384, 234), (372, 224), (344, 224), (322, 214), (308, 206), (301, 230)),
        Curve.Open((308, 190), (338, 192), (378, 214)), Curve.Open((310, 198), (336, 206), (366, 222)),
        Curve.Open((320, 182), (356, 182), (388, 206)));

    private static void TopKnot(Item item)
    {
        // The knot spans y 148 to 184, while the crown starts near 173, so its lower part is
        // hidden and the knot seems to grow out of the hair. The strands below start under it,
        // near (326, 178).
        item.Put(
            "HeadBack",
            c => c.Rounded(
                Curve.Oval(318, 166, 20, 18), item.Cloth,
                () => c.Stroke(Curve.Open((304, 168), (318, 158), (332, 170)), item.Cloth.Shadow, 2.6f)));
        Front(
            item, Crown((383, 244), (376, 222), (344, 209), (310, 222), (300, 246), (297, 260)),
            Curve.Open((322, 178), (304, 206), (300, 240)),
            Curve.Open((326, 178), (344, 194), (350, 209)), Curve.Open((330, 177), (366, 196), (380, 230)));
    }

    /// <summary>
    /// Tips and the notches between them are marked as corners, which keeps the spikes pointed.
    /// Along the fringe only the upper notches are corners, so the locks on the forehead end round.
    /// The three strands stop short of their tips, for example at y 160 under the tip at 146.
    /// </summary>
    private static void Spikes(Item item) => Front(item,
        Curve.Closed(new(296, 260, true), (284, 244), new(264, 228, true), new(280, 213, true), new(264, 186, true), new(292, 190, true),
            new(288, 156, true), new(315, 174, true), new(326, 146, true), new(343, 169, true), new(368, 148, true), new(371, 177, true),
            new(400, 170, true), new(391, 199, true), new(411, 212, true), new(394, 227, true), new(387, 254, true),
            (382, 240), new(370, 222, true), (362, 234), new(348, 218, true), (338, 233),
            new(324, 218, true), (314, 236), new(304, 226, true), (300, 246)),
        Curve.Open((336, 214), (330, 190), (326, 160)), Curve.Open((354, 212), (362, 186), (366, 162)),
        Curve.Open((312, 216), (300, 200), (280, 192)));
}
