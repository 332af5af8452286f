using System.Diagnostics;
using System.Numerics;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;

namespace Pelmora.Bench;

/// <summary>Plays the whole game by script, in a world of its own: signs in, walks about and visits the neighbours.</summary>
internal sealed class Visitor : IDisposable
{
    private const double Patience = 600;

    private readonly Action<string> sink = Log.Sink;
    private readonly Random random = new(1);
    private readonly Worlds world;
    private readonly GameLoop loop;

    /// <summary>Returns once the player is at home.</summary>
    public Visitor(GameLoop loop, string folder)
    {
        this.loop = loop;
        Log.Sink = line =>
        {
            if (line.StartsWith("error", StringComparison.Ordinal))
            {
                sink(line);
            }
        };

        // After the first start the world draws only what is asked for: anything else would count as the cost of a frame.
        string home = Path.Combine(folder, "world");
        var settings = new LocalWorldSettings { DataFolder = home, CharacterCreation = false, DrawAhead = !Directory.Exists(home), Log = static _ => { } };
        world = Worlds.Open(settings.OnFreePorts(), new GameSettings { DataFolder = Path.Combine(folder, "client") });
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

    /// <summary>The owners of all homes that can be visited, the player last.</summary>
    public static string[] Hosts => [.. GameManager.socialFriends.Select(static friend => friend.TextOf("id")), GameManager.user_id];

    private static bool HasArrived => GameManager.IsThere && GameManager.instance.sceneScript is { IsAlive: true, isDone: true } && !GameManager.sceneIsLoading;

    public void Visit(string host)
    {
        SceneScript? left = GameManager.instance.sceneScript;
        SocketMultiplayer.SendJson(host == "Lumko"
            ? new Json { { "command", "connectToLumkoHome" } }
            : new Json { { "command", "connectToRoom" }, { "room", host } });
        Until(() => !left.Exists() && HasArrived);
        NPCDialogManager.instance!.closeDialog();
    }

    /// <summary>Travels to a public place, and tells how long that took and how long its longest frame was, in seconds.</summary>
    public (double Whole, double LongestFrame) GoOut(string place)
    {
        SceneScript? left = GameManager.instance.sceneScript;
        SocketMultiplayer.Send("connectToFreeLocation", ("location", place), ("type", "normal"));
        var clock = Stopwatch.StartNew();
        (double last, double longest) = (0, 0);
        Until(() =>
        {
            double now = clock.Elapsed.TotalSeconds;
            (last, longest) = (now, Math.Max(longest, now - last));
            return !left.Exists() && HasArrived;
        });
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
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < seconds; loop.Turn())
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
        SceneObject button = World.Find(name)!;
        Vector2 middle = button.ToWorld(button.Rect!.LowerLeft + (button.Rect.Size / 2)) * button.Canvas!.ScaleFactor;
        Input.Feed(new InputFrame { Pointer = middle, Clicked = true });
        Frame.Step(0, byHand: false);
    }

    private void Until(Func<bool> condition)
    {
        for (var clock = Stopwatch.StartNew(); !condition(); loop.Turn())
        {
            if (clock.Elapsed.TotalSeconds > Patience)
            {
                throw new TimeoutException("the game doesn't go on");
            }
        }
    }
}
