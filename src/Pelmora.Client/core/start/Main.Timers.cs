namespace Pelmora.Client;

/// <summary>What runs beside the game from the first home on, once per run.</summary>
public sealed partial class Main
{
    /// <summary>After a longer pause between two frames the game has slept.</summary>
    private const double LongestFrame = 5;

    private bool timersRun;
    private double lastFrame;
    private Routine? muteCountdown;

    /// <summary>Asks the server for the time every half minute.</summary>
    internal Routine? TimeSync { get; private set; }

    /// <summary>Tells the server every ten seconds that a muted player is still here.</summary>
    internal void startMuteCountdown() => muteCountdown ??= StartRoutine(decreaseMute());

    /// <summary>The clock has stood still while the machine slept: the server knows the time.</summary>
    internal static void ON_FOCUS()
    {
        Log.Info("ON_FOCUS");
        SocketDataCommunication.Send("updateTime");
    }

    protected override void Update()
    {
        if (timersRun && Frame.RealTime - lastFrame > LongestFrame)
        {
            ON_FOCUS();
        }

        lastFrame = Frame.RealTime;
        GameLoop.Hurries = IsLoading();
    }

    private void startTimers()
    {
        if (!timersRun)
        {
            timersRun = true;
            StartRoutine(decreaseNeeds());
            TimeSync = StartRoutine(SyncTime());
            StartRoutine(AssetsManager.instance.autoPurgeUnusedTextures());
        }

        if (GameManager.initializationData.Has("muted"))
        {
            startMuteCountdown();
        }
    }

    private static IEnumerator decreaseNeeds()
    {
        while (true)
        {
            yield return Wait.Seconds(600);
            bool changed = false;
            foreach (string need in Needs.needsNames)
            {
                changed |= Needs.Change(need, -1);
            }

            if (changed)
            {
                SocketDataCommunication.Send("decreaseNeeds");
            }
        }
    }

    private static IEnumerator SyncTime()
    {
        while (true)
        {
            yield return Wait.RealSeconds(30);
            SocketDataCommunication.Send("updateTime");
        }
    }

    private static IEnumerator decreaseMute()
    {
        while (true)
        {
            yield return Wait.RealSeconds(10);
            SocketDataCommunication.Send("decreaseMute");
        }
    }
}
