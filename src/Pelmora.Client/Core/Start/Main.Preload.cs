namespace Pelmora.Client;

/// <summary>Loads the common files once the player's state is there, and enters the own home.</summary>
public sealed partial class Main
{
    internal Routine? preload;

    /// <summary>Shows the start-up screen and restarts the preload.</summary>
    internal void Preload()
    {
        GameManager.instance.Leaving.Raise();
        preload?.Stop();
        loadSceneRoutine?.Stop();
        ShowStartScreen();
        preload = StartRoutine(loadResourcesAndConnect());
    }

    private IEnumerator loadResourcesAndConnect()
    {
        Log.Info("loadResourcesAndConnectToRoom");
        HomeScene.UnpackAhead();
        yield return GameManager.instance.destroyAllScenes();
        yield return LoadTexts();
        loading.Alive()?.animText(0);
        if (State.Find("banned") is { } ban)
        {
            yield return AssetsManager.instance.parallelLoad(Preloads.Missing("NotificationBackground"));
            ShowBan(Reasons.Parse(ban.TextOf("reason")), ban.TextOf("comment"), ban.LongOf("time"));
            yield break;
        }

        foreach ((float progress, string sheets) in Preloads.Batches)
        {
            if (progress >= 0)
            {
                loading.Alive()?.setProgress(progress);
            }

            yield return AssetsManager.instance.parallelLoad(Preloads.Missing(sheets));
        }

        Timers.instance.Begin();
        loading.Alive()?.setProgress(1);
        if (!State.Has("acceptanceOfConditions"))
        {
            AcceptanceOfConditions.Open();
        }

        Places.GoHome();
        yield return Wait.Until(() => !loading.Exists(), TimeoutSeconds);
        if (loading.Exists())
        {
            showErrorNotif(Shared.Text("NoAnswer"), static () => WayBack.instance.Take());
        }
    }
}
