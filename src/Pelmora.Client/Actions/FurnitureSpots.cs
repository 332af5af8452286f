namespace Pelmora.Client;

/// <summary>Finds the cell that <see cref="FurnitureKind.Stand"/> means for a piece in its place.</summary>
internal static class FurnitureSpots
{
    /// <summary>How far one goes along a wall to find room for dancing.</summary>
    private const int MostStepsAside = 5;

    /// <summary>The cell to use a piece from, and the way to look, 1 or -1; null for what can't be used.</summary>
    public static (GridPoint Cell, int Facing)? Find(IsoEngine engine, IsoParameters thing, float tappedX, float tappedY) => Find(
        thing.isoTag, new GridPoint(thing.isoPointX, thing.isoPointY), thing.isoWidth / engine.cellSize, thing.isoLength / engine.cellSize,
        thing.orientation, tappedX, tappedY, engine.isWalkable);

    /// <summary>The same for a piece that takes so many cells, the last ones perhaps only in part.</summary>
    public static (GridPoint Cell, int Facing)? Find(
        string category, GridPoint corner, float width, float length, int orientation, float tappedX, float tappedY,
        Func<int, int, bool> isWalkable)
    {
        if (orientation is not (1 or -1))
        {
            return null;
        }

        if (category == "Player")
        {
            return (corner with { X = corner.X + 1 }, -orientation);
        }

        if (FurnitureKind.Of(category).Stand is not { } spot)
        {
            return null;
        }

        bool isTurned = orientation == -1;
        (int front, int side) = (corner.X, corner.Y);
        float tapped = tappedY;
        if (isTurned)
        {
            (front, side, width, length, tapped) = (side, front, length, width, tappedX);
        }

        int away = (spot.IsFromCorner ? front : (int)(front + width)) + spot.Away;
        int along = spot.Along is { } cells ? side + cells : (int)(side + (length * 0.5f));
        if (spot.OtherSeat is { } other && tapped > along)
        {
            along = side + other;
        }

        GridPoint cell = Cell();
        for (int step = 0; spot.FindsRoom && step < MostStepsAside && !isWalkable(cell.X, cell.Y); step++)
        {
            away++;
            cell = Cell();
        }

        return (cell, spot.Facing * orientation);

        GridPoint Cell() => isTurned ? new GridPoint(along, away) : new GridPoint(away, along);
    }
}
