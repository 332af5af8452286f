namespace Pelmora.Artwork.Interface;

/// <summary>A finished sprite; the pivot counts in fractions of the picture, null for its lower left corner.</summary>
public sealed record DrawnSprite(string Name, SKImage Picture, float[]? Pivot, string Extra);
