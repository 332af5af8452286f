using Pelmora.Artwork.Places.Holidays;
using Pelmora.Artwork.Places.Indoors;
using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>
/// Pieces that stand in public places only, by category and name. What isn't here looks like the furniture of homes.
/// </summary>
internal static class Furnishings
{
    private static readonly Dictionary<string, Design> all = new(
    [
        .. StreetFixtures.All, .. CityFixtures.All, .. ParkFixtures.All, .. AquaparkFixtures.All,
        .. HalloweenFixtures.All, .. DefenderFixtures.All, .. SummerFestFixtures.All, .. NewYearFixtures.All, .. EasterFixtures.All,
        .. CafeFurniture.All, .. ClubFurniture.All, .. WorkThings.All, .. OfficeFurniture.All, .. RestaurantFurniture.All,
        .. FloristFurniture.All, .. StudioFurniture.All, .. LabFurniture.All, .. ChaletFurniture.All, .. ChaletRepairs.All,
    ]);

    /// <summary>Categories that the workshop doesn't build: whatever else they are asked for looks like their first piece.</summary>
    private static readonly Dictionary<string, Design> usual = all.Where(piece => !Workshop.Builds(piece.Key[..piece.Key.IndexOf('/')]))
        .GroupBy(piece => piece.Key[..piece.Key.IndexOf('/')]).ToDictionary(group => group.Key, group => group.First().Value);

    public static Design? Find(string category, string name) =>
        all.GetValueOrDefault($"{category}/{name}") ?? usual.GetValueOrDefault(category);
}
