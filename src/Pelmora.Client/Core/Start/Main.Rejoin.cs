namespace Pelmora.Client;

/// <summary>Reconnecting after the multiplayer connection was lost.</summary>
public sealed partial class Main
{
    /// <summary>In seconds. After that the player is told, though the line may still come back.</summary>
    private const double LongestAttempt = 4;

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

    /// <summary>The line is back, and the server doesn't know where the player is.</summary>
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
        else if (GameManager.instance.sceneScript is not CharacterCreation { isDone: true })
        {
            // The server tells at which step a new player is. The creation of an avatar isn't interrupted.
            Handshake.AskForState();
        }
    }

    private IEnumerator Reconnect()
    {
        // Without a pause, an attempt that fails at once looks as if the button did nothing.
        yield return Wait.RealSeconds(0.5);
        SocketMultiplayer multiplayer = SocketMultiplayer.instance;
        if (multiplayer.isConnected)
        {
            StartRoutine(GoOn());
            yield break;
        }

        Routine? attempt = multiplayer.Reopen();
        yield return Wait.Until(() => multiplayer.isConnected || attempt is not { IsRunning: true }, LongestAttempt);
        if (!multiplayer.isConnected)
        {
            TellOfLoss();
        }
    }
}
