namespace Pelmora.LocalWorld;

/// <summary>Something to use: the piece, the part of it that is meant, and the cell on which one stands for it.</summary>
internal sealed record UseSpot(string Id, int X, int Y, int FromX, int FromY, string Orientation, bool IsSeat)
{
    /// <summary>Where a slide leaves its rider.</summary>
    public (int X, int Y)? Exit { get; init; }
}
