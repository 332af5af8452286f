namespace Pelmora.LocalWorld;

/// <summary>
/// How much work a player may make for the world, in bytes that it writes. Small things are free, and so are a few large ones at once.
/// Whoever asks for more is heard later, since all others would have to wait meanwhile.
/// </summary>
internal sealed class Allowance
{
    private const int Free = 256 << 10;
    private const int PerMillisecond = 16 << 10;
    private const int MillisecondsAtOnce = 4000;

    /// <summary>Checking what was sent takes so many times as long as writing it.</summary>
    private const int Reading = 32;

    /// <summary>Whoever has an account from before it had a greatest size still gets a turn.</summary>
    private const int LongestPause = 5000;

    private readonly Lock gate = new();
    private long paidUntil;

    /// <summary>Tells for how many milliseconds a player has to wait after a message of this length, and what was written for it.</summary>
    public int Spend(int read, long written)
    {
        long work = ((long)read * Reading) + written;
        if (work <= Free)
        {
            return 0;
        }

        lock (gate)
        {
            long now = Environment.TickCount64;
            paidUntil = Math.Min(Math.Max(paidUntil, now - MillisecondsAtOnce) + (work / PerMillisecond), now + LongestPause);
            return (int)Math.Max(0, paidUntil - now);
        }
    }
}
