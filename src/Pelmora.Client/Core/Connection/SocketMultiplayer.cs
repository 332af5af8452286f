namespace Pelmora.Client;

/// <summary>
/// The connection for everything that other players see. After a loss the server no longer knows the player's place, so it stays closed
/// until the player reconnects or asks for a place.
/// </summary>
public sealed class SocketMultiplayer : ServerConnection<SocketMultiplayer>
{
    /// <summary>How long a step or a word is of use to the others.</summary>
    private const double Moment = 25;

    /// <summary>An order is answered within so many seconds.</summary>
    private const double LongestAnswer = 10;

    /// <summary>Commands that others see, but that change the own account for good.</summary>
    private static readonly HashSet<string> settings =
    [
        "savePlayerLook", "saveStatus", "saveBkg", "setDenyToInteractive", "savePetLook", "savePetsData", "savePetsStatus", "like",
        "endMatchThree",
    ];

    /// <summary>These wait for the connection as long as they must, too, but are sent once: the second time they would do more.</summary>
    private static readonly HashSet<string> lasting = ["deleteEffect", "ban", "mute"];

    private Routine? returning;
    private double orderedAt;

    /// <summary>Sends a command to the others in the present place, by adding the place to it.</summary>
    public static void SendHere(string command, params ReadOnlySpan<(string Name, Json? Value)> members) =>
        SendJson(Whereabouts.Stamp(Message(command, members)));

    /// <summary>Starts to reconnect, or returns the attempt that is running.</summary>
    internal Routine? Reopen()
    {
        if (!isConnected && Url.Length > 0 && returning is not { IsRunning: true })
        {
            returning = StartRoutine(Connect(Url));
        }

        return returning;
    }

    protected override double PatienceFor(string command) => lasting.Contains(command) ? double.PositiveInfinity : Moment;

    protected override bool IsSetting(string command) => settings.Contains(command);

    protected override void Deliver(Json msg, double patience, bool isRepeated)
    {
        if (!isConnected && msg.TextOf("command").StartsWith("connectTo", StringComparison.Ordinal))
        {
            // Waiting messages belong to the place that was left.
            DropWaiting();
            Reopen();
        }

        base.Deliver(msg, patience, isRepeated);
    }

    protected override void Ordered()
    {
        base.Ordered();
        orderedAt = Frame.Time;
    }

    protected override void Heard(string text)
    {
        // Others are heard all the time, but the answer to an order says that it has succeeded.
        IsAnswerAwaited &= !text.Contains("\"succes", StringComparison.Ordinal);
        base.Heard(text);
    }

    protected override void Closed()
    {
        DropWaiting();
        base.Closed();

        // A refusal has no answer.
        if (IsAnswerAwaited && Frame.Time - orderedAt < LongestAnswer)
        {
            SocketDataCommunication.instance.StartAnew();
        }

        IsAnswerAwaited = false;
    }
}
