/*
 * Draws the lines of the grid and coloured marks for cells whose walkability is about to be set.
 * ShowGrid throws away the old overlay and builds a new one; MarkWalkable adds its marks to that
 * same overlay, so it needs a grid that is being shown. Both get their points from Ground and draw
 * them through Line.
 */
namespace Pelmora.Client;

/// <summary>Shows the grid to those who build places.</summary>
public sealed partial class IsoEngine
{
    private static readonly Color gridColor = new(1, 0, 0, 0.5f);
    private static readonly Color changedColor = new(0, 1, 0, 0.5f);
    private static readonly Color unchangedColor = new(0, 0, 1, 0.5f);

    private SceneObject? grid;
    private bool m_showGrid;

    public void ShowGrid(bool show)
    {
        m_showGrid = show;
        // The marks hang under the grid as well, so they go with it, even when it is shown anew.
        grid?.Destroy();
        grid = null;
        if (!show)
        {
            return;
        }

        grid = Overlay("Grid", Object);
        // One line more than there are rows, since the far edge needs its own: 10 rows take 11
        // lines.
        for (int n = 0; n <= GetGridRows; n++)
        {
            Line("LineY " + n, Ground(0, n), Ground(GetGridCols, n), 0.01f, gridColor, "Grid", 0);
        }

        for (int n = 0; n <= GetGridCols; n++)
        {
            Line("LineX " + n, Ground(n, 0), Ground(n, GetGridRows), 0.01f, gridColor, "Grid", 0);
        }
    }

    /// <summary>Marks what the coming change of walkable cells will do.</summary>
    private void MarkWalkable(int xStart, int yStart, int xEnd, int yEnd, bool walkable)
    {
        // Cut to the grid: a range from -2 to 3 marks cells 0 to 3, and one wholly outside marks
        // nothing.
        for (int x = Math.Max(0, xStart); x <= Math.Min(xEnd, GetGridCols - 1); x++)
        {
            for (int y = Math.Max(0, yStart); y <= Math.Min(yEnd, GetGridRows - 1); y++)
            {
                // Compares with the present state, so the marks must be made before the cells are
                // changed.
                bool same = isWalkable(x, y) == walkable;
                Vector2 at = Ground(x, y);
                Line($"LineY {x} {y}", at, at - new Vector2(0, cellSize / 100), 0.03f,
                    same ? unchangedColor : changedColor, sortingLayer, same ? 32767 : 32766);
            }
        }
    }

    private Vector2 Ground(int x, int y) => pointToPixelsWorldUnits(new Vector3(x, y, 0)).AsVector2();

    private void Line(string name, Vector2 from, Vector2 to, float width, Color color, string layer, int order)
    {
        LineRenderer line = Overlay(name, grid!).Add<LineRenderer>();
        line.Width = width;
        line.Color = color;
        line.SortingLayer = layer;
        line.Order = order;
        line.SetPoints(from, to);
    }

    /// <summary>Its own space is the world's.</summary>
    private static SceneObject Overlay(string name, SceneObject parent) => new(name, parent) { Position = Vector3.Zero };
}
