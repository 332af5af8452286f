using System.Numerics;

namespace Pelmora.Stage;

/// <summary>
/// Mouse and keyboard by program. The frames go in real time, and only some are drawn, so that many games fit on one machine.
/// </summary>
/// <param name="afterFrame">Looks at each frame.</param>
internal sealed class Hands(GameLoop loop, Action afterFrame)
{
    private const int FramesPerDrawing = 12;

    private Vector2 pointer;

    public void Click(Vector2 at, int times = 1)
    {
        pointer = at;
        Turn(new InputFrame());
        for (int i = 0; i < times; i++)
        {
            Turn(new InputFrame { Down = true });
            Turn(new InputFrame());
        }
    }

    public void Drag(Vector2 from, Vector2 to, int frames)
    {
        for (int i = 0; i <= frames; i++)
        {
            pointer = Vector2.Lerp(from, to, (float)i / frames);
            Turn(new InputFrame { Down = true });
        }

        Turn(new InputFrame());
    }

    public void Roll(Vector2 at, int notches)
    {
        pointer = at;
        for (int i = 0; i < Math.Abs(notches); i++)
        {
            Turn(new InputFrame { Wheel = Math.Sign(notches) });
        }
    }

    public void Type(string text) => Turn(new InputFrame { Typed = text });

    public void Strike(Key key, Key holding = Key.None)
    {
        Turn(new InputFrame { Keys = { key, holding }, Strokes = { key } });
        Turn(new InputFrame());
    }

    /// <summary>Lets the game go on for so many seconds, or until something has happened. Tells whether it has.</summary>
    public bool Rest(double seconds, Func<bool>? until = null)
    {
        for (double end = Frame.RealTime + seconds; Frame.RealTime < end && until?.Invoke() != true;)
        {
            Turn(new InputFrame());
        }

        return until?.Invoke() == true;
    }

    private void Turn(InputFrame input)
    {
        loop.WaitForFrame();
        input.Pointer = pointer;
        Input.Feed(input);
        loop.RunFrame(draw: Frame.Number % FramesPerDrawing == 0);
        afterFrame();
    }
}
