namespace Pelmora.Artwork.Rooms;

/// <summary>One way to build a piece of furniture: what it is called, its measures in cells and pixels, and who draws it.</summary>
internal sealed record Design(string Label, int Width, int Length, int Height, Action<Easel, Piece> Draw)
{
    /// <summary>
    /// Its own names for good, one for each colour: "VaseCactus25", since shops show high numbers first. The oldest designs have none:
    /// all other names are shared out among them.
    /// </summary>
    public string[] Names { get; init; } = [];

    /// <summary>Numbers of the pictures that are shown over or instead of the main one.</summary>
    public int[] Parts { get; init; } = [];

    /// <summary>How many pictures the main one cycles through; 0 for a piece that stands still.</summary>
    public int Frames { get; init; }

    /// <summary>How many pixels further than usual the picture reaches to the right of the footprint.</summary>
    public int Overhang { get; init; }

    public int FrameRate { get; init; } = 12;
}
