using System.Diagnostics;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// Mouse and keyboard of the game's window. The window reports only its present state, and a quick click or stroke is shorter than a
/// frame; so it is polled for the whole time between two frames.
/// </summary>
internal static class WindowInput
{
    private const double LongestNap = 0.004;
    private const double ShortestNap = 0.0005;

    private static readonly (KeyboardKey Code, Key Key)[] table =
    [
        (KeyboardKey.Space, Key.Space),
        (KeyboardKey.Enter, Key.Return),
        (KeyboardKey.KpEnter, Key.Return),
        (KeyboardKey.Escape, Key.Escape),
        (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.Backspace, Key.Backspace),
        (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right),
        (KeyboardKey.Up, Key.Up),
        (KeyboardKey.Down, Key.Down),
        (KeyboardKey.Home, Key.Home),
        (KeyboardKey.End, Key.End),
        (KeyboardKey.PageUp, Key.PageUp),
        (KeyboardKey.PageDown, Key.PageDown),
        (KeyboardKey.LeftShift, Key.Shift),
        (KeyboardKey.RightShift, Key.Shift),
        (OperatingSystem.IsMacOS() ? KeyboardKey.LeftSuper : KeyboardKey.LeftControl, Key.Control),
        (OperatingSystem.IsMacOS() ? KeyboardKey.RightSuper : KeyboardKey.RightControl, Key.Control),
        (KeyboardKey.LeftAlt, Key.Alt),
        (KeyboardKey.RightAlt, Key.Alt),
        (KeyboardKey.A, Key.A),
        (KeyboardKey.C, Key.C),
        (KeyboardKey.V, Key.V),
        (KeyboardKey.X, Key.X),
        (KeyboardKey.Z, Key.Z),
        (KeyboardKey.F11, Key.F11),
    ];

    private static readonly InputFrame frame = new();
    private static readonly List<(int Letter, Key Stroke)> pending = [];
    private static Vector2 lastPointer;
    private static bool turned;

    // Presses that the X server has counted but the window hasn't reported yet, and whether there were any at the last poll.
    private static RawPresses? rawPresses;
    private static int unseen;
    private static bool wasUnseen;
    private static int quickClicks;

    /// <summary>Has the player asked for the window to be closed?</summary>
    public static bool CloseWanted { get; private set; }

    /// <summary>Once, after the window was opened.</summary>
    public static void Start()
    {
        CloseWanted = false;
        rawPresses ??= RawPresses.Watch();
    }

    /// <summary>Polls for so many seconds, the rest of the frame, and hands all input to the next frame.</summary>
    public static void Read(double rest)
    {
        long start = Stopwatch.GetTimestamp();
        Raylib.PollInputEvents();
        Collect();

        // Nobody clicks or types into a minimised window.
        double longestNap = Raylib.IsWindowMinimized() ? rest : LongestNap;
        for (double left = rest; left > ShortestNap; left = rest - Stopwatch.GetElapsedTime(start).TotalSeconds)
        {
            Thread.Sleep(TimeSpan.FromSeconds(Math.Min(left, longestNap)));
            Raylib.PollInputEvents();
            Collect();
        }

        TakePending();
        if (quickClicks > 0 && !frame.Down)
        {
            quickClicks--;
            frame.Clicked = true;
        }

        // Some systems are late to tell that the mouse is back, so a movement counts too.
        frame.IsInside = Raylib.IsCursorOnScreen() || frame.Down || frame.Clicked || frame.Pointer != lastPointer;
        lastPointer = frame.Pointer;
        Input.Feed(frame);
        frame.Clicked = false;
        frame.Wheel = 0;
        frame.Keys.Clear();
        turned = false;
    }

    private static void Collect()
    {
        CloseWanted |= Raylib.WindowShouldClose();
        frame.Wheel += Raylib.GetMouseWheelMove();

        // The place of a press or release counts, not where the mouse has gone since.
        bool down = Raylib.IsMouseButtonDown(MouseButton.Left);
        if (!turned)
        {
            frame.Pointer = Pointer();
        }

        CountQuickClicks(down && !frame.Down);
        turned |= down != frame.Down;
        frame.Clicked |= frame.Down && !down;
        frame.Down = down;

        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
        {
            pending.Add((letter, Key.None));
        }

        for (int code = Raylib.GetKeyPressed(); code != 0; code = Raylib.GetKeyPressed())
        {
            foreach ((KeyboardKey known, Key key) in table)
            {
                if ((int)KeyLetters.PlaceOf(known) == code)
                {
                    if (key == Key.Control)
                    {
                        KeyLetters.Refresh();
                    }

                    pending.Add((0, key));
                    frame.Keys.Add(key);
                }
            }
        }

        foreach ((KeyboardKey known, Key key) in table)
        {
            KeyboardKey code = KeyLetters.PlaceOf(known);

            // A key that was let go just now may have been held while another one was struck.
            if (Raylib.IsKeyDown(code) || Raylib.IsKeyReleased(code))
            {
                frame.Keys.Add(key);
            }

            if (Raylib.IsKeyPressedRepeat(code))
            {
                pending.Add((0, key));
            }
        }
    }

    private static void CountQuickClicks(bool seen)
    {
        if (rawPresses is null)
        {
            return;
        }

        bool chanceOver = wasUnseen;
        unseen -= seen ? 1 : 0;
        if (chanceOver && unseen != 0)
        {
            // Presses outside the window don't count.
            quickClicks += unseen > 0 && Raylib.IsCursorOnScreen() ? unseen : 0;
            unseen = 0;
        }

        unseen += rawPresses.Take();
        wasUnseen = unseen != 0;
    }

    /// <summary>A frame holds letters, then strokes. Letters typed after a stroke that edits wait for the next one.</summary>
    private static void TakePending()
    {
        frame.Typed = "";
        frame.Strokes.Clear();
        bool edited = false;
        int taken = 0;
        for (; taken < pending.Count; taken++)
        {
            (int letter, Key stroke) = pending[taken];
            if (letter == 0)
            {
                frame.Strokes.Add(stroke);
                edited |= stroke is > Key.Space and < Key.Shift;
            }
            else if (!edited)
            {
                frame.Typed += char.ConvertFromUtf32(letter);
            }
            else
            {
                break;
            }
        }

        pending.RemoveRange(0, taken);
    }

    private static Vector2 Pointer()
    {
        // Pointer and window share a unit, which isn't always the drawing area's pixel.
        Vector2 part = Raylib.GetMousePosition() / new Vector2(Math.Max(1, Raylib.GetScreenWidth()), Math.Max(1, Raylib.GetScreenHeight()));
        return new Vector2(part.X, 1 - part.Y) * Screen.Size;
    }
}
