using System.Diagnostics;
using System.Globalization;
using System.Reflection;
using System.Runtime.Loader;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Pelmora.LocalWorld;
using Pelmora.LocalWorld.Tests;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>
/// Whole games in one world and one process, without a window. Their frames go in step by hand, faster than real ones.
/// </summary>
internal abstract class Seats : IDisposable
{
    /// <summary>So long anything may take, in seconds of the games. Only a test that fails waits so long.</summary>
    private const double LongestWait = 300;

    /// <summary>For so long nothing may go on anywhere before the screens are compared.</summary>
    private const double QuietSeconds = 1.3;

    private readonly string folder = TestFolder.Create("pelmora-seats");
    private readonly FrameClock clock = new();
    private readonly Dictionary<string, Func<string, string>> seats = new(StringComparer.Ordinal);
    private readonly List<Action<WorldServer>> joins = [];
    private readonly Dictionary<string, string> ids = new(StringComparer.Ordinal);
    private readonly double frameLength;
    private bool isWaiting;

    /// <param name="players">A letter for each.</param>
    /// <param name="frameLength">In seconds.</param>
    protected Seats(string players, double frameLength)
    {
        this.frameLength = frameLength;
        string tests = typeof(Seat).Assembly.Location;
        foreach (char player in players)
        {
            Assembly game = new Client(Path.GetDirectoryName(tests)!).LoadFromAssemblyPath(tests);
            seats[$"{player}"] = Method<Func<string, string>>(game, nameof(Seat.Do));
            joins.Add(Method<Action<WorldServer>>(game, nameof(Seat.Join)));
        }
    }

    protected TestWorld World { get; private set; } = null!;

    protected IReadOnlyDictionary<string, string> IDs => ids;

    /// <summary>The games' time, in seconds.</summary>
    protected double Now => clock.Passed;

    /// <summary>
    /// Plays acts such as "A use Sofa; rest; B with A hug &amp; A emote cry": what "&amp;" joins happens before either has heard of the
    /// other.
    /// </summary>
    public void Play(string acts) => Array.ForEach(acts.Split("; "), Do);

    /// <summary>Sends somebody to a player's home or to a public place, and waits until they stand there.</summary>
    public void Visit(string name, string place)
    {
        if (name != place && ids.TryGetValue(place, out string? host))
        {
            // Visitors are turned away from a room that is being furnished, and the world may not have heard yet that this is over.
            Until(() => World.World.Run(() => World.World.Find(host)?.Place is not { IsEdited: true }), $"open to visitors: {place}");
        }

        Tell(name, $"go {(name == place ? "Home" : ids.GetValueOrDefault(place, place))}");
        Pass(0.2);
        Until(() => IsAt(name, place), $"at {place}");
    }

    /// <summary>What the screens of some show or say differently when all has come to rest. What passes in a few seconds is none.</summary>
    public string[] Differences(params string[] viewers)
    {
        Rest();
        string[] first = Compare(viewers);
        if (first.Length == 0)
        {
            return first;
        }

        Pass(10);
        Rest();
        return [.. first.Intersect(Compare(viewers))];
    }

    public void Dispose()
    {
        End();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Begins in a new world, where all are the best of friends and at home.</summary>
    /// <param name="provide">Gives an account what its player needs.</param>
    protected void Begin(Action<Account> provide)
    {
        World = TestWorld.Start(Set).GetAwaiter().GetResult();
        var accounts = new List<Account>();
        foreach (string name in seats.Keys)
        {
            JsonObject settings = new()
            {
                ["contentScheme"] = "http", ["contentHost"] = $"127.0.0.1:{World.Server.ContentPort}",
                ["serverScheme"] = "ws", ["serverHost"] = "127.0.0.1", ["salt"] = World.Server.Salt,
                ["ports"] = new JsonObject { ["vk"] = new JsonObject { ["data"] = 1, ["multiplayer"] = 2 } },
                ["dataFolder"] = Path.Combine(folder, name),
            };
            string token = Tell(name, $"settings {settings.ToJsonString()}");
            accounts.Add(World.World.Run(() => World.World.Accounts.Create(NewPlayers.Ready(accounts.Count), "vk", token)));
            ids[name] = accounts[^1].Id;
        }

        World.World.Run(() =>
        {
            accounts.ForEach(provide);
            foreach ((Account one, Account other) in accounts.SelectMany(one => accounts.Where(other => other != one), ValueTuple.Create))
            {
                FriendCommands.Befriend(one, other);
                one.State.Section("relationships")[other.Id] = 5;
            }
        });
        joins.ForEach(join => join(World.Server));
        Array.ForEach([.. seats.Keys], SignIn);
    }

    /// <summary>Ends the world, which fails the test for whatever it has noticed.</summary>
    protected void End()
    {
        TestWorld? world = World;
        World = null!;
        world?.DisposeAsync().AsTask().GetAwaiter().GetResult();
    }

    /// <summary>Another world goes on with what is on the disk. The lines to the old one are broken by then.</summary>
    protected void PassOn()
    {
        World.PassOn(Set).GetAwaiter().GetResult();
        joins.ForEach(join => join(World.Server));
    }

    /// <summary>Opens somebody's game.</summary>
    protected void SignIn(string name)
    {
        Tell(name, "start");
        Until(() => Tell(name, "sign-in").Length > 0, "offered to sign in");
        Until(() => IsAt(name, name), "at home");
    }

    protected virtual void Do(string act)
    {
        switch (act.Split(' '))
        {
            case ["rest"]:
                Rest();
                break;
            case ["wait", var seconds]:
                Pass(double.Parse(seconds, CultureInfo.InvariantCulture));
                break;
            case [var name, "visit", var place]:
                Visit(name, place);
                break;
            default:
                foreach (string order in act.Split(" & "))
                {
                    Tell(order[..1], Regex.Replace(order[2..], @"\b[A-C]\b", name => ids[name.Value]));
                }

                Pass(0.1);
                break;
        }
    }

    /// <summary>Gives an order to somebody's <see cref="Seat"/>.</summary>
    protected string Tell(string name, string order) => seats[name](order);

    protected bool IsAt(string name, string place) => Tell(name, "where") == (ids.TryGetValue(place, out string? host)
        ? $"{(name == place ? "Home" : "AnotherPlayerHome")} {host}"
        : $"{place} {place}{(place.EndsWith("Job", StringComparison.Ordinal) ? ids[name] : "1")}");

    protected void Rest()
    {
        double quietSince = Now;
        Until(
            () =>
            {
                quietSince = seats.Values.Any(static seat => seat("busy").Length > 0) ? Now : quietSince;
                return Now > quietSince + QuietSeconds;
            },
            "at rest");
    }

    protected void Until(Func<bool> condition, string what)
    {
        double latest = Now + LongestWait;
        for (var waited = Stopwatch.StartNew(); !condition(); Turn())
        {
            Assert.True(waited.Elapsed < Game.Timeout && Now < latest, $"never {what}");
        }
    }

    protected void Pass(double seconds)
    {
        for (double end = Now + seconds; Now < end;)
        {
            Turn();
        }
    }

    /// <summary>A class of a game's own is only known by its name.</summary>
    private static T Method<T>(Assembly game, string name)
        where T : Delegate =>
        game.GetType(typeof(Seat).FullName!)!.GetMethod(name)!.CreateDelegate<T>();

    /// <summary>The world's clock goes with the frames of the games, which ask for its time.</summary>
    protected virtual LocalWorldSettings Set(LocalWorldSettings settings) => settings with { ContentFolder = Game.Drawn, Time = clock };

    /// <summary>A frame of every game. While any of them loads, or may be about to hear something, the clocks of all wait for it.</summary>
    private void Turn()
    {
        double length = isWaiting ? 0.002 : frameLength;
        string order = $"frame {length.ToString(CultureInfo.InvariantCulture)}";
        clock.Pass(length);
        isWaiting = seats.Values.Count(seat => seat(order).Length > 0) > 0;
        if (isWaiting)
        {
            Thread.Sleep(1);
        }
    }

    private string[] Compare(string[] viewers)
    {
        // From each side of everything to what each player sees.
        var views = new SortedDictionary<string, Dictionary<string, string>>(StringComparer.Ordinal);
        foreach (string name in viewers)
        {
            foreach (string[] sight in Tell(name, "look").Split('\n').Select(static line => line.Split('|', 3)))
            {
                string key = string.Join(' ', sight[..^1]);
                views.TryAdd(key, []);
                views[key][name] = sight[^1];
            }
        }

        return [.. views.Where(view => view.Value.Values.Distinct().Count() > 1 || view.Value.Count < Viewers(view.Key))
            .Select(view => Named($"{view.Key}: {string.Join(", ", view.Value.Select(static one => $"{one.Key} sees \"{one.Value}\""))}"))];

        // Bodies are seen in their room alone, and the own badges aren't told to their owner in the same way as to others.
        int Viewers(string key) => key switch
        {
            [_, ':', ..] => viewers.Count(name => views[$"{ids[name]} room"][name] == key[..1]),
            _ when key.EndsWith(" friends", StringComparison.Ordinal) || key.EndsWith(" subscriptions", StringComparison.Ordinal) => 1,
            _ => viewers.Length,
        };
    }

    /// <summary>With the players' letters instead of their numbers.</summary>
    protected string Named(string text) =>
        ids.Aggregate(text, static (text, id) => text.Replace(id.Value, id.Key, StringComparison.Ordinal));

    private sealed class FrameClock : TimeProvider
    {
        private readonly DateTimeOffset start = DateTimeOffset.UtcNow;
        private double passed;

        public double Passed => Volatile.Read(ref passed);

        public void Pass(double seconds) => Volatile.Write(ref passed, passed + seconds);

        public override DateTimeOffset GetUtcNow() => start.AddSeconds(Passed);
    }

    /// <summary>Loads the client anew and shares all else.</summary>
    private sealed class Client(string folder) : AssemblyLoadContext("seat")
    {
        protected override Assembly? Load(AssemblyName name) =>
            name.Name is "Pelmora.Client" or "Pelmora.Engine" or "Pelmora.Stage" or "Pelmora"
                ? LoadFromAssemblyPath(Path.Combine(folder, name.Name + ".dll"))
                : null;
    }
}
