using System.Globalization;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld.Tests;

/// <summary>
/// Prices and rewards by the place where they are listed, so that no test breaks when one changes: "Rooms/Price" in the rules,
/// "Shops/Gender.json/Price" in a file, or the name of one of the <see cref="PriceList"/>'s constants.
/// </summary>
internal static partial class Listed
{
    /// <summary>Puts the sums into a text: with rooms at 50, "-2{Rooms/Price}-9" becomes "-109".</summary>
    public static string Fill(string text) => Sum.Replace(text, sum =>
    {
        long listed = sum.Groups["times"].Captures.Zip(sum.Groups["place"].Captures, Worth).Sum();
        _ = long.TryParse(sum.Groups["more"].Value, CultureInfo.InvariantCulture, out long more);
        return string.Create(CultureInfo.InvariantCulture, $"{listed + more:+0;-0}");
    });

    public static long Number(string place)
    {
        int file = place.IndexOf(".json/", StringComparison.Ordinal) + ".json".Length;
        (JsonNode? node, string way) = file < ".json".Length ? (Rules.All, place) : (Catalogue.Read(place[..file]), place[(file + 1)..]);
        foreach (string member in way.Split('/'))
        {
            node = (node as JsonObject).Member(member);
        }

        return node.Number()
            ?? (int?)typeof(PriceList).GetField(place)?.GetRawConstantValue()
            ?? throw new ArgumentException($"Nothing is listed at {place}");
    }

    [GeneratedRegex(@"(?:(?<times>[+-]\d*)\{(?<place>[^}]+)\})+(?<more>[+-]\d+)?")]
    private static partial Regex Sum { get; }

    private static long Worth(Capture times, Capture place) =>
        Number(place.Value) * long.Parse(times.Length == 1 ? times.Value + "1" : times.Value, CultureInfo.InvariantCulture);
}
