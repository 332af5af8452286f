namespace Pelmora.Engine;

/// <summary>The pointer as the game sees it: one touch that stands still until the mouse has really moved.</summary>
public static class Input
{
    /// <summary>A press becomes a drag only after this many pixels.</summary>
    public const float DragDistance = 4;

    private static readonly List<Key> strokes = [];
    private static readonly List<Key> nextStrokes = [];
    private static ulong keys;
    private static ulong keysBefore;
    private static ulong nextKeys;
    private static Vector2 nextPointer;
    private static bool nextInside;
    private static bool nextDown;
    private static bool nextClicked;
    private static float nextWheel;
    private static string nextTyped = "";

    // Where the touch stands while the mouse hasn't really moved, and where it was in the last frame once it has.
    private static Vector2 touch;

    /// <summary>Pixels from the lower left corner of the drawing area.</summary>
    public static Vector2 Pointer { get; private set; }

    /// <summary>Is the pointer in the window at all? Outside, its last place stays.</summary>
    internal static bool IsInside { get; private set; }

    /// <summary>The primary button went down in this frame.</summary>
    public static bool Pressed { get; private set; }

    public static bool Held { get; private set; }

    /// <summary>The primary button went up in this frame.</summary>
    public static bool Released { get; private set; }

    /// <summary>Has the held (or just released) press become a drag?</summary>
    public static bool IsDrag { get; private set; }

    /// <summary>The pointer's way since the last frame while dragging, else zero. The first step holds the way since the press.</summary>
    public static Vector2 DragStep { get; private set; }

    /// <summary>Notches in this frame, up positive. The interface takes those that one of its controls has used.</summary>
    public static float Wheel { get; internal set; }

    public static string Typed { get; private set; } = "";

    /// <summary>Strokes of this frame in their order, repeats of held keys included.</summary>
    public static IReadOnlyList<Key> Strokes => strokes;

    public static bool IsDown(Key key) => (keys & Bit(key)) != 0;

    /// <summary>Did the key go down in this frame? Repeats of a held key don't count.</summary>
    public static bool WasPressed(Key key) => (keysBefore & Bit(key)) == 0 && (IsDown(key) || strokes.Contains(key));

    /// <summary>Sets what the next frame will see. The window's loop calls it; tests do so by hand.</summary>
    public static void Feed(InputFrame frame)
    {
        nextPointer = frame.Pointer;
        nextInside = frame.IsInside;
        nextDown = frame.Down;
        nextClicked = frame.Clicked;
        nextWheel = frame.Wheel;
        nextTyped = frame.Typed;
        nextKeys = 0;
        foreach (Key key in frame.Keys)
        {
            nextKeys |= Bit(key);
        }

        nextStrokes.Clear();
        nextStrokes.AddRange(frame.Strokes);
    }

    /// <summary>Takes over what was fed. First thing in a frame. Without a new feed, buttons and keys stay as they are.</summary>
    internal static void Begin()
    {
        bool wasHeld = Held;
        Pointer = nextPointer;
        IsInside = nextInside;
        Held = nextDown;
        Pressed = !wasHeld && (nextDown || nextClicked);
        Released = !nextDown && (wasHeld || nextClicked);
        Wheel = nextWheel;
        Typed = nextTyped;
        keysBefore = keys;
        keys = nextKeys;
        strokes.Clear();
        strokes.AddRange(nextStrokes);
        MoveTouch(wasHeld);

        nextClicked = false;
        nextWheel = 0;
        nextTyped = "";
        nextStrokes.Clear();
    }

    internal static void Reset()
    {
        Feed(new InputFrame());
        Begin();
        Begin();
    }

    private static void MoveTouch(bool wasHeld)
    {
        DragStep = Vector2.Zero;
        if (Pressed)
        {
            IsDrag = false;
            touch = Pointer;
        }
        else if (wasHeld)
        {
            IsDrag |= Vector2.Distance(touch, Pointer) >= DragDistance;
            if (IsDrag)
            {
                DragStep = Pointer - touch;
                touch = Pointer;
            }
        }
        else
        {
            IsDrag = false;
        }
    }

    private static ulong Bit(Key key) => 1UL << (int)key;
}
