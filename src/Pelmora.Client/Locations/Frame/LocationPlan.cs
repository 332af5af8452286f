namespace Pelmora.Client;

/// <summary>A location as a table.</summary>
public sealed record LocationPlan
{
    public Decoration[] Background { get; init; } = [];

    /// <summary>Where the bar stands when the background is up.</summary>
    public double BackgroundProgress { get; init; } = 0.2;

    /// <summary>How far the view may go to the right and up, in pixels.</summary>
    public Vector2 Size { get; init; } = PlaceScene.UsualSize;

    /// <summary>The middle of the first view, in the world.</summary>
    public required Vector2 View { get; init; }

    /// <summary>The back corner of the grid, in the world.</summary>
    public required Vector2 Origin { get; init; }

    public required (int Columns, int Rows) Grid { get; init; }

    /// <summary>All cells begin closed; a later range holds over an earlier one.</summary>
    public required CellRange[] Ground { get; init; }

    public FurnitureBatch[] Furniture { get; init; } = [];

    public Decoration[] Decorations { get; init; } = [];

    public Npc[] Characters { get; init; } = [];

    public string Music { get; init; } = "SpringMusic";
}
