namespace Pelmora.Client;

/// <summary>
/// Lies unseen on the place of a Buy button and swallows the rest of a burst of clicks. Else the second half of a double click would
/// confirm what the first has only asked for, or ask for and buy whatever lay beneath the window. It goes once the clicking rests, or after
/// a few seconds: whoever still clicks then means it.
/// </summary>
internal sealed class TapGuard : Component
{
    /// <summary>For how long the clicking has to rest.</summary>
    public const double Moment = 0.25;

    private const double Longest = 3;

    private readonly double laidAt = Frame.RealTime;
    private double rest;
    private double longest = Longest;
    private double lastTap;

    public static void Lay(SceneObject on, Vector2 at, Vector2 size, double rest = Moment, double longest = Longest)
    {
        TapGuard guard = on.Plain("tapGuard", Color.Clear, at, size).Object.Add<TapGuard>();
        (guard.rest, guard.longest) = (rest, longest);
    }

    /// <summary>Covers a button that has just appeared.</summary>
    public static void Lay(SceneObject button) => Lay(button, default, button.Rect!.Size);

    /// <summary>The same for one that is clicked time and again: who clicks on soon gets on.</summary>
    public static void LayBriefly(SceneObject button) => Lay(button, default, button.Rect!.Size, longest: Moment);

    /// <summary>The same for a button that appears by itself, before somebody who means to click on something else.</summary>
    public static void LayUnasked(SceneObject button) =>
        Lay(button, default, button.Rect!.Size, RequestBox.FirstMoment);

    protected override void Created()
    {
        Renew();
        Button button = Object.Add<Button>();
        button.ShowsPress = false;
        button.Pressed.Add(Renew);
    }

    protected override void Update()
    {
        if (Frame.RealTime - lastTap >= rest || Frame.RealTime - laidAt >= longest)
        {
            Object.Destroy();
        }
    }

    private void Renew() => lastTap = Frame.RealTime;
}
