using System.Text.Json.Nodes;
using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld;

/// <summary>Festivals: their currencies, what is exchanged for them, and what they buy.</summary>
internal sealed class FestivalCommands(World world) : Commands(world)
{
    public const int ScareLasts = GameTime.Hour;

    private const int MostFriends = 40;
    private const int Repairs = 9;
    private const int RepairReward = 15;
    private const int RepairRest = GameTime.Hour;

    /// <summary>The gift for friends who play: one coin for each, once a day.</summary>
    [OnData("takeEventValute")]
    [OnData("setEventValute")]
    private void Take(Player from, JsonObject message)
    {
        if (Gather(from, message, Purse.First, "takeTime"))
        {
            TellPurse(from);
        }
    }

    [OnData("setEventValuteTwo")]
    private void TakeSecond(Player from, JsonObject message)
    {
        if (!Gather(from, message, Purse.Second, "takeTimeValuteTwo"))
        {
            return;
        }

        from.TellData(new JsonObject
        {
            ["command"] = "successedGetEventValuteTwo",
            ["valuteTwo"] = Purse.Has(from.Account, Purse.Second),
            ["takeTimeValuteTwo"] = Purse.Of(from.Account).Number("takeTimeValuteTwo"),
        });
    }

    [OnData("exchangeAvailableValute")]
    private void Exchange(Player from, JsonObject message) =>
        Exchange(from, message, "successedGetAvailableEventValute", Purse.First, "countValute", "availableExchangeValute");

    [OnData("exchangeAutumnValute")]
    private void ExchangeInAutumn(Player from, JsonObject message) =>
        Exchange(from, message, "successedGetEventValuteAutumn", Purse.First, "countValute", "availableAutumnValute");

    [OnData("exchangeEasterValute")]
    private void ExchangeAtEaster(Player from, JsonObject message) =>
        Exchange(from, message, "successedGetEventValuteEaster", Purse.First, "countValute", null);

    [OnData("exchangeNewYearValute")]
    private void ExchangeAtNewYear(Player from, JsonObject message)
    {
        // Once all is mended, this currency buys nothing more.
        if (from.Account.State.Number("collectedNYEvent") < Repairs)
        {
            Exchange(from, message, "successedGetEventValuteNewYear", Purse.Second, "valuteTwo", null);
        }
    }

    [OnData("buyEvents")]
    private void Buy(Player from, JsonObject message)
    {
        Account buyer = from.Account;
        bool isClothes = message.Text("typeOfPurchase") == "Clothes";
        string category = message.Text("categoryOfPurchase");
        string name = message.Text("nameOfPurchase");
        if (EventShop.Price(isClothes ? "clothes" : "furniture", category, name, "priceEventValute") is not { } price
            || message.Number("count") != 1 || Purse.Has(buyer, Purse.First) < price
            || (isClothes && Belongings.OwnsClothes(buyer, category, name)))
        {
            World.Log("nothing to sell at the festival: " + World.Shorten(name));
            return;
        }

        Purse.Add(buyer, Purse.First, -price);
        Rewards.Give(buyer, isClothes ? "Clothes" : "Furniture", category, name);
        string owned = isClothes ? "buyedClothesUnity" : "buyedFurnitureUnity";
        from.TellData(new JsonObject
        {
            ["command"] = "successfulPurchaseEventValute",
            ["eventValute"] = Purse.Has(buyer, Purse.First),
            ["valuteTwo"] = Purse.Has(buyer, Purse.Second),
            [owned] = buyer.State.Section(owned).Copy(),
        });
    }

    /// <summary>One more thing of the New Year location is whole again. Clients repeat the message: each repair counts once.</summary>
    [OnData("repairEventFurniture")]
    private void Repair(Player from, JsonObject message)
    {
        JsonObject state = from.Account.State;
        long done = state.Number("collectedNYEvent");
        if (from.Place?.Name == Holidays.Chalet && message.Number("currentRecipe", -1) == done && done < Repairs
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
    [OnData("setEventValuteSnowed")]
    private void Snowball(Player from, JsonObject message)
    {
        string id = message.Text("snowedID");
        JsonObject scared = from.Account.State.Section("scared");
        if (from.Beside(id) is null)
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
        long coins = Math.Min(message.Number("countValute"), Math.Min(from.PlayingFriends, MostFriends));
        if (purse.Number(timer) > Now || coins <= 0)
        {
            return false;
        }

        purse[timer] = Now + GameTime.Day;
        Purse.Add(from.Account, currency, coins);
        return true;
    }

    /// <summary>One coin for each thing, as long as there are coins left for this player.</summary>
    private static void Exchange(Player from, JsonObject message, string reply, string currency, string balance, string? cap)
    {
        Account account = from.Account;
        JsonObject things = message.Object("thingsForExchange") ?? [];
        long count = things.Sum(thing => Math.Clamp(thing.Value.Number() ?? 0, 0, 1_000_000));
        if (things.Count == 0 || things.Any(thing => !Catalogue.Read("Shops/ThingsPrice.json").ContainsKey(thing.Key))
            || !Belongings.Has(account, things)
            || (cap is not null && count > account.State.Number(cap)))
        {
            return;
        }

        Belongings.Take(account, things);
        Purse.Add(account, currency, count);
        var answer = new JsonObject
        {
            ["command"] = reply, ["thingsInventoryUnity"] = Belongings.ThingsOf(account), [balance] = Purse.Has(account, currency),
        };
        if (cap is not null)
        {
            account.State[cap] = account.State.Number(cap) - count;
            answer[cap] = account.State[cap].Copy();
        }

        from.TellData(answer);
    }

    private static void TellPurse(Player to) => to.TellData(new JsonObject
    {
        ["command"] = "successedGetEventValute",
        ["countValute"] = Purse.Has(to.Account, Purse.First),
        ["takeTime"] = Purse.Of(to.Account).Number("takeTime"),
        ["valuteTwo"] = Purse.Has(to.Account, Purse.Second),
        ["collected"] = to.Account.State.Number("collectedNYEvent"),
    });
}
