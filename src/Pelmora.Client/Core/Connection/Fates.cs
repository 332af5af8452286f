namespace Pelmora.Client;

/// <summary>What becomes of a message while its connection is away, and if that is lost a moment after sending.</summary>
internal enum Fate
{
    /// <summary>Of use for a moment: it waits for some seconds, and then it is dropped.</summary>
    Passing,

    /// <summary>Waits as long as it must, but is sent once: the second time it would do more.</summary>
    Once,

    /// <summary>
    /// Brings what the player was shown as done, set or earned: it waits as long as it must, and is sent again if the connection was lost
    /// soon afterwards, in the same order.
    /// </summary>
    Repeated,

    /// <summary>
    /// Costs or gives something: it goes out at once or not at all, since a queued one would be carried out in addition to the player's
    /// second try. If the answer is lost, the whole state is asked for anew.
    /// </summary>
    Ordered,
}

/// <summary>
/// All that a connection sends, by what becomes of it. Behind a "=" stand the answers that say that the server has it. After them nothing
/// is sent again: it would count for the next shift or game, undo what the player has bought since, or be confirmed to them twice. What has
/// no answer of its own and would do harm if it came twice has a "*": after it, whatever is heard says so. Behind a ":" stands the member
/// that names the thing, such as a room, which the message tells whole: of these only the newest is sent again.
/// </summary>
internal sealed class Fates
{
    private readonly Dictionary<string, (Fate Fate, string? Thing, string[] Answers)> commands = new(StringComparer.Ordinal);

    /// <summary>For how many seconds something passing is of use.</summary>
    public required double Patience { get; init; }

    public required string Passing
    {
        init => Add(Fate.Passing, value);
    }

    public required string Once
    {
        init => Add(Fate.Once, value);
    }

    public required string Repeated
    {
        init => Add(Fate.Repeated, value);
    }

    public required string Ordered
    {
        init => Add(Fate.Ordered, value);
    }

    public IEnumerable<string> Commands => commands.Keys;

    public IEnumerable<string> Answers => commands.Values.SelectMany(static entry => entry.Answers).Where(static answer => answer != "*");

    public Fate Of(string command) => commands.GetValueOrDefault(command).Fate;

    /// <summary>Does a received text say that the server has a command?</summary>
    public bool IsConfirmed(string command, string text) =>
        Array.Exists(commands[command].Answers, answer => answer == "*" || text.Contains($"\"{answer}\"", StringComparison.Ordinal));

    /// <summary>Which thing a message tells whole; null if it only changes or counts something.</summary>
    public string? ThingIn(Json message)
    {
        string command = message.TextOf("command");
        return commands.GetValueOrDefault(command).Thing is { } member ? $"{command} {message.TextOf(member)}" : null;
    }

    private void Add(Fate fate, string entries)
    {
        foreach (string entry in entries.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            string[] names = entry.Split('=', '/');
            string[] command = names[0].Split(':');
            commands.Add(command[0], (fate, command.ElementAtOrDefault(1), names[1..]));
        }
    }
}
