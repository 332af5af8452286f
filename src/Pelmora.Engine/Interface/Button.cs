namespace Pelmora.Engine;

/// <summary>
/// A control that is clicked: pressed and let go within the same element. It covers its object with all that lies below it, except
/// for buttons of their own. Its graphic shows the press unless it has none to show.
/// </summary>
public sealed class Button : Component
{
    /// <summary>Raised on release inside.</summary>
    public Signal Clicked { get; } = new();

    /// <summary>Raised when the pointer goes down on it.</summary>
    public Signal Pressed { get; } = new();

    /// <summary>False still takes the tap but does nothing.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Blockers and such don't show hover and press.</summary>
    public bool ShowsPress { get; set; } = true;

    public void Click()
    {
        if (Interactable && IsActive)
        {
            Clicked.Raise();
        }
    }
}
