using System.Diagnostics;

namespace Pelmora.Client;

/// <summary>Travel: takes the old place down behind the travel screen and builds the new one by its script.</summary>
public sealed partial class GameManager
{
    /// <summary>A place whose progress stands still for so long will never be ready.</summary>
    private const double StandstillTimeoutSeconds = 60;

    /// <summary>Of one frame.</summary>
    private const int MillisecondsOfPreparing = 20;

    private const string EmptyScene = "EmptyScene";

    /// <summary>Enters the small scene that every place is built in.</summary>
    internal static void RegisterEmptyScene() => World.RegisterScene(EmptyScene, static () => _ = new SceneObject("EmptyGO"));

    /// <summary>
    /// Travels to the place of that scene script. Started by the caller, who keeps the handle to stop it for another one. It starts
    /// clean whatever an interrupted journey has left.
    /// </summary>
    public IEnumerator loadScene(string scriptName)
    {
        Log.Info("loading scene " + scriptName);
        if (!GameTables.SceneScripts.Has(scriptName))
        {
            Log.Warn($"no place is called \"{scriptName}\"");
            TurnBack(scriptName);
            yield break;
        }

        Leaving.Raise();
        bool leavesPlace = sceneScript.Exists();
        sceneIsLoading = false;
        AssetsManager assets = AssetsManager.instance;
        assets.StopLoadingAllProcessess();

        // The next place has much the same display, and unpacking its sheets again would halt the travel screen.
        assets.Spared.UnionWith(AssetsManager.TexturesOf(gui.Tree()));
        LoadingManager loading = LoadingManager.Instance!;
        loading.hideLoadingScreen();
        Routine screen = loading.StartRoutine(loading.showLoadingScreen());
        Chat.isMouseOver = false;
        LocationDataManager.DestroyByInstance();
        sceneScript.Alive()?.Destroy();
        yield return destroyAllScenes();

        // Only now is the old place's artwork free to go.
        assets.purgeUnusedTextures(true);
        yield return null;
        yield return null;
        yield return Wait.Until(() => !assets.unloadInProcess, 5);
        sceneIsLoading = true;
        yield return Wait.Until(() => screen.IsDone, 15);

        Scene place = World.LoadScene(EmptyScene)!;
        mainObject = place.Roots[0];
        sceneScript = (SceneScript)GameTables.SceneScripts.Add(mainObject, scriptName)!;
        SceneScript script = sceneScript;
        yield return null;

        double seen = 0;
        double still = Frame.RealTime;
        for (bool done = false; !done;)
        {
            done = script.isDone;
            loading.setProgress(script.progress);
            if (script.progress != seen)
            {
                seen = script.progress;
                still = Frame.RealTime;
            }

            if (!done && Frame.RealTime - still > StandstillTimeoutSeconds)
            {
                Log.Warn($"{scriptName} doesn't get ready");
                loading.hideLoadingScreen();
                sceneIsLoading = false;
                TurnBack(scriptName);
                yield break;
            }

            yield return Wait.Until(() => script.isDone, 1);
        }

        // The last second is for the people to get dressed; their clothes go up after it.
        Routine preparing = script.StartRoutine(PreparePictures(script.Object, tidyFirst: leavesPlace));
        yield return Wait.RealSeconds(1);
        yield return preparing;
        yield return PreparePictures(script.Object);
        assets.Spared.Clear();
        BuiltInPictures.ReleaseUnshown();
        loading.hideLoadingScreen();
        yield return null;
        sceneIsLoading = false;
        Log.Info($"{scriptName} is ready");
        SoundManager.instance.efxSource.Volume = soundsLevel;
    }

    /// <summary>Takes everything down that belongs to the present place, a step a frame.</summary>
    public IEnumerator destroyAllScenes()
    {
        Log.Info("destroyAllScenes");
        NPCDialogManager.instance?.closeDialog();

        // A window whose downloads were ended, or that a message opens a moment later, would tell the player that it has failed.
        DestroyWindows();
        GUIManager.instance?.Destroy();
        gui.DestroyChildren();
        yield return null;
        DestroyWindows();
        windowsGUI.DestroyChildren();
        yield return null;
        mainObject = World.Find("EmptyGO");
        mainObject?.DestroyChildren();
        yield return null;
        sceneScript.Alive()?.Destroy();
        sceneScript = null;
        isoEngine.Alive()?.destroyAllIsoObjects();
        isoEngine = null;
        yield return null;
        if (World.FindScene(EmptyScene) is { } scene)
        {
            World.UnloadScene(scene);
        }

        mainObject = null;
        yield return null;
    }

    /// <summary>Brings a place's pictures to the graphics card bit by bit: all in its first frame would halt the travel screen.</summary>
    private IEnumerator PreparePictures(SceneObject place, bool tidyFirst = false)
    {
        if (tidyFirst)
        {
            yield return null;
            SystemHeap.GiveBack();
        }

        HashSet<Texture> textures = AssetsManager.TexturesOf([.. place.Tree(), .. gui.Tree()]);
        var spent = Stopwatch.StartNew();
        foreach (Texture texture in textures)
        {
            texture.Prepare();
            if (spent.ElapsedMilliseconds >= MillisecondsOfPreparing)
            {
                yield return null;
                spent.Restart();
            }
        }
    }

    /// <summary>Leads the player home from a journey that can't end well; from home, there is only the way out.</summary>
    private static void TurnBack(string scriptName)
    {
        if (scriptName == "Home")
        {
            Main.instance.showErrorNotif(Shared.Text("HomeFailed"), Places.GoHome);
            return;
        }

        Notices.Show("LocationNotExist");
        Places.GoHome();
    }

    private void DestroyWindows()
    {
        foreach (Component window in windowsGUI.Components.Where(static part => part is not (Canvas or Button)).ToArray())
        {
            window.Destroy();
        }
    }
}
