namespace Pelmora.Client;

/// <summary>
/// The ways in which places become cells, in single precision. They differ on purpose: a tap belongs to the cell under it, a walker
/// to the nearest corner, a footprint to whole cells only.
/// </summary>
internal static class Rounding
{
    /// <summary>The nearest whole number; halves go to the even neighbour.</summary>
    public static int Nearest(float value) => (int)MathF.Round(value);

    /// <summary>The cell under a place.</summary>
    public static int CellUnder(float isoPixels, float cellSize) => Nearest((isoPixels / cellSize) - 0.49f);

    /// <summary>The cell whose corner is nearest to a place.</summary>
    public static int NearestCell(float isoPixels, float cellSize) => Nearest(isoPixels / cellSize);

    /// <summary>Cuts off the fraction.</summary>
    public static int Whole(float value) => (int)value;
}
