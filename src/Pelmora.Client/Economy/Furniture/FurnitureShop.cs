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
            on.Text(T("Удаление"), (26, 0), (120, 26), new Lettering(19, Color.Red) { Outline = Color.White, Fits = true },
                name: "Deletion_" + name);
            return;
        }

        ShopOffer offer = OfferOf(category, name)!;
        if (!IsCovering(category))
        {
            Image luxury = Picture("LuxuryFurnitureShop.png", (107, -15), on: on, name: "luxury");
            luxury.TakesTaps = false;
            Label(offer.LuxuryText, (25, -1), (35, 30), Marks.Figures, on: luxury);
        }

        on.PriceTag((0, -15), offer.Code, offer.Amount);
        if (offer.IsNew)
        {
            on.NewMark((-14, 108));
        }

        if (offer.Sale is { } percent)
        {
            on.SaleMark((122, 90), percent);
        }

        if (offer.NeedsVip)
        {
            on.VipMark((-4, 90));
        }
    }

    protected override void Choose(string category, string name)
    {
        ShopOffer? offer = OfferOf(category, name);
        if (!Vip.AllowsOrTells(offer is { NeedsVip: true }))
        {
            return;
        }

        if (IsCovering(category))
        {
            StartRoutine(HandOver(category, name));
        }
        else
        {
            Buying buying = Buying.Ask("Furniture", offer!.Price, category, name, offer.Sale ?? 0);
            buying.Show(buying.setPreviewFurniture(category, name));
        }
    }

    private static bool IsCovering(string category) => category is "Floor" or "Wall";

    /// <summary>Null for the eraser.</summary>
    private ShopOffer? OfferOf(string category, string name) => ShopOffer.From(shop.Find(category, name), name, saleJson, newJson);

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
