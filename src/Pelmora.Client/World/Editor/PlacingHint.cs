namespace Pelmora.Client;

/// <summary>
/// Says above the pointer why a piece can't stand where it was put. It goes after a moment, or when something else is said.
/// </summary>
internal sealed class PlacingHint : Component
{
    private const double Seconds = 2;

    private static PlacingHint? shown;

    public static void Show(string key)
    {
        Hide();
        SceneObject layer = GameManager.instance.descriptions;
        Image box = layer.Plate(Toasts.Box, default, (230, 35), name: "placingHint");
        box.TakesTaps = false;
        Label text = box.Object.Text(Shared.Text(key), (10, 0), (210, 35), Toasts.Letters, name: "text");
        box.Rect.Size = new Vector2(230, MathF.Max(35, text.PreferredHeight + 16));
        text.Rect.Size = new Vector2(210, box.Rect.Height);
        Vector2 pointer = Input.Pointer / layer.Canvas!.ScaleFactor;
        Vector2 most = layer.Rect!.Size - box.Rect.Size;
        box.Rect.AnchoredPosition = Vector2.Clamp(pointer + new Vector2(-115, 40), Vector2.Zero, Vector2.Max(most, Vector2.Zero));
        shown = box.Object.Add<PlacingHint>();
    }

    public static void Hide() => shown.Alive()?.Object.Destroy();

    protected override void Started() => StartRoutine(Leave());

    private IEnumerator Leave()
    {
        yield return Wait.Seconds(Seconds);
        Object.Destroy();
    }
}
