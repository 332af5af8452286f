namespace Pelmora.LocalWorld;

/// <summary>
/// What an order costs, and what happens once it is paid: the goods change hands and are told in the reply. A price that its catalogue
/// doesn't name is null, and nothing is sold.
/// </summary>
internal sealed record Bill(long? GoldCoins, long? Diamonds, Action<JsonObject> Deliver)
{
    public static Bill In(string currency, long? price, Action<JsonObject> deliver) =>
        currency == "D" ? new Bill(0, price, deliver) : new Bill(price, 0, deliver);
}
