namespace Pelmora.LocalWorld;

/// <summary>
/// The trades that are going on. Things change hands only when both sides have ticked, both confirm exactly what was shown, and both
/// still have what they promise. A trade that ends in any other way is called off for whoever still looks at it.
/// </summary>
internal sealed class Trades(World world)
{
    /// <summary>For so many seconds a partner whose line was lost is waited for.</summary>
    private const int LongestAbsence = 60;

    /// <summary>By their players: nobody trades with two at once.</summary>
    private readonly Dictionary<string, Side> sides = new(StringComparer.Ordinal);

    public bool IsOpen(Player player, string partner) => Find(player, partner) is not null;

    public bool IsTrading(Player player) => sides.ContainsKey(player.Id);

    public void Open(Player one, Player other)
    {
        world.Offers.Engage("busy", one.Id, other.Id);
        var side = new Side(world, one.Account);
        side.Partner = new Side(world, other.Account) { Partner = side };
        (sides[one.Id], sides[other.Id]) = (side, side.Partner);
    }

    /// <summary>
    /// Another offer takes its owner's tick off. The partner has agreed to what was shown before: less than that needs their tick anew.
    /// </summary>
    public void Show(Player player, string partner, JsonObject things)
    {
        if (Changing(player, partner) is { } own)
        {
            own.Partner.HasTicked &= own.Offer.All(thing => things.Number(thing.Key) >= own.Offer.Number(thing.Key));
            (own.Offer, own.HasTicked) = ((JsonObject)things.DeepClone(), false);
            own.Partner.Tell(new JsonObject
            {
                ["command"] = "setPreviewsForExchange", ["fromUserID"] = player.Id, ["things"] = things.DeepClone(),
            });
        }
    }

    public void Tick(Player player, string partner, bool isOn)
    {
        if (Changing(player, partner) is { } own)
        {
            own.HasTicked = isOn;
            own.Partner.Tell(new JsonObject
            {
                ["command"] = "setCheckBoxExchange", ["fromUserID"] = player.Id, ["status"] = isOn ? "On" : "Off",
            });
        }
    }

    /// <summary>One side's countdown has run out. Its answer comes when the other's has, too.</summary>
    public void Confirm(Player player, JsonObject message)
    {
        if (Demand(player, message.Text("forUserID")) is not { } own)
        {
            return;
        }

        if (!own.IsReady || !own.Partner.IsReady
            || !Same(message.Object("thingsForSend") ?? [], own.Offer) || !Same(message.Object("thingsForReceive") ?? [], own.Partner.Offer))
        {
            world.Log("a trade came to nothing: the two sides don't agree");
            End(own);
            return;
        }

        player.Answers = null;
        own.Confirmation = message;
        if (own.Partner.HasConfirmed)
        {
            Settle(own, own.Partner);
        }
    }

    public void CallOff(Player player, string partner)
    {
        if (Find(player, partner) is { } own)
        {
            End(own, Denial(player.Id));
        }
    }

    /// <summary>
    /// Whoever leaves their partner has left the trade. But if it was their line that was lost, the partner waits until their game shows again
    /// what they offer, unless one of them has confirmed. Neighbours wait for nobody.
    /// </summary>
    public void Leave(Player player)
    {
        if (sides.GetValueOrDefault(player.Id) is not { } own)
        {
            return;
        }

        if (player.Multiplayer is not null || own.HasConfirmed || own.Partner.HasConfirmed
            || world.Find(own.Partner.Id)?.Multiplayer is null or Neighbour)
        {
            End(own);
            return;
        }

        Tick(player, own.Partner.Id, isOn: false);
        JsonObject shown = own.Offer;
        world.Schedule.After(LongestAbsence, () =>
        {
            if (sides.GetValueOrDefault(player.Id)?.Offer == shown)
            {
                End(own);
            }
        });
    }

    /// <summary>Who has come somewhere else than their partner has left the trade, too.</summary>
    public void Arrive(Player player)
    {
        if (sides.GetValueOrDefault(player.Id) is { } own && player.Beside(own.Partner.Id) is null)
        {
            End(own);
        }
    }

    /// <summary>The partner has ended the trade, or won't have it.</summary>
    public static JsonObject Denial(string partner) => new() { ["command"] = "denyExchange", ["userID"] = partner };

    /// <summary>The trade has come to nothing, and the partner hasn't ended it.</summary>
    private static JsonObject Ending(string partner) => new()
    {
        ["command"] = "denyExchange", ["userID"] = partner, ["byYou"] = 1,
    };

    private static bool Same(JsonObject one, JsonObject other) =>
        one.Count == other.Count && one.All(thing => thing.Value.Number() is { } count && other.Member(thing.Key).Number() == count);

    private static void Move(Side from, Side to)
    {
        foreach ((string thing, JsonNode? count) in from.Offer)
        {
            Belongings.Take(from.Account, thing, count.Number()!.Value);
            Belongings.Give(to.Account, thing, count.Number()!.Value);
            if (thing == HobbyCommands.Box)
            {
                HobbyCommands.HandOver(from.Account, to.Account, count.Number()!.Value);
            }
        }
    }

    private Side? Find(Player player, string partner) =>
        sides.GetValueOrDefault(player.Id) is { } own && own.Partner.Id == partner ? own : null;

    /// <summary>The player's side. Whoever speaks of a trade that has ended, while they were away or with the last world, hears so.</summary>
    private Side? Demand(Player player, string partner)
    {
        Side? own = Find(player, partner);
        if (own is null)
        {
            player.Tell(Ending(partner));
        }

        return own;
    }

    /// <summary>
    /// The player's side, if it can change: who has confirmed has no window left in which to see it, and who is in no place yet shows
    /// everything anew there.
    /// </summary>
    private Side? Changing(Player player, string partner)
    {
        Side? own = player.Place is null ? null : Demand(player, partner);
        if (own is { HasConfirmed: true } or { Partner.HasConfirmed: true })
        {
            End(own, Denial(own.Id));
            return null;
        }

        return own;
    }

    private void Settle(Side one, Side other)
    {
        Forget(one);
        Move(one, other);
        Move(other, one);
        foreach (Side side in (Side[])[one, other])
        {
            JsonObject answer = Belongings.ThingsMessage("successfullExchange", side.Account);
            side.Tell(answer);
            Repetitions.Note(world, world.Find(side.Id)!, true, side.Confirmation!, [(true, answer)]);
        }
    }

    /// <summary>Both may have a window open, or wait for the end of the trade without one.</summary>
    /// <param name="word">What the partner hears of somebody who has called it off.</param>
    private void End(Side own, JsonObject? word = null)
    {
        Forget(own);
        own.Partner.Tell(word ?? Ending(own.Id));
        own.Tell(Ending(own.Partner.Id));
    }

    private void Forget(Side own)
    {
        sides.Remove(own.Id);
        sides.Remove(own.Partner.Id);
    }

    private sealed class Side(World world, Account account)
    {
        public string Id => account.Id;

        public Account Account => account;

        public Side Partner { get; set; } = null!;

        public JsonObject Offer { get; set; } = [];

        public bool HasTicked { get; set; }

        /// <summary>The message that has confirmed it.</summary>
        public JsonObject? Confirmation { get; set; }

        public bool HasConfirmed => Confirmation is not null;

        /// <summary>It has ticked, and still has what it promises.</summary>
        public bool IsReady => HasTicked && Belongings.Has(account, Offer);

        public void Tell(JsonObject message) => world.Find(Id)?.Tell(message);
    }
}
