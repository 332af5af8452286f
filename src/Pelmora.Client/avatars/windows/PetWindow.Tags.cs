namespace Pelmora.Client;

/// <summary>What shops write on their cards.</summary>
public abstract partial class PetWindow
{
    private static readonly Lettering figures = new(19) { Shadow = Lettering.Soft, Fits = true };
    private static readonly Lettering small = new(13) { Shadow = Lettering.Soft, ShadowAt = (1, -1), Fits = true };

    protected void PriceTag(Image card, Spot at, string currency, string price)
    {
        bool diamonds = currency == "D";
        Plate(card, at, price, diamonds ? "Diamond.png" : "GoldCoin.png", diamonds ? 69 : 74);
    }

    protected void Luxury(Image card, Json offer) => Plate(card, (9, 0), offer.TextOf("luxury"), "Luxury.png", 74);

    /// <summary>Hangs a flag over a card's corner.</summary>
    protected void Sale(Vector2 corner, string percent)
    {
        Image flag = Picture("SaleFlag.png", corner - new Vector2(0, 54), on: Cards);
        flag.TakesTaps = false;
        Label(percent + "%", (-2, 15), (40, 19), small, Corner.Center, flag);
        Label(T("Sale"), (-2, 1), (44, 14), small with { Size = 9 }, Corner.Center, flag);
    }

    protected void New(Image card)
    {
        Image mark = Picture("NewPetBkg.png", (0, 190), on: card);
        mark.TakesTaps = false;
        Label(T("New"), default, (123, 19), small, Corner.Center, mark);
    }

    /// <summary>A number on a plate, with the icon that says of what.</summary>
    private void Plate(Image card, Spot at, string number, string icon, float iconAt)
    {
        Image plate = Picture("PriceBkg.png", at, on: card);
        Label(number, (-17, 0), (70, 26), figures, Corner.Center, plate);
        Picture(icon, (iconAt, 0), on: plate).Object.LocalScale = new Vector2(0.8f);
    }
}
