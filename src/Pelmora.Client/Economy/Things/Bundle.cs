namespace Pelmora.Client;

/// <summary>
/// What the player picks for a parcel or a trade, out of the things that were there when the window opened. The kinds stay in the
/// order in which they were first picked.
/// </summary>
internal sealed class Bundle(int mostKinds = int.MaxValue)
{
    private readonly OrderedDictionary<string, int> stock =
        new(Owned.Things.Select(thing => KeyValuePair.Create(thing, Owned.CountOf(thing))));

    /// <summary>All that can be picked, the newest first.</summary>
    public IEnumerable<string> Stock => stock.Keys;

    /// <summary>Thing to count, as the messages carry it.</summary>
    public Json Picked { get; private set; } = Json.Object();

    public int InStock(string thing) => stock.GetValueOrDefault(thing);

    public int CountOf(string thing) => Picked.IntOf(thing);

    /// <summary>False if there is no more of the thing, or no room for another kind.</summary>
    public bool Add(string thing)
    {
        int count = CountOf(thing);
        if (count >= InStock(thing) || (count == 0 && Picked.Count >= mostKinds))
        {
            return false;
        }

        Picked[thing] = count + 1;
        return true;
    }

    /// <summary>False if none was picked.</summary>
    public bool TakeBack(string thing)
    {
        int count = CountOf(thing);
        if (count <= 1)
        {
            return Picked.Remove(thing);
        }

        Picked[thing] = count - 1;
        return true;
    }

    public void Clear() => Picked = Json.Object();
}
