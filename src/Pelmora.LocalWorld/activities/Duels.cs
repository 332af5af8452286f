using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Who plays three in a row against whom.</summary>
internal sealed class Duels(World world)
{
    /// <summary>A duel in which nothing is said for so many seconds is over: a side that gives up waiting tells nobody.</summary>
    private const int LongestSilence = 100;

    /// <summary>No game against the bot is played in fewer seconds.</summary>
    private const int ShortestGame = 15;

    private readonly Dictionary<string, Duel> duels = new(StringComparer.Ordinal);
    private readonly Dictionary<string, long> reportedAt = new(StringComparer.Ordinal);

    public bool IsPlaying(string id) => duels.TryGetValue(id, out Duel? duel) && world.Now - duel.HeardAt <= LongestSilence;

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
        duels[one] = duels[other] = new Duel(one, other) { HeardAt = world.Now };
        reportedAt.Remove(one);
        reportedAt.Remove(other);
    }

    /// <summary>
    /// A player tells of a game's end. False if there can't have been a game since their last word: nobody says when one against
    /// the bot begins, so only the time tells.
    /// </summary>
    public bool Finish(string id)
    {
        End(id);
        if (reportedAt.TryGetValue(id, out long last) && world.Now - last < ShortestGame)
        {
            return false;
        }

        reportedAt[id] = world.Now;
        return true;
    }

    /// <summary>A player is gone in the middle of a game: the other one's machine plays on.</summary>
    public void Leave(string id)
    {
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
