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
    private PetRecord[] opened = [];
    private int isWalkingCount;

    /// <summary>Shows a pet's new name on its card.</summary>
    public void successfullyChanged(string petIndex, string nickname) =>
        nicknamesPool.GetValueOrDefault(petIndex).Alive()?.Rewrite(nickname, letters.Size);

    public void setCheckBoxShow(string petIndex, TickBox box) => Pets.Find(petIndex)?.IsShown = box.IsOn;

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

        Pets.Find(petIndex)?.IsWalking = walks;
    }

    protected override void Keep()
    {
        Json inRoom = Changes(static pet => pet.Room);
        Json isShowed = Changes(static pet => pet.IsShown ? "y" : "n");
        Json isWalking = Changes(static pet => pet.IsWalking ? "y" : "n");
        if (inRoom.Count + isShowed.Count + isWalking.Count > 0)
        {
            SocketMultiplayer.Send(
                "savePetsData",
                ("inRoom", inRoom.Write()),
                ("isShowed", isShowed.Write()),
                ("isWalking", isWalking.Write()),
                ("locationID", GameManager.user_id));
            Remember();
        }
    }

    protected override IEnumerator Build()
    {
        foreach (PetRecord pet in Pets.Own)
        {
            if (pet.IsWalking && ++isWalkingCount > MostWalking)
            {
                isWalkingCount = MostWalking;
                pet.IsWalking = false;
            }
        }

        Remember();
        yield return Panel("ZooManagementWindow");
        Cross((777, 575));
        goPanel!.WritePetTitle(T("ZooManager"), (407, 635), 32);
        var shelf = new PageLayout((97, 52), (637, 470)) { Columns = 2, Rows = 2, Step = (317, 226) };
        LayCards(shelf, counter: (341, 6), previous: (38, 262), next: (746, 262));
        HintWhenEmpty(T("NoPets"));
        Cards.Show(Pets.Own.Select(static pet => pet.Index).Reverse());
    }

    protected override void AddCard(string key, Cell cell)
    {
        PetRecord pet = Pets.Find(key)!;
        Image card = Card("ZooManagerPreviewBkg.png", cell, key);
        card.Object.Pet(Look.From(pet.Look), (67, card.Rect.Height - 177), 55);
        Label(T("PlaceInRoom"), (133, 137), (176, 32), words with { Size = 20 }, on: card);
        Label(T("Show"), (186, 55), (119, 48), words with { Size = 20, Align = Alignment.MiddleLeft }, on: card);
        Label(T("TakeWithYou"), (186, 12), (119, 48), words with { Size = 20, Align = Alignment.MiddleLeft }, on: card);
        nicknamesPool[key] = Label(pet.Nickname, (148, 174), (128, 30), letters, on: card, name: "nickname");
        Button("EditNickname.png", (278, 174), () => Rename(key), on: card);

        AddRoomChoice(card, key);
        Tick(pet.IsShown, (141, 59), box => setCheckBoxShow(key, box), on: card, name: "shown");
        checkBoxPool[key] = Tick(pet.IsWalking, (141, 16), box => setCheckBoxWalk(key, box), on: card, name: "walks");
    }

    /// <summary>The number of the pet's room between two arrows.</summary>
    private void AddRoomChoice(Image card, string key)
    {
        Label number = Label("", (201, 102), (41, 30), words with { Size = 20, Align = Alignment.UpperCenter }, on: card, name: "room");
        Image previous = Arrow((164, 100), Pointing.Left, on: card, name: "previousRoom");
        Image next = Arrow((243, 88), Pointing.Right, on: card, name: "nextRoom");
        previous.OnTap(() => Move(-1));
        next.OnTap(() => Move(1));
        previous.Object.LocalScale = next.Object.LocalScale = new Vector2(0.73f);
        ShowRoom();

        void Move(int by)
        {
            Pets.Find(key)?.Room += by;
            ShowRoom();
        }

        void ShowRoom()
        {
            int room = Pets.Find(key)?.Room ?? 0;
            number.Text = Digits(room + 1);
            previous.Object.Get<Button>()!.Enable(room > 0);
            next.Object.Get<Button>()!.Enable(room < Owned.Rooms.Count - 1);
        }
    }

    private void LeaveOneButNot(string petIndex)
    {
        if (Pets.Own.LastOrDefault(pet => pet.IsWalking && pet.Index != petIndex) is { } other)
        {
            other.IsWalking = false;
            checkBoxPool.GetValueOrDefault(other.Index).Alive()?.IsOn = false;
        }
    }

    private void Rename(string petIndex)
    {
        ZooChangeNickname window = GUIManager.addWindow<ZooChangeNickname>();
        window.nickname = Pets.Find(petIndex)?.Nickname;
        window.index = petIndex;
        window.zooNicknameChangedEvent.Add(changed => successfullyChanged(changed.Index, changed.Nickname));
    }

    private void Remember() => opened = [.. Pets.Own.Select(static pet => pet.Copy())];

    /// <summary>The pets for which a setting is another than when the window opened.</summary>
    private Json Changes(Func<PetRecord, Json> setting)
    {
        var changes = Json.Object();
        foreach (PetRecord before in opened)
        {
            if (Pets.Find(before.Index) is { } pet && setting(pet).Text != setting(before).Text)
            {
                changes[pet.Index] = setting(pet);
            }
        }

        return changes;
    }
}
