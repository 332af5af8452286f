using System.Numerics;

namespace Pelmora.Engine;

/// <summary>
/// Something that can be drawn. In the world it is sorted by layer, order, nearer z, then creation; under an interface layer it is
/// drawn in the order of the hierarchy, masked, scaled and mirrored with its parents. An avatar is one drawable.
/// </summary>
public abstract class Drawable : Component
{
    private string sortingLayer = "Default";
    private int order;

    public string SortingLayer
    {
        get => sortingLayer;
        set
        {
            if (sortingLayer != value)
            {
                sortingLayer = value;
                PlaceChanged();
            }
        }
    }

    public int Order
    {
        get => order;
        set
        {
            if (order != value)
            {
                order = value;
                PlaceChanged();
            }
        }
    }

    /// <summary>
    /// Was it within the camera's (or the mask's) view in the last drawn frame? What hasn't had its chance yet counts as seen, so
    /// that it takes a first pose; without a window everything does.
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

    /// <summary>What the world's drawing knows about it.</summary>
    internal WorldPlace Place { get; } = new();

    /// <summary>Draws in the own space: the painter's origin is the object's pivot.</summary>
    public abstract void Draw(Painter painter);

    /// <summary>Names the textures that it shows (or would, if it weren't hidden): all others may be given back.</summary>
    public virtual void AddTextures(ISet<Texture> shown)
    {
    }

    /// <summary>The object or its picture moved: what was worked out from its place is old.</summary>
    internal virtual void Moved() => PlaceChanged();

    /// <summary>Layer, order, parents or visibility changed: the sorting is old.</summary>
    internal virtual void PlaceChanged() => WorldPass.Refresh(this);
}
