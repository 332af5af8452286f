namespace Pelmora.Artwork.Rooms;

/// <summary>One piece of a furnished home: its place is the cell of its back corner, -1 turns it to the other wall.</summary>
public sealed record HomePiece(string Category, string Name, int X, int Y, int Orientation);
