/*
 * Builds the pet shop window from three catalogues: the pets, the sales and the novelties. Build
 * loads them into fields, sets up the panel with its doors to other windows, and shows the cards
 * last, because AddCard reads those fields for the pet of its key.
 */
namespace Pelmora.Client;

/// <summary>The pet shop. Every card shows the pet itself; a tap on it asks whether to buy.</summary>
public sealed class ZooMarket : PetShopWindow
{
    private Json shopJson = new();
    private Json saleJson = new();
    private Json newJson = new();

    protected override void Created()
    {
        base.Created();
        QuestEvents.Report("openZooMarketAction");
    }

    protected override IEnumerator Build()
    {
        yield return LoadCatalogues("//Shops//Sale.json", "//Shops//PetShop.json", "//Shops//New.json");
        shopJson = Catalogue("PetShop");
        // The sale and novelty catalogues may lack a PetShop section; an empty object then takes
        // its place, so that AddCard can still look up its keys.
        saleJson = Catalogue("Sale").Find("PetShop") ?? new Json();
        newJson = Catalogue("New").Find("PetShop") ?? new Json();

        yield return Panel("ZooMarketWindow");
        Frame("ZooMarket", rows: 2, rowHeight: 214);
        Door("ZooClothesShop", "ZooClothes", 49);
        Door("ZooClothesInventory", "ZooInventoryClothes", 191);
        Door("ZooAccessoriesShop", "ZooAccessories", 334);
        Cards.Show(NewestFirst(shopJson));
    }

    protected override void AddCard(string key, Cell cell)
    {
        Json pet = shopJson[key];
        int sale = saleJson.IntOf(key);
        Image card = Card("PreviewPetsBkg.png", cell, key);
        // The question gets the price already reduced by the sale, and the sale itself besides.
        card.OnTap(() => Buying.Ask("Pet", Price.Of(pet, "valute", "price").Less(sale), name: key, sale: sale).ShowPet(Skin(pet)));
        card.Object.Pet(Skin(pet), (66, 64), 51);
        MarkOffer(card, pet, Sales.Price(pet.IntOf("price"), sale), saleJson.Find(key), newJson.Contains(key));
    }

    private static Look Skin(Json pet) => Look.Of(("Skin", pet.TextOf("skin")));

    private void Door(string window, string caption, float x) =>
        Button("YellowButtonBig.png", (x, 474), T(caption), () => GUIManager.Open(window), new Lettering(18, Ink.Brown), name: window);
}
