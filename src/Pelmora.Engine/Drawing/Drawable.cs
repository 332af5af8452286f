namespace Pelmora.Engine;

/// <summary>
/// Something that can be drawn. In the world it is sorted by layer, order, nearer z, then creation; under an interface layer it is
/// drawn in the order of the hierarchy, masked, scaled and mirrored with its parents. An avatar is one drawable.
/// </summary>
public abstract class Drawable : Component
{
    public string SortingLayer { get; set => Sort(ref field, value); } = "Default";

    public int Order { get; set => Sort(ref field, value); }

    /// <summary>
    /// Was it within the camera's (or the mask's) view in the last drawn frame? True before its first frame, so that it takes a first
    /// pose, and always true without a window.
    /// </summary>
    public bool WasVisible => SeenIn >= Renderer.FrameNumber;

    /// <summary>The box around everything that <see cref="Draw"/> draws, in the own space: lower left and upper right.</summary>
    public abstract (Vector2 From, Vector2 To) LocalBounds { get; }

    /// <summary>The last drawn frame that showed it.</summary>
    internal long SeenIn { get; set; } = Renderer.FrameNumber + 1;

    /// <summary>Its number among the strokes of that frame, or -1 if it drew nothing.</summary>
    internal int Stroke { get; set; } = -1;

    /// <summary>The sheet that had this stroke.</summary>
    internal Sheet? Sheet { get; set; }

    /// <summary>Its place in the order of the world's drawables.</summary>
    internal WorldPlace Place { get; } = new();

    /// <summary>Draws in the own space: the painter's origin is the object's pivot.</summary>
    public abstract void Draw(Painter painter);

    /// <summary>Adds the textures that it shows, or would show if it weren't hidden. All others may be freed.</summary>
    public virtual void AddTextures(ISet<Texture> shown)
    {
    }

    /// <summary>The object or its picture has moved: drops what was computed from its place.</summary>
    internal virtual void Moved() => PlaceChanged();

    /// <summary>Layer, order, parents or visibility have changed: it has to be sorted again.</summary>
    internal virtual void PlaceChanged() => WorldPass.Refresh(this);

    private void Sort<T>(ref T place, T value)
        where T : IEquatable<T>
    {
        if (!place.Equals(value))
        {
            place = value;
            PlaceChanged();
        }
    }
}
