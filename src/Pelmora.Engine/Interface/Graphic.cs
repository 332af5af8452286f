using System.Numerics;

namespace Pelmora.Engine;

/// <summary>A drawn interface element. It fills its rectangle and, unless told otherwise, takes taps there, also when invisible.</summary>
public abstract class Graphic : Drawable
{
    public Color Color { get; set; } = Color.White;

    /// <summary>False lets taps through to what lies behind.</summary>
    public bool TakesTaps { get; set; } = true;

    public RectTransform Rect => Object.Rect!;

    public override (Vector2 From, Vector2 To) LocalBounds => (Rect.LowerLeft, Rect.LowerLeft + Rect.Size);

    protected override void Created() => Object.AddRect();
}
