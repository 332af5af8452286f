namespace Pelmora.LocalWorld;

/// <summary>Who plays three in a row against whom.</summary>
internal sealed class Duels(World world)
{
    /// <summary>A duel in which nothing is said for so many seconds is over: a side that gives up waiting tells nobody.</summary>
    private const int LongestSilence = 100;

    /// <summary>No game against the bot is played in fewer seconds.</summary>
    public const int ShortestGame = 15;

    /// <summary>
    /// In an account: from when on its player may tell of a game's end. It outlives the line and the world, as the game does.
    /// </summary>
    public const string ResultCountsFrom = "resultCountsFrom";

    private const string BotsPlace = "Beach";

    private readonly Dictionary<string, Duel> duels = new(StringComparer.Ordinal);

    public bool IsPlaying(string id) => duels.TryGetValue(id, out Duel? duel) && world.Now - duel.HeardAt <= LongestSilence;

    public bool ArePlaying(string one, string other) => IsPlaying(one) && duels[one].Against(one) == other;

    /// <summary>May one hand a part of the game to the other? That keeps their duel alive, and the first board begins it.</summary>
    public bool Pass(string one, string other, bool isBoard = false)
    {
        if (!duels.TryGetValue(one, out Duel? duel) || duel.Against(one) != other)
        {
            return false;
        }

        duel.HeardAt = world.Now;
        if (isBoard && !duel.HasBoard)
        {
            duel.HasBoard = true;
            Count(one);
            Count(other);
        }

        return true;
    }

    public void Begin(string one, string other)
    {
        Leave(one);
        Leave(other);
        world.Offers.Engage("busy", one, other);
        duels[one] = duels[other] = new Duel(one, other) { HeardAt = world.Now };
    }

    /// <summary>
    /// A player tells of a game's end. It counts if a duel of theirs was begun and not yet told of. Nobody says when a game against
    /// the bot begins: that one counts only where the bot stands, and when there has been time to play it.
    /// </summary>
    public bool Finish(Player player)
    {
        End(player.Id);
        bool counts = player.Account.OwnReader.Number(ResultCountsFrom) is > 0 and var from && from <= world.Now;
        if (counts)
        {
            BeginAnew(player);
        }

        return counts;
    }

    /// <summary>A player has no game to tell of yet: they have just come, or have given up what they played.</summary>
    public void BeginAnew(Player player)
    {
        if (player.Place?.Name == BotsPlace && player.Multiplayer is not Neighbour)
        {
            player.Account.Own[ResultCountsFrom] = world.Now + ShortestGame;
        }
        else if (player.Account.OwnReader.Has(ResultCountsFrom))
        {
            player.Account.Own.Remove(ResultCountsFrom);
        }
    }

    /// <summary>A player is gone in the middle of a game: the other one's machine plays on.</summary>
    public void Leave(string id)
    {
        if (End(id) is { } other)
        {
            Count(other);
            world.Find(other)?.Tell(new JsonObject { ["command"] = "playerDisonnectedMatchThreeGame", ["userID"] = id });
        }
    }

    /// <summary>There is a game whose result will count: the two have a board, or one is left to the machine.</summary>
    private void Count(string id) => world.Accounts.Find(id)!.Own[ResultCountsFrom] = world.Now;

    /// <summary>Tells who the opponent was.</summary>
    private string? End(string id)
    {
        string? other = duels.Remove(id, out Duel? duel) ? duel.Against(id) : null;
        if (other is not null)
        {
            duels.Remove(other);
        }

        return other;
    }

    private sealed record Duel(string One, string Other)
    {
        public long HeardAt { get; set; }

        public bool HasBoard { get; set; }

        public string Against(string id) => id == One ? Other : One;
    }
}
