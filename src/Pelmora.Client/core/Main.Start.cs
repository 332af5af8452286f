namespace Pelmora.Client;

/// <summary>The way from an empty window to the player's state. Whatever fails on it can be tried again.</summary>
public sealed partial class Main
{
    private const double Patience = 60;

    private bool again;
    private bool listening;

    /// <summary>Set by the network when its part of the sign-in is done.</summary>
    internal bool successAPIInit;

    /// <summary>The server has answered with the player's state, or wants a new player to begin.</summary>
    internal bool hasBegun;

    protected override void Started() => StartRoutine(start());

    private IEnumerator start()
    {
        GameSettings settings = GameSettings.Current;
        GameManager.language = Desktop.Language() == "ru" ? "ru" : "en";
        GameManager.secureType = settings.ContentScheme;
        GameManager.domain = settings.ContentHost;
        Object.Add<AssetsManager>();
        Object.Add<LocalizationManager>();
        Object.Add<PurchaserAndroid>();
        showStartScreen();
        BuiltInPictures.Prepare("Travel");
        BuiltInPictures.Prepare("Panels");

        while (true)
        {
            again = false;
            yield return CheckVersion();
            if (versionIsChecked)
            {
                break;
            }

            yield return Wait.Until(() => again);
            CloseErrors();
        }

        if (updateIsNeeded)
        {
            yield break;
        }

        while (!hasBegun)
        {
            again = false;
            showStartScreen();
            yield return SignInAndConnect();
            if (!hasBegun)
            {
                if (!again && !HasErrors())
                {
                    showErrorNotif(Say("The world doesn't answer", "Мир не отвечает"));
                }

                yield return Wait.Until(() => again || hasBegun);
            }

            CloseErrors();
        }
    }

    /// <summary>The start-up screen is there from the first second.</summary>
    internal void showStartScreen()
    {
        if (!loading.Exists())
        {
            loading = Templates.Create("Prefabs/LoadingMainPrefab", World.Find("LoadingScreen")).Get<LoadingMainScript>();
        }
    }

    private IEnumerator SignInAndConnect()
    {
        if (!successAPIInit)
        {
            yield return ChooseNetwork();
            if (!GameManager.IsThere)
            {
                Object.Add<GameManager>();
                yield return GameManager.instance.initManager();
                SoundManager.instance.efxSource.Volume = 0.7f;
                SoundManager.instance.musicSource.Volume = 0.5f;
            }

            loading.Alive()?.setProgress(0);
            Routine signIn = StartRoutine(SignIn());
            yield return Wait.Until(() => signIn.IsDone || again);
            signIn.Stop();
            if (again)
            {
                yield break;
            }
        }

        yield return AssetsManager.instance.loadWWWCacheControl(AssetsManager.Address("//cacheControlCRN.json"));
        yield return LocalizationManager.instance.LoadLocalizedText("localizedText_" + GameManager.language);
        yield return Wait.Until(() => successAPIInit || again, Patience);
        if (again)
        {
            yield break;
        }

        if (!successAPIInit)
        {
            showErrorNotif(Say("You haven't been signed in", "Войти не удалось"));
            yield break;
        }

        SocketDataCommunication data = SocketDataCommunication.instance;
        yield return data.Connect(GameSettings.Current.DataAddress(GameManager.platform));
        if (!data.isConnected)
        {
            // It goes on trying by itself, and the start goes on as soon as it succeeds.
            ErrorNotification notice = showErrorNotif(Say("The world can't be reached at the moment", "Мир сейчас недоступен"));
            yield return Wait.Until(() => data.isConnected || again);
            if (again)
            {
                yield break;
            }

            notice.Destroy();
        }

        yield return SocketMultiplayer.instance.Connect(GameSettings.Current.MultiplayerAddress(GameManager.platform));
        if (!SocketMultiplayer.instance.isConnected)
        {
            yield break;
        }

        Listen();
        SocketDataCommunication.SendJson(new Json { { "command", "get_signature" } });
        yield return Wait.Until(() => hasBegun || again, Patience);
    }

    private IEnumerator ChooseNetwork()
    {
        if (GameSettings.Current.LaunchParameters is not null)
        {
            SocialLogin.platform = "vk";
            yield break;
        }

        Templates.Create("SocialLogin/SocialLogin", World.Find("StartWindows"));
        yield return Wait.Until(() => SocialLogin.platform is not null);
    }

    /// <summary>The central listeners are there once, for the whole run.</summary>
    private void Listen()
    {
        if (!listening)
        {
            listening = true;
            SocketMultiplayer.instance.onClose.Add(Dispatch.onMultiplayerClose);
            SocketDataCommunication.instance.onMessage.Add(Dispatch.onDataMessage);
            SocketMultiplayer.instance.onMessage.Add(Dispatch.onMultiplayerMessage);
        }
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
