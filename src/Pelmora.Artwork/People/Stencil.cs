/*
 * Turns embedded SVG drawings into trees of nodes and paints them on a canvas, optionally in other
 * colours. File gives the stencils of one drawing by id; the first request for it parses the whole
 * drawing through Read, ReadNodes and ReadPath, and later ones share the result. Draw then walks
 * the tree and doesn't change it, so one stencil can be drawn many times with different dyes.
 */
using System.Xml.Linq;
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.People;

/// <summary>
/// A group of a drawing that is kept as a file, drawn again in other colours. The drawings use a small part of SVG: paths
/// with fill, stroke and opacity, moved or clipped groups.
/// </summary>
public sealed class Stencil
{
    /// <summary>
    /// Each drawing is parsed when first asked for, and once. A name outside this list makes File
    /// throw.
    /// </summary>
    private static readonly Dictionary<string, Lazy<Dictionary<string, Stencil>>> files = new[] { "clothes", "person-f", "person-m", "pet" }
        .ToDictionary(name => name, name => new Lazy<Dictionary<string, Stencil>>(() => Read(name)));

    private readonly Node[] nodes;

    private Stencil(XElement group)
    {
        nodes = ReadNodes(group);
    }

    /// <summary>The groups of one file by their id, "Hair_Bob-Head".</summary>
    public static IReadOnlyDictionary<string, Stencil> File(string name) => files[name].Value;

    public void Draw(SKCanvas canvas, Func<SKColor, SKColor>? recolour = null) => Draw(canvas, nodes, recolour);

    private static void Draw(SKCanvas canvas, Node[] nodes, Func<SKColor, SKColor>? recolour)
    {
        // The canvas state is restored at the end of each turn, after the children, so a node's
        // move and clip reach its children but not its siblings.
        foreach (Node node in nodes)
        {
            using SKAutoCanvasRestore place = canvas.At(node.Dx, node.Dy);
            if (node.Clip is { } clip)
            {
                canvas.ClipPath(clip, antialias: true);
            }

            if (node.Path is { } path)
            {
                if (node.Fill is { } fill)
                {
                    // Fill comes before stroke, so the outline lies on top. The colour passed to
                    // recolour already holds the opacity as alpha.
                    canvas.Fill(path, recolour?.Invoke(fill) ?? fill);
                }

                if (node.Stroke is { } stroke)
                {
                    canvas.Stroke(path, recolour?.Invoke(stroke) ?? stroke, node.Width);
                }
            }

            Draw(canvas, node.Children, recolour);
        }
    }

    /// <summary>
    /// Elements without an id are left out; an id used twice makes ToDictionary throw.
    /// </summary>
    private static Dictionary<string, Stencil> Read(string name) => Embedded.Xml($"People/{name}.svg").Elements()
        .Where(e => e.Attribute("id") is not null).ToDictionary(e => e.Attribute("id")!.Value, e => new Stencil(e));

    private static Node[] ReadNodes(XElement group)
    {
        var nodes = new List<Node>();
        // Clips are known within one group and from their declaration on, so a clipPath must stand
        // before its user and beside it.
        var clips = new Dictionary<string, SKPath>();
        foreach (XElement e in group.Elements())
        {
            switch (e.Name.LocalName)
            {
                case "clipPath":
                    // Stored under the text a group writes in its clip-path attribute, such as
                    // "url(#a)". The clip's first shape alone is read.
                    clips["url(#" + e.Attribute("id")!.Value + ")"] = SKPath.ParseSvgPathData(e.Elements().First().Attribute("d")!.Value);
                    break;
                case "g":
                    // Without a clip-path the key is "", which isn't found, and the group stays
                    // unclipped.
                    nodes.Add(
                        new Node { Clip = clips.GetValueOrDefault((string?)e.Attribute("clip-path") ?? ""), Children = ReadNodes(e) });
                    break;
                case "path":
                    nodes.Add(ReadPath(e));
                    break;
            }
        }

        return [.. nodes];
    }

    private static Node ReadPath(XElement e)
    {
        float opacity = Number(e, "opacity", 1);
        var node = new Node
        {
            Path = SKPath.ParseSvgPathData(e.Attribute("d")!.Value),
            Fill = Colour(e, "fill", opacity),
            Stroke = Colour(e, "stroke", opacity),
            Width = Number(e, "stroke-width", 1),
        };
        if ((string?)e.Attribute("transform") is { } move)
        {
            // Cuts "translate(12,-3)" down to "12" and "-3". Both numbers and the comma are
            // needed.
            string[] by = move["translate(".Length..^1].Split(',');
            node.Dx = Embedded.Number(by[0]);
            node.Dy = Embedded.Number(by[1]);
        }

        return node;
    }

    /// <summary>
    /// Null means that this part isn't painted, also when the attribute is missing. The opacity
    /// replaces the parsed alpha: 0.5 gives 128.
    /// </summary>
    private static SKColor? Colour(XElement e, string attribute, float opacity) =>
        (string?)e.Attribute(attribute) is { } value && value != "none"
            ? SKColor.Parse(value).WithAlpha((byte)MathF.Round(255 * opacity))
            : null;

    private static float Number(XElement e, string attribute, float otherwise) =>
        (string?)e.Attribute(attribute) is { } value ? Embedded.Number(value) : otherwise;

    /// <summary>
    /// Holds either a path with its colours and move, or a group with its children and perhaps a
    /// clip.
    /// </summary>
    private sealed class Node
    {
        public SKPath? Clip;
        public SKPath? Path;
        public SKColor? Fill;
        public SKColor? Stroke;
        public float Width;
        public float Dx;
        public float Dy;
        public Node[] Children = [];
    }
}
