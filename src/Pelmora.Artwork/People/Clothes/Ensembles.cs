/*
 * Builds lists of cuts for tops, one-piece garments, legwear, shoes, neckwear and tails, each
 * pairing a label with a drawing callback. Filling the lists draws nothing; a callback runs only
 * when its cut is drawn for an item. Most garments call the shared patterns in Torso, Sleeves,
 * Legwear or Footwear with their own measurements, and add details through a callback argument or
 * item.Put. Apart from those on shoes, details stand at fixed coordinates round a neck centre near
 * x 337, so moving the figure means moving them too. Inside a callback later shapes cover earlier
 * ones, so the order of the calls matters.
 */
using static Pelmora.Artwork.People.Clothes.Costumery;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>Clothes sewn from the same patterns, with details of their own.</summary>
internal static class Ensembles
{
    /// <summary>
    /// Cuts that leave out the last argument fit everybody; the blouse passes "GenF", so Cut.Fits
    /// answers with item.ForWomen for it.
    /// </summary>
    public static readonly Cut[] MoreTops =
    [
        new("Shirt", item =>
        {
            Torso.Sew(item, 422, 3.4f, Torso.Neck.Pointed, item.Pick(3), null, c => Buttons(c, item.Cloth, 344, 424, 5));
            Sleeves.Sew(item, 1.95f, 3.4f, true);
            item.Put("Body", c => Collar(c, item.Cloth));
        }),
        new("Polo shirt", item =>
        {
            // The two buttons land at y 347.3 and 358.3, because Buttons divides the 22 units
            // between 344 and 366 into two steps of 11.
            Torso.Sew(item, 421, 3, Torso.Neck.Pointed, 0, null, c => Buttons(c, item.Cloth, 344, 366, 2));
            Sleeves.Sew(item, 0.58f, 3, true);
            item.Put("Body", c => Collar(c, item.Accent));
        }),
        new("Waistcoat over a shirt", item =>
        {
            Torso.Sew(item, 418, 3.6f, Torso.Neck.Pointed, 0, null, c =>
            {
                // The white V goes down first and its outline is an open path, so no line runs
                // across the top at the neck. The buttons start at 390, just below the tip of the
                // V.
                SKPath shirt = Curve.Closed(new(324, 322, true), new(352, 322, true), new(340, 384, true));
                c.Fill(shirt, Ramp.White.Base);
                c.Stroke(Curve.Open(new(323, 322, true), new(340, 386, true), new(353, 322, true)), item.Cloth.Line, 2.4f);
                Buttons(c, item.Cloth, 390, 418, 2);
            });
            // Sleeves and collar take the same white as the V on the chest, so that the three read
            // as one shirt under the waistcoat.
            Sleeves.Sew(item, 1.95f, 3, true, null, Ramp.White);
            item.Put("Body", c => Collar(c, Ramp.White));
        }),
        new("Blouse with a bow", item =>
        {
            Torso.Sew(item, 418, 3, Torso.Neck.High, item.Pick(3));
            Sleeves.Sew(item, 0.72f, 6, true);
            item.Put("Body", c =>
            {
                // Both halves come from one set of points: side mirrors the offsets from x 337, so
                // an offset of 20 gives 317 on the left and 357 on the right.
                foreach (int side in (int[])[-1, 1])
                {
                    c.Rounded(
                        Curve.Closed(
                            new(337, 334, true), (337 + (side * 10), 325), (337 + (side * 20), 329),
                            (337 + (side * 18), 341), (337 + (side * 8), 341)),
                        item.Accent, null, -2, -3, 2.6f);
                    c.Rounded(
                        Curve.Closed(new(335, 336, true), new(339, 336, true),
                            new(337 + (side * 12), 360, true), new(337 + (side * 4), 361, true)),
                        item.Accent, null, -2, -2, 2.4f);
                }

                // The knot comes after the loop to cover the place where loops and ribbon ends
                // meet.
                c.Rounded(Curve.Oval(337, 334, 5, 5.6f), item.Accent, null, -1, -1, 2.4f);
            });
        }, "GenF"),
        new("Sports shirt", item =>
        {
            Torso.Sew(item, 424, 4, Torso.Neck.Round, 0, null, c =>
            {
                c.Stroke(Curve.Open((300, 320), (304, 430)), item.Accent.Light, 7);
                c.Stroke(Curve.Open((364, 320), (362, 430)), item.Accent.Light, 6);
                c.Stroke(Curve.Open(new(326, 356, true), new(346, 354, true), new(334, 390, true)), item.Accent.Light, 6);
            });
            Sleeves.Sew(item, 0.62f, 4.4f);
        }),
        new("Cardigan", item =>
        {
            Torso.Sew(item, 428, 4.6f, Torso.Neck.Pointed, 0, null, c =>
            {
                // The white front is filled first so that the two borders drawn next hide its side
                // edges.
                c.Fill(
                    Curve.Closed(
                        new(322, 318, true), new(354, 318, true), new(345, 372, true),
                        new(347, 436, true), new(331, 436, true), new(333, 372, true)),
                    Ramp.White.Base);
                // Each pair holds the x of a border at the top and at the hem; the middle point
                // takes their mean, 327 for the left one and 350 for the right.
                foreach ((float a, float b) in ((float, float)[])[(323, 331), (353, 347)])
                {
                    // The same curve is stroked twice, 7 wide in the light tone and then 2 wide in
                    // the line tone, which leaves a dark seam down the middle of a light border.
                    // Swapping the two would bury the seam.
                    c.Stroke(Curve.Open((a, 318), ((a + b) / 2, 360), (b, 436)), item.Cloth.Light, 7);
                    c.Stroke(Curve.Open((a, 318), ((a + b) / 2, 360), (b, 436)), item.Cloth.Line, 2);
                }
            });
            Sleeves.Sew(item, 1.95f, 5, true);
        }),
    ];

    public static readonly Cut[] MoreDresses =
    [
        new("Dungarees", item =>
        {
            // The accent dresses the torso and sleeves as a shirt, while trousers, bib and straps
            // stay in item.Cloth. The ramp has to be handed to both Sew calls, or shirt and
            // sleeves would no longer match.
            Ramp shirt = item.Accent;
            Torso.Sew(item, 420, 2.4f, Torso.Neck.Round, Print.Plain, null, null, shirt);
            Sleeves.Sew(item, 0.58f, 2.6f, false, null, shirt);
            Trousers(item, 1.95f);
            item.Put("Body", c =>
            {
                SKPath bib = Curve.Closed(
                    new(312, 360, true), (337, 364), new(358, 359, true), new(366, 414, true), (336, 420), new(300, 415, true));
                // The straps come before the bib, whose top edge covers their lower ends. The gold
                // buttons follow last, at the spots where strap and bib meet.
                c.Cord(Curve.Open((317, 362), (312, 326)), item.Cloth, 11, 6);
                c.Cord(Curve.Open((353, 361), (353, 326)), item.Cloth, 11, 6);
                c.Shaded(
                    bib, item.Cloth, Figure.TorsoShadow(),
                    () => c.Stroke(
                        Curve.Closed(new(323, 378, true), new(349, 377, true), new(349, 398, true), new(323, 399, true)),
                        item.Cloth.Line, 2));
                c.Rounded(Curve.Circle(318, 366, 4), Ramp.Gold, null, -1, -1, 2);
                c.Rounded(Curve.Circle(353, 365, 4), Ramp.Gold, null, -1, -1, 2);
            });
        }),
        new("Suit", item =>
        {
            Trousers(item, 1.95f);
            Torso.Sew(item, 428, 4.4f, Torso.Neck.Pointed, 0, null, c =>
            {
                // Painted from the inside out: white shirt front, tie, lapels, then the closing
                // line and buttons. The lapels must follow the white front because they hide its
                // slanting edges.
                c.Fill(Curve.Closed(new(323, 320, true), new(353, 320, true), new(340, 388, true)), Ramp.White.Base);
                c.Fill(
                    Curve.Closed(new(334, 332, true), new(343, 332, true), new(345, 374, true), new(339, 384, true), new(333, 374, true)),
                    item.Accent.Base);
                // Repeats the five points of the fill above; change both together, or the outline
                // will leave the tie.
                c.Stroke(
                    Curve.Closed(new(334, 332, true), new(343, 332, true), new(345, 374, true), new(339, 384, true), new(333, 374, true)),
                    item.Accent.Line, 1.8f);
                foreach (int side in (int[])[-1, 1])
                {
                    // With side -1 and 1 the top corners fall on 323 and 353, the same as those of
                    // the white front, and the widest points on 314 and 362. Both lapels end at
                    // the fixed point (340, 390), close to where the closing line begins.
                    SKPath lapel = Curve.Closed(
                        new(338 + (side * 15), 320, true), new(338 + (side * 24), 346, true),
                        new(338 + (side * 15), 352, true), new(340, 390, true));
                    c.Fill(lapel, item.Cloth.Shadow);
                    c.Stroke(lapel, item.Cloth.Line, 2);
                }

                c.Stroke(Curve.Open((340, 388), (341, 430)), item.Cloth.Line, 2.2f);
                Buttons(c, item.Cloth, 398, 414, 2);
            });
            Sleeves.Sew(item, 1.95f, 4.2f, true);
        }) { Colours = Dyes.Calm },
        new("Long dress", item => Torso.Sew(item, 0, 2.2f, Torso.Neck.Pointed, item.Pick(4), new Torso.Skirt(512, 24)), "GenF"),
        new("Party dress", item =>
        {
            Torso.Sew(item, 0, 2.2f, Torso.Neck.Round, 0, new Torso.Skirt(480, 38));
            item.Put("Skirt", c =>
            {
                // Nine overlapping frills run from x 264 to 408 in steps of 18. The remainder is 0
                // only for the first and the last, which sit at y 484; the seven between them sit
                // at 488, so the row lifts at both ends.
                for (int i = 0; i < 9; i++)
                {
                    float x = 264 + (i * 18);
                    c.Rounded(Curve.Oval(x, 486 + (i % 8 == 0 ? -2 : 2), 12, 8), item.Accent, null, -2, -2, 2.4f);
                }
            });
        }, "GenF"),
        new("Pyjamas", item =>
        {
            // One callback prints trousers, torso and sleeves, so a change to the pattern reaches
            // all three.
            Action<SKCanvas> dots = c => Stars(c, item.Accent.Light);
            Trousers(item, 1.9f, dots);
            Torso.Sew(item, 426, 4.4f, Torso.Neck.Pointed, 0, null, c =>
            {
                // The stars go first so that they don't cover the buttons.
                dots(c);
                Buttons(c, item.Accent, 346, 424, 4);
            });
            Sleeves.Sew(item, 1.9f, 4.6f, true, dots);
            item.Put("Body", c => Collar(c, item.Accent));
        }),
        new("Jumpsuit", item =>
        {
            Trousers(item, 1.95f);
            Torso.Sew(item, 418, 3, Torso.Neck.High, 0, null, c =>
            {
                // The fastening is drawn before the chest stripe, which therefore runs across it
                // at about y 360.
                c.Cord(Curve.Open((337, 322), (339, 420)), item.Cloth.Line, 5, item.Accent.Light, 2);
                c.Stroke(Curve.Open((296, 352), (336, 360), (372, 351)), item.Accent.Base, 9);
            });
            Sleeves.Sew(item, 1.95f, 3, true);
            item.Put("Body", c => Band(c, item));
        }),
    ];

    public static readonly Cut[] MorePants =
    [
        new("Sports trousers", item => Trousers(item, 1.95f, c =>
        {
            c.Stroke(Curve.Open((296, 420), (296, 480), (302, 540)), item.Accent.Light, 5);
            c.Stroke(Curve.Open((368, 420), (364, 480), (358, 540)), item.Accent.Light, 5);
        })),
        new("Checked trousers", item => Trousers(item, 1.95f, c =>
        {
            // One loop draws both directions because each needs twelve lines: rows from y 412 to
            // 544 in steps of 12, columns from x 284 to 383 in steps of 9. The alpha of 170 lets
            // the cloth show through, and the tones mix where lines cross.
            for (int i = 0; i < 12; i++)
            {
                c.Stroke(Curve.Open((270, 412 + (i * 12)), (400, 412 + (i * 12))), item.Cloth.Light.WithAlpha(170), 2.4f);
                c.Stroke(Curve.Open((284 + (i * 9), 400), (284 + (i * 9), 545)), item.Cloth.Shadow.WithAlpha(170), 2.4f);
            }
        })),
        new("Trousers with patches", item => Trousers(item, 1.95f, c =>
        {
            // Fill and outline repeat the same four corners, so they have to be moved together.
            c.Fill(Curve.Closed(new(304, 482, true), new(326, 480, true), new(328, 500, true), new(306, 502, true)), item.Accent.Base);
            c.Stroke(Curve.Closed(new(304, 482, true), new(326, 480, true), new(328, 500, true), new(306, 502, true)),
                item.Accent.Line, 1.8f);
        })),
    ];

    public static readonly Cut[] MoreShorts =
    [
        new("Long skirt", item => Legwear.Skirt(item, 512, 18, item.Pick(4)), "GenF"),
        new("Tulle skirt", item =>
        {
            Legwear.Skirt(item, 480, 36, Print.Plain, c =>
            {
                // Ten folds fan out from the waist: the tops are 4 apart and the lower ends 16.
                // The first runs from x 318 to 262, the last from 354 to 406.
                for (int i = 0; i < 10; i++)
                {
                    c.Stroke(Curve.Open((318 + (i * 4), 400), (262 + (i * 16), 496)), item.Cloth.Light, 3);
                }
            });
        }, "GenF"),
        new("Flowered skirt", item => Legwear.Skirt(item, 486, 20, Print.Flowers), "GenF"),
        new("Sports shorts", item => Legwear.Shorts(item, 482, 13, Print.Plain, c =>
        {
            c.Stroke(Curve.Open((299, 410), (297, 446), (302, 490)), item.Accent.Light, 6);
            c.Stroke(Curve.Open((363, 410), (367, 446), (360, 490)), item.Accent.Light, 6);
        })),
        new("Checked shorts", item => Legwear.Shorts(item, 486, 11, Print.Checks)),
        new(
            "Kilt",
            item => Legwear.Skirt(item, 484, 12, Print.Checks, c => c.Stroke(Curve.Open((352, 402), (358, 494)), item.Cloth.Line, 2.4f)),
            "GenM"),
    ];

    /// <summary>
    /// The detail callbacks receive x and a from Footwear.Shoes and draw relative to them; fixed
    /// coordinates like those of the other garments would not follow the shoe.
    /// </summary>
    public static readonly Cut[] MoreShoes =
    [
        new(
            "Rain boots",
            item => Footwear.Shoes(item, 24, 6, true,
                (c, x, a) => c.Stroke(Curve.Open((x - 14, a - 18), (x + 14, a - 18)), item.Accent.Light, 5))),
        new("Running shoes", item => Footwear.Shoes(item, 3, 6, true, (c, x, a) =>
        {
            // The stripe is stroked before the laces, so that it can't cover them.
            c.Stroke(Curve.Open((x - 8, a + 12), (x + 6, a + 9), (x + 18, a + 14)), item.Accent.Light, 4.4f);
            Footwear.Laces(c, item, x, a);
        })),
        new("Slippers", item => Footwear.Shoes(item, -2, 4, false, (c, x, a) =>
        {
            c.Fill(Curve.Oval(x + 15, a + 7, 8, 5.4f), item.Accent.Light);
            c.Stroke(Curve.Oval(x + 15, a + 7, 8, 5.4f), item.Accent.Line, 1.8f);
        })),
        new("Laced boots", item => Footwear.Shoes(item, 20, 5, false, (c, x, a) =>
        {
            // Four laces, 6 apart, from a - 14 down to a + 4 at their left ends; each reaches one
            // unit further right than the one above, from x + 10 to x + 13.
            for (int i = 0; i < 4; i++)
            {
                c.Stroke(Curve.Open((x + 1, a - 14 + (i * 6)), (x + 10 + i, a - 12 + (i * 6))), item.Accent.Light, 2.2f);
            }
        })) { Colours = Dyes.Leather },
    ];

    /// <summary>
    /// Neck here and Tail below come in through the static using of Costumery; they turn a label
    /// and a callback into a cut.
    /// </summary>
    public static readonly Cut[] MoreNeckwear =
    [
        Neck("Bow tie", (c, item) =>
        {
            foreach (int side in (int[])[-1, 1])
            {
                c.Rounded(
                    Curve.Closed(new(337, 334, true), new(337 + (side * 19), 324, true),
                        (337 + (side * 21), 334), new(337 + (side * 18), 345, true)),
                    item.Cloth, null, -2, -3, 2.6f);
            }

            c.Rounded(Curve.Oval(337, 334, 5, 6), item.Accent, null, -1, -1, 2.4f);
        }),
        Neck("Pearls", (c, item) =>
        {
            // With t going from -1 to 1, the pearls hang on a parabola: the ends are at (319, 326)
            // and (355, 326), the middle one at (337, 344). They are 4.5 apart sideways and have a
            // radius of 4.6, so neighbours overlap and leave no gaps.
            for (int i = 0; i < 9; i++)
            {
                float t = (i - 4) / 4f;
                // White unless item.Again is set; then the accent colours the pearls.
                Ramp pearl = item.Again ? item.Accent : Ramp.White;
                c.Rounded(Curve.Circle(337 + (t * 18), 344 - (t * t * 18), 4.6f), pearl, null, -1.4f, -1.4f, 1.8f);
            }
        }),
        Neck("Medal", (c, item) =>
        {
            // Both ribbons end at (337, 368). The medal spans y 365 to 387 and is drawn
            // afterwards, so it hides their ends.
            foreach (int side in (int[])[-1, 1])
            {
                c.Cord(Curve.Open((337 + (side * 17), 324), (337, 368)), item.Cloth, 9, 5);
            }

            c.Rounded(Curve.Circle(337, 376, 11), Ramp.Gold, () => c.Fill(Curve.Star(337, 376, 7, 3.2f), Ramp.Gold.Light), -2, -2, 2.6f);
        }),
        Neck("Tie", (c, item) =>
        {
            c.Rounded(Curve.Closed(
                new(332, 340, true), new(343, 340, true), new(348, 386, true), new(339, 398, true), new(330, 386, true)), item.Cloth, () =>
            {
                // The stripes run from x 326 to 352 while the tie is at most 18 wide, from 330 to
                // 348, so they cross it from edge to edge. Each rises 14 units to the right.
                for (int i = 0; i < 5; i++)
                {
                    c.Stroke(Curve.Open((326, 364 + (i * 11)), (352, 350 + (i * 11))), item.Accent.Base, 3.4f);
                }
            }, -2, -2, 2.6f);
            // The knot reaches down to y 342 and the blade starts at 340, so the knot has to come
            // second to cover the seam.
            c.Rounded(Curve.Closed(new(329, 329, true), new(346, 329, true), new(343, 342, true), new(332, 342, true)),
                item.Cloth, null, -2, -2, 2.6f);
        }),
        Neck("Flower garland", (c, item) =>
        {
            // Same parabola as the pearls but wider and deeper: the ends are at (311, 330) and
            // (361, 330), the middle at (336, 366). Even flowers take the cloth and odd ones the
            // accent, so with nine of them both ends match.
            for (int i = 0; i < 9; i++)
            {
                float t = (i - 4) / 4f;
                float x = 336 + (t * 25);
                float y = 366 - (t * t * 36);
                c.Flower(x, y, i % 2 == 0 ? item.Cloth : item.Accent, 5.4f, 4.4f, 3.4f);
            }
        }),
    ];

    public static readonly Cut[] MoreTails =
    [
        Tail("Cat tail", (c, item) =>
        {
            SKPath tail = Curve.Open((318, 430), (274, 446), (242, 420), (236, 374), (254, 346));
            c.Cord(tail, item.Cloth, 23, 17);
            // Lays a light tip over the last stretch of the tail; its width of 17 repeats the last
            // argument of Cord and should change with it.
            c.Stroke(Curve.Open((238, 372), (242, 358), (254, 346)), item.Cloth.Light, 17);
        }),
        Tail("Bunny tail", (c, item) => c.Rounded(Curve.Circle(276, 440, 23), item.Accent, () =>
        {
            c.Stroke(Curve.Open((260, 434), (266, 429), (272, 434)), item.Accent.Shadow, 2.4f);
            c.Stroke(Curve.Open((264, 450), (271, 445), (278, 450)), item.Accent.Shadow, 2.4f);
        })),
        Tail("Dragon tail", (c, item) =>
        {
            // The spikes come before the tail so that its body covers their feet. Their anchors go
            // from (292, 432) for the first to (222, 453.6) for the last, since each is lifted 1.6
            // more than the one before.
            for (int i = 0; i < 5; i++)
            {
                Pt at = Pt.Lerp((292, 446), (222, 474), i / 4f) + new Pt(0, -14 - (i * 1.6f));
                c.Rounded(
                    Curve.Closed(new(at.X - 9, at.Y + 8, true), new(at.X - 4, at.Y - 13, true), new(at.X + 9, at.Y + 5, true)),
                    item.Accent, null, -1, -1, 2.4f);
            }

            c.Rounded(
                Curve.Closed(
                    new(324, 420, true), (290, 440), (250, 458), (216, 462), new(182, 444, true), (206, 480),
                    (254, 490), (300, 478), new(330, 452, true)),
                item.Cloth);
        }),
        Tail("Striped tail", (c, item) =>
        {
            SKPath tail = Curve.Closed(
                new(322, 424, true), (280, 432), (252, 402), (248, 356), (228, 330), (206, 352),
                (204, 404), (232, 452), (284, 470), new(326, 452, true));
            c.Rounded(tail, item.Cloth, () =>
            {
                // The bands start and end beyond the tail's sides, so that they cross its full
                // width; they depend on being drawn inside the callback of Rounded.
                c.Stroke(Curve.Open((200, 348), (252, 356)), item.Cloth.Line, 13);
                c.Stroke(Curve.Open((200, 400), (256, 386)), item.Cloth.Line, 13);
                c.Stroke(Curve.Open((222, 452), (266, 414)), item.Cloth.Line, 13);
            });
        }),
    ];

    /// <summary>
    /// Sews the hip piece and both legs from one set of measurements. The print goes to both
    /// patterns, so its marks have to suit both; null leaves the cloth plain. The length affects
    /// only the legs.
    /// </summary>
    public static void Trousers(Item item, float length, Action<SKCanvas>? print = null)
    {
        Legwear.Pelvis(item, 406, 2, null, print);
        Legwear.Legs(item, length, 2, 14.8f, 11.4f, true, print);
    }

    /// <summary>
    /// Splits the stretch into count equal steps and puts each button 0.3 of a step down, so that
    /// none sits on either end. From 344 to 424 with five buttons the step is 16, which gives
    /// 348.8, 364.8, 380.8, 396.8 and 412.8. A count of zero draws nothing.
    /// </summary>
    public static void Buttons(SKCanvas c, Ramp ramp, float from, float to, int count)
    {
        for (int i = 0; i < count; i++)
        {
            float y = from + ((to - from) * (i + 0.3f) / count);
            c.Fill(Curve.Circle(339, y, 3), ramp.Line);
            // The smaller light disc is shifted up and to the left, which leaves a thicker dark
            // rim at the lower right.
            c.Fill(Curve.Circle(338.6f, y - 0.4f, 1.8f), ramp.Light);
        }
    }

    /// <summary>
    /// Mirrors one flap about x 337, where both flaps meet at y 333; their outer corners lie at 314
    /// and 360. The caller picks the ramp, so a collar can differ from its garment.
    /// </summary>
    public static void Collar(SKCanvas c, Ramp ramp)
    {
        foreach (int side in (int[])[-1, 1])
        {
            c.Rounded(
                Curve.Closed(
                    new(337, 333, true), new(337 + (side * 17), 317, true),
                    new(337 + (side * 23), 329, true), new(337 + (side * 12), 344, true)),
                ramp, null, -2, -2, 2.4f);
        }
    }

    /// <summary>
    /// The belt's path sags from 408 at the left to 413 near the middle and rises to 406 at the
    /// right, following the round of the waist.
    /// </summary>
    public static void Band(SKCanvas c, Item item)
    {
        SKPath belt = Curve.Open((299, 408), (322, 413), (342, 412), (364, 406));
        c.Cord(belt, item.Accent, 12, 7.4f);
    }

    private static void Stars(SKCanvas c, SKColor colour)
    {
        // Covers a fixed field, whatever the garment: 13 rows from y 330 to 534 with ten stars
        // each. Odd rows move 10 to the right, about half the spacing of 21, so the stars are
        // staggered and don't form columns.
        for (int row = 0; row < 13; row++)
        {
            for (int column = 0; column < 10; column++)
            {
                c.Fill(Curve.Star(246 + (column * 21) + (row % 2 * 10), 330 + (row * 17), 4, 1.8f), colour);
            }
        }
    }
}
