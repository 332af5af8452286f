/*
 * Offers a rack of things to hold, each drawn by a function that Held wraps into a cut and puts
 * into the near wrist's container. Shapes are laid out from the grip at (X, Y), so moving that
 * point moves all of them together. Within a drawing, parts that hide the ends or roots of others
 * come later.
 */
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.Artwork.People.Pets;

/// <summary>What pets hold in the near paw.</summary>
internal static class PetHands
{
    // The paw closes round things at this place.
    private const float X = 226;
    /// <summary>
    /// Offsets count from here, with minus Y upwards: Y - 78 is 376 on the canvas.
    /// </summary>
    private const float Y = 454;

    public static readonly Rack Rack = new(Dyes.Bright,
        Held("Balloon", (c, item) =>
        {
            // The string comes first; the balloon and its knot then cover the upper end.
            c.Stroke(Curve.Open((X, Y), (X - 24, Y - 40), (X - 44, Y - 78)), Ramp.Rgb(0x6A5A60), 2);
            SKPath balloon = Curve.Closed((X - 47, Y - 80), (X - 70, Y - 108), (X - 48, Y - 140), (X - 24, Y - 110));
            c.Rounded(balloon, item.Cloth, () => c.Stroke(Curve.Open((X - 61, Y - 112), (X - 56, Y - 124)), item.Cloth.Light, 5));
            c.Rounded(Curve.Closed(new(X - 46, Y - 81, true), new(X - 41, Y - 74, true), new(X - 51, Y - 74, true)),
                item.Cloth, null, -1, -1, 2.4f);
        }),
        Held("Lollipop", (c, item) =>
        {
            c.Cord(Curve.Open((X + 2, Y + 10), (X - 10, Y - 30)), Ramp.Pale.Line, 6, Ramp.Pale.Light, 2.6f);
            SKPath disc = Curve.Circle(X - 15, Y - 45, 19);
            c.Rounded(disc, item.Cloth, () =>
            {
                var swirl = new SKPathBuilder();
                swirl.MoveTo(X - 15, Y - 45);
                // A spiral from the middle of the disc: each step turns by 0.25 radians and moves
                // out by 0.36. Step 59 is about 2.3 turns round and 21.2 out, past the disc's
                // radius of 19, so the swirl reaches the rim.
                for (int i = 1; i < 60; i++)
                {
                    float a = i * 0.25f;
                    swirl.LineTo(X - 15 + (MathF.Cos(a) * i * 0.36f), Y - 45 + (MathF.Sin(a) * i * 0.36f));
                }

                c.Stroke(swirl.Detach(), item.Accent.Light, 3.4f);
            }, -3, -3);
        }),
        Held("Flower", (c, item) =>
        {
            Ramp green = Ramp.Of(0x4FA66A);
            c.Cord(Curve.Open((X + 3, Y + 14), (X - 3, Y - 12), (X - 12, Y - 32)), green, 6, 2.8f);
            c.Rounded(Curve.Closed(new(X - 4, Y - 12, true), (X + 6, Y - 24), new(X + 17, Y - 24, true), (X + 10, Y - 13)),
                green, null, -1, -2, 2.2f);
            for (int petal = 0; petal < 6; petal++)
            {
                // Six petals, 60 degrees apart on a circle of 12. Petal 0 points straight up,
                // because sine gives x and the cosine is taken away from y. The heart is drawn
                // after them and covers their inner ends.
                float a = petal * MathF.PI / 3;
                c.Rounded(Curve.Circle(X - 13 + (12 * MathF.Sin(a)), Y - 42 - (12 * MathF.Cos(a)), 9), item.Cloth, null, -2, -2, 2.4f);
            }

            c.Rounded(Curve.Circle(X - 13, Y - 42, 8), Ramp.Of(0xF2B83A), null, -2, -2, 2.2f);
        }),
        Held("Flag", (c, item) =>
        {
            SKPath cloth = Curve.Closed(
                new(X - 14, Y - 76, true), (X - 32, Y - 82), (X - 48, Y - 72), new(X - 62, Y - 76, true),
                new(X - 57, Y - 42, true), (X - 42, Y - 40), (X - 26, Y - 48), new(X - 8, Y - 44, true));
            c.Rounded(cloth, item.Cloth, () => c.Fill(Curve.Heart(X - 36, Y - 60, 9), item.Accent.Light), -3, -4);
            // The pole is drawn after the cloth, to cover the edge where the flag is fastened.
            c.Cord(Curve.Open((X + 3, Y + 14), (X - 14, Y - 82)), Ramp.Of(0xB98A5A), 7, 3);
        }),
        Held("Ice cream", (c, item) =>
        {
            c.Rounded(Curve.Closed(new(X - 22, Y - 26, true), new(X + 8, Y - 28, true), new(X - 1, Y + 12, true)), Ramp.Of(0xE2B070), () =>
            {
                // Four parallel lines, 12 apart, slant across the cone.
                for (int i = 0; i < 4; i++)
                {
                    c.Stroke(Curve.Open((X - 30 + (i * 12), Y - 30), (X - 8 + (i * 12), Y + 10)), Ramp.Wood.Shadow, 1.8f);
                }
            }, -2, -2, 2.6f);
            // The lower two scoops reach down to about y = Y - 24 and so overlap the rim of the
            // cone. The third sits on both, and the dyes colour only the lower two.
            c.Rounded(Curve.Circle(X - 15, Y - 36, 12), item.Cloth, null, -3, -3, 2.6f);
            c.Rounded(Curve.Circle(X + 1, Y - 37, 11), item.Accent, null, -3, -3, 2.6f);
            c.Rounded(Curve.Circle(X - 7, Y - 51, 12), Ramp.Of(0xF6E6C8), null, -3, -3, 2.6f);
            c.Rounded(Curve.Circle(X - 6, Y - 64, 5), Ramp.Of(0xE4604E), null, -1, -1, 2);
        }),
        Held("Magic wand", (c, item) =>
        {
            Stick(c, (X + 6, Y + 14), (X - 20, Y - 42), Ramp.Of(0x6A6480));
            // The largest star, in the line tone, acts as the outline of the next. The smallest is
            // shifted up and left as a highlight.
            c.Fill(Curve.Star(X - 24, Y - 52, 23, 11), item.Cloth.Line);
            c.Fill(Curve.Star(X - 24, Y - 52, 19, 9), item.Cloth.Base);
            c.Fill(Curve.Star(X - 26, Y - 54, 9, 4.4f), item.Cloth.Light);
        }),
        Held("Fish", (c, item) =>
        {
            // The tail fin lies under the body, which is drawn next and hides its root. The paw
            // holds the fish there, at the narrow end.
            c.Rounded(Curve.Closed(new(X + 2, Y - 6, true), new(X + 18, Y - 22, true), new(X + 17, Y + 8, true)),
                item.Cloth, null, -2, -2, 2.6f);
            c.Rounded(Curve.Closed(
                (X + 6, Y - 7), (X - 16, Y - 23), (X - 42, Y - 18), (X - 52, Y - 7), (X - 42, Y + 4), (X - 16, Y + 8)), item.Cloth, () =>
            {
                c.Stroke(Curve.Open((X - 34, Y - 20), (X - 29, Y - 7), (X - 34, Y + 6)), item.Cloth.Shadow, 2.4f);
                c.Stroke(Curve.Open((X - 20, Y - 16), (X - 15, Y - 7), (X - 20, Y + 2)), item.Cloth.Light, 2.4f);
            }, -3, -4);
            c.Fill(Curve.Circle(X - 42, Y - 11, 3), Ramp.Rgb(0x3A2A30));
        }),
        Held("Pinwheel", (c, item) =>
        {
            Stick(c, (X + 4, Y + 14), (X - 18, Y - 46), Ramp.Wood);
            for (int i = 0; i < 4; i++)
            {
                using SKAutoCanvasRestore place = c.At(X - 19, Y - 48);
                c.RotateDegrees(12 + (i * 90));
                // Colours alternate, so opposite vanes match. The hub covers the corner at the
                // origin where all four meet.
                c.Rounded(
                    Curve.Closed(new(0, 0, true), new(0, -27, true), (17, -24), new(20, -8, true)),
                    i % 2 == 0 ? item.Cloth : item.Accent, null, -2, -2, 2.6f);
            }

            c.Rounded(Curve.Circle(X - 19, Y - 48, 5), Ramp.Gold, null, -1, -1, 2);
        }),
        Held("Little umbrella", (c, item) =>
        {
            // The stick ends at Y - 76, inside the roof, which is drawn over it.
            Stick(c, (X + 4, Y + 14), (X - 12, Y - 76), Ramp.Wood);
            SKPath roof = Curve.Closed(
                new(X - 56, Y - 58, true), (X - 46, Y - 88), (X - 14, Y - 101),
                (X + 20, Y - 92), new(X + 36, Y - 66, true), (X + 22, Y - 72),
                new(X + 6, Y - 64, true), (X - 10, Y - 70), new(X - 26, Y - 60, true), (X - 42, Y - 65));
            c.Rounded(roof, item.Cloth, () =>
            {
                c.Fill(
                    Curve.Closed(
                        new(X - 14, Y - 104, true), (X - 24, Y - 84), new(X - 26, Y - 58, true), new(X + 6, Y - 62, true), (X + 2, Y - 84)),
                    item.Accent.Base);
            });
        }),
        Held("Bone", (c, _) =>
        {
            // Fixed tones, hence the false at the end of this entry, which marks the bone as not
            // dyed.
            Ramp bone = new(Ramp.Rgb(0xFBF6EA), Ramp.Rgb(0xE2D6BE), SKColors.White, Ramp.Rgb(0x8A7460));
            using SKAutoCanvasRestore place = c.At(X - 10, Y - 12);
            // The outline lies level round its own origin, and this turn slants it in the paw. The
            // canvas is restored when the drawing ends.
            c.RotateDegrees(38);
            c.Rounded(
                Curve.Closed(
                    (-24, -6), (-34, -15), (-42, -6), (-38, 1), (-42, 9), (-33, 16), (-24, 7), (24, 7), (33, 16),
                    (42, 8), (38, 1), (42, -7), (33, -15), (24, -6)),
                bone, null, -2, -4, 2.8f);
        }, false));

    /// <summary>
    /// The item reaches the drawing as an argument, so cloth and accent are read when it is drawn
    /// and not when the rack is built.
    /// </summary>
    private static Cut Held(string label, Action<SKCanvas, Item> draw, bool dyed = true) =>
        new(label, item => item.Put("WristFront", c => draw(c, item)), "", dyed);

    /// <summary>
    /// Widths of 7 and 3 leave a line of 2 on either side.
    /// </summary>
    private static void Stick(SKCanvas c, Pt from, Pt to, Ramp ramp) =>
        c.Cord(Curve.Open(from, to), ramp, 7, 3);
}
