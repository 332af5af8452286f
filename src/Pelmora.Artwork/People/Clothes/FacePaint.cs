/*
 * Builds cuts for cheek paint and stickers, all in fixed colours, so an item's dyes have no effect
 * on them. Most of the paint goes through Cheeks, which runs one callback at both places in the
 * cheeks table and then an optional one for the nose. Cheek and sticker callbacks draw round the
 * origin, while the nose callbacks and the beauty spot use the coordinates of the head. A cheek
 * callback that points outwards has to multiply its x by side.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Blush, freckles and paint on both cheeks.</summary>
internal static class FacePaint
{
    /// <summary>
    /// Centre of each cheek on the head, and the sign that turns a positive x outwards there.
    /// </summary>
    private static readonly (float X, float Y, int Side)[] cheeks = [(309, 279, -1), (367, 278, 1)];

    public static readonly Cut[] More =
    [
        Cheeks("Doll's cheeks", (c, _) =>
        {
            c.Fill(Curve.Circle(0, 2, 9), Ramp.Rgb(0xF0707C).WithAlpha(190));
            c.Fill(Curve.Circle(-2.6f, -0.6f, 2.4f), SKColors.White.WithAlpha(170));
        }),
        Cheeks("Hearts on the cheeks", (c, _) => c.Fill(Curve.Heart(0, 2, 8.4f), Ramp.Rgb(0xE4506A))),
        Cheeks("Whiskers", (c, side) =>
        {
            // The three whiskers fan out: their inner ends are 3.4 apart, the outer ones 7.4. Only
            // x is multiplied by side, so both cheeks have the same heights and point away from
            // the nose.
            for (int i = -1; i <= 1; i++)
            {
                c.Stroke(Curve.Open((side * -5, 4 + (i * 3.4f)), (side * 5, 3 + (i * 5)), (side * 14, 1 + (i * 7.4f))),
                    Ramp.Rgb(0x4A3A3E), 2);
            }
        }, c => c.Fill(Curve.Closed((338, 274), (343.6f, 272.6f), (349, 274), (343.6f, 280)), Ramp.Rgb(0x4A3A3E))),
        Cheeks("Stripes of paint", (c, side) =>
        {
            // Since y is not mirrored, the outer end is the higher one on both cheeks.
            c.Stroke(Curve.Open((side * -7, -3), (side * 11, -5)), Ramp.Rgb(0x4A90D9), 4.4f);
            c.Stroke(Curve.Open((side * -7, 4), (side * 11, 2)), Ramp.Rgb(0xF7F4EE), 4.4f);
        }),
        Cheeks("Glitter", (c, side) =>
        {
            uint[] colours = [0xF7C84E, 0xF49AB0, 0x8FD0F0, 0xC9A6F0];
            // Scatters seven sparkles on a spiral: each turns 2.4 radians further, close to the
            // golden angle, and the square root spreads them evenly over an ellipse of 10 by 7.
            // The first is in the centre, the last on the rim. Only the shift of 3 is mirrored,
            // not the spiral.
            for (int i = 0; i < 7; i++)
            {
                c.Fill(
                    Curve.Star(
                        (side * 3) + (10 * MathF.Cos(i * 2.4f) * MathF.Sqrt(i / 6f)),
                        -1 + (7 * MathF.Sin(i * 2.4f) * MathF.Sqrt(i / 6f)), 4.6f, 1.6f, 4),
                    Ramp.Rgb(colours[i % 4]));
            }
        }),
        Cheeks(
            "Sun cream", (c, side) => c.Stroke(Curve.Open((side * -8, 1), (side * 9, -2)), SKColors.White, 7),
            c => c.Stroke(Curve.Open((338, 270), (347, 269)), SKColors.White, 7)),
        Cheeks("Dimples", (c, side) =>
        {
            c.Stroke(Curve.Open((side * 1, 7), (side * 4, 11), (side * 2, 16)), Ramp.Rgb(0x8A4A38).WithAlpha(190), 2.2f);
            c.Fill(Curve.Oval(side * 1, 1, 9, 5.6f), Ramp.Rgb(0xF08A80).WithAlpha(110));
        }),
        new("Beauty spot", item => item.Put("Head", c => c.Fill(Curve.Circle(362, 287, 2.5f), Ramp.Rgb(0x4A2C22)))),
        Cheeks("Clown's cheeks", (c, _) =>
        {
            c.Fill(Curve.Circle(0, 2, 8.6f), Ramp.Rgb(0xE4604E));
            c.Stroke(Curve.Circle(0, 2, 8.6f), Ramp.Rgb(0x8A2A20), 1.8f);
        }, c => c.Rounded(Curve.Circle(344, 275, 8), Ramp.Of(0xE4504A),
            () => c.Fill(Curve.Circle(341, 272, 2.4f), SKColors.White), -2, -2, 2.2f)),
        Cheeks("Flowers on the cheeks", (c, _) => c.Flower(0, 2, Ramp.Rgb(0xB79AF0), 4.8f, 3.7f, 2.8f)),
    ];

    public static readonly Cut[] MoreStickers =
    [
        Features.Sticker("Smiley", c =>
        {
            c.Rounded(Curve.Circle(0, 0, 10), Ramp.Of(0xF7C84E), null, -2, -2, 2.2f);
            c.Fill(Curve.Oval(-3.4f, -2.4f, 1.4f, 2), Ramp.Rgb(0x4A2C14));
            c.Fill(Curve.Oval(3.4f, -2.4f, 1.4f, 2), Ramp.Rgb(0x4A2C14));
            c.Stroke(Curve.Open((-5, 2), (0, 5.6f), (5, 2)), Ramp.Rgb(0x4A2C14), 1.8f);
        }),
        Features.Sticker(
            "Moon sticker",
            c => c.Rounded(
                Curve.Closed(new(4, -11, true), (-8, -6), (-8, 6), new(4, 11, true), (-2, 4), (-2, -4)),
                Ramp.Of(0x8C9AE8), null, -2, -2, 2.2f)),
        Features.Sticker("Strawberry", c =>
        {
            c.Rounded(Curve.Closed((-9, -4), (0, -7), (9, -4), (6, 5), (0, 11), (-6, 5)), Ramp.Of(0xE4504A), () =>
            {
                foreach ((float x, float y) in ((float, float)[])[(-4, 0), (1, -2), (4, 2), (0, 5)])
                {
                    c.Fill(Curve.Circle(x, y, 0.9f), Ramp.Rgb(0xFFE9A0));
                }
            }, -2, -2, 2);
            // The leaves come last to cover the top of the berry.
            c.Fill(Curve.Star(0, -6, 7, 3), Ramp.Rgb(0x4FA66A));
        }),
        Features.Sticker(
            "Lightning",
            c => c.Rounded(
                Curve.Closed(new(3, -12, true), new(-7, 2, true), new(-1, 2, true), new(-4, 12, true), new(8, -3, true), new(2, -3, true)),
                Ramp.Of(0xF7C84E), null, -1, -1, 2)),
        Features.Sticker("Clover", c =>
        {
            // The stalk goes first so that the leaves cover its upper end.
            c.Stroke(Curve.Open((0, 2), (3, 12)), Ramp.Rgb(0x2F7A46), 2.4f);
            for (int i = 0; i < 4; i++)
            {
                // Save and Restore keep the turns from adding up. Each leaf starts from the
                // upright canvas and ends at 45, 135, 225 or 315 degrees; without them the second
                // would already be at 180.
                c.Save();
                c.RotateDegrees(45 + (i * 90));
                c.Rounded(Curve.Heart(0, -6, 5.4f), Ramp.Of(0x57B26A), null, -1, -1, 1.6f);
                c.Restore();
            }
        }),
        Features.Sticker("Little fish", c =>
        {
            // The tail fin comes first: its tip at x 5 disappears under the body, which reaches to
            // 8.
            c.Rounded(Curve.Closed(new(5, 0, true), new(13, -7, true), new(13, 7, true)), Ramp.Of(0x43B8B0), null, -1, -1, 2);
            c.Rounded(Curve.Oval(-2, 0, 10, 6.6f), Ramp.Of(0x43B8B0), null, -1, -2, 2);
            c.Fill(Curve.Circle(-7, -1, 1.4f), Ramp.Rgb(0x1F4A50));
        }),
    ];

    /// <param name="draw">Draws one cheek round the origin; the side is -1 for the near one.</param>
    private static Cut Cheeks(string label, Action<SKCanvas, int> draw, Action<SKCanvas>? nose = null) =>
        new(label, item => item.Put("Head", c =>
    {
        // The restore object is disposed at the end of each pass, so the second cheek is placed
        // from the head's coordinates and not from the first cheek.
        foreach ((float x, float y, int side) in cheeks)
        {
            using SKAutoCanvasRestore place = c.At(x, y);
            // Narrows the far cheek to 86 per cent to suit the turned head: a whisker that ends 14
            // from the centre on the near side ends about 12 from it on the far one.
            c.Scale(side < 0 ? 1 : 0.86f, 1);
            draw(c, side);
        }

        // Runs once, after the loop, when the canvas is back in head coordinates; cuts without
        // nose paint pass null.
        nose?.Invoke(c);
    }));
}
