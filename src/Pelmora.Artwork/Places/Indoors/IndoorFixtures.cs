/*
 * Joins the furniture tables of the separate interiors into one sequence of key and design pairs.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>Every piece that stands in an interior, as "category/name".</summary>
internal static class IndoorFixtures
{
    /// <summary>
    /// Built anew on each read; a key held by two tables would come twice.
    /// </summary>
    public static IEnumerable<KeyValuePair<string, Design>> All =>
    [
        .. CafeFurniture.All, .. ClubFurniture.All, .. WorkThings.All, .. OfficeFurniture.All, .. RestaurantFurniture.All,
        .. FloristFurniture.All, .. StudioFurniture.All, .. LabFurniture.All, .. ChaletFurniture.All, .. ChaletRepairs.All,
    ];
}
