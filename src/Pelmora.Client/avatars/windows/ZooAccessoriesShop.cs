namespace Pelmora.Client;

/// <summary>Food, soap and medicine for pets. A picture explains itself while the pointer rests on it.</summary>
public sealed class ZooAccessoriesShop() : PetShopWindow(rows: 3, rowHeight: 139)
{
    private Json shopJson = new();

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return LoadJson("PetAccessories", "//Shops//PetAccessories.json");
        shopJson = AssetsManager.instance.getJSON("PetAccessories") ?? new Json();
        yield return Panel("ZooAccessoriesWindow");
        Frame("ZooAccessories");
        Fill(shopJson.Count);
    }

    protected override void AddCard(int index, Vector2 corner)
    {
        string key = Text(index);
        if (shopJson.Find(key) is not { } thing)
        {
            return;
        }

        string name = thing.TextOf("name");
        Sprite? picture = Sheet("Consumables")?[name + ".png"];
        Image card = Card("PreviewAccessoriesZoo.png", corner, key);
        card.OnTap(() => Buying.Ask("PetAccessories", Price.Of(thing, "valute", "price"), name: key).ShowPicture(picture));
        PriceTag(card, (9, 1), thing.TextOf("valute"), thing.TextOf("price"));
        Vector2 size = picture?.Size ?? default;
        Picture(picture, (61 - (size.X / 2), (size.Y / 2) - 61), Corner.TopLeft, card, name).Object.Add<Description>();
    }
}
