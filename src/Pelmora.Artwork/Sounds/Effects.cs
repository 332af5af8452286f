namespace Pelmora.Artwork.Sounds;

/// <summary>The short sounds of taps, notices, steps and things. All are soft: some are heard hundreds of times an evening.</summary>
public static class Effects
{
    private const int Rate = 32000;

    /// <summary>Every effect by name; the number is its loudness.</summary>
    public static readonly IReadOnlyDictionary<string, (double Seconds, double Peak, Action<Recording> Play)> All =
        new Dictionary<string, (double, double, Action<Recording>)>
        {
            ["clickBtn"] = (0.12, 0.5, Click),
            ["notificationSmall"] = (0.7, 0.42, SmallNotice),
            ["notificationBig"] = (1.5, 0.46, BigNotice),
            ["GachaPon"] = (0.42, 0.46, Ratchet),
            ["GachaToyOut"] = (1.7, 0.5, Capsule),
            ["paste"] = (0.3, 0.6, PutDown),
            ["take"] = (0.26, 0.46, PickUp),
            ["walk"] = (0.13, 0.2, Step),
        };

    public static byte[] Render(string name)
    {
        (double seconds, double peak, Action<Recording> play) = All[name];
        var sound = new Recording(seconds, Rate);
        play(sound);
        return sound.ToWav(peak);
    }

    /// <summary>A finger on a wooden button.</summary>
    private static void Click(Recording s)
    {
        s.Strike(0, 880, 1, Voice.Wood);
        s.Strike(0.012, 1320, 0.45, Voice.Wood);
        s.Rustle(0, 0.02, 0.3, 0.5);
    }

    private static void SmallNotice(Recording s)
    {
        s.Strike(0, Pitch.Of("e5"), 0.8, Voice.Marimba);
        s.Strike(0.11, Pitch.Of("a5"), 1, Voice.Marimba);
    }

    private static void BigNotice(Recording s)
    {
        string[] notes = ["c5", "e5", "g5", "c6"];
        for (int i = 0; i < notes.Length; i++)
        {
            s.Strike(0.1 * i, Pitch.Of(notes[i]), 0.7 + (0.1 * i), Voice.Bell);
        }

        s.AddRoom(0.3);
    }

    /// <summary>Half a turn of the toy machine's knob.</summary>
    private static void Ratchet(Recording s)
    {
        for (int i = 0; i < 9; i++)
        {
            double at = 0.005 + (0.042 * i);
            s.Strike(at, 520 + (i % 2 * 90), 0.8, Voice.Wood);
            s.Rustle(at, 0.014, 0.5, 0.7);
        }
    }

    /// <summary>A capsule falls for as long as its picture does, bounces twice, and something glitters.</summary>
    private static void Capsule(Recording s)
    {
        const double Lands = 0.4;
        s.Slide(0, 900, 300, Lands, 0.25);
        foreach ((double at, double loudness) in new[] { (Lands, 1.0), (Lands + 0.17, 0.55), (Lands + 0.27, 0.3) })
        {
            s.Slide(at, 300, 120, 0.12, loudness);
            s.Strike(at, 700, 0.5 * loudness, Voice.Wood);
        }

        string[] notes = ["g5", "c6", "e6", "g6"];
        for (int i = 0; i < notes.Length; i++)
        {
            s.Strike(Lands + 0.34 + (0.075 * i), Pitch.Of(notes[i]), 0.35, Voice.MusicBox);
        }
    }

    private static void PutDown(Recording s)
    {
        s.Slide(0, 240, 110, 0.16, 0.7);
        s.Strike(0.004, 330, 0.9, Voice.Wood);
        s.Strike(0.006, 760, 0.5, Voice.Wood);
        s.Rustle(0, 0.07, 0.6, 0.3);
    }

    private static void PickUp(Recording s)
    {
        s.Slide(0, 260, 760, 0.16, 0.9);
        s.Strike(0.08, Pitch.Of("g5"), 0.4, Voice.Marimba);
    }

    private static void Step(Recording s)
    {
        s.Rustle(0, 0.08, 1, 0.3);
        s.Slide(0, 230, 130, 0.07, 0.3);
        s.Strike(0.003, 430, 0.35, Voice.Wood);
    }
}
