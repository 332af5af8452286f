namespace Pelmora.Client;

/// <summary>Who is at home, and who may come: the owner sees guests off, keeps a list of the unwelcome, or lets nobody in.</summary>
public sealed class HomeKick : GameWindow
{
    private const int RowsOnPage = 6;
    private const float RowHeight = 32;

    private static readonly Color Blue = new(0.117257f, 0.5625448f, 0.8018868f);
    private static readonly Lettering Name = new(20, Blue) { Align = Alignment.MiddleLeft, Fits = true };

    private Json blackList = Json.Object();
    private PagedList banned = null!;
    private PagedList guests = null!;

    private static Json State => GameManager.initializationData;

    protected override IEnumerator Build()
    {
        yield return Panel("HomeKickWindow");
        Sheet("HomeKickGUI");
        Image checkBox = Picture(Switch(State.TextOf("denyAccess") == "1"), (403, 512), name: "checkBox");
        checkBox.OnTap(() => setCheckBoxShow(checkBox));
        Label(T("DenyAccessHome"), (24, 491), (376, 77), new Lettering(26, Blue) { Fits = true }, name: "desc");
        banned = List("BlackList", 255);
        guests = List("KickFromHome", 29);
        Button("YellowButtonTwo.png", (60, -16), T("Save"), Save, name: "save").Object.LocalScale = new Vector2(0.75f, 0.75f);
        Button("YellowButtonTwo.png", (263, -16), T("Cancel"), close, name: "cancel").Object.LocalScale = new Vector2(0.75f, 0.75f);

        // Edits reach the state only when they are saved.
        blackList = State.Find("blackList") is { IsObject: true } list ? list.Clone() : Json.Object();
        generateBanned();
        generateGuests();
    }

    private static string Switch(bool isOn) => isOn ? "CheckBoxOn.png" : "CheckBoxOff.png";

    private void setCheckBoxShow(Image checkBox)
    {
        bool isOn = State.TextOf("denyAccess") != "1";
        checkBox.Sprite = Art(Switch(isOn));
        State["denyAccess"] = isOn ? "1" : "0";
    }

    /// <summary>A heading, and below it a page of rows with its arrows.</summary>
    private PagedList List(string heading, float y)
    {
        Label title = Label(T(heading), (42, y + 178), (376, 77), new Lettering(26) { Align = Alignment.MiddleLeft, Shadow = Blue, ShadowAt = (3, -3) }, name: "desc");
        title.Shadows.Add(new Shadow(new Vector2(-1, 1), Blue));
        PagedList rows = Pages((36, y), (413, 206), step: (0, RowsOnPage * RowHeight), inset: (0, -205), name: heading);
        Button("YellowButtonUp.png", (403, y + 172), rows.Previous, name: "upButton");
        Button("YellowButtonUp.png", (403, y + 35), rows.Next, name: "downButton").Object.LocalScale = new Vector2(1, -1);
        return rows;
    }

    private void generateBanned()
    {
        banned.Content.DestroyChildren();
        foreach (string id in blackList.Names)
        {
            Image strip = Row(banned, blackList[id].Text);
            Tool(strip, "Delete.png", "DeleteHome", 318, () =>
            {
                blackList.Remove(id);
                generateBanned();
            });
        }

        ShowFirst(banned);
    }

    private void generateGuests()
    {
        Json? nicknames = Presence.Find("nickname");
        foreach (string id in Presence.IDs)
        {
            if (id == GameManager.user_id)
            {
                continue;
            }

            string nickname = nicknames?.TextOf(id) ?? "";
            Image strip = Row(guests, nickname);
            Tool(strip, "Ban.png", "BanHome", 304, () =>
            {
                blackList[id] = nickname;
                generateBanned();
            });
            Tool(strip, "Kick.png", "KickHome", 334, () => Kick(id));
        }

        ShowFirst(guests);
    }

    private static void ShowFirst(PagedList list)
    {
        list.Count = (list.Content.Children.Count + RowsOnPage - 1) / RowsOnPage;
        list.Show(1);
    }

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

    private Image Row(PagedList list, string nickname)
    {
        Image strip = Picture("Strip.png", (0, 169 - (RowHeight * list.Content.Children.Count)), on: list.Content, name: "strip");
        Label(nickname, (11, 0), (286, 30), Name, on: strip, name: "nickname");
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
