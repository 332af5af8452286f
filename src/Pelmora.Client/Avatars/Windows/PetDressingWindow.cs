namespace Pelmora.Client;

/// <summary>
/// Dresses one of the player's pets. On the left stands the pet, with arrows that lead to the others; in the middle lie the clothes of
/// one category, each worn by a grey pet; on the right the categories. A tap on a card puts its piece on or takes it off.
/// </summary>
public abstract class PetDressingWindow : PetWindow
{
    private static readonly string[] categories = ["Hat", "Neck", "Horns", "InHand"];
    private static readonly Lettering captions = new(26, new Color(0.5607843f, 0.2509804f, 0.04705883f)) { Fits = true };
    private static readonly PageLayout column = new((722, 61), (156, 429))
    {
        Rows = 9, From = Corner.TopLeft, Step = (0, 48), Slide = (0, 429), Scrolls = true,
    };

    private Tabs tabs = null!;
    private Tabs worn = null!;
    private SceneObject previewMasked = null!;
    private Label petPageText = null!;
    private Button olderPet = null!;
    private Button newerPet = null!;
    private Routine? dressing;

    protected override float Shade => 0;

    /// <summary>The pet on the left; null when the player has none.</summary>
    protected AnthroPet? SelectedPet { get; private set; }

    /// <summary>Its key among the player's pets.</summary>
    protected int SelectedPetIndex { get; private set; }

    protected string SelectedCategory { get; private set; } = categories[0];

    /// <summary>What was tried on since the pet stands there.</summary>
    protected Look Tried { get; } = new();

    /// <summary>The look that the pet has outside of this window.</summary>
    protected Json SavedLook => LookOf(SelectedPetIndex);

    /// <summary>Begins to dress another pet, in the look that it has.</summary>
    public void selectPet(int index)
    {
        Tried.Clear();
        previewMasked.DestroyChildren();
        petPageText.Text = $"{Digits(Pets.Count - index)}/{Digits(Pets.Count)}";
        olderPet.Enable(index > 0);
        newerPet.Enable(index < Pets.Count - 1);
        SelectedPetIndex = index;
        SelectedPet = previewMasked.Pet(Look.From(SavedLook), (100, 52), 65);
        MarkWorn();
        ShowChanges();
    }

    /// <summary>Bares the pet of a category.</summary>
    public void takeOff(string category)
    {
        dressing?.Stop();
        SelectedPet?.removeClothes(category, true);
        Tried.Remove(category);
    }

    protected static Json LookOf(int pet) => Pets.Find(Digits(pet))?.Look ?? new Json();

    /// <summary>Does a look have the piece?</summary>
    protected static bool Wears(Json look, string category, string item) => look.Find(category)?.Contains(item) == true;

    protected void Frame(string title)
    {
        previewMasked = Clip((54, 198), (194, 286), name: "previewMasked");
        olderPet = Arrow((217, 147), Pointing.Right, name: "rightPet").OnTap(() => selectPet(SelectedPetIndex - 1));
        newerPet = Arrow((51, 147), Pointing.Left, name: "leftPet").OnTap(() => selectPet(SelectedPetIndex + 1));
        olderPet.Enable(false);
        newerPet.Enable(false);
        goPanel!.WritePetTitle(T(title), (471, 635), 36);
        Cross((878, 575));
        petPageText = Label("1/" + Digits(Pets.Count), (97, 151), (110, 40), Counter, name: "petPage");
        LayCards(Shelf((293, 61)), counter: (412, 1), previous: (251, 256), next: (677, 256));
        tabs = new Tabs(Open);
        worn = new Tabs(Tapped);
        Paged<string>(column, AddCategory, name: "categories")
            .Arrows(Arrow((780, 495), Pointing.Up, name: "up"), Arrow((779, 18), Pointing.Down, name: "down"))
            .Show(categories);
    }

    /// <summary>Shows the newest pet and the first category, once everything is laid out.</summary>
    protected void Begin()
    {
        if (Pets.Count > 0)
        {
            selectPet(Pets.Count - 1);
        }
        else
        {
            Notices.Show("NoPets");
        }

        tabs.Choose(SelectedCategory);
    }

    /// <summary>The keys of the cards of a category, in their order.</summary>
    protected abstract IEnumerable<string> KeysOf(string category);

    /// <summary>The card of a piece was tapped.</summary>
    protected abstract void Try(AnthroPet pet, string category, string item);

    /// <summary>Called after the pet or its clothes have changed.</summary>
    protected abstract void ShowChanges();

    /// <summary>A card on which a grey pet wears the piece.</summary>
    protected Image ClothesCard(Cell cell, string name, string item)
    {
        Image card = Card("PreviewPetsBkg.png", cell, name);
        (Pair feet, float scale) = CloseUp(SelectedCategory);
        Clip((3, 14), (118, 193), card).Pet(Look.Of(("Skin", "Grey"), (SelectedCategory, item)), feet, scale);
        worn.Add(item, card);
        return card;
    }

    protected void PutOn(AnthroPet pet, string category, string item)
    {
        dressing?.Stop();
        Tried[category] = [item, "0"];
        dressing = pet.StartRoutine(pet.wear(Tried.Copy(), false));
    }

    /// <summary>Where the grey pet stands and how large it is, so that what it shows fills the card.</summary>
    private static (Pair Feet, float Scale) CloseUp(string category) => category switch
    {
        "Hat" or "Horns" => ((61, -12), 72),
        "Neck" => ((61, 14), 88),
        _ => ((66, 40), 60),
    };

    private void AddCategory(string category, Cell cell)
    {
        Image face = Picture("YellowButtonTwo.png", default, Corner.TopLeft, cell, category);
        face.Object.LocalScale = new Vector2(0.73f);
        Label(T(category + "Category"), (0, 2), (194, 50), captions, Corner.Center, face);
        tabs.Add(category, face, Art("YellowButtonTwoChosen.png"));
    }

    private void Open(string category)
    {
        SelectedCategory = category;
        Cards.Show(KeysOf(category));
        MarkWorn();
    }

    private void Tapped(string item)
    {
        if (SelectedPet is { } pet)
        {
            Try(pet, SelectedCategory, item);
            ShowChanges();
        }

        MarkWorn();
    }

    private void MarkWorn() => worn.Chosen = SelectedPet?.m_clothes.GetValueOrDefault(SelectedCategory)?[0];
}
