namespace Pelmora.Artwork.Sounds;

public static class Pitch
{
    private const string Scale = "c-d-ef-g-a-b";

    /// <summary>The frequency of "a4", "f#5" or "bb3".</summary>
    public static double Of(string note)
    {
        int half = Scale.IndexOf(note[0], StringComparison.Ordinal);
        if (half < 0 || note.Length < 2)
        {
            throw new FormatException($"no note '{note}'");
        }

        half += note[1] == '#' ? 1 : note.Length > 2 && note[1] == 'b' ? -1 : 0;
        int octave = note[^1] - '0';
        return 440 * Math.Pow(2, ((half - 9) / 12.0) + octave - 4);
    }
}
