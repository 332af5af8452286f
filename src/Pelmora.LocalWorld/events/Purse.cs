using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>The two festival currencies of a player.</summary>
internal static class Purse
{
    public const string First = "count";
    public const string Second = "valuteTwo";

    private const int MonthlyExchange = 50;

    public static JsonObject Of(Account account) => account.State.Section("eventValute");

    public static long Has(Account account, string currency) => Of(account).Number(currency);

    public static void Add(Account account, string currency, long amount)
    {
        Of(account)[currency] = Has(account, currency) + amount;
        account.Changed = true;
    }

    /// <summary>Pays coins that no festival's window has asked for. Clients take this message without a notice.</summary>
    public static void Award(Player player, long coins)
    {
        Add(player.Account, First, coins);
        player.TellData(new JsonObject
        {
            ["command"] = "successedGetEventValuteEaster",
            ["countValute"] = Has(player.Account, First),
            ["thingsInventoryUnity"] = Belongings.ThingsOf(player.Account),
        });
    }

    /// <summary>Each month has a festival of its own, whose exchanges begin afresh.</summary>
    public static void RenewExchanges(Account account, long now)
    {
        DateOnly today = GameTime.DayOf(now);
        int month = (today.Year * 12) + today.Month;
        if (account.Own.Number("exchangeMonth") != month)
        {
            account.Own["exchangeMonth"] = month;
            account.State["availableExchangeValute"] = MonthlyExchange;
            account.State["availableAutumnValute"] = MonthlyExchange;
            account.Changed = true;
        }
    }
}
