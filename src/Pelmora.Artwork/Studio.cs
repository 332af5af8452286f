using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork;

/// <summary>All artists of the content pack. An address belongs to the first who knows it.</summary>
public static class Studio
{
    public static IReadOnlyList<IContentSource> Artists { get; } =
    [
        new Interface.InterfaceArtist(),
        new RoomArtist(),
        new People.PeopleArtist(),
        new Sounds.SoundArtist(),
        new Places.PlacesArtist(),
    ];

    public static byte[]? Make(string address) =>
        Artists.Select(artist => artist.Make(address)).FirstOrDefault(static file => file is not null);
}
