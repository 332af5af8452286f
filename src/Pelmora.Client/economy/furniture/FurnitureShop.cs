namespace Pelmora.Client;

/// <summary>
/// The furniture shop. Furniture is bought here and waits in the inventory; wallpapers and floors go straight into the room editor,
/// which asks for the money once it is known how much is covered.
/// </summary>
public sealed class FurnitureShop : FurnitureWindow
{
    private Json shop = new();
    private Json? saleJson;
    private Json? newJson;
    private bool isHandingOver;

    protected override IEnumerator Build()
    {
        yield return LoadCatalogues("//Shops//Sale.json", "//Shops//FurnitureShop.json", "//Shops//New.json");
        shop = Catalogue("FurnitureShop");
        yield return Need(shop.Count > 0);
        saleJson = Catalogue("Sale").Find("FurnitureShop");
        newJson = Catalogue("New").Find("FurnitureShop");
        QuestEvents.Report("seeFurnitureShopAction");
        yield return Panel("FurnitureWindow");
        LayOut(FurnitureRules.ShopCategories, first: "Floor");
    }

    protected override bool Has(string category) => shop.Has(category);

    protected override List<string> ItemsOf(string category) => FurnitureRules.ItemsOf(shop, category);

    protected override void Mark(string category, string name, SceneObject on)
    {
        if (name == Stretch.Eraser)
        {
            on.Text(Literal("Удаление"), (26, 0), (120, 26), new Lettering(19, Color.Red) { Outline = Color.White, Fits = true }, name: "Deletion_" + name);
            return;
        }

        Json offer = shop[category][name];
        if (!IsCovering(category))
        {
            Image luxury = Picture("LuxuryFurnitureShop.png", (107, -15), on: on, name: "luxury");
            luxury.TakesTaps = false;
            Label(FurnitureRules.Luxury(offer[0].Text, offer[1].Int), (25, -1), (35, 30), Marks.Figures, on: luxury);
        }

        on.PriceTag((0, -15), offer[0].Text, Sales.Price(offer[1].Int, SaleOf(name)));
        if (newJson?.Contains(name) == true)
        {
            on.NewMark((-14, 108));
        }

        if (saleJson?.Has(name) == true)
        {
            on.SaleMark((122, 90), SaleOf(name));
        }

        if (FurnitureRules.NeedsVip(offer))
        {
            on.VipMark((-4, 90));
        }
    }

    protected override void Choose(string category, string name)
    {
        Json? offer = shop.Find(category, name);
        if (offer is not null && FurnitureRules.NeedsVip(offer) && !Vip.IsActive)
        {
            Notices.Show("NeedVIP");
        }
        else if (IsCovering(category))
        {
            StartRoutine(HandOver(category, name));
        }
        else
        {
            Price price = Price.Of(offer![0].Text, offer[1].Int).Less(SaleOf(name));
            Buying buying = Buying.Ask("Furniture", price, category, name, SaleOf(name));
            buying.Show(buying.setPreviewFurniture(category, name));
        }
    }

    private static bool IsCovering(string category) => category is "Floor" or "Wall";

    private int SaleOf(string name) => saleJson?.IntOf(name) ?? 0;

    /// <summary>Gives a covering to the room editor. The shop stays until it is there.</summary>
    private IEnumerator HandOver(string category, string name)
    {
        if (isHandingOver)
        {
            yield break;
        }

        isHandingOver = true;
        if (RoomManager.instance is { } room)
        {
            room.setEditMode(true);
            yield return category == "Floor" ? room.addPlacedFloorObject(name, category) : room.addPlacedWallObject(name, category);
        }

        close();
    }
}
