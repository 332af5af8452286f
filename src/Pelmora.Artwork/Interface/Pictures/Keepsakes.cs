using Pelmora.Artwork.Kit;
using static System.FormattableString;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>What a player keeps and shows: the notebook of quests, stamped days, the locket of a card, the winners' stage.</summary>
public static class Keepsakes
{
    /// <summary>A ruled page on the edges of those below it.</summary>
    public static void Page(SKCanvas canvas, SKRect at)
    {
        Hue paper = Hue.Of("cream");
        foreach (float lower in (float[])[6, 3, 0])
        {
            using SKPath leaf = Felt.Rect(at.Left, at.Top + lower, at.Width, at.Height - 6, 14);
            Felt.Fill(canvas, leaf, lower > 0 ? paper.Shadow : new SKColor(0xFFFFFAEA));
            Felt.Line(canvas, leaf, paper.Line, 1.6f);
        }

        for (float y = at.Top + 40; y < at.Bottom - 20; y += 28)
        {
            Felt.Line(canvas, Felt.Parse(Invariant($"M{at.Left + 12} {y}H{at.Right - 12}")), Hue.Of("sky").Base.WithAlpha(70), 1.4f);
        }
    }

    /// <summary>A strip of sticky tape with torn ends.</summary>
    public static void Tape(SKCanvas canvas, SKRect at, Hue hue)
    {
        float tooth = at.Height / 6;
        string down = string.Concat(Enumerable.Repeat(Invariant($"l-5 {tooth}l5 {tooth}"), 3));
        string up = string.Concat(Enumerable.Repeat(Invariant($"l5 {-tooth}l-5 {-tooth}"), 3));
        using SKPath tape = Felt.Parse(Invariant($"M{at.Left} {at.Top}H{at.Right}{down}H{at.Left}{up}Z"));
        Felt.Fill(canvas, tape, hue.Light);
        Felt.Line(canvas, tape, hue.Base, 1.8f);
    }

    /// <summary>Three stitched squares with a pale star each, on which a quest's prizes are laid.</summary>
    public static void PrizePlaces(SKCanvas canvas, SKRect at)
    {
        SKColor thread = Hue.Of("blue").Light.WithAlpha(110);
        for (int i = 0; i < 3; i++)
        {
            float left = at.Left + (i * (at.Width - at.Height) / 2);
            Felt.Seam(canvas, Felt.Rect(left + 6, at.Top + 6, at.Height - 12, at.Height - 12, 16), thread);
            Felt.Fill(canvas, Felt.Softened(Felt.Star(left + (at.Height / 2), at.MidY + 2, 36), 5), thread.WithAlpha(50));
        }
    }

    public static void Pencil(SKCanvas canvas, SKRect at)
    {
        using SKAutoCanvasRestore place = canvas.At(at.MidX, at.MidY);
        canvas.RotateDegrees(-10);
        float half = at.Width / 2;
        Felt.Shape(canvas, Felt.Parse(Invariant($"M{20 - half} -7L{-half} 0L{20 - half} 7Z")), Hue.Of("skin"), 2, 2);
        Felt.Fill(canvas, Felt.Parse(Invariant($"M{8 - half} -3L{-half} 0L{8 - half} 3Z")), Hue.Of("ink").Base);
        Felt.Shape(canvas, Felt.Rect(half - 22, -7, 22, 14, 5), Hue.Of("rose"), 3, 2);
        Felt.Shape(canvas, Felt.Rect(20 - half, -7, at.Width - 36, 14, 1), Hue.Of("butter"), 4, 2);
    }

    /// <summary>What a rubber stamp leaves: rings and a tick in ink that lets the page show through.</summary>
    public static void InkMark(SKCanvas canvas, SKRect at)
    {
        SKColor ink = Hue.Of("leaf").Shadow;
        float radius = (at.Width / 2) - 3;
        using SKAutoCanvasRestore place = canvas.At(at.MidX, at.MidY);
        canvas.RotateDegrees(-14);
        Felt.Fill(canvas, Felt.Oval(0, 0, radius, radius), new SKColor(0xFFF2FBEF));
        Felt.Line(canvas, Felt.Oval(0, 0, radius, radius), ink, 4);
        Felt.Seam(canvas, Felt.Oval(0, 0, radius - 7, radius - 7), ink, 1.8f, 4, 3);
        Felt.Line(canvas, Felt.Parse("M-13 1l9 10l18 -21"), ink, 7);
    }

    /// <summary>The rubber stamp itself, standing on its pad.</summary>
    public static void RubberStamp(SKCanvas canvas, SKRect at)
    {
        (float x, float y) = (at.MidX, at.Bottom);
        Felt.Shape(canvas, Felt.Rect(x - 48, y - 24, 96, 22, 8), Hue.Of("stone"), 4, 2.4f);
        Felt.Shape(canvas, Felt.Rect(x - 41, y - 29, 82, 13, 6), Hue.Of("leaf"), 2, 2);
        Felt.Shape(canvas, Felt.Rect(x - 28, y - 38, 56, 12, 3), Hue.Of("coral"), 2, 2.2f);
        Felt.Shape(canvas, Felt.Parse(Invariant($"M{x - 14} {y - 52}q8 -12 5 -34h18q-3 22 5 34Z")), Hue.Of("brown"), 3, 2.4f);
        Felt.Shape(canvas, Felt.Rect(x - 33, y - 55, 66, 19, 6), Hue.Of("honey"), 4, 2.4f);
        Felt.Shape(canvas, Felt.Oval(x, y - 94, 19, 17), Hue.Of("honey"), 4, 2.4f);
    }

    /// <summary>The wire loops from which a wall calendar hangs.</summary>
    public static void Loops(SKCanvas canvas, SKRect at)
    {
        for (float x = at.Left + 8; x < at.Right; x += 38)
        {
            Felt.Fill(canvas, Felt.Oval(x, at.Bottom - 7, 7, 7), Hue.Of("brown").Line);
            Felt.Shape(canvas, Felt.Rect(x - 5, at.Top + 2, 10, at.Height - 8, 5), Hue.Of("stone"), 2, 1.8f);
        }
    }

    /// <summary>The place of the beloved: a stitched heart, which is empty until there is one.</summary>
    public static void Locket(SKCanvas canvas, SKRect at)
    {
        Hue rose = Hue.Of("rose");
        using SKPath glass = Felt.Rect(at.Left + 2, at.Top + 2, at.Width - 4, at.Height - 4, 22);
        Felt.FillDown(canvas, glass, SKColors.White, rose.Light);
        Felt.Fill(canvas, Felt.Heart(at.MidX, at.MidY - 6, at.Width * 0.76f), rose.Base.WithAlpha(90));
        Felt.Seam(canvas, Felt.Heart(at.MidX, at.MidY - 6, at.Width * 0.62f), SKColors.White, 2.4f);
        Felt.Line(canvas, glass, rose.Shadow, 3);
    }

    /// <summary>A photographer's backcloth with a rug to stand on.</summary>
    public static void Photo(SKCanvas canvas, SKRect at)
    {
        using SKPath print = Felt.Rect(at.Left, at.Top, at.Width, at.Height, 8);
        Felt.Shape(canvas, print, Hue.Of("white"), 2, 2);
        at.Inflate(-5, -5);
        canvas.Save();
        canvas.ClipRect(at);
        const float Floor = 104;
        Hue wood = Hue.Of("honey");
        float skirting = at.Bottom - Floor;
        Felt.FillDown(canvas, print, Hue.Of("sky").Base, Hue.Of("sky").Light);
        for (float x = at.MidX - 11 - (44 * 4); x < at.Right; x += 44)
        {
            Felt.Fill(canvas, Felt.Rect(x, at.Top, 22, at.Height, 0), SKColors.White.WithAlpha(50));
        }

        Felt.Fill(canvas, Felt.Oval(at.MidX, at.MidY - 20, at.Width * 0.42f, at.Width * 0.42f), SKColors.White.WithAlpha(100));
        Felt.Fill(canvas, Felt.Rect(at.Left, skirting, at.Width, Floor, 0), wood.Light);
        for (int i = 1; i < 4; i++)
        {
            // Boards look broader the nearer they lie.
            float y = skirting + (i * (16 + (4 * i)));
            Felt.Line(canvas, Felt.Parse(Invariant($"M{at.Left} {y}H{at.Right}")), wood.Shadow.WithAlpha(110), 1.6f);
        }

        Felt.Shape(canvas, Felt.Rect(at.Left - 6, skirting - 13, at.Width + 12, 14, 2), Hue.Of("white"), 2, 1.8f);
        IconBook.Draw(canvas, "vase-plant", at.Left + 36, skirting - 16, 74);
        Felt.Fill(canvas, Felt.Oval(at.MidX, at.Bottom - 56, at.Width * 0.37f, 26), wood.Line.WithAlpha(60));
        Felt.Shape(canvas, Felt.Oval(at.MidX, at.Bottom - 60, at.Width * 0.36f, 24), Hue.Of("coral"), 3, 2);
        Felt.Seam(canvas, Felt.Oval(at.MidX, at.Bottom - 61, (at.Width * 0.36f) - 10, 17), Hue.Of("coral").Light);
        canvas.Restore();
    }

    /// <summary>Three lit steps before a curtain: silver, gold and bronze from the left.</summary>
    public static void Podium(SKCanvas canvas, SKRect at)
    {
        const float Front = 88;
        Hue curtain = Hue.Of("violet");
        using SKPath hall = Felt.Rect(at.Left, at.Top, at.Width, at.Height, 12);
        canvas.Save();
        canvas.ClipPath(hall, antialias: true);
        Felt.FillDown(canvas, hall, curtain.Line, curtain.Base);
        for (float x = at.Left; x < at.Right; x += 34)
        {
            Felt.Fill(canvas, Felt.Rect(x, at.Top, 13, at.Height, 0), curtain.Line.WithAlpha(70));
        }

        foreach ((float x, string metal) in new[] { (at.MidX - 202, "stone"), (at.MidX, "butter"), (at.MidX + 202, "#D9884A") })
        {
            Hue hue = Hue.Of(metal);
            float top = at.Bottom - Front;
            using SKPath beam = Felt.Parse(Invariant($"M{x - 24} {at.Top}h48L{x + 88} {top}h-176Z"));
            Felt.FillDown(canvas, beam, hue.Light.WithAlpha(0), hue.Light.WithAlpha(150));
            Felt.Shape(canvas, Felt.Rect(x - 97, top, 194, Front + 10, 8), Hue.Of("night"), 4, 2.4f);
            Felt.Shape(canvas, Felt.Rect(x - 99, top - 11, 198, 15, 7), hue, 4, 2.4f);
            Felt.Shape(canvas, Felt.Parse(Invariant($"M{x - 88} {top + 50}l-5 28l9 -4l6 5l6 -5l9 4l-5 -28Z")), Hue.Of("coral"), 2, 2);
            Felt.Shape(canvas, Felt.Oval(x - 78, top + 52, 15, 15), hue, 3, 2.2f);
            Felt.Fill(canvas, Felt.Star(x - 78, top + 52, 9), hue.Line.WithAlpha(170));
        }

        canvas.Restore();
        Felt.Line(canvas, hall, curtain.Line, 2.4f);
    }
}
