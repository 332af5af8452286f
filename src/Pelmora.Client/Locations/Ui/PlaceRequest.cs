namespace Pelmora.Client;

/// <summary>
/// A window's request for another place. Only one is under way, since each would lead to a journey of its own. The window is free again
/// when the server has refused, and also when nothing comes, as on a line that is lost.
/// </summary>
internal sealed class PlaceRequest
{
    private const double LongestAnswer = 10;

    private double until;

    /// <param name="window">Ends with the journey.</param>
    /// <param name="refused">What to do instead.</param>
    public PlaceRequest(Component window, Action? refused = null)
    {
        foreach (string refusal in (string[])["locationNotExist", "denyAccess", "roomInEditMode", "enterLocationPassword"])
        {
            window.OnMultiplayer(refusal, _ =>
            {
                bool isAnswer = IsUnderWay;
                End();
                if (isAnswer)
                {
                    refused?.Invoke();
                }
            });
        }
    }

    private bool IsUnderWay => Frame.Time < until;

    public void Send(Action request)
    {
        if (!IsUnderWay)
        {
            until = Frame.Time + LongestAnswer;
            request();
        }
    }

    public void End() => until = 0;
}
