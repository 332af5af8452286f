namespace Pelmora.Client;

/// <summary>
/// Pets window: in which room each of the player's pets lives, whether it is seen there, and who comes along to town. What was changed
/// is sent when the window closes.
/// </summary>
public sealed class ZooManagement : PetWindow
{
    private const int MostWalking = 3;

    private static readonly Lettering words =
        new(22, new Color(0.8588235f, 0.972549f, 1)) { Shadow = Ink.Shadow, Spacing = 0.6f, Fits = true };
    private static readonly Lettering letters =
        new(21) { Font = Lettering.Mono, Bold = true, Align = Alignment.MiddleLeft, Shadow = Ink.Shadow, Fits = true };

    private readonly Dictionary<string, TickBox> checkBoxPool = [];
    private readonly Dictionary<string, Label> nicknamesPool = [];
    private Json opened = new();
    private int isWalkingCount;

    /// <summary>Shows a pet's new name on its card.</summary>
    public void successfullyChanged(string petIndex, string nickname) =>
        nicknamesPool.GetValueOrDefault(petIndex).Alive()?.Rewrite(nickname, letters.Size);

    public void setCheckBoxShow(string petIndex, TickBox box) => Pets[petIndex]["isShowed"] = box.IsOn ? "y" : "n";

    /// <summary>Takes a pet along or leaves it at home. Three come along; for a fourth, the newest of the others stays.</summary>
    public void setCheckBoxWalk(string petIndex, TickBox box)
    {
        bool walks = box.IsOn;
        isWalkingCount += walks ? 1 : -1;
        if (isWalkingCount > MostWalking)
        {
            isWalkingCount = MostWalking;
            LeaveOneButNot(petIndex);
        }

        Pets[petIndex]["isWalking"] = walks ? "y" : "n";
    }

    protected override void Keep()
    {
        Json inRoom = Changes(static pet => pet.IntOf("inRoom"));
        Json isShowed = Changes(static pet => pet.TextOf("isShowed"));
        Json isWalking = Changes(static pet => pet.TextOf("isWalking"));
        if (inRoom.Count + isShowed.Count + isWalking.Count > 0)
        {
            SocketMultiplayer.Send(
                "savePetsData",
                ("inRoom", inRoom.Write()),
                ("isShowed", isShowed.Write()),
                ("isWalking", isWalking.Write()),
                ("locationID", GameManager.user_id));
            opened = Pets.Clone();
        }
    }

    protected override IEnumerator Build()
    {
        foreach (Json pet in Pets)
        {
            if (pet.TextOf("isWalking") == "y" && ++isWalkingCount > MostWalking)
            {
                isWalkingCount = MostWalking;
                pet["isWalking"] = "n";
            }
        }

        opened = Pets.Clone();
        yield return Panel("ZooManagementWindow");
        Cross((777, 575));
        goPanel!.WritePetTitle(T("ZooManager"), (407, 635), 32);
        var shelf = new PageLayout((97, 52), (637, 470)) { Columns = 2, Rows = 2, Step = (317, 226) };
        LayCards(shelf, counter: (341, 6), previous: (76, 262), next: (746, 309));
        HintWhenEmpty(T("NoPets"));
        Cards.Show(Pets.Names.Reverse());
    }

    protected override void AddCard(string key, Cell cell)
    {
        Json pet = Pets[key];
        Image card = Card("ZooManagerPreviewBkg.png", cell, key);
        card.Object.Pet(Look.From(pet.Find("look")), (67, card.Rect.Height - 177), 55);
        Label(T("PlaceInRoom"), (133, 137), (176, 32), words with { Size = 20 }, on: card);
        Label(T("Show"), (186, 55), (119, 48), words with { Size = 20, Align = Alignment.MiddleLeft }, on: card);
        Label(T("TakeWithYou"), (186, 12), (119, 48), words with { Size = 20, Align = Alignment.MiddleLeft }, on: card);
        nicknamesPool[key] = Label(pet.TextOf("nickname"), (148, 174), (128, 30), letters, on: card, name: "nickname");
        Button("EditNickname.png", (278, 174), () => Rename(key), on: card);

        AddRoomChoice(card, key);
        Tick(pet.TextOf("isShowed") == "y", (141, 59), box => setCheckBoxShow(key, box), on: card, name: "shown");
        checkBoxPool[key] = Tick(pet.TextOf("isWalking") == "y", (141, 16), box => setCheckBoxWalk(key, box), on: card, name: "walks");
    }

    /// <summary>The number of the pet's room between two arrows.</summary>
    private void AddRoomChoice(Image card, string key)
    {
        int rooms = State.Find("interiorUnity")?.Count ?? 0;
        Label number = Label("", (201, 102), (41, 30), words with { Size = 20, Align = Alignment.UpperCenter }, on: card, name: "room");
        Image previous = Arrow((202, 100), Pointing.Left, on: card, name: "previousRoom");
        Image next = Arrow((243, 135), Pointing.Right, on: card, name: "nextRoom");
        previous.OnTap(() => Move(-1));
        next.OnTap(() => Move(1));
        previous.Object.LocalScale = next.Object.LocalScale = new Vector2(0.73f);
        ShowRoom();

        void Move(int by)
        {
            Pets[key]["inRoom"] = Digits(Pets[key].IntOf("inRoom") + by);
            ShowRoom();
        }

        void ShowRoom()
        {
            int room = Pets[key].IntOf("inRoom");
            number.Text = Digits(room + 1);
            previous.Object.Get<Button>()!.Enable(room > 0);
            next.Object.Get<Button>()!.Enable(room < rooms - 1);
        }
    }

    private void LeaveOneButNot(string petIndex)
    {
        for (int i = Pets.Count - 1; i >= 0; i--)
        {
            string other = Pets.NameAt(i);
            if (other != petIndex && Pets[other].TextOf("isWalking") == "y")
            {
                Pets[other]["isWalking"] = "n";
                if (checkBoxPool.GetValueOrDefault(other).Alive() is { } box)
                {
                    box.IsOn = false;
                }

                return;
            }
        }
    }

    private void Rename(string petIndex)
    {
        ZooChangeNickname window = GUIManager.addWindow<ZooChangeNickname>();
        window.nickname = Pets[petIndex].TextOf("nickname");
        window.index = petIndex;
        window.zooNicknameChangedEvent.Add(changed => successfullyChanged(changed.Index, changed.Nickname));
    }

    /// <summary>The pets for which a setting is another than when the window opened.</summary>
    private Json Changes(Func<Json, Json> value)
    {
        var changes = Json.Object();
        foreach (string key in opened.Names)
        {
            Json now = value(Pets[key]);
            if (now.Text != value(opened[key]).Text)
            {
                changes[key] = now;
            }
        }

        return changes;
    }
}
