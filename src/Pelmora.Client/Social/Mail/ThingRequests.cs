namespace Pelmora.Client;

/// <summary>
/// Others who ask the player for a thing. They wait in the state until nothing else is open, and one window answers them all, one by one.
/// </summary>
internal static class ThingRequests
{
    private static Routine? waiting;

    private static bool IsFree => GUIManager.IsFree && LoadingManager.Instance is not { Covers: true }
        && RoomManager.instance is not { inEditor: true } && JobManager.instance is null;

    private static bool IsOpen => GameManager.instance.windowsGUI.Get<GiveConsumableWindow>() is not null;

    /// <summary>The open window takes them along. What was asked during a shift waits until the player is home.</summary>
    public static void Add(Json message)
    {
        bool isWorking = Whereabouts.Type == "job";
        Json requests = message["requestCons"];
        Json kept = PlayerState.Section("requestCons");
        foreach (string asker in isWorking ? [message["userID"].Text] : requests.Names)
        {
            kept[asker] = requests[asker];
        }

        if (!isWorking && waiting is not { IsRunning: true })
        {
            waiting = GameManager.instance.StartRoutine(Show());
        }
    }

    /// <summary>Opens the window if there is anything to ask.</summary>
    public static void Open()
    {
        if (State.Find("requestCons") is { Count: > 0 } requests)
        {
            GUIManager.Open<GiveConsumableWindow>(window => window.requestCons = requests);
        }
    }

    private static IEnumerator Show()
    {
        if (!IsFree)
        {
            yield return Wait.Until(static () => IsFree || IsOpen);
        }

        if (!IsOpen)
        {
            Open();
        }
    }
}
