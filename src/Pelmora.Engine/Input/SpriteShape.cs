using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Pelmora.Engine;

/// <summary>Which pixels of a sprite can be seen: one bit each, worked out once for each sprite that masks or catches taps.</summary>
internal sealed class SpriteShape
{
    private static readonly ConditionalWeakTable<Sprite, SpriteShape> known = [];

    private readonly BitArray solid;

    private SpriteShape(Sprite sprite)
    {
        Width = (int)sprite.Size.X;
        Height = (int)sprite.Size.Y;
        solid = new BitArray(Width * Height);
        if (Width * Height <= 1)
        {
            solid.SetAll(true);
            return;
        }

        Texture texture = sprite.Texture;
        int left = (int)sprite.From.X;
        int bottom = (int)sprite.From.Y;
        for (int y = 0; y < Height; y++)
        {
            int row = texture.Height - 1 - bottom - y;
            for (int x = 0; x < Width; x++)
            {
                solid[(y * Width) + x] = texture.IsSolid(left + x, row);
            }
        }
    }

    public int Width { get; }

    public int Height { get; }

    public static SpriteShape Of(Sprite sprite) => known.GetValue(sprite, static s => new SpriteShape(s));

    /// <summary>By pixel from the lower left corner; outside nothing is solid.</summary>
    public bool IsSolid(int x, int y) => x >= 0 && y >= 0 && x < Width && y < Height && solid[(y * Width) + x];

    /// <summary>By fractions of the sprite.</summary>
    public bool IsSolid(Vector2 part) => IsSolid((int)MathF.Floor(part.X * Width), (int)MathF.Floor(part.Y * Height));
}
