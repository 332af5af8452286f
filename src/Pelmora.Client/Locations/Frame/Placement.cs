namespace Pelmora.Client;

/// <summary>One piece of a location's furniture.</summary>
/// <param name="Kind">Decides on the folder of its pictures and on what a tap does.</param>
/// <param name="At">The cell of its back corner, and its height in cells.</param>
/// <param name="Orientation">1 as drawn, <see cref="Turned"/> mirrored.</param>
public sealed record Placement(string Kind, string Name, string ID, Vector3 At, int Orientation, bool Blocks, bool TakesTaps)
{
    public const int Turned = -1;

    /// <summary>The light of the place, for a piece that was drawn by day.</summary>
    public Color Light { get; init; } = Color.White;

    /// <summary>Stands in the way: a table, a lantern.</summary>
    public static Placement Solid(string kind, string name, string id, int x, int y, int orientation = 1, int z = 0) =>
        new(kind, name, id, new(x, y, z), orientation, Blocks: true, TakesTaps: false);

    /// <summary>Stands in the way and takes taps: a bench, a toy machine.</summary>
    public static Placement Usable(string kind, string name, string id, int x, int y, int orientation = 1, int z = 0) =>
        new(kind, name, id, new(x, y, z), orientation, Blocks: true, TakesTaps: true);

    /// <summary>Is only seen: a vase on a table.</summary>
    public static Placement Ornament(string kind, string name, string id, int x, int y, int orientation = 1, int z = 0) =>
        new(kind, name, id, new(x, y, z), orientation, Blocks: false, TakesTaps: false);

    /// <summary>Takes taps and leaves its cells as they are: a fishing place.</summary>
    public static Placement Hotspot(string kind, string name, string id, int x, int y, int orientation = 1, int z = 0) =>
        new(kind, name, id, new(x, y, z), orientation, Blocks: false, TakesTaps: true);

    internal IEnumerator PutOn(IsoEngine engine)
    {
        yield return engine.addFurnitureIsoWithPosPoints(Name, Kind, ID, At, Orientation, Blocks, TakesTaps);
        engine.getIsoObject(ID)?.Get<SpriteRenderer>()?.Color = Light;
    }
}
