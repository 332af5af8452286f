namespace Pelmora.Client;

/// <summary>
/// The room editor: its opening and closing, and what comes into the owner's hand. While it is open, taps belong to it and nobody can
/// come into the home.
/// </summary>
public sealed partial class RoomManager
{
    private const string GuestsAreHere = "To edit the room please guide guests";

    private SceneObject? editorStrip;
    private FurniturePicker picker = null!;

    /// <summary>What brings the next thing into the hand.</summary>
    private Routine? loader;

    private string oldMD5HashRoom = "";

    /// <summary>The owner is rearranging the room: taps belong to the editor.</summary>
    public bool inEditor { get; private set; }

    /// <summary>What is in the owner's hand, or on its way there.</summary>
    internal ICarried? Carried { get; private set; }

    /// <summary>Something was changed that is neither saved nor taken back yet.</summary>
    public bool HasUnsavedChanges => inEditor && !isLoadingRoom && FingerprintOf(saveRoom()) != oldMD5HashRoom;

    private bool takedPlacedObject => Carried is not null;

    private bool IsRugUnderPointer => isoEngineFloor is { } floor
        && Coverings.TileAt(floor, PlacingRules.UnderPointer(floor))?.isoName.StartsWith("Rug", StringComparison.Ordinal) == true;

    /// <summary>A tap into the world: no drag of the view, and nothing of the interface under it, now or when it began.</summary>
    private static bool IsTap =>
        Input.Released && !Interface.IsPointerOver && Interface.Selected is null && GameManager.instance.MoveCamera is { isDragged: false };

    /// <summary>Opens or closes the editor. It may refuse, and says why then.</summary>
    public void setEditMode(bool mode)
    {
        // Closing what isn't open is nobody's trouble: changing rooms does it, on visits too.
        if ((mode || inEditor) && Refusal(mode) is { } reason)
        {
            Notices.Show(reason);
            return;
        }

        SocketMultiplayer.Send("inEditModeRoom", ("mode", mode ? "true" : "false"));
        if (!mode)
        {
            LeaveEditor();
            return;
        }

        if (!inEditor)
        {
            oldMD5HashRoom = FingerprintOf(saveRoom());
            inEditor = true;
        }

        ShowStrip();
    }

    /// <summary>Takes a piece from the inventory into the hand.</summary>
    public IEnumerator addPlacedIsoObject(string isoName, string isoTag) => Fetch(new CarriedPiece(isoEngine, isoTag), isoName);

    /// <summary>Takes a wallpaper from the shop into the hand.</summary>
    public IEnumerator addPlacedWallObject(string isoName, string isoTag) =>
        Fetch(isoEnginePreviewWalls is { } preview && isoEngineWalls is { } laid ? new WallBrush(preview, laid) : null, isoName);

    /// <summary>Takes a floor from the shop into the hand, or the eraser.</summary>
    public IEnumerator addPlacedFloorObject(string isoName, string isoTag) =>
        Fetch(isoEnginePreviewFloor is { } preview && isoEngineFloor is { } laid ? new FloorBrush(preview, laid) : null, isoName);

    /// <summary>Takes up a piece that stands in the room. The caller frees its footprint.</summary>
    public void setPlacedIsoObject(string isoID, bool turned)
    {
        if (inEditor && isoEngine.getIsoParameters(isoID) is { } piece)
        {
            PutBack();
            isoEngine.hideAllFurnitureMenu();
            var carried = new CarriedPiece(isoEngine, piece.isoTag);
            carried.TakeUp(piece, turned);
            Carried = carried;
            Sounds.Play("take");
        }
    }

    /// <summary>Puts the carried piece down where it is. Whoever stands in its way steps aside.</summary>
    public void placeIsoObject()
    {
        if (Carried is not CarriedPiece { Piece: { } piece } carried)
        {
            return;
        }

        Sounds.Play("paste");
        if (piece.isoTag == "Bed")
        {
            QuestEvents.Report("pasteBedAction");
        }

        QuestEvents.Report("pasteFurnitureAction");
        string id = IdOf(piece);
        carried.PutDown(id);
        Carried = null;
        picker.HasPutDown(isoEngine.getFurnitureController(id));
        StartRoutine(freePlayersPositions());
    }

    /// <summary>Leaves the editor by any other way than its two buttons: what was arranged is kept, and the player is told so.</summary>
    internal void EndEditing()
    {
        if (HasUnsavedChanges)
        {
            Save();
        }
        else
        {
            setEditMode(false);
        }
    }

    /// <summary>
    /// Somebody has come in. The server lets nobody in while it knows of the editor, so they were there first, and it stays closed.
    /// </summary>
    internal void MakeWay()
    {
        if (inEditor)
        {
            Notices.Show(GuestsAreHere);
            EndEditing();
        }
    }

    /// <summary>Lets go of everything that is carried. Furniture goes back to where it stood, or into the inventory.</summary>
    internal void PutBack()
    {
        loader?.Stop();
        if (Carried?.PutBack() == true)
        {
            StartRoutine(freePlayersPositions());
        }

        Carried = null;
    }

    /// <summary>Leaves the editor and keeps the room with the wallpaper or floor that was paid just now.</summary>
    internal void SaveCoverings(bool isFloor)
    {
        PutBack();
        setEditMode(false);
        if (saveRoom() is { } room)
        {
            oldMD5HashRoom = FingerprintOf(room);
            Store(room, RoomNumber);
            TellSaved();
            if (isFloor)
            {
                Tell("updateRoomFloor", room["Floor"]);
            }
        }
    }

    /// <summary>Without a connection a changed room waits for it, and only as long as the game is open.</summary>
    internal static void TellSaved() => Notices.Show(
        SocketDataCommunication.instance.isConnected || !SocketDataCommunication.IsInDoubt("saveRoom") ? "Interior saved" : "SavedLater");

    /// <summary>Puts a room into the state and sends it. The player is told at once that it is saved.</summary>
    internal static void Store(Json room, string number)
    {
        Owned.Rooms[number] = room;
        SocketDataCommunication.Send("saveRoom", ("roomNumber", number), ("interior", room));
    }

    /// <summary>The server has kept a room as it was, though the player was told that it is saved.</summary>
    internal static void TakeBack(string number, Json room)
    {
        Owned.Rooms[number] = room;
        Notices.Show("RoomRefused");
        ShowAgain(number);
    }

    /// <summary>The state has a room otherwise by now. Whoever is rearranging it goes on, and saves it as it is then.</summary>
    internal static void ShowAgain(string number)
    {
        if (Whereabouts.IsOwnHome && number == RoomNumber && instance is { inEditor: false } home && home.Refusal(opens: false) is null)
        {
            home.ShowSaved();
        }
    }

    /// <summary>Tells the home about a section that is new, unless its owner is somewhere else by now.</summary>
    internal static void Tell(string command, Json section)
    {
        if (Whereabouts.IsOwnHome)
        {
            SocketMultiplayer.Send(command, ("roomNumber", RoomNumber), ("interior", section));
        }
    }

    protected override void Update()
    {
        if (!inEditor)
        {
            return;
        }

        if (!editorStrip.Exists())
        {
            // The display was built anew for another size or language.
            ShowStrip();
        }

        bool wasCarrying = takedPlacedObject;
        if (Interface.Selected is null)
        {
            if (Carried is CoveringBrush brush && brush.Step(IsTap) is { } stretch)
            {
                Finish(brush.Laid, stretch);
            }
            else if (Carried is CarriedPiece piece && piece.Step(IsTap && !picker.HasJustPressed))
            {
                placeIsoObject();
            }
        }

        if (picker.Step(IsTap, takedPlacedObject) && !wasCarrying && IsRugUnderPointer)
        {
            // It looks like a piece that one could take up.
            PlacingHint.Show("RugIsFloor");
        }
    }

    private static string FingerprintOf(Json? room) => room is null ? "" : GameManager.Md5Sum(room.Write());

    /// <summary>The key of the text that says what stands in the way of opening the editor, or of closing it; or null.</summary>
    private string? Refusal(bool opens)
    {
        if (isLoadingRoom)
        {
            return "Room is loading";
        }

        return opens && Presence.HasOthers ? GuestsAreHere
            : ActionsManager.instance?.EndAll() == false ? "Please complete the action"
            : null;
    }

    private IEnumerator Fetch(ICarried? thing, string isoName)
    {
        if (isLoadingRoom)
        {
            Notices.Show("Room is loading");
        }

        if (isLoadingRoom || !inEditor || thing is null)
        {
            yield break;
        }

        PutBack();
        isoEngine.hideAllFurnitureMenu();
        Carried = thing;
        loader = StartRoutine(Load());
        yield return loader;

        IEnumerator Load()
        {
            yield return thing.Load(isoName);
            Carried = thing.IsReady ? thing : null;
        }
    }

    /// <summary>Both ends of a stretch are set.</summary>
    private void Finish(IsoEngine laid, Stretch stretch)
    {
        if (stretch.Name == Stretch.Eraser)
        {
            // Costs nothing, and counts with the next save only.
            Coverings.TearOff(laid, stretch);
            PutBack();
            return;
        }

        QuestEvents.Report("newFloorOrWallAction");
        if (!CoveringOrder.Ask(this, laid, stretch))
        {
            PutBack();
        }
    }

    /// <summary>Its place, as an id that nothing else has: a lamp may have come down to the floor since it was put on a table.</summary>
    private string IdOf(IsoParameters piece)
    {
        int z = piece.isoPointZ;
        string id;
        do
        {
            id = RoomEntry.IdOf(piece.isoPointX, piece.isoPointY, z++);
        }
        while (isoEngine.getIsoObject(id).Exists() || pendingPieces.Exists(late => late.ID == id));
        return id;
    }

    /// <summary>Keeps the room as it is now and leaves the editor.</summary>
    private void Save()
    {
        PutBack();
        if (saveRoom() is not { } room)
        {
            return;
        }

        string fingerprint = FingerprintOf(room);
        bool isChanged = fingerprint != oldMD5HashRoom;
        setEditMode(false);
        if (isChanged)
        {
            // Should the editor have stayed open, it goes on from here.
            oldMD5HashRoom = fingerprint;
            Store(room, RoomNumber);
            Tell("updateRoomFurniture", room["Furniture"]);
        }

        TellSaved();
    }

    /// <summary>Brings the room back to how it was saved last and leaves the editor.</summary>
    private void Cancel()
    {
        PutBack();
        setEditMode(false);
        if (saveRoom() is { } room && FingerprintOf(room) != oldMD5HashRoom)
        {
            ShowSaved();
        }
    }

    private void ShowSaved()
    {
        built = saveRoom();
        StartRoutine(Renew(Owned.Rooms.Find(RoomNumber) ?? RoomEntry.EmptyRoom()));
    }

    private void ShowStrip()
    {
        editorStrip.Alive()?.Destroy();
        editorStrip = EditorStrip.Build(Save, Cancel);
    }

    private void LeaveEditor()
    {
        inEditor = false;
        PutBack();
        editorStrip.Alive()?.Destroy();
        editorStrip = null;
        isoEngine.hideAllFurnitureMenu();
        PlacingHint.Hide();
    }

    /// <summary>The player goes away, and everything still stands.</summary>
    private void LeaveHome()
    {
        if (inEditor)
        {
            EndEditing();
        }
    }

    /// <summary>The home is gone, perhaps with the editor still open, if somebody had to finish first.</summary>
    private void CloseWithHome()
    {
        if (inEditor && SocketMultiplayer.IsThere && SocketMultiplayer.instance is { platform.Length: > 0, queryvars: not null })
        {
            SocketMultiplayer.Send("inEditModeRoom", ("mode", "false"));
        }

        inEditor = false;
        editorStrip.Alive()?.Destroy();
    }
}
