using System.Globalization;

namespace Pelmora.Client;

/// <summary>The big clothes shop: single items to try on, skins and ready-made looks.</summary>
public sealed class ClothesShop : FittingShop
{
    private const int VipClothesNews = 3;

    private Json skins = null!;
    private Json skinsLookByID = null!;
    private Json looks = null!;
    private Json saleJson = null!;
    private Json newJson = null!;

    protected override IEnumerable<string> mainCategories => [.. ClothesCategories.Main, "AquaPark"];

    public void generatePreviewsSkins() =>
        List("Skin", "Skin", ClothesCatalogue.ByNumber(skins.Names.Where(name => SkinOffer(name) is not null)), AddSkin);

    /// <summary>The latest look comes first.</summary>
    public void generatePreviewsLooks() =>
        List("Looks", "", [.. looks.Names.Where(name => MayWear(looks[name].TextOf("Gender"))).Reverse()], AddLook);

    protected override IEnumerator Build()
    {
        if (State.TextOf("read_vip_unisex") != "1")
        {
            NPCDialogManager.instance?.showDialog(VipClothesNews, "Lumko");
        }

        yield return LoadCatalogues(
            "//Shops//Sale.json", "//Shops//LooksPrice.json", "//Shops//ClothesShop.json",
            "//Shops//SkinsShop.json", "//Shops//SkinsLookByID.json", "//Shops//New.json");
        Json clothes = Catalogue("ClothesShop");
        (skins, skinsLookByID, looks) = (Catalogue("SkinsShop"), Catalogue("SkinsLookByID"), Catalogue("LooksPrice"));
        (saleJson, newJson) = (Catalogue("Sale"), Catalogue("New"));
        yield return Need(clothes.Count > 0);
        shop = new ClothesCatalogue(clothes, saleJson.Find("ClothesShop"), newJson.Find("ClothesShop"), vipOK ? null : gender);

        yield return BuildFittingRoom();
        AddCheckout(height: 617, "Buy");
        container.Add<SnapshotKey>();
        generateCategories("Main");
    }

    protected override void ShowTab(string name)
    {
        switch (name)
        {
            case "Skin":
                generatePreviewsSkins();
                break;
            case "Looks":
                generatePreviewsLooks();
                break;
            default:
                generatePreviews(name);
                break;
        }
    }

    protected override void Annotate(Cell cell, string item)
    {
        if (vipOK)
        {
            cell.GenderMark(item, (6, 26));
        }
    }

    private static string Whole(double luxury) => Math.Round(luxury, MidpointRounding.AwayFromZero).ToString(CultureInfo.InvariantCulture);

    /// <summary>A skin of which nobody knows the parts isn't offered.</summary>
    private ShopOffer? SkinOffer(string name) => skinsLookByID.Has(name)
        ? ShopOffer.From(skins.Find(name, "Price"), name, saleJson.Find("SkinsShop"), newJson.Find("SkinsShop"))
        : null;

    private void AddSkin(string name, Cell cell)
    {
        ShopOffer offer = SkinOffer(name)!;
        string luxury = offer.Code is "D" or "G" ? Whole(offer.Luxury) : "";
        Look outfit = ClothesCategories.Outfit(skinsLookByID[name]);
        Image tile = cell.OutfitTile(name, outfit);
        cell.OfferMarks(tile, Asked(), luxury, Owned.HasClothes("SkinID", name));
        tile.OnTap(() =>
        {
            if (Vip.AllowsOrTells(offer.NeedsVip))
            {
                Buying.Ask("Skin", Asked().Price, name: name, sale: Asked().Sale ?? 0).ShowAvatar(ClothesTiles.OnFigure(outfit), gender);
            }
        });

        // Whoever has it already changes into it for nothing.
        ShopOffer Asked() => Owned.HasClothes("SkinID", name) ? offer.ForNothing : offer;
    }

    /// <summary>A look costs what its parts do, also those that the player has already.</summary>
    private void AddLook(string name, Cell cell)
    {
        Look outfit = ClothesCategories.Outfit(looks[name]);
        (string Category, string Item, ShopOffer Offer)[] parts = [.. shop.Offers(outfit)];
        (int gold, int gems) = Sums(parts.Select(part => part.Offer));
        bool needsVip = parts.Any(part => part.Offer.NeedsVip) || !ClothesCategories.Suits(looks[name].TextOf("Gender"), gender);

        Image tile = cell.OutfitTile(name, outfit, floor: 50);
        AddSum(tile, Price.Diamonds(gems), (9, 0));
        AddSum(tile, Price.Gold(gold), (9.3f, 22));
        if (needsVip && !Vip.IsActive)
        {
            cell.VipMark();
        }

        if (parts.All(part => Owned.HasClothes(part.Category, part.Item)))
        {
            cell.OwnedMark();
        }

        cell.LuxuryMark(Whole(parts.Sum(part => (double)part.Offer.Luxury)));
        tile.OnTap(() =>
        {
            if (Vip.AllowsOrTells(needsVip))
            {
                Buying buying = Buying.Ask("Clothes", Price.Gold(gold), plus: Price.Diamonds(gems));
                buying.addit = LookOrder(name, outfit);
                buying.ShowAvatar(ClothesTiles.OnFigure(outfit), gender);
            }
        });
    }

    private static void AddSum(Image tile, Price sum, Pair at)
    {
        const float Smaller = 0.8f;
        Image tag = tile.Object.PriceTag(at, sum);
        tag.Object.LocalScale = new Vector2(Smaller);
        tag.Rect.AnchoredPosition += new Vector2(tag.Rect.Width * (1 - Smaller) / 2, 0);
    }

    /// <summary>The parts that are sold, on the player's own skin.</summary>
    private Json LookOrder(string name, Look outfit)
    {
        var order = new Look();
        foreach ((string category, _, _) in shop.Offers(outfit))
        {
            order[category] = outfit[category];
        }

        if (Me.Look.TryGetValue("Skin", out string[]? skin))
        {
            order["Skin"] = skin;
        }

        Json addit = order.ToJson();
        addit["lookName"] = name;
        return addit;
    }
}
