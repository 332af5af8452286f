namespace Pelmora.Client;

/// <summary>A festival's shop: clothes and furniture, three to a page, for the festival's currency or for diamonds.</summary>
public abstract class EventShopWindow(EventShopSettings shop) : GameWindow
{
    private static readonly Pair textBox = (100, 40);

    private Sprite? coin;
    private PagedGrid<EventOffer> cards = null!;

    protected override float Shade => 0;

    private bool TakesEventValute => shop.BalanceAt is not null;

    protected override IEnumerator Build()
    {
        yield return AssetsManager.SideBySide(this, [LoadJson(shop.Key, $"//Shops//Events//{shop.File}.json"), .. Pictures()]);
        Json catalogue = Catalogue(shop.Key);
        yield return Need(catalogue.Has("clothes") || catalogue.Has("furniture"), "its catalogue");
        Atlas? spare = Sheet(EventPurse.SpareSheet);
        yield return Need((Sheet(shop.Sheet.Name) ?? spare) is not null, "its cards");
        State[shop.Key] = catalogue;
        (Sheet(shop.Card.CoinAt is null ? shop.Sheet.Name : EventPurse.CoinSheet) ?? spare)?.TryGet("Valute.png", out coin);

        string? file = shop.PanelSheet is null ? null : shop.Sheet.File;
        yield return Panel(shop.Panel, shop.PanelSheet, file, plain: (shop.CloseAt.X + 60, 750));
        AddHead();
        loadShop(EventOffer.List(catalogue, shop.VipSeesAll && Vip.IsActive ? ["GenM", "GenF"] : [Me.Gender]));
        Button("Close.png", shop.CloseAt, close).Object.LocalScale = new Vector2(shop.CloseScale);
    }

    protected override void Destroyed()
    {
        shop.Clears.Clear();
        base.Destroyed();
    }

    /// <summary>Clothes are sold once, and a purchase window would wait in vain for the second time.</summary>
    private static void Buy(EventOffer offer, Action<EventOffer> ask)
    {
        if (offer.IsClothes && offer.IsOwned)
        {
            Notices.Show("ClothesAlreadyOwned");
        }
        else
        {
            ask(offer);
        }
    }

    private static void Present(PurchaseWindow window, EventOffer offer)
    {
        if (offer.IsClothes)
        {
            window.ShowAvatar(Showcase.OnGrey(offer.Category, offer.Name), Me.Gender);
        }
        else
        {
            window.Show(window.setPreviewFurniture(offer.Category, offer.Name));
        }
    }

    private IEnumerable<IEnumerator> Pictures()
    {
        yield return OpenSheet(shop.Sheet.Name, shop.Sheet.File);
        if (shop.Banner is { } banner)
        {
            yield return OpenSheet(banner, $"//Windows//{banner}Atlas");
        }

        if (shop.Card.CoinAt is not null)
        {
            yield return OpenSheet(EventPurse.CoinSheet, EventPurse.CoinFile);
        }
    }

    private void AddHead()
    {
        if (shop.Banner is { } banner)
        {
            Picture(banner + "Mini.png", (39, 511), name: "banner");
            Picture("EventShopUnivShadow.png", (39, 524), name: "EventShopUnivShadow");
        }

        if (shop.Title is { } title)
        {
            Label(title.Text, title.At, title.Size, title.Look.On(HasPlainPanel), name: shop.Banner is null ? "labelText" : "titleText");
        }

        if (shop.BalanceAt is not { } at)
        {
            return;
        }

        if (shop.Banner is not null)
        {
            Picture("EventShopUnivBalance.png", (349, 499), name: "balanceBkg");
            Picture(coin, (484, 491), name: "valute");
        }

        if (HasPlainPanel)
        {
            Picture(coin, (at.X + 124, at.Y + 3));
        }

        Lettering look = (shop.Balance with { Align = Alignment.MiddleRight }).On(HasPlainPanel);
        Label balance = Label(Digits(EventPurse.Count), at, (120, 60), look, name: "countValute");
        OnData("successfulPurchaseEventValute", reply => balance.Rewrite(reply.TextOf("eventValute"), look.Size));
        if (shop.SecondBalanceAt is { } second)
        {
            Label(Digits(EventPurse.Second), second, (120, 60), look, name: "countValuteTwo");
        }
    }

    private void loadShop(List<EventOffer> offers)
    {
        var layout = new PageLayout(shop.ListAt, Size: (512, 444))
        {
            Rows = 3, From = Corner.TopLeft, Step = (0, Art(shop.Card.Strip)?.Size.Y ?? 0),
        };
        cards = Paged<EventOffer>(layout, AddCard, name: "shopMasked")
            .Arrows(Arrow(shop.Arrows.Up, Pointing.Up, "Arrow.png", name: "up"),
                Arrow(shop.Arrows.Down, Pointing.Down, "Arrow.png", name: "down"));
        cards.Show(offers);
    }

    private void AddCard(EventOffer offer, Cell cell)
    {
        EventShopSettings.CardLayout layout = shop.Card;
        Image card = Picture(layout.Strip, default, Corner.TopLeft, cell, offer.Name);
        Image preview = Picture(layout.Mask, layout.MaskAt, on: card, name: "preview").AsTile();
        if (offer.IsClothes)
        {
            preview.Object.ShowClothes(offer.Category, offer.Name);
        }
        else
        {
            preview.Object.ShowFurniture(offer.Category, offer.Name);
        }

        bool isTicked = offer.IsOwned && (offer.IsClothes || shop.TicksFurniture);
        if (isTicked)
        {
            card.Object.OwnedMark(layout.TickAt);
        }

        Lettering words = (layout.Letters with { Color = layout.PriceInk ?? layout.Letters.Color }).On(HasPlainPanel);
        Lettering price = words with { Size = 23, Align = Alignment.MiddleRight };
        if (TakesEventValute)
        {
            if (layout.CoinAt is { } coinAt)
            {
                Picture(coin, coinAt, on: card, name: "valute").Object.LocalScale = new Vector2(0.8f);
            }

            BuyButton(card, layout.EventButton, layout.EventButtonAt, () => Buy(offer, BuyForEventValute)).Enable(!isTicked);
            Label(Digits(offer.PriceEventValute), layout.EventPriceAt, textBox, price, Corner.Center, card, "priceEventValute");
            Label(T("or"), layout.OrAt, textBox, words, Corner.Center, card, "orText");
        }
        else if (Sheet(shop.Sheet.Name)?.TryGet($"Flags{offer.Festival}.png", out Sprite? flags) == true)
        {
            Picture(flags, (194, 76), on: card, name: "flags").TakesTaps = false;
        }

        BuyButton(card, "buyDiamonds", layout.DiamondButtonAt, () => Buy(offer, BuyForDiamonds));
        Label(Digits(offer.PriceDiamonds), layout.DiamondPriceAt, textBox, price, Corner.Center, card, "priceDiamonds");
    }

    private Button BuyButton(Image card, string name, Pair at, Action buy)
    {
        Image face = Picture("Buy.png", at, on: card, name: name);
        face.Rect.Pivot = Corner.TopLeft;
        face.Rect.AnchoredPosition = at;
        Label(T("Buy"), (0, 2), textBox, shop.Card.Letters.On(HasPlainPanel), Corner.Center, face, "buyText");
        return face.OnTap(buy);
    }

    private void BuyForEventValute(EventOffer offer)
    {
        BuyingEvents window = GUIManager.addWindow<BuyingEvents>();
        window.typeOfPurchase = offer.Kind;
        window.categoryOfPurchase = offer.Category;
        window.nameOfPurchase = offer.Name;
        window.Coin = coin;
        Present(window, offer);
        window.Show(window.setPrice("0", Digits(offer.PriceEventValute)));
        window.closeBuyingEventsEvent.Add(TickOnceOwned(offer));
    }

    private void BuyForDiamonds(EventOffer offer)
    {
        Buying window = Buying.Ask(offer.Kind + shop.DiamondKind, Price.Diamonds(offer.PriceDiamonds), offer.Category, offer.Name);
        Present(window, offer);
        window.closeBuyingEvent.Add(TickOnceOwned(offer));
    }

    /// <summary>What is done when a purchase window closes, maybe without a purchase and after the shop.</summary>
    private Action TickOnceOwned(EventOffer offer)
    {
        bool wasOwned = offer.IsOwned;
        return () =>
        {
            if (!wasOwned && offer.IsOwned && cards.Exists())
            {
                cards.Refresh();
            }
        };
    }
}
