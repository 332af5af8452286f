/*
 * Runs the scene in which a new player is put together. Build loads texts, sheets and the JSON
 * catalogue in turn, lays out the panel and then fills the preview grid. Taps on categories,
 * arrows and the gender button change currentCategory, currentPage and gender, and
 * generatePreviews redraws the grid from these, so they must be set before it is called. Choose
 * dresses the large figure, and Create sends what that figure wears to the server. While
 * inCreation is set, the buttons and cells ignore taps.
 */
using System.Globalization;

namespace Pelmora.Client;

/// <summary>A new player's first minute: choosing a gender, a face, clothes and a name. The state isn't there yet.</summary>
public sealed class CharacterCreation : SceneScript
{
    /// <summary>
    /// Three rows of three. AddCell lays out by threes, so another number here changes how many
    /// rows the clipped area has to hold.
    /// </summary>
    private const int perPage = 9;
    private const int longestNickname = 15;

    /// <summary>A server that hasn't answered by then won't.</summary>
    private const double longestCreation = 15;

    /// <summary>
    /// Each name is a key of the catalogue, the name of an icon and the name of a button at once.
    /// Shorts aren't listed, as they are offered under Pants.
    /// </summary>
    private static readonly string[] categories = ["Hair", "Eyebrows", "Eye", "Mouth", "Top", "Pants", "Shoes", "Skin"];
    private static readonly Color ink = new(0.05446779f, 0.4721563f, 0.6792453f);
    private static readonly Lettering caption = new(27) { Shadow = ink, Fits = true };

    /// <summary>
    /// The routines that dress the figures of the page on view, kept so that they can be stopped
    /// when the page goes.
    /// </summary>
    private readonly List<Routine> previews = [];
    private Replies? replies;
    private List<(string Name, string Category)> items = [];
    /// <summary>
    /// Category and gender that items was built for, joined to one string. Turning a page leaves it
    /// as it is, so the catalogue isn't searched again.
    /// </summary>
    private string itemsOf = "";
    private string currentCategory = "";
    private string gender = "GenM";
    /// <summary>
    /// Counts from 1, while the start index given to generatePreviews counts from 0.
    /// </summary>
    private int currentPage = 1;
    private bool inCreation;

    private Json catalogue = new();
    private Json defaultGenF = new();
    private Json defaultGenM = new();
    private Atlas? sheet;
    private Backdrop? backdrop;
    private Image panel = null!;
    private SceneObject cells = null!;
    private Label pageText = null!;
    private Label genderText = null!;
    private InputField nickname = null!;
    private Player player = null!;
    private Routine? dressing;

    /// <summary>
    /// Rounds up: 9 items make (9 + 8) / 9 = 1 page, 10 items make 2. No items make 0 pages, and
    /// then Turn refuses both directions.
    /// </summary>
    private int CountPages => (items.Count + perPage - 1) / perPage;

    /// <summary>Shows a page of a category.</summary>
    public void generatePreviews(string category, int startIndex)
    {
        // The routines dress figures inside the cells, so they are stopped before those cells are
        // destroyed.
        foreach (Routine preview in previews)
        {
            preview.Stop();
        }

        previews.Clear();
        foreach (SceneObject cell in cells.Children.ToArray())
        {
            cell.Destroy();
        }

        currentCategory = category;
        if (itemsOf != category + gender)
        {
            itemsOf = category + gender;
            // Shorts follow the trousers in the list but keep their own category, so a tapped pair
            // is worn and sent as Shorts.
            items = [.. Offered(category), .. category == "Pants" ? Offered("Shorts") : []];
        }

        // The page shown comes from currentPage, not from startIndex, so callers keep the two in
        // step.
        pageText.Text = $"{Number(currentPage)}/{Number(CountPages)}";
        // The last page may be short: of 20 items, start index 18 gives cells 0 and 1.
        for (int i = startIndex; i < Math.Min(startIndex + perPage, items.Count); i++)
        {
            AddCell(i - startIndex, items[i]);
        }
    }

    public void leftPreviews() => Turn(-1);

    public void rightPreviews() => Turn(1);

    /// <summary>Begins again with the other gender's usual look.</summary>
    public void changeGender()
    {
        // Comes first, because the default look, the caption and the offered items are all chosen
        // by this field.
        gender = gender == "GenM" ? "GenF" : "GenM";
        player.gender = gender;
        Dress(DefaultLook(), true);
        ShowGender();
        currentPage = 1;
        generatePreviews(currentCategory, 0);
    }

    protected override void Started() => StartRoutine(Build());

    protected override void Destroyed()
    {
        // There are no replies to stop if Build ended early, and the socket may be gone before the
        // scene is.
        replies?.Stop(SocketDataCommunication.IsThere ? SocketDataCommunication.instance.onMessage : null);
        // Panel and backdrop hang in the common window layer and not under this scene, so they are
        // taken away here. Either may never have been made.
        panel.Alive()?.Object.Destroy();
        backdrop.Alive()?.Object.Destroy();
    }

    private static string T(string key) => LocalizationManager.instance.GetLocalizedValue(key);

    private static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Gives the loads to parallelLoad without running them. ParseAtlas later finds the results
    /// under the same key with Texture and Xml added.
    /// </summary>
    private static IEnumerable<IEnumerator> Load(string key, string file)
    {
        yield return AssetsManager.instance.loadWWW2DTexture(key + "Texture", AssetsManager.Address(file + ".crn"));
        yield return AssetsManager.instance.loadWWWXML(key + "Xml", AssetsManager.Address(file + ".xml"));
    }

    private static IEnumerator LoadJson(string key, string folder) =>
        AssetsManager.instance.loadWWWJSON(key, AssetsManager.Address($"//{folder}{key}.json"));

    /// <summary>
    /// An absent file gives an empty look, so dressing still has something to work with.
    /// </summary>
    private static Json Look(string key)
    {
        Json look = AssetsManager.instance.getJSON(key) ?? new Json();
        look.Remove("SkinID");
        return look;
    }

    private IEnumerator Build()
    {
        AssetsManager assets = AssetsManager.instance;
        // The texts come first, since the captions made below are looked up in them.
        yield return LocalizationManager.instance.LoadLocalizedText("localizedText_" + GameManager.language);
        yield return assets.parallelLoad([.. Load("AcceptanceOfConditions", "//Windows//AcceptanceOfConditionsAtlas"), .. Load("GUIElements", "//GUIElements//GUIElements")]);
        // Opened between the two loads, as its own sheets are there by now and the larger rest is
        // still to come.
        AcceptanceOfConditions.Open();
        m_progress = 0.1;
        yield return assets.parallelLoad(
        [
            .. Load("CharacterCreation", "//CharacterCreation//CharacterCreationAtlas"),
            .. Load("CharacterCreationIcons", "//CharacterCreation//CharacterCreationIcons"),
            .. Load("Gears", "//GUIElements//GearsAtlas"),
            LoadJson("DefaultGenF", ""),
            LoadJson("DefaultGenM", ""),
            LoadJson("CharacterCreation", "CharacterCreation//"),
        ]);
        defaultGenF = Look("DefaultGenF");
        defaultGenM = Look("DefaultGenM");
        catalogue = assets.getJSON("CharacterCreation") ?? new Json();
        sheet = assets.ParseAtlas("CharacterCreationTexture", "CharacterCreationXml");
        // Without the sheet there is nothing to build from. The routine ends before m_isDone is
        // set, and the notification is given a way to enter the scene anew.
        if (sheet is null)
        {
            Main.instance.showErrorNotif(Main.Say("The world can't be reached at the moment", "Мир сейчас недоступен"), static () => Main.instance.Travel("CharacterCreation"));
            yield break;
        }

        m_progress = 0.3;
        backdrop = Backdrop.Lay(GameManager.instance.windowsGUI, BuiltInPictures.Get("Start", "Street.png"));
        panel = GameManager.instance.windowsGUI.Picture(sheet["CharacterCreationBkg.png"], corner: Corner.Center, name: "CharacterCreationBkg.crn");
        Vector2 middle = panel.Rect.Size / 2;
        player = Previews.Avatar(panel.Object, middle.X - 232, middle.Y - 222, 105);
        player.gender = gender;
        Dress(DefaultLook(), false);
        yield return null;
        // These three make the cells, the page text and the gender text, which generatePreviews
        // and ShowGender write to, so they come before the first page is drawn.
        AddCategories();
        AddPages();
        AddChoices();
        m_progress = 0.7;
        yield return null;
        generatePreviews("Hair", 0);
        replies = new Replies(this);
        // Once the server reports the character as created, init is sent. The buttons stay locked
        // meanwhile.
        replies.Hear(
            SocketDataCommunication.instance.onMessage,
            "successfullCreatedCharacter",
            static _ => SocketDataCommunication.SendJson(new Json { { "command", "init" } }));
        yield return null;
        m_progress = 1;
        m_isDone = true;
    }

    private void AddCategories()
    {
        Atlas? icons = AssetsManager.instance.ParseAtlas("CharacterCreationIconsTexture", "CharacterCreationIconsXml");
        float y = 570;
        foreach (string category in categories)
        {
            Image button = Button("Category.png", category, (426, y), () => Open(category));
            button.Object.Picture(icons?[category + ".png"], (9, 4)).Object.LocalScale = new Vector2(0.8f);
            // Buttons are stacked downwards, 2 apart, by the height of the one just placed.
            y -= button.Rect.Height + 2;
        }
    }

    private void AddPages()
    {
        SceneObject area = panel.Object.Clip("previewsContainerMasked", (532, 76), (423, 583));
        // The holder sits at 583, the height of the clipped area, so cells are placed from the top
        // edge with negative heights.
        cells = area.Holder("previewsContainer", (0, 583));
        Button("Arrow.png", "right", (892, 20), rightPreviews);
        Image left = Button("Arrow.png", "left", (600, 20), leftPreviews);
        // The same arrow picture, mirrored to point the other way.
        left.Object.LocalScale = new Vector2(-1, 1);
        pageText = panel.Object.Text("1/1", (684, 25), (114, 40), new Lettering(27, ink), name: "currentPageGO");
    }

    private void AddChoices()
    {
        Button("Create.png", "create", (139, 39), Create).Object.Text(T("BeginGame"), default, (260, 65), caption, name: "createTextGO");
        Button("ChangeGender.png", "changeGender", (139, 583), changeGender)
            .Object.Text(T("ChangeGenderCreation"), default, (260, 50), caption, name: "changeGenderTextGO");
        genderText = panel.Object.Text("", (121, 632), (298, 40), caption, name: "genderTextGO");
        ShowGender();
        var typed = new Lettering(23) { Font = Lettering.Mono, Align = Alignment.MiddleLeft };
        nickname = panel.Object.Input((165, 677), (211, 30), typed, longestNickname, T("EnterNickname"), name: "EnterNickname");
    }

    /// <summary>
    /// The lock is looked at when the button is tapped, not when it is made, so setting inCreation
    /// is enough to silence all buttons made here.
    /// </summary>
    private Image Button(string sprite, string name, Spot at, Action tap)
    {
        Image button = panel.Object.Picture(sheet?[sprite], at, name: name);
        button.OnTap(() =>
        {
            if (!inCreation)
            {
                Sounds.Click();
                tap();
            }
        });
        return button;
    }

    private void Open(string category)
    {
        currentPage = 1;
        generatePreviews(category, 0);
    }

    /// <summary>
    /// Steps beyond either end are ignored. With 20 items there are 3 pages: from page 1 a step
    /// forward starts at index 9, and from page 3 it does nothing.
    /// </summary>
    private void Turn(int pages)
    {
        if (currentPage + pages >= 1 && currentPage + pages <= CountPages)
        {
            currentPage += pages;
            generatePreviews(currentCategory, (currentPage - 1) * perPage);
        }
    }

    /// <summary>
    /// An item belongs to a gender if its name contains GenM or GenF, in exactly this case. A
    /// category missing from the catalogue offers nothing.
    /// </summary>
    private IEnumerable<(string Name, string Category)> Offered(string category) =>
        from item in catalogue.Find(category)?.Names ?? []
        where item.Contains(gender, StringComparison.Ordinal)
        select (item, category);

    /// <summary>One item on a figure, of which the cell shows the part that matters.</summary>
    private void AddCell(int number, (string Name, string Category) item)
    {
        Image cell = cells.Picture(sheet?["Preview.png"], name: "preview");
        Vector2 step = cell.Rect.Size + new Vector2(10);
        // Cell 4 is in column 4 % 3 = 1 and row 4 / 3 = 1, so it lies one step right of and one
        // step below the first.
        cell.Rect.AnchoredPosition = new Vector2(13 + (number % 3 * step.X), -192 - (number / 3 * step.Y));
        cell.Object.Add<Mask>().ShowsGraphic = true;
        cell.OnTap(() => Choose(item));
        (Spot at, float scale, bool onHead) = currentCategory switch
        {
            "Hair" => (new Spot(63, -74), 62, true),
            "Eyebrows" or "Eye" or "Mouth" => (new Spot(61, -205), 110, true),
            "Top" => (new Spot(69, -38), 85, false),
            "Pants" => (new Spot(69, 40), 85, false),
            "Shoes" => (new Spot(67, 88), 110, false),
            _ => (new Spot(66, 14), 46f, false),
        };
        // Place and size follow the open category and not the item's own, so Shorts are framed
        // like Pants.
        Player figure = Previews.Avatar(cell.Object, at.X, at.Y, scale);
        var look = new Look { [item.Category] = [item.Name, "0"] };
        if (onHead)
        {
            // Items for the head are shown on a skin entry of their own instead of on a bare item.
            look["Skin"] = ["SkinForHairs", "0"];
        }

        previews.Add(StartRoutine(figure.Wear(look, false, true)));
    }

    /// <summary>
    /// Cells aren't made by Button, so the lock is checked here again. An earlier choice isn't
    /// stopped, which lets items of different categories load side by side.
    /// </summary>
    private void Choose((string Name, string Category) item)
    {
        if (!inCreation)
        {
            Sounds.Click();
            dressing = StartRoutine(player.Wear(new Look { [item.Category] = [item.Name, "808080"] }, false, true));
        }
    }

    /// <summary>
    /// The type is written as Client.Look because Look alone would mean the method above.
    /// </summary>
    private Look DefaultLook() => Client.Look.From(gender == "GenM" ? defaultGenM : defaultGenF);

    private void Dress(Look look, bool deleteOldWeared)
    {
        // A whole look replaces what is still loading, so the newest earlier routine is stopped
        // before the new one starts.
        dressing?.Stop();
        dressing = StartRoutine(player.Wear(look, deleteOldWeared, true));
    }

    private void ShowGender() => genderText.Text = $"{T("Gender")}: {T(gender)}";

    private void Create()
    {
        // A name of nothing but spaces counts as none: the field is emptied and focused, and
        // nothing is sent.
        if (string.IsNullOrWhiteSpace(nickname.Text))
        {
            GUIManager.instance?.showNotification(T("EnterNickname"));
            nickname.Text = "";
            nickname.Focus();
            return;
        }

        // Locked before anything is sent, so a second tap can't send the command twice.
        // WaitForServer unlocks it.
        inCreation = true;
        StartRoutine(WaitForServer());
        SocketDataCommunication.SendJson(new Json
        {
            { "command", "createCharacter" },
            { "gender", gender },
            { "look", Worn() },
            { "nickname", nickname.Text },
        });
    }

    /// <summary>Of each category the item and its colour.</summary>
    private Json Worn()
    {
        var look = Json.Object();
        foreach ((string category, string[] entry) in player.clothes)
        {
            // An entry that holds just an item goes out with "0" as its colour.
            look[category] = Json.Array([entry[0], entry.Length > 1 ? entry[1] : "0"]);
        }

        return look;
    }

    /// <summary>Turns the gears. A server that doesn't answer gives the buttons back, so that the player can try again.</summary>
    private IEnumerator WaitForServer()
    {
        SceneObject busy = BusyGears.Show(panel.Object);
        // Watches the clock, not the reply: if the routine is still running after 15 seconds, it
        // unlocks the buttons and reports an error.
        yield return Wait.Seconds(longestCreation);
        busy.Destroy();
        inCreation = false;
        GUIManager.instance?.showNotification(T("VKPromoActionError"));
    }
}
