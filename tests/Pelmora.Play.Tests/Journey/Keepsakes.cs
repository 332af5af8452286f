/*
 * Takes a snapshot of the client's state as plain strings and a flag, so that the record's own
 * equality can compare two days. The lists are sorted and joined, because arrays would compare by
 * reference and their order isn't to count.
 */
using Pelmora.Client;

namespace Pelmora.Play.Tests;

/// <summary>All that a player expects to find again after a restart.</summary>
internal sealed record Keepsakes(string Id, string Language, bool MusicOn, string Possessions, string Room)
{
    public static Keepsakes Now()
    {
        Json state = GameManager.initializationData;
        IEnumerable<string> room = state["interiorUnity"]["0"]["Furniture"].Select(piece => piece.Write());
        return new(GameManager.user_id, GameManager.language, GameManager.musicOn, Lines(Journey.Possessions(state)), Lines(room));
    }

    private static string Lines(IEnumerable<string> lines) => string.Join('\n', lines.Order(StringComparer.Ordinal));
}
