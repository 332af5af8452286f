namespace Pelmora.Client;

/// <summary>The local store's question, in front of all windows. It says that no money is involved.</summary>
public sealed class StoreDialog : GameWindow
{
    private StoreProduct product = null!;
    private Action<Choice> chosen = null!;

    public enum Choice
    {
        Pay,
        PayLater,
        Cancel,
    }

    public static StoreDialog Ask(StoreProduct product, Action<Choice> chosen)
    {
        StoreDialog dialog = World.Find("ImportantNotifications")!.Add<StoreDialog>();
        dialog.product = product;
        dialog.chosen = chosen;
        return dialog;
    }

    public override void close() => Choose(Choice.Cancel);

    protected override IEnumerator Build()
    {
        BluePanel((660, 380), Sheet("DiamondsShopGUI"), "Till.png");
        var words = new Lettering(24) { Shadow = Ink.Shadow, Fits = true };
        Title(T("StoreTitle"), at: (180, 307), size: 34);
        Label(T("StoreNoMoney"), at: (40, 208), size: (580, 90), words);
        Label($"{product.PriceText} {product.Currency}", at: (310, 116), size: (230, 70), words with { Size = 40 }, name: "price");
        if (Sheet("DiamondsShopGUI") is { } packs && packs.TryGet($"IconItem{product.ID[^1]}.png", out Sprite? pack))
        {
            Picture(pack, at: (160, 112));
        }

        var caption = new Lettering(24, Ink.Brown) { Fits = true };
        Button("Pay.png", at: (36, 34), T("StorePay"), () => Choose(Choice.Pay), caption, name: "pay");
        Button("Otherwise.png", at: (236, 34), T("StorePayLater"), () => Choose(Choice.PayLater), caption, name: "payLater");
        Button("Otherwise.png", at: (436, 34), T("Cancel"), close, caption, name: "cancel");
        Cross(at: (618, 338));
        TapGuard.Lay(container, default, LayerSize);
        yield break;
    }

    private void Choose(Choice choice)
    {
        if (IsAlive)
        {
            base.close();
            chosen(choice);
        }
    }
}
