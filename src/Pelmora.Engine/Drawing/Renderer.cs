using System.Numerics;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>Draws a whole frame: the world through the main camera, then the interface layers.</summary>
internal static class Renderer
{
    /// <summary>The number of the last drawn frame; 0 without a window.</summary>
    public static long FrameNumber { get; private set; }

    /// <summary>None without a window.</summary>
    public static Batcher? Batch { get; private set; }

    public static Painter? Painter { get; private set; }

    /// <summary>Once, after the window was opened.</summary>
    public static void Start()
    {
        // A second window starts with the usual blending, though Raylib still believes in what was set for the first.
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Batch = new Batcher();
        Painter = new Painter(Batch);
    }

    public static void Stop()
    {
        GlyphAtlas.Reset();
        Batch?.Dispose();
        Texture.FreeAbandoned();
        TexturePage.Reset();
        Batch = null;
        Painter = null;
    }

    public static void DrawFrame()
    {
        if (Batch is not { } batch || Painter is not { } painter)
        {
            return;
        }

        FrameNumber++;
        GlyphAtlas.Tidy();
        Texture.FreeAbandoned();
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        uint background = (Camera.Main?.Background ?? Color.Black).ToBytes();
        Rlgl.ClearColor((byte)background, (byte)(background >> 8), (byte)(background >> 16), 255);
        Rlgl.ClearScreenBuffers();
        batch.Begin(Screen.Width, Screen.Height);
        if (Camera.Main is { IsActive: true } camera)
        {
            (Vector2 from, Vector2 to) = camera.View;
            float scale = camera.PixelsPerUnit;
            batch.SetSpace(scale, -from * scale);
            painter.SetSpace(scale, -from * scale);
            WorldPass.Draw(painter, from, to);
        }

        batch.SetSpace(1, Vector2.Zero);
        painter.SetSpace(1, Vector2.Zero);
        InterfacePass.Draw(painter, batch);
        batch.Flush();
    }

    /// <summary>Draws one thing. If it fails, it is switched off, and everything else goes on.</summary>
    public static void Draw(Drawable drawable, Painter painter, in Matrix3x2 place)
    {
        drawable.SeenIn = FrameNumber;
        painter.Matrix = place;
        try
        {
            drawable.Draw(painter);
        }
        catch (Exception error)
        {
            Log.Error($"the drawing of {drawable}", error);
            drawable.Enabled = false;
        }
    }
}
