using System.Numerics;

namespace Pelmora.Engine;

/// <summary>Keys that the game and its fields react to. What is typed comes as text, not as keys.</summary>
public enum Key
{
    None,
    Space,
    Return,
    Escape,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    Shift,
    Control,
    Alt,
    A,
    C,
    V,
    X,
    Z,
    F11,
}

/// <summary>What a window (or a test) reports for one frame.</summary>
public sealed class InputFrame
{
    /// <summary>In the drawing area's pixels from its lower left corner.</summary>
    public Vector2 Pointer { get; set; }

    /// <summary>Is the primary button down?</summary>
    public bool Down { get; set; }

    /// <summary>Was it pressed and let go again since the last frame?</summary>
    public bool Clicked { get; set; }

    /// <summary>Notches since the last frame, up positive.</summary>
    public float Wheel { get; set; }

    public string Typed { get; set; } = "";

    public HashSet<Key> Keys { get; } = [];

    /// <summary>Keys pressed in this frame or repeated by being held.</summary>
    public List<Key> Strokes { get; } = [];
}

/// <summary>The pointer as the game sees it: one touch that stands still until the mouse has really moved.</summary>
public static class Input
{
    /// <summary>A press becomes a drag only after this many pixels.</summary>
    public const float DragDistance = 4;

    /// <summary>Pixels from the lower left corner of the drawing area.</summary>
    public static Vector2 Pointer { get; private set; }

    /// <summary>The primary button went down in this frame.</summary>
    public static bool Pressed { get; private set; }

    public static bool Held { get; private set; }

    /// <summary>The primary button went up in this frame.</summary>
    public static bool Released { get; private set; }

    /// <summary>Has the held (or just released) press become a drag?</summary>
    public static bool IsDrag { get; private set; }

    /// <summary>The pointer's way since the last frame while dragging, else zero.</summary>
    public static Vector2 DragStep { get; private set; }

    /// <summary>Notches in this frame, up positive. The interface takes those that belong to it.</summary>
    public static float Wheel { get; internal set; }

    public static string Typed { get; private set; } = "";

    /// <summary>Strokes of this frame in their order, repeats of held keys included.</summary>
    public static IReadOnlyList<Key> Strokes { get; private set; } = [];

    public static bool IsDown(Key key) => throw new NotImplementedException();

    public static bool WasReleased(Key key) => throw new NotImplementedException();

    /// <summary>Sets what the next frame will see. The window's loop calls it; tests do so by hand.</summary>
    public static void Feed(InputFrame frame) => throw new NotImplementedException();

    /// <summary>Takes over what was fed. First thing in a frame.</summary>
    internal static void Begin()
    {
    }
}
