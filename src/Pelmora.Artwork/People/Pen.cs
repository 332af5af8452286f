using Pelmora.Artwork.Kit;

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

    /// <summary>A cord, a twig, a rim: a line with an outline, which both widths tell across the whole.</summary>
    public static void Cord(this SKCanvas canvas, SKPath path, Ramp ramp, float outline, float width) =>
        canvas.Cord(path, ramp.Line, outline, ramp.Base, width);

    public static void Cord(this SKCanvas canvas, SKPath path, SKColor line, float outline, SKColor colour, float width)
    {
        canvas.Stroke(path, line, outline);
        canvas.Stroke(path, colour, width);
    }

    public static void Within(this SKCanvas canvas, SKPath clip, Action draw)
    {
        using SKAutoCanvasRestore inside = canvas.Inside(clip);
        draw();
    }

    /// <summary>What keeps a figure from floating. Figures are mirrored, so it lies evenly to both sides.</summary>
    public static void GroundShadow(this SKCanvas canvas, float x, float y, float rx, float ry)
    {
        using SKPaint paint = Felt.Pen(new SKColor(0x1E, 0x12, 0x30, 105), 0);
        using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        paint.MaskFilter = soft;
        canvas.DrawOval(x, y, rx, ry, paint);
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

    /// <summary>A small flower: five round petals, so far from its middle, and a heart.</summary>
    public static void Flower(
        this SKCanvas canvas, float x, float y, Ramp petals, float away, float size, float heart, SKColor? middle = null, float line = 1.8f) =>
        Flower(canvas, x, y, away, size, heart, middle, petal => canvas.Rounded(petal, petals, null, -1, -1, line));

    /// <summary>The same without shadows and outlines, as it is printed on cloth.</summary>
    public static void Flower(
        this SKCanvas canvas, float x, float y, SKColor petals, float away, float size, float heart, SKColor? middle = null) =>
        Flower(canvas, x, y, away, size, heart, middle, petal => canvas.Fill(petal, petals));

    private static void Flower(
        SKCanvas canvas, float x, float y, float away, float size, float heart, SKColor? middle, Action<SKPath> draw)
    {
        for (int petal = 0; petal < 5; petal++)
        {
            float a = petal * 1.2566f;
            draw(Curve.Circle(x + (away * MathF.Sin(a)), y - (away * MathF.Cos(a)), size));
        }

        canvas.Fill(Curve.Circle(x, y, heart), middle ?? Ramp.Rgb(0xF7C84E));
    }
}
