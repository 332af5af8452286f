namespace Pelmora.Engine;

/// <summary>A rectangle of whole pixels, counted from the lower left; right and top lie just outside.</summary>
internal readonly record struct Box(int Left, int Bottom, int Right, int Top)
{
    public int Width => Math.Max(0, Right - Left);

    public int Height => Math.Max(0, Top - Bottom);

    public bool IsEmpty => Right <= Left || Top <= Bottom;

    public long Area => (long)Width * Height;

    /// <summary>All pixels that a drawing between these places can reach.</summary>
    public static Box Around(Vector2 from, Vector2 to)
    {
        const float Far = 1e6f;
        from = Vector2.Clamp(from, new Vector2(-Far), new Vector2(Far));
        to = Vector2.Clamp(to, new Vector2(-Far), new Vector2(Far));
        return new Box((int)MathF.Floor(from.X), (int)MathF.Floor(from.Y), (int)MathF.Ceiling(to.X), (int)MathF.Ceiling(to.Y));
    }

    /// <summary>Moved by whole pixels.</summary>
    public Box Moved(Vector2 way) => new(Left + (int)way.X, Bottom + (int)way.Y, Right + (int)way.X, Top + (int)way.Y);

    public Box Within(in Box other) =>
        new(Math.Max(Left, other.Left), Math.Max(Bottom, other.Bottom), Math.Min(Right, other.Right), Math.Min(Top, other.Top));

    public Box With(in Box other) =>
        new(Math.Min(Left, other.Left), Math.Min(Bottom, other.Bottom), Math.Max(Right, other.Right), Math.Max(Top, other.Top));

    public bool Touches(in Box other) => Left < other.Right && Right > other.Left && Bottom < other.Top && Top > other.Bottom;
}
