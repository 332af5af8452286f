namespace Pelmora.Client;

/// <summary>The piece of furniture in the owner's hand, and the menus of those that stand.</summary>
public sealed partial class RoomManager
{
    private const float SecondsBetweenHovers = 0.15f;
    private const double SecondsOfDoubleClick = 0.5;

    /// <summary>Something is carried, or on its way into the hand.</summary>
    private bool takedPlacedObject;

    private Routine? loader;

    /// <summary>Where the carried piece stood before; null for one from the inventory.</summary>
    private RoomEntry? origin;

    /// <summary>What stands on the carried piece.</summary>
    private TableLoad? load;

    private FurnitureController? furnitureMenuScript;
    private FurnitureButton? buttonUnderPointer;

    /// <summary>
    /// From the cell under the pointer to the one where the piece's foot is seen. A piece that was taken up stays where it is until the
    /// pointer moves; a new one, and a small thing, is held in its middle.
    /// </summary>
    internal GridPoint Hold { get; private set; }

    /// <summary>Where the pointer was when the piece came into the hand, for as long as it rests there.</summary>
    private Vector2? restingPointer;

    /// <summary>Where the piece is shown meanwhile; null for the middle of the view.</summary>
    private GridPoint? restingCell;

    private float mouseOverInterval;
    private double lastTapAt = double.NegativeInfinity;

    /// <summary>Fetches a piece from the inventory into the hand.</summary>
    public IEnumerator addPlacedIsoObject(string isoName, string isoTag)
    {
        if (MayTakeUp())
        {
            loader = StartRoutine(Fetch(isoName, isoTag));
            yield return loader;
        }
    }

    /// <summary>Takes up a piece that stands in the room. The caller frees its footprint.</summary>
    public void setPlacedIsoObject(string isoID, bool turned = false)
    {
        if (isoEngine.getIsoParameters(isoID) is not { } piece || !inEditor)
        {
            return;
        }

        PutBack();
        takedPlacedObject = true;
        origin = RoomEntry.Of(piece) with { Side = turned ? -piece.orientation : piece.orientation };
        GridPoint pointer = PlacingRules.UnderPointer(isoEngine);
        (int width, int length) = PlacingRules.SizeOf(isoEngine, piece);

        // It turns about its middle.
        int aside = turned ? (length - width) / 2 : 0;
        var seen = new GridPoint(piece.isoPointX + aside - piece.isoPointZ, piece.isoPointY - aside - piece.isoPointZ);
        Hold = new GridPoint(seen.X - pointer.X, seen.Y - pointer.Y);
        restingPointer = null;
        if (IsoEngine.isSettable(piece.isoTag))
        {
            // Its menu is above it, and it goes to what one points at.
            Hold = MiddleOf(piece);
            restingPointer = Input.Pointer;
            restingCell = new GridPoint(seen.X - Hold.X, seen.Y - Hold.Y);
        }

        load = new TableLoad(isoEngine);
        load.TakeUp(piece, turned);
        Sounds.Play("take");
        isoEngine.hideAllFurnitureMenu();
        isoEngine.setIsoID(isoID, IsoEngine.placedIsoObject);
    }

    /// <summary>Puts the carried piece down where it is.</summary>
    public void placeIsoObject()
    {
        if (isoEngine.getIsoParameters(IsoEngine.placedIsoObject) is not { } piece)
        {
            return;
        }

        Sounds.Play("paste");
        if (piece.isoTag == "Bed")
        {
            QuestEvents.Report("pasteBedAction");
        }

        QuestEvents.Report("pasteFurnitureAction");
        Settle(IdOf(piece));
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
        takedPlacedObject = true;
        isoEngine.hideAllFurnitureMenu();
        return true;
    }

    private IEnumerator Fetch(string isoName, string isoTag)
    {
        yield return isoEngine.addFurnitureIso(isoName, isoTag, IsoEngine.placedIsoObject, 1, true);
        takedPlacedObject = false;
        if (isoEngine.getIsoParameters(IsoEngine.placedIsoObject) is { } piece)
        {
            takedPlacedObject = true;
            Hold = MiddleOf(piece);
            restingPointer = Input.Pointer;
            restingCell = null;
            Follow();
        }
    }

    private GridPoint MiddleOf(IsoParameters piece)
    {
        (int width, int length) = PlacingRules.SizeOf(isoEngine, piece);
        return new GridPoint(-width / 2, -length / 2);
    }

    /// <summary>Lets go of everything that is carried. Furniture goes back to where it stood, or into the inventory.</summary>
    private void PutBack()
    {
        EndCarrying();
        if (isoEngine.getIsoParameters(IsoEngine.placedIsoObject) is null)
        {
            return;
        }

        if (origin is not { } from)
        {
            isoEngine.destroyIso(IsoEngine.placedIsoObject);
            return;
        }

        isoEngine.rotateIso(IsoEngine.placedIsoObject, from.Side);
        isoEngine.setPositionPoint(IsoEngine.placedIsoObject, from.X, from.Y, 0);
        load?.PutBack();
        Settle(from.ID);
    }

    private void EndCarrying()
    {
        loader?.Stop();
        brush?.Clear();
        brush = null;
        takedPlacedObject = false;
    }

    /// <summary>The carried piece becomes one of the room's. Whoever stands in its way steps aside.</summary>
    private void Settle(string isoID)
    {
        takedPlacedObject = false;
        origin = null;
        Tint(isFree: true);
        load?.SetDown();
        isoEngine.setAreaFurnitureIso(IsoEngine.placedIsoObject);
        isoEngine.setIsoID(IsoEngine.placedIsoObject, isoID);
        isoEngine.recalculate();
        StartRoutine(freePlayersPositions());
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

    private void Carry()
    {
        if (isoEngine.getIsoParameters(IsoEngine.placedIsoObject) is null)
        {
            return;
        }

        string? refusal = Follow();
        if (!IsTap)
        {
            return;
        }

        if (refusal is null)
        {
            PlacingHint.Hide();
            placeIsoObject();
        }
        else
        {
            PlacingHint.Show(refusal);
        }
    }

    /// <summary>Brings the carried piece to the pointer. Gives the key of what speaks against that place, or null.</summary>
    private string? Follow()
    {
        if (isoEngine.getIsoParameters(IsoEngine.placedIsoObject) is not { } piece)
        {
            return null;
        }

        GridPoint aim = Aim();
        TurnToWall(piece, aim);
        GridPoint at = PlacingRules.For(isoEngine, piece, new GridPoint(aim.X + Hold.X, aim.Y + Hold.Y));
        int z = PlacingRules.Raised(isoEngine, piece, at);
        if ((piece.isoPointX, piece.isoPointY, piece.isoPointZ) != (at.X, at.Y, z))
        {
            isoEngine.setPositionPoint(IsoEngine.placedIsoObject, at.X, at.Y, z);
            load?.Follow(at);
            isoEngine.render();
        }

        string? refusal = PlacingRules.Refusal(isoEngine, piece, at);
        Tint(refusal is null);
        return refusal;
    }

    /// <summary>What belongs into a wall turns to the one that is meant.</summary>
    private void TurnToWall(IsoParameters piece, GridPoint aim)
    {
        if (PlacingRules.IsHanging(piece.isoTag) && PlacingRules.WallAbove(aim) != piece.orientation)
        {
            isoEngine.rotateIso(piece.isoID);
            Hold = new GridPoint(Hold.Y, Hold.X);
        }
        else if (piece.isoTag == "Door")
        {
            (int width, int length) = PlacingRules.SizeOf(isoEngine, piece);
            var middle = new GridPoint(aim.X + Hold.X + (width / 2), aim.Y + Hold.Y + (length / 2));

            // Free in the room, a new door only looks towards its wall; who has turned one means it.
            int side = PlacingRules.FrontWallAt(middle) ?? (origin is null ? PlacingRules.NearerFrontWall(middle) : piece.orientation);
            if (side != piece.orientation)
            {
                isoEngine.rotateIso(piece.isoID);
                Hold = new GridPoint(Hold.X + (width / 2) - (length / 2), Hold.Y + (length / 2) - (width / 2));
            }
        }
    }

    /// <summary>
    /// The cell over which the piece is held. The pointer comes from the inventory's tile, which may lie over the yard or the display, or
    /// from a menu above the piece: until it moves, the piece is shown in the middle of the view, or stays where it is.
    /// </summary>
    private GridPoint Aim()
    {
        if (restingPointer != Input.Pointer)
        {
            restingPointer = null;
            return PlacingRules.UnderPointer(isoEngine);
        }

        if (restingCell is { } cell)
        {
            return cell;
        }

        Vector3 middle = isoEngine.unitsWorldScreenToPoint(GameManager.instance.mainCamera.Object.Position);
        return new GridPoint((int)middle.X, (int)middle.Y);
    }

    private void Tint(bool isFree)
    {
        Color tint = isFree ? Color.White : PlacingRules.Refused;
        isoEngine.getFurnitureController(IsoEngine.placedIsoObject)?.Tint(tint);
        load?.Tint(tint);
    }

    private void LookForMenus()
    {
        bool isSecondClick = Frame.Time - lastTapAt < SecondsOfDoubleClick;
        lastTapAt = IsTap ? Frame.Time : lastTapAt;
        if (takedPlacedObject)
        {
            return;
        }

        if (IsTap)
        {
            foreach (Collider hit in Picking.At(GameManager.instance.mainCamera.ToWorld(Input.Pointer)))
            {
                if (hit.Object.Get<FurnitureButton>() is { } button)
                {
                    if (hit.Object.GetInParents<FurnitureMenu>() is { IsSeen: true } menu
                        && (button is not DeleteFurniture || (menu.IsAimedAt && !isSecondClick)))
                    {
                        button.invoke();
                    }

                    return;
                }
            }
        }

        mouseOverInterval += Input.Held ? 0 : (float)Frame.Delta;
        if (mouseOverInterval >= SecondsBetweenHovers)
        {
            mouseOverInterval = 0;
            Hover();
        }
    }

    /// <summary>Shows the menu of the piece on which the pointer rests, and of no other.</summary>
    private void Hover()
    {
        FurnitureController? under = null;
        FurnitureButton? button = null;
        if (!Interface.IsPointerOver && !Interface.IsPointerLeftBehind)
        {
            Vector2 place = GameManager.instance.mainCamera.ToWorld(Input.Pointer);
            foreach (Collider hit in Picking.At(place))
            {
                button = hit.Object.Get<FurnitureButton>();
                if (button is not null)
                {
                    break;
                }

                // A piece that is really seen there goes before one that only has air there.
                if (hit.Object.Tag == "Furniture" && hit.Object.GetInParents<FurnitureController>() is { } piece)
                {
                    bool isSeen = piece.IsSeenAt(place);
                    under = isSeen ? piece : under ?? piece;
                    if (isSeen)
                    {
                        break;
                    }
                }
            }
        }

        Explain(button);
        if (button is not null)
        {
            return;
        }

        if (under != furnitureMenuScript.Alive() || under is null)
        {
            isoEngine.hideAllFurnitureMenu();
        }

        furnitureMenuScript = under;
        under?.showFurnitureMenu(true);
    }

    /// <summary>A bin usually throws things away; this one doesn't.</summary>
    private void Explain(FurnitureButton? button)
    {
        if (button == buttonUnderPointer)
        {
            return;
        }

        buttonUnderPointer = button;
        PlacingHint.Hide();
        if (button is DeleteFurniture)
        {
            PlacingHint.Show("FurnitureDeleteDesc");
        }
    }
}
