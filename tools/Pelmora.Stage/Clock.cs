namespace Pelmora.Stage;

/// <summary>The stage's time goes by hand, so that a picture shows the same moment on any machine.</summary>
internal static class Clock
{
    public static void Pass(double seconds)
    {
        int frames = (int)Math.Ceiling(seconds * GameLoop.FramesPerSecond);
        Frame.StepMany(frames, seconds / frames);
    }

    /// <summary>Files take their own time: the stage's hardly moves meanwhile.</summary>
    public static void Await(params IEnumerable<Routine> routines)
    {
        foreach (Routine routine in routines.ToArray())
        {
            while (routine.IsRunning)
            {
                Thread.Sleep(2);
                Frame.Step(0.001);
            }
        }
    }
}
