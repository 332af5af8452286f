using System.Buffers;

namespace Pelmora.Client;

/// <summary>
/// Opens windows and shows notices and requests. It lives as long as the game, and has <see cref="Display"/> build the display anew
/// for each place and each size of the screen.
/// </summary>
public sealed class GUIManager : SingleComponent<GUIManager>
{
    /// <summary>The mode of a workplace, which brings a display of its own.</summary>
    internal const string AtWork = "Job";

    /// <summary>Notices and request boxes are numbered through.</summary>
    internal int counterNotifications;

    /// <summary>What a message must hold to matter here; most are about walks and don't.</summary>
    private static readonly SearchValues<string> interesting = SearchValues.Create(
        ["\"diamonds\"", "\"goldCoins\"", "\"updateVIP\"", "updateSubscriptions",
         "\"questVariables\"", "\"takenQuests\"", "\"thingsInventoryUnity\"",
         "successfullyTakeGiftEntries", "successfullyCancelledSubscription"],
        StringComparison.Ordinal);

    private Display? display;
    private Toasts toasts = null!;
    private RequestBoxes requests = null!;
    private RoomsStrip rooms = null!;

    /// <summary>"Player", "Guest", "Lumko", "inLocation"; empty while no display is built.</summary>
    public string m_mode { get; private set; } = "";

    public NeedsStrip? gameStrip => display?.gameStrip.Alive();

    public NeedsStrip? foodStrip => display?.foodStrip.Alive();

    public NeedsStrip? talkStrip => display?.talkStrip.Alive();

    public NeedsStrip? soapStrip => display?.soapStrip.Alive();

    public string diamonds
    {
        set => display?.m_diamondsText.Alive()?.Rewrite(value, Display.BalanceSize);
    }

    public string goldCoins
    {
        set => display?.m_goldCoinsText.Alive()?.Rewrite(value, Display.BalanceSize);
    }

    /// <summary>The root of the display; everything but the chat on it is built by this class.</summary>
    internal SceneObject gui { get; private set; } = null!;

    internal Countdowns Countdowns { get; private set; } = null!;

    internal MobileChat? mobileChat { get; private set; }

    /// <summary>The chat has the pointer, or the whole screen: the view and the world's taps rest.</summary>
    internal static bool IsChatting => Chat.isMouseOver || instance?.mobileChat.Alive() is { Object.IsActive: true };

    /// <summary>No window is open, and nobody talks to the player: what waits to be told may come.</summary>
    internal static bool IsFree => !AcceptanceOfConditions.IsOpen && GameManager.instance.windowsGUI.Get<GameWindow>() is null
        && NPCDialogManager.instance is not { isShown: true };

    /// <summary>
    /// Opens a window by the name of its class; its fields are set on the result at once. A name that the game doesn't know gives
    /// null and a log line.
    /// </summary>
    public static Component? addWindow(string className)
    {
        Component? window = GameTables.Windows.Add(GameManager.instance.windowsGUI, className);
        if (window is null)
        {
            Log.Warn($"no window is called \"{className}\"");
        }

        return window;
    }

    /// <summary>Opens a window whose class the caller knows.</summary>
    public static T addWindow<T>()
        where T : Component, new() => GameManager.instance.windowsGUI.Add<T>();

    /// <summary>Opens a window and sets its fields.</summary>
    public static void Open<T>(Action<T> set)
        where T : Component, new() => set(addWindow<T>());

    /// <summary>Opens a window that a table names. Should it not be there, the player is told so.</summary>
    public static Component? Open(string window)
    {
        Component? opened = addWindow(window);
        if (opened is null)
        {
            Notices.Show("WindowFailed");
        }

        return opened;
    }

    /// <summary>Builds the display for a place.</summary>
    public void Init(string mode)
    {
        m_mode = mode;
        if (mode == AtWork)
        {
            return;
        }

        Chat.Provide(gui);
        mobileChat = mobileChat.Alive() ?? MobileChat.Create();
        display = new Display(this, mode);
        display.Build();
        ShowRooms();
        Countdowns.ShowEffects();
    }

    /// <summary>Builds the present display anew, for another size or language.</summary>
    public void Init()
    {
        if (m_mode.Length == 0)
        {
            return;
        }

        Init(m_mode);
        requests.Translate();
        if (RoomManager.instance is { inEditor: true } editor)
        {
            // Its buttons stood on the old display.
            editor.setEditMode(true);
        }
    }

    /// <summary>Ends what the display shows, before the place changes. The manager itself stays.</summary>
    public new void Destroy()
    {
        m_mode = "";
        mobileChat.Alive()?.Object.Destroy();
        requests.EndMeetings();
        rooms.Stop();
        display = null;
        Countdowns.Forget();
    }

    /// <summary>A short notice that passes by itself.</summary>
    public void showNotification(string text) => toasts.Show(text);

    /// <summary>A box in the middle of the screen; <paramref name="type"/> decides on its picture and buttons.</summary>
    public void showCenterNotification(string text, string type, string userID) => showCenterNotification(() => text, type, userID);

    /// <inheritdoc cref="showCenterNotification(string, string, string)"/>
    internal void showCenterNotification(Func<string> text, string type, string userID) => requests.Show(text, type, userID);

    public void showCenterExchange(string receiverID, string receiverName) => requests.ShowExchange(receiverID, receiverName);

    public void showCenterConsNotification(Func<string> text, string consumable) => requests.ShowGift(text, consumable);

    /// <summary>Somebody's offer no longer stands. It is known by the command that brought it.</summary>
    public void EndOffer(string offer, string userID) => requests.End(offer, userID);

    /// <summary>A question that would lead to this has come again, though it is answered.</summary>
    internal void EndQuestion(string outcome, string userID) => requests.EndAnswered(outcome, userID);

    public void ShowEffects() => Countdowns.ShowEffects();

    public void DeleteEffects() => Countdowns.DeleteEffects();

    /// <summary>Builds the rooms strip anew, where the place has one.</summary>
    internal void ShowRooms()
    {
        if (m_mode == "Player")
        {
            rooms.createRoomsIcon();
        }
        else if (m_mode == "Guest")
        {
            rooms.createAnotherRoomsIcon();
        }
    }

    /// <inheritdoc cref="RoomsStrip.Renew"/>
    internal void RenewRoom(string room)
    {
        if (m_mode == "Guest")
        {
            rooms.Renew(room);
        }
    }

    internal void ToggleChat() => mobileChat.Alive()?.Toggle();

    protected override void Created()
    {
        base.Created();
        GameManager game = GameManager.instance;
        gui = game.gui;
        game.Talking.Add(talking => gui.Canvas!.Enabled = !talking);
        toasts = new Toasts(this, game.notifications);
        requests = new RequestBoxes(this, game.notifications);
        rooms = new RoomsStrip(this);
        Countdowns = new Countdowns(this);
        game.resolutionChanged.Add(this, Init);
        SocketDataCommunication.instance.onMessage.Add(this, onMessage);
        SocketMultiplayer.instance.onMessage.Add(this, onMessage);
        StartRoutine(WatchCalendar());
    }

    protected override void Update()
    {
        Countdowns.Step();
        toasts.KeepClear();
        requests.KeepClear();
    }

    protected override void Destroyed() => Destroy();

    /// <summary>The next gift comes due while the game is open.</summary>
    private IEnumerator WatchCalendar()
    {
        for (IWaitable pause = Wait.Seconds(10); ;)
        {
            yield return pause;
            display?.MarkCalendar();
        }
    }

    /// <summary>Puts a message off until the main thread's queue is drained.</summary>
    private void onMessage(string message)
    {
        if (message.AsSpan().ContainsAny(interesting))
        {
            DoOnMainThread.ExecuteOnMainThread.Enqueue(() => Take(message));
        }
    }

    private void Take(string message)
    {
        if (!Json.TryParse(message, out Json? news))
        {
            return;
        }

        Json state = State;
        if (news.Find("diamonds") is { } newDiamonds)
        {
            state["diamonds"] = diamonds = newDiamonds.Text;
        }

        if (news.Find("goldCoins") is { } newCoins)
        {
            state["goldCoins"] = goldCoins = newCoins.Text;
        }

        if (news.Has("updateVIP"))
        {
            Countdowns.SetVip(news.LongOf("vip"));
        }

        if (news.Has("updateSubscriptions"))
        {
            Countdowns.SetSubscription(news.LongOf("active_simple_sub_time"));
        }

        switch (news.TextOf("command"))
        {
            case "successfullyTakeGiftEntries":
                display?.exclamation.Alive()?.Object.Destroy();
                break;
            case "updateSubscriptions" or "successfullyCancelledSubscription":
                Countdowns.EndSubscription();
                break;
        }

        display?.MarkQuests();
    }
}
