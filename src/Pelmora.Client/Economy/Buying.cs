namespace Pelmora.Client;

/// <summary>Tells the server's answer to a purchase.</summary>
public sealed class BuyingEvent : Signal<Json>;

/// <summary>Tells that the purchase window has closed, by a purchase or by the player.</summary>
public sealed class CloseBuyingEvent : Signal;

/// <summary>
/// Asks before anything is bought with diamonds or gold coins, sends the purchase and thanks for it. It is told what is bought and
/// what it costs; the drawing routines wait for the panel, so they can be started at once:
/// <code>
/// Buying.Ask("Pet", Price.Gold(120), name: key, sale: 30).ShowPet(look);
/// </code>
/// </summary>
public sealed class Buying : PurchaseWindow
{
    private int priceGoldCoinsTemp;
    private int priceDiamondsTemp;

    public BuyingEvent buyingEvent { get; } = new();

    public CloseBuyingEvent closeBuyingEvent { get; } = new();

    /// <summary>
    /// Opens the window for a purchase. The price is what is left after the <paramref name="sale"/>, which is in percent;
    /// <paramref name="plus"/> is for what costs both currencies.
    /// </summary>
    public static Buying Ask(string type, Price price, string category = "", string name = "", int sale = 0, Price plus = default)
    {
        string In(Currency currency) =>
            Digits((price.Currency == currency ? price.Amount : 0) + (plus.Currency == currency ? plus.Amount : 0));

        Buying window = GUIManager.addWindow<Buying>();
        window.typeOfPurchase = type;
        window.categoryOfPurchase = category;
        window.nameOfPurchase = name;
        window.Show(window.setPrice(In(Currency.Gold), In(Currency.Diamonds)));
        window.Show(window.setSale(Digits(sale)));
        return window;
    }

    /// <summary>Sets what the purchase costs, and shows it. "0" stands for a currency that isn't asked for.</summary>
    public IEnumerator setPrice(string priceGoldCoins, string priceDiamonds)
    {
        priceGoldCoinsTemp = Whole(priceGoldCoins);
        priceDiamondsTemp = Whole(priceDiamonds);
        yield return OnPanel(() => ShowPrice(priceGoldCoins, priceDiamonds));
    }

    public void buy()
    {
        if (Wallet.AffordsOrTells(Price.Diamonds(priceDiamondsTemp)) && Wallet.AffordsOrTells(Price.Gold(priceGoldCoinsTemp)))
        {
            SendOnce("buy", buyingEvent);
        }
    }

    public override void close()
    {
        closeBuyingEvent.Raise();
        base.close();
    }

    protected override IEnumerator Build() => BuildPanel(buy);

    protected override void Destroyed()
    {
        buyingEvent.Clear();
        closeBuyingEvent.Clear();
        base.Destroyed();
    }

    private void ShowPrice(string priceGoldCoins, string priceDiamonds)
    {
        bool gold = priceGoldCoins != "0";
        bool diamonds = priceDiamonds != "0";
        if (gold && diamonds)
        {
            Amount("GoldCoins", priceGoldCoins, 40.4f, 36.3f, "GoldCoin.png", (129, 87.1f));
            Amount("Diamonds", priceDiamonds, 175.8f, 171.8f, "Diamond.png", (257, 87.1f));
        }
        else if (gold)
        {
            Amount("", priceGoldCoins, 109.5f, 108.7f, "GoldCoin.png", (198.5f, 87.1f));
        }
        else if (diamonds)
        {
            Amount("", priceDiamonds, 109.5f, 108.7f, "Diamond.png", (190.4f, 87.7f));
        }
    }

    private void Amount(string suffix, string price, float box, float text, string coin, Pair coinAt)
    {
        PricePlate($"PriceBkg{suffix}.png", box, "Price" + suffix, price, text);
        Picture(coin, coinAt, name: suffix.Length == 0 ? "Valute.png" : "Valute" + coin);
    }
}
