namespace Pelmora.LocalWorld;

/// <summary>Describes the people in a place to somebody: one table for each thing that can be seen of them, keyed by player.</summary>
internal static class PeopleTables
{
    private static readonly (string Name, Func<Player, Account, JsonNode?> Value)[] tables =
    [
        ("id", (_, _) => 1),
        ("nickname", (p, _) => p.Account.Nickname),
        ("look", (p, _) => p.Account.LookText),
        ("gender", (p, _) => p.Account.Gender),
        ("vip", (p, _) => p.Account.StateReader.Number("vip")),
        ("subscriptions", (p, _) => Subscriptions(p.Account)),
        ("effects", (p, _) => p.Account.StateReader.Copy("effects") ?? new JsonObject()),
        ("position", (p, _) => Position(p)),
        ("action", (p, _) => p.Action.Copy()),
        ("localRoom", (p, _) => p.LocalRoom),
        ("pets", (p, _) => Pets.Copy(p.Account)),
        ("wedding", (p, _) => p.Account.StateReader.Copy("wedding") ?? new JsonArray()),
        ("likes", (p, _) => p.Account.StateReader.Number("likes")),
        ("valentines_count", (p, _) => p.Account.StateReader.Number("valentines_count")),
        ("status", (p, reader) => Phrasebook.Read(p.Account.StateReader.Copy("status"), reader)),
        ("profileBkg", (p, _) => p.Account.StateReader.Number("profileBkg")),
        ("denyToInteractive", (p, _) => p.Account.StateReader.Number("denyToInteractive").ToString()),
        ("experience", (p, _) => p.Account.StateReader.Number("experience")),
        ("rating", (p, _) => p.Account.StateReader.Number("rating")),
        ("luxury", (p, _) => p.Account.StateReader.Number("luxury")),
        ("swimmingCircle", (p, _) => p.Account.StateReader.Copy("swimmingCircle")),
    ];

    /// <summary>Everybody in a place, as the one who arrives there is told.</summary>
    public static JsonObject Describe(Place place, Player visitor)
    {
        var document = new JsonObject { ["locationID"] = place.Id, ["locationType"] = place.Type };
        foreach ((string name, Func<Player, Account, JsonNode?> value) in tables)
        {
            var table = new JsonObject();
            foreach (Player player in place.People)
            {
                if (value(player, visitor.Account) is { } known)
                {
                    table[player.Id] = known;
                }
            }

            document[name] = table;
        }

        if (place.IsHome && place.Owner is { } owner)
        {
            document["petsPositionData"] = PetSpots.Of(owner);
            if (owner != visitor.Account)
            {
                document["interior"] = owner.Rooms.Copy();
            }
        }

        return document;
    }

    /// <summary>One newcomer, as somebody who is there already is told.</summary>
    public static JsonObject Introduce(Player player, Account reader)
    {
        var document = new JsonObject { ["locationID"] = player.Place!.Id };
        foreach ((string name, Func<Player, Account, JsonNode?> value) in tables)
        {
            if (value(player, reader) is { } known)
            {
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
        var all = account.StateReader.Copy("subscriptions") as JsonObject ?? [];
        if (account.StateReader.Has("active_simple_sub"))
        {
            all[account.StateReader.Text("active_simple_sub_name")] = account.StateReader.Number("active_simple_sub_time");
        }

        return all;
    }
}
