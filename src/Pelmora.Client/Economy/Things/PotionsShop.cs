namespace Pelmora.Client;

/// <summary>The witch's two potions: one to shrink, one to grow.</summary>
public sealed class PotionsShop : GameWindow
{
    private static readonly Lettering figures = new(22)
    {
        Align = Alignment.UpperCenter, Spacing = 0.7f, Shadow = new Color(0.3109f, 0.1485f, 0.4434f), ShadowAt = (1.5f, -1.5f), Fits = true,
    };

    private static readonly Lettering description = figures with { Size = 17, Color = new Color(0.9791f, 1, 0) };

    protected override void Created()
    {
        QuestEvents.Report("talkWitchAction");
        base.Created();
    }

    protected override IEnumerator Build()
    {
        Json offers = State.Find("PotionsShop") ?? Json.Object();
        yield return Need(offers.Has("C_Decrease") && offers.Has("C_Increase"), "the prices");
        yield return Panel("PotionsWindow");
        Cross(at: (481, 481));
        Offer("Decrease", offers["C_Decrease"], Holder(name: "decrease"));
        Offer("Increase", offers["C_Increase"], Holder((245, 0), name: "increase"));
    }

    private void Offer(string potion, Json offer, SceneObject half)
    {
        Sprite? picture = Art(potion + ".png");
        Price price = Price.Of(offer, "valute", "price");
        Picture(picture, at: (100, 290), on: half);
        Label(T(potion + "Shop"), at: (57, 148), size: (177, 133), description, on: half, name: "desc");
        Label(offer.TextOf("price"), at: (57, 92), size: (177, 40), figures, on: half, name: "price");
        Picture(price.Coin, at: (price.Currency == Currency.Diamonds ? 185 : 195, 99), on: half, name: "valute");
        Button("YellowButtonTwo.png", at: (38, 26), T("Buy"), Buy, new Lettering(29, Ink.Brown), on: half, name: "buy" + potion);

        void Buy() => Buying.Ask("Potions", price, name: "C_" + potion).ShowPicture(picture);
    }
}
