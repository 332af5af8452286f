namespace Pelmora.Engine;

/// <summary>A picture whose shape cuts off what is drawn: from screen pixels to its own square from (0, 0) to (1, 1).</summary>
internal readonly record struct MaskShape(Matrix3x2 FromScreen, Sprite? Sprite);

/// <summary>What may be drawn on: a rectangle of whole screen pixels, and within it the shapes of up to two pictures.</summary>
internal readonly record struct Clip(Box Box, int Shapes, MaskShape First, MaskShape Second)
{
    public bool IsEmpty => Box.IsEmpty;

    public bool Touches(Vector2 from, Vector2 to) => from.X < Box.Right && to.X > Box.Left && from.Y < Box.Top && to.Y > Box.Bottom;

    /// <summary>Both this clip and a rectangle, given by its own space's way to the screen.</summary>
    public Clip Within(Vector2 from, Vector2 size, in Matrix3x2 toScreen, Sprite? shape)
    {
        (Vector2 low, Vector2 high) = Geometry.Box(from, from + size, toScreen);
        Box box = Box.Around(Rounded(low), Rounded(high)).Within(Box);
        Clip inner = this with { Box = box };
        bool upright = toScreen is { M12: 0, M21: 0 } or { M11: 0, M22: 0 };
        if (inner.IsEmpty || (shape is null && upright))
        {
            return inner;
        }

        Matrix3x2 square = new Matrix3x2(size.X, 0, 0, size.Y, from.X, from.Y) * toScreen;
        if (!Matrix3x2.Invert(square, out Matrix3x2 back))
        {
            return inner with { Box = default };
        }

        // The innermost shapes matter most; of those further out the box stays.
        var mask = new MaskShape(back, shape);
        return Shapes switch
        {
            0 => inner with { Shapes = 1, First = mask },
            1 => inner with { Shapes = 2, Second = mask },
            _ => inner with { First = Second, Second = mask },
        };
    }

    private static Vector2 Rounded(Vector2 place) => new(MathF.Round(place.X), MathF.Round(place.Y));
}

internal static class Geometry
{
    /// <summary>The upright box around a rectangle after a transform.</summary>
    public static (Vector2 From, Vector2 To) Box(Vector2 from, Vector2 to, in Matrix3x2 matrix)
    {
        Vector2 middle = Vector2.Transform((from + to) / 2, matrix);
        Vector2 half = Vector2.Abs(to - from) / 2;
        var reach = new Vector2(
            (MathF.Abs(matrix.M11) * half.X) + (MathF.Abs(matrix.M21) * half.Y),
            (MathF.Abs(matrix.M12) * half.X) + (MathF.Abs(matrix.M22) * half.Y));
        return (middle - reach, middle + reach);
    }
}
