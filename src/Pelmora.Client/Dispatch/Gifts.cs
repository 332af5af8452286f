namespace Pelmora.Client;

/// <summary>Trades, consumables, gifts and mail between players.</summary>
internal static class Gifts
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Now("startExchange", message =>
        {
            if (Presence.SenderOf(message) is { } nickname)
            {
                GUIManager.instance?.showCenterExchange(message["userID"].Text, nickname);
            }
        });
        multiplayer.Now("acceptedExchange", message =>
        {
            string partner = message["userID"].Text;
            bool wasAsked = TradeOffers.Take(partner);
            if (Presence.SenderOf(message) is not { } nickname || Exchange.IsWith(partner))
            {
                return;
            }

            if (wasAsked && !GameWindow.IsPlaying)
            {
                Exchange.Begin(partner, nickname);
            }
            else
            {
                // Otherwise the other player's trade window would wait for nobody.
                SocketMultiplayer.Send("denyExchange", ("userID", partner));
            }
        });
        multiplayer.Now("successfullExchange", message =>
        {
            QuestEvents.Report("exchangeAction");
            Rewards.Take(message);
        });
        multiplayer.Now("requestCons", ThingRequests.Add);
        multiplayer.Now("success requestCons", _ => Notices.Show("success requestCons"));
        multiplayer.Now("haveGift", message =>
        {
            Rewards.Take(message);
            string gift = message["giftName"].Text;
            GUIManager.instance?.showCenterConsNotification(
                () => Shared.Text("Gamer ") + message["nickname"].Text + Shared.Text(" give gift: ") + Shared.Text(gift), gift);
        });
        multiplayer.Now("succesfullySendedPackage", message => PlayerState.Copy(message, "thingsInventoryUnity"));
        multiplayer.Now("packageRefused", message =>
        {
            Notices.Show(message.TextOf("why") switch
            {
                "lacking" => "NothingToGive",
                "full" => "MailboxIsFull",
                "over" => "OfferIsOver",
                _ => "ParcelNotTaken",
            });
            PlayerState.Copy(message, "thingsInventoryUnity");
        });
        multiplayer.Now("newMailPackage", message =>
        {
            PlayerState.Copy(message, "mailbox");
            Notices.Show(Rewards.NewParcel);
        });
    }
}
