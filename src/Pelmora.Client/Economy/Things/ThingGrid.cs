namespace Pelmora.Client;

/// <summary>The player's things, three by three, each with a count as its window writes it.</summary>
internal sealed class ThingGrid
{
    private const float CountSize = 26;

    private readonly Dictionary<string, Image> faces = [];
    private readonly Func<string, string> countText;

    /// <param name="setUp">Is given each cell as it comes into view.</param>
    public ThingGrid(SceneObject on, Pair at, Func<string, string> countText, Action<string, Image> setUp)
    {
        this.countText = countText;
        var layout = new PageLayout(at, Size: (355, 354))
        {
            Columns = 3, Rows = 3, From = Corner.TopLeft, First = (7, 0), Step = (115, 118), Slide = (0, 354), Scrolls = true,
        };
        Pages = on.Paged<string>(layout, (thing, cell) =>
        {
            faces[thing] = cell.Object.ThingCell(thing, count: 0, corner: Corner.TopLeft);
            Recount(thing);
            setUp(thing, faces[thing]);
        });
    }

    public PagedGrid<string> Pages { get; }

    /// <summary>The cell of a thing, unless its page is out of sight.</summary>
    public Image? CellOf(string thing) => faces.GetValueOrDefault(thing).Alive();

    public void Recount(string thing) => CellOf(thing)?.Object.Find("count")!.Get<Label>()!.Rewrite(countText(thing), CountSize);

    public void Recount()
    {
        foreach (string thing in faces.Keys)
        {
            Recount(thing);
        }
    }
}
