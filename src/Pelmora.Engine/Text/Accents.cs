using System.Globalization;
using System.Text;
using HarfBuzzSharp;

namespace Pelmora.Engine;

/// <summary>Accents that are signs of their own, as some systems store them: "й" as "и" with a breve behind it.</summary>
public static class Accents
{
    private const char First = '\u0300';

    /// <summary>The text with each letter and its accents in one sign where there is such a sign, as keyboards type it.</summary>
    public static string Join(string text)
    {
        if (!text.AsSpan().ContainsAnyInRange(First, char.MaxValue))
        {
            return text;
        }

        var joined = new StringBuilder(text.Length);
        int last = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (last > 0 && text[i] >= First && TryJoin(last, text[i], out int both))
            {
                joined.Length--;
                last = both;
            }
            else
            {
                last = char.IsSurrogate(text[i]) ? 0 : text[i];
            }

            joined.Append(last > 0 ? (char)last : text[i]);
        }

        return joined.ToString();
    }

    /// <summary>Whether a text has these words in it, however either is stored.</summary>
    public static bool Mentions(this string text, string words) => Join(text).Contains(words, StringComparison.OrdinalIgnoreCase);

    /// <summary>A sign above, below or through the letter before it. A few others only choose how a picture letter looks.</summary>
    internal static bool IsAccent(int code) => code >= First && code is not (>= 0xFE00 and <= 0xFE0F)
        && CharUnicodeInfo.GetUnicodeCategory(code) == UnicodeCategory.NonSpacingMark;

    internal static bool TryJoin(int letter, int accent, out int both)
    {
        bool isOne = UnicodeFunctions.Default.TryCompose((uint)letter, (uint)accent, out uint sign) && sign <= char.MaxValue;
        both = (int)sign;
        return isOne;
    }
}
