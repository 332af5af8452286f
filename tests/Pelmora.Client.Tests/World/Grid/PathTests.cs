using Xunit;

namespace Pelmora.Client.Tests;

public sealed class PathTests : GridTest
{
    private readonly AStar finder;

    public PathTests() => finder = Place.Add<AStar>();

    [Fact]
    public void The_three_answers_differ()
    {
        Engine.setWalkableRange(20, 0, 20, 83, false);
        Engine.setWalkableRange(5, 5, 5, 5, false);
        Assert.Null(finder.findPath(3, 3, 3.9f, 3)); // nothing to walk
        Assert.Null(finder.findPath(4, 5, 5, 5)); // blocked
        Assert.Null(finder.findPath(4, 5, 94, 5)); // outside
        Assert.Empty(finder.findPath(5, 5, 6, 5)!); // walled in
        Assert.Empty(finder.findPath(3, 3, 30, 3)!); // no way
        Assert.Equal([new(3, 3), new(4, 4)], finder.findPath(3, 3, 4, 4)!);
    }

    [Theory]
    [InlineData("""
        S...
        ...E
        """, 3.4142135)]
    [InlineData("""
        S#E
        .#.
        ...
        """, 4.8284270)] // past both corners
    [InlineData("""
        S#..
        .#..
        #.#E
        ..#.
        .##.
        """, 5.2426405)] // through gaps at corners
    [InlineData("""
        S#.
        #..
        ..E
        """, 2.8284270)] // between two corners that touch
    public void The_way_is_the_shortest(string map, double length)
    {
        string[] rows = map.Split('\n', StringSplitOptions.TrimEntries);
        Engine.SetGrid(rows[0].Length, rows.Length);
        (int X, int Y) start = default, end = default;
        for (int y = 0; y < rows.Length; y++)
        {
            for (int x = 0; x < rows[0].Length; x++)
            {
                Engine.setWalkableRange(x, y, x, y, rows[y][x] != '#');
                start = rows[y][x] == 'S' ? (x, y) : start;
                end = rows[y][x] == 'E' ? (x, y) : end;
            }
        }

        List<GridPoint> route = finder.findPath(start.X, start.Y, end.X, end.Y)!;
        double walked = 0;
        for (int i = 1; i < route.Count; i++)
        {
            (int x, int y) = (Math.Abs(route[i].X - route[i - 1].X), Math.Abs(route[i].Y - route[i - 1].Y));
            Assert.True(x <= 1 && y <= 1 && Engine.isWalkable(route[i].X, route[i].Y));
            walked += x + y == 2 ? 1.4142135 : 1;
        }

        Assert.Equal(length, route.Count == 0 ? -1 : walked, 5);
    }

    [Fact]
    public void Ways_across_the_largest_place_are_found_at_once()
    {
        Engine.SetGrid(465, 465);
        Engine.setWalkableRange(0, 0, 464, 464, true);
        for (int i = 0; i < 40; i++)
        {
            int x = 20 + (i * 97 % 420);
            int y = 20 + (i * 61 % 420);
            Engine.setWalkableRange(x, y, x + 12, y + 9, false);
        }

        Assert.Equal(new GridPoint(464, 300), finder.findPath(0, 0, 464, 300)![^1]);
        Assert.InRange(CellsLookedAt(), 464, 3000);

        // Walled in at the far end, or at the near one: nobody looks everywhere to find that out.
        Engine.setWalkableRange(462, 462, 464, 464, false);
        Engine.setWalkableRange(464, 464, 464, 464, true);
        Assert.Empty(finder.findPath(0, 0, 464, 464)!);
        Assert.InRange(CellsLookedAt(), 1, 10);
        Assert.Empty(finder.findPath(464, 464, 0, 0)!);
        Assert.InRange(CellsLookedAt(), 1, 10);
    }

    [Fact]
    public void A_long_way_round_is_found_too()
    {
        Engine.SetGrid(465, 465);
        Engine.setWalkableRange(0, 0, 464, 464, true);
        Engine.setWalkableRange(232, 1, 232, 464, false);
        List<GridPoint> route = finder.findPath(0, 464, 464, 464)!;
        Assert.Equal((new GridPoint(0, 464), new GridPoint(464, 464), 929), (route[0], route[^1], route.Count));
    }

    private int CellsLookedAt()
    {
        Knot[] knots = [.. Engine.Knots.Cast<Knot>()];
        int lastSearch = knots.Max(knot => knot.Search);
        return knots.Count(knot => knot.Search == lastSearch && knot.IsClosed);
    }
}
