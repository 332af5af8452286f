namespace Pelmora.Client;

/// <summary>Covers one of the two back walls, whichever the pointer is nearer to.</summary>
internal sealed class WallBrush(IsoEngine preview, IsoEngine laid) : CoveringBrush(preview, laid)
{
    /// <summary>The last piece ends with the wall.</summary>
    private const int LastX = HomeGrid.FrontX + 1 - Stretch.Piece;
    private const int LastY = HomeGrid.FrontY + 1 - Stretch.Piece;

    protected override string Kind => "Wall";

    protected override (GridPoint At, int Side) FirstEnd(string isoName)
    {
        float corner = Preview.pointToPixelsWorldScreen(HomeGrid.FirstX, HomeGrid.FirstY, 0).X;
        int side = Preview.mousePosToPixelsWorldPos(Input.Pointer).X < corner ? 1 : -1;
        return (Along(side), side);
    }

    protected override GridPoint OtherEnd(Stretch stretch) => Along(stretch.Side);

    protected override bool IsFree(Stretch stretch, GridPoint at) => stretch.IsLaid(Laid, at);

    /// <summary>The point of the wall's foot straight below the pointer (or above it), so that the piece hangs where one points.</summary>
    private GridPoint Along(int side)
    {
        GridPoint foot = HomeGrid.FootOfWall(side, PlacingRules.UnderPointer(Preview));
        return new GridPoint(Math.Clamp(foot.X, HomeGrid.FirstX, LastX), Math.Clamp(foot.Y, HomeGrid.FirstY, LastY));
    }
}
