using System.Security.Cryptography;

namespace Pelmora.LocalWorld;

/// <summary>
/// A client whose line is lost can't know whether its last messages have arrived, and sends them again, letter for letter. What is to
/// happen <see cref="OnceAttribute">once</see> is then answered as at the first time, whatever has happened since; but what the answers say
/// of somebody's state, they say as that is by now. Over the same connection, the same words are a second deed.
/// </summary>
internal static class Repetitions
{
    /// <summary>Under this name an account keeps what has counted, each with its answers: those over the data connection, then the others.</summary>
    public const string Kept = "hasCounted";

    /// <summary>More than a player can do in the minute before a loss is noticed.</summary>
    private const int Most = 40;

    /// <summary>Answers a message that has counted already. False if it comes for the first time.</summary>
    public static bool Answer(World world, Player from, bool overMultiplayer, JsonObject message)
    {
        if (!from.Account.OwnReader.Has(Kept) || Name(message) is not { } name
            || from.Counted.Contains((name, overMultiplayer ? from.Multiplayer : from.Data))
            || from.Account.Own.Object(Kept).Member(name) is not JsonArray lines)
        {
            return false;
        }

        Tell(lines[0], from.TellData);
        Tell(lines[1], from.Tell);
        return true;

        void Tell(JsonNode? answers, Action<JsonObject> tell) => ((JsonArray)answers!).Cast<JsonObject>()
            .Select(answer => About(world, from, answer).Complete(answer)).Where(from.Account.IsStillTrue).ToList().ForEach(tell);
    }

    /// <summary>Notes that a message has counted, and how it was answered.</summary>
    public static void Note(
        World world, Player from, bool overMultiplayer, JsonObject message, List<(bool OverMultiplayer, JsonObject Message)> answers)
    {
        if (Name(message) is not { } name)
        {
            return;
        }

        JsonObject counted = from.Account.Own.Section(Kept);
        counted[name] = new JsonArray(Told(false), Told(true));
        if (counted.Count > Most)
        {
            counted.RemoveAt(0);
        }

        if (from.Counted.Count >= Most)
        {
            from.Counted.Clear();
        }

        from.Counted.Add((name, overMultiplayer ? from.Multiplayer : from.Data));

        JsonArray Told(bool overMultiplayer) => [.. answers.Where(answer => answer.OverMultiplayer == overMultiplayer)
            .Select(answer => About(world, from, answer.Message).Shorten(answer.Message))];
    }

    /// <summary>Whose state an answer tells.</summary>
    private static Account About(World world, Player from, JsonObject answer) =>
        world.Accounts.Find(answer.Text("userID")) ?? from.Account;

    /// <summary>Every client notes in its messages when they were sent. Without that, nobody can tell one from its like.</summary>
    private static string? Name(JsonObject message) => message.ContainsKey("requestTime")
        ? Convert.ToHexStringLower(SHA256.HashData(Json.WriteBytes(message)).AsSpan(0, 8))
        : null;
}
