namespace Pelmora.Client;

/// <summary>Reconnecting after the multiplayer connection was lost.</summary>
public sealed partial class Main
{
    private const double Pause = 0.5;

    /// <summary>After so many seconds without a line the player is told: another game may carry the world on in a moment.</summary>
    private const double LongestWait = 4;

    private Routine? rejoining;

    /// <summary>Nothing covers a notice.</summary>
    private bool IsPlaying => GUIManager.instance is { m_mode.Length: > 0 } && loadSceneRoutine is not { IsRunning: true }
        && !AcceptanceOfConditions.IsOpen;

    /// <summary>Reconnects and continues where the player was. A failed attempt is reported like the first loss.</summary>
    internal void Rejoin()
    {
        if (rejoining is not { IsRunning: true })
        {
            rejoining = StartRoutine(Reconnect());
        }
    }

    private void OnMultiplayerClose()
    {
        // Before the game has begun, the start reports its errors itself; so does an attempt to reconnect.
        if (!HasBegun || importantNotificationsContainer.Get<YouHasBeenBanned>() is not null || rejoining is { IsRunning: true })
        {
            return;
        }

        if (IsPlaying)
        {
            TellOfLoss();
            return;
        }

        // What is being loaded would be incomplete. Mostly the line is back before anybody has missed it.
        preload?.Stop();
        Rejoin();
    }

    private void TellOfLoss()
    {
        if (IsPlaying)
        {
            Notices.Box(static () => Shared.Text("MultiplayerDisconnected"), "reconnect");
        }
        else
        {
            showErrorNotif(Shared.Text("WorldWasLost"), Rejoin);
        }
    }

    /// <summary>The line is back, and the server doesn't know where the player is. Somebody new is nowhere yet.</summary>
    internal IEnumerator GoOn()
    {
        SocketMultiplayer multiplayer = SocketMultiplayer.instance;
        if (loading.Exists())
        {
            Preload();
        }
        else if (State.Count > 0)
        {
            // A place that is being built needs no line before it stands.
            yield return Wait.Until(() => !multiplayer.isConnected || loadSceneRoutine is not { IsRunning: true });
            if (multiplayer.isConnected)
            {
                Places.Return();
            }
        }
    }

    private IEnumerator Reconnect()
    {
        SocketMultiplayer multiplayer = SocketMultiplayer.instance;
        double end = Frame.Time + LongestWait;

        // Without a pause, an attempt that fails at once looks as if the button did nothing.
        yield return Wait.RealSeconds(Pause);
        if (multiplayer.isConnected)
        {
            StartRoutine(GoOn());
        }

        while (!multiplayer.isConnected && Frame.Time < end)
        {
            multiplayer.Reopen();
            yield return Wait.Until(() => multiplayer.isConnected, Pause);
        }

        if (!multiplayer.isConnected)
        {
            TellOfLoss();
        }
    }
}
