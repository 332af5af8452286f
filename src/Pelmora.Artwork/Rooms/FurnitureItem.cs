namespace Pelmora.Artwork.Rooms;

/// <summary>
/// One piece of furniture as shops, rooms and drawings know it. Width and length are the footprint in cells as the piece is
/// drawn, height is in pixels of its picture (20 are one cell). Parts are the numbers of its further pictures.
/// </summary>
public sealed record FurnitureItem(
    string Category, string Name, int Width, int Length, int Height, Standing Standing, IReadOnlyList<int> Parts, string ColourFamily,
    string English, string Russian);
