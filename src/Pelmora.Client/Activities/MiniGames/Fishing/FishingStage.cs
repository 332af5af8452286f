namespace Pelmora.Client;

/// <summary>A moment of fishing that one tap, anywhere on the screen, decides.</summary>
public abstract class FishingStage : GameWindow
{
    public string rod = "";
    public string bait = "";

    protected override float Shade => 0;

    /// <summary>How far up the screen the panel's lower edge lies, as a part of its height.</summary>
    protected abstract float Height { get; }

    protected override Pair PanelShift => (0, (LayerSize.Y * Height) - ((LayerSize.Y - imagePanel!.Rect.Height) / 2));

    protected IEnumerator PutStage(string picture, string hint)
    {
        yield return Need(Sheet("Fishing")?[picture] is not null);
        PutPanel(Art(picture));
        Image sheet = Picture("DescriptionBkg.png", (0, -101), Corner.BottomCenter);
        Label(T(hint), (78, 12), (230, 71), new Lettering(19, Ink.Navy) { Fits = true }, on: sheet, name: "descText");
        Image layer = container.Shade(Color.Clear);
        layer.Object.Name = "bkgForClick";
        layer.OnTap(() =>
        {
            Tapped();
            close();
        });
    }

    protected abstract void Tapped();
}
