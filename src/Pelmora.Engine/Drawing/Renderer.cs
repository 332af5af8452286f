using System.Numerics;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>Draws a whole frame: the world through the main camera, then the interface layers.</summary>
internal static class Renderer
{
    // A window that was covered may have forgotten its picture: it gets it again now and then, though nothing has changed.
    private const int FramesBetweenShows = 10;

    private static readonly Damage damage = new();
    private static Recording now = new();
    private static Recording before = new();
    private static Surface? surface;
    private static Color ground;
    private static bool isForgotten;
    private static long lastShow;

    /// <summary>The number of the last drawn frame; 0 without a window.</summary>
    public static long FrameNumber { get; private set; }

    /// <summary>None without a window.</summary>
    public static Batcher? Batch { get; private set; }

    public static Painter Painter { get; } = new();

    /// <summary>What the window shows.</summary>
    public static Surface? Surface => surface;

    /// <summary>Once, after the window was opened.</summary>
    public static void Start()
    {
        // A second window starts with the usual blending, though Raylib still believes in what was set for the first.
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Gl.Start();
        Batch = new Batcher();
    }

    public static void Stop()
    {
        GlyphAtlas.Reset();
        Batch?.Dispose();
        Batch = null;
        surface?.Dispose();
        surface = null;
        Texture.LoseWindow();
    }

    /// <summary>Draws what has changed since the last frame. True when the window has to show it.</summary>
    public static bool DrawFrame()
    {
        if (Batch is null)
        {
            return false;
        }

        FrameNumber++;
        GlyphAtlas.Tidy();
        Texture.FreeAbandoned();
        Record();
        Compare();
        bool isDue = FrameNumber >= lastShow + FramesBetweenShows;
        if (damage.Boxes.Count == 0 && !isDue)
        {
            return false;
        }

        surface!.Draw(now, Batch, ground, damage.Boxes);
        if (isDue || damage.IsWhole || !Gl.KeepsWindow)
        {
            lastShow = FrameNumber;
            surface.Show(surface.Whole);
        }
        else
        {
            surface.Show(damage.Boxes);
        }

        return true;
    }

    /// <summary>Gathers what is to be seen.</summary>
    public static void Record()
    {
        (now, before) = (before, now);
        Recording recording = now;
        recording.Begin(Screen.Width, Screen.Height);
        if (Camera.Main is { IsActive: true } camera)
        {
            (Vector2 from, Vector2 to) = camera.View;
            float scale = camera.PixelsPerUnit;
            recording.SetSpace(new Space(scale, -from * scale));
            Painter.Begin(recording);
            WorldPass.Draw(Painter, recording, from, to);
        }

        recording.SetSpace(new Space(1, Vector2.Zero));
        Painter.Begin(recording);
        InterfacePass.Draw(Painter, recording);
    }

    /// <summary>The next frame is drawn whole.</summary>
    public static void Forget() => isForgotten = true;

    /// <summary>Records an object with all below it, without a trace in the window's own frames.</summary>
    public static void Record(Recording recording, SceneObject thing, int width, int height, in Matrix3x2 toPixels)
    {
        recording.Begin(width, height);
        Painter.Begin(recording);
        InterfacePass.DrawTree(thing, Painter, recording, toPixels);
    }

    /// <summary>The upright box around a thing. A thing that cannot tell its own is switched off, and everything else goes on.</summary>
    public static (Vector2 From, Vector2 To) Measure(Drawable drawable, in Matrix3x2 place)
    {
        try
        {
            (Vector2 from, Vector2 to) = drawable.LocalBounds;
            return Geometry.Box(from, to, place);
        }
        catch (Exception error)
        {
            Log.Error($"the measuring of {drawable}", error);
            drawable.Enabled = false;
            return default;
        }
    }

    /// <summary>Draws one thing. If it fails, it is switched off as well.</summary>
    public static void Draw(Drawable drawable, Painter painter, Recording recording, in Matrix3x2 place)
    {
        int first = recording.Quads;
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

        if (recording == now)
        {
            drawable.Stroke = recording.EndStroke(first, drawable.SeenIn == FrameNumber - 1 ? drawable.Stroke : -1);
            drawable.SeenIn = FrameNumber;
        }
        else
        {
            recording.EndStroke(first, -1);
        }
    }

    private static void Compare()
    {
        Color wanted = Camera.Main?.Background ?? Color.Black;
        bool fits = surface is not null && surface.Width == Screen.Width && surface.Height == Screen.Height;
        if (fits && wanted == ground && !isForgotten)
        {
            damage.Find(before, now, surface!.Whole[0]);
            return;
        }

        if (!fits)
        {
            surface?.Dispose();
            surface = new Surface(Screen.Width, Screen.Height);
        }

        ground = wanted;
        isForgotten = false;
        damage.TakeAll(now, surface!.Whole[0]);
    }
}
