using System.Numerics;
using Pelmora.Engine;

namespace Pelmora.Client.Tests;

/// <summary>An empty grid with the cells of a home, and plain objects to put on it.</summary>
public abstract class GridTest : SceneTest
{
    protected GridTest()
    {
        Place = new SceneObject("isometry");
        Engine = Place.Add<IsoEngine>();
        Engine.cellSize = 7;
        Engine.SetGrid(94, 84);
        Engine.setWalkableRange(0, 0, 93, 83, true);
    }

    protected SceneObject Place { get; }

    protected IsoEngine Engine { get; }

    protected IsoParameters Put(string id, string tag, int x, int y, int width, int length)
    {
        Engine.addIso(id, tag, id, new SceneObject(id));
        Engine.setSizePoint(id, width, length, 1);
        Engine.setPositionPoint(id, x, y, 0);
        return Engine.getIsoParameters(id)!;
    }

    protected static void Near(float x, float y, Vector3 place) =>
        Xunit.Assert.True(MathF.Abs(place.X - x) < 0.05f && MathF.Abs(place.Y - y) < 0.05f, $"expected {x}, {y}, got {place}");
}
