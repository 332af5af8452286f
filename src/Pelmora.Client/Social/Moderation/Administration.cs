namespace Pelmora.Client;

/// <summary>The moderators' desk: the open complaints by player on the left, past bans and mutes with their search on the right.</summary>
public sealed class Administration : CaseListWindow
{
    private const double SearchDelay = 1;

    private static readonly string[] searched = ["date", "nickname", "id", "adminName"];

    private readonly HashSet<string> removed = [];
    private Json complaints = Json.Object();
    private PagedGrid<Json> history = null!;
    private Label historyHint = null!;
    private bool successedGetAdminComplaints;
    private bool changedValue;
    private string inputValue = "";

    protected override IEnumerator Build()
    {
        OnData("successedGetAdminComplaints", Take);
        OnData("successedMuted", _ => close());
        OnData("successedBanned", _ => close());
        SocketDataCommunication.Send("getAdminComplaints");
        yield return Wait.Until(() => successedGetAdminComplaints, 5);
        yield return LoadCards();
        yield return Panel("AdminWindow");
        Cross((856, 692));

        Lettering heading = ModerationText.Printed(25, Alignment.MiddleCenter);
        Label(T("Complaints"), (28, 678), (275, 50), heading);
        Label(T("History"), (331, 678), (529, 50), heading);

        // The cards stay as they are now, whatever a late answer brings.
        complaints = State.Find("complaints") ?? complaints;
        var open = new PageLayout((27, 83), (277, 529)) { Rows = 5, First = (7, 0), Step = (0, 106), Slide = (0, 530) };
        Cards<string>(open, AddComplaint, up: (143, 630), down: (143, 24), "complaints")
            .WhenEmpty(Hint(successedGetAdminComplaints ? "NoComplaints" : "NoAnswerAtDesk", (45, 300), 240))
            .Show(complaints.Names);

        var past = new PageLayout((339, 58), (516, 530)) { Rows = 2, Step = (0, 266), Slide = (0, 531) };
        historyHint = Hint("SearchHistoryHint", (397, 180), 400);
        history = Cards<Json>(past, AddCase, up: (572, 596), down: (572, 14), "history").WhenEmpty(historyHint);
        Lettering typed = ModerationText.Typed(15) with { Align = Alignment.MiddleLeft };
        Input((357, 639), (488, 30), typed, hint: T("Search") + "…", name: "search").Changed.Add(valueChanged);
    }

    private Label Hint(string key, Pair at, float width) =>
        Label(T(key), at, (width, 90), new Lettering(20, Ink.Cocoa) { Fits = true }, name: "hint");

    private void Take(Json reply)
    {
        State["complaints"] = reply.Find("complaints") ?? Json.Object();
        State["historyComplaints"] = reply.Find("historyComplaints") ?? Json.Array();
        successedGetAdminComplaints = true;
    }

    private void AddComplaint(string id, Cell cell)
    {
        if (removed.Contains(id))
        {
            return;
        }

        string nickname = complaints[id].TextOf("nickname");
        Image card = Card("BkgComplaints.png", cell);
        Lettering look = ModerationText.Printed(19, Alignment.MiddleCenter);
        card.Object.Person(nickname, id, (10, 65), (230, 40), look);
        Label(T("Count complaints: ") + (complaints.Find(id, "reason")?.Count ?? 0), (0, 37), (250, 40), look, on: card, name: "count");
        Button("FindFriend.png", (213, 4), () => valueChanged(id), on: card, name: "find");
        CardButton(card, "View", (46, 4), () => View(id, nickname));
        if (State.TextOf("adminRights") == "admin")
        {
            Button("Close.png", (243, 78), () => Remove(id, card), on: card, name: "remove").Object.LocalScale = new Vector2(0.5f, 0.5f);
        }
    }

    private static void View(string id, string nickname)
    {
        if (GUIManager.Open("AdminComplaints") is AdminComplaints window)
        {
            (window.complaintID, window.complaintNickname) = (id, nickname);
        }
    }

    /// <summary>Leaves a gap, so that a second click closes nobody else's case.</summary>
    private void Remove(string id, Image card)
    {
        SocketDataCommunication.Send("removeComplaint", ("complaintID", id));
        removed.Add(id);
        card.Object.Destroy();
    }

    private void AddCase(Json entry, Cell cell)
    {
        Image card = Card("BkgComplaintsHistory.png", cell);
        (Lettering left, Lettering right) =
            (ModerationText.Printed(19, Alignment.MiddleLeft), ModerationText.Printed(19, Alignment.MiddleRight));
        string time = Duration.InFull(entry.IntOf("time"));
        string comment = entry.TextOf("comment");
        card.Object.Person(entry.TextOf("nickname"), entry.TextOf("id"), (12, 232), (286, 30), left);
        Label(entry.TextOf("date"), (299, 232), (203, 30), right, on: card, name: "date");
        Label($"{T(entry.TextOf("type"))} {time}", (12, 206), (286, 30), left with { Color = Ink.Red }, on: card, name: "kind");
        Label(entry.TextOf("adminName"), (299, 206), (203, 30), right, on: card, name: "adminName");
        Label(Reasons.Line(T("Reason") + ":", entry.Find("reason")), (12, 138), (490, 64), left, on: card, name: "reasons");
        card.Object.ReadOnlyText(comment[..Math.Min(comment.Length, ModerationText.LongestComment)],
            (18, 13), (480, 116), ModerationText.Typed(15), "comment", multiline: true);
    }

    /// <summary>The search runs a second after the first edit, with the text of that moment.</summary>
    private void valueChanged(string value)
    {
        inputValue = value;
        if (!changedValue)
        {
            changedValue = true;
            StartRoutine(Search());
        }
    }

    private IEnumerator Search()
    {
        yield return Wait.Until(() => State.Has("historyComplaints"));
        yield return Wait.Seconds(SearchDelay);
        changedValue = false;
        loadHistory(State["historyComplaints"].Where(entry =>
            searched.Any(member => entry.TextOf(member).Mentions(inputValue))));
    }

    private void loadHistory(IEnumerable<Json> entries)
    {
        historyHint.Text = T("NoCasesFound");
        history.Show(entries.Reverse());
    }
}
