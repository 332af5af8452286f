namespace Pelmora.Engine;

/// <summary>
/// What routines yield to wait. <c>yield return null</c> waits for the next frame.
/// A pause begins anew each time it is yielded, so a loop that runs for ever needs only one.
/// </summary>
public static class Wait
{
    /// <summary>The clock is a sum of steps, so rounding may leave it just short of the end.</summary>
    private const double Rounding = 1e-6;

    /// <summary>Until this much game time has passed.</summary>
    public static IWaitable Seconds(double seconds) => new Pause(seconds, isReal: false);

    /// <summary>Until this much real time has passed.</summary>
    public static IWaitable RealSeconds(double seconds) => new Pause(seconds, isReal: true);

    /// <summary>Until the condition holds, tested once a frame (and at once), at most so many seconds of game time.</summary>
    public static IWaitable Until(Func<bool> condition, double atMostSeconds = double.PositiveInfinity) =>
        new Condition(condition, Frame.Time + atMostSeconds);

    // Even a wait of 0 seconds takes a frame, so that a loop around it doesn't block the game.
    internal sealed class Pause : IWaitable
    {
        private readonly double seconds;
        private readonly bool isReal;
        private long begun;
        private double end;

        public Pause(double seconds, bool isReal)
        {
            this.seconds = seconds;
            this.isReal = isReal;
            Begin();
        }

        public bool IsDone => Frame.Number != begun && Now >= end - Rounding;

        private double Now => isReal ? Frame.RealTime : Frame.Time;

        public Pause Begin()
        {
            begun = Frame.Number;
            end = Now + seconds;
            return this;
        }
    }

    private sealed class Condition(Func<bool> condition, double end) : IWaitable
    {
        public bool IsDone => condition() || Frame.Time >= end - Rounding;
    }
}
