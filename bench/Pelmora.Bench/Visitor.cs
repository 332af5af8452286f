using System.Diagnostics;
using System.Numerics;
using System.Text.Json.Nodes;
using Pelmora.Client;
using Pelmora.Engine;
using LocalWorldSettings = Pelmora.LocalWorld.LocalWorldSettings;

namespace Pelmora.Bench;

/// <summary>Plays the whole game by script, in a world of its own: signs in, walks about and travels.</summary>
internal sealed class Visitor : IDisposable
{
    private const double TimeoutSeconds = 600;

    private readonly Action<string> sink = Log.Sink;
    private readonly Random random = new(1);
    private readonly WorldHost world;
    private int visits;

    /// <summary>Starts as the program does, and returns once the player is at home. The window outlasts the visitor.</summary>
    public Visitor(string folder)
    {
        Log.Sink = line =>
        {
            if (line.StartsWith("error", StringComparison.Ordinal))
            {
                sink(line);
            }
        };

        // After the first start the world draws only what is asked for: anything else would count as the cost of a frame.
        string home = Path.Combine(folder, "world");
        var settings = new LocalWorldSettings
        {
            DataFolder = home, CharacterCreation = false, DrawAhead = !Directory.Exists(home), Log = static _ => { },
        };
        var game = new GameSettings { DataFolder = Directory.CreateDirectory(Path.Combine(folder, "client")).FullName };
        HeadStart.Begin(game);
        Task<WorldHost> opening = Task.Run(() => WorldHost.Open(settings.OnFreePorts(), game));
        Loop = new GameLoop("Pelmora bench");
        world = opening.Result;
        GameSettings.Current = world.Game;
        FirstScene.Build();
        Until(static () => World.Find("vk") is not null);
        Press("vk");
        Until(static () => World.Find("Accept") is not null || HasArrived);
        if (World.Find("Accept") is not null)
        {
            Press("Accept");
            Until(static () => HasArrived && World.Find("Accept") is null);
        }

        NPCDialogManager.instance!.closeDialog();
    }

    public GameLoop Loop { get; }

    /// <summary>Every place that one can be in: homes, public places, those of the seasons, workplaces.</summary>
    public static string[] Places => [.. GameTables.SceneScripts.Names.Except(["LanguageSelection", "CharacterCreation"])];

    private static bool HasArrived =>
        GameManager.IsThere && GameManager.instance.sceneScript is { IsAlive: true, isDone: true } && !GameManager.sceneIsLoading;

    /// <summary>Travels to a place, and tells how long that took and how long its longest frame was, in seconds.</summary>
    public (double Whole, double LongestFrame) Travel(string place, Action? whenLeft = null)
    {
        bool hasLeft = false;
        Stage.Ways.Ask(place, NextHost, TakeUp);
        var clock = Stopwatch.StartNew();
        (double last, double longest) = (0, 0);
        Until(() =>
        {
            double now = clock.Elapsed.TotalSeconds;
            (last, longest) = (now, Math.Max(longest, now - last));
            if (GameManager.sceneIsLoading && !hasLeft)
            {
                whenLeft?.Invoke();
                hasLeft = true;
            }

            return hasLeft && HasArrived;
        });
        NPCDialogManager.instance!.closeDialog();
        return (last, longest);
    }

    /// <summary>Sends the player to some free cell of the room, unless they are on their way.</summary>
    public void KeepWalking()
    {
        if (!Tweens.IsRunning(GameManager.user_id))
        {
            Moving.instance?.moveToPoint(GameManager.user_id, random.Next(10, 66), random.Next(10, 66));
        }
    }

    public void Play(double seconds, Action? eachFrame = null)
    {
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < seconds; Loop.Turn())
        {
            eachFrame?.Invoke();
        }
    }

    public void Dispose()
    {
        World.Reset();
        world.Dispose();
        Log.Sink = sink;
    }

    private static void Press(string name)
    {
        Input.Feed(new InputFrame { Pointer = World.Find(name)!.OnScreen(new Vector2(0.5f)), Clicked = true });
        Frame.Step(0, byHand: false);
    }

    /// <summary>Of the other people's homes, each visit leads to the next one.</summary>
    private string NextHost()
    {
        string[] hosts = [.. GameManager.socialFriends.Select(static friend => friend.TextOf("id")).Except(["Lumko"])];
        return hosts[visits++ % hosts.Length];
    }

    /// <summary>Puts the player at the top of a profession, where the workplace is fullest, and rested.</summary>
    private void TakeUp(string profession)
    {
        const int TopStep = 8;
        LocalWorld.World inside = world.Own!.World;
        inside.Run(() =>
        {
            JsonObject state = inside.Accounts.Find(GameManager.user_id)!.State;
            (state["currentProfessionUnity"], state["atWorkUnity"]) = (profession, 0);
            state["professionsUnity"] = new JsonObject { [profession] = TopStep };
        });
        GameManager.initializationData["currentProfessionUnity"] = profession;
        GameManager.initializationData["professionsUnity"] = new Json { { profession, TopStep } };
    }

    private void Until(Func<bool> condition)
    {
        for (var clock = Stopwatch.StartNew(); !condition(); Loop.Turn())
        {
            if (clock.Elapsed.TotalSeconds > TimeoutSeconds)
            {
                throw new TimeoutException("the game doesn't go on");
            }
        }
    }
}
