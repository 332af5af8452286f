namespace Pelmora.Engine;

/// <summary>
/// Tells roughly where a recording has drawn something, so that the clear rest of its sheet needn't be laid over anything.
/// </summary>
internal sealed class Coverage
{
    // Drawing by software works in squares of this side.
    private const int Cell = 64;

    private readonly List<Box> runs = [];
    private bool[] covered = [];

    /// <summary>Boxes that hold all that was drawn. No two overlap.</summary>
    public IReadOnlyList<Box> Boxes => runs;

    /// <summary>Looks at a recording whose strokes are measured.</summary>
    public void Find(Recording recording, in Box surface)
    {
        // One more in each row, which stays clear and ends the last run. Rows count from the top, as the surface's do.
        int columns = ((surface.Width + Cell - 1) / Cell) + 1;
        int rows = (surface.Height + Cell - 1) / Cell;
        if (covered.Length != columns * rows)
        {
            covered = new bool[columns * rows];
        }

        Array.Clear(covered);
        foreach (ref Stroke stroke in recording.Strokes)
        {
            Box box = stroke.Box.Within(surface);
            for (int row = (surface.Top - box.Top) / Cell; !box.IsEmpty && row * Cell < surface.Top - box.Bottom; row++)
            {
                covered.AsSpan(row * columns)[(box.Left / Cell)..((box.Right + Cell - 1) / Cell)].Fill(true);
            }
        }

        runs.Clear();
        for (int row = 0; row < rows; row++)
        {
            Span<bool> cells = covered.AsSpan(row * columns, columns);
            int top = surface.Top - (row * Cell);
            for (int end = 0; cells[end..].IndexOf(true) is >= 0 and var gap;)
            {
                int first = end + gap;
                end = first + cells[first..].IndexOf(false);
                runs.Add(new Box(first * Cell, top - Cell, end * Cell, top).Within(surface));
            }
        }
    }
}
