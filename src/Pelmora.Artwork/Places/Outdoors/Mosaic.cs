namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>What the town's pavers lay in the middle of a square. Each place has its own.</summary>
internal enum Mosaic
{
    Compass,
    Blossom,
    Fish,
    Sun,
    Waves,
}
