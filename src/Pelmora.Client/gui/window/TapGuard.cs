namespace Pelmora.Client;

/// <summary>
/// Lies unseen on the place of a Buy button and swallows the rest of a burst of clicks. Else the second half of a double click would
/// confirm what the first has only asked for, or ask for and buy whatever lay beneath the window. It goes once the clicking rests.
/// </summary>
internal sealed class TapGuard : Component
{
    private const double Rest = 0.25;

    private double lastTap;

    public static void Lay(SceneObject on, Vector2 at, Vector2 size) => on.Plain("tapGuard", Color.Clear, at, size).Object.Add<TapGuard>();

    /// <summary>Covers a button that has just appeared.</summary>
    public static void Lay(SceneObject button) => Lay(button, default, button.Rect!.Size);

    protected override void Created()
    {
        Renew();
        Button button = Object.Add<Button>();
        button.ShowsPress = false;
        button.Pressed.Add(Renew);
    }

    protected override void Update()
    {
        if (Frame.RealTime - lastTap >= Rest)
        {
            Object.Destroy();
        }
    }

    private void Renew() => lastTap = Frame.RealTime;
}
