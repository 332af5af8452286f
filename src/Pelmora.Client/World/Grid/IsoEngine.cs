namespace Pelmora.Client;

/// <summary>
/// An isometric grid and everything that stands on it: cells, places, footprints, depth order and the loading of furniture.
/// </summary>
public sealed partial class IsoEngine : Component
{
    /// <summary>The edge of a cell in iso pixels.</summary>
    public float cellSize { get; set; } = 50;

    public int GetGridCols { get; private set; }

    public int GetGridRows { get; private set; }

    internal Knot[,] Knots { get; private set; } = new Knot[0, 0];

    /// <summary>Replaces all cells by fresh ones.</summary>
    public void SetGrid(int cols, int rows)
    {
        GetGridCols = cols;
        GetGridRows = rows;
        Knots = new Knot[cols, rows];
        for (int x = 0; x < cols; x++)
        {
            for (int y = 0; y < rows; y++)
            {
                Knots[x, y] = new Knot(x, y);
            }
        }
    }

    public Knot? GetKnot(int x, int y) =>
        (uint)x < (uint)Knots.GetLength(0) && (uint)y < (uint)Knots.GetLength(1) ? Knots[x, y] : null;

    public bool isWalkable(int x, int y) => GetKnot(x, y) is { walkable: true };

    public bool isBuild(int x, int y) => GetKnot(x, y) is { build: true };

    public bool isPut(int x, int y) => GetKnot(x, y) is { putArea: true };

    public bool isBuildPut(int x, int y) => GetKnot(x, y) is { buildPut: true };

    public void setWalkableRange(int xStart, int yStart, int xEnd, int yEnd, bool walkable)
    {
        if (m_showGrid)
        {
            MarkWalkable(xStart, yStart, xEnd, yEnd, walkable);
        }

        SetRange(xStart, yStart, xEnd, yEnd, walkable, static (knot, value) => knot.walkable = value);
    }

    public void setBuildRange(int xStart, int yStart, int xEnd, int yEnd, bool build) =>
        SetRange(xStart, yStart, xEnd, yEnd, build, static (knot, value) => knot.build = value);

    public void setPutRange(int xStart, int yStart, int xEnd, int yEnd, bool putArea) =>
        SetRange(xStart, yStart, xEnd, yEnd, putArea, static (knot, value) => knot.putArea = value);

    public void setBuildPutRange(int xStart, int yStart, int xEnd, int yEnd, bool buildPut) =>
        SetRange(xStart, yStart, xEnd, yEnd, buildPut, static (knot, value) => knot.buildPut = value);

    protected override void LateUpdate() => RenderWhenDue();

    /// <summary>
    /// Both ends count, each brought into the grid by itself: a rectangle beyond the edge still touches the edge row, and places
    /// rely on it.
    /// </summary>
    private void SetRange(int xStart, int yStart, int xEnd, int yEnd, bool value, Action<Knot, bool> set)
    {
        int lastX = Knots.GetLength(0) - 1;
        int lastY = Knots.GetLength(1) - 1;
        if (lastX < 0 || lastY < 0)
        {
            return;
        }

        xStart = Math.Clamp(xStart, 0, lastX);
        xEnd = Math.Clamp(xEnd, 0, lastX);
        yStart = Math.Clamp(yStart, 0, lastY);
        yEnd = Math.Clamp(yEnd, 0, lastY);
        for (int x = xStart; x <= xEnd; x++)
        {
            for (int y = yStart; y <= yEnd; y++)
            {
                set(Knots[x, y], value);
            }
        }
    }
}
