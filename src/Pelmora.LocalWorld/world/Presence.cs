/*
 * Builds the JSON that tells players who is in a place and what can be seen of them. Describe
 * covers everybody there for one arriving visitor, Introduce covers one newcomer for those already
 * present. Both walk the same list of named getters, so an entry added there reaches both
 * messages. A JSON node can have only one parent, which is why nodes out of an account's state go
 * through Copy or DeepClone before they are attached.
 */
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Describes the people in a place: one table for each thing that can be seen of them, keyed by player.</summary>
internal static class Presence
{
    /// <summary>
    /// The order here is the order of the names in the document. A getter that yields null leaves
    /// its player out of that table, as with swimmingCircle; wedding falls back to an empty array,
    /// so its player stays in. The constant 1 puts everyone present into the "id" table.
    /// </summary>
    private static readonly (string Name, Func<Player, JsonNode?> Value)[] Tables =
    [
        ("id", _ => 1),
        ("nickname", p => p.Account.Nickname),
        ("look", p => p.Account.LookText),
        ("gender", p => p.Account.Gender),
        ("vip", p => p.Account.State.Number("vip")),
        ("subscriptions", p => Subscriptions(p.Account)),
        ("effects", p => p.Account.State.Section("effects").Copy()),
        ("position", p => Position(p)),
        ("action", p => p.Action.Copy()),
        ("localRoom", p => p.LocalRoom),
        ("pets", p => p.Account.State.Section("pets").Copy()),
        ("wedding", p => p.Account.State.Member("wedding").Copy() ?? new JsonArray()),
        ("likes", p => p.Account.State.Number("likes")),
        ("valentines_count", p => p.Account.State.Number("valentines_count")),
        ("status", p => p.Account.State.Text("status")),
        ("profileBkg", p => p.Account.State.Number("profileBkg")),
        ("denyToInteractive", p => p.Account.State.Number("denyToInteractive").ToString()),
        ("experience", p => p.Account.State.Number("experience")),
        ("rating", p => p.Account.State.Number("rating")),
        ("luxury", p => p.Account.State.Number("luxury")),
        ("swimmingCircle", p => p.Account.State.Member("swimmingCircle").Copy()),
    ];

    /// <summary>Everybody in a place, as the one who arrives there is told.</summary>
    public static JsonObject Describe(Place place, Player visitor)
    {
        var document = new JsonObject { ["locationID"] = place.Id, ["locationType"] = place.Type };
        foreach ((string name, Func<Player, JsonNode?> value) in Tables)
        {
            var table = new JsonObject();
            foreach (Player player in place.People)
            {
                if (value(player) is { } known)
                {
                    table[player.Id] = known;
                }
            }

            // Set even when nobody had a value, so a visitor finds each name, if need be with an
            // empty table. Introduce leaves such names out instead.
            document[name] = table;
        }

        if (place.IsHome && place.Owner is { } owner)
        {
            document["petsPositionData"] = PetSpots.Of(owner);
            // An owner who comes home isn't sent the interior; other visitors are.
            if (owner != visitor.Account)
            {
                document["interior"] = owner.State.Section("interiorUnity").Copy();
            }
        }

        return document;
    }

    /// <summary>One newcomer, as those who are there already are told.</summary>
    public static JsonObject Introduce(Player player)
    {
        // The player must have entered a place before this call: without one, this line throws.
        var document = new JsonObject { ["locationID"] = player.Place!.Id };
        foreach ((string name, Func<Player, JsonNode?> value) in Tables)
        {
            if (value(player) is { } known)
            {
                // Keyed by player like the tables of Describe, only with a single entry, such as
                // "gender": { id: value }.
                document[name] = new JsonObject { [player.Id] = known };
            }
        }

        // A host's pets appear with the host, and have moved since the guests came.
        if (player.Place.IsHome && player.Place.Owner == player.Account)
        {
            document["petsPositionData"] = PetSpots.Of(player.Account);
        }

        return document;
    }

    public static JsonObject Position(Player player) =>
        new() { ["x"] = player.X, ["y"] = player.Y, ["orientation"] = player.Orientation };

    public static JsonObject SubscriptionNews(Player player) =>
        new() { ["command"] = "updateUserSubscriptions", ["userID"] = player.Id, ["subscriptions"] = Subscriptions(player.Account) };

    /// <summary>Subscriptions of the network and the one bought with diamonds look the same to others.</summary>
    public static JsonObject Subscriptions(Account account)
    {
        // The clone keeps the entry added below out of the account's stored subscriptions.
        var all = (JsonObject)account.State.Section("subscriptions").DeepClone();
        if (account.State.ContainsKey("active_simple_sub"))
        {
            // The key's presence alone decides; its value isn't read here. A network subscription
            // with the same name is replaced in the result.
            all[account.State.Text("active_simple_sub_name")] = account.State.Number("active_simple_sub_time");
        }

        return all;
    }
}
