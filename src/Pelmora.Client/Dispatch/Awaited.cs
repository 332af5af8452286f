using System.Text;

namespace Pelmora.Client;

/// <summary>
/// What the player has asked of others, or said yes to, until they have seen what came of it. It lies on the disk: if the game ends or the
/// line is lost meanwhile, the state tells later that somebody is a friend or a partner now, and the player hears it then.
/// </summary>
internal static class Awaited
{
    public const string Friendship = "friendWasAdded";
    public const string Engagement = "successfullEngagement";
    public const string Wedding = "successfullWedding";

    /// <summary>Many a question is never answered.</summary>
    private const int Most = 50;

    /// <summary>What this game has told and what nobody has asked anew since.</summary>
    private static readonly HashSet<string> told = new(StringComparer.Ordinal);

    /// <summary>A network gives its players the same number on each server.</summary>
    private static string Key => $"{GameSettings.Current.ServerHost} {GameManager.platform} {GameManager.user_id}";

    private static DeviceStorage Files => new(Path.Combine(GameSettings.Current.DataFolder, "awaited"));

    /// <param name="outcome">The command that would tell of a yes.</param>
    /// <param name="userID">Whom it is about.</param>
    public static void Add(string outcome, string userID)
    {
        told.Remove($"{outcome} {userID}");

        // Whoever has ended a friendship alone may ask a friend again.
        if (NewsOf(outcome, userID) is null)
        {
            Keep(Read().Append($"{outcome} {userID}").Distinct().TakeLast(Most));
        }
    }

    /// <summary>Does the player hear of it for the first time? The answer comes again to whoever may have missed it.</summary>
    public static bool IsNews(string outcome, string userID) => told.Add($"{outcome} {userID}") || NewsOf(outcome, userID) is null;

    /// <summary>It has come about. The question may have come again meanwhile, and needs no answer any more.</summary>
    public static void Settle(string outcome, string userID, Func<bool> isSeen)
    {
        if (GUIManager.instance is { } display)
        {
            display.EndQuestion(outcome, userID);
            display.StartRoutine(Forget($"{outcome} {userID}", isSeen));
        }
    }

    /// <summary>Tells what has come about according to the state that has just come.</summary>
    public static void Tell()
    {
        foreach (string[] awaited in Read().Select(static line => line.Split(' ', 2)))
        {
            (string outcome, string userID) = (awaited[0], awaited[^1]);
            if (NewsOf(outcome, userID) is { } news)
            {
                (news["command"], news["friendID"]) = (outcome, userID);
                Dispatch.Multiplayer.Handle(news);
            }
        }
    }

    /// <summary>What the server would tell of it, if it has come about according to the state.</summary>
    private static Json? NewsOf(string outcome, string userID) =>
        outcome == Friendship ? State.Find("friendsList", userID)?.Clone()
        : Couples.IsJoined(userID, outcome) ? new Json { { "wedding", State["wedding"] } }
        : null;

    /// <summary>A closed game goes on unseen for a while.</summary>
    private static IEnumerator Forget(string line, Func<bool> isSeen)
    {
        bool isClosed = false;
        void Close() => isClosed = true;
        Desktop.Closing.Add(Close);
        try
        {
            yield return Wait.Until(() => isClosed || isSeen());
        }
        finally
        {
            Desktop.Closing.Remove(Close);
        }

        string[] awaited = Read();
        if (!isClosed && awaited.Contains(line))
        {
            Keep(awaited.Where(other => other != line));
        }
    }

    private static string[] Read() =>
        Files.Read(Key) is { } file ? Encoding.UTF8.GetString(file).Split('\n', StringSplitOptions.RemoveEmptyEntries) : [];

    private static void Keep(IEnumerable<string> awaited) => Files.Write(Key, Encoding.UTF8.GetBytes(string.Join('\n', awaited)));
}
