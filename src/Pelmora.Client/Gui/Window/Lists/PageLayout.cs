namespace Pelmora.Client;

/// <summary>Where a paged grid, strip or column stands, where its cells lie, and how its pages turn.</summary>
/// <param name="At">The lower left corner of the clipped area.</param>
public sealed record PageLayout(Pair At, Pair Size)
{
    public int Columns { get; init; } = 1;

    public int Rows { get; init; } = 1;

    /// <summary>The corner of the area that places count from: the lower left unless told otherwise.</summary>
    public Vector2 From { get; init; }

    /// <summary>The place of a page's first cell.</summary>
    public Pair First { get; init; }

    /// <summary>From one cell to the next: to the right, and down.</summary>
    public Pair Step { get; init; }

    /// <summary>
    /// How far the cells move for the next page: (-570, 0) is to the left, (0, 380) upwards. Without it pages change at once.
    /// </summary>
    public Pair Slide { get; init; }

    /// <summary>
    /// The pages lie in a row and the area glides along it, showing the edge of the next page where it has room. Otherwise the
    /// old page vanishes and the new one slides in.
    /// </summary>
    public bool Scrolls { get; init; }

    public int PerPage => Columns * Rows;

    /// <summary>Where the cell of an entry lies while its page is on show.</summary>
    internal Vector2 PlaceOf(int index)
    {
        int slot = index % PerPage;
        return (Vector2)First + new Vector2(slot % Columns * Step.X, -(slot / Columns) * Step.Y);
    }
}
