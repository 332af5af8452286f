using SkiaSharp;

namespace Pelmora.Engine;

/// <summary>
/// A typeface by its path: "Fonts/peace_sans" or "Fonts/NotoMono-Regular". Letters that it lacks come from whichever font of the
/// machine has them.
/// </summary>
public sealed class Font
{
    private static readonly Dictionary<string, Font> loaded = new(StringComparer.Ordinal);

    private readonly Typeface main;
    private readonly Dictionary<int, Letter> letters = [];
    private readonly Letter[] commonLetters = new Letter[0x500];

    private Font(string path)
    {
        main = path.Contains("Mono", StringComparison.OrdinalIgnoreCase)
            ? Typeface.Find(SKFontStyleWeight.Normal,
                "Noto Mono", "DejaVu Sans Mono", "Liberation Mono", "Menlo", "Consolas", "Courier New", "monospace")
            : Typeface.Find(SKFontStyleWeight.ExtraBold,
                "Manrope", "Noto Sans", "DejaVu Sans", "Liberation Sans", "Segoe UI", "Helvetica Neue", "Arial");
    }

    public static Font Load(string path)
    {
        if (!loaded.TryGetValue(path, out Font? font))
        {
            loaded[path] = font = new Font(path);
        }

        return font;
    }

    /// <summary>Where a letter comes from and how far it moves the pen, in parts of the font size.</summary>
    internal Letter Find(int code)
    {
        if (code < commonLetters.Length)
        {
            ref Letter common = ref commonLetters[code];
            return common.Face is null ? common = Search(code) : common;
        }

        if (!letters.TryGetValue(code, out Letter letter))
        {
            letters[code] = letter = Search(code);
        }

        return letter;
    }

    private Letter Search(int code)
    {
        // Joiners and marks that only choose how a picture letter looks show nothing themselves.
        if (code is < 32 or 0x200B or 0x200C or 0x200D or 0x2060 or 0xFEFF or (>= 0xFE00 and <= 0xFE0F) or (>= 0x7F and < 0xA0))
        {
            return new Letter(main, 0);
        }

        Typeface face = main.Has(code) ? main : Typeface.Having(code) ?? main;
        return new Letter(face, Accents.IsAccent(code) ? 0 : face.Advance(code));
    }
}

/// <summary>A letter's typeface, and its width in parts of the font size.</summary>
internal readonly record struct Letter(Typeface Face, float Advance);
