using System.Globalization;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>
/// Puts the quests into a player's book that nobody has to be asked for: the story, the festival's and the one of the day.
/// </summary>
internal static class QuestBook
{
    /// <summary>As many rows as the book has room for.</summary>
    private const int MainRows = 3;

    /// <summary>A quest ends with its festival, unless all is done and the player only has to say so.</summary>
    public static void Fill(Account account, long now)
    {
        JsonObject taken = account.State.Section("takenQuests").Section("event");
        JsonObject festival = Rules.EventQuests(now);
        foreach (string over in taken.Select(quest => quest.Key)
            .Where(index => !festival.ContainsKey(index) && !QuestCommands.IsDone(account, "event", index)).ToList())
        {
            taken.Remove(over);
        }

        Take(account, "main", Rules.All.Object("MainQuests")!, MainRows);
        Take(account, "event", festival, 1);
        TakeDaily(account, GameTime.DayNumber(now));
    }

    /// <summary>The festivals' quests that a player must know of: the day's, and one that waits in the book.</summary>
    public static JsonObject EventQuests(Account account, long now) =>
        Rules.EventQuests(now, kept: account.State.Section("takenQuests").Section("event"));

    /// <summary>Midnight has passed since the book was last filled.</summary>
    public static bool IsOfYesterday(Account account, long now) =>
        account.OwnReader.Number("questDay") is > 0 and var day && day != GameTime.DayNumber(now);

    /// <summary>Gives the new day's quests to somebody who has played past midnight.</summary>
    public static void TurnDay(Player player, long now)
    {
        if (IsOfYesterday(player.Account, now))
        {
            Fill(player.Account, now);
            Tell(player, now);
        }
    }

    /// <summary>Announces a new quest. One of a festival may have come up since the player was told of all others.</summary>
    public static void Tell(Player player, long now)
    {
        player.TellData(player.Account.CopyInto(new JsonObject { ["command"] = "successfullySetQuestVariables" }, "questVariables"));
        player.TellData(player.Account.CopyInto(
            new JsonObject { ["command"] = "successfullyGetQuest", ["EventQuests"] = EventQuests(player.Account, now) }, "takenQuests"));
    }

    /// <summary>Some quest in the book waits for this deed.</summary>
    public static bool IsCounted(Account account, string action) => account.State.Section("takenQuests").Any(kind =>
        (kind.Value as JsonObject ?? [])
            .Any(quest => QuestCommands.Find(kind.Key, quest.Key).Object("needs").Object("actions")?.ContainsKey(action) == true));

    /// <summary>
    /// Counts for a new quest what was done before it and can't be done again: there are only so many people to like or befriend,
    /// and so many steps in a career; and after the last prize box a client tells of no more duels.
    /// </summary>
    public static void Credit(Account account, JsonObject quest)
    {
        JsonObject state = account.State;
        foreach ((string deed, JsonNode? needed) in quest.Object("needs").Object("actions") ?? [])
        {
            long done = deed switch
            {
                "likeAction" => state.Section("whoLiked").Count,
                "takeLikeAction" => state.Number("likes"),
                "addFriendAction" => state.Section("friendsList").Count,
                "promoteProfessionAction" => state.Section("professionsUnity").Sum(career => (career.Value.Number() ?? 1) - 1),
                "upRelationshipsRelationships3Action" =>
                    state.Section("relationships").Count(friend => FriendCommands.Level(account, friend.Key) >= 3),
                "duelAction" => state.Object("matchThree").Number("complete"),
                _ => 0,
            };
            done = Math.Min(done, needed.Number() ?? 0);
            if (done > state.Section("questVariables").Number(deed))
            {
                state.Section("questVariables")[deed] = done;
            }
        }
    }

    private static void Take(Account account, string kind, JsonObject catalogue, int most)
    {
        JsonObject taken = account.State.Section("takenQuests").Section(kind);
        foreach ((string index, JsonNode? quest) in catalogue)
        {
            if (taken.Count < most && !QuestCommands.IsCompleted(account, kind, index) && taken.TryAdd(index, 1))
            {
                Credit(account, (JsonObject)quest!);
            }
        }
    }

    /// <summary>Every day another one, whatever became of the last.</summary>
    private static void TakeDaily(Account account, long day)
    {
        if (account.Own.Number("questDay") == day)
        {
            return;
        }

        JsonObject catalogue = Rules.All.Object("DailyQuests")!;
        string index = (day % catalogue.Count).ToString(CultureInfo.InvariantCulture);
        account.Own["questDay"] = day;
        account.State.Section("completedQuests")["daily"] = new JsonObject();
        account.State.Section("takenQuests").Remove("daily");
        foreach ((string action, _) in catalogue.Object(index).Object("needs").Object("actions") ?? [])
        {
            if (!IsCounted(account, action))
            {
                account.State.Section("questVariables").Remove(action);
            }
        }

        account.State.Section("takenQuests")["daily"] = new JsonObject { [index] = 1 };
    }
}
