namespace Pelmora.Client;

/// <summary>Every complaint about one player, the newest first, with the way to the chat of that moment and to a ban or mute.</summary>
public sealed class AdminComplaints : CaseListWindow
{
    public string complaintID = "";
    public string complaintNickname = "";

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        OnData("successedGetChatLog", ShowLog);
        yield return Wait.Until(() => complaintID != "", 5);
        yield return LoadCards();
        yield return Panel("AdminComplaintsWindow");
        Cross((856, 692));
        Label(complaintNickname, (300, 688), (316, 40), ModerationText.Printed(25, Alignment.MiddleCenter), name: "title");

        IEnumerable<Json> records = State.Find("complaints", complaintID, "reason") ?? Json.Array();
        var layout = new PageLayout((23, 65), (851, 569)) { Rows = 2, First = (16, 0), Step = (0, 285), Slide = (0, 570) };
        Cards<Json>(layout, AddRecord, up: (434, 645), down: (434, 16), "records")
            .WhenEmpty(Label(T("NoComplaints"), (250, 320), (400, 60), new Lettering(20, Ink.Cocoa), name: "hint"))
            .Show(records.Reverse());
    }

    private static void AskForLog(Json record) => SocketDataCommunication.Send(
        "getChatLog", ("complaintTime", record.Find("time") ?? ""), ("locationID", record.Find("locationID") ?? ""),
        ("chatTime", record.Find("chatTime") ?? ""));

    private static void ShowLog(Json reply)
    {
        if (GUIManager.Open("AdminChatLog") is AdminChatLog window)
        {
            window.chatLog = reply.TextOf("log");
        }
    }

    private void AddRecord(Json record, Cell cell)
    {
        Image card = Card("BkgBigComplaints.png", cell);
        Lettering look = ModerationText.Printed(20, Alignment.MiddleLeft);
        Label($"{T("Complaint from ")}{record.TextOf("nickname")} ({record.TextOf("id")})",
            (13, 246), (600, 36), look, on: card, name: "header");
        Label(Reasons.Line(T("Reason") + ":", record.Find("complaints")), (13, 190), (794, 56), look, on: card, name: "reasons");
        card.Object.ReadOnlyText(record.TextOf("comment"), (54, 63), (707, 120), ModerationText.Typed(18), "comment", multiline: true)
            .Hint = T("WithoutComment");
        CardButton(card, "View chat", (150, 7), () => AskForLog(record));
        CardButton(card, "Ban", (342, 7), () => Punish("BanReason"));
        CardButton(card, "Mute", (534, 7), () => Punish("MuteReason"));
    }

    private void Punish(string form)
    {
        if (GUIManager.Open(form) is ReasonForm window)
        {
            (window.complaintID, window.complaintNickname) = (complaintID, complaintNickname);
        }
    }
}
