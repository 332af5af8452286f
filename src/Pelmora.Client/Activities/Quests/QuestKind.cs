namespace Pelmora.Client;

/// <summary>One of the four kinds of quests.</summary>
/// <param name="Name">As messages and the state spell it.</param>
/// <param name="CatalogueKey">Where the state keeps its quests.</param>
/// <param name="TextKey">What stands between "Title" or "Desc" and the index in the keys of its texts.</param>
public sealed record QuestKind(string Name, string CatalogueKey, string TextKey)
{
    public static readonly QuestKind Main = new("main", "MainQuests", "Main");
    public static readonly QuestKind Additional = new("additional", "AdditionalQuests", "Additional");
    public static readonly QuestKind Daily = new("daily", "DailyQuests", "Daily");
    public static readonly QuestKind Event = new("event", "EventQuests", "EventQuest");

    public static readonly IReadOnlyList<QuestKind> All = [Main, Additional, Daily, Event];

    public Json? Catalogue => State.Find(CatalogueKey);

    /// <summary>The quests of this kind that the player carries; null if the state doesn't list the kind.</summary>
    public Json? Book => State.Find("takenQuests", Name);

    /// <summary>The player has completed every quest of this kind; a day has only one.</summary>
    public bool IsExhausted => State.Find("completedQuests", Name) is { Count: > 0 } done
        && (this == Daily || Catalogue?.Names.All(done.Contains) == true);

    public IEnumerable<Quest> Taken => (Book?.Names ?? []).Select(index => new Quest(this, index));

    /// <summary>Those of the carried quests that have their row in the book: a festival and a day have room for one.</summary>
    public IEnumerable<Quest> Listed =>
        (this == Event ? Taken.Take(1) : this == Daily ? Taken.TakeLast(1) : Taken).Where(static quest => quest.IsKnown);
}
