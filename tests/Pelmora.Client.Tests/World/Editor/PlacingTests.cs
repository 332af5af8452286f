using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

/// <summary>Where a piece of furniture goes that is carried about the room.</summary>
public sealed class PlacingTests : EditorTest
{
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
    [InlineData("turned and given up", 30, 30, 1)]
    [InlineData("not free", 10, 24, 1)] // on the sofa
    public void What_stands_on_a_table_goes_along(string how, int x, int y, int side)
    {
        string before = Now;
        Rooms.setEditMode(true);
        Engine.getFurnitureController("31_31_2")!.moveHandler();
        PutDown(30, 32);
        string laid = Now;
        FurnitureController table = Engine.getFurnitureController("30_30_0")!;
        (how.StartsWith("turned", StringComparison.Ordinal) ? table.rotateHandler : (Action)table.moveHandler)();
        Point(60, 60);
        Assert.Equal(laid, Now);
        IsoParameters vase = Engine.getIsoParemetersList().Single(p => p.isoTag == "Vase");
        if (how.EndsWith("given up", StringComparison.Ordinal))
        {
            Point(10 - Hold.X, 24 - Hold.Y); // On the sofa, where it is all red.
            Tap("SaveRoom.crn");
            Assert.Equal(Color.White, vase.Object.Get<SpriteRenderer>()!.Color);
            Assert.Equal(laid, Now);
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

    /// <summary>Behind a wardrobe, nobody would see where it goes, or that it can't stay there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_in_the_hand_is_seen_through_everything_until_it_stands_again(bool isLaid)
    {
        Rooms.setEditMode(true);
        Engine.getFurnitureController("30_30_0")!.moveHandler();
        Point(10, 20);
        Assert.Equal(["Full_Table.png", "Vase.png"], Shining());
        if (isLaid)
        {
            PutDown(50, 50);
        }
        else
        {
            Tap("SaveRoom.crn");
        }

        Assert.Empty(Shining());

        IEnumerable<string> Shining() =>
            from thing in Engine.getIsoParemetersList()
            from part in Engine.getFurnitureController(thing.isoID)!.spriteRendererDict
            where part.Value.Object.Get<Glimpse>() is { SortingLayer: "Pieces", IsAlive: true }
            orderby part.Key
            select part.Key;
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
}
