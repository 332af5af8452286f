using SkiaSharp;

namespace Pelmora.Engine;

/// <summary>A picture of what was drawn: of the whole window, or of one object alone, that needn't be on the screen.</summary>
public sealed unsafe class Snapshot
{
    private readonly byte[] pixels;

    private Snapshot(Surface surface)
    {
        Width = surface.Width;
        Height = surface.Height;
        pixels = surface.Read();
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>The window as it looks now. Null without a window.</summary>
    public static Snapshot? OfWindow()
    {
        Renderer.DrawFrame();
        return Renderer.Surface is { } surface ? new Snapshot(surface) : null;
    }

    /// <summary>
    /// Draws an object with all below it on a clear ground. The area is told in the space in which the object stands: the world's
    /// or its interface layer's. Null without a window.
    /// </summary>
    public static Snapshot? Of(SceneObject thing, Vector2 from, Vector2 size, int width, int height)
    {
        if (Renderer.Batch is not { } batch)
        {
            return null;
        }

        using var surface = new Surface(width, height);
        using var recording = new Recording();
        Renderer.Record(recording, thing, width, height,
            Matrix3x2.CreateTranslation(-from) * Matrix3x2.CreateScale(new Vector2(width, height) / size));
        new Damage().TakeAll(recording, surface.Whole[0]);
        surface.Clear(Color.Clear, surface.Whole);
        surface.Draw(recording, batch, surface.Whole);
        return new Snapshot(surface);
    }

    /// <summary>How far any channel of any pixel is from that of another picture of this size, from 0 to 255.</summary>
    public int LargestDifference(Snapshot other)
    {
        int largest = 0;
        for (int i = pixels.AsSpan().CommonPrefixLength(other.pixels); i < pixels.Length; i++)
        {
            largest = Math.Max(largest, Math.Abs(pixels[i] - other.pixels[i]));
        }

        return largest;
    }

    public byte[] ToPng()
    {
        fixed (byte* at = pixels)
        {
            using var map = new SKPixmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)at);
            using SKData data = map.Encode(SKEncodedImageFormat.Png, 100)!;
            return data.ToArray();
        }
    }

    /// <summary>The colour of a pixel, counted from the lower left corner; colours are multiplied by their alpha.</summary>
    public Color At(int x, int y)
    {
        int i = (((Height - 1 - y) * Width) + x) * 4;
        return new Color(pixels[i] / 255f, pixels[i + 1] / 255f, pixels[i + 2] / 255f, pixels[i + 3] / 255f);
    }
}
