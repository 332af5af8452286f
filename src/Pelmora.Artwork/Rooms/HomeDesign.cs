namespace Pelmora.Artwork.Rooms;

/// <summary>A furnished room; its furniture is listed from back to front.</summary>
public sealed record HomeDesign(
    string Name, IReadOnlyList<HomePiece> Furniture, IReadOnlyList<HomePiece> Walls, IReadOnlyList<HomePiece> Floor);
