namespace Pelmora.Client;

/// <summary>What the shop and the inventory of furniture have in common: a column of categories beside pages of nine pieces.</summary>
public abstract class FurnitureWindow : GameWindow
{
    private const int OnPage = 9;
    private const int InRow = 3;
    private const int CategoriesOnPage = 7;
    private const float StripStep = 40;

    /// <summary>Letters on the small marks of a tile.</summary>
    protected static readonly Lettering Small = new(19) { Shadow = Lettering.Soft, ShadowAt = (1, -1), Fits = true };

    private static readonly Color chosenColor = new(0.05f, 0.42f, 0.72f);
    private static readonly Vector2 tile = new(171, 144);
    private static readonly Color categoryColor = new(0.349f, 0.180f, 0.208f);
    private static readonly Lettering categoryLetters = new(20, categoryColor) { Fits = true };

    private readonly List<Routine> pictures = [];
    private readonly Dictionary<string, Label> captions = new(StringComparer.Ordinal);
    private List<string> items = [];
    private string shown = "";
    private PagedList column = null!;
    private PagedList pages = null!;

    /// <summary>Carries the tiles of the page on show with their marks.</summary>
    protected SceneObject Tiles => pages.Content;

    /// <summary>The whole column, from the top.</summary>
    protected abstract IReadOnlyList<string> Categories { get; }

    public override void resolutionChanged()
    {
        base.resolutionChanged();
        if (imagePanel.Exists())
        {
            // The title stands out above the panel's body.
            imagePanel.Rect.AnchoredPosition -= new Vector2(0, 19);
        }
    }

    /// <summary>Shows a category from its first page.</summary>
    public void generatePreviews(string category)
    {
        if (!Has(category))
        {
            return;
        }

        shown = category;
        foreach ((string name, Label caption) in captions)
        {
            caption.Color = name == category ? chosenColor : categoryColor;
        }

        items = ItemsOf(category);
        pages.Count = Math.Max(1, (items.Count + OnPage - 1) / OnPage);
        pages.Show(1);
    }

    protected abstract bool Has(string category);

    /// <summary>The names of a category's pieces in the order of the tiles.</summary>
    protected abstract List<string> ItemsOf(string category);

    /// <summary>Adds what is told about a piece to its tile, whose lower left corner is given.</summary>
    protected abstract void Mark(string category, string name, float x, float y);

    /// <summary>A tile was tapped.</summary>
    protected abstract void Choose(string category, string name);

    /// <summary>Everything on the panel, with this category on show.</summary>
    protected void LayOut(string category)
    {
        LayOut();
        column.Show(1 + (Categories.ToList().IndexOf(category) / CategoriesOnPage));
        generatePreviews(category);
    }

    private void LayOut()
    {
        Label(T("Furniture"), (304, 603), (309, 60), new Lettering(34, new Color(0.97f, 0.8f, 0.29f)) { Fits = true }, name: "furnitureLabel");
        Cross((854, 551));
        column = Pages((649, 112), (227, 428), step: (0, 427), inset: (0, -427), name: "categoryMasked");
        column.Count = (Categories.Count + CategoriesOnPage - 1) / CategoriesOnPage;
        float y = 366;
        foreach (string category in Categories)
        {
            Button button = Button("YellowButtonTwo.png", (6, y), T(category), () => generatePreviews(category), categoryLetters, on: column.Content, name: category);
            captions[category] = button.Object.Children[0].Get<Label>()!;
            y -= button.Object.Rect!.Height - 1;
            if (!Has(category))
            {
                button.Object.Get<Image>()!.Color = Color.White.WithAlpha(0.5f);
                button.Interactable = false;
            }
        }

        Button("YellowButtonUp.png", (739, 548), column.Previous, name: "arrowUp");
        Button("YellowButtonUp.png", (739, 103), column.Next, name: "arrowDown").Object.LocalScale = new Vector2(1, -1);

        Label counter = Label("1/1", (399, 8), (120, 40), 24, name: "pageText");
        pages = Pages((44, 76), (570, 518), step: (-570, 0), inset: (0, -517), build: BuildPage, name: "previewMasked");
        pages.Changed.Add(() => counter.Text = $"{pages.Current}/{pages.Count}");
        Button("YellowButtonUp.png", (611, 337), pages.Next, name: "arrowRight").Object.Rotation = -90;
        Button("YellowButtonUp.png", (50, 290), pages.Previous, name: "arrowLeft").Object.Rotation = 90;
    }

    /// <summary>A wallpaper is a narrow strip: it is shown hung, strip beside strip.</summary>
    private void ShowPiece(SceneObject face, string category, string name)
    {
        int beside = category == "Wall" ? 2 : 0;
        for (int strip = -beside; strip <= beside; strip++)
        {
            SceneObject box = strip == 0 ? face : face.Holder("strip", (strip * StripStep, strip * StripStep / 2));
            pictures.Add(StartRoutine(GUIManager.createFurniturePreview(box, tile, category == "Floor" ? 0.75f : 0.4f, category, name)));
        }
    }

    private void BuildPage(int page)
    {
        foreach (Routine picture in pictures)
        {
            picture.Stop();
        }

        pictures.Clear();
        if (items.Count == 0)
        {
            Label(T("NoFreeFurniture"), (85, 210), (400, 100), categoryLetters with { Size = 26 }, on: Tiles, name: "empty");
        }

        int first = (page - 1) * OnPage;
        for (int i = 0; i < OnPage && first + i < items.Count; i++)
        {
            string name = items[first + i];
            string category = shown;
            float x = (i < InRow ? 21 : 19) + (181 * (i % InRow));
            float y = 351 - (168 * (i / InRow));
            Image face = Picture("PreviewFurnitureShop.png", (x, y), on: Tiles, name: "previewMasked_" + name);
            face.Object.Add<Mask>().ShowsGraphic = true;
            ShowPiece(face.Object, category, name);
            Mark(category, name, x, y);
            face.OnTap(() => Choose(category, name));
        }
    }
}
