namespace Pelmora.Client;

/// <summary>
/// Brings the game up to date after a line was lost: news and answers that were on their way then never come, and only the whole state has
/// them. It is asked for quietly as soon as the server has all that was in doubt, and taken over where the player is.
/// </summary>
internal sealed class Renewal : LastingComponent<Renewal>
{
    /// <summary>What the player did so many seconds ago has arrived, over whichever line.</summary>
    private const double Calm = 0.5;

    private Routine? asking;
    private bool isDue;

    /// <summary>All that was known of the player at the last question or answer.</summary>
    private Dictionary<string, string> known = [];

    /// <summary>The greatest number that was heard since the last question.</summary>
    private long newest;

    /// <summary>What the game shows may be out of date.</summary>
    public bool IsUnderWay => asking is { IsRunning: true };

    /// <summary>Asks for the state, or once more if an answer is on its way that may lack something.</summary>
    public void Begin()
    {
        isDue = State.Count > 0;
        if (isDue && !IsUnderWay)
        {
            asking = StartRoutine(Ask());
        }
    }

    /// <summary>Both lines tell what the player has, and one may be slow: what is older than something known may have replaced it.</summary>
    /// <param name="number">It grows with whatever this world tells; for the answers of other servers, with the time of their questions.</param>
    public void Compare(long number)
    {
        if (number > 0 && number < newest)
        {
            Begin();
        }

        newest = Math.Max(newest, number);
    }

    /// <summary>Takes the state over, but for what has changed here since it was asked for: that is asked for again.</summary>
    public void Take(Json state)
    {
        if (isDue)
        {
            return;
        }

        string[] newer = [.. Renewed.Facts().Except(known).Select(static fact => fact.Key)];
        Array.ForEach(newer, name => state[name] = State[name]);
        Renewed.TakeOver(state);
        known = Renewed.Facts();
        if (newer.Length > 0)
        {
            Begin();
        }
        else
        {
            asking?.Stop();
        }
    }

    private IEnumerator Ask()
    {
        SocketDataCommunication data = SocketDataCommunication.instance;
        double calm = Calm;
        while (isDue)
        {
            yield return Wait.Until(() => data.isConnected);
            known = Renewed.Facts();

            // The state doesn't have yet what was only chosen in a window, waits for the other line, or hangs there.
            GameManager.instance.windowsGUI.Components.OfType<GameWindow>().Where(static window => !window.KeepsAtEnd).ToList()
                .ForEach(static window => window.KeepChoices());
            while (!SocketMultiplayer.instance.HasArrived)
            {
                SocketMultiplayer.instance.Probe();
                yield return Wait.Seconds(Calm);
            }

            yield return Wait.Seconds(calm);
            if (data.isConnected && !Renewed.Facts().Except(known).Any())
            {
                (isDue, newest) = (false, 0);
                double asked = Frame.Time;
                SocketDataCommunication.Send("init");
                yield return Wait.Until(() => isDue, Request.LongestAnswer);

                // If more is done than the server can answer, the next answer would lack something, too.
                calm = Math.Max(Calm, Frame.Time - asked);
            }
        }
    }
}
