namespace Pelmora.Client;

/// <summary>Where a piece stands in a room that the game brings along.</summary>
/// <param name="Free">How many cells are free for it there. A small thing stands on the table that covers its cell.</param>
internal sealed record FurniturePlace(
    string Kind, string Name, int X, int Y, int Side = 1, (int Width, int Length) Free = default, string? ID = null)
{
    public bool IsTable => IsoEngine.isTable(Kind);

    public bool IsSmall => IsoEngine.isSettable(Kind);

    public bool Covers(FurniturePlace other) =>
        other.X >= X && other.X < X + Free.Width && other.Y >= Y && other.Y < Y + Free.Length;
}
