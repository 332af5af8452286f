namespace Pelmora.Client;

/// <summary>
/// How far the player has come with the prize boxes, and what the running game adds: first keys for the chains, then hearts.
/// </summary>
public sealed class BoxProgress
{
    internal const int Attempts = 6;
    private const int Rest = ServerDate.SecondsInDay;

    private readonly int keys;
    private readonly int hearts;

    public BoxProgress(Json catalogue)
    {
        Json state = State.Find("matchThree") ?? Json.Object();
        complete = state.Has("complete");
        currentBox = Math.Max(0, state.IntOf("currentBox"));
        Boxes = catalogue.Find("Boxes")?.Count ?? 0;
        Json needs = catalogue.Find("Needs", $"Need{currentBox}") ?? Json.Object();
        (maxKeys, maxHearts) = (needs.IntOf("n_keys"), needs.IntOf("n_hearts"));
        keys = Math.Min(state.IntOf("n_keys"), maxKeys);
        hearts = Math.Min(state.IntOf("n_hearts"), maxHearts);
    }

    /// <summary>Games that still count today, of as many as a day has. Null once all boxes are opened: nothing limits them then.</summary>
    public static (int Left, int Most)? Today => State.Find("matchThree") is not { } state ? (Attempts, Attempts)
        : state.Has("complete") ? null
        : (state.LongOf("time") > GameManager.instance.m_time ? 0 : state.IntOf("attempts", Attempts), Attempts);

    public bool complete { get; }

    public int currentBox { get; }

    public int Boxes { get; }

    public int maxKeys { get; }

    public int maxHearts { get; }

    public int collectedKeys { get; private set; }

    public int collectedHearts { get; private set; }

    /// <summary>A box is being opened.</summary>
    public bool HasBox => currentBox < Boxes;

    /// <summary>Keys count in this game; otherwise hearts do. That stays so until its end.</summary>
    public bool IsKeysStage => keys < maxKeys;

    public bool isBreakedChains => keys + collectedKeys >= maxKeys;

    /// <summary>How full the box is, from 0 to 1.</summary>
    public float Filled => maxHearts > 0 ? Math.Clamp((hearts + collectedHearts) / (float)maxHearts, 0, 1) : 1;

    public string Counter => IsKeysStage ? $"{keys + collectedKeys}/{maxKeys}" : $"{hearts + collectedHearts}/{maxHearts}";

    public void Count(int kind)
    {
        if (IsKeysStage)
        {
            collectedKeys += kind switch { BoardRules.Key => 1, BoardRules.TwoKeys => 2, _ => 0 };
        }
        else
        {
            collectedHearts += kind switch { BoardRules.Heart => 1, BoardRules.TwoHearts => 2, _ => 0 };
        }
    }

    /// <summary>
    /// Reports the game, and keeps its result in the state until the server's comes. Tells how many keys or hearts stay: half after a
    /// loss, and no more than the box needs.
    /// </summary>
    public int Report(bool isWon)
    {
        SocketMultiplayer.Send("endMatchThree", ("n_keys", collectedKeys), ("n_hearts", collectedHearts), ("res", isWon ? "win" : "loose"));
        if (State.Find("matchThree") is not { IsObject: true } state)
        {
            State["matchThree"] = state = Json.Object();
        }

        // Midnight may have brought back games since this one began.
        int attempts = state.IntOf("attempts", Attempts);
        state["attempts"] = attempts > 1 ? attempts - 1 : Attempts;
        if (attempts <= 1)
        {
            state["time"] = GameManager.instance.m_time + Rest;
        }

        int share = isWon ? 1 : 2;
        int keptKeys = Math.Min(collectedKeys / share, maxKeys - keys);
        int keptHearts = Math.Min(collectedHearts / share, maxHearts - hearts);
        state["n_keys"] = keys + keptKeys;
        state["n_hearts"] = hearts + keptHearts;
        return keptKeys + keptHearts;
    }
}
