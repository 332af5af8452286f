using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld;

/// <summary>Festivals: their currencies, what is exchanged for them, and what they buy.</summary>
internal sealed class FestivalCommands(World world) : Commands(world)
{
    public const int ScareLasts = GameTime.Hour;

    internal const int MostFriends = 40;
    internal const int RepairReward = 15;
    private const int Repairs = 9;
    private const int RepairRest = GameTime.Hour;

    /// <summary>When festival coins are earned and spent: while a shop takes them, and while people stand in the park who swap.</summary>
    private static readonly Season[] markets =
    [
        .. EventShop.All.Select(shop => shop.Season).OfType<Season>(), .. ShopSeason.All.Select(shop => shop.Season),
        Season.ParkSellers, Season.ParkGardeners,
    ];

    /// <summary>The gift for friends who play: one coin for each, once a day.</summary>
    [OnData("setEventValute")]
    [OnData("takeEventValute"), Awaited, Once]
    private void Take(Player from, JsonObject message)
    {
        if (Gather(from, message, Purse.First, "takeTime"))
        {
            TellPurse(from);
        }
    }

    [OnData("setEventValuteTwo"), Awaited, Once]
    private void TakeSecond(Player from, JsonObject message)
    {
        if (Gather(from, message, Purse.Second, "takeTimeValuteTwo"))
        {
            Reply(from, "successedGetEventValuteTwo", "valuteTwo", "takeTimeValuteTwo");
        }
    }

    [OnData("exchangeAvailableValute"), Awaited, Once]
    private void Exchange(Player from, JsonObject message) =>
        Exchange(from, message, "successedGetAvailableEventValute", IsMarketOpen(from));

    [OnData("exchangeAutumnValute"), Awaited, Once]
    private void ExchangeInAutumn(Player from, JsonObject message) =>
        Exchange(from, message, "successedGetEventValuteAutumn", IsMarketOpen(from));

    [OnData("exchangeEasterValute"), Awaited, Once]
    private void ExchangeAtEaster(Player from, JsonObject message) =>
        Exchange(from, message, "successedGetEventValuteEaster", Season.Easter.Allows(Now));

    [OnData("exchangeNewYearValute"), Awaited, Once]
    private void ExchangeAtNewYear(Player from, JsonObject message)
    {
        // Once all is mended, this currency buys nothing more.
        if (Season.NewYear.Allows(Now) && from.Account.State.Number("collectedNYEvent") < Repairs
            && HandIn(from.Account, message, long.MaxValue) is { } count)
        {
            Purse.Add(from.Account, Purse.Second, count);
            Reply(from, "successedGetEventValuteNewYear", Belongings.Things, "valuteTwo");
        }
    }

    [OnData("buyEvents"), Awaited, Once]
    private void Buy(Player from, JsonObject message)
    {
        Account buyer = from.Account;
        bool isClothes = message.Text("typeOfPurchase") == "Clothes";
        string category = message.Text("categoryOfPurchase");
        string name = message.Text("nameOfPurchase");
        if (!IsMarketOpen(from) || EventShop.PriceAt(Now, isClothes ? "clothes" : "furniture", category, name) is not { } price
            || message.Number("count") != 1 || Purse.Has(buyer, Purse.First) < price
            || (isClothes && Belongings.OwnsClothes(buyer, category, name)))
        {
            World.Log("nothing to sell at the festival: " + World.Shorten(name));
            return;
        }

        Purse.Add(buyer, Purse.First, -price);
        Rewards.Give(buyer, isClothes ? "Clothes" : "Furniture", category, name);
        Reply(from, "successfulPurchaseEventValute", "eventValute", "valuteTwo", isClothes ? "buyedClothesUnity" : "buyedFurnitureUnity");
    }

    /// <summary>One more thing of the New Year location is whole again. Clients repeat the message: each repair counts once.</summary>
    [OnData("repairEventFurniture"), Awaited, Once]
    private void Repair(Player from, JsonObject message)
    {
        JsonObject state = from.Account.State;
        long done = state.Number("collectedNYEvent");
        if (Season.NewYear.Allows(Now) && from.Place?.Name is null or Holidays.Chalet
            && message.Number("currentRecipe", -1) == done && done < Repairs
            && Purse.Of(from.Account).Number("takeTime") <= Now && Purse.Has(from.Account, Purse.Second) >= PriceList.ChaletRepair)
        {
            state["collectedNYEvent"] = done + 1;
            Purse.Of(from.Account)["takeTime"] = Now + RepairRest;
            Purse.Add(from.Account, Purse.Second, -PriceList.ChaletRepair);
            Purse.Add(from.Account, Purse.First, RepairReward);
            TellPurse(from);
        }
    }

    /// <summary>A snowball earns a coin when it hits somebody who wasn't hit in the last hour.</summary>
    [OnData("setEventValuteSnowed"), Awaited, Once]
    private void Snowball(Player from, JsonObject message)
    {
        string id = message.Text("snowedID");
        JsonObject scared = from.Account.State.Section("scared");
        if (from.Beside(id) is null || !Season.Snowballs.Allows(Now))
        {
            return;
        }

        if (scared.Number(id) > Now)
        {
            from.TellData(new JsonObject { ["command"] = "yourFriendAlreadyScared", ["scaredID"] = id });
            return;
        }

        foreach (string over in scared.Where(s => s.Value.Number() <= Now).Select(s => s.Key).ToList())
        {
            scared.Remove(over);
        }

        scared[id] = Now + ScareLasts;
        Purse.Add(from.Account, Purse.Second, 1);
        from.TellData(new JsonObject
        {
            ["command"] = "successedGetEventValuteScared",
            ["valuteTwo"] = Purse.Has(from.Account, Purse.Second),
            ["scared"] = scared.Copy(),

            // Out of whoever is named here ghosts would leap.
            ["scaredID"] = "",
        });
    }

    /// <summary>The others see the snowball by the throw itself.</summary>
    [OnMultiplayer("setSnowed")]
    private void Snowed(Player from, JsonObject message)
    {
    }

    /// <summary>False if there is nothing to be had. That gets no answer, since the client takes any answer for the gift.</summary>
    private bool Gather(Player from, JsonObject message, string currency, string timer)
    {
        JsonObject purse = Purse.Of(from.Account);
        long friends = from.Account.OwnReader.Number(Purse.PlayingFriends);
        long coins = Math.Min(message.Number("countValute"), Math.Min(friends, MostFriends));
        if (purse.Number(timer) > Now || coins <= 0 || !IsMarketOpen(from))
        {
            return false;
        }

        purse[timer] = Now + GameTime.Day;
        Purse.Add(from.Account, currency, coins);
        return true;
    }

    /// <summary>One coin for each thing, as long as the day has coins left for this player, whoever swaps.</summary>
    private static void Exchange(Player from, JsonObject message, string reply, bool isOpen)
    {
        Account account = from.Account;
        if (!isOpen || HandIn(account, message, Purse.Swaps(account)) is not { } count)
        {
            return;
        }

        Purse.Add(account, Purse.First, count);
        Purse.SetSwaps(account, Purse.Swaps(account) - count);
        Reply(from, reply, [Belongings.Things, "countValute", .. Purse.SwapsLeft]);
    }

    /// <summary>Takes what a player hands in to be swapped, and tells how many things they are; null if that can't be done.</summary>
    private static long? HandIn(Account account, JsonObject message, long most)
    {
        if (Belongings.Read(account, message.Object("thingsForExchange")) is not { Count: > 0 } things
            || things.Any(thing => !Catalogue.Read("Shops/ThingsPrice.json").ContainsKey(thing.Key))
            || things.Sum(thing => thing.Value.Number()) is not { } count || count > most)
        {
            return null;
        }

        Belongings.Take(account, things);
        return count;
    }

    /// <summary>In a summer festival of somebody's own the sellers stay as long as the place.</summary>
    private bool IsMarketOpen(Player from) =>
        markets.Any(season => season.Allows(Now)) || from.Place is { Name: "SummerFest2021", Owner: not null };

    private static void TellPurse(Player to) => to.TellData(to.Account.CopyInto(
        new JsonObject { ["command"] = "successedGetEventValute", ["collected"] = to.Account.State.Number("collectedNYEvent") },
        "countValute", "takeTime", "valuteTwo"));
}
