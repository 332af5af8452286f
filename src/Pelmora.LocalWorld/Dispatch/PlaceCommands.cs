namespace Pelmora.LocalWorld;

/// <summary>The six ways to ask for a place.</summary>
internal sealed class PlaceCommands(World world) : Commands(world)
{
    private const int GuessesInAMinute = 6;

    private static readonly Dictionary<string, string> workplaces = new(StringComparer.Ordinal)
    {
        ["musician"] = "MusicianJob",
        ["scientist"] = "ScientistJob",
        ["businessman"] = "BusinessmanJob",
        ["cook"] = "CookJob",
        ["florist"] = "FloristJob",
    };

    /// <summary>How many passwords each guest has tried in the present minute.</summary>
    private readonly Dictionary<string, int> guessed = new(StringComparer.Ordinal);
    private long minute;

    [OnMultiplayer("connectToRoom"), Awaited]
    private void ToRoom(Player from, JsonObject message)
    {
        if (World.Accounts.Find(message.Text("room")) is not { IsReady: true } owner)
        {
            from.Tell(new JsonObject { ["command"] = "locationNotExist" });
            return;
        }

        Place home = World.Places.Home(owner);
        if (owner != from.Account)
        {
            if (owner.State.Text("denyAccess") == "1" || owner.State.Section("blackList").ContainsKey(from.Id))
            {
                from.Tell(new JsonObject { ["command"] = "denyAccess" });
                return;
            }

            if (home.IsEdited)
            {
                from.Tell(new JsonObject { ["command"] = "roomInEditMode" });
                return;
            }

            if (OwnLocations.Find(owner, OwnLocations.Home, Now) is { } entry && !LetsIn(from, message, entry, OwnLocations.Home, owner))
            {
                return;
            }

            World.Neighbourhood?.Welcome(from, home);
        }

        World.Places.Enter(from, home, "successfullyConnectedToRoom");
    }

    [OnMultiplayer("connectToFreeLocation"), Awaited]
    private void ToFreeLocation(Player from, JsonObject message) =>
        ToPublic(from, Holidays.Destination(message.Text("location"), from.Place?.Name, Now));

    [OnMultiplayer("connectToLocation"), Awaited]
    private void ToLocation(Player from, JsonObject message)
    {
        string name = message.Text("locationName");
        string id = message.Text("locationID");
        if (id == name + "1" || id.Length == 0)
        {
            ToPublic(from, name);
            return;
        }

        if (PublicLocation.Find(name) is null || OwnLocations.Find(World, name, id) is not var (owner, entry))
        {
            from.Tell(new JsonObject { ["command"] = "locationNotExist" });
            return;
        }

        if (owner == from.Account || LetsIn(from, message, entry, name, owner))
        {
            Place place = World.Places.Open(id, () =>
            {
                var opened = new Place(id, name, "location") { Owner = owner };
                CloseInTime(opened);
                return opened;
            });
            World.Neighbourhood?.Welcome(from, place);
            World.Places.Enter(from, place, "successfullyConnectedToLocation");
        }
    }

    [OnMultiplayer("connectToEventLocation"), Awaited]
    private void ToEventLocation(Player from, JsonObject message) =>
        World.Places.Enter(from, new Place("Easter1", "Easter", "EventLocation"), "successfullyConnectedToEventLocation");

    [OnMultiplayer("connectToLumkoHome"), Awaited]
    private void ToMascot(Player from, JsonObject message) =>
        World.Places.Enter(from, new Place("Lumko", "LumkoHome", "LumkoHome"), "successfullyConnectedToLumkoHome");

    [OnMultiplayer("connectToJob"), Awaited]
    private void ToJob(Player from, JsonObject message)
    {
        string profession = from.Account.State.Text("currentProfessionUnity");
        if (workplaces.GetValueOrDefault(profession) is not { } scene || message.Text("location") != scene)
        {
            from.Tell(new JsonObject { ["command"] = "locationNotExist" });
        }
        else if (from.Account.State.Number("atWorkUnity") > Now)
        {
            from.Tell(new JsonObject { ["command"] = "tooEarlyForWork" });
        }
        else
        {
            World.Places.Enter(from, new Place(scene + from.Id, scene, "job"), "successfullyConnectedToJob");
        }
    }

    private void ToPublic(Player from, string name)
    {
        if (PublicLocation.Find(name) is null)
        {
            from.Tell(new JsonObject { ["command"] = "locationNotExist" });
            return;
        }

        if (name == Holidays.Chalet)
        {
            // Everybody mends a chalet of their own.
            World.Places.Enter(from, new Place(name + "1", name, "EventLocation"), "successfullyConnectedToLocation");
            return;
        }

        Place place = World.Places.Open(name + "1", () => new Place(name + "1", name, "location"));
        World.Neighbourhood?.Welcome(from, place);
        World.Places.Enter(from, place, "successfullyConnectedToLocation");
    }

    /// <summary>Asks for the password of a place that has one, and checks it when it comes.</summary>
    private bool LetsIn(Player from, JsonObject message, JsonObject entry, string name, Account owner)
    {
        bool guesses = message.ContainsKey("password");
        bool mayGuess = guesses && MayGuess(from);
        if (!OwnLocations.IsLocked(entry) || (mayGuess && OwnLocations.Opens(entry, message.Text("password"))))
        {
            return true;
        }

        var question = new JsonObject
        {
            ["command"] = "enterLocationPassword",
            ["locationName"] = name,
            ["locationID"] = OwnLocations.IdOf(owner, name),
            ["locationType"] = name == OwnLocations.Home ? "room" : "location",
        };
        if (guesses)
        {
            question["wrongPassword"] = 1;
        }

        if (guesses && !mayGuess)
        {
            // It wasn't even looked at, and may be the right one.
            question["wait"] = 60 - (Now % 60);
        }

        from.Tell(question);
        return false;
    }

    /// <summary>A few passwords a minute are enough for anybody who was told the right one.</summary>
    private bool MayGuess(Player guest)
    {
        if (minute != Now / 60)
        {
            minute = Now / 60;
            guessed.Clear();
        }

        return (guessed[guest.Id] = guessed.GetValueOrDefault(guest.Id) + 1) <= GuessesInAMinute;
    }

    /// <summary>When the time of a player's location is over, everybody has to go. It may have been opened anew meanwhile.</summary>
    private void CloseInTime(Place place)
    {
        if (OwnLocations.Find(World, place.Name, place.Id) is var (_, entry))
        {
            World.Schedule.After(entry.Number("until") - Now, () =>
            {
                if (World.Places.Find(place.Id) == place)
                {
                    CloseInTime(place);
                }
            });
            return;
        }

        foreach (Player player in place.People.ToList())
        {
            World.Places.Leave(player);
            player.Tell(new JsonObject { ["command"] = "locationLifeTimeout" });
        }
    }
}
