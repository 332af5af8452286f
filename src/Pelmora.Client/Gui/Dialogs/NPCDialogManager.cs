namespace Pelmora.Client;

/// <summary>The talks with the people of the places.</summary>
public sealed class NPCDialogManager : PagedDialog<NPCDialogManager>
{
    /// <summary>The talk after which the news about VIP clothes count as read.</summary>
    private const int VipClothesNews = 3;

    /// <summary>Lets somebody of the "Dialogs" speak.</summary>
    public void showDialog(int dialogIndex, string npcID)
    {
        QuestEvents.Report("talkWithNPCEventAction");
        Show(dialogIndex, npcID);
    }

    protected override void Closing(int dialogIndex)
    {
        if (dialogIndex == VipClothesNews)
        {
            State["read_vip_unisex"] = "1";
            SocketDataCommunication.Send("read_vip_unisex_notification");
        }
    }
}
