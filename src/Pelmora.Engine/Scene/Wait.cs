namespace Pelmora.Engine;

/// <summary>Something that a routine can wait for beside frames, routines and enumerators.</summary>
public interface IWaitable
{
    /// <summary>True once the wait is over, for whatever reason.</summary>
    bool IsDone { get; }
}

/// <summary>What routines yield to wait. <c>yield return null</c> waits for the next frame.</summary>
public static class Wait
{
    /// <summary>Until this much game time has passed.</summary>
    public static IWaitable Seconds(double seconds) => new GameTime(Frame.Time + seconds);

    /// <summary>Until this much real time has passed.</summary>
    public static IWaitable RealSeconds(double seconds) => new RealTime(Frame.RealTime + seconds);

    /// <summary>Until the condition holds, tested once a frame (and at once), at most so many seconds of game time.</summary>
    public static IWaitable Until(Func<bool> condition, double atMostSeconds = double.PositiveInfinity) =>
        new Condition(condition, Frame.Time + atMostSeconds);

    // Even a wait of no seconds takes a frame, so that a loop around it cannot hold the frame up.
    private sealed class GameTime(double end) : IWaitable
    {
        private readonly long begun = Frame.Number;

        public bool IsDone => Frame.Number != begun && Frame.Time >= end - 1e-6;
    }

    private sealed class RealTime(double end) : IWaitable
    {
        private readonly long begun = Frame.Number;

        public bool IsDone => Frame.Number != begun && Frame.RealTime >= end - 1e-6;
    }

    private sealed class Condition(Func<bool> condition, double end) : IWaitable
    {
        public bool IsDone => condition() || Frame.Time >= end;
    }
}
