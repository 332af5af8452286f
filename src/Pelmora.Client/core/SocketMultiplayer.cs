namespace Pelmora.Client;

/// <summary>
/// Everything that the other players see. After a loss it stays closed, since nobody knows any more where the player is, until the
/// player asks for a place: that opens it again.
/// </summary>
public sealed class SocketMultiplayer : ServerConnection<SocketMultiplayer>
{
    private Routine? returning;

    protected override void Send(Json msg)
    {
        base.Send(msg);
        if (!isConnected && Url.Length > 0 && returning is not { IsRunning: true } && msg.TextOf("command").StartsWith("connectTo", StringComparison.Ordinal))
        {
            returning = StartRoutine(Connect(Url));
        }
    }
}
