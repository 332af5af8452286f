namespace Pelmora.Client;

/// <summary>What the two shops for pets share: a frame with three columns of cards, each with its price.</summary>
public abstract class PetShopWindow(int rows, float rowHeight) : PetWindow(new CardShelf(
    At: (68, 41), Size: (380, 433), Columns: 3, Rows: rows, Step: (128, rowHeight), Counter: (186, 1), Next: (452, 277), Previous: (64, 230)))
{
    private static readonly Lettering figures = new(19) { Shadow = Lettering.Soft, Fits = true };

    protected void Frame(string title)
    {
        Cross((471, 575));
        goPanel!.WritePetTitle(T(title), (264, 635), 36);
    }

    /// <summary>A card that shows its content only within its own shape, and is a button as a whole.</summary>
    protected Image Card(string sprite, Vector2 corner, string name, Action buy)
    {
        Image card = Picture(sprite, corner, Corner.TopLeft, Cards, name);
        card.AsMask().Get<Mask>()!.ShowsGraphic = true;
        card.OnTap(buy);
        return card;
    }

    /// <summary>A number on a plate, with the icon that says of what.</summary>
    protected void Plate(Image card, Spot at, string number, string icon, float iconAt)
    {
        Image plate = Picture("PriceBkg.png", at, on: card);
        Label(number, (-17, 0), (70, 26), figures, Corner.Center, plate);
        Picture(icon, (iconAt, 0), on: plate).Object.LocalScale = new Vector2(0.8f);
    }

    protected void Price(Image card, Spot at, string currency, string price)
    {
        bool diamonds = currency == "D";
        Plate(card, at, price, diamonds ? "Diamond.png" : "GoldCoin.png", diamonds ? 69 : 74);
    }
}
