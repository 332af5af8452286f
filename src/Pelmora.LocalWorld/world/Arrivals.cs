namespace Pelmora.LocalWorld;

/// <summary>Where people stand when they come into a place.</summary>
internal static class Arrivals
{
    /// <summary>In the middle of a home's first view, and not behind its doors.</summary>
    private static readonly (int X, int Y) Parlour = (30, 57);

    public static void Put(Player player, Place place)
    {
        (int x, int y) = PublicLocation.Find(place.Name) is { } location ? (location.X, location.Y) : Parlour;

        // The next one steps to the side instead of into the one before.
        int step = place.People.Count % 9;
        x += step % 3 * 3 - 3;
        y += step / 3 * 3 - 3;
        if (place is { IsHome: true, Owner: { } owner })
        {
            (x, y) = Grounds.Nearest(owner, 0, x, y);
        }

        player.StandAt(x, y, 1);
    }
}
