using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>
/// Trades between two people in one place. Both say at the end what they give and get; only when that is the same trade, and
/// both have what they promise, do the things change hands.
/// </summary>
internal sealed class TradeCommands(World world) : Commands(world)
{
    private readonly Dictionary<(string From, string To), (JsonObject Gives, JsonObject Gets)> begun = [];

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
        if (from.Beside(message.Text("userID")) is { } other && World.Proposals.Take("trade", other.Id, from.Id) is not null)
        {
            World.Proposals.Make("trading", from.Id, other.Id);
            World.Proposals.Make("trading", other.Id, from.Id);
            other.Tell(new JsonObject { ["command"] = "acceptedExchange", ["userID"] = from.Id });
        }
    }

    [OnMultiplayer("denyExchange")]
    private void Decline(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        bool asked = World.Proposals.Take("trade", id, from.Id) is not null | End(from.Id, id);
        if (asked)
        {
            World.Find(id)?.Tell(new JsonObject { ["command"] = "denyExchange", ["userID"] = from.Id });
        }
    }

    [OnMultiplayer("sendPreviewsForExchange")]
    private void Show(Player from, JsonObject message)
    {
        JsonObject things = message.Object("things") ?? [];
        if (!Belongings.Has(from.Account, things))
        {
            Refuse(message, "the things aren't the player's");
            return;
        }

        Relay(from, message, "setPreviewsForExchange", "things", things.DeepClone());
    }

    [OnMultiplayer("setCheckBoxExchange")]
    private void Agree(Player from, JsonObject message) =>
        Relay(from, message, "setCheckBoxExchange", "status", message.Text("status") == "On" ? "On" : "Off");

    [OnMultiplayer("beginExchange")]
    private void Begin(Player from, JsonObject message)
    {
        string id = message.Text("forUserID");
        if (!World.Proposals.IsOpen("trading", from.Id, id) || World.Accounts.Find(id) is not { } other)
        {
            return;
        }

        JsonObject gives = message.Object("thingsForSend") ?? [];
        JsonObject gets = message.Object("thingsForReceive") ?? [];
        if (!begun.Remove((id, from.Id), out var theirs))
        {
            begun[(from.Id, id)] = (gives, gets);
            return;
        }

        End(from.Id, id);
        if (!Same(gives, theirs.Gets) || !Same(gets, theirs.Gives) || !Belongings.Has(from.Account, gives) || !Belongings.Has(other, gets))
        {
            World.Log("a trade came to nothing: the two sides don't agree");
            return;
        }

        Move(gives, from.Account, other);
        Move(gets, other, from.Account);
        foreach (Account account in new[] { from.Account, other })
        {
            World.Find(account.Id)?.Tell(new JsonObject
            {
                ["command"] = "successfullExchange",
                ["thingsInventoryUnity"] = Belongings.ThingsOf(account),
            });
        }
    }

    private static void Move(JsonObject things, Account from, Account to)
    {
        foreach ((string thing, JsonNode? count) in things)
        {
            if (Belongings.Take(from, thing, count.Number()!.Value))
            {
                Belongings.Give(to, thing, count.Number()!.Value);
            }
        }
    }

    private static bool Same(JsonObject one, JsonObject other) =>
        one.Count == other.Count && one.All(thing => thing.Value.Number() is { } count && other.Member(thing.Key).Number() == count);

    private bool End(string one, string other)
    {
        begun.Remove((one, other));
        begun.Remove((other, one));
        return World.Proposals.Take("trading", one, other) is not null | World.Proposals.Take("trading", other, one) is not null;
    }

    private void Relay(Player from, JsonObject message, string command, string member, JsonNode value)
    {
        string id = message.Text("forUserID");
        if (World.Proposals.IsOpen("trading", from.Id, id))
        {
            World.Find(id)?.Tell(new JsonObject { ["command"] = command, ["fromUserID"] = from.Id, [member] = value });
        }
    }
}
