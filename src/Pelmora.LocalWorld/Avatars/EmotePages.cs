namespace Pelmora.LocalWorld;

/// <summary>The pages of a player's action menu. One shows seven icons; all but the last need one of them to lead on.</summary>
internal static class EmotePages
{
    private const int Icons = 7;

    /// <summary>Takes over what the player has chosen, as far as pages and emotes are the player's.</summary>
    public static void Arrange(Account account, JsonObject? chosen)
    {
        JsonObject owned = account.State.Section("buyedAnimations");
        JsonObject pages = account.State.Section("menuAnimations");
        foreach ((string page, _) in pages.ToList())
        {
            if (chosen.Object(page) is { } sent)
            {
                int room = page == Name(pages.Count) ? Icons : Icons - 1;
                pages[page] = Page(sent.Select(emote => emote.Key).Where(owned.ContainsKey).Take(room));
            }
        }
    }

    /// <summary>The name of the page that can be bought next.</summary>
    public static string Next(Account account) => Name(account.State.Section("menuAnimations").Count + 1);

    /// <summary>Adds a page. The seventh emote of the one before moves onto it.</summary>
    public static void Add(Account account)
    {
        JsonObject pages = account.State.Section("menuAnimations");
        string[] last = [.. (pages.Object(Name(pages.Count)) ?? []).Select(emote => emote.Key)];
        if (last.Length == Icons)
        {
            pages[Name(pages.Count)] = Page(last[..^1]);
        }

        pages[Next(account)] = Page(last.Skip(Icons - 1));
    }

    private static string Name(int page) => "menu" + page;

    private static JsonObject Page(IEnumerable<string> emotes) => Json.Table(emotes, 1);
}
