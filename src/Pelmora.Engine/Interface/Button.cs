using System.Collections;

namespace Pelmora.Engine;

/// <summary>
/// A control that is clicked: pressed and let go within the same element. It covers its object with all that lies below it, except
/// for buttons of their own. Its graphic shows the press unless it has none to show.
/// </summary>
public sealed class Button : Control
{
    private const double FirstRepeat = 0.4;
    private const double NextRepeat = 0.08;

    private bool isOver;

    /// <summary>Raised on release inside.</summary>
    public Signal Clicked { get; } = new();

    /// <summary>Blockers and such don't show hover and press.</summary>
    public bool ShowsPress { get; set; } = true;

    /// <summary>Repeats its click while it is held down, as for changing a number.</summary>
    public bool Repeats { get; set; }

    /// <summary>It has clicked while it is held down. What follows belongs to the same press.</summary>
    public bool HasRepeated { get; private set; }

    public void Click()
    {
        if (Interactable && IsActive)
        {
            Clicked.Raise();
        }
    }

    protected internal override void PointerDown(Vector2 place, int clicks)
    {
        HasRepeated = false;
        if (Repeats)
        {
            StartRoutine(Repeat());
        }
    }

    protected internal override void PointerUp(bool inside)
    {
        if (inside && !HasRepeated)
        {
            Click();
        }
    }

    internal override void ShowPointer(bool over, bool held)
    {
        isOver = over;
        Object.Get<Graphic>()?.ShowPointer(ShowsPress && Interactable && over, held);
    }

    private IEnumerator Repeat()
    {
        for (double wait = FirstRepeat; ; wait = NextRepeat)
        {
            yield return Wait.Until(() => !Input.Held, wait);
            if (!Input.Held)
            {
                yield break;
            }

            if (isOver)
            {
                Click();
                HasRepeated = true;
            }
        }
    }
}
