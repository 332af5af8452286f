using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>Pictures for the windows in which players open a place of their own, or stand before somebody else's.</summary>
internal static class Invitations
{
    /// <summary>A house on its lawn, ready for guests.</summary>
    public static void GardenParty(SKCanvas canvas, SKRect at)
    {
        using SKPath frame = Felt.Rect(at.Left, at.Top, at.Width, at.Height, 14);
        canvas.Save();
        canvas.ClipPath(frame, antialias: true);
        Felt.FillDown(canvas, frame, Hue.Of("sky").Base, Hue.Of("cream").Base);
        canvas.Translate(at.MidX, at.Bottom);
        Travel.Cloud(canvas, SKRect.Create(-150, -118, 70, 34));
        Travel.Cloud(canvas, SKRect.Create(84, -124, 60, 30));
        Felt.Shape(canvas, Felt.Oval(-120, -8, 140, 52), Hue.Of("mint"), 3, 2);
        Felt.Shape(canvas, Felt.Oval(130, -8, 130, 58), Hue.Of("mint"), 3, 2);
        Felt.Shape(canvas, Felt.Oval(0, 10, 240, 52), Hue.Of("leaf"), 3, 2);
        Felt.Shape(canvas, Felt.Parse("M-11 -34H11L30 6H-30Z"), Hue.Of("cream"), 2, 2);
        Fence(canvas, from: -166, to: -62, ground: -20, height: 26);
        Fence(canvas, from: 62, to: 166, ground: -20, height: 26);
        IconBook.Draw(canvas, "home", 0, -76, 108);
        Balloons(canvas, -88, -40, "coral", "butter", "lilac");
        Balloons(canvas, 88, -40, "rose", "blue", "honey");
        IconBook.Draw(canvas, "gift", 48, -24, 32);
        IconBook.Draw(canvas, "flower", -48, -22, 30);
        canvas.Restore();
        Trimmings.Garland(canvas, SKRect.Create(at.Left + 4, at.Top + 2, at.Width - 8, 30));
        Felt.Line(canvas, frame, Hue.Of("cream").Base, 3);
    }

    /// <summary>A garden gate between two bushes, with a padlock on it.</summary>
    public static void Gate(SKCanvas canvas, SKRect at)
    {
        using SKAutoCanvasRestore place = canvas.At(at.MidX, at.Bottom);
        foreach (int side in (int[])[-1, 1])
        {
            Felt.Shape(canvas, Felt.Oval(side * ((at.Width / 2) - 22), -20, 17, 17), Hue.Of("leaf"), 3, 2);
            Felt.Shape(canvas, Felt.Oval(side * ((at.Width / 2) - 13), -12, 11, 10), Hue.Of("mint"), 2, 2);
        }

        Fence(canvas, from: 35 - (at.Width / 2), to: (at.Width / 2) - 34, ground: -2, height: at.Height - 12);
        IconBook.Draw(canvas, "lock", 0, -at.Height / 2, at.Height - 6);
    }

    private static void Fence(SKCanvas canvas, float from, float to, float ground, float height)
    {
        foreach (float part in (float[])[0.3f, 0.7f])
        {
            Felt.Shape(canvas, Felt.Rect(from, ground - (height * part), to - from, 5, 2), Hue.Of("honey"), 1, 1.5f);
        }

        for (float x = from; x <= to; x += 15)
        {
            Felt.Shape(canvas, Felt.Rect(x - 5, ground - height, 10, height, 5), Hue.Of("cream") with { Line = Hue.Of("honey").Line }, 2, 2);
        }
    }

    private static void Balloons(SKCanvas canvas, float x, float y, params string[] hues)
    {
        foreach ((int i, string hue) in hues.Index())
        {
            (float aside, float up) = ((i - 1) * 21, i == 1 ? 62 : 48);
            using SKPaint pen = Felt.Pen(Felt.Warm, 1.2f);
            canvas.DrawLine(x, y, x + aside, y - up, pen);
            Felt.Shape(canvas, Felt.Oval(x + aside, y - up, 12, 15), Hue.Of(hue), 3, 2);
        }
    }
}
