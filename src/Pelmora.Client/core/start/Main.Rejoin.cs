namespace Pelmora.Client;

/// <summary>The way back after the multiplayer connection was lost, from wherever the player was at that moment.</summary>
public sealed partial class Main
{
    private Routine? rejoining;

    /// <summary>Connects again and goes on. An attempt that fails is a loss like the first one, and is told in the same way.</summary>
    internal void Rejoin()
    {
        if (rejoining is not { IsRunning: true })
        {
            rejoining = StartRoutine(ConnectAndGoOn());
        }
    }

    private void onMultiplayerClose()
    {
        // Until the game has begun, the start tells of its failures itself.
        if (!hasBegun || importantNotificationsContainer.Get<YouHasBeenBanned>() is not null)
        {
            return;
        }

        if (GUIManager.instance is { m_mode.Length: > 0 } && loadSceneRoutine is not { IsRunning: true } && !AcceptanceOfConditions.IsOpen)
        {
            Notices.Box(Shared.Text("MultiplayerDisconnected"), "reconnect");
            return;
        }

        // Nobody would see a box behind a loading screen, and what loads now would come out with holes.
        preload?.Stop();
        showErrorNotif(Shared.BuiltIn("The connection to the world was lost", "Связь с миром прервалась"), Rejoin);
    }

    private IEnumerator ConnectAndGoOn()
    {
        // An attempt that fails at once would look like a button that does nothing.
        yield return Wait.RealSeconds(0.5);
        SocketMultiplayer multiplayer = SocketMultiplayer.instance;
        yield return multiplayer.Reopen();
        if (!multiplayer.isConnected)
        {
            yield break;
        }

        if (loading.Exists())
        {
            Preload();
        }
        else if (GameManager.initializationData.Count > 0)
        {
            Places.GoHome();
        }
        else if (GameManager.instance.sceneScript is not CharacterCreation { isDone: true })
        {
            // The server knows how far a new player has come. An avatar in the making is left as it is.
            SocketDataCommunication.Send("init");
        }
    }
}
