/*
 * Takes bans, mutes and the simple subscription out of an account's state once their time is up,
 * and marks the account as changed so that it gets saved. EndSubscription does its part without
 * looking at the time.
 */
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Ends what was given or imposed for a time only.</summary>
internal static class Expiry
{
    public static void Of(Account account, long now)
    {
        JsonObject state = account.State;
        foreach (string punishment in new[] { "banned", "muted" })
        {
            // The end itself counts as over: a time of 100 is removed at 100, not at 99.
            if (state.Member(punishment) is JsonObject record && record.Number("time") <= now)
            {
                state.Remove(punishment);
                account.Changed = true;
            }
        }

        if (state.ContainsKey("active_simple_sub") && state.Number("active_simple_sub_time") <= now)
        {
            EndSubscription(account);
        }
    }

    public static void EndSubscription(Account account)
    {
        foreach (string key in new[] { "active_simple_sub", "active_simple_sub_name", "active_simple_sub_time" })
        {
            account.State.Remove(key);
        }

        account.Changed = true;
    }
}
