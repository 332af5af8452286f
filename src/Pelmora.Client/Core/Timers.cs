namespace Pelmora.Client;

/// <summary>What the game tells the server and asks it from time to time, from the first home on.</summary>
internal sealed class Timers : LastingComponent<Timers>
{
    /// <summary>Seconds between two frames from which on the machine must have slept.</summary>
    private const double LongestFrame = 5;

    private double lastFrame;
    private Routine? muteCountdown;

    /// <summary>Asks the server for the time every half minute.</summary>
    public Routine? TimeSync { get; private set; }

    /// <summary>Has an effect only once, however often the state comes.</summary>
    public void Begin()
    {
        if (TimeSync is null)
        {
            TimeSync = StartRoutine(SyncTime());
            StartRoutine(decreaseNeeds());
            StartRoutine(AssetsManager.instance.autoPurgeUnusedTextures());
        }

        if (State.Has("muted"))
        {
            StartMuteCountdown();
        }
    }

    /// <summary>Reports to the server every ten seconds.</summary>
    public void StartMuteCountdown() => muteCountdown ??= StartRoutine(decreaseMute());

    /// <summary>Asks for the time after the machine has slept, since the game's clock stood still.</summary>
    public static void ON_FOCUS()
    {
        Log.Info("ON_FOCUS");
        SocketDataCommunication.Send("updateTime");
    }

    protected override void Update()
    {
        if (TimeSync is not null && Frame.RealTime - lastFrame > LongestFrame)
        {
            ON_FOCUS();
        }

        lastFrame = Frame.RealTime;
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
