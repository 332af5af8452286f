namespace Pelmora.Client;

/// <summary>
/// The players whose words are hidden in the chat, and the VIP's switch against being disturbed.
/// </summary>
public sealed class BlocksWindow : GameWindow
{
    private const string Switch = "denyToInteractive";

    private readonly List<string> deleteFromMutedList = [];
    private Json mutedList = Json.Object();
    private string denyToInteractive = State.TextOf(Switch);

    internal override bool KeepsAtEnd => true;

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        mutedList = State.Find("mutedList") ?? mutedList;
        yield return Panel("BlocksWindow");
        var layout = new PageLayout((19, 150), (343, 363)) { Rows = 4, From = Corner.TopLeft, Step = (0, 91), Slide = (0, 363) };
        PagedGrid<string> rows = Paged<string>(layout, AddRow, name: "mutedMasked");
        Label(T("MutedInChat"), (70, 597), (236, 50), new Lettering(25, Ink.Navy) { Fits = true }, name: "label");
        Cross((330, 609));
        Picture("VIP.png", (139, -272), Corner.Center, name: "VIP");
        Tick(denyToInteractive == "1", (31, 37), setCheckBoxShow);
        Label(T("DenyToInteractive"), (78, 24), (198, 66), new Lettering(20) { Shadow = Ink.Navy, Fits = true }, name: "desc");
        rows.Arrows(Arrow((170, 518), Pointing.Up), Arrow((170, 109), Pointing.Down))
            .WhenEmpty(Note(T("NobodyHidden"), (41, 262), (300, 130), new Lettering(20, Ink.Cocoa)))
            .Show(mutedList.Names);
    }

    protected override void Keep()
    {
        if (denyToInteractive != State.TextOf(Switch))
        {
            State[Switch] = denyToInteractive;
            SocketMultiplayer.SendHere("setDenyToInteractive", ("value", denyToInteractive));
        }

        if (deleteFromMutedList.Count > 0)
        {
            SocketDataCommunication.Send("deleteMuted", ("value", Json.Array(deleteFromMutedList.Select(id => new Json(id)))));
            deleteFromMutedList.Clear();
        }
    }

    private void setCheckBoxShow(TickBox box)
    {
        if (Vip.IsActive)
        {
            denyToInteractive = box.IsOn ? "1" : "0";
        }
        else
        {
            box.IsOn = !box.IsOn;
            Notices.Show("NeedVIP2");
        }
    }

    private void AddRow(string id, Cell cell)
    {
        Json entry = mutedList.Find(id) is { IsObject: true } stored ? stored : Json.Object();
        Image row = Picture("FriendsListBkg.png", default, Corner.TopLeft, cell, name: "row");
        var typed = new Lettering(18, Ink.Cocoa) { Font = Lettering.Mono, Align = Alignment.MiddleLeft, Fits = true };
        Label(entry.TextOf("nickname"), (117, 52), (216, 25), typed, on: row, name: "nickname");
        if (Presence.Find("look", id) is { } present)
        {
            (entry["nickname"], entry["look"]) = (Presence.Nickname(id), present.Clone());
        }

        if (Look.From(entry.Find("look")) is { Count: > 0 } look)
        {
            row.Object.Portrait(look, (32.5f, 9));
        }

        Label($"{cell.Index + 1}", (1, 31), (32, 30), new Lettering(16, Ink.Navy) { Fits = true }, on: row, name: "Number");
        Label mark = Label(T("WillBeShownAgain"), (117, 12), (152, 30),
            new Lettering(15, Ink.Green) { Align = typed.Align, Fits = true }, on: row);
        ShowMark();
        Button("DeleteFriend.png", (274, 5), Toggle, on: row, name: "DeleteFriend");

        void Toggle()
        {
            if (!deleteFromMutedList.Remove(id))
            {
                deleteFromMutedList.Add(id);
            }

            ShowMark();
        }

        void ShowMark()
        {
            mark.Object.ActiveSelf = deleteFromMutedList.Contains(id);
            row.Color = Color.White.WithAlpha(mark.Object.ActiveSelf ? 0.5f : 1);
        }
    }
}
