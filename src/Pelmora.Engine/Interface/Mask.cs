namespace Pelmora.Engine;

/// <summary>
/// Cuts everything below its object, taps included, to the shape of the object's image (its sprite's alpha), or to its rectangle
/// when there is no image or its sprite is one plain pixel. Masks nest, move, turn and scale.
/// </summary>
public sealed class Mask : Component
{
    /// <summary>Is the shape's own picture drawn too?</summary>
    public bool ShowsGraphic { get; set; }
}
