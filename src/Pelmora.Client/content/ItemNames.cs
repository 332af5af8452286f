namespace Pelmora.Client;

/// <summary>
/// The gate for names that come from outside (items, kinds, pictures, languages) and become parts of addresses and cache keys.
/// </summary>
public static class ItemNames
{
    /// <summary>Letters, digits, "_" and "-" only.</summary>
    public static bool IsSafe(string name)
    {
        foreach (char letter in name)
        {
            if (!char.IsAsciiLetterOrDigit(letter) && letter is not ('_' or '-'))
            {
                return false;
            }
        }

        return name.Length > 0;
    }

    /// <summary>The same, with a log line for a name that is refused.</summary>
    public static bool Check(string name)
    {
        bool safe = IsSafe(name);
        if (!safe)
        {
            Log.Warn($"a name that can't be an item's is left out: {new string([.. name.Where(c => !char.IsControl(c)).Take(60)])}");
        }

        return safe;
    }
}
