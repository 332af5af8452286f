namespace Pelmora.Client;

/// <summary>Tells the server's answer to a purchase for festival currency.</summary>
public sealed class BuyingEventsEvent : Signal<Json>;

/// <summary>Tells that the festival's purchase window has closed.</summary>
public sealed class CloseBuyingEventsEvent : Signal;

/// <summary>Asks before something is bought with a festival's currency.</summary>
public sealed class BuyingEvents : PurchaseWindow
{
    private const float CoinSize = 40;

    private int priceEventValuteTemp;
    private int priceGhostsTemp;

    /// <summary>The picture of the currency, if the shop has one of its own.</summary>
    public Sprite? Coin { get; set; }

    public BuyingEventsEvent buyingEvent { get; } = new();

    public CloseBuyingEventsEvent closeBuyingEventsEvent { get; } = new();

    /// <summary>Sets what the purchase costs in the second and in the first currency, and shows it. "0" is no price.</summary>
    public IEnumerator setPrice(string priceGhosts, string priceEventValute)
    {
        priceGhostsTemp = Whole(priceGhosts);
        priceEventValuteTemp = Whole(priceEventValute);
        if (Coin is null)
        {
            yield return OpenSheet(EventPurse.CoinSheet, EventPurse.CoinFile);
            Sheet(EventPurse.SpareSheet);
        }

        yield return OnPanel(() => ShowPrice(priceGhosts, priceEventValute));
    }

    public void buy()
    {
        if (EventPurse.Exists && EventPurse.Count >= priceEventValuteTemp && AffordsSecondPrice())
        {
            SendOnce("buyEvents", buyingEvent);
        }
        else
        {
            Notices.Show("Not enough EventValute");
        }
    }

    public override void close()
    {
        closeBuyingEventsEvent.Raise();
        base.close();
    }

    protected override IEnumerator Build() => BuildPanel(buy);

    protected override void Destroyed()
    {
        buyingEvent.Clear();
        closeBuyingEventsEvent.Clear();
        base.Destroyed();
    }

    private bool AffordsSecondPrice() =>
        State.Find("eventValute", "valuteTwo") is null || EventPurse.Second >= priceGhostsTemp;

    private void ShowPrice(string second, string first)
    {
        if (second != "0" && first != "0")
        {
            PricePlate("PriceBkgGoldCoins.png", 40.4f, "priceGhosts", second, 36.3f);
            PutCoin((129, 87.1f), "Valute");
            PricePlate("PriceBkgDiamonds.png", 175.8f, "priceEventValute", first, 171.8f);
            PutCoin((256, 85), "Valute");
        }
        else if (second != "0" || first != "0")
        {
            PricePlate("PriceBkg.png", 109.5f, "Price", first != "0" ? first : second, 108.7f);
            PutCoin(first != "0" ? (189, 86) : (182, 77), "Valute.png");
        }
    }

    private void PutCoin(Pair at, string name) => Picture(Coin ?? Art("Valute.png"), at, name: name).Rect.Size = new Vector2(CoinSize);
}
