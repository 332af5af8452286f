namespace Pelmora.LocalWorld;

/// <summary>
/// The one rule for all that has a time, when a world starts with another clock than the last one: on another day, for a past festival,
/// or after an evening on which the machine's clock was wrong.
/// <list type="bullet">
/// <item>For rests and for what comes once a day, as much time has passed as the dates say; where they say none, as much as has really
/// passed. So an hour's rest is over on the next day and never grows to years, and the same date on the next evening is a new day.</item>
/// <item>Effects last for their real time, whatever day it is.</item>
/// <item>Bans and mutes end with their date, or when that much time has really passed on earlier days.</item>
/// <item>VIP, a subscription and an own place are paid for by dates, and aren't touched: they hold whenever it is not yet that date.</item>
/// </list>
/// </summary>
internal static class Waits
{
    /// <summary>By which clock an account's times count, and when by that clock it was saved.</summary>
    private const string Clock = "clockOffset";
    private const string Saved = "savedAt";
    private const string Each = "*";

    /// <summary>For the time of a deed, which can't lie ahead.</summary>
    private const long Past = 0;

    private static readonly (string Path, long Longest)[] inState =
    [
        ("changeWorkTimer", WorkCommands.ProfessionRest), ("atWorkUnity", WorkCommands.LongestRest),
        ("skillsTimestamp", NeedCommands.LongestSkillRest), ("timestampCalendar", Past), ("matchThree.time", DuelCommands.Rest),
        ("eventValute.takeTime", GameTime.Day), ("eventValute.takeTimeValuteTwo", GameTime.Day), ("scared.*", FestivalCommands.ScareLasts),
        ("pets.*.skills.*.time", PetCommands.TrainingRest),
    ];

    private static readonly (string Path, long Longest)[] inOwn =
    [
        ("askedBy.*", Past), ("complainedAt", Past), ("courtesies.*", Past), ($"{Account.Written}.*", Past),
        (Duels.ResultCountsFrom, Duels.ShortestGame),
    ];

    /// <summary>Numbers of the days for which something was given last.</summary>
    private static readonly string[] days = [QuestBook.LastTurned, QuestBook.LastDaily, Purse.LastRenewed, DuelCommands.LastPlayed];

    /// <summary>Fits an account to a world's clock.</summary>
    /// <param name="account">Whose times they are.</param>
    /// <param name="offset">By how many seconds that clock is ahead of the real one.</param>
    /// <param name="now">The time by that clock.</param>
    public static void Follow(Account account, long offset, long now)
    {
        JsonObject own = account.Own;
        long real = now - offset;
        long clock = own.Number(Clock);
        long saved = own.Number(Saved, real + clock);
        long passed = Math.Max(0, Math.Max(now - saved, real - (saved - clock)));
        long back = saved + passed - now;
        foreach ((string path, long longest) in inState)
        {
            Fit(account.State, path.Split('.'), back, now + longest);
        }

        foreach ((string path, long longest) in inOwn)
        {
            Fit(own, path.Split('.'), back, now + longest);
        }

        Fit(account.State, ["effects", Each], clock - offset, now + ThingCommands.EffectTime);
        Expiry.Follow(account, clock, offset, now);

        bool isNewDay = GameTime.DayNumber(saved + passed) != GameTime.DayNumber(saved);
        foreach (string day in days)
        {
            if (own.Number(day) is > 0 and var last)
            {
                own[day] = last == GameTime.DayNumber(saved) && !isNewDay ? GameTime.DayNumber(now) : 0;
            }
        }
    }

    /// <summary>Notes in an account that is about to be saved which clock its times are of.</summary>
    public static void Stamp(Account account, long offset, long now) => (account.Own[Clock], account.Own[Saved]) = (offset, now);

    private static void Fit(JsonObject owner, ReadOnlySpan<string> path, long back, long latest)
    {
        foreach (string name in path[0] == Each ? owner.Select(member => member.Key).ToArray() : [path[0]])
        {
            if (path.Length > 1 && owner.Member(name) is JsonObject inner)
            {
                Fit(inner, path[1..], back, latest);
            }
            else if (path.Length == 1 && owner.Number(name) is > 0 and var time && (back != 0 || time > latest))
            {
                owner[name] = Math.Clamp(time - back, 0, latest);
            }
        }
    }
}
