namespace Pelmora.Artwork.Rooms;

/// <summary>One piece of furniture as shops and rooms know it.</summary>
/// <param name="Width">With the length the footprint in cells, as the piece is drawn.</param>
/// <param name="Label">What people would call it: "Round stool, sky".</param>
public sealed record FurnitureItem(string Category, string Name, int Width, int Length, Standing Standing, string Label);
