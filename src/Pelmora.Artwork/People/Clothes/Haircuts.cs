/*
 * Draws hairstyles as one or two layers: "HeadBack" for what lies behind the head and "Head" for
 * what lies over it. A method in the table gets an Item and puts its layers, with colours taken
 * from the item's Cloth and a few fixed ones for bands, bows and flowers. Apart from the afro and
 * the beard, the styles share Front, which joins one common crown to a hairline of their own and
 * strokes the strands they pass. All points are absolute head coordinates, so a changed crown
 * alters the styles that use Front together.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>More hair: short cuts, and hair that is put up.</summary>
internal static class Haircuts
{
    public static readonly Cut[] More =
    [
        Pressed.Under(new("Afro", Afro)),
        new("Pixie cut", Pixie, "GenF"),
        new("Two buns", Buns, "GenF"),
        new("Side plait", SidePlait, "GenF"),
        new("Wreath of plaits", Wreath, "GenF"),
        new("Wavy bob", WavyBob, "GenF"),
        Pressed.Under(new("Half up with a bow", HalfUp, "GenF")),
        new("Hair combed back", CombedBack, "GenM"),
        new("Bowl cut", Bowl, "GenM"),
        new("Curtains", Curtains, "GenM"),
        new("Full beard", Beard, "GenM"),
        new("Low ponytail", LowTail, "GenM"),
    ];

    /// <summary>
    /// Runs from the near side over the top to the far side. Front closes its outline as near
    /// temple, crown, far temple and then the hairline reversed, so hairlines must be listed from
    /// near to far or the outline would cross itself.
    /// </summary>
    private static readonly Pt[] crown = [(277, 238), (280, 207), (300, 183), (335, 173), (369, 181), (390, 205), (395, 232)];

    /// <param name="hairline">From the near temple to the far one, across the brow.</param>
    private static void Front(Item item, Pt near, Pt far, Pt[] hairline, params SKPath[] strands) => item.Put("Head", c =>
        c.Rounded(Curve.Closed(
            [near with { Corner = true }, .. crown, far with { Corner = true }, .. hairline.Reverse()]), item.Cloth, () =>
        {
            foreach (SKPath strand in strands)
            {
                c.Stroke(strand, item.Cloth.Shadow, 2.6f);
            }

            // The highlight comes after the strands and is the same for all styles that use Front,
            // so a parting or strand near it shows through faintly.
            c.Stroke(Curve.Open((296, 208), (314, 192), (338, 187)), item.Cloth.Light.WithAlpha(190), 6);
        }));

    /// <summary>A cloud of curls. It goes on behind the head, so its front has no line above.</summary>
    private static void Afro(Item item)
    {
        item.Put("HeadBack",
            c => c.Rounded(Curve.Cloud(337, 224, 79, 76, bumps: 16, inner: 0.9f), item.Cloth, () => Curls(c, item, 337, 212, 66)));
        item.Put("Head", c =>
        {
            Pt[] hairline =
            [
                (291, 262), (297, 244), (304, 236), (312, 224), (324, 226), (336, 217), (350, 223),
                (363, 221), (373, 232), (382, 240), (386, 258),
            ];
            // The hairline comes first and the outline then returns over the top of the head, so
            // the same points also serve for the single line stroked below.
            SKPath front = Curve.Closed([.. hairline, new(394, 244, true), (388, 196), (338, 170), (286, 198), new(281, 250, true)]);
            c.Fill(front, item.Cloth.Base);
            c.Within(front, () => Curls(c, item, 337, 210, 58));
            // Stroked last, because the curls would otherwise be drawn over the line at the brow.
            c.Stroke(Curve.Open(hairline), item.Cloth.Line);
        });
    }

    private static void Curls(SKCanvas c, Item item, float x, float y, float reach)
    {
        for (int i = 0; i < 34; i++)
        {
            // Spreads 34 curls evenly over a disc. The square root gives each curl the same area,
            // and 2.4 radians, close to the golden angle, keeps them from lining up. With reach 66
            // the first lies 8 from the middle and the last about 65.5. Nothing is random, so the
            // drawing repeats exactly.
            float r = reach * MathF.Sqrt((i + 0.5f) / 34);
            Pt at = (x + (r * MathF.Cos(i * 2.4f)), y + (r * MathF.Sin(i * 2.4f)));
            c.Stroke(Curve.Open(at + (-5, 1), at + (-1, -4), at + (5, 0)), i % 4 == 0 ? item.Cloth.Light : item.Cloth.Shadow, 2.6f);
        }
    }

    private static void Pixie(Item item)
    {
        item.Put(
            "HeadBack",
            c => c.Rounded(
                Curve.Closed((292, 230), (281, 262), new(279, 296, true), (290, 291), new(300, 300, true), (306, 270)),
                item.Cloth, null, -3, -3));
        // The points marked as corners make the fringe jagged, while the plain ones between them
        // stay curved.
        Front(item, (292, 276), (388, 264),
        [
            (300, 258), new(304, 250, true), (312, 242), new(322, 246, true),
            (336, 234), new(350, 240, true), (364, 224), (378, 218), (384, 236),
        ],
            Curve.Open((376, 190), (344, 206), (312, 236)), Curve.Open((384, 206), (358, 216), (334, 234)),
            Curve.Open((350, 178), (314, 196), (292, 238)));
    }

    private static void Buns(Item item)
    {
        item.Put("HeadBack", c =>
        {
            // The far bun is smaller, as it is further away. Both lie on the back layer, so the
            // front hair hides where they join the head.
            foreach ((float x, float y, float r) in ((float, float, float)[])[(290, 174, 25), (384, 177, 22)])
            {
                c.Rounded(Curve.Circle(x, y, r), item.Cloth, () =>
                {
                    c.Stroke(Curve.Open((x - r, y + 4), (x - 4, y - (r * 0.5f)), (x + (r * 0.6f), y), (x, y + (r * 0.5f))),
                        item.Cloth.Shadow, 2.6f);
                    c.Stroke(Curve.Open((x - (r * 0.6f), y - (r * 0.3f)), (x - (r * 0.2f), y - (r * 0.7f))), item.Cloth.Light, 4);
                });
            }
        });
        Front(item, (294, 272), (388, 262), [(297, 252), (306, 232), (324, 216), new(342, 206, true), (360, 216), (377, 234), (383, 250)],
            Curve.Open((342, 175), (342, 206)), Curve.Open((332, 180), (304, 196), (290, 226)),
            Curve.Open((352, 180), (376, 196), (388, 222)));
    }

    private static void SidePlait(Item item)
    {
        Front(item, (293, 272), (389, 260), [(298, 254), (306, 236), (328, 226), (350, 216), new(366, 202, true), (377, 222), (384, 244)],
            Curve.Open((366, 180), (366, 202)), Curve.Open((356, 182), (322, 200), (296, 234)),
            Curve.Open((362, 190), (336, 208), (312, 232)));
        item.Put("Head", c =>
        {
            // Counts down so that the lowest link is drawn first and each higher one overlaps it.
            // Links are 14.4 apart and 20.8 high, so they share 6.4. The radius shrinks from 13 to
            // 8.8 on the way down.
            for (int i = 6; i >= 0; i--)
            {
                float y = 278 + (i * 14.4f);
                float x = 287 + (9 * MathF.Sin(i * 0.42f));
                float r = 13 - (i * 0.7f);
                c.Rounded(
                    Curve.Oval(x, y, r, 10.4f), item.Cloth,
                    () => c.Stroke(Curve.Open((x - 12, y - 6), (x, y + 2), (x + 12, y - 6)), item.Cloth.Shadow, 2),
                    -3, -3, 2.8f);
            }

            c.Rounded(Curve.Closed(new(287, 372, true), new(297, 372, true), (299, 392), (286, 393)), item.Cloth, null, -2, -2, 2.6f);
            // Drawn last to cover the seam between the lowest link and the tuft. Its x of 292
            // matches where the sine puts that link.
            c.Rounded(Curve.Oval(292, 372, 7.4f, 4.6f), Ramp.Of(0x43B8B0), null, -1, -1, 2.4f);
        });
    }

    private static void Wreath(Item item)
    {
        Front(item, (294, 266), (388, 256), [(298, 248), (310, 230), (330, 221), (350, 219), (370, 226), (382, 240)],
            Curve.Open((338, 206), (326, 222)), Curve.Open((352, 206), (360, 222)), Curve.Open((316, 212), (304, 236)));
        item.Put("Head", c =>
        {
            for (int i = 0; i < 9; i++)
            {
                // The links follow the upper half of an ellipse around (336, 232). The angle goes
                // from 1.02 to 1.972 times pi, where the sine is negative and y therefore lies
                // above the middle: the first link is near (281, 229) and the last near (391,
                // 228).
                float a = MathF.PI * (1.02f + (i * 0.119f));
                float x = 336 + (55 * MathF.Cos(a));
                float y = 232 + (48 * MathF.Sin(a));
                using SKAutoCanvasRestore place = c.At(x, y);
                // Adding 90 turns the link along the ellipse, and 24 more tilts it so that the row
                // looks plaited.
                c.RotateDegrees((a * 180 / MathF.PI) + 90 + 24);
                c.Rounded(Curve.Oval(0, 0, 12.6f, 10), item.Cloth,
                    () => c.Stroke(Curve.Open((-10, 3), (0, -2), (10, 4)), item.Cloth.Shadow, 2), -2, -3, 2.6f);
            }

            // The flowers go on after all links. The middle one sits on the top of the ellipse, at
            // 232 - 48 = 184.
            foreach ((float x, float y) in ((float, float)[])[(294, 208), (337, 184), (378, 206)])
            {
                var white = new Ramp(SKColors.White, Ramp.Rgb(0xE3E6EC), SKColors.White, Ramp.Rgb(0x8A7460));
                c.Flower(x, y, white, 5, 4, 3, line: 1.6f);
            }
        });
    }

    private static void WavyBob(Item item)
    {
        item.Put("HeadBack", c => c.Rounded(
            Curve.Closed(
                (300, 190), (272, 214), (262, 250), (268, 276), (254, 300), (262, 326), new(284, 332, true), (306, 326), (370, 326),
                new(392, 330, true), (412, 318), (408, 292), (402, 270), (406, 240), (394, 208), (366, 188)),
            item.Cloth, () =>
            {
                c.Stroke(Curve.Open((278, 236), (282, 270), (270, 302), (276, 322)), item.Cloth.Shadow, 2.6f);
                c.Stroke(Curve.Open((396, 240), (392, 270), (400, 300)), item.Cloth.Shadow, 2.6f);
            }));
        // The temples at y 306 and 288 lie far lower than in the short cuts, which makes the front
        // locks hang beside the face.
        Front(item, (284, 306), (395, 288),
        [
            (298, 284), (290, 262), (304, 244), (318, 238), (342, 222), new(360, 198, true), (374, 216), (386, 240), (382, 262),
        ],
            Curve.Open((360, 178), (360, 198)), Curve.Open((350, 180), (314, 204), (292, 244)),
            Curve.Open((356, 192), (336, 214), (312, 232)));
    }

    private static void HalfUp(Item item)
    {
        item.Put("HeadBack", c =>
        {
            c.Rounded(Curve.Closed(
                (300, 190), (270, 220), (262, 290), (256, 346), (262, 372), new(286, 384, true), (290, 350), (384, 350),
                new(392, 380, true), (414, 366), (412, 320), (404, 270), (396, 212), (370, 190)), item.Cloth, () =>
            {
                foreach (float x in (float[])[280, 396])
                {
                    c.Stroke(Curve.Open((x, 250), (x - 6, 310), (x, 366)), item.Cloth.Shadow, 2.6f);
                }
            });
            Ramp ribbon = Ramp.Of(0xF07E66);
            // One loop of the bow is drawn twice, mirrored about x 334. The bow is on the back
            // layer, so the front hair, put on afterwards, covers its lower part and the loops
            // rise above the crown.
            foreach (int side in (int[])[-1, 1])
            {
                c.Rounded(Curve.Closed(
                    new(334, 172, true), (334 + (side * 20), 148), (334 + (side * 42), 150),
                    (334 + (side * 42), 176), (334 + (side * 18), 184)), ribbon, () =>
                    c.Stroke(Curve.Open((334 + (side * 8), 170), (334 + (side * 28), 164)), ribbon.Shadow, 2.6f), -3, -4);
            }

            // The knot follows the loops to hide the point where they meet.
            c.Rounded(Curve.Oval(334, 170, 9, 10), ribbon, null, -2, -3);
        });
        // The strands fan out from around (334, 174), below the knot, as if gathered there.
        Front(item, (290, 290), (391, 274), [(297, 262), (306, 240), (322, 236), (340, 238), (360, 235), (378, 238), (384, 254)],
            Curve.Open((334, 174), (326, 206), (322, 236)), Curve.Open((338, 174), (344, 206), (346, 236)),
            Curve.Open((326, 178), (298, 206), (291, 250)), Curve.Open((344, 178), (374, 204), (386, 244)));
    }

    /// <summary>
    /// The strands start near the hairline and run up to the crown, which makes the hair look swept
    /// away from the face.
    /// </summary>
    private static void CombedBack(Item item) =>
        Front(item, (295, 262), (388, 252), [(299, 240), (308, 222), (326, 208), (348, 203), (368, 210), (381, 232)],
            Curve.Open((312, 218), (304, 198), (310, 182)), Curve.Open((328, 207), (322, 188), (328, 174)),
            Curve.Open((346, 203), (344, 186), (348, 172)), Curve.Open((364, 208), (366, 192), (370, 180)),
            Curve.Open((377, 222), (382, 208), (386, 200)));

    /// <summary>
    /// Two corners near y 240 with almost level points between them give the straight fringe; the
    /// sides drop steeply from there.
    /// </summary>
    private static void Bowl(Item item) => Front(item, (290, 272), (392, 266),
    [
        (299, 270), new(300, 240, true), (320, 237), (343, 236), (366, 235), new(384, 237, true), (385, 262),
    ],
        Curve.Open((334, 176), (314, 204), (310, 236)), Curve.Open((340, 176), (340, 206), (338, 236)),
        Curve.Open((346, 176), (366, 204), (366, 234)), Curve.Open((322, 180), (294, 206), (288, 250)));

    /// <summary>
    /// The parting is the corner at (344, 198), from which the hairline falls to about 245 on both
    /// sides. The first strand ends at that point, so the two must move together.
    /// </summary>
    private static void Curtains(Item item) => Front(item, (290, 274), (391, 266),
    [
        (300, 262), new(306, 246, true), (322, 232), (338, 214),
        new(344, 198, true), (352, 216), (368, 232), new(384, 244, true), (386, 256),
    ],
        Curve.Open((344, 176), (344, 198)), Curve.Open((336, 180), (318, 206), (300, 240)),
        Curve.Open((330, 178), (300, 202), (289, 246)), Curve.Open((352, 180), (374, 206), (386, 238)));

    /// <summary>All of it has moved from the crown to the chin.</summary>
    private static void Beard(Item item) => item.Put("Head", c => c.Rounded(
        Curve.Closed(
            new(291, 256, true), (289, 280), (296, 306), (312, 328), (338, 342), (364, 330), (382, 306), (389, 280), new(387, 254, true),
            (380, 274), (366, 284), (356, 281), (343, 284), (330, 281), (318, 286), (304, 278)),
        item.Cloth, () =>
        {
            foreach ((float x, float y) in ((float, float)[])[(310, 296), (326, 310), (342, 314), (358, 310), (374, 294)])
            {
                // The lower end moves 0.12 of the way towards x 342, so the strands lean in to the
                // chin: 310 goes to 313.84 and 374 to 370.16.
                c.Stroke(Curve.Open((x, y), (x + ((342 - x) * 0.12f), y + 14)), item.Cloth.Shadow, 2.6f);
            }

            // Painted over the finished hair in a fixed colour, so the item's dye does not reach
            // it.
            c.Fill(Curve.Oval(343, 294, 15, 6), Ramp.Rgb(0xE3A189));
        }, -4, -4));

    private static void LowTail(Item item)
    {
        item.Put("HeadBack", c =>
        {
            c.Rounded(
                Curve.Closed((298, 256), (276, 262), (258, 290), (252, 330), new(258, 358, true), (276, 332), (284, 300), (304, 280)),
                item.Cloth, () => c.Stroke(Curve.Open((288, 268), (266, 298), (260, 340)), item.Cloth.Shadow, 2.6f));
            // The band covers the root of the tail and so has to be drawn after it.
            c.Rounded(Curve.Oval(285, 270, 7, 10), Ramp.Of(0x4A5578), null, -2, -2, 2.6f);
        });
        Front(item, (294, 272), (388, 254), [(298, 250), (306, 230), (326, 214), (350, 208), (370, 215), (382, 236)],
            Curve.Open((350, 207), (318, 206), (292, 248)), Curve.Open((368, 204), (330, 190), (290, 222)));
    }
}
