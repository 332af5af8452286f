using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>The two festival currencies of a player.</summary>
internal static class Purse
{
    public const string First = "count";
    public const string Second = "valuteTwo";

    public static JsonObject Of(Account account) => account.State.Section("eventValute");

    public static long Has(Account account, string currency) => Of(account).Number(currency);

    public static void Add(Account account, string currency, long amount)
    {
        Of(account)[currency] = Has(account, currency) + amount;
        account.Changed = true;
    }
}
