using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class GridTests : GridTest
{
    [Fact]
    public void Ranges_include_both_ends_and_are_brought_into_the_grid()
    {
        Assert.True(Engine.GetKnot(0, 0) is { build: false, putArea: false, buildPut: true });
        Engine.setBuildRange(2, 3, 94, 84, true);
        Assert.True(Engine.isBuild(2, 3) && Engine.isBuild(93, 83) && !Engine.isBuild(1, 3) && !Engine.isBuild(94, 84));
        Engine.setPutRange(200, 3, 300, 3, true);
        Assert.True(Engine.isPut(93, 3) && !Engine.isPut(92, 3));
        Engine.setPutRange(5, 5, 4, 9, true);
        Assert.False(Engine.isPut(5, 5) || Engine.isPut(4, 9));
        Assert.Null(Engine.GetKnot(-1, 0));
    }

    [Theory]
    [InlineData(10, 4, 0, 42, -49, 10, 4)]
    [InlineData(10, 4, 2, 42, -35, 8, 2)] // what hangs in the air comes back as a place further behind
    [InlineData(1, 0, 0, 7, -3.5f, 1, 0)]
    [InlineData(0, 83, 0, -581, -290.5f, 0, 83)]
    public void A_cell_finds_its_place_and_back(int x, int y, int z, float pixelX, float pixelY, int backX, int backY)
    {
        Vector3 pixels = Engine.pointToPixelsWorldScreen(x, y, z);
        Near(pixelX, pixelY, pixels);
        Near(backX, backY, Engine.pixelsWorldScreenToPoint(pixels));
        Near(backX, backY, Engine.unitsWorldScreenToPoint(Engine.pixelsWorldToUnitsWorld(pixels)));
        Place.Position = new Vector3(13.62f, 11.77f, 0);
        Near(backX, backY, Engine.pixelsWorldScreenToPoint(Engine.pointToPixelsWorldScreen(x, y, z)));
    }

    [Fact]
    public void Turning_exchanges_the_sides_once()
    {
        IsoParameters sofa = Put("sofa", "Sofa", 5, 5, 2, 3);
        Engine.rotateIso("sofa", 1);
        Assert.Equal((14, 21, 1), (sofa.isoWidth, sofa.isoLength, sofa.Object.LocalScale.X));
        Engine.rotateIso("sofa");
        Assert.Equal((21, 14, -1), (sofa.isoWidth, sofa.isoLength, sofa.Object.LocalScale.X));
        Engine.rotateIso("sofa");
        Assert.Equal((14, 21, 1), (sofa.isoWidth, sofa.isoLength, sofa.Object.LocalScale.X));
    }

    [Fact]
    public void Places_between_cells_belong_to_one_of_them()
    {
        IsoParameters thing = Put("thing", "Vase", 0, 0, 1, 1);
        Engine.setPositionPoint("thing", 2.7f, -0.5f, 0);
        Assert.Equal((2, 0), (thing.isoPointX, thing.isoPointY));
    }

    [Fact]
    public void An_id_stands_for_one_object_and_can_be_changed()
    {
        SceneObject first = Put("a", "Vase", 1, 1, 1, 1).Object;
        Put("b", "Vase", 2, 2, 1, 1);
        SceneObject second = Put("a", "Vase", 3, 3, 1, 1).Object;
        Assert.False(first.IsAlive);
        Assert.Equal(["b", "a"], Engine.getIsoParemetersList().Select(p => p.isoID));
        Engine.setIsoID("a", "c");
        Assert.Null(Engine.getIsoObject("a"));
        Assert.Equal((second, "c", "c"), (Engine.getIsoObject("c"), second.Name, Engine.getIsoParameters("c")!.isoID));
        Engine.destroyIso("nobody");
        Engine.destroyAllIsoObjects();
        Assert.False(second.IsAlive || Engine.getIsoParemetersList().Count > 0);
    }
}
