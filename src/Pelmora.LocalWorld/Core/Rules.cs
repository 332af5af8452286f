namespace Pelmora.LocalWorld;

/// <summary>The rules of the game that every client is told: quests, dialogs, levels, professions, prices that aren't in a shop.</summary>
internal static class Rules
{
    /// <summary>Rules that the content server serves as files too.</summary>
    private static readonly string[] served = ["RulesForThings", "DefaultGenF", "DefaultGenM"];

    public static JsonObject All { get; } = ReadAll();

    /// <summary>What a player owns at the very beginning.</summary>
    public static JsonObject NewPlayer { get; } = Read("NewPlayer");

    /// <summary>The quests of the seasons that are on at a time, and those that somebody has kept from another one.</summary>
    public static JsonObject EventQuests(long now, JsonObject? kept = null)
    {
        var quests = new JsonObject();
        foreach ((string index, JsonNode? node) in All.Object("EventQuests")!)
        {
            var quest = (JsonObject)node!.DeepClone();
            if (Season.Named(quest.Text("season")).IsOn(now) || kept?.ContainsKey(index) == true)
            {
                quest.Remove("season");
                quests[index] = quest;
            }
        }

        return quests;
    }

    private static JsonObject ReadAll()
    {
        var all = new JsonObject();
        foreach (string name in typeof(Rules).Assembly.GetManifestResourceNames()
            .Where(n => n.StartsWith("Rules/", StringComparison.Ordinal)))
        {
            foreach ((string key, JsonNode? value) in Read(name))
            {
                all.Add(key, value.Copy());
            }
        }

        foreach (string name in served)
        {
            all[name] = Read(name + ".json");
        }

        return all;
    }

    public static JsonObject Read(string name)
    {
        using Stream file = typeof(Rules).Assembly.GetManifestResourceStream(name)
            ?? throw new InvalidOperationException(name + " is missing from the program");
        using var reader = new StreamReader(file);
        return Json.ParseOwn(reader.ReadToEnd(), name) ?? throw new InvalidOperationException(name + " is no JSON object");
    }
}
