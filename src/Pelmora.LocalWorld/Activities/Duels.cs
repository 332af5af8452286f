using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Who plays three in a row against whom.</summary>
internal sealed class Duels(World world)
{
    /// <summary>A duel in which nothing is said for so many seconds is over: a side that gives up waiting tells nobody.</summary>
    private const int LongestSilence = 100;

    /// <summary>No game against the bot is played in fewer seconds.</summary>
    private const int ShortestGame = 15;

    private const string BotsPlace = "Beach";

    private readonly Dictionary<string, Duel> duels = new(StringComparer.Ordinal);

    /// <summary>Those who have begun a duel, and have neither given it up nor told its result.</summary>
    private readonly HashSet<string> untold = new(StringComparer.Ordinal);

    /// <summary>When each player last ended a game or left a place: no game of theirs began before that.</summary>
    private readonly Dictionary<string, long> freeSince = new(StringComparer.Ordinal);

    public bool IsPlaying(string id) => duels.TryGetValue(id, out Duel? duel) && world.Now - duel.HeardAt <= LongestSilence;

    public bool ArePlaying(string one, string other) => IsPlaying(one) && duels[one].Against(one) == other;

    /// <summary>May one hand a part of the game to the other? That keeps their duel alive.</summary>
    public bool Pass(string one, string other)
    {
        if (!duels.TryGetValue(one, out Duel? duel) || duel.Against(one) != other)
        {
            return false;
        }

        duel.HeardAt = world.Now;
        return true;
    }

    public void Begin(string one, string other)
    {
        Leave(one);
        Leave(other);
        world.Offers.Engage(one);
        world.Offers.Engage(other);
        duels[one] = duels[other] = new Duel(one, other) { HeardAt = world.Now };
        untold.UnionWith([one, other]);
    }

    /// <summary>
    /// A player tells of a game's end. It counts if a duel of theirs was begun and not yet told of. Nobody says when a game against
    /// the bot begins: that one counts only where the bot stands, and when there has been time to play it.
    /// </summary>
    public bool Finish(Player player)
    {
        End(player.Id);
        bool hadTime = !freeSince.TryGetValue(player.Id, out long since) || world.Now - since >= ShortestGame;
        if (!untold.Remove(player.Id) && !(player.Place?.Name == BotsPlace && hadTime))
        {
            return false;
        }

        freeSince[player.Id] = world.Now;
        return true;
    }

    /// <summary>A player is gone in the middle of a game: the other one's machine plays on.</summary>
    public void Leave(string id)
    {
        untold.Remove(id);
        freeSince[id] = world.Now;
        if (End(id) is { } other)
        {
            world.Find(other)?.Tell(new JsonObject { ["command"] = "playerDisonnectedMatchThreeGame", ["userID"] = id });
        }
    }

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

        public string Against(string id) => id == One ? Other : One;
    }
}
