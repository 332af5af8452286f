namespace Pelmora.Client;

/// <summary>Sells clothes for pets. What was tried on and isn't the pet's yet is bought together.</summary>
public sealed class ZooClothesShop : PetDressingWindow
{
    private Json shopJson = new();
    private Json saleJson = new();
    private Json newJson = new();
    private Label goldCoinsText = null!;
    private Label diamondsText = null!;
    private Button buy = null!;
    private int goldCoins;
    private int diamonds;

    /// <summary>Adds up what was chosen.</summary>
    public void calcPrice()
    {
        goldCoins = diamonds = 0;
        foreach ((string category, string[] entry) in Tried)
        {
            foreach (string key in shopJson.Find(category)?.Names ?? [])
            {
                Json offer = shopJson[category][key];
                if (offer.TextOf("name") == entry[0])
                {
                    goldCoins += offer.TextOf("valute") == "G" ? PriceOf(category, key) : 0;
                    diamonds += offer.TextOf("valute") == "D" ? PriceOf(category, key) : 0;
                }
            }
        }

        goldCoinsText.Rewrite(Digits(goldCoins), Counter.Size);
        diamondsText.Rewrite(Digits(diamonds), Counter.Size);
        buy.Enable(Tried.Count > 0);
    }

    protected override IEnumerator Build()
    {
        AssetsManager assets = AssetsManager.instance;
        yield return assets.parallelLoad(
        [
            LoadJson("Sale", "//Shops//SaleTest.json"),
            LoadJson("PetClothesShop", "//Shops//PetClothesShop.json"),
            LoadJson("New", "//Shops//New.json"),
        ]);
        shopJson = assets.getJSON("PetClothesShop") ?? new Json();
        saleJson = assets.getJSON("Sale")?.Find("PetClothesShop") ?? new Json();
        newJson = assets.getJSON("New")?.Find("PetClothesShop") ?? new Json();

        yield return Panel("ZooClothesShopWindow");
        Frame("ZooClothesShop");
        Label(T("Price") + ":", (78, 105), (150, 40), Counter);
        Picture("BkgPricePetsClothes.png", (38, 63));
        Picture("BkgPricePetsClothes.png", (158, 63));
        goldCoinsText = Label("0", (28, 64), (80, 40), Counter with { Align = Alignment.MiddleRight }, name: "goldCoins");
        diamondsText = Label("0", (147, 64), (80, 40), Counter with { Align = Alignment.MiddleRight }, name: "diamonds");
        Picture("Diamond.png", (229, 67));
        Picture("GoldCoin.png", (120, 67));
        buy = Button("YellowButtonTwo.png", (82, 15), T("Buy"), Buy, new Lettering(29, Ink.Brown), name: "buy");
        buy.Object.LocalScale = new Vector2(0.7f);
        calcPrice();
        OnData("successfulPurchase", _ =>
        {
            ForgetWorn();
            Cards.Refresh();
        });
        Begin();
    }

    protected override IEnumerable<string> KeysOf(string category) => NewestFirst(shopJson.Find(category));

    protected override void ShowChanges() => calcPrice();

    protected override void Try(AnthroPet pet, string category, string item)
    {
        if (Tried.TryGetValue(category, out string[]? entry) && entry[0] == item)
        {
            takeOff(category);
        }
        else
        {
            PutOn(pet, category, item);
            ForgetWorn();
        }
    }

    protected override void AddCard(string key, Cell cell)
    {
        string category = SelectedCategory;
        Json offer = shopJson[category][key];
        string item = offer.TextOf("name");
        Image card = ClothesCard(cell, key, item);
        MarkOffer(card, offer, PriceOf(category, key), saleJson.Find(category, key), newJson.Find(category)?.Contains(key) == true);
        if (Owned.HasPetClothes(category, item))
        {
            // It is still sold: for another pet.
            card.Object.OwnedMark((86, 152));
        }
    }

    /// <summary>What was bought is the pet's now, and isn't asked for again.</summary>
    private void ForgetWorn()
    {
        foreach (string category in Tried.Keys.Where(category => Wears(SavedLook, category, Tried[category][0])).ToArray())
        {
            Tried.Remove(category);
        }

        calcPrice();
    }

    private int PriceOf(string category, string key) =>
        Sales.Price(shopJson[category][key].IntOf("price"), saleJson.Find(category)?.IntOf(key) ?? 0, MidpointRounding.ToEven);

    private void Buy()
    {
        Look shown = Tried.Copy();
        shown["Skin"] = [SavedLook.Find("Skin")?[0].Text ?? "Grey", "0"];
        var chosen = Json.Object();
        foreach ((string category, string[] entry) in Tried)
        {
            chosen[category] = entry[0];
        }

        Buying buying = Buying.Ask("PetClothesShop", Price.Gold(goldCoins), plus: Price.Diamonds(diamonds));
        buying.addit = new Json { { "petIndex", SelectedPetIndex }, { "forBuying", chosen } };
        buying.ShowPet(shown);
    }
}
