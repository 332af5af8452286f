namespace Pelmora.Client;

/// <summary>
/// Everything that the other players see. After a loss it stays closed, since nobody knows any more where the player is, until the
/// player asks for the way back or for a place: that opens it again.
/// </summary>
public sealed class SocketMultiplayer : ServerConnection<SocketMultiplayer>
{
    private Routine? returning;

    /// <summary>Sends a command that the others in the present place are to hear: the place goes with it.</summary>
    public static void SendHere(string command, params ReadOnlySpan<(string Name, Json? Value)> members) =>
        SendJson(Whereabouts.Stamp(Message(command, members)));

    /// <summary>Makes one attempt, or joins the one under way.</summary>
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
            // Steps in the place that was left, and journeys that never came about, are of no use in the new one.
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
