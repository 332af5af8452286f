namespace Pelmora.Artwork.Rooms;

/// <summary>
/// One piece of furniture as shops, rooms and drawings know it. Width and length are the footprint in cells as the piece is
/// drawn, height is in pixels of its picture (20 are one cell). Parts are the numbers of its further pictures.
/// </summary>
public sealed record FurnitureItem(
    string Category, string Name, int Width, int Length, int Height, Standing Standing, IReadOnlyList<int> Parts, string ColourFamily,
    string English, string Russian)
{
    /// <summary>"G" for gold coins, "D" for diamonds.</summary>
    public string Currency { get; init; } = "G";

    /// <summary>Of one piece, in <see cref="Currency"/>.</summary>
    public int Price { get; init; }

    /// <summary>Only players with VIP may buy it.</summary>
    public bool NeedsVip { get; init; }
}
