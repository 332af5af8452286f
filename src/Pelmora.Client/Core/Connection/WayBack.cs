namespace Pelmora.Client;

/// <summary>
/// Leads the player back to where they were after the line to the others was lost: by itself where nobody would miss it meanwhile, and else
/// when they ask for it.
/// </summary>
internal sealed class WayBack : LastingComponent<WayBack>
{
    private const double Pause = 0.5;

    /// <summary>After so many seconds without a line the player is told: another game may carry the world on in a moment.</summary>
    private const double LongestWait = 4;

    private readonly SocketMultiplayer line = SocketMultiplayer.instance;
    private Routine? reopening;

    /// <summary>Nothing covers a notice.</summary>
    private static bool IsPlaying => GUIManager.instance is { m_mode.Length: > 0 } && Main.instance.loadSceneRoutine is not { IsRunning: true }
        && !AcceptanceOfConditions.IsOpen;

    /// <summary>Opens the line again if need be, and returns. A failed attempt is reported like the first loss.</summary>
    public void Take()
    {
        if (reopening is not { IsRunning: true })
        {
            reopening = StartRoutine(Reopen());
        }
    }

    protected override void Created()
    {
        base.Created();
        line.onClose.Add(this, Lost);
        line.onOpen.Add(this, () => StartRoutine(Reopened()));

        // A closed game may open the line again to tell its last news, but nobody comes back with it.
        Desktop.Closing.Add(this, Destroy);
    }

    private void Lost()
    {
        // Before the game has begun, the start reports its errors itself; so does an attempt to come back.
        if (!Main.instance.HasBegun || Main.instance.importantNotificationsContainer.Get<YouHasBeenBanned>() is not null
            || reopening is { IsRunning: true })
        {
            return;
        }

        if (IsPlaying)
        {
            Offer();
            return;
        }

        // What is being loaded would be incomplete. Mostly the line is back before anybody has missed it.
        Main.instance.preload?.Stop();
        Take();
    }

    private void Offer()
    {
        if (IsPlaying)
        {
            Notices.Box(static () => Shared.Text("MultiplayerDisconnected"), "reconnect");
        }
        else
        {
            Main.instance.showErrorNotif(Shared.Text("WorldWasLost"), Take);
        }
    }

    private IEnumerator Reopen()
    {
        double end = Frame.Time + LongestWait;

        // Without a pause, an attempt that fails at once looks as if the button did nothing.
        yield return Wait.RealSeconds(Pause);
        if (line.isConnected)
        {
            StartRoutine(Return());
        }

        while (!line.isConnected && Frame.Time < end)
        {
            line.Reopen();
            yield return Wait.Until(() => line.isConnected, Pause);
        }

        if (!line.isConnected)
        {
            Offer();
        }
    }

    private IEnumerator Reopened()
    {
        // The journey for which it was opened may be refused, or was given up long ago.
        yield return Wait.Until(() => !line.isConnected || !line.IsTravelling);
        if (Main.instance.HasBegun && line.isConnected && line.IsLost)
        {
            yield return Return();
        }
    }

    /// <summary>The server doesn't know where the player is. Somebody new is nowhere yet.</summary>
    private IEnumerator Return()
    {
        if (Main.loading.Exists())
        {
            Main.instance.Preload();
        }
        else if (State.Count > 0)
        {
            // A place that is being built needs no line before it stands.
            yield return Wait.Until(() => !line.isConnected || Main.instance.loadSceneRoutine is not { IsRunning: true });
            if (line.isConnected)
            {
                Places.Return();
            }
        }
    }
}
