using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>The shop window in which the limited set is on show.</summary>
public static class Boutique
{
    /// <summary>A lit case for one item.</summary>
    public static void Case(SKCanvas canvas, SKRect at)
    {
        using SKPath inside = Felt.Rect(at.Left + 9, at.Top + 6, at.Width - 18, at.Height - 12, 14);
        Felt.FillDown(canvas, inside, new SKColor(0xFFF4ECFD), new SKColor(0xFFCDB9EC));
        canvas.Save();
        canvas.ClipPath(inside, SKClipOperation.Intersect, true);
        Felt.Fill(canvas, Felt.Parse(FormattableString.Invariant(
            $"M{at.MidX - 22} {at.Top}h44L{at.Right} {at.Bottom}H{at.Left}Z")), new SKColor(0x58FFFBE6));
        canvas.Restore();
        Felt.Fill(canvas, Felt.Star(at.Left + 24, at.Top + 28, 8, 4, 0.35f), Hue.Of("butter").Shadow);
        Felt.Fill(canvas, Felt.Star(at.Right - 22, at.Top + 50, 5, 4, 0.35f), Hue.Of("butter").Shadow);
        Felt.Line(canvas, inside, Hue.Of("honey").Base, 3);
    }

    /// <summary>A cord between two brass posts.</summary>
    public static void Cord(SKCanvas canvas, SKRect at)
    {
        (float left, float right, float hook) = (at.Left + 14, at.Right - 14, at.Top + 20);
        using SKPath cord = Felt.Parse(FormattableString.Invariant($"M{left} {hook}Q{at.MidX} {at.Bottom + 6} {right} {hook}"));
        Felt.Shape(canvas, Felt.Thick(cord, 8), Hue.Of("coral"), 2, 2);
        foreach (float x in (float[])[left, right])
        {
            Felt.Shape(canvas, Felt.Oval(x, at.Bottom - 5, 14, 5), Hue.Of("honey"), 1.5f, 2);
            Felt.Shape(canvas, Felt.Rect(x - 4, at.Top + 10, 8, at.Height - 15, 3), Hue.Of("honey"), 2, 2);
            Felt.Shape(canvas, Felt.Oval(x, at.Top + 8, 8, 8), Hue.Of("butter"), 2, 2);
        }
    }
}
