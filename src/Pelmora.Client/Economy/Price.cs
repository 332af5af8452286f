namespace Pelmora.Client;

/// <summary>What something costs. The default is free.</summary>
public readonly record struct Price(Currency Currency, int Amount)
{
    /// <summary>The currency as catalogues and messages write it.</summary>
    public string Code => Currency == Currency.Diamonds ? "D" : "G";

    /// <summary>The amount as it is shown.</summary>
    public string Text => Digits(Amount);

    /// <summary>The name of the currency's picture in most sheets.</summary>
    public string Coin => Currency == Currency.Diamonds ? "Diamond.png" : "GoldCoin.png";

    public static Price operator *(Price price, int count) => price with { Amount = price.Amount * count };

    public static Price Gold(int amount) => new(Currency.Gold, amount);

    public static Price Diamonds(int amount) => new(Currency.Diamonds, amount);

    /// <summary>A price from a catalogue. Only "D" and "G" are asked for; what has another code costs neither.</summary>
    public static Price Of(string code, int amount) => code switch
    {
        "D" => Diamonds(amount),
        "G" => Gold(amount),
        _ => default,
    };

    /// <summary>The price of an offer that names its currency and its amount in two members.</summary>
    public static Price Of(Json offer, string currency = "Valute", string amount = "Price") =>
        Of(offer.TextOf(currency), offer.IntOf(amount));

    /// <summary>What is left after a sale of so many percent.</summary>
    public Price Less(int percent) => this with { Amount = Sales.Price(Amount, percent) };
}
