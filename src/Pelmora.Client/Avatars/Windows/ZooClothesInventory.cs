namespace Pelmora.Client;

/// <summary>
/// The pets' wardrobe. A piece can be worn by as many pets as there are of it. Nothing is kept until the look is saved.
/// </summary>
public sealed class ZooClothesInventory : PetDressingWindow
{
    private readonly Dictionary<string, Label> countTextPool = [];

    /// <summary>Writes on every card how many pets wear the piece, and how many there are.</summary>
    public void recalcCountClothes()
    {
        foreach ((string item, Label text) in countTextPool)
        {
            // Cards of other pages are gone.
            text.Alive()?.Text = Count(item);
        }
    }

    protected override IEnumerator Build()
    {
        yield return Panel("ZooClothesShopWindow");
        Frame("ZooClothesInventory");
        Button("YellowButtonTwo.png", (78, 93), T("Save"), Save, new Lettering(29, Ink.Brown), name: "save")
            .Object.LocalScale = new Vector2(0.7f);
        HintWhenEmpty(T("NoPetClothes"));
        Begin();
    }

    protected override IEnumerable<string> KeysOf(string category) => Owned.NewestFirst(State.Find("buyedPetsClothes", category));

    protected override void ShowChanges() => recalcCountClothes();

    protected override void Try(AnthroPet pet, string category, string item)
    {
        if (HasOn(pet, category, item))
        {
            takeOff(category);
        }
        else if (WornBy(category, item) >= Quantity(category, item))
        {
            Notices.Show("ClothesAreAlreadyOnAnotherPet");
        }
        else
        {
            PutOn(pet, category, item);
        }
    }

    protected override void AddCard(string key, Cell cell)
    {
        Image card = ClothesCard(cell, Digits(cell.Index), key);
        Image plate = Picture("PriceBkg.png", (8, 4), on: card);
        countTextPool[key] = Label(Count(key), default, (108, 28), Marks.Figures with { Size = 21 }, on: plate, name: "count");
    }

    private static int Quantity(string category, string item) => State.Find("buyedPetsClothes", category, item)?.IntOf("quantity") ?? 0;

    private string Count(string item) => $"{Digits(WornBy(SelectedCategory, item))}/{Digits(Quantity(SelectedCategory, item))}";

    private int WornBy(string category, string item)
    {
        if (SelectedPet is not { } pet)
        {
            return 0;
        }

        int others = Pets.Own.Count(other => other.Index != Digits(SelectedPetIndex)
            && other.Look.Find(category) is { Count: > 0 } entry && entry[0].Text == item);
        return others + (HasOn(pet, category, item) ? 1 : 0);
    }

    private static bool HasOn(AnthroPet pet, string category, string item) =>
        pet.m_clothes.TryGetValue(category, out string[]? entry) && entry[0] == item;

    private void Save()
    {
        if (SelectedPet is not { } pet || Pets.Find(Digits(SelectedPetIndex)) is not { } record)
        {
            return;
        }

        pet.removeClothes("Cleaning", true);
        if (!record.IsDirty)
        {
            pet.removeClothes("Dirt", true);
        }

        People.Dress(record, pet.m_clothes.ToJson());
        Pets.SaveLook(record);
        Notices.Show("PetLookSaved");
    }
}
