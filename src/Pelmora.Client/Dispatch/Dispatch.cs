namespace Pelmora.Client;

/// <summary>Hands the messages of both connections to their handlers.</summary>
internal static class Dispatch
{
    internal static readonly CommandTable Data = new();
    internal static readonly CommandTable Multiplayer = new();

    /// <summary>What may not have been heard over a lost line is told again, by the same name.</summary>
    private static readonly HashSet<string> heard = new(StringComparer.Ordinal);

    static Dispatch()
    {
        Handshake.Register(Data);
        StateDocument.Register(Data);
        DataReplies.Register(Data);
        EventValute.Register(Data);
        Rewards.Register(Data);
        PurchaseResult.Register(Data);

        Places.Register(Multiplayer);
        Friends.Register(Multiplayer);
        Walks.Register(Multiplayer);
        Speech.Register(Multiplayer);
        Effects.Register(Multiplayer);
        Arrivals.Register(Multiplayer);
        Appearances.Register(Multiplayer);
        PetNews.Register(Multiplayer);
        Couples.Register(Multiplayer);
        Duels.Register(Multiplayer);
        Gifts.Register(Multiplayer);
        LostOffers.Register(Multiplayer);
        OwnState.Register(Multiplayer);
        Moderation.Register(Multiplayer);
    }

    public static void onDataMessage(string text)
    {
        if (!Json.TryParse(text, out Json? message))
        {
            Log.Warn("a data message is no document");
            return;
        }

        if (message.LongOf("updateClientTime") is > 0 and var time)
        {
            GameManager.instance.m_time = time;
        }

        Data.Handle(message);
        Renewal.instance.Compare(message.LongOf("moment"));
    }

    public static void onMultiplayerMessage(string text)
    {
        if (!Json.TryParse(text, out Json? message))
        {
            Log.Warn("a multiplayer message is no document");
            return;
        }

        if (message.Find("news") is not { } news || heard.Add(news.Text))
        {
            Multiplayer.Handle(message);
            Renewal.instance.Compare(message.LongOf("moment"));
        }
    }
}
