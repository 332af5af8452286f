using System.Globalization;

namespace Pelmora.Client;

/// <summary>Known by their short names throughout the client.</summary>
internal static class Shorthand
{
    /// <summary>The player's state, for what has no reader of its own.</summary>
    public static Json State => GameManager.initializationData;

    public static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);
}
