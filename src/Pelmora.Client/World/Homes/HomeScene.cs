namespace Pelmora.Client;

/// <summary>What all homes have in common: the street, the shell of the room, the grids, and everything that lives on them.</summary>
public abstract class HomeScene : PlaceScene
{
    /// <summary>Where the corner of the grids lies in the world.</summary>
    private static readonly Vector2 gridPlace = new(13.62f, 11.77f);

    private static readonly Decoration[] surroundings =
    [
        .. Decoration.SixPieces("Street"),
        new("Wall1", "Wall1Atlas", "Wall1Atlas", "Wall1.png", new(6.43f, 4.489f)) { Layer = "BigWallRoom" },
        new("Wall2", "Wall2Atlas", "Wall2Atlas", "Wall2.png", new(13.47f, 4.487f)) { Layer = "BigWallRoom", Order = 1 },
    ];

    /// <summary>The room from its back corner to the door, with the people in it clear of the display's lower row.</summary>
    protected static Vector2 FrontView => new(13.3f, 8.8f);

    /// <summary>Begins to unpack what every home shows, while the way there is still being asked for.</summary>
    internal static void UnpackAhead()
    {
        Preloads.UnpackAhead("GUIElements", "ChatGui");
        Array.ForEach(surroundings, static picture => picture.UnpackAhead());
    }

    /// <summary>The display, the street with the shell of the room, and the camera.</summary>
    protected IEnumerator BuildSurroundings(string displayMode, Vector2 view)
    {
        Begin(displayMode);
        yield return Show(surroundings);
        m_progress = 0.3;
        LookAt(view, UsualSize);
    }

    /// <summary>A grid for tiles, which bring their order with them.</summary>
    protected void AddFloorGrid(string name, string layer)
    {
        IsoEngine engine = AddGrid(name, layer, gridPlace, HomeGrid.Columns, HomeGrid.Rows);
        engine.setBuildRange(HomeGrid.FirstX, HomeGrid.FirstY, HomeGrid.Columns, HomeGrid.Rows, true);
    }

    protected void AddWallGrid(string name, string layer)
    {
        IsoEngine engine = AddGrid(name, layer, gridPlace, HomeGrid.Columns, HomeGrid.Rows);
        engine.setBuildRange(HomeGrid.FirstX, HomeGrid.FirstY, HomeGrid.FirstX, HomeGrid.FrontY, true);
        engine.setBuildRange(HomeGrid.FirstX, HomeGrid.FirstY, HomeGrid.FrontX, HomeGrid.FirstY, true);
    }

    /// <summary>The grid that people walk on, with those who manage it. The other grids must be there before.</summary>
    protected void AddObjectsGrid(bool withPeople)
    {
        AddMainGrid(gridPlace, HomeGrid.Columns, HomeGrid.Rows);
        HomeGrid.Prepare(isoEngine);
        isometry.Add<RoomManager>();
        isometry.Add<ActionsManager>();
        if (withPeople)
        {
            isometry.Add<LocationDataManager>();
        }
    }

    protected IEnumerator PutMailbox(string kind, string id) =>
        isoEngine.addFurnitureIsoWithPosPoints(kind + "1", kind, id, new Vector3(44, 81, 0), 1, true, true);

    protected IEnumerator PutBooth() =>
        isoEngine.addFurnitureIsoWithPosPoints("Booth1", "Booth", "Booth_ID1", new Vector3(26, 74, 0), 1, true, true);
}
