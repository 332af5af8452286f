using System.Collections.Concurrent;
using System.Xml.Linq;
using Svg.Skia;

namespace Pelmora.Artwork.Kit;

/// <summary>The kit's vector drawings. Each holds named groups, which are parsed once, when first wanted.</summary>
public sealed class SvgDrawings
{
    public static SvgDrawings Icons { get; } = new("icons.svg");

    public static SvgDrawings Display { get; } = new("display.svg");

    public static SvgDrawings Logo { get; } = new("logo.svg");

    private readonly Lazy<(Dictionary<string, XElement> Groups, XElement? Shared)> source;
    private readonly ConcurrentDictionary<string, Lazy<SKPicture>> pictures = new();

    private SvgDrawings(string file) => source = new(() => Read(file));

    public IEnumerable<string> Names => source.Value.Groups.Keys;

    public bool Has(string name) => source.Value.Groups.ContainsKey(name);

    /// <summary>A group as a picture, its own placing on the sheet left out.</summary>
    public SKPicture this[string name] => pictures.GetOrAdd(name, key => new Lazy<SKPicture>(() => Parse(key))).Value;

    private static (Dictionary<string, XElement> Groups, XElement? Shared) Read(string file)
    {
        XElement root = Embedded.Xml("drawings/" + file);
        XElement? shared = root.Elements().FirstOrDefault(e => e.Name.LocalName == "defs");
        return (root.Elements().Where(e => e.Attribute("id") != null).ToDictionary(e => e.Attribute("id")!.Value), shared);
    }

    private SKPicture Parse(string name)
    {
        (Dictionary<string, XElement> groups, XElement? shared) = source.Value;
        if (!groups.TryGetValue(name, out XElement? group))
        {
            throw new ArgumentException($"no drawing '{name}'");
        }

        var alone = new XElement(group);
        alone.SetAttributeValue("transform", null);
        XNamespace space = group.Name.Namespace;

        // The picture is as large as the largest sheet, so that no drawing is cut.
        var page = new XElement(space + "svg", new XAttribute("width", 1280), new XAttribute("height", 800), shared, alone);
        var svg = new SKSvg();
        svg.FromSvg(page.ToString(SaveOptions.DisableFormatting));
        return svg.Picture ?? throw new InvalidOperationException($"the drawing '{name}' can't be read");
    }
}
