namespace Pelmora.Artwork.Painting;

/// <summary>The planes that outdoor things are drawn on, and the strokes that they are made of. A cell is 20 pixels on each.</summary>
internal static class Strokes
{
    public static readonly Tint Cream = "FFF6E4";
    public static readonly Tint Iron = "3F6470";
    public static readonly Tint Stone = "F1E3C8";
    public static readonly Tint Timber = "DDA66A";
    public static readonly Tint Lamplight = "FFD98A";
    public static readonly Tint Shadow = "4B4A6E";

    /// <summary>For what comes in many colours out of doors: parasols, balloons, flags.</summary>
    public static readonly Tint[] Bright = [Palette.Coral, Palette.Butter, "6FBCE0", Palette.Rose, "7FD0A4", Palette.Lilac];

    /// <summary>Draws flat on a wall: x runs to the right along it, y down.</summary>
    public static Easel.Held OnWall(this Easel g, Facade face, double along, double up = 0, double ahead = 0)
    {
        Spot way = face.At(1, 0, 0) - face.At(0, 0, 0);
        Easel.Held held = g.Shift(face.At(along, ahead, up));
        g.Canvas.Skew(0, (float)(way.Y / way.X));
        return held;
    }

    /// <summary>Draws flat on the ground, around a cell.</summary>
    public static Easel.Held OnGround(this Easel g, double x = 0, double y = 0, double up = 0)
    {
        Easel.Held held = g.Shift(Iso.At(x, y, up));
        g.Canvas.Concat(new SkiaSharp.SKMatrix(1, -1, 0, 0.5f, 0.5f, 0, 0, 0, 1));
        return held;
    }

    /// <summary>Draws upright, facing the viewer, with the foot on a cell.</summary>
    public static Easel.Held Standing(this Easel g, double x, double y, double up = 0, double size = 1, bool mirrored = false) =>
        g.Standing(Iso.At(x, y, up), size, mirrored);

    public static Easel.Held Standing(this Easel g, Spot foot, double size = 1, bool mirrored = false)
    {
        Easel.Held held = g.Shift(foot);
        g.Canvas.Scale((float)(mirrored ? -size : size), (float)size);
        return held;
    }

    /// <summary>Whether the picture is drawn so small, on a postcard, that single leaves, tiles and stones would be lost.</summary>
    public static bool IsThumbnail(this Easel g) => Math.Abs(g.Canvas.TotalMatrix.ScaleX) < 0.17f;

    /// <summary>A colour with its own outline.</summary>
    public static void Inked(this Easel g, Shape shape, Tint colour, double line = 2.2) => g.Draw(shape, colour, colour.Ink, line);

    /// <summary>A body that turns from the light between two edges.</summary>
    public static void Rounded(this Easel g, Shape shape, double left, double right, Tint colour, double line = 2.4) =>
        g.Draw(shape, Fade.Across(left, right, (0, colour.Top, 1), (0.45, colour, 1), (1, colour.Shade(0.5), 1)), colour.Ink, line);

    /// <summary>A pole, rail or rope with an outline and a light edge.</summary>
    public static void Rod(this Easel g, Shape line, Tint colour, double width)
    {
        g.Stroke(line, colour.Ink, width + 3.6);
        g.Stroke(line, colour, width);
        if (width >= 6)
        {
            g.Stroke(line.Shift(-width * 0.18, -width * 0.18), colour.Glint, width * 0.24, 0.6);
        }
    }

    public static void Rod(this Easel g, Spot from, Spot to, Tint colour, double width) =>
        g.Rod(Shape.Line(from.X, from.Y, to.X, to.Y), colour, width);

    /// <summary>Light in the air around something that shines.</summary>
    public static void Halo(this Easel g, double x, double y, double radius, Tint colour, double strength)
    {
        using Easel.Lit own = g.In(null);
        g.Fill(
            Shape.Oval(x, y, radius, radius),
            Fade.Around(x, y, radius, radius, (0, colour, strength), (0.35, colour, strength * 0.4), (1, colour, 0)));
    }

    /// <summary>The shadow at the foot of something round.</summary>
    public static void Footing(this Easel g, double x, double y, double radius)
    {
        Spot p = Iso.At(x, y);
        g.Blur(Shape.Oval(p.X + (radius * 0.15), p.Y + 3, radius, radius * 0.48), Shadow, 4, 0.3);
    }

    /// <summary>An opening with a round head that stands on the line y = low.</summary>
    public static Shape Arch(double middle, double low, double wide, double high)
    {
        double half = wide / 2;
        double spring = low - high + half;
        double top = spring - (half * 1.33);
        return new Shape().From(middle - half, low).To(middle - half, spring)
            .Bend(middle - half, top, middle + half, top, middle + half, spring).To(middle + half, low).Close();
    }
}
