/*
 * Gives the shared covering brush its answers for floors: where a stretch begins and ends, and
 * whether a piece may go at a cell. Both ends come from the same pointer lookup, so the eraser
 * snaps to laid tiles at either end.
 */
namespace Pelmora.Client;

/// <summary>Covers the floor, or tears tiles off it.</summary>
internal sealed class FloorBrush(IsoEngine preview, IsoEngine laid) : CoveringBrush(preview, laid)
{
    protected override string Kind => "Floor";

    protected override (GridPoint At, int Side) FirstEnd(string isoName) => (UnderPointer(isoName), 1);

    protected override GridPoint OtherEnd(Stretch stretch) => UnderPointer(stretch.Name);

    protected override bool IsFree(Stretch stretch, GridPoint at)
    {
        for (int y = at.Y; y < at.Y + Stretch.Piece; y++)
        {
            for (int x = at.X; x < at.X + Stretch.Piece; x++)
            {
                // The first cell that can't be built on decides for the whole square: a covering
                // is refused, while the eraser passes only if a laid tile has the id of this
                // position.
                if (!Preview.isBuild(x, y))
                {
                    return stretch.Name == Stretch.Eraser && Laid.getIsoObject(stretch.IdOf(at)).Exists();
                }
            }
        }

        return true;
    }

    /// <summary>The eraser takes hold of whole tiles: of the topmost one under the pointer.</summary>
    private GridPoint UnderPointer(string isoName)
    {
        GridPoint at = HomeGrid.BeforeWalls(PlacingRules.UnderPointer(Preview));
        // With a tile at (4, 6) found under cell (5, 7), the eraser gets (4, 6).
        IsoParameters? tile = isoName == Stretch.Eraser ? Coverings.TileAt(Laid, at) : null;
        return tile is null ? at : new GridPoint(tile.isoPointX, tile.isoPointY);
    }
}
