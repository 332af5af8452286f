using System.Collections.Concurrent;
using Raylib_cs;
using SkiaSharp;

namespace Pelmora.Engine;

/// <summary>
/// A picture on the graphics card: RGBA, bilinear, clamped, with mip levels. Its pixels are kept until the first drawing uploads
/// them, so textures can be made and measured without a window.
/// </summary>
public sealed class Texture
{
    private static readonly ConcurrentQueue<uint> abandoned = new();
    private static int lastId;

    private Texture(int width, int height, byte[]? pixels)
    {
        Width = width;
        Height = height;
        Pixels = pixels;
        Id = Interlocked.Increment(ref lastId);
    }

    // Plain pixels made in code are often dropped without a word; the graphics card must not keep them for ever.
    ~Texture() => Abandon();

    /// <summary>Unique for the run: two decodings of one file give two identities.</summary>
    public int Id { get; }

    public int Width { get; }

    public int Height { get; }

    public bool IsAlive { get; private set; } = true;

    /// <summary>RGBA rows from the top, colours multiplied by their alpha, until they are uploaded.</summary>
    internal byte[]? Pixels { get; set; }

    /// <summary>The graphics card's number for it; 0 before the upload.</summary>
    internal uint Handle { get; set; }

    /// <summary>Letters are drawn pixel for pixel and need no smaller copies.</summary>
    internal bool HasMipLevels { get; init; } = true;

    /// <summary>The place in the batch's set of textures, valid while <see cref="BatchSet"/> is the batch's number.</summary>
    internal int BatchSlot { get; set; }

    internal long BatchSet { get; set; } = -1;

    /// <summary>Takes RGBA rows from the top whose colours aren't multiplied by their alpha.</summary>
    public static Texture FromPixels(int width, int height, byte[] rgba)
    {
        if (rgba.Length != width * height * 4)
        {
            throw new ArgumentException("the pixels don't fit the size");
        }

        byte[] own = [.. rgba];
        for (int i = 0; i < own.Length; i += 4)
        {
            int a = own[i + 3];
            if (a != 255)
            {
                own[i] = (byte)(((own[i] * a) + 127) / 255);
                own[i + 1] = (byte)(((own[i + 1] * a) + 127) / 255);
                own[i + 2] = (byte)(((own[i + 2] * a) + 127) / 255);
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
                byte[] pixels = GC.AllocateUninitializedArray<byte>(info.BytesSize);
                fixed (byte* at = pixels)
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
        Pixels = null;
        Abandon();
        GC.SuppressFinalize(this);
    }

    internal static Texture Empty(int width, int height) => new(width, height, new byte[width * height * 4]) { HasMipLevels = false };

    /// <summary>Replaces a part, counted from the upper left corner. Only the thread that draws may do it.</summary>
    internal unsafe void Update(int x, int y, int width, int height, byte[] pixels)
    {
        Upload();
        fixed (byte* at = pixels)
        {
            Rlgl.UpdateTexture(Handle, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, at);
        }
    }

    /// <summary>Brings the pixels to the graphics card, once.</summary>
    internal unsafe void Upload()
    {
        if (Handle != 0 || Pixels is not { } pixels)
        {
            return;
        }

        fixed (byte* at = pixels)
        {
            Handle = Rlgl.LoadTexture(at, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
        }

        bool small = HasMipLevels && (Width > 1 || Height > 1);
        if (small)
        {
            int levels = 1;
            Rlgl.GenTextureMipmaps(Handle, Width, Height, PixelFormat.UncompressedR8G8B8A8, &levels);
        }

        const int MagnifyFilter = 0x2800, MinifyFilter = 0x2801, WrapAcross = 0x2802, WrapDown = 0x2803;
        const int Linear = 0x2601, LinearMipLinear = 0x2703, ClampToEdge = 0x812F;
        Rlgl.TextureParameters(Handle, MagnifyFilter, Linear);
        Rlgl.TextureParameters(Handle, MinifyFilter, small ? LinearMipLinear : Linear);
        Rlgl.TextureParameters(Handle, WrapAcross, ClampToEdge);
        Rlgl.TextureParameters(Handle, WrapDown, ClampToEdge);
        Pixels = null;
    }

    /// <summary>Gives back what destroyed and forgotten textures held. Only the thread that draws may do it.</summary>
    internal static void FreeAbandoned()
    {
        while (abandoned.TryDequeue(out uint handle))
        {
            Rlgl.UnloadTexture(handle);
        }
    }

    private const int LargestSide = 8192;

    private void Abandon()
    {
        if (Handle != 0)
        {
            abandoned.Enqueue(Handle);
            Handle = 0;
        }
    }
}
