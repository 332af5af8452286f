using SkiaSharp;

namespace Pelmora.Engine;

/// <summary>One font file, of the machine or of the game's own.</summary>
internal sealed class Typeface
{
    private const float MeasuredSize = 1000;

    private static readonly List<Typeface> all = [];

    private readonly SKTypeface face;
    private readonly SKFont measuring;

    static Typeface()
    {
        // A game that was made for other machines has its letters beside it.
        var folder = new DirectoryInfo(Path.Combine(AppContext.BaseDirectory, "Fonts"));
        foreach (FileInfo file in folder.Exists ? folder.GetFiles("*.ttf") : [])
        {
            if (SKTypeface.FromFile(file.FullName) is { } face)
            {
                _ = new Typeface(face);
            }
        }
    }

    private Typeface(SKTypeface face)
    {
        this.face = face;
        measuring = CreateFont(MeasuredSize, bold: false);
        Index = all.Count;
        all.Add(this);
    }

    /// <summary>Unique for the run.</summary>
    public int Index { get; }

    /// <summary>
    /// A line of the letters' own colour around them, in parts of their size: heavy ones get round by it, and thin typed ones legible.
    /// </summary>
    public float Rounding => face.FontWeight >= (int)SKFontStyleWeight.ExtraBold || face.IsFixedPitch ? 0.03f : 0;

    /// <summary>The first family that there is; else any font at all.</summary>
    public static Typeface Find(SKFontStyleWeight weight, params ReadOnlySpan<string> families)
    {
        var style = new SKFontStyle(weight, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        foreach (string family in families)
        {
            if (all.Find(known => known.face.FamilyName == family) is { } known)
            {
                return known;
            }

            if (SKFontManager.Default.MatchFamily(family, style) is { } found)
            {
                return Of(found);
            }
        }

        return Of(SKTypeface.FromFamilyName(null, style) ?? SKTypeface.Default);
    }

    /// <summary>A font that has this letter, or null.</summary>
    public static Typeface? Having(int code)
    {
        foreach (Typeface known in all)
        {
            if (known.Has(code))
            {
                return known;
            }
        }

        SKTypeface? found = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, code);
        return found is null ? null : Of(found);
    }

    public bool Has(int code) => measuring.ContainsGlyph(code);

    public float Advance(int code) => measuring.MeasureText(char.ConvertFromUtf32(code)) / MeasuredSize;

    /// <summary>The box around what is drawn of a letter, in parts of the font size; y down from its foot.</summary>
    public SKRect Ink(int code)
    {
        measuring.MeasureText(char.ConvertFromUtf32(code), out SKRect ink);
        return new SKRect(ink.Left / MeasuredSize, ink.Top / MeasuredSize, ink.Right / MeasuredSize, ink.Bottom / MeasuredSize);
    }

    public SKFont CreateFont(float size, bool bold) => new(face, size)
    {
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        Subpixel = true,
        LinearMetrics = true,
        // A face that is heavy by itself gets no bolder.
        Embolden = bold && face.FontWeight < (int)SKFontStyleWeight.Bold,
    };

    private static Typeface Of(SKTypeface face) =>
        all.Find(known => known.face.FamilyName == face.FamilyName && known.face.FontWeight == face.FontWeight) ?? new Typeface(face);
}
