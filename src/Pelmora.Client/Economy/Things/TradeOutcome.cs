namespace Pelmora.Client;

/// <summary>
/// Waits for the end of a trade whose window has counted down and closed. The partner's countdown runs a little later, so the trade can
/// still be called off, and the player must not take it for done.
/// </summary>
internal sealed class TradeOutcome : Component
{
    private const double TimeoutSeconds = 10;

    public static void Watch(string partnerID, Action<Json> calledOff)
    {
        TradeOutcome outcome = GameManager.instance.Object.Add<TradeOutcome>();
        outcome.OnMultiplayer("successfullExchange", _ => outcome.Destroy());
        outcome.OnMultiplayer("denyExchange", message =>
        {
            if (message.TextOf("userID") == partnerID)
            {
                calledOff(message);
                outcome.Destroy();
            }
        });
        outcome.StartRoutine(outcome.GiveUp());
    }

    private IEnumerator GiveUp()
    {
        yield return Wait.Seconds(TimeoutSeconds);
        Destroy();
    }
}
