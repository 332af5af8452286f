namespace Pelmora.Client;

/// <summary>The start of the game, from an empty window to the player's state. Every step that fails can be tried again.</summary>
public sealed partial class Main
{
    private const double TimeoutSeconds = 60;

    internal Func<Task<GameSettings>>? WorldOpener;

    private bool again;

    /// <summary>Set by the network when its part of the sign-in is done.</summary>
    internal bool successAPIInit;

    /// <summary>The server has answered with the player's state, or wants a new player to begin.</summary>
    internal bool HasBegun;

    private SceneObject loadingScreen = null!;
    private SceneObject startWindows = null!;

    protected override void Started()
    {
        loadingScreen = World.Find("LoadingScreen")!;
        startWindows = World.Find("StartWindows")!;
        StartRoutine(Start());
    }

    /// <summary>Is something being loaded, with no window that waits for the player?</summary>
    private bool IsLoading() => loadingScreen.Children.Count > 0 && startWindows.Children.Count == 0 && !HasErrors();

    protected override void Update() => GameLoop.Hurries = IsLoading();

    private IEnumerator Start()
    {
        GameManager.language = Desktop.Language() == "ru" ? "ru" : "en";
        ShowStartScreen();
        yield return OpenWorld();
        GameSettings settings = GameSettings.Current;
        GameManager.secureType = settings.ContentScheme;
        GameManager.domain = settings.ContentHost;
        Object.Add<AssetsManager>();
        Object.Add<LocalizationManager>();
        Object.Add<PurchaserAndroid>();

        while (!HasBegun && !updateIsNeeded)
        {
            again = false;
            Routine attempt = StartRoutine(Attempt());
            yield return Wait.Until(() => attempt.IsDone || HasErrors());
            attempt.Stop();
            if (!HasBegun && !updateIsNeeded)
            {
                if (!HasErrors())
                {
                    showErrorNotif(Shared.Text("NoAnswer"));
                }

                yield return Wait.Until(() => again || HasBegun);
                CloseErrors();
            }
        }
    }

    private IEnumerator OpenWorld()
    {
        while (WorldOpener?.Invoke() is { } opening)
        {
            yield return Wait.Until(() => opening.IsCompleted);
            if (opening.IsCompletedSuccessfully)
            {
                GameSettings.Current = opening.Result;
                yield break;
            }

            again = false;
            showErrorNotif(WhyNoWorld(opening.Exception!.GetBaseException()));
            yield return Wait.Until(() => again);
        }
    }

    private static string WhyNoWorld(Exception failure) => failure is TimeoutException
        ? Shared.Text("WorldHasHung")
        : Shared.Text("WorldFailed").Replace("{0}", failure.Message, StringComparison.Ordinal);

    /// <summary>The start-up screen is there from the first second.</summary>
    private static void ShowStartScreen()
    {
        if (!loading.Exists())
        {
            loading = Templates.Create("Prefabs/LoadingMainPrefab", World.Find("LoadingScreen")).Get<LoadingMainScript>();
        }
    }

    /// <summary>Runs the steps of the start that haven't succeeded yet. The first error window ends it.</summary>
    private IEnumerator Attempt()
    {
        if (!versionIsChecked)
        {
            yield return CheckVersion();
            if (!versionIsChecked || updateIsNeeded)
            {
                yield break;
            }
        }

        if (!successAPIInit || signInParameters is null)
        {
            yield return ChooseNetwork();
            if (!GameManager.IsThere)
            {
                yield return AddManagers();
            }

            loading.Alive()?.setProgress(0);
            yield return SignIn();
        }

        yield return AssetsManager.instance.loadWWWCacheControl(AssetsManager.Address("//cacheControlCRN.json"));
        yield return LoadTexts();
        if (LocalizationManager.instance.IsLate)
        {
            // Nobody can accept terms that they can't read.
            showErrorNotif(Shared.Text("NoWorld"));
            yield break;
        }

        yield return Wait.Until(() => successAPIInit, TimeoutSeconds);
        if (successAPIInit)
        {
            yield return Connect();
        }
        else
        {
            showErrorNotif(Shared.Text("SignInFailed"));
        }
    }

    private IEnumerator AddManagers()
    {
        yield return Object.Add<GameManager>().initManager();
        SoundManager.instance.efxSource.Volume = 0.7f;
        SoundManager.instance.musicSource.Volume = 0.5f;
        SocketMultiplayer.instance.onOpen.Add(CloseErrors);
        Object.Add<WayBack>();
        SocketDataCommunication.instance.onMessage.Add(Dispatch.onDataMessage);
        SocketMultiplayer.instance.onMessage.Add(Dispatch.onMultiplayerMessage);

        // Whoever is still signing in has done nothing yet, and gets no answers.
        Desktop.HasFinished = () => !HasBegun
            || (SocketMultiplayer.instance.HasFinished() & SocketDataCommunication.instance.HasFinished());

        // The data connection reconnects by itself; the start is then tried again.
        SocketDataCommunication.instance.onOpen.Add(() => again = true);
    }

    private IEnumerator Connect()
    {
        SocketDataCommunication data = SocketDataCommunication.instance;
        SocketMultiplayer multiplayer = SocketMultiplayer.instance;
        yield return Wait.Until(static () => !LastSignIn.IsEnding, GameLoop.LongestFarewell);
        yield return data.Connect(GameSettings.Current.DataAddress(GameManager.platform));
        again = false;
        if (data.isConnected)
        {
            yield return multiplayer.Connect(GameSettings.Current.MultiplayerAddress(GameManager.platform));
        }

        if (data.isConnected && multiplayer.isConnected)
        {
            // An earlier attempt may have replaced the sender by the one with the server's signature.
            SetSender(signInParameters!);
            SocketDataCommunication.Send("get_signature");
            yield return Wait.Until(() => HasBegun || !data.isConnected, TimeoutSeconds);
        }

        if (!HasBegun && !(data.isConnected && multiplayer.isConnected))
        {
            showErrorNotif(Shared.Text(data.IsUntrusted || multiplayer.IsUntrusted ? "NoTrust" : "NoWorld"));
        }
    }

    private static IEnumerator ChooseNetwork()
    {
        if (GameSettings.Current.LaunchParameters is not null)
        {
            SocialLogin.platform = "vk";
            yield break;
        }

        Templates.Create("SocialLogin/SocialLogin", World.Find("StartWindows"));
        yield return Wait.Until(() => SocialLogin.platform is not null);
    }

    private bool HasErrors() => importantNotificationsContainer.Get<ErrorNotification>() is not null;

    private void CloseErrors()
    {
        while (importantNotificationsContainer.Get<ErrorNotification>() is { } error)
        {
            error.Destroy();
        }
    }
}
