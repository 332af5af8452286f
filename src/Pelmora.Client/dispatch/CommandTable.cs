namespace Pelmora.Client;

/// <summary>
/// What happens for each command of a connection. Some of it happens at once, some is put off to the main thread's next drain; each
/// handling sees the message that it was made for. Unknown commands are ignored.
/// </summary>
internal sealed class CommandTable
{
    private readonly Dictionary<string, (Action<Json> Handle, bool Later)> commands = new(StringComparer.Ordinal);

    public IReadOnlyCollection<string> Names => commands.Keys;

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

    /// <summary>A message without something that its handling needs ends there; what it changed before stays.</summary>
    private static void Run(string command, Action<Json> handle, Json message) =>
        Guard.Run($"the message {command}", () => handle(message));
}
