namespace Pelmora.Engine;

/// <summary>
/// A control whose handle is dragged along a track: the rectangle that the handle lies in, or the control's own. A press beside the
/// handle brings it there.
/// </summary>
public abstract class HandleControl : Control
{
    private Vector2 grip;

    /// <summary>Moved to where the value is.</summary>
    public SceneObject? Handle { get; set => Set(ref field, value); }

    protected virtual SceneObject Track => Handle.Alive()?.Parent ?? Object;

    /// <summary>The middle of the handle in parts of the track, (0, 0) at its lower left.</summary>
    protected abstract Vector2 Middle { get; set; }

    /// <summary>Puts the handle where the value is.</summary>
    public abstract void Place();

    protected internal override void PointerDown(Vector2 place, int clicks)
    {
        bool onHandle = Handle.Exists() && Handle.Rect is { } rect && rect.Contains(Handle.FromWorld(Object.ToWorld(place)));
        grip = onHandle ? Middle - PartAt(place) : Vector2.Zero;
        Middle = PartAt(place) + grip;
    }

    protected internal override void PointerDragged(Vector2 place) => Middle = PartAt(place) + grip;

    protected void Set<T>(ref T kept, T value)
    {
        kept = value;
        Place();
    }

    private Vector2 PartAt(Vector2 place)
    {
        SceneObject track = Track;
        RectTransform rect = track.AddRect();
        return (track.FromWorld(Object.ToWorld(place)) - rect.LowerLeft) / Vector2.Max(rect.Size, new Vector2(0.001f));
    }
}
