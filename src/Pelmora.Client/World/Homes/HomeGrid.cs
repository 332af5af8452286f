namespace Pelmora.Client;

/// <summary>
/// The cells of a home, the same in every one: a room between two high walls at the back and two low ones in front, into which doors go,
/// and the yard beyond those.
/// </summary>
internal static class HomeGrid
{
    public const int Columns = 94;
    public const int Rows = 84;

    /// <summary>The first cells in front of the two back walls.</summary>
    public const int FirstX = 2;
    public const int FirstY = 3;

    /// <summary>The lines of the two front walls.</summary>
    public const int FrontX = 71;
    public const int FrontY = 72;

    /// <summary>A door this near to a front wall goes into it, and so does one from beyond.</summary>
    private const int DoorReach = 5;

    /// <summary>Marks what can be walked and built on in a home without furniture.</summary>
    public static void Prepare(IsoEngine engine)
    {
        engine.SetGrid(Columns, Rows);
        engine.setWalkableRange(FirstX, FirstY, Columns, Rows, true);
        engine.setBuildRange(FirstX, FirstY, Columns, Rows, true);
        engine.setBuildRange(FirstX, FrontY, FrontX, FrontY, false);
        engine.setBuildRange(FrontX, FirstY, FrontX, FrontY, false);
        engine.setPutRange(0, 0, FirstX - 1, FrontY, false);
        engine.setBuildPutRange(0, 0, FirstX - 1, FrontY, false);
        engine.setPutRange(0, 0, FrontX, FirstY - 1, false);
        engine.setBuildPutRange(0, 0, FrontX, FirstY - 1, false);
        engine.setWalkableRange(FirstX, FrontY, FrontX, FrontY, false);
        engine.setWalkableRange(FrontX, FirstY, FrontX, FrontY, false);
    }

    /// <summary>Whoever points at a back wall means the floor at its foot, straight below.</summary>
    public static GridPoint BeforeWalls(GridPoint cell)
    {
        int behind = Math.Max(0, Math.Max(FirstX - cell.X, FirstY - cell.Y));
        return new GridPoint(cell.X + behind, cell.Y + behind);
    }

    /// <summary>The cell of the covering that fills the room's corner, if a covering from this one on would leave a strip of it.</summary>
    public static GridPoint InCorner(GridPoint at)
    {
        var corner = new GridPoint(
            at.X < FrontX / 2 ? FirstX : FrontX + 1 - Stretch.Piece, at.Y < FrontY / 2 ? FirstY : FrontY + 1 - Stretch.Piece);
        return Math.Abs(at.X - corner.X) < Stretch.Piece && Math.Abs(at.Y - corner.Y) < Stretch.Piece ? corner : at;
    }

    /// <summary>The side of the back wall that is seen above a cell.</summary>
    public static int WallAbove(GridPoint cell) => cell.X - FirstX < cell.Y - FirstY ? 1 : -1;

    /// <summary>The point of a back wall's foot straight above a cell, or below it. It may lie beyond the wall's ends.</summary>
    public static GridPoint FootOfWall(int side, GridPoint cell) => side == 1
        ? new GridPoint(FirstX, cell.Y - (cell.X - FirstX))
        : new GridPoint(cell.X - (cell.Y - FirstY), FirstY);

    /// <summary>
    /// The side of the front wall that a door goes into when its middle is held over a cell; null for one that stands free in the room.
    /// </summary>
    public static int? FrontWallAt(GridPoint middle) =>
        Math.Max(middle.X - FrontX, middle.Y - FrontY) < -DoorReach ? null : NearerFrontWall(middle);

    /// <summary>The side of the front wall that a cell is nearer to.</summary>
    public static int NearerFrontWall(GridPoint cell) => cell.X - FrontX > cell.Y - FrontY ? 1 : -1;
}
