using System.Numerics;

namespace Pelmora.Stage;

/// <summary>
/// Plays the real game at random. A fault is an error or a lack in the log, a screen that can't be left, a way home that doesn't lead
/// there, or a player's state that isn't the one on the disk. Monkeys of one folder share a world, and meet in the first one's home every
/// few minutes.
/// </summary>
internal sealed class Monkey
{
    private const int MinutesBetweenMeetings = 5;
    private const double SecondsToAgree = 8;
    private const int SecondsOfStillness = 16;

    private static readonly string[] words =
    [
        "hello", "Привет, мир", "ёЁъ №", "7", "0", "-1", "99999999999999999999", " ", "<b>bold", "<color=red>x</color>",
        "</size><size=900>", "{0} %s \\n \"'", "../../x", "😀𝒳", "你好 مرحبا", "e\u0301\u200b\u202e", "https://example.org", new('Ш', 300),
    ];

    private static readonly Key[] keys =
        [Key.Return, Key.Return, Key.Return, Key.Escape, Key.Tab, Key.Backspace, Key.Delete, Key.Left, Key.Up, Key.Home, Key.End];
    private static readonly Key[] shortcuts = [Key.A, Key.C, Key.V, Key.X, Key.Z, Key.Left, Key.Backspace];

    private readonly MonkeyOptions options;
    private readonly TextWriter output;
    private readonly Random dice;
    private readonly Hands hands;
    private readonly Curiosity curiosity;
    private readonly WayHome wayHome;
    private readonly Ledger ledger;
    private readonly Inspector inspector;
    private readonly Diary diary = new();
    private readonly List<string> faults = [];

    private Monkey(MonkeyOptions options, TextWriter output, GameLoop loop, Inspector inspector)
    {
        (this.options, this.output, this.inspector) = (options, output, inspector);
        dice = new Random(options.Seed);
        hands = new Hands(loop, diary.Look);
        curiosity = new Curiosity(dice);
        wayHome = new WayHome(hands, dice);
        ledger = new Ledger(Path.Combine(options.Folder, "world", "accounts"));
    }

    private static long Meeting => DateTimeOffset.UtcNow.ToUnixTimeSeconds() / (60 * MinutesBetweenMeetings);

    /// <summary>The faults. They also go to the output as they are found, and in the end so does the diary.</summary>
    public static IReadOnlyList<string> Run(MonkeyOptions options, TextWriter output)
    {
        output.WriteLine($"Monkey {options.Player}, seed {options.Seed}; its log and pictures are in {options.Folder}");
        using var log = new LogFile(options.Folder, options.Player);
        using var inspector = new Inspector(TextWriter.Null);
        using var loop = new GameLoop("Pelmora monkey", 960, 640);
        var monkey = new Monkey(options, output, loop, inspector);
        Log.Sink += log.Write;
        Log.Sink += monkey.diary.Read;
        Desktop.OpenLink = static _ => Task.FromResult(true);
        Desktop.Quit = static () => { };
        string clipboard = "pasted\nin two lines";
        (Desktop.ReadClipboard, Desktop.WriteClipboard) = (() => clipboard, text => clipboard = text);

        // The world's web server would take Ctrl+C for itself, and the monkey play on.
        using var interrupted = new EndSignals(static () => Environment.Exit(1));
        using var troop = new Troop(options);
        monkey.Play(troop);
        monkey.diary.Tell(output);
        output.WriteLine($"{monkey.faults.Count} faults");
        troop.WaitForOthers(monkey.hands);
        return monkey.faults;
    }

    private void Play(Troop troop)
    {
        try
        {
            SignIn();
            long met = Meeting;
            for (double end = Frame.RealTime + (60 * options.Minutes); Frame.RealTime < end;)
            {
                Round(Any(options.Whims));
                if (GameManager.instance.sceneScript is JobScene)
                {
                    Round(Whim.Work);
                    wayHome.Go();
                }

                if (met != Meeting)
                {
                    met = Meeting;
                    wayHome.Go();
                    troop.Meet();
                    if (hands.Rest(45, () => !WayHome.IsTravelling && troop.HasCompany))
                    {
                        LookAtEachOther();
                    }

                    Round(Whim.Trade);
                }
            }

            wayHome.Go();
            output.WriteLine($"Home again after {Frame.RealTime / 60:0.0} minutes");
        }
        catch (StageException stuck)
        {
            Report(stuck.Message);
        }

        TakeFaults();
    }

    private void SignIn()
    {
        FirstScene.Build();
        if (!hands.Rest(60, () => World.Find(options.Player) is not null))
        {
            throw new StageException("nobody offers to sign in");
        }

        hands.Click(Target.All().First(target => target.Name == options.Player).At);
        wayHome.Go();
    }

    private void Round(Whim whim)
    {
        curiosity.Follow(whim);
        if (whim.Opens is var (window, season) && season.IsOn(ServerDate.Today))
        {
            GUIManager.addWindow(window);
            hands.Rest(whim.Pause);
        }

        for (int i = 0; i < whim.Moves; i++)
        {
            Move();
            TakeFaults();
        }

        wayHome.CloseWindows();
        Compare();
    }

    /// <summary>All keep still for a while. What they then go on seeing differently is a fault.</summary>
    private void LookAtEachOther()
    {
        var witness = new Witness(options);
        List<string> lasting = [];
        for (int second = 0; second < SecondsOfStillness; second++)
        {
            hands.Rest(1);
            List<string> now = witness.Differences();
            lasting = second < SecondsOfStillness / 2 ? now : [.. lasting.Intersect(now)];
        }

        lasting.ForEach(Report);
    }

    /// <summary>What the player was shown as done must be so, and nothing else.</summary>
    private void Compare()
    {
        if (!hands.Rest(SecondsToAgree, () => ledger.Differences().Length == 0)
            && $"game and account disagree: {string.Join("; ", ledger.Differences().Take(12))}" is var fault && !faults.Contains(fault))
        {
            Report(fault);
        }
    }

    private void Move()
    {
        // Mostly, but not always, a journey is waited for.
        hands.Rest(dice.Next(6) == 0 ? 0 : 20, () => !WayHome.IsTravelling);
        Target? step = dice.Next(8) == 0 ? null : curiosity.NextStep();
        Target? target = step ?? (dice.Next(6) == 0 ? null : curiosity.Choose(Target.All()));
        Vector2 at = target?.At ?? Anywhere();
        bool inField = step is null && Interface.Selected.Alive()?.Get<InputField>() is not null;
        (string name, Action act) = dice.Next(step is null ? 0 : 25, 100) switch
        {
            var roll when roll < (inField ? 50 : 2) => ("typing", () => hands.Type(Any(words))),
            var roll when roll < (inField ? 70 : 5) => ("key", () => hands.Strike(Any(keys))),
            var roll when roll < (inField ? 78 : 6) => ("shortcut", () => hands.Strike(Any(shortcuts), holding: Key.Control)),
            < 8 => ("resize", () => GameLoop.Resize(dice.Next(960, 1300), dice.Next(640, 800))),
            < 14 => ("drag", () => hands.Drag(at, Anywhere(), frames: dice.Next(1, 10))),
            < 19 => ("wheel", () => hands.Roll(at, dice.Next(-5, 6))),
            < 29 => ("double click", () => hands.Click(at, times: 2)),
            _ => ("click", (Action)(() => hands.Click(at))),
        };
        Log.Info($"monkey: {name} at {at.X:0}, {at.Y:0} on {target?.Name ?? "whatever is there"}");
        diary.Did(name);
        act();

        // Now hasty, now patient enough for a walk or a countdown.
        hands.Rest(dice.Next(60) switch { _ when step is not null => curiosity.Whim.PauseAfter(step), 0 => 4, < 25 => 0, _ => 0.2 });
    }

    private Vector2 Anywhere() => new Vector2(dice.NextSingle(), dice.NextSingle()) * Screen.Size;

    private T Any<T>(T[] choice) => choice[dice.Next(choice.Length)];

    private void TakeFaults() => inspector.TakeLoggedFaults().Except(faults).ToList().ForEach(Report);

    private void Report(string fault)
    {
        faults.Add(fault);
        string picture = Path.Combine(options.Folder, $"fault-{options.Player}-{faults.Count}.png");
        File.WriteAllBytes(picture, Snapshot.OfWindow()!.ToPng());
        output.WriteLine($"FAULT {picture}: {fault}");
    }
}
