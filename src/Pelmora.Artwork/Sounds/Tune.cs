using System.Globalization;

namespace Pelmora.Artwork.Sounds;

/// <summary>
/// A quiet piece: a melody over broken chords, held notes and a bass. Chords are named by their notes from the lowest, one
/// chord a bar; melody notes last a beat unless they say otherwise ("e5/1.5"), "-" is silence.
/// </summary>
/// <param name="Figures">
/// How the chords are broken, one figure for each part of the tune. A figure has a sign for each half beat: "0" plays the chord's lowest
/// note, "c" strums the others, "-" is silence.
/// </param>
public sealed record Tune(
    double BeatsPerMinute, int BeatsPerBar, Voice Lead, Voice Strings, string Figures, string Chords, string Melody)
{
    /// <summary>The last bar rings out: a breath before the next tune.</summary>
    private const string End = "0-c";

    private readonly string[] figures = Figures.Split(' ');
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
            double swell = Swell(i * bar);
            recording.Strike(at, Pitch.Of(chord[0]), 0.3 * swell, Voice.Bass);
            foreach (string note in chord)
            {
                recording.Hold(at - (0.1 * bar) + (start > 0 || i > 0 ? 0 : 0.1 * bar), Pitch.Of(note), bar * 1.25, 0.035);
            }

            string figure = i == bars.Length - 1 ? End : figures[i * figures.Length / bars.Length];
            for (int step = 0; step < figure.Length; step++)
            {
                double late = step % 2 * 0.012;
                PlayStep(recording, at + (step * Beat / 2) + late, chord, figure[step], (step == 0 ? 0.19 : 0.13) * swell);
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
                double loudness = (0.4 + (0.05 * Math.Sin(count * 2.4))) * Swell(time - start);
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

    private void PlayStep(Recording recording, double at, string[] chord, char sign, double loudness)
    {
        if (char.IsAsciiDigit(sign))
        {
            recording.Strike(at, Pitch.Of(chord[sign - '0']), loudness, Strings);
        }
        else if (sign == 'c')
        {
            for (int i = 1; i < chord.Length; i++)
            {
                recording.Strike(at + (0.022 * i), Pitch.Of(chord[i]), 0.75 * loudness, Strings);
            }
        }
    }

    /// <summary>A tune begins softly and is fullest after its middle.</summary>
    private double Swell(double at) => 0.75 + (0.4 * Math.Sin(Math.PI * Math.Pow(at / Seconds, 1.4)));
}
