using Pelmora.Client.Tests.Content;
using Pelmora.Engine;
using SkiaSharp;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class PopulationTests : RoomTest
{
    private const string Look = "{}";
    private const string Sits =
        """{"command":"actionOnFurniture","id":"8","actionID":"10_20_0","x":11,"y":21,"destX":14,"destY":23,"orientation":1}""";
    private const string SitsOnTheOtherHalf =
        """{"command":"actionOnFurniture","id":"8","actionID":"10_20_0","x":11,"y":26,"destX":14,"destY":27,"orientation":1}""";

    private const string Dances = """{"command":"actionOnPlayer","id":"8","animation":"danceMaid"}""";
    private const string Walks =
        """{"command":"moving","id":"8","positionData":{"x":25,"y":30,"orientation":1},"path":"{\"0\":[25,30]}"}""";

    /// <summary>
    /// The player is 7, 8 and 9 are others; 9 is in another room. Pets: own 0 (home), 1 (out), 2 (out, sick); 8's 0 (out) and 1 (home).
    /// </summary>
    [Theory]
    [InlineData("7", "room", "Home", "7 8 Pet_0_7 Pet_0_8")] // at home: own pets of the room, pets that guests brought
    [InlineData("8", "room", "Home", "7 8 Pet_1_7 Pet_1_8")] // on a visit: own pets that came along, the host's at home
    [InlineData("Park1", "location", "Park", "7 8 9 Pet_0_8 Pet_1_7")]
    [InlineData("Park1", "location", "Aquapark", "7 8 9")]
    [InlineData("x", "job", "CookJob", "7 Pet_1_7")]
    public void Everybody_is_shown_who_belongs_there(string place, string kind, string name, string expected)
    {
        Describe(place, kind, name);
        Run(People.initPetsAndUsers());
        Run(People.initPetsAndUsers());
        Assert.Equal(expected, Everybody());
    }

    [Fact]
    public void People_stand_where_they_were_and_pets_beside_them()
    {
        Describe("Park1", "location", "Park");
        State["locationData"]["vip"]["8"] = 2_000_000_000;
        State["locationData"]["subscriptions"]["8"]["sub1"] = 1;
        State["locationData"]["pets"]["8"]["0"]["status"]["walkingCount"] = 3;
        Run(People.initPetsAndUsers());
        Player other = Engine.getIsoObject("8")!.Get<Player>()!;
        AnthroPet pet = Engine.getIsoObject("Pet_0_8")!.Get<AnthroPet>()!;
        Assert.Equal((2_000_000_000, 1, "y", "n"), (other.vip, other.subscription.Count, pet.dirty, pet.sick));
        Assert.Equal(((20, 30), -1, "Mira", "GenF"), (Cell("8"), Engine.getIsoParameters("8")!.orientation, other.nickname, other.gender));

        // Mira looks to the left, so her pet stands to the lower left of her; the player's to the upper right.
        Assert.Equal(((18, 32), (42, 38)), (Cell("Pet_0_8"), Cell("Pet_1_7")));
    }

    /// <summary>However long it takes to dress everybody, the player can walk off at once.</summary>
    [Fact]
    public void Pets_come_in_together_with_the_player_whom_they_follow()
    {
        using var host = new ContentHost();
        GameManager.domain = host.Address["http://".Length..].TrimEnd('/');
        Garment(host, "HatA");
        host.Held["HatA.crn"] = true;
        Describe("Park1", "location", "Park");
        State["look"] = """{"Hat":["HatA","0"]}""";
        People.StartRoutine(People.initPetsAndUsers());
        Frame.Step(0.01);
        Assert.Equal("7 Pet_1_7", Everybody());
    }

    /// <summary>When two people change rooms at the same moment, the later pass overtakes the one that waits for the first pet's clothes.</summary>
    [Fact]
    public void Pets_stand_beside_each_other_also_when_they_are_brought_by_two_passes()
    {
        using var host = new ContentHost();
        GameManager.domain = host.Address["http://".Length..].TrimEnd('/');
        host.Held["HatA.crn"] = true;
        Describe("Park1", "location", "Park");
        Json pets = State["locationData"]["pets"]["8"];
        pets["0"]["look"] = Json.Parse("""{"Hat":["HatA","0"]}""");
        pets["1"]["isWalking"] = "y";
        People.StartRoutine(People.initPetsAndUsers());
        Run(People.initPetsAndUsers());
        Assert.Equal(((18, 32), (16, 34)), (Cell("Pet_0_8"), Cell("Pet_1_8")));
    }

    /// <summary>Meanwhile the server has taken the player for gone, and 8 has left.</summary>
    [Fact]
    public void Who_is_back_after_a_lost_line_goes_on_where_they_stood_with_all_that_is_not_saved()
    {
        Describe("7", "room", "Home");
        State["locationData"]["id"] = Json.Parse("""{"7":1}""");
        Run(People.initPetsAndUsers());
        Rooms.setEditMode(true);
        State["locationData"]["id"]["8"] = 1;
        Run(People.initPetsAndUsers());
        SceneObject self = Engine.getIsoObject("7")!;
        TakeSent();
        Places.Return();
        Multiplayer("""
            {"command":"successfullyConnectedToRoom","locationID":"7","locationName":"Home","locationType":"room",
             "locationData":{"locationType":"room","id":{"7":1},"position":{"7":{"x":5,"y":6,"orientation":1} } } }
            """);
        Pass(0.5);
        Assert.Equal(("7 Pet_0_7", self, true), (Everybody(), Engine.getIsoObject("7"), Rooms.inEditor));
        Assert.Equal(["connectToRoom", "changeRoom", "inEditModeRoom", "moving", "movingPet"],
            TakeSent().Select(static text => Json.Parse(text)["command"].Text));
    }

    /// <summary>Else everybody would vanish for a moment.</summary>
    [Fact]
    public void Only_those_who_have_done_something_during_a_lost_line_are_put_there_anew()
    {
        Describe("Park1", "location", "Park");
        Run(People.initPetsAndUsers());
        SceneObject still = Engine.getIsoObject("8")!;
        Json present = State["locationData"].Clone();
        present["position"]["9"] = Json.Parse("""{"x":5,"y":6,"orientation":1}""");
        Places.Return();
        Multiplayer(new Json { { "command", "successfullyConnectedToLocation" }, { "locationID", "Park1" }, { "locationData", present } }.Write());
        Pass(0.5);
        Assert.Equal((still, (5, 6)), (Engine.getIsoObject("8"), Cell("9")));
    }

    /// <summary>Meanwhile the host has bought a room, and stands where the guest did.</summary>
    [Fact]
    public void A_guest_who_is_back_after_a_lost_line_stands_beside_the_host_and_sees_the_new_room()
    {
        Describe("8", "room", "Home");
        Gui.Init("Guest");
        Run(People.initPetsAndUsers());
        Json present = State["locationData"].Clone();
        present["position"]["8"] = present["position"]["7"];
        present["position"]["7"] = Json.Parse("""{"x":30,"y":30,"orientation":1}""");
        present["interior"] = Json.Parse("""{"0":{},"1":{}}""");
        TakeSent();
        Places.Return();
        Multiplayer(new Json { { "command", "successfullyConnectedToRoom" }, { "locationID", "8" }, { "locationData", present } }.Write());
        Pass(2);
        Json walk = TakeSent().Select(Json.Parse).Single(static message => message.TextOf("command") == "moving");
        Assert.Equal(Cell("7"), (walk.IntOf("x"), walk.IntOf("y")));
        Assert.NotEqual(Cell("8"), Cell("7"));
        Assert.Equal(2, Find("roomsIcon").Tree().Count(static part => part.Name == "Room"));
    }

    [Fact]
    public void Whoever_leaves_takes_the_pets_along()
    {
        Describe("Park1", "location", "Park");
        Run(People.initPetsAndUsers());
        Multiplayer("""{"command":"userDisonnected","id":"8"}""");
        Pass(0.2);
        Assert.Equal("7 9 Pet_1_7", Everybody());
        People.deletePetsAndUsers();
        Assert.Empty(Engine.getIsoParemetersList());
    }

    /// <summary>
    /// Nobody is seen from another room, or while the player travels; afterwards all are where they are, at what they do now.
    /// </summary>
    [Theory]
    [InlineData("sit", 14, 23, Sits)]
    [InlineData("sit", 14, 27, SitsOnTheOtherHalf)]
    [InlineData("danceMaid", 20, 30, Dances)]
    [InlineData("stay", 25, 30, Dances, Walks)]
    [InlineData("stay", 25, 30, Sits, Walks)]
    public void What_others_do_goes_on_unseen(string movement, int x, int y, params string[] news)
    {
        Item("Sofa", "Sofa1", 4, 8);
        Put("Sofa", "Sofa1", "10_20_0", 10, 20);
        Describe("7", "room", "Home");
        Array.ForEach(news, Multiplayer);
        for (int look = 0; look < 2; look++)
        {
            Run(People.initPetsAndUsers());
            Assert.Equal((movement, (x, y)), (Engine.getIsoObject("8")!.Get<Player>()!.animState.Replace("Breathe", ""), Cell("8")));
            People.deletePetsAndUsers();
        }
    }

    /// <summary>8 goes into the next room and comes back: as the host, and as a guest with a pet.</summary>
    [Theory]
    [InlineData("8", "7 Pet_1_7 Pet_1_8", "7 8 Pet_1_7 Pet_1_8")]
    [InlineData("7", "7 Pet_0_7", "7 8 Pet_0_7 Pet_0_8")]
    public void Pets_stay_in_their_room_or_at_their_owners_side(string home, string without, string with)
    {
        Describe(home, "room", "Home");
        State["locationData"]["pets"]["8"]["0"]["place"] = Json.Parse("""{"x":60,"y":60}""");
        Run(People.initPetsAndUsers());
        foreach ((int room, string expected) in new[] { (1, without), (0, with) })
        {
            Multiplayer($$"""{"command":"userChangedLocalRoom","locationID":"{{home}}","id":"8","newRoom":{{room}}}""");
            Pass(0.2);
            string seen = Everybody();
            Run(People.initPetsAndUsers());
            Assert.Equal((expected, expected), (seen, Everybody()));
        }

        // A guest's pet isn't looked for where it was in the other room.
        Assert.False(home == "7" && Cell("Pet_0_8") == (60, 60));
    }

    [Fact]
    public void Nobody_is_put_into_a_place_that_the_player_has_left_meanwhile()
    {
        Describe("Park1", "location", "Park");

        // People wait while the memory is tidied.
        AssetsManager.instance.purgeUnusedTextures(force: true);
        Frame.Step(0.01);
        Send("""{"command":"userConnected","locationData":{"locationID":"Park1","id":{"10":1}}}""");
        People.Destroy();
        Pass(1);
        Assert.Empty(Everybody());
    }

    [Fact]
    public void Missing_entries_leave_somebody_plain_and_the_others_whole()
    {
        State["locationData"] = Json.Parse(
            """{"locationType":"location","id":{"8":1,"9":1},"nickname":{"9":"Tobias"},"look":{"8":"broken"}}""");
        State["locationID"] = "Park1";
        Run(People.initPetsAndUsers());
        Assert.Equal("Tobias", Engine.getIsoObject("9")!.Get<Player>()!.nickname);
        Assert.NotNull(Engine.getIsoObject("8"));
    }

    /// <summary>
    /// 8 arrives dressed or, with <paramref name="changes"/>, dresses there, and leaves when one file has come and another hasn't. With
    /// <paramref name="returns"/> 8 is back within the same frame.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void Clothes_on_their_way_end_with_whom_they_were_for(bool changes, bool returns)
    {
        const string Leaves = """{"command":"userDisonnected","id":"8"}""";
        const string Clothes = """{\"Top\":[\"TopA\",\"0\"],\"Hat\":[\"HatA\",\"0\"]}""";
        const string Changes = $$"""{"command":"newPlayerLook","userID":"8","look":"{{Clothes}}"}""";
        string[] arrives =
        [
            $$"""
            {"command":"userConnected","locationData":{"locationID":"Park1","id":{"8":1},"gender":{"8":"GenF"},
             "look":{"8":"{{(changes ? "{}" : Clothes)}}"} } }
            """,
            .. changes ? [Changes] : Array.Empty<string>(),
        ];
        using var host = new ContentHost();
        GameManager.domain = host.Address["http://".Length..].TrimEnd('/');
        Garment(host, "TopA");
        Garment(host, "HatA");
        Describe("Park1", "location", "Park");
        Run(People.initPetsAndUsers());
        Multiplayer(Leaves);
        (int, int) before = Held();

        host.Held["HatA.crn"] = true;
        Send(arrives);
        Until(() => AssetsManager.instance.TexturesHeld > before.Item2 && host.Asked.Contains("HatA.crn"));
        Send(returns ? [Leaves, .. arrives] : [Leaves]);
        Pass(0.2);
        if (returns)
        {
            host.Held.Clear();
            Until(() => Engine.getIsoObject("8")!.Get<Player>()!.Body.Shows("Hat"));
            Assert.True(Engine.getIsoObject("8")!.Get<Player>()!.Body.Shows("Top"));
            Multiplayer(Leaves);
        }

        host.Held.Clear();
        Until(() => !AssetsManager.instance.IsLoading);
        Assert.Equal(before, Held());
    }

    /// <summary>The routines that run, and the textures in memory that are needed.</summary>
    private static (int Routines, int Textures) Held()
    {
        Pass(1);
        AssetsManager.instance.purgeUnusedTextures(force: true);
        Pass(1);
        return (Routines.Count, AssetsManager.instance.TexturesHeld);
    }

    /// <summary>Messages that are handled within one frame.</summary>
    private static void Send(params string[] messages)
    {
        Array.ForEach(messages, Dispatch.onMultiplayerMessage);
        Frame.Step(0.01);
    }

    /// <summary>Clothes with a picture so large that it is unpacked beside the frames.</summary>
    private static void Garment(ContentHost host, string name)
    {
        using var noise = new SKBitmap(160, 160);
        var dice = new Random(1);
        for (int i = 0; i < 160 * 160; i++)
        {
            noise.SetPixel(i % 160, i / 160, new SKColor((uint)dice.Next() | 0xFF000000));
        }

        host.Files[name + ".crn"] = noise.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        host.Put(name + ".xml", string.Concat(
            "<l>", string.Concat(new[] { "Body", "Head" }.Select(piece =>
                $"""<SubTexture name="{piece}.png" x="0" y="0" width="9" height="9" frameX="0" frameY="0" frameHeight="9"/>""")),
            "</l>"));
    }

    private string Everybody() => string.Join(' ', Engine.getIsoObjectsPool().Keys.Order(StringComparer.Ordinal));

    private static void Describe(string place, string kind, string name)
    {
        State["locationID"] = place;
        State["locationType"] = kind;
        State["locationName"] = name;
        State["gender"] = "GenF";
        State["look"] = Look;
        State["pets"] = Json.Parse($$"""{"0":{{Pet("n", "n")}},"1":{{Pet("y", "n")}},"2":{{Pet("y", "y")}} }""");
        State["locationData"] = Json.Parse($$$"""
            {"locationType":"{{{kind}}}","id":{"7":1,"8":1,"9":1},"nickname":{"8":"Mira","9":"Tobias"},"gender":{"8":"GenF","9":"GenM"},
             "look":{"7":"{}","8":"{}","9":"{}"},"localRoom":{"7":0,"8":"0","9":1},
             "vip":{"8":0,"9":0},"subscriptions":{"8":{},"9":{}},"effects":{"8":{},"9":{}},
             "position":{"7":{"x":40,"y":40,"orientation":1},
             "8":{"x":"20","y":"30","orientation":"-1"},"9":{"x":50,"y":50,"orientation":1}},
             "pets":{"8":{"0":{{{Pet("y", "n")}}},"1":{{{Pet("n", "n")}}} }},"petsPositionData":{"0":{"x":30,"y":30,"orientation":1},
              "1":{"x":33,"y":30,"orientation":-1}} }
            """);
    }

    private static string Pet(string isWalking, string isSick) =>
        $$"""{"nickname":"Pet","look":{},"status":{"isSick":"{{isSick}}","walkingCount":0}""" +
        $$""","isWalking":"{{isWalking}}","isShowed":"{{(isWalking == "y" ? "n" : "y")}}","inRoom":0}""";
}
