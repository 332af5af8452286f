using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork;

/// <summary>All artists of the content pack. An address belongs to the first who draws it.</summary>
public static class Studio
{
    public static IReadOnlyList<IArtist> Artists { get; } =
    [
        new Interface.InterfaceArtist(),
        new RoomArtist(),
        new People.PeopleArtist(),
        new Sounds.SoundArtist(),
        new Places.PlacesArtist(),
    ];

    public static byte[]? Draw(string address)
    {
        foreach (IArtist artist in Artists)
        {
            if (artist.Draw(address) is { } file)
            {
                return file;
            }
        }

        return null;
    }
}
