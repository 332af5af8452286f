using Pelmora.Artwork;
using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld;

/// <summary>
/// Everything that the content server can serve: the studio's drawings, and the files that are written (texts, catalogues).
/// An address belongs to the first source that knows it.
/// </summary>
public static class ContentPack
{
    public static IReadOnlyList<IContentSource> Sources { get; } =
    [
        new ContentFiles(),
        new MadeFiles(),
        .. Studio.Artists,
    ];

    public static IEnumerable<string> KnownAddresses => Sources.SelectMany(source => source.KnownAddresses);

    public static byte[]? Make(string address) =>
        Sources.Select(source => source.Make(address)).FirstOrDefault(static file => file is not null);
}
