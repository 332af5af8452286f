namespace Pelmora.Client;

/// <summary>Sells the two subscriptions for diamonds, and cancels the one that was bought so.</summary>
public sealed class Subscribes : PremiumWindow
{
    private const string Key = "SubscribesPrice";

    private static readonly Lettering line = new(20)
    {
        Spacing = 0.8f, Shadow = new Color(0.07843138f, 0.3019608f, 0.5607843f), ShadowAt = (3, -3), ShadowOnBothSides = true, Fits = true,
    };

    private static readonly Lettering perk = line with { Size = 21, Align = Alignment.MiddleLeft };
    private static readonly Lettering heading = new(27, new Color(1, 1, 0.4470589f))
    {
        Shadow = new Color(0.5058824f, 0.2078432f, 0.1921569f), ShadowAt = (3, -3), ShadowOnBothSides = true,
    };

    private static readonly Lettering caption = new(17) { Spacing = 0.8f, Shadow = new Color(0.4622642f, 0.3643729f, 0), Fits = true };
    private static readonly float[] perkHeights = [344, 290, 235, 181];
    private static readonly (string Name, string Button, float Y)[] offers = [("sub1", "buttonSub1", 90), ("sub2", "buttonSub2", 13)];

    protected override IEnumerator Build()
    {
        yield return FetchPrices(Key, AssetsManager.Address("//Shops//SubscribesPrice.json"));
        yield return Need(offers.All(static offer => IsPriced(offer.Name)), "the price of a subscription");
        yield return Fetch("ValuteID", AssetsManager.Address("//ValuteID.json"));
        yield return Panel("SubscribesWindow");
        Sheet("SubscribesGUI");
        for (int i = 0; i < perkHeights.Length; i++)
        {
            Picture("Luxury.png", at: (99, perkHeights[i] + 10), name: "Luxury");
            Label(T($"SubsDesc{i + 1}"), at: (139, perkHeights[i]), size: (307, 50), perk, name: "descTextGO");
        }

        Label(T("SUBSCRIPTIONS"), at: (98, 396), size: (353, 60), heading, name: "label");
        foreach ((string name, _, float y) in offers)
        {
            Label(PriceLine(Prices[name]), at: (146, y + 30), size: (258, 50), line, name: "descTextGO");
        }

        // The lines reach over the buttons, which must get the taps.
        SceneObject buttons = Holder(name: "buttons");
        AddButtons(buttons);
        foreach (string news in new[] { "successfullyCancelledSubscription", "updateSubscriptions" })
        {
            OnData(news, _ => AddButtons(buttons));
        }

        Cross(at: (432, 434));
        if (!Subscription.IsBought && Subscription.IsThroughNetwork)
        {
            Notices.Show("pleaseUnsubcribeWithSocNetwork");
        }
    }

    private static Json Prices => State[Key];

    private static bool IsPriced(string name) =>
        Prices.Find(name) is { } offer && offer.IntOf("priceDiamonds", -1) >= 0 && offer.IntOf("days", -1) >= 0;

    private static string PriceLine(Json offer)
    {
        int price = offer.IntOf("priceDiamonds");
        return $"{price} {Plural(price, "Diamonds")} / {offer.TextOf("days")} {Plural(offer.IntOf("days"), "Days")}";
    }

    private void AddButtons(SceneObject holder)
    {
        holder.DestroyChildren();
        foreach ((string name, string button, float y) in offers)
        {
            SetUpButton(Picture("Button.png", at: (212, y), on: holder, name: button), name);
        }
    }

    /// <summary>Gives an offer's button its words and its tap, by what the player holds.</summary>
    private void SetUpButton(Image button, string name)
    {
        bool isHeld = Subscription.IsBought ? Subscription.BoughtName == name : Subscription.IsThroughNetwork;
        Label(T(isHeld ? "Unsubscribe" : "Subscribe"), at: (0, 2), size: (123, 42), caption, on: button, name: "buttonTextGO");
        if (Subscription.IsBought && isHeld)
        {
            button.OnTap(Cancel);
        }
        else if (!Subscription.IsBought && !isHeld)
        {
            button.OnTap(() => Buy(name));
        }
        else if (!Subscription.IsBought || Subscription.BoughtName is "sub1" or "sub2")
        {
            button.Color = Color.White.WithAlpha(0.5f);
        }
    }

    private void Buy(string name)
    {
        Buying.Ask("Subscribe", Price.Diamonds(Prices[name].IntOf("priceDiamonds")), name: name).ShowPicture(Shared.Art("Subscribes.png"));
        close();
    }

    private void Cancel()
    {
        if (SocketDataCommunication.Ask("cancelSubscription") is not null)
        {
            close();
        }
    }
}
