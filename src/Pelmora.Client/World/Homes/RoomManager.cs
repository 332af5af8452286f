namespace Pelmora.Client;

/// <summary>The rooms of the open home: builds the one that is shown from its document, and clears it again.</summary>
public sealed partial class RoomManager : SingleComponent<RoomManager>
{
    /// <summary>How long a room waits for pieces whose files don't come; they appear when they do.</summary>
    internal const double LongestWaitForFiles = 8;

    private readonly List<Routine> loaders = [];

    /// <summary>Pieces whose pictures haven't come. They belong to the room, so a save keeps them all the same.</summary>
    private readonly List<RoomEntry> pendingPieces = [];

    /// <summary>The document that the room was built from.</summary>
    private Json? built;
    private IsoEngine isoEngine = null!;
    private IsoEngine? isoEngineFloor;
    private IsoEngine? isoEngineWalls;
    private IsoEngine? isoEnginePreviewFloor;
    private IsoEngine? isoEnginePreviewWalls;

    /// <summary>The number of the room now shown.</summary>
    public static int currentRoom;

    internal static string RoomNumber => $"{currentRoom}";

    /// <summary>A room is being built: others wait, or refuse to act.</summary>
    public bool isLoadingRoom { get; private set; }

    /// <summary>The furniture catalogue, for the prices of walls and floors.</summary>
    public Json? shop { get; private set; }

    /// <summary>Ends when <see cref="shop"/> is there, or can't be had.</summary>
    internal Routine Catalogue { get; private set; } = null!;

    /// <summary>Builds a room beside what is there already; whoever replaces a room clears it first.</summary>
    public IEnumerator loadRoom(Json? jsonData)
    {
        built = jsonData;
        return Load(jsonData);
    }

    /// <summary>Turns the room into what its document says by now. What is the same stays, with whoever uses it.</summary>
    internal IEnumerator Renew(Json room)
    {
        if (room == built)
        {
            yield break;
        }

        StopLoaders();
        ActionsManager.instance?.Halt();
        Json added = RoomEntry.EmptyRoom();
        foreach ((string name, Json pieces) in Sections(room))
        {
            Json before = built?.Find(name) ?? Json.Object();
            foreach (string id in before.Names.Where(id => pieces.Find(id)?.Write() != before[id].Write()))
            {
                Remove(name, id);
            }

            // What is new or was changed, and whatever hadn't come yet.
            foreach (string id in pieces.Names.Where(id => EngineOf(name)?.getIsoObject(id).Exists() != true))
            {
                added[name][id] = pieces[id].Clone();
            }
        }

        built = room;
        yield return Load(added);
        foreach ((string name, Json pieces) in Sections(room))
        {
            EngineOf(name)?.PutFirst(pieces.Names);
        }
    }

    private IEnumerator Load(Json? jsonData)
    {
        isLoadingRoom = true;
        try
        {
            MarkFootprints();
            if (jsonData?.Find(RoomEntry.Furniture) is { IsObject: true } furniture)
            {
                yield return loadFurniture(furniture);
                isoEngine.recalculate();
            }

            yield return freePlayersPositions();
            if (jsonData?.Find(RoomEntry.Walls) is { IsObject: true } walls && isoEngineWalls is not null)
            {
                yield return loadWalls(walls);
            }

            if (jsonData?.Find(RoomEntry.Floor) is { IsObject: true } floor && isoEngineFloor is not null)
            {
                yield return loadFloor(floor);
            }
        }
        finally
        {
            isLoadingRoom = false;
        }
    }

    public IEnumerator loadFurniture(Json furniture) => LoadSection(RoomEntry.Furniture, furniture, isoEngine, LoadPiece);

    public IEnumerator loadWalls(Json walls) => LoadSection(RoomEntry.Walls, walls, isoEngineWalls!, piece =>
        LoadCovering(piece, isoEngineWalls!, isoEngineWalls!.addWallIso(
            piece.Name, piece.Kind, piece.ID, piece.Side, piece.X, piece.Y, piece.Sort)));

    public IEnumerator loadFloor(Json floor) => LoadSection(RoomEntry.Floor, floor, isoEngineFloor!, piece =>
        LoadCovering(piece, isoEngineFloor!, isoEngineFloor!.addFloorIso(
            piece.Name, piece.Kind, piece.ID, piece.X, piece.Y, piece.Sort)));

    /// <summary>The room as a document; null while it is being built.</summary>
    public Json? saveRoom()
    {
        if (isLoadingRoom)
        {
            Notices.Show("Room is loading");
            return null;
        }

        if (isoEngineFloor is not null)
        {
            Coverings.Renumber(isoEngineFloor);
        }

        Json room = RoomEntry.EmptyRoom();
        pendingPieces.ForEach(piece => piece.AddTo(room));
        var carried = Carried as CarriedPiece;
        foreach (IsoParameters p in new[] { isoEngine, isoEngineWalls, isoEngineFloor }
            .SelectMany(static engine => engine?.getIsoParemetersList() ?? [])
            .Where(static p => !RoomEntry.IsNotFurnishing(p.isoTag)))
        {
            RoomEntry? piece = carried is null ? RoomEntry.Of(p) : carried.EntryOf(p);
            piece?.AddTo(room);
        }

        return room;
    }

    /// <summary>Tells in which room the player is, and whether they are rearranging it.</summary>
    internal void TellWhere()
    {
        SocketMultiplayer.Send("changeRoom", ("newRoom", RoomNumber), ("locationID", Whereabouts.ID), ("locationName", ""),
            ("locationType", "room"));
        if (inEditor)
        {
            SocketMultiplayer.Send("inEditModeRoom", ("mode", "true"));
        }
    }

    /// <summary>How many pieces of a name belong to the room without being seen yet.</summary>
    internal int CountPending(string isoName) => pendingPieces.Count(piece => piece.Name == isoName);

    /// <summary>Removes furniture and coverings; people, pets, mailbox and booth stay.</summary>
    public void clearRoom()
    {
        StopLoaders();
        foreach (IsoParameters p in isoEngine.getIsoParemetersList().ToArray())
        {
            if (!RoomEntry.IsNotFurnishing(p.isoTag))
            {
                isoEngine.destroyIso(p.isoID);
            }
        }

        MarkFootprints();
        isoEnginePreviewFloor?.destroyAllIsoObjects();
        isoEnginePreviewWalls?.destroyAllIsoObjects();
        isoEngineFloor?.destroyAllIsoObjects();
        isoEngineWalls?.destroyAllIsoObjects();
    }

    /// <summary>
    /// Marks the cells anew from what stands on them. Giving back one footprint isn't enough: a door would leave a closed wall behind
    /// in the middle of the room.
    /// </summary>
    internal void MarkFootprints()
    {
        HomeGrid.Prepare(isoEngine);
        isoEngine.recalculate();
    }

    protected override void Created()
    {
        base.Created();
        isoEngine = Object.Get<IsoEngine>()!;
        picker = new FurniturePicker(isoEngine);
        isoEngineFloor = Engine("isometryFloor");
        isoEngineWalls = Engine("isometryWalls");
        isoEnginePreviewFloor = Engine("isometryPreviewFloor");
        isoEnginePreviewWalls = Engine("isometryPreviewWalls");
        GameManager.instance.Leaving.Add(this, LeaveHome);
        StartRoutine(checkDoors());
        Catalogue = StartRoutine(LoadCatalogue());
    }

    protected override void Destroyed()
    {
        CloseWithHome();
        currentRoom = 0;
    }

    /// <summary>The engine of one of the scene's other grids; a place may lack it.</summary>
    private IsoEngine? Engine(string name) => Object.Parent?.Find(name)?.Get<IsoEngine>();

    private static IEnumerable<(string Name, Json Pieces)> Sections(Json room) =>
        ((string[])[RoomEntry.Furniture, RoomEntry.Walls, RoomEntry.Floor]).Select(name => (name, room.Find(name) ?? Json.Object()));

    private IsoEngine? EngineOf(string section) =>
        section switch { RoomEntry.Walls => isoEngineWalls, RoomEntry.Floor => isoEngineFloor, _ => isoEngine };

    /// <summary>Whoever uses a piece, or is on the way to it, gives that up.</summary>
    private void Remove(string section, string id)
    {
        // A piece that claimed to be somebody was never built.
        if (EngineOf(section) is not { } engine || engine.getIsoParameters(id) is not { } piece || RoomEntry.IsNotFurnishing(piece.isoTag))
        {
            return;
        }

        if (ActionsManager.instance is { } actions)
        {
            foreach (ActionRecord record in actions.actionsIDPool.Values.Where(record => record.furnitureID == id).ToArray())
            {
                actions.cancelAction(record.playerID);
            }
        }

        engine.destroyIso(id);
    }

    private void StopLoaders()
    {
        loaders.ForEach(static loader => loader.Stop());
        loaders.Clear();
        pendingPieces.Clear();
    }

    private IEnumerator LoadCatalogue()
    {
        yield return AssetsManager.instance.LoadJson("FurnitureShop", "//Shops//FurnitureShop.json");
        shop = AssetsManager.instance.getJSON("FurnitureShop");
    }

    /// <summary>Starts all pieces of a section at once and waits for them.</summary>
    private IEnumerator LoadSection(string name, Json section, IsoEngine engine, Func<RoomEntry, IEnumerator> load)
    {
        List<RoomEntry> pieces = [.. section.Select(entry => RoomEntry.Read(name, entry)).OfType<RoomEntry>()];
        List<Routine> running = pieces.ConvertAll(piece => StartRoutine(load(piece)));
        loaders.AddRange(running);
        yield return Wait.Until(() => running.TrueForAll(static loader => loader.IsDone), LongestWaitForFiles);
        loaders.RemoveAll(static loader => loader.IsDone);

        // Files come in any order, and the depth order depends on it: everybody must see the same room.
        engine.PutFirst(pieces.Select(static piece => piece.ID));
    }

    private IEnumerator LoadPiece(RoomEntry piece)
    {
        pendingPieces.Add(piece);
        yield return isoEngine.addFurnitureIsoWithPosPoints(
            piece.Name, piece.Kind, piece.ID, new Vector3(piece.X, piece.Y, 0), piece.Side, true, true);
        if (isoEngine.getIsoObject(piece.ID).Exists())
        {
            pendingPieces.Remove(piece);
        }

        if (!isLoadingRoom)
        {
            // A latecomer may belong on a table, or onto somebody's toes.
            isoEngine.recalculate();
            yield return freePlayersPositions();
        }
    }

    private IEnumerator LoadCovering(RoomEntry piece, IsoEngine engine, IEnumerator loader)
    {
        pendingPieces.Add(piece);
        yield return loader;
        if (engine.getIsoObject(piece.ID).Exists())
        {
            // Placed here too, since to the loader -1 means "nowhere", and a tile under a wall may well lie there.
            engine.setPositionPoint(piece.ID, piece.X, piece.Y, 0);
            pendingPieces.Remove(piece);
        }
    }
}
