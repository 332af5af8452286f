namespace Pelmora.Client;

/// <summary>
/// A grid, strip or column that shows its entries a page at a time. It owns its arrows, its counter and the wheel, and only the
/// cells that can be seen exist.
/// </summary>
public sealed class PagedGrid<T> : Component
{
    private readonly Dictionary<int, Cell> cells = [];
    private PageLayout layout = null!;
    private Action<T, Cell> build = null!;
    private Slide slide = null!;
    private float wheel;

    /// <summary>Carries the cells.</summary>
    public SceneObject Content { get; private set; } = null!;

    public IReadOnlyList<T> Entries { get; private set; } = [];

    /// <summary>The page on show, from 1.</summary>
    public int Page { get; private set; } = 1;

    /// <summary>An empty list has one page.</summary>
    public int PageCount => Math.Max(1, (Entries.Count + layout.PerPage - 1) / layout.PerPage);

    /// <summary>Raised when another page or other entries are shown.</summary>
    public Signal Changed { get; } = new();

    /// <summary>It is empty until <see cref="Show"/>. <paramref name="build"/> puts one entry's elements on its cell.</summary>
    internal static PagedGrid<T> Lay(SceneObject on, PageLayout layout, Action<T, Cell> build, string name)
    {
        PagedGrid<T> grid = on.Clip(name, layout.At, layout.Size).Add<PagedGrid<T>>();
        grid.layout = layout;
        grid.build = build;
        grid.Content = grid.Object.Holder("content", corner: layout.From);
        grid.slide = new Slide(grid, grid.Content.Rect!);
        WheelArea.Lay(grid.Object, grid.Roll);
        return grid;
    }

    /// <summary>Lets two pictures turn the pages. One that leads nowhere is pale.</summary>
    public PagedGrid<T> Arrows(Component previous, Component next)
    {
        (Button back, Button on) = (previous.OnTap(Previous), next.OnTap(Next));
        return Follow(() =>
        {
            back.Enable(Page > 1);
            on.Enable(Page < PageCount);
        });
    }

    /// <summary>Lets a text read "2/5".</summary>
    public PagedGrid<T> Counter(Label counter) => Follow(() => counter.Text = $"{Page}/{PageCount}");

    /// <summary>Shows an element, such as a line that says what to do, only while there are no entries.</summary>
    public PagedGrid<T> WhenEmpty(Component hint) => Follow(() => hint.Object.ActiveSelf = Entries.Count == 0);

    /// <summary>
    /// Shows other entries at once. To stay where the player is, pass <see cref="Page"/>; a page that is gone gives the last.
    /// </summary>
    public void Show(IEnumerable<T> entries, int page = 1)
    {
        Entries = [.. entries];
        ShowPage(page);
    }

    /// <summary>Builds a page anew, without a slide.</summary>
    public void ShowPage(int page)
    {
        Page = Math.Clamp(page, 1, PageCount);
        slide.Jump(Rest);
        Drop(all: true);
        Fill();
    }

    /// <summary>Builds the page on show anew, after something about its entries has changed.</summary>
    public void Refresh() => ShowPage(Page);

    public void Next() => Turn(1);

    public void Previous() => Turn(-1);

    /// <summary>Where the content rests for the page on show.</summary>
    private Vector2 Rest => layout.Scrolls ? (Vector2)layout.Slide * (Page - 1) : Vector2.Zero;

    /// <summary>The entries that can be seen at rest; a scrolling list may show the beginning of the next page.</summary>
    private (int From, int To) Seen
    {
        get
        {
            int edge = !layout.Scrolls ? 0 : layout.Rows > 1 ? layout.Columns : 1;
            return ((Page - 1) * layout.PerPage, Math.Min(Entries.Count, (Page * layout.PerPage) + edge));
        }
    }

    private PagedGrid<T> Follow(Action show)
    {
        Changed.Add(show);
        show();
        return this;
    }

    private void Turn(int by)
    {
        if (Page + by < 1 || Page + by > PageCount)
        {
            return;
        }

        Page += by;
        if (!layout.Scrolls)
        {
            slide.Jump(-by * (Vector2)layout.Slide);
            Drop(all: true);
        }

        slide.To(Rest, () => Drop(all: false));
        Fill();
    }

    private void Roll(float notches)
    {
        // A touchpad sends many small parts of a notch.
        wheel += notches;
        if (MathF.Abs(wheel) >= 1)
        {
            Turn(-MathF.Sign(wheel));
            wheel = 0;
        }
    }

    private void Fill()
    {
        (int from, int to) = Seen;
        for (int index = from; index < to; index++)
        {
            if (!cells.ContainsKey(index))
            {
                Vector2 page = layout.Scrolls ? (Vector2)layout.Slide * (index / layout.PerPage) : Vector2.Zero;
                cells[index] = Cell.Lay(Content, index, layout.PlaceOf(index) - page, layout.From);
                build(Entries[index], cells[index]);
            }
        }

        Changed.Raise();
    }

    private void Drop(bool all)
    {
        (int from, int to) = Seen;
        foreach ((int index, Cell cell) in cells)
        {
            if (all || index < from || index >= to)
            {
                cell.Object.Destroy();
                cells.Remove(index);
            }
        }
    }
}
