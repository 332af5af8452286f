using Pelmora.LocalWorld;
using Pelmora.LocalWorld.Tests;

namespace Pelmora.Play.Tests;

/// <summary>A and B spend evenings together while their lines, games and worlds fail them. Each evening has a world of its own.</summary>
internal sealed class TwoSeats() : Seats("AB", frameLength: 0.1)
{
    /// <summary>For so long a player looks for the button to press.</summary>
    private const double LongestLook = 6;

    private const double LongestShift = 200;

    /// <summary>For so long a closed game tries to tell the world what was done in it.</summary>
    private const double LongestFarewell = 12;

    private const double PauseBetweenTries = 1.5;

    private static readonly string[] players = ["A", "B"];

    /// <summary>Words of the answer to a deed, and what quests call it. The game counts it when it shows what it has brought.</summary>
    private static readonly (string Answer, string Deed)[] counted =
    [
        ("successfullyOpenedBox", "openBoxAction"), ("successfullyCreatedCraft", "hobbieCreateAction"),
        ("succesfullySendedPackage", "sendGiftAction"), ("\"rod\":", "buyRodAction"), ("\"bait\":", "buyBaitAction"),
    ];

    private readonly HashSet<string> killed = [];
    private DateTimeOffset day;

    /// <summary>Plays an evening until everything works again, and tells what game and account or the two screens disagree on then.</summary>
    public string[] Spend(Action<Account> provide, string[] acts)
    {
        killed.Clear();
        day = DateTimeOffset.Parse((acts[0].StartsWith("on ", StringComparison.Ordinal) ? acts[0][3..] : "2023-04-07") + "T09:00Z", null);
        Begin(provide);
        try
        {
            Visit("B", "A");
            foreach ((int i, string act) in acts.Index())
            {
                Do(act);

                // A fault comes at once, or when the world has heard and its answer is on the way.
                Pass(i + 1 < acts.Length && IsFault(acts[i + 1]) ? 0.1 + (i % 2 * 0.2) : 0.8);
            }

            GoOn();
            Array.ForEach(players, name => Tell(name, "tidy-up"));
            Pass(4);
            GoOn();
            foreach (string name in players.Where(name => !IsAt(name, "A")))
            {
                Visit(name, "A");
            }

            return Differences();
        }
        finally
        {
            Array.ForEach(players, Leave);
            Pass(0.1);
            End();
        }
    }

    /// <summary>What both games have logged, in turn.</summary>
    public string[] Diary() =>
    [
        .. from name in players
           from line in Tell(name, "diary").Split('\n')
           let moment = line.Split(' ')[0]
           orderby moment
           select Named($"{moment} {name} {line[moment.Length..]}"),
    ];

    protected override LocalWorldSettings Set(LocalWorldSettings settings) => base.Set(settings) with { Date = day };

    protected override void Do(string act)
    {
        switch (act.Split(' '))
        {
            case ["on", _]:
                break;
            case ["all-works"]:
                GoOn();
                break;
            case ["world-dies"]:
                Array.ForEach(players, name => Tell(name, "way both is-shut"));
                Pass(0.1);
                PassOn();
                Pass(2);
                Array.ForEach(players, name => Tell(name, "way both works"));
                break;
            case [var name, "game-dies"]:
                Restart(name);
                break;
            case [var name, "closes"]:
                Tell(name, "close");
                double limit = Now + LongestFarewell;
                Until(() => Tell(name, "has-finished").Length > 0 || Now > limit, "");
                Restart(name);
                break;
            case [var name, "way", ..]:
                Tell(name, act[2..]);
                break;
            case ["wait", ..]:
                base.Do(act);
                break;
            case [var name, ..] when Tell(name, "where").Length == 0:
                // Behind a loading screen nobody can do anything.
                break;
            case [var name, "serve", _]:
                double end = Now + LongestShift;
                while (Tell(name, act[2..]).Length == 0 && Now < end)
                {
                    Pass(0.5);
                }

                break;
            case [var name, "press" or "say-yes" or "say-no" or "cover" or "find-pairs", ..]:
                double latest = Now + LongestLook;
                Until(() => Tell(name, act[2..]).Length > 0 || Now > latest, "");
                break;
            case [var name, ..] when Tell(name, "is-free").Length == 0:
                // At work nobody can do anything else.
                break;
            case [var name, "shop", .. var purchase]:
                Tell(name, $"shop {Message(name, ["buy", .. purchase])}");
                Do($"{name} press YellowButtonTwo.png");
                break;
            case [var name, "send", var command, ..]:
                string line = Tale.IsSeenByOthers(command) ? "multi" : "data";
                Tell(name, $"send {line} {Message(name, act.Split(' ')[2..])}");
                break;
            default:
                base.Do(act);
                break;
        }
    }

    private string Message(string name, string[] words) => World.World.Run(() =>
        Tale.Message(words, World.World.Accounts.Find(IDs[name])!.State, IDs["A"], IDs["B"]).ToJsonString());

    private static bool IsFault(string act) => act.Contains(" way ", StringComparison.Ordinal) || act.Split('-', ' ')[^1] is "dies" or "closes";

    /// <summary>The game is gone at once, with all that was on its way.</summary>
    private void Leave(string name)
    {
        Tell(name, "way both breaks");
        Tell(name, "leave");
        Tell(name, "way both works");
    }

    private void Restart(string name)
    {
        killed.Add(name);
        Leave(name);
        Pass(1);
        SignIn(name);
    }

    /// <summary>Everything works again, and both take whatever way back their games offer.</summary>
    private void GoOn()
    {
        Array.ForEach(players, name => Tell(name, "way both works"));
        double next = Now + PauseBetweenTries;
        double awaySince = Now;
        Until(
            () =>
            {
                // Only a new start leads past the news of a ban.
                Array.ForEach([.. players.Where(name => Tell(name, "is-banned").Length > 0)], Restart);
                string[] away = [.. players.Where(name => Tell(name, "where").Length == 0 || Tell(name, "linked").Length == 0)];
                awaySince = away.Length > 0 ? Now : awaySince;
                if (Now >= next)
                {
                    next = Now + PauseBetweenTries;
                    Array.ForEach(away, name => Tell(name, "go-on"));
                }

                return Now > awaySince + 1;
            },
            "back");
    }

    /// <summary>What the world has done for a player, and answered in vain: the game hasn't shown it, and it counts for no quest.</summary>
    private string[] Uncounted(string name) => World.World.Run(() =>
    {
        Account account = World.World.Accounts.Find(IDs[name])!;
        string answers = $"{account.Own["hasCounted"]?.ToJsonString()}{account.Own["hasCountedForOthers"]?.ToJsonString()}";
        return counted.Where(one => answers.Contains(one.Answer, StringComparison.Ordinal)
                && QuestBook.Needed(account, one.Deed) > 0 && !QuestBook.Deeds(account).ContainsKey(one.Deed))
            .Select(one => $"{name}'s quests lack {one.Deed}").ToArray();
    });

    /// <summary>What game and account or the two screens disagree on for good.</summary>
    private string[] Differences()
    {
        string[] screens = Differences("A", "B");
        string[] accounts = Compare();
        if (accounts.Length > 0)
        {
            Pass(5);
            accounts = [.. accounts.Intersect(Compare())];
        }

        return [.. screens, .. accounts, .. players.Except(killed).SelectMany(Uncounted), .. players.SelectMany(Misjudged)];

        string[] Misjudged(string name) =>
            [.. Tell(name, "book").Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(fault => Named($"{name}'s {fault}"))];

        string[] Compare() =>
        [
            .. from name in players
               let account = World.World.Run(() => World.World.Accounts.Find(IDs[name])!.State.ToJsonString())
               from fact in Tell(name, $"ledger {account}").Split('\n', StringSplitOptions.RemoveEmptyEntries)
               select Named($"{name}'s game: {fact}"),
        ];
    }
}
