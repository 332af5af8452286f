namespace Pelmora.Engine;

/// <summary>
/// Cuts everything below its object, taps included, to the shape of the object's image (its sprite's alpha), or to its rectangle
/// when there is no image or its sprite is one plain pixel. Masks nest, move, turn and scale.
/// </summary>
public sealed class Mask : Component
{
    /// <summary>Is the shape's own picture drawn too?</summary>
    public bool ShowsGraphic { get; set; }

    /// <summary>How far inside the picture's edge the cut runs, so that its outline stays visible.</summary>
    public float Rim { get; set; }

    /// <summary>Does the mask leave this place of the layer free?</summary>
    internal bool Contains(Vector2 point)
    {
        if (Object.Rect is not { } rect || !HitTest.TryPlace(Object, point, out Vector2 place) || !rect.Contains(place))
        {
            return false;
        }

        return Object.Get<Image>()?.Sprite is not { } sprite || new SpriteShape(sprite).IsSolid((place - rect.LowerLeft) / rect.Size);
    }
}
