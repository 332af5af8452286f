using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Pelmora.Stage;

/// <summary>
/// The real game, signed in to a world of its own as a player who has seen a bit of everything. Its frames go by hand and are drawn only
/// for a picture: while files load the clock keeps pace with them, otherwise it hurries.
/// </summary>
internal sealed class StagedGame : IDisposable
{
    private const string Network = "vk";
    private const double FrameLength = 1.0 / GameLoop.FramesPerSecond;
    private const double LongestSlide = 3;

    /// <summary>In seconds. Whoever waits longer for a place waits for what doesn't come.</summary>
    private const double LongestIdle = 20;

    private static readonly TimeSpan timeout = TimeSpan.FromMinutes(2);

    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-stage-").FullName;
    private readonly HttpClient web = new(new SocketsHttpHandler { UseProxy = false });
    private readonly LocalWorld.WorldServer world;
    private readonly PlainServer? plain;
    private readonly GameLoop loop;
    private Account account = null!;
    private SceneScript? home;
    private int timesTold;
    private int? lentTime;

    public StagedGame(ShowOptions options)
    {
        LocalWorld.LocalWorldSettings settings = new LocalWorld.LocalWorldSettings
        {
            DataFolder = Path.Combine(folder, "world"),
            ContentFolder = options.Drawn,
            DrawAhead = false,
            Date = options.Date,

            // Neighbours are there, but only answer and stroll for somebody who stays to play with them.
            Pace = options.Stay ? 1 : 1000,
            Log = Log.Info,
        }.OnFreePorts();
        Task<LocalWorld.WorldServer> starting = Task.Run(() => LocalWorld.WorldServer.Start(settings));
        World.Reset();

        // What the last game has left there would lead this one home before it is signed in.
        DoOnMainThread.ExecuteOnMainThread.Clear();
        loop = new GameLoop("Pelmora stage", options.Size.Width, options.Size.Height);
        world = starting.GetAwaiter().GetResult();
        GameManager.initializationData = new Json();
        GameSettings.Current = WorldHost.SettingsFor(world, settings, new GameSettings { DataFolder = Path.Combine(folder, "client") });
        if (options.Plain)
        {
            plain = new PlainServer(GameSettings.Current);
            GameSettings.Current = plain.Game;
        }

        AssetsManager.FetchAtOnce = Fetch;
    }

    /// <summary>For how long nothing may load before something counts as settled. Usually longer than any opening slide or fade.</summary>
    public double SecondsOfQuiet { get; init; } = 1;

    /// <summary>The layers on which something can be open.</summary>
    public static string[] WindowLayers { get; } =
    [
        "WindowsGUI", "DialogsGUI", "AcceptanceOfConditionsContainer", "ImportantNotifications",
    ];

    public static bool IsLoading => WebRequest.Running > 0 || (AssetsManager.IsThere && AssetsManager.instance.IsLoading);

    /// <summary>The components of a kind on all objects that are shown.</summary>
    public static IEnumerable<T> Shown<T>() => Things().SelectMany(thing => thing.Components).Where(part => part.IsAlive).OfType<T>();

    /// <summary>The screen as it looks now.</summary>
    public static byte[] Picture()
    {
        // People are posed only once a drawing has found them on the screen.
        Snapshot.OfWindow();
        Frame.Step(FrameLength);
        return Snapshot.OfWindow()!.ToPng();
    }

    public static void CloseWindows()
    {
        Input.Feed(new InputFrame { Pointer = -Vector2.One });
        ActionsManager.instance?.Object.Find("menu")?.Destroy();
        NPCDialogManager.instance?.closeDialog();
        World.Find("notificationsCenterArea")?.DestroyChildren();
        foreach (SceneObject layer in WindowLayers.Select(name => World.Find(name)!))
        {
            foreach (Component window in layer.Components.Where(part => part is not (Canvas or Button)).ToArray())
            {
                window.Destroy();
            }

            layer.DestroyChildren();
        }

        Frame.Step(FrameLength);
    }

    /// <summary>Opens a window of the game's table and waits until it stands.</summary>
    public void Open(string window)
    {
        GUIManager.addWindow(window);
        Settle();
    }

    /// <summary>Opens a window, sets its fields as an opener would, and waits until it stands.</summary>
    public void Open<T>(Action<T>? fill = null)
        where T : Component, new()
    {
        T window = GUIManager.addWindow<T>();
        fill?.Invoke(window);
        Settle();
    }

    /// <summary>Clicks on the middle of the front-most element that has this name or shows this text, and waits for what follows.</summary>
    public void Tap(string name)
    {
        // It may still be on its way, or a list may be scrolling. Some things never stand still.
        double latest = Frame.Time + LongestSlide;
        SceneObject? thing = null;
        Vector2 at = default;
        Until(() => IsAtRest() || Frame.Time > latest, "at rest", hurry: true);
        if (thing is null)
        {
            throw new StageException($"nothing is called {name}");
        }

        foreach (bool down in (bool[])[false, true, false])
        {
            Input.Feed(new InputFrame { Pointer = at, Down = down });
            Frame.Step(FrameLength);
        }

        Input.Feed(new InputFrame { Pointer = -Vector2.One });
        Settle();

        bool IsAtRest()
        {
            thing = Things().LastOrDefault(thing =>
                thing is { Canvas: not null, Rect: not null } && (thing.Name == name || thing.Get<Label>()?.Text == name));
            Vector2 before = at;
            at = thing?.OnScreen(new Vector2(0.5f)) ?? default;
            return thing is not null && at == before;
        }
    }

    /// <summary>Lets the game hear a message as if the server had sent it.</summary>
    public void Hear(string message, bool multiplayer = false)
    {
        (multiplayer ? SocketMultiplayer.instance.onMessage : SocketDataCommunication.instance.onMessage).Raise(message);
        Settle();
    }

    /// <summary>Changes the player's account or the world around it. The client isn't told.</summary>
    public void InWorld(Action<Account, LocalWorld.World> change) => world.World.Run(() => change(account, world.World));

    /// <summary>Shows something while the client's state has other values, given as a JSON object.</summary>
    public void With(string values, Action show)
    {
        Json state = GameManager.initializationData;
        Json lent = Json.Parse(values);
        (string Key, Json Value)[] kept = [.. lent.Names.Select(key => (key, state[key]))];
        Array.ForEach(kept, old => state[old.Key] = lent[old.Key]);
        show();
        Settle();
        Array.ForEach(kept, old => state[old.Key] = old.Value);
    }

    /// <summary>Shows a sample on a day of its own, until the next one. The world's clock goes on.</summary>
    public void SetClock(DateTimeOffset moment) => GameManager.instance.m_time = (lentTime = (int)moment.ToUnixTimeSeconds()).Value;

    /// <summary>Goes to a place by the name of its script: by asking the world, where that knows a way there.</summary>
    public void Travel(string place)
    {
        Routine? before = Main.instance.loadSceneRoutine;
        Ways.Ask(place, host: () => Samples.Mira, TakeUp);
        Until(() => Main.instance.loadSceneRoutine != before, $"let into {place}");
        double idle = Until(() => Main.instance.loadSceneRoutine!.IsDone, $"in {place}", hurry: true);
        if (idle > LongestIdle)
        {
            throw new StageException($"{place} opened only after {idle:0} s in which nothing was loading");
        }

        Settle();
    }

    /// <summary>Lets the game's time pass, as fast as the loading allows.</summary>
    public void Pass(double seconds)
    {
        double end = Frame.Time + seconds;
        Until(() => Frame.Time >= end, "through with loading", hurry: true);
    }

    /// <summary>
    /// Plays on until something has happened. In a hurry, the game's own time-outs may run out before the world answers. Tells for how
    /// many seconds of the game nothing was loading.
    /// </summary>
    public double Until(Func<bool> condition, string what, bool hurry = false)
    {
        double idle = 0;
        for (var waited = Stopwatch.StartNew(); !condition();)
        {
            if (waited.Elapsed > timeout)
            {
                throw new StageException("never " + what);
            }

            bool waits = !hurry || IsLoading;
            if (waits)
            {
                Thread.Sleep(3);
            }

            Frame.Step(waits ? 0.002 : FrameLength);
            idle += waits ? 0 : FrameLength;
        }

        return idle;
    }

    /// <summary>Plays on until the world has answered what it was asked and nothing has been loaded for a while.</summary>
    public void Settle()
    {
        for (bool loaded = true; loaded;)
        {
            Frame.StepMany(2);

            // Answers come in the order of the questions.
            int told = timesTold;
            SocketDataCommunication.Send("updateTime");
            Until(() => timesTold > told, "told the time");
            double end = Frame.Time + SecondsOfQuiet;
            Until(() => (loaded = IsLoading) || Frame.Time >= end, "quiet", hurry: true);
            Until(() => !IsLoading, "through with loading");
        }
    }

    public void SignIn()
    {
        InWorld((_, inside) =>
        {
            account = inside.Accounts.Create(LocalWorld.NewPlayers.Ready(0), Network, LocalIdentity.Token(Network));
            Samples.ProvideAll(account, inside);
        });
        GameManager.updShowed = true;
        FirstScene.Build();
        Until(() => World.Find(Network) is not null, "offered to sign in");
        World.Find(Network)!.Get<Button>()!.Click();
        Until(() => Main.instance.loadSceneRoutine is not null || Shown<ErrorNotification>().Any(), "signed in");

        // Home isn't drawn for those who want to see another place.
        (Main.instance.loadSceneRoutine ?? throw new StageException("the player can't sign in")).Stop();

        // Only Settle may ask for the time, or it would take the answer to an earlier question for its own.
        Timers.instance.TimeSync!.Stop();
        Main.instance.OnData("updateClientTime", _ =>
        {
            timesTold++;
            GameManager.instance.m_time = lentTime ?? GameManager.instance.m_time;
        });
        Settle();
    }

    /// <summary>Takes away what the last sample has left, and speaks a language.</summary>
    public void Reset(string language, bool atHome)
    {
        CloseWindows();
        if (lentTime is not null)
        {
            lentTime = null;
            Settle();
        }

        if (GameManager.language != language)
        {
            GameManager.language = language;
            InWorld((player, _) => player.State["language"] = language);
            Routine texts = Main.instance.StartRoutine(LocalizationManager.instance.LoadLocalizedText("localizedText_" + language));
            Until(() => texts.IsDone, "speaking " + language);
        }

        if (atHome && (!home.Exists() || RoomManager.instance is { inEditor: true }))
        {
            Travel("Home");
            home = GameManager.instance.sceneScript;
            CloseWindows();
        }

        if (World.Find("notificationsArea") is { Children.Count: > 0 } notices)
        {
            Pass(seconds: 11);
            notices.DestroyChildren();
        }

        // The chats outlast a new display, with all that is open on them.
        World.Find("Chat")?.Destroy();
        GUIManager.instance?.mobileChat?.Object.Destroy();
        GUIManager.instance?.Init();
        Frame.StepMany(2);
    }

    /// <summary>Hands the game to the mouse until its window is closed or it is told to end.</summary>
    public void Stay()
    {
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        while (loop.IsOpen)
        {
            loop.Turn();
        }

        static void Quit(PosixSignalContext signal)
        {
            signal.Cancel = true;
            Desktop.Quit();
        }
    }

    public void Dispose()
    {
        BuiltInPictures.ReleaseAll();
        loop.Dispose();
        World.Reset();
        Task.Run(async () =>
        {
            await (plain?.DisposeAsync() ?? default);
            await world.DisposeAsync();
        }).GetAwaiter().GetResult();
        web.Dispose();
        AssetsManager.FetchAtOnce = null;
        GameSettings.Current = new GameSettings();
        Directory.Delete(folder, recursive: true);
    }

    private void TakeUp(string profession)
    {
        InWorld((player, _) => player.State["currentProfessionUnity"] = profession);
        GameManager.initializationData["currentProfessionUnity"] = profession;
    }

    private static IEnumerable<SceneObject> Things() =>
        World.Scenes.SelectMany(scene => scene.Roots)
            .SelectMany(root => root.Tree()).Where(thing => thing is { IsAlive: true, IsActive: true });

    private byte[]? Fetch(string address)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, address);
        using HttpResponseMessage answer = web.Send(request);
        return answer.IsSuccessStatusCode ? answer.Content.ReadAsByteArrayAsync().GetAwaiter().GetResult() : null;
    }
}
