namespace Pelmora.Client;

/// <summary>
/// An error that the game can't go on after, in front of everything. There is no way past it but a new start, or a new try where the
/// caller offers one. Destroying it takes away what it shows.
/// </summary>
public sealed class ErrorNotification : Component
{
    /// <summary>What went wrong, set right after the window was added.</summary>
    public string? comment;

    /// <summary>Behind the window's only button, which also closes it. Without it there is no button.</summary>
    public Action? TryAgain;

    public string ButtonText = Shared.Text("TryAgain");

    private static readonly Lettering letters = new(30) { Spacing = 0.7f, Shadow = Ink.Shadow, ShadowAt = (5, -5) };

    /// <summary>Lets so much of the street be seen through the screen's plain colour.</summary>
    private static readonly Color night = new(0.85f, 0.8f, 0.95f, 0.8f);

    private SceneObject container = null!;

    protected override void Created()
    {
        container = Object.Cover("container");
        container.Shade(Color.Hex(0x6D54F3));
    }

    protected override void Started() => StartRoutine(Show());

    protected override void Destroyed() => container.Destroy();

    private IEnumerator Show()
    {
        yield return Wait.Until(() => comment is not null, 15);
        Backdrop.Lay(container, BuiltInPictures.Get("Start", "Street.png")).Object.Get<Image>()!.Color = night;
        container.Picture(BuiltInPictures.Get("Error", "Sign.png"), (0, 162), Corner.Center);
        container.Text(Shared.Text("ErrorTitle"), (0, 144), (380, 100), letters with { Size = 60 }, Corner.Center, "label");
        container.Text(comment ?? "", (0, -180), (690, 184), letters with { Fits = true }, Corner.Center, "comment");
        if (TryAgain is { } again)
        {
            Image button = container.Picture(BuiltInPictures.Get("Start", "Button.png"), (0, -310), Corner.Center);
            button.Object.Text(ButtonText, (8, 6), (198, 56), new Lettering(26, Ink.Brown) { Fits = true });
            button.OnTap(() =>
            {
                Destroy();
                again();
            });
        }
    }
}
