namespace Pelmora.Client;

/// <summary>
/// Subscribes a component to one command for as long as it lives: <c>this.OnData("successfulPurchase", Thank)</c>. The state is updated
/// before listeners are called, and each gets its own copy of the message.
/// </summary>
public static class Listening
{
    public static void OnData(this Component owner, string command, Action<Json> answer) =>
        Listen(owner, SocketDataCommunication.instance.onMessage, command, answer);

    public static void OnMultiplayer(this Component owner, string command, Action<Json> answer) =>
        Listen(owner, SocketMultiplayer.instance.onMessage, command, answer);

    private static void Listen(Component owner, Signal<string> messages, string command, Action<Json> answer)
    {
        messages.Add(owner, message =>
        {
            // A quick check, to avoid parsing messages of other commands.
            if (owner.IsAlive && message.Contains(command, StringComparison.Ordinal)
                && Json.TryParse(message, out Json? reply) && reply.TextOf("command") == command)
            {
                answer(reply);
            }
        });
    }
}
