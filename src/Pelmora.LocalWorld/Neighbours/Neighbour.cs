using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>
/// Somebody who lives here and does what players do, by the same commands. What neighbours hear is answered a moment later, never
/// at once: they take their time like everybody.
/// </summary>
internal sealed partial class Neighbour : IListener
{
    /// <summary>Short, because a home can't be rearranged while there are guests in it.</summary>
    private const double VisitLasts = 30;

    private const double GreetingLasts = 6;
    private const double TravelLasts = 6;
    private const double EmoteLasts = 3.5;
    private const double DanceLasts = 12;

    /// <summary>How close two people stand who talk.</summary>
    private const int Near = 14;

    /// <summary>How long a neighbour stays with what was begun, its walk there included.</summary>
    private const int StaysWith = 14;

    // Seconds on one spot while a player is there: it takes three clicks on somebody to begin anything together.
    private const double Lingers = 60;
    private const double LingersWithCompany = 150;

    /// <summary>For so many seconds after somebody has spoken, nobody begins to talk.</summary>
    private const int Silence = 20;

    /// <summary>How long people take for a cell, with some to spare.</summary>
    private const double SecondsPerCell = 0.15;

    private static readonly string[] emotes = ["wavingHand", "laught", "embarrassment", "danceMaid", "reading"];

    private readonly World world;
    private readonly Duellist duellist;
    private readonly Trader trader;
    private (Place? Place, int Room, (int X, int Y) Cell) petsRest;
    private int engagements;
    private int walks;
    private int reasonsToLinger;
    private int recentWords;

    public Neighbour(World world, Account account, string[] haunts)
    {
        this.world = world;
        Haunts = haunts;
        Self = world.PlayerOf(account);
        trader = new Trader(world, Self, Say);
        duellist = new Duellist(world, Self);
        Self.Data = this;
        Self.Multiplayer = this;
        GoBack();
        CatchUp();
        world.Schedule.After(5, Live);
    }

    public Player Self { get; }

    /// <summary>The public places where this one likes to be. Who has none stays at home.</summary>
    public string[] Haunts { get; }

    /// <summary>Nobody would miss this one here.</summary>
    public bool IsFree => Company is null;

    private bool IsBusy => engagements > 0 || walks > 0 || trader.IsTrading;

    /// <summary>Nobody walks away from somebody who has turned to them or stands beside them.</summary>
    private bool IsLingering => reasonsToLinger > 0 || (Company is { } company && CellsTo(company) <= Near && IsNearestTo(company));

    /// <summary>The player nearest to this neighbour, if one is here at all.</summary>
    private Player? Company => Self.Place?.People.Where(p => p != Self && p.Multiplayer is not Neighbour)
        .MinBy(CellsTo);

    private IEnumerable<Neighbour> Others => Self.Place?.People.Select(p => p.Multiplayer).OfType<Neighbour>().Where(n => n != this) ?? [];

    private PublicLocation? Location => PublicLocation.Find(Self.Place?.Name ?? "");

    /// <summary>Nobody but this player would miss this one here.</summary>
    public bool IsFreeWithout(Player player) => Self.Place?.People.Any(p => p != player && p.Multiplayer is not Neighbour) != true;

    public void GoTo(string location, string id)
    {
        Travel(PublicLocation.Find(location)?.Attire ?? "",
            new JsonObject { ["command"] = "connectToLocation", ["locationName"] = location, ["locationID"] = id });
        if (!IsFree || Location is not { } ground)
        {
            return;
        }

        // Nobody has seen the way from the entrance.
        (int x, int y) = Grounds.Haunt(ground, Self.Place!);
        Self.StandAt(x, y, Random.Shared.Next(2) == 0 ? 1 : -1);
        if (Random.Shared.Next(3) == 0 && Grounds.FreeSpot(Self) is { IsSeat: true } seat)
        {
            Begin(seat);
        }
    }

    /// <summary>A guest is coming: the host is there first, unless that would leave somebody else standing.</summary>
    public void Receive(Player guest)
    {
        if (Self.Place?.Id != Self.Id && IsFreeWithout(guest))
        {
            GoHome();
        }
    }

    /// <summary>Calls on a player, stays a little and goes again.</summary>
    /// <param name="topic">What there is to say.</param>
    public void Visit(Player host, string topic = "visit")
    {
        GoToRoom(host.Id);
        if (Self.Place is { } home && home.Owner == host.Account)
        {
            Follow(host);
            Stay(GreetingLasts);
            Later(2, () =>
            {
                Say(topic, host);
                Do("wavingHand");
            });
            Later(VisitLasts, () => TakeLeave(host, home));
        }
    }

    public void Close()
    {
        // Nobody takes a neighbour's place.
    }

    private void GoHome() => GoToRoom(Self.Id);

    private void GoToRoom(string owner) => Travel("", new JsonObject { ["command"] = "connectToRoom", ["room"] = owner });

    /// <summary>Arrives dressed for the place. Who isn't let in is dressed again for where they are.</summary>
    private void Travel(string attire, JsonObject request)
    {
        DressFor(attire);
        Ask(request);
        DressFor(Location?.Attire ?? "");
    }

    private void DressFor(string occasion) => Self.Account.Costume = Attire.LookOf(Neighbourhood.Residents.Object(Self.Id)!, occasion);

    private void GoBack()
    {
        if (Haunts.Length > 0)
        {
            GoTo(Haunts[0], Haunts[0] + "1");
        }
        else
        {
            GoHome();
        }
    }

    /// <summary>Goes along into another room of the home, unless that would leave somebody else alone.</summary>
    private void Follow(Player player)
    {
        if (Self.Place is not { IsHome: true, Owner: { } owner } home || player.Place != home || player.LocalRoom == Self.LocalRoom
            || home.People.Any(p => p.Multiplayer is not Neighbour && p.LocalRoom == Self.LocalRoom))
        {
            return;
        }

        if (IsBusy)
        {
            Later(2, () => Follow(player));
            return;
        }

        Rise();
        (int x, int y) = Grounds.Nearest(owner, player.LocalRoom, Self.X, Self.Y);
        StepTo(x, y);
        Ask(new JsonObject { ["command"] = "changeRoom", ["newRoom"] = player.LocalRoom });
    }

    /// <summary>Says goodbye and goes, but not in the middle of something.</summary>
    private void TakeLeave(Player host, Place home)
    {
        if (Self.Place != home)
        {
            return;
        }

        if (IsBusy)
        {
            Later(3, () => TakeLeave(host, home));
            return;
        }

        Stay();
        Say("leaving", host);
        Do("wavingHand");
        Later(5, () =>
        {
            if (Self.Place == home)
            {
                GoBack();
            }
        });
    }

    /// <summary>A few steps, a word, a laugh; and nothing at all while no player sees it.</summary>
    private void Live()
    {
        world.Schedule.After(4 + (6 * Random.Shared.NextDouble()), Live);
        if (Company is not { } company || IsBusy)
        {
            return;
        }

        // Whoever sits comfortably stays for a while.
        int mood = Random.Shared.Next(Self.Action is not null ? 40 : CellsTo(company) <= 2 * Near ? 25 : 10);
        PublicLocation? location = Location;
        bool swims = location?.IsWater(Self.X, Self.Y) == true;
        switch (mood)
        {
            case < 6 when location is { Emotes.Length: > 0 } && Self.Action is null && Random.Shared.Next(3) > 0:
                Do(location.Emotes[Random.Shared.Next(location.Emotes.Length)], DanceLasts);
                break;
            case < 8 when IsLingering && (mood < 6 || swims):
                break;
            case < 2 when Grounds.FreeSpot(Self) is { } spot:
                Use(spot);
                break;
            case < 8 when mood < 6 || swims:
                Walk();
                break;
            case < 8:
                Do(emotes[Random.Shared.Next(emotes.Length)]);
                break;
            case < 10 when Others.Append(this).All(neighbour => neighbour.recentWords == 0):
                Chat(company);
                break;
        }
    }

    private void Walk()
    {
        if (walks > 0 || Self.Place is not { } place || Grounds.Path(place, Self, Company ?? Self) is not { Count: > 1 } way)
        {
            return;
        }

        Rise();
        SetOut(way);
        Ask(new JsonObject
        {
            ["command"] = "moving",
            ["x"] = way[^1].X,
            ["y"] = way[^1].Y,
            ["path"] = Json.Write(Steps(way.Skip(1))),
            ["orientation"] = way[^1].X - way[^1].Y >= way[0].X - way[0].Y ? 1 : -1,
        });
    }

    private void Use(UseSpot spot)
    {
        if (Grounds.Path(Self, spot) is not { } way)
        {
            return;
        }

        Rise();
        SetOut(way);
        if (!spot.IsSeat)
        {
            Stay(StaysWith + (spot.Exit is null ? 0 : way.Count * SecondsPerCell));
        }

        Begin(spot);
    }

    private void Begin(UseSpot spot)
    {
        (int x, int y) = spot.Exit ?? (spot.FromX, spot.FromY);
        Ask(new JsonObject
        {
            ["command"] = "actionOnFurniture",
            ["actionID"] = spot.Id,
            ["x"] = spot.X,
            ["y"] = spot.Y,
            ["destX"] = x,
            ["destY"] = y,
            ["orientation"] = spot.Orientation,
            ["remember"] = spot.IsSeat ? "y" : "n",
        });
    }

    /// <summary>Begins nothing else for a while.</summary>
    private void Stay(double seconds = StaysWith)
    {
        engagements++;
        world.Schedule.After(seconds, () => engagements--);
    }

    /// <summary>Goes on with everything but walking away, for about so long.</summary>
    private void Linger(double seconds = LingersWithCompany)
    {
        reasonsToLinger++;
        Later(seconds, () => reasonsToLinger--);
    }

    /// <summary>
    /// Takes the pets along. The world has a walker at the end of the way at once, while players see every step: the next thing must wait.
    /// </summary>
    private void SetOut(List<(int X, int Y)> way)
    {
        walks++;
        Linger(Lingers);
        world.Schedule.After(way.Zip(way.Skip(1), Cells).Sum() * SecondsPerCell, () => walks--);
        if (way.Count > 2)
        {
            Lead([.. way.SkipLast(2)]);
        }
    }

    private void Lead(List<(int X, int Y)> way)
    {
        petsRest = (Self.Place, Self.LocalRoom, way[^1]);
        foreach (Pet pet in Pets.Of(Self.Account).Where(pet => pet.IsWalking))
        {
            Ask(new JsonObject
            {
                ["command"] = "movingPet", ["petIndex"] = pet.Index, ["path"] = Json.Write(Steps(way)),
                ["x"] = way[^1].X, ["y"] = way[^1].Y, ["orientation"] = Self.Orientation,
            });
        }
    }

    /// <summary>Whoever has just come hasn't seen the pets on their way.</summary>
    private void ShowPets()
    {
        if ((petsRest.Place, petsRest.Room) == (Self.Place, Self.LocalRoom))
        {
            Lead([petsRest.Cell]);
        }
    }

    private void OnArrival(Action action)
    {
        if (walks > 0)
        {
            Later(0.5, () => OnArrival(action));
        }
        else
        {
            action();
        }
    }

    private void Rise()
    {
        if (Self.Action is not null)
        {
            Ask(new JsonObject { ["command"] = "cancelAction" });
        }
    }

    /// <summary>An emote goes on until its player takes a step, be it on the spot.</summary>
    private void Do(string emote, double seconds = EmoteLasts) => OnArrival(() =>
    {
        Rise();
        Ask(new JsonObject { ["command"] = "actionOnPlayer", ["animation"] = emote });
        JsonObject? begun = Self.Action;
        world.Schedule.After(seconds, () =>
        {
            if (Self.Action == begun)
            {
                StepTo(Self.X, Self.Y);
            }
        });
    });

    private void StepTo(int x, int y) => Ask(new JsonObject
    {
        ["command"] = "moving", ["x"] = x, ["y"] = y, ["path"] = Json.Write(Steps([(x, y)])), ["orientation"] = Self.Orientation,
    });

    private void Say(string topic, Player to)
    {
        if (to.Place == Self.Place)
        {
            Speak(Phrasebook.Answer(topic, to), to);
        }
    }

    /// <summary>Says something to nobody in particular. Whoever stands nearest may have an answer.</summary>
    private void Chat(Player company)
    {
        Neighbour? partner = Others.Where(neighbour => !neighbour.IsBusy).MinBy(neighbour => CellsTo(neighbour.Self));
        if (Phrasebook.Remark(Self, company, partner is not null, world.Now) is { } remark)
        {
            Exchange(remark, company, partner);
        }
    }

    /// <summary>Says the first line and leaves the others to the partner, who returns the third.</summary>
    private void Exchange(string[] lines, Player company, Neighbour? partner)
    {
        if (company.Place != Self.Place)
        {
            return;
        }

        Speak(lines[0], company);
        if (lines.Length > 1 && partner?.Self.Place == Self.Place)
        {
            Later(2 + (lines[0].Length / 20.0), () => partner!.Exchange(lines[1..], company, this));
        }
    }

    private void Speak(string line, Player to)
    {
        recentWords++;
        world.Schedule.After(Silence, () => recentWords--);
        foreach (Player player in to.Place!.People.Where(player => player.Multiplayer is not Neighbour))
        {
            player.Heard[line] = world.Now;
        }

        Ask(new JsonObject { ["command"] = "sendText", ["text"] = Phrasebook.Spoken(line, Self, to) });
    }

    private void Ask(JsonObject message) => world.Answer(Self, overMultiplayer: true, message);

    private void Later(double seconds, Action action) => world.Schedule.After(seconds * (0.8 + (0.4 * Random.Shared.NextDouble())), action);

    private static int Cells((int X, int Y) from, (int X, int Y) to) => Math.Abs(from.X - to.X) + Math.Abs(from.Y - to.Y);

    private int CellsTo(Player player) => Cells((Self.X, Self.Y), (player.X, player.Y));

    private static JsonObject Steps(IEnumerable<(int X, int Y)> way) =>
        new(way.Select(
            (cell, i) => KeyValuePair.Create(i.ToString(CultureInfo.InvariantCulture), (JsonNode?)new JsonArray(cell.X, cell.Y))));
}
