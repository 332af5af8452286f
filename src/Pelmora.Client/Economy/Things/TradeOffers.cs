namespace Pelmora.Client;

/// <summary>Whom the player has asked to trade. Nobody else can open a trade window by accepting.</summary>
public sealed class TradeOffers : Component
{
    private readonly HashSet<string> unanswered = new(StringComparer.Ordinal);

    private static TradeOffers Instance => GameManager.instance.Object.Get<TradeOffers>() ?? GameManager.instance.Object.Add<TradeOffers>();

    public static void Make(string userID)
    {
        if (SocketMultiplayer.AskPlayer("startExchange", "exchangeRequest", ("userID", userID)) is not null)
        {
            Instance.unanswered.Add(userID);
        }
    }

    /// <summary>Uses up the offer to a player; false if there is none.</summary>
    public static bool Take(string userID) => Instance.unanswered.Remove(userID);
}
