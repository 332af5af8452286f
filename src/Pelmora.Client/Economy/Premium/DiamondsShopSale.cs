namespace Pelmora.Client;

/// <summary>The diamond shop during a sale: other packs, each but the first with a line on what it is good for.</summary>
public sealed class DiamondsShopSale : DiamondsShop
{
    private static readonly Lettering description = new(18, PriceInk) { Shadow = Color.White, ShadowAt = (1.2f, -1.2f) };

    protected override Offer Sold => new(
        Key: "DiamondsPriceSale",
        Prices: Host + "//ssd/GP/Pelmora//Shops//DiamondsPriceGPSale.json",
        Currencies: AssetsManager.Address("//ValuteID.json"),
        Product: "item_sale",
        Title: "DiamondsSale");

    protected override Image Strip(int n)
    {
        float y = 527 - (101 * (n - 1));
        if (n > 1)
        {
            Picture("StripDesc.png", at: (RowX, y));
            Label(T($"SaleDescAndr{n}"), at: (RowX, y + 1), size: (611, 25), description, name: "descTextGO");
        }

        return Picture("Strip.png", at: (RowX, y + 22));
    }
}
