namespace Pelmora.Client;

/// <summary>The start-up component: starts the game, and keeps its named routines.</summary>
public sealed partial class Main : LastingComponent<Main>
{
    public const int appVersion = 113;

    /// <summary>The start-up screen while it is there.</summary>
    public static LoadingMainScript? loading;

    /// <summary>In front of everything: the error window and the ban notice.</summary>
    public SceneObject importantNotificationsContainer = null!;

    /// <summary>The scene that is being loaded. Stop it before another load is started.</summary>
    internal Routine? loadSceneRoutine;

    /// <summary>The running population of the place with people and pets.</summary>
    internal Routine? initPetsAndUsersRoutine;

    /// <summary>
    /// Dressings of avatars and pets in the place, by iso id, so that a new one stops the last. They also end with their avatar.
    /// </summary>
    public Dictionary<string, Routine?> namedRoutines { get; } = new(StringComparer.Ordinal);

    /// <summary>
    /// Shows an error that the game can't go on after, in front of everything. Its button tries again: the start of the game, unless
    /// told otherwise.
    /// </summary>
    public ErrorNotification showErrorNotif(string text, Action? tryAgain = null)
    {
        // It may contain a network's answer.
        text = Secrets.Mask(text);
        Log.Warn("error window: " + text);
        CloseErrors();
        ErrorNotification window = importantNotificationsContainer.Add<ErrorNotification>();
        window.comment = text;
        window.TryAgain = tryAgain ?? (() => again = true);
        return window;
    }

    /// <summary>Stops the routine of that name, if there is one, and forgets it.</summary>
    public void stopAndRemoveRoutine(string id)
    {
        if (namedRoutines.Remove(id, out Routine? routine))
        {
            routine?.Stop();
        }
    }

    public void clearAndStopRoutines()
    {
        foreach (string id in namedRoutines.Keys.ToArray())
        {
            stopAndRemoveRoutine(id);
        }
    }

    /// <summary>Leads a new player to the creation of an avatar.</summary>
    public IEnumerator LoadCharacterCreation() => LoadFirstScene("CharacterCreation");

    /// <summary>Lets a new player choose the language.</summary>
    public IEnumerator LoadLanguageSelection() => LoadFirstScene("LanguageSelection");

    /// <summary>Loads the texts of the new language and builds the display anew in it.</summary>
    public IEnumerator UpdateLanguage()
    {
        string wanted = GameManager.language;
        yield return LoadTexts();
        if (GameManager.language != wanted)
        {
            Notices.Show("WindowFailed");
            yield break;
        }

        GUIManager.instance?.Init();
        Notices.Show("successfullySetNewLanguage");
    }

    /// <summary>Called by the page of the network OK after one of its dialogs.</summary>
    public void OK_API_callback(string text) => HearPage(nameof(OK_API_callback), text);

    /// <summary>Called by the page of the network Facebook after one of its dialogs.</summary>
    public void FB_API_callback(string text) => HearPage(nameof(FB_API_callback), text);

    /// <summary>
    /// Ends the game for a banned player. <paramref name="end"/> is in server seconds. After a lost line the server tells of the ban again.
    /// </summary>
    internal void ShowBan(Json reason, string comment, long end)
    {
        RemoveStartScreen();
        YouHasBeenBanned notice =
            importantNotificationsContainer.Get<YouHasBeenBanned>() ?? importantNotificationsContainer.Add<YouHasBeenBanned>();
        notice.reason = reason;
        notice.comment = comment;
        notice.time = end;
    }

    /// <summary>Loads a scene, in place of the one that is being loaded.</summary>
    internal void Travel(string scriptName)
    {
        loadSceneRoutine?.Stop();
        loadSceneRoutine = StartRoutine(GameManager.instance.loadScene(scriptName));
    }

    internal static void RemoveStartScreen()
    {
        loading.Alive()?.Object.Destroy();
        loading = null;
    }

    /// <summary>The text may hold signed payment data, so only its method is logged.</summary>
    private static void HearPage(string callback, string text)
    {
        string method = Json.TryParse(text, out Json? call) ? call.TextOf("method") : "";
        Log.Info($"{callback} {method}");
        if (method == "showPayment")
        {
            SocketDataCommunication.Send("updateBalance");
        }
    }

    private static IEnumerator LoadTexts() => LocalizationManager.instance.LoadLocalizedText("localizedText_" + GameManager.language);

    private IEnumerator LoadFirstScene(string scriptName)
    {
        loading.Alive()?.setProgress(1);
        Travel(scriptName);

        // A newcomer clicks long before all else is fetched. Travelling ends the downloads that run.
        StartRoutine(AssetsManager.instance.parallelLoad(Preloads.Missing("clickBtn.wav")));
        RemoveStartScreen();
        yield break;
    }
}
