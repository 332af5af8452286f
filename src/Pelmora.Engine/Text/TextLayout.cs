using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;

namespace Pelmora.Engine;

/// <summary>A text broken into lines and measured; exact and available at once, without a window.</summary>
public sealed class TextLayout
{
    /// <summary>The height of a line in parts of the font size. Capitals stand in its middle, whatever the font.</summary>
    public const float LineHeight = 1.2f;

    private const float CapitalHeight = 0.71f;

    // Lines may stand close, but never run into each other.
    private const float ClosestLines = 1.04f;

    // Parts of the font size. What ends lower is a sign below its letter, or a stroke through it.
    private const float LowestAbove = 0.4f;
    private const float AccentGap = 0.06f;

    // A tower of accents would hide what stands above the text.
    private const float HighestRise = 0.5f;

    private readonly List<Line> lines = [];
    private readonly List<PlacedLetter> letters = [];

    // Before each position of the text, and behind the last one: the pen's x and the line.
    private readonly float[] places;
    private readonly int[] placeLines;

    private GlyphRun? run;

    private TextLayout(string text, TextStyle style)
    {
        Text = text;
        Style = style;
        places = new float[text.Length + 1];
        placeLines = new int[text.Length + 1];
        Break();
        Align();
    }

    public string Text { get; }

    public TextStyle Style { get; }

    /// <summary>Width of the longest line, height of all lines.</summary>
    public Vector2 Size { get; private set; }

    public int LineCount => lines.Count;

    /// <summary>From the top of one line to the top of the next.</summary>
    public float LineStep => Style.Size * MathF.Max(LineHeight * Style.LineSpacing, ClosestLines);

    internal int GlyphCount => letters.Count;

    internal ReadOnlySpan<PlacedLetter> Letters => CollectionsMarshal.AsSpan(letters);

    public static TextLayout Create(string text, in TextStyle style) => new(text, style);

    /// <summary>
    /// The place before the letter at this position: its x from the left edge, its line's top counted down from the text's top.
    /// </summary>
    public Vector2 PlaceOf(int position)
    {
        int at = Math.Clamp(position, 0, Text.Length);
        return new Vector2(places[at], placeLines[at] * LineStep);
    }

    /// <summary>
    /// The position whose place is nearest to a point, counted like <see cref="PlaceOf"/>. Accents and other signs without a width stay
    /// with the letter before them.
    /// </summary>
    public int PositionAt(Vector2 point)
    {
        int line = Math.Clamp((int)MathF.Floor(point.Y / LineStep), 0, lines.Count - 1);
        int nearest = lines[line].Start;
        for (int i = nearest; i <= Text.Length && placeLines[i] == line; i++)
        {
            bool insideLetter = i > 0 && i < Text.Length && char.IsLowSurrogate(Text[i]);
            if (!insideLetter && MathF.Abs(places[i] - point.X) <= MathF.Abs(places[nearest] - point.X))
            {
                nearest = i;
            }
        }

        return nearest;
    }

    internal int LineOf(int position) => placeLines[Math.Clamp(position, 0, Text.Length)];

    /// <summary>The first position of a line. Behind the last line it is the text's end.</summary>
    internal int StartOf(int line) => line < lines.Count ? lines[line].Start : Text.Length;

    /// <summary>Where the letters of a line end, from the left edge.</summary>
    internal float RightOf(int line) => places[lines[line].Start] + lines[line].Width;

    /// <summary>The last position of a line.</summary>
    internal int EndOf(int line)
    {
        int end = line < lines.Count - 1 ? lines[line + 1].Start - 1 : Text.Length;
        return end > 0 && end < Text.Length && char.IsSurrogatePair(Text[end - 1], Text[end]) ? end - 1 : end;
    }

    /// <summary>The letters' pictures for so many pixels per unit.</summary>
    internal GlyphRun Run(float scale, bool upright)
    {
        run ??= new GlyphRun(this);
        run.Prepare(scale, upright);
        return run;
    }

    /// <summary>How far the foot of a line's letters lies below the text's top.</summary>
    internal float Baseline(int line) => (line * LineStep) + (Style.Size * (LineHeight + CapitalHeight) / 2);

    private void Break()
    {
        float limit = Style.Width is { } width ? width + (Style.Size * 1e-3f) : float.PositiveInfinity;
        int start = 0;
        int firstLetter = 0;
        int chance = 0;
        float pen = 0;
        for (int i = 0; i < Text.Length;)
        {
            places[i] = pen;
            placeLines[i] = lines.Count;
            if (Text[i] == '\n')
            {
                EndLine(start, i, pen);
                start = chance = ++i;
                firstLetter = letters.Count;
                pen = 0;
                continue;
            }

            if (Rune.DecodeFromUtf16(Text.AsSpan(i), out Rune rune, out int length) != System.Buffers.OperationStatus.Done)
            {
                rune = Rune.ReplacementChar;
            }

            int code = rune.Value == '\t' ? ' ' : rune.Value;
            while (i + length < Text.Length && Accents.IsAccent(Text[i + length]) && Accents.TryJoin(code, Text[i + length], out int both))
            {
                code = both;
                length++;
            }

            Letter letter = Style.Font.Find(code);
            float advance = letter.Advance * Style.Size;
            bool space = code == ' ';
            if (pen + advance > limit && !space && i > start)
            {
                // Goes back to the last possible break. A word longer than the line is broken here.
                int next = chance > start ? chance : i;
                while (letters.Count > firstLetter && letters[^1].Position >= next)
                {
                    letters.RemoveAt(letters.Count - 1);
                }

                EndLine(start, next, places[next]);
                start = chance = i = next;
                firstLetter = letters.Count;
                pen = 0;
                continue;
            }

            if (!space && advance > 0)
            {
                letters.Add(new PlacedLetter(code, letter.Face, pen, lines.Count, i));
            }
            else if (letters.Count > firstLetter && Text[i - 1] != ' ' && Accents.IsAccent(code))
            {
                letters.Add(Over(letters[^1], code, letter.Face, i));
            }

            pen += advance;
            for (int part = i + 1; part < i + length; part++)
            {
                places[part] = pen;
                placeLines[part] = lines.Count;
            }

            i += length;
            if (space || code is '-' or 0x2013 or 0x2014 or (>= 0x2E80 and < 0xFB00))
            {
                chance = i;
            }
        }

        places[Text.Length] = pen;
        placeLines[Text.Length] = lines.Count;
        EndLine(start, Text.Length, pen);
    }

    /// <summary>
    /// An accent in the middle of its letter, or of the accent before it, and above that if it would touch it. Its own font may not have
    /// the letter, and can't tell its place.
    /// </summary>
    private PlacedLetter Over(in PlacedLetter letter, int accent, Typeface face, int position)
    {
        SKRect below = letter.Face.Ink(letter.Code);
        SKRect ink = face.Ink(accent);
        float top = letter.Rise - (below.Top * Style.Size);
        float rise = ink.Bottom < -LowestAbove ? Math.Clamp(top + ((AccentGap + ink.Bottom) * Style.Size), 0, HighestRise * Style.Size) : 0;
        return new PlacedLetter(accent, face, letter.X + ((below.MidX - ink.MidX) * Style.Size), letter.Line, position, rise);
    }

    private void EndLine(int start, int end, float width)
    {
        // Spaces at a break don't count for the place of the line; those that are being typed at the end do.
        int last = end;
        while (end < Text.Length && last > start && Text[last - 1] == ' ')
        {
            last--;
        }

        lines.Add(new Line(start, last < end ? places[last] : width));
    }

    private void Align()
    {
        float longest = 0;
        foreach (Line line in lines)
        {
            longest = MathF.Max(longest, line.Width);
        }

        Size = new Vector2(longest, (Style.Size * LineHeight) + (LineStep * (lines.Count - 1)));
        float part = Style.Alignment.Fraction().X;
        if (part == 0 || lines.Count == 1)
        {
            return;
        }

        foreach (ref PlacedLetter letter in CollectionsMarshal.AsSpan(letters))
        {
            letter = letter with { X = letter.X + ((longest - lines[letter.Line].Width) * part) };
        }

        for (int i = 0; i < places.Length; i++)
        {
            places[i] += (longest - lines[placeLines[i]].Width) * part;
        }
    }

    private readonly record struct Line(int Start, float Width);
}

/// <summary>
/// A visible letter of a laid-out text: where its pen stands from the left edge, its place in the text, and how far an accent is lifted.
/// </summary>
internal readonly record struct PlacedLetter(int Code, Typeface Face, float X, int Line, int Position, float Rise = 0);
