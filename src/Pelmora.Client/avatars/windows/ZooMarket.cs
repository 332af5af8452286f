/*
 * Builds the pet shop window from three documents: the pets, their discounts and the list of new
 * ones. Build loads them side by side and keeps them in shopJson, saleJson and newJson before it
 * calls Fill, because AddCard reads all three. AddCard turns an index into a pet's key and uses
 * that key for price, sale mark and new mark alike.
 */
namespace Pelmora.Client;

/// <summary>The pet shop. Every card shows the pet itself; a tap on it asks whether to buy.</summary>
public sealed class ZooMarket() : PetShopWindow(rows: 2, rowHeight: 214)
{
    private Json shopJson = new();
    private Json saleJson = new();
    private Json newJson = new();

    protected override void Created()
    {
        base.Created();
        GameManager.instance.trackQuestEvent("openZooMarketAction", 1);
    }

    protected override IEnumerator Build()
    {
        AssetsManager assets = AssetsManager.instance;
        yield return assets.parallelLoad(
        [
            LoadJson("Sale", "//Shops//Sale.json"),
            LoadJson("PetShop", "//Shops//PetShop.json"),
            LoadJson("New", "//Shops//New.json"),
        ]);
        // A reader answers null when its file is missing, so empty documents stand in and the
        // later lookups need no null checks.
        shopJson = assets.getJSON("PetShop") ?? new Json();
        saleJson = assets.getJSON("Sale")?.Find("PetShop") ?? new Json();
        newJson = assets.getJSON("New")?.Find("PetShop") ?? new Json();

        yield return Panel("ZooMarketWindow");
        Frame("ZooMarket");
        Door("ZooClothesShop", "ZooClothes", 49);
        Door("ZooClothesInventory", "ZooInventoryClothes", 191);
        Door("ZooAccessoriesShop", "ZooAccessories", 334);
        Fill(shopJson.Count);
    }

    protected override void AddCard(int index, Vector2 corner)
    {
        string key = Text(index);
        if (shopJson.Find(key) is not { } pet)
        {
            return;
        }

        // The discount is taken off once, so the tag on the card and the purchase question quote
        // the same price.
        Price price = Price.Of(pet, "valute", "price").Less(saleJson.IntOf(key));
        Image card = Card("PreviewPetsBkg.png", corner, key);
        card.OnTap(() => Buying.Ask("Pet", price, name: key, sale: saleJson.IntOf(key)).ShowPet(Skin(pet)));
        PriceTag(card, (9, 28), price.Code, price.Text);
        Luxury(card, pet);
        if (saleJson.Has(key))
        {
            Sale(corner, saleJson.TextOf(key));
        }

        Pet(card.Object, Skin(pet), (67, card.Rect.Height - 135), 45);
        if (newJson.Contains(key))
        {
            New(card);
        }
    }

    private static Look Skin(Json pet) => new() { ["Skin"] = [pet.TextOf("skin"), "0"] };

    /// <summary>
    /// The window's name also names the button. A tap does nothing while there is no GUIManager.
    /// </summary>
    private void Door(string window, string caption, float x) =>
        Button("YellowButtonBig.png", (x, 474), T(caption), () => GUIManager.instance?.Open(window), new Lettering(18, Lettering.Brown), name: window);
}
