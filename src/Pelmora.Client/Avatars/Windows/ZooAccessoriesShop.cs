namespace Pelmora.Client;

/// <summary>Food, soap and medicine for pets. A picture explains itself while the pointer rests on it.</summary>
public sealed class ZooAccessoriesShop : PetShopWindow
{
    private Json shopJson = new();

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return LoadCatalogues("//Shops//PetAccessories.json");
        shopJson = Catalogue("PetAccessories");
        yield return Panel("ZooAccessoriesWindow");
        Frame("ZooAccessories", rows: 3, rowHeight: 139);
        Cards.Show(NewestFirst(shopJson));
    }

    protected override void AddCard(string key, Cell cell)
    {
        Json thing = shopJson[key];
        string name = thing.TextOf("name");
        Sprite? picture = Showcase.ThingPicture(name);
        Image card = Card("PreviewAccessoriesZoo.png", cell, key);
        card.OnTap(() => Buying.Ask("PetAccessories", Price.Of(thing, "valute", "price"), name: key).ShowPicture(picture));
        Picture(picture, (0, 12), Corner.Center, card, name).Object.Add<Description>();
        card.Object.PriceTag((7, 1), thing.TextOf("valute"), thing.IntOf("price"));
    }
}
