namespace Pelmora.LocalWorld;

/// <summary>
/// What neighbours begin by themselves, so that somebody who plays alone gets it too: they offer their friendship, send a parcel
/// now and then, ask a friend for a thing, and propose a trade. All of it goes by the commands that players use, and so by the
/// same rules.
/// </summary>
internal sealed class Courtesies
{
    private const int BetweenLooks = 10;

    // Seconds of play, or of company, before the first one.
    private const int CompanyForFriendship = 40;
    private const int PlayForParcel = 300;
    private const int PlayForRequest = 600;
    private const int PlayForTrade = 900;

    /// <summary>Nobody says when a game of cards is given up.</summary>
    private const int LongestGameOfCards = 180;

    // Seconds on the world's clock between two of a kind.
    private const int FriendshipEvery = 900;
    private const int ParcelEvery = 6 * GameTime.Hour;
    private const int RequestEvery = GameTime.Day;
    private const int TradeEvery = 3 * GameTime.Hour;

    private readonly World world;
    private readonly IReadOnlyList<Neighbour> neighbours;
    private readonly Dictionary<string, (int Played, int InCompany)> seconds = new(StringComparer.Ordinal);

    public Courtesies(World world, IReadOnlyList<Neighbour> neighbours)
    {
        this.world = world;
        this.neighbours = neighbours;
        world.Schedule.After(BetweenLooks, Look);
    }

    private static IEnumerable<string> Materials =>
        Catalogue.Read("ThingsToAskFor.json").Select(thing => thing.Key).OrderBy(_ => Random.Shared.Next());

    private void Look()
    {
        world.Schedule.After(BetweenLooks, Look);
        foreach (Player player in world.Players.Where(
            p => p.Multiplayer is not (null or Neighbour) && p.Place is { IsEdited: false } && !IsPlaying(p)).ToList())
        {
            Player? stranger = neighbours.Select(n => n.Self).FirstOrDefault(n => n.Place == player.Place
                && !FriendCommands.AreFriends(n.Account, player.Account) && !Done(player).ContainsKey(n.Id));
            (int played, int inCompany) = seconds.GetValueOrDefault(player.Id);
            (played, inCompany) = seconds[player.Id] = (played + BetweenLooks, stranger is null ? 0 : inCompany + BetweenLooks);
            if (inCompany >= CompanyForFriendship && IsDue(player, "friendship", FriendshipEvery))
            {
                OfferFriendship(stranger!, player);
            }
            else if (played >= PlayForParcel && IsDue(player, "parcel", ParcelEvery))
            {
                SendParcel(player);
            }
            else if (played >= PlayForRequest && player.Place!.Id == player.Id && IsDue(player, "request", RequestEvery))
            {
                AskForThing(player);
            }
            else if (played >= PlayForTrade && IsDue(player, "trade", TradeEvery))
            {
                ProposeTrade(player);
            }
        }
    }

    /// <summary>Each of them asks only once: a no is a no.</summary>
    private void OfferFriendship(Player neighbour, Player player)
    {
        Note(player, "friendship");
        Note(player, neighbour.Id);
        Send(neighbour, new JsonObject { ["command"] = "addFriendRequest", ["userID"] = player.Id });
    }

    private void SendParcel(Player player)
    {
        Player sender = FriendOf(player) ?? neighbours[Random.Shared.Next(neighbours.Count)].Self;
        var gifts = new JsonObject();
        foreach (string thing in Materials.Take(3))
        {
            int count = Random.Shared.Next(1, 4);
            Belongings.Give(sender.Account, thing, count);
            gifts[thing] = count;
        }

        Note(player, "parcel");
        Send(sender, new JsonObject { ["command"] = "sendPackage", ["IDForSend"] = player.Id, ["gifts"] = gifts });
    }

    /// <summary>Only friends ask, and only for what the player has.</summary>
    private void AskForThing(Player player)
    {
        if (FriendOf(player) is { } friend && Materials.FirstOrDefault(thing => Belongings.Count(player.Account, thing) > 0) is { } wanted)
        {
            Note(player, "request");
            Send(friend, new JsonObject { ["command"] = "requestCons", ["userID"] = player.Id, ["consumableName"] = wanted });
        }
    }

    /// <summary>Only to somebody who has something to put up.</summary>
    private void ProposeTrade(Player player)
    {
        if (neighbours.FirstOrDefault(n => n.Self.Place == player.Place) is { } near
            && Materials.Any(thing => Belongings.Count(player.Account, thing) > 0))
        {
            Note(player, "trade");
            Send(near.Self, new JsonObject { ["command"] = "startExchange", ["userID"] = player.Id });
        }
    }

    private bool IsPlaying(Player player) => world.Duels.IsPlaying(player.Id) || world.Trades.IsTrading(player)
        || player.CardsSince + LongestGameOfCards > world.Now;

    private Player? FriendOf(Player player) =>
        neighbours.Select(n => n.Self).Where(n => FriendCommands.AreFriends(n.Account, player.Account)).MinBy(_ => Random.Shared.Next());

    private static JsonObject Done(Player player) => player.Account.OwnReader.Copy("courtesies") as JsonObject ?? [];

    private bool IsDue(Player player, string kind, int every) => Done(player).Number(kind) + every <= world.Now;

    private void Note(Player player, string kind) => player.Account.Own.Section("courtesies")[kind] = world.Now;

    private void Send(Player neighbour, JsonObject message) => world.Answer(neighbour, overMultiplayer: true, message);
}
