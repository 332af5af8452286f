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

    /// <summary>{"currency", "amount"} of real-money prices.</summary>
    public static Json valuteRate = new();

    public SceneObject gui = null!;
    public RectTransform guiRect = null!;

    /// <summary>Windows are components on it and build what they show below it.</summary>
    public SceneObject windowsGUI = null!;
    public RectTransform windowsGUIRect = null!;
    public SceneObject dialogsGUI = null!;
    public SceneObject notifications = null!;
    public SceneObject descriptions = null!;
    public Camera mainCamera = null!;
    public MoveCamera? MoveCamera;

    /// <summary>Carries the present place's script; the place is built below it.</summary>
    public SceneObject? mainObject;
    public SceneScript? sceneScript;

    /// <summary>The present place's engine, set by its script.</summary>
    public IsoEngine? isoEngine;

    /// <summary>The server's clock in seconds.</summary>
    public int m_time;

    /// <summary>Raised when the drawing area has another size.</summary>
    public Signal resolutionChanged { get; } = new();

    /// <summary>Scene scripts may report their progress here between two looks of the loader.</summary>
    public Signal<double> LoadingProgress { get; } = new();

    /// <summary>Adds the other managers, which live as long as this one.</summary>
    public IEnumerator initManager()
    {
        yield break;
    }

    /// <summary>Travels to the place of that scene script. Started by the caller, who keeps the handle to stop it for another one.</summary>
    public IEnumerator loadScene(string scriptName)
    {
        yield break;
    }

    /// <summary>Tells the server about an event if a taken quest waits for it.</summary>
    public void trackQuestEvent(string eventName, int count)
    {
    }

    /// <summary>"1 h. 2 m. 5 s. ": the chosen units that aren't 0.</summary>
    public string convertTime(int seconds, bool useD, bool useH, bool useM, bool useS) => "";

    /// <summary>The word form for a count: one, few, many.</summary>
    public string pluralForm(int n, string value1, string value2, string value3) => value3;

    /// <summary>The first effect that still works, or "".</summary>
    public string getActualEffect(Json effects) => "";

    /// <summary>The seconds that the first working effect has left, or 0.</summary>
    public int getActualEffectTime(Json effects) => 0;

    public string getActualEffect(string effectName, Json effects) => "";

    public int getActualEffectTime(string effectName, Json effects) => 0;

    /// <summary>The MD5 of a text as 32 lower-case hexadecimal digits.</summary>
    public static string Md5Sum(string strToEncrypt) => "";
}
