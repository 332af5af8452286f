namespace Pelmora.Client;

/// <summary>Shown while a purchase waits for its payment. Closing it gives nothing up: the diamonds come all the same.</summary>
public sealed class DeferredPurchaseWindow : GameWindow
{
    /// <summary>It stays where it was put.</summary>
    public override void resolutionChanged()
    {
        if (!IsBuilt)
        {
            base.resolutionChanged();
        }
    }

    protected override IEnumerator Build()
    {
        BluePanel((700, 450), Sheet("DiamondsShopGUI"), "Awaited.png");
        var words = new Lettering(40) { Shadow = Color.Hex(0x3C0371), ShadowAt = (1, -1), Fits = true };
        Label(T("paymentWaiting"), at: (0, 0), size: (660, 300), words, Corner.Center, name: "textGO");
        Cross(at: (658, 408));
        yield return LoadSheet("Gears", "//GUIElements//GearsAtlas");
        BusyGears.Show(goPanel!).Rect!.AnchoredPosition = new Vector2(-40, -170);
    }
}
