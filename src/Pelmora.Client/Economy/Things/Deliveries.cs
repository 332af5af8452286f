namespace Pelmora.Client;

/// <summary>
/// Gifts on their way to the server. What a gift counts for, and what the player is told, waits until it has changed hands.
/// </summary>
internal sealed class Deliveries : LastingComponent<Deliveries>
{
    /// <summary>After so many seconds of silence there will be no answer.</summary>
    private const double TimeoutSeconds = 10;

    /// <summary>The server takes or refuses them in their order.</summary>
    private readonly Queue<(Action Taken, double Until)> parcels = new();

    /// <summary>Things that somebody has asked for. Of these a server may only say that it refuses them.</summary>
    private readonly Queue<(Action Taken, double Until)> favours = new();

    /// <summary>Runs <paramref name="taken"/> once the parcel that was just sent has been taken.</summary>
    public static void AwaitParcel(Action taken) => instance.parcels.Enqueue((taken, Frame.Time + TimeoutSeconds));

    /// <summary>Runs <paramref name="taken"/> unless the thing that was just given is refused.</summary>
    public static void AwaitFavour(Action taken) => instance.favours.Enqueue((taken, Frame.Time + TimeoutSeconds));

    protected override void Created()
    {
        base.Created();
        this.OnMultiplayer("succesfullySendedPackage", _ => Take(parcels));
        this.OnData("successfully_update_inventory", _ => Take(favours));
        this.OnMultiplayer("packageRefused", reply =>
        {
            (reply.Has("wasAskedFor") ? favours : parcels).TryDequeue(out _);
            Notices.Show(reply.TextOf("why") switch
            {
                "lacking" => "NothingToGive",
                "full" => "MailboxIsFull",
                "over" => "OfferIsOver",
                _ => "ParcelNotTaken",
            });
        });

        // A game that is closed doesn't wait for a refusal.
        GameManager.instance.Leaving.Add(() =>
        {
            while (favours.Count > 0)
            {
                Take(favours);
            }
        });
    }

    protected override void Update()
    {
        while (IsOver(parcels))
        {
            parcels.Dequeue();
            Notices.Show("ParcelNotTaken");
        }

        while (IsOver(favours))
        {
            Take(favours);
        }
    }

    private static bool IsOver(Queue<(Action Taken, double Until)> gifts) =>
        gifts.TryPeek(out (Action Taken, double Until) oldest) && Frame.Time >= oldest.Until;

    private static void Take(Queue<(Action Taken, double Until)> gifts)
    {
        if (gifts.TryDequeue(out (Action Taken, double Until) oldest))
        {
            oldest.Taken();
        }
    }
}
