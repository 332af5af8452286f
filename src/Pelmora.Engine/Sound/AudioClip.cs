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

    public double Seconds => Samples.Length / (double)(Channels * Rate);
}
