namespace Pelmora.Client;

/// <summary>What homes and locations are both made of: pictures, a view, grids, a tune.</summary>
public abstract class PlaceScene : SceneScript
{
    /// <summary>How wide and high most places are, in pixels.</summary>
    internal static readonly Vector2 UsualSize = new(2520, 1411);

    /// <summary>Everything that belongs to the place.</summary>
    protected SceneObject scene { get; private set; } = null!;

    /// <summary>Furniture and people.</summary>
    protected IsoEngine isoEngine { get; private set; } = null!;

    protected SceneObject isometry => isoEngine.Object;

    /// <summary>Builds the place; runs from the script's start on.</summary>
    protected abstract IEnumerator Build();

    protected override void Started() => StartRoutine(Build());

    protected override void Destroyed() => scene?.Destroy();

    /// <summary>The root of the place, and the display that goes with it.</summary>
    protected void Begin(string displayMode)
    {
        scene = new SceneObject("room", GameManager.instance.mainObject);
        GUIManager.instance?.Init(displayMode);
    }

    /// <summary>Loads pictures side by side and puts them up, one a frame.</summary>
    protected IEnumerator Show(IReadOnlyList<Decoration> pictures)
    {
        yield return AssetsManager.instance.parallelLoad(
            [.. pictures.DistinctBy(picture => picture.Key).Select(picture => picture.Load())]);
        foreach (Decoration picture in pictures)
        {
            picture.Show(scene);
            yield return null;
        }
    }

    protected static void LookAt(Vector2 view, Vector2 size)
    {
        GameManager.instance.mainCamera.Object.Position = new Vector3(view, -100);
        GameManager.instance.MoveCamera?.setBorder(0, 0, size.X, size.Y);
        GameManager.instance.MoveCamera?.calcCameraPosAtCenter();
    }

    /// <summary>A grid of closed cells, which doesn't sort by depth yet.</summary>
    protected IsoEngine AddGrid(string name, string layer, Vector2 origin, int columns, int rows)
    {
        IsoEngine engine = new SceneObject(name, scene) { Position = new Vector3(origin, 0) }.Add<IsoEngine>();
        engine.cellSize = 7;
        engine.setSortingLayerName(layer);
        engine.renderEnabled = false;
        engine.SetGrid(columns, rows);
        return engine;
    }

    /// <summary>The grid that people walk on.</summary>
    protected void AddMainGrid(Vector2 origin, int columns, int rows)
    {
        isoEngine = AddGrid("isometry", "Objects", origin, columns, rows);
        GameManager.instance.isoEngine = isoEngine;
        scene.Add<PiecesManager>();
        isometry.Add<AStar>();
        isometry.Add<Moving>();
    }

    /// <summary>The fades belong to the sound manager: leaving half-way mustn't leave the music half loud.</summary>
    protected static void PlayMusic(string track = "SpringMusic")
    {
        if (GameManager.OSbits == "64")
        {
            SoundManager.instance.StartRoutine(SoundManager.instance.PlayMusic(track));
        }
    }

    /// <summary>The last step: the travel screen may go.</summary>
    protected void Finish()
    {
        m_progress = 1;
        m_isDone = true;
        isoEngine.renderEnabled = true;
    }
}
