using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>The capsule machine: its body with a see-through dome, its back, the knob, the capsules.</summary>
public static class ToyMachine
{
    /// <summary>332 x 570. The window and the outlet are holes: the capsules lie behind the body.</summary>
    public static void Body(SKCanvas canvas, SKRect at)
    {
        (Hue coral, Hue butter, Hue cream) = (Hue.Of("coral"), Hue.Of("butter"), Hue.Of("cream"));
        using SKAutoCanvasRestore place = canvas.At(at.Left, at.Top);
        using SKPath window = Felt.Rect(22, 72, 288, 206, 22);
        using SKPath outlet = Felt.Rect(36, 420, 102, 94, 34);
        Felt.Fill(canvas, window, new SKColor(0x20DDF3FD));
        Felt.Line(canvas, Felt.Parse("M40 210V150M40 226v4"), new SKColor(0xB0FFFFFF), 7);
        Felt.Shape(canvas, Felt.Less(Felt.Less(Felt.Rect(6, 40, 320, 504, 26), window), outlet), coral, 5);
        Felt.Shape(canvas, Felt.Thick(window, 7), butter, 1.5f, 2);
        Felt.Shape(canvas, Felt.Thick(outlet, 9), butter, 2, 2.2f);
        Felt.Seam(canvas, Felt.Rect(19, 296, 294, 234, 16), coral.Light);
        Felt.Shape(canvas, Felt.Rect(2, 532, 328, 36, 14), Hue.Of("wine"));

        // The crown: lamps, and the dark plate that the price is written on.
        Felt.Shape(canvas, Felt.Rect(2, 8, 328, 62, 20), butter);
        Joinery.Field(canvas, SKRect.Create(196, 17, 126, 44), new SKColor(0xFF5E3716), new SKColor(0xFF3C210D), butter.Line, 16);
        string[] lamps = ["coral", "mint", "sky", "lilac", "rose"];
        for (int lamp = 0; lamp < lamps.Length; lamp++)
        {
            Felt.Shape(canvas, Felt.Softened(Felt.Star(32 + (35 * lamp), 39, 17, 5, 0.56f), 3), Hue.Of(lamps[lamp]), 2, 2.2f);
        }

        // The knob's plate, the slot for the coin, and a print.
        Felt.Shape(canvas, Felt.Softened(Felt.Star(169, 352, 62, 16, 0.88f), 4), cream);
        Felt.Shape(canvas, Felt.Rect(252, 318, 42, 68, 12), Hue.Of("stone"), 3, 2.4f);
        Felt.Fill(canvas, Felt.Rect(269, 331, 8, 42, 4), Hue.Of("ink").Line);
        Felt.Line(canvas, Felt.Parse("M84 378Q66 352 84 326M70 328L85 324L88 339"), cream.Base, 5);
        ShopFittings.Row(canvas, SKRect.Create(162, 430, 140, 76), ["gift", "star"]);
    }

    /// <summary>Over the capsules in the window it is a breath of glass; behind the outlet it is the dark inside.</summary>
    public static void Back(SKCanvas canvas, SKRect at)
    {
        Felt.Fill(canvas, Felt.Rect(at.Left, at.Top, at.Width, at.Height / 2, 10), new SKColor(0x28BFE3F2));
        Felt.FillDown(canvas, Felt.Rect(at.Left, at.MidY, at.Width, at.Height / 2, 10), new SKColor(0xFF1E1008), new SKColor(0xFF5E3716));
    }

    /// <summary>The light on the knob, which doesn't turn with it.</summary>
    public static void Gloss(SKCanvas canvas, SKRect at) =>
        Felt.Line(canvas, Felt.Moved(Felt.Parse("M-32 -10Q-29 -24 -17 -30"), at.MidX, at.MidY), new SKColor(0xC0FFFFFF), 4);

    /// <summary>The shop that the machine stands in: striped wall, chequered floor, and shelves of toys on both sides.</summary>
    public static void Shop(SKCanvas canvas, SKRect at)
    {
        const float Tile = 44;
        using SKAutoCanvasRestore inside = canvas.Inside(Felt.Rect(at.Left, at.Top, at.Width, at.Height, 12));
        canvas.DrawColor(new SKColor(0xFFE4F3FB));
        float floor = at.Bottom - (2.5f * Tile);
        for (int column = 0; column * Tile < at.Width; column++)
        {
            float x = at.Left + (column * Tile);
            Felt.Fill(canvas, Felt.Rect(x, at.Top, Tile / 2, at.Height, 0), new SKColor(0xFFD3EAF7));
            for (int row = 0; row < 4; row++)
            {
                Felt.Fill(canvas, Felt.Rect(x, floor + (row * 28), Tile, 28, 0),
                    new SKColor((column + row) % 2 == 0 ? 0xFFFFF4DC : 0xFFF7C9D4));
            }
        }

        Felt.Shape(canvas, Felt.Rect(at.Left - 9, floor - 14, at.Width + 18, 16, 0), Hue.Of("cream"), 2, 2);
        Felt.Fill(canvas, Felt.Oval(at.MidX, at.Bottom - 50, 200, 24), new SKColor(0x307A4A21));

        // Toys would look like prizes.
        string[] hues = ["sky", "coral", "mint", "lilac", "butter"];
        for (int shelf = 0; shelf < 6; shelf++)
        {
            (float x, float y) = (shelf % 2 == 0 ? at.Left + 16 : at.Right - 186, at.Top + 190 + (shelf / 2 * 128));
            float left = x + 12;
            for (int i = 0; i < 3; i++)
            {
                float size = (i + shelf) % 3 == 0 ? 56 : 44;
                Capsule(canvas, SKRect.Create(left, y - size + 2, size, size), Hue.Of(hues[((2 * shelf) + i) % hues.Length]));
                left += size + 1;
            }

            Felt.Shape(canvas, Felt.Rect(x, y, 170, 15, 6), Hue.Of("honey"), 3, 2.4f);
        }
    }

    public static void Knob(SKCanvas canvas, SKRect at)
    {
        Felt.Shape(canvas, Felt.Oval(at.MidX, at.MidY, 41, 41), Hue.Of("butter"));
        Felt.Shape(canvas, Felt.Rect(at.MidX - 11, at.MidY - 36, 22, 72, 11), Hue.Of("coral"), 3, 2.6f);
    }

    public static void Capsule(SKCanvas canvas, SKRect at, Hue hue)
    {
        float r = (Math.Min(at.Width, at.Height) / 2) - 2;
        using SKPath ball = Felt.Oval(at.MidX, at.MidY, r, r);
        Felt.Shape(canvas, ball, Hue.Of("cream"), 4);
        canvas.Save();
        canvas.ClipRect(SKRect.Create(at.Left, at.Top, at.Width, at.Height / 2));
        Felt.Shape(canvas, ball, hue, 4);
        canvas.Restore();
        Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{at.MidX - r} {at.MidY}H{at.MidX + r}")), hue.Line, 3);
        Felt.Line(canvas, ball, hue.Line, 3);
        Felt.Fill(canvas, Felt.Oval(at.MidX - (r * 0.4f), at.MidY - (r * 0.45f), r * 0.2f, r * 0.13f), new SKColor(0xC8FFFFFF));
    }

    /// <summary>What tells one machine from another: a valance over the glass, and a badge with two small signs beside it.</summary>
    public static void Sign(SKCanvas canvas, SKRect at, Hue hue, string[] icons)
    {
        const int Scallops = 7;
        float wide = (at.Width - 4) / Scallops;
        for (int scallop = 0; scallop < Scallops; scallop++)
        {
            using SKPath flap =
                Felt.Parse(FormattableString.Invariant(
                    $"M{at.Left + 2 + (scallop * wide)} {at.Top + 2}h{wide}v22a{wide / 2} 18 0 0 1 {-wide} 0z"));
            Felt.Shape(canvas, flap, scallop % 2 == 0 ? hue : Hue.Of("white"), 2, 2);
        }

        Sketchbook.Icon(canvas, icons[1], at.MidX - 88, at.Top + 46, 54, -12);
        Sketchbook.Icon(canvas, icons[2], at.MidX + 88, at.Top + 46, 54, 12);
        Felt.Shape(canvas, Felt.Softened(Felt.Star(at.MidX, at.Top + 58, 56, 14, 0.86f), 4), hue, 3);
        Felt.Shape(canvas, Felt.Oval(at.MidX, at.Top + 58, 41, 41), Hue.Of("cream"), 2, 2);
        Sketchbook.Icon(canvas, icons[0], at.MidX, at.Top + 58, 62);
    }
}
