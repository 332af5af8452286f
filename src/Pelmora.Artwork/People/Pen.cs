using Pelmora.Artwork.Kit;
using SkiaSharp;

namespace Pelmora.Artwork.People;

/// <summary>The hand in which people, pets and their clothes are drawn.</summary>
public static class Pen
{
    public const int CanvasWidth = 672;
    public const int CanvasHeight = 700;

    public const float Outline = 3;

    public static void Fill(this SKCanvas canvas, SKPath path, SKColor colour) => Felt.Fill(canvas, path, colour);

    public static void Stroke(this SKCanvas canvas, SKPath path, SKColor colour, float width = Outline) =>
        Felt.Line(canvas, path, colour, width);

    public static void Within(this SKCanvas canvas, SKPath clip, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(clip, antialias: true);
        draw();
        canvas.Restore();
    }

    /// <summary>What keeps a figure from floating: a pale oval with a darker core.</summary>
    public static void GroundShadow(this SKCanvas canvas, float x, float y, float rx, float ry)
    {
        var dusk = new SKColor(0x2E, 0x22, 0x38, 27);
        canvas.Fill(Curve.Oval(x, y, rx, ry), dusk);
        canvas.Fill(Curve.Oval(x, y, rx * 0.82f, ry * 0.76f), dusk);
    }

    /// <summary>A part lit from the upper left, its shadow lying to the right of an edge that runs through the whole limb.</summary>
    public static void Shaded(this SKCanvas canvas, SKPath shape, Ramp ramp, SKPath shadow, Action? detail = null, params SKPath[] lines)
    {
        canvas.Fill(shape, ramp.Base);
        canvas.Within(shape, () =>
        {
            canvas.Fill(shadow, ramp.Shadow);
            detail?.Invoke();
        });
        foreach (SKPath line in lines.Length > 0 ? lines : [shape])
        {
            canvas.Stroke(line, ramp.Line);
        }
    }

    /// <summary>A free shape: shadow tone all over, then the base tone again, moved towards the light.</summary>
    public static void Rounded(
        this SKCanvas canvas, SKPath shape, Ramp ramp, Action? detail = null, float dx = -6, float dy = -5, float line = Outline)
    {
        canvas.Fill(shape, ramp.Shadow);
        canvas.Within(shape, () =>
        {
            canvas.Save();
            canvas.Translate(dx, dy);
            canvas.Fill(shape, ramp.Base);
            canvas.Restore();
            detail?.Invoke();
        });
        if (line > 0)
        {
            canvas.Stroke(shape, ramp.Line, line);
        }
    }
}
