namespace Pelmora.LocalWorld;

/// <summary>All places that somebody is in, and the ways into and out of them.</summary>
internal sealed class OpenPlaces(Offers offers, Trades trades, Duels duels)
{
    private readonly Dictionary<string, Place> places = new(StringComparer.Ordinal);

    public Place Home(Account owner) => Open(owner.Id, () => new Place(owner.Id, "Home", "room") { Owner = owner });

    public Place? Find(string id) => places.GetValueOrDefault(id);

    public Place Open(string id, Func<Place> make)
    {
        if (!places.TryGetValue(id, out Place? place))
        {
            place = make();
            places.Add(id, place);
        }

        return place;
    }

    /// <summary>Moves a player to a place, tells those whom it concerns, and answers with the given command.</summary>
    public void Enter(Player player, Place place, string reply)
    {
        if (player.Place is null)
        {
            // Not before: after a lost line, their answers come again first.
            offers.AskAgain(player);
        }

        Leave(player);
        if (place.IsShared)
        {
            // Whoever was alone here has just closed it by leaving.
            places[place.Id] = place;
        }

        player.Place = place;
        player.Action = null;
        player.LocalRoom = 0;
        if (place.Type == "job")
        {
            player.Account.HasWorkToDo = true;
        }

        Arrivals.Put(player, place);
        place.Add(player);
        trades.Arrive(player);
        duels.BeginAnew(player);
        var answer = new JsonObject
        {
            ["command"] = reply,
            ["locationID"] = place.Id,
            ["locationName"] = place.Name,
            ["locationType"] = place.Type,
        };
        if (place.IsShared || place.Name == Holidays.Chalet)
        {
            answer["locationData"] = PeopleTables.Describe(place, player);
            if (place.Owner == player.Account && !place.IsHome)
            {
                answer["youOwner"] = 1;
            }
        }

        player.Tell(answer);
        if (!place.IsShared)
        {
            return;
        }

        foreach (Player other in place.People.Where(other => other != player))
        {
            other.Tell(new JsonObject { ["command"] = "userConnected", ["locationData"] = PeopleTables.Introduce(player, other.Account) });
        }
    }

    public void Leave(Player player)
    {
        if (player.Place is not { } place)
        {
            return;
        }

        offers.Engage("left", player.Id);
        trades.Leave(player);

        // A visitor whose time is up finishes the game from wherever they go.
        if (player.Multiplayer is not Neighbour)
        {
            duels.Leave(player.Id);
        }

        player.Place = null;
        place.Remove(player);
        if (place.Owner == player.Account)
        {
            place.IsEdited = false;
        }

        if (place.People.Count == 0)
        {
            places.Remove(place.Id);
        }
        else if (place.IsShared)
        {
            place.TellAll(new JsonObject { ["command"] = "userDisonnected", ["id"] = player.Id });
        }
    }
}
