using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>All pieces of the places under the open sky, as "category/name".</summary>
internal static class OutdoorFixtures
{
    public static IEnumerable<KeyValuePair<string, Design>> All => CityFixtures.All.Concat(ParkFixtures.All).Concat(AquaparkFixtures.All);
}
