using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class RoomTests : RoomTest
{
    [Fact]
    public void A_room_is_built_from_its_document_whatever_is_wrong_with_parts_of_it()
    {
        Item("Sofa", "Sofa1", 6, 14);
        Item("Wall", "Wall1", 5, 5);
        Item("Floor", "Floor1", 5, 5);
        Walker("7", 12, 22);
        Run(Rooms.loadRoom(Json.Parse("""
            {"Furniture":{
              "a":{"isoName":"Sofa1","isoTag":"Sofa","isoID":"a","isoPointX":"10","isoPointY":20,"orientation":"-1"},
              "b":{"isoName":"Sofa1","isoTag":"Sofa","isoID":"b"},
              "c":{"isoName":"../../Sofa1","isoTag":"Sofa","isoID":"c","isoPointX":50,"isoPointY":50,"orientation":1},
              "7":{"isoName":"Sofa1","isoTag":"Sofa","isoID":"7","isoPointX":40,"isoPointY":40,"orientation":1},
              "hand":{"isoName":"Sofa1","isoTag":"Sofa","isoID":"placedIsoObject","isoPointX":40,"isoPointY":40,"orientation":1},
              "ghost":{"isoName":"Sofa1","isoTag":"Player","isoID":"ghost","isoPointX":40,"isoPointY":40,"orientation":1},
              "far":{"isoName":"Sofa1","isoTag":"Sofa","isoID":"far","isoPointX":4000,"isoPointY":40,"orientation":1},
              "nowhere":{"isoName":"Sofa1","isoTag":"Sofa","isoID":"nowhere","isoPointX":"NaN","isoPointY":40,"orientation":1},
              "d":5},
             "Walls":{
              "behind":{"isoName":"Wall1","isoTag":"Wall","isoID":"behind","isoPointX":1,"isoPointY":8,"orientation":1,"sort":3},
              "2_3_1":{"isoName":"Wall1","isoTag":"Wall","isoID":"2_3_1","isoPointX":2,"isoPointY":3,"orientation":1,"sort":12}},
             "Floor":{"2_3":{"isoName":"Floor1","isoTag":"Floor","isoID":"2_3","isoPointX":2,"isoPointY":3,"sort":7}}}
            """)));

        Assert.False(Rooms.isLoadingRoom);
        Assert.Equal(["a", "7"], Engine.getIsoParemetersList().Select(p => p.isoID));

        // Turned: 14 cells along x, 6 along y. The avatar that stood there has stepped out of it.
        Assert.True(!Engine.isWalkable(23, 25) && Engine.isWalkable(24, 25) && Engine.isWalkable(23, 26));
        Assert.Equal((12, 26), Cell("7"));
        Assert.Equal(["2_3_1"], Walls.getIsoObjectsPool().Keys);
        Frame.Step(0.03);
        FloorController tile = Floor.getIsoObject("2_3")!.Get<FloorController>()!;
        Assert.Equal((7, "Floor.png", 1f), (tile.sortingOrder, tile.sprite!.Name, tile.color.A));
    }

    [Fact]
    public void A_floor_is_saved_as_it_was_laid_though_it_reaches_under_a_wall_or_its_picture_never_came()
    {
        Item("Floor", "Floor1", 5, 5);
        Item("Sofa", "Floor2", 5, 5);
        const string Tiles = """
            {"7_3":{"isoName":"Floor2","isoTag":"Floor","isoID":"7_3","isoPointX":7,"isoPointY":3,"sort":1},
             "-1_8":{"isoName":"Floor1","isoTag":"Floor","isoID":"-1_8","isoPointX":-1,"isoPointY":8,"sort":0}}
            """;
        Run(Rooms.loadRoom(new Json { { "Floor", Json.Parse(Tiles) } }));
        Assert.Equal(["-1_8"], Floor.getIsoObjectsPool().Keys);
        Assert.Equal(Json.Parse(Tiles).Write(), Rooms.saveRoom()!["Floor"].Write());

        // The next room gets nothing of it.
        Rooms.clearRoom();
        Assert.Equal(0, Rooms.saveRoom()!["Floor"].Count);
    }

    [Fact]
    public void A_room_that_its_host_rearranges_changes_around_those_who_are_in_it()
    {
        Item("Sofa", "Sofa1", 6, 14);
        Item("Chair", "Chair1", 4, 4);
        Walker("7", 30, 30);
        State["locationData"] = Json.Parse("""{"position":{"7":{"x":30,"y":30,"orientation":1}}}""");
        Run(Rooms.loadRoom(Room(("sofa", "Sofa", 10), ("chair", "Chair", 50), ("7", "Chair", 60))));
        SceneObject sofa = Engine.getIsoObject("sofa")!;
        SceneObject guest = Engine.getIsoObject("7")!;

        Run(Rooms.Renew(Room(("sofa", "Sofa", 10), ("chair", "Chair", 30))));
        Assert.Equal((sofa, guest), (Engine.getIsoObject("sofa"), Engine.getIsoObject("7")));
        Assert.True(Engine.isWalkable(50, 50) && !Engine.isWalkable(30, 30));

        // Who had to step aside is found there, also when the chair has gone again.
        Assert.Equal((30, 34), Cell("7"));
        Assert.Equal("34", State["locationData"]["position"]["7"]["y"].Text);

        static Json Room(params (string ID, string Kind, int At)[] pieces)
        {
            Json room = RoomEntry.EmptyRoom();
            Array.ForEach(pieces, piece => new RoomEntry(piece.Kind + "1", piece.Kind, piece.ID, piece.At, piece.At).AddTo(room));
            return room;
        }
    }

    [Theory]
    [InlineData(40, 40, "wb.p")] // inside
    [InlineData(71, 40, "...p")] // the front walls
    [InlineData(40, 72, "...p")]
    [InlineData(80, 77, "wb.p")] // the yard
    [InlineData(1, 40, "....")] // behind the wall
    public void An_empty_home_can_be_walked_inside_and_in_the_yard(int x, int y, string flags)
    {
        Run(Rooms.loadRoom(null));
        Assert.Equal(
            flags,
            (Engine.isWalkable(x, y) ? "w" : ".") + (Engine.isBuild(x, y) ? "b" : ".")
                + (Engine.isPut(x, y) ? "t" : ".") + (Engine.isBuildPut(x, y) ? "p" : "."));
    }

    [Fact]
    public void Clearing_a_room_leaves_those_who_live_there_and_what_stands_outside()
    {
        Item("Chair", "Chair1", 4, 4);
        Item("Mailbox", "Mailbox1", 2, 2);
        Put("Chair", "Chair1", "chair", 20, 20);
        Put("Mailbox", "Mailbox1", "Mailbox_ID1", 44, 81);
        Walker("7", 30, 30);
        Walker("Pet_0_7", 32, 30, "Pet");
        Rooms.clearRoom();
        Assert.Equal(["Mailbox_ID1", "7", "Pet_0_7"], Engine.getIsoParemetersList().Select(p => p.isoID));
        Assert.True(Engine.isWalkable(20, 20) && !Engine.isWalkable(44, 81));
    }

    /// <summary>A door along y at (30, 40), and one along x at (30, 72).</summary>
    [Theory]
    [InlineData(1, 28, 39, true)]
    [InlineData(1, 27, 39, false)]
    [InlineData(1, 31, 46, true)]
    [InlineData(1, 31, 47, false)]
    [InlineData(1, 32, 40, false)]
    [InlineData(-1, 29, 70, true)]
    [InlineData(-1, 36, 71, true)]
    [InlineData(-1, 37, 71, false)]
    [InlineData(-1, 30, 74, false)]
    public void Doors_open_for_those_who_stand_at_them(int orientation, int x, int y, bool opens)
    {
        Item("Door", "Door1", 1, 6, 0);
        FurnitureController door = Put("Door", "Door1", "door", 30, orientation > 0 ? 40 : 72, orientation);
        Walker("7", x, y);
        Pass(0.4);
        Assert.Equal((opens, !opens), (Shown(door, "Door_part0.png"), Shown(door, "Door.png")));
    }

    [Fact]
    public void A_door_closes_a_little_after_the_last_one_has_gone()
    {
        Item("Door", "Door1", 1, 6, 0);
        FurnitureController door = Put("Door", "Door1", "door", 30, 40);
        door.openDoor();
        Pass(1);
        door.openDoor();
        Pass(1.3);
        Assert.True(Shown(door, "Door_part0.png"));
        Pass(0.3);
        Assert.True(Shown(door, "Door.png") && !Shown(door, "Door_part0.png"));
    }

    [Theory]
    [InlineData(40, 40, 39, 39, 3, 3, 40, 42)] // the first free cell beyond
    [InlineData(69, 71, 69, 71, 1, 1, 34, 35)] // nothing beyond: from the middle on
    [InlineData(40, 40, 2, 3, 92, 69, 35, 77)] // nothing anywhere: out into the yard
    public void Whoever_stands_in_furniture_steps_out_of_it(int x, int y, int fromX, int fromY, int width, int length, int freeX, int freeY)
    {
        Walker("7", x, y);
        Walker("Pet_0_7", x, y, "Pet");
        Engine.setWalkableRange(fromX, fromY, fromX + width - 1, fromY + length - 1, false);
        Run(Rooms.freePlayersPositions());
        Assert.Equal(((freeX, freeY), (freeX, freeY)), (Cell("7"), Cell("Pet_0_7")));
    }

    /// <summary>After a lost line somebody's pet comes straight from where it was seen last.</summary>
    [Fact]
    public void Whoever_only_passes_furniture_walks_on()
    {
        Walker("Pet_0_8", 40, 40, "Pet");
        Engine.setWalkableRange(41, 40, 58, 40, false);
        Moving.instance!.moveByPath("Pet_0_8", [new GridPoint(60, 40)]);
        Pass(1);
        Run(Rooms.freePlayersPositions());
        Pass(9);
        Assert.Equal((60, 40), Cell("Pet_0_8"));
    }

    private static bool Shown(FurnitureController piece, string part) => piece.spriteRendererDict[part].Enabled;
}
