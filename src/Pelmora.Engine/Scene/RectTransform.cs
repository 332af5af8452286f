namespace Pelmora.Engine;

/// <summary>
/// The rectangle of an interface element, y up. Anchors are places in the parent's rectangle, (0, 0) at its lower left; where both
/// are the same the element keeps its size, else it is stretched with the parent. An element without an anchored parent hangs on a
/// point.
/// </summary>
public sealed class RectTransform
{
    private readonly SceneObject owner;

    internal RectTransform(SceneObject owner) => this.owner = owner;

    public Vector2 AnchorMin { get; set => owner.Set(ref field, value); }

    public Vector2 AnchorMax { get; set => owner.Set(ref field, value); }

    /// <summary>Both anchors at once.</summary>
    public Vector2 Anchor
    {
        get => AnchorMin;
        set
        {
            AnchorMin = value;
            AnchorMax = value;
        }
    }

    /// <summary>The point in the own rectangle that is placed, turned and scaled about.</summary>
    public Vector2 Pivot { get; set => owner.Set(ref field, value); }

    /// <summary>The pivot's offset from the anchor.</summary>
    public Vector2 AnchoredPosition { get; set => owner.Set(ref field, value); }

    /// <summary>The size beyond what the anchors stretch.</summary>
    public Vector2 SizeDelta { get; set => owner.Set(ref field, value); }

    public Vector2 Size
    {
        get => AnchorMin == AnchorMax ? SizeDelta : SizeDelta + ((AnchorMax - AnchorMin) * ParentSize);
        set => SizeDelta = value - ((AnchorMax - AnchorMin) * ParentSize);
    }

    public float Width => Size.X;

    public float Height => Size.Y;

    /// <summary>The lower left corner in the own space, where the pivot is the origin.</summary>
    public Vector2 LowerLeft => -Pivot * Size;

    private Vector2 ParentSize => owner.Parent?.Rect?.Size ?? Vector2.Zero;

    /// <summary>Anchor and pivot in one, as most places of the game's windows are told.</summary>
    public RectTransform Hang(Vector2 anchorAndPivot)
    {
        Anchor = anchorAndPivot;
        Pivot = anchorAndPivot;
        return this;
    }

    /// <summary>Fills the parent, whatever its size.</summary>
    public RectTransform Fill()
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        AnchoredPosition = Vector2.Zero;
        SizeDelta = Vector2.Zero;
        return this;
    }

    public bool Contains(Vector2 local)
    {
        Vector2 from = LowerLeft;
        Vector2 to = from + Size;
        return local.X >= from.X && local.Y >= from.Y && local.X < to.X && local.Y < to.Y;
    }

    /// <summary>Where the anchor lies, counted from the parent's pivot.</summary>
    internal Vector2 AnchorPoint()
    {
        if (owner.Parent?.Rect is not { } parent)
        {
            return Vector2.Zero;
        }

        return (AnchorMin + ((AnchorMax - AnchorMin) * Pivot) - parent.Pivot) * parent.Size;
    }
}
