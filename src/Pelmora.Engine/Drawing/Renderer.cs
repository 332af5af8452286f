using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// Draws a whole frame: the world through the main camera, then the interface layers.
/// The backdrop of a place is most of its pixels and hardly ever changes, so it has a sheet of its own; the front sheet copies from it.
/// The interface stands still while the view moves behind it, so it has a clear sheet too, which is laid over the front.
/// </summary>
internal static class Renderer
{
    // A covered window may lose its picture, so it is shown again now and then even if nothing has changed.
    private const int FramesBetweenShows = 10;

    private static readonly Sheet backdrop = new();
    private static readonly Sheet front = new();
    private static readonly Sheet overlay = new();
    private static readonly Coverage overlaid = new();
    private static Color ground;
    private static long lastShow;

    /// <summary>The number of the last drawn frame; 0 without a window.</summary>
    public static long FrameNumber { get; private set; }

    /// <summary>None without a window.</summary>
    public static Batcher? Batch { get; private set; }

    public static Painter Painter { get; } = new();

    /// <summary>What the window shows.</summary>
    public static Surface? Surface => front.Surface;

    /// <summary>Once, after the window was opened.</summary>
    public static void Start()
    {
        // A second window starts with the default blending, while Raylib still remembers the mode that was set for the first. This resets
        // it.
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Gl.Start();
        Batch = new Batcher();
    }

    public static void Stop()
    {
        GlyphAtlas.Reset();
        Batch?.Dispose();
        Batch = null;
        backdrop.Dispose();
        front.Dispose();
        overlay.Dispose();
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
        if (Raylib.IsWindowMinimized())
        {
            return false;
        }

        Record();
        Compare();
        IReadOnlyList<Box> changed = front.Damage.Boxes;
        bool isDue = FrameNumber >= lastShow + FramesBetweenShows;
        if (changed.Count == 0 && !isDue)
        {
            return false;
        }

        Batch.StartCounting();
        backdrop.Mend(ground, Batch);
        overlay.Mend(Color.Clear, Batch);
        front.Surface!.Take(backdrop.Surface!, changed);
        front.Surface.Draw(front.Now, Batch, changed);
        front.Surface.Lay(overlay, overlaid.Boxes, Batch, changed);
        lastShow = isDue ? FrameNumber : lastShow;
        front.Surface.Show(Gl.KeepsWindow && !isDue ? changed : front.Surface.Whole);
        return true;
    }

    /// <summary>Records what is visible.</summary>
    public static void Record()
    {
        Recording behind = backdrop.Begin();
        Recording recording = front.Begin();
        if (Camera.Main is { IsActive: true } camera)
        {
            // The view moves by whole pixels: nothing shimmers, and the backdrop can slide along.
            float scale = camera.PixelsPerUnit;
            var space = new Space(scale, Vector2.Round(-camera.View.From * scale));
            behind.SetSpace(space);
            recording.SetSpace(space);
            WorldPass.Draw(Painter, behind, recording, -space.Start / scale, (Screen.Size - space.Start) / scale);
        }

        Painter.Begin(overlay.Begin());
        InterfacePass.Draw(Painter, overlay.Now);
    }

    /// <summary>The next frame is drawn whole.</summary>
    public static void Forget()
    {
        backdrop.Forget();
        overlay.Forget();
    }

    /// <summary>Records an object with all below it, without any effect on the window's frames.</summary>
    public static void Record(Recording recording, SceneObject thing, int width, int height, in Matrix3x2 toPixels)
    {
        recording.Begin(width, height);
        Painter.Begin(recording);
        InterfacePass.DrawTree(thing, Painter, recording, toPixels);
    }

    /// <summary>
    /// The upright bounding box of a drawable. If it throws, the drawable is disabled and everything else is still drawn.
    /// </summary>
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

    /// <summary>Draws one drawable, and disables it if it throws.</summary>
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

        Sheet? sheet = recording == backdrop.Now ? backdrop : recording == front.Now ? front : recording == overlay.Now ? overlay : null;
        if (sheet is not null)
        {
            bool wasThere = drawable.SeenIn == FrameNumber - 1 && drawable.Sheet == sheet;
            drawable.Stroke = recording.EndStroke(first, wasThere ? drawable.Stroke : -1);
            drawable.Sheet = sheet;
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
        if (wanted != ground)
        {
            ground = wanted;
            backdrop.Forget();
        }

        backdrop.Compare(followsCamera: true);
        overlay.Compare(followsCamera: false);
        if (overlay.Damage.Boxes.Count > 0)
        {
            overlaid.Find(overlay.Now, overlay.Surface!.Whole[0]);
        }

        if (backdrop.HasSlid || backdrop.Damage.IsWhole || overlay.Damage.IsWhole)
        {
            front.Forget();
        }

        front.Compare(followsCamera: false);
        front.Damage.Add(backdrop.Damage.Boxes);
        front.Damage.Add(overlay.Damage.Boxes);
    }
}
