namespace Pelmora.Client;

/// <summary>Prices as the shops show them and hand them on.</summary>
public static class Sales
{
    /// <summary>What is left of a price after a sale of so many percent, in whole coins. Halves go up unless a shop rounds otherwise.</summary>
    public static int Price(int price, int percent, MidpointRounding halves = MidpointRounding.AwayFromZero) =>
        (int)MathF.Round((100 - percent) * (float)price / 100, halves);

    /// <summary>A price as <see cref="Buying"/> takes it: "0" in the currency that isn't the price's own.</summary>
    public static (string Gold, string Diamonds) Split(string currency, string price) => currency switch
    {
        "G" => (price, "0"),
        "D" => ("0", price),
        _ => ("0", "0"),
    };
}
