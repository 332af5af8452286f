namespace Pelmora.Engine;

/// <summary>A yes or no that a click turns round.</summary>
public sealed class CheckBox : Component
{
    private bool isOn;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn != value)
            {
                isOn = value;
                if (Mark.Exists())
                {
                    Mark.ActiveSelf = value;
                }

                Changed.Raise(value);
            }
        }
    }

    /// <summary>Shown while it is on.</summary>
    public SceneObject? Mark { get; set; }

    public Signal<bool> Changed { get; } = new();
}
