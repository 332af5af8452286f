using System.Diagnostics;
using System.Numerics;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;
using Pelmora.Stage;
using Xunit;

// There is one window, one mouse and one state of the game.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Pelmora.Play.Tests;

/// <summary>
/// The whole game as a player starts it, in a real window with a real mouse, in a world of its own. Of each station a picture is kept
/// in artifacts/play. An error in the log of the game or of its world fails the test.
/// </summary>
internal sealed class Game : IDisposable
{
    private const double LongestHurry = 30;
    private const int MostPages = 20;
    private const int MostRuns = 16;

    private static FileStream? claim;

    private readonly CheckedLog log = new();
    private readonly Action<string> sink = Log.Sink;
    private readonly WorldHost world;
    private readonly PlainServer? plain;
    private readonly GameLoop loop;
    private readonly Hand hand;
    private readonly string accounts;
    private bool isGivenUp;

    /// <param name="cold">The world draws everything itself, as on a first start, instead of sharing what other tests had drawn.</param>
    /// <param name="plain">The game plays at a server that has only what every server has.</param>
    /// <param name="date">Without one it is a day that has no season, whatever the machine's calendar says.</param>
    public Game(string folder, bool newcomer = false, bool cold = false, bool neighbours = false, bool plain = false,
        DateTimeOffset? date = null)
    {
        Engine.World.Reset();
        GameManager.initializationData = new Json();
        DoOnMainThread.ExecuteOnMainThread.Clear();
        Log.Sink = log.Write;
        var settings = new LocalWorldSettings
        {
            DataFolder = Path.Combine(folder, "world"),
            ContentFolder = cold ? null : Drawn,
            DrawAhead = cold,
            Neighbours = neighbours,
            Date = date ?? PlainDay,
            CharacterCreation = newcomer,
            Log = log.Write,
        };
        world = WorldHost.Open(settings.OnFreePorts(), new GameSettings { DataFolder = Path.Combine(folder, "client") });
        this.plain = plain ? new PlainServer(world.Game) : null;
        GameSettings.Current = this.plain?.Game ?? world.Game;
        loop = new GameLoop("Pelmora");
        hand = new Hand();
        accounts = Path.Combine(settings.DataFolder, "accounts");
        GameManager.updShowed = false;
        FirstScene.Build();
    }

    /// <summary>How long anything may take. Only a test that fails waits so long, so it is ample for the slowest machine.</summary>
    public static TimeSpan Timeout { get; } = TimeSpan.FromMinutes(5);

    /// <summary>A day without any season.</summary>
    public static DateTimeOffset PlainDay { get; } = new(2024, 9, 10, 9, 0, 0, TimeSpan.Zero);

    public static bool IsSpokenTo => GameManager.instance.dialogsGUI.Children.Count > 0;

    /// <summary>The mouse is moved by a tool that only Linux has.</summary>
    public static bool HasScreen => OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };

    /// <summary>Where the pictures of the stations are kept.</summary>
    public static string Pictures { get; } = Path.Combine(ProjectFolder.Root, "artifacts", "play");

    /// <summary>
    /// The content that the tests share. The world throws it away when its artwork has changed. Tests that run beside these have another.
    /// </summary>
    public static string Drawn { get; } = FreeFolder(Path.Combine(ProjectFolder.Root, "artifacts", "drawn"));

    public IReadOnlyCollection<string> Lines => log.Lines;

    /// <summary>The lines that tell of an error, or of a picture, word, window or command that is missing.</summary>
    public IEnumerable<string> Faults => Lines.Where(Inspector.IsFault);

    /// <summary>How the tests set the stage: with the shared content, on a day without a season.</summary>
    public static ShowOptions OnStage(string folder, string what) =>
        ShowOptions.Read([Path.Combine(Pictures, folder), what]) with { Drawn = Drawn, Date = PlainDay };

    /// <summary>Plays on until something has happened.</summary>
    public void Until(Func<bool> condition, string what) => Until(condition, () => what);

    public void Until(Func<bool> condition, Func<string> what)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); loop.Turn())
        {
            if (waited.Elapsed > Timeout)
            {
                Keep("stuck");
                Assert.Fail($"still not {what()}; the last lines:\n{string.Join('\n', Lines.TakeLast(10).Select(Shorten))}");
            }
        }
    }

    public void Until(string thing) => Until(() => Sight.Shown(thing).Any(), $"seen: {thing}");

    /// <summary>
    /// Skips ahead to something that takes only the game's own time, such as a walk. While files load, and after half a minute, the
    /// game goes at its usual pace, or its time-outs would run out before the world could answer.
    /// </summary>
    public void Hurry(Func<bool> condition, string what)
    {
        double end = Frame.Time + LongestHurry;
        Until(Skip, what);

        bool Skip()
        {
            while (!condition())
            {
                if (StagedGame.IsLoading || Frame.Time > end)
                {
                    return false;
                }

                Frame.StepMany(1);
            }

            return true;
        }
    }

    /// <summary>Lets the game's time pass, and whatever loads meanwhile arrive.</summary>
    public void Pass(double seconds)
    {
        double end = Frame.Time + seconds;
        Hurry(() => Frame.Time >= end && !StagedGame.IsLoading, "through with loading");
    }

    /// <summary>Clicks on the element of the interface that has this name or text, as soon as the mouse can reach it.</summary>
    /// <param name="on">The name of something that it lies on.</param>
    public void Tap(string name, string? on = null) => Tap(() => Sight.Shown(name, on), name);

    /// <summary>
    /// Clicks on the first of some elements that the mouse can reach, and tells which. A notice in the way is clicked away.
    /// </summary>
    public SceneObject Tap(Func<IEnumerable<SceneObject>> elements, string what)
    {
        SceneObject? tapped = null;
        Until(Try, $"able to click on {what}");
        return tapped!;

        bool Try()
        {
            SceneObject[] there = [.. elements()];
            tapped = there.FirstOrDefault(Click);
            if (tapped is null && there.Length > 0)
            {
                ClearNotices();
            }

            return tapped is not null;
        }
    }

    /// <summary>Clicks on somebody or something in the place. What lies out of sight is dragged into view first.</summary>
    public void TapWorld(Func<SceneObject?> find, string what) => Until(
        () =>
        {
            if (find() is not { } thing)
            {
                return false;
            }

            if (Sight.PlaceInWorld(thing) is { } place)
            {
                return hand.Click(place, () => Sight.Hits(place, thing));
            }

            ClearNotices();
            if (Sight.WayIntoView(thing) is var (from, to))
            {
                hand.Drag(from, to);
            }

            return false;
        },
        $"able to click on {what}");

    /// <summary>Clicks on a place of the world, whatever is there.</summary>
    public void TapWorld(Vector2 place) => Until(
        () => GameManager.instance.mainCamera.ToScreen(place) is var at && hand.Click(at, () => Sight.IsOpen(at)),
        $"able to click at {place}");

    /// <summary>Moves the mouse over the place until it is somewhere that suits, and clicks there.</summary>
    public void TapWhere(Func<bool> suits, string what) =>
        Until(() => Sight.OpenPlaces().Any(place => hand.Click(place, () => Sight.IsOpen(place) && suits())), what);

    /// <summary>Types into the field that has the caret.</summary>
    public void Type(string text)
    {
        Until(() => Interface.Selected?.Get<InputField>() is not null, "able to type");
        hand.Type(text);
    }

    public void PressReturn() => hand.PressReturn();

    /// <summary>Signs in, accepts the terms when they are asked for, and goes home, where the first greeting is cut short.</summary>
    public void SignIn(string network)
    {
        Tap(network);
        Until(() => AcceptanceOfConditions.IsOpen || IsAt<Home>(), "signed in");
        if (AcceptanceOfConditions.IsOpen)
        {
            AcceptTerms();
        }

        Arrive<Home>();
        NPCDialogManager.instance!.closeDialog();
    }

    public void AcceptTerms()
    {
        Tap("Accept");
        Until(() => !AcceptanceOfConditions.IsOpen, "past the terms");
    }

    /// <summary>Waits until a place stands and the player's avatar is in it.</summary>
    public void Arrive<T>()
        where T : SceneScript =>
        Until(() => IsAt<T>() && GameManager.instance.isoEngine?.getIsoObject(GameManager.user_id) is not null, $"in {typeof(T).Name}");

    /// <summary>Waits for somebody to speak, and turns the pages to the end.</summary>
    public void HearOut()
    {
        Until(() => IsSpokenTo, "spoken to");
        for (int page = 0; page < MostPages && IsSpokenTo; page++)
        {
            Tap(() => Sight.Shown("next", on: "BkgDialogs").Concat(Sight.Shown("close", on: "BkgDialogs")), "the talk's button");
        }

        Assert.False(IsSpokenTo, "the talk has no end");
    }

    /// <summary>An account as the world has it on the disk.</summary>
    public Json Account(string id) => Json.Parse(File.ReadAllText(Path.Combine(accounts, id + ".json")));

    /// <summary>The player's state as the world has it on the disk.</summary>
    public Json Saved() => Account(GameManager.user_id)["state"];

    public static bool IsAt<T>()
        where T : SceneScript =>
        GameManager.IsThere && GameManager.instance.sceneScript is T { isDone: true } && !GameManager.sceneIsLoading;

    public void Keep(string station)
    {
        string file = Path.Combine(Pictures, station + ".png");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, StagedGame.Picture());
    }

    /// <summary>The test has failed and tells why by itself, with what the log holds against the game.</summary>
    public void GiveUp(string picture)
    {
        isGivenUp = true;
        Keep(picture);
    }

    public void Dispose()
    {
        BuiltInPictures.ReleaseAll();
        loop.Dispose();
        Engine.World.Reset();
        Task.Run(async () => await (plain?.DisposeAsync() ?? default)).GetAwaiter().GetResult();
        world.Dispose();
        GameSettings.Current = new GameSettings();
        Log.Sink = sink;
        if (!isGivenUp)
        {
            log.Check();
        }
    }

    private bool Click(SceneObject element) =>
        Sight.PlaceOn(element) is { } place && hand.Click(place, () => Sight.Reaches(place, element));

    private void ClearNotices() => Array.ForEach([.. Sight.Notices()], notice => Click(notice));

    private static string Shorten(string line) =>
        line.StartsWith("msg ", StringComparison.Ordinal) ? line[..Math.Min(line.Length, 160)] : line;

    /// <summary>The first of several folders that no other run of the tests uses. It stays taken as long as this one runs.</summary>
    private static string FreeFolder(string name)
    {
        for (int number = 1; ; number++)
        {
            string folder = Path.Combine(name, $"{number}");
            Directory.CreateDirectory(folder);
            try
            {
                claim = new FileStream(folder + ".taken", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
                return folder;
            }
            catch (IOException) when (number < MostRuns)
            {
                // Somebody else has it.
            }
        }
    }
}
