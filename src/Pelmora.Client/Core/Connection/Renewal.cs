namespace Pelmora.Client;

/// <summary>
/// Brings the game up to date after a line was lost: news and answers that were on their way then never come, and only the whole state has
/// them. It is asked for quietly as soon as the server has all that was in doubt, and taken over where the player is.
/// </summary>
internal sealed class Renewal : LastingComponent<Renewal>
{
    /// <summary>What the player did so many seconds ago has arrived, over whichever line.</summary>
    private const double Calm = 0.5;

    private static readonly string[] things =
        ["\"thingsInventoryUnity\"", "\"mailbox\"", "\"rating\"", "\"successfullSavedLook\"", "\"successfullyChangedGender\""];

    /// <summary>Which line told of the player's things last.</summary>
    private (object? Line, double At) told;

    private Routine? asking;
    private bool isDue;

    /// <summary>Questions for the state that may still be answered.</summary>
    private int open;

    /// <summary>All that was known of the player at the last question.</summary>
    private string known = "";

    /// <summary>What the game shows may be out of date.</summary>
    public bool IsUnderWay => asking is { IsRunning: true };

    /// <summary>Asks for the state, or once more if an answer is on its way that may lack something.</summary>
    public void Begin()
    {
        isDue = State.Count > 0;
        open = SocketDataCommunication.instance.isConnected ? open : 0;
        if (isDue && !IsUnderWay)
        {
            asking = StartRoutine(Ask());
        }
    }

    /// <summary>Both lines tell what the player has. Asks for the state if this is perhaps older than what the other one has told.</summary>
    /// <param name="since">It was written after that.</param>
    public void Compare(object line, string text, double since)
    {
        if (Array.Exists(things, name => text.Contains(name, StringComparison.Ordinal))
            && !text.Contains("\"initialization\"", StringComparison.Ordinal))
        {
            if (told.Line is not null && told.Line != line && told.At >= since)
            {
                Begin();
            }

            told = (line, Frame.Time);
        }
    }

    /// <summary>Takes the state over, unless it lacks what the player has done or heard since it was asked for.</summary>
    public void Take(Json state)
    {
        open = Math.Max(0, open - 1);
        if (isDue || Renewed.Facts() != known)
        {
            Begin();
        }
        else if (open == 0)
        {
            asking?.Stop();
            Renewed.TakeOver(state);
        }
    }

    private IEnumerator Ask()
    {
        SocketDataCommunication data = SocketDataCommunication.instance;
        while (isDue)
        {
            yield return Wait.Until(() => data.isConnected);

            // The state doesn't have yet what was only chosen in a window, waits for the other line, or hangs there.
            Array.ForEach([.. GameManager.instance.windowsGUI.Components.OfType<GameWindow>()], static window => window.KeepChoices());
            while (!SocketMultiplayer.instance.HasArrived)
            {
                SocketMultiplayer.instance.Probe();
                yield return Wait.Seconds(Calm);
            }

            known = Renewed.Facts();
            yield return Wait.Seconds(Calm);
            if (data.isConnected && Renewed.Facts() == known)
            {
                isDue = false;
                open++;
                SocketDataCommunication.Send("init");
                yield return Wait.Until(() => isDue, Request.LongestAnswer);
            }
        }

        // The answer may never come, and must not keep the next one away.
        open = 0;
    }
}
