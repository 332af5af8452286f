using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;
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
    private readonly CheckedLog log = new();
    private readonly Action<string> sink = Log.Sink;
    private readonly Worlds world;
    private readonly GameLoop loop;
    private readonly string window;

    /// <param name="cold">The world draws everything itself, as on a first start, instead of sharing what other tests had drawn.</param>
    public Game(string folder, bool newcomer = false, bool cold = false)
    {
        Engine.World.Reset();
        GameManager.initializationData = new Json();
        Log.Sink = log.Write;
        var settings = new LocalWorldSettings
        {
            DataFolder = Path.Combine(folder, "world"),
            ContentFolder = cold ? null : Drawn,
            DrawAhead = cold,
            Neighbours = false,
            CharacterCreation = newcomer,
            Log = log.Write,
        };
        world = Worlds.Open(settings.OnFreePorts(), new GameSettings { DataFolder = Path.Combine(folder, "client") });
        GameSettings.Current = world.Game;
        loop = new GameLoop("Pelmora");
        window = Tool($"search --all --pid {Environment.ProcessId} --name Pelmora").Trim();
        FirstScene.Build();
    }

    /// <summary>The mouse is moved by a tool that only Linux has.</summary>
    public static bool HasScreen => OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };

    /// <summary>Where the pictures of the stations are kept.</summary>
    public static string Pictures { get; } = Path.Combine(Root(), "artifacts", "play");

    /// <summary>The content that the tests share. The world throws it away when its artwork has changed.</summary>
    public static string Drawn { get; } = Path.Combine(Root(), "artifacts", "drawn");

    public IReadOnlyCollection<string> Lines => log.Lines;

    /// <summary>Plays on until something has happened.</summary>
    public void Until(Func<bool> condition, double seconds, string what)
    {
        for (var clock = Stopwatch.StartNew(); !condition(); loop.Turn())
        {
            if (clock.Elapsed.TotalSeconds > seconds)
            {
                Keep("stuck");
                Assert.Fail($"after {seconds} seconds still not {what}; the last lines:\n{string.Join('\n', Lines.TakeLast(15))}");
            }
        }
    }

    public void Until(string thing, double seconds) => Until(() => Engine.World.Find(thing) is not null, seconds, $"seen: {thing}");

    public void Play(double seconds)
    {
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < seconds;)
        {
            loop.Turn();
        }
    }

    /// <summary>Clicks on an element of the interface with the mouse.</summary>
    public void Tap(string name)
    {
        SceneObject thing = Engine.World.Find(name) ?? throw new InvalidOperationException($"nothing is called {name}");
        RectTransform rect = thing.Rect!;
        Vector2 at = thing.ToWorld(rect.LowerLeft + (rect.Size / 2)) * thing.Canvas!.ScaleFactor;
        Tool($"mousemove --window {window} {Whole(at.X)} {Whole(Screen.Height - at.Y)}");
        Play(0.1);
        Tool("click 1");
        Play(0.2);
    }

    public void Type(string text)
    {
        Tool($"type {text}");
        Play(0.2);
    }

    /// <summary>Clicks on a place of the world.</summary>
    public void TapWorld(Vector2 place)
    {
        Vector2 at = GameManager.instance.mainCamera.ToScreen(place);
        Tool($"mousemove --window {window} {Whole(at.X)} {Whole(Screen.Height - at.Y)}");
        Play(0.15);
        Tool("click 1");
        Play(0.2);
    }

    /// <summary>Signs in, accepts the terms when they are asked for, and goes home, where the first greeting is cut short.</summary>
    public void SignIn(string network, double seconds = 180)
    {
        Until("SocialLogin", 20);
        Tap(network);
        Until(() => Engine.World.Find("Accept") is not null || IsAt<Home>(), seconds, "signed in");
        if (Engine.World.Find("Accept") is not null)
        {
            Tap("Accept");
        }

        Until(IsAt<Home>, seconds, "at home");
        NPCDialogManager.instance!.closeDialog();
    }

    public static bool IsAt<T>()
        where T : SceneScript => GameManager.IsThere && GameManager.instance.sceneScript is T { isDone: true } && !GameManager.sceneIsLoading;

    public void Keep(string station)
    {
        Directory.CreateDirectory(Pictures);
        File.WriteAllBytes(Path.Combine(Pictures, station + ".png"), Snapshot.OfWindow()!.ToPng());
    }

    public void Dispose()
    {
        // Their pixels go with the window, and the next game must read them anew.
        foreach (string sheet in (string[])["Start", "Panels", "Travel"])
        {
            BuiltInPictures.Release(sheet);
        }

        loop.Dispose();
        Engine.World.Reset();
        world.Dispose();
        GameSettings.Current = new GameSettings();
        Log.Sink = sink;
        log.Check();
    }

    private static string Whole(float value) => ((int)value).ToString(CultureInfo.InvariantCulture);

    private static string Tool(string words)
    {
        using Process tool = Process.Start(new ProcessStartInfo("xdotool", words) { RedirectStandardOutput = true })!;
        string answer = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        return answer;
    }

    private static string Root()
    {
        string at = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(at, "Pelmora.slnx")))
        {
            at = Path.GetDirectoryName(at) ?? throw new InvalidOperationException("the project's folder isn't above the tests");
        }

        return at;
    }
}
