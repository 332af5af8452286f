using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>Which pixels of a sprite can be seen: one bit each, worked out once for each sprite that masks or catches taps.</summary>
internal sealed class SpriteShape
{
    // Soft edges and shadows don't count.
    private const byte LowestAlpha = 64;

    private static readonly ConditionalWeakTable<Sprite, SpriteShape> known = [];

    private readonly BitArray solid;

    private SpriteShape(Sprite sprite)
    {
        Width = (int)sprite.Size.X;
        Height = (int)sprite.Size.Y;
        solid = new BitArray(Width * Height);
        if (Width * Height <= 1 || Pixels(sprite.Texture) is not { } pixels)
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
                int column = left + x;
                solid[(y * Width) + x] = row >= 0 && row < texture.Height && column >= 0 && column < texture.Width &&
                    pixels[(((row * texture.Width) + column) * 4) + 3] >= LowestAlpha;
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

    /// <summary>The texture's RGBA rows from the top, read back if they were handed to the graphics card already.</summary>
    private static unsafe byte[]? Pixels(Texture texture)
    {
        if (texture.Pixels is { } kept)
        {
            return kept;
        }

        if (texture.Handle == 0)
        {
            return null;
        }

        void* read = Rlgl.ReadTexturePixels(texture.Handle, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8);
        if (read is null)
        {
            return null;
        }

        byte[] pixels = new byte[texture.Width * texture.Height * 4];
        Marshal.Copy((nint)read, pixels, 0, pixels.Length);
        Raylib.MemFree(read);
        return pixels;
    }
}
