using System.Numerics;

namespace Pelmora.Engine;

/// <summary>The drawing area in real pixels; the one place that knows how window, drawing and pointer sizes belong together.</summary>
public static class Screen
{
    public static int Width { get; private set; } = 1280;

    public static int Height { get; private set; } = 800;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Raised once after the size has rested for a quarter of a second.</summary>
    public static Signal Resized { get; } = new();

    public static bool FullScreen { get; set; }

    /// <summary>For tests without a window, and for the window's loop.</summary>
    public static void SetSize(int width, int height) => (Width, Height) = (width, height);
}
