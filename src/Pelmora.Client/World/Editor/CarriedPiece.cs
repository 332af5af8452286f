namespace Pelmora.Client;

/// <summary>
/// A piece of furniture in the owner's hand. It follows the pointer to the place that is meant, which <see cref="PlacingRules"/> tell,
/// with everything that stands on it, and is red where it can't stay. Meanwhile the grid knows it as "placedIsoObject".
/// </summary>
internal sealed class CarriedPiece(IsoEngine engine, string isoTag) : ICarried
{
    private readonly TableLoad load = new(engine);

    /// <summary>Where it stood before; null for one from the inventory.</summary>
    private RoomEntry? origin;

    /// <summary>Where the pointer was when the piece came into the hand, for as long as it rests there.</summary>
    private Vector2? restingPointer;

    /// <summary>Where the piece is shown meanwhile; null for the middle of the view.</summary>
    private GridPoint? restingCell;

    /// <summary>Null while its files are coming.</summary>
    public IsoParameters? Piece => engine.getIsoParameters(IsoEngine.placedIsoObject);

    public bool IsReady => Piece is not null;

    /// <summary>
    /// From the cell under the pointer to the one where the piece's foot is seen. A piece that was taken up stays where it is until the
    /// pointer moves; a new one, and a small thing, is held in its middle.
    /// </summary>
    public GridPoint Hold { get; private set; }

    /// <summary>Fetches it from the inventory.</summary>
    public IEnumerator Load(string isoName)
    {
        yield return engine.addFurnitureIso(isoName, isoTag, IsoEngine.placedIsoObject, 1, true);
        if (Piece is { } piece)
        {
            Hold = MiddleOf(piece);
            restingPointer = Input.Pointer;
            Follow(piece);
        }
    }

    /// <summary>Takes it from its place in the room. One that was turned has changed its width and length already.</summary>
    public void TakeUp(IsoParameters piece, bool turned)
    {
        origin = RoomEntry.Of(piece) with { Side = turned ? -piece.orientation : piece.orientation };
        GridPoint pointer = PlacingRules.UnderPointer(engine);
        (int width, int length) = PlacingRules.SizeOf(engine, piece);

        // It turns about its middle.
        int aside = turned ? (length - width) / 2 : 0;
        var seen = new GridPoint(piece.isoPointX + aside - piece.isoPointZ, piece.isoPointY - aside - piece.isoPointZ);
        Hold = new GridPoint(seen.X - pointer.X, seen.Y - pointer.Y);
        if (IsoEngine.isSettable(piece.isoTag))
        {
            // Its menu is above it, and it goes to what one points at.
            Hold = MiddleOf(piece);
            restingPointer = Input.Pointer;
            restingCell = new GridPoint(seen.X - Hold.X, seen.Y - Hold.Y);
        }

        load.TakeUp(piece, turned);
        engine.setIsoID(piece.isoID, IsoEngine.placedIsoObject);
    }

    /// <summary>Follows the pointer. Is it to be put down? A tap where it can't stay says why instead.</summary>
    public bool Step(bool isTap)
    {
        if (Piece is not { } piece)
        {
            return false;
        }

        string? refusal = Follow(piece);
        if (!isTap)
        {
            return false;
        }

        if (refusal is null)
        {
            PlacingHint.Hide();
            return true;
        }

        PlacingHint.Show(refusal);
        return false;
    }

    /// <summary>It becomes one of the room's, where it is now.</summary>
    public void PutDown(string isoID)
    {
        Show(null);
        load.SetDown();
        engine.setAreaFurnitureIso(IsoEngine.placedIsoObject);
        engine.setIsoID(IsoEngine.placedIsoObject, isoID);
        engine.recalculate();
    }

    /// <summary>It goes back to where it stood, or into the inventory.</summary>
    public bool PutBack()
    {
        if (Piece is null || origin is not { } from)
        {
            engine.destroyIso(IsoEngine.placedIsoObject);
            return false;
        }

        engine.rotateIso(IsoEngine.placedIsoObject, from.Side);
        engine.setPositionPoint(IsoEngine.placedIsoObject, from.X, from.Y, 0);
        load.PutBack();
        PutDown(from.ID);
        return true;
    }

    /// <summary>
    /// How a thing is written down meanwhile: what is carried still counts where it was taken up, or not at all, and so does what stands
    /// on it.
    /// </summary>
    public RoomEntry? EntryOf(IsoParameters thing) => thing == Piece ? origin : load.OriginOf(thing) ?? RoomEntry.Of(thing);

    /// <summary>Brings the piece to the pointer. Gives the key of what speaks against that place, or null.</summary>
    private string? Follow(IsoParameters piece)
    {
        GridPoint aim = Aim();
        TurnToWall(piece, aim);
        GridPoint at = PlacingRules.For(engine, piece, new GridPoint(aim.X + Hold.X, aim.Y + Hold.Y));
        int z = PlacingRules.Raised(engine, piece, at);
        if ((piece.isoPointX, piece.isoPointY, piece.isoPointZ) != (at.X, at.Y, z))
        {
            engine.setPositionPoint(IsoEngine.placedIsoObject, at.X, at.Y, z);
            load.Follow(at);
            engine.render();
        }

        string? refusal = PlacingRules.Refusal(engine, piece, at);
        Show(refusal is null ? Color.White : PlacingRules.Refused);
        return refusal;
    }

    /// <summary>What belongs into a wall turns to the one that is meant.</summary>
    private void TurnToWall(IsoParameters piece, GridPoint aim)
    {
        if (PlacingRules.IsHanging(piece.isoTag) && HomeGrid.WallAbove(aim) != piece.orientation)
        {
            engine.rotateIso(piece.isoID);
            Hold = new GridPoint(Hold.Y, Hold.X);
        }
        else if (piece.isoTag == "Door")
        {
            (int width, int length) = PlacingRules.SizeOf(engine, piece);
            var middle = new GridPoint(aim.X + Hold.X + (width / 2), aim.Y + Hold.Y + (length / 2));

            // Free in the room, a new door only looks towards its wall; who has turned one means it.
            int side = HomeGrid.FrontWallAt(middle) ?? (origin is null ? HomeGrid.NearerFrontWall(middle) : piece.orientation);
            if (side != piece.orientation)
            {
                engine.rotateIso(piece.isoID);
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
            return PlacingRules.UnderPointer(engine);
        }

        if (restingCell is { } cell)
        {
            return cell;
        }

        Vector3 middle = engine.unitsWorldScreenToPoint(GameManager.instance.mainCamera.Object.Position);
        return new GridPoint((int)middle.X, (int)middle.Y);
    }

    private GridPoint MiddleOf(IsoParameters piece)
    {
        (int width, int length) = PlacingRules.SizeOf(engine, piece);
        return new GridPoint(-width / 2, -length / 2);
    }

    private void Show(Color? tint)
    {
        engine.getFurnitureController(IsoEngine.placedIsoObject)?.ShowInHand(tint);
        load.ShowInHand(tint);
    }
}
