namespace Pelmora.LocalWorld;

/// <summary>The two festival currencies of a player.</summary>
internal static class Purse
{
    public const string First = "count";
    public const string Second = "valuteTwo";

    /// <summary>
    /// How many friends of the sign-in network play as well, among what only the world knows. A client tells of them once, and the
    /// world may change hands after that.
    /// </summary>
    public const string PlayingFriends = "playingFriends";

    /// <summary>The day for which the exchanges were renewed last, among what only the world knows.</summary>
    public const string LastRenewed = "exchangeDay";

    /// <summary>How many things can still be swapped today: one figure, which two windows know by different names.</summary>
    public static readonly string[] SwapsLeft = ["availableExchangeValute", "availableAutumnValute"];

    private const int DailyExchange = 7;

    public static JsonObject Of(Account account) => account.State.Section("eventValute");

    public static long Has(Account account, string currency) => Of(account).Number(currency);

    public static void Add(Account account, string currency, long amount) => Of(account)[currency] = Has(account, currency) + amount;

    /// <summary>Pays coins that no festival's window has asked for. Clients take this message without a notice.</summary>
    public static void Award(Player player, long coins)
    {
        Add(player.Account, First, coins);
        player.TellData(player.Account.CopyInto(
            new JsonObject { ["command"] = "successedGetEventValuteEaster" }, "countValute", Belongings.Things));
    }

    /// <summary>Each midnight the festival's exchanges begin afresh.</summary>
    public static void RenewExchanges(Account account, long now)
    {
        if (account.Own.Number(LastRenewed) != GameTime.DayNumber(now))
        {
            account.Own[LastRenewed] = GameTime.DayNumber(now);
            SetSwaps(account, DailyExchange);
        }
    }

    public static long Swaps(Account account) => account.State.Number(SwapsLeft[0]);

    public static void SetSwaps(Account account, long left)
    {
        foreach (string name in SwapsLeft)
        {
            account.State[name] = left;
        }
    }

    /// <summary>Gives the new day's exchanges to somebody who has played past midnight.</summary>
    public static void TurnDay(Player player, long now)
    {
        RenewExchanges(player.Account, now);
        player.TellData(player.Account.CopyInto(new JsonObject { ["command"] = "exchangesRenewed" }, SwapsLeft));
    }
}
