namespace Pelmora.Engine;

/// <summary>
/// An element that reacts to the pointer anywhere on its object and what lies below it, except for controls of their own there.
/// Places are in the object's own space.
/// </summary>
public abstract class Control : Component
{
    /// <summary>False still takes the tap but does nothing.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Raised when the pointer goes down on it.</summary>
    public Signal Pressed { get; } = new();

    /// <summary>The pointer went down here; the second press of a double click counts 2.</summary>
    protected internal virtual void PointerDown(Vector2 place, int clicks)
    {
    }

    /// <summary>The held pointer is dragged, maybe far outside.</summary>
    protected internal virtual void PointerDragged(Vector2 place)
    {
    }

    /// <summary>The pointer that went down here goes up; inside means over this control.</summary>
    protected internal virtual void PointerUp(bool inside)
    {
    }

    /// <summary>The wheel turned over this control. False hands it on to the next one above.</summary>
    protected internal virtual bool WheelTurned(float notches) => false;

    /// <summary>Typing, while this control is selected: see <see cref="Input.Typed"/> and <see cref="Input.Strokes"/>.</summary>
    protected internal virtual void Typing()
    {
    }

    /// <summary>Shows whether the pointer is over it or holds it.</summary>
    internal virtual void ShowPointer(bool over, bool held)
    {
    }
}
