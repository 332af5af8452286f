using System.Text;
using System.Text.RegularExpressions;
using Pelmora.Artwork.Rooms;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>
/// The names of drawings that clients will ask for sooner or later: what scenes hold, and what is for sale or won. A client can
/// only keep a file for good whose name it was told before it fetched it.
/// </summary>
internal static partial class FileNames
{
    private static readonly Lazy<string[]> names = new(Gather);

    public static IReadOnlyList<string> All => names.Value;

    /// <summary>Clothes in parts are called "_Dragon" and have a file that lists the parts. Their picture has the plain name.</summary>
    public static string PictureOf(string thing) =>
        thing.Replace("_Dragon_Instr", "", StringComparison.Ordinal).Replace("_Dragon", "", StringComparison.Ordinal);

    private static string[] Gather()
    {
        var names = new HashSet<string>(StringComparer.Ordinal);
        using (var scenes = new StreamReader(typeof(FileNames).Assembly.GetManifestResourceStream("SceneFiles")!))
        {
            while (scenes.ReadLine() is { } address)
            {
                names.Add(address[(address.LastIndexOf('/') + 1)..]);
            }
        }

        names.UnionWith(FurnitureList.All.Select(item => item.Name));
        var made = new MadeFiles();
        foreach (string catalogue in made.KnownAddresses)
        {
            names.UnionWith(Drawn().Matches(Encoding.UTF8.GetString(made.Make(catalogue)!)).Select(match => match.Groups[1].Value));
        }

        names.UnionWith(Portrait().Matches(Json.Write(Rules.All.Section("Dialogs"))).Select(match => match.Groups[1].Value));
        return [.. names.Select(PictureOf).SelectMany(name => new[] { name + ".crn", name + ".xml" })];
    }

    /// <summary>Who speaks in the talks.</summary>
    [GeneratedRegex("\"image\":\"(\\w+)\"")]
    private static partial Regex Portrait();

    /// <summary>Clothes carry their gender, other things a number.</summary>
    [GeneratedRegex("\"(Gen[MF]_\\w+|[A-Z][A-Za-z_]+\\d+)\"")]
    private static partial Regex Drawn();
}
