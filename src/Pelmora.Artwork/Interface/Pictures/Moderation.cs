/*
 * Paints the pictures that go with complaints and quiet: a letter box, a barrier, a sleeping
 * bubble, a row of files and a roof. The first three are drawn on a square of 180 and handed to
 * Scaled, which centres and scales them without distortion. Files and Roof reckon from the edges
 * of the given rectangle instead, so their details keep their size. Later shapes cover earlier
 * ones, and where a clip is set it is lifted before the outline that must lie on top.
 */
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>The things with which the peace is kept: the box for complaints, the barrier, the hushed bubble, the desk, a roof.</summary>
public static class Moderation
{
    /// <summary>A post box with a letter half in its slot. Drawn 180 wide and high.</summary>
    public static void ComplaintBox(SKCanvas canvas, SKRect at) => Scaled(canvas, at, 180, () =>
    {
        Lawn(canvas);
        // The post goes behind the box, which hides its upper end.
        Felt.Shape(canvas, Felt.Rect(80, 120, 20, 48, 5), Hue.Of("brown"));
        Felt.Shape(canvas, Felt.Parse("M42 128V66Q42 30 90 30Q138 30 138 66V128Q138 136 130 136H50Q42 136 42 128Z"), Hue.Of("coral"), 6);
        Felt.Seam(canvas, Felt.Parse("M51 126V66Q51 39 90 39Q129 39 129 66V126Z"), SKColors.White.WithAlpha(170));
        Felt.Fill(canvas, Felt.Rect(60, 66, 60, 11, 5), Hue.Of("coral").Line);
        canvas.Save();
        // The letter would reach down to about 88. Cutting it off at 74, within the slot that runs
        // from 66 to 77, makes it look half pushed in.
        canvas.ClipRect(SKRect.Create(0, 0, 180, 74));
        IconBook.Draw(canvas, "mail", 92, 58, 60, 10);
        canvas.Restore();
        Felt.Shape(canvas, Felt.Oval(90, 104, 18, 18), Hue.Of("butter"), 3, 2.4f);
        // One path makes the exclamation mark: a stroke from 94 to 105, a jump of 8, then a dot
        // half a unit long.
        Felt.Line(canvas, Felt.Parse("M90 94v11m0 8v0.5"), Hue.Of("brown").Line, 5.5f);
        IconBook.Draw(canvas, "flower", 46, 153, 30, -12);
        IconBook.Draw(canvas, "flower", 134, 156, 24, 14);
    });

    /// <summary>A lowered barrier with its sign. Drawn 180 wide and high.</summary>
    public static void Barrier(SKCanvas canvas, SKRect at) => Scaled(canvas, at, 180, () =>
    {
        Lawn(canvas);
        Felt.Shape(canvas, Felt.Rect(83, 60, 14, 104, 4), Hue.Of("stone"), 3, 2.4f);
        foreach (float x in (float[])[24, 138])
        {
            Felt.Shape(canvas, Felt.Rect(x, 92, 18, 76, 5), Hue.Of("brown"));
            Felt.Shape(canvas, Felt.Oval(x + 9, 88, 10, 10), Hue.Of("butter"), 3, 2.4f);
        }

        using SKPath bar = Felt.Rect(8, 108, 164, 28, 9);
        Felt.Fill(canvas, bar, Hue.Of("white").Base);
        canvas.Save();
        canvas.ClipPath(bar, antialias: true);
        // Stripes are 19 wide and 38 apart, so coral and white are equal. They start at 14, 52,
        // 90, 128 and 166, and the clip trims the first and last to the bar. As x is a whole
        // number, no decimal comma can get into the path; a float would need the invariant
        // culture.
        for (int x = 14; x < 190; x += 38)
        {
            Felt.Fill(canvas, Felt.Parse($"M{x} 108h19l-16 28h-19Z"), Hue.Of("coral").Base);
        }

        canvas.Restore();
        // The outline waits until the clip is gone and the stripes are painted, or they would
        // cover its inner half.
        Felt.Line(canvas, bar, Hue.Of("coral").Line, 3);
        Felt.Shape(canvas, Felt.Oval(90, 48, 40, 40), Hue.Of("coral"), 5);
        Felt.Seam(canvas, Felt.Oval(90, 48, 32, 32), SKColors.White.WithAlpha(170));
        Felt.Fill(canvas, Felt.Rect(66, 41, 48, 14, 5), SKColors.White);
    });

    /// <summary>A speech bubble that has dozed off behind a plaster. Drawn 180 wide and high.</summary>
    public static void Hushed(SKCanvas canvas, SKRect at) => Scaled(canvas, at, 180, () =>
    {
        const string Bubble =
            "M86 34C134 34 162 58 162 92C162 126 132 148 88 148Q72 148 60 145Q44 166 20 168Q34 152 33 134Q12 118 12 92C12 58 40 34 86 34Z";
        Hue sky = Hue.Of("sky");
        Felt.Shape(canvas, Felt.Parse(Bubble), sky, 7);
        // Arcs that sag downwards read as closed eyes.
        Felt.Line(canvas, Felt.Parse("M50 78q12 13 24 0M100 78q12 13 24 0"), Hue.Of("night").Base, 5);
        Felt.Fill(canvas, Felt.Oval(42, 99, 10, 6), Hue.Of("rose").Base);
        Felt.Fill(canvas, Felt.Oval(132, 99, 10, 6), Hue.Of("rose").Base);
        foreach (float tilt in (float[])[-20, 20])
        {
            // The same strip is turned both ways about its middle, so the two pieces cross over
            // the mouth.
            SKPath strip = Felt.Changed(Felt.Rect(58, 106, 58, 19, 9), SKMatrix.CreateRotationDegrees(tilt, 87, 115));
            Felt.Shape(canvas, strip, Hue.Of("cream"), 2, 2.4f);
        }

        Felt.Line(canvas, Felt.Parse("M130 16h13l-13 15h13M154 5h18l-18 22h18"), Hue.Of("violet").Base, 4.5f);
    });

    /// <summary>Files of different heights on a board, from its left end to its right.</summary>
    public static void Files(SKCanvas canvas, SKRect at)
    {
        string[] colours = ["coral", "blue", "butter", "leaf", "lilac"];
        int file = 0;
        // A file is 18 wide and the next starts 19 further on. The test keeps more than 4 free at
        // the right end: a board 100 wide holds four files, at 6, 25, 44 and 63.
        for (float x = at.Left + 6; x + 22 < at.Right; x += 19, file++)
        {
            // Gives uneven heights without chance: the tops are lowered by 0, 5, 1, 6, 2, 7, 3, 8
            // and 4, then it starts again. The picture is the same at each repaint.
            float top = at.Top + (file * 5 % 9);
            Felt.Shape(canvas, Felt.Rect(x, top, 18, at.Bottom - top - 5, 3), Hue.Of(colours[file % colours.Length]), 2, 1.8f);
            Felt.Fill(canvas, Felt.Rect(x + 4.5f, top + 5, 9, 11, 2), SKColors.White);
        }

        // The board comes last and hides the lowest 2 units of the files, so they seem to stand
        // behind its edge.
        Felt.Shape(canvas, Felt.Rect(at.Left, at.Bottom - 7, at.Width, 7, 3), Hue.Of("honey"), 2, 1.8f);
    }

    /// <summary>A tiled roof with a chimney and a round window, which makes a house of the panel under it.</summary>
    public static void Roof(SKCanvas canvas, SKRect at, Hue hue)
    {
        // The ridge lies a fixed 34 below the upper edge and is 70 shorter at either end, so the
        // place must be wider than 140.
        float ridge = at.Top + 34;
        // Drawn before the roof, which covers the chimney's foot from the ridge down.
        Felt.Shape(canvas, Felt.Rect(at.Right - 150, at.Top + 6, 36, 50, 3), Hue.Of("stone"));
        Felt.Shape(canvas, Felt.Rect(at.Right - 156, at.Top + 2, 48, 12, 5), Hue.Of("stone"), 2);
        using SKPath roof = Felt.Softened(Felt.Parse(FormattableString.Invariant(
            $"M{at.Left - 4} {at.Bottom - 2}L{at.Left + 70} {ridge}H{at.Right - 70}L{at.Right + 4} {at.Bottom - 2}Z")), 12);
        Felt.Shape(canvas, roof, hue, 6);
        canvas.Save();
        canvas.ClipPath(roof, antialias: true);
        int row = 0;
        for (float y = ridge + 10; y < at.Bottom - 14; y += 19, row++)
        {
            // Every second row starts 15 further left, half a tile, so the joints are staggered.
            string start = FormattableString.Invariant($"M{at.Left - (row % 2 * 15)} {y}");
            // Eighteen tiles of 30 reach 540, or 525 in a shifted row. The clip cuts them to the
            // slope of the roof.
            string tiles = start + string.Concat(Enumerable.Repeat("q15 18 30 0", 18));
            Felt.Line(canvas, Felt.Parse(tiles), hue.Shadow, 2.6f);
        }

        canvas.Restore();
        // Drawn again without the clip, since the tile rows run over the first outline.
        Felt.Line(canvas, roof, hue.Line, 3);
        float middle = (ridge + at.Bottom) / 2;
        Felt.Shape(canvas, Felt.Oval(at.MidX, middle, 28, 28), Hue.Of("cream"), 3);
        Felt.Shape(canvas, Felt.Oval(at.MidX, middle, 20, 20), Hue.Of("butter"), 3, 2.4f);
        Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{at.MidX - 19} {middle}h38m-19 -19v38")), Hue.Of("brown").Base, 3);
    }

    /// <summary>
    /// The numbers belong to the square of 180, so this is called only from drawings that run
    /// inside Scaled.
    /// </summary>
    private static void Lawn(SKCanvas canvas) => Felt.Shape(canvas, Felt.Oval(90, 164, 84, 13), Hue.Of("leaf"), 3, 2.4f);

    private static void Scaled(SKCanvas canvas, SKRect at, float drawn, Action paint)
    {
        // The shorter side sets one factor for both directions, and the square is centred. In a
        // place of 360 by 200 the side is 200, the drawing starts 80 from the left, and a drawing
        // of 180 grows by 1.11.
        float side = Math.Min(at.Width, at.Height);
        using SKAutoCanvasRestore place = canvas.At(at.MidX - (side / 2), at.MidY - (side / 2));
        canvas.Scale(side / drawn);
        paint();
    }
}
