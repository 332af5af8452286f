namespace Pelmora.LocalWorld;

/// <summary>
/// Keeps in a player's state only what holds now: a ban, a mute, a bought subscription. What is over is laid aside and not thrown away:
/// a world that starts on an earlier day finds it again, and so does one whose clock was wrong for an evening.
/// </summary>
internal static class Expiry
{
    private const string Aside = "over";
    private const string Subscription = "active_simple_sub";

    // A punishment's "time" is when it ends by the running clock. These two are told apart from the first start after it.
    private const string EndByDate = "endByDate";
    private const string RealEnd = "realEnd";

    private static readonly string[] punishments = ["banned", "muted"];
    private static readonly string[] subscription = [Subscription, "active_simple_sub_name", "active_simple_sub_time"];

    public static void Of(Player player, long now)
    {
        Account account = player.Account;
        foreach (string punishment in punishments)
        {
            if (account.StateReader.Has(punishment) && account.State.Object(punishment).Number("time") <= now)
            {
                Move(account.State, account.Own.Section(Aside), punishment);
            }
        }

        if (IsSubscriptionOver(account, now))
        {
            Move(account.State, account.Own.Section(Aside), subscription);
            if (player.Place is not null)
            {
                // A client that is still starting learns it from its state.
                TellEnd(player);
            }
        }
    }

    /// <summary>Fits punishments to the clock of a new start, and takes up again what is not over by it.</summary>
    /// <param name="account">Whose they are.</param>
    /// <param name="before">By how many seconds the clock was ahead by which the account was saved.</param>
    /// <param name="offset">By how many the new one is.</param>
    /// <param name="now">The time by the new clock.</param>
    public static void Follow(Account account, long before, long offset, long now)
    {
        JsonObject aside = account.Own.Object(Aside) ?? [];
        foreach (string punishment in punishments)
        {
            foreach (JsonObject holder in new[] { aside, account.State })
            {
                if (holder.Member(punishment) is JsonObject record)
                {
                    record.TryAdd(EndByDate, record.Number("time"));
                    record.TryAdd(RealEnd, record.Number("time") - before);
                    record["time"] = Math.Min(record.Number(EndByDate), record.Number(RealEnd) + offset);
                }
            }

            if (!account.State.ContainsKey(punishment) && aside.Object(punishment).Number("time") > now)
            {
                Move(aside, account.State, punishment);
            }
        }

        if (!account.State.ContainsKey(Subscription) && aside.Number("active_simple_sub_time") > now)
        {
            Move(aside, account.State, subscription);
        }
    }

    public static bool IsSubscriptionOver(Account account, long now) =>
        account.StateReader.Has(Subscription) && account.StateReader.Number("active_simple_sub_time") <= now;

    /// <summary>Ends a subscription for good, because its owner wants that.</summary>
    public static void EndSubscription(Player player)
    {
        foreach (string key in subscription)
        {
            player.Account.State.Remove(key);
        }

        TellEnd(player);
    }

    /// <summary>Whoever stands by sees the name plate turn plain.</summary>
    private static void TellEnd(Player player)
    {
        player.WasSubscriber = true;
        player.TellData(new JsonObject { ["command"] = "successfullyCancelledSubscription" });
        player.Place?.TellAll(PeopleTables.SubscriptionNews(player));
    }

    private static void Move(JsonObject from, JsonObject to, params ReadOnlySpan<string> members)
    {
        foreach (string member in members)
        {
            to[member] = from[member].Copy();
            from.Remove(member);
        }
    }
}
