namespace Pelmora.Engine;

/// <summary>A value between two ends, set by pressing and dragging along its rectangle.</summary>
public sealed class Slider : Component
{
    private float value;

    public float Minimum { get; set; }

    public float Maximum { get; set; } = 1;

    public bool WholeNumbers { get; set; }

    public bool Vertical { get; set; }

    public float Value
    {
        get => value;
        set
        {
            float wanted = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Minimum, Maximum);
            if (this.value != wanted)
            {
                this.value = wanted;
                Place();
                Changed.Raise(wanted);
            }
        }
    }

    /// <summary>Stretched up to the value.</summary>
    public SceneObject? Fill { get; set; }

    /// <summary>Moved to the value.</summary>
    public SceneObject? Handle { get; set; }

    /// <summary>Raised on every change, also one made by code.</summary>
    public Signal<float> Changed { get; } = new();

    /// <summary>Puts fill and handle where the value is.</summary>
    public void Place()
    {
    }
}
