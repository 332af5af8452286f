namespace Pelmora.Engine;

/// <summary>The drawing area in real pixels; the one place that knows how window, drawing and pointer sizes belong together.</summary>
public static class Screen
{
    private const double RestSeconds = 0.25;

    private static Vector2 reported = new(1280, 800);
    private static double restedFor;

    public static int Width { get; private set; } = 1280;

    public static int Height { get; private set; } = 800;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Raised once after the size has rested for a quarter of a second.</summary>
    public static Signal Resized { get; } = new();

    /// <summary>F11 switches it too.</summary>
    public static bool FullScreen { get; set; }

    /// <summary>For tests without a window, and for the window's loop.</summary>
    public static void SetSize(int width, int height)
    {
        if (Width != width || Height != height)
        {
            (Width, Height) = (width, height);
            restedFor = 0;
        }
    }

    /// <summary>Reports a new size once it rests. Part of every frame.</summary>
    internal static void Follow(double seconds)
    {
        if (reported == Size)
        {
            return;
        }

        restedFor += seconds;
        if (restedFor >= RestSeconds)
        {
            reported = Size;
            Resized.Raise();
        }
    }
}
