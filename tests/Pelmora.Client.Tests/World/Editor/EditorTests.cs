using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

/// <summary>The room editor: how it opens, closes and saves, and which clicks are meant for it.</summary>
public sealed class EditorTests : EditorTest
{
    [Fact]
    public void A_room_is_emptied_and_furnished_with_forty_pieces_and_comes_back_piece_by_piece()
    {
        Rooms.setEditMode(true);
        foreach (string id in Engine.getIsoObjectsPool().Keys.ToArray())
        {
            Engine.getFurnitureController(id)!.deleteHandler();
        }

        Assert.Empty(Rooms.saveRoom()!["Furniture"].Names);
        string[] kinds = ["Sofa", "Full_Table", "Chair", "Vase", "Chair"];
        for (int i = 0; i < 40; i++)
        {
            Bring(kinds[i % kinds.Length]);
            PutDown(3 + (i % 8 * 8), 4 + (i / 8 * 12));
        }

        Assert.Equal(40, Rooms.saveRoom()!["Furniture"].Count);
        Sent.Clear();
        Tap("SaveRoom.crn");
        Json saved = SavedRoom;
        Assert.Equal(["inEditModeRoom", "saveRoom", "updateRoomFurniture"], SentCommands);
        Assert.Equal(("0", 40, false), (saved["roomNumber"].Text, saved["interior"]["Furniture"].Count, Rooms.inEditor));

        // The home is open again, and whoever comes in sees the same.
        Assert.Equal(("false", "0", saved["interior"]["Furniture"].Write()),
            (Sent[0]["mode"].Text, Sent[2]["roomNumber"].Text, Sent[2]["interior"].Write()));

        string before = Now;
        Rooms.clearRoom();
        Frame.Step(0.03);
        Run(Rooms.loadRoom(saved["interior"]));
        Assert.Equal(before, Now);
    }

    [Fact]
    public void Cancel_brings_everything_back()
    {
        // It is the second room.
        State["interiorUnity"]["1"] = State["interiorUnity"]["0"].Clone();
        State["interiorUnity"]["0"] = Json.Object();
        RoomManager.currentRoom = 1;
        string before = Now;
        Rooms.setEditMode(true);
        Engine.getFurnitureController("10_20_0")!.rotateHandler();
        PutDown(50, 50);
        Engine.getFurnitureController("31_31_2")!.deleteHandler();
        TearOff(4, 5);
        Bring("Chair");
        PutDown(20, 60);
        Engine.getFurnitureController("48_72_0")!.moveHandler();
        Point(5, 5);
        Assert.NotEqual(before, Now);
        Sent.Clear();
        Tap("CloseRoom.crn");
        Until(() => !Rooms.isLoadingRoom, step: 0.1);

        Assert.Equal((before, false), (Now, Rooms.inEditor));
        Assert.Equal(["inEditModeRoom"], SentCommands);

        Rooms.setEditMode(true);
        Bring("Chair");
        PutDown(20, 60);
        Tap("SaveRoom.crn");
        Assert.Equal(["saveRoom 1", "updateRoomFurniture 1"],
            Sent.Where(message => message.Has("roomNumber")).Select(message => $"{message["command"].Text} {message["roomNumber"].Text}"));
    }

    /// <summary>Else nobody could visit it any more.</summary>
    [Fact]
    public void A_home_that_goes_while_it_is_arranged_is_open_to_guests_again()
    {
        Rooms.setEditMode(true);
        Assert.Equal(("inEditModeRoom", "true"), (Sent[^1]["command"].Text, Sent[^1]["mode"].Text));
        Sent.Clear();
        Scene.Destroy();
        Frame.Step(0.03);
        Assert.Equal(("inEditModeRoom", "false"), (Sent[^1]["command"].Text, Sent[^1]["mode"].Text));
    }

    [Fact]
    public void What_is_arranged_counts_for_quests()
    {
        QuestWants(1, "pasteBedAction", "pasteFurnitureAction", "rotateFurnAction", "newFloorOrWallAction");
        Item("Bed", "Bed1", 6, 8);
        Rooms.setEditMode(true);
        Engine.getFurnitureController("10_20_0")!.rotateHandler();
        PutDown(50, 50);
        Bring("Bed");
        PutDown(30, 60);
        TearOff(4, 5);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        TapCell(14, 15);
        TapCell(20, 20);
        Assert.Equal(
            ["rotateFurnAction", "pasteFurnitureAction", "pasteBedAction", "pasteFurnitureAction", "newFloorOrWallAction"],
            ToldDeeds);
    }

    [Fact]
    public void Whoever_stands_where_furniture_is_put_steps_aside()
    {
        Rooms.setEditMode(true);
        Walker("7", 50, 50);
        Bring("Sofa");
        PutDown(49, 48);
        Pass(1);
        (int x, int y) = Cell("7");
        Assert.True(Engine.isWalkable(x, y));
        Assert.False(Engine.isWalkable(50, 50));
    }

    [Fact]
    public void The_sign_of_a_potion_does_not_cover_the_ways_out()
    {
        State["effects"] = new Json { { "C_Increase", GameManager.instance.m_time + 600 } };
        Gui.ShowEffects();
        SceneObject sign = Find("C_IncreaseEffect");
        Rooms.setEditMode(true);
        Frame.Step(0.03);
        Assert.False(sign.IsActive);
        Tap("CloseRoom.crn");
        Frame.Step(0.03);
        Assert.True(sign.IsActive);
    }

    [Fact]
    public void Saving_puts_a_carried_piece_back_and_sends_nothing_that_is_not_new()
    {
        string before = Now;
        Rooms.setEditMode(true);
        Engine.getFurnitureController("30_30_0")!.moveHandler();
        Point(60 - Hold.X, 60 - Hold.Y);
        Assert.Equal((60, 60), Cell(IsoEngine.placedIsoObject));
        Sent.Clear();
        Tap("SaveRoom.crn");
        Assert.Equal(["inEditModeRoom"], SentCommands);
        Assert.Equal(before, Now);
        Assert.Equal(2, Engine.getIsoParameters("31_31_2")!.isoPointZ);
    }

    /// <summary>A click on a notice means the floor behind it, but never a button that one can't see.</summary>
    [Fact]
    public void Notices_take_no_click_from_the_room_and_hide_no_button_that_answers()
    {
        Gui.Init("Player");
        Rooms.setEditMode(true);
        Notices.Show("PlaceStretch");
        Pass(2);
        SceneObject notice = Find("notificationsArea").Tree().Last(static thing => thing.Get<Button>() is not null);
        SceneObject button = Find("HomeSettings");
        Vector2 middle = notice.OnScreen(new Vector2(0.5f));
        button.ActiveSelf = false;
        Assert.False(Interface.Covers(middle));
        button.ActiveSelf = true;
        button.Position += new Vector3((middle - button.OnScreen(new Vector2(0.5f))) / button.Canvas!.ScaleFactor, 0);
        Click();
        Click();
        Assert.Equal((false, null), (notice.IsAlive, Opened<HomeKick>()));
        Pass(0.5);
        Click();
        Assert.NotNull(Opened<HomeKick>());

        void Click()
        {
            Input.Feed(new InputFrame { Pointer = middle, Clicked = true });
            Frame.StepMany(3);
        }
    }

    [Fact]
    public void The_menu_of_a_chair_leaves_the_next_chair_free()
    {
        Rooms.setEditMode(true);
        Item("Chair", "Chair1", 2, 2);
        foreach (FurnitureController chair in (FurnitureController[])
            [Put("Chair", "Chair1", "left", 50, 50), Put("Chair", "Chair1", "right", 52, 48)])
        {
            BoxCollider box = chair.boxCollider2D!;
            Feed(ScreenOf(box.Object.ToWorld(box.Offset)), false);
            Pass(0.6);
            Assert.True(IsLighter(chair));
        }
    }

    [Fact]
    public void The_menu_appears_where_the_pointer_rests_and_its_buttons_are_hit()
    {
        Rooms.setEditMode(true);
        Item("Bookcase", "Bookcase1", 2, 6);
        FurnitureController shelf = Put("Bookcase", "Bookcase1", "shelf", 50, 50);
        BoxCollider box = shelf.boxCollider2D!;
        Feed(ScreenOf(box.Object.ToWorld(box.Offset)), false);
        Pass(0.6);
        SceneObject menu = World.Find("FurnitureMenu")!;
        Assert.True(menu.IsActive);
        Assert.True(IsLighter(shelf));
        Point(20, 50);
        Pass(0.6);
        Assert.False(menu.IsActive);
        Assert.False(IsLighter(shelf));
        Feed(ScreenOf(box.Object.ToWorld(box.Offset)), false);
        Pass(0.6);
        Vector3 turn = menu.Get<FurnitureMenu>()!.rotateFurniture.Position;
        Click(ScreenOf(turn.AsVector2()));
        Frame.Step(0.03);
        Assert.Equal((48, 52), Cell(IsoEngine.placedIsoObject));
        Assert.Equal(-1, Engine.getIsoParameters(IsoEngine.placedIsoObject)!.orientation);
        Assert.False(menu.IsActive);
    }

    /// <summary>The bin belonged to the neighbour then.</summary>
    [Fact]
    public void A_door_that_went_into_its_wall_is_chosen_and_not_what_lies_under_the_pointer()
    {
        Rooms.setEditMode(true);
        Item("Bookcase", "Bookcase1", 2, 6);
        FurnitureController shelf = Put("Bookcase", "Bookcase1", "shelf", 30, 66);
        BoxCollider box = shelf.boxCollider2D!;
        Vector2 pointer = ScreenOf(box.Object.ToWorld(box.Offset));
        Engine.getFurnitureController("48_72_0")!.moveHandler();
        Feed(pointer, false);
        Click(pointer);
        FurnitureController door = Engine.getFurnitureController(Engine.getIsoParemetersList().Single(p => p.isoTag == "Door").isoID)!;
        Assert.Equal(72, Cell(door.isoID).Y);
        Pass(0.6);
        Assert.Equal((true, false), (IsLighter(door), IsLighter(shelf)));

        // The pointer moves on.
        Feed(pointer + new Vector2(5, 0), false);
        Pass(0.6);
        Assert.Equal((false, true), (IsLighter(door), IsLighter(shelf)));
    }

    [Fact]
    public void The_menu_reads_from_left_to_right_over_turned_furniture_too()
    {
        Rooms.setEditMode(true);
        foreach (string id in (string[])["10_20_0", "48_72_0"])
        {
            FurnitureController piece = Engine.getFurnitureController(id)!;
            piece.showFurnitureMenu(true);
            FurnitureMenu menu = piece.Object.GetAll<FurnitureMenu>().Single();
            float[] places = [menu.moveFurniture.Position.X, menu.rotateFurniture.Position.X, menu.deleteFurniture.Position.X];
            Assert.Equal(places.Order(), places);
            piece.showFurnitureMenu(false);
        }
    }

    [Theory]
    [InlineData("guests")]
    [InlineData("action")]
    [InlineData("loading")]
    public void The_editor_stays_closed_when_somebody_would_be_disturbed(string why)
    {
        switch (why)
        {
            case "guests":
                State["locationData"] = Json.Parse("""{"id":{"7":1,"8":1}}""");
                break;
            case "action":
                Actions.associatedFurnitureIDPool["10_20_0"] = ["7"];
                Actions.inActionIDPool["7"] = "10_20_0";
                break;
            default:
                Rooms.StartRoutine(Rooms.loadRoom(
                    Json.Parse("""
                        {"Furniture":{"a":{"isoName":"Gone1","isoTag":"Sofa","isoID":"a","isoPointX":9,
                         "isoPointY":9,"orientation":1}}}
                        """)));
                break;
        }

        Rooms.setEditMode(true);
        Assert.Equal(
            why switch { "guests" => "To edit the room please guide guests", "action" => "Please complete the action", _ => "Room is loading" },
            Assert.Single(Told));
        Rooms.StartRoutine(Rooms.addPlacedIsoObject("Chair1", "Chair"));
        Frame.StepMany(3);
        Assert.Equal((false, 0), (Rooms.inEditor, Sent.Count(message => message["command"].Text == "inEditModeRoom")));
        Assert.Null(Engine.getIsoObject(IsoEngine.placedIsoObject));
    }

    [Theory]
    [InlineData(false, "inEditModeRoom")]
    [InlineData(true, "inEditModeRoom saveRoom updateRoomFurniture")]
    public void A_guest_who_was_there_first_closes_the_editor(bool isChanged, string told)
    {
        State["locationID"] = "7";
        State["locationData"] = Json.Parse("""{"id":{"7":1}}""");
        Rooms.setEditMode(true);
        if (isChanged)
        {
            Engine.getFurnitureController("31_31_2")!.deleteHandler();
        }

        Sent.Clear();
        Multiplayer("""{"command":"userConnected","locationData":{"locationID":"7","id":{"8":1}}}""");
        Assert.Equal((false, told), (Rooms.inEditor, string.Join(' ', SentCommands)));
    }

    [Fact]
    public void Furniture_whose_files_have_not_come_stays_in_the_saved_room()
    {
        const string Late = """{"isoName":"Gone1","isoTag":"Sofa","isoID":"50_50_0","isoPointX":50,"isoPointY":50,"orientation":-1}""";
        Rooms.StartRoutine(Rooms.loadRoom(new Json { { "Furniture", new Json { { "50_50_0", Json.Parse(Late) } } } }));
        Pass(9);
        State["buyedFurnitureUnity"] = Json.Parse("""{"Sofa":{"Gone1":{"quantity":3,"index":1}}}""");
        FurnitureInventory inventory = Open<FurnitureInventory>();
        inventory.generatePreviews("Sofa");
        Frame.StepMany(3);
        Assert.Equal(["2 PC."], Texts(Find("previewMasked_Gone1").Parent!));
        inventory.close();
        Pass(1);

        Rooms.setEditMode(true);
        Bring("Chair");
        PutDown(50, 50);
        Tap("SaveRoom.crn");
        Json furniture = SavedRoom["interior"]["Furniture"];
        Assert.Equal((6, Late), (furniture.Count, furniture["50_50_0"].Write()));
    }

    [Fact]
    public void A_double_click_never_hits_the_bin_that_opens_under_it()
    {
        Rooms.setEditMode(true);
        FurnitureController door = Engine.getFurnitureController("48_72_0")!;
        door.showFurnitureMenu(true);
        Vector3 bin = World.Find("FurnitureMenu")!.Get<FurnitureMenu>()!.deleteFurniture.Position;
        door.showFurnitureMenu(false);
        Vector2 at = ScreenOf(bin.AsVector2());
        Click(at);
        door.showFurnitureMenu(true);
        Pass(0.3);
        Click(at + Vector2.One);
        Assert.True(door.IsAlive);
        Pass(0.6);
        Click(at + Vector2.One);
        Assert.False(door.IsAlive);
    }

    [Fact]
    public void What_a_double_click_takes_up_stays_in_the_hand()
    {
        Rooms.setEditMode(true);
        Engine.getFurnitureController("48_72_0")!.showFurnitureMenu(true);
        Vector2 at = ScreenOf(World.Find("FurnitureMenu")!.Get<FurnitureMenu>()!.moveFurniture.Position.AsVector2());
        Feed(at, false);
        Pass(0.3);
        OnlyALaterClickPutsDown(at);
    }

    [Fact]
    public void The_click_that_closes_a_window_wakes_no_menu_behind_it()
    {
        Rooms.setEditMode(true);
        BoxCollider box = Engine.getFurnitureController("48_72_0")!.boxCollider2D!;
        Vector2 at = ScreenOf(box.Object.ToWorld(box.Offset));
        OpenWindowWithItsCrossAt(at);
        Click(at);
        Pass(1);
        Assert.False(World.Find("FurnitureMenu") is { IsActive: true });
        Feed(at + new Vector2(5, 0), false);
        Pass(0.6);
        Assert.True(World.Find("FurnitureMenu")!.IsActive);
    }

    [Fact]
    public void A_double_click_on_the_cross_puts_nothing_down()
    {
        Rooms.setEditMode(true);
        Bring("Chair");
        Point(50, 50);
        Vector2 at = ScreenOf(50, 50);
        OpenWindowWithItsCrossAt(at);
        OnlyALaterClickPutsDown(at);
    }

    [Fact]
    public void The_yard_keeps_its_footprints_in_a_room_without_furniture()
    {
        Item("Booth", "Booth1", 4, 4);
        Put("Booth", "Booth1", "Booth_ID1", 26, 74);
        Rooms.clearRoom();
        Run(Rooms.loadRoom(Json.Object()));
        Assert.False(Engine.isWalkable(27, 75));
    }

    [Theory]
    [InlineData("another room")]
    [InlineData("a journey")]
    [InlineData("a new start")] // after an answer was lost
    [InlineData("the end of the game")]
    public void Whatever_ends_the_editor_but_its_own_buttons_keeps_the_work_and_says_so(string end)
    {
        State["interiorUnity"]["1"] = Json.Parse("{}");
        State["locationID"] = "7";
        Gui.Init("Player");
        Frame.StepMany(3);
        Rooms.setEditMode(true);
        Engine.getFurnitureController("31_31_2")!.deleteHandler();
        Engine.getFurnitureController("10_20_0")!.moveHandler();
        Sent.Clear();
        switch (end)
        {
            case "another room":
                Find("roomsIcon").Tree().Last(thing => thing.Name == "Room").Get<Button>()!.Click();
                break;
            case "a journey":
                Multiplayer("""{"command":"successfullyConnectedToLumkoHome","locationID":"Lumko","locationName":"","locationType":""}""");
                break;
            case "a new start":
                Main.instance.Preload();
                break;
            default:
                Desktop.Closing.Raise();
                break;
        }

        Frame.StepMany(5);
        Json saved = SavedRoom;
        Assert.Equal("0", saved["roomNumber"].Text);
        Assert.Equal(["10_20_0", "30_30_0", "48_72_0"], saved["interior"]["Furniture"].Names.Order());
        Assert.Equal(saved["interior"].Write(), State["interiorUnity"]["0"].Write());
        Assert.Equal(end != "a journey", Sent.Exists(message => message["command"].Text == "updateRoomFurniture"));
        Assert.Contains("Interior saved", Told);
        Assert.False(RoomManager.instance is { inEditor: true });
    }

    [Theory]
    [InlineData(true, false, "Interior saved")]
    [InlineData(true, true, "SavedLater")]
    [InlineData(false, true, "Interior saved")]
    public void A_changed_room_is_called_saved_only_if_it_could_be_sent(bool isChanged, bool isUnplugged, string told)
    {
        Rooms.setEditMode(true);
        if (isChanged)
        {
            Engine.getFurnitureController("10_20_0")!.deleteHandler();
        }

        IsUnplugged = isUnplugged;
        Frame.StepMany(5);
        Tap("SaveRoom.crn");
        Assert.Contains(told, Told);
    }

    [Fact]
    public void A_room_that_the_server_refuses_is_shown_as_it_was()
    {
        State["locationID"] = "7";
        string before = State["interiorUnity"]["0"].Write();
        Rooms.setEditMode(true);
        Engine.getFurnitureController("10_20_0")!.deleteHandler();
        Tap("SaveRoom.crn");
        Assert.False(Engine.getIsoObject("10_20_0").Exists());
        Data($$"""{"command":"roomRefused","roomNumber":"0","interior":{{before}} }""");
        Pass(1);
        Assert.Equal((true, before), (Engine.getIsoObject("10_20_0").Exists(), State["interiorUnity"]["0"].Write()));
        Assert.Contains("RoomRefused", Told);
    }

    [Fact]
    public void A_room_saved_without_a_connection_is_sent_however_late_that_comes_back()
    {
        Rooms.setEditMode(true);
        Engine.getFurnitureController("10_20_0")!.deleteHandler();
        IsUnplugged = true;
        Pass(1);
        Tap("SaveRoom.crn");
        Pass(90);
        Assert.DoesNotContain(Sent, static message => message["command"].Text == "saveRoom");
        IsUnplugged = false;
        Pass(6);
        Assert.Equal(3, Sent.Single(static message => message["command"].Text == "saveRoom")["interior"]["Furniture"].Count);
    }

    /// <summary>So the piece is marked whose menu is open.</summary>
    private static bool IsLighter(FurnitureController piece) =>
        piece.spriteRendererDict.Values.OfType<SpriteRenderer>().All(part => part.Shift.Brightness > 0);

    /// <summary>A double click leaves in the hand what is carried then.</summary>
    private void OnlyALaterClickPutsDown(Vector2 at)
    {
        Click(at);
        Click(at);
        Assert.NotNull(Engine.getIsoParameters(IsoEngine.placedIsoObject));
        Pass(0.6);
        Click(at);
        Assert.Null(Engine.getIsoParameters(IsoEngine.placedIsoObject));
    }

    private void OpenWindowWithItsCrossAt(Vector2 screen)
    {
        Feed(Vector2.Zero, false);
        SceneObject cross = Find(Open<FurnitureInventory>().goPanel!, "Close.png");
        cross.Rect!.AnchoredPosition += (screen - cross.OnScreen(Corner.Center)) / cross.Canvas!.ScaleFactor;
    }
}
