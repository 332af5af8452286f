namespace Pelmora.Client;

/// <summary>
/// The fitting room that the clothes shops and the wardrobe share: the player's double before the mirror, the category buttons, the
/// strip of tiles, and the colours that a VIP may choose.
/// </summary>
public abstract class FittingWindow : GameWindow
{
    /// <summary>The tint that leaves an item as it was drawn.</summary>
    private const string NoTint = "808080";

    private static readonly PageLayout stripLayout = new(At: (105, 40), Size: (675, 220))
    {
        Columns = 5, First = (20, 0), Step = (128, 0), Slide = (-640, 0),
    };

    private PagedGrid<string> strip = null!;
    private Action<string, Cell> addTile = null!;
    private SceneObject mainCategoriesGO = null!;
    private Tabs buttons = null!;
    private Tabs tiles = null!;
    private string shownTab = "";
    private bool isEmpty;

    /// <summary>The double that everything is tried on.</summary>
    public Player playerPreview { get; private set; } = null!;

    /// <summary>What the strip shows and the colours act on: "Skin" for the skins, empty for whole looks.</summary>
    public string currentCategory { get; private set; } = "";

    /// <summary>Null for a player without VIP.</summary>
    public ColorTray? colorPicker { get; private protected set; }

    /// <summary>The player was a VIP when the window opened, and sees the clothes of both genders.</summary>
    protected bool vipOK { get; } = Vip.IsActive;

    protected string gender { get; } = Me.Gender;

    /// <summary>The buttons that the window opens with.</summary>
    protected abstract IEnumerable<string> mainCategories { get; }

    /// <summary>True if the colours take over what is worn without telling it back as a change.</summary>
    protected virtual bool ShowsColorsQuietly => true;

    /// <summary>Shows what belongs to a button: a tab with its buttons, a category, the skins or the looks.</summary>
    public virtual void generateCategories(string name)
    {
        if (name is "Main" or "Back")
        {
            generatePreviews("Top");
            ShowButtons(mainCategories);
        }
        else if (ClothesCategories.Groups.TryGetValue(name, out string[]? group))
        {
            generatePreviews(group[0]);
            ShowButtons(["Back", .. group.Where(HasItems)]);
            if (!group.Any(HasItems))
            {
                Notices.Show("NoClothesHere");
            }
        }
        else
        {
            ShowTab(name);
        }

        buttons.Chosen = shownTab;
        ShowColorPicker();
    }

    /// <summary>Lists the items of one category.</summary>
    public abstract void generatePreviews(string category);

    /// <summary>What the round button beside the mirror does.</summary>
    public abstract void refresh();

    public virtual void takeOff(string category)
    {
        if (category == ClothesCategories.SwimRing)
        {
            playerPreview.play("stay", true);
        }

        playerPreview.removeClothes(category, true);
        MarkWornTile();
    }

    /// <summary>Lays out the colours anew for the present category, in the mode that its item is coloured in.</summary>
    public virtual void ShowColorPicker()
    {
        if (!Vip.IsActive)
        {
            return;
        }

        if (colorPicker is null)
        {
            SmallButton("switchPicker", (86, 260), T("Change"), SwitchColoring);
        }

        bool overlay = !playerPreview.m_clothes.TryGetValue(currentCategory, out string[]? entry) || entry is [_, _, "1", ..];
        colorPicker?.Object.Destroy();
        Image plate = Picture("ColourTray.png", (45, 308), name: overlay ? "colorPickerNew" : "colorPickerOld");
        plate.Object.LocalScale = new Vector2(1.2f);
        colorPicker = ColorTray.Lay(plate, overlay, Art);
        if (ShowsColorsQuietly)
        {
            colorPicker.Show(playerPreview, currentCategory);
        }

        colorPicker.Report(ColorChangedHandler, SlidersChangedHandler);
        if (!ShowsColorsQuietly)
        {
            colorPicker.Show(playerPreview, currentCategory);
        }
    }

    public void ColorChangedHandler(Color color, bool useOverlay)
    {
        playerPreview.SetColor(currentCategory, color, useOverlay);
        LookChanged();
    }

    public void SlidersChangedHandler(float value, string field)
    {
        playerPreview.SetPalitre(currentCategory, value, field);
        LookChanged();
    }

    /// <summary>Whether a category gets a button.</summary>
    protected abstract bool HasItems(string category);

    /// <summary>Fills the strip for a button that has no others under it.</summary>
    protected abstract void ShowTab(string name);

    /// <summary>The double was dressed or coloured otherwise.</summary>
    protected virtual void LookChanged()
    {
    }

    /// <summary>Goes by the gender tags in an item's name, or in the "Gender" of a look.</summary>
    protected bool MayWear(string tags) => vipOK || ClothesCategories.Suits(tags, gender);

    /// <summary>Puts up the room, with the strip and the buttons still empty.</summary>
    protected IEnumerator BuildFittingRoom()
    {
        yield return Panel("ClothesWindow");
        Sheet("ClothesShopIcons");
        playerPreview = Previews.Avatar(goPanel!, 445, 309, 55);
        playerPreview.gender = gender;
        buttons = new Tabs(generateCategories);
        tiles = new Tabs(static _ => { });
        Dress(Me.Look, whole: false);

        mainCategoriesGO = Holder((571, 323), name: "mainCategoriesGO");
        strip = Paged<string>(stripLayout, (name, cell) => addTile(name, cell), name: "previewsContainerMasked").Arrows(
            Arrow((58, 86), Pointing.Back, "ArrowShop.png", name: "ArrowLeft"),
            Arrow((780.6f, 86), Pointing.Up, "ArrowShop.png", name: "ArrowRight"));
        strip.WhenEmpty(Label(T("NoClothesHere"), (145, 105), (595, 60), new Lettering(24, Ink.Cocoa) { Fits = true }, name: "empty"));
        Label pageText = Label("1/1", (364, -1), (150, 40), 22, name: "pageText");
        strip.Changed.Add(() => pageText.Text = $"{strip.Page}/{(isEmpty ? 0 : strip.PageCount)}");
        Button("Refresh.png", (297, 282), refresh);
        Cross((748, 618));
    }

    /// <summary>Shows other tiles from their first page.</summary>
    /// <param name="tab">The button that they belong to.</param>
    /// <param name="spare">One more tile after the last, which isn't counted as goods.</param>
    protected void List(string tab, string category, IReadOnlyCollection<string> names, Action<string, Cell> tile, string? spare = null)
    {
        (shownTab, currentCategory, addTile, isEmpty) = (tab, category, tile, names.Count == 0);
        buttons.Chosen = tab;
        strip.Show(spare is null ? names : [.. names, spare]);
        MarkWornTile();
    }

    /// <summary>Marks what the player has got since the tiles were laid.</summary>
    protected void RefreshTiles() => strip.Refresh();

    /// <summary>Lets the tile of an item react, and show a rim while the double wears it.</summary>
    protected void OnItemTap(Image tile, string item, Action tap)
    {
        tiles.Add(item, tile);
        tile.OnTap(() =>
        {
            tap();
            MarkWornTile();
        });
    }

    protected void ShowButtons(IEnumerable<string> names)
    {
        bool isTurned = mainCategoriesGO.Children.Count > 0;
        mainCategoriesGO.DestroyChildren();
        foreach ((int index, string name) in names.Index())
        {
            Image face = Picture(name + ".png", (76 * (index % 3), 195 - (95 * (index / 3))), on: mainCategoriesGO, name: name);
            face.Object.Add<Description>();
            buttons.Add(name, face);
            if (isTurned)
            {
                // "Back" comes to lie where "Clothes" was clicked.
                TapGuard.Lay(face.Object);
            }
        }
    }

    /// <summary>Puts one item on the double, in its own colours or in those that it was given.</summary>
    protected void PutOn(string category, string item, string[]? dyed = null)
    {
        colorPicker?.Reset();
        bool floats = category == ClothesCategories.SwimRing || playerPreview.m_clothes.ContainsKey(ClothesCategories.SwimRing);
        playerPreview.play(floats ? "swimmingLayPreview" : "stay", !floats);
        Dress(new Look { [category] = dyed ?? [item, NoTint] }, whole: false);
        if (dyed is not null)
        {
            ShowColorPicker();
        }
    }

    /// <summary>An entry of a look whose item isn't as it was drawn.</summary>
    protected static bool IsDyed(string[] entry) => entry is [_, _, "1", ..] or [_, not ("0" or NoTint), ..];

    /// <summary>The double counts as dressed at once; of several changes that wait for their files the last one is seen.</summary>
    /// <param name="whole">What the look doesn't have is taken off.</param>
    protected void Dress(Look look, bool whole)
    {
        if (whole && !look.ContainsKey(ClothesCategories.SwimRing))
        {
            playerPreview.play("stay", true);
        }

        playerPreview.StartRoutine(playerPreview.Wear(look, whole, true));
        MarkWornTile();
    }

    /// <summary>The world keeps a swim ring aside for the pool, and the player is told where it went.</summary>
    protected void TellOfSwimRing()
    {
        if (playerPreview.m_clothes.ContainsKey(ClothesCategories.SwimRing))
        {
            Notices.Show("AquaParkSwimmingWarning");
        }
    }

    protected void SmallButton(string name, Pair at, string caption, Action tap, float scale = 0.7f, Base on = default)
    {
        Button button = Button("YellowButtonTwo.png", at, caption, tap, new Lettering(30, Color.Hex(0x6E3309)), on: on, name: name);
        button.Object.LocalScale = new Vector2(scale);
    }

    private void MarkWornTile() => tiles.Chosen = playerPreview.m_clothes.GetValueOrDefault(currentCategory)?[0];

    /// <summary>From a plain tint to overlay colouring and back. It is seen with the next colour that is picked.</summary>
    private void SwitchColoring()
    {
        Look worn = playerPreview.m_clothes;
        if (worn.TryGetValue(currentCategory, out string[]? entry))
        {
            worn[currentCategory] = entry.Length > 2
                ? [entry[0], entry[1], entry[2] == "1" ? "0" : "1", .. entry[3..]]
                : [entry[0], entry.ElementAtOrDefault(1) ?? "0", "1"];
            ShowColorPicker();
        }
    }
}
