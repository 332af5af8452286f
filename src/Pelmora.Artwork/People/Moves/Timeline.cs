/*
 * Interpolates keyed poses channel by channel with cubic curves. The constructor splits the poses
 * into channels and works out a slope for each key; At then shifts the time by each channel's lag,
 * reads the curves through Value and joins the results into a pose again. The keys must come in
 * rising order of time, since Value searches them by time and divides by the gaps.
 */
namespace Pelmora.Artwork.People.Moves;

/// <summary>
/// Poses at their times, and what lies between. Each channel eases at its turning points and flows through what lies on
/// its way, so a pose in the middle of a movement doesn't stop it.
/// </summary>
internal sealed class Timeline
{
    private readonly float[] times;
    private readonly float[][] values;
    private readonly float[][] slopes;
    private readonly float length;
    private readonly bool loop;

    public Timeline(IReadOnlyList<(float Time, Pose Pose)> keys, float length, bool loop)
    {
        this.length = length;
        this.loop = loop;
        times = [.. keys.Select(k => k.Time)];
        values = [.. keys.Select(k => k.Pose.ToChannels())];
        // Slopes reads times and values, so both must be set before this.
        slopes = [.. values.Select((_, i) => Slopes(i))];
    }

    /// <param name="looseness">0: everything moves at once. 1: loose parts drag as they do by nature.</param>
    public Pose At(float time, float looseness)
    {
        Span<float> channels = stackalloc float[Pose.Lag.Length];
        for (int c = 0; c < channels.Length; c++)
        {
            // Without a loop the lag fades out over the last 0.2 seconds, so that loose channels
            // also arrive at the last pose in time.
            float t = time - (Pose.Lag[c] * looseness * (loop ? 1 : Math.Clamp((length - time) / 0.2f, 0, 1)));
            // The double remainder wraps times below zero too: -0.1 in a length of 2 becomes 1.9.
            channels[c] = Value(c, loop ? ((t % length) + length) % length : Math.Max(0, t));
        }

        return Pose.FromChannels(channels);
    }

    private float Value(int channel, float time)
    {
        int i = times.Length - 1;
        while (i > 0 && times[i] > time)
        {
            i--;
        }

        if (i == times.Length - 1)
        {
            return values[i][channel];
        }

        float span = times[i + 1] - times[i];
        float u = Math.Clamp((time - times[i]) / span, 0, 1);
        float u2 = u * u;
        float u3 = u2 * u;
        return (((2 * u3) - (3 * u2) + 1) * values[i][channel]) + ((u3 - (2 * u2) + u) * span * slopes[i][channel])
            + (((3 * u2) - (2 * u3)) * values[i + 1][channel]) + ((u3 - u2) * span * slopes[i + 1][channel]);
    }

    private float[] Slopes(int i)
    {
        int last = times.Length - 1;
        // A loop's last key stands for the same moment as its first, so the neighbour across the
        // seam is one key further in.
        int before = i > 0 ? i - 1 : loop ? last - 1 : -1;
        int after = i < last ? i + 1 : loop ? 1 : -1;
        var slope = new float[values[i].Length];
        if (before < 0 || after < 0 || last == 0)
        {
            return slope;
        }

        float a = i > 0 ? times[i] - times[before] : length - times[before];
        float b = i < last ? times[after] - times[i] : times[after];
        for (int c = 0; c < slope.Length; c++)
        {
            float into = (values[i][c] - values[before][c]) / a;
            float outOf = (values[after][c] - values[i][c]) / b;
            // The weighted harmonic mean leans towards the flatter side, which keeps the curve
            // from overshooting a key: 1 and 3 over equal gaps give 1.5.
            if (into * outOf > 0)
            {
                float w1 = (2 * b) + a;
                float w2 = b + (2 * a);
                slope[c] = (w1 + w2) / ((w1 / into) + (w2 / outOf));
            }
        }

        return slope;
    }
}
