using System.Globalization;

namespace Pelmora.Client;

/// <summary>
/// The furniture shop. Furniture is bought here and waits in the inventory; wallpapers and floors go straight into the room editor,
/// which asks for the money once it is known how much is covered.
/// </summary>
public sealed class FurnitureShop : FurnitureWindow
{
    private Json shop = new();
    private Json? sales;
    private Json? news;

    protected override IReadOnlyList<string> Categories => FurnitureRules.Shelves;

    protected override IEnumerator Build()
    {
        AssetsManager assets = AssetsManager.instance;
        yield return assets.parallelLoad(
        [
            LoadJson("Sale", "//Shops//Sale.json"),
            LoadJson("FurnitureShop", "//Shops//FurnitureShop.json"),
            LoadJson("New", "//Shops//New.json"),
        ]);
        if (assets.getJSON("FurnitureShop") is not { } catalogue)
        {
            yield break;
        }

        shop = catalogue;
        sales = assets.getJSON("Sale")?.Find("FurnitureShop");
        news = assets.getJSON("New")?.Find("FurnitureShop");
        GameManager.instance.trackQuestEvent("seeFurnitureShopAction", 1);
        yield return Panel("FurnitureWindow");
        LayOut("Floor");
    }

    protected override bool Has(string category) => shop.Has(category);

    protected override List<string> ItemsOf(string category) => FurnitureRules.ItemsOf(shop, category);

    protected override void Mark(string category, string name, float x, float y)
    {
        if (shop.Find(category, name) is not { IsArray: true, Count: >= 2 } offer)
        {
            Label(T("Delete"), (x + 26, y), (120, 26), new Lettering(19, Color.Red) { Fits = true }, on: Tiles, name: "Deletion_" + name);
            return;
        }

        string currency = offer[0].Text;
        if (category is not ("Floor" or "Wall"))
        {
            Image luxury = Picture("LuxuryFurnitureShop.png", (x + 107, y - 15), on: Tiles, name: "luxuryBkg_" + name);
            Label(FurnitureRules.Luxury(currency, offer[1].Int), (24, -1), (38, 30), Small, on: luxury, name: "Luxury_" + name);
        }

        Image price = Picture("PriceBkg.png", (x, y - 15), on: Tiles, name: "priceBkg_" + name);
        Picture(currency == "D" ? "Diamond.png" : "GoldCoin.png", (currency == "D" ? 64 : 72, -3), on: price, name: "Valute_" + name);
        Label(Text(PriceOf(category, name)), (0, -1), (70, 30), Small, on: price, name: "Price_" + name);
        if (news?.Contains(name) == true)
        {
            Image mark = Picture("NewClothes.png", (x - 14, y + 108), on: Tiles, name: "newFurniture");
            mark.TakesTaps = false;
            Label(T("New"), (4, 4), (71, 28), new Lettering(19) { Shadow = Lettering.Soft, Fits = true }, on: mark, name: "newText").Object.Rotation = 16;
        }

        if (sales?.Has(name) == true)
        {
            Image flag = Picture("SaleFlag.png", (x + 122, y + 90), on: Tiles);
            flag.TakesTaps = false;
            Label(sales.TextOf(name) + "%", (0, 37), (40, 19), Small with { Size = 13 }, on: flag, name: "Sale");
            Label(T("Sale"), (0, 22), (40, 19), Small with { Size = 9 }, on: flag, name: "SaleText");
        }

        if (FurnitureRules.NeedsVip(offer))
        {
            Picture("NeedVIP.png", (x - 4, y + 90), on: Tiles).TakesTaps = false;
        }
    }

    protected override void Choose(string category, string name)
    {
        if (category is "Floor" or "Wall")
        {
            StartRoutine(HandOver(category, name));
            return;
        }

        Json offer = shop[category][name];
        if (FurnitureRules.NeedsVip(offer) && !Vip.IsActive)
        {
            Notices.Show("NeedVIP");
            return;
        }

        Buying buying = Buying.Ask("Furniture", Price.Of(offer[0].Text, PriceOf(category, name)), category, name, SaleOf(name));
        buying.Show(buying.setPreviewFurniture(category, name));
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private int SaleOf(string name) => sales?.IntOf(name) ?? 0;

    private int PriceOf(string category, string name) => Sales.Price(shop[category][name][1].Int, SaleOf(name));

    /// <summary>Gives a covering to the room editor. The shop stays until it is there.</summary>
    private IEnumerator HandOver(string category, string name)
    {
        if (RoomManager.instance is { } room)
        {
            room.setEditMode(true);
            yield return category == "Floor" ? room.addPlacedFloorObject(name, category) : room.addPlacedWallObject(name, category);
        }

        close();
    }
}
