namespace Pelmora.Client;

/// <summary>A shop in which clothes are tried on, added up and bought together.</summary>
public abstract class FittingShop : FittingWindow
{
    private static readonly Lettering sumLetters = new(27) { Align = Alignment.MiddleRight, Shadow = Ink.Shadow };

    /// <summary>The item that was tried last in each category.</summary>
    private readonly Dictionary<string, string> forBuy = [];

    private Label priceGoldCoinsText = null!;
    private Label priceDiamondsText = null!;

    /// <summary>What the worn clothes cost in gold coins.</summary>
    public int goldCoins { get; private set; }

    /// <summary>What they cost in diamonds.</summary>
    public int diamonds { get; private set; }

    private protected ClothesCatalogue shop { get; set; } = null!;

    public override void generatePreviews(string category) =>
        List(category, category, shop.Listing(category), (item, cell) => AddItem(category, item, cell));

    /// <summary>Puts the player's own look back.</summary>
    public override void refresh()
    {
        forBuy.Clear();
        Dress(Me.Look, whole: true);
        calcPrice();
    }

    public override void takeOff(string category)
    {
        base.takeOff(category);
        forBuy.Remove(category);
    }

    public void calcPrice()
    {
        (goldCoins, diamonds) = Sums(Unpaid().Select(part => part.Offer));
        priceGoldCoinsText.Rewrite(Price.Gold(goldCoins).Text, sumLetters.Size);
        priceDiamondsText.Rewrite(Price.Diamonds(diamonds).Text, sumLetters.Size);
    }

    private protected static (int Gold, int Diamonds) Sums(IEnumerable<ShopOffer> offers)
    {
        ILookup<Currency, int> amounts = offers.ToLookup(offer => offer.Price.Currency, offer => offer.Price.Amount);
        return (amounts[Currency.Gold].Sum(), amounts[Currency.Diamonds].Sum());
    }

    protected override bool HasItems(string category) => shop.Sells(category);

    protected override void ShowTab(string name) => generatePreviews(name);

    /// <summary>The two sums with the button that pays them, and from then on the answers to it.</summary>
    protected void AddCheckout(float height, string buttonName)
    {
        Picture("PriceBkgShop.png", (98, height), name: "PriceBkgShop");
        priceGoldCoinsText = Label("0", (81, height), (114, 40), sumLetters, name: "priceGoldCoinsGO");
        Picture("BigGoldCoin.png", (195, height), name: "ValuteGoldCoins").Object.LocalScale = new Vector2(0.35f);
        priceDiamondsText = Label("0", (198, height), (114, 40), sumLetters, name: "priceDiamondsGO");
        Picture("BigDiamond.png", (312, height), name: "ValuteDiamonds").Object.LocalScale = new Vector2(0.45f);
        SmallButton(buttonName, (151, height - 52), T("Buy"), BuyWorn);
        OnData("successfulPurchase", reply =>
        {
            if (reply.Has("updateBuyedClothes") && reply.Has("look"))
            {
                TellOfSwimRing();
                Dress(Look.From(reply.TextOf("look")), whole: true);
                RefreshTiles();
                calcPrice();
            }
        });
    }

    /// <summary>What is sent of the worn look.</summary>
    protected virtual Look AsOrdered(Look worn) => worn;

    /// <summary>Adds what only one of the shops writes on an item's tile.</summary>
    protected virtual void Annotate(Cell cell, string item)
    {
    }

    /// <summary>What the double wears that is sold here and isn't the player's yet.</summary>
    private IEnumerable<(string Category, string Item, ShopOffer Offer)> Unpaid()
    {
        Look own = Me.Look;
        return shop.Offers(playerPreview.m_clothes)
            .Where(part => !Owned.HasClothes(part.Category, part.Item)
                && !(IsUsual(part.Category, part.Item) && own.GetValueOrDefault(part.Category)?[0] == part.Item))
            .Select(part => part with { Offer = OfferOf(part.Category, part.Item) });
    }

    /// <summary>The clothes of a newcomer are everybody's: whoever began with others gets them for nothing.</summary>
    private ShopOffer OfferOf(string category, string item)
    {
        ShopOffer offer = shop.Find(category, item)!;
        return IsUsual(category, item) ? offer.ForNothing : offer;
    }

    private bool IsUsual(string category, string item) =>
        State.Find("Default" + gender, category) is { Count: > 0 } entry && entry[0].Text == item;

    private void AddItem(string category, string item, Cell cell)
    {
        ShopOffer offer = OfferOf(category, item);
        Image tile = cell.ItemTile(category, item);
        cell.OfferMarks(tile, offer, offer.LuxuryText, Owned.HasClothes(category, item));
        Annotate(cell, item);
        OnItemTap(tile, item, () => TryOn(category, item, offer));
    }

    private void TryOn(string category, string item, ShopOffer offer)
    {
        // What was tried may have given way to something else since, as socks do to trousers.
        bool isOn = forBuy.GetValueOrDefault(category) == item && playerPreview.m_clothes.ContainsKey(category);
        if (isOn && ClothesCategories.allowTakeOff.Contains(category))
        {
            takeOff(category);
        }
        else if (Vip.AllowsOrTells(IsForVip(item, offer)))
        {
            forBuy[category] = item;
            PutOn(category, item);
        }

        calcPrice();
    }

    /// <summary>Only VIP players may have clothes with a golden crown and those of the other gender.</summary>
    private bool IsForVip(string item, ShopOffer offer) => offer.NeedsVip || !ClothesCategories.Suits(item, gender);

    private void BuyWorn()
    {
        calcPrice();
        if (!Unpaid().Any())
        {
            Notices.Show("ClothesAlreadyOwned");
            return;
        }

        if (goldCoins <= 0 && diamonds <= 0 && !Unpaid().Any(static part => part.Offer.Full == 0))
        {
            return;
        }

        // The player's VIP time may have ended since the window opened.
        if (!Vip.AllowsOrTells(Unpaid().Any(part => IsForVip(part.Item, part.Offer))))
        {
            return;
        }

        Look worn = playerPreview.clothes;
        var unpaid = new Look();
        forBuy.Clear();
        foreach ((string category, string item, _) in Unpaid())
        {
            forBuy[category] = item;
            unpaid[category] = [.. worn[category]];
        }

        unpaid["Skin"] = ["Grey_Skin", "0"];
        Buying buying = Buying.Ask("Clothes", Price.Gold(goldCoins), plus: Price.Diamonds(diamonds));
        buying.addit = AsOrdered(worn).ToJson();
        Player figure = buying.ShowAvatar(unpaid, gender);
        if (unpaid.ContainsKey(ClothesCategories.SwimRing))
        {
            figure.play("swimmingLayPreview", false);
        }
    }
}
