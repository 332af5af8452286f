namespace Pelmora.Client;

/// <summary>The friends window: visit, find or delete a friend, and say whether others may ask to become one.</summary>
public sealed class FriendsList : AddressBook
{
    private const string Switch = "denyToFriends";

    private string denyToFriends = State.TextOf(Switch);

    protected override IEnumerator Build()
    {
        yield return Panel("FriendsListWindow");
        LayOut(foot: 81);
        Tick(denyToFriends == "1", at: (31, 22), box => denyToFriends = box.IsOn ? "1" : "0");
        var letters = new Lettering(20) { Spacing = 0.7f, Shadow = new Color(0.03924884f, 0.1693622f, 0.3962264f), Fits = true };
        Label(T("DenyToFriends"), at: (82, 20), size: (320, 48), letters, name: "desc");
    }

    protected override void Keep()
    {
        if (denyToFriends != State.TextOf(Switch))
        {
            State[Switch] = denyToFriends;
            SocketDataCommunication.Send("setDenyToFriends", ("value", denyToFriends));
        }
    }

    protected override Look LookOf(Friend friend)
    {
        friend.Refresh();
        return friend.Look;
    }

    protected override void AddRowButtons(Image row, Friend friend)
    {
        Tool(row, "ToFriendHome", x: 182, () => Places.GoToRoom(friend.ID));
        Tool(row, "FindFriend", x: 228, () => SocketMultiplayer.Ask("findFriendOnLocation", ("friendID", friend.ID)));
        Tool(row, "DeleteFriend", x: 274, () => AskToDelete(row, friend));

        SceneObject heart = Picture($"Relationships{Friend.LevelOf(friend.ID)}.png", at: (19, 53), on: row, name: "Relationships").Object;
        heart.LocalScale = new Vector2(0.7f);
        heart.Add<Description>();
    }

    private void AskToDelete(Image row, Friend friend)
    {
        if (!Friend.Is(friend.ID))
        {
            // The other one was quicker.
            CloseGaps();
            return;
        }

        DeleteFriendConf question = GUIManager.addWindow<DeleteFriendConf>();
        question.nickname = friend.Nickname;
        question.deleteConfirmEvent.Add(() =>
        {
            friend.Delete();
            row.Color = Color.White.WithAlpha(0.5f);
            row.Alive()?.Object.Find("DeleteFriend")!.Get<Button>()!.Enable(false);
        });
    }

    private void Tool(Image row, string name, float x, Action tap) =>
        Button(name + ".png", at: (x, 5), tap, on: row, name: name).Object.Add<Description>();
}
