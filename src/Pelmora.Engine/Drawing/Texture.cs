using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pelmora.Engine;

/// <summary>
/// A picture on the graphics card: RGBA, bilinear, clamped. Its pixels are kept until the first drawing uploads them, so textures
/// can be made and measured without a window.
/// </summary>
public sealed unsafe class Texture
{
    private const int LargestSide = 8192;

    // Soft edges and shadows don't count as solid.
    private const uint LowestSolid = 64u << 24;

    private static readonly ConcurrentQueue<TexturePage.PagePlace> abandoned = new();
    private static int lastID;
    private static int emptied;

    // One bit a pixel.
    private readonly uint[] solid;

    // Rows from the top, colours multiplied by their alpha. Unmanaged, since travelling unpacks a hundred megabytes that are needed only
    // for a moment: the garbage collector would keep that memory.
    private uint* pixels;
    private TexturePage.PagePlace? page;

    // The part of the picture that the pixels hold. All around it is clear.
    private (int X, int Y, int Width, int Height) kept;

    private Texture(int width, int height)
    {
        Width = width;
        Height = height;
        kept = (0, 0, width, height);
        pixels = (uint*)NativeMemory.Alloc((nuint)(width * height), sizeof(uint));
        solid = new uint[((width * height) + 31) / 32];
        ID = Interlocked.Increment(ref lastID);
    }

    // Textures made in code are often dropped without Destroy. Their memory on the graphics card has to be freed all the same.
    ~Texture() => Abandon();

    /// <summary>Unique for the run: two decodings of one file give two identities.</summary>
    public int ID { get; }

    public int Width { get; }

    public int Height { get; }

    public bool IsAlive { get; private set; } = true;

    /// <summary>A game that nobody sees unpacks no pictures: most of its time would go there.</summary>
    internal static bool OnlyMeasures { get; set; }

    /// <summary>Plain colours are drawn with it.</summary>
    internal static Texture White { get; private set; } = Solid(Color.White);

    /// <summary>The graphics card's number for the texture that holds it; 0 before the upload.</summary>
    internal uint Handle { get; private set; }

    /// <summary>Where the picture lies on that texture, both counted from the top.</summary>
    internal Vector2 CardFrom { get; private set; }

    internal Vector2 CardSize { get; private set; } = Vector2.One;

    /// <summary>
    /// What of that texture is worth drawing, if the picture has lost clear margins; they then lie beyond the texture's edge.
    /// </summary>
    internal (Vector2 From, Vector2 To)? CardKept { get; private set; }

    /// <summary>The middle of its first pixel, for plain colours.</summary>
    internal (Vector2 From, Vector2 To) Middle
    {
        get
        {
            Vector2 middle = CardFrom + (CardSize / new Vector2(Width, Height) / 2);
            return (middle, middle);
        }
    }

    private Span<uint> Pixels => new(pixels, kept.Width * kept.Height);

    /// <summary>Takes RGBA rows from the top whose colours aren't multiplied by their alpha.</summary>
    public static Texture FromPixels(int width, int height, byte[] rgba)
    {
        if (rgba.Length != width * height * 4)
        {
            throw new ArgumentException("the pixels don't fit the size");
        }

        Texture texture = FromMultiplied(width, height, MemoryMarshal.Cast<byte, uint>(rgba));
        foreach (ref uint pixel in texture.Pixels)
        {
            uint a = pixel >> 24;
            if (a != 255)
            {
                uint r = (((pixel & 255) * a) + 127) / 255;
                uint g = ((((pixel >> 8) & 255) * a) + 127) / 255;
                uint b = ((((pixel >> 16) & 255) * a) + 127) / 255;
                pixel = r | (g << 8) | (b << 16) | (a << 24);
            }
        }

        return texture;
    }

    /// <summary>A texture of one pixel, for shades and blockers.</summary>
    public static Texture Solid(Color color) => FromPixels(1, 1, BitConverter.GetBytes(color.ToBytes()));

    /// <summary>Decodes PNG data; null for a damaged file, with a log line that names it. Any thread may do it.</summary>
    public static Texture? FromPng(ReadOnlySpan<byte> file, string name)
    {
        using SKData data = SKData.CreateCopy(file);
        using SKCodec? codec = SKCodec.Create(data);
        if (codec is not null)
        {
            var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            if (info.Width is > 0 and <= LargestSide && info.Height is > 0 and <= LargestSide && CanHold(file, info.Width * info.Height))
            {
                var texture = new Texture(info.Width, info.Height);
                if (OnlyMeasures)
                {
                    return texture;
                }

                if (codec.GetPixels(info, (nint)texture.pixels) == SKCodecResult.Success)
                {
                    texture.FindSolid();
                    texture.LoseMargins();
                    return texture;
                }

                texture.Destroy();
            }
        }

        Log.Warn($"{name} is no picture that can be read");
        return null;
    }

    /// <summary>Frees the picture. What still shows it shows nothing.</summary>
    public void Destroy()
    {
        IsAlive = false;
        Abandon();
        GC.SuppressFinalize(this);
    }

    /// <summary>Could a PNG file of this length hold so many pixels? Its packing never does better than 1,032 to 1.</summary>
    private static bool CanHold(ReadOnlySpan<byte> file, long pixels)
    {
        const int DepthAt = 24;
        if (file.Length <= DepthAt + 1)
        {
            return false;
        }

        int channels = file[DepthAt + 1] switch { 2 => 3, 4 => 2, 6 => 4, _ => 1 };
        return pixels * channels * file[DepthAt] / 8 <= file.Length * 1032L;
    }

    internal static Texture FromMultiplied(int width, int height, ReadOnlySpan<uint> pixels)
    {
        var texture = new Texture(width, height);
        pixels.CopyTo(texture.Pixels);
        texture.FindSolid();
        return texture;
    }

    /// <summary>Can this pixel be seen? Counted from the upper left corner; nothing is outside.</summary>
    internal bool IsSolid(int x, int y)
    {
        int at = (y * Width) + x;
        return x >= 0 && y >= 0 && x < Width && y < Height && (solid[at >> 5] & (1u << at)) != 0;
    }

    /// <summary>Uploads the picture now instead of at its first drawing. Does nothing without a window.</summary>
    public void Prepare()
    {
        if (Renderer.Batch is not null && IsAlive)
        {
            Upload();
        }
    }

    /// <summary>Brings the pixels to the graphics card, once.</summary>
    internal void Upload()
    {
        if (Handle != 0 || pixels is null)
        {
            return;
        }

        page = TexturePage.Put(kept.Width, kept.Height, Pixels, alone: TexturePage.IsLarge(Width, Height));
        Handle = page.Page.Handle;
        CardFrom = new Vector2(page.Left - kept.X, page.Top - kept.Y) / page.Page.Size;
        CardSize = new Vector2(Width, Height) / page.Page.Size;
        if (kept != (0, 0, Width, Height))
        {
            var first = new Vector2(page.Left, page.Top);
            CardKept = (first / page.Page.Size, (first + new Vector2(kept.Width, kept.Height)) / page.Page.Size);
        }

        FreePixels();
    }

    /// <summary>
    /// Frees the graphics memory of destroyed and collected textures. Only the drawing thread may call it, once a frame. Their room on
    /// the page stays empty for one more frame: a new picture there would be taken for the old one.
    /// </summary>
    internal static void FreeAbandoned()
    {
        for (; emptied > 0 && abandoned.TryDequeue(out TexturePage.PagePlace? place); emptied--)
        {
            place.GiveBack();
        }

        emptied = abandoned.Count;
    }

    /// <summary>The window was closed, and with it all textures on the graphics card are gone.</summary>
    internal static void LoseWindow()
    {
        White.Destroy();
        White = Solid(Color.White);
        abandoned.Clear();
        emptied = 0;
        TexturePage.Reset();
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void FindSolid()
    {
        for (int i = 0, count = Width * Height; i < count; i++)
        {
            solid[i >> 5] |= (pixels[i] >= LowestSolid ? 1u : 0) << i;
        }
    }

    /// <summary>Only a picture with a page of its own can: a mask reads the margins too, and must not find a neighbour there.</summary>
    private void LoseMargins()
    {
        if (TexturePage.IsLarge(Width, Height))
        {
            kept = Margins.CutOff(Pixels, Width, Height);
            pixels = (uint*)NativeMemory.Realloc(pixels, (nuint)(kept.Width * kept.Height * sizeof(uint)));
        }
    }

    private void FreePixels()
    {
        NativeMemory.Free(pixels);
        pixels = null;
    }

    private void Abandon()
    {
        FreePixels();
        if (page is not null)
        {
            abandoned.Enqueue(page);
            Handle = 0;
            page = null;
        }
    }
}
