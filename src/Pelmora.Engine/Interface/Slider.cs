/*
 * Converts between a number and a fraction along a track: setting Middle assigns Value, whose
 * setter limits it, calls Place to move the handle and stretch the fill, then raises Changed.
 */
namespace Pelmora.Engine;

/// <summary>A value between two ends, set by pressing and dragging along its rectangle.</summary>
public sealed class Slider : HandleControl
{
    public float Minimum { get; set => Set(ref field, value); }

    public float Maximum { get; set => Set(ref field, value); } = 1;

    public bool WholeNumbers { get; set; }

    public bool Vertical { get; set; }

    public float Value
    {
        get;
        set
        {
            // The upper limit is at least Minimum, since Math.Clamp throws on crossed ends. Halves
            // round to even: 2.5 becomes 2.
            float wanted = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Minimum, MathF.Max(Minimum, Maximum));
            if (field != wanted)
            {
                field = wanted;
                Place();
                Changed.Raise(wanted);
            }
        }
    }

    /// <summary>Stretched up to the value.</summary>
    public SceneObject? Fill { get; set => Set(ref field, value); }

    /// <summary>Raised on every change, also one made by code.</summary>
    public Signal<float> Changed { get; } = new();

    /// <summary>
    /// Anchors are fractions of the parent's rectangle, hence the parent of handle or fill.
    /// </summary>
    protected override SceneObject Track => (Handle.Alive() ?? Fill.Alive())?.Parent ?? Object;

    protected override Vector2 Middle
    {
        // Both axes get the same fraction, so Place can read X even when Vertical: 15 between 10
        // and 30 gives 0.25. Equal ends would divide by zero.
        get => Maximum > Minimum ? new Vector2((Value - Minimum) / (Maximum - Minimum)) : Vector2.Zero;
        set => Value = Minimum + ((Vertical ? value.Y : value.X) * (Maximum - Minimum));
    }

    public override void Place()
    {
        float part = Math.Clamp(Middle.X, 0, 1);
        if (Handle.Exists())
        {
            RectTransform rect = Handle.AddRect();
            rect.Anchor = Vertical ? new Vector2(rect.Anchor.X, part) : new Vector2(part, rect.Anchor.Y);
        }

        if (Fill.Exists())
        {
            RectTransform rect = Fill.AddRect().Fill();
            rect.AnchorMax = Vertical ? new Vector2(1, part) : new Vector2(part, 1);
        }
    }
}
