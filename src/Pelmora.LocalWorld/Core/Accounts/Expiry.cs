using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Ends what was given or imposed for a time only.</summary>
internal static class Expiry
{
    private static readonly string[] punishments = ["banned", "muted"];

    public static void Of(Player player, long now)
    {
        Account account = player.Account;
        foreach (string punishment in punishments)
        {
            if (account.StateReader.Has(punishment)
                && account.State.Member(punishment) is JsonObject record && record.Number("time") <= now)
            {
                account.State.Remove(punishment);
            }
        }

        if (IsSubscriptionOver(account, now))
        {
            EndSubscription(player);
        }
    }

    public static bool IsSubscriptionOver(Account account, long now) =>
        account.StateReader.Has("active_simple_sub") && account.StateReader.Number("active_simple_sub_time") <= now;

    /// <summary>Whoever is in the game sees the name plate turn plain; a client that is still starting learns it from its state.</summary>
    public static void EndSubscription(Player player)
    {
        foreach (string key in new[] { "active_simple_sub", "active_simple_sub_name", "active_simple_sub_time" })
        {
            player.Account.State.Remove(key);
        }

        if (player.Place is { } place)
        {
            player.WasSubscriber = true;
            player.TellData(new JsonObject { ["command"] = "successfullyCancelledSubscription" });
            place.TellAll(PeopleTables.SubscriptionNews(player));
        }
    }
}
