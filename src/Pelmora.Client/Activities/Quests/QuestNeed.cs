namespace Pelmora.Client;

/// <summary>A thing to own or a deed to do, so many times.</summary>
public sealed record QuestNeed(string Name, int Count, bool IsThing)
{
    /// <summary>How far the player has come, at most <see cref="Count"/>. The server's counter goes before the inventory.</summary>
    public int Done => Math.Min(
        Count,
        State.Find("questVariables") is { } counters && counters.Has(Name) ? counters.IntOf(Name)
            : Owned.CountOf(Name));

    public bool IsMet => Done == Count;
}
