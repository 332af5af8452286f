namespace Pelmora.Client;

/// <summary>Puts up the travel screen and takes it away.</summary>
public sealed class LoadingManager : SingleComponent<LoadingManager>
{
    private SceneObject loadingScreen = null!;
    private LoadingLocationScript? loading;

    public static LoadingManager? Instance => instance;

    /// <summary>The travel screen, or that of the start, covers everything else.</summary>
    public bool Covers => loadingScreen.Children.Count > 0;

    /// <summary>Shows the travel screen at once and ends when the player's avatar on it is dressed.</summary>
    public IEnumerator showLoadingScreen()
    {
        Log.Info("showLoadingScreen");
        Cover(true);
        loading = Templates.Create("Prefabs/LoadingLocationPrefab", loadingScreen).Get<LoadingLocationScript>()!;
        if (State.Find("look") is { } look)
        {
            yield return loading.wear(Look.From(look.Text));
        }
    }

    /// <summary>Takes away whatever covers the screen, the start-up screen too.</summary>
    public void hideLoadingScreen()
    {
        loadingScreen.DestroyChildren();
        loading = null;
        Cover(false);
    }

    public void setProgress(double progress) => loading.Alive()?.setProgress(progress);

    protected override void Created()
    {
        base.Created();
        loadingScreen = World.Find("LoadingScreen")!;
    }

    /// <summary>Nobody sees the world, the display and the windows behind the screen.</summary>
    private void Cover(bool covers)
    {
        GameManager.instance.mainCamera.Enabled = !covers;
        loadingScreen.Canvas!.IsOpaque = covers;
    }
}
