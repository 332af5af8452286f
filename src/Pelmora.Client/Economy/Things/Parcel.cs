namespace Pelmora.Client;

/// <summary>Things from the inventory for somebody's mailbox.</summary>
internal static class Parcel
{
    /// <param name="gifts">How many of each thing.</param>
    /// <returns>Is it on its way?</returns>
    public static bool Send(Json gifts, string receiverID)
    {
        if (SocketMultiplayer.Ask("sendPackage", ("gifts", gifts), ("IDForSend", receiverID)) is not { } parcel)
        {
            return false;
        }

        bool bringsCloser = Friend.Is(receiverID) && !Friend.IsClosest(receiverID);
        if (bringsCloser)
        {
            SocketMultiplayer.Send("upRelationships", ("userID", receiverID), ("action", "gift"));
        }

        parcel.Then(_ =>
        {
            Notices.Show("Package sent!");
            if (bringsCloser)
            {
                Notices.Show("You raised your relationship with a player");
            }

            CountForQuests(gifts);
        });
        return true;
    }

    private static void CountForQuests(Json gifts)
    {
        foreach (string thing in gifts.Names)
        {
            GameManager.instance.trackQuestEvent($"send{thing}Action", gifts.IntOf(thing));
            if (State.Find("Boxes")?.Has(thing) == true)
            {
                QuestEvents.Report("sendBoxAction");
            }
        }

        QuestEvents.Report("sendInventoryGiftAction");
        QuestEvents.Report("sendGiftAction");
    }
}
