namespace Pelmora.Client;

/// <summary>Crafting: the recipes of the player's profession and those learned from quests, what each needs and where to get it.</summary>
public sealed class Hobbie : GameWindow
{
    internal static readonly Lettering CreateLetters = new(23, new Color(0.443f, 0.194f, 0.061f));

    private const int IngredientsBesideButtons = 3;

    private static readonly string[] catalogues =
        ["//Hobbie.json", "//ThingsToAskFor.json", "//Shops//ThingsPrice.json", "//NotAllowedRecipes.json"];
    private static readonly Lettering blue = new(17, new Color(0.064f, 0.557f, 0.792f)) { Fits = true };
    private static readonly Lettering olive = new(18, new Color(0.325f, 0.392f, 0.016f)) { Fits = true };
    private static readonly Lettering white = new(20) { Shadow = Color.Black.WithAlpha(0.8f), Fits = true };

    private readonly List<(Label Text, string Thing, int Needed)> counts = [];
    private PagedGrid<HobbyRecipe> strips = null!;

    public void recalcCount()
    {
        counts.RemoveAll(count => !count.Text.IsAlive);
        foreach ((Label text, string thing, int needed) in counts)
        {
            text.Rewrite($"{Owned.CountOf(thing)}/{needed}", blue.Size);
            text.Color = Owned.CountOf(thing) >= needed ? Ink.Green : Ink.Red;
        }
    }

    protected override void Created()
    {
        QuestEvents.Report("hobbieOpenAction");
        base.Created();
    }

    protected override IEnumerator Build()
    {
        yield return LoadCatalogues(catalogues);
        foreach (string key in catalogues.Select(file => Path.GetFileNameWithoutExtension(file)))
        {
            Json? catalogue = AssetsManager.instance.getJSON(key);
            yield return Need(catalogue is { IsObject: true }, key);
            State[key] = catalogue;
        }

        Json learned = PlayerState.Section("hobbieRecipe");
        foreach (string group in State["NotAllowedRecipes"].Names)
        {
            learned.Remove(group);
        }

        yield return Panel("HobbieWindow");
        Title(T("HobbyTitle"), at: (247, 534));
        Cross(at: (946, 524));
        LayStrips();
        LayGroups([Me.Profession, .. learned.Names]);
        OnData("successfullyCreatedCraft", _ => recalcCount());
        OnData("successfulPurchase", _ => recalcCount());
        OnMultiplayer("haveGift", _ => recalcCount());
        OnMultiplayer("succesfullySendedPackage", _ => recalcCount());
        OnData("successfully_update_inventory", _ => recalcCount());
    }

    /// <summary>All recipes of the own profession, of another group those that were learned; the newest first.</summary>
    private static IEnumerable<HobbyRecipe> RecipesOf(string group) => (State.Find("Hobbie", group) ?? [])
        .Select((entry, index) => new HobbyRecipe(group, index, entry))
        .Where(recipe => group == Me.Profession || State.Find("hobbieRecipe", group, $"{recipe.Index}") is not null)
        .Reverse();

    private static bool SuitsOrTells(HobbyRecipe recipe)
    {
        if (!recipe.SuitsPlayer)
        {
            Notices.Show("HobbieGenderWarn");
        }

        return recipe.SuitsPlayer;
    }

    private static void BuyResult(HobbyRecipe recipe)
    {
        if (!SuitsOrTells(recipe))
        {
            return;
        }

        var purchase = Buying.Ask("BuyCraft", recipe.Cost, recipe.Group, $"{recipe.Index}");
        if (recipe.IsFurniture)
        {
            purchase.Show(purchase.setPreviewFurniture(recipe.Category, recipe.Name));
        }
        else
        {
            purchase.ShowAvatar(Showcase.OnGrey(recipe.Category, recipe.Name), Me.Gender);
        }
    }

    private static void BuyIngredient(string thing)
    {
        if (State.Find("ThingsPrice", thing) is { } offer)
        {
            Buying.Ask("ThingCraft", Price.Of(offer, "valute", "price"), name: thing).ShowPicture(Showcase.ThingPicture(thing));
        }
    }

    private static void AskFriends(string thing) => GUIManager.addWindow<RequestConsumablesFriends>().thing = thing;

    private static void Create(HobbyRecipe recipe)
    {
        if (!SuitsOrTells(recipe))
        {
            return;
        }

        if (recipe.Needs.Any(need => Owned.CountOf(need.Thing) < need.Count))
        {
            Notices.Show("NotContainsAllThings");
            return;
        }

        ConfirmCreateHobbie question = GUIManager.addWindow<ConfirmCreateHobbie>();
        (question.craftType, question.craftName, question.craftCategory) = (recipe.Type, recipe.Name, recipe.Category);
        (question.profession, question.index) = (recipe.Group, recipe.Index);
    }

    private void LayStrips()
    {
        var layout = new PageLayout(At: (22, 78), Size: (810, 500))
        {
            Rows = 3, From = Corner.TopLeft, First = (10, -33), Step = (0, 164), Slide = (-810, 0),
        };
        strips = Paged<HobbyRecipe>(layout, AddStrip, name: "craftStripsMasked")
            .Arrows(Arrow((288, 24), Pointing.Left, name: "left"), Arrow((438, 24), Pointing.Right, name: "right"));
        strips.Object.LocalScale = new Vector2(0.918f);
        Label page = Label("", at: (307, 28), size: (150, 40), white with { Size = 22 }, name: "pageText");
        strips.Changed.Add(() =>
        {
            page.Text = $"{strips.Page}/{(strips.Entries.Count > 0 ? strips.PageCount : 0)}";
            recalcCount();
        });
    }

    private void LayGroups(string[] groups)
    {
        var tabs = new Tabs(group => strips.Show(RecipesOf(group)));
        var layout = new PageLayout(At: (776, 125), Size: (190, 390)) { Rows = 7, From = Corner.TopLeft, Step = (0, 56), Slide = (0, 390) };
        Paged<string>(layout, AddGroup, name: "recipesMasked")
            .Arrows(Arrow((812, 44), Pointing.Up, name: "upButton"), Arrow((878, 44), Pointing.Down, name: "downButton"))
            .Show(groups.Distinct());
        tabs.Choose(Me.Profession);

        void AddGroup(string group, Cell cell)
        {
            Image face = Picture("GroupButton.png", default, Corner.TopLeft, on: cell, name: group);
            Label(T(group), at: (10, 6), size: (167, 46), olive, on: face, name: "recipeNameText");
            tabs.Add(group, face, Art("GroupButtonChosen.png"));
        }
    }

    private void AddStrip(HobbyRecipe recipe, Cell cell)
    {
        Image strip = Picture("BkgStripCraft.png", default, Corner.TopLeft, on: cell, name: recipe.Name);
        bool isCrowded = recipe.Needs.Count() > IngredientsBesideButtons;
        Image frame = Picture("BkgPreviewResultCraft.png", at: isCrowded ? (8, 7) : (2, -4), on: strip);
        frame.Object.LocalScale = new Vector2(isCrowded ? 1 : 1.2f);
        Image preview = Picture("BkgPreviewResultCraftMask.png", default, Corner.Center, on: frame).AsTile();
        if (recipe.IsFurniture)
        {
            preview.Object.ShowFurniture(recipe.Category, recipe.Name);
        }
        else
        {
            CloseUp.Show(preview.Object, middle: (50, 56), room: (88, 76), recipe.Category, recipe.Name);
            string gender = recipe.Gender == "" ? "" : T(recipe.Gender + "Short");
            Label(gender, at: (4, 0), size: (94, 28), white with { Align = Alignment.MiddleRight }, on: preview, name: "recipeGender");
        }

        foreach ((int i, (string thing, int count)) in recipe.Needs.Index())
        {
            AddIngredient(Picture("BkgPreviewThingCraft.png", at: (229 + (110 * i), 7), on: strip, name: thing + "Tile"), thing, count);
        }

        AddButtons(strip, recipe, isCrowded);
    }

    /// <param name="isCrowded">A long row of ingredients leaves room only beside the result.</param>
    private void AddButtons(Image strip, HobbyRecipe recipe, bool isCrowded)
    {
        SceneObject buttons = Holder(at: isCrowded ? (119, 28) : (584, 10), on: strip, name: "buttons");
        buttons.LocalScale = new Vector2(isCrowded ? 0.57f : 1);
        if (!isCrowded)
        {
            Picture("MadeOf.png", at: (138, 30), on: strip);
        }

        Button("CreateButton.png", at: (20, 54), T("Create"), () => Create(recipe), CreateLetters, on: buttons, name: "createButton");
        Button buy = Button("BuyCraftButton.png", default, () => BuyResult(recipe), on: buttons, name: "buyButton");
        Label(T("Buy"), at: (12, 8), size: (92, 38), blue with { Size = 21 }, on: buy, name: "buyText");
        Label(recipe.Cost.Text, at: (100, 8), size: (42, 38),
            blue with { Size = 21, Align = Alignment.MiddleRight }, on: buy, name: "priceText");
        Picture("Diamond.png", at: (145, 11), on: buy, name: "Diamond").Object.Add<Description>();
    }

    private void AddIngredient(Image tile, string thing, int needed)
    {
        Image icon = Picture(Showcase.ThingPicture(thing), at: (0, 2), Corner.Center, on: tile, name: thing);
        icon.Rect.Size *= 0.7f;
        icon.Object.Add<Description>();
        Image plate = Picture("CountPlate.png", at: (56, 18), on: tile, name: "countIngredient");
        counts.Add((Label("", at: (3, 0), size: (42, 25), blue, on: plate, name: "countText"), thing, needed));
        Tab("IngredientButton.png", -15, "Buy", BuyIngredient);
        if (State["ThingsToAskFor"].Has(thing))
        {
            Tab("AskButton.png", 97, "Ask", AskFriends);
        }

        void Tab(string face, float y, string key, Action<string> tap) => Label(
            T(key), at: (24, 4), size: (74, 24), blue,
            on: Button(face, at: (4, y), () => tap(thing), on: tile, name: key.ToLowerInvariant() + "Ingredient"));
    }
}
