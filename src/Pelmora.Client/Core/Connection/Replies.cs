namespace Pelmora.Client;

/// <summary>
/// A component's subscription to one command: <c>this.OnData("successfulPurchase", Thank)</c>. It ends with the component. The state is
/// updated before listeners are called, and each gets its own copy of the message.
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

    /// <summary>Unsubscribes before the component ends.</summary>
    public void Stop()
    {
        messages.Remove(Take);
        owner.Gone.Remove(Stop);
    }

    private void Take(string message)
    {
        // A quick check, to avoid parsing messages of other commands.
        if (owner.IsAlive && message.Contains(command, StringComparison.Ordinal)
            && Json.TryParse(message, out Json? reply) && reply.TextOf("command") == command)
        {
            answer(reply);
        }
    }
}
