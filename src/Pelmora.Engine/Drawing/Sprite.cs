using System.Numerics;

namespace Pelmora.Engine;

/// <summary>
/// A rectangle of a texture. The rectangle counts from the texture's lower left corner; the pivot is in fractions of the rectangle
/// and may lie outside it.
/// </summary>
public sealed class Sprite(Texture texture, string name, Vector2 from, Vector2 size, Vector2 pivot)
{
    public const float PixelsPerUnit = 100;

    public Texture Texture => texture;

    public string Name => name;

    public Vector2 From => from;

    /// <summary>In pixels.</summary>
    public Vector2 Size => size;

    /// <summary>In world units.</summary>
    public Vector2 Units => size / PixelsPerUnit;

    public Vector2 Pivot => pivot;

    /// <summary>Widths of the unstretched edges for sliced drawing: left, bottom, right, top, in pixels.</summary>
    public Vector4 Border { get; init; }

    public static Sprite Whole(Texture texture, string name = "", Vector2 pivot = default) =>
        new(texture, name, Vector2.Zero, new Vector2(texture.Width, texture.Height), pivot);
}
