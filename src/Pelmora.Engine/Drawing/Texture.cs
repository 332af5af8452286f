using System.Collections;
using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pelmora.Engine;

/// <summary>
/// A picture on the graphics card: RGBA, bilinear, clamped. Its pixels are kept until the first drawing uploads them, so textures
/// can be made and measured without a window.
/// </summary>
public sealed class Texture
{
    private const int LargestSide = 8192;

    // Soft edges and shadows don't count as solid.
    private const uint LowestSolid = 64u << 24;

    private static readonly ConcurrentQueue<TexturePage.PagePlace> abandoned = new();
    private static int lastId;
    private static int emptied;

    private readonly BitArray solid;
    private uint[]? pixels;
    private TexturePage.PagePlace? page;

    /// <summary>Rows from the top, colours multiplied by their alpha.</summary>
    private Texture(int width, int height, uint[] pixels)
    {
        Width = width;
        Height = height;
        this.pixels = pixels;
        solid = FindSolid(pixels);
        Id = Interlocked.Increment(ref lastId);
    }

    // Plain pixels made in code are often dropped without a word; the graphics card must not keep them for ever.
    ~Texture() => Abandon();

    /// <summary>Unique for the run: two decodings of one file give two identities.</summary>
    public int Id { get; }

    public int Width { get; }

    public int Height { get; }

    public bool IsAlive { get; private set; } = true;

    /// <summary>Plain colours are drawn with it.</summary>
    internal static Texture White { get; private set; } = Solid(Color.White);

    /// <summary>The graphics card's number for the texture that holds it; 0 before the upload.</summary>
    internal uint Handle { get; private set; }

    /// <summary>Where the picture lies on that texture, both counted from the top.</summary>
    internal Vector2 CardFrom { get; private set; }

    internal Vector2 CardSize { get; private set; } = Vector2.One;

    /// <summary>The middle of its first pixel, for plain colours.</summary>
    internal (Vector2 From, Vector2 To) Middle
    {
        get
        {
            Vector2 middle = CardFrom + (CardSize / new Vector2(Width, Height) / 2);
            return (middle, middle);
        }
    }

    /// <summary>Takes RGBA rows from the top whose colours aren't multiplied by their alpha.</summary>
    public static Texture FromPixels(int width, int height, byte[] rgba)
    {
        if (rgba.Length != width * height * 4)
        {
            throw new ArgumentException("the pixels don't fit the size");
        }

        uint[] own = new uint[width * height];
        MemoryMarshal.Cast<byte, uint>(rgba).CopyTo(own);
        foreach (ref uint pixel in own.AsSpan())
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

        return new Texture(width, height, own);
    }

    /// <summary>A texture of one pixel, for shades and blockers.</summary>
    public static Texture Solid(Color color) => FromPixels(1, 1, BitConverter.GetBytes(color.ToBytes()));

    /// <summary>Decodes PNG data; null for a damaged file, with a log line that names it. Any thread may do it.</summary>
    public static unsafe Texture? FromPng(ReadOnlySpan<byte> file, string name)
    {
        using SKData data = SKData.CreateCopy(file);
        using SKCodec? codec = SKCodec.Create(data);
        if (codec is not null)
        {
            var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            if (info.Width is > 0 and <= LargestSide && info.Height is > 0 and <= LargestSide)
            {
                uint[] pixels = GC.AllocateUninitializedArray<uint>(info.Width * info.Height);
                fixed (uint* at = pixels)
                {
                    if (codec.GetPixels(info, (nint)at) == SKCodecResult.Success)
                    {
                        return new Texture(info.Width, info.Height, pixels);
                    }
                }
            }
        }

        Log.Warn($"{name} is no picture that can be read");
        return null;
    }

    /// <summary>Frees the picture. What still shows it shows nothing.</summary>
    public void Destroy()
    {
        IsAlive = false;
        pixels = null;
        Abandon();
        GC.SuppressFinalize(this);
    }

    internal static Texture FromMultiplied(int width, int height, uint[] pixels) => new(width, height, pixels);

    /// <summary>Can this pixel be seen? Counted from the upper left corner; nothing is outside.</summary>
    internal bool IsSolid(int x, int y) => x >= 0 && y >= 0 && x < Width && y < Height && solid[(y * Width) + x];

    /// <summary>Brings the pixels to the graphics card, once.</summary>
    internal void Upload()
    {
        if (Handle != 0 || pixels is null)
        {
            return;
        }

        page = TexturePage.Put(Width, Height, pixels);
        Handle = page.Page.Handle;
        CardFrom = new Vector2(page.Left, page.Top) / page.Page.Size;
        CardSize = new Vector2(Width, Height) / page.Page.Size;
        pixels = null;
    }

    /// <summary>
    /// Gives back what destroyed and forgotten textures held. Only the thread that draws may do it, once a frame. Their room stays
    /// empty for one more frame: a new picture in the same place would pass for the old one.
    /// </summary>
    internal static void FreeAbandoned()
    {
        for (; emptied > 0 && abandoned.TryDequeue(out TexturePage.PagePlace? place); emptied--)
        {
            place.GiveBack();
        }

        emptied = abandoned.Count;
    }

    /// <summary>The window and all that lay on its graphics card are gone.</summary>
    internal static void LoseWindow()
    {
        White.Destroy();
        White = Solid(Color.White);
        abandoned.Clear();
        emptied = 0;
        TexturePage.Reset();
    }

    private static BitArray FindSolid(uint[] pixels)
    {
        int[] bits = new int[(pixels.Length + 31) / 32];
        for (int i = 0; i < pixels.Length; i++)
        {
            if (pixels[i] >= LowestSolid)
            {
                bits[i >> 5] |= 1 << (i & 31);
            }
        }

        return new BitArray(bits);
    }

    private void Abandon()
    {
        if (page is not null)
        {
            abandoned.Enqueue(page);
            Handle = 0;
            page = null;
        }
    }
}
