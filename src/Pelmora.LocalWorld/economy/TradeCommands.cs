using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>What two people in one place say to trade things; see <see cref="Trades"/>.</summary>
internal sealed class TradeCommands(World world) : Commands(world)
{
    private const int MostKinds = 8;

    [OnMultiplayer("startExchange")]
    private void Offer(Player from, JsonObject message)
    {
        if (from.Beside(message.Text("userID")) is { } other)
        {
            World.Proposals.Make("trade", from.Id, other.Id);
            other.Tell(new JsonObject { ["command"] = "startExchange", ["userID"] = from.Id });
        }
    }

    [OnMultiplayer("acceptedExchange")]
    private void Accept(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        bool wasAsked = World.Proposals.Take("trade", id, from.Id) is not null;
        if (World.Trades.IsOpen(from, id))
        {
            return;
        }

        if (wasAsked && from.Beside(id) is { } other)
        {
            World.Trades.Open(from, other);
            other.Tell(new JsonObject { ["command"] = "acceptedExchange", ["userID"] = from.Id });
        }
        else
        {
            // The window is open already, and would wait for nobody.
            from.Tell(Trades.Denial(id));
        }
    }

    [OnMultiplayer("denyExchange")]
    private void Decline(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        bool wasAsked = World.Proposals.Take("trade", id, from.Id) is not null;
        if (World.Trades.IsOpen(from, id))
        {
            World.Trades.CallOff(from, id);
        }
        else if (wasAsked)
        {
            World.Find(id)?.Tell(Trades.Denial(from.Id));
        }
    }

    [OnMultiplayer("sendPreviewsForExchange")]
    private void Show(Player from, JsonObject message)
    {
        if (message.Object("things") is { Count: <= MostKinds } things && Belongings.Has(from.Account, things))
        {
            World.Trades.Show(from, message.Text("forUserID"), things);
        }
        else
        {
            Refuse(message, "the things aren't the player's");
        }
    }

    [OnMultiplayer("setCheckBoxExchange")]
    private void Agree(Player from, JsonObject message) =>
        World.Trades.Tick(from, message.Text("forUserID"), message.Text("status") == "On");

    [OnMultiplayer("beginExchange")]
    private void Begin(Player from, JsonObject message) =>
        World.Trades.Confirm(
            from, message.Text("forUserID"), message.Object("thingsForSend") ?? [], message.Object("thingsForReceive") ?? []);
}
