using static Pelmora.Client.CellRange;

namespace Pelmora.Client;

/// <summary>The tiles of the aquapark and the pool that lies in them. None of it takes part in the depth order.</summary>
internal static class AquaparkFloor
{
    private const int TileSize = 5;
    private const int TilesPerFrame = 1500;

    /// <summary>From a tile's cell to the corner of its picture's canvas.</summary>
    private static readonly Vector3 canvasCorner = new(-2.785f, -3.7f, 0);

    private static readonly Vector2 poolCorner = new(-12.06f, -27.921f);

    /// <summary>The first three pieces have no list.</summary>
    private static readonly Vector2[] poolPieces =
    [
        new(0, 0), new(5.12f, 0), new(10.24f, 0), new(15.342f, 0),
        new(0, -4.373f), new(5.12f, -4.373f), new(10.23f, -4.373f), new(15.346f, -4.373f),
    ];

    /// <summary>The corners are the cells of the first and the last tile.</summary>
    private static readonly (string Name, int Order, CellRange[] Areas)[] tilings =
    [
        ("Floor141", 0, [Open(0, 0, 460, 460)]),
        ("Floor142", 1, [Open(165, 15, 175, 305), Open(180, 225, 265, 235)]),
        ("Floor147", 1, [Open(180, 220, 180, 220)]),
        ("Floor149", 1, [Open(185, 215, 185, 215)]),
        ("Floor146", 1, [Open(180, 240, 180, 240)]),
        ("Floor143", 1, [Open(180, 20, 180, 215), Open(180, 280, 180, 300), Open(160, 40, 160, 300)]),
        ("Floor143", 1, [Open(185, 220, 255, 220), Open(185, 240, 260, 240)]),
        ("Floor143", 3, [Open(131, 185, 151, 210), Open(155, 195, 160, 200)]),
    ];

    /// <summary>Over the tiles and under everybody, in the layers that are drawn only once.</summary>
    public static Decoration[] Pool(Vector2 origin) =>
    [
        .. poolPieces.Select((at, index) => (At: origin + poolCorner + at, Name: $"Pool{index + 1}", HasList: index >= 3))
            .Select(piece => new Decoration(piece.Name, piece.Name, "Aquapark//" + piece.Name,
                piece.HasList ? piece.Name + ".png" : null, piece.At)),
    ];

    /// <param name="size">How far the view reaches, in the world: half of the grid lies beyond, and gets no tiles.</param>
    public static IEnumerator Lay(IsoEngine floor, Vector2 size)
    {
        yield return floor.parallelLoad(
            [.. tilings.Select(tiling => tiling.Name).Distinct().Select(name => FurnitureFiles.Load("Floor", name))]);
        int laid = 0;
        foreach ((string name, int order, CellRange[] areas) in tilings)
        {
            if (FurnitureFiles.Sheet(name)?["Floor.png"] is not { } sprite)
            {
                Log.Warn($"the tiles {name} are left out");
                continue;
            }

            foreach ((int x, int y) in areas.SelectMany(Tiles))
            {
                Vector3 place = floor.pointToPixelsWorldUnits(new Vector3(x, y, 0));
                if (place.X < -1 || place.Y < -1 || place.X > size.X + 1 || place.Y > size.Y + 1)
                {
                    continue;
                }

                var tile = new SceneObject($"Floor_ID{x}_{y}", floor.Object)
                {
                    LocalScale = new Vector2(0.5f), Position = place + canvasCorner,
                };
                SpriteRenderer picture = tile.Add<SpriteRenderer>();
                (picture.Sprite, picture.SortingLayer, picture.Order) = (sprite, "Floor", order);
                if (++laid % TilesPerFrame == 0)
                {
                    yield return null;
                }
            }
        }
    }

    private static IEnumerable<(int X, int Y)> Tiles(CellRange area) =>
        from y in Steps(area.Y0, area.Y1, TileSize) from x in Steps(area.X0, area.X1, TileSize) select (x, y);
}
