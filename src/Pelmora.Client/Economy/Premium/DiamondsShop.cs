namespace Pelmora.Client;

/// <summary>Sells diamond packs through the store. The window never changes: the display shows what was credited.</summary>
public class DiamondsShop : PremiumWindow
{
    protected const float RowX = 39;

    private static readonly Lettering amount = new(35, new Color(0.7169812f, 0.3561895f, 0.01014594f))
    {
        Shadow = new Color(1, 0.9294118f, 0.4470589f), ShadowAt = (3, -3), Fits = true,
    };

    private static readonly Lettering bonusWords = new(20, new Color(0.5188679f, 0.3413499f, 0)) { Spacing = 0.7f };
    private static readonly Lettering praiseWords = new(17, new Color(1, 0.145098f, 0.145098f)) { Spacing = 0.7f };

    private static readonly Dictionary<int, (string Key, float Y)> praise = new()
    {
        [3] = ("salesLeader", -23),
        [5] = ("profitableProposition", -36),
        [6] = ("superOffer", -36),
    };

    /// <summary>All networks share the prices of one folder.</summary>
    protected static string Host => $"{GameManager.secureType}://{GameManager.domain}";

    protected virtual Offer Sold => new(
        Key: "DiamondsPrice",
        Prices: Host + "/ssd/GP/Pelmora/Shops/DiamondsPriceGP.json",
        Currencies: Host + "/ssd/GP/Pelmora/ValuteID.json",
        Product: "item",
        Title: "DiamondsDesc");

    private static PurchaserAndroid Purchaser => PurchaserAndroid.instance!;

    protected override IEnumerator Build()
    {
        if (!Purchaser.Store.IsOffered)
        {
            Notices.Show("NoDiamondsForSale");
            close();
            yield break;
        }

        Purchaser.InitializePurchasing();
        yield return Await(Purchaser.IsInitialized);
        yield return FetchPrices(Sold.Key, Sold.Prices);
        yield return Fetch("ValuteID", Sold.Currencies);
        yield return Panel("DiamondsShopWindow");
        Sheet("DiamondsShopGUI");
        Title(T(Sold.Title), at: (195, 628));
        foreach ((int n, Json pack) in Packs(Sold.Key).Take(PurchaserAndroid.Packs))
        {
            FillRow(Strip(n), n, pack);
        }

        Cross(at: (642, 643));
    }

    /// <summary>Lays the empty row of a pack.</summary>
    protected virtual Image Strip(int n) => Picture("Strip.png", at: (RowX, 530 - (98 * (n - 1))));

    private static void Buy(string product)
    {
        if (GameManager.platform is "vk" or "ok" or "gp" or "fb")
        {
            Purchaser.BuyConsumable(product);
        }
    }

    private void FillRow(Image row, int n, Json pack)
    {
        string product = $"{Sold.Product}{n}";
        row.OnTap(() => Buy(product)).Object.Add<Quiet>();
        PackPicture($"IconItem{n}.png", x: 250, row);
        Label(T("Buy"), at: (18, 1), size: (134, 77), amount, on: row, name: "buyTextGO");
        Label("+" + pack.TextOf("diamonds"), at: (334, 1), size: (134, 77), amount, on: row, name: "diamondsTextGO");
        Label(Purchaser.GetPrice(product), at: (464, 26), size: (134, 40), new Lettering(25, PriceInk), on: row, name: "priceTextGO");
        Label(Purchaser.GetCurrency(product), at: (464, 5), size: (134, 40), new Lettering(20, PriceInk), on: row, name: "valuteTextGO");
        if (pack.TextOf("bonus", "0") != "0" && Sheet("DiamondsShopGUI") is { } sheet && sheet.TryGet($"BonusItem{n}.png", out Sprite? tag))
        {
            Bonus(Picture(tag, at: (604, 0), Corner.TopLeft, row, $"BonusItem{n}.png"), n, pack);
        }
    }

    private void Bonus(Image badge, int n, Json pack)
    {
        bool isPraised = praise.TryGetValue(n, out (string Key, float Y) label);
        string bonus = $"{T("+bonus")}\n{pack.TextOf("bonus")} {Plural(pack.IntOf("bonus"), "Diamonds")}";
        Label(bonus, at: (3, isPraised ? 11 : 7), size: (150, 77), bonusWords, Corner.TopCenter, badge, "bonusTextGO");
        if (isPraised)
        {
            Label(T(label.Key), at: (3, label.Y), size: (166, 77), praiseWords, Corner.TopCenter, badge, "descTextGO");
        }
    }

    /// <summary>The key and the addresses of the window's files, how its products' ids begin, and the key of its title.</summary>
    protected sealed record Offer(string Key, string Prices, string Currencies, string Product, string Title);
}
