/*
 * Draws the parts of a capsule machine, each by a method of its own that can be called alone and
 * places its part by the rectangle it is given. Body, the largest, builds up from the dome through
 * the casing to the outlet, and later shapes cover the edges of earlier ones. Parts are made with
 * Felt's shapes, while Sign takes its board from Joinery and its pictures from IconBook.
 */
using Pelmora.Artwork.Kit;
using SkiaSharp;

namespace Pelmora.Artwork.Interface;

/// <summary>The capsule machine: its body with a see-through dome, its back, the knob, the capsules.</summary>
public static class ToyMachine
{
    /// <summary>
    /// Heights are partly shares of the rectangle and partly fixed. The plate ends at h / 2 + 129
    /// and the outlet starts at h - 108, so below a height of 474 the two run into each other.
    /// </summary>
    public static void Body(SKCanvas canvas, SKRect at)
    {
        float w = at.Width;
        float h = at.Height;
        Hue coral = Hue.Of("coral");
        Hue cream = Hue.Of("cream");
        // The dome reaches from 0.09 to 0.56 of the height and the casing starts at 0.5, so the
        // casing, drawn later, hides the dome's lower rim.
        float dome = h * 0.47f;

        // The dome is only a gleam and a rim, so that the balls show through.
        using SKPath glass = Felt.Rect(at.Left + 16, at.Top + (h * 0.09f), w - 32, dome, 90);
        Felt.Fill(canvas, glass, new SKColor(0x28DDF3FD));
        Felt.Line(canvas, glass, Hue.Of("sky").Line.WithAlpha(190), 3);
        Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{at.Left + 42} {at.Top + (h * 0.34f)}V{at.Top + (h * 0.22f)}Q{at.Left + 44} {at.Top + (h * 0.15f)} {at.Left + 84} {at.Top + (h * 0.13f)}")), new SKColor(0xC0FFFFFF), 10);

        Felt.Shape(canvas, Felt.Rect(at.Left + 24, at.Top + 2, w - 48, h * 0.11f, 20), coral);
        Felt.Shape(canvas, Felt.Rect(at.Left + 2, at.Top + (h * 0.5f), w - 4, (h * 0.5f) - 2, 26), coral, 6);
        // Covers the joint at half height, from 8 above it to 18 below; the seam that follows
        // starts at 27 below to stay clear of it.
        Felt.Shape(canvas, Felt.Rect(at.Left + 10, at.Top + (h * 0.5f) - 8, w - 20, 26, 12), Hue.Of("butter"));
        Felt.Seam(canvas, Felt.Rect(at.Left + 13, at.Top + (h * 0.5f) + 27, w - 26, (h * 0.5f) - 42, 18), coral.Light);

        // Plate around the knob, and the outlet below it.
        Felt.Shape(canvas, Felt.Oval(at.MidX + 3, at.Top + (h / 2) + 67, 62, 62), cream);
        using SKPath outlet = Felt.Rect(at.MidX - 58, at.Bottom - 108, 116, 78, 30);
        // Negative offsets put the dark edge at the top and left, the reverse of Felt.Shape, so
        // the outlet looks hollow and not raised.
        Felt.Body(canvas, outlet, new SKColor(0xFF5E3716), new SKColor(0xFF3C210D), -3, -5);
        // The wide line has to come first: the thin one runs along the middle of it and leaves
        // 3.25 of cream on either side.
        Felt.Line(canvas, outlet, cream.Base, 9);
        Felt.Line(canvas, outlet, coral.Line, 2.5f);
    }

    public static void Back(SKCanvas canvas, SKRect at)
    {
        using SKPath back = Felt.Rect(at.Left + 2, at.Top + 2, at.Width - 4, at.Height - 4, 80);
        Felt.Fill(canvas, back, new SKColor(0x30BFE3F2));
    }

    /// <summary>
    /// Only the middle of the rectangle is used. The size is fixed, and with its outline the knob
    /// needs 85 each way.
    /// </summary>
    public static void Knob(SKCanvas canvas, SKRect at)
    {
        Felt.Shape(canvas, Felt.Oval(at.MidX, at.MidY, 41, 41), Hue.Of("butter"));
        Felt.Shape(canvas, Felt.Rect(at.MidX - 11, at.MidY - 36, 22, 72, 11), Hue.Of("coral"), 3, 2.6f);
    }

    public static void Capsule(SKCanvas canvas, SKRect at, Hue hue)
    {
        // The 2 left free hold the outer half of the 3 wide outline. A square of 60 gives a radius
        // of 28.
        float r = (Math.Min(at.Width, at.Height) / 2) - 2;
        using SKPath ball = Felt.Oval(at.MidX, at.MidY, r, r);
        Felt.Shape(canvas, ball, Hue.Of("cream"), 4);
        canvas.Save();
        // The ball is already there in cream; only its upper half is painted over in the hue. The
        // cut lies at MidY, the ball's own middle.
        canvas.ClipRect(SKRect.Create(at.Left, at.Top, at.Width, at.Height / 2));
        Felt.Shape(canvas, ball, hue, 4);
        // The clip must end here, or the lower half of the dividing line and of the outline would
        // be cut away.
        canvas.Restore();
        Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{at.MidX - r} {at.MidY}H{at.MidX + r}")), hue.Line, 3);
        Felt.Line(canvas, ball, hue.Line, 3);
        Felt.Fill(canvas, Felt.Oval(at.MidX - (r * 0.4f), at.MidY - (r * 0.45f), r * 0.2f, r * 0.13f), new SKColor(0xC8FFFFFF));
    }

    /// <summary>
    /// The icon's name also picks the colour of the frame: blue for "diamond", honey for any other.
    /// </summary>
    public static void Sign(SKCanvas canvas, SKRect at, string icon)
    {
        Joinery.Frame(canvas, at, 22, 10, Hue.Of(icon == "diamond" ? "blue" : "honey"));
        IconBook.Draw(canvas, icon, at.Left + (at.Width * 0.28f), at.MidY, at.Height * 0.5f);
        IconBook.Draw(canvas, "gift", at.Left + (at.Width * 0.68f), at.MidY, at.Height * 0.62f);
    }
}
