namespace Pelmora.Client;

/// <summary>Cells from one corner to the other, both included, and whether people may walk there.</summary>
public readonly record struct CellRange(int X0, int Y0, int X1, int Y1, bool IsWalkable)
{
    public static CellRange Open(int x0, int y0, int x1, int y1) => new(x0, y0, x1, y1, IsWalkable: true);

    public static CellRange Closed(int x0, int y0, int x1, int y1) => new(x0, y0, x1, y1, IsWalkable: false);

    /// <summary>The numbers of a row of things: first, first + step ... up to last.</summary>
    public static IEnumerable<int> Steps(int first, int last, int step = 1) =>
        Enumerable.Range(0, ((last - first) / step) + 1).Select(i => first + (i * step));

    public bool Contains(int x, int y) => x >= X0 && x <= X1 && y >= Y0 && y <= Y1;

    internal void ApplyTo(IsoEngine engine) => engine.setWalkableRange(X0, Y0, X1, Y1, IsWalkable);
}
