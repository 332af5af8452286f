namespace Pelmora.Client;

/// <summary>What all homes have in common: the street, the shell of the room, the grids, and everything that lives on them.</summary>
public abstract class HomeScene : SceneScript
{
    private const int StreetPieces = 6;

    /// <summary>Where the corner of the grids lies in the world.</summary>
    private static readonly Vector3 gridPlace = new(13.62f, 11.77f, 0);

    private static readonly Vector3 firstStreetPiece = new(0, 7.049f, 0);
    private static readonly Vector3 streetStep = new(8.39f, 0, 0);

    /// <summary>The room from its back corner to the door, with the people in it clear of the display's lower row.</summary>
    protected static Vector2 FrontView => new(13.3f, 8.8f);

    /// <summary>Everything that belongs to the place.</summary>
    protected SceneObject scene { get; private set; } = null!;

    /// <summary>Furniture and people.</summary>
    protected IsoEngine isoEngine { get; private set; } = null!;

    protected SceneObject isometry => isoEngine.Object;

    /// <summary>Builds the home; runs from the script's start on.</summary>
    protected abstract IEnumerator Build();

    protected override void Started() => StartRoutine(Build());

    protected override void Destroyed() => scene?.Destroy();

    /// <summary>The display, the street with the shell of the room, and the camera.</summary>
    protected IEnumerator BuildSurroundings(string displayMode, Vector2 view)
    {
        scene = new SceneObject("room", GameManager.instance.mainObject);
        GUIManager.instance?.Init(displayMode);
        var loads = new List<IEnumerator>();
        for (int i = 1; i <= StreetPieces; i++)
        {
            Load($"StreetBkg{i}", $"Street-{i}");
        }

        Load("Wall1Atlas", "Wall1Atlas");
        Load("Wall2Atlas", "Wall2Atlas");
        yield return AssetsManager.instance.parallelLoad(loads);
        m_progress = 0.2;
        for (int i = 1; i <= StreetPieces; i++)
        {
            // Tiles 1 to 3 are the upper row, 4 to 6 the lower one.
            Vector3 place = (i <= 3 ? firstStreetPiece : Vector3.Zero) + (streetStep * ((i - 1) % 3));
            Background("Bkg" + i, $"StreetBkg{i}", $"{i}.png", "Backgrounds", i, place);
            yield return null;
        }

        m_progress = 0.3;
        Background("Wall1", "Wall1Atlas", "Wall1.png", "BigWallRoom", 0, new Vector3(6.43f, 4.489f, 0));
        Background("Wall2", "Wall2Atlas", "Wall2.png", "BigWallRoom", 1, new Vector3(13.47f, 4.487f, 0));
        GameManager.instance.mainCamera.Object.Position = new Vector3(view, -100);
        GameManager.instance.MoveCamera?.setBorder(0, 0, 2520, 1411);
        GameManager.instance.MoveCamera?.calcCameraPosAtCenter();

        void Load(string key, string file)
        {
            string address = AssetsManager.Address("//Backgrounds//" + file);
            loads.Add(AssetsManager.instance.loadWWW2DTexture(key + "Texture", address + ".crn"));
            loads.Add(AssetsManager.instance.loadWWWXML(key + "Xml", address + ".xml"));
        }
    }

    /// <summary>A grid for tiles, which bring their order with them.</summary>
    protected void AddFloorGrid(string name, string layer)
    {
        IsoEngine engine = AddGrid(name, layer);
        engine.setBuildRange(2, 3, RoomManager.Columns, RoomManager.Rows, true);
    }

    protected void AddWallGrid(string name, string layer)
    {
        IsoEngine engine = AddGrid(name, layer);
        engine.setBuildRange(2, 3, 2, 72, true);
        engine.setBuildRange(2, 3, 71, 3, true);
    }

    /// <summary>The grid that people walk on, with those who manage it. The other grids must be there before.</summary>
    protected void AddObjectsGrid(bool withPeople)
    {
        isoEngine = AddGrid("isometry", "Objects");
        GameManager.instance.isoEngine = isoEngine;
        scene.Add<PiecesManager>();
        RoomManager.PrepareGrid(isoEngine);
        isometry.Add<AStar>();
        isometry.Add<Moving>();
        isometry.Add<RoomManager>();
        isometry.Add<ActionsManager>();
        if (withPeople)
        {
            isometry.Add<LocationDataManager>();
        }
    }

    protected IEnumerator PutMailbox(string kind, string id) =>
        isoEngine.addFurnitureIsoWithPosPoints(kind + "1", kind, id, new Vector3(44, 81, 0), 1, true, true);

    protected IEnumerator PutBooth() => isoEngine.addFurnitureIsoWithPosPoints("Booth1", "Booth", "Booth_ID1", new Vector3(26, 74, 0), 1, true, true);

    /// <summary>The tune of all homes.</summary>
    protected void PlayMusic()
    {
        if (GameManager.OSbits == "64")
        {
            SoundManager.instance.StartRoutine(SoundManager.instance.PlayMusic("SpringMusic"));
        }
    }

    private IsoEngine AddGrid(string name, string layer)
    {
        IsoEngine engine = new SceneObject(name, scene) { Position = gridPlace }.Add<IsoEngine>();
        engine.cellSize = 7;
        engine.setSortingLayerName(layer);
        engine.renderEnabled = false;
        engine.SetGrid(RoomManager.Columns, RoomManager.Rows);
        return engine;
    }

    private void Background(string name, string key, string sprite, string layer, int order, Vector3 place)
    {
        SpriteRenderer picture = new SceneObject(name, scene) { LocalScale = new Vector2(0.5f), Position = place }.Add<SpriteRenderer>();
        picture.Sprite = AssetsManager.instance.ParseAtlas(key + "Texture", key + "Xml")?[sprite];
        picture.SortingLayer = layer;
        picture.Order = order;
    }
}
