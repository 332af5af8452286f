using System.Text.RegularExpressions;

namespace Pelmora.LocalWorld;

/// <summary>Names and words that come from one client and go on to others.</summary>
internal static partial class Names
{
    public const int LongestNickname = 15;

    /// <summary>Clients make addresses and file names of such names: nothing but letters, digits, "_" and "-".</summary>
    public static bool IsPlain(string name) => Plain().IsMatch(name);

    /// <summary>What somebody typed, without what can't be seen, cut to a length. It may be empty.</summary>
    public static string Tidy(string typed, int longest)
    {
        string name = new([.. typed.Where(letter => !char.IsControl(letter))]);
        name = name.Trim();
        int length = Math.Min(name.Length, longest);
        return name[..(length > 0 && char.IsHighSurrogate(name[length - 1]) ? length - 1 : length)].TrimEnd();
    }

    [GeneratedRegex(@"^[A-Za-z0-9_\-]{1,60}\z")]
    private static partial Regex Plain();
}
