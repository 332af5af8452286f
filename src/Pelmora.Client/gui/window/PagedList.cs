namespace Pelmora.Client;

/// <summary>
/// A clipped area whose content moves by whole pages. Either everything is built once and slides by <c>step</c>, or each page is
/// built when it is asked for and slides in from the side that it comes from.
/// </summary>
public sealed class PagedList
{
    private readonly GameWindow window;
    private readonly Vector2 home;
    private readonly Vector2 step;
    private readonly Action<int>? build;
    private readonly string key;

    internal PagedList(GameWindow window, SceneObject area, Spot inset, Spot step, Action<int>? build)
    {
        this.window = window;
        this.step = step;
        this.build = build;
        Area = area;
        home = inset;
        Content = area.Holder("content", inset, Corner.TopLeft);
        key = window.TweenKey("Move" + area.Name);
    }

    public SceneObject Area { get; }

    /// <summary>Carries the elements. It hangs from the area's upper left corner, so going down is negative.</summary>
    public SceneObject Content { get; }

    public int Count
    {
        get;
        set
        {
            field = value;
            Changed.Raise();
        }
    } = 1;

    /// <summary>The page shown, from 1.</summary>
    public int Current { get; private set; } = 1;

    /// <summary>Raised when another page is shown, or their number has changed.</summary>
    public Signal Changed { get; } = new();

    public void Next() => Turn(1);

    public void Previous() => Turn(-1);

    /// <summary>Lets the arrows show whether there is a page to turn to.</summary>
    public void Watch(Button previous, Button next)
    {
        Changed.Add(ShowWays);
        ShowWays();

        void ShowWays()
        {
            previous.Enable(Current > 1);
            next.Enable(Current < Count);
        }
    }

    /// <summary>Shows a page at once; builds it anew if pages are built one by one.</summary>
    public void Show(int page)
    {
        Current = Math.Clamp(page, 1, Math.Max(1, Count));
        Tweens.Stop(key);
        Content.Rect!.AnchoredPosition = build is null ? home + (step * (Current - 1)) : home;
        Rebuild();
        Changed.Raise();
    }

    private void Turn(int by)
    {
        if (Current + by < 1 || Current + by > Count)
        {
            return;
        }

        Current += by;
        RectTransform rect = Content.Rect!;
        Vector2 target = home + (step * (Current - 1));
        if (build is not null)
        {
            target = home;
            rect.AnchoredPosition = home - (step * by);
            Rebuild();
        }

        Tweens.Start(key, rect.AnchoredPosition, target, 0.5, Ease.CubicOut, place => rect.AnchoredPosition = place, owner: window);
        Changed.Raise();
    }

    private void Rebuild()
    {
        if (build is not null)
        {
            Content.DestroyChildren();
            build(Current);
        }
    }
}
