using System.Globalization;
using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>The sheet of a piece of furniture, wall or floor, which rooms, places and windows share.</summary>
internal static class FurnitureFiles
{
    private const double SecondsBetweenTries = 5;

    /// <summary>In cells, for a list without measures.</summary>
    private const int UsualSize = 5;

    /// <summary>Null while a file is missing.</summary>
    public static Atlas? Sheet(string name) => AssetsManager.instance.ParseSheet("texture_" + name, "xml_" + name);

    /// <summary>How many cells a piece takes up as it is drawn; null while its list is missing.</summary>
    public static (int Width, int Length)? SizeOf(string name) =>
        AssetsManager.instance.getXML("xml_" + name) is { } list ? SizeIn(list) : null;

    /// <summary>The size stands on the first entry that has both measures.</summary>
    public static (int Width, int Length) SizeIn(XElement? list)
    {
        foreach (XElement entry in list?.Elements() ?? [])
        {
            if (Measure(entry, "isoWidth") is { } width && Measure(entry, "isoLength") is { } length)
            {
                return (width, length);
            }
        }

        return (UsualSize, UsualSize);
    }

    /// <summary>Fetches only the lists, which tell what the server has, and how large it is.</summary>
    public static IEnumerator LoadLists(IEnumerable<(string Kind, string Name)> pieces) => AssetsManager.instance.parallelLoad(
        [.. pieces.Distinct().Select(piece => AssetsManager.instance.loadWWWXML(
            "xml_" + piece.Name, AssetsManager.Address($"//Furniture//{piece.Kind}//{piece.Name}.xml")))],
        RoomManager.LongestWaitForFiles);

    /// <summary>Is it worth asking again for a piece that didn't come?</summary>
    public static bool MayComeLater(string name) =>
        AssetsManager.instance.MayComeLater("texture_" + name) || AssetsManager.instance.MayComeLater("xml_" + name);

    /// <summary>
    /// Fetches both files. If they may still come later, it asks again every few seconds for as long as <paramref name="retrySeconds"/>
    /// allows.
    /// </summary>
    public static IEnumerator Load(string category, string name, double retrySeconds = 0)
    {
        for (double waited = 0; ; waited += SecondsBetweenTries)
        {
            yield return AssetsManager.instance.LoadSheet("texture_" + name, "xml_" + name, $"//Furniture//{category}//{name}");
            if (waited >= retrySeconds || !MayComeLater(name) || Sheet(name) is not null)
            {
                yield break;
            }

            yield return Wait.Seconds(SecondsBetweenTries);
        }
    }

    private static int? Measure(XElement entry, string name) =>
        int.TryParse(entry.Attribute(name)?.Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out int cells) ? cells : null;
}
