namespace Pelmora.Client;

/// <summary>The talks of those who give quests. Each ends with an offer, until they have nothing more to give.</summary>
public sealed class DialogsManager : PagedDialog<DialogsManager>
{
    internal const int MostCarried = 2;
    private const string NothingMore = "end";

    /// <summary>Lets somebody offer their next quest, unless the player still owes them one or carries enough.</summary>
    public void ShowDialog(string npcID)
    {
        if (State.Find("Dialogs", npcID) is not { } talks)
        {
            return;
        }

        if (QuestKind.Additional.Book?.Count >= MostCarried || QuestKind.Additional.Taken.Any(quest => Gives(npcID, quest)))
        {
            Notices.Show("uncomplitedQuest");
            return;
        }

        Show(Math.Min(talks.TakeWhile(IsSettled).Count(), talks.Count - 1), npcID);
    }

    protected override void LayLastButtons(Json talk, int dialogIndex)
    {
        if (talk.Find("questInfo") is not { } offer || offer.TextOf("type") == NothingMore)
        {
            base.LayLastButtons(talk, dialogIndex);
            return;
        }

        Button("DialogButton.png", "cancel", "Cancel", closeDialog, fromRight: 221);
        Button("DialogButton.png", "apply", "Accept", () =>
        {
            SocketDataCommunication.Ask("getQuest", ("type", offer.TextOf("type")), ("index", offer.TextOf("index")));
            closeDialog();
        });
    }

    private static bool Gives(string npcID, Quest quest) =>
        int.TryParse(quest.Index, out int index)
        && State.Find("Dialogs", npcID + "QuestRanges")?.Any(range => range.IntOf("r1") <= index && index <= range.IntOf("r2")) == true;

    private static bool IsSettled(Json talk) =>
        talk.Find("questInfo") is { } offer && offer.TextOf("type") != NothingMore
        && State.Find("completedQuests", offer.TextOf("type"))?.Contains(offer.TextOf("index")) == true;
}
