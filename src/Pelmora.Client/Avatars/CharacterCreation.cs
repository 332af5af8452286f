/*
 * Build loads texts, sheets and three JSON files, then lays out a panel with category buttons, a
 * page of item cells, a name field and a large preview figure. Tapping a category or an arrow
 * leads to generatePreviews, which fills categoryData from the catalogue and makes one small
 * dressed figure per cell; tapping a cell dresses the large figure through Dress. The look that
 * figure wears is the only record of the choices: ShowChosen reads it to mark cells, and Create
 * sends it to the server. All of this rests on the fields that Build fills, so nothing here can be
 * called before it has run.
 */
using System.Globalization;

namespace Pelmora.Client;

/// <summary>A new player's first minute: choosing a gender, a face, clothes and a name. The state isn't there yet.</summary>
public sealed class CharacterCreation : SceneScript
{
    /// <summary>
    /// AddCell lays cells out in three columns, so a full page makes three rows.
    /// </summary>
    private const int PerPage = 9;
    private const int LongestNickname = 15;

    private static readonly string[] categories = ["Hair", "Eyebrows", "Eye", "Mouth", "Top", "Pants", "Shoes", "Skin"];
    private static readonly Color ink = new(0.05446779f, 0.4721563f, 0.6792453f);
    private static readonly Lettering caption = new(27) { Shadow = ink, Fits = true };

    private readonly Dictionary<string, Image> categoryButtons = [];

    /// <summary>The rims of the cells shown, by item.</summary>
    private readonly Dictionary<string, Image> rims = [];

    /// <summary>The items of the category shown, each with the category that it is worn in: shorts lie among the trousers.</summary>
    private readonly OrderedDictionary<string, string> categoryData = [];

    /// <summary>
    /// The same string picks the default look, filters the catalogue by item name, is the key of
    /// the displayed text and goes to the server, so its two values must match all four.
    /// </summary>
    private string gender = "GenM";
    private string currentCategory = "";
    private int currentPage = 1;
    /// <summary>
    /// True from the moment Create sends its request; only a failed request sets it back.
    /// </summary>
    private bool inCreation;

    private Json characterCreation = new();
    private Json defaultGenF = new();
    private Json defaultGenM = new();
    private Atlas? atlasCreation;
    private Backdrop? backdrop;
    private Image panel = null!;
    private SceneObject previewsContainer = null!;
    private Button left = null!;
    private Button right = null!;
    private Label currentPageText = null!;
    private Label genderText = null!;
    private InputField inputField = null!;
    private Player playerPreview = null!;
    private Routine? dressing;

    /// <summary>
    /// Rounds up: 9 items give (9 + 8) / 9 = 1 page, 10 give 2. An empty category gives 0, and then
    /// both arrows are disabled.
    /// </summary>
    private int countPages => (categoryData.Count + PerPage - 1) / PerPage;

    /// <summary>Shows a page of a category.</summary>
    public void generatePreviews(string category, int startIndex)
    {
        // The rims go with their cells. Clearing them also restarts the count by which AddCell
        // places new ones.
        previewsContainer.DestroyChildren();
        rims.Clear();
        // Turning a page keeps the list already gathered. An empty list forces a new one even for
        // the same category, which is how changeGender gets items for the other gender.
        if (category != currentCategory || categoryData.Count == 0)
        {
            categoryData.Clear();
            Offer(category);
            if (category == "Pants")
            {
                Offer("Shorts");
            }
        }

        // Set only after the comparison above, but before the cells are made, because AddCell
        // frames its figures by it.
        currentCategory = category;
        // startIndex should be a multiple of PerPage: 9 gives page 2, and the items from the tenth
        // on are shown.
        currentPage = (startIndex / PerPage) + 1;
        currentPageText.Text = string.Create(CultureInfo.InvariantCulture, $"{currentPage}/{countPages}");
        left.Enable(currentPage > 1);
        right.Enable(currentPage < countPages);
        foreach (string item in categoryData.Keys.Skip(startIndex).Take(PerPage))
        {
            AddCell(item);
        }

        ShowChosen();
    }

    public void leftPreviews() => Turn(-1);

    public void rightPreviews() => Turn(1);

    /// <summary>Begins again with the other gender's usual look.</summary>
    public void changeGender()
    {
        // A dressing still under way would otherwise go on putting the former gender's clothes on
        // the preview.
        dressing?.Stop();
        gender = gender == "GenM" ? "GenF" : "GenM";
        ShowGender();
        // Must follow ShowGender: that ends in ShowChosen, which still looks up the old cells'
        // items in this list and would throw if they were gone.
        categoryData.Clear();
        generatePreviews(currentCategory, 0);
    }

    protected override void Started() => StartRoutine(Build());

    protected override void Destroyed()
    {
        // Both hang under the window layer and not under this script's object, so they are removed
        // by hand. Either may be missing when loading failed or was cut short.
        panel.Alive()?.Object.Destroy();
        backdrop.Alive()?.Object.Destroy();
    }

    /// <summary>
    /// The key is both the name under which getJSON finds the result and the file's name:
    /// "DefaultGenF" with an empty folder is read from "//DefaultGenF.json".
    /// </summary>
    private static IEnumerator LoadJson(string key, string folder) =>
        AssetsManager.instance.LoadJson(key, $"//{folder}{key}.json");

    private static Json? DefaultLook(string key)
    {
        // Null if the file didn't load, which Build treats as a failure. "SkinID" is taken out
        // before Look.From makes a look of the rest.
        Json? look = AssetsManager.instance.getJSON(key);
        look?.Remove("SkinID");
        return look;
    }

    /// <summary>Where a figure stands in a cell, and how large, so that the cell shows the part that matters.</summary>
    private static (Pair Feet, float Scale, bool NeedsHead) Framing(string category) => category switch
    {
        "Hair" => ((66, -82), 67, true),
        "Eyebrows" or "Eye" => ((60, -195), 106, true),
        "Mouth" => ((60, -168), 106, true),
        "Top" => ((69, -62), 96, false),
        "Pants" => ((68, 35), 96, false),
        "Shoes" => ((65, 100), 116, false),
        _ => ((66, 16), 45, false),
    };

    private IEnumerator Build()
    {
        AssetsManager assets = AssetsManager.instance;
        yield return LocalizationManager.instance.LoadLocalizedText("localizedText_" + GameManager.language);
        yield return assets.parallelLoad(
            [assets.LoadSheet("AcceptanceOfConditions", "//Windows//AcceptanceOfConditionsAtlas"),
            assets.LoadSheet("GUIElements", "//GUIElements//GUIElements")]);
        m_progress = 0.1;
        yield return assets.parallelLoad(
        [
            assets.LoadSheet("CharacterCreation", "//CharacterCreation//CharacterCreationAtlas"),
            assets.LoadSheet("CharacterCreationIcons", "//CharacterCreation//CharacterCreationIcons"),
            assets.LoadSheet("Gears", "//GUIElements//GearsAtlas"),
            LoadJson("DefaultGenF", ""),
            LoadJson("DefaultGenM", ""),
            LoadJson("CharacterCreation", "CharacterCreation//"),
        ]);
        atlasCreation = Shared.Sheet("CharacterCreation");
        // Without the main sheet, the catalogue or either default look there is nothing to build.
        // The routine ends before the panel exists and leaves m_isDone unset; the notice is given
        // a way to travel here again.
        if (atlasCreation is null || assets.getJSON("CharacterCreation") is not { } catalogue
            || DefaultLook("DefaultGenF") is not { } hers || DefaultLook("DefaultGenM") is not { } his)
        {
            Main.instance.showErrorNotif(Shared.Text("NoWorld"), static () => Main.instance.Travel("CharacterCreation"));
            yield break;
        }

        (characterCreation, defaultGenF, defaultGenM) = (catalogue, hers, his);
        AcceptanceOfConditions.Open();
        backdrop = Backdrop.Lay(GameManager.instance.windowsGUI, BuiltInPictures.Get("Start", "Street.png"));
        panel = GameManager.instance.windowsGUI.Picture(atlasCreation["CharacterCreationBkg.png"],
            corner: Corner.Center, name: "CharacterCreationBkg.crn");
        panel.Object.Add<Quiet>();
        playerPreview = Previews.Avatar(panel.Object, 266, 166, 102);
        m_progress = 0.3;
        yield return null;
        AddCategories();
        AddPages();
        AddChoices();
        // Needs the label and the preview figure made above. No category is open yet, so no button
        // is marked until generatePreviews opens "Hair".
        ShowGender();
        m_progress = 0.7;
        yield return null;
        generatePreviews("Hair", 0);
        yield return null;
        m_progress = 1;
        m_isDone = true;
    }

    private void AddCategories()
    {
        // Build doesn't insist on this sheet; without it the buttons are still made, only with no
        // icon picture passed to them.
        Atlas? icons = Shared.Sheet("CharacterCreationIcons");
        float y = 570;
        foreach (string category in categories)
        {
            Image face = categoryButtons[category] = panel.Object.Picture(atlasCreation?["Category.png"], (426, y), name: category);
            OnTap(face, () => generatePreviews(category, 0));
            face.Object.Picture(icons?[category + ".png"], (9, 4)).Object.LocalScale = new Vector2(0.8f);
            y -= face.Rect.Height + 2;
        }
    }

    private void AddPages()
    {
        // The holder sits at the upper edge of the clipped area, 583 high, so cells are placed
        // with negative heights going down.
        previewsContainer = panel.Object.Clip("previewsContainerMasked", (532, 76), (423, 583)).Holder("previewsContainer", (0, 583));
        right = Button("Arrow.png", "right", (892, 20), rightPreviews);
        left = Button("Arrow.png", "left", (600, 20), leftPreviews);
        // Both arrows use the same picture; a negative width mirrors this one.
        left.Object.LocalScale = new Vector2(-1, 1);
        currentPageText = panel.Object.Text("1/1", (684, 25), (114, 40), new Lettering(27, ink), name: "currentPageGO");
    }

    private void AddChoices()
    {
        Button("Create.png", "create", (139, 39), Create)
            .Object.Text(Shared.Text("BeginGame"), default, (260, 65), caption, name: "createTextGO");
        Button("ChangeGender.png", "changeGender", (139, 583), changeGender)
            .Object.Text(Shared.Text("ChangeGenderCreation"), default, (260, 50), caption, name: "changeGenderTextGO");
        genderText = panel.Object.Text("", (121, 632), (298, 40), caption, name: "genderTextGO");
        var typed = new Lettering(23) { Font = Lettering.Mono, Align = Alignment.MiddleLeft };
        inputField = panel.Object.Input((165, 677), (211, 30), typed, LongestNickname, Shared.Text("EnterNickname"), name: "EnterNickname");
    }

    private Button Button(string sprite, string name, Pair at, Action tap) =>
        OnTap(panel.Object.Picture(atlasCreation?[sprite], at, name: name), tap);

    /// <summary>Nothing can be changed any more while the character is on its way.</summary>
    private Button OnTap(Image element, Action tap) => element.OnTap(() =>
    {
        // Asked at each tap, so unlocking after a failure needs no new handlers. The create button
        // passes through here too, so a second tap can't send a second request.
        if (!inCreation)
        {
            Sounds.Click();
            tap();
        }
    });

    private void Turn(int pages)
    {
        // Steps outside 1 to countPages are ignored. From page 2, a step of 1 starts at index (2 +
        // 1 - 1) * 9 = 18.
        if (currentPage + pages >= 1 && currentPage + pages <= countPages)
        {
            generatePreviews(currentCategory, (currentPage + pages - 1) * PerPage);
        }
    }

    private void Offer(string category)
    {
        foreach (string item in characterCreation.Find(category)?.Names ?? [])
        {
            // Items whose name holds neither gender's code are never offered. A category absent
            // from the catalogue adds nothing.
            if (item.Contains(gender, StringComparison.Ordinal))
            {
                // Appends to what is there, so shorts follow the trousers. An item listed under
                // both keeps its place but is then worn as "Shorts".
                categoryData[item] = category;
            }
        }
    }

    /// <summary>One item on a figure of its own, whose dressing ends with the cell.</summary>
    private void AddCell(string item)
    {
        // The item's own category, which may differ from the open one: shorts are worn as "Shorts"
        // but framed below as "Pants".
        string category = categoryData[item];
        Image cell = previewsContainer.Picture(atlasCreation?["Preview.png"], name: "preview");
        Vector2 step = cell.Rect.Size + new Vector2(10);
        // The number of rims so far is this cell's index, so its own rim may be added only after
        // this. Index 4 gives column 4 % 3 = 1 and row 4 / 3 = 1, the middle of the grid.
        cell.Rect.AnchoredPosition = new Vector2(13 + (rims.Count % 3 * step.X), -192 - (rims.Count / 3 * step.Y));
        cell.Object.Add<Mask>().ShowsGraphic = true;
        // Passes just this one category and asks to keep the rest of the outfit, unlike
        // ShowGender, which replaces it all.
        OnTap(cell, () => Dress(new Look { [category] = [item, "808080"] }, false));

        (Pair feet, float scale, bool needsHead) = Framing(currentCategory);
        Look look = Look.Of((category, item));
        if (needsHead)
        {
            look["Skin"] = ["SkinForHairs", "0"];
        }

        Player figure = Previews.Avatar(cell.Object, feet.X, feet.Y, scale);
        figure.StartRoutine(figure.Wear(look, false, true));
        rims[item] = cell.Object.Picture(Face("PreviewRim", false), name: "rim");
    }

    private void Dress(Look look, bool deleteOldWeared)
    {
        // Only the latest dressing is kept, for changeGender to stop.
        dressing = StartRoutine(playerPreview.Wear(look, deleteOldWeared, true));
        ShowChosen();
    }

    /// <summary>Marks the open category and the item that is worn.</summary>
    private void ShowChosen()
    {
        foreach ((string category, Image button) in categoryButtons)
        {
            button.Sprite = Face("Category", category == currentCategory);
        }

        foreach ((string item, Image rim) in rims)
        {
            // Compares only the first element of the worn entry, the item's name; the second plays
            // no part in the marking.
            rim.Sprite = Face("PreviewRim", playerPreview.clothes.TryGetValue(categoryData[item], out string[]? worn) && worn[0] == item);
        }
    }

    /// <summary>A sheet that has no picture for what is chosen shows the plain one.</summary>
    private Sprite? Face(string name, bool chosen) =>
        (chosen ? atlasCreation![name + "Chosen.png"] : null) ?? atlasCreation![name + ".png"];

    private void ShowGender()
    {
        genderText.Text = $"{Shared.Text("Gender")}: {Shared.Text(gender)}";
        playerPreview.gender = gender;
        Dress(Look.From(gender == "GenM" ? defaultGenM : defaultGenF), true);
    }

    private void Create()
    {
        // A refused name returns before anything is locked, so the player can type another at
        // once.
        if (!Nicknames.CanBeSeen(inputField.Text))
        {
            Notices.Show("EnterNickname");
            inputField.Text = "";
            inputField.Focus();
            return;
        }

        var look = Json.Object();
        foreach ((string category, string[] entry) in playerPreview.clothes)
        {
            // The server gets two values for each category; an entry that has only an item name is
            // filled up with "0".
            look[category] = Json.Array([entry[0], entry.Length > 1 ? entry[1] : "0"]);
        }

        inCreation = inputField.ReadOnly = true;
        SceneObject busy = panel.Object.Picture(Face("Busy", false), corner: Corner.Center).Object;
        BusyGears.Show(busy);
        // After success the panel stays locked while the state is asked for. After a failure the
        // gears go and the choices, still on the preview, can be changed or sent again.
        SocketDataCommunication.Ask("createCharacter", ("gender", gender), ("look", look), ("nickname", inputField.Text))
            ?.Then(static _ => Handshake.AskForState())
            .Else(_ =>
            {
                busy.Destroy();
                inCreation = inputField.ReadOnly = false;
            });
    }
}
