namespace Pelmora.Client;

/// <summary>What the shop and the inventory of furniture have in common: a column of categories beside pages of nine pieces.</summary>
public abstract class FurnitureWindow : GameWindow
{
    private const float StripStep = 40;
    private const int MostOffered = 6;

    private static readonly PageLayout column = new((649, 112), (227, 428))
    {
        Rows = 7, First = (6, 366), Step = (0, 61), Slide = (0, 427), Scrolls = true,
    };

    private static readonly PageLayout grid = new((44, 76), (570, 518))
    {
        Columns = 3, Rows = 3, First = (19, 351), Step = (181, 168), Slide = (-570, 0),
    };

    private static readonly Lettering plum = new(20, Ink.Plum) { Fits = true };

    private Tabs shelves = null!;
    private PagedGrid<string> names = null!;
    private PagedGrid<string> tiles = null!;

    protected override Pair PanelShift => (0, -19);

    /// <summary>What a shelf without pieces says.</summary>
    protected virtual string EmptyShelfWords => T("NoFreeFurniture");

    /// <summary>Shows a category from its first page.</summary>
    public void generatePreviews(string category)
    {
        if (Has(category))
        {
            shelves.Chosen = category;
            tiles.Show(ItemsOf(category));
        }
    }

    protected abstract bool Has(string category);

    /// <summary>The names of a category's pieces in the order of the tiles.</summary>
    protected abstract List<string> ItemsOf(string category);

    /// <summary>
    /// Adds what is told about a piece. The point is its tile's lower left corner, and doesn't cut off what reaches over.
    /// </summary>
    protected abstract void Mark(string category, string name, SceneObject on);

    /// <summary>A tile was tapped.</summary>
    protected abstract void Choose(string category, string name);

    /// <summary>Everything on the panel: the column where the first full shelf is seen, and one category on show.</summary>
    protected void LayOut(string[] categories, string first)
    {
        Label(T("Furniture"), (304, 603), (309, 60), new Lettering(34, Ink.Gold) { Shadow = Ink.Shadow, Fits = true },
            name: "furnitureLabel");
        Cross((854, 551));
        shelves = new Tabs(generatePreviews);
        string[] full = [.. categories.Where(Has)];
        names = Paged<string>(column, AddCategory, name: "categoryMasked")
            .Arrows(Arrow((739, 548), Pointing.Up), Arrow((739, 65), Pointing.Down));
        names.Show(categories, PageOf(categories, full.FirstOrDefault(first)));
        tiles = Paged<string>(grid, AddTile, name: "previewMasked")
            .Arrows(Arrow((12, 290), Pointing.Left), Arrow((611, 290), Pointing.Right))
            .Counter(Label("", (399, 8), (120, 40), 24, name: "pageText"))
            .WhenEmpty(EmptyShelf(Has(first) ? [] : [.. full.Take(MostOffered)]));
        generatePreviews(first);
    }

    private void ShowPiece(Image tile, string category, string name)
    {
        if (category != "Wall")
        {
            tile.Object.ShowFurniture(category, name);
            return;
        }

        // A wallpaper is a narrow strip: it is shown hung, strip beside strip.
        for (int strip = -2; strip <= 2; strip++)
        {
            SceneObject box = tile.Object.Holder("strip", (strip * StripStep, (strip * StripStep / 2) - 6));
            box.Rect!.Size = tile.Rect.Size;
            box.ShowFurniture(category, name, scale: 0.4f);
        }

        tile.Object.Picture(Art("TileRim.png"));
    }

    /// <summary>Offers the shelves that are worth a look, the column being five pages long.</summary>
    private Image EmptyShelf(string[] offered)
    {
        Image picture = Picture("EmptyShelf.png", (209, 412), name: "empty");
        picture.TakesTaps = false;
        Label(EmptyShelfWords, (0, -96), (500, 80), plum with { Size = 24 }, Corner.BottomCenter, picture, "emptyText");
        foreach ((int place, string category) in offered.Index())
        {
            // They stand on the boards, in the middle.
            (int row, int along) = Math.DivRem(place, grid.Columns);
            int inRow = Math.Min(grid.Columns, offered.Length - (row * grid.Columns));
            Image face = NamePlate(category, ((along - ((inRow - 1) / 2f)) * 180, -166 - (168 * row)), Corner.BottomCenter, picture);
            face.Object.LocalScale = new Vector2(0.8f);
            face.OnTap(() =>
            {
                names.ShowPage(PageOf(names.Entries, category));
                generatePreviews(category);
                TapGuard.Lay(goPanel!, grid.At, grid.Size);
            });
        }

        return picture;
    }

    private static int PageOf(IEnumerable<string> categories, string category) =>
        1 + (categories.TakeWhile(other => other != category).Count() / column.PerPage);

    private Image NamePlate(string category, Pair at, Vector2 corner, Component on)
    {
        Image face = Picture("YellowButtonTwo.png", at, corner, on, category);
        Label(T(category), (10, 8), (194, 51), plum, on: face);
        return face;
    }

    private void AddCategory(string category, Cell cell) =>
        shelves.Add(category, NamePlate(category, default, default, cell), Art("YellowButtonTwoChosen.png")).Enable(Has(category));

    private void AddTile(string name, Cell cell)
    {
        string category = shelves.Chosen!;
        if (cell.Index % grid.PerPage < grid.Columns)
        {
            cell.Object.Rect!.AnchoredPosition += new Vector2(2, 0);
        }

        Image tile = Picture("PreviewFurnitureShop.png", default, on: cell, name: "previewMasked_" + name).AsTile();
        tile.OnTap(() => Choose(category, name));
        ShowPiece(tile, category, name);
        Mark(category, name, cell.Object);
    }
}
