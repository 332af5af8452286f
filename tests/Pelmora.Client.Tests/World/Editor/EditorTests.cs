using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

/// <summary>The room editor as its owner uses it: with the pointer, on a home with furniture, walls and floor.</summary>
public sealed class EditorTests : RoomTest
{
    private const string Room = """
        {"Furniture":{
          "10_20_0":{"isoName":"Sofa1","isoTag":"Sofa","isoID":"10_20_0","isoPointX":10,"isoPointY":20,"orientation":1},
          "30_30_0":{"isoName":"Full_Table1","isoTag":"Full_Table","isoID":"30_30_0","isoPointX":30,"isoPointY":30,"orientation":1},
          "31_31_2":{"isoName":"Vase1","isoTag":"Vase","isoID":"31_31_2","isoPointX":31,"isoPointY":31,"orientation":1},
          "48_72_0":{"isoName":"Door1","isoTag":"Door","isoID":"48_72_0","isoPointX":48,"isoPointY":72,"orientation":-1}},
         "Walls":{},
         "Floor":{
          "2_3":{"isoName":"Floor1","isoTag":"Floor","isoID":"2_3","isoPointX":2,"isoPointY":3,"sort":0},
          "7_3":{"isoName":"Floor1","isoTag":"Floor","isoID":"7_3","isoPointX":7,"isoPointY":3,"sort":1}}}
        """;

    public EditorTests()
    {
        GameManager.instance.mainCamera.Object.Position = new Vector3(13.6f, 8, -100);
        GameManager.instance.MoveCamera!.setBorder(-100000, -100000, 100000, 100000);
        Item("Sofa", "Sofa1", 4, 8);
        Item("Full_Table", "Full_Table1", 6, 6);
        Item("Vase", "Vase1", 2, 2);
        Item("Door", "Door1", 1, 6, 0);
        Item("Chair", "Chair1", 3, 3);
        Item("Painting", "Painting1", 1, 5);
        Item("Wall", "Wall1", 5, 5);
        Item("Floor", "Floor1", 5, 5);
        Item("Floor", "Floor2", 5, 5);
        Item("Floor", "DelFloor", 5, 5);
        State["interiorUnity"]["0"] = Json.Parse(Room);
        Run(Rooms.loadRoom(State["interiorUnity"]["0"]));
        Run(AssetsManager.instance.loadWWWAudio("none", ""));
        Gui.Init("Player");
        Frame.StepMany(3);
        Sent.Clear();
    }

    private GridPoint Hold => (Rooms.Carried as CarriedPiece)?.Hold ?? default;

    private string Now => Sections(Rooms.saveRoom()!);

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
        Json saved = Sent.Single(message => message["command"].Text == "saveRoom");
        Assert.Equal(["inEditModeRoom", "saveRoom", "updateRoomFurniture"], Sent.Select(message => message["command"].Text));
        Assert.Equal(("0", 40, false), (saved["roomNumber"].Text, saved["interior"]["Furniture"].Count, Rooms.inEditor));

        string before = Now;
        Rooms.clearRoom();
        Frame.Step(0.03);
        Run(Rooms.loadRoom(saved["interior"]));
        Assert.Equal(before, Now);
    }

    [Fact]
    public void Cancel_brings_everything_back()
    {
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
        Assert.Equal(["inEditModeRoom"], Sent.Select(message => message["command"].Text));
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
        Assert.Equal(["inEditModeRoom"], Sent.Select(message => message["command"].Text));
        Assert.Equal(before, Now);
        Assert.Equal(2, Engine.getIsoParameters("31_31_2")!.isoPointZ);
    }

    [Theory]
    [InlineData("Chair", 1, 20, 20, null)]
    [InlineData("Chair", 1, 11, 22, "PlaceTaken")] // in the sofa
    [InlineData("Chair", 1, 69, 40, "PlaceFrontWall")]
    [InlineData("Chair", 1, 50, 71, "PlaceFrontWall")] // under the door
    [InlineData("Chair", 1, 92, 40, "PlaceOutside")]
    [InlineData("Vase", 1, 33, 33, null)] // on the table
    [InlineData("Vase", 1, 31, 31, "PlaceTaken")] // in the other vase
    [InlineData("Vase", 1, 71, 40, "PlaceFrontWall")]
    [InlineData("Door", -1, 30, 72, null)]
    [InlineData("Door", 1, 71, 30, null)]
    [InlineData("Door", -1, 50, 72, "PlaceTaken")] // in the other door
    public void What_cannot_stand_there_says_why(string kind, int orientation, int x, int y, string? reason)
    {
        Rooms.setEditMode(true);
        Bring(kind);
        Engine.rotateIso(IsoEngine.placedIsoObject, orientation);
        IsoParameters piece = Engine.getIsoParameters(IsoEngine.placedIsoObject)!;
        Assert.Equal(reason, PlacingRules.Refusal(Engine, piece, new GridPoint(x, y)));
        PutDown(x, y);
        Assert.Equal(reason is not null, Engine.getIsoObject(IsoEngine.placedIsoObject) is not null);
        Assert.Equal(reason is not null, World.Find("placingHint") is not null);
    }

    [Theory]
    [InlineData(40, 20, 21, 3, -1)]
    [InlineData(20, 40, 2, 20, 1)]
    [InlineData(10, -10, 21, 3, -1)] // on the wall itself
    [InlineData(70, 4, 66, 3, -1)] // at its end
    [InlineData(4, 4, 2, 3, -1)] // in the corner
    public void Pictures_hang_on_the_wall_above_the_pointer(int x, int y, int hangsX, int hangsY, int side)
    {
        Rooms.setEditMode(true);
        Bring("Painting");
        Point(30, 30);
        TapCell(x, y);
        IsoParameters picture = Engine.getIsoParemetersList().Single(p => p.isoTag == "Painting");
        Assert.Equal((hangsX, hangsY, side), (picture.isoPointX, picture.isoPointY, picture.orientation));
    }

    [Theory]
    [InlineData(78, 33, "71_23_0", 1)] // beyond the wall: above the pointer
    [InlineData(30, 68, "31_72_0", -1)]
    [InlineData(69, 40, "71_39_0", 1)]
    [InlineData(70, 71, "65_72_0", -1)] // at the very corner
    [InlineData(40, 50, "37_50_0", -1)] // free in the room
    public void A_door_near_a_front_wall_turns_and_goes_into_it(int x, int y, string id, int side)
    {
        Rooms.setEditMode(true);
        Bring("Door");
        Point(40, 40);
        TapCell(x, y);
        Assert.Equal(("Door", side), (Engine.getIsoTag(id), Engine.getIsoParameters(id)?.orientation));
    }

    [Fact]
    public void A_door_that_was_turned_stays_so_in_the_middle_of_the_room()
    {
        Rooms.setEditMode(true);
        Bring("Door");
        PutDown(37, 50);
        Engine.getFurnitureController("37_50_0")!.rotateHandler();
        PutDown(40, 47);
        Assert.Equal(1, Engine.getIsoParameters("40_47_0")?.orientation);
    }

    [Theory]
    [InlineData(30, 30, 31, 31)] // what is seen there is the table's top
    [InlineData(28, 31, 30, 32)] // at its edge
    [InlineData(35, 35, 33, 33)] // its front
    [InlineData(38, 38, 37, 37)] // the floor before it
    public void A_small_thing_goes_to_the_table_that_one_points_at(int x, int y, int standsX, int standsY)
    {
        Rooms.setEditMode(true);
        Engine.getFurnitureController("31_31_2")!.deleteHandler();
        Bring("Vase");
        Point(50, 50);
        TapCell(x, y);
        IsoParameters vase = Engine.getIsoParemetersList().Single(p => p.isoTag == "Vase");
        Assert.Equal((standsX, standsY, standsX < 36 ? 2 : 0), (vase.isoPointX, vase.isoPointY, vase.isoPointZ));
    }

    [Fact]
    public void A_picture_over_a_sofa_that_touches_the_wall_says_what_helps()
    {
        Rooms.setEditMode(true);
        Put("Sofa", "Sofa1", "sofa", 2, 40);
        Bring("Painting");
        Point(30, 30);
        TapCell(10, 50);
        Assert.Equal([Shared.Text("PlaceNeedsGap")], Texts(World.Find("placingHint")!));
        TapCell(10, 70);
        Bring("Painting");
        TapCell(10, 70);
        Assert.Equal([Shared.Text("PlaceTaken")], Texts(World.Find("placingHint")!));
    }

    [Fact]
    public void Notices_take_no_click_from_the_floor_that_is_being_covered()
    {
        Rooms.setEditMode(true);
        Notices.Show("PlaceStretch");
        Pass(2);
        Image notice = Find("notificationsArea").Tree().Last(static thing => thing.Get<Button>() is not null).Get<Image>()!;
        Assert.False(notice.TakesTaps);
        Tap("CloseRoom.crn");
        Pass(0.1);
        Assert.True(notice.TakesTaps);
    }

    [Fact]
    public void A_piece_from_the_inventory_is_seen_at_once_wherever_the_pointer_is()
    {
        Rooms.setEditMode(true);
        Point(40, 40);
        Feed(new Vector2(5, 5), false);
        Bring("Chair");
        Frame.StepMany(2);
        Assert.Equal((40 + Hold.X, 40 + Hold.Y), Cell(IsoEngine.placedIsoObject));
        Point(20, 25);
        Assert.Equal((20 + Hold.X, 25 + Hold.Y), Cell(IsoEngine.placedIsoObject));
    }

    [Theory]
    [InlineData("moved")]
    [InlineData("deleted")]
    public void A_door_leaves_no_wall_behind_in_the_room_and_no_hole_in_the_wall(string how)
    {
        Rooms.setEditMode(true);
        Bring("Door");
        PutDown(50, 40);
        foreach ((int i, string id) in new[] { "50_40_0", "48_72_0" }.Index())
        {
            FurnitureController door = Engine.getFurnitureController(id)!;
            (how == "moved" ? door.moveHandler : (Action)door.deleteHandler)();
            PutDown(60, 10 + (i * 10));
        }

        Assert.Equal((true, false), (Engine.isWalkable(50, 42), Engine.isWalkable(50, 72)));
    }

    [Theory]
    [InlineData("moved", 50, 51, 1)]
    [InlineData("moved", 32, 31, 1)] // by less than its size
    [InlineData("turned", 50, 50, -1)]
    [InlineData("given up", 30, 30, 1)]
    [InlineData("not free", 10, 24, 1)] // on the sofa
    public void What_stands_on_a_table_goes_along(string how, int x, int y, int side)
    {
        string before = Now;
        Rooms.setEditMode(true);
        Engine.getFurnitureController("31_31_2")!.moveHandler();
        PutDown(30, 32);
        string laid = Now;
        FurnitureController table = Engine.getFurnitureController("30_30_0")!;
        (how == "turned" ? table.rotateHandler : (Action)table.moveHandler)();
        Point(60, 60);
        Assert.Equal(laid, Now);
        IsoParameters vase = Engine.getIsoParemetersList().Single(p => p.isoTag == "Vase");
        if (how == "given up")
        {
            Point(10 - Hold.X, 24 - Hold.Y); // On the sofa, where it is all red.
            Tap("SaveRoom.crn");
            Assert.Equal(Color.White, vase.Object.Get<SpriteRenderer>()!.Color);
        }
        else
        {
            PutDown(x, y);
        }

        if (how == "not free")
        {
            Assert.NotNull(Engine.getIsoParameters(IsoEngine.placedIsoObject));
            return;
        }

        (int aside, int along) = side == 1 ? (0, 2) : (2, 0);
        Assert.Equal((x + aside, y + along, 2, side), (vase.isoPointX, vase.isoPointY, vase.isoPointZ, vase.orientation));
        Assert.NotEqual(before, Now);
    }

    [Theory]
    [InlineData(40, -6, "49_3_0")]
    [InlineData(-5, 20, "2_27_0")]
    public void A_piece_held_over_a_back_wall_stands_at_its_foot(int x, int y, string id)
    {
        Rooms.setEditMode(true);
        Bring("Chair");
        PutDown(x, y);
        Assert.Equal("Chair", Engine.getIsoTag(id));
    }

    [Fact]
    public void A_table_fits_under_what_can_stand_on_it()
    {
        Rooms.setEditMode(true);
        Engine.getFurnitureController("31_31_2")!.moveHandler();
        PutDown(51, 51);
        Engine.getFurnitureController("30_30_0")!.moveHandler();
        PutDown(50, 50);
        Assert.Equal(2, Engine.getIsoParameters("51_51_0")!.isoPointZ);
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
        Assert.NotEqual(Color.White, shelf.color);
        Point(20, 50);
        Pass(0.6);
        Assert.False(menu.IsActive);
        Assert.Equal(Color.White, shelf.color);
        Feed(ScreenOf(box.Object.ToWorld(box.Offset)), false);
        Pass(0.6);
        Vector3 turn = menu.Get<FurnitureMenu>()!.rotateFurniture.Position;
        Click(ScreenOf(turn.AsVector2()));
        Frame.Step(0.03);
        Assert.Equal((48, 52), Cell(IsoEngine.placedIsoObject));
        Assert.Equal(-1, Engine.getIsoParameters(IsoEngine.placedIsoObject)!.orientation);
        Assert.False(menu.IsActive);
    }

    [Fact]
    public void A_piece_follows_the_pointer_through_a_full_home_within_a_fraction_of_a_frame()
    {
        Rooms.setEditMode(true);
        for (int i = 0; i < 300; i++)
        {
            Put("Chair", "Chair1", "chair" + i, 2 + (i % 22 * 3), 3 + (i / 22 * 4));
        }

        Bring("Sofa");
        TimeSpan best = TimeSpan.MaxValue;
        for (int i = 0; i < 20; i++)
        {
            long start = System.Diagnostics.Stopwatch.GetTimestamp();
            Feed(ScreenOf(30 + i, 30), false);
            TimeSpan took = System.Diagnostics.Stopwatch.GetElapsedTime(start);
            best = took < best ? took : best;
            Assert.Equal((30 + i + Hold.X, 30 + Hold.Y), Cell(IsoEngine.placedIsoObject));
        }

        Assert.True(best.TotalMilliseconds < 16, $"{best.TotalMilliseconds} ms");
    }

    [Fact]
    public void Many_quick_clicks_put_down_one_piece()
    {
        Rooms.setEditMode(true);
        Bring("Chair");
        for (int i = 0; i < 20; i++)
        {
            Input.Feed(new InputFrame { Pointer = ScreenOf(50, 50), Clicked = true });
            Frame.Step(0.01);
        }

        Assert.Equal(1, Engine.getCountIsoObjectsByName("Chair1"));
        Assert.Null(Engine.getIsoObject(IsoEngine.placedIsoObject));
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
        Assert.Equal((false, told), (Rooms.inEditor, string.Join(' ', Sent.Select(message => message["command"].Text))));
    }

    [Theory]
    [InlineData("Wall", 2, 8, 2, 30, "2_8_1 2_13_1 2_18_1 2_23_1 2_28_1")]
    [InlineData("Wall", 30, 3, 12, 3, "30_3_-1 25_3_-1 20_3_-1 15_3_-1")]
    [InlineData("Wall", 2, 60, 2, 72, "2_60_1 2_65_1")]
    [InlineData("Floor", 10, 10, 22, 17, "10_10 15_10 20_10 10_15 15_15 20_15")]
    [InlineData("Floor", 2, 3, 2, 3, "2_3")]
    [InlineData("Floor", 70, 69, 62, 69, "67_68 62_68")] // to the corner, without a strip left over
    [InlineData("Wall", 5, 3, 12, 3, "2_3_-1 7_3_-1 12_3_-1")]
    public void What_is_drawn_is_paid_laid_and_saved(string kind, int x, int y, int toX, int toY, string laid)
    {
        Sell();
        Rooms.setEditMode(true);
        string name = kind == "Wall" ? "Wall1" : "Floor2";
        Run(kind == "Wall" ? Rooms.addPlacedWallObject(name, kind) : Rooms.addPlacedFloorObject(name, kind));
        int count = laid.Split(' ').Length;
        Buying buying = Buy(x, y, toX, toY);
        Assert.Equal(("Repairs", kind, name, count),
            (buying.typeOfPurchase, buying.categoryOfPurchase, buying.nameOfPurchase, buying.count));
        IsoEngine engine = kind == "Wall" ? Walls : Floor;
        Assert.Equal(laid, string.Join(' ', engine.getIsoParemetersList().Where(p => p.isoName == name).Select(p => p.isoID)));
        Assert.Equal(Enumerable.Range(0, engine.getIsoParemetersList().Count),
            engine.getIsoParemetersList().Select(p => p.sortingOrder).Order());
        Assert.Equal(kind == "Wall" ? 0 : 1, Sent.Count(message => message["command"].Text == "updateRoomFloor"));
        Json saved = Sent.Single(message => message["command"].Text == "saveRoom");
        Assert.Equal(count, saved["interior"][kind == "Wall" ? "Walls" : "Floor"].Count(piece => piece["isoName"].Text == name));
        Assert.False(Rooms.inEditor || buying.IsAlive || Preview(kind).getIsoParemetersList().Count > 0);
    }

    [Fact]
    public void New_floor_hides_old_floor_without_leaving_holes()
    {
        Sell();
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        Buy(20, 20, 25, 20);
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        Buy(22, 20, 22, 20);

        // Parts of both old tiles can still be seen; another new one hides the right one altogether.
        Assert.Equal(["20_20", "22_20", "25_20"], NewFloor());
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        Buy(27, 20, 27, 20);
        Assert.Equal(["20_20", "22_20", "27_20"], NewFloor());

        IEnumerable<string> NewFloor() => Floor.getIsoParemetersList().Where(p => p.isoName == "Floor2").Select(p => p.isoID).Order();
    }

    [Theory]
    [InlineData(13, 3, "12_3")]
    [InlineData(11, 9, "12_8")]
    [InlineData(6, 4, "7_3")]
    [InlineData(9, 10, "9_10")]
    public void A_tile_joins_on_to_the_seams_that_it_nearly_meets(int x, int y, string laid)
    {
        Sell();
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        Buy(x, y, x, y);
        Assert.Equal([laid], Floor.getIsoParemetersList().Where(p => p.isoName == "Floor2").Select(p => p.isoID));
    }

    [Fact]
    public void A_purchase_that_was_not_made_leaves_the_room_and_the_work_on_it()
    {
        Sell();
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        TapCell(20, 20);
        TapCell(20, 20);
        GameManager.instance.windowsGUI.Get<Buying>()!.close();
        Assert.False(Rooms.inEditor);

        Rooms.setEditMode(true);
        Bring("Chair");
        PutDown(50, 50);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        TapCell(20, 20);
        TapCell(20, 20);
        GameManager.instance.windowsGUI.Get<Buying>()!.close();
        Assert.True(Rooms.inEditor && Rooms.HasUnsavedChanges);
    }

    [Theory]
    [InlineData("stays")]
    [InlineData("rearranges")]
    [InlineData("changes room")]
    [InlineData("leaves")]
    public void What_was_paid_is_laid_in_its_own_room_whatever_the_buyer_does_meanwhile(string buyer)
    {
        Sell();
        (State["goldCoins"], State["diamonds"], State["locationID"]) = ("10", "10", "7");
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedWallObject("Wall1", "Wall"));
        TapCell(2, 8);
        TapCell(2, 8);
        Buying buying = GameManager.instance.windowsGUI.Get<Buying>()!;
        buying.buy();
        buying.close();
        switch (buyer)
        {
            case "rearranges":
                Rooms.setEditMode(true);
                Engine.getFurnitureController("10_20_0")!.deleteHandler();
                break;
            case "changes room":
                Rooms.clearRoom();
                RoomManager.currentRoom = 1;
                break;
            case "leaves":
                Scene.Destroy();
                break;
        }

        // A potion for the same price, and a pack of gold.
        Frame.StepMany(5);
        Hear("""{"command":"successfulPurchase","diamonds":"10","goldCoins":"9","updateConsumables":1}""");
        Hear("""{"command":"successfulPurchase","diamonds":"9","goldCoins":"110"}""");
        Frame.StepMany(3);
        Assert.DoesNotContain(Sent, message => message["command"].Text == "saveRoom");
        (State["goldCoins"], State["diamonds"]) = ("110", "9");
        Frame.StepMany(1);
        Hear("""{"command":"successfulPurchase","diamonds":"9","goldCoins":"109"}""");
        Frame.StepMany(10);
        Json saved = Sent.Single(message => message["command"].Text == "saveRoom");
        Json room = saved["interior"];
        Assert.Equal(("0", "2_8_1", 4), (saved["roomNumber"].Text, room["Walls"].Names.Single(), room["Furniture"].Count));
        Assert.Equal(buyer is "stays" or "rearranges", Walls.getIsoObject("2_8_1").Exists());
        Assert.Equal(buyer == "rearranges", Rooms.inEditor);
    }

    [Fact]
    public void What_was_paid_with_a_lost_answer_is_laid_when_the_state_tells_of_it()
    {
        Sell();
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedWallObject("Wall1", "Wall"));
        TapCell(2, 8);
        TapCell(2, 13);
        Buying buying = GameManager.instance.windowsGUI.Get<Buying>()!;
        buying.buy();
        State["unlaidCoverings"] = Json.Array([Sent[^1]["addit"].Clone()]);
        Scene.Destroy();
        Sent.Clear();
        CoveringOrder.LayUnlaid();
        Json saved = Assert.Single(Sent);
        Assert.Equal(("saveRoom", "0", 4), (saved["command"].Text, saved["roomNumber"].Text, saved["interior"]["Furniture"].Count));
        Assert.Equal(["2_8_1", "2_13_1"], saved["interior"]["Walls"].Names);
        Assert.False(State.Has("unlaidCoverings"));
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
        Json furniture = Sent.Single(message => message["command"].Text == "saveRoom")["interior"]["Furniture"];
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
        Click(at);
        Click(at);
        Assert.NotNull(Engine.getIsoParameters(IsoEngine.placedIsoObject));
        Pass(0.5);
        Click(at);
        Assert.Null(Engine.getIsoParameters(IsoEngine.placedIsoObject));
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

    [Fact]
    public void The_eraser_takes_the_tile_under_the_pointer_and_counts_with_the_next_save()
    {
        Rooms.setEditMode(true);
        TearOff(10, 6);
        Assert.Equal(["2_3"], Floor.getIsoParemetersList().Select(p => p.isoID));
        Assert.True(Rooms.inEditor);
        Assert.DoesNotContain(Sent, message => message["command"].Text == "saveRoom");
        Tap("SaveRoom.crn");
        Assert.Equal(1, Sent.Single(message => message["command"].Text == "saveRoom")["interior"]["Floor"].Count);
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
        Json saved = Sent.Single(message => message["command"].Text == "saveRoom");
        Assert.Equal("0", saved["roomNumber"].Text);
        Assert.Equal(["10_20_0", "30_30_0", "48_72_0"], saved["interior"]["Furniture"].Names.Order());
        Assert.Equal(saved["interior"].Write(), State["interiorUnity"]["0"].Write());
        Assert.Equal(end != "a journey", Sent.Exists(message => message["command"].Text == "updateRoomFurniture"));
        Assert.Contains("Interior saved", Told);
        Assert.False(RoomManager.instance is { inEditor: true });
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

    /// <summary>The pieces in any order: those of one room load side by side.</summary>
    private static string Sections(Json document) =>
        string.Join('\n',
            document.Names.SelectMany(section => document[section].Select(piece => section + piece.Write())).Order(StringComparer.Ordinal));

    private static IsoEngine Preview(string kind) =>
        World.Find(kind == "Wall" ? "isometryPreviewWalls" : "isometryPreviewFloor")!.Get<IsoEngine>()!;

    private void Sell()
    {
        Text("FurnitureShop", """{"Wall":{"Wall1":["G",1]},"Floor":{"Floor2":["D",0]}}""");
        Downloaded("FurnitureShop", "FurnitureShop.json");
        Sheet("BuyingWindow", ("BuyingWindow.png", 341, 450));
        typeof(RoomManager).GetProperty("shop")!.SetValue(Rooms, AssetsManager.instance.getJSON("FurnitureShop"));
    }

    private Buying Buy(int x, int y, int toX, int toY)
    {
        TapCell(x, y);
        TapCell(toX, toY);
        Buying buying = GameManager.instance.windowsGUI.Get<Buying>()!;
        Frame.StepMany(3);
        Sent.Clear();
        buying.buy();
        Hear("""{"command":"successfulPurchase"}""");
        Frame.StepMany(3);
        return buying;
    }

    private void OpenWindowWithItsCrossAt(Vector2 screen)
    {
        Feed(Vector2.Zero, false);
        SceneObject cross = Find(Open<FurnitureInventory>().goPanel!, "Close.png");
        cross.Rect!.AnchoredPosition += (screen - cross.OnScreen(Corner.Center)) / cross.Canvas!.ScaleFactor;
    }

    private void Bring(string kind) => Run(Rooms.addPlacedIsoObject(kind + "1", kind));

    private void TearOff(int x, int y)
    {
        Run(Rooms.addPlacedFloorObject("DelFloor", "Floor"));
        TapCell(x, y);
        TapCell(x, y);
    }

    /// <summary>Brings the cell to the middle of the screen, clear of the display, and the pointer over it.</summary>
    private void Point(int x, int y)
    {
        Vector3 place = Engine.pointToPixelsWorldUnits(new Vector3(x, y, 0));
        GameManager.instance.mainCamera.Object.Position = place with { Z = -100 };
        Feed(ScreenOf(x, y), false);
    }

    private void TapCell(int x, int y)
    {
        Point(x, y);
        Click(ScreenOf(x, y));
    }

    /// <summary>Puts the carried piece on a cell, which is seen further back when it belongs to a table.</summary>
    private void PutDown(int x, int y)
    {
        bool isSmall = Engine.getIsoTag(IsoEngine.placedIsoObject) is { } kind && IsoEngine.isSettable(kind);
        int raised = isSmall && Engine.isPut(x, y) ? 2 : 0;
        Point(x, y); // What belongs into walls turns there.
        TapCell(x - raised - Hold.X, y - raised - Hold.Y);
    }

    private static Vector2 ScreenOf(Vector2 world) => GameManager.instance.mainCamera.ToScreen(world);
}
