namespace Pelmora.Client;

/// <summary>Reports a line of the chat to the moderators.</summary>
public sealed class Complaint : ReasonForm
{
    /// <summary>When the line was said.</summary>
    public string serverTime = "";

    private InputField inputField = null!;

    protected override IReadOnlyList<string> complaintTypes => Reasons.OfComplaints;

    protected override IEnumerator Build()
    {
        yield return ForOpener();
        yield return Panel("ComplaintWindow");
        AskForReasons("Indicate the reason for the complaint", headingY: 514, firstRow: 463);
        inputField = CommentField(y: 85, height: 120, hint: T("Comment") + "…");
        Finish("Send", crossY: 509);
    }

    protected override Request? Send()
    {
        var message = new Json
        {
            { "command", "complaint" }, { "complaintID", complaintID }, { "complaintNickname", complaintNickname },
            { "complaints", complaits },
            { "nickname", Me.Nickname }, { "serverTime", serverTime }, { "locationID", Whereabouts.ID },
        };
        if (inputField.Text != "" && inputField.Text != inputField.Hint)
        {
            message["comment"] = inputField.Text;
        }

        return SocketDataCommunication.AskJson(message);
    }
}
