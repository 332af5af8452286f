namespace Pelmora.Artwork.Goods;

/// <summary>A piece of a collection: something to wear that fits everybody, or a piece of furniture.</summary>
/// <param name="Name">Its name in catalogues and addresses.</param>
public sealed record Good(bool IsFurniture, string Category, string Name, string Label);
