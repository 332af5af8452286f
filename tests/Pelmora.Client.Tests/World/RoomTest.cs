/*
 * Builds the room that the world tests share: floor, wall and preview grids plus the main grid,
 * which carries the managers. One helper gives all the grids the same position, cell size and
 * dimensions, so a cell means the same place on each. The constructor runs one frame after
 * attaching the managers and then empties the log of sent messages, so a test sees only what it
 * caused itself. Derived tests place people and furniture on the main grid and act through pointer
 * input, where each input state is followed by a frame.
 */
using System.Numerics;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;

namespace Pelmora.Client.Tests;

/// <summary>The player's own home without its street: grids, managers, and furniture whose files are there.</summary>
public abstract class RoomTest : WindowTest
{
    protected RoomTest()
    {
        Scene = new SceneObject("room");
        Floor = Grid("isometryFloor");
        Walls = Grid("isometryWalls");
        Floor.renderEnabled = Walls.renderEnabled = false;
        IsoEngine previewFloor = Grid("isometryPreviewFloor");
        Grid("isometryPreviewWalls");
        Floor.setBuildRange(2, 3, 94, 84, true);
        previewFloor.setBuildRange(2, 3, 94, 84, true);
        // Two strips start at the same corner (2, 3): one runs along y to 72, the other along x to
        // 71.
        Walls.setBuildRange(2, 3, 2, 72, true);
        Walls.setBuildRange(2, 3, 71, 3, true);
        Engine = Grid("isometry");
        // The helper leaves rendering off, so the main grid has to be switched on here.
        Engine.renderEnabled = true;
        GameManager.instance.isoEngine = Engine;
        HomeGrid.Prepare(Engine);
        Engine.Object.Add<AStar>();
        Engine.Object.Add<Moving>();
        Rooms = Engine.Object.Add<RoomManager>();
        Actions = Engine.Object.Add<ActionsManager>();
        People = Engine.Object.Add<LocationDataManager>();
        Frame.Step(0.01);
        Sent.Clear();
    }

    protected SceneObject Scene { get; }

    protected IsoEngine Engine { get; }

    protected IsoEngine Floor { get; }

    protected IsoEngine Walls { get; }

    protected RoomManager Rooms { get; }

    protected ActionsManager Actions { get; }

    protected LocationDataManager People { get; }

    protected SceneObject Walker(string id, int x, int y, string tag = "Player")
    {
        var thing = new SceneObject(id);
        Engine.addIso(id, tag, id, thing);
        Engine.setSizePoint(id, 1, 1, 15);
        Engine.setPositionPoint(id, x, y, 0);
        return thing;
    }

    protected FurnitureController Put(string kind, string name, string id, int x, int y, int orientation = 1)
    {
        // The placing routine must run to its end before the controller can be looked up by its
        // id.
        Run(Engine.addFurnitureIsoWithPosPoints(name, kind, id, new Vector3(x, y, 0), orientation, true, true));
        return Engine.getFurnitureController(id)!;
    }

    protected (int X, int Y) Cell(string id) => (Engine.getIsoParameters(id)!.isoPointX, Engine.getIsoParameters(id)!.isoPointY);

    /// <summary>The middle of a cell.</summary>
    protected Vector2 ScreenOf(int x, int y) => Mouse.OnGround(Engine, x + 0.5f, y + 0.5f);

    /// <summary>
    /// Press and release take one frame each at the same point, so no movement turns the click into
    /// a drag.
    /// </summary>
    protected static void Click(Vector2 at)
    {
        Feed(at, true);
        Feed(at, false);
    }

    protected static void Feed(Vector2 pointer, bool down)
    {
        Input.Feed(new InputFrame { Pointer = pointer, Down = down });
        Frame.Step(0.03);
    }

    private IsoEngine Grid(string name)
    {
        IsoEngine engine = new SceneObject(name, Scene) { Position = new Vector3(13.62f, 11.77f, 0) }.Add<IsoEngine>();
        engine.cellSize = 7;
        engine.renderEnabled = false;
        engine.SetGrid(94, 84);
        return engine;
    }
}
