namespace Pelmora.Client;

/// <summary>The connection for account, purchases, quests and settings. After a loss it reconnects by itself, every 5 seconds.</summary>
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
            // The answer to an order was lost with the connection. The whole state is requested again, which includes its result.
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
