namespace Pelmora.Client;

/// <summary>Prices as the shops show them and hand them on.</summary>
public static class Sales
{
    /// <summary>
    /// What is left of a price after a sale of so many percent, in whole coins. Halves go up unless a shop rounds otherwise.
    /// </summary>
    public static int Price(int price, int percent, MidpointRounding halves = MidpointRounding.AwayFromZero) =>
        (int)MathF.Round((100 - percent) * (float)price / 100, halves);
}
