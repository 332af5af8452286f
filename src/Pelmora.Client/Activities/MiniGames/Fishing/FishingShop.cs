namespace Pelmora.Client;

/// <summary>The fisher's shop: rods, each bought once, and baits by the piece.</summary>
public sealed class FishingShop : GameWindow
{
    internal const int MostBaits = 999;

    private static readonly Lettering onTile = new(21, Ink.Blue) { Outline = Color.White, Fits = true };
    private static readonly Lettering onPanel = new(24) { Outline = Ink.Navy, Fits = true };

    private readonly Dictionary<string, int> countToBuyIntPool = [];
    private PagedGrid<string> rods = null!;
    private PagedGrid<string> baits = null!;
    private SceneObject prices = null!;

    private string currentRod => rods.Entries[rods.Page - 1];

    private string currentBait => baits.Entries[baits.Page - 1];

    private Price RodPrice => FishingGear.PriceOf(FishingGear.Rods, currentRod);

    private Price BaitsPrice => FishingGear.PriceOf(FishingGear.Baits, currentBait) * CountToBuy(currentBait);

    protected override IEnumerator Build()
    {
        yield return Need(FishingGear.OnSale(FishingGear.Rods).Count > 0 && FishingGear.OnSale(FishingGear.Baits).Count > 0);
        yield return Panel("FishingShop", file: "//Windows//FishingShopWindowAtlas");
        Label(T("FishingShop"), (180, 394), (240, 42), new Lettering(26) { Shadow = Ink.Shadow, Fits = true }, name: "title");
        Cross((558, 386));
        rods = Column(x: 88, FishingGear.Rods, "Rod", InscribeRod, BuyRod);
        baits = Column(x: 367, FishingGear.Baits, "Bait", InscribeBait, BuyBaits);
        prices = Holder(name: "prices");
        rods.Changed.Add(ShowPrices);
        baits.Changed.Add(ShowPrices);
        ShowPrices();
        OnData("successfulPurchase", buyed);
    }

    private int CountToBuy(string bait) => countToBuyIntPool.GetValueOrDefault(bait, 1);

    private PagedGrid<string> Column(float x, string shelf, string name, Action<string, SceneObject> inscribe, Action buy)
    {
        Label(T(shelf), (x - 30, 356), (135, 34), onPanel with { Align = Alignment.MiddleLeft }, name: shelf);
        Label page = Label("", (x + 105, 356), (70, 34), onPanel with { Align = Alignment.MiddleRight }, name: "page" + name);
        PagedGrid<string> strip = FishingGear.Carousel(goPanel!, (x, 153), $"previews{shelf}Container", inscribe)
            .Arrows(Arrow((x - 46, 230), Pointing.Left, name: "left" + name), Arrow((x + 153, 230), Pointing.Right, name: "right" + name))
            .Counter(page);
        strip.Show(FishingGear.OnSale(shelf));
        Button("YellowButtonTwo.png", (x - 13, 24), T("Buy"), buy, name: $"buy{name}Button").Object.LocalScale = new Vector2(0.8f);
        return strip;
    }

    private void InscribeRod(string rod, SceneObject tile) =>
        tile.Text(FishingGear.OwnRods.Contains(rod) ? T("Buyed") : "", (8, 8), (129, 32),
            onTile with { Color = Ink.Green }, name: "buyedText");

    private void InscribeBait(string bait, SceneObject tile)
    {
        tile.Text($"{FishingGear.CountOf(bait)} {T("PC.")}", (8, 162), (129, 32), onTile, name: "countText");
        Label count = tile.Text($"{CountToBuy(bait)}", (44, 8), (57, 34), onTile with { Size = 24 }, name: "countToBuyText");
        Button("Minus.png", (9, 8), () => Change(-1), on: tile, name: "minus").Repeats = true;
        Button("Plus.png", (102, 8), () => Change(1), on: tile, name: "plus").Repeats = true;

        void Change(int by)
        {
            countToBuyIntPool[bait] = Math.Clamp(CountToBuy(bait) + by, 1, MostBaits);
            count.Text = $"{CountToBuy(bait)}";
            ShowPrices();
        }
    }

    private void ShowPrices()
    {
        prices.DestroyChildren();
        Explain(currentRod, x: 88);
        Explain(currentBait, x: 367);
        if (!FishingGear.OwnRods.Contains(currentRod))
        {
            prices.PriceTag((106, 79), RodPrice).Object.Name = "priceRods";
        }

        prices.PriceTag((385, 79), BaitsPrice).Object.Name = "priceBaits";
    }

    /// <summary>Writes under a tile what the rod or bait brings.</summary>
    private void Explain(string item, float x)
    {
        if (LocalizationManager.instance.Contains(item + "Desc"))
        {
            prices.Text(T(item + "Desc"), (x - 37, 111), (220, 40), onPanel with { Size = 17, Spacing = 0.8f }, name: item + "Desc");
        }
    }

    private void BuyRod()
    {
        if (FishingGear.OwnRods.Contains(currentRod))
        {
            Notices.Show("RodBuyed");
            return;
        }

        Buying.Ask(FishingGear.Rods, RodPrice, name: currentRod).ShowPicture(FishingGear.PictureOf(currentRod));
    }

    private void BuyBaits()
    {
        Buying buying = Buying.Ask(FishingGear.Baits, BaitsPrice, name: currentBait);
        buying.addit = new Json { { "count", CountToBuy(currentBait) } };
        SceneObject preview = buying.container.Picture(FishingGear.PictureOf(currentBait), name: "preview").Object;
        preview.Text($"x{CountToBuy(currentBait)}", (0, -40), (137, 40), onTile with { Size = 28 }, Corner.BottomCenter, "countText");
        buying.Show(buying.setPreview(preview));
    }

    private void buyed(Json reply)
    {
        if (reply.Has("successfullyBuyedFishing"))
        {
            rods.Refresh();
            baits.Refresh();
        }
    }
}
