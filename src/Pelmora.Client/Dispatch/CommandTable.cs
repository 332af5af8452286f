namespace Pelmora.Client;

/// <summary>
/// The handlers of a connection's commands. Some run at once, others when the main thread drains its queue; each gets the message that it
/// was queued for. Unknown commands are ignored.
/// </summary>
internal sealed class CommandTable
{
    private readonly Dictionary<string, (Action<Json> Handle, bool Later)> commands = new(StringComparer.Ordinal);

    public void Now(string command, Action<Json> handle) => commands.Add(command, (handle, false));

    public void Later(string command, Action<Json> handle) => commands.Add(command, (handle, true));

    public void Handle(Json message)
    {
        string command = message.TextOf("command");
        if (!commands.TryGetValue(command, out (Action<Json> Handle, bool Later) found))
        {
            return;
        }

        if (found.Later)
        {
            DoOnMainThread.ExecuteOnMainThread.Enqueue(() => Run(command, found.Handle, message));
        }
        else
        {
            Run(command, found.Handle, message);
        }
    }

    /// <summary>If the message lacks a member that the handler needs, the handler ends there; what it has changed before stays.</summary>
    private static void Run(string command, Action<Json> handle, Json message) =>
        Guard.Run($"the message {command}", () => handle(message));
}
