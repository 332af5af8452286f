namespace Pelmora.Client;

/// <summary>What runs beside the game from the first home on, once per run.</summary>
public sealed partial class Main
{
    /// <summary>After a longer pause between two frames the game has slept.</summary>
    private const double LongestFrame = 5;

    private static readonly string[] needsNames = ["game", "food", "talk", "soap"];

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

    private IEnumerator decreaseNeeds()
    {
        while (true)
        {
            yield return Wait.Seconds(600);
            if (GameManager.initializationData.Find("needs") is not { } needs)
            {
                continue;
            }

            bool changed = false;
            foreach (string name in needsNames)
            {
                int before = needs.IntOf(name);
                int after = Math.Max(0, before - 1);
                needs[name] = after;
                changed |= after != before;
                if (Strip(name).Alive() is { } strip)
                {
                    StartRoutine(strip.setCount(after));
                }
            }

            if (changed)
            {
                SocketDataCommunication.Send("decreaseNeeds");
            }
        }
    }

    private static NeedsStrip? Strip(string need) => need switch
    {
        "game" => GUIManager.instance?.gameStrip,
        "food" => GUIManager.instance?.foodStrip,
        "talk" => GUIManager.instance?.talkStrip,
        _ => GUIManager.instance?.soapStrip,
    };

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
