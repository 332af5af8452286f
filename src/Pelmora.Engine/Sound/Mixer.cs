namespace Pelmora.Engine;

/// <summary>Everything that sounds, added up into one stereo stream.</summary>
internal static class Mixer
{
    public const int Rate = 48000;

    private static readonly Lock gate = new();
    private static readonly List<Voice> voices = [];

    /// <summary>Does a device ask for samples? Without one only music is kept, in case that it comes.</summary>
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

    public static void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (gate)
        {
            foreach (Voice voice in voices)
            {
                voice.AddTo(stereo, Rate);
            }

            Tidy();
        }

        // Many sounds at once must not crack.
        foreach (ref float sample in stereo)
        {
            sample = Math.Clamp(sample, -1, 1);
        }
    }

    private static void Tidy() => voices.RemoveAll(static voice => voice.IsOver);
}
