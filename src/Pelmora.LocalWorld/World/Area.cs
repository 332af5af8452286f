namespace Pelmora.LocalWorld;

/// <summary>Cells from one corner to the other, both included.</summary>
internal readonly record struct Area(int X0, int Y0, int X1, int Y1)
{
    public IEnumerable<(int X, int Y)> Cells
    {
        get
        {
            for (int x = X0; x <= X1; x++)
            {
                for (int y = Y0; y <= Y1; y++)
                {
                    yield return (x, y);
                }
            }
        }
    }

    public bool Holds(long x, long y) => x >= X0 && x <= X1 && y >= Y0 && y <= Y1;

    /// <summary>A cell that somebody names; null unless it lies in here.</summary>
    public (int X, int Y)? Read(JsonNode? x, JsonNode? y) =>
        x.Number() is { } column && y.Number() is { } row && Holds(column, row) ? ((int)column, (int)row) : null;
}
