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

    /// <summary>Flowers and stepping stones in the grass, by the cell in their middle.</summary>
    private static readonly (string Name, int X, int Y)[] plants =
    [
        ("Daisies", 104, 238), ("Daisies", 142, 231), ("Meadow", 84, 266), ("Stones", 112, 226), ("Meadow", 112, 306),
        ("Daisies", 134, 322), ("Stones", 104, 336), ("Meadow", 98, 206), ("Daisies", 104, 174), ("Daisies", 84, 232), ("Meadow", 108, 142),
        ("Stones", 66, 222), ("Meadow", 62, 196), ("Daisies", 52, 240), ("Meadow", 84, 178), ("Daisies", 76, 210), ("Daisies", 66, 282),
        ("Stones", 90, 156), ("Meadow", 48, 262), ("Daisies", 92, 128), ("Meadow", 212, 160), ("Stones", 232, 172), ("Daisies", 228, 190),
        ("Daisies", 262, 190), ("Meadow", 286, 176), ("Stones", 300, 202), ("Daisies", 320, 192), ("Meadow", 256, 154),
        ("Daisies", 320, 156), ("Daisies", 226, 376), ("Stones", 250, 388), ("Meadow", 284, 376), ("Meadow", 222, 404),
        ("Daisies", 270, 410), ("Daisies", 370, 324), ("Stones", 356, 342), ("Meadow", 330, 366), ("Meadow", 424, 240),
        ("Daisies", 404, 292), ("Daisies", 424, 214), ("Meadow", 206, 62), ("Daisies", 220, 40),
        ("Stones", 252, 88), ("Daisies", 262, 66), ("Meadow", 290, 102), ("Daisies", 304, 128), ("Daisies", 240, 108),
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

    public static Decoration[] Lawn(Vector2 origin) =>
    [
        .. plants.Select((plant, index) => new Decoration($"Lawn{index + 1}", "AquaparkLawn", "Aquapark//Lawn", plant.Name + ".png",
            origin + new Vector2(0.1f * (plant.X - plant.Y), -0.05f * (plant.X + plant.Y)))),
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
