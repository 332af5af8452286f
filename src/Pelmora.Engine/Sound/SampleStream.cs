using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>What the device plays next, in two halves: one is filled while the other sounds.</summary>
internal sealed unsafe class SampleStream : IDisposable
{
    /// <summary>Raylib plays a stream that is in the middle at this part of its loudness.</summary>
    private const float CentreLoss = 0.6875f;

    private readonly AudioStream stream;
    private readonly float[] samples;
    private readonly bool loops;

    /// <param name="frames">The length of a half, longer on a device that takes more at a time.</param>
    /// <param name="loops">Does it play the tunes, or everything else?</param>
    public SampleStream(int frames, bool loops)
    {
        this.loops = loops;
        stream = Load(frames);

        // Raylib has silence follow whatever doesn't fill a half, and refuses what is longer.
        while (Takes(frames + 1))
        {
            Raylib.UnloadAudioStream(stream);
            frames *= 2;
            stream = Load(frames);
        }

        samples = new float[frames * 2];
        Raylib.SetAudioStreamVolume(stream, 1 / CentreLoss);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>Fills the halves that have sounded. Was there one?</summary>
    public bool Fill()
    {
        bool wanted = false;
        while (Raylib.IsAudioStreamProcessed(stream))
        {
            wanted = true;
            Mixer.Mix(samples, loops);
            Hand(samples);
        }

        return wanted;
    }

    public void Dispose() => Raylib.UnloadAudioStream(stream);

    private static AudioStream Load(int frames)
    {
        Raylib.SetAudioStreamBufferSizeDefault(frames);
        return Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
    }

    private bool Takes(int frames)
    {
        float[] silence = new float[frames * 2];
        Hand(silence);
        Hand(silence);
        return !Raylib.IsAudioStreamProcessed(stream);
    }

    private void Hand(float[] stereo)
    {
        fixed (float* first = stereo)
        {
            Raylib.UpdateAudioStream(stream, first, stereo.Length / 2);
        }
    }
}
