namespace Pelmora.Client;

/// <summary>
/// The room editor: its opening and closing, and what it does in each frame. While it is open, taps belong to it and nobody can come
/// into the home.
/// </summary>
public sealed partial class RoomManager
{
    private const string GuestsAreHere = "To edit the room please guide guests";

    private SceneObject? editorStrip;

    /// <summary>The owner is rearranging the room: taps belong to the editor.</summary>
    public bool inEditor { get; private set; }

    /// <summary>Something was changed that is neither saved nor taken back yet.</summary>
    public bool HasUnsavedChanges => inEditor && !isLoadingRoom && FingerprintOf(saveRoom()) != oldMD5HashRoom;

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

            Carry();
        }

        LookForMenus();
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
