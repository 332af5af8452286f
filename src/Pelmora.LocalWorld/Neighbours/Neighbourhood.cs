namespace Pelmora.LocalWorld;

/// <summary>
/// The people who live in this world by themselves. All have a home, stand in the ratings and are where the players go; those with
/// haunts also call on players at home.
/// </summary>
internal sealed class Neighbourhood
{
    private const int MostInLocation = 4;

    // Seconds alone at home. Guests keep a player from rearranging, which is the first thing that a newcomer is told to try.
    private const int VeryFirstVisit = 630;
    private const int FirstVisit = 300;
    private const int VisitEvery = 1200;
    private const int BetweenLooks = 30;

    private readonly World world;
    private readonly List<Neighbour> neighbours = [];

    /// <summary>By player: how many more seconds alone at home it takes until somebody drops in.</summary>
    private readonly Dictionary<string, int> untilVisit = new(StringComparer.Ordinal);

    public Neighbourhood(World world)
    {
        this.world = world;
        foreach ((string id, JsonNode? node) in Residents)
        {
            var resident = (JsonObject)node!;
            Account account = world.Accounts.Find(id) ?? Settle(id, resident);
            KeepLocations(account, resident);
            account.State["status"] = resident.Object("status").Copy();
            account.State["swimmingCircle"] = Attire.Own(resident, "SwimmingCircle");
            account.State["buyedAnimations"] = Json.Table(Catalogue.Read("Shops/AnimationsPrice.json").Select(emote => emote.Key), 1);
            neighbours.Add(new Neighbour(world, account, [.. resident.Items("haunts").Select(haunt => haunt.Text())]));
        }

        world.Schedule.After(BetweenLooks, Visit);
        _ = new Courtesies(world, neighbours);
    }

    public static JsonObject Residents { get; } = Rules.Read("Residents");

    public static IEnumerable<JsonObject> Outfits => Residents.Select(resident => (JsonObject)resident.Value!)
        .SelectMany(resident => new[] { Attire.LookOf(resident), Attire.LookOf(resident, "skates"), Attire.LookOf(resident, "swimwear") });

    private IEnumerable<Neighbour> FreeToGoOut => neighbours.Where(n => n.Haunts.Length > 0 && n.IsFree);

    /// <summary>
    /// The players among the accounts, then those residents whom everybody knows from the start. The others want to be met.
    /// </summary>
    public static JsonArray Friends(IEnumerable<(string Id, string Nickname)> accounts) =>
    [
        .. accounts.Where(account => !Residents.ContainsKey(account.Id)).Select(player => Friend(player.Id, player.Nickname, "")),
        .. Residents.Where(resident => (resident.Value as JsonObject).Text("known") == "y")
            .Select(resident =>
                Friend(resident.Key, (resident.Value as JsonObject).Text("first_name"), (resident.Value as JsonObject).Text("last_name"))),
    ];

    private static JsonObject Friend(string id, string firstName, string lastName) =>
        new() { ["id"] = id, ["first_name"] = firstName, ["last_name"] = lastName };

    /// <summary>A player is about to come into a place: a few neighbours are there already.</summary>
    public void Welcome(Player guest, Place place)
    {
        if (guest.Multiplayer is Neighbour)
        {
            return;
        }

        if (place.IsHome)
        {
            neighbours.Find(n => n.Self.Account == place.Owner)?.Receive(guest);
            return;
        }

        if (place.Owner is { } owner && !Residents.ContainsKey(owner.Id))
        {
            // Whom players have in a location of their own is their business.
            return;
        }

        // Those whom the guest is just leaving come last, or the same faces would be everywhere.
        int there = neighbours.Count(n => n.Self.Place == place);
        foreach (Neighbour neighbour in neighbours.Where(n => n.Self.Place != place && n.IsFreeWithout(guest)).Shuffle()
            .OrderByDescending(n => n.Self.Account == place.Owner)
            .ThenByDescending(n => n.IsFree).ThenByDescending(n => n.Haunts.Contains(place.Name))
            .Take(Math.Max(0, MostInLocation - there)).ToList())
        {
            neighbour.GoTo(place.Name, place.Id);
        }
    }

    /// <summary>Now and then one of them looks in on a player at home.</summary>
    private void Visit()
    {
        world.Schedule.After(BetweenLooks, Visit);
        foreach (Player host in world.Players.Where(p => p.Multiplayer is not Neighbour
            && p.Place is { IsHome: true, IsEdited: false, People.Count: 1 } home && home.Owner == p.Account))
        {
            int first = host.Account.Own.ContainsKey("wasVisited") ? FirstVisit : VeryFirstVisit;
            untilVisit[host.Id] = untilVisit.GetValueOrDefault(host.Id, first) - BetweenLooks;
            if (untilVisit[host.Id] <= 0 && FreeToGoOut.MinBy(_ => Random.Shared.Next()) is { } visitor)
            {
                untilVisit[host.Id] = VisitEvery;
                host.Account.Own["wasVisited"] = 1;
                visitor.Visit(host);
            }
        }
    }

    private Account Settle(string id, JsonObject resident)
    {
        JsonObject state = NewPlayers.Blank((int)resident.Number("home"));
        state["nickname"] = resident.Text("first_name");
        state["gender"] = resident.Text("gender");
        state["look"] = Attire.LookOf(resident);
        state["acceptanceOfConditions"] = 1;
        state["mailbox"] = new JsonObject();
        foreach (string key in new[] { "rating", "likes" })
        {
            state[key] = resident.Number(key);
        }

        foreach ((string key, JsonNode? value) in resident.Object("card") ?? [])
        {
            state[key] = value.Copy();
        }

        state["experience"] = resident.Number("rating") / 2;
        state["luxury"] = resident.Number("rating") / 3;
        var account = new Account(id, state, new JsonObject { ["signIn"] = "resident " + id });
        if (resident.Object("pet") is { } pet)
        {
            Pets.Add(account, pet.Text("skin"), pet.Text("nickname")).IsWalking = true;
        }

        return world.Accounts.Add(account);
    }

    /// <summary>Their own locations never run out for long.</summary>
    private void KeepLocations(Account owner, JsonObject resident)
    {
        long now = world.Now;
        foreach ((string location, JsonNode? title) in resident.Object("location") ?? [])
        {
            JsonObject locations = owner.Own.Section("locations");
            long until = locations.Object(location).Number("until");
            if (until - now is < GameTime.Day or > 8 * GameTime.Day)
            {
                until = now + (7 * GameTime.Day) + Random.Shared.Next(GameTime.Day);
            }

            locations[location] = new JsonObject
            {
                ["title"] = title.Copy(), ["until"] = until, ["rating"] = resident.Number("rating") / 20,
            };
        }
    }
}
