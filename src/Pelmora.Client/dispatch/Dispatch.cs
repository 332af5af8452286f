namespace Pelmora.Client;

/// <summary>Where all messages of the two connections arrive.</summary>
internal static class Dispatch
{
    internal static readonly CommandTable Data = new();
    internal static readonly CommandTable Multiplayer = new();

    static Dispatch()
    {
        Handshake.Enter(Data);
        StateDocument.Enter(Data);
        DataReplies.Enter(Data);
        EventValute.Enter(Data);
        Rewards.Enter(Data);
        PurchaseResult.Enter(Data);

        Places.Enter(Multiplayer);
        Friends.Enter(Multiplayer);
        Walks.Enter(Multiplayer);
        Arrivals.Enter(Multiplayer);
        Appearances.Enter(Multiplayer);
        PetNews.Enter(Multiplayer);
        Couples.Enter(Multiplayer);
        Duels.Enter(Multiplayer);
        Gifts.Enter(Multiplayer);
        OwnState.Enter(Multiplayer);
        Moderation.Enter(Multiplayer);
    }

    public static void onDataMessage(string text)
    {
        if (!Json.TryParse(text, out Json? message))
        {
            Log.Warn("a data message is no document");
            return;
        }

        if (message.Has("updateClientTime"))
        {
            GameManager.instance.m_time = message.IntOf("updateClientTime", GameManager.instance.m_time);
        }

        Data.Handle(message);
    }

    public static void onMultiplayerMessage(string text)
    {
        if (!Json.TryParse(text, out Json? message))
        {
            Log.Warn("a multiplayer message is no document");
            return;
        }

        Multiplayer.Handle(message);
    }
}
