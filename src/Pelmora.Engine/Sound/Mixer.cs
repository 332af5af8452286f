namespace Pelmora.Engine;

/// <summary>Everything that sounds, added up into two stereo streams: the tunes that loop, and all else.</summary>
internal static class Mixer
{
    public const int Rate = 48000;

    private static readonly Lock gate = new();
    private static readonly List<Voice> voices = [];

    /// <summary>Is there a sound device? Without one only looping sounds are kept, in case that it opens later.</summary>
    public static bool IsHeard { get; set; }

    public static void Add(Voice voice)
    {
        if (IsHeard || voice.Loops)
        {
            lock (gate)
            {
                Tidy();
                voices.Add(voice);
            }
        }
    }

    public static void Stop(AudioSource source)
    {
        lock (gate)
        {
            foreach (Voice voice in voices)
            {
                if (voice.Source == source)
                {
                    voice.Stop();
                }
            }

            Tidy();
        }
    }

    public static void Mix(Span<float> stereo, bool loops)
    {
        stereo.Clear();
        lock (gate)
        {
            foreach (Voice voice in voices)
            {
                if (voice.Loops == loops)
                {
                    voice.AddTo(stereo, Rate);
                }
            }

            Tidy();
        }

        // The sum of many sounds may exceed the range.
        foreach (ref float sample in stereo)
        {
            sample = Math.Clamp(sample, -1, 1);
        }
    }

    private static void Tidy() => voices.RemoveAll(static voice => voice.IsOver);
}
