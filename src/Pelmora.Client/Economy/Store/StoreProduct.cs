using System.Globalization;

namespace Pelmora.Client;

/// <summary>A pack as the store lists it. A class, since a record would print the token wherever it is logged.</summary>
public sealed class StoreProduct(string id, decimal price, string currency)
{
    public string ID { get; } = id;

    public bool IsAvailable { get; init; } = true;

    /// <summary>The token of its latest purchase.</summary>
    public string TransactionID { get; set; } = "";

    /// <summary>The price as a plain number, with as many decimals as the store has given it.</summary>
    public string PriceText => price.ToString(CultureInfo.InvariantCulture);

    /// <summary>Three letters, such as "USD".</summary>
    public string Currency { get; } = currency;
}
