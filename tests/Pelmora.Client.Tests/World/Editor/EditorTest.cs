using System.Numerics;
using Pelmora.Engine;

namespace Pelmora.Client.Tests;

/// <summary>A home with furniture, walls and floor, to be rearranged with the pointer as its owner would.</summary>
public abstract class EditorTest : RoomTest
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

    protected EditorTest()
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

    protected GridPoint Hold => (Rooms.Carried as CarriedPiece)?.Hold ?? default;

    /// <summary>What the world was asked to keep.</summary>
    protected Json SavedRoom => Sent.Single(message => message["command"].Text == "saveRoom");

    protected string Now => Sections(Rooms.saveRoom()!);

    /// <summary>The pieces in any order: those of one room load side by side.</summary>
    private static string Sections(Json document) =>
        string.Join('\n',
            document.Names.SelectMany(section => document[section].Select(piece => section + piece.Write())).Order(StringComparer.Ordinal));

    protected void Bring(string kind) => Run(Rooms.addPlacedIsoObject(kind + "1", kind));

    protected void TearOff(int x, int y)
    {
        Run(Rooms.addPlacedFloorObject("DelFloor", "Floor"));
        TapCell(x, y);
        TapCell(x, y);
    }

    /// <summary>Brings the cell to the middle of the screen, clear of the display, and the pointer over it.</summary>
    protected void Point(int x, int y)
    {
        Vector3 place = Engine.pointToPixelsWorldUnits(new Vector3(x, y, 0));
        GameManager.instance.mainCamera.Object.Position = place with { Z = -100 };
        Feed(ScreenOf(x, y), false);
    }

    protected void TapCell(int x, int y)
    {
        Point(x, y);
        Click(ScreenOf(x, y));
    }

    /// <summary>Puts the carried piece on a cell, which is seen further back when it belongs to a table.</summary>
    protected void PutDown(int x, int y)
    {
        bool isSmall = Engine.getIsoTag(IsoEngine.placedIsoObject) is { } kind && IsoEngine.isSettable(kind);
        int raised = isSmall && Engine.isPut(x, y) ? 2 : 0;
        Point(x, y); // What belongs into walls turns there.
        TapCell(x - raised - Hold.X, y - raised - Hold.Y);
    }

    protected static Vector2 ScreenOf(Vector2 world) => GameManager.instance.mainCamera.ToScreen(world);
}
