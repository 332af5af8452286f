/*
 * Draws flat, round patterns in a rack of animated cuts. Carpet sets up the canvas for each frame,
 * squashes it into a ground-plane ellipse, turns it and calls the pattern's own callback, then
 * draws a rim that stays still. Patterns therefore work in plain circle coordinates around (0, 0)
 * and need to know nothing of perspective or time. Around repeats a motif at equal angles, and the
 * number of repeats decides which turn a pattern can be given.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Round pictures of light that lie on the ground under somebody and turn slowly.</summary>
internal static class Carpets
{
    /// <summary>
    /// The rim's radius before squashing. Patterns have to stay inside it, as nothing but their own
    /// clipping holds them back.
    /// </summary>
    private const float Edge = 118;

    public static readonly Rack Rack = new(Dyes.Bright,
        Carpet("Magic circle", 60, (c, item) =>
        {
            c.Stroke(Curve.Star(0, 0, 86, 43, 6), item.Cloth.Base, 5);
            // Twelve dots lie 30 degrees apart but alternate in size, so the ring matches itself
            // only after 60, as the six-pointed star does.
            Around(c, 12, 103, i => c.Fill(Curve.Circle(0, 0, i % 2 == 0 ? 7 : 4), item.Cloth.Light));
            c.Stroke(Curve.Circle(0, 0, 88), item.Cloth.Base, 5);
        }),
        Carpet("Ring of hearts", 90,
            (c, item) => Around(c, 8, 84, i => c.Rounded(Curve.Heart(0, 0, i % 2 == 0 ? 25 : 16), item.Cloth, null, -3, -3, 3))),
        Carpet("Sunflower", 30, (c, item) =>
        {
            Around(c, 12, 82, _ => c.Rounded(Curve.Oval(0, 0, 17, 33), item.Cloth, null, -3, -3, 3));
            c.Rounded(Curve.Circle(0, 0, 58), Ramp.Of(0x8A5A34),
                () => Around(c, 14, 38, _ => c.Fill(Curve.Circle(0, 0, 6), Ramp.Rgb(0xC48A50))), -5, -5);
        }),
        Carpet("Dial", 360, (c, item) =>
        {
            c.Fill(Curve.Circle(0, 0, 100), item.Cloth.Light.WithAlpha(140));
            // Every third mark is longer and thicker: from -12 to 10 instead of -12 to 0. With the
            // hands below, which have no symmetry, only a full 360 brings the picture back.
            Around(c, 12, 92, i => c.Stroke(Curve.Open((0, -12), (0, i % 3 == 0 ? 10 : 0)), item.Cloth.Line, i % 3 == 0 ? 9 : 5));
            c.Stroke(Curve.Open((0, 0), (30, -62)), item.Cloth.Line, 8);
            c.Stroke(Curve.Open((0, 0), (-44, -14)), item.Cloth.Line, 10);
            c.Fill(Curve.Circle(0, 0, 10), item.Cloth.Line);
        }),
        Carpet("Paw prints", 60, (c, item) => Around(c, 6, 82, _ =>
        {
            c.Fill(Curve.Oval(0, 8, 18, 14), item.Cloth.Base);
            foreach ((float x, float y) in ((float, float)[])[(-19, -7), (-7, -18), (8, -18), (20, -7)])
            {
                c.Fill(Curve.Oval(x, y, 6.4f, 8.4f), item.Cloth.Base);
            }
        })),
        Carpet("Compass rose", 90, (c, item) =>
        {
            // The shadowed star is turned by an eighth of a circle and drawn first, so its points
            // show between the four main ones.
            c.Fill(Curve.Star(0, 0, 74, 24, 4, MathF.PI / 4), item.Cloth.Shadow);
            c.Fill(Curve.Star(0, 0, 106, 24, 4), item.Cloth.Base);
            c.Stroke(Curve.Star(0, 0, 106, 24, 4), item.Cloth.Line, 3);
            c.Fill(Curve.Circle(0, 0, 15), item.Cloth.Light);
        }),
        Carpet("Snow crystal", 60, (c, item) => Around(c, 6, 0, _ =>
        {
            c.Stroke(Curve.Open((0, 0), (0, -104)), item.Cloth.Base, 9);
            foreach ((float y, float long_) in ((float, float)[])[(-42, 18), (-68, 25)])
            {
                // Each side branch starts on the stem at y and runs out and up by the same amount:
                // -42 with 18 ends at (-18, -60) and (18, -60).
                c.Stroke(Curve.Open(new(-long_, y - long_, true), new(0, y, true), new(long_, y - long_, true)), item.Cloth.Base, 7);
            }
        })),
        Carpet("Whirl", 120, (c, item) => Around(c, 3, 0, _ =>
        {
            var line = new SKPathBuilder();
            line.MoveTo(0, 0);
            for (int i = 1; i <= 30; i++)
            {
                // Angle and distance grow together, which makes a spiral. The last point is 108
                // out at 4.2 radians; half of the 15-wide stroke brings it to 115.5, still inside
                // the rim.
                line.LineTo(i * 3.6f * MathF.Cos(i * 0.14f), i * 3.6f * MathF.Sin(i * 0.14f));
            }

            c.Stroke(line.Detach(), item.Cloth.Base, 15);
        })),
        Carpet("Dance floor", 0, (c, item) =>
        {
            for (int i = 0; i < 36; i++)
            {
                float x = -102 + (i % 6 * 34);
                float y = -102 + (i / 6 * 34);
                // Column plus row, modulo three, gives diagonal bands of colour. Tile 8 is column
                // 2, row 1, so 3 % 3 = 0 picks the base colour.
                SKColor colour = (((i % 6) + (i / 6)) % 3) switch { 0 => item.Cloth.Base, 1 => item.Cloth.Light, _ => item.Accent.Base };
                // The square grid reaches 102 both ways, so its corners lie about 144 out and have
                // to be cut to the circle.
                c.Within(
                    Curve.Circle(0, 0, Edge - 4),
                    () => c.Fill(
                        Curve.Closed(new(x + 2, y + 2, true), new(x + 32, y + 2, true),
                            new(x + 32, y + 32, true), new(x + 2, y + 32, true)),
                        colour));
            }
        }),
        Carpet("Spider's web", 60, (c, item) =>
        {
            Around(c, 6, 0, _ => c.Stroke(Curve.Open((0, 0), (0, -112)), item.Cloth.Base, 4));
            foreach (float r in (float[])[34, 62, 92])
            {
                // One thread from a spoke to the next: (0.866r, -0.5r) is (0, -r) turned by 60
                // degrees. The middle point is only about 0.77r out, so the thread sags inwards.
                Around(c, 6, 0, _ => c.Stroke(Curve.Open((0, -r), (r * 0.36f, -r * 0.68f), (r * 0.866f, -r * 0.5f)), item.Cloth.Base, 4));
            }
        }),
        Carpet("Clover leaf", 90, (c, item) => Around(c, 4, 52, _ =>
        {
            c.Rounded(Curve.Heart(0, 0, 47), item.Cloth, () => c.Stroke(Curve.Open((0, 40), (0, -8)), item.Cloth.Light, 5), -4, -4, 4);
        })),
        Carpet("Starry sky", 360, (c, item) =>
        {
            c.Fill(Curve.Circle(0, 0, Edge - 4), Ramp.Rgb(0x38406C).WithAlpha(190));
            for (int i = 0; i < 26; i++)
            {
                // Scatters the stars without a random source, so each frame gets the same sky.
                // Distances stay within 18 to 103: star 5 gives 185 % 86 = 13, hence 31. The angle
                // steps by 2.4 radians, about 137.5 degrees.
                float r = 18 + (i * 37 % 86);
                float a = i * 2.4f;
                c.Fill(Curve.Star(r * MathF.Cos(a), r * MathF.Sin(a), i % 4 == 0 ? 14 : 7, i % 4 == 0 ? 6 : 3),
                    i % 4 == 0 ? item.Cloth.Light : SKColors.White);
            }
        }));

    /// <param name="turn">The degrees after which it looks the same again.</param>
    private static Cut Carpet(string label, float turn, Action<SKCanvas, Item> draw) =>
        new(label, item => item.Animate("RootBack", 10, 12, (c, frame) =>
    {
        c.Save();
        c.Translate(336, 530);
        // Squashing comes before the rotation below, so the pattern turns within the ground plane.
        // In the other order the ellipse itself would swing round.
        c.Scale(1, 0.34f);
        c.Fill(Curve.Circle(0, 0, Edge), item.Cloth.Light.WithAlpha(70));
        c.Save();
        // With a turn of 60 each frame adds 5 degrees, and twelve frames lead back to the starting
        // look. A turn of 0 keeps the pattern still.
        c.RotateDegrees(turn * frame / 12);
        draw(c, item);
        c.Restore();
        // The inner Restore has undone the rotation but not the squashing, so the rim stays put
        // and covers the pattern's outer edge.
        c.Stroke(Curve.Circle(0, 0, Edge), item.Cloth.Line.WithAlpha(120), 10);
        c.Stroke(Curve.Circle(0, 0, Edge), item.Cloth.Base, 6);
        c.Stroke(Curve.Circle(0, 0, Edge), item.Cloth.Light, 2.4f);
        c.Restore();
    }));

    /// <summary>
    /// Draws count copies on a circle of radius r, each from a fresh Save so that the turns don't
    /// add up. Inside draw, (0, 0) is the spot on the circle and negative y points outwards; with r
    /// = 0 it stays at the centre. Copy 3 of 8 stands at 135 degrees.
    /// </summary>
    private static void Around(SKCanvas c, int count, float r, Action<int> draw)
    {
        for (int i = 0; i < count; i++)
        {
            c.Save();
            c.RotateDegrees(i * 360f / count);
            c.Translate(0, -r);
            draw(i);
            c.Restore();
        }
    }
}
