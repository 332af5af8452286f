using System.Diagnostics.CodeAnalysis;

namespace Pelmora.Client;

/// <summary>
/// Names that other players or files have chosen become parts of addresses and of file names on this machine. This is the gate
/// that they pass first.
/// </summary>
public static class ContentNames
{
    private const int Longest = 100;

    /// <summary>Only letters, digits, "_" and "-".</summary>
    public static bool IsPlain([NotNullWhen(true)] string? name) =>
        name is { Length: > 0 and <= Longest } && name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-');

    /// <summary>The same, with a log line for a name that is refused.</summary>
    public static bool Check(string name)
    {
        bool isPlain = IsPlain(name);
        if (!isPlain)
        {
            Log.Warn($"a name that can't be an item's is left out: {new string([.. name.Where(c => !char.IsControl(c)).Take(60)])}");
        }

        return isPlain;
    }
}
