namespace Pelmora.Client;

/// <summary>What the owner does with a piece while the room is being arranged.</summary>
public sealed partial class FurnitureController
{
    /// <summary>Shows whose menu is open: its own colours, but lighter.</summary>
    private static readonly ColorShift chosen = ColorShift.Neutral with { Brightness = 0.1f };

    private FurnitureMenu? menu;

    /// <summary>The place that is being arranged, unless the press has moved the view.</summary>
    private static IsoEngine? EditedPlace =>
        GameManager.IsThere && GameManager.instance.MoveCamera is { isDragged: false } ? GameManager.instance.isoEngine.Alive() : null;

    /// <summary>Shows or hides the buttons to move, turn and delete the piece.</summary>
    public void showFurnitureMenu(bool show)
    {
        if (show && !menu.Exists() && spriteRendererDict.GetValueOrDefault(mainPart) is SpriteRenderer { Sprite: { } sprite } picture)
        {
            // Chairs stand side by side, but above a door or a picture the room may end.
            bool isAbove = IsoEngine.isSettable(isoTag)
                || (FurnitureMenu.IsWiderThan(sprite) && !PlacingRules.IsHanging(isoTag) && isoTag != "Door");
            menu = FurnitureMenu.Create(picture, isAbove);
            menu.moveEvent.Add(moveHandler);
            menu.rotateEvent.Add(rotateHandler);
            menu.deleteEvent.Add(deleteHandler);
        }

        if (menu.Exists() && menu.Object.ActiveSelf != show)
        {
            menu.Show(show);
            foreach (SpriteRenderer part in spriteRendererDict.Values.OfType<SpriteRenderer>())
            {
                part.Shift = show ? chosen : ColorShift.Neutral;
            }
        }
    }

    /// <summary>Shows at once how the piece looks in the owner's hand, and there again without a tint.</summary>
    public void ShowInHand(Color? tint)
    {
        sr.Color = tint ?? Color.White;
        render();
        foreach (SpriteRenderer part in spriteRendererDict.Values.OfType<SpriteRenderer>())
        {
            Glimpse.Of(part, isInHand: tint is not null);
        }
    }

    /// <summary>Is a part of the piece itself drawn at this place of the world, and not only the air around it?</summary>
    public bool IsSeenAt(Vector2 place) => spriteRendererDict.Values.Any(part =>
        part is SpriteRenderer { IsActive: true, Sprite: { } sprite } && sprite.IsSolidAt(part.Object.FromWorld(place)));

    /// <summary>Takes the piece up: from now on it follows the pointer.</summary>
    public void moveHandler()
    {
        if (EditedPlace is { } engine && RoomManager.instance is { } room)
        {
            TakeUp(engine, room, turned: false);
        }
    }

    /// <summary>Turns the piece to its other side and takes it up. What hangs on a wall turns on its way to the other one.</summary>
    public void rotateHandler()
    {
        if (EditedPlace is { } engine && RoomManager.instance is { } room)
        {
            TakeUp(engine, room, turned: !PlacingRules.IsHanging(isoTag));
            QuestEvents.Report("rotateFurnAction");
        }
    }

    /// <summary>Takes the piece out of the room, back into the inventory.</summary>
    public void deleteHandler()
    {
        if (EditedPlace is { } engine)
        {
            CancelActions();
            Reset();
            engine.destroyFurnitureIso(isoID);
            RoomManager.instance?.MarkFootprints();
        }
    }

    private void TakeUp(IsoEngine engine, RoomManager room, bool turned)
    {
        CancelActions();
        if (turned)
        {
            engine.rotateIso(isoID);
        }

        room.setPlacedIsoObject(isoID, turned);
        room.MarkFootprints();
        Reset();
    }

    private void CancelActions()
    {
        if (ActionsManager.instance is { } actions && actions.associatedFurnitureIDPool.TryGetValue(isoID, out List<string>? users))
        {
            foreach (string user in users.ToArray())
            {
                actions.cancelAction(user);
            }
        }
    }

    /// <summary>Nobody sleeps in it, nothing cooks on it, and it is closed.</summary>
    private void Reset()
    {
        showPlayerInBed(false, "", "", "", null, "", 0);
        if (FurnitureKind.Of(isoTag).Shows is { IsAlways: false } effect)
        {
            ShowPart(effect.Name, false);
        }

        automateCloseDoor?.Stop();
        ShowInUse(false);
    }
}
