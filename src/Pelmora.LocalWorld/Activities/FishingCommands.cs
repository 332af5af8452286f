using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Rods, baits and what bites on them.</summary>
internal sealed class FishingCommands(World world) : Commands(world)
{
    private const string Junk = "Boot";

    public static IEnumerable<string> Rods(Account account) =>
        account.State.Section("fishing").Items("rods").Select(rod => rod.Text());

    [OnData("tryCatchFishing")]
    private void Catch(Player from, JsonObject message)
    {
        Account account = from.Account;
        string rod = message.Text("rod");
        string bait = message.Text("bait");
        JsonObject baits = account.State.Section("fishing").Section("baits");
        long left = baits.Object(bait).Number("count") - 1;
        if (!Rods(account).Contains(rod) || left < 0)
        {
            return;
        }

        if (left == 0)
        {
            baits.Remove(bait);
        }
        else
        {
            baits[bait] = new JsonObject { ["count"] = left };
        }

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
        JsonObject? gear = Rules.All.Object("FishingShopAndChance");
        long chance = gear.Object("Rods").Object(rod).Number("chance") + gear.Object("Baits").Object(bait).Number("chance");
        JsonObject? fish = Rules.All.Object("FishingGameChance").Object(chance.ToString());
        return fish is { Count: > 0 } && Random.Shared.Next(100) < Math.Clamp(chance + 40, 50, 95)
            ? fish.ElementAt(Random.Shared.Next(fish.Count)).Value.Text()
            : Junk;
    }
}
