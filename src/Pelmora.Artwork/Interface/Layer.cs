namespace Pelmora.Artwork.Interface;

/// <summary>A step of a drawing: what, with which words, and where (from the sprite's lower left corner; null: all of it).</summary>
public sealed record Layer(string Kind, string[] Words, float[]? Place);
