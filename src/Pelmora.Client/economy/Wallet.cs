namespace Pelmora.Client;

/// <summary>The player's balances, as the server last told them.</summary>
public static class Wallet
{
    public static int Diamonds => GameManager.initializationData.IntOf("diamonds");

    public static int Gold => GameManager.initializationData.IntOf("goldCoins");

    public static int Balance(Currency currency) => currency == Currency.Diamonds ? Diamonds : Gold;

    public static bool Affords(Price price) => Balance(price.Currency) >= price.Amount;

    /// <summary>As <see cref="Affords"/>, and tells the player what is lacking.</summary>
    public static bool AffordsOrTells(Price price)
    {
        if (Affords(price))
        {
            return true;
        }

        Notices.Show(price.Currency == Currency.Diamonds ? "Not enough Diamonds" : "Not enough GoldCoins");
        return false;
    }
}
