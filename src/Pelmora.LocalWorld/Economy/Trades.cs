namespace Pelmora.LocalWorld;

/// <summary>
/// The trades that are going on. Things change hands only when both sides have ticked, both confirm exactly what was shown, and both
/// still have what they promise. A trade that ends in any other way is called off for whoever still looks at it.
/// </summary>
internal sealed class Trades(World world)
{
    /// <summary>For so many seconds a partner whose line was lost is waited for.</summary>
    private const int LongestAbsence = 60;

    private readonly Dictionary<(string Owner, string Partner), Side> sides = [];

    public bool IsOpen(Player player, string partner) => sides.ContainsKey((player.Id, partner));

    public bool IsTrading(Player player) => sides.Keys.Any(pair => pair.Owner == player.Id);

    public void Open(Player one, Player other)
    {
        world.Offers.Engage("busy", one.Id, other.Id);
        sides[(one.Id, other.Id)] = new Side(world, one.Account);
        sides[(other.Id, one.Id)] = new Side(world, other.Account);
    }

    /// <summary>
    /// Another offer takes its owner's tick off. The partner has agreed to what was shown before: less than that needs their tick anew.
    /// </summary>
    public void Show(Player player, string partner, JsonObject things)
    {
        if (Changing(player, partner) is var (own, theirs))
        {
            theirs.HasTicked &= own.Offer.All(thing => things.Number(thing.Key) >= own.Offer.Number(thing.Key));
            (own.Offer, own.HasTicked, own.IsAway) = ((JsonObject)things.DeepClone(), false, false);
            theirs.Tell(new JsonObject
            {
                ["command"] = "setPreviewsForExchange", ["fromUserID"] = player.Id, ["things"] = things.DeepClone(),
            });
        }
    }

    public void Tick(Player player, string partner, bool isOn)
    {
        if (Changing(player, partner) is var (own, theirs))
        {
            own.HasTicked = isOn;
            theirs.Tell(new JsonObject
            {
                ["command"] = "setCheckBoxExchange", ["fromUserID"] = player.Id, ["status"] = isOn ? "On" : "Off",
            });
        }
        else if (isOn)
        {
            // It has ended while the player's line was lost.
            player.Tell(Ending(partner));
        }
    }

    /// <summary>One side's countdown has run out. Its answer comes when the other's has, too.</summary>
    public void Confirm(Player player, JsonObject message)
    {
        string partner = message.Text("forUserID");
        if (Find(player, partner) is not var (own, theirs))
        {
            // It has ended while the player was away.
            player.Tell(Ending(partner));
            return;
        }

        JsonObject gives = message.Object("thingsForSend") ?? [];
        JsonObject gets = message.Object("thingsForReceive") ?? [];

        if (!own.HasTicked || !theirs.HasTicked || !Same(gives, own.Offer) || !Same(gets, theirs.Offer) || !own.CanPay || !theirs.CanPay)
        {
            // Who confirms has changed nothing since, so it is the other one, unless the own things are no longer there.
            bool isOwn = !own.CanPay || !Same(gives, own.Offer);
            Fail(by: isOwn ? own : theirs, other: isOwn ? theirs : own);
            return;
        }

        player.Answers = null;
        own.Confirmation = message;
        if (theirs.HasConfirmed)
        {
            Settle(own, theirs);
        }
    }

    public void CallOff(Player player, string partner)
    {
        if (Find(player, partner) is var (own, theirs))
        {
            CallOff(own, theirs);
        }
    }

    /// <summary>
    /// A player's line was lost. Once it is back, their game shows again what they offer; else the trade ends, and nobody has called it off.
    /// </summary>
    public void Lose(Player player)
    {
        foreach (string partner in PartnersOf(player))
        {
            (Side own, Side theirs) = (sides[(player.Id, partner)], sides[(partner, player.Id)]);
            if (own.HasConfirmed || theirs.HasConfirmed || theirs.IsAway || theirs.IsNeighbour)
            {
                End(player.Id, partner);
                continue;
            }

            Tick(player, partner, isOn: false);
            own.IsAway = true;
            world.Schedule.After(LongestAbsence, () =>
            {
                if (own.IsAway && sides.GetValueOrDefault((player.Id, partner)) == own)
                {
                    End(player.Id, partner);
                }
            });
        }
    }

    /// <summary>Who has come somewhere else than their partner has left the trade.</summary>
    public void Arrive(Player player) =>
        PartnersOf(player).FindAll(partner => player.Beside(partner) is null).ForEach(partner => End(player.Id, partner));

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

    private List<string> PartnersOf(Player player) =>
        [.. sides.Keys.Where(pair => pair.Owner == player.Id).Select(static pair => pair.Partner)];

    private void End(string one, string other)
    {
        (Side own, Side theirs) = (sides[(one, other)], sides[(other, one)]);
        Forget(own, theirs);
        theirs.Tell(Ending(one));
        own.Tell(Ending(other));
    }

    private (Side Own, Side Theirs)? Find(Player player, string partner) =>
        sides.TryGetValue((player.Id, partner), out Side? own) ? (own, sides[(partner, player.Id)]) : null;

    /// <summary>The two sides, if they can still change: who has confirmed has no window left in which to see it.</summary>
    private (Side Own, Side Theirs)? Changing(Player player, string partner)
    {
        if (Find(player, partner) is var (own, theirs) && (own.HasConfirmed || theirs.HasConfirmed))
        {
            Fail(by: own, theirs);
        }

        return Find(player, partner);
    }

    private void Settle(Side one, Side other)
    {
        Forget(one, other);
        Move(one, other);
        Move(other, one);
        foreach (Side side in (Side[])[one, other])
        {
            JsonObject answer = Belongings.ThingsMessage("successfullExchange", side.Account);
            side.Tell(answer);
            Repetitions.Note(world, world.Find(side.Id)!, true, side.Confirmation!, [(true, answer)]);
        }
    }

    private void Fail(Side by, Side other)
    {
        world.Log("a trade came to nothing: the two sides don't agree");
        CallOff(by, other);
    }

    /// <summary>Both may have a window open, or wait for the end of the trade without one.</summary>
    private void CallOff(Side by, Side other)
    {
        Forget(by, other);
        other.Tell(Denial(by.Id));
        by.Tell(Ending(other.Id));
    }

    private void Forget(Side one, Side other)
    {
        sides.Remove((one.Id, other.Id));
        sides.Remove((other.Id, one.Id));
    }

    private sealed class Side(World world, Account account)
    {
        public string Id => account.Id;

        public Account Account => account;

        public JsonObject Offer { get; set; } = [];

        public bool HasTicked { get; set; }

        /// <summary>The message that has confirmed it.</summary>
        public JsonObject? Confirmation { get; set; }

        public bool HasConfirmed => Confirmation is not null;

        public bool CanPay => Belongings.Has(account, Offer);

        /// <summary>Neighbours wait for nobody.</summary>
        public bool IsNeighbour => world.Find(Id)?.Multiplayer is Neighbour;

        /// <summary>The line was lost, and the game hasn't shown the offer since.</summary>
        public bool IsAway { get; set; }

        public void Tell(JsonObject message) => world.Find(Id)?.Tell(message);
    }
}
