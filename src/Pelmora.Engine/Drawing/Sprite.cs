namespace Pelmora.Engine;

/// <summary>
/// A rectangle of a texture. The rectangle counts from the texture's lower left corner; the pivot is in fractions of the rectangle
/// and may lie outside it. A picture that is shown enlarged may be drawn finer: it then takes <paramref name="density"/> pixels of the
/// texture, each way, for one of its own.
/// </summary>
public sealed class Sprite(Texture texture, string name, Vector2 from, Vector2 size, Vector2 pivot, float density = 1)
{
    public const float PixelsPerUnit = 100;

    public Texture Texture => texture;

    public string Name => name;

    public Vector2 From => from;

    /// <summary>In pixels.</summary>
    public Vector2 Size => size;

    /// <summary>Pixels of the texture for one of the sprite.</summary>
    public float Density => density;

    /// <summary>In world units.</summary>
    public Vector2 Units { get; } = size / PixelsPerUnit;

    public Vector2 Pivot => pivot;

    /// <summary>Widths of the unstretched edges for sliced drawing: left, bottom, right, top, in pixels.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The lower left corner, counted from the pivot in units.</summary>
    internal Vector2 Corner { get; } = -pivot * size / PixelsPerUnit;

    /// <summary>The lower left corner on the texture, whose rows count from the top.</summary>
    internal Vector2 TextureFrom { get; } = new(from.X / texture.Width, 1 - (from.Y / texture.Height));

    internal Vector2 TextureTo { get; } = new((from.X + (size.X * density)) / texture.Width,
        1 - ((from.Y + (size.Y * density)) / texture.Height));

    /// <summary>The lower left and upper right corner on the graphics card's texture, once that is there.</summary>
    internal (Vector2 From, Vector2 To) OnCard =>
        (texture.CardFrom + (TextureFrom * texture.CardSize), texture.CardFrom + (TextureTo * texture.CardSize));

    /// <summary>Can something of it be seen at this place, counted from the pivot in units?</summary>
    public bool IsSolidAt(Vector2 place) => new SpriteShape(this).IsSolid((place - Corner) / Units);

    public static Sprite Whole(Texture texture, string name = "", Vector2 pivot = default) =>
        new(texture, name, Vector2.Zero, new Vector2(texture.Width, texture.Height), pivot);
}
