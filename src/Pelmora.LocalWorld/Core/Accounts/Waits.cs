using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>
/// Fits what a player waits for to the world's clock. A world can be started on an earlier day, for a past festival, and a machine's
/// clock can have been wrong for a while: either would turn an hour's rest into one of years. What was paid for, such as days of VIP,
/// keeps its date, to be there again on the way back, and so do the times of mutes and bans.
/// </summary>
internal static class Waits
{
    private const string Clock = "clockOffset";
    private const string Each = "*";

    /// <summary>For punishments: they are as long as somebody has made them.</summary>
    private const long AnyLength = long.MaxValue / 2;

    /// <summary>For the time of a deed, which can't lie ahead.</summary>
    private const long Past = 0;

    private static readonly (string Path, long Longest)[] inState =
    [
        ("changeWorkTimer", WorkCommands.ProfessionRest), ("atWorkUnity", WorkCommands.LongestRest),
        ("skillsTimestamp", NeedCommands.LongestSkillRest), ("timestampCalendar", Past), ("matchThree.time", DuelCommands.Rest),
        ("eventValute.takeTime", GameTime.Day), ("eventValute.takeTimeValuteTwo", GameTime.Day), ("effects.*", ThingCommands.EffectTime),
        ("scared.*", FestivalCommands.ScareLasts), ("banned.time", AnyLength), ("muted.time", AnyLength),
        ("pets.*.skills.*.time", PetCommands.TrainingRest),
    ];

    private static readonly (string Path, long Longest)[] inOwn =
        [("askedBy.*", Past), ("complainedAt", Past), ("courtesies.*", Past), (Purse.ExchangesEnd, GameTime.Day)];

    /// <summary>Fits an account to a world's clock.</summary>
    /// <param name="account">Whose waits they are.</param>
    /// <param name="offset">By how many seconds that clock is ahead of the real one.</param>
    /// <param name="now">The time by that clock.</param>
    public static void Follow(Account account, long offset, long now)
    {
        long back = Math.Max(0, account.Own.Number(Clock) - offset);
        foreach ((string path, long longest) in inState)
        {
            Fit(account.State, path.Split('.'), back, now + longest);
        }

        foreach ((string path, long longest) in inOwn)
        {
            Fit(account.Own, path.Split('.'), back, now + longest);
        }
    }

    /// <summary>Notes in an account that is about to be saved which clock its times are of.</summary>
    public static void Stamp(Account account, long offset) => account.Own[Clock] = offset;

    private static void Fit(JsonObject owner, ReadOnlySpan<string> path, long back, long latest)
    {
        foreach (string name in path[0] == Each ? owner.Select(member => member.Key).ToArray() : [path[0]])
        {
            if (path.Length > 1 && owner.Member(name) is JsonObject inner)
            {
                Fit(inner, path[1..], back, latest);
            }
            else if (path.Length == 1 && owner.Number(name) is > 0 and var time && (back > 0 || time > latest))
            {
                owner[name] = Math.Clamp(time - back, 0, latest);
            }
        }
    }
}
