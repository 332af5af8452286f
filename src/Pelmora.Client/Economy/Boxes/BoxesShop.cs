namespace Pelmora.Client;

/// <summary>Sells closed boxes, which are opened in the inventory.</summary>
public sealed class BoxesShop : BoxesWindow
{
    private static readonly PageLayout strips = new(At: (16, 104), Size: (581, 500)) { Rows = 5, From = Corner.TopLeft, Step = (0, 100) };
    private static readonly Lettering figures = new(15) { Align = Alignment.MiddleRight };

    protected override IEnumerator Build()
    {
        yield return AssetsManager.instance.parallelLoad([LoadCatalogues("//Shops//BoxesShop.json"), LoadThings()]);
        yield return LayOut("BoxesShop", "BoxesList", strips, AddStrip);
    }

    protected override void AddUnderList()
    {
        Picture("Shelves.png", at: (20, 98));
        Button("ShowCollection.png", at: (183, 24), T("ShowCollectionBox"), ShowRewards, 24, name: "showCollectionButton");
    }

    private static void ShowRewards() => GUIManager.addWindow("BoxesShopCollection");

    /// <summary>The server knows a box by its place in the list.</summary>
    private static void Buy(Json box, int position) =>
        Buying.Ask(
            "Box",
            Price.Gold(box.IntOf("priceGoldCoins")),
            name: Digits(position),
            plus: Price.Diamonds(box.IntOf("priceDiamonds")))
        .ShowPicture(Showcase.ThingPicture(box.TextOf("boxName")));

    /// <summary>What a box promises, as long as it holds something that the player lacks.</summary>
    private static string Describe(string box)
    {
        Json[] goods = [.. (State.Find("BoxesShop", "RewardsList") ?? []).Where(good => good.TextOf("box") == box)];
        Json[] lacking = [.. goods.Where(good => !IsOwned(good))];
        return T(goods.Length > 0 && lacking.Length == 0 ? "BoxOutOfNews"
            : goods.Any(IsClothes) && !lacking.Any(IsClothes) ? "BoxOutOfClothes"
            : box + "Desc");

        static bool IsClothes(Json good) => good.TextOf("type") == "Clothes";

        static bool IsOwned(Json good)
        {
            (string category, string name) = (good.TextOf("category"), good.TextOf("name"));
            return IsClothes(good) ? Owned.HasClothes(category, name) : Owned.HasFurniture(category, name);
        }
    }

    private void AddStrip(Json box, Cell cell)
    {
        string name = box.TextOf("boxName");
        Image strip = Picture("Strip.png", default, Corner.TopLeft, cell, name);
        if (Sheet("BoxesShopGUI")!.TryGet(name + ".png", out Sprite? theme))
        {
            Picture(theme, at: (18, 8), on: strip, name: "theme");
        }

        Picture(Showcase.ThingPicture(name), at: (109, 13), on: strip, name: "preview").Object.LocalScale = new Vector2(0.7f);
        Label(Describe(name), at: (188, 14), size: (220, 80), new Lettering(15) { Fits = true }, on: strip, name: "descText");
        var caption = new Lettering(17, new Color(0.4151f, 0.2134f, 0.0059f));
        Button("Buy.png", at: (428, 13), T("Buy"), () => Buy(box, cell.Index), caption, on: strip, name: "buy");
        Picture("GoldCoin.png", at: (468, 56), on: strip, name: "goldCoin").Object.LocalScale = new Vector2(0.7f);
        Picture("Diamond.png", at: (540, 56), on: strip, name: "diamond").Object.LocalScale = new Vector2(0.7f);
        Label(box.TextOf("priceGoldCoins"), at: (390, 53), size: (76, 30), figures, on: strip, name: "goldCoins");
        Label(box.TextOf("priceDiamonds"), at: (465, 53), size: (76, 30), figures, on: strip, name: "diamonds");
    }
}
