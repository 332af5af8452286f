namespace Pelmora.Engine;

/// <summary>A vertical scroll bar: value 1 is the top, 0 the bottom. The handle's length is the seen part of the whole.</summary>
public sealed class ScrollBar : Component
{
    private float value = 1;
    private float part = 1;

    public float Value
    {
        get => value;
        set
        {
            float wanted = Math.Clamp(value, 0, 1);
            if (this.value != wanted)
            {
                this.value = wanted;
                Place();
                Changed.Raise(wanted);
            }
        }
    }

    /// <summary>The seen part of the whole, from 0 to 1.</summary>
    public float Part
    {
        get => part;
        set
        {
            part = Math.Clamp(value, 0, 1);
            Place();
        }
    }

    public SceneObject? Handle { get; set; }

    public Signal<float> Changed { get; } = new();

    /// <summary>Puts the handle where the value is.</summary>
    public void Place()
    {
    }
}
