/*
 * Checks public places from two sides: what a client is told on entering, and what the world's own
 * methods choose when called directly. Most tests start a TestWorld, sign clients in and move them
 * with GoTo, which returns the locationData of the answer; its look, position, gender and id
 * objects are keyed by person. Tests about neighbours switch them on in the settings. Where a
 * choice may vary, it is drawn hundreds of times inside test.World.Run, so that a rare bad result
 * has a fair chance to show.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Who is met in the public places, and what they do there.</summary>
public sealed class GoingOutTests
{
    private const string Entered = "successfullyConnectedToLocation";

    [Fact]
    public async Task Every_place_has_neighbours_in_it_who_are_dressed_for_it_and_stand_apart()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true });
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        // Bob waits in a place that the loop does not visit, so that whoever Ann meets there
        // besides herself is a neighbour.
        await GoTo(bob, "SummerFest2021");
        foreach (string name in (string[])
            ["IceRink", "Square", "Beach", "MaidenCafe", "Club", "City", "CityNight", "Alley", "Park", "Aquapark"])
        {
            JsonNode seen = await GoTo(ann, name);
            // A look is JSON text inside the JSON answer and has to be parsed a second time. Ann's
            // own is left out, because the rules of dress below are checked for neighbours.
            JsonObject[] looks = [.. seen["look"]!.AsObject().Where(look => look.Key != ann.Id)
                .Select(look => JsonNode.Parse(look.Value.Text())!.AsObject())];
            Assert.True(looks.Length >= 3, $"{looks.Length} neighbours in {name}");
            // An empty string means bare feet, and the checks below also use it as the sign of a
            // place for swimming.
            string footwear = name switch { "IceRink" => "Skates", "Beach" or "Aquapark" => "", _ => "Shoes" };
            Assert.All(looks, look =>
            {
                // All footwear keys are joined before comparing, so a second piece fails too:
                // Shoes with Socks would give "ShoesSocks" or "SocksShoes", not "Shoes".
                Assert.Equal(footwear, string.Concat(look.Select(item => item.Key).Where(item => item is "Skates" or "Shoes" or "Socks")));
                // Two truth values are compared, so a swimsuit must be there at the water and must
                // be missing elsewhere.
                Assert.Equal(footwear == "", look.Any(item => item.Key.StartsWith("Swimsuit", StringComparison.Ordinal)));
                // The reverse of the swimsuit rule: a top is required away from the water and
                // forbidden beside it.
                Assert.NotEqual(footwear == "", look.Any(item => item.Key is "Top" or "SelfTop"));
            });
            // In dry places the filter leaves nothing and the check passes. The quotes in the
            // searched text make it match a whole key and not a part of one.
            Assert.All(seen["look"]!.AsObject().Where(look => look.Key != ann.Id && footwear == ""), look => Assert.Contains(
                Client.Text(seen["gender"], look.Key) == "GenF" ? "\"SwimsuitFull\"" : "\"SwimsuitBottom\"", look.Value.Text()));

            (int, int)[] cells = [.. seen["position"]!.AsObject().Select(at => ((int)at.Value!["x"]!, (int)at.Value["y"]!))];
            // Ann's cell is among these, so neighbours must keep off hers as well as off one
            // another's.
            Assert.Distinct(cells);
            // The first argument is the larger set: whoever is in the place must stand on a cell
            // that counts as free.
            Assert.Subset(PublicLocation.Find(name)!.Free.ToHashSet(), cells.ToHashSet());
            // A seat is used from its From cell, which must be free itself, or nobody could stand
            // there to sit down.
            Assert.All(PublicLocation.Find(name)!.Spots.Where(spot => spot.IsSeat),
                seat => Assert.Contains((seat.FromX, seat.FromY), PublicLocation.Find(name)!.Free));
        }
    }

    [Fact]
    public async Task Neighbours_crowd_no_place_and_come_to_nobodys_own_uninvited()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true });
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await GoTo(ann, "Park");
        // Ann and Bob are taken off the count, so five or six people in the Park mean three or
        // four neighbours.
        int met = (await GoTo(bob, "Park"))["id"]!.AsObject().Count - 2;
        Assert.InRange(met, 3, 4);

        test.Change(ann, Tale.Provide);
        JsonObject own = await ann.Ask(
            """{"command":"createOwnLocation","locationUserName":"Cove","location":"Beach","mode":"goldCoins","time":1,"rating":0}""",
            "successfullyCreatedOwnLocation");
        JsonNode there = (await ann.Ask(
            $$"""{"command":"connectToLocation","locationName":"Beach","locationID":"{{Client.Text(own, "locationID")}}"}""",
            Entered))["locationData"]!;
        // The public Beach has neighbours, as the first test shows, but in Ann's own one she must
        // be the single person listed.
        Assert.Equal([ann.Id], there["id"]!.AsObject().Select(person => person.Key));
    }

    [Theory]
    [InlineData(0, "Home", "Shoes")]
    [InlineData(1, "IceRink", "Skates")]
    public async Task A_neighbour_who_looks_in_takes_the_skates_off_unless_the_door_is_closed(int isClosed, string place, string footwear)
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Neighbours = true });
        await using Client ann = await test.SignIn("ann");
        await ann.GoHome();
        test.Change(ann, account => account.State["denyAccess"] = isClosed);
        // The neighbour is moved by direct calls, so the test need not wait until one decides to
        // pay a visit. With denyAccess 0 the caller ends up in Home wearing shoes; with 1 the
        // visit changes nothing, and the caller is still at the rink in skates.
        test.World.Run(() =>
        {
            Neighbour caller = test.World.Players.Select(player => player.Multiplayer).OfType<Neighbour>().First();
            // The rink comes first, so that there are skates to take off.
            caller.GoTo("IceRink", "IceRink1");
            caller.Visit(test.World.Find(ann.Id)!);
            Assert.Equal(place, caller.Self.Place!.Name);
            Assert.Contains($"\"{footwear}\"", caller.Self.Account.LookText);
        });
    }

    /// <summary>Whoever sits has the piece behind them, and whoever cooks has it before them, also where it looks the other way.</summary>
    [Theory]
    [InlineData("Sofa", "Sofa3", "1")]
    [InlineData("Chair", "Chair1", "1")]
    [InlineData("Stove", "Stove1", "-1")]
    [InlineData("Fridge", "Fridge1", "-1")]
    public void People_use_furniture_from_its_front(string kind, string name, string orientation)
    {
        Footprint piece = Footprint.Of("1", kind, name, 20, 30, mirrored: false);
        Footprint turned = Footprint.Of("1", kind, name, 20, 30, mirrored: true);
        // Mirroring swaps the sides: a piece of 2 by 3 cells becomes one of 3 by 2.
        Assert.Equal((piece.Width, piece.Length), (turned.Length, turned.Width));
        (UseSpot spot, UseSpot other) = (piece.Spot()!, turned.Spot()!);
        Assert.Equal((orientation, orientation == "1" ? "-1" : "1"), (spot.Orientation, other.Orientation));
        // The person stands past the far X side and within the length. For a piece 2 wide and 3
        // long at (20, 30), X is at least 22 and Y is 30 to 32.
        Assert.True(spot.FromX >= 20 + piece.Width && spot.FromY >= 30 && spot.FromY < 30 + piece.Length);
        // The mirrored spot is the same one with its offsets swapped: (3, 1) from the corner
        // becomes (1, 3).
        Assert.Equal((spot.FromX - 20, spot.FromY - 30), (other.FromY - 30, other.FromX - 20));
    }

    [Fact]
    public async Task Strollers_stand_in_front_of_nobody()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        (int X, int Y) witch = (91, 124);
        foreach (string name in (string[])["Alley", "Park", "SummerFest2021", "City", "CityNight"])
        {
            await GoTo(ann, name);
            (int Aside, int Ahead)[] spots = test.World.Run(() =>
            {
                // In City and CityNight, which share the prefix, the cells are measured from the
                // witch's fixed cell; elsewhere from the one where Ann has arrived.
                Player newcomer = test.World.Find(ann.Id)!;
                (int X, int Y) person = name.StartsWith("City", StringComparison.Ordinal) ? witch : (newcomer.X, newcomer.Y);
                // The offsets are turned into diagonal measures: the difference of X and Y tells
                // how far aside a cell lies, their sum how far ahead. An offset of (5, 3) gives
                // Aside 2 and Ahead 8, which the check below forbids.
                return Enumerable.Range(0, 300).Select(_ => Grounds.Haunt(PublicLocation.Find(name)!, newcomer.Place!))
                    .Select(cell => (X: cell.X - person.X, Y: cell.Y - person.Y))
                    .Select(cell => (Math.Abs(cell.X - cell.Y), cell.X + cell.Y)).ToArray();
            });
            Assert.DoesNotContain(spots, spot => spot is { Aside: < 6, Ahead: > 0 and < 20 });
        }
    }

    [Fact]
    public async Task A_rider_takes_one_lane_of_the_slide()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await GoTo(ann, "Aquapark");
        string[] free = test.World.Run(() =>
        {
            Player rider = test.World.Find(ann.Id)!;
            (int x, int y) = PublicLocation.Find("Aquapark")!.Spots.Single(spot => spot.Id == "AquaParkSlide1_2").Exit!.Value;
            // The rider stands at the exit of the second lane. That lane must then be missing from
            // the draws, while the other three are still offered.
            rider.StandAt(x, y, 1);
            return Enumerable.Range(0, 1000).Select(_ => Grounds.FreeSpot(rider)!.Id).Distinct().Order().ToArray();
        });
        // The ids were sorted, so the order of the draws doesn't matter. Spots other than this
        // slide's may be drawn too and are filtered out.
        Assert.Equal(["AquaParkSlide1_1", "AquaParkSlide1_3", "AquaParkSlide1_4"],
            free.Where(id => id.StartsWith("AquaParkSlide1", StringComparison.Ordinal)));
    }

    [Fact]
    public async Task A_crowd_arrives_on_free_cells()
    {
        await using TestWorld test = await TestWorld.Start();
        var crowd = new List<Client>();
        JsonNode seen = null!;
        for (int i = 0; i < 12; i++)
        {
            crowd.Add(await test.SignIn("guest" + i));
            // Earlier guests stay connected, so the answer kept from the last round lists all
            // twelve.
            seen = await GoTo(crowd[^1], "Square");
        }

        // The fountain is next to the entrance.
        (int X, int Y)[] cells = [.. seen["position"]!.AsObject().Select(at => ((int)at.Value!["x"]!, (int)at.Value["y"]!))];
        Assert.Equal(12, cells.Distinct().Count());
        Assert.DoesNotContain(cells, cell => cell is { X: >= 27 and <= 44, Y: >= 27 and <= 44 });
        // Clients kept in a list have no await using of their own, so they are closed here, before
        // the world is disposed at the end of the method.
        foreach (Client guest in crowd)
        {
            await guest.DisposeAsync();
        }
    }

    /// <summary>
    /// Three ways to miss: a name that is no place, a real place with an id that nobody has opened,
    /// and a room that does not exist. The answer must be the same for all three.
    /// </summary>
    [Theory]
    [InlineData("""{"command":"connectToFreeLocation","location":"Moon"}""")]
    [InlineData("""{"command":"connectToLocation","locationName":"Park","locationID":"Park_1"}""")]
    [InlineData("""{"command":"connectToRoom","room":"1","roomID":"11"}""")]
    public async Task Who_asks_for_a_place_that_is_not_there_hears_of_it(string request)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await ann.Ask(request, "locationNotExist");
    }

    /// <summary>
    /// Waits for the entry to succeed and hands back just the locationData, without the command
    /// around it.
    /// </summary>
    private static async Task<JsonNode> GoTo(Client player, string name) =>
        (await player.Ask($$"""{"command":"connectToFreeLocation","location":"{{name}}"}""", Entered))["locationData"]!;
}
