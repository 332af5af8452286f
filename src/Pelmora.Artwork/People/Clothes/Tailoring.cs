/*
 * Tables of tops, trousers, skirts and suits pair a label with a delegate that draws the garment
 * when it is invoked. Such a delegate layers its item by call order: legs first, then the body
 * through Torso.Sew, then sleeves, then collars or belts put on "Body". The detail callback given
 * to Torso.Sew draws within the torso's outline, while a separate Put does not. Coordinates are
 * absolute heights and widths on the shared figure, so borders, buttons and pockets must move
 * along with the hem they were placed for. Labels double as keys, because Uniforms.Draw finds a
 * cut by its exact label.
 */
using static Pelmora.Artwork.People.Clothes.Ensembles;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>Clothes that one knows from afar by their outline: flares, quilts, tiers, coats and costumes.</summary>
internal static class Tailoring
{
    /// <summary>
    /// Fixed rather than taken from the item, so the sailor's knot, the bow tie and the space
    /// suit's lamp stay red whatever dye the item gets.
    /// </summary>
    private static readonly Ramp red = Ramp.Of(0xE4504E);

    public static readonly Cut[] Tops =
    [
        new("Sailor's top", item =>
        {
            // The body is sewn in white, so the item's own cloth shows in the border and the
            // collar. Border gets item.Cloth explicitly because it falls back to the accent
            // otherwise.
            Torso.Sew(item, 419, 3.2f, Torso.Neck.Pointed, Print.Plain, null, c => Border(c, item, 411, item.Cloth), Ramp.White);
            Sleeves.Sew(item, 0.62f, 4, true, null, Ramp.White);
            item.Put("Body", c => SailorsCollar(c, item.Cloth));
        }),
        new("Quilted jacket", item =>
        {
            // Shared by the body and the sleeves, so the seams lie at the same heights on both.
            void Quilts(SKCanvas c)
            {
                // Gives five seams, at 346, 365, 384, 403 and 422. In each the light line lies 6
                // below the dark one, which makes the padding look raised.
                for (float y = 346; y < 430; y += 19)
                {
                    c.Stroke(Curve.Open((250, y - 8), (336, y + 3), (420, y - 8)), item.Cloth.Line, 2.2f);
                    c.Stroke(Curve.Open((250, y - 2), (336, y + 9), (420, y - 2)), item.Cloth.Light, 3);
                }
            }

            Torso.Sew(item, 425, 8, Torso.Neck.High, Print.Plain, null, c =>
            {
                // The seams come first so that the front opening runs unbroken over them.
                Quilts(c);
                c.Stroke(Curve.Open((339, 322), (342, 380), (341, 432)), item.Cloth.Line, 3.4f);
            });
            Sleeves.Sew(item, 1.9f, 7, true, Quilts);
            item.Put("Body", c => Roll(c, Ramp.White));
        }),
        new("Baseball jacket", item =>
        {
            Torso.Sew(item, 422, 5, Torso.Neck.Round, Print.Plain, null, c =>
            {
                Border(c, item, 417);
                c.Stroke(Curve.Open((343, 330), (345, 426)), item.Cloth.Line, 2);
                Buttons(c, Ramp.White, 340, 412, 4);
                c.Fill(Curve.Star(355, 356, 8, 3.6f), Ramp.Gold.Base);
            });
            Sleeves.Sew(item, 1.95f, 5, true, null, Ramp.White);
        }),
        new("Winter jumper", item =>
        {
            Torso.Sew(item, 426, 5, Torso.Neck.High, Print.Zigzag);
            // The sleeves start their print at 334, the same height that Torso.Sew uses for the
            // body.
            Sleeves.Sew(item, 1.98f, 5.4f, true, Print.Of(item, Print.Zigzag, 334, 430));
            item.Put("Body", c => Roll(c, item.Cloth));
        }),
        new("Holiday shirt", item =>
        {
            Torso.Sew(item, 425, 4.6f, Torso.Neck.Pointed, Print.Flowers, null,
                c => c.Stroke(Curve.Open((338, 334), (341, 430)), item.Cloth.Line, 2));
            Sleeves.Sew(item, 0.7f, 5, false, Print.Of(item, Print.Flowers, 312, 380));
            item.Put("Body", c => Collar(c, item.Cloth));
        }),
    ];

    public static readonly Cut[] Trousers =
    [
        Legs("Flared trousers", 1.92f, 2, 14.2f, 21),
        Legs("Balloon trousers", 1.8f, 5, 22, 11.6f),
        Legs("Cargo trousers", 1.95f, 3.4f, 17, 14, (c, item) =>
        {
            // One pocket for each leg, 21 wide and 21 high, with the top 7 filled in the light
            // tone as a flap.
            foreach (float x in (float[])[297, 347])
            {
                c.Rounded(Box(x, 460, x + 21, 481), item.Cloth, () => c.Fill(Box(x, 460, x + 21, 467), item.Cloth.Light), -2, -2, 2);
            }
        }),
        Legs("Turned-up trousers", 1.66f, 2.6f, 15.4f, 15, (c, item) =>
        {
            // A single line from 280 to 390 crosses both legs, so one stroke makes both turn-ups.
            c.Cord(Curve.Open((280, 512), (390, 509)), item.Cloth.Line, 15, item.Accent.Base, 11);
        }),
    ];

    public static readonly Cut[] Skirts =
    [
        new("Tiered skirt", item => Legwear.Skirt(item, 494, 28, Print.Plain, c =>
        {
            // Both layers start at 390, so the longer one must be drawn first. The other way
            // round, the accent layer down to 472 would cover the cloth layer down to 444.
            Scallops(c, item.Accent, 472);
            Scallops(c, item.Cloth, 444);
        }), "GenF"),
        new("Buttoned skirt", item => Legwear.Skirt(item, 480, 9, Print.Plain, c =>
        {
            c.Stroke(Curve.Open((346, 410), (348, 492)), item.Cloth.Line, 2);
            Buttons(c, Ramp.White, 424, 486, 4);
            c.Stroke(Curve.Open((312, 420), (308, 438), (292, 442)), item.Cloth.Line, 2);
        }), "GenF") { Colours = Dyes.Calm },
    ];

    public static readonly Cut[] Suits =
    [
        new("Raincoat", item =>
        {
            Legwear.Legs(item, 1.9f, 1.4f, 14, 10.6f, false);
            // The hem is 0 because Torso.Sew replaces it with the skirt's hem, here 484, whenever
            // a skirt is given.
            Torso.Sew(item, 0, 4.4f, Torso.Neck.Pointed, Print.Plain, new Torso.Skirt(484, 13), c =>
            {
                c.Stroke(Curve.Open((348, 334), (351, 420), (353, 496)), item.Cloth.Line, 2.2f);
                // Two runs of buttons leave out 386 to 420, where the belt that Torso.Sew adds by
                // default crosses the coat.
                Buttons(c, Ramp.White, 346, 386, 2);
                Buttons(c, Ramp.White, 420, 476, 2);
                c.Rounded(Box(300, 440, 322, 462), item.Cloth, null, -2, -2, 2);
            });
            Sleeves.Sew(item, 1.95f, 4.6f, true);
            item.Put("Body", c => Collar(c, item.Cloth));
        }),
        new("Sailor's dress", item =>
        {
            Torso.Sew(item, 0, 2.4f, Torso.Neck.Pointed, Print.Plain, new Torso.Skirt(482, 24, false), c => Border(c, item, 474));
            Sleeves.Sew(item, 0.5f, 4, true);
            item.Put("Body", c => SailorsCollar(c, Ramp.White));
        }, "GenF"),
        new("Ball gown", item =>
        {
            Torso.Sew(item, 0, 2.2f, Torso.Neck.Pointed, Print.Plain, new Torso.Skirt(518, 44), c =>
            {
                // The panel's lower corners at 530 lie below the gown's hem points, 518 plus a sag
                // of 8, so the torso's outline trims the panel exactly along the hem.
                SKPath front = Curve.Closed(new(338, 402, true), (362, 460), new(384, 530, true), new(300, 530, true), (316, 460));
                c.Rounded(front, item.Accent, () =>
                {
                    foreach (float y in (float[])[452, 476, 500])
                    {
                        c.Stroke(Curve.Open((296, y), (340, y + 9), (386, y)), item.Accent.Shadow, 2.6f);
                    }
                }, -3, 0, 2.2f);
                // Drawn last, the clasp covers the panel's upper tip at (338, 402) and sits on the
                // belt.
                c.Rounded(Curve.Circle(338, 398, 6), Ramp.Gold, null, -1, -1, 2);
            });
            Sleeves.Sew(item, 0.34f, 7.5f, true);
        }, "GenF"),
        new("Judo suit", item =>
        {
            // Trousers go on before the jacket, whose hem at 436 then hides their waist at 406.
            Legwear.Pelvis(item, 406, 3.4f);
            Legwear.Legs(item, 1.7f, 3.4f, 17, 16, false);
            Torso.Sew(item, 436, 5, Torso.Neck.Pointed, Print.Plain, null, c =>
            {
                // Order matters: the second lapel, the long one down to (318, 404), is drawn over
                // the first, which gives the wrapped front.
                foreach (SKPath lapel in (SKPath[])[Curve.Open((320, 320), (341, 360)), Curve.Open((354, 320), (340, 358), (318, 404))])
                {
                    c.Cord(lapel, item.Cloth.Line, 11, item.Cloth.Light, 7);
                }
            });
            Sleeves.Sew(item, 1.6f, 6);
            // The belt has its own Put after the sleeves, so neither the jacket's outline trims it
            // nor its detail step draws over it.
            item.Put("Body", c =>
            {
                foreach (SKPath belt in (SKPath[])
                [
                    Curve.Open((298, 404), (332, 409), (364, 403)), Curve.Open((338, 409), (328, 432)), Curve.Open((340, 409), (351, 429)),
                ])
                {
                    c.Stroke(belt, Ramp.Rgb(0x2E2A36), 8);
                }
            });
        }),
        new("Space suit", item =>
        {
            Legwear.Pelvis(item, 406, 5);
            Legwear.Legs(item, 1.9f, 5, 18.4f, 15, true, c => c.Stroke(Curve.Open((280, 492), (390, 490)), Ramp.White.Base, 9));
            Torso.Sew(item, 420, 7, Torso.Neck.High, Print.Plain, null, c =>
            {
                c.Rounded(Box(321, 354, 359, 384), Ramp.White, null, -2, -2, 2.2f);
                c.Fill(Curve.Circle(331, 364, 4), red.Base);
                c.Fill(Curve.Circle(348, 364, 4), Ramp.Gold.Base);
                c.Stroke(Curve.Open((328, 376), (352, 376)), Ramp.Rgb(0x4A90D9), 4);
            });
            Sleeves.Sew(item, 1.95f, 6.6f, true);
            item.Put("Body", c =>
            {
                Band(c, item);
                Roll(c, Ramp.White);
            });
        }),
        new("Tailcoat", item =>
        {
            // The tail goes to "BodyBack", apart from the coat. Its upper points at 404 and 420
            // reach up to the coat's hem at 420, so no gap opens between them.
            item.Put(
                "BodyBack",
                c => c.Rounded(Curve.Closed(new(300, 404, true), (284, 450), new(276, 498, true), (304, 478), new(330, 420, true)),
                    item.Cloth));
            Ensembles.Trousers(item, 1.95f);
            Torso.Sew(item, 420, 4, Torso.Neck.High, Print.Plain, null, c =>
            {
                // The shirt front runs to 428, past the coat's lowest hem points at 423, and is
                // trimmed by the coat's outline.
                c.Rounded(
                    Curve.Closed(
                        new(322, 316, true), new(354, 316, true), (353, 370), new(356, 428, true), new(324, 428, true), (326, 370)),
                    Ramp.White, null, -3, 0, 2.2f);
                Buttons(c, Ramp.Gold, 352, 416, 3);
            });
            Sleeves.Sew(item, 1.95f, 4, true);
            // The four corners are listed crosswise, so the outline crosses itself near (338, 333)
            // and forms the two triangles of a bow tie.
            item.Put(
                "Body",
                c => c.Rounded(
                    Curve.Closed(new(324, 326, true), new(352, 341, true), new(352, 326, true), new(324, 341, true)),
                    red, null, 0, -1, 2.2f));
        }) { Colours = Dyes.Calm },
    ];

    /// <summary>A stripe along a hem.</summary>
    public static void Border(SKCanvas c, Item item, float y, Ramp? ramp = null) =>
        c.Stroke(Curve.Open((262, y - 8), (332, y + 5), (402, y - 8)), ramp?.Base ?? item.Accent.Light, 5);

    /// <summary>
    /// Makes a trouser cut from a pelvis and two legs. Both get the same outside value, so their
    /// side edges agree at the join.
    /// </summary>
    private static Cut Legs(string label, float length, float outside, float knee, float ankle, Action<SKCanvas, Item>? print = null) =>
        new(label, item =>
    {
        Legwear.Pelvis(item, 406, outside);
        // The wrapper hands the item on to the print callback, and draws nothing extra if there is
        // none.
        Legwear.Legs(item, length, outside, knee, ankle, false, c => print?.Invoke(c, item));
    });

    /// <summary>
    /// All four points are corners, which makes Curve.Through draw straight sides. Without the
    /// flags the box would bulge into a rounded blob.
    /// </summary>
    private static SKPath Box(float left, float top, float right, float bottom) =>
        Curve.Closed(new(left, top, true), new(right, top, true), new(right, bottom, true), new(left, bottom, true));

    /// <summary>
    /// No point is a corner, so the loop is smooth all round. It spans 318 to 338 in height and so
    /// covers the high neckline at 321 to 325.
    /// </summary>
    private static void Roll(SKCanvas c, Ramp ramp) =>
        c.Rounded(Curve.Closed((314, 320), (336, 320), (357, 318), (358, 331), (337, 338), (315, 333)), ramp, null, -3, -3, 2.6f);

    /// <summary>
    /// Drawn from the bottom up: collar, ribbon ends, knot. The knot must come last, since it hides
    /// both the collar's tip at (339, 362) and the ribbon's top at (339, 355).
    /// </summary>
    private static void SailorsCollar(SKCanvas c, Ramp ramp)
    {
        c.Rounded(
            Curve.Closed(
                new(320, 317, true), new(337, 336, true), new(351, 318, true),
                new(364, 332, true), new(339, 362, true), new(306, 330, true)),
            ramp, null, -2, -2, 2.4f);
        c.Rounded(Curve.Closed(new(339, 355, true), new(352, 380, true), new(339, 372, true), new(327, 381, true)),
            red, null, -1, -1, 2.2f);
        c.Rounded(Curve.Circle(339, 358, 4.6f), red, null, -1, -1, 2.2f);
    }

    /// <summary>A layer of cloth from the waist down to a row of arcs.</summary>
    private static void Scallops(SKCanvas c, Ramp ramp, float y)
    {
        // Twenty-one points, 10 apart, run from 240 to 440. Even ones are corners and odd ones
        // hang 6 lower as round arcs, and the squared term lifts the row towards the sides. For y
        // = 472, point 0 lies at about 463.2, point 9 at 478 and point 20 at 460.8.
        SKPath layer = Curve.Closed(
        [
            new(440, 390, true), new(240, 390, true),
            .. Enumerable.Range(0, 21).Select(i => new Pt(240 + (i * 10), y + (i % 2 * 6) - (0.1f * MathF.Pow(i - 9.4f, 2)), i % 2 == 0)),
        ]);
        c.Shaded(layer, ramp, Figure.TorsoShadow());
    }
}
