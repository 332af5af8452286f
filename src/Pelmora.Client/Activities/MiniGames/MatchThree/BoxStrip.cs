namespace Pelmora.Client;

/// <summary>The row of prize boxes above the board: opened ones, the one that is being filled, and those to come.</summary>
public sealed class BoxStrip : Component
{
    private const float HeartHeight = 112;
    private const float WaveLength = 228;

    private static readonly Lettering figures = new(24) { Outline = Ink.Plum, Fits = true };

    private BoxProgress progress = null!;
    private Atlas art = null!;
    private Image? waveImage;
    private Image? chainsImage;
    private Label? counterText;

    public static BoxStrip Lay(SceneObject on, BoxProgress progress, Atlas art, Sprite? heart)
    {
        BoxStrip strip = on.Picture(art["StripBoxes.png"], corner: Corner.TopCenter).Object.Add<BoxStrip>();
        (strip.progress, strip.art) = (progress, art);
        for (int place = 0; place < 2; place++)
        {
            float away = 110 + (105 * place);
            if (place < progress.currentBox)
            {
                strip.Put("OpenedBox.png", -away);
            }

            if (place < progress.Boxes - progress.currentBox - 1)
            {
                strip.Put("Box.png", away);
                strip.Put("Solid.png", away);
            }
        }

        if (progress.HasBox)
        {
            strip.PutOpening(heart);
        }
        else
        {
            strip.Put("OpenedBox.png", 0);
            strip.Put("Champion.png", 165);
        }

        return strip;
    }

    /// <summary>Follows what has been counted.</summary>
    public void Refresh()
    {
        if (waveImage is not { } wave)
        {
            return;
        }

        counterText!.Rewrite(progress.Counter, figures.Size);
        Tweens.Start("matchThreeWaveVert", wave.Rect.AnchoredPosition.Y, (progress.Filled - 1) * HeartHeight, 1.5, Ease.ElasticOut,
            y => wave.Rect.AnchoredPosition = wave.Rect.AnchoredPosition with { Y = y }, owner: this);
        if (progress.isBreakedChains && chainsImage is { } chains)
        {
            chainsImage = null;
            chains.Sprite = art["Broken.png"];
            Tweens.Start("breakChains", 1, 1.4f, 1.3, Ease.Linear, size => chains.Object.LocalScale = new Vector2(size), owner: this);
            Tweens.Start("hideChains", 1, 0, 1.5, Ease.CubicOut, alpha => chains.Color = Color.White.WithAlpha(alpha), owner: this);
        }
    }

    private Image Put(string sprite, float x) => Object.Picture(art[sprite], (x, 0), Corner.Center);

    private void PutOpening(Sprite? heart)
    {
        SceneObject inside = Object.Picture(heart, corner: Corner.Center).AsMask();
        waveImage = inside.Picture(art["Wave.png"], (0, -HeartHeight));
        Put("Box.png", 0);
        chainsImage = progress.isBreakedChains ? null : Put("Solid.png", 0);
        Image plate = Object.Picture(art["BkgCounter.png"], (0, -4), Corner.BottomCenter);
        plate.Object.Picture(art[$"{(progress.IsKeysStage ? BoardRules.Key : BoardRules.Heart)}.png"], (6, 2)).Rect.Size = new Vector2(30);
        counterText = plate.Object.Text("", (34, 0), (86, 34), figures, name: "counterGO");
        TweenWave();
        Refresh();
    }

    private void TweenWave() => Tweens.Start("matchThreeWaveHoriz", 0, -WaveLength, 2, Ease.Linear,
        x => waveImage!.Rect.AnchoredPosition = waveImage.Rect.AnchoredPosition with { X = x }, TweenWave, owner: this);
}
