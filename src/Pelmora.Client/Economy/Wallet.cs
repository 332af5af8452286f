namespace Pelmora.Client;

/// <summary>The player's balances, as the server last told them.</summary>
public static class Wallet
{
    public static int Diamonds => State.IntOf("diamonds");

    public static int Gold => State.IntOf("goldCoins");

    public static int Balance(Currency currency) => currency == Currency.Diamonds ? Diamonds : Gold;

    /// <summary>False, with a notice of what is lacking, if the player has less than the price.</summary>
    public static bool AffordsOrTells(Price price)
    {
        if (Balance(price.Currency) >= price.Amount)
        {
            return true;
        }

        Notices.Show(price.Currency == Currency.Diamonds ? "Not enough Diamonds" : "Not enough GoldCoins");
        return false;
    }
}
