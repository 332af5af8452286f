using System.Numerics;

namespace Pelmora.Engine;

/// <summary>The colour picker's own pictures, made once: two shades over the pure hue, the strip of hues and the knob.</summary>
internal static class ColorPickerArt
{
    public static readonly Sprite White = Make(64, 1, static (x, _) => Color.White.WithAlpha(1 - (x / 63f)));
    public static readonly Sprite Black = Make(1, 64, static (_, y) => Color.Black.WithAlpha(1 - (y / 63f)));
    public static readonly Sprite Hues = Make(1, 192, static (_, y) => ColorPicker.PureColor(y / 191f));
    public static readonly Sprite Ring = Make(36, 36, static (x, y) =>
    {
        // A white ring with a dark edge stands out from every colour.
        float distance = Vector2.Distance(new Vector2(x, y), new Vector2(17.5f, 17.5f));
        float white = Math.Clamp(2.5f - MathF.Abs(distance - 13), 0, 1);
        float dark = Math.Clamp(4 - MathF.Abs(distance - 13), 0, 1);
        return Color.Mix(new Color(0.1f, 0.1f, 0.15f), Color.White, white).WithAlpha(MathF.Max(white, dark * 0.6f));
    });

    private static Sprite Make(int width, int height, Func<int, int, Color> paint)
    {
        byte[] pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                BitConverter.TryWriteBytes(pixels.AsSpan((((height - 1 - y) * width) + x) * 4), paint(x, y).ToBytes());
            }
        }

        return Sprite.Whole(Texture.FromPixels(width, height, pixels));
    }
}
