using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Who plays three in a row against whom.</summary>
internal sealed class Duels(World world)
{
    private readonly Dictionary<string, string> opponents = new(StringComparer.Ordinal);

    public bool IsPlaying(string id) => opponents.ContainsKey(id);

    public bool AreOpponents(string one, string other) => opponents.GetValueOrDefault(one) == other;

    public void Begin(string one, string other)
    {
        opponents[one] = other;
        opponents[other] = one;
    }

    public void End(string id)
    {
        if (opponents.Remove(id, out string? other))
        {
            opponents.Remove(other);
        }
    }

    /// <summary>A player is gone in the middle of a game: the other one's machine plays on.</summary>
    public void Leave(Player player)
    {
        if (opponents.TryGetValue(player.Id, out string? other))
        {
            End(player.Id);
            world.Find(other)?.Tell(new JsonObject { ["command"] = "playerDisonnectedMatchThreeGame", ["userID"] = player.Id });
        }
    }
}
