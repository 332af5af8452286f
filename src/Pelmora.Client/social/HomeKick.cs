namespace Pelmora.Client;

/// <summary>Who is at home, and who may come: the owner sees guests off, keeps a list of the unwelcome, or lets nobody in.</summary>
public sealed class HomeKick : GameWindow
{
    private static readonly Lettering nicknames = new(20, Ink.Blue) { Align = Alignment.MiddleLeft, Fits = true };

    private Json blackList = Json.Object();
    private Dictionary<string, string> guestNames = [];
    private PagedGrid<string> banned = null!;
    private PagedGrid<string> guests = null!;

    private static Json State => GameManager.initializationData;

    protected override IEnumerator Build()
    {
        yield return Panel("HomeKickWindow");
        Sheet("HomeKickGUI");
        Tick(State.TextOf("denyAccess") == "1", (403, 512), setCheckBoxShow);
        Label(T("DenyAccessHome"), (24, 491), (376, 77), new Lettering(26, Ink.Blue) { Fits = true }, name: "desc");
        banned = List("BlackList", 255, AddBanned);
        guests = List("KickFromHome", 29, AddGuest);
        Button("YellowButtonTwo.png", (60, -16), T("Save"), Save, name: "save").Object.LocalScale = new Vector2(0.75f, 0.75f);
        Button("YellowButtonTwo.png", (263, -16), T("Cancel"), close, name: "cancel").Object.LocalScale = new Vector2(0.75f, 0.75f);

        // Edits reach the state only when they are saved.
        blackList = State.Find("blackList") is { IsObject: true } list ? list.Clone() : Json.Object();
        generateBanned();
        generateGuests();
    }

    private static void setCheckBoxShow(TickBox box) => State["denyAccess"] = box.IsOn ? "1" : "0";

    private static void Kick(string id)
    {
        if (Presence.Has(id))
        {
            SocketMultiplayer.Send("kickFrom", ("userID", id), ("locationID", Whereabouts.ID));
        }
        else
        {
            Notices.Show("playerNotFoundHome");
        }
    }

    private void generateBanned() => banned.Show(blackList.Names);

    private void generateGuests()
    {
        // A guest who leaves meanwhile keeps the row, and may still be put on the list.
        guestNames = Presence.IDs.Where(id => id != GameManager.user_id).ToDictionary(id => id, Presence.Nickname);
        guests.Show(guestNames.Keys);
    }

    /// <summary>A heading, and below it a page of rows with its arrows.</summary>
    private PagedGrid<string> List(string heading, float y, Action<string, Cell> row)
    {
        var look = new Lettering(26) { Align = Alignment.MiddleLeft, Shadow = Ink.Shadow, Fits = true };
        Label(T(heading), (46, y + 200), (360, 38), look, name: "desc");
        var layout = new PageLayout((34, y + 7), (366, 192)) { Rows = 6, First = (0, 161), Step = (0, 32), Slide = (0, 192), Scrolls = true };
        return Paged(layout, row, name: heading).Arrows(Arrow((403, y + 160), Pointing.Up), Arrow((403, y + 44), Pointing.Down));
    }

    private void AddBanned(string id, Cell cell) => Tool(Row(cell, blackList[id].Text), "Delete.png", "DeleteHome", 318, () =>
    {
        blackList.Remove(id);
        generateBanned();
    });

    private void AddGuest(string id, Cell cell)
    {
        Image strip = Row(cell, guestNames[id]);
        Tool(strip, "Ban.png", "BanHome", 304, () =>
        {
            blackList[id] = guestNames[id];
            generateBanned();
        });
        Tool(strip, "Kick.png", "KickHome", 334, () => Kick(id));
    }

    private Image Row(Cell cell, string nickname)
    {
        Image strip = Picture("Strip.png", default, on: cell, name: "strip");
        Label(nickname, (11, 0), (286, 30), nicknames, on: strip, name: "nickname");
        return strip;
    }

    private void Tool(Image strip, string sprite, string name, float x, Action tap) =>
        Button(sprite, (x, 1), tap, on: strip, name: name).Object.Add<Description>();

    private void Save()
    {
        SocketDataCommunication.Send("saveHomeSettingHome", ("blackList", blackList), ("denyAccess", State.TextOf("denyAccess", "0")));
        State["blackList"] = blackList;
        close();
    }
}
