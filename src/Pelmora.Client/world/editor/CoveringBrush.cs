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
            Tint(Carried, isFree ? Color.White : PlacingRules.Refused);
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
        if (preview.getIsoSpriteRendrer(id) is SpriteRenderer own && own.Object.Get<CoveringController>() is { } piece)
        {
            own.Color = color;
            piece.color = color;
        }
    }
}
