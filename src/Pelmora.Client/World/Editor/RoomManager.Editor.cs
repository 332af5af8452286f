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

    private CoveringBrush? brush;

    /// <summary>The owner is rearranging the room: taps belong to the editor.</summary>
    public bool inEditor { get; private set; }

    /// <summary>The piece of furniture in the owner's hand, or on its way there.</summary>
    internal CarriedPiece? Carried { get; private set; }

    /// <summary>Something was changed that is neither saved nor taken back yet.</summary>
    public bool HasUnsavedChanges => inEditor && !isLoadingRoom && FingerprintOf(saveRoom()) != oldMD5HashRoom;

    private bool takedPlacedObject => Carried is not null || brush is not null;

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

    /// <summary>Fetches a piece from the inventory into the hand.</summary>
    public IEnumerator addPlacedIsoObject(string isoName, string isoTag)
    {
        if (MayTakeUp())
        {
            Carried = new CarriedPiece(isoEngine);
            loader = StartRoutine(Fetch(Carried, isoName, isoTag));
            yield return loader;
        }
    }

    /// <summary>Takes up a piece that stands in the room. The caller frees its footprint.</summary>
    public void setPlacedIsoObject(string isoID, bool turned = false)
    {
        if (inEditor && isoEngine.getIsoParameters(isoID) is { } piece)
        {
            PutBack();
            isoEngine.hideAllFurnitureMenu();
            Carried = new CarriedPiece(isoEngine);
            Carried.TakeUp(piece, turned);
            Sounds.Play("take");
        }
    }

    /// <summary>Puts the carried piece down where it is. Whoever stands in its way steps aside.</summary>
    public void placeIsoObject()
    {
        if (Carried is not { Piece: { } piece } carried)
        {
            return;
        }

        Sounds.Play("paste");
        if (piece.isoTag == "Bed")
        {
            QuestEvents.Report("pasteBedAction");
        }

        QuestEvents.Report("pasteFurnitureAction");
        carried.PutDown(IdOf(piece));
        Carried = null;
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

        if (Interface.Selected is null)
        {
            if (brush?.Step(IsTap) is { } stretch)
            {
                Finish(stretch);
            }

            if (Carried?.Step(IsTap) == true)
            {
                placeIsoObject();
            }
        }

        picker.Step(IsTap, takedPlacedObject);
    }

    /// <summary>Gets everybody off the furniture. Somebody may have to finish first.</summary>
    private static bool EndActions()
    {
        if (ActionsManager.instance is not { } actions)
        {
            return true;
        }

        bool isBusy = false;
        foreach (string user in actions.associatedFurnitureIDPool.Values.SelectMany(static users => users).ToArray())
        {
            actions.cancelAction(user);
            isBusy = isBusy || actions.inAction(user);
        }

        foreach (string walker in actions.actionsPosPool.Keys.ToArray())
        {
            actions.cancelAction(walker);
        }

        return !isBusy;
    }

    /// <summary>The key of the text that says what stands in the way of opening the editor, or of closing it; or null.</summary>
    private string? Refusal(bool opens)
    {
        if (isLoadingRoom)
        {
            return "Room is loading";
        }

        return opens && Presence.HasOthers ? GuestsAreHere : EndActions() ? null : "Please complete the action";
    }

    /// <summary>Has the hand been made free for something new?</summary>
    private bool MayTakeUp()
    {
        if (isLoadingRoom)
        {
            Notices.Show("Room is loading");
        }

        if (isLoadingRoom || !inEditor)
        {
            return false;
        }

        PutBack();
        isoEngine.hideAllFurnitureMenu();
        return true;
    }

    private IEnumerator Fetch(CarriedPiece piece, string isoName, string isoTag)
    {
        yield return piece.Load(isoName, isoTag);
        if (piece.Piece is null)
        {
            Carried = null;
        }
    }

    /// <summary>Lets go of everything that is carried. Furniture goes back to where it stood, or into the inventory.</summary>
    private void PutBack()
    {
        loader?.Stop();
        brush?.Clear();
        brush = null;
        if (Carried?.PutBack() == true)
        {
            StartRoutine(freePlayersPositions());
        }

        Carried = null;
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
