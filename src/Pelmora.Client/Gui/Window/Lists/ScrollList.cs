namespace Pelmora.Client;

/// <summary>Rows of any height under one another in a clipped area, moved by the wheel or by a bar.</summary>
public sealed class ScrollList : Component
{
    private const float Notch = 48;

    /// <summary>Carries the rows. It hangs from the area's upper left corner.</summary>
    public SceneObject Content { get; private set; } = null!;

    /// <summary>Of all rows together.</summary>
    public float Height { get; private set; }

    /// <summary>How much lies above the area.</summary>
    public float Offset { get; private set; }

    /// <summary>The offset at which the last row is seen.</summary>
    public float End => MathF.Max(0, Height - Object.Rect!.Height);

    /// <summary>Raised when it has moved or its rows have changed.</summary>
    public Signal Changed { get; } = new();

    internal static ScrollList Lay(SceneObject on, Pair at, Pair size, string name)
    {
        ScrollList list = on.Clip(name, at, size).Add<ScrollList>();
        list.Content = list.Object.Holder("content", corner: Corner.TopLeft);
        WheelArea.Lay(list.Object, notches => list.ScrollTo(list.Offset - (notches * Notch)));
        return list;
    }

    /// <summary>Adds a row at the end. Its cell is the row's lower left corner.</summary>
    public Cell Add(float height)
    {
        Height += height;
        Cell row = Cell.Lay(Content, Content.Children.Count, (0, -Height), Corner.TopLeft);
        Changed.Raise();
        return row;
    }

    public void Clear()
    {
        Content.DestroyChildren();
        Height = 0;
        ScrollTo(0);
    }

    public void ScrollTo(float offset)
    {
        Offset = Math.Clamp(offset, 0, End);
        Content.Rect!.AnchoredPosition = new Vector2(0, Offset);
        Changed.Raise();
    }

    /// <summary>Puts a bar at the area's right side, which shows while there is something to scroll.</summary>
    public ScrollList Bar()
    {
        const float Gap = 4;
        RectTransform area = Object.Rect!;
        Vector2 at = area.AnchoredPosition + new Vector2(area.Width + Gap, 0);
        ScrollBar bar = Object.Parent!.Bar(at, area.Height);
        bool follows = false;
        bar.Changed.Add(value =>
        {
            if (!follows)
            {
                ScrollTo((1 - value) * End);
            }
        });
        return Follow(() =>
        {
            follows = true;
            bar.Object.ActiveSelf = End > 0;
            bar.Part = End > 0 ? area.Height / Height : 1;
            bar.Value = End > 0 ? 1 - (Offset / End) : 1;
            follows = false;
        });
    }

    private ScrollList Follow(Action show)
    {
        Changed.Add(show);
        show();
        return this;
    }
}
