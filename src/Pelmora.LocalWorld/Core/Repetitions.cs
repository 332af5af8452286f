using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>
/// What was earned or promised, clients send again, letter for letter, if the line was lost soon afterwards: they can't know whether it has
/// arrived. It counts once, whatever has happened since, and is answered as at the first time. Over the same connections, the same words
/// are a second deed.
/// </summary>
internal static class Repetitions
{
    /// <summary>Under this name an account keeps what has counted, each with what its answer needs.</summary>
    private const string Kept = "hasCounted";

    /// <summary>More than a player can do in the minute before a loss is noticed.</summary>
    private const int Most = 20;

    /// <summary>What was noted with exactly this message; null if it comes for the first time.</summary>
    public static JsonNode? Find(Player from, JsonObject message) =>
        from.Account.OwnReader.Has(Kept) && Name(message) is { } name && !from.Counted.Contains((name, from.Data, from.Multiplayer))
            ? from.Account.Own.Object(Kept).Member(name).Copy()
            : null;

    /// <summary>Notes that a message has counted.</summary>
    public static void Note(Player from, JsonObject message, JsonNode? answer = null)
    {
        if (Name(message) is not { } name)
        {
            return;
        }

        JsonObject counted = from.Account.Own.Section(Kept);
        counted[name] = answer ?? 1;
        if (counted.Count > Most)
        {
            counted.RemoveAt(0);
        }

        if (from.Counted.Count >= Most)
        {
            from.Counted.Clear();
        }

        from.Counted.Add((name, from.Data, from.Multiplayer));
    }

    /// <summary>Notes a message that needs no answer. False if it has counted already.</summary>
    public static bool IsNew(Player from, JsonObject message)
    {
        bool isNew = Find(from, message) is null;
        if (isNew)
        {
            Note(from, message);
        }

        return isNew;
    }

    /// <summary>Every client notes in its messages when they were sent. Without that, nobody can tell one from its like.</summary>
    private static string? Name(JsonObject message) => message.ContainsKey("requestTime")
        ? Convert.ToHexStringLower(SHA256.HashData(Json.WriteBytes(message)).AsSpan(0, 8))
        : null;
}
