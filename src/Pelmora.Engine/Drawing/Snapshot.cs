using System.Numerics;
using Raylib_cs;
using SkiaSharp;

namespace Pelmora.Engine;

/// <summary>A picture of what was drawn: of the whole window, or of one object alone, that needn't be on the screen.</summary>
public sealed unsafe class Snapshot
{
    private readonly byte[] pixels;

    private Snapshot(int width, int height, byte[] pixels)
    {
        Width = width;
        Height = height;
        this.pixels = pixels;
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Draws the window's content once more and keeps it. Null without a window.</summary>
    public static Snapshot? OfWindow()
    {
        if (Renderer.Batch is null)
        {
            return null;
        }

        Renderer.DrawFrame();
        return Take(Rlgl.ReadScreenPixels(Screen.Width, Screen.Height), Screen.Width, Screen.Height, upsideDown: false);
    }

    /// <summary>
    /// Draws an object with all below it on a clear ground. The area is told in the space in which the object stands: the world's
    /// or its interface layer's. Null without a window.
    /// </summary>
    public static Snapshot? Of(SceneObject thing, Vector2 from, Vector2 size, int width, int height)
    {
        if (Renderer.Batch is not { } batch || Renderer.Painter is not { } painter)
        {
            return null;
        }

        uint texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        uint frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        batch.Begin(width, height);
        painter.SetSpace(1, Vector2.Zero);
        InterfacePass.DrawTree(thing, painter, batch, Matrix3x2.CreateTranslation(-from) * Matrix3x2.CreateScale(new Vector2(width, height) / size));
        batch.Flush();
        Rlgl.DisableFramebuffer();
        Snapshot? taken = Take(Rlgl.ReadTexturePixels(texture, width, height, PixelFormat.UncompressedR8G8B8A8), width, height, upsideDown: true);
        Rlgl.UnloadFramebuffer(frame);
        Rlgl.UnloadTexture(texture);
        return taken;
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

    private static Snapshot? Take(void* read, int width, int height, bool upsideDown)
    {
        if (read is null)
        {
            return null;
        }

        byte[] pixels = new byte[width * height * 4];
        for (int row = 0; row < height; row++)
        {
            int from = upsideDown ? height - 1 - row : row;
            new ReadOnlySpan<byte>((byte*)read + (from * width * 4), width * 4).CopyTo(pixels.AsSpan(row * width * 4));
        }

        Raylib.MemFree(read);
        return new Snapshot(width, height, pixels);
    }
}
