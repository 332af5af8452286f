namespace Pelmora.Engine;

/// <summary>
/// The colour picker's own pictures: two shades over the pure hue, the strip of hues and the knobs. They are tiny, and made for each
/// picker, since a kept one would outlive the window that it was drawn in.
/// </summary>
internal static class ColorPickerArt
{
    public static Sprite White() => Make(64, 1, static (x, _) => Color.White.WithAlpha(1 - (x / 63f)));
    public static Sprite Black() => Make(1, 64, static (_, y) => Color.Black.WithAlpha(1 - (y / 63f)));
    public static Sprite Hues() => Make(1, 192, static (_, y) => ColorPicker.PureColor(y / 191f));
    public static Sprite Ring() => Frame(36, 36, 13);
    public static Sprite Bar() => Frame(56, 24, 4);

    /// <summary>A white line with a dark edge stands out from every colour. Twice as fine as it is shown.</summary>
    private static Sprite Frame(int width, int height, float radius) => Make(width, height, (x, y) =>
    {
        var middle = new Vector2((width - 1) / 2f, (height - 1) / 2f);
        Vector2 beyond = Vector2.Abs(new Vector2(x, y) - middle) - (middle - new Vector2(4.5f + radius));
        float distance = Vector2.Max(beyond, Vector2.Zero).Length() + MathF.Min(MathF.Max(beyond.X, beyond.Y), 0) - radius;
        float white = Math.Clamp(2.5f - MathF.Abs(distance), 0, 1);
        float dark = Math.Clamp(4 - MathF.Abs(distance), 0, 1);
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
