namespace Pelmora.Client;

/// <summary>A quest as its catalogue describes it. What the record lacks reads as nothing.</summary>
public sealed record Quest(QuestKind Kind, string Index)
{
    public string Key => Kind.Name + Index;

    public string Title => Shared.Text($"Title{Kind.TextKey}{Index}");

    public string Description => Shared.Text($"Desc{Kind.TextKey}{Index}");

    public bool IsKnown => Kind.Catalogue?.Has(Index) == true;

    /// <summary>The name of the giver's portrait; empty for a quest that nobody gives.</summary>
    public string Character => Find("character")?.Text ?? "";

    /// <summary>What it costs to finish it at once; null if the record doesn't say.</summary>
    public Price? SkipPrice => Find("price") is { } price && price.Has("cost") ? Price.Of(price, "valute", "cost") : null;

    public Json Rewards => Find("rewards") ?? Json.Object();

    /// <summary>The things first, then the deeds.</summary>
    public IEnumerable<QuestNeed> Needs
    {
        get
        {
            Json things = Find("needs", "things") ?? Json.Object();
            Json actions = Find("needs", "actions") ?? Json.Object();
            return things.Names.Concat(actions.Names)
                .Select(name => new QuestNeed(name, (actions.Has(name) ? actions : things).IntOf(name), IsThing: things.Has(name)));
        }
    }

    public bool IsDone => Needs.All(need => need.IsMet);

    public bool WaitsFor(string deed) => Find("needs", "actions")?.Has(deed) == true;

    private Json? Find(params ReadOnlySpan<string> path) => Kind.Catalogue?.Find(Index)?.Find(path);
}
