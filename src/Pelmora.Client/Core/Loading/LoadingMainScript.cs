namespace Pelmora.Client;

/// <summary>The start-up screen: the evening street, the game's name, a bar and tips that slide by.</summary>
public sealed class LoadingMainScript : Component
{
    private const string TipKey = "text";
    private const float Beside = 702;
    private const int Tips = 15;

    private Image logo = null!;
    private Backdrop backdrop = null!;
    private LoadingBar bar = null!;
    private Label text = null!;

    /// <summary>From 0 to 1. The bar shows as soon as there is something to wait for.</summary>
    public void setProgress(double progress)
    {
        bar.Object.ActiveSelf = progress > 0;
        bar.Show(progress);
    }

    /// <summary>Lets the tips slide by from this one on; the last one stays.</summary>
    public void animText(int j)
    {
        StopRoutines();
        text.Text = Shared.Text($"loadingText{j + 1}");
        Slide(Beside, 0, () => StartRoutine(moveComplete(j)));
    }

    internal static SceneObject Create(SceneObject? parent)
    {
        var screen = new SceneObject("LoadingMainPrefab", parent);
        screen.AddRect().Fill();
        screen.Add<LoadingMainScript>().Build();
        return screen;
    }

    protected override void Created() => Screen.Resized.Add(this, resolutionChanged);

    private void Build()
    {
        backdrop = Backdrop.Lay(Object, BuiltInPictures.Get("Start", "Street.png"));
        backdrop.Object.Picture(BuiltInPictures.Get("Start", "FriendsLeft.png"), corner: Corner.BottomLeft);
        backdrop.Object.Picture(BuiltInPictures.Get("Start", "FriendsRight.png"), corner: Corner.BottomRight);
        logo = Object.Picture(BuiltInPictures.Get("Start", "Logo.png"), (0, -10), Corner.TopCenter, "logo");

        // The layout enlarges it by 0.6 and by the picture behind it, of which it takes up somewhat more than half the width.
        logo.Rect.Size *= 1.5f;

        bar = new LoadingBar(Object);
        SceneObject strip = Object.Clip("tips", (0, 100), (Beside, 44), Corner.BottomCenter);
        text = strip.Text("", default, (Beside, 44), new Lettering(24) { Shadow = Color.Hex(0x4A2C5C) }, Corner.Center);
        setProgress(0);
        resolutionChanged();
    }

    /// <summary>The name grows with the picture behind it.</summary>
    private void resolutionChanged()
    {
        backdrop.Cover();
        logo.Object.LocalScale = new Vector2(0.6f * backdrop.Scale);
    }

    private IEnumerator moveComplete(int j)
    {
        if (j < Tips - 1)
        {
            yield return Wait.Seconds(1.7);
            Slide(0, -Beside, () => animText(j + 1));
        }
    }

    private void Slide(float from, float to, Action done) => Tweens.Start(
        TipKey, from, to, 0.5, Ease.CubicOut, x => text.Rect.AnchoredPosition = new Vector2(x, 0), done, this);
}
