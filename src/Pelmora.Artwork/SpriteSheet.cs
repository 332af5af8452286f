using System.Globalization;
using System.Text;

namespace Pelmora.Artwork;

/// <summary>
/// Collects drawn sprites and packs them into one texture with its list. A sprite's pivot is the lower left corner of its
/// frame: the untrimmed canvas that it was cut from.
/// </summary>
public sealed class SpriteSheet
{
    private const int Gap = 2;
    private const int LargestWidth = 4096;

    /// <summary>Flat colours are packed smallest, and read fastest, without a filter.</summary>
    private static readonly SKPngEncoderOptions flat = new(SKPngEncoderFilterFlags.None, 4);

    private readonly List<Sprite> sprites = [];

    private sealed record Sprite(string Name, SKImage Picture, double FrameX, double FrameY, double FrameHeight, string Extra)
    {
        public int X;
        public int Y;
    }

    /// <summary>
    /// Adds a sprite whose pivot is its own lower left corner. <paramref name="extra"/> holds optional attributes of the
    /// list, such as <c>framerate="12"</c>.
    /// </summary>
    public void Add(string name, SKImage picture, string extra) =>
        sprites.Add(new Sprite(name, picture, 0, 0, picture.Height, extra));

    /// <summary>Adds a sprite with a pivot in fractions of the picture, (0, 0) at its lower left.</summary>
    public void AddPivoted(string name, SKImage picture, double pivotX, double pivotY, string extra = "") =>
        sprites.Add(new Sprite(name, picture, pivotX * picture.Width, 0, (1 - pivotY) * picture.Height, extra));

    /// <summary>
    /// Adds what is visible of a whole canvas; the pivot stays the canvas's lower left corner. Nothing is added for an
    /// empty canvas.
    /// </summary>
    public bool AddCutOut(string name, SKBitmap canvas, string extra = "")
    {
        SKRectI used = Used(canvas);
        if (used.IsEmpty)
        {
            return false;
        }

        using var cut = new SKBitmap(new SKImageInfo(used.Width, used.Height, canvas.ColorType, canvas.AlphaType));
        using (var target = new SKCanvas(cut))
        {
            target.Clear(SKColors.Transparent);
            target.DrawBitmap(canvas, -used.Left, -used.Top, SKSamplingOptions.Default);
        }

        sprites.Add(new Sprite(name, SKImage.FromBitmap(cut), -used.Left, -used.Top, canvas.Height, extra));
        return true;
    }

    /// <summary>
    /// Adds what is visible of a canvas, with a pivot in pixels from the canvas's lower left corner. Of an empty canvas a few
    /// clear pixels remain.
    /// </summary>
    public void AddAround(string name, SKBitmap canvas, double pivotX, double pivotY)
    {
        SKRectI used = Used(canvas);
        if (used.IsEmpty)
        {
            used = SKRectI.Create(2, 2);
        }

        SKImage picture = Draw(used.Width, used.Height,
            target => target.DrawBitmap(canvas, -used.Left, -used.Top, SKSamplingOptions.Default));
        AddPivoted(name, picture, (pivotX - used.Left) / used.Width, (pivotY - canvas.Height + used.Bottom) / used.Height);
    }

    /// <summary>A whole picture as a sheet with one sprite, whose pivot is its lower left corner.</summary>
    public static Atlas Single(string name, SKBitmap picture)
    {
        using SKPixmap pixels = picture.PeekPixels()!;
        using SKData png = pixels.Encode(flat)!;
        string list = string.Create(
            CultureInfo.InvariantCulture,
            $"<TextureAtlas>\n<SubTexture name=\"{name}\" x=\"0\" y=\"0\" width=\"{picture.Width}\" height=\"{picture.Height}\" "
            + $"frameX=\"0\" frameY=\"0\" frameHeight=\"{picture.Height}\"/>\n</TextureAtlas>\n");
        return new Atlas(png.ToArray(), Encoding.UTF8.GetBytes(list));
    }

    /// <summary>Draws a picture of the given size; y points down, as everywhere in drawing code.</summary>
    public static SKImage Draw(int width, int height, Action<SKCanvas> draw)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Clear(SKColors.Transparent);
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>Ends the collecting: the sprites' pictures are gone afterwards.</summary>
    public Atlas Pack()
    {
        double area = 0;
        int widest = 1;
        foreach (Sprite sprite in sprites)
        {
            area += (sprite.Picture.Width + Gap) * (double)(sprite.Picture.Height + Gap);
            widest = Math.Max(widest, sprite.Picture.Width + Gap);
        }

        int width = Math.Clamp((int)Math.Ceiling(Math.Sqrt(area * 1.1)), widest, Math.Max(widest, LargestWidth));
        int x = 0;
        int y = 0;
        int row = 0;
        foreach (Sprite sprite in sprites.OrderByDescending(s => s.Picture.Height).ThenBy(s => s.Name, StringComparer.Ordinal))
        {
            if (x + sprite.Picture.Width > width)
            {
                x = 0;
                y += row + Gap;
                row = 0;
            }

            sprite.X = x;
            sprite.Y = y;
            x += sprite.Picture.Width + Gap;
            row = Math.Max(row, sprite.Picture.Height);
        }

        using SKImage sheet = Draw(sprites.Select(s => s.X + s.Picture.Width).DefaultIfEmpty(1).Max(), Math.Max(1, y + row), canvas =>
        {
            foreach (Sprite sprite in sprites)
            {
                canvas.DrawImage(sprite.Picture, sprite.X, sprite.Y, SKSamplingOptions.Default);
            }
        });
        using SKPixmap pixels = sheet.PeekPixels() ?? throw new InvalidOperationException("the sheet lies outside of main memory");
        using SKData png = pixels.Encode(flat)
            ?? throw new InvalidOperationException("the sheet can't be written as a picture");
        var atlas = new Atlas(png.ToArray(), Encoding.UTF8.GetBytes(WriteList()));

        // Thousands of them are drawn at a first start: left to the runtime, they would fill the memory meanwhile.
        foreach (Sprite sprite in sprites)
        {
            sprite.Picture.Dispose();
        }

        return atlas;
    }

    private string WriteList()
    {
        var text = new StringBuilder("<TextureAtlas>\n");
        foreach (Sprite s in sprites)
        {
            text.Append(CultureInfo.InvariantCulture,
                $"<SubTexture name=\"{System.Security.SecurityElement.Escape(s.Name)}\" x=\"{s.X}\" y=\"{s.Y}\" "
                + $"width=\"{s.Picture.Width}\" height=\"{s.Picture.Height}\" "
                + $"frameX=\"{s.FrameX:0.###}\" frameY=\"{s.FrameY:0.###}\" frameHeight=\"{s.FrameHeight:0.###}\"");
            if (s.Extra.Length > 0)
            {
                text.Append(' ').Append(s.Extra);
            }

            text.Append("/>\n");
        }

        return text.Append("</TextureAtlas>\n").ToString();
    }

    /// <summary>The smallest rectangle around what is visible.</summary>
    public static SKRectI Used(SKBitmap canvas)
    {
        int left = canvas.Width;
        int top = canvas.Height;
        int right = -1;
        int bottom = -1;
        ReadOnlySpan<uint> pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(canvas.GetPixelSpan());
        int stride = canvas.RowBytes / 4;
        for (int y = 0; y < canvas.Height; y++)
        {
            ReadOnlySpan<uint> line = pixels.Slice(y * stride, canvas.Width);
            int first = line.IndexOfAnyExcept(0u);
            if (first < 0)
            {
                continue;
            }

            left = Math.Min(left, first);
            right = Math.Max(right, line.LastIndexOfAnyExcept(0u));
            top = Math.Min(top, y);
            bottom = y;
        }

        return right < 0 ? SKRectI.Empty : new SKRectI(left, top, right + 1, bottom + 1);
    }
}
