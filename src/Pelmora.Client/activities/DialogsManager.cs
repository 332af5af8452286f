namespace Pelmora.Client;

/// <summary>The talks of those who give quests.</summary>
public sealed class DialogsManager : SingleComponent<DialogsManager>
{
    /// <summary>Lets somebody offer a quest, if they have one.</summary>
    public void ShowDialog(string npcID)
    {
        if (GameManager.initializationData.Find("Dialogs")?.Has(npcID) == true)
        {
            Notices.Show("OpensLater");
        }
    }
}
