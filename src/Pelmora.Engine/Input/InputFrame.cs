namespace Pelmora.Engine;

/// <summary>What a window (or a test) reports for one frame.</summary>
public sealed class InputFrame
{
    /// <summary>In the drawing area's pixels from its lower left corner.</summary>
    public Vector2 Pointer { get; set; }

    /// <summary>False once the mouse has left the window.</summary>
    public bool IsInside { get; set; } = true;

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
