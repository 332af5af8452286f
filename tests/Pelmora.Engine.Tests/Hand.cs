/*
 * Plays mouse and keyboard input into the engine through one shared InputFrame. The public methods
 * fill in the frame and end in Feed, which hands it to Input and then steps the engine by a
 * thirtieth of a second. Pointer and button state carry over from call to call.
 */
using System.Numerics;

namespace Pelmora.Engine.Tests;

/// <summary>Moves the mouse and types, one frame for each step.</summary>
internal static class Hand
{
    private static readonly InputFrame frame = new();

    public static void Move(Vector2 to) => Feed(to, frame.Down);

    public static void Press(Vector2 at) => Feed(at, down: true);

    public static void Release(Vector2 at) => Feed(at, down: false);

    public static void Click(Vector2 at)
    {
        Press(at);
        Release(at);
    }

    public static void Turn(Vector2 at, float notches)
    {
        frame.Wheel = notches;
        Feed(at, down: false);
    }

    public static void Type(string text)
    {
        frame.Typed = text;
        Feed(frame.Pointer, down: false);
    }

    /// <summary>Strikes the last key while the others are held.</summary>
    public static void Strike(params Key[] keys)
    {
        frame.Keys.UnionWith(keys);
        // Needs at least one key. With Control and C both count as held, but only C as struck.
        frame.Strokes.Add(keys[^1]);
        Feed(frame.Pointer, down: false);
        frame.Keys.Clear();
        // A further frame without keys lets the engine see them released.
        Feed(frame.Pointer, down: false);
    }

    /// <summary>Holds a key, which begins to repeat.</summary>
    public static void Hold(Key key, int frames)
    {
        frame.Keys.Add(key);
        for (int i = 0; i < frames; i++)
        {
            frame.Strokes.Add(key);
            Feed(frame.Pointer, down: false);
        }

        frame.Keys.Clear();
        Feed(frame.Pointer, down: false);
    }

    private static void Feed(Vector2 at, bool down)
    {
        frame.Pointer = at;
        frame.Down = down;
        Input.Feed(frame);
        // Wheel, typed text and strokes last for one frame; held keys stay until the caller clears
        // them.
        frame.Wheel = 0;
        frame.Typed = "";
        frame.Strokes.Clear();
        Frame.Step(1.0 / 30);
    }
}
