namespace Pelmora.Artwork.Sounds;

/// <summary>The music of the homes and places: four quiet pieces that follow each other, and begin again after three minutes.</summary>
public static class Music
{
    private const int Rate = 14500;

    private static readonly Tune morning = new(
        84, 4, Voice.Kalimba, Voice.Harp, "0-1-2-3- 01232123 0-2-3-2- 01321232",
        "c3.g3.c4.e4 a2.e3.a3.c4 f2.c3.f3.a3 g2.d3.g3.b3 c3.g3.c4.e4 e3.b3.e4.g4 f2.c3.f3.a3 g2.d3.g3.b3 "
        + "a2.e3.a3.c4 e3.b3.e4.g4 f2.c3.f3.a3 c3.g3.c4.e4 d3.a3.d4.f4 g2.d3.g3.b3 c3.g3.c4.e4 c3.g3.c4.e4",
        """
        e5/1.5 d5/.5 c5 g4      a4 c5 e5/2            f5/1.5 e5/.5 d5 c5   d5/3 -
        e5/1.5 f5/.5 g5 e5      b4 e5 g5/2            a5 g5 f5 e5          d5/3 g4
        c5 e5 a5/2              g5 e5 b4/2            a4 c5 f5 e5          e5 d5 c5/2
        f5/1.5 e5/.5 d5 a4      b4 d5 g5 f5           e5/2 c5/2            c5/3 -
        """);

    private static readonly Tune waltz = new(
        92, 3, Voice.MusicBox, Voice.Harp, "0-c-c- 0-c-23 012321 0-2-1- 0-c-c- 012-c-",
        "f2.c3.f3.a3 d3.a3.d4.f4 bb2.f3.bb3.d4 c3.g3.c4.e4 f2.c3.f3.a3 a2.e3.a3.c4 bb2.f3.bb3.d4 c3.g3.c4.e4 "
        + "d3.a3.d4.f4 a2.e3.a3.c4 bb2.f3.bb3.d4 f2.c3.f3.a3 g2.d3.g3.bb3 d3.a3.d4.f4 bb2.f3.bb3.d4 c3.g3.c4.e4 "
        + "d3.a3.d4.f4 bb2.f3.bb3.d4 g2.d3.g3.bb3 c3.g3.c4.e4 f2.c3.f3.a3 c3.g3.bb3.e4 f2.c3.f3.a3 f2.c3.f3.a3",
        """
        a4/2 c5   f5/2 e5   d5 c5 bb4   c5/3      a4/2 c5   e5/2 c5      d5 f5 d5   e5/3
        f5/2 d5   e5/2 c5   d5 c5 bb4   c5/3      bb4/2 d5  a5/2 f5      f5 e5 d5   g5/3
        f5/2 a5   g5/2 f5   bb4 d5 g5   e5/2 c5   f5/2 c5   bb4 e5 g5    f5/3       -/3
        """);

    private static readonly Tune evening = new(
        76, 4, Voice.Harp, Voice.Kalimba, "0---2-3- 0-2-3-1- 01323212 0-2-c---",
        "a2.e3.a3.c4 f2.c3.f3.a3 c3.g3.c4.e4 g2.d3.g3.b3 a2.e3.a3.c4 f2.c3.f3.a3 d3.a3.d4.f4 e3.b3.e4.g#4 "
        + "a2.e3.a3.c4 f2.c3.f3.a3 c3.g3.c4.e4 g2.d3.g3.b3 f2.c3.f3.a3 g2.d3.g3.b3 a2.e3.a3.c4 a2.e3.a3.c4",
        """
        e5/2 c5/2   a4 c5 f5/2   e5/2 g5 e5   d5/4         c5/2 e5/2   f5 e5 c5/2   d5 f5 a5/2   g#5/2 e5/2
        a5/3 g5     f5/2 a4/2    g4 c5 e5/2   d5/2 b4/2    c5 a4 f4/2  g4 b4 d5/2   c5/2 a4/2    a4/3 -
        """);

    private static readonly Tune garden = new(
        100, 4, Voice.Marimba, Voice.Kalimba, "0-c-0-c- 0-c-02c- 0c-c0c-2 0-2-3-c-",
        "g2.d3.g3.b3 c3.g3.c4.e4 g2.d3.g3.b3 d3.a3.d4.f#4 e3.b3.e4.g4 c3.g3.c4.e4 a2.e3.a3.c4 d3.a3.d4.f#4 "
        + "g2.d3.g3.b3 b2.f#3.b3.d4 c3.g3.c4.e4 g2.d3.g3.b3 a2.e3.a3.c4 d3.a3.d4.f#4 g2.d3.g3.b3 g2.d3.g3.b3",
        """
        b4 d5 g5 d5     e5 g5 e5/2     d5 b4 g4 b4   a4/3 -      b4 e5 g5 e5   c5 e5 g5/2      a5 g5 e5 c5   d5/3 d5
        g5 f#5 d5 b4    d5 f#5 b4/2    c5 e5 g5 e5   d5/2 b4/2   c5 e5 a4/2    f#4 a4 d5 c5    b4/2 g4/2     g4/3 -
        """);

    public static byte[] Render()
    {
        Tune[] tunes = [morning, waltz, evening, garden];
        var recording = new Recording(tunes.Sum(t => t.Seconds), Rate, loops: true);
        double start = 0;
        foreach (Tune tune in tunes)
        {
            tune.Play(recording, start);
            start += tune.Seconds;
        }

        recording.AddRoom(0.35);
        recording.Level(0.55);
        return recording.ToWav(0.62);
    }
}
