namespace Pelmora.Client;

/// <summary>
/// What is to be covered: a line on one of the back walls or a rectangle of the floor, from the first end drawn to the other, in
/// pieces of five cells. <paramref name="Side"/> is 1 for the wall along x = 2, -1 for the one along y = 3, and 1 for floors.
/// </summary>
internal sealed record Stretch(string Kind, string Name, int Side, GridPoint Start, GridPoint End)
{
    public const int Piece = 5;

    /// <summary>Tears floor tiles off instead of laying them.</summary>
    public const string Eraser = "DelFloor";

    public int SpanX => Math.Abs(End.X - Start.X);

    public int SpanY => Math.Abs(End.Y - Start.Y);

    private bool IsWall => Kind == "Wall";

    /// <summary>The points of the pieces, row by row.</summary>
    public IEnumerable<GridPoint> Pieces()
    {
        for (int row = 0; row <= SpanY; row += Piece)
        {
            for (int column = 0; column <= SpanX; column += Piece)
            {
                yield return From(column, row);
            }
        }
    }

    /// <summary>A point so many cells away from the start, in the direction of drawing.</summary>
    public GridPoint From(int column, int row) =>
        new(End.X < Start.X ? Start.X - column : Start.X + column, End.Y < Start.Y ? Start.Y - row : Start.Y + row);

    public string IdOf(GridPoint at) => IsWall ? RoomEntry.IdOf(at.X, at.Y, Side) : RoomEntry.IdOf(at.X, at.Y);

    /// <summary>
    /// Is a piece laid there, and paid? Its last cell decides: a floor tile may reach under the wall, so that the last cells before it
    /// can be covered too.
    /// </summary>
    public bool IsLaid(IsoEngine engine, GridPoint at)
    {
        const int Last = Piece - 1;
        return !IsWall
            ? engine.isBuild(at.X + Last, at.Y + Last)
            : at.X >= HomeGrid.FirstX && at.Y >= HomeGrid.FirstY
                && (Side == 1 ? engine.isBuild(at.X, at.Y + Last) : engine.isBuild(at.X + Last, at.Y));
    }
}
