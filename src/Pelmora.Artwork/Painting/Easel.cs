namespace Pelmora.Artwork.Painting;

/// <summary>A canvas with the few strokes that all pictures of the home are made of.</summary>
internal sealed class Easel(SKCanvas canvas) : IDisposable
{
    private readonly SKPaint fill = new() { IsAntialias = true };
    private readonly SKPaint pen = new()
    {
        IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
    };

    private readonly SKPathBuilder builder = new();

    private Tint? light;

    public SKCanvas Canvas => canvas;

    /// <summary>Whether things are being painted in a light other than the day's: windows and lamps shine then.</summary>
    public bool AfterDark => light != null;

    /// <summary>Whether anything between these edges could show. Large pictures are drawn in pieces.</summary>
    public bool Sees(double left, double top, double right, double bottom) =>
        !canvas.QuickReject(new SKRect((float)left, (float)top, (float)right, (float)bottom));

    public void Fill(Shape shape, Tint colour, double alpha = 1)
    {
        fill.Color = colour.WithAlpha(alpha);
        using SKPath path = Path(shape);
        canvas.DrawPath(path, fill);
    }

    public void Fill(Shape shape, Fade fade, double alpha = 1)
    {
        using SKShader shader = fade.ToShader();
        fill.Color = new Tint(SKColors.Black).WithAlpha(alpha);
        fill.Shader = shader;
        using SKPath path = Path(shape);
        canvas.DrawPath(path, fill);
        fill.Shader = null;
    }

    public void Stroke(Shape shape, Tint colour, double width, double alpha = 1)
    {
        pen.Color = colour.WithAlpha(alpha);
        pen.StrokeWidth = (float)width;
        using SKPath path = Path(shape);
        canvas.DrawPath(path, pen);
    }

    public void Draw(Shape shape, Tint colour, Tint line, double width)
    {
        Fill(shape, colour);
        Stroke(shape, line, width);
    }

    public void Draw(Shape shape, Fade fade, Tint line, double width)
    {
        Fill(shape, fade);
        Stroke(shape, line, width);
    }

    /// <summary>A soft shadow or glow.</summary>
    public void Blur(Shape shape, Tint colour, double blur, double alpha)
    {
        using SKMaskFilter filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, (float)blur);
        fill.Color = colour.WithAlpha(alpha);
        fill.MaskFilter = filter;
        using SKPath path = Path(shape);
        canvas.DrawPath(path, fill);
        fill.MaskFilter = null;
    }

    /// <summary>Only what lies inside the shape is drawn until the answer is disposed.</summary>
    public Held Clip(Shape shape)
    {
        canvas.Save();
        using SKPath path = Path(shape);
        canvas.ClipPath(path, antialias: true);
        return new Held(canvas);
    }

    /// <summary>Nothing inside these shapes is drawn until the answer is disposed.</summary>
    public Held Without(IEnumerable<Shape> shapes)
    {
        canvas.Save();
        foreach (Shape shape in shapes)
        {
            using SKPath path = Path(shape);
            canvas.ClipPath(path, SKClipOperation.Difference, antialias: true);
        }

        return new Held(canvas);
    }

    /// <summary>Moves everything drawn until the answer is disposed.</summary>
    public Held Shift(Spot by)
    {
        canvas.Save();
        canvas.Translate((float)by.X, (float)by.Y);
        return new Held(canvas);
    }

    /// <summary>Scales everything drawn around a point until the answer is disposed.</summary>
    public Held Shrink(Spot around, double scale)
    {
        canvas.Save();
        canvas.Scale((float)scale, (float)scale, (float)around.X, (float)around.Y);
        return new Held(canvas);
    }

    /// <summary>Everything is painted in this light until the answer is disposed; in none, things keep their own colours.</summary>
    public Lit In(Tint? colour)
    {
        var before = new Lit(this, light);
        Switch(colour);
        return before;
    }

    public void Dispose()
    {
        fill.Dispose();
        pen.Dispose();
        builder.Dispose();
    }

    private void Switch(Tint? colour)
    {
        light = colour;
        using SKColorFilter? filter = colour is { } tint ? SKColorFilter.CreateBlendMode(tint.Base, SKBlendMode.Modulate) : null;
        fill.ColorFilter = filter;
        pen.ColorFilter = filter;
    }

    private SKPath Path(Shape shape)
    {
        shape.WriteTo(builder);
        return builder.Detach();
    }

    public readonly struct Lit(Easel easel, Tint? before) : IDisposable
    {
        public void Dispose() => easel.Switch(before);
    }

    public readonly struct Held(SKCanvas canvas) : IDisposable
    {
        public void Dispose() => canvas.Restore();
    }
}
