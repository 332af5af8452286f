namespace Pelmora.Client;

/// <summary>The state of the game that everybody reads, the roots under which things are placed, and a few shared helpers.</summary>
public sealed partial class GameManager : LastingComponent<GameManager>
{
    /// <summary>The interface language: "en", "ru".</summary>
    public static string language = "en";

    /// <summary>The network signed in with: "vk", "ok", "gp" or "fb".</summary>
    public static string platform = "vk";

    /// <summary>Scheme, host and folder of the content address: <c>secureType + "://" + domain + path + relative path</c>.</summary>
    public static string secureType = "https";

    public static string domain = "";
    public static string path = "";

    /// <summary>The player's own id.</summary>
    public static string user_id = "";

    public static bool sceneIsLoading;

    /// <summary>Pixels per world unit.</summary>
    public const float cellSize = 100;

    public static bool soundsOn = true;
    public static bool musicOn = true;
    public static float soundsLevel = 1;
    public static float musicLevel = 1;

    /// <summary>Places start their music only when it is "64".</summary>
    public static string OSbits = "64";

    /// <summary>Were the news shown in this run?</summary>
    public static bool updShowed;

    /// <summary>The player's whole state, as the server told it and later replies changed it.</summary>
    public static Json initializationData = new();

    /// <summary>The mascot, then the friends who play: {"id", "first_name", "last_name", "look"}.</summary>
    public static List<Json> socialFriends = [];

    public SceneObject gui = null!;

    /// <summary>Windows are components on it and build what they show below it.</summary>
    public SceneObject windowsGUI = null!;
    public RectTransform windowsGUIRect = null!;
    public SceneObject dialogsGUI = null!;
    public SceneObject notifications = null!;

    /// <summary>The layer of the tooltips.</summary>
    public SceneObject descriptions = null!;
    public Camera mainCamera = null!;
    public MoveCamera? MoveCamera;

    /// <summary>Carries the present place's script; the place is built below it.</summary>
    public SceneObject? mainObject;
    public SceneScript? sceneScript;

    /// <summary>The present place's engine, set by its script.</summary>
    public IsoEngine? isoEngine;

    /// <summary>The server's clock in seconds.</summary>
    public long m_time;

    /// <summary>Raised when the drawing area has another size.</summary>
    public Signal resolutionChanged { get; } = new();

    /// <summary>
    /// Raised with true when a dialog opens and with false when none is left: nothing may look out from behind the speaker.
    /// </summary>
    public Signal<bool> Talking { get; } = new();

    /// <summary>
    /// Raised when the player leaves the present place, by a journey or with the game, and all still stands: the last moment to send
    /// what was done there and isn't sent yet.
    /// </summary>
    public Signal Leaving { get; } = new();

    /// <summary>Scene scripts may report their progress here between two looks of the loader.</summary>
    public Signal<double> LoadingProgress { get; } = new();

    /// <summary>Finds the roots and adds the other managers, which live as long as this one.</summary>
    public IEnumerator initManager()
    {
        StartRoutine(Clock());
        LoadingProgress.Add(progressLoadingScene);
        Screen.Resized.Add(this, resolutionChanged.Raise);
        Desktop.Closing.Add(this, Leaving.Raise);
        gui = Root("GUI");
        gui.AddRect();
        windowsGUI = Root("WindowsGUI");
        windowsGUIRect = windowsGUI.AddRect();
        dialogsGUI = Root("DialogsGUI");
        notifications = Root("Notifications");
        descriptions = Root("Descriptions");
        SceneObject view = Root("Main Camera");
        mainCamera = view.Get<Camera>()!;
        MoveCamera = view.Add<MoveCamera>();

        Object.Add<DoOnMainThread>();
        Object.Add<SoundManager>();
        Object.Add<Juggler>();
        Object.Add<LoadingManager>();
        Object.Add<SocketMultiplayer>();
        Object.Add<SocketDataCommunication>();
        Object.Add<Renewal>();
        Object.Add<Timers>();
        Object.Add<NPCDialogManager>();
        Object.Add<DialogsManager>();
        Object.Add<GUIManager>();
        yield break;
    }

    private static void progressLoadingScene(double value) => LoadingManager.Instance?.setProgress(value);

    private static SceneObject Root(string name) =>
        World.Find(name) ?? throw new InvalidOperationException($"the first scene has no \"{name}\"");

    /// <summary>Counts on between two times told by the server.</summary>
    private IEnumerator Clock()
    {
        IWaitable pause = Wait.RealSeconds(1);
        while (true)
        {
            yield return pause;
            m_time++;
        }
    }
}
