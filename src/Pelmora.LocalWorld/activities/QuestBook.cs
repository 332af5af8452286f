using System.Globalization;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Puts the quests into a player's book that nobody has to be asked for: the story, the festival's and the one of the day.</summary>
internal static class QuestBook
{
    private const int Day = 86_400;

    /// <summary>The calendar of the game is three hours ahead.</summary>
    private const int Ahead = 10_800;

    /// <summary>As many rows as the book has room for.</summary>
    private const int MainRows = 3;

    public static void Fill(Account account, long now)
    {
        JsonObject taken = account.State.Section("takenQuests");
        JsonObject festival = Rules.EventQuests(now);
        foreach (string over in taken.Section("event").Select(quest => quest.Key).Where(index => !festival.ContainsKey(index)).ToList())
        {
            taken.Section("event").Remove(over);
        }

        Take(account, "main", Rules.All.Object("MainQuests")!, MainRows);
        Take(account, "event", festival, 1);
        TakeDaily(account, (now + Ahead) / Day);
    }

    /// <summary>Some quest in the book waits for this deed.</summary>
    public static bool IsCounted(Account account, string action) => account.State.Section("takenQuests").Any(kind =>
        (kind.Value as JsonObject ?? []).Any(quest => QuestCommands.Find(kind.Key, quest.Key).Object("needs").Object("actions")?.ContainsKey(action) == true));

    private static void Take(Account account, string kind, JsonObject catalogue, int most)
    {
        JsonObject taken = account.State.Section("takenQuests").Section(kind);
        foreach ((string index, _) in catalogue)
        {
            if (taken.Count < most && !QuestCommands.IsCompleted(account, kind, index) && taken.TryAdd(index, 1))
            {
                account.Changed = true;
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
        account.State.Section("takenQuests")["daily"] = new JsonObject { [index] = 1 };
        foreach ((string action, _) in catalogue.Object(index).Object("needs").Object("actions") ?? [])
        {
            account.State.Section("questVariables").Remove(action);
        }

        account.Changed = true;
    }
}
