using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>
/// A world can be started on an earlier day, for a past festival. What a player waits for goes back with its clock, or an hour's
/// rest would last for years. What was paid for, such as days of VIP, keeps its date, to be there again on the way back.
/// </summary>
internal static class Waits
{
    private const string Clock = "clockOffset";
    private const string Each = "*";

    private static readonly string[] inState =
    [
        "changeWorkTimer", "atWorkUnity", "skillsTimestamp", "timestampCalendar", "matchThree.time", "eventValute.takeTime",
        "eventValute.takeTimeValuteTwo", "effects.*", "scared.*", "banned.time", "muted.time", "pets.*.skills.*.time",
    ];

    private static readonly string[] inOwn = ["askedBy.*", "complainedAt", "courtesies.*"];

    /// <summary>Fits an account to a world's clock. The offset is saved with the times that it belongs to, whenever they next are.</summary>
    /// <param name="account">Whose waits they are.</param>
    /// <param name="offset">By how many seconds that clock is ahead of the real one.</param>
    public static void Follow(Account account, long offset)
    {
        long back = account.Own.Number(Clock) - offset;
        account.Own[Clock] = offset;
        if (back > 0)
        {
            Array.ForEach(inState, path => TurnBack(account.State, path.Split('.'), back));
            Array.ForEach(inOwn, path => TurnBack(account.Own, path.Split('.'), back));
        }
    }

    private static void TurnBack(JsonObject owner, ReadOnlySpan<string> path, long seconds)
    {
        foreach (string name in path[0] == Each ? owner.Select(member => member.Key).ToArray() : [path[0]])
        {
            if (path.Length > 1 && owner.Member(name) is JsonObject inner)
            {
                TurnBack(inner, path[1..], seconds);
            }
            else if (path.Length == 1 && owner.Number(name) > 0)
            {
                owner[name] = Math.Max(0, owner.Number(name) - seconds);
            }
        }
    }
}
