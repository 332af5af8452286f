using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>
/// What an account owns. Each kind of belonging is a table of records that carry an index, the newest the highest, and a counter
/// from which the next index comes.
/// </summary>
internal static class Belongings
{
    public const string Things = "thingsInventoryUnity";

    /// <summary>More of one thing than anybody needs; it also keeps sums from running over.</summary>
    public const long Most = 1_000_000;

    public static JsonNode ThingsOf(Account account) => account.State.Section(Things).Copy()!;

    /// <summary>A message that says nothing but what things there are now.</summary>
    public static JsonObject ThingsMessage(string command, Account account) =>
        new() { ["command"] = command, [Things] = ThingsOf(account) };

    public static long Count(Account account, string thing) =>
        thing == "counter" ? 0 : account.State.Section(Things).Object(thing).Number("quantity");

    public static void Give(Account account, string thing, long count = 1) => Add(account.State.Section(Things), thing, count);

    /// <summary>Takes things away, if there are enough of them.</summary>
    public static bool Take(Account account, string thing, long count = 1)
    {
        long left = Count(account, thing) - count;
        if (count <= 0 || left < 0)
        {
            return false;
        }

        if (left == 0)
        {
            account.State.Section(Things).Remove(thing);
        }
        else
        {
            account.State.Section(Things).Object(thing)!["quantity"] = left;
        }

        return true;
    }

    /// <summary>Takes a whole list away that <see cref="Has"/> has found to be there.</summary>
    public static void Take(Account account, JsonObject list)
    {
        foreach ((string thing, _) in list)
        {
            Take(account, thing, list.Number(thing));
        }
    }

    /// <summary>
    /// What a player names out of their own things (name to count), as it was read: only this is kept or told to others. Null unless all of
    /// it is there.
    /// </summary>
    public static JsonObject? Read(Account owner, JsonObject? list) => list is not null && Has(owner, list)
        ? new JsonObject(list.Select(entry => KeyValuePair.Create(entry.Key, (JsonNode?)entry.Value.Number())))
        : null;

    /// <summary>True when every thing of a list (name to count) is there.</summary>
    public static bool Has(Account account, JsonObject list) =>
        list.All(entry => entry.Value.Number() is > 0 and var count && Count(account, entry.Key) >= count);

    public static bool OwnsClothes(Account account, string category, string item) => Owns(account, "buyedClothesUnity", category, item);

    public static bool OwnsFurniture(Account account, string category, string item) => Owns(account, "buyedFurnitureUnity", category, item);

    public static void GiveClothes(Account account, string category, string item)
    {
        if (!OwnsClothes(account, category, item))
        {
            Add(account.State.Section("buyedClothesUnity").Section(category), item, 1);
        }
    }

    public static void GiveFurniture(Account account, string category, string item, long count = 1) =>
        Add(account.State.Section("buyedFurnitureUnity").Section(category), item, count);

    public static void GivePetClothes(Account account, string category, string item) =>
        Add(account.State.Section("buyedPetsClothes").Section(category), item, 1);

    public static void GiveLuxury(Account account, long luxury)
    {
        account.State["luxury"] = account.State.Number("luxury") + luxury;
        GiveRating(account, luxury);
    }

    public static void GiveRating(Account account, long rating) => account.State["rating"] = account.State.Number("rating") + rating;

    private static bool Owns(Account account, string goods, string category, string item) =>
        item != "counter" && account.State.Section(goods).Object(category)?.ContainsKey(item) == true;

    private static void Add(JsonObject table, string item, long count)
    {
        if (item == "counter")
        {
            return;
        }

        JsonObject? record = table.Object(item);
        if (record is null)
        {
            long index = table.Number("counter") + 1;
            table["counter"] = index;
            table[item] = record = new JsonObject { ["quantity"] = 0, ["index"] = index };
        }

        record["quantity"] = Math.Min(Most, record.Number("quantity") + count);
    }

    /// <summary>The next free number of a table that is keyed "0", "1", "2" and so on.</summary>
    public static string NextKey(JsonObject table) => table.Count.ToString(CultureInfo.InvariantCulture);
}
