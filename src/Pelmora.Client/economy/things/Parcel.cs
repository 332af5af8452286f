namespace Pelmora.Client;

/// <summary>A parcel on its way to the server. The player is told that it is sent only once the server has taken it.</summary>
internal sealed class Parcel : Component
{
    /// <summary>A refusal has no answer: silence for so many seconds stands for one.</summary>
    private const double TimeoutSeconds = 10;

    private bool bringsCloser;

    /// <param name="gifts">Thing to count.</param>
    public static void Send(Json gifts, string receiverID)
    {
        Parcel parcel = GameManager.instance.Object.Add<Parcel>();
        parcel.bringsCloser = Friend.Is(receiverID) && !Friend.IsClosest(receiverID);
        SocketMultiplayer.Send("sendPackage", ("gifts", gifts), ("IDForSend", receiverID));
        if (parcel.bringsCloser)
        {
            SocketMultiplayer.Send("upRelationships", ("userID", receiverID), ("action", "gift"));
        }

        foreach (string thing in gifts.Names)
        {
            GameManager.instance.trackQuestEvent($"send{thing}Action", gifts.IntOf(thing));
            if (GameManager.initializationData.Find("Boxes")?.Has(thing) == true)
            {
                QuestEvents.Report("sendBoxAction");
            }
        }

        QuestEvents.Report("sendInventoryGiftAction");
        QuestEvents.Report("sendGiftAction");
    }

    protected override void Created()
    {
        this.OnMultiplayer("succesfullySendedPackage", Confirmed);
        StartRoutine(GiveUp());
    }

    private void Confirmed(Json reply)
    {
        Notices.Show("Package sent!");
        if (bringsCloser)
        {
            Notices.Show("You raised your relationship with a player");
        }

        Destroy();
    }

    private IEnumerator GiveUp()
    {
        yield return Wait.Seconds(TimeoutSeconds);
        Notices.Show("ParcelNotTaken");
        Destroy();
    }
}
