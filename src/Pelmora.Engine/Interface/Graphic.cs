namespace Pelmora.Engine;

/// <summary>A drawn interface element. It fills its rectangle and, unless told otherwise, takes taps there, also when invisible.</summary>
public abstract class Graphic : Drawable
{
    // How much of the colour's light is left under a pointer that hovers, and under one that presses.
    private const float HoverLight = 0.93f;
    private const float PressLight = 0.76f;

    private float light = 1;

    public Color Color { get; set; } = Color.White;

    /// <summary>False lets taps through to what lies behind.</summary>
    public bool TakesTaps { get; set; } = true;

    /// <summary>Taps that are meant for the world go through, but none reaches an element that is hidden behind this one.</summary>
    public bool LetsWorldThrough { get; set; }

    public RectTransform Rect => Object.Rect!;

    public override (Vector2 From, Vector2 To) LocalBounds => (Rect.LowerLeft, Rect.LowerLeft + Rect.Size);

    /// <summary>The colour to draw with: a little darker while its button is hovered or pressed.</summary>
    protected Color ShownColor => light == 1 ? Color : new Color(Color.R * light, Color.G * light, Color.B * light, Color.A);

    internal void ShowPointer(bool over, bool held) => light = !over ? 1 : held ? PressLight : HoverLight;

    protected override void Created() => Object.AddRect();
}
