namespace Pelmora.Artwork;

/// <summary>A packed texture as PNG data, and the list of the sprites on it.</summary>
public sealed record Atlas(byte[] Png, byte[] List);
