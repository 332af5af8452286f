namespace Pelmora.Client;

/// <summary>Sells packs for diamonds, one in a row. It stays open under the purchase window.</summary>
public abstract class PackShop(PackShop.Layout layout) : PremiumWindow
{
    private static readonly Lettering amount = new(35) { Shadow = PriceInk, ShadowAt = (3, -3), Fits = true };

    protected override IEnumerator Build()
    {
        string name = GetType().Name;
        yield return FetchPrices(layout.Key, AssetsManager.Address(layout.File));
        yield return Panel(name + "Window");
        Sheet(name + "GUI");
        foreach ((int n, Json pack) in Packs(layout.Key))
        {
            Price price = Price.Diamonds(pack.IntOf("price"));
            Image row = Picture("Strip.png", at: (22, layout.FirstRowY - (layout.RowStep * (n - 1))));
            row.OnTap(() =>
            {
                Buying buying = Buying.Ask(layout.Purchase, price, name: $"item{n}");
                buying.ShowPicture(Art(Icon(n)));
                buying.ShowCaption(Gives(pack));
            });
            PackPicture(Icon(n), layout.IconX, row);
            Label(Gives(pack), layout.AmountAt, layout.AmountSize, amount, on: row, name: layout.AmountName);
            Label(pack.TextOf("price"), layout.PriceAt, size: (134, 40), new Lettering(25, PriceInk), on: row, name: "priceTextGO");
            Picture(price.Coin, at: (layout.PriceAt.X + 95, layout.PriceAt.Y + 4), on: row, name: "Valute");
        }

        Cross(layout.CrossAt);
        Finish();
    }

    protected abstract string Icon(int n);

    protected abstract string Gives(Json pack);

    /// <summary>Adds what stands around the rows.</summary>
    protected abstract void Finish();

    /// <summary>The type of purchase, the price file with its key, and what stands where.</summary>
    public sealed record Layout(
        string Purchase, string Key, string File, float FirstRowY, float RowStep, float IconX,
        string AmountName, Pair AmountAt, Pair AmountSize, Pair PriceAt, Pair CrossAt);
}
