namespace Pelmora.Client;

/// <summary>
/// The rooms of the open home in the upper right corner, four on a shelf. A tap on a room goes there; behind the last room of the
/// own home one more can be bought. It outlives the display, so that a change of rooms goes on while that is built anew.
/// </summary>
internal sealed class RoomsStrip(GUIManager manager)
{
    private const int OnShelf = 4;
    private const float ShelfWidth = 181;

    private readonly Dictionary<int, Image> roomsIconsPool = [];
    private readonly List<Routine> moving = [];
    private SceneObject? roomsIcon;
    private SceneObject roomsIconContainerList = null!;
    private Label pagesRoomText = null!;
    private bool own;
    private int pagesRoom;
    private int currentPageRoom;

    private Json? Interiors => own ? Owned.Rooms : Presence.Find("interior");

    public void createRoomsIcon() => Build(ownHome: true);

    public void createAnotherRoomsIcon() => Build(ownHome: false);

    public void flipRoomIcons(string direction)
    {
        currentPageRoom += direction == "Right" ? 1 : -1;
        currentPageRoom = currentPageRoom > pagesRoom ? 1 : currentPageRoom < 1 ? pagesRoom : currentPageRoom;
        ShowPage();
    }

    /// <summary>The host has furnished a room anew. Whoever is in it sees it change, with everybody where they are.</summary>
    public void Renew(string room)
    {
        moving.Add(manager.StartRoutine(BuildAnew()));

        IEnumerator BuildAnew()
        {
            yield return Wait.Until(static () => !GameManager.sceneIsLoading && RoomManager.instance is not { isLoadingRoom: true });
            if (RoomManager.instance is { } rooms && RoomManager.RoomNumber == room && Interiors?.Find(room) is { } interior)
            {
                yield return rooms.Renew(interior);
            }
        }
    }

    /// <summary>Ends a change of rooms that is under way.</summary>
    public void Stop()
    {
        foreach (Routine routine in moving)
        {
            routine.Stop();
        }

        moving.Clear();
    }

    private static float Height(string sprite) => Shared.Art(sprite)?.Size.Y ?? 0;

    /// <summary>Builds the strip anew, showing its first page.</summary>
    private void Build(bool ownHome)
    {
        own = ownHome;
        int rooms = Interiors?.Count ?? 0;
        float shelf = Height("OneFloor.png");
        float arrow = Height("Arrow.png");
        pagesRoom = (rooms / OnShelf) + 1;
        currentPageRoom = 1;
        roomsIconsPool.Clear();

        roomsIcon.Alive()?.Destroy();
        roomsIcon = manager.gui.Clip("roomsIcon", (20, -98), (ShelfWidth, shelf + arrow + 2), Corner.TopRight);
        roomsIcon.LocalScale = new Vector2(1.2f, 1.2f);
        roomsIconContainerList = roomsIcon.Holder("roomsIconContainerList");
        for (int page = 0; page < pagesRoom; page++)
        {
            SceneObject container = roomsIconContainerList.Holder("roomsIconContainer", (35 + (ShelfWidth * page), shelf + arrow + 2));
            Image floor = container.Picture(Shared.Art("OneFloor.png"), (0, -shelf), name: "OneFloor");
            Fill(floor.Object, page * OnShelf, Math.Min(rooms, (page + 1) * OnShelf));
        }

        Arrow((117, 0), mirrored: false, "Right");
        Arrow((63, 0), mirrored: true, "Left");
        var letters = new Lettering(17) { Shadow = Ink.Shadow, ShadowAt = (1, -1) };
        pagesRoomText = Backing.Lay(roomsIcon.Text("", (55.6f, 1), (68.5f, 28), letters, name: "PagesRoomText"), "WoodTag.png");
        ShowPage();
        manager.gui.Find("SettingsPanel")?.SetLast();
    }

    private void ShowPage()
    {
        roomsIconContainerList.Rect!.AnchoredPosition = new Vector2(-ShelfWidth * (currentPageRoom - 1), 0);
        pagesRoomText.Text = $"{currentPageRoom}/{pagesRoom}";
    }

    private void Fill(SceneObject floor, int first, int end)
    {
        float pitch = (Shared.Art("GreenSquareRoom.png")?.Size.X ?? 0) + 2;
        for (int room = first; room < end; room++)
        {
            int number = room;
            bool shown = room == (RoomManager.instance is null ? 0 : RoomManager.currentRoom);
            Image icon = floor.Picture(Shared.Art(shown ? "CurrentRoom.png" : "GreenSquareRoom.png"),
                (21 + ((room - first) * pitch), 18), name: "Room");
            roomsIconsPool[room] = icon;
            icon.OnTap(() => Enter(number));
            icon.Object.Add<Description>();
        }

        int free = end - first;
        if (own && free < OnShelf)
        {
            Image add = floor.Picture(Shared.Art("AddRoom.png"), (21 + (free * pitch), 20), name: "AddRoom");
            add.OnTap(Buy);
            add.Object.Add<Description>();
        }
    }

    private void Arrow(Pair at, bool mirrored, string direction)
    {
        Image arrow = roomsIcon!.Picture(Shared.Art("Arrow.png"), at, name: "Arrow");
        arrow.Object.LocalScale = new Vector2(mirrored ? -1 : 1, 1);
        arrow.OnTap(() => flipRoomIcons(direction));
        arrow.Object.ActiveSelf = pagesRoom > 1;
    }

    private void Enter(int room)
    {
        if (room == RoomManager.currentRoom || RoomManager.instance is not { isLoadingRoom: false } rooms
            || Interiors?.Find($"{room}") is not { } interior)
        {
            return;
        }

        rooms.EndEditing();
        if (rooms.inEditor)
        {
            // Somebody has to finish first, and has been told so.
            return;
        }

        Stop();
        foreach ((int number, Image icon) in roomsIconsPool)
        {
            icon.Sprite = Shared.Art(number == room ? "CurrentRoom.png" : "GreenSquareRoom.png");
        }

        LocationDataManager.instance?.deletePetsAndUsers();
        rooms.clearRoom();
        RoomManager.currentRoom = room;
        rooms.TellWhere();
        moving.Add(manager.StartRoutine(rooms.loadRoom(interior)));
        if (LocationDataManager.instance is { } people)
        {
            moving.Add(manager.StartRoutine(people.initPetsAndUsers()));
        }

        moving.Add(manager.StartRoutine(rooms.freePlayersPositions()));
    }

    private void Buy()
    {
        Json offer = State["Rooms"];
        Buying buying = Buying.Ask("Rooms", Price.Of(offer));

        // It has no size until it lies on the panel.
        SceneObject preview = buying.container.Picture(Shared.Art("BuyRoom.png"), name: "BuyRoom").Object;
        preview.LocalScale = Vector2.Zero;
        preview.Text(
            $"+{offer["Luxury"].Text} {Shared.Text("luxury")}",
            (0, 61),
            (250, 28),
            new Lettering(19, new Color(0.5411765f, 0.1529412f, 0.7019608f)),
            name: "luxuryTextGO");
        preview.Text(Shared.Text("OneMoreRoom"), (8, 84), (234, 30), new Lettering(21, Ink.Cocoa) { Fits = true }, name: "offer");
        buying.Show(buying.setPreview(preview));
    }
}
