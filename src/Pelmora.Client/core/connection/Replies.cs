namespace Pelmora.Client;

/// <summary>
/// How any component hears the servers: <c>this.OnData("successfulPurchase", Thank)</c>. It hears for as long as it lives, after
/// the state has taken the message in, and each listener gets a document of its own.
/// </summary>
public sealed class Replies
{
    private readonly Component owner;
    private readonly Signal<string> messages;
    private readonly string command;
    private readonly Action<Json> answer;

    internal Replies(Component owner, Signal<string> messages, string command, Action<Json> answer)
    {
        this.owner = owner;
        this.messages = messages;
        this.command = command;
        this.answer = answer;
        if (owner.IsAlive)
        {
            messages.Add(Take);
            owner.Gone.Add(Stop);
        }
    }

    /// <summary>For those who have heard enough before their end.</summary>
    public void Stop()
    {
        messages.Remove(Take);
        owner.Gone.Remove(Stop);
    }

    private void Take(string message)
    {
        // Most messages are somebody else's, and aren't worth parsing.
        if (owner.IsAlive && message.Contains(command, StringComparison.Ordinal) &&
            Json.TryParse(message, out Json? reply) && reply.TextOf("command") == command)
        {
            answer(reply);
        }
    }
}
