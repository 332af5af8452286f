/*
 * Keeps a yes or no in step with its mark: a release of the pointer or code sets IsOn, which shows
 * or hides the mark before it raises Changed.
 */
namespace Pelmora.Engine;

/// <summary>A yes or no that a click turns round.</summary>
public sealed class CheckBox : Control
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
                ShowMark();
                Changed.Raise(value);
            }
        }
    }

    /// <summary>Shown while it is on.</summary>
    public SceneObject? Mark
    {
        get;
        set
        {
            field = value;
            ShowMark();
        }
    }

    public Signal<bool> Changed { get; } = new();

    /// <summary>
    /// Let go outside, the exclusive or gives the old value back, and the setter then does nothing.
    /// </summary>
    protected internal override void PointerUp(bool inside) => IsOn ^= inside;

    internal override void ShowPointer(bool over, bool held) => Object.Get<Graphic>()?.ShowPointer(Interactable && over, held);

    private void ShowMark()
    {
        if (Mark.Exists())
        {
            Mark.ActiveSelf = isOn;
        }
    }
}
