/*
 * Draws paper goods and a shelf onto the canvas it is given, placed by a rectangle in that
 * canvas's coordinates. The methods keep no state and don't call one another, so they can be used
 * singly and in whatever order the picture needs. Within a method the order of drawing is the
 * depth, from back to front. Rims, gaps and line widths are fixed numbers, so a very small
 * rectangle leaves no room for them.
 */
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>What makes a panel an address book, an air mail letter or a shelf in a workshop.</summary>
public static class Stationery
{
    /// <summary>The rings that hold a book's pages, down its left edge.</summary>
    public static void Binder(SKCanvas canvas, SKRect at)
    {
        for (float y = at.Top + 10; y < at.Bottom; y += 42)
        {
            Felt.Fill(canvas, Felt.Oval(at.Right - 5, y, 5, 6), Hue.Of("brown").Line);
            // The ring comes after the hole and ends at the hole's centre, Right - 5, so it seems
            // to go into the page.
            Felt.Shape(canvas, Felt.Rect(at.Left + 1, y - 5, at.Width - 6, 9, 4.5f), Hue.Of("stone"), 2, 1.8f);
        }
    }

    /// <summary>A sheet with the slanted red and blue marks of air mail all round it.</summary>
    public static void AirMail(SKCanvas canvas, SKRect at)
    {
        const float Rim = 13;
        Joinery.Frame(canvas, at, 24, Rim, Hue.Of("cream"));
        using SKPath outer = Felt.Rect(at.Left + 3, at.Top + 3, at.Width - 6, at.Height - 6, 22);
        using SKPath inner = Felt.Rect(at.Left + Rim - 1, at.Top + Rim - 1, at.Width - (2 * Rim) + 2, at.Height - (2 * Rim) + 2, 15);
        using SKPath border = Felt.Less(outer, inner);
        canvas.Save();
        // The clip keeps the white and the stripes to a band from 3 to 12 pixels inside the edge,
        // so the sheet within stays bare.
        canvas.ClipPath(border, antialias: true);
        canvas.DrawColor(Hue.Of("white").Base);
        int mark = 0;
        // A stripe moves left by the full height on its way down, so the starts must run past
        // Right by that height, or the lower right corner would stay white. Stripes 26 wide in
        // steps of 44 leave 18 of white between them.
        for (float x = at.Left; x < at.Right + at.Height; x += 44)
        {
            using SKPath stripe = Felt.Parse(FormattableString.Invariant($"M{x} {at.Top}h26l{-at.Height} {at.Height}h-26Z"));
            Felt.Fill(canvas, stripe, Hue.Of(mark++ % 2 == 0 ? "coral" : "blue").Base);
        }

        // The clip must end before the line is drawn, which covers the outer 3 pixels and so lies
        // outside the band.
        canvas.Restore();
        Felt.Line(canvas, Felt.Rect(at.Left + 1.5f, at.Top + 1.5f, at.Width - 3, at.Height - 3, 24), Felt.Warm, 3);
    }

    /// <summary>A postage stamp with its teeth.</summary>
    public static void Postage(SKCanvas canvas, SKRect at, Hue hue, string icon)
    {
        SKPath paper = Felt.Rect(at.Left, at.Top, at.Width, at.Height, 0);
        for (int i = 0; i <= 6; i++)
        {
            (float x, float y) = (at.Left + (at.Width * i / 6), at.Top + (at.Height * i / 6));
            foreach (SKPoint hole in (SKPoint[])[new(x, at.Top), new(x, at.Bottom), new(at.Left, y), new(at.Right, y)])
            {
                paper = Felt.Less(paper, Felt.Oval(hole.X, hole.Y, 2.8f, 2.8f));
            }
        }

        Felt.Fill(canvas, paper, SKColors.White);
        Felt.Line(canvas, paper, Hue.Of("cream").Line, 1.4f);
        Felt.Fill(canvas, Felt.Rect(at.Left + 7, at.Top + 7, at.Width - 14, at.Height - 14, 3), hue.Base);
        IconBook.Draw(canvas, icon, at.MidX, at.MidY, Math.Min(at.Width, at.Height) * 0.62f);
    }

    /// <summary>The ring and waves with which the post marks a letter.</summary>
    public static void Postmark(SKCanvas canvas, SKRect at)
    {
        SKColor ink = Hue.Of("blue").Shadow.WithAlpha(110);
        float radius = at.Height / 2;
        Felt.Line(canvas, Felt.Oval(at.Left + radius, at.MidY, radius, radius), ink, 2.4f);
        Felt.Line(canvas, Felt.Oval(at.Left + radius, at.MidY, radius - 5, radius - 5), ink, 1.2f);
        Felt.Fill(canvas, Felt.Heart(at.Left + radius, at.MidY, radius), ink);
        // The ring takes a square as high as the rectangle, and four waves share the rest after a
        // gap of 4. At 120 by 40 a wave is 19 long, and 44 + 4 * 19 ends at 120.
        float wave = (at.Width - at.Height - 4) / 4;
        for (int i = -1; i <= 1; i++)
        {
            string line = FormattableString.Invariant(
                $"M{at.Left + at.Height + 4} {at.MidY + (i * radius / 2)}q{wave / 2} -8 {wave} 0t{wave} 0t{wave} 0t{wave} 0");
            Felt.Line(canvas, Felt.Parse(line), ink, 2.2f);
        }
    }

    /// <summary>Lines to write on.</summary>
    public static void Lines(SKCanvas canvas, SKRect at, float pitch, float first)
    {
        // The pitch must be above zero, since it alone moves y on. With height 100, first 20 and
        // pitch 24 the lines lie at 44 and 68; 92 isn't below 100 - 8.
        for (float y = at.Top + first + pitch; y < at.Bottom - 8; y += pitch)
        {
            Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{at.Left + 8} {y}H{at.Right - 8}")),
                Hue.Of("sky").Base.WithAlpha(80), 1.2f);
        }
    }

    /// <summary>A wooden board on two brackets.</summary>
    public static void Shelf(SKCanvas canvas, SKRect at)
    {
        const float Board = 16;
        // 78 is 60 plus the bracket's width of 18, so both stand 60 from their end. The board is
        // drawn after them and hides their tops.
        foreach (float x in (float[])[at.Left + 60, at.Right - 78])
        {
            using SKPath bracket = Felt.Parse(FormattableString.Invariant($"M{x} {at.Top + 8}h18V{at.Bottom - 12}q-2 12 -18 12Z"));
            Felt.Shape(canvas, bracket, Hue.Of("brown"), 3, 2.4f);
        }

        Felt.Shape(canvas, Felt.Rect(at.Left, at.Top, at.Width, Board, 6), Hue.Of("honey"), 4, 2.4f);
    }
}
