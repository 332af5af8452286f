using SkiaSharp;

namespace Pelmora.Engine;

/// <summary>Draws each letter once, at its size in real pixels. All texts share the pictures.</summary>
internal static class GlyphAtlas
{
    /// <summary>Small letters are drawn at so many places between two pixels.</summary>
    public const int Phases = 4;

    private const int MostGlyphs = 6000;
    private const float LargestSize = 400;

    private static readonly Dictionary<(int Code, int Face, float Size, int Look), Glyph> glyphs = [];
    private static readonly Glyph nothing = new();
    private static readonly SKPaint paint = new() { Color = SKColors.Black, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    private static SKBitmap board = new();
    private static SKCanvas? canvas;

    /// <summary>Changes when the atlas is emptied: everything computed with its letters is then invalid.</summary>
    public static int Generation { get; private set; }

    public static float ExactSize(float wanted) => MathF.Min(LargestSize, wanted < 64 ? MathF.Round(wanted * 8) / 8 : MathF.Round(wanted));

    /// <summary>The next larger one of a few sizes.</summary>
    public static float SizeNear(float wanted) =>
        wanted < 1 ? 0 : MathF.Min(LargestSize, MathF.Round(MathF.Pow(2, MathF.Ceiling(MathF.Log2(wanted) * 3) / 3) * 8) / 8);

    public static Glyph Find(in PlacedLetter letter, float size, int phase, bool bold)
    {
        var key = (letter.Code, letter.Face.Index, size, (phase * 2) + (bold ? 1 : 0));
        if (!glyphs.TryGetValue(key, out Glyph? glyph))
        {
            glyphs[key] = glyph = Draw(letter, size, phase, bold);
        }

        return glyph;
    }

    /// <summary>Empties the atlas when it holds too many sizes. Only between two frames.</summary>
    public static void Tidy()
    {
        if (glyphs.Count > MostGlyphs)
        {
            Reset();
        }
    }

    public static void Reset()
    {
        foreach (Glyph glyph in glyphs.Values)
        {
            glyph.Picture?.Destroy();
        }

        glyphs.Clear();
        Generation++;
    }

    private static Glyph Draw(in PlacedLetter letter, float size, int phase, bool bold)
    {
        using SKFont font = letter.Face.CreateFont(size, bold);
        string text = char.ConvertFromUtf32(letter.Code);
        font.MeasureText(text, out SKRect ink);
        if (ink.Width <= 0 || ink.Height <= 0)
        {
            return nothing;
        }

        paint.StrokeWidth = letter.Face.Rounding * size;
        paint.Style = paint.StrokeWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        ink.Inflate(paint.StrokeWidth / 2, paint.StrokeWidth / 2);

        // One clear pixel all around lets turned and scaled letters fade out at their edges.
        int left = (int)MathF.Floor(ink.Left) - 1;
        int top = (int)MathF.Floor(ink.Top) - 1;
        int width = (int)MathF.Ceiling(ink.Right + 1) + 1 - left;
        int height = (int)MathF.Ceiling(ink.Bottom) + 1 - top;
        SKCanvas drawing = Board(width, height);
        drawing.Clear();
        drawing.DrawText(text, (phase / (float)Phases) - left, -top, SKTextAlign.Left, font, paint);
        uint[] pixels = Take(width, height, out bool colored);
        return new Glyph
        {
            Picture = Texture.FromMultiplied(width, height, pixels),
            Corner = new Vector2(left, -(top + height)),
            Size = new Vector2(width, height),
            IsColored = colored,
        };
    }

    /// <summary>Copies the drawn letter. Those drawn in plain black become white, so that any colour can be laid on them.</summary>
    private static unsafe uint[] Take(int width, int height, out bool colored)
    {
        uint[] pixels = new uint[width * height];
        byte* from = (byte*)board.GetPixels();
        for (int row = 0; row < height; row++)
        {
            new ReadOnlySpan<uint>(from + (row * board.RowBytes), width).CopyTo(pixels.AsSpan(row * width));
        }

        colored = Array.Exists(pixels, static pixel => (pixel & 0xFFFFFF) != 0);
        if (!colored)
        {
            foreach (ref uint pixel in pixels.AsSpan())
            {
                pixel = (pixel >> 24) * 0x01010101;
            }
        }

        return pixels;
    }

    private static SKCanvas Board(int width, int height)
    {
        if (canvas is null || board.Width < width || board.Height < height)
        {
            canvas?.Dispose();
            board.Dispose();
            board = new SKBitmap(new SKImageInfo(Math.Max(width, 128), Math.Max(height, 128), SKColorType.Rgba8888, SKAlphaType.Premul));
            canvas = new SKCanvas(board);
        }

        return canvas;
    }
}
