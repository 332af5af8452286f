using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Places;

/// <summary>
/// Draws the public places: what lies behind the people there, what hangs above them, and the large things of the aquapark.
/// </summary>
public sealed class PlacesArtist : IContentSource
{
    private const string BackgroundFolder = "Backgrounds/";

    private readonly AtlasKeeper sheets = new(Paint);

    public IEnumerable<string> KnownAddresses => PlaceBook.Names.Select(name => BackgroundFolder + name).Concat(Aquapark.Addresses)
        .SelectMany(address => new[] { address + ".crn", address + ".xml" });

    public byte[]? Make(string address) => sheets.File(address);

    private static Atlas? Paint(string address) =>
        Aquapark.Draw(address)
            ?? (address.StartsWith(BackgroundFolder, StringComparison.Ordinal) ? PlaceBook.Draw(address[BackgroundFolder.Length..]) : null);
}
