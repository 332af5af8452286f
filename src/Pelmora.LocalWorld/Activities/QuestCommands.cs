namespace Pelmora.LocalWorld;

/// <summary>Quests: taken from people, counted here, paid here.</summary>
internal sealed class QuestCommands(World world) : Commands(world)
{
    internal const int MostAdditional = 2;

    private static readonly Dictionary<string, string> catalogues = new(StringComparer.Ordinal)
    {
        ["main"] = "MainQuests",
        ["additional"] = "AdditionalQuests",
        ["daily"] = "DailyQuests",
        ["event"] = "EventQuests",
    };

    [OnData("trackQuestEvent"), Once]
    private void Track(Player from, JsonObject message)
    {
        if (message.Whole("count", 1, 1000) is { } count)
        {
            Count(from, message.Text("event"), count);
        }
    }

    /// <summary>Counts a deed for the quests that wait for it, and never for more than they need.</summary>
    public static void Count(Player from, string name, long count = 1)
    {
        if (QuestBook.Needed(from.Account, name) is > 0 and var needed)
        {
            JsonObject deeds = QuestBook.Deeds(from.Account);
            deeds[name] = Math.Min(needed, deeds.Number(name) + count);
            from.TellData(from.Account.CopyInto(new JsonObject { ["command"] = "successfullySetQuestVariables" }, "questVariables"));
        }
    }

    /// <summary>Additional quests are given by people; all others come by themselves.</summary>
    [OnData("getQuest"), Awaited, Once]
    private void Take(Player from, JsonObject message)
    {
        string kind = message.Text("type");
        string index = message.Text("index");
        if (kind != "additional" || Find(kind, index) is null || IsCompleted(from.Account, kind, index)
            || IsTaken(from.Account, kind, index)
            || QuestBook.Taken(from.Account).Section(kind).Count >= MostAdditional)
        {
            return;
        }

        QuestBook.Enter(from.Account, kind, index);
        QuestBook.Tell(from, Now);
    }

    [OnData("tryCompleteQuest"), Awaited, Once]
    private void Complete(Player from, JsonObject message)
    {
        string kind = message.Text("type");
        string index = message.Text("index");
        if (!IsTaken(from.Account, kind, index) || !IsDone(from.Account, kind, index))
        {
            return;
        }

        Belongings.Take(from.Account, Find(kind, index).Object("needs").Object("things") ?? []);
        var reply = new JsonObject { ["command"] = "successfullyCompletedQuest" };
        Finish(from, kind, index, Now, reply);
        from.TellData(reply);
    }

    public static JsonObject? Find(string kind, string index) =>
        catalogues.TryGetValue(kind, out string? catalogue) ? Rules.All.Object(catalogue).Object(index) : null;

    public static bool IsTaken(Account account, string kind, string index) =>
        QuestBook.Taken(account).Object(kind)?.ContainsKey(index) == true;

    /// <summary>The player has all that a quest asks for.</summary>
    public static bool IsDone(Account account, string kind, string index) => Find(kind, index).Object("needs") is { } needs
        && (needs.Object("actions") ?? []).All(n => QuestBook.Deeds(account).Number(n.Key) >= (n.Value.Number() ?? 0))
        && Belongings.Has(account, needs.Object("things") ?? []);

    /// <summary>Pays a quest's rewards, opens what comes after it, and tells all of that in the reply.</summary>
    public static void Finish(Player player, string kind, string index, long now, JsonObject reply)
    {
        Account account = player.Account;
        JsonObject state = account.State;
        JsonObject quest = Find(kind, index)!;
        QuestBook.Taken(account).Section(kind).Remove(index);
        QuestBook.Completed(account).Section(kind)[index] = QuestBook.Done(kind, index, now);
        QuestBook.Fill(account, now);

        JsonObject rewards = quest.Object("rewards") ?? [];
        account.GoldCoins += rewards.Number("goldCoins");
        account.Diamonds += rewards.Number("diamonds");
        state["experience"] = state.Number("experience") + rewards.Number("experience");
        Belongings.GiveLuxury(account, rewards.Number("luxury"));
        var instead = new JsonArray();
        foreach ((string type, string table) in new[] { ("Clothes", "clothes"), ("InventoryThing", "things"), ("Furniture", "furniture") })
        {
            foreach (JsonObject? prize in (rewards.Object(table) ?? []).Select(r => r.Value as JsonObject))
            {
                if (type != "Clothes" || prize.Text("gender").Contains(account.Gender, StringComparison.Ordinal))
                {
                    JsonObject given = Rewards.Give(account, type, prize.Text("category"), prize.Text("name"), prize.Number("count", 1));
                    if (given.Text("Type") != type)
                    {
                        instead.Add(given);
                    }
                }
            }
        }

        if (instead.Count > 0)
        {
            reply["rewards"] = instead;
        }

        foreach (JsonObject? recipe in (rewards.Object("recipes") ?? []).Select(r => r.Value as JsonObject))
        {
            HobbyCommands.Learn(account, group: recipe.Text("category"), made: recipe.Text("name"));
            reply["newRecipe"] = 1;
        }

        if (rewards.Number("eventValute") is > 0 and var coins)
        {
            Purse.Award(player, coins);
        }

        reply["type"] = kind;
        reply["index"] = index;
        account.CopyInto(
            reply,
            "buyedClothesUnity", "buyedFurnitureUnity", "thingsInventoryUnity", "completedQuests", "questVariables", "takenQuests",
            "goldCoins", "diamonds", "luxury", "experience", "rating", "hobbieRecipe");
    }

    public static bool IsCompleted(Account account, string kind, string index) =>
        QuestBook.Completed(account).Object(kind)?.ContainsKey(index) == true;
}
