namespace Pelmora.LocalWorld;

/// <summary>What two people in one place say to trade things; see <see cref="Trades"/>.</summary>
internal sealed class TradeCommands(World world) : Commands(world)
{
    internal const int MostKinds = 8;

    [OnMultiplayer("startExchange")]
    private void Offer(Player from, JsonObject message)
    {
        if (from.Beside(message.Text("userID")) is not { } other)
        {
            Offers.Fail(from, "left");
        }
        else if (World.Trades.IsTrading(other))
        {
            Offers.Fail(from, "busy");
        }
        else
        {
            World.Offers.Make(Offers.Trade, from, other);
        }
    }

    [OnMultiplayer("acceptedExchange")]
    private void Accept(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        if (World.Trades.IsOpen(from, id))
        {
            // Both have asked, and both say yes.
            return;
        }

        if (World.Offers.Answer(Offers.Trade, id, from, isDone: true) is not null && from.Beside(id) is { } other
            && !World.Trades.IsTrading(from) && !World.Trades.IsTrading(other))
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
        if (World.Trades.IsOpen(from, id))
        {
            // It may have been meant for an offer that has just become this trade: then a window is open on this side, too.
            World.Trades.CallOff(from, id);
        }
        else if (World.Offers.Refuse(Offers.Trade, id, from, isDone: true))
        {
            World.Find(id)?.Tell(Trades.Denial(from.Id));
        }
    }

    [OnMultiplayer("sendPreviewsForExchange")]
    private void Show(Player from, JsonObject message)
    {
        if (Belongings.Read(from.Account, message.Object("things")) is { Count: <= MostKinds } things)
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

    [OnMultiplayer("beginExchange"), Awaited, Once]
    private void Begin(Player from, JsonObject message) =>
        World.Trades.Confirm(from, message);
}
