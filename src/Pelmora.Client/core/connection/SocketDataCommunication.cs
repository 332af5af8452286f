namespace Pelmora.Client;

/// <summary>Account, purchases, quests, settings. Comes back by itself after a loss: every 5 seconds it tries again.</summary>
public sealed class SocketDataCommunication : ServerConnection<SocketDataCommunication>
{
    private Routine? reconnecting;

    /// <summary>Attempts since the connection was last open.</summary>
    public int attempts { get; private set; }

    protected override void Opened()
    {
        attempts = 0;
        base.Opened();
        if (IsAnswerAwaited)
        {
            // It was lost with the line, and with it what the player has paid for or got: that comes with the whole state.
            Send("init");
            Notices.Show("HomeAfterLoss");
        }
    }

    protected override void Closed()
    {
        reconnecting?.Stop();
        reconnecting = StartRoutine(reconnect());
        base.Closed();
    }

    private IEnumerator reconnect()
    {
        yield return Wait.Seconds(5);
        if (!IsBusy)
        {
            attempts++;
            Log.Warn($"Try SocketDataCommunication Reconnect {attempts}");
            yield return Connect(Url);
        }
    }
}
