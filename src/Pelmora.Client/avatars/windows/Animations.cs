using System.Globalization;

namespace Pelmora.Client;

/// <summary>
/// The player's emotes: those to be had come first, then the own ones, of which each page of the action menu shows a few. A tap on
/// one plays it. The pages are saved when the window closes and before anything is bought.
/// </summary>
public sealed class Animations : GameWindow
{
    private const int RowHeight = 75;
    private const int RowsOnPage = 5;
    private const int MostPages = 4;

    private static readonly Lettering label = new(14, new Color(0, 0.1775143f, 0.8584906f)) { Fits = true };
    private static readonly Lettering flagged = new(13) { Shadow = Lettering.Soft, ShadowAt = (1, -1), Fits = true };

    private readonly Dictionary<string, Image> checkBoxPool = [];
    private readonly Dictionary<string, Image> yellowButtonBkgPool = [];
    private Json animationsPrice = new();
    private Json menuPrice = new();
    private Json newAnimations = new();
    private Json saleJson = new();
    private Player playerPreview = null!;
    private PagedList list = null!;
    private SceneObject menuContainer = null!;
    private Label selectedText = null!;
    private string selectedMenu = "menu1";
    private int selectedMenuIndex = 1;
    private int selected;

    /// <summary>A page shows seven icons at most, and every one but the last needs one of them to lead on.</summary>
    private int maxAnimations => selectedMenuIndex == Menus.Count ? 7 : 6;

    private static Json Owned => Part("buyedAnimations");

    private static Json Menus => Part("menuAnimations");

    public void up() => list.Previous();

    public void down() => list.Next();

    public override void close()
    {
        Save();
        base.close();
    }

    /// <summary>Builds the list anew for the page that is arranged.</summary>
    public void loadAnimations()
    {
        checkBoxPool.Clear();
        list.Content.DestroyChildren();
        selected = 0;
        int row = 0;
        foreach (string emote in ForSale())
        {
            AddForSale(emote, AddRow(emote, row++));
        }

        foreach (string emote in Sorted(Owned.Names))
        {
            AddOwned(emote, AddRow(emote, row++));
        }

        list.Count = (row + RowsOnPage - 1) / RowsOnPage;
        ShowSelected();
    }

    /// <summary>Builds the column of the menu's pages anew.</summary>
    public void loadMenu()
    {
        yellowButtonBkgPool.Clear();
        menuContainer.DestroyChildren();
        float y = 0;
        for (int page = 1; page <= Menus.Count; page++)
        {
            int number = page;
            string name = Name(page);
            yellowButtonBkgPool[name] = Picture("YellowButtonBkgAnim.png", (13, y + 6), on: menuContainer);
            Image button = PageButton(page, (0, y), menuContainer);
            button.OnTap(() => menuClick(name, number));
            y -= button.Rect.Height + 5;
        }

        if (Menus.Count < MostPages)
        {
            Button("GreenPlusAnim.png", (10, y), BuyMenu, on: menuContainer, name: "buyMenu");
        }

        ShowMenu();
    }

    /// <summary>Begins to arrange another page.</summary>
    public void menuClick(string menu, int number)
    {
        selectedMenu = menu;
        selectedMenuIndex = number;
        ShowMenu();
        loadAnimations();
    }

    /// <summary>Puts an emote on the page or takes it off. On a full page the last one gives way.</summary>
    public void setCheckBox(string emote, Image box)
    {
        Json? page = Menus.Find(selectedMenu) is { IsObject: true } there ? there : null;
        if (!Toggle(box))
        {
            selected = Math.Max(0, selected - 1);
            page?.Remove(emote);
        }
        else
        {
            selected = Math.Min(maxAnimations, selected + 1);
            if (page is null)
            {
                Menus[selectedMenu] = page = Json.Object();
            }
            else if (page.Count >= maxAnimations)
            {
                string last = page.NameAt(page.Count - 1);
                page.Remove(last);
                if (checkBoxPool.TryGetValue(last, out Image? other))
                {
                    Toggle(other);
                }
            }

            page[emote] = 1;
        }

        ShowSelected();
    }

    protected override IEnumerator Build()
    {
        GameManager.instance.trackQuestEvent("animationsPanelAction", 1);
        AssetsManager assets = AssetsManager.instance;
        yield return assets.parallelLoad(
        [
            LoadJson("Sale", "//Shops//Sale.json"),
            LoadJson("AnimationsPrice", "//Shops//AnimationsPrice.json"),
            LoadJson("MenuAnimationsPrice", "//Shops//MenuAnimationsPrice.json"),
            LoadJson("NewAnimations", "//Shops//NewAnimations.json"),
        ]);
        saleJson = assets.getJSON("Sale")?.Find("AnimationsShop") ?? new Json();
        animationsPrice = assets.getJSON("AnimationsPrice") ?? new Json();
        menuPrice = assets.getJSON("MenuAnimationsPrice") ?? new Json();
        newAnimations = assets.getJSON("NewAnimations") ?? new Json();

        yield return Panel("AnimationsWindow");
        OnData("successfulPurchase", Bought);
        Label(T("Animation"), (141, 538), (309, 60), new Lettering(34) { Shadow = Lettering.Soft, Fits = true }, name: "title");
        Cross((559, 512));
        playerPreview = Avatar(Me.Look, (143, 66), 66, Clip((21, 12), (288, 499)));
        playerPreview.gender = Me.Gender;
        list = Pages((418, 115), (237, 370), step: (0, RowsOnPage * RowHeight));
        menuContainer = Holder((323, 388), name: "menu");
        selectedText = Label("", (336, 32), (242, 32), new Lettering(20) { Fits = true }, name: "selected");
        loadMenu();
        loadAnimations();
        Button upper = Button("YellowButtonUpAnim.png", (472, 489), up, name: "up");
        Button lower = Button("YellowButtonUpAnim.png", (472, 113), down, name: "down");
        lower.Object.LocalScale = new Vector2(1, -1);
        list.Watch(upper, lower);
    }

    private static Json Part(string key) => GameManager.initializationData.Find(key) ?? new Json();

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static string Name(int menu) => "menu" + Text(menu);

    /// <summary>By the alphabet, whatever the case.</summary>
    private static IEnumerable<string> Sorted(IEnumerable<string> names) =>
        names.OrderBy(name => name, StringComparer.OrdinalIgnoreCase).ThenByDescending(name => name, StringComparer.Ordinal);

    private static void Save() => SocketDataCommunication.Send("saveMenuAnimations", ("menuAnimations", Menus));

    /// <summary>What can be bought. Each new emote changes places with the first one.</summary>
    private IEnumerable<string> ForSale()
    {
        string[] names = [.. Sorted(animationsPrice.Names)];
        for (int i = 0; i < names.Length; i++)
        {
            if (newAnimations.Contains(names[i]))
            {
                (names[0], names[i]) = (names[i], names[0]);
            }
        }

        return names.Where(name => !Owned.Has(name));
    }

    private Image PageButton(int page, Spot at, SceneObject on)
    {
        Image face = Picture("YellowButtonAnim.png", at, on: on, name: Name(page));
        Label($"{T("Menu")} {Text(page)}", (0, 24), (84, 32), new Lettering(16, new Color(0.5333334f, 0.2235294f, 0.04705883f)) { Fits = true }, on: face);
        return face;
    }

    private Image AddRow(string emote, int row)
    {
        Image back = Picture("BkgButtonAnim.png", (1.4f, -row * RowHeight), Corner.TopLeft, list.Content, emote);
        back.OnTap(() => Play(emote));
        Image icon = Picture(Sheet("AnimationIcons")?[emote + ".png"], (23, 17), on: back);
        Label(T(emote), (0, -33), (86, 20), label, Corner.Center, icon);
        return back;
    }

    private void AddForSale(string emote, Image row)
    {
        if (saleJson.Has(emote))
        {
            Image flag = Picture("SaleFlagBFR.png", (164, 8), on: row);
            Label(T("blackfriday"), (17.4f, 0.39f), (61, 30), flagged with { Spacing = 0.6f }, Corner.Center, flag).Object.Rotation = 90;
            Label(saleJson.TextOf(emote) + "%", (-13, 15), (40, 19), flagged, Corner.Center, flag);
            Label(T("Sale"), (-14, 1), (29, 14), flagged with { Size = 9 }, Corner.Center, flag);
        }

        Button("GreenPlusAnim.png", (100, 10), () => Buy(emote), on: row, name: "buy" + emote).Object.LocalScale = new Vector2(0.7f);
        if (newAnimations.Contains(emote))
        {
            Image mark = Picture("NewAnim.png", (143, 0), Corner.TopLeft, row);
            mark.TakesTaps = false;
            Label(T("New"), (2.3f, -0.9f), (112, 32), new Lettering(14) { Fits = true }, Corner.Center, mark).Object.Rotation = 90;
        }
    }

    private void AddOwned(string emote, Image row)
    {
        bool chosen = Menus.Find(selectedMenu)?.Has(emote) == true;
        selected += chosen ? 1 : 0;
        checkBoxPool[emote] = CheckBox(chosen, (104, -17), box => setCheckBox(emote, box), Corner.TopLeft, row, "check" + emote);
    }

    private void ShowSelected() => selectedText.Text = $"{T("Selected")} {Text(selected)}/{Text(maxAnimations)}";

    private void ShowMenu()
    {
        foreach ((string menu, Image highlight) in yellowButtonBkgPool)
        {
            highlight.Object.ActiveSelf = menu == selectedMenu;
        }
    }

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
        string next = Name(Menus.Count + 1);
        if (menuPrice.Find(next) is { } offer)
        {
            Buying buying = Ask("AnimationMenu", next, offer, 0);

            // It has no size until it lies on the panel.
            SceneObject preview = PageButton(Menus.Count + 1, default, buying.container).Object;
            preview.LocalScale = Vector2.Zero;
            buying.Show(buying.setPreview(preview));
        }
    }

    private static Buying Ask(string type, string name, Json offer, int percent)
    {
        Save();
        return Buying.Ask(type, Price.Of(offer).Less(percent), name: name, sale: percent);
    }

    /// <summary>The state has what was bought already.</summary>
    private void Bought(Json reply)
    {
        if (reply.Has("updateBuyedMenuAnimations") || reply.Has("updateBuyedAnimations"))
        {
            loadMenu();
            loadAnimations();
        }
    }
}
