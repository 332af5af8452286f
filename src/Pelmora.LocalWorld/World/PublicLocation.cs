using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>
/// A location that everybody may visit, by the name of its scene, as far as the world needs to know it. In PublicLocations.json:
/// the "size" of its ground in cells; the "entrance" in the first view; the "haunts" where neighbours like to be, the "ways" that they
/// may cross, what is "closed" to them; the "things" that stand there (kind, name, id, cell, side); the "rides" (from, to); "water",
/// "attire" and "emotes".
/// </summary>
internal sealed class PublicLocation
{
    private static readonly Dictionary<string, Lazy<PublicLocation>> all = Rules.Read("PublicLocations")
        .ToDictionary(entry => entry.Key, entry => new Lazy<PublicLocation>(() => new((JsonObject)entry.Value!)), StringComparer.Ordinal);

    private readonly Area[] water;

    private PublicLocation(JsonObject plan)
    {
        int[] size = Numbers(plan.Member("size"));
        Ground = new Area(0, 0, size[0] - 1, size[1] - 1);
        int[] entrance = Numbers(plan.Member("entrance"));
        Entrance = (entrance[0], entrance[1]);
        Footprint[] things = [.. plan.Items("things").Select(thing => ReadThing(thing.Text().Split(' ')))];
        Area[] haunts = Areas(plan, "haunts");
        Area[] closed = [.. Areas(plan, "closed"), .. things.Where(thing => thing.Tag != "FishingPlace").Select(thing => thing.Area)];
        Free = haunts.Concat(Areas(plan, "ways")).SelectMany(area => area.Cells).Except(closed.SelectMany(area => area.Cells)).ToHashSet();
        Haunts = [.. haunts.SelectMany(area => area.Cells).Where(Free.Contains)];
        Spots =
        [
            .. things.Select(thing => thing.Spot()).OfType<UseSpot>().Where(spot => spot.IsSeat && Free.Contains((spot.FromX, spot.FromY))),
            .. (plan.Object("rides") ?? []).Select(ride => ReadRide(ride.Key, Numbers(ride.Value))),
        ];
        water = Areas(plan, "water");
        Attire = plan.Text("attire");
        Emotes = [.. plan.Items("emotes").Select(emote => emote.Text())];
    }

    public Area Ground { get; }

    public (int X, int Y) Entrance { get; }

    /// <summary>Cells on which nothing stands on any day. The place has more of them, but nobody of this world goes there.</summary>
    public IReadOnlySet<(int X, int Y)> Free { get; }

    /// <summary>The free cells that a newcomer sees.</summary>
    public (int X, int Y)[] Haunts { get; }

    public UseSpot[] Spots { get; }

    /// <summary>"skates", "swimwear" or nothing.</summary>
    public string Attire { get; }

    /// <summary>What people do here instead of the usual gestures.</summary>
    public string[] Emotes { get; }

    public static PublicLocation? Find(string name) => all.GetValueOrDefault(name)?.Value;

    public bool IsWater(int x, int y) => water.Any(area => area.Holds(x, y));

    private static int[] Numbers(JsonNode? list) => [.. list!.AsArray().Select(number => (int)number!)];

    private static Area[] Areas(JsonObject plan, string name) =>
        [.. plan.Items(name).Select(Numbers).Select(n => new Area(n[0], n[1], n[2], n[3]))];

    private static UseSpot ReadRide(string id, int[] n) => new(id, n[0], n[1], n[0], n[1], "1", IsSeat: false) { Exit = (n[2], n[3]) };

    private static Footprint ReadThing(string[] words) => Footprint.Of(
        id: words[2], tag: words[0], name: words[1],
        int.Parse(words[3], CultureInfo.InvariantCulture), int.Parse(words[4], CultureInfo.InvariantCulture), mirrored: words[5] == "-1");
}
