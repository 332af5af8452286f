using System.Globalization;
using System.Text;

namespace Pelmora.Client;

/// <summary>What the world accepts as a name.</summary>
internal static class Nicknames
{
    /// <summary>Blanks, fillers and the empty braille cell draw nothing; marks only change the letter before them.</summary>
    public static bool CanBeSeen(string typed) => typed.EnumerateRunes().Any(static letter =>
        !Rune.IsWhiteSpace(letter)
        && letter.Value is not (0x115F or 0x1160 or 0x2800 or 0x3164 or 0xFFA0)
        && Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.NonSpacingMark));

    /// <summary>
    /// Is it worth paying for? The server doesn't answer an order that it refuses, so such a name would leave the player waiting.
    /// </summary>
    public static bool IsNewOrTells(string typed, string old)
    {
        bool canBeSeen = CanBeSeen(typed);
        bool isNew = canBeSeen && Seen(typed) != Seen(old);
        if (!isNew)
        {
            Notices.Show(canBeSeen ? "Новый ник должен отличаться от старого!" : "NicknameUnseen");
        }

        return isNew;
    }

    private static string Seen(string name) => string.Concat(name.EnumerateRunes().Where(static letter =>
        Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format))).Trim();
}
