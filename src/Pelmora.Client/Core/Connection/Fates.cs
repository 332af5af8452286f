namespace Pelmora.Client;

/// <summary>What becomes of a message while its connection is away, and if that is lost a moment after sending.</summary>
internal enum Fate
{
    /// <summary>Of use for a moment: it waits for some seconds, and then it is dropped.</summary>
    Passing,

    /// <summary>
    /// Costs, gives, counts or asks somebody something: it waits as long as it must, and is sent again only where it counts once.
    /// </summary>
    Once,

    /// <summary>
    /// Comes to the same however often it comes, such as a setting: it waits as long as it must, and is sent again if the connection was lost
    /// soon afterwards, in the same order.
    /// </summary>
    Repeated,

    /// <summary>
    /// Like <see cref="Once"/>, but it goes out at once or not at all: a queued one would be carried out in addition to the player's second
    /// try.
    /// </summary>
    Ordered,
}

/// <summary>
/// All that a connection sends, by what becomes of it: <c>command:thing=answer=answer/refusal</c>. An answer or a refusal ends the
/// <see cref="Request"/>, and says that whatever was sent before it has arrived, too. A "?" says that silence is an answer, and that the
/// others say nothing of what has arrived. Behind a ":" stands the member that names the thing, such as a room, which the message tells
/// whole: only the newest of these is sent.
/// </summary>
internal sealed class Fates
{
    private readonly Dictionary<string, Entry> commands = new(StringComparer.Ordinal);

    public Fates(string passing, string once, string repeated, string ordered)
    {
        Add(Fate.Passing, passing);
        Add(Fate.Once, once);
        Add(Fate.Repeated, repeated);
        Add(Fate.Ordered, ordered);
    }

    public IEnumerable<string> Commands => commands.Keys;

    public Entry this[string command] => commands.GetValueOrDefault(command) ?? new Entry(Fate.Passing, null, [], []);

    private void Add(Fate fate, string entries)
    {
        foreach (string entry in entries.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            string[] ends = entry.Split('/');
            string[] names = ends[0].Split('=');
            string[] command = names[0].Split(':');
            commands.Add(command[0], new Entry(fate, command.ElementAtOrDefault(1), names[1..], ends[1..]));
        }
    }

    /// <param name="Fate">What becomes of it.</param>
    /// <param name="Thing">The member that names what the message tells whole.</param>
    /// <param name="Answers">The commands that say that it was done.</param>
    /// <param name="Refusals">The commands that say that it wasn't.</param>
    internal sealed record Entry(Fate Fate, string? Thing, string[] Answers, string[] Refusals)
    {
        /// <summary>Not every server says that it was done, and silence means no refusal.</summary>
        public bool MayBeSilent => Answers.Contains("?");

        public bool IsAnswer(Json reply) => Answers.Contains(reply.TextOf("command"));
    }
}
