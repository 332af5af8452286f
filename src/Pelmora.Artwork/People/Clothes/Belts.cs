/*
 * Builds the rack of belts, drawn at fixed figure coordinates into the container "Body". Most cuts
 * go through Belt, which lays a band in the cloth colour and then calls the cut's own detail, so
 * details cover the band and need not draw it. The chain and the laced belt replace the band and
 * therefore make their Cut directly. Along and WaistAt place repeated ornaments on the curve of
 * the waist, while Buckle and most single ornaments carry their own coordinates, which must be
 * moved by hand if the band's line changes.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>What holds the middle together.</summary>
internal static class Belts
{
    public static readonly Rack Rack = new(Dyes.Calm,
        Belt("Belt", 8, (c, _) => Buckle(c, 9, 8)),
        Belt("Sash", 13, (c, item) =>
        {
            // The two tails hang from the same top and differ only in lean, ending at x 330 to 346
            // and 342 to 358. The knot comes after them to cover their upper ends.
            foreach (float lean in (float[])[-5, 7])
            {
                c.Rounded(
                    Curve.Closed(new(339, 411, true), new(349, 411, true), new(351 + lean, 457, true), new(335 + lean, 454, true)),
                    item.Cloth, null, -2, -2);
            }

            c.Rounded(Curve.Oval(343, 411, 9, 8), item.Cloth, null, -2, -2);
        }),
        Belt("Belt with a heart", 6, (c, _) => c.Rounded(Curve.Heart(343, 411, 11), Ramp.Of(0xF0566A), null, -2, -2)),
        Belt("Belt with pouches", 7, (c, item) =>
        {
            foreach (float x in (float[])[314, 361])
            {
                // Hangs the pouch from the waist's curve, which has its greatest y, 412, at x =
                // 331 and a smaller y to both sides: about 410.5 at 314 and 407.3 at 361, so the
                // right pouch sits some 3 pixels higher.
                float y = WaistAt(x);
                c.Rounded(
                    Curve.Closed(new(x - 11, y + 1, true), new(x + 9, y + 1, true), new(x + 11, y + 23, true), new(x - 13, y + 23, true)),
                    item.Cloth,
                    () => c.Stroke(Curve.Open((x - 14, y + 8), (x, y + 13), (x + 12, y + 8)), item.Cloth.Line, 2.2f), -3, -3, 2.6f);
                c.Rounded(Curve.Circle(x - 1, y + 13, 3), Ramp.Gold, null, -1, -1, 1.8f);
            }

            Buckle(c, 7, 7);
        }),
        Belt("Champion's belt", 10, (c, _) =>
        {
            // The plate must come before the star, which lies on it, and is wide enough to hide
            // the middle of the band; the small stud at 307 sits on the part still in view.
            c.Rounded(
                Curve.Closed((318, 410), (328, 398), (343, 394), (358, 398), (367, 409), (358, 422), (343, 427), (327, 423)), Ramp.Gold,
                () => c.Stroke(Curve.Oval(343, 410.6f, 17, 11.6f), Ramp.Gold.Line, 1.8f), -3, -3);
            c.Fill(Curve.Star(343, 411, 10, 4.6f), Ramp.White.Base);
            c.Rounded(Curve.Circle(307, 409, 5.4f), Ramp.Gold, null, -1, -1, 2);
        }),
        Belt("Flowered belt", 5, (c, item) => Along(6, 11, (x, y, i) =>
            c.Flower(x, y, i % 2 == 0 ? Ramp.Of(0xF49AB0) : item.Accent, 4.8f, 4, 2.8f, line: 1.6f))),
        Belt("Studded belt", 9,
            (c, _) => Along(5, 13.5f, (x, y, _) => c.Rounded(Curve.Circle(x, y, 3.4f), Ramp.White, null, -1, -1, 1.8f))),
        new Cut("Chain belt", item => item.Put("Body", c =>
        {
            Ramp metal = item.Own(Ramp.Gold);
            Along(8, 8.6f, (x, y, i) =>
            {
                // Wide and narrow links take turns, like a chain seen flat and edge-on. Their half
                // widths add up to 9.8 against a step of 8.6, so neighbours overlap and no gap
                // shows.
                SKPath link = Curve.Oval(x, y, i % 2 == 0 ? 6.4f : 3.4f, 4.4f);
                c.Cord(link, metal, 5, 2.2f);
            });
            SKPath drop = Curve.Open((352, 412), (351, 424), (355, 436));
            c.Cord(drop, metal, 4.6f, 2);
            c.Rounded(Curve.Star(355, 443, 9, 4.4f), metal, null, -1, -1, 2);
        })),
        Belt("Cord with tassels", 4, (c, item) =>
        {
            // The length moves the cord's end and the tassel together: at 30 the cord ends at y =
            // 442 and the tassel starts at 441, an overlap that keeps them joined. The knot at
            // (329, 412) is drawn last, over both starts.
            foreach ((float x, float length) in ((float, float)[])[(326, 30), (333, 40)])
            {
                SKPath cord = Curve.Open((329, 412), (x, 412 + (length * 0.6f)), (x - 1, 412 + length));
                c.Cord(cord, item.Cloth, 6, 2.8f);
                c.Rounded(
                    Curve.Closed(
                        new(x - 4, 411 + length, true), new(x + 3, 411 + length, true),
                        new(x + 5, 426 + length, true), new(x - 7, 426 + length, true)),
                    item.Accent, null, -1, -1, 2.2f);
            }

            c.Rounded(Curve.Oval(329, 412, 6, 5.4f), item.Cloth, null, -1, -1, 2.4f);
        }),
        Belt("Bow belt", 8, (c, item) =>
        {
            // Side mirrors the ribbon about x = 339. The loop goes over the tail, and the knot
            // after the loop covers the point where all four pieces meet.
            foreach (int side in (int[])[-1, 1])
            {
                c.Rounded(
                    Curve.Closed(new(339, 412, true), new(339 + (side * 7), 435, true), new(339 + (side * 19), 432, true)),
                    item.Cloth, null, -1, -2, 2.6f);
                c.Rounded(
                    Curve.Closed(
                        new(339, 411, true), (339 + (side * 13), 399), (339 + (side * 25), 403), (339 + (side * 24), 417),
                        (339 + (side * 11), 419)),
                    item.Cloth, null, -2, -3, 2.6f);
            }

            c.Rounded(Curve.Oval(339, 411, 5.4f, 6), item.Accent, null, -1, -1, 2.4f);
        }),
        new Cut("Laced waist belt", item => item.Put("Body", c =>
        {
            SKPath wide = Curve.Closed(
                new(299, 390, true), (322, 396), (342, 396), new(362, 388, true), (362, 402), new(365, 416, true),
                (342, 423), (322, 422), new(298, 417, true), (300, 404));
            c.Shaded(wide, item.Cloth, Figure.TorsoShadow(), () =>
            {
                // Three crosses, 7 pixels apart and 6 high, so they stay separate: 399 to 405, 406
                // to 412 and 413 to 419.
                for (int i = 0; i < 3; i++)
                {
                    c.Stroke(Curve.Open(new(331, 399 + (i * 7), true), new(345, 405 + (i * 7), true)), item.Accent.Light, 2);
                    c.Stroke(Curve.Open(new(345, 399 + (i * 7), true), new(331, 405 + (i * 7), true)), item.Accent.Light, 2);
                }

                c.Stroke(Curve.Open((314, 388), (314, 426)), item.Cloth.Line, 1.8f);
                c.Stroke(Curve.Open((357, 386), (359, 424)), item.Cloth.Line, 1.8f);
            });
        })),
        Belt("Double belt", 5, (c, item) =>
        {
            // The second belt dips to y = 428, well below the first, so both remain visible; the
            // round clasp belongs to the lower one and the buckle to the upper.
            SKPath low = Curve.Open((299, 412), (318, 423), (342, 428), (366, 417));
            c.Cord(low, item.Accent, 9.6f, 4.6f);
            c.Rounded(Curve.Circle(339, 427, 6.6f), Ramp.Gold, null, -2, -2, 2.2f);
            Buckle(c, 6, 6);
        }));

    /// <summary>The height at which a belt lies: it sags a little towards the sides.</summary>
    private static float WaistAt(float x) => 412 - (MathF.Pow((x - 331) / 32, 2) * 5.4f);

    /// <summary>
    /// Spreads the things evenly around x = 332: six at step 11 run from 304.5 to 359.5. The
    /// division by 2f matters, since whole-number division would push an even count half a step to
    /// the right. A count of 0 draws nothing.
    /// </summary>
    private static void Along(int count, float step, Action<float, float, int> draw)
    {
        for (int i = 0; i < count; i++)
        {
            float x = 332 + ((i - ((count - 1) / 2f)) * step);
            draw(x, WaistAt(x), i);
        }
    }

    /// <summary>
    /// Width and height are half sizes around x = 343, so 9 gives a frame 18 across. The right side
    /// lies 1 pixel higher to follow the band, and since only the frame is drawn, the belt shows
    /// through it.
    /// </summary>
    private static void Buckle(SKCanvas c, float width, float height)
    {
        SKPath frame = Curve.Closed(
            new(343 - width, 411 - height, true), new(343 + width, 410 - height, true),
            new(343 + width, 410 + height, true), new(343 - width, 411 + height, true));
        c.Cord(frame, Ramp.Gold, 7, 3.4f);
    }

    /// <summary>
    /// The width passed in is that of the coloured band; the outline adds 2.7 on each side. The
    /// light line moves up with the width, by 1.6 for a belt of 8, so that it stays near the upper
    /// edge, and it ends at x = 336, short of the middle of the buckle.
    /// </summary>
    private static Cut Belt(string label, float width, Action<SKCanvas, Item> detail) => new(label, item => item.Put("Body", c =>
    {
        SKPath line = Curve.Open((300, 407), (322, 412), (342, 411), (363, 405));
        c.Cord(line, item.Cloth, width + 5.4f, width);
        float up = width * 0.2f;
        c.Stroke(Curve.Open((302, 405 - up), (322, 410 - up), (336, 409.5f - up)), item.Cloth.Light, 1.8f);
        detail(c, item);
    }));
}
