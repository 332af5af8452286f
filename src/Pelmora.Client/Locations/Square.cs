using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The paved square: a fountain in the middle, benches along two edges.</summary>
public sealed class Square : LocationScene
{
    /// <summary>The square without what stands on it: two squares, and the two triangles between them.</summary>
    internal static LocationPlan Paving => new()
    {
        Background = Decoration.Halves("Square"),
        BackgroundProgress = 0.7,
        View = new(12.55f, 8.89f),
        Origin = new(12.567f, 11.743f),
        Grid = (98, 97),
        Ground =
        [
            Open(0, 0, 59, 59), Open(38, 38, 98, 97),
            .. Steps(2, 37).Select(x => Open(x, 60, x, x + 58)),
            .. Steps(0, 37).Select(y => Open(59, y, 59 + y, y)),
        ],
    };

    protected override LocationPlan Plan => Paving with
    {
        Furniture =
        [
            new(Progress: 0.9,
            [
                Solid("Lantern", "Lantern1", "Lantern_ID1", 1, 1),
                Solid("Trash", "Trash1", "Trash_ID1", 0, 4),
                Usable("Bench", "Bench1", "Bench1_ID1", 0, 8),
                Solid("Trash", "Trash1", "Trash_ID2", 0, 19),
                Usable("Bench", "Bench1", "Bench1_ID2", 0, 23),
                Solid("Trash", "Trash1", "Trash_ID3", 0, 34),
                Usable("Bench", "Bench1", "Bench1_ID3", 0, 38),
                Solid("Trash", "Trash1", "Trash_ID4", 0, 49),
                Solid("Lantern", "Lantern1", "Lantern_ID2", 1, 56),
                Solid("Lantern", "Lantern1", "Lantern_ID3", 40, 95),
                Solid("Trash", "Trash1", "Trash_ID5", 4, 0, Turned),
                Usable("Bench", "Bench1", "Bench1_ID4", 8, 0, Turned),
                Solid("Trash", "Trash1", "Trash_ID6", 19, 0, Turned),
                Usable("Bench", "Bench1", "Bench1_ID5", 23, 0, Turned),
                Solid("Trash", "Trash1", "Trash_ID7", 34, 0, Turned),
                Usable("Bench", "Bench1", "Bench1_ID6", 38, 0, Turned),
                Solid("Trash", "Trash1", "Trash_ID8", 49, 0, Turned),
                Solid("Lantern", "Lantern1", "Lantern_ID4", 56, 1, Turned),
                Solid("Lantern", "Lantern1", "Lantern_ID5", 95, 40, Turned),
                Solid("Fountain", "Fountain2", "Fountain2_ID1", 27, 27, z: -1),
            ]),
        ],
    };
}
