using System.Globalization;
using System.Xml.Linq;

namespace Pelmora.Artwork.Kit;

/// <summary>
/// Reads the drawings, recipes and plans that are built into the assembly, by the names that the project file gives them.
/// </summary>
internal static class Embedded
{
    public static IEnumerable<string> Names(string beginning) => typeof(Embedded).Assembly.GetManifestResourceNames()
        .Where(name => name.StartsWith(beginning, StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    public static StreamReader Open(string name) =>
        new(typeof(Embedded).Assembly.GetManifestResourceStream(name)
            ?? throw new FileNotFoundException($"{name} is missing from the build"));

    public static XElement Xml(string name)
    {
        using StreamReader reader = Open(name);
        return XElement.Load(reader);
    }

    /// <summary>A number as these files write it.</summary>
    public static float Number(string word) => float.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture);

    public static int Whole(string word) => int.Parse(word, CultureInfo.InvariantCulture);
}
