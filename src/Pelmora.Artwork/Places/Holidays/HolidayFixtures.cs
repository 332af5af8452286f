using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Holidays;

/// <summary>All pieces of the places that open on holidays, as "category/name".</summary>
internal static class HolidayFixtures
{
    public static IEnumerable<KeyValuePair<string, Design>> All =>
        HalloweenFixtures.All.Concat(DefenderFixtures.All)
            .Concat(SummerFestFixtures.All).Concat(NewYearFixtures.All).Concat(EasterFixtures.All);
}
