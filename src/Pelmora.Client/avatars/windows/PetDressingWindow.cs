namespace Pelmora.Client;

/// <summary>
/// Dresses one of the player's pets. On the left stands the pet, with arrows that lead to the others; in the middle lie the clothes of
/// one category, each worn by a grey pet; on the right the categories. A tap on a card puts its piece on or takes it off.
/// </summary>
public abstract class PetDressingWindow() : PetWindow(new CardShelf(
    At: (293, 61), Size: (380, 433), Columns: 3, Rows: 2, Step: (128, 214), Counter: (412, 1), Next: (677, 303), Previous: (289, 256)))
{
    private static readonly string[] categories = ["Hat", "Neck", "Horns", "InHand"];

    private readonly Dictionary<string, Image> categoryButtons = [];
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

    protected static Json Pets => GameManager.initializationData.Find("pets") ?? new Json();

    /// <summary>The look that the pet has outside of this window.</summary>
    protected Json SavedLook => LookOf(SelectedPetIndex);

    /// <summary>Begins to dress another pet, in the look that it has.</summary>
    public void selectPet(int index)
    {
        Tried.Clear();
        previewMasked.DestroyChildren();
        petPageText.Text = $"{Text(Pets.Count - index)}/{Text(Pets.Count)}";
        olderPet.Enable(index > 0);
        newerPet.Enable(index < Pets.Count - 1);
        SelectedPetIndex = index;
        SelectedPet = Pet(previewMasked, Look.From(SavedLook), (100, 52), 65);
        ShowChanges();
    }

    /// <summary>Bares the pet of a category.</summary>
    public void takeOff(string category)
    {
        dressing?.Stop();
        SelectedPet?.removeClothes(category, true);
        Tried.Remove(category);
    }

    protected static Json LookOf(int pet) => Pets.Find(Text(pet), "look") ?? new Json();

    /// <summary>Does a look have the piece?</summary>
    protected static bool Wears(Json look, string category, string item) => look.Find(category)?.Contains(item) == true;

    protected void Frame(string title)
    {
        previewMasked = Clip((54, 198), (194, 286), name: "previewMasked");
        olderPet = Arrow((217, 194), () => Go(-1), -90, "rightPet");
        newerPet = Arrow((89, 147), () => Go(1), 90, "leftPet");
        goPanel!.WritePetTitle(T(title), (471, 635), 36);
        Cross((878, 575));
        petPageText = Label("1/" + Text(Pets.Count), (97, 151), (110, 40), Counter, name: "petPage");
        Pages();
        PagedList column = Pages((722, 61), (156, 429), (0, 429), name: "categories");
        for (int i = 0; i < categories.Length; i++)
        {
            string category = categories[i];
            Button button = Button(
                "YellowButtonTwo.png",
                (0, -48 * i),
                T(category + "Category"),
                () => Open(category),
                new Lettering(26, new Color(0.5607843f, 0.2509804f, 0.04705883f)),
                Corner.TopLeft,
                column.Content,
                category);
            button.Object.LocalScale = new Vector2(0.73f);
            categoryButtons[category] = button.Object.Get<Image>()!;
        }

        column.Watch(Arrow((780, 495), column.Previous, 0, "up"), Arrow((826, 56), column.Next, 180, "down"));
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

        Open(SelectedCategory);
    }

    /// <summary>How many pieces of a category there are to try.</summary>
    protected abstract int CountOf(string category);

    /// <summary>Called after the pet or its clothes have changed.</summary>
    protected abstract void ShowChanges();

    /// <summary>A card on which a grey pet wears the piece.</summary>
    protected Image ClothesCard(Vector2 corner, string name, string item, Action tap)
    {
        Image card = Card("PreviewPetsBkg.png", corner, name);
        card.OnTap(tap);
        Pet(card.Object, new Look { ["Skin"] = ["Grey", "0"], [SelectedCategory] = [item, "0"] }, (67, card.Rect.Height - 135), 45);
        return card;
    }

    protected void PutOn(AnthroPet pet, string category, string item)
    {
        dressing?.Stop();
        Tried[category] = [item, "0"];
        dressing = pet.StartRoutine(pet.wear(Tried.Copy(), false));
    }

    private void Go(int by)
    {
        if (SelectedPet is not null && SelectedPetIndex + by >= 0 && SelectedPetIndex + by < Pets.Count)
        {
            selectPet(SelectedPetIndex + by);
        }
    }

    private void Open(string category)
    {
        SelectedCategory = category;
        foreach ((string name, Image face) in categoryButtons)
        {
            face.Color = Color.White.WithAlpha(name == category ? 1 : 0.45f);
        }

        Fill(CountOf(category));
        ShowChanges();
    }
}
