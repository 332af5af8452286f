namespace Pelmora.LocalWorld;

/// <summary>
/// A neighbour's side of a trade: shows something to begin with, adds to it as much as an offer pays for, ticks, and gives nothing for
/// nothing. One trade at a time, and not whenever asked.
/// </summary>
/// <param name="say">Says a line about a topic to a player.</param>
internal sealed class Trader(World world, Player self, Action<string, Player> say)
{
    /// <summary>From the second tick to the exchange, a little more than the trade window counts.</summary>
    private const double Countdown = 3.2;

    private const double Thinking = 1.5;
    private const int DeclinesOneIn = 4;
    private const int MostKinds = 4;
    private const int MostOfAKind = 99;
    private const int CoinsPerDiamond = 40;
    private const int UsualWorth = 100;

    private Deal? deal;
    private int timesAsked;

    public bool IsTrading => deal is not null && world.Trades.IsOpen(self, deal.Partner.Id);

    private static JsonObject Prices => Catalogue.Read("Shops/ThingsPrice.json");

    /// <summary>Takes in whatever message concerns a trade.</summary>
    public void Hear(JsonObject message, string sender)
    {
        // One that has ended is forgotten.
        deal = IsTrading ? deal : null;
        Deal? running = deal?.Partner.Id == sender ? deal : null;
        switch (message.Text("command"))
        {
            case "startExchange" when world.Find(sender) is { } asker:
                world.Schedule.After(2, () => Answer(asker));
                break;
            case "acceptedExchange" when world.Find(sender) is { } partner:
                Begin(partner);
                break;
            case "setPreviewsForExchange" when running is not null:
                (running.Gets, running.PartnerHasTicked) = (message.Object("things")!, false);
                Reconsider(running);
                break;
            case "setCheckBoxExchange" when running is not null:
                running.PartnerHasTicked = message.Text("status") == "On";
                Proceed(running);
                break;
        }
    }

    /// <summary>What a thing costs in the shop that sells it, in coins.</summary>
    public static long Worth(string thing)
    {
        JsonObject? price = Prices.Object(thing) ?? Rules.All.Object("PotionsShop").Object(thing)
            ?? Catalogue.Read("Shops/PetAccessories.json")
                .Select(offer => offer.Value as JsonObject).FirstOrDefault(offer => offer.Text("name") == thing);
        JsonObject? box = Catalogue.Read("Shops/BoxesShop.json")
            .Items("BoxesList").OfType<JsonObject>().FirstOrDefault(offer => offer.Text("boxName") == thing);
        return (price, box) switch
        {
            ({ } tag, _) => Math.Max(1, tag.Number("price") * (tag.Text("valute") == "D" ? CoinsPerDiamond : 1)),
            (_, { } tag) => tag.Number("priceGoldCoins") + (CoinsPerDiamond * tag.Number("priceDiamonds")),
            _ => UsualWorth,
        };
    }

    /// <summary>As much of the wares as the offer pays for, spread over a few kinds.</summary>
    private static JsonObject Match(JsonObject offer, string[] wares)
    {
        long worth = offer.Sum(thing => Worth(thing.Key) * offer.Number(thing.Key));
        var match = new JsonObject();
        for (int round = 0; round < MostOfAKind; round++)
        {
            foreach (string ware in wares.Where(ware => !offer.ContainsKey(ware)))
            {
                if (Worth(ware) <= worth && (match.Count < MostKinds || match.ContainsKey(ware)))
                {
                    worth -= Worth(ware);
                    match[ware] = match.Number(ware) + 1;
                }
            }
        }

        return match;
    }

    private void Answer(Player asker)
    {
        if (!world.Offers.IsOpen(Offers.Trade, asker.Id, self.Id))
        {
            return;
        }

        bool declines = world.Duels.IsPlaying(self.Id) || ++timesAsked % DeclinesOneIn == 0;
        say(declines ? "no trade" : "trade", asker);
        Send(declines ? "denyExchange" : "acceptedExchange", ("userID", asker.Id));
        if (!declines)
        {
            Begin(asker);
        }
    }

    private void Begin(Player partner)
    {
        // What is shown first can be had for anything that the partner may put up, or it would have to be taken back.
        long least = partner.Account.State.Section("thingsInventoryUnity").Where(thing => thing.Value is JsonObject)
            .Select(thing => Worth(thing.Key)).DefaultIfEmpty(UsualWorth).Min();
        string[] wares = [.. Prices.Select(ware => ware.Key).Shuffle()];
        string first = wares.OrderBy(ware => Worth(ware) > least).ThenBy(ware => Belongings.Count(partner.Account, ware)).First();
        Deal begun = deal = new Deal(partner, [first, .. wares.Where(ware => ware != first)]);
        Next(begun, Thinking, () => PutUp(begun, new JsonObject { [begun.Wares[0]] = 1 }));
    }

    private void Reconsider(Deal running)
    {
        running.IsThinking = true;
        Next(running, 0, () =>
        {
            Tick(running, false);
            Next(running, Thinking, () =>
            {
                PutUp(running, Match(running.Gets, running.Wares));
                Next(running, Thinking, () =>
                {
                    running.IsThinking = false;
                    Tick(running, running.Gets.Count > 0);
                    Proceed(running);
                });
            });
        });
    }

    /// <summary>Goes on from how the ticks stand.</summary>
    private void Proceed(Deal running)
    {
        if (running.IsThinking)
        {
            return;
        }

        running.Plan++;
        if (running is { PartnerHasTicked: true, HasTicked: true })
        {
            Next(running, Countdown, () => Send(
                "beginExchange", ("thingsForSend", running.Gives.Copy()),
                ("thingsForReceive", running.Gets.Copy()), ("forUserID", running.Partner.Id)));
        }
        else if (running.PartnerHasTicked)
        {
            Next(running, 2 * Thinking, () =>
            {
                say("nothing for nothing", running.Partner);
                Send("denyExchange", ("userID", running.Partner.Id));
            });
        }
    }

    private void PutUp(Deal running, JsonObject things)
    {
        foreach ((string thing, _) in things)
        {
            if (things.Number(thing) - Belongings.Count(self.Account, thing) is > 0 and var lacking)
            {
                Belongings.Give(self.Account, thing, lacking);
            }
        }

        running.Gives = things;
        Send("sendPreviewsForExchange", ("forUserID", running.Partner.Id), ("things", things.Copy()));
    }

    private void Tick(Deal running, bool isOn)
    {
        if (running.HasTicked != isOn)
        {
            running.HasTicked = isOn;
            Send("setCheckBoxExchange", ("status", isOn ? "On" : "Off"), ("forUserID", running.Partner.Id));
        }
    }

    /// <summary>Plans the next step, in place of the one planned before.</summary>
    private void Next(Deal running, double seconds, Action step)
    {
        int plan = ++running.Plan;
        world.Schedule.After(seconds, () =>
        {
            if (running == deal && running.Plan == plan && IsTrading)
            {
                step();
            }
        });
    }

    private void Send(string command, params ReadOnlySpan<(string Name, JsonNode? Value)> members)
    {
        var message = new JsonObject { ["command"] = command };
        foreach ((string name, JsonNode? value) in members)
        {
            message[name] = value;
        }

        world.Answer(self, overMultiplayer: true, message);
    }

    /// <param name="wares">In the order in which they are put up, so that an offer grows instead of changing altogether.</param>
    private sealed class Deal(Player partner, string[] wares)
    {
        public Player Partner => partner;

        public string[] Wares => wares;

        public JsonObject Gives { get; set; } = [];

        public JsonObject Gets { get; set; } = [];

        public bool HasTicked { get; set; }

        public bool PartnerHasTicked { get; set; }

        public bool IsThinking { get; set; }

        /// <summary>The number of the step that is planned; earlier ones are dropped.</summary>
        public int Plan { get; set; }
    }
}
