using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class WalkTests : GridTest
{
    private readonly Moving moving;
    private readonly List<string> arrived = [];

    public WalkTests()
    {
        Place.Add<AStar>();
        moving = Place.Add<Moving>();
        moving.destinationEvent.Add(arrived.Add);
        Engine.renderEnabled = false;
        Walker = Put("7", "Player", 10, 10, 1, 1);
    }

    private IsoParameters Walker { get; }

    private (int X, int Y) Cell => (Walker.isoPointX, Walker.isoPointY);

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void Who_walks_straight_down_the_screen_keeps_facing_one_way(int side)
    {
        Place.Position = new Vector3(13.62f, 11.77f, 0);
        for (int x = 3; x < 40; x += 3)
        {
            Engine.setPositionPoint("7", x, 10, 0);
            Engine.rotateIso("7", side);
            moving.moveToPoint("7", x + 8, 18);
            for (int frame = 0; frame < 30; frame++)
            {
                Frame.Step(1.0 / 30);
                Assert.Equal(side, Walker.orientation);
            }
        }
    }

    [Fact]
    public void A_walk_keeps_an_even_pace_and_tells_when_it_is_over()
    {
        List<GridPoint> way = moving.moveToPoint("7", 12, 10)!;
        var places = new List<float>();
        for (int i = 0; i < 9 && arrived.Count == 0; i++)
        {
            Frame.Step(1.0 / 30);
            places.Add(Walker.Object.Position.X);
        }

        // Two steps of an eighth of a second, without a stop between them.
        Assert.Equal(9, places.Count);
        for (int i = 2; i < 8; i++)
        {
            Assert.Equal(places[1] - places[0], places[i] - places[i - 1], 3);
        }

        Assert.Equal(((12, 10), 1, "7"), (Cell, Walker.orientation, Assert.Single(arrived)));
        Assert.Equal([new(11, 10), new(12, 10)], way);
    }

    [Theory]
    [InlineData(8, 10, -1)]
    [InlineData(12, 10, 1)]
    [InlineData(10, 12, -1)]
    [InlineData(11, 10, 1)]
    [InlineData(10, 11, -1)]
    [InlineData(12, 11, 1)]
    public void Walkers_look_where_they_go_and_where_the_others_are_told(int x, int y, int orientation)
    {
        int told = moving.FacingAtEnd(Walker.Object, moving.moveToPoint("7", x, y)!);
        Frame.StepMany(15);
        Assert.Equal(((x, y), orientation, orientation), (Cell, Walker.orientation, told));
    }

    [Fact]
    public void A_new_way_takes_over_from_wherever_the_walker_is()
    {
        moving.moveToPoint("7", 30, 10);
        Frame.StepMany(8);
        Vector3 before = Walker.Object.Position;
        moving.moveToPoint("7", 10, 12);
        Frame.Step(1.0 / 30);
        Assert.True(Vector3.Distance(before, Walker.Object.Position) < 0.05f);
        Frame.StepMany(40);
        Assert.Equal(((10, 12), 1), (Cell, arrived.Count));
    }

    [Fact]
    public void A_stopped_walker_stays_and_arrives_nowhere()
    {
        moving.moveToPoint("7", 30, 10);
        Frame.StepMany(8);
        moving.stop("7");
        (int, int) cell = Cell;
        Frame.StepMany(10);
        Assert.Equal((cell, 0), (Cell, arrived.Count));
        Assert.True(cell is ( > 10 and < 30, 10));
    }

    [Fact]
    public void Ways_from_others_are_walked_as_they_came()
    {
        moving.moveByPath("7", Json.Parse("""{"0":[11,11],"1":[12],"2":["12",12]}"""));
        moving.moveByPath("nobody", Json.Parse("[[1,1]]"));
        Frame.StepMany(10);
        Assert.Equal((12, 12), Cell);
        Walker.Object.Destroy();
        moving.moveByPath("7", Json.Parse("[[1,1]]"));
        Frame.StepMany(10);
        Assert.Single(arrived);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_way_from_others_that_begins_where_the_walker_stands_is_walked_to_its_end(float depth)
    {
        Walker.Object.Position = Walker.Object.Position with { Z = depth };
        moving.moveByPath("7", Json.Parse("[[10,10],[11,10],[12,10]]"));
        Frame.StepMany(30);
        Assert.Equal((12, 10), Cell);
    }

    /// <summary>On the screen x leads down to the right, and y down to the left.</summary>
    [Theory]
    [InlineData(-1, 1, 11, 10)]
    [InlineData(1, -1, 10, 11)]
    [InlineData(-1, 1, 11, 10, 12, 11)]
    [InlineData(-1, -1, 11, 11)]
    public void The_last_step_to_a_side_decides_where_somebody_looks(int before, int after, params int[] way)
    {
        Engine.rotateIso("7", before);
        Assert.Equal(after, moving.FacingAtEnd(Walker.Object, [.. way.Chunk(2).Select(cell => new GridPoint(cell[0], cell[1]))]));
    }
}
