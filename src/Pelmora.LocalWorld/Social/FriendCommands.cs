using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>Friendships: asking, answering, growing closer, parting, and finding each other.</summary>
internal sealed class FriendCommands(World world) : Commands(world)
{
    private const int MostFriends = 500;
    private const double HighestLevel = 5;

    /// <summary>By how much one talk or gift brings two friends closer. A level is a whole number.</summary>
    private const double Step = 0.25;

    [OnMultiplayer("addFriendRequest"), Once]
    private void Ask(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        if (World.Find(id) is not { } other)
        {
            Offers.Fail(from, "left");
            return;
        }

        if (AreFriends(from.Account, other.Account))
        {
            // The other one's yes came while the player's line was lost.
            TellOfFriend(from.Account, other.Account);
            return;
        }

        if (other == from)
        {
            return;
        }

        if (other.Account.State.Text("denyToFriends") == "1")
        {
            from.Tell(new JsonObject { ["command"] = "forbiddenToAddToFriends" });
            return;
        }

        World.Offers.Make(Offers.Friendship, from, other);
    }

    [OnMultiplayer("confirmAddFriend"), Awaited, Once]
    private void Accept(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        if (World.Accounts.Find(id) is not { } other)
        {
            Offers.Fail(from, "over");
        }
        else if (AreFriends(from.Account, other))
        {
            // The two have asked each other, and both say yes.
            TellOfFriend(from.Account, other);
        }
        else if (World.Offers.Answer(Offers.Friendship, id, from) is null)
        {
            // The player was told.
        }
        else if (Friends(from.Account).Count >= MostFriends || Friends(other).Count >= MostFriends)
        {
            Offers.Fail(from, "full");
            Offers.Fail(World.Find(id), "full");
        }
        else
        {
            Join(from.Account, other);
            Join(other, from.Account);
        }
    }

    [OnMultiplayer("denyAddFriend"), Once]
    private void Decline(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        if (World.Offers.Refuse(Offers.Friendship, id, from) && World.Accounts.Find(id) is { } asker)
        {
            Player.TellWhenThere(World, asker, new JsonObject { ["command"] = "denyAddFriend", ["nickname"] = from.Account.Nickname });
        }
    }

    [OnData("deleteFriend"), Awaited, Once]
    private void Delete(Player from, JsonObject message)
    {
        string id = message.Text("friendID");
        Account? other = World.Accounts.Find(id);
        if (other is null && !Friends(from.Account).ContainsKey(id))
        {
            return;
        }

        // If the other one was faster, it is as the player wants it, and they are told so.
        World.Offers.End(Offers.Couple, from.Id, id);
        Forget(from.Account, id);
        if (other is not null && AreFriends(other, from.Account))
        {
            Forget(other, from.Id);
        }

        from.TellData(new JsonObject { ["command"] = "friendWasDeleted" });
    }

    [OnMultiplayer("findFriendOnLocation"), Awaited]
    private void Find(Player from, JsonObject message)
    {
        string id = message.Text("friendID");
        from.Tell(Friends(from.Account).ContainsKey(id) && World.Find(id)?.Place is { } place
            ? new JsonObject
            {
                ["command"] = "friendWasFound",
                ["locationData"] = new JsonObject
                {
                    ["locationID"] = place.Id, ["locationType"] = place.Type, ["locationName"] = place.Name,
                },
            }
            : new JsonObject { ["command"] = "friendNotFound" });
    }

    [OnMultiplayer("upRelationships")]
    private void GrowCloser(Player from, JsonObject message)
    {
        // A gift has counted already, when it changed hands.
        if (message.Text("action") == "talking" && from.Beside(message.Text("userID")) is { } other)
        {
            GrowCloser(World, from.Account, other.Account);
        }
    }

    /// <summary>Brings two friends closer and tells both when that makes them more to each other than before.</summary>
    public static void GrowCloser(World world, Account one, Account other)
    {
        if (!AreFriends(one, other) || Level(one, other) >= HighestLevel)
        {
            return;
        }

        double before = Level(one, other);
        double after = Math.Min(HighestLevel, before + Step);
        foreach ((Account account, Account friend) in new[] { (one, other), (other, one) })
        {
            account.State.Section("relationships")[friend.Id] = after;
            if (Math.Floor(after) > Math.Floor(before))
            {
                Player.TellWhenThere(world, account, new JsonObject
                {
                    ["command"] = "relationshipUpped",
                    ["friendID"] = friend.Id,
                    ["nickname"] = friend.Nickname,
                    ["level"] = (int)after,
                });
            }
        }
    }

    public static double Level(Account one, Account other) => Level(one, other.Id);

    public static double Level(Account one, string otherId) =>
        double.TryParse(one.State.Section("relationships").Text(otherId), CultureInfo.InvariantCulture, out double level) ? level : 1;

    public static bool AreFriends(Account one, Account other) => Friends(one).ContainsKey(other.Id);

    /// <summary>Friends change their clothes and names: a starting client is told those of today.</summary>
    public static JsonObject AsTheyAreNow(Account account, World world) => new(Friends(account)
        .Select(
            entry => KeyValuePair.Create(entry.Key, world.Accounts.Find(entry.Key) is { } friend ? Entry(friend) : entry.Value.Copy())));

    private static JsonObject Entry(Account friend) => new() { ["look"] = friend.LookText, ["nickname"] = friend.Nickname };

    private static JsonObject Friends(Account account) => account.State.Section("friendsList");

    /// <summary>Enters one side of a friendship.</summary>
    internal static void Befriend(Account account, Account friend)
    {
        Friends(account)[friend.Id] = Entry(friend);
        account.State.Section("relationships")[friend.Id] = 1;
    }

    private void Forget(Account account, string friend)
    {
        Friends(account).Remove(friend);
        account.State.Section("relationships").Remove(friend);

        // Over the same connection as the news of a new friendship: one mustn't overtake the other.
        World.Find(account.Id)?.Tell(new JsonObject { ["command"] = "friendIsGone", ["friendID"] = friend });
    }

    private void Join(Account account, Account friend)
    {
        Befriend(account, friend);
        TellOfFriend(account, friend);
    }

    private void TellOfFriend(Account account, Account friend) => Player.TellWhenThere(World, account, new JsonObject
    {
        ["command"] = "friendWasAdded",
        ["friendID"] = friend.Id,
        ["look"] = friend.LookText,
        ["nickname"] = friend.Nickname,
    });
}
