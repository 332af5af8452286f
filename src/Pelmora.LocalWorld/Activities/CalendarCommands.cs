using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>The stamp of the day, and the doors of December.</summary>
internal sealed class CalendarCommands(World world) : Commands(world)
{
    private const int AdventDays = 21;

    /// <summary>A client asks once, at its own midnight, and its clock may be a second or two ahead.</summary>
    private const int ClockLeeway = 3;

    /// <summary>Moves on to the next day once the stamp of the last one is a day old.</summary>
    public static void TurnPage(Account account, long now)
    {
        JsonObject state = account.State;
        if (state.Number("takeGiftEntries") == 0 || state.Number("timestampCalendar") + GameTime.Day > now)
        {
            return;
        }

        JsonObject months = Rules.All.Object("CalendarEntriesExtended2020")!;
        state["takeGiftEntries"] = 0;
        state["currentDay"] = state.Number("currentDay") + 1;
        if (state.Number("currentDay") > months.Object("month" + state.Text("currentMonth"))!.Count)
        {
            state["currentDay"] = 1;
            state["currentMonth"] = (state.Number("currentMonth") % months.Count) + 1;
        }
    }

    [OnData("takeGiftCalendarEntries"), Awaited, Once]
    private void Stamp(Player from, JsonObject message)
    {
        Account account = from.Account;
        TurnPage(account, Now);
        JsonObject state = account.State;
        if (state.Number("takeGiftEntries") != 0)
        {
            return;
        }

        JsonObject? gift =
            Rules.All.Object("CalendarEntriesExtended2020").Object("month" + state.Text("currentMonth")).Object(state.Text("currentDay"));
        state["takeGiftEntries"] = 1;
        state["timestampCalendar"] = Now;
        account.GoldCoins += gift.Number("goldCoins");
        account.Diamonds += gift.Number("diamonds");
        var reply = new JsonObject { ["command"] = "successfullyTakeGiftEntries" };
        if (gift.Object("clothes").Member(account.Gender) is JsonArray clothes)
        {
            JsonObject given = Rewards.Give(account, "Clothes", clothes[0].Text(), clothes[1].Text());
            if (given.Text("Type") == "Clothes")
            {
                reply["clothesCategory"] = clothes[0].Text();
                reply["clothesName"] = clothes[1].Text();
                account.CopyInto(reply, "buyedClothesUnity");
            }
            else
            {
                reply["rewards"] = new JsonArray(given);
            }
        }

        from.TellData(account.CopyInto(reply, "goldCoins", "diamonds"));
    }

    [OnData("check_advent_reward"), Once]
    private void Advent(Player from, JsonObject message)
    {
        Account account = from.Account;
        JsonObject opened = account.Own.Section("advent");
        var rewards = new JsonArray();
        int daysGone = GameTime.DayOf(Now + ClockLeeway).DayNumber - Season.AdventEve.DayNumber;
        int open = Season.Advent.IsOn(Now) ? Math.Min(AdventDays, daysGone) : 0;
        for (int day = 1; day <= open; day++)
        {
            string key = day.ToString(CultureInfo.InvariantCulture);
            if (Catalogue.Read("AdventCalendar2022.json").Object(key) is { } gift && opened.TryAdd(key, 1))
            {
                Give(account, gift);
                rewards.Add(key);
            }
        }

        if (rewards.Count > 0)
        {
            from.TellData(account.CopyInto(
                new JsonObject { ["command"] = "successfully_get_advent", ["rewards"] = rewards },
                "buyedClothesUnity", "buyedFurnitureUnity", "thingsInventoryUnity", "goldCoins", "diamonds"));
        }
    }

    private static void Give(Account account, JsonObject gift)
    {
        switch (gift.Text("type"))
        {
            case "clothes":
                Belongings.GiveClothes(account, gift.Text("category"), gift.Text("name"));
                break;
            case "furniture":
                Belongings.GiveFurniture(account, gift.Text("category"), gift.Text("name"));
                break;
            case "potion":
                Belongings.Give(account, gift.Text("name"), gift.Number("count", 1));
                break;
            case "diamonds":
                account.Diamonds += gift.Number("count");
                break;
            default:
                account.GoldCoins += gift.Number("count");
                break;
        }
    }
}
