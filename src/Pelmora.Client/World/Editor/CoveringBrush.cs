namespace Pelmora.Client;

/// <summary>
/// A wallpaper or floor in the owner's hand. It follows the pointer until a tap sets one end of what is to be covered; then the whole
/// stretch is shown until a second tap sets the other end.
/// </summary>
internal abstract class CoveringBrush(IsoEngine preview, IsoEngine laid) : ICarried
{
    private const int TopOrder = 32000;

    private Stretch? stretch;
    private bool isTinted;

    /// <summary>What covers the room by now.</summary>
    public IsoEngine Laid => laid;

    protected IsoEngine Preview => preview;

    protected abstract string Kind { get; }

    public bool IsReady => preview.getIsoObject(Carried).Exists();

    private string Carried => $"placed{Kind}Object";

    public IEnumerator Load(string isoName)
    {
        yield return Kind == "Wall"
            ? preview.addWallIso(isoName, Kind, Carried, 1, -1, -1, 0)
            : preview.addFloorIso(isoName, Kind, Carried, -1, -1, 0);
        if (IsReady)
        {
            PieceOf(Carried)?.ShowInHand();
            Notices.Show("PlaceStretch");
        }
    }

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
    public bool PutBack()
    {
        stretch = null;
        preview.destroyAllIsoObjects();
        return false;
    }

    /// <summary>Where a piece stands before anything is drawn, and on which side.</summary>
    protected abstract (GridPoint At, int Side) FirstEnd(string isoName);

    protected abstract GridPoint OtherEnd(Stretch stretch);

    /// <summary>Is it shown in its own colours there?</summary>
    protected abstract bool IsFree(Stretch stretch, GridPoint at);

    private CoveringController? PieceOf(string id) => preview.getIsoObject(id)?.Get<CoveringController>();

    private void Begin(bool isTap)
    {
        if (preview.getIsoParameters(Carried) is not { } piece)
        {
            return;
        }

        (GridPoint at, int side) = FirstEnd(piece.isoName);
        var first = new Stretch(Kind, piece.isoName, side, at, at);
        at = piece.isoName == Stretch.Eraser ? at : Join(first);
        first = first with { Start = at, End = at };
        preview.rotateIso(Carried, side);
        preview.setPositionPoint(Carried, at.X, at.Y, 0);
        bool isFree = IsFree(first, at);
        if (isTinted == isFree)
        {
            isTinted = !isFree;
            Tint(Carried, isFree ? Color.White : PlacingRules.Refused);
        }

        if (isTap && isFree)
        {
            preview.destroyIso(Carried);
            stretch = first;
            Show(first);
        }
    }

    /// <summary>
    /// A piece that would lie one cell off the seams of those around it joins on to them, to the newest first: the pieces of a rug are
    /// bought one by one, and nobody points to the cell. But it must fit there, and cover something new: a strip that is narrower than a
    /// piece is pointed at, too. Otherwise one that would leave a strip free in a corner of the room goes there.
    /// </summary>
    private GridPoint Join(Stretch pointed)
    {
        GridPoint at = pointed.Start;
        GridPoint joined = HomeGrid.InCorner(at);
        int newest = int.MinValue;
        foreach (IsoParameters piece in laid.getIsoParemetersList())
        {
            var seam = new GridPoint(
                Math.Max(Nearest(piece.isoPointX, at.X), HomeGrid.FirstX), Math.Max(Nearest(piece.isoPointY, at.Y), HomeGrid.FirstY));
            if (piece.orientation == pointed.Side && piece.sortingOrder > newest
                && Math.Abs(seam.X - at.X) <= 1 && Math.Abs(seam.Y - at.Y) <= 1 && IsFree(pointed, seam)
                && (seam == at || laid.getIsoName(pointed.IdOf(seam)) != pointed.Name))
            {
                (joined, newest) = (seam, piece.sortingOrder);
            }
        }

        return joined;

        // On the piece, or before or behind it.
        static int Nearest(int own, int pointed) =>
            own + (Math.Clamp(Rounding.Nearest((pointed - own) / (float)Stretch.Piece), -1, 1) * Stretch.Piece);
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

            PieceOf(id)?.ShowInHand();
            preview.setPositionPoint(id, at.X, at.Y, 0);
            if (!IsFree(drawn, at))
            {
                Tint(id, PlacingRules.Refused);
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
        if (preview.getIsoSpriteRendrer(id) is SpriteRenderer own && PieceOf(id) is { } piece)
        {
            own.Color = color;
            piece.color = color;
        }
    }
}
