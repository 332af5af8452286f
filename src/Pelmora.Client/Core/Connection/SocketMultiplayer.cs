namespace Pelmora.Client;

/// <summary>
/// The connection for everything that other players see. After a loss the server no longer knows the player's place, so it stays closed
/// until the player reconnects or asks for a place.
/// </summary>
public sealed class SocketMultiplayer : ServerConnection<SocketMultiplayer>
{
    private Routine? returning;

    /// <summary>Sends a command to the others in the present place, by adding the place to it.</summary>
    public static void SendHere(string command, params ReadOnlySpan<(string Name, Json? Value)> members) =>
        SendJson(Whereabouts.Stamp(Message(command, members)));

    /// <summary>Starts to reconnect, or returns the attempt that is running.</summary>
    internal Routine? Reopen()
    {
        if (!isConnected && Url.Length > 0 && returning is not { IsRunning: true })
        {
            returning = StartRoutine(Connect(Url));
        }

        return returning;
    }

    protected override void Deliver(Json msg, double timeoutSeconds)
    {
        if (!isConnected && msg.TextOf("command").StartsWith("connectTo", StringComparison.Ordinal))
        {
            // Waiting messages belong to the place that was left.
            DropWaiting();
            Reopen();
        }

        base.Deliver(msg, timeoutSeconds);
    }

    protected override void Closed()
    {
        DropWaiting();
        base.Closed();
    }
}
