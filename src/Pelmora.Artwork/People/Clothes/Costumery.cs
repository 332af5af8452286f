/*
 * Collects dressing-up pieces in arrays of Cut, grouped by where they are worn. Each Cut keeps a
 * callback that puts its drawing on a named layer of the Item: Head for masks, Body for neckwear,
 * BodyBack for tails. Ears, horns and wings mostly go through Headwear and Finery, whose callbacks
 * work around a local origin; the rest use the figure's own coordinates, with the middle near x =
 * 340. Pieces in fixed colours pass false for dyed where the helper takes it. Strokes are laid
 * from back to front, so their order matters throughout.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>For those who dress up: more ears and tails, neckwear, masks and horns.</summary>
internal static class Costumery
{
    /// <summary>
    /// A soft near-black shared by neckwear, masks and horns, so changing it alters all three.
    /// </summary>
    private static readonly Ramp black = Ramp.Of(0x4A4656);

    /// <summary>
    /// In these callbacks side multiplies each x offset, so one set of points serves both ears as
    /// mirror images. Angles need the same factor, or one ear would lean the wrong way.
    /// </summary>
    public static readonly Cut[] Ears =
    [
        Headwear.Ears("Dog ears", (c, item, side) =>
        {
            c.RotateDegrees(side * -14);
            c.Rounded(Curve.Closed(
                (side * -6, -8), (side * 12, -16), (side * 32, 0), (side * 40, 34), (side * 30, 56),
                (side * 18, 40), (side * 8, 14)), item.Cloth, () =>
                c.Stroke(Curve.Open((side * 16, 0), (side * 26, 22), (side * 27, 42)), item.Cloth.Shadow, 2.8f), -4, -4);
        }),
        new("Goblin ears", item => item.Put("Head", c =>
        {
            Ramp skin = Ramp.Of(0x7DBB5E);
            // This pair bypasses Headwear.Ears and gives each ear's root in head coordinates. The
            // side factor pushes outwards from there, so the tips reach 292 - 44 = 248 and 388 +
            // 44 = 432.
            foreach ((float x, int side) in ((float, int)[])[(292, -1), (388, 1)])
            {
                c.Rounded(Curve.Closed(
                    new(x, 250, true), (x + (side * 18), 236), new(x + (side * 44), 214, true), (x + (side * 34), 248),
                    (x + (side * 14), 272), new(x, 274, true)), skin, () =>
                    c.Stroke(Curve.Open((x + (side * 6), 262), (x + (side * 18), 246), (x + (side * 32), 230)), skin.Shadow, 3), -3, -3);
            }
        }), "", false),
        Headwear.Ears("Lamb ears", (c, item, side) =>
        {
            c.Rounded(Curve.Closed(
                new(side * 2, 8, true), (side * 22, -6), (side * 48, 2), (side * 54, 16),
                (side * 34, 24), new(side * 6, 24, true)), item.Cloth, () =>
                c.Fill(Curve.Closed((side * 12, 12), (side * 30, 4), (side * 46, 10), (side * 30, 18)), Ramp.Rgb(0xF4B4BC)), -3, -3);
        }),
        Headwear.Ears("Koala ears", (c, item, side) =>
        {
            // Nine tufts sit 22 out from the ear's centre, 40 degrees apart, and reach 32 with
            // their own radius of 10.
            for (int i = 0; i < 9; i++)
            {
                float a = (i * MathF.Tau / 9) + 0.4f;
                c.Rounded(Curve.Circle((side * 8) + (22 * MathF.Cos(a)), -4 + (22 * MathF.Sin(a)), 10), item.Cloth, null, -2, -2, 2.8f);
            }

            // A plain disc of 23 hides the outlines where the tufts overlap, leaving only their
            // outer scallops. It must follow the loop.
            c.Fill(Curve.Circle(side * 8, -4, 23), item.Cloth.Base);
            c.Fill(Curve.Circle(side * 8, -2, 13), Ramp.Rgb(0xF4B4BC));
        }),
        Headwear.Ears("Robot aerials", (c, item, side) =>
        {
            c.Cord(Curve.Open((0, 10), (0, -44)), item.Cloth.Line, 7, Ramp.White.Shadow, 3);
            foreach (float y in (float[])[-8, -22])
            {
                c.Stroke(Curve.Open((-8, y), (8, y)), item.Cloth.Line, 5);
            }

            // The two knobs differ in colour, red for the negative side and blue for the other.
            // The cut then gets the cloth dyes through a with copy, which leaves the rest of what
            // Headwear.Ears returned as it was.
            c.Rounded(Curve.Circle(0, -50, 10), item.Own(Ramp.Of(side < 0 ? 0xE4604Eu : 0x4A90D9u)), null, -3, -3);
        }) with { Colours = Dyes.Cloth },
    ];

    /// <summary>
    /// These start near (320, 436) in figure coordinates and swing to the left, towards smaller x.
    /// </summary>
    public static readonly Cut[] Tails =
    [
        Tail("Imp's tail", (c, item) =>
        {
            SKPath tail = Curve.Open((318, 436), (280, 462), (238, 452), (226, 412), (246, 384));
            c.Cord(tail, item.Cloth, 13, 7.4f);
            using SKAutoCanvasRestore place = c.At(250, 374);
            c.RotateDegrees(28);
            c.Rounded(Curve.Heart(0, 0, 17), item.Cloth, null, -3, -3);
        }),
        Tail("Peacock's fan", (c, item) =>
        {
            // Each feather gets its own using scope inside the loop, so the canvas is restored
            // before the next one. Otherwise the shifts and turns would pile up.
            for (int i = 0; i < 9; i++)
            {
                using SKAutoCanvasRestore place = c.At(326, 436);
                // The feather is drawn pointing straight up and then turned: from -96 on the left
                // through 0 for the fifth to 96 on the right. Later feathers overlap earlier ones.
                c.RotateDegrees(-96 + (i * 24));
                c.Rounded(Curve.Closed(new(0, 0, true), (-9, -70), (-18, -118), (0, -142), (18, -118), (9, -70)), item.Cloth, () =>
                {
                    c.Fill(Curve.Oval(0, -116, 11, 15), Ramp.Gold.Base);
                    c.Fill(Curve.Oval(0, -113, 7, 9), Ramp.Rgb(0x2F6FA8));
                }, -2, 3, 2.8f);
            }
        }),
        Tail("Squirrel's tail", (c, item) => c.Rounded(
            Curve.Closed(
                new(326, 456, true), (266, 474), (216, 440), (206, 384), (216, 330), (246, 312), (274, 330),
                (272, 352), (252, 362), (254, 396), (282, 424), new(326, 428, true)),
            item.Cloth, () =>
                c.Stroke(Curve.Open((314, 446), (262, 440), (232, 396), (236, 348), (254, 336)), item.Cloth.Light, 14))),
        Tail("Horse's tail", (c, item) => c.Rounded(
            Curve.Closed(
                new(322, 418, true), (284, 412), (254, 432), (240, 476), new(228, 520, true), (252, 506),
                new(258, 524, true), (278, 492), (296, 458), new(326, 440, true)),
            item.Cloth, () =>
            {
                // Two strands follow the tail's sweep, giving the flat shape the look of hair.
                c.Stroke(Curve.Open((306, 424), (268, 446), (248, 504)), item.Cloth.Shadow, 2.8f);
                c.Stroke(Curve.Open((310, 434), (282, 458), (262, 510)), item.Cloth.Shadow, 2.8f);
            })),
        Tail("Curly tail", (c, _) =>
        {
            // The pink is fixed and the item is ignored, which is why this tail passes false for
            // dyed.
            Ramp pink = Ramp.Of(0xF49AB0);
            SKPath curl = Curve.Open((312, 438), (280, 446), (256, 430), (262, 408), (282, 410), (280, 434), (252, 452), (232, 440));
            c.Cord(curl, pink, 13, 7.4f);
        }, false),
    ];

    public static readonly Cut[] Neckwear =
    [
        new("Cape", item =>
        {
            // The cape takes two Put calls, because one callback draws on a single layer: the
            // sheet goes to BodyBack, the collar and clasp to Body.
            item.Put("BodyBack", c => c.Rounded(
                Curve.Closed(
                    new(304, 326, true), (280, 380), (258, 452), new(246, 510, true), (278, 504), (312, 514), (346, 506),
                    (382, 514), new(416, 506, true), (404, 450), (384, 380), new(358, 324, true)),
                item.Cloth, () =>
                {
                    // Each pair is a fold's x at y = 400 and at y = 508. The outer folds spread,
                    // 300 to 276 and 368 to 394, as the sheet widens downwards.
                    foreach ((float a, float b) in ((float, float)[])[(300, 276), (340, 338), (368, 394)])
                    {
                        c.Stroke(Curve.Open((a, 400), (b, 508)), item.Cloth.Shadow, 3);
                    }
                }));
            item.Put("Body", c =>
            {
                // The clasp follows the collar because it sits on its lowest point, (336, 342).
                c.Cord(Curve.Open((306, 326), (336, 342), (358, 326)), item.Cloth, 12, 7);
                c.Rounded(Curve.Circle(336, 342, 7), Ramp.Gold, null, -2, -2, 2.4f);
            });
        }),
        Neck("Neckerchief", (c, item) => c.Rounded(Curve.Closed(
            new(304, 322, true), (336, 336), new(362, 324, true), (354, 346), new(338, 374, true), (316, 346)), item.Cloth, () =>
        {
            for (int i = 0; i < 9; i++)
            {
                // Rows of four, each shifted 5 to the right and 11 down; the ninth dot stands
                // alone in a third row. Dot 6 is column 2, row 1: x = 316 + 24 + 5 = 345, y = 349.
                c.Fill(Curve.Circle(316 + (i % 4 * 12) + (i / 4 * 5), 338 + (i / 4 * 11), 2.4f), item.Accent.Light);
            }
        }, -3, -4)),
        Neck("Heart on a chain", (c, item) =>
        {
            c.Cord(Curve.Open((316, 324), (336, 352), (356, 323)), Ramp.Gold.Line, 4.4f, Ramp.Gold.Light, 1.8f);
            // The pendant hangs over the chain's lowest point at (336, 352), so it has to come
            // after the chain.
            c.Rounded(Curve.Heart(336, 359, 10), item.Cloth, null, -2, -2, 2.4f);
        }),
        Neck("Camera", (c, item) =>
        {
            // The straps end at y = 378, just below the camera's top edge at 374, so the camera
            // hides their ends.
            c.Stroke(Curve.Open((312, 322), (320, 378)), black.Line, 5);
            c.Stroke(Curve.Open((358, 322), (354, 378)), black.Line, 5);
            c.Rounded(
                Curve.Closed(new(314, 374, true), new(360, 374, true), new(361, 404, true), new(313, 404, true)), item.Cloth,
                () => c.Fill(Curve.Closed(new(310, 381, true), new(364, 381, true), new(364, 398, true), new(310, 398, true)), black.Base),
                -3, -3);
            c.Rounded(Curve.Circle(337, 390, 11), Ramp.White, () => c.Fill(Curve.Circle(337, 390, 6.4f), Ramp.Rgb(0x3C5E8A)), -2, -2, 2.4f);
            c.Fill(Curve.Circle(334, 387, 2), SKColors.White);
        }),
        Neck("Headphones round the neck", (c, item) =>
        {
            c.Cord(Curve.Open((314, 340), (318, 328), (336, 336), (354, 328), (358, 338)), item.Cloth, 10, 5);
            // The cups are drawn after the band and cover its two ends. They take the accent
            // colour, which sets them off from the cloth-coloured band.
            c.Rounded(Curve.Oval(316, 349, 9, 12), item.Accent, null, -2, -3, 2.6f);
            c.Rounded(Curve.Oval(356, 347, 8, 12), item.Accent, null, -2, -3, 2.6f);
        }),
        Neck("Fur collar", (c, item) =>
        {
            for (int i = 0; i < 9; i++)
            {
                // Runs from -1 to 1 in steps of a quarter; the float divisor prevents whole-number
                // division. The balls follow a shallow parabola, from (303, 327) down to (334,
                // 341) and up to (365, 327). They are 7.75 apart across with a radius of 10.4, so
                // they overlap without gaps.
                float t = (i - 4) / 4f;
                c.Rounded(Curve.Circle(334 + (t * 31), 341 - (t * t * 14), 10.4f), item.Accent, null, -3, -3, 2.4f);
            }
        }),
    ];

    public static readonly Cut[] Masks =
    [
        Mask("Eye patch", (c, _) =>
        {
            // The strap crosses the face in one line, and the patch laid over it hides the middle.
            c.Stroke(Curve.Open((288, 238), (340, 246), (391, 272)), black.Line, 4.4f);
            c.Rounded(Curve.Closed((344, 250), (360, 245), (376, 252), (375, 268), (360, 277), (347, 269)), black, null, -3, -3);
        }, false),
        Mask(
            "Red nose",
            (c, _) =>
                c.Rounded(Curve.Circle(344, 275, 12), Ramp.Of(0xE4504A),
                    () => c.Fill(Curve.Circle(340, 270, 3.4f), SKColors.White), -3, -3, 2.8f),
            false),
        Mask("Diving mask", (c, item) =>
        {
            c.Stroke(Curve.Open((286, 252), (296, 256)), item.Cloth.Line, 11);
            c.Stroke(Curve.Open((384, 256), (392, 252)), item.Cloth.Line, 11);
            SKPath glass = Curve.Closed(
                (300, 244), (340, 240), (380, 243), (383, 264), (366, 276), (354, 272), (343, 264), (332, 273), (312, 277), (298, 266));
            // The glass is a half-clear fill, so the eyes beneath stay visible.
            c.Fill(glass, Ramp.Rgb(0xBDEBFA).WithAlpha(110));
            // The gleam is a broad slanting stroke that would stick out of the glass, so Within
            // keeps it inside. The frame follows and covers the cut edge.
            c.Within(glass, () => c.Stroke(Curve.Open((306, 276), (332, 240)), SKColors.White.WithAlpha(170), 8));
            c.Cord(glass, item.Cloth, 9, 4.4f);
            SKPath pipe = Curve.Open((352, 296), (390, 300), (404, 270), (402, 204));
            c.Cord(pipe, item.Cloth.Line, 12, item.Accent.Base, 6.6f);
        }),
        Mask("Bandit's scarf", (c, item) => c.Rounded(Curve.Closed(
            new(294, 274, true), (343, 266), new(388, 272, true), (382, 300), (364, 326),
            new(342, 342, true), (318, 326), (300, 304)), item.Cloth, () =>
        {
            for (int i = 0; i < 12; i++)
            {
                // Rows of four stars, 19 apart, with the middle row shifted by 9 so that they
                // stagger. Star 5 is column 1, row 1: x = 312 + 19 + 9 = 340, y = 286 + 15 = 301.
                c.Fill(Curve.Star(312 + (i % 4 * 19) + (i / 4 % 2 * 9), 286 + (i / 4 * 15), 4.6f, 2), item.Accent.Light);
            }

            c.Stroke(Curve.Open((302, 292), (343, 284), (384, 290)), item.Cloth.Shadow, 2.4f);
        }, -4, -4)),
        Mask("Fox's snout", (c, item) =>
        {
            c.Rounded(Curve.Closed(
                (306, 286), (326, 272), (343, 266), (362, 271), (380, 284), (366, 304), (344, 312), (322, 305)), item.Cloth, () =>
                c.Fill(Curve.Closed((300, 292), (326, 288), (343, 284), (362, 287), (386, 290), (370, 320), (318, 320)),
                    Ramp.Rgb(0xFFF4E4)), -3, -3);
            // The nose goes over the finished snout. The short line below it starts inside the
            // nose's tip and ends at (344, 291), the point where the mouth's two halves meet.
            c.Fill(Curve.Closed((335, 271), (344, 268), (353, 271), (344, 282)), black.Line);
            c.Stroke(Curve.Open((333, 295), new(344, 291, true), (355, 295)), black.Line, 2.4f);
            c.Stroke(Curve.Open((344, 281), (344, 291)), black.Line, 2.4f);
        }),
    ];

    /// <summary>
    /// Drawings made through Finery.Horned use small offsets times side, so one description gives
    /// both horns. The other two address the head directly and mirror their parts around x = 338 or
    /// 339.
    /// </summary>
    public static readonly Cut[] Horns =
    [
        Finery.Horned("Flowering antlers", (c, side) =>
        {
            Ramp horn = Ramp.Of(0xB98A5A);
            SKPath[] twigs =
                [Curve.Open((0, 6), (side * 8, -22), (side * 4, -52)), Curve.Open((side * 7, -16), (side * 26, -28), (side * 30, -46))];
            // Both outlines are drawn before either core. Finishing one twig at a time would run
            // the second outline across the first twig's core at the fork. The widths, 12 and 6.6,
            // leave 2.7 of outline on each side.
            foreach (SKPath twig in twigs)
            {
                c.Stroke(twig, horn.Line, 12);
            }

            foreach (SKPath twig in twigs)
            {
                c.Stroke(twig, horn.Base, 6.6f);
            }

            // Blossoms sit just past the two twig ends and once along the main stem, so moving a
            // twig means moving these points too.
            foreach ((float x, float y, uint colour) in
                ((float, float, uint)[])[(side * 4, -54, 0xF49AB0), (side * 31, -49, 0xFFFFFF), (side * 9, -22, 0xF7D98A)])
            {
                c.Flower(x, y, Ramp.Of(colour), 6, 5, 3.6f, Ramp.Gold.Base);
            }
        }),
        new("Hearts on springs", item => item.Put("Head", c =>
        {
            SKPath band = Curve.Open((281, 220), (299, 190), (338, 179), (375, 189), (393, 218));
            c.Cord(band, item.Cloth, 8, 4);
            foreach (int side in (int[])[-1, 1])
            {
                var spring = new SKPathBuilder();
                float x = 339 + (side * 22);
                spring.MoveTo(x, 182);
                for (int i = 1; i < 8; i++)
                {
                    // Odd steps swing 5 to the right, even ones 5 to the left, while the whole
                    // line leans outwards and rises 5 a step. For side 1, x is 361 and the last
                    // point is (381.4, 147).
                    spring.LineTo(x + (side * i * 2.2f) + (i % 2 == 0 ? -5 : 5), 182 - (i * 5));
                }

                c.Stroke(spring.Detach(), black.Line, 2.8f);
                // The heart, centred at y = 138, covers the spring's top end at 147.
                c.Rounded(Curve.Heart(x + (side * 18), 138, 15), item.Cloth, null, -3, -3);
            }
        })),
        new("Propeller", item => item.Put("Head", c =>
        {
            c.Rounded(Curve.Closed(
                new(282, 214, true), (290, 184), (338, 166), (386, 182), new(396, 212, true), (338, 222)), item.Cloth, () =>
            {
                c.Fill(Curve.Closed(new(338, 164, true), (318, 190), new(316, 224, true), new(362, 224, true), (358, 190)),
                    item.Accent.Base);
            });
            c.Stroke(Curve.Open((338, 166), (338, 148)), black.Line, 6);
            foreach (int side in (int[])[-1, 1])
            {
                // Both blades start from the same point on the mast and mirror each other through
                // side, with a colour each. The hub is drawn last to hide where they join.
                c.Rounded(
                    Curve.Closed(new(338, 148, true), (338 + (side * 24), 136), (338 + (side * 44), 143), (338 + (side * 26), 154)),
                    Ramp.Of(side < 0 ? 0xE4604Eu : 0xF7C84Eu), null, -2, -2);
            }

            c.Rounded(Curve.Circle(338, 147, 5.4f), black, null, -1, -1, 2);
        })),
        Finery.Horned("Dragon's horns", (c, side) =>
        {
            Ramp horn = Ramp.Of(0x6A5A80);
            c.Rounded(Curve.Closed(
                new(side * -8, 8, true), (side * 4, -22), (side * 26, -42), new(side * 56, -46, true),
                (side * 40, -22), (side * 24, -4), new(side * 14, 8, true)), horn, () =>
            {
                for (int i = 0; i < 4; i++)
                {
                    // Ridges climb the horn and shift outwards with its curve: the first runs from
                    // x = -8 to 16, the fourth from 25 to 40, all times side.
                    c.Stroke(Curve.Open((side * (-8 + (i * 11)), -6 - (i * 11)), (side * (16 + (i * 8)), 2 - (i * 8))), horn.Light, 2.6f);
                }
            }, -3, -3);
        }),
    ];

    /// <summary>
    /// These describe a single wing, reaching from the origin towards negative x. The callback gets
    /// no side, so any second wing is up to Finery.Winged.
    /// </summary>
    public static readonly Cut[] Wings =
    [
        Finery.Winged("Dragonfly wings", (c, item) =>
        {
            // Each wing is drawn along positive x and turned to face the other way. As y points
            // down, 172 tilts the shorter one slightly downwards and 200 lifts the longer one.
            foreach ((float turn, float length) in ((float, float)[])[(172, 138), (200, 146)])
            {
                c.Save();
                c.RotateDegrees(turn);
                SKPath wing = Curve.Closed(
                    new(0, 0, true), (length * 0.4f, -11), (length * 0.9f, -14), (length, 0), (length * 0.86f, 11), (length * 0.4f, 8));
                c.Fill(wing, item.Cloth.Light.WithAlpha(150));
                c.Within(wing, () =>
                {
                    // Eight slanting veins divide the length into ninths. They run from y = -16 to
                    // 14, beyond the wing's edges, so Within trims them.
                    for (int i = 1; i < 9; i++)
                    {
                        c.Stroke(Curve.Open((i * length / 9, -16), ((i * length / 9) + 8, 14)), item.Cloth.Base, 1.8f);
                    }
                });
                // The outline comes after the veins so that it covers their trimmed ends. Restore
                // then clears the turn before the next wing.
                c.Stroke(wing, item.Cloth.Line, 2.8f);
                c.Restore();
            }
        }),
        Finery.Winged("Ladybird wings", (c, _) =>
        {
            Ramp red = Ramp.Of(0xE4504A);
            c.Rounded(Curve.Closed(new(0, -8, true), (-36, -44), (-82, -34), (-98, 16), (-74, 66), new(-24, 76, true), (-4, 40)), red, () =>
            {
                foreach ((float x, float y, float r) in ((float, float, float)[])
                    [(-40, -18, 11), (-74, 2, 10), (-38, 26, 12), (-66, 44, 9)])
                {
                    c.Fill(Curve.Circle(x, y, r), red.Line);
                }
            }, 5, 5);
        }, false),
        Finery.Winged("Leaf wings", (c, item) =>
        {
            // The order is depth: the lower leaf at 150, the upper at 212, and the level one at
            // 180 on top, where it covers the roots of both.
            foreach ((float turn, float length) in ((float, float)[])[(150, 84), (212, 128), (180, 118)])
            {
                c.Save();
                c.RotateDegrees(turn);
                c.Rounded(Curve.Closed(new(0, 0, true), (length * 0.4f, -25), new(length, 0, true), (length * 0.4f, 25)), item.Cloth, () =>
                {
                    c.Stroke(Curve.Open((6, 0), (length * 0.9f, 0)), item.Cloth.Line, 2.4f);
                    for (int i = 1; i < 5; i++)
                    {
                        // A V-shaped pair of ribs whose tips lie 14 further out than their root on
                        // the midrib. For a length of 128 the fourth root is at about 82 and its
                        // tips at about 96.
                        c.Stroke(
                            Curve.Open(
                                new((length * 0.16f * i) + 14, -17, true), new(length * 0.16f * i, 0, true),
                                new((length * 0.16f * i) + 14, 17, true)),
                            item.Cloth.Shadow, 2);
                    }
                }, 3, 3);
                c.Restore();
            }
        }),
        Finery.Winged("Heart wings", (c, item) =>
        {
            using SKAutoCanvasRestore place = c.At(-66, -22);
            // The turn happens about the heart's own centre, as the origin has already been moved
            // there. The smaller heart inside shares that centre and so makes an even inner
            // border.
            c.RotateDegrees(-62);
            c.Rounded(Curve.Heart(0, 0, 62), item.Cloth, () => c.Stroke(Curve.Heart(0, 0, 46), item.Cloth.Light, 5), 4, 5);
        }),
    ];

    /// <summary>
    /// Wraps a drawing for the Body layer. The item is captured when the Cut is run, so the drawing
    /// reads that item's own colours. There is no dyed choice here, unlike in Tail and Mask.
    /// </summary>
    public static Cut Neck(string label, Action<SKCanvas, Item> draw) => new(label, item => item.Put("Body", c => draw(c, item)));

    /// <summary>
    /// Uses BodyBack, the layer that also takes the cape's sheet. Pass false for dyed when the
    /// drawing ignores the item's colours.
    /// </summary>
    public static Cut Tail(string label, Action<SKCanvas, Item> draw, bool dyed = true) =>
        new(label, item => item.Put("BodyBack", c => draw(c, item)), "", dyed);

    /// <summary>
    /// The same wrapping for the Head layer. Its drawings are placed in head coordinates, so they
    /// need no shift of the canvas.
    /// </summary>
    private static Cut Mask(string label, Action<SKCanvas, Item> draw, bool dyed = true) =>
        new(label, item => item.Put("Head", c => draw(c, item)), "", dyed);
}
