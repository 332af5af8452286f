namespace Pelmora.Client;

/// <summary>
/// Gifts on their way to the server. What a gift counts for, and what the player is told, waits until it has changed hands. The
/// server takes or refuses them in their order.
/// </summary>
internal sealed class Deliveries : LastingComponent<Deliveries>
{
    /// <summary>After so many seconds of silence there will be no answer.</summary>
    private const double TimeoutSeconds = 10;

    private readonly Queue<(Action Taken, double Until)> sent = new();

    /// <summary>Runs <paramref name="taken"/> once the gift that was just sent has been taken.</summary>
    public static void Await(Action taken) => instance.sent.Enqueue((taken, Frame.Time + TimeoutSeconds));

    protected override void Created()
    {
        base.Created();
        this.OnMultiplayer("succesfullySendedPackage", _ =>
        {
            if (sent.TryDequeue(out (Action Taken, double Until) oldest))
            {
                oldest.Taken();
            }
        });
        this.OnMultiplayer("packageRefused", reply =>
        {
            sent.TryDequeue(out _);
            Notices.Show(reply.TextOf("why") switch
            {
                "lacking" => "NothingToGive",
                "full" => "MailboxIsFull",
                "over" => "OfferIsOver",
                _ => "ParcelNotTaken",
            });
        });
    }

    protected override void Update()
    {
        while (sent.TryPeek(out (Action Taken, double Until) oldest) && Frame.Time >= oldest.Until)
        {
            sent.Dequeue();
            Notices.Show("ParcelNotTaken");
        }
    }
}
