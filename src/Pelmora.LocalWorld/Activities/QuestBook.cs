using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>
/// Puts the quests into a player's book that nobody has to be asked for: the story, the festival's and the one of the day.
/// </summary>
internal static class QuestBook
{
    /// <summary>The day on which the book was filled last, among what only the world knows.</summary>
    public const string LastTurned = "questDay";

    /// <summary>The day whose own quest was given last.</summary>
    public const string LastDaily = "dailyQuestDay";

    /// <summary>As many rows as the book has room for.</summary>
    private const int MainRows = 3;

    /// <summary>The quests in the book by their kinds.</summary>
    public static JsonObject Taken(Account account) => account.State.Section("takenQuests");

    /// <summary>The completed quests by their kinds, with what is noted of each.</summary>
    public static JsonObject Completed(Account account) => account.State.Section("completedQuests");

    /// <summary>How often the player has done what the quests in the book ask for.</summary>
    public static JsonObject Deeds(Account account) => account.State.Section("questVariables");

    /// <summary>
    /// A quest ends with its festival or its day, unless all is done and the player only has to say so: then it waits, and the next one
    /// comes after it.
    /// </summary>
    public static void Fill(Account account, long now)
    {
        JsonObject festival = Rules.EventQuests(now);
        Forget(account, "event", index => !festival.ContainsKey(index));
        Renew(account, festival, now);
        Take(account, "main", Rules.All.Object("MainQuests")!, MainRows);
        Take(account, "event", festival, 1);
        TakeDaily(account, GameTime.DayNumber(now));
        account.Own[LastTurned] = GameTime.DayNumber(now);
    }

    /// <summary>What is noted of a completed quest. A festival's is done for this time, and new when the festival comes again.</summary>
    public static JsonNode Done(string kind, string index, long now) => kind == "event"
        ? Season.Named(Rules.All.Object("EventQuests").Object(index).Text("season")).LastBegin(now)
            .ToString("yyyy-MM-dd", CultureInfo.InvariantCulture)
        : 1;

    /// <summary>The festivals' quests that a player must know of: the day's, and one that waits in the book.</summary>
    public static JsonObject EventQuests(Account account, long now) =>
        Rules.EventQuests(now, kept: Taken(account).Section("event"));

    /// <summary>Midnight has passed since the book was last filled.</summary>
    public static bool IsOfYesterday(Account account, long now) =>
        account.OwnReader.Number(LastTurned) is > 0 and var day && day != GameTime.DayNumber(now);

    /// <summary>Gives the new day's quests to somebody who has played past midnight.</summary>
    public static void TurnDay(Player player, long now)
    {
        if (!IsOfYesterday(player.Account, now))
        {
            return;
        }

        string before = Book();
        Fill(player.Account, now);
        if (Book() != before)
        {
            Tell(player, now);
        }

        string Book() => Json.Write(Taken(player.Account)) + Json.Write(Completed(player.Account));
    }

    /// <summary>
    /// Announces a new quest. One of a festival may have come up since the player was told of all others, and what was completed yesterday
    /// or last year may be open again.
    /// </summary>
    public static void Tell(Player player, long now)
    {
        player.TellData(player.Account.CopyInto(new JsonObject { ["command"] = "successfullySetQuestVariables" }, "questVariables"));
        player.TellData(player.Account.CopyInto(
            new JsonObject { ["command"] = "successfullyGetQuest", ["EventQuests"] = EventQuests(player.Account, now) },
            "takenQuests", "completedQuests"));
    }

    /// <summary>How often the quests in the book want this deed; 0 if none waits for it.</summary>
    public static long Needed(Account account, string deed) =>
        (from kind in Taken(account)
         from quest in kind.Value as JsonObject ?? []
         select QuestCommands.Find(kind.Key, quest.Key).Object("needs").Object("actions").Number(deed)).DefaultIfEmpty().Max();

    /// <summary>Puts a quest into the book. What was done before doesn't count, unless another one counts it or it is for good.</summary>
    public static void Enter(Account account, string kind, string index)
    {
        JsonObject quest = QuestCommands.Find(kind, index)!;
        foreach ((string deed, _) in quest.Object("needs").Object("actions") ?? [])
        {
            if (Needed(account, deed) == 0)
            {
                Deeds(account).Remove(deed);
            }
        }

        Taken(account).Section(kind)[index] = 1;
        Credit(account, quest);
    }

    /// <summary>
    /// Counts for a new quest what was done before it and can't be done again: there are only so many people to like or befriend,
    /// and so many steps in a career; and after the last prize box a client tells of no more duels.
    /// </summary>
    private static void Credit(Account account, JsonObject quest)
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
            if (done > Deeds(account).Number(deed))
            {
                Deeds(account)[deed] = done;
            }
        }
    }

    private static void Take(Account account, string kind, JsonObject catalogue, int most)
    {
        JsonObject taken = Taken(account).Section(kind);
        foreach (string index in catalogue.Select(quest => quest.Key))
        {
            if (taken.Count < most && !taken.ContainsKey(index) && !QuestCommands.IsCompleted(account, kind, index))
            {
                Enter(account, kind, index);
            }
        }
    }

    /// <summary>Drops those quests of a kind that are over and not done.</summary>
    private static void Forget(Account account, string kind, Func<string, bool> isOver)
    {
        JsonObject taken = Taken(account).Section(kind);
        foreach (string over in taken.Select(quest => quest.Key)
            .Where(index => isOver(index) && !QuestCommands.IsDone(account, kind, index)).ToList())
        {
            taken.Remove(over);
        }
    }

    /// <summary>Opens the quest of a festival that was completed another time.</summary>
    private static void Renew(Account account, JsonObject festival, long now)
    {
        JsonObject completed = Completed(account).Section("event");
        foreach (string index in festival.Select(quest => quest.Key).Where(completed.ContainsKey))
        {
            JsonNode thisTime = Done("event", index, now);
            if (completed.Text(index) == "1")
            {
                // Noted before festivals came again: it counts for this one.
                completed[index] = thisTime;
            }
            else if (completed.Text(index) != thisTime.Text())
            {
                completed.Remove(index);
            }
        }
    }

    /// <summary>
    /// Every day another one, and none that the deeds for another quest would complete at once. For a rare fish only anglers are asked
    /// whose rod can bring it.
    /// </summary>
    private static void TakeDaily(Account account, long day)
    {
        if (account.Own.Number(LastDaily) == day)
        {
            return;
        }

        JsonObject taken = Taken(account).Section("daily");
        JsonObject completed = Completed(account).Section("daily");

        // On a day that is played again its quest would be the same.
        string[] last = [.. taken.Concat(completed).Select(quest => quest.Key)];
        Forget(account, "daily", _ => true);
        if (taken.Count > 0)
        {
            return;
        }

        JsonObject deeds = Deeds(account);
        JsonObject catalogue = Rules.All.Object("DailyQuests")!;
        string[] inTurn = [.. Enumerable.Range(0, catalogue.Count)
            .Select(ahead => ((day + ahead) % catalogue.Count).ToString(CultureInfo.InvariantCulture))
            .Where(index => (catalogue.Object(index).Object("needs").Object("things") ?? []).All(
                thing => FishingCommands.CanCatch(account, thing.Key)))];
        string index = inTurn.FirstOrDefault(index => !last.Contains(index) && !IsDoneAtOnce(index)) ?? inTurn[0];
        account.Own[LastDaily] = day;
        completed.Clear();
        Enter(account, "daily", index);

        bool IsDoneAtOnce(string index) => catalogue.Object(index).Object("needs").Object("actions") is { Count: > 0 } needs
            && needs.All(need => Needed(account, need.Key) > 0 && deeds.Number(need.Key) >= need.Value.Number());
    }
}
