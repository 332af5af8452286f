/*
 * Draws an animal's head into a given rectangle, either in one of a fixed row of moods or with the
 * one cheerful face for a pack. Both ways in lead to Paint, which maps the rectangle to a square
 * of 100 units and then lays down the head, the features and what the paws hold. The coordinates
 * further down count in those units, with y growing downwards. What is drawn later covers what
 * came before, so the order of the calls is the depth of the picture. Nothing is kept between
 * calls.
 */
using Pelmora.Artwork.Kit;
using SkiaSharp;

namespace Pelmora.Artwork.Interface;

/// <summary>The heads of the sticker packs, each sticker with another mood and something in its paws.</summary>
public static class Animals
{
    /// <summary>
    /// A sticker's number picks its mood by position, so moving an entry changes existing stickers.
    /// An empty prop draws nothing.
    /// </summary>
    private static readonly (string Eyes, string Mouth, string Prop)[] Moods =
    [
        ("open", "smile", "hand"), ("happy", "laugh", ""), ("open", "smile", "heart"), ("sad", "frown", ""),
        ("angry", "frown", ""), ("closed", "flat", "sleep"), ("open", "round", "exclamation"), ("happy", "smile", "flower"),
        ("happy", "laugh", "gift"), ("wink", "smile", "star"), ("open", "smile", "cake"), ("happy", "smile", "tea"),
        ("open", "flat", "question"), ("closed", "smile", "music"), ("happy", "kiss", "lips"), ("open", "smile", "tick"),
    ];

    /// <summary>
    /// Numbers count from 1 and start over after the sixteenth mood: 17 gives (17 - 1) % 16 = 0,
    /// the first again. Zero would give -1 and fail as an index.
    /// </summary>
    public static void Sticker(SKCanvas canvas, SKRect at, string animal, int index)
    {
        (string eyes, string mouth, string prop) = Moods[(index - 1) % Moods.Length];
        Paint(canvas, at, animal, eyes, mouth, prop);
    }

    /// <summary>The cheerful face that stands for a whole pack.</summary>
    public static void Portrait(SKCanvas canvas, SKRect at, string animal) => Paint(canvas, at, animal, "happy", "laugh", "");

    private static void Paint(SKCanvas canvas, SKRect at, string animal, string eyes, string mouth, string prop)
    {
        // The shorter side decides, so the head keeps its proportions and sits at the upper left:
        // in 200 by 100 the scale is 1 and the right half stays empty.
        float k = Math.Min(at.Width, at.Height) / 100;
        canvas.Save();
        canvas.Translate(at.Left, at.Top);
        canvas.Scale(k);
        Head(canvas, animal);
        // The lamb's face sits lower in its wool, so its features move down by 2.
        Face(canvas, eyes, mouth, animal == "lamb" ? 56 : 54);
        // The tear goes by the eyes, since the angry mood has the same frown.
        if (eyes == "sad")
        {
            IconBook.Draw(canvas, "drop", 27, 72, 18);
        }

        if (prop.Length > 0)
        {
            IconBook.Draw(canvas, prop, 80, 79, 40);
        }

        canvas.Restore();
    }

    /// <summary>
    /// Any name but "lamb" gets the second head.
    /// </summary>
    private static void Head(SKCanvas canvas, string animal)
    {
        if (animal == "lamb")
        {
            Hue wool = new(SKColors.White, new SKColor(0xFFFFFBF2), new SKColor(0xFFE8DCCB), new SKColor(0xFF8A6A50));
            Hue face = Hue.Of("#F7D9C4");
            foreach (float side in new[] { -1f, 1f })
            {
                canvas.Save();
                canvas.Translate(50 + (side * 36), 50);
                canvas.RotateDegrees(side * 24);
                Felt.Shape(canvas, Felt.Oval(0, 0, 12, 8), face, 2, 2.6f);
                canvas.Restore();
            }

            // Wool covers the inner ends of the ears, the face lies on the wool, and the tuft
            // comes last to overlap the forehead.
            Felt.Shape(canvas, Felt.Softened(Felt.Star(50, 46, 41, 11, 0.86f), 9), wool, 4);
            Felt.Shape(canvas, Felt.Oval(50, 58, 25, 26), face, 3, 2.6f);
            Felt.Shape(canvas, Felt.Softened(Felt.Star(50, 29, 17, 7, 0.8f), 5), wool, 2, 2.6f);
            return;
        }

        Hue fur = Hue.Of("#D9713C");
        Hue white = Hue.Of("cream");
        foreach (float side in new[] { -1f, 1f })
        {
            Felt.Shape(canvas, Felt.Oval(50 + (side * 30), 24, 14, 14), fur, 2.5f);
            Felt.Fill(canvas, Felt.Oval(50 + (side * 30), 25, 7.5f, 7.5f), white.Base);
        }

        Felt.Shape(canvas, Felt.Parse("M50 16C76 16 92 34 92 54C92 76 73 88 50 88C27 88 8 76 8 54C8 34 24 16 50 16Z"), fur, 5);
        foreach (float side in new[] { -1f, 1f })
        {
            Felt.Fill(canvas, Felt.Oval(50 + (side * 26), 66, 13, 12), white.Base);
            Felt.Fill(canvas, Felt.Oval(50 + (side * 18), 36, 7, 4.5f), white.Base);
            // Path data needs a point as its decimal mark in any culture. For side 1 the stripe
            // starts at 67 58.
            Felt.Fill(canvas, Felt.Parse(FormattableString.Invariant($"M{50 + (side * 17)} 58Q{50 + (side * 25)} 66 {50 + (side * 22)} 82Q{50 + (side * 14)} 78 {50 + (side * 12)} 62Z")), fur.Shadow);
        }

        Felt.Fill(canvas, Felt.Oval(50, 70, 15, 12), white.Base);
    }

    /// <summary>
    /// The features hang on y, the height of the eyes: at 54 the nose is at 63 and the mouth's base
    /// line at 70.
    /// </summary>
    private static void Face(SKCanvas canvas, string eyes, string mouth, float y)
    {
        SKColor ink = new(0xFF3E2617);
        foreach (float side in new[] { -1f, 1f })
        {
            float x = 50 + (side * 14);
            Felt.Fill(canvas, Felt.Oval(50 + (side * 21), y + 9, 5, 3), Hue.Of("coral").Base.WithAlpha(110));
            // A wink is an open left eye and a happy right one.
            switch (eyes == "wink" ? side < 0 ? "open" : "happy" : eyes)
            {
                case "happy":
                    Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{x - 5} {y + 2}Q{x} {y - 6} {x + 5} {y + 2}")), ink, 3);
                    break;
                case "closed":
                    Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{x - 5} {y - 1}Q{x} {y + 4} {x + 5} {y - 1}")), ink, 3);
                    break;
                default:
                    Felt.Fill(canvas, Felt.Oval(x, y, 4.2f, 5.4f), ink);
                    Felt.Fill(canvas, Felt.Oval(x - 1.4f, y - 2, 1.5f, 1.5f), SKColors.White);
                    if (eyes is "angry" or "sad")
                    {
                        // Angry brows drop towards the nose, sad ones rise: at y 54 the angry
                        // right brow runs from 48 inside to 42 outside.
                        float tilt = side * (eyes == "angry" ? -3 : 3);
                        Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{x - 5} {y - 9 - tilt}L{x + 5} {y - 9 + tilt}")), ink, 3);
                    }

                    break;
            }
        }

        Felt.Fill(canvas, Felt.Oval(50, y + 9, 4.2f, 3), ink);
        float m = y + 16;
        switch (mouth)
        {
            case "laugh":
                Felt.Fill(canvas, Felt.Parse(FormattableString.Invariant($"M41 {m - 1}H59Q58 {m + 11} 50 {m + 11}Q42 {m + 11} 41 {m - 1}Z")), new SKColor(0xFF8A2D1D));
                Felt.Fill(canvas, Felt.Oval(50, m + 8, 4.5f, 2.6f), Hue.Of("coral").Base);
                break;
            case "round":
                Felt.Fill(canvas, Felt.Oval(50, m + 3, 4, 5), new SKColor(0xFF8A2D1D));
                break;
            case "flat":
                Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M45 {m + 2}H55")), ink, 2.6f);
                break;
            case "frown":
                Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M43 {m + 5}Q50 {m - 2} 57 {m + 5}")), ink, 2.6f);
                break;
            case "kiss":
                Felt.Fill(canvas, Felt.Heart(50, m + 3, 8), Hue.Of("coral").Base);
                break;
            // Takes "smile" and any unknown name.
            default:
                Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M42 {m - 1}Q46 {m + 4} 50 {m - 1}Q54 {m + 4} 58 {m - 1}")), ink, 2.6f);
                break;
        }
    }
}
