namespace Pelmora.Engine;

/// <summary>
/// A picture on the graphics card: RGBA, bilinear, clamped, with mip levels. Its pixels are kept until the first drawing uploads
/// them, so textures can be made and measured without a window.
/// </summary>
public sealed class Texture
{
    private static int lastId;

    private Texture(int width, int height, byte[]? pixels)
    {
        Width = width;
        Height = height;
        Pixels = pixels;
        Id = Interlocked.Increment(ref lastId);
    }

    /// <summary>Unique for the run: two decodings of one file give two identities.</summary>
    public int Id { get; }

    public int Width { get; }

    public int Height { get; }

    public bool IsAlive { get; private set; } = true;

    /// <summary>RGBA rows from the top, not premultiplied, until they are uploaded.</summary>
    internal byte[]? Pixels { get; set; }

    /// <summary>The graphics card's number for it; 0 before the upload.</summary>
    internal uint Handle { get; set; }

    public static Texture FromPixels(int width, int height, byte[] rgba) =>
        rgba.Length == width * height * 4 ? new Texture(width, height, rgba) : throw new ArgumentException("the pixels don't fit the size");

    /// <summary>A texture of one pixel, for shades and blockers.</summary>
    public static Texture Solid(Color color) => new(1, 1, BitConverter.GetBytes(color.ToBytes()));

    /// <summary>Decodes PNG data; null for a damaged file, with a log line that names it.</summary>
    public static Texture? FromPng(ReadOnlySpan<byte> file, string name) => throw new NotImplementedException();

    /// <summary>Frees the picture. What still shows it shows nothing.</summary>
    public void Destroy() => IsAlive = false;
}
