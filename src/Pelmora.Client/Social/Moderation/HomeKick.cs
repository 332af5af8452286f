namespace Pelmora.Client;

/// <summary>Who is at home, and who may come: the owner sees guests off, keeps a list of the unwelcome, or lets nobody in.</summary>
public sealed class HomeKick : GuestWindow
{
    private Json blackList = Json.Object();
    private OrderedDictionary<string, string> guestNames = [];
    private TickBox denyAccess = null!;
    private PagedGrid<string> banned = null!;
    private PagedGrid<string> guests = null!;

    private static bool IsClosed => State.TextOf("denyAccess") == "1";

    protected override IEnumerator Build()
    {
        yield return Panel("HomeKickWindow");
        Sheet("HomeKickGUI");
        denyAccess = Tick(IsClosed, (403, 512), _ => { });
        Label(T("DenyAccessHome"), (24, 491), (376, 77), new Lettering(26, Ink.Navy) { Fits = true }, name: "desc");
        banned = List("BlackList", 255, AddBanned).WhenEmpty(Nobody("NobodyBarred", (47, 330)));
        guests = List("KickFromHome", 29, AddGuest).WhenEmpty(Nobody("NoGuests", (47, 104)));
        Button("YellowButtonTwo.png", (60, -16), T("Save"), Save, name: "save").Object.LocalScale = new Vector2(0.75f, 0.75f);
        Button("YellowButtonTwo.png", (263, -16), T("Cancel"), close, name: "cancel").Object.LocalScale = new Vector2(0.75f, 0.75f);

        // Edits reach the state only when they are saved.
        blackList = State.Find("blackList") is { IsObject: true } list ? list.Clone() : Json.Object();
        generateBanned();
        generateGuests();
    }

    protected override void SendKick(string id) => SocketMultiplayer.Send("kickFrom", ("userID", id), ("locationID", Whereabouts.ID));

    private void generateBanned() => banned.Show(blackList.Names);

    private void generateGuests()
    {
        guestNames = Guests();
        guests.Show(guestNames.Keys);
    }

    /// <summary>A heading, and below it a page of rows with its arrows.</summary>
    private PagedGrid<string> List(string heading, float y, Action<string, Cell> row)
    {
        var look = new Lettering(26) { Align = Alignment.MiddleLeft, Shadow = Ink.Shadow, Fits = true };
        Label(T(heading), (46, y + 200), (360, 38), look, name: "desc");
        var layout =
            new PageLayout((34, y + 7), (366, 192)) { Rows = 6, First = (0, 161), Step = (0, 32), Slide = (0, 192), Scrolls = true };
        return Paged(layout, row, name: heading).Arrows(Arrow((403, y + 160), Pointing.Up), Arrow((403, y + 6), Pointing.Down));
    }

    private void AddBanned(string id, Cell cell) => Tool(Row(cell, id, blackList[id].Text), "Delete.png", "DeleteHome", 318, () =>
    {
        blackList.Remove(id);
        generateBanned();
    });

    private void AddGuest(string id, Cell cell)
    {
        Image strip = Row(cell, id, guestNames[id]);
        Tool(strip, "Ban.png", "BanHome", 304, () =>
        {
            blackList[id] = guestNames[id];
            generateBanned();
        });
        KickTool(strip, id);
    }

    private void Save()
    {
        if (denyAccess.IsOn != IsClosed)
        {
            State["denyAccess"] = denyAccess.IsOn ? "1" : "0";
        }

        SocketDataCommunication.Send("saveHomeSettingHome", ("blackList", blackList), ("denyAccess", State.Find("denyAccess") ?? "0"));
        State["blackList"] = blackList;
        close();
    }
}
