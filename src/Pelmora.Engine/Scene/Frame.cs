using System.Diagnostics;

namespace Pelmora.Engine;

/// <summary>
/// The clock and the order of a frame. The window's loop calls <see cref="Step"/>; tests call it by hand with a time of their own.
/// </summary>
public static class Frame
{
    /// <summary>The length of a fixed tick in seconds.</summary>
    private const double TickLength = 0.02;

    // After a long pause (a sleeping machine, a window being dragged) the game goes on instead of catching up.
    private const double LongestFrame = 0.25;

    private static readonly Stopwatch clock = Stopwatch.StartNew();
    private static double realTimeByHand = -1;
    private static double due;

    /// <summary>The length of this frame in seconds; inside a fixed tick, the tick's.</summary>
    public static double Delta { get; private set; }

    /// <summary>Game time since the start, this frame's included.</summary>
    public static double Time { get; private set; }

    /// <summary>Real time since the start. In frames stepped by hand it follows them.</summary>
    public static double RealTime => realTimeByHand >= 0 ? realTimeByHand : clock.Elapsed.TotalSeconds;

    public static long Number { get; private set; }

    /// <summary>Runs one frame up to its drawing.</summary>
    public static void Step(double seconds) => Step(seconds, byHand: true);

    /// <summary>Runs so many frames by hand, at 30 a second.</summary>
    public static void StepMany(int frames, double seconds = 1.0 / 30)
    {
        for (int i = 0; i < frames; i++)
        {
            Step(seconds);
        }
    }

    internal static void Step(double seconds, bool byHand)
    {
        if (byHand || realTimeByHand >= 0)
        {
            realTimeByHand = Math.Max(0, realTimeByHand) + seconds;
        }

        Number++;
        Delta = Math.Min(seconds, LongestFrame);
        Time += Delta;

        // Layers are resized first, so that listeners of the new size find them ready.
        Interface.Process();
        Screen.Follow(seconds);
        Ticks();
        World.Update();
        Tweens.Advance(Delta);
        Routines.Resume();
        World.LateUpdate();
        World.Sweep();
        Interface.EndFrame();
    }

    internal static void Reset()
    {
        due = 0;
        realTimeByHand = -1;
    }

    private static void Ticks()
    {
        double frame = Delta;
        due += frame;
        Delta = TickLength;
        while (due >= TickLength - 1e-9)
        {
            due -= TickLength;
            World.Tick();
        }

        Delta = frame;
    }
}
