namespace Pelmora.LocalWorld;

/// <summary>
/// A client whose line is lost can't know whether its last messages have arrived, and sends them again. So that they are known, each has a
/// number of its own, its "deed". What is to happen <see cref="OnceAttribute">once</see> is then answered as at the first time, whatever has
/// happened since; but what the answers say of somebody's state, they say as that is by now. What has no number is always meant anew.
/// </summary>
internal static class Repetitions
{
    /// <summary>
    /// More seconds than pass before a client finds that its line was dead. What it sends again then comes before all that is new on that line.
    /// </summary>
    private const int LongestDoubt = 90;

    /// <summary>More than anybody can do in that time.</summary>
    private const int Most = 200;

    /// <summary>Answers a message that has counted already. False if it comes for the first time.</summary>
    public static bool Answer(World world, Player from, bool overMultiplayer, JsonObject message)
    {
        if (from.Account.Own.Object(Counted(overMultiplayer)).Member(Deed(message)) is not JsonArray lines)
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
        if (Deed(message) is not { Length: > 0 } deed)
        {
            return;
        }

        // By the real time: the next world's clock may be set to another day.
        long now = world.Now - world.ClockOffset;
        JsonObject counted = from.Account.Own.Section(Counted(overMultiplayer));
        counted[deed] = new JsonArray(Told(false), Told(true), now);
        while (counted.Count > Most || !(counted.GetAt(0).Value!.AsArray()[^1].Number() >= now - LongestDoubt))
        {
            counted.RemoveAt(0);
        }

        JsonArray Told(bool overMultiplayer) => [.. answers.Where(answer => answer.OverMultiplayer == overMultiplayer)
            .Select(answer => About(world, from, answer.Message).Shorten(answer.Message))];
    }

    /// <summary>Whose state an answer tells.</summary>
    private static Account About(World world, Player from, JsonObject answer) =>
        world.Accounts.Find(answer.Text("userID")) ?? from.Account;

    /// <summary>
    /// Under this name an account keeps what has counted over a connection, each with its answers (those over the data connection, then the
    /// others) and its time.
    /// </summary>
    private static string Counted(bool overMultiplayer) => overMultiplayer ? "hasCountedForOthers" : "hasCounted";

    private static string Deed(JsonObject message) => $"{message.Member("deed").Number()}";
}
