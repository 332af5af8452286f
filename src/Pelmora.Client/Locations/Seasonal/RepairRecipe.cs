namespace Pelmora.Client;

/// <summary>One repair of the chalet: the things to collect for it, and what the broken decoration turns into.</summary>
internal sealed record RepairRecipe(string[] ToCollect, string Repaired)
{
    private const string Key = "NYInteractive";

    /// <summary>Fetches all recipes into the state. What is there stays if the file doesn't come.</summary>
    public static IEnumerator Load()
    {
        yield return AssetsManager.instance.LoadJson(Key, "//EventsInteractive//NYInteractive.json");
        if (AssetsManager.instance.getJSON(Key) is { Count: > 0 } recipes)
        {
            State[Key] = recipes;
        }
    }

    /// <summary>Null after the last repair, and for a recipe that isn't complete.</summary>
    public static RepairRecipe? Find(int number) =>
        State.Find(Key)?.ElementAtOrDefault(number) is { } recipe
            && recipe.Find("ToCollect") is { } items && recipe.TextOf("Repaired") is { Length: > 0 } repaired
            ? new RepairRecipe([.. items.Names], repaired)
            : null;
}
