namespace Pelmora.LocalWorld;

/// <summary>Rods, baits and what bites on them.</summary>
internal sealed class FishingCommands(World world) : Commands(world)
{
    private const string Junk = "Boot";

    private static JsonObject Gear => Rules.All.Object("FishingShopAndChance")!;

    public static IEnumerable<string> Rods(Account account) =>
        account.State.Section("fishing").Items("rods").Select(rod => rod.Text());

    /// <summary>Rods and baits are shown in their order here, so that the next cast begins with what was bought or used last.</summary>
    public static void LayOnTop(Account account, string rod) => account.State.Section("fishing")["rods"] =
        new JsonArray([rod, .. Rods(account).Where(other => other != rod).Select(other => (JsonNode)other)]);

    /// <inheritdoc cref="LayOnTop"/>
    public static void SetBaits(Account account, string bait, long count)
    {
        JsonObject baits = account.State.Section("fishing").Section("baits");
        baits.Remove(bait);
        if (count > 0)
        {
            baits.Insert(0, bait, new JsonObject { ["count"] = count });
        }
    }

    /// <summary>One of the player's rods can bring it, with some bait.</summary>
    public static bool CanCatch(Account account, string thing) => Rods(account).Any(rod =>
        (Gear.Object("Baits") ?? []).Any(bait => Biting(rod, bait.Key).Fish.Any(fish => fish.Value.Text() == thing)));

    /// <summary>How good rod and bait are together, and what that brings.</summary>
    public static (long Chance, JsonObject Fish) Biting(string rod, string bait)
    {
        long chance = Gear.Object("Rods").Object(rod).Number("chance") + Gear.Object("Baits").Object(bait).Number("chance");
        return (chance, Rules.All.Object("FishingGameChance").Object(chance.ToString()) ?? []);
    }

    /// <summary>Of a hundred casts that are pulled in time, so many bring something.</summary>
    public static long Luck(long chance) => Math.Clamp(chance + 40, 50, 95);

    [OnData("tryCatchFishing"), Awaited, Once]
    private void Catch(Player from, JsonObject message)
    {
        Account account = from.Account;
        string rod = message.Text("rod");
        string bait = message.Text("bait");
        long left = account.State.Section("fishing").Section("baits").Object(bait).Number("count") - 1;
        if (!Rods(account).Contains(rod) || left < 0)
        {
            return;
        }

        LayOnTop(account, rod);
        SetBaits(account, bait, left);
        string reward = message.Text("status") == "catched" ? Bite(rod, bait) : Junk;
        var reply = new JsonObject { ["command"] = "youCatchFish", ["fishing"] = account.State["fishing"].Copy(), ["rewardName"] = reward };
        if (reward != Junk)
        {
            Belongings.Give(account, reward);
            reply["thingsInventoryUnity"] = Belongings.ThingsOf(account);
        }

        from.TellData(reply);
    }

    private static string Bite(string rod, string bait)
    {
        (long chance, JsonObject fish) = Biting(rod, bait);
        return fish.Count > 0 && Random.Shared.Next(100) < Luck(chance)
            ? fish.ElementAt(Random.Shared.Next(fish.Count)).Value.Text()
            : Junk;
    }
}
