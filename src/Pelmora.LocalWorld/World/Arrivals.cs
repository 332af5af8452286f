using Pelmora.Artwork.Rooms;

namespace Pelmora.LocalWorld;

/// <summary>Where people stand when they come into a place.</summary>
internal static class Arrivals
{
    private const int Elbowroom = 3;

    /// <summary>From the spot of arrival: side by side as they are seen, then in a row in front.</summary>
    private static readonly (int X, int Y)[] asides = [(0, 0), (-4, 4), (4, -4), (-8, 8), (8, -8), (3, 7), (7, 3), (-1, 11), (11, -1)];

    public static void Put(Player player, Place place)
    {
        PublicLocation? location = PublicLocation.Find(place.Name);
        (int x, int y) = location?.Entrance ?? HomeDesigns.Arrival;

        // The next one steps to the side instead of into the one before.
        (int X, int Y)[] spots = [.. asides.Select(aside => (x + aside.X, y + aside.Y))];
        if (location is not null)
        {
            spots =
                [.. spots.Where(location.Free.Contains), .. location.Haunts.OrderBy(cell => Math.Abs(cell.X - x) + Math.Abs(cell.Y - y))];
        }

        (x, y) = spots.FirstOrDefault(
            spot => !place.People.Any(other => Math.Abs(other.X - spot.X) <= Elbowroom && Math.Abs(other.Y - spot.Y) <= Elbowroom),
            spots[place.People.Count % spots.Length]);
        if (place is { IsHome: true, Owner: { } owner })
        {
            (x, y) = Grounds.Nearest(owner, 0, x, y);
        }

        player.StandAt(x, y, 1);
    }
}
