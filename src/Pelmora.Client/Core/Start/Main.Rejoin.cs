namespace Pelmora.Client;

/// <summary>Reconnecting after the multiplayer connection was lost.</summary>
public sealed partial class Main
{
    private Routine? rejoining;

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
        // Before the game has begun, the start reports its errors itself.
        if (!HasBegun || importantNotificationsContainer.Get<YouHasBeenBanned>() is not null)
        {
            return;
        }

        if (GUIManager.instance is { m_mode.Length: > 0 } && loadSceneRoutine is not { IsRunning: true } && !AcceptanceOfConditions.IsOpen)
        {
            Notices.Box(static () => Shared.Text("MultiplayerDisconnected"), "reconnect");
            return;
        }

        // A notice would be hidden behind the loading screen, and what is being loaded would be incomplete.
        preload?.Stop();
        showErrorNotif(Shared.Text("WorldWasLost"), Rejoin);
    }

    /// <summary>The line is back, and the server doesn't know where the player is.</summary>
    internal void GoOn()
    {
        if (loading.Exists())
        {
            Preload();
        }
        else if (State.Count > 0)
        {
            Places.Return();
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
        if (SocketMultiplayer.instance.isConnected)
        {
            GoOn();
        }
        else
        {
            yield return SocketMultiplayer.instance.Reopen();
        }
    }
}
