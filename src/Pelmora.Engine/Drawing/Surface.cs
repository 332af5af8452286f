using System.Runtime.InteropServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>A picture to draw on that keeps what it shows, unlike the window.</summary>
internal sealed unsafe partial class Surface : IDisposable
{
    private readonly uint texture;
    private readonly uint frame;

    public Surface(int width, int height)
    {
        Width = width;
        Height = height;
        Whole = [new Box(0, 0, width, height)];
        texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>All of it, as a list of parts.</summary>
    public IReadOnlyList<Box> Whole { get; }

    /// <summary>Draws the given parts of a recording on the given ground. No two of them may overlap.</summary>
    public void Draw(Recording recording, Batcher batch, Color ground, IReadOnlyList<Box> parts)
    {
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, Width, Height);
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.EnableScissorTest();
        uint color = ground.ToBytes();
        Rlgl.ClearColor((byte)color, (byte)(color >> 8), (byte)(color >> 16), (byte)(color >> 24));
        batch.Begin(recording, Width, Height);
        for (int i = 0; i < parts.Count; i++)
        {
            Box part = parts[i];
            Rlgl.Scissor(part.Left, part.Bottom, part.Width, part.Height);
            Rlgl.ClearScreenBuffers();
            batch.Add(part);
        }

        batch.Flush();
        Rlgl.DisableScissorTest();
        Rlgl.DisableFramebuffer();
    }

    /// <summary>Copies some parts to the window.</summary>
    public void Show(IReadOnlyList<Box> parts)
    {
        const uint ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9;
        const int ColorBuffer = 0x4000;
        Rlgl.BindFramebuffer(ReadFramebuffer, frame);
        Rlgl.BindFramebuffer(DrawFramebuffer, 0);
        for (int i = 0; i < parts.Count; i++)
        {
            Box part = parts[i];
            Blit(part.Left, part.Bottom, part.Right, part.Top, part.Left, part.Bottom, part.Right, part.Top, ColorBuffer);
        }

        Rlgl.DisableFramebuffer();
    }

    /// <summary>RGBA rows from the top, colours multiplied by their alpha.</summary>
    public byte[] Read()
    {
        byte[] pixels = new byte[Width * Height * 4];
        byte* read = (byte*)Rlgl.ReadTexturePixels(texture, Width, Height, PixelFormat.UncompressedR8G8B8A8);
        for (int row = 0; row < Height && read != null; row++)
        {
            new ReadOnlySpan<byte>(read + ((Height - 1 - row) * Width * 4), Width * 4).CopyTo(pixels.AsSpan(row * Width * 4));
        }

        Raylib.MemFree(read);
        return pixels;
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(frame);
        Rlgl.UnloadTexture(texture);
    }

    // The binding of Raylib-cs has lost the parameters, and what Raylib calls a width and a height are the far edges.
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(
        int fromLeft, int fromBottom, int fromRight, int fromTop, int toLeft, int toBottom, int toRight, int toTop, int mask);
}
