using Xunit;

namespace Pelmora.Client.Tests;

public sealed class FootprintTests : GridTest
{
    public FootprintTests() => Engine.setBuildRange(0, 0, 93, 83, true);

    /// <summary>walkable, build, putArea, buildPut after marking, then after clearing.</summary>
    [Theory]
    [InlineData("Sofa", "....", "wb.p")]
    [InlineData("Door", "w...", ".b.p")]
    [InlineData("Full_Table", "..tp", "wb.p")]
    [InlineData("TV", "....", "wb.p")]
    public void Furniture_takes_its_cells_and_gives_them_back(string kind, string taken, string free)
    {
        Put("thing", kind, 10, 20, 2, 3);
        Engine.setAreaFurnitureIso("thing");
        Assert.Equal((taken, "wb.p", "wb.p"), (Flags(10, 20), Flags(12, 20), Flags(10, 23)));
        Engine.clearAreaFurnitureIso("thing");
        Assert.Equal(free, Flags(10, 20));
    }

    [Fact]
    public void Small_things_stand_on_tables_that_reach_beyond_them()
    {
        Put("vase", "Vase", 31, 31, 1, 1);
        Put("edge", "Vase", 32, 32, 1, 1);
        Put("table", "Full_Table", 30, 30, 3, 3);
        Engine.setAreaFurnitureIso("table");
        Engine.recalculate();
        Engine.recalculate();
        Assert.Equal((2, 0), (Engine.getIsoParameters("vase")!.isoPointZ, Engine.getIsoParameters("edge")!.isoPointZ));
        Engine.destroyFurnitureIso("table");
        Assert.Equal(0, Engine.getIsoParameters("vase")!.isoPointZ);
        Assert.True(Engine.isWalkable(30, 30));
    }

    [Fact]
    public void A_wide_screen_leaves_room_beside_it()
    {
        Put("tv", "TV", 40, 40, 3, 3);
        Engine.setAreaFurnitureIso("tv");
        Assert.True(!Engine.isBuildPut(41, 41) && Engine.isBuildPut(42, 42));
    }

    [Fact]
    public void What_is_carried_and_who_walks_keep_their_cells_free()
    {
        Put(IsoEngine.placedIsoObject, "Sofa", 10, 10, 2, 2).setArea = true;
        Put("7", "Player", 20, 20, 1, 1).setArea = true;
        Engine.recalculate();
        Assert.True(Engine.isWalkable(10, 10) && Engine.isWalkable(20, 20));
    }

    private string Flags(int x, int y) =>
        (Engine.isWalkable(x, y) ? "w" : ".") + (Engine.isBuild(x, y) ? "b" : ".")
            + (Engine.isPut(x, y) ? "t" : ".") + (Engine.isBuildPut(x, y) ? "p" : ".");
}
