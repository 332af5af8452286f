namespace Pelmora.Engine;

/// <summary>
/// Picks a colour by hue, saturation and value. Each part can be set alone; every real change is reported, also one made by code.
/// </summary>
public sealed class ColorPicker : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>0 to 1, as the other parts.</summary>
    public float Hue { get; set; }

    public float Saturation { get; set; }

    public float Value { get; set; }

    public Signal<Color> Changed { get; } = new();
}
