namespace Pelmora.Engine;

/// <summary>
/// Which pixels of a sprite can be seen, counted from its lower left corner. One plain pixel counts as a whole rectangle.
/// </summary>
internal readonly struct SpriteShape(Sprite sprite)
{
    public int Width => (int)sprite.Size.X;

    public int Height => (int)sprite.Size.Y;

    public bool IsSolid(int x, int y)
    {
        Texture texture = sprite.Texture;
        return x >= 0 && y >= 0 && x < Width && y < Height
            && ((Width == 1 && Height == 1)
                || texture.IsSolid((int)(sprite.From.X + (x * sprite.Density)),
                    texture.Height - 1 - (int)(sprite.From.Y + (y * sprite.Density))));
    }

    /// <summary>By fractions of the sprite.</summary>
    public bool IsSolid(Vector2 part) => IsSolid((int)MathF.Floor(part.X * Width), (int)MathF.Floor(part.Y * Height));
}
