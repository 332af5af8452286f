namespace Pelmora.Client;

/// <summary>The bar at the foot of both loading screens.</summary>
internal sealed class LoadingBar
{
    private const float Full = 370;

    private readonly RectTransform maskedProgess;

    public LoadingBar(SceneObject screen)
    {
        Object = screen.Holder("bar", (0, 64), Corner.BottomCenter);
        Object.Picture(BuiltInPictures.Get("Panels", "ProgressBar.png"), corner: Corner.Center);
        SceneObject shape = Object.Clip("maskedProgess", (-Full / 2, -10), (0, 20));
        shape.Picture(BuiltInPictures.Get("Panels", "ProgressFill.png"));
        maskedProgess = shape.Rect!;
    }

    public SceneObject Object { get; }

    public void Show(double progress) => maskedProgess.Size = new Vector2((float)progress * Full, maskedProgess.Height);
}
