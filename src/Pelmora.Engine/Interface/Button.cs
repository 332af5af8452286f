namespace Pelmora.Engine;

/// <summary>
/// A control that is clicked: pressed and let go within the same element. It covers its object with all that lies below it, except
/// for buttons of their own. Its graphic shows the press unless it has none to show.
/// </summary>
public sealed class Button : Control
{
    /// <summary>Raised on release inside.</summary>
    public Signal Clicked { get; } = new();

    /// <summary>Blockers and such don't show hover and press.</summary>
    public bool ShowsPress { get; set; } = true;

    public void Click()
    {
        if (Interactable && IsActive)
        {
            Clicked.Raise();
        }
    }

    protected internal override void PointerUp(bool inside)
    {
        if (inside)
        {
            Click();
        }
    }

    internal override void ShowPointer(bool over, bool held) =>
        Object.Get<Graphic>()?.ShowPointer(ShowsPress && Interactable && over, held);
}
