/*
 * Serves the resources embedded in this assembly by address. The constructor only collects names;
 * Make reads a file on the first request and then hands out the same array, so callers mustn't
 * change it.
 */
using System.Reflection;
using Pelmora.Artwork;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>Serves the texts and catalogues of the content pack. A file is read once and then kept.</summary>
public sealed class ContentFiles : IContentSource
{
    private static readonly Assembly home = typeof(ContentFiles).Assembly;

    private readonly Dictionary<string, Lazy<byte[]>> files = new(StringComparer.Ordinal);

    public ContentFiles()
    {
        // Names without an extension stay out, such as "SceneFiles", which FileNames reads itself.
        foreach (string address in home.GetManifestResourceNames().Where(n => Path.HasExtension(n)))
        {
            // Only the key gets forward slashes; Read needs the resource's exact name.
            files[address.Replace('\\', '/')] = new Lazy<byte[]>(() => Read(address));
        }
    }

    public IEnumerable<string> KnownAddresses => files.Keys;

    public byte[]? Make(string address) => files.TryGetValue(address, out Lazy<byte[]>? file) ? file.Value : null;

    private static byte[] Read(string resource)
    {
        using Stream stream = home.GetManifestResourceStream(resource)!;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
