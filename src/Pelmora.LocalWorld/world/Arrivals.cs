namespace Pelmora.LocalWorld;

/// <summary>Where people stand when they come into a place.</summary>
internal static class Arrivals
{
    /// <summary>Free cells near the way in of each public location, well inside of what can be walked there.</summary>
    private static readonly Dictionary<string, (int X, int Y)> Entrances = new(StringComparer.Ordinal)
    {
        ["IceRink"] = (54, 54),
        ["Square"] = (62, 62),
        ["Alley"] = (60, 60),
        ["Park"] = (130, 130),
        ["City"] = (66, 66),
        ["CityNight"] = (66, 66),
        ["Aquapark"] = (60, 60),
        ["Beach"] = (60, 100),
        ["Club"] = (60, 60),
        ["MaidenCafe"] = (80, 80),
    };

    private static readonly (int X, int Y) HomeDoor = (44, 64);

    public static void Put(Player player, Place place)
    {
        (int x, int y) = place.IsHome ? HomeDoor : Entrances.GetValueOrDefault(place.Name, (50, 50));

        // The next one steps to the side instead of into the one before.
        int step = place.People.Count % 9;
        player.StandAt(x + step % 3 * 3 - 3, y + step / 3 * 3 - 3, 1);
    }
}
