/*
 * Takes a player whose state is known through the preloads and on to the home, or to a ban notice.
 * A ban ends the routine before the batches, the timers and the journey home.
 */
namespace Pelmora.Client;

/// <summary>From the player's state to the door of the own home.</summary>
public sealed partial class Main
{
    public IEnumerator loadResourcesAndConnect()
    {
        Log.Info("loadResourcesAndConnectToRoom");
        yield return GameManager.instance.destroyAllScenes();
        yield return localizationManagerNumerator;
        loading.Alive()?.animText(0);
        if (GameManager.initializationData.Find("banned") is { } ban)
        {
            yield return ShowBan(ban);
            yield break;
        }

        foreach ((float progress, string sheets) in Preloads.Batches)
        {
            // A batch with a negative progress is loaded too, but leaves the bar where it is.
            if (progress >= 0)
            {
                loading.Alive()?.setProgress(progress);
            }

            yield return AssetsManager.instance.parallelLoad(Preloads.Missing(sheets));
        }

        startTimers();
        loading.Alive()?.setProgress(1);
        // Opening the window doesn't hold up the routine; the journey home starts behind it.
        if (!GameManager.initializationData.Has("acceptanceOfConditions"))
        {
            AcceptanceOfConditions.Open();
        }

        Places.GoHome();
    }

    private static IEnumerator ShowBan(Json ban)
    {
        yield return AssetsManager.instance.parallelLoad(Preloads.Missing("NotificationBackground"));
        RemoveStartScreen();
        YouHasBeenBanned notice = instance.importantNotificationsContainer.Add<YouHasBeenBanned>();
        // The reason is JSON held inside a text, so it is parsed on its own; an empty object
        // replaces one that can't be read.
        notice.reason = Json.TryParse(ban.TextOf("reason"), out Json? reason) ? reason : Json.Object();
        notice.comment = ban.TextOf("comment");
        notice.time = ban.IntOf("time");
    }
}
