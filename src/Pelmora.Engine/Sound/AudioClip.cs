namespace Pelmora.Engine;

/// <summary>Samples from -1 to 1 that can be played.</summary>
public sealed class AudioClip
{
    public AudioClip(string name, float[] samples, int channels, int rate)
    {
        Name = name;
        Samples = samples;
        Channels = channels;
        Rate = rate;
    }

    public string Name { get; }

    /// <summary>Interleaved.</summary>
    public float[] Samples { get; }

    public int Channels { get; }

    public int Rate { get; }

    /// <summary>Reads a WAV file; null for a damaged one or one of another kind, with a log line that names it.</summary>
    public static AudioClip? FromWav(ReadOnlySpan<byte> file, string name)
    {
        AudioClip? clip = WavReader.Read(file, name);
        if (clip is null)
        {
            Log.Warn($"{name} is no sound that can be read");
        }

        return clip;
    }

    public double Seconds => Samples.Length / (double)(Channels * Rate);
}
