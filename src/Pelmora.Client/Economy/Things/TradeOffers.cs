namespace Pelmora.Client;

/// <summary>Whom the player has asked to trade. Nobody else can open a trade window by accepting.</summary>
public sealed class TradeOffers : Component
{
    private readonly HashSet<string> unanswered = new(StringComparer.Ordinal);

    private static TradeOffers Instance => GameManager.instance.Object.Get<TradeOffers>() ?? GameManager.instance.Object.Add<TradeOffers>();

    public static void Make(string userID)
    {
        if (SocketMultiplayer.IsThereOrTells())
        {
            Instance.unanswered.Add(userID);
            SocketMultiplayer.Send("startExchange", ("userID", userID));
            Notices.Show("exchangeRequest");
        }
    }

    /// <summary>Uses up the offer to a player; false if there is none.</summary>
    public static bool Take(string userID) => Instance.unanswered.Remove(userID);
}
