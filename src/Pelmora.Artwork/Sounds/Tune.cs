using System.Globalization;

namespace Pelmora.Artwork.Sounds;

/// <summary>
/// A quiet piece: a melody over broken chords, held notes and a bass. Chords are named by their notes from the lowest, one
/// chord a bar; melody notes last a beat unless they say otherwise ("e5/1.5"), "-" is silence.
/// </summary>
public sealed record Tune(double BeatsPerMinute, int BeatsPerBar, Voice Lead, Voice Strings, string Chords, string Melody)
{
    private readonly string[][] bars = [.. Chords.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(c => c.Split('.'))];

    public double Beat => 60 / BeatsPerMinute;

    public double Seconds => bars.Length * BeatsPerBar * Beat;

    public void Play(Recording recording, double start)
    {
        double bar = BeatsPerBar * Beat;
        for (int i = 0; i < bars.Length; i++)
        {
            double at = start + (i * bar);
            string[] chord = bars[i];
            double root = Pitch.Of(chord[0]);
            recording.Strike(at, root > 124 ? root / 2 : root, 0.4, Voice.Bass);
            foreach (string note in chord)
            {
                recording.Hold(at - (0.1 * bar) + (start > 0 || i > 0 ? 0 : 0.1 * bar), Pitch.Of(note), bar * 1.25, 0.035);
            }

            // Up and down through the chord, the first note a little stronger.
            int steps = 2 * BeatsPerBar;
            for (int step = 0; step < steps; step++)
            {
                int place = step % (2 * chord.Length);
                string note = chord[place < chord.Length ? place : (2 * chord.Length) - 1 - place];
                double late = step % 2 * 0.012;
                recording.Strike(at + (step * Beat / 2) + late, Pitch.Of(note), step == 0 ? 0.17 : 0.11, Strings);
            }
        }

        double time = start;
        int count = 0;
        foreach (string word in Melody.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries))
        {
            int slash = word.IndexOf('/', StringComparison.Ordinal);
            string note = slash < 0 ? word : word[..slash];
            if (note != "-")
            {
                // Nobody plays like a clock.
                double loudness = 0.4 + (0.05 * Math.Sin(count * 2.4));
                recording.Strike(time + (0.008 * Math.Sin(count * 1.7)) + 0.01, Pitch.Of(note), loudness, Lead);
            }

            time += Beat * (slash < 0 ? 1 : double.Parse(word[(slash + 1)..], CultureInfo.InvariantCulture));
            count++;
        }

        if (Math.Abs(time - start - Seconds) > 0.01)
        {
            throw new FormatException($"the melody lasts {(time - start) / Beat:0.##} beats, its chords {Seconds / Beat:0.##}");
        }
    }
}
