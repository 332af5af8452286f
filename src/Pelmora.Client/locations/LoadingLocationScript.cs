namespace Pelmora.Client;

/// <summary>The travel screen between two places, with the player's avatar walking.</summary>
public sealed class LoadingLocationScript : Component
{
    private const float FullBar = 370;

    private RectTransform? fill;

    public void setProgress(double progress)
    {
        if (fill is not null)
        {
            fill.Size = new Vector2((float)progress * FullBar, fill.Height);
        }
    }

    public IEnumerator wear(Look clothes)
    {
        yield break;
    }

    internal static SceneObject Create(SceneObject? parent)
    {
        var screen = new SceneObject("LoadingLocationPrefab", parent);
        screen.AddRect().Fill();
        screen.Add<LoadingLocationScript>();
        return screen;
    }

    protected override void Created()
    {
        Object.Plain("sky", Color.Hex(0x8FD0F0), default, Object.Rect!.Size).Rect.Fill();
        SceneObject bar = Object.Holder("bar", (0, 64), Corner.BottomCenter);
        bar.Picture(BuiltInPictures.Get("Start", "ProgressBar.png"), corner: Corner.Center);
        SceneObject shape = bar.Clip("fill", (-FullBar / 2, -10), (0, 20));
        shape.Picture(BuiltInPictures.Get("Start", "ProgressFill.png"));
        fill = shape.Rect;
    }
}
