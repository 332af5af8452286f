namespace Pelmora.Client;

/// <summary>Periodic timers, started once with the first home.</summary>
public sealed partial class Main
{
    /// <summary>Seconds between two frames from which on the machine must have slept.</summary>
    private const double LongestFrame = 5;

    private bool timersRun;
    private double lastFrame;
    private Routine? muteCountdown;

    /// <summary>Asks the server for the time every half minute.</summary>
    internal Routine? TimeSync { get; private set; }

    /// <summary>Starts the mute countdown, which reports to the server every ten seconds.</summary>
    internal void StartMuteCountdown() => muteCountdown ??= StartRoutine(decreaseMute());

    /// <summary>Asks for the time after the machine has slept, since the game's clock stood still.</summary>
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

    private void StartTimers()
    {
        if (!timersRun)
        {
            timersRun = true;
            StartRoutine(decreaseNeeds());
            TimeSync = StartRoutine(SyncTime());
            StartRoutine(AssetsManager.instance.autoPurgeUnusedTextures());
        }

        if (State.Has("muted"))
        {
            StartMuteCountdown();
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
