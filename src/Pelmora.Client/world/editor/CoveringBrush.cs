namespace Pelmora.Client;

/// <summary>
/// A wallpaper or floor in the owner's hand. It follows the pointer until a tap sets one end of what is to be covered; then the whole
/// stretch is shown until a second tap sets the other end.
/// </summary>
internal abstract class CoveringBrush(IsoEngine preview, IsoEngine laid)
{
    private const int TopOrder = 32000;

    private Stretch? stretch;
    private bool isTinted;

    protected IsoEngine Preview => preview;

    /// <summary>What covers the room by now.</summary>
    protected IsoEngine Laid => laid;

    protected abstract string Kind { get; }

    public bool IsReady => preview.getIsoObject(Carried).Exists();

    private string Carried => $"placed{Kind}Object";

    /// <summary>Fetches the covering; when that fails, the brush stays empty.</summary>
    public IEnumerator Load(string isoName) => Kind == "Wall"
        ? preview.addWallIso(isoName, Kind, Carried, 1, -1, -1, 0)
        : preview.addFloorIso(isoName, Kind, Carried, -1, -1, 0);

    /// <summary>Follows the pointer. Gives the stretch in the moment in which its second end is set.</summary>
    public Stretch? Step(bool isTap)
    {
        if (stretch is null)
        {
            Begin(isTap);
            return null;
        }

        GridPoint end = OtherEnd(stretch);
        if (end != stretch.End)
        {
            stretch = stretch with { End = end };
            Show(stretch);
        }

        Stretch drawn = stretch;
        if (isTap)
        {
            stretch = null;
        }

        return isTap ? drawn : null;
    }

    /// <summary>Takes everything away that was shown.</summary>
    public void Clear()
    {
        stretch = null;
        preview.destroyAllIsoObjects();
    }

    /// <summary>Where a piece stands before anything is drawn, and on which side.</summary>
    protected abstract (GridPoint At, int Side) FirstEnd(string isoName);

    protected abstract GridPoint OtherEnd(Stretch stretch);

    /// <summary>Is it shown in its own colours there?</summary>
    protected abstract bool IsFree(Stretch stretch, GridPoint at);

    private void Begin(bool isTap)
    {
        if (preview.getIsoParameters(Carried) is not { } piece)
        {
            return;
        }

        (GridPoint at, int side) = FirstEnd(piece.isoName);
        preview.rotateIso(Carried, side);
        preview.setPositionPoint(Carried, at.X, at.Y, 0);
        var first = new Stretch(Kind, piece.isoName, side, at, at);
        bool isFree = IsFree(first, at);
        if (isTinted == isFree)
        {
            isTinted = !isFree;
            Tint(Carried, isFree ? Color.White : Footing.Refused);
        }

        if (isTap && isFree)
        {
            preview.destroyIso(Carried);
            stretch = first;
            Show(first);
        }
    }

    private void Show(Stretch drawn)
    {
        var wanted = new HashSet<string>(StringComparer.Ordinal);
        int order = TopOrder;
        foreach (GridPoint at in drawn.Pieces())
        {
            string id = drawn.IdOf(at);
            wanted.Add(id);
            if (preview.getIsoObject(id).Exists() || !preview.PutCovering(drawn.Name, Kind, id, drawn.Side, order--))
            {
                continue;
            }

            preview.setPositionPoint(id, at.X, at.Y, 0);
            if (!IsFree(drawn, at))
            {
                Tint(id, Footing.Refused);
            }
        }

        foreach ((string id, SceneObject piece) in preview.getIsoObjectsPool())
        {
            piece.ActiveSelf = wanted.Contains(id);
        }
    }

    /// <summary>Before its first frame a piece takes the colour of its own picture, afterwards the one that it is told.</summary>
    private void Tint(string id, Color color)
    {
        if (preview.getIsoSpriteRendrer(id) is SpriteRenderer own && own.Object.Get<CoveringController>() is { } piece)
        {
            own.Color = color;
            piece.color = color;
        }
    }
}

/// <summary>Covers one of the two back walls, whichever the pointer is nearer to.</summary>
internal sealed class WallBrush(IsoEngine preview, IsoEngine laid) : CoveringBrush(preview, laid)
{
    /// <summary>The last piece ends with the wall.</summary>
    private const int LastX = 67;
    private const int LastY = 68;

    protected override string Kind => "Wall";

    protected override (GridPoint At, int Side) FirstEnd(string isoName)
    {
        float corner = Preview.pointToPixelsWorldScreen(Footing.FirstX, Footing.FirstY, 0).X;
        int side = Preview.mousePosToPixelsWorldPos(Input.Pointer).X < corner ? 1 : -1;
        return (Along(side), side);
    }

    protected override GridPoint OtherEnd(Stretch stretch) => Along(stretch.Side);

    protected override bool IsFree(Stretch stretch, GridPoint at) => stretch.IsLaid(Laid, at);

    /// <summary>The point of the wall's foot straight below the pointer (or above it), so that the piece hangs where one points.</summary>
    private GridPoint Along(int side)
    {
        GridPoint cell = Footing.UnderPointer(Preview);
        int across = cell.X - Footing.FirstX;
        int along = cell.Y - Footing.FirstY;
        return side == 1
            ? new GridPoint(Footing.FirstX, Math.Clamp(Footing.FirstY + along - across, Footing.FirstY, LastY))
            : new GridPoint(Math.Clamp(Footing.FirstX + across - along, Footing.FirstX, LastX), Footing.FirstY);
    }
}

/// <summary>Covers the floor, or tears tiles off it.</summary>
internal sealed class FloorBrush(IsoEngine preview, IsoEngine laid) : CoveringBrush(preview, laid)
{
    protected override string Kind => "Floor";

    protected override (GridPoint At, int Side) FirstEnd(string isoName) => (UnderPointer(isoName), 1);

    protected override GridPoint OtherEnd(Stretch stretch) => UnderPointer(stretch.Name);

    protected override bool IsFree(Stretch stretch, GridPoint at)
    {
        for (int y = at.Y; y < at.Y + Stretch.Piece; y++)
        {
            for (int x = at.X; x < at.X + Stretch.Piece; x++)
            {
                if (!Preview.isBuild(x, y))
                {
                    return stretch.Name == Stretch.Eraser && Laid.getIsoObject(stretch.IdOf(at)).Exists();
                }
            }
        }

        return true;
    }

    /// <summary>The eraser takes hold of whole tiles: of the topmost one under the pointer.</summary>
    private GridPoint UnderPointer(string isoName)
    {
        GridPoint at = Footing.BeforeWalls(Footing.UnderPointer(Preview));
        IsoParameters? top = null;
        if (isoName == Stretch.Eraser)
        {
            foreach (IsoParameters tile in Laid.getIsoParemetersList())
            {
                if (at.X - tile.isoPointX is >= 0 and < Stretch.Piece && at.Y - tile.isoPointY is >= 0 and < Stretch.Piece &&
                    !(tile.sortingOrder < top?.sortingOrder))
                {
                    top = tile;
                }
            }
        }

        return top is null ? at : new GridPoint(top.isoPointX, top.isoPointY);
    }
}
