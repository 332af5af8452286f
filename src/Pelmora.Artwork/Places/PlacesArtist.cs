namespace Pelmora.Artwork.Places;

/// <summary>Draws the public places: what lies behind the people there, and what hangs above them.</summary>
public sealed class PlacesArtist : IArtist
{
    private const string BackgroundFolder = "Backgrounds/";

    private readonly RecentAtlases recent = new(8);

    public IEnumerable<string> KnownAddresses => PlaceBook.Names.SelectMany(name => new[] { BackgroundFolder + name + ".crn", BackgroundFolder + name + ".xml" });

    public byte[]? Draw(string address)
    {
        int dot = address.LastIndexOf('.');
        string kind = dot < 0 ? "" : address[dot..];
        if (kind is not (".crn" or ".xml") || !address.StartsWith(BackgroundFolder, StringComparison.Ordinal))
        {
            return null;
        }

        return recent.Get(address[BackgroundFolder.Length..dot], PlaceBook.Draw) is { } atlas ? kind == ".crn" ? atlas.Png : atlas.List : null;
    }
}
