using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

public sealed class StripTests : GuiTest
{
    private static Json State => GameManager.initializationData;

    private static string Page => Find("PagesRoomText").Get<Label>()!.Text;

    [Fact]
    public void Friends_turn_page_by_page()
    {
        // 960 units wide: four portraits.
        GameManager.socialFriends = [Json.Parse("""{"id":"Lumko","first_name":"Lumko","last_name":""}"""),
            .. Enumerable.Range(1, 5)
                .Select(i => Json.Parse($$"""{"id":"{{i}}","first_name":"F{{i}}","last_name":"L","look":"no look"}"""))];
        Gui.Init("Player");
        SceneObject strip = Find("avatarsContainer");
        Button[] arrows = [.. Gui.gui.Children.Where(child => child.Name == "AvaArrowsBkg").Select(child => child.Get<Button>()!)];
        Assert.Equal(4, strip.Children.Count);
        Assert.Null(strip.Children[0].Get<Player>());

        arrows[0].Click();
        Assert.Equal("AvaBkg_0", strip.Children[0].Name);
        arrows[1].Click();
        arrows[1].Click();
        Assert.Equal("AvaBkg_4", strip.Children[0].Name);
        Assert.Equal("5", strip.Children[1].Get<AvaMenu>()!.userID);
        Assert.Null(strip.Children[2].Get<AvaMenu>());
        arrows[0].Click();
        Assert.Equal("AvaBkg_0", strip.Children[0].Name);
    }

    [Fact]
    public void One_visit_is_under_way_at_a_time()
    {
        GameManager.socialFriends = [Json.Parse("""{"id":"Lumko"}"""), Json.Parse("""{"id":"9","look":"{}"}""")];
        Gui.Init("Player");
        Frame.Step(0.1);
        Button Visit(string slot) => Find(slot).Tree().First(thing => thing.Name == "toVisit").Get<Button>()!;
        Visit("AvaBkg_1").Click();
        Visit("AvaBkg_0").Click();
        Assert.Equal("9", Assert.Single(Sent)["room"].Text);

        // There, the strip is as ready for the next visit.
        SocketMultiplayer.instance.Heard("""{"command":"successfullyConnectedToRoom"}""");
        Gui.Destroy();
        Gui.Init("Guest");
        Frame.Step(0.1);
        Visit("AvaBkg_0").Click();
        Assert.Equal("connectToLumkoHome", Sent[1]["command"].Text);
    }

    [Theory]
    [InlineData(0, "1/1", 1)]
    [InlineData(3, "1/1", 1)]
    [InlineData(4, "1/2", 1)]
    [InlineData(5, "1/2", 1)]
    [InlineData(8, "1/3", 1)]
    public void Rooms_stand_four_to_a_shelf_with_one_plus(int rooms, string text, int plus)
    {
        State["interiorUnity"] = Rooms(rooms);
        Gui.Init("Player");
        SceneObject strip = Find("roomsIcon");
        Assert.Equal((text, rooms, plus), (Page, Count("Room"), Count("AddRoom")));
        Assert.Equal(text != "1/1", strip.Find("Arrow")!.IsActive);

        int Count(string name) => strip.Tree().Count(thing => thing.Name == name);
    }

    [Fact]
    public void A_guest_sees_the_hosts_rooms_and_has_none_to_buy()
    {
        State["interiorUnity"] = Rooms(4);
        State["locationData"] = new Json { { "interior", Rooms(2) } };
        Gui.Init("Guest");
        Assert.Equal(["Room", "Room"], Find("roomsIcon").Tree().Select(part => part.Name).Where(name => name is "Room" or "AddRoom"));
    }

    [Fact]
    public void The_shelves_turn_round_at_both_ends()
    {
        State["interiorUnity"] = Rooms(9);
        Gui.Init("Player");
        Button[] arrows = [.. Find("roomsIcon").Children.Where(child => child.Name == "Arrow").Select(child => child.Get<Button>()!)];
        RectTransform row = Find("roomsIconContainerList").Rect!;
        foreach ((int arrow, string page, float place) in new[] { (0, "2/3", -181f), (1, "1/3", 0), (1, "3/3", -362), (0, "1/3", 0) })
        {
            arrows[arrow].Click();
            Assert.Equal((page, place), (Page, row.AnchoredPosition.X));
        }
    }

    [Fact]
    public void A_tap_on_another_room_moves_there()
    {
        State["interiorUnity"] = Rooms(2);
        State["interiorUnity"]["1"] =
            Json.Parse("""
                {"Furniture":{"9_9_0":{"isoName":"Sofa1","isoTag":"Sofa","isoID":"9_9_0","isoPointX":9,
                 "isoPointY":9,"orientation":1}}}
                """);
        var place = new SceneObject("place");
        IsoEngine engine = place.Add<IsoEngine>();
        GameManager.instance.isoEngine = engine;
        place.Add<RoomManager>();
        place.Add<LocationDataManager>();
        engine.addIso("8", "Player", "8", new SceneObject("8", place));
        RoomManager.currentRoom = 0;
        Gui.Init("Player");
        Frame.Step(0.1);
        SceneObject[] rooms = [.. Find("roomsIcon").Tree().Where(thing => thing.Name == "Room")];

        rooms[0].Get<Button>()!.Click();
        Assert.Empty(Sent);
        rooms[1].Get<Button>()!.Click();
        Assert.Equal("""{"command":"changeRoom","newRoom":"1","locationID":"7","locationName":"","locationType":"room","requestTime":""" +
            """1600000000}""", Sent.Single(message => message["command"].Text == "changeRoom").Write());
        Assert.Equal(1, RoomManager.currentRoom);
        Assert.Null(engine.getIsoObject("8"));
        Assert.Equal("CurrentRoom.png", rooms[1].Get<Image>()!.Sprite!.Name);

        // The sofa is still on its way: a new size of the screen must not leave the room half built.
        Assert.True(RoomManager.instance!.isLoadingRoom);
        Gui.Init();
        Assert.True(RoomManager.instance.isLoadingRoom);
        Gui.Destroy();
        Assert.False(RoomManager.instance.isLoadingRoom);
        RoomManager.currentRoom = 0;
    }

    [Fact]
    public void A_bought_room_joins_the_strip()
    {
        State["interiorUnity"] = Rooms(4);
        State["Rooms"] = Json.Parse("""{"Valute":"D","Price":30,"Luxury":5}""");
        Gui.Init("Player");
        Tap("Arrow");
        Pass(0.6);
        Tap("AddRoom");
        Buying buying = GameManager.instance.windowsGUI.Get<Buying>()!;
        Assert.Equal("Rooms", buying.typeOfPurchase);

        Dispatch.onDataMessage("""{"command":"successfulPurchase","roomIndex":4}""");
        Frame.Step(0.1);
        Assert.Equal(5, State["interiorUnity"].Count);
        Assert.Equal(5, Find("roomsIcon").Tree().Count(thing => thing.Name == "Room"));
    }

    private static Json Rooms(int count)
    {
        var rooms = Json.Object();
        for (int i = 0; i < count; i++)
        {
            rooms[i.ToString(System.Globalization.CultureInfo.InvariantCulture)] = Json.Object();
        }

        return rooms;
    }
}
