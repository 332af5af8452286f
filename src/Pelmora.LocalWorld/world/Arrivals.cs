namespace Pelmora.LocalWorld;

/// <summary>Where people stand when they come into a place.</summary>
internal static class Arrivals
{
    private static readonly (int X, int Y) HomeDoor = (30, 57);

    public static void Put(Player player, Place place)
    {
        (int x, int y) = PublicLocation.Find(place.Name) is { } location ? (location.X, location.Y) : HomeDoor;

        // The next one steps to the side instead of into the one before.
        int step = place.People.Count % 9;
        player.StandAt(x + step % 3 * 3 - 3, y + step / 3 * 3 - 3, 1);
    }
}
