namespace Pelmora.Client;

/// <summary>
/// The player's emotes: those to be had come first, then the own ones, of which each page of the action menu shows a few. A tap on
/// one plays it. The pages are saved when the window closes and before anything is bought.
/// </summary>
public sealed class Animations : GameWindow
{
    private const int MostPages = 4;

    private static readonly PageLayout rows = new((418, 115), (237, 370))
    {
        Rows = 5, From = Corner.TopLeft, First = (1.4f, 0), Step = (0, 75), Slide = (0, 375), Scrolls = true,
    };

    private static readonly Lettering label = new(14, new Color(0, 0.1775143f, 0.8584906f)) { Fits = true };
    private static readonly Lettering flagged = new(13) { Shadow = Ink.Shadow, ShadowAt = (1, -1), Fits = true };

    private readonly Dictionary<string, TickBox> checkBoxPool = [];
    private Json animationsPrice = new();
    private Json menuPrice = new();
    private Json newAnimations = new();
    private Json saleJson = new();
    private Player playerPreview = null!;
    private PagedGrid<string> list = null!;
    private Tabs menus = null!;
    private SceneObject menuContainer = null!;
    private Label selectedText = null!;
    private string selectedMenu = "menu1";
    private string savedPages = "";

    /// <summary>The page of the ring that is being arranged.</summary>
    public string Page => selectedMenu;

    private int maxAnimations => Emotes.RoomOn(selectedMenu);

    private int selected => Emotes.Pages.Find(selectedMenu)?.Names.Count(Owned.Has) ?? 0;

    private static Json Owned => PlayerState.Section("buyedAnimations");

    /// <summary>Builds the list anew for the page that is arranged.</summary>
    public void loadAnimations()
    {
        list.Show([.. ForSale(), .. Emotes.Sorted(Owned.Names)], list.Page);
        ShowSelected();
    }

    /// <summary>Builds the column of the menu's pages anew.</summary>
    public void loadMenu()
    {
        menuContainer.DestroyChildren();
        float y = 0;
        for (int page = 1; page <= Emotes.Pages.Count; page++)
        {
            Image button = PageButton(page, (0, y), menuContainer);
            menus.Add(Emotes.PageName(page), button, Art("YellowButtonAnimChosen.png"));
            y -= button.Rect.Height + 5;
        }

        if (Emotes.Pages.Count < MostPages)
        {
            Button("GreenPlusAnim.png", (10, y), BuyMenu, on: menuContainer, name: "buyMenu");
        }

        menus.Chosen = selectedMenu;
    }

    /// <summary>Begins to arrange another page.</summary>
    public void menuClick(string menu)
    {
        selectedMenu = menu;
        menus.Chosen = selectedMenu;
        loadAnimations();
    }

    /// <summary>Puts an emote on the page or takes it off. On a full page the last one gives way.</summary>
    public void setCheckBox(string emote, TickBox box)
    {
        Json? page = Emotes.Pages.Find(selectedMenu) is { IsObject: true } there ? there : null;
        if (!box.IsOn)
        {
            page?.Remove(emote);
        }
        else
        {
            if (page is null)
            {
                Emotes.Pages[selectedMenu] = page = Json.Object();
            }
            else if (page.Count >= maxAnimations)
            {
                string last = page.NameAt(page.Count - 1);
                page.Remove(last);
                checkBoxPool.GetValueOrDefault(last).Alive()?.IsOn = false;
            }

            page[emote] = 1;
        }

        ShowSelected();
    }

    protected override void Keep()
    {
        if (Emotes.Pages.Write() != savedPages)
        {
            Save();
        }
    }

    protected override IEnumerator Build()
    {
        QuestEvents.Report("animationsPanelAction");
        savedPages = Emotes.Pages.Write();
        yield return LoadCatalogues(
            "//Shops//Sale.json", "//Shops//AnimationsPrice.json", "//Shops//MenuAnimationsPrice.json", "//Shops//NewAnimations.json");
        saleJson = Catalogue("Sale").Find("AnimationsShop") ?? new Json();
        animationsPrice = Catalogue("AnimationsPrice");
        menuPrice = Catalogue("MenuAnimationsPrice");
        newAnimations = Catalogue("NewAnimations");

        yield return Panel("AnimationsWindow");
        OnData("successfulPurchase", Bought);
        Label(T("Animation"), (141, 538), (309, 60), new Lettering(34) { Shadow = Ink.Shadow, Fits = true }, name: "title");
        Cross((559, 512));
        playerPreview = Avatar(Me.Look, (143, 66), 66, Clip((21, 12), (288, 499)));
        playerPreview.gender = Me.Gender;
        list = Paged<string>(rows, AddRow).Arrows(
            Arrow((472, 489), Pointing.Up, "YellowButtonUpAnim.png", name: "up"),
            Arrow((472, 71), Pointing.Down, "YellowButtonUpAnim.png", name: "down"));
        menus = new Tabs(menuClick);
        menuContainer = Holder((323, 388), name: "menu");
        selectedText = Label("", (336, 32), (242, 32), new Lettering(20) { Fits = true }, name: "selected");
        loadMenu();
        loadAnimations();
    }

    private void Save()
    {
        savedPages = Emotes.Pages.Write();
        Emotes.SavePages();
    }

    /// <summary>What can be bought. Each new emote changes places with the first one.</summary>
    private IEnumerable<string> ForSale()
    {
        string[] names = [.. Emotes.Sorted(animationsPrice.Names)];
        for (int i = 0; i < names.Length; i++)
        {
            if (newAnimations.Contains(names[i]))
            {
                (names[0], names[i]) = (names[i], names[0]);
            }
        }

        return names.Where(name => !Owned.Has(name));
    }

    private Image PageButton(int page, Pair at, SceneObject on)
    {
        Image face = Picture("YellowButtonAnim.png", at, on: on, name: Emotes.PageName(page));
        Label($"{T("Menu")} {page}", (0, 24), (84, 32),
            new Lettering(16, new Color(0.5333334f, 0.2235294f, 0.04705883f)) { Fits = true }, on: face);
        return face;
    }

    private void AddRow(string emote, Cell cell)
    {
        bool isFirst = cell.Index % rows.Rows == 0;
        Image back = Picture(isFirst ? "BkgButtonAnimFirst.png" : "BkgButtonAnim.png", default, Corner.TopLeft, cell, emote);
        back.OnTap(() => Play(emote));
        Image icon = Picture(Sheet("AnimationIcons")?[emote + ".png"], (23, 17), on: back);
        Label(T(emote), (0, -33), (86, 20), label, Corner.Center, icon);
        if (Owned.Has(emote))
        {
            AddOwned(emote, back);
        }
        else
        {
            AddForSale(emote, back);
        }
    }

    private void AddForSale(string emote, Image row)
    {
        if (saleJson.Has(emote))
        {
            Image flag = Picture("SaleFlagBFR.png", (164, 8), on: row);
            Label(T("blackfriday"), (17.4f, 0.39f), (61, 30), flagged with { Spacing = 0.6f }, Corner.Center, flag).Object.Rotation = 90;
            Label(saleJson.TextOf(emote) + "%", (-13, 15), (40, 19), flagged, Corner.Center, flag);
            Label(T("Sale"), (-12, 1), (34, 15), flagged with { Size = 11 }, Corner.Center, flag);
        }

        Button("GreenPlusAnim.png", (100, 10), () => Buy(emote), on: row, name: "buy" + emote).Object.LocalScale = new Vector2(0.7f);
        if (newAnimations.Contains(emote))
        {
            Image mark = Picture("NewAnim.png", (143, 0), Corner.TopLeft, row);
            mark.TakesTaps = false;
            Label(T("New"), (0, 2), (44, 18), new Lettering(14) { Fits = true }, Corner.Center, mark).Object.Rotation = 90;
        }
    }

    private void AddOwned(string emote, Image row)
    {
        bool chosen = Emotes.Pages.Find(selectedMenu)?.Has(emote) == true;
        checkBoxPool[emote] = Tick(chosen, (104, -17), box => setCheckBox(emote, box), Corner.TopLeft, row, "check" + emote);
    }

    private void ShowSelected() => selectedText.Text = $"{T("Selected")} {selected}/{maxAnimations}";

    /// <summary>The bulls are wide: the avatar makes room for them.</summary>
    private void Play(string emote)
    {
        SceneObject avatar = playerPreview.Object;
        avatar.LocalPosition = avatar.LocalPosition with { X = emote is "bullBlack" or "bullWhite" ? 124 : 143 };
        playerPreview.play(emote, true);
    }

    private void Buy(string emote)
    {
        if (animationsPrice.Find(emote) is { } offer)
        {
            int percent = saleJson.IntOf(emote);
            Ask("NewAnimation", emote, offer, percent).ShowPicture(Sheet("AnimationIcons")?[emote + ".png"]);
        }
    }

    private void BuyMenu()
    {
        string next = Emotes.PageName(Emotes.Pages.Count + 1);
        if (menuPrice.Find(next) is { } offer)
        {
            Buying buying = Ask("AnimationMenu", next, offer, 0);

            // It has no size until it lies on the panel.
            SceneObject preview = PageButton(Emotes.Pages.Count + 1, default, buying.container).Object;
            preview.LocalScale = Vector2.Zero;
            buying.Show(buying.setPreview(preview));
        }
    }

    private Buying Ask(string type, string name, Json offer, int percent)
    {
        Save();
        return Buying.Ask(type, Price.Of(offer).Less(percent), name: name, sale: percent);
    }

    /// <summary>The state has what was bought already, and the pages are saved.</summary>
    private void Bought(Json reply)
    {
        if (reply.Has("updateBuyedMenuAnimations") || reply.Has("updateBuyedAnimations"))
        {
            savedPages = Emotes.Pages.Write();
            loadMenu();
            loadAnimations();
        }
    }
}
