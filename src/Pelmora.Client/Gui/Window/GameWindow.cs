using System.Runtime.CompilerServices;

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
    private const double TimeoutSeconds = 30;

    private static int opened;

    private readonly List<Atlas> sheets = [];
    private int number;
    private bool canBeClosed;
    private WaitingSign? sign;

    /// <summary>A game is played that nobody likes to be disturbed in: what others ask waits for its end.</summary>
    public static bool IsPlaying => GameManager.instance.windowsGUI.Components.Any(static window => window is GameWindow { IsGame: true });

    /// <summary>Everything that the window shows lies below it.</summary>
    public SceneObject container { get; private set; } = null!;

    /// <summary>The panel; null until it is built.</summary>
    public SceneObject? goPanel => imagePanel.Alive()?.Object;

    /// <summary><see cref="Build"/> has run to its end.</summary>
    public bool IsBuilt { get; private set; }

    /// <summary>They must last as long as the window, which may take its first picture from one of them only later.</summary>
    internal IEnumerable<Texture> OpenedTextures => sheets.Select(static sheet => sheet.Texture);

    protected Image? imagePanel { get; private set; }

    protected virtual bool IsGame => false;

    /// <summary>How dark it gets behind the window, from 0 to 1. Taps are kept off either way.</summary>
    protected virtual float Shade => 0.5f;

    /// <summary>
    /// False for a window that must stay, whatever happens: it gets no cross while it waits, and doesn't close when it fails.
    /// </summary>
    protected virtual bool HasWayOut => true;

    /// <summary>How far the panel stands from the middle.</summary>
    protected virtual Pair PanelShift => default;

    /// <summary>The size of the layer that the window lies on.</summary>
    protected Vector2 LayerSize => (Object.Rect ?? GameManager.instance.windowsGUIRect).Size;

    /// <summary>
    /// Takes the window down, for its cross and its buttons. A journey and the end of the game don't come this way: what must be sent in
    /// any case belongs into <see cref="Keep"/>.
    /// </summary>
    public virtual void close()
    {
        if (Object.Components.Any(window => window is GameWindow && window != this))
        {
            // Whoever is still clicking would hit what lies beneath. In games one clicks fast, and they end by themselves.
            TapGuard.Lay(Object, default, LayerSize, IsGame ? RequestBox.FirstMoment : TapGuard.Moment);
        }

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
            Vector2 corner = ((LayerSize - imagePanel.Rect.Size) / 2) + PanelShift;
            imagePanel.Rect.AnchoredPosition = new Vector2(MathF.Truncate(corner.X), MathF.Truncate(corner.Y));
        }
    }

    /// <summary>Loads what the window needs and lays it out. If it ends without a panel, the window closes with a notice.</summary>
    protected abstract IEnumerator Build();

    /// <summary>
    /// Sends what the player has chosen here and what isn't sent yet. It is asked after a lost line, however the window ends (by its cross,
    /// by a journey or with the game), and perhaps more than once.
    /// </summary>
    protected virtual void Keep()
    {
    }

    /// <summary>What is marked here can be taken back until the window ends, so it isn't asked before.</summary>
    internal virtual bool KeepsAtEnd => false;

    protected override void Created()
    {
        number = ++opened;
        if (Interface.Selected.Alive()?.Get<InputField>() is not null)
        {
            // Nothing is typed into a field behind the window.
            Interface.Select(null);
        }

        container = Object.Cover("container");
        container.Shade(Color.Black.WithAlpha(Shade));
        GameManager.instance.resolutionChanged.Add(this, resolutionChanged);
        GameManager.instance.Leaving.Add(this, KeepChoices);
    }

    internal void KeepChoices()
    {
        // Nothing can have been chosen before there was a panel.
        if (imagePanel is not null)
        {
            Keep();
        }
    }

    protected override void Started() => StartRoutine(Open());

    protected override void Destroyed()
    {
        container.Destroy();
        if (AssetsManager.IsThere)
        {
            AssetsManager.instance.purgeUnusedTextures(false);
        }

        if (GameManager.IsThere)
        {
            KeepChoices();
        }
    }

    /// <summary>Hears one kind of answer on the data connection for as long as the window is open.</summary>
    protected void OnData(string command, Action<Json> answer) => Listening.OnData(this, command, answer);

    /// <summary>Hears one kind of answer on the multiplayer connection for as long as the window is open.</summary>
    protected void OnMultiplayer(string command, Action<Json> answer) => Listening.OnMultiplayer(this, command, answer);

    /// <summary>
    /// Waits for what the opener or the server still has to bring: <c>yield return Await(() => userID != "")</c>. If it doesn't come
    /// in time, the window closes with a notice and the routine goes no further.
    /// </summary>
    protected IEnumerator Await(
        Func<bool> isThere, double seconds = TimeoutSeconds, [CallerArgumentExpression(nameof(isThere))] string what = "")
    {
        if (!isThere())
        {
            yield return Wait.Until(isThere, seconds);
            yield return Need(isThere(), what);
        }
    }

    /// <summary>Goes on only if something is there, such as a file after its download. Otherwise the window closes with a notice.</summary>
    protected IEnumerator Need(bool isThere, [CallerArgumentExpression(nameof(isThere))] string what = "")
    {
        if (!isThere)
        {
            GiveUp($"lacks {what}");
            StopRoutines();
            yield return null;
        }
    }

    private IEnumerator Open()
    {
        Routine build = StartRoutine(Build());
        bool IsUsable() => build.IsDone || canBeClosed || (!HasWayOut && imagePanel.Exists());
        if (!IsUsable())
        {
            yield return Wait.Until(IsUsable, 0.4);
        }

        if (!IsUsable())
        {
            sign = WaitingSign.Show(container, HasWayOut ? close : null);
            yield return Wait.Until(IsUsable);
            sign.Object.Destroy();
        }

        yield return build;
        IsBuilt = true;
        if (IsAlive && (!imagePanel.Exists() || (build.State == RoutineState.Failed && !canBeClosed)))
        {
            GiveUp("could not be built");
        }
    }

    private void GiveUp(string reason)
    {
        Log.Warn($"{GetType().Name} {reason}");
        sign.Alive()?.Object.Destroy();
        if (HasWayOut)
        {
            Notices.Show("WindowFailed");
            close();
        }
    }
}
