namespace Pelmora.Client;

/// <summary>The rooms of the open home: builds the one that is shown from its document, and clears it again.</summary>
public sealed partial class RoomManager : SingleComponent<RoomManager>
{
    /// <summary>How long a room waits for pieces whose files don't come; they appear when they do.</summary>
    private const double mostSecondsOfSection = 8;

    private readonly List<Routine> loaders = [];
    private IsoEngine isoEngine = null!;
    private IsoEngine? isoEngineFloor;
    private IsoEngine? isoEngineWalls;
    private IsoEngine? isoEnginePreviewFloor;
    private IsoEngine? isoEnginePreviewWalls;

    /// <summary>The number of the room now shown.</summary>
    public static int currentRoom;

    /// <summary>A room is being built: others wait, or refuse to act.</summary>
    public bool isLoadingRoom { get; private set; }

    /// <summary>The furniture catalogue, for the prices of walls and floors.</summary>
    public Json? shop { get; private set; }

    public static void DestroyByInstance() => instance?.Destroy();

    /// <summary>Marks what can be walked and built on in a home without furniture.</summary>
    public static void PrepareGrid(IsoEngine engine)
    {
        engine.SetGrid(94, 84);
        engine.setWalkableRange(2, 3, 94, 84, true);
        engine.setBuildRange(2, 3, 94, 84, true);
        engine.setBuildRange(2, 72, 71, 72, false);
        engine.setBuildRange(71, 3, 71, 72, false);
        engine.setPutRange(0, 0, 1, 72, false);
        engine.setBuildPutRange(0, 0, 1, 72, false);
        engine.setPutRange(0, 0, 71, 2, false);
        engine.setBuildPutRange(0, 0, 71, 2, false);
        engine.setWalkableRange(2, 72, 71, 72, false);
        engine.setWalkableRange(71, 3, 71, 72, false);
    }

    /// <summary>Builds a room beside what is there already; whoever replaces a room clears it first.</summary>
    public IEnumerator loadRoom(Json? jsonData)
    {
        isLoadingRoom = true;
        try
        {
            PrepareGrid(isoEngine);
            if (jsonData?.Find("Furniture") is { IsObject: true } furniture)
            {
                yield return loadFurniture(furniture);
                isoEngine.recalculate();
            }

            yield return freePlayersPositions();
            if (jsonData?.Find("Walls") is { IsObject: true } walls && isoEngineWalls is not null)
            {
                yield return loadWalls(walls);
            }

            if (jsonData?.Find("Floor") is { IsObject: true } floor && isoEngineFloor is not null)
            {
                yield return loadFloor(floor);
            }
        }
        finally
        {
            isLoadingRoom = false;
        }
    }

    public IEnumerator loadFurniture(Json furniture) => LoadSection(furniture, static (manager, entry) =>
        manager.isoEngine.addFurnitureIsoWithPosPoints(
            entry["isoName"].Text, entry["isoTag"].Text, entry["isoID"].Text, new Vector3(entry["isoPointX"].Float, entry["isoPointY"].Float, 0),
            Side(entry), true, true));

    /// <summary>Leaves out what stands behind the walls.</summary>
    public IEnumerator loadWalls(Json walls) => LoadSection(walls, static (manager, entry) =>
    {
        float x = entry["isoPointX"].Float;
        float y = entry["isoPointY"].Float;
        return x < 2 || y < 3
            ? null
            : manager.isoEngineWalls!.addWallIso(entry["isoName"].Text, entry["isoTag"].Text, entry["isoID"].Text, Side(entry), x, y, entry["sort"].Int);
    });

    public IEnumerator loadFloor(Json floor) => LoadSection(floor, static (manager, entry) =>
        manager.isoEngineFloor!.addFloorIso(
            entry["isoName"].Text, entry["isoTag"].Text, entry["isoID"].Text, entry["isoPointX"].Float, entry["isoPointY"].Float, entry["sort"].Int));

    /// <summary>Removes furniture and coverings; people, pets, mailbox and booth stay.</summary>
    public void clearRoom()
    {
        foreach (Routine loader in loaders)
        {
            loader.Stop();
        }

        loaders.Clear();
        foreach (IsoParameters p in isoEngine.getIsoParemetersList().ToArray())
        {
            if (p.isoTag is not ("Player" or "Pet" or "Mailbox" or "MailboxFull" or "Booth"))
            {
                isoEngine.clearAreaFurnitureIso(p.isoID);
                isoEngine.destroyIso(p.isoID);
            }
        }

        isoEngine.recalculate();
        isoEnginePreviewFloor?.destroyAllIsoObjects();
        isoEnginePreviewWalls?.destroyAllIsoObjects();
        isoEngineFloor?.destroyAllIsoObjects();
        isoEngineWalls?.destroyAllIsoObjects();
    }

    protected override void Created()
    {
        base.Created();
        isoEngine = Object.Get<IsoEngine>()!;
        isoEngineFloor = Engine("isometryFloor");
        isoEngineWalls = Engine("isometryWalls");
        isoEnginePreviewFloor = Engine("isometryPreviewFloor");
        isoEnginePreviewWalls = Engine("isometryPreviewWalls");
        StartRoutine(checkDoors());
        StartRoutine(LoadCatalogue());
    }

    protected override void Destroyed()
    {
        CloseWithHome();
        currentRoom = 0;
    }

    /// <summary>The engine of one of the scene's other grids; a place may lack it.</summary>
    private IsoEngine? Engine(string name) => Object.Parent?.Find(name)?.Get<IsoEngine>();

    private static int Side(Json entry) => entry["orientation"].Int < 0 ? -1 : 1;

    private IEnumerator LoadCatalogue()
    {
        yield return AssetsManager.instance.loadWWWJSON("FurnitureShop", AssetsManager.Address("//Shops//FurnitureShop.json"));
        shop = AssetsManager.instance.getJSON("FurnitureShop");
    }

    /// <summary>
    /// Starts all pieces of a section at once and waits for them. Rooms come from other players too: an entry that can't be read is
    /// left out.
    /// </summary>
    private IEnumerator LoadSection(Json section, Func<RoomManager, Json, IEnumerator?> load)
    {
        var running = new List<Routine>(section.Count);
        foreach (string id in section.Names)
        {
            try
            {
                if (load(this, section[id]) is { } loader)
                {
                    running.Add(StartRoutine(loader));
                }
            }
            catch (Exception error) when (error is KeyNotFoundException or FormatException or OverflowException or InvalidOperationException)
            {
                Log.Warn($"a piece of the room can't be read and is left out: {error.Message}");
            }
        }

        loaders.RemoveAll(static loader => loader.IsDone);
        loaders.AddRange(running);
        yield return Wait.Until(() => running.TrueForAll(static loader => loader.IsDone), mostSecondsOfSection);
    }
}
