namespace Pelmora.LocalWorld;

/// <summary>Names as players type them.</summary>
internal static class Names
{
    public const int LongestNickname = 15;

    /// <summary>The name without what can't be seen, cut to a length. It may be empty.</summary>
    public static string Tidy(string typed, int longest)
    {
        string name = new([.. typed.Where(letter => !char.IsControl(letter))]);
        name = name.Trim();
        int length = Math.Min(name.Length, longest);
        return name[..(length > 0 && char.IsHighSurrogate(name[length - 1]) ? length - 1 : length)].TrimEnd();
    }
}
