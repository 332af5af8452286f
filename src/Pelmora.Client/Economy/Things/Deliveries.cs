namespace Pelmora.Client;

/// <summary>
/// Gifts on their way to the server. What a gift counts for, and what the player is told, waits until it has changed hands. The
/// server takes them in their order and doesn't answer for one that it refuses.
/// </summary>
internal sealed class Deliveries : LastingComponent<Deliveries>
{
    /// <summary>Silence for so many seconds stands for a refusal.</summary>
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
