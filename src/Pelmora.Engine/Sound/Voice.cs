namespace Pelmora.Engine;

/// <summary>One sounding clip. The speaker's thread reads it, the game only starts and stops it.</summary>
internal sealed class Voice(AudioClip clip, AudioSource source, bool loops, float pace = 1)
{
    /// <summary>Milliseconds after which a sound doesn't go on: after a halt of the device, all would come at once.</summary>
    private const int LongestGap = 250;

    private readonly int length = clip.Samples.Length / clip.Channels;
    private double position;
    private float gain = source.Loudness;
    private long lastHeard = Environment.TickCount64;
    private volatile bool stopped;

    public AudioSource Source => source;

    public bool Loops => loops;

    public bool IsOver => (stopped && (gain == 0 || !Mixer.IsHeard)) || length == 0 || (!loops && position >= length);

    /// <summary>Fades out quickly.</summary>
    public void Stop() => stopped = true;

    /// <summary>Adds its part to a stretch of stereo samples. Changes of volume are spread over the stretch.</summary>
    public void AddTo(Span<float> stereo, int rate)
    {
        long now = Environment.TickCount64;
        if (!loops && now - lastHeard > LongestGap)
        {
            position = length;
        }

        lastHeard = now;
        float target = stopped ? 0 : source.Loudness;
        float change = (target - gain) * 2 / stereo.Length;
        double step = pace * clip.Rate / (double)rate;
        float[] samples = clip.Samples;
        int channels = clip.Channels;
        int right = channels > 1 ? 1 : 0;
        for (int i = 0; i < stereo.Length && !IsOver; i += 2)
        {
            int at = (int)position;
            int next = at + 1 < length ? at + 1 : loops ? 0 : at;
            float part = (float)(position - at);
            at *= channels;
            next *= channels;
            stereo[i] += gain * (samples[at] + ((samples[next] - samples[at]) * part));
            stereo[i + 1] += gain * (samples[at + right] + ((samples[next + right] - samples[at + right]) * part));
            gain += change;
            position += step;
            if (loops && position >= length)
            {
                position %= length;
            }
        }

        gain = target;
    }
}
