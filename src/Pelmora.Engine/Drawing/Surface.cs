using System.Runtime.InteropServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// A picture to draw on that keeps what it shows, unlike the window. It lies in memory as windows do, top row first and blue before
/// red: without a graphics card, showing it is then a plain copy.
/// </summary>
internal sealed unsafe partial class Surface : IDisposable
{
    /// <summary>The viewport reaches so many pixels beyond each edge.</summary>
    public const int Margin = 128;

    private const uint Window = 0;

    private readonly uint frame;

    public Surface(int width, int height)
    {
        Width = width;
        Height = height;
        Whole = [new Box(0, 0, width, height)];
        Handle = Gl.NewTexture(width, height);
        frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, Handle, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
    }

    /// <summary>The graphics card's number for its texture.</summary>
    public uint Handle { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>All of it, as a list of parts.</summary>
    public IReadOnlyList<Box> Whole { get; }

    public void Clear(Color ground, IReadOnlyList<Box> parts)
    {
        uint color = ground.ToBytes();
        Rlgl.EnableFramebuffer(frame);
        Rlgl.EnableScissorTest();
        Rlgl.ClearColor((byte)color, (byte)(color >> 8), (byte)(color >> 16), (byte)(color >> 24));
        for (int i = 0; i < parts.Count; i++)
        {
            Cut(parts[i]);
            Rlgl.ClearScreenBuffers();
        }

        Rlgl.DisableScissorTest();
        Rlgl.DisableFramebuffer();
    }

    /// <summary>Draws the given parts of a recording over what is there. No two of them may overlap.</summary>
    public void Draw(Recording recording, Batcher batch, IReadOnlyList<Box> parts)
    {
        Begin(recording, batch);
        for (int i = 0; i < parts.Count; i++)
        {
            batch.Add(parts[i]);
        }

        End(batch);
    }

    /// <summary>Lays the given parts of a clear sheet of this size over what is there, as far as they lie in the covered boxes.</summary>
    public void Lay(Sheet sheet, IReadOnlyList<Box> covered, Batcher batch, IReadOnlyList<Box> parts)
    {
        Begin(sheet.Now, batch);
        for (int i = 0; i < parts.Count; i++)
        {
            for (int j = 0; j < covered.Count; j++)
            {
                batch.Add(sheet.Surface!, covered[j].Within(parts[i]));
            }
        }

        End(batch);
    }

    /// <summary>Nothing is drawn outside this part from now on.</summary>
    public void Cut(in Box part) => Rlgl.Scissor(part.Left, Height - part.Top, part.Width, part.Height);

    /// <summary>Copies some parts of another surface of this size.</summary>
    public void Take(Surface other, IReadOnlyList<Box> parts)
    {
        for (int i = 0; i < parts.Count; i++)
        {
            other.Copy(parts[i], frame, parts[i]);
        }
    }

    /// <summary>Copies another surface of this size, moved by whole pixels.</summary>
    public void Take(Surface other, Vector2 slide)
    {
        Box kept = Whole[0].Moved(slide).Within(Whole[0]);
        other.Copy(kept.Moved(-slide), frame, kept);
    }

    /// <summary>Copies some parts to the window.</summary>
    public void Show(IReadOnlyList<Box> parts)
    {
        for (int i = 0; i < parts.Count; i++)
        {
            Copy(parts[i], Window, parts[i]);
        }
    }

    /// <summary>RGBA rows from the top, colours multiplied by their alpha.</summary>
    public byte[] Read()
    {
        byte[] pixels = new byte[Width * Height * 4];
        void* read = Rlgl.ReadTexturePixels(Handle, Width, Height, PixelFormat.UncompressedR8G8B8A8);
        if (read != null)
        {
            new ReadOnlySpan<byte>(read, pixels.Length).CopyTo(pixels);
            Raylib.MemFree(read);
        }

        return pixels;
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(frame);
        Rlgl.UnloadTexture(Handle);
    }

    // The binding of Raylib-cs has lost the parameters, and what Raylib calls a width and a height are the far edges.
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(
        int fromLeft, int fromBottom, int fromRight, int fromTop, int toLeft, int toBottom, int toRight, int toTop, int mask);

    private static void End(Batcher batch)
    {
        batch.Flush();
        Rlgl.DisableScissorTest();
        Rlgl.DisableFramebuffer();
    }

    private void Begin(Recording recording, Batcher batch)
    {
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(-Margin, -Margin, Width + (2 * Margin), Height + (2 * Margin));
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.EnableScissorTest();
        batch.Begin(recording, this);
    }

    private void Copy(in Box part, uint target, in Box to)
    {
        const uint ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9;
        const int ColorBuffer = 0x4000;
        Rlgl.BindFramebuffer(ReadFramebuffer, frame);
        Rlgl.BindFramebuffer(DrawFramebuffer, target);
        (int bottom, int top) = target == Window ? (to.Bottom, to.Top) : (Height - to.Bottom, Height - to.Top);
        Blit(part.Left, Height - part.Bottom, part.Right, Height - part.Top, to.Left, bottom, to.Right, top, ColorBuffer);
        Rlgl.DisableFramebuffer();
    }
}
