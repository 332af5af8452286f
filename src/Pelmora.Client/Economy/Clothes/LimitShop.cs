namespace Pelmora.Client;

/// <summary>One set of clothes that is sold whole, for as long as the world has any left.</summary>
public sealed class LimitShop : GameWindow
{
    private static readonly Color red = new(1, 0.07075471f, 0.09952466f);
    private static readonly Color blue = new(0, 0.1898019f, 1);
    private static readonly Lettering heading = new(34, new Color(0.9921569f, 0.7607843f, 0))
    {
        Outline = new Color(0.1125846f, 0.2873142f, 0.4339623f), Fits = true,
    };

    private static readonly PageLayout shelves = new(At: (61, 128), Size: (690, 403))
    {
        Columns = 4, Rows = 2, First = (0, 182), Step = (175, 182),
    };

    private Json offer = null!;
    private Label textLeft = null!;
    private int countLeft;

    private string Luxury => $"+{offer.TextOf("luxury")} {T("luxury")}";

    protected override IEnumerator Build()
    {
        yield return LoadCatalogues("//Shops//LimitShop.json");
        State["LimitShop"] = offer = Catalogue("LimitShop");
        yield return Need(offer.Has("clothes") && offer.Has("price"));
        Sheet("LimitShopGUI");
        yield return Panel("LimitShopWindow");

        textLeft = Label("", (306, 71), (200, 50), new Lettering(24) { Outline = red }, name: "leftGO");
        ShowStock(0);
        Label(T("LimitShop"), (265, 504), (278, 60), heading, name: "title");
        Paged<Reward?>(shelves, AddTile, name: "previewsMasked")
            .Arrows(Arrow((20, 264), Pointing.Back, "Arrow.png", name: "left"), Arrow((742, 264), Pointing.Up, "Arrow.png", name: "right"))
            .Counter(Label("", (611, 54), (100, 60), new Lettering(34) { Outline = blue }, name: "pageGO"))
            .Show([null, .. Items()]);

        Button buy = Button("Buy.png", (235, 2), Buy, name: "buy");
        var caption = new Lettering(34) { Fits = true };
        Label(T("Buy all"), (16, 8), (150, 60), caption with { Outline = red }, on: buy, name: "buyText");
        Label($"{T("for")} {offer.TextOf("price")}", (184, 8), (108, 60), caption with { Outline = blue }, on: buy, name: "forText");
        Cross((737, 468));

        OnData("updateCountLimitShop", reply => ShowStock(reply.IntOf("count")));
        OnData("successfulPurchase", reply =>
        {
            if (reply.Has("updateLimitShopCount"))
            {
                ShowStock(reply.IntOf("updateLimitShopCount"));
                Notices.ShowText($"{T("You got")} {Luxury}");
            }
        });
        SocketDataCommunication.Send("getCountLimitShop", ("gender", Me.Gender));
    }

    private IEnumerable<Reward> Items() =>
        from category in offer["clothes"].Names
        from item in offer["clothes"][category].Names
        where ClothesCategories.Suits(item, Me.Gender)
        select new Reward("Clothes", category, item);

    /// <summary>The tile without an item is the luxury that comes with the set.</summary>
    private void AddTile(Reward? item, Cell cell)
    {
        Image tile = Picture("Preview.png", default, on: cell, name: "Preview");
        if (item is { } clothes)
        {
            SceneObject glass = Picture("PreviewGlass.png", (11, 8), on: tile).AsMask();
            CloseUp.Show(glass, middle: (75, 78), room: (130, 146), clothes.Category, clothes.Name);
        }
        else
        {
            Picture("Luxury.png", (41, 58), on: tile);
            Label(Luxury, (-11, 29), (186, 30), new Lettering(16, new Color(0.02155173f, 0.5f, 0)), on: tile, name: "luxury");
        }
    }

    private void ShowStock(int count)
    {
        countLeft = count;
        textLeft.Text = $"{T("leftpcs")}: {count}";
    }

    private void Buy()
    {
        if (countLeft < 1)
        {
            Notices.Show("Goods run out");
            return;
        }

        Buying buying = Buying.Ask("LimitShop", Price.Diamonds(offer.IntOf("price")));

        // It has no size until it lies on the purchase window's panel.
        Image preview = Picture("PreviewSet.png", default, on: buying.container, name: "previewBuying");
        preview.Object.LocalScale = Vector2.Zero;
        preview.Object.Avatar(WholeSet(), (125, 88), 43);
        Image ribbon = Picture("LimitShop.png", (35, 18), on: preview, name: "labelBuying");
        Label(T("LimitShop"), (0, 1), (136, 46), heading with { Size = 19 }, Corner.BottomCenter, ribbon, "limitShopText");
        buying.Show(buying.setPreview(preview.Object));
    }

    /// <summary>The player's own face and hair, with nothing on but the set.</summary>
    private Look WholeSet()
    {
        var look = new Look();
        foreach ((string category, string[] entry) in Me.Look)
        {
            if (category is "Skin" or "Hair" or "Eye" or "Eyebrows" or "Mouth")
            {
                look[category] = entry;
            }
        }

        foreach (Reward item in Items())
        {
            look[item.Category] = [item.Name, "0"];
        }

        return look;
    }
}
