namespace Pelmora.Client;

/// <summary>
/// What all windows share: a dimmed background that takes the taps, a panel in the middle, a way out while files load, and a clean
/// end. A window writes its layout in <see cref="Build"/>, which runs in the frame after the opener has set the window's fields:
/// <code>
/// yield return Panel("PasswordWindow");
/// Label(T("Enter password"), at: (24, 128), size: (252, 40), 22);
/// password = Input(at: (24, 84), size: (252, 32), 20, limit: 20);
/// Button("GreenButton.png", at: (82, 20), T("Enter"), Enter);
/// Cross(at: (270, 150));
/// </code>
/// It serves on any object with a rectangle, also before there is a display.
/// </summary>
public abstract partial class GameWindow : Component
{
    private static int opened;

    private readonly List<Atlas> sheets = [];
    private int number;
    private bool canBeClosed;

    /// <summary>Everything that the window shows lies below it.</summary>
    public SceneObject container { get; private set; } = null!;

    /// <summary>The panel; null until it is built.</summary>
    public SceneObject? goPanel => imagePanel.Alive()?.Object;

    protected Image? imagePanel { get; private set; }

    protected Image guiBkgForDenyClickImage { get; private set; } = null!;

    /// <summary>How dark it gets behind the window, from 0 to 1. Taps are kept off either way.</summary>
    protected virtual float Shade => 0.5f;

    /// <summary>The size of the layer that the window lies on.</summary>
    protected Vector2 LayerSize => (Object.Rect ?? GameManager.instance.windowsGUIRect).Size;

    public virtual void close()
    {
        container.Destroy();
        Destroy();
    }

    /// <summary>A tween's name that no other window uses.</summary>
    public string TweenKey(string name) => $"{GetType().Name}{number}.{name}";

    /// <summary>Puts the window into its place again. Called when the screen's size has changed.</summary>
    public virtual void resolutionChanged()
    {
        if (imagePanel.Exists())
        {
            Vector2 corner = (LayerSize - imagePanel.Rect.Size) / 2;
            imagePanel.Rect.AnchoredPosition = new Vector2(MathF.Truncate(corner.X), MathF.Truncate(corner.Y));
        }
    }

    /// <summary>Loads what the window needs and lays it out. If it ends without a panel, the window closes with a notice.</summary>
    protected abstract IEnumerator Build();

    protected override void Created()
    {
        number = ++opened;
        container = Object.Cover("container");
        guiBkgForDenyClickImage = container.Shade(Color.Black.WithAlpha(Shade));
        if (GameManager.IsThere)
        {
            GameManager.instance.resolutionChanged.Add(resolutionChanged);
        }
    }

    protected override void Started() => StartRoutine(Open());

    protected override void Destroyed()
    {
        if (GameManager.IsThere)
        {
            GameManager.instance.resolutionChanged.Remove(resolutionChanged);
        }

        container.Destroy();
        if (AssetsManager.IsThere)
        {
            AssetsManager.instance.purgeUnusedTextures(false);
        }
    }

    /// <summary>Hears one kind of answer on the data connection for as long as the window is open.</summary>
    protected void OnData(string command, Action<Json> answer) => Listening.OnData(this, command, answer);

    /// <summary>Hears one kind of answer on the multiplayer connection for as long as the window is open.</summary>
    protected void OnMultiplayer(string command, Action<Json> answer) => Listening.OnMultiplayer(this, command, answer);

    private IEnumerator Open()
    {
        Routine build = StartRoutine(Build());
        if (build.IsRunning)
        {
            yield return Wait.Until(() => build.IsDone || imagePanel.Exists(), 0.4);
            if (!build.IsDone && !imagePanel.Exists())
            {
                WaitingSign sign = WaitingSign.Show(container, close);
                yield return Wait.Until(() => build.IsDone || imagePanel.Exists());
                sign.Object.Destroy();
            }
        }

        yield return build;
        if (!imagePanel.Exists() || (build.State == RoutineState.Failed && !canBeClosed))
        {
            Log.Warn($"{GetType().Name} could not be built and closes");
            Notices.Show("WindowFailed");
            close();
        }
    }
}
