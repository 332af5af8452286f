using System.Numerics;
using SkiaSharp;

namespace Pelmora.Engine;

/// <summary>The picture of one letter at one size.</summary>
internal sealed class Glyph
{
    /// <summary>None for letters without a picture.</summary>
    public Texture? Page { get; init; }

    /// <summary>The picture's lower left corner, counted in pixels from the pen.</summary>
    public Vector2 Corner { get; init; }

    public Vector2 Size { get; init; }

    public Vector2 TextureFrom { get; init; }

    public Vector2 TextureTo { get; init; }

    /// <summary>It has colours of its own and takes only the text's transparency.</summary>
    public bool IsColored { get; init; }
}

/// <summary>Draws each letter once, at its size in real pixels, into textures that all texts share.</summary>
internal static class GlyphAtlas
{
    /// <summary>Small letters are drawn at so many places between two pixels.</summary>
    public const int Phases = 4;

    private const int PageSide = 1024;
    private const int MostPages = 8;
    private const float LargestSize = 400;

    private static readonly Dictionary<(int Code, int Face, float Size, int Look), Glyph> glyphs = [];
    private static readonly List<Texture> pages = [];
    private static readonly Glyph nothing = new();
    private static readonly SKPaint paint = new() { Color = SKColors.Black, IsAntialias = true };
    private static SKBitmap board = new();
    private static SKCanvas? canvas;
    private static int x;
    private static int y;
    private static int rowHeight;

    /// <summary>Changes when all letters were thrown away: places in the textures are old then.</summary>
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

    /// <summary>Starts anew once too many sizes have gathered. Between two frames only.</summary>
    public static void Tidy()
    {
        if (pages.Count > MostPages)
        {
            Reset();
        }
    }

    public static void Reset()
    {
        pages.ForEach(static page => page.Destroy());
        pages.Clear();
        glyphs.Clear();
        Generation++;
    }

    private static unsafe Glyph Draw(in PlacedLetter letter, float size, int phase, bool bold)
    {
        using SKFont font = letter.Face.CreateFont(size, bold);
        string text = char.ConvertFromUtf32(letter.Code);
        font.MeasureText(text, out SKRect ink);
        if (ink.Width <= 0 || ink.Height <= 0)
        {
            return nothing;
        }

        // One clear pixel all around lets turned and scaled letters fade out at their edges.
        int left = (int)MathF.Floor(ink.Left) - 1;
        int top = (int)MathF.Floor(ink.Top) - 1;
        int width = (int)MathF.Ceiling(ink.Right + 1) + 1 - left;
        int height = (int)MathF.Ceiling(ink.Bottom) + 1 - top;
        if (width > PageSide || height > PageSide)
        {
            return nothing;
        }

        SKCanvas drawing = Board(width, height);
        drawing.Clear();
        drawing.DrawText(text, (phase / (float)Phases) - left, -top, SKTextAlign.Left, font, paint);
        byte[] pixels = new byte[width * height * 4];
        bool colored = Take(pixels, width, height);
        Texture page = Reserve(width, height);
        page.Update(x, y, width, height, pixels);
        var glyph = new Glyph
        {
            Page = page,
            Corner = new Vector2(left, -(top + height)),
            Size = new Vector2(width, height),
            TextureFrom = new Vector2(x, y + height) / PageSide,
            TextureTo = new Vector2(x + width, y) / PageSide,
            IsColored = colored,
        };
        x += width;
        return glyph;
    }

    /// <summary>Copies the drawn letter. Those drawn in plain black become white, so that any colour can be laid on them.</summary>
    private static unsafe bool Take(byte[] pixels, int width, int height)
    {
        byte* from = (byte*)board.GetPixels();
        bool colored = false;
        for (int row = 0; row < height; row++)
        {
            var line = new ReadOnlySpan<byte>(from + (row * board.RowBytes), width * 4);
            line.CopyTo(pixels.AsSpan(row * width * 4));
        }

        for (int i = 0; i < pixels.Length && !colored; i += 4)
        {
            colored = (pixels[i] | pixels[i + 1] | pixels[i + 2]) != 0;
        }

        for (int i = 0; i < pixels.Length && !colored; i += 4)
        {
            pixels[i] = pixels[i + 1] = pixels[i + 2] = pixels[i + 3];
        }

        return colored;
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

    private static Texture Reserve(int width, int height)
    {
        if (x + width > PageSide)
        {
            x = 0;
            y += rowHeight;
            rowHeight = 0;
        }

        if (pages.Count == 0 || y + height > PageSide)
        {
            pages.Add(Texture.Empty(PageSide, PageSide));
            x = y = rowHeight = 0;
        }

        rowHeight = Math.Max(rowHeight, height);
        return pages[^1];
    }
}
