namespace Pelmora.Engine;

/// <summary>A vertical scroll bar: value 1 is the top, 0 the bottom. The handle's length is the seen part of the whole.</summary>
public sealed class ScrollBar : HandleControl
{
    // The shortest handle that is still easy to grab.
    private const float ShortestHandle = 24;

    public float Value
    {
        get;
        set
        {
            float wanted = Math.Clamp(value, 0, 1);
            if (field != wanted)
            {
                field = wanted;
                Place();
                Changed.Raise(wanted);
            }
        }
    } = 1;

    /// <summary>The seen part of the whole, from 0 to 1.</summary>
    public float Part { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>How far one notch of the wheel goes; 0 leaves the wheel to others.</summary>
    public float WheelStep { get; set; } = 0.1f;

    public Signal<float> Changed { get; } = new();

    protected override Vector2 Middle
    {
        get => new(0.5f, (Length / 2) + (Value * (1 - Length)));
        set => Value = Length < 1 ? (value.Y - (Length / 2)) / (1 - Length) : Value;
    }

    private float Length => Math.Clamp(MathF.Max(Part, ShortestHandle / MathF.Max(1, Track.AddRect().Height)), 0, 1);

    public override void Place()
    {
        if (Handle.Exists())
        {
            float from = Value * (1 - Length);
            RectTransform rect = Handle.AddRect().Fill();
            rect.AnchorMin = new Vector2(0, from);
            rect.AnchorMax = new Vector2(1, from + Length);
        }
    }

    protected internal override bool WheelTurned(float notches)
    {
        Value += notches * WheelStep;
        return WheelStep != 0;
    }
}
