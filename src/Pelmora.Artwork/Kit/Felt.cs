/*
 * Makes paths and paints them in one common style. Rect, Oval, Star and Heart write or reuse SVG
 * path data and go through Parse, while Changed, Less, Thick and Inner derive new paths from given
 * ones. Shape is the main way to paint: Body lays the colour and its dark edge, Shine adds the
 * light, and Line draws the outline on top. The class keeps no state besides a constant colour.
 * The painting methods leave the path they are given undisposed, so it stays with the caller.
 */
using System.Globalization;

namespace Pelmora.Artwork.Kit;

/// <summary>
/// The hand that draws everything sewn and wooden: a base colour, one shadow to the lower right, one small light at the
/// upper left, and an outline in a dark tone of the same colour. y points down.
/// </summary>
public static class Felt
{
    public static readonly SKColor Warm = new(0xFF7A4A21);

    /// <summary>
    /// Skia answers unreadable data with null, which becomes a FormatException here. Numbers put
    /// into the data need the invariant culture, as a decimal comma would be read as a separator.
    /// </summary>
    public static SKPath Parse(string data) =>
        SKPath.ParseSvgPathData(data) ?? throw new FormatException($"not a path: '{data}'");

    public static SKPath Rect(float x, float y, float w, float h, float radius)
    {
        // The radius is held to half the shorter side, so the straight edges can't become
        // negative: 30 by 10 with a radius of 20 gets 5 and has fully round ends.
        float r = Math.Max(0, Math.Min(radius, Math.Min(w, h) / 2));
        return Parse(string.Create(
            CultureInfo.InvariantCulture,
            $"M{x + r} {y}h{w - (2 * r)}a{r} {r} 0 0 1 {r} {r}v{h - (2 * r)}a{r} {r} 0 0 1 {-r} {r}"
            + $"h{(2 * r) - w}a{r} {r} 0 0 1 {-r} {-r}v{(2 * r) - h}a{r} {r} 0 0 1 {r} {-r}z"));
    }

    /// <summary>
    /// Two half arcs, over the top and back underneath, because an SVG arc that ends where it
    /// starts draws nothing.
    /// </summary>
    public static SKPath Oval(float x, float y, float radiusX, float radiusY) => Parse(string.Create(
        CultureInfo.InvariantCulture,
        $"M{x - radiusX} {y}a{radiusX} {radiusY} 0 0 1 {2 * radiusX} 0a{radiusX} {radiusY} 0 0 1 {-2 * radiusX} 0z"));

    /// <summary>A star, or with <paramref name="inner"/> near 1 the edge of a seal.</summary>
    public static SKPath Star(float x, float y, float radius, int points = 5, float inner = 0.5f)
    {
        var text = new System.Text.StringBuilder();
        // Even steps are tips and odd ones notches, beginning straight above the middle. With five
        // points a step is 36 degrees, so for a radius of 10 the first notch lies 2.94 to the
        // right and 4.05 up.
        for (int i = 0; i < 2 * points; i++)
        {
            float r = i % 2 == 0 ? radius : radius * inner;
            (float sin, float cos) = MathF.SinCos(MathF.PI * i / points);
            text.Append(CultureInfo.InvariantCulture, $"{(i == 0 ? 'M' : 'L')}{x + (r * sin):0.##} {y - (r * cos):0.##}");
        }

        return Parse(text.Append('Z').ToString());
    }

    public static SKPath Heart(float x, float y, float size)
    {
        SKPath heart =
            Parse("M0 .46C-.12 .36 -.5 .1 -.5 -.17C-.5 -.36 -.37 -.46 -.25 -.46C-.13 -.46 -.04 -.38 0 -.28"
            + "C.04 -.38 .13 -.46 .25 -.46C.37 -.46 .5 -.36 .5 -.17C.5 .1 .12 .36 0 .46Z");
        // The heart above is drawn about 0,0 and is 1 wide and 0.92 high, so size is its width and
        // x, y its middle.
        return Changed(heart, SKMatrix.CreateScaleTranslation(size, size, x, y));
    }

    /// <summary>
    /// Leaves the given path as it was and returns a new one, which the caller owns.
    /// </summary>
    public static SKPath Changed(SKPath path, SKMatrix matrix)
    {
        var changed = new SKPath();
        path.Transform(matrix, changed);
        return changed;
    }

    public static SKPath Moved(SKPath path, float x, float y) => Changed(path, SKMatrix.CreateTranslation(x, y));

    /// <summary>
    /// Gives an empty path if Skia can't work out the difference, so callers need no check for
    /// null.
    /// </summary>
    public static SKPath Less(SKPath path, SKPath other) => path.Op(other, SKPathOp.Difference) ?? new SKPath();

    /// <summary>The path with its sharp corners rounded.</summary>
    public static SKPath Softened(SKPath path, float radius)
    {
        using var paint = new SKPaint { PathEffect = SKPathEffect.CreateCorner(radius) };
        // May hand back the given path itself, so the two can be one object when they are
        // disposed.
        return paint.GetFillPath(path) ?? path;
    }

    /// <summary>A line as a shape of its own, with round ends.</summary>
    public static SKPath Thick(SKPath path, float width)
    {
        using SKPaint pen = Pen(SKColors.Black, width);
        // Simplify then merges the places where the stroke crosses itself; otherwise an outline
        // drawn round the result would also show the lines inside.
        SKPath outline = pen.GetFillPath(path) ?? new SKPath();
        return outline.Simplify() ?? outline;
    }

    /// <summary>
    /// A width of 0 makes a paint that fills, which Fill relies on. The caller disposes of it.
    /// </summary>
    public static SKPaint Pen(SKColor colour, float width) => new()
    {
        Color = colour,
        StrokeWidth = width,
        IsStroke = width > 0,
        IsAntialias = true,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    public static void Fill(SKCanvas canvas, SKPath path, SKColor colour)
    {
        using SKPaint paint = Pen(colour, 0);
        canvas.DrawPath(path, paint);
    }

    public static void Line(SKCanvas canvas, SKPath path, SKColor colour, float width)
    {
        using SKPaint paint = Pen(colour, width);
        canvas.DrawPath(path, paint);
    }

    public static void FillDown(SKCanvas canvas, SKPath path, SKColor top, SKColor bottom)
    {
        // The gradient spans the path's own bounds, so the two colours fall on its upper and lower
        // edges wherever it lies. The white only gives full opacity, as the shader supplies the
        // colour.
        SKRect bounds = path.Bounds;
        using SKPaint paint = Pen(SKColors.White, 0);
        using SKShader shader = SKShader.CreateLinearGradient(
            new SKPoint(0, bounds.Top), new SKPoint(0, bounds.Bottom), [top, bottom], null, SKShaderTileMode.Clamp);
        paint.Shader = shader;
        canvas.DrawPath(path, paint);
    }

    /// <summary>A seam: the stitches are stretched a little, so that a whole number fits.</summary>
    public static void Seam(SKCanvas canvas, SKPath path, SKColor colour, float width = 2, float stitch = 7, float gap = 6)
    {
        using var measure = new SKPathMeasure(path);
        // A length of 100 with 7 + 6 holds 7.7 stitches, rounded to 8, so the factor is 100 / 8 /
        // 13 = 0.96 and the pattern closes without a cut stitch. At least one is assumed, which
        // avoids dividing by zero on a very short path. The length is that of the path's first
        // contour.
        float stretch = measure.Length / Math.Max(1, MathF.Round(measure.Length / (stitch + gap))) / (stitch + gap);
        using SKPaint pen = Pen(colour, width);
        using SKPathEffect dashes = SKPathEffect.CreateDash([stitch * stretch, gap * stretch], 0);
        pen.PathEffect = dashes;
        canvas.DrawPath(path, pen);
    }

    /// <summary>One part of a drawing. Use it for everything new, part by part.</summary>
    public static void Shape(SKCanvas canvas, SKPath path, Hue hue, float shadow = 4, float line = 3)
    {
        // The dark edge is a little narrower at the side than below: a shadow of 4 gives 3.2 and
        // 4.
        Body(canvas, path, hue.Base, hue.Shadow, 0.8f * shadow, shadow);
        if (hue.Light != hue.Base)
        {
            // The outline covers half its width inside the edge, so the light sits 1.3 further in:
            // 2.8 deep for a line of 3.
            Shine(canvas, path, hue.Light, (line / 2) + 1.3f, 1.7f);
        }

        // Without this check a line of 0 would reach Pen as a fill and cover the whole shape in
        // the outline's colour.
        if (line > 0)
        {
            Line(canvas, path, hue.Line, line);
        }
    }

    /// <summary>Fills a path and darkens the edge that lies away from the light.</summary>
    public static void Body(SKCanvas canvas, SKPath path, SKColor body, SKColor shadow, float right, float down)
    {
        // The whole path is laid in the shadow first. The body colour then goes on shifted up and
        // to the left, kept inside the path, and what it leaves bare is the dark strip. Negative
        // offsets move the strip to the opposite side.
        Fill(canvas, path, shadow);
        using SKAutoCanvasRestore inside = canvas.Inside(path);
        using SKPath lit = Moved(path, -right, -down);
        Fill(canvas, lit, body);
    }

    /// <summary>The small light inside the upper left edge.</summary>
    private static void Shine(SKCanvas canvas, SKPath path, SKColor colour, float depth, float width)
    {
        SKRect b = path.Bounds;
        // Small shapes get no light: with a line of 3 the shorter side must be at least 11.2.
        if (Math.Min(b.Width, b.Height) < 4 * depth)
        {
            return;
        }

        using SKPath inner = Inner(path, depth);
        using SKPath edge = Less(inner, Moved(inner, width, width));
        canvas.Save();
        // Taking away the shifted copy leaves slivers along the edges that face up or left. This
        // oval keeps those within about the first 60 percent of the width and height, so the light
        // doesn't run along the whole edge.
        canvas.ClipPath(Oval(b.Left + (0.18f * b.Width), b.Top + (0.18f * b.Height), 0.42f * b.Width, 0.42f * b.Height),
            SKClipOperation.Intersect, true);
        Fill(canvas, edge, colour);
        canvas.Restore();
    }

    /// <summary>
    /// The pen is twice the depth because a stroke lies half outside the path. Cutting it away
    /// shrinks the path by the depth on all sides, and a part thinner than twice the depth
    /// disappears.
    /// </summary>
    public static SKPath Inner(SKPath path, float depth)
    {
        using SKPaint pen = Pen(SKColors.Black, 2 * depth);
        using SKPath edge = pen.GetFillPath(path) ?? new SKPath();
        return Less(path, edge);
    }
}
