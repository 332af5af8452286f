using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Pelmora.LocalWorld;

/// <summary>Names and words that come from one client and go on to others.</summary>
internal static partial class Names
{
    public const int LongestNickname = 15;
    public const int LongestPetName = 11;

    /// <summary>They have no width, but some scripts and emoji need them between two letters.</summary>
    private const string Joiners = "\u200C\u200D";

    /// <summary>Clients make addresses and file names of such names: nothing but letters, digits, "_" and "-".</summary>
    public static bool IsPlain(string name) => Plain().IsMatch(name);

    /// <summary>What somebody typed, cut to a length, without what can't be seen. It may be empty.</summary>
    public static string Tidy(string typed, int longest)
    {
        string name = string.Concat(Cut(typed, longest).EnumerateRunes().Where(Belongs)).Trim().Trim([' ', .. Joiners]);
        return name.EnumerateRunes().Any(HasInk) ? name : "";
    }

    /// <summary>The same for a text of a few lines. Further lines are joined to the last.</summary>
    public static string TidyLines(string typed, int longest, int mostLines)
    {
        var lines = new List<string>();
        typed = Cut(typed, longest);
        foreach (string line in typed.Split('\n', mostLines, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            lines.Add(Tidy(line.Replace('\n', ' '), Math.Max(0, longest - lines.Sum(before => before.Length + 1))));
        }

        return string.Join('\n', lines.Where(line => line.Length > 0));
    }

    /// <summary>Nobody reads on in a text that is longer than what is kept of it: it could be megabytes long.</summary>
    private static string Cut(string typed, int longest)
    {
        typed = typed.TrimStart();
        int length = Math.Min(typed.Length, longest);
        return typed[..(length > 0 && char.IsHighSurrogate(typed[length - 1]) ? length - 1 : length)];
    }

    /// <summary>
    /// Fillers and the empty braille cell count as letters or signs, and draw nothing; marks only change the letter before them.
    /// </summary>
    private static bool HasInk(Rune letter) => letter.Value is not (0x115F or 0x1160 or 0x2800 or 0x3164 or 0xFFA0)
        && Rune.GetUnicodeCategory(letter)
            is not (UnicodeCategory.SpaceSeparator or UnicodeCategory.Format or UnicodeCategory.NonSpacingMark);

    /// <summary>Line breaks and marks that turn the writing round would spoil every list that shows the text.</summary>
    private static bool Belongs(Rune letter) => Rune.GetUnicodeCategory(letter) switch
    {
        UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator => false,
        UnicodeCategory.Format => Joiners.Contains(letter.ToString(), StringComparison.Ordinal),
        _ => true,
    };

    [GeneratedRegex(@"^[A-Za-z0-9_\-]{1,60}\z")]
    private static partial Regex Plain();
}
