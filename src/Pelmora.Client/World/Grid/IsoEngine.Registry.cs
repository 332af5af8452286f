namespace Pelmora.Client;

/// <summary>Everything that stands on the grid, by iso id.</summary>
public sealed partial class IsoEngine
{
    /// <summary>How much nearer one step of the order lies.</summary>
    internal const float OrderDepth = -0.0025f;

    private readonly Dictionary<string, SceneObject> isoObjectsPool = new(StringComparer.Ordinal);
    private readonly Dictionary<string, IsoParameters> isoParametersPool = new(StringComparer.Ordinal);
    private readonly List<IsoParameters> isoParametersList = [];
    private readonly Dictionary<string, Drawable> isoSpriteRenderersPool = new(StringComparer.Ordinal);
    private readonly Dictionary<string, FurnitureController> isoFurnitureControllersPool = new(StringComparer.Ordinal);
    private string sortingLayer = "Objects";

    /// <summary>Registers an object at the grid's origin. One that is there under the same id is destroyed.</summary>
    public void addIso(string isoName, string isoTag, string isoID, SceneObject isoObject)
    {
        if (isoObjectsPool.ContainsKey(isoID))
        {
            Log.Warn("isoObject already added and will be deleted " + isoID);
            destroyIso(isoID);
        }

        IsoParameters parameters = isoObject.Get<IsoParameters>() ?? isoObject.Add<IsoParameters>();
        parameters.isoID = isoID;
        parameters.isoName = isoName;
        parameters.isoTag = isoTag;
        isoParametersPool[isoID] = parameters;
        isoParametersList.Add(parameters);

        Drawable renderer = isoObject.Get<Drawable>() ?? isoObject.Add<SpriteRenderer>();
        renderer.SortingLayer = sortingLayer;
        isoSpriteRenderersPool[isoID] = renderer;

        isoObject.Name = isoID;
        isoObject.SetParent(Object);
        MoveTo(isoObject, Vector3.Zero, renderer.Order * OrderDepth);
        isoObjectsPool.Add(isoID, isoObject);
    }

    public void destroyIso(string isoID)
    {
        if (isoObjectsPool.Remove(isoID, out SceneObject? isoObject))
        {
            isoObject.Destroy();
        }

        if (isoParametersPool.Remove(isoID, out IsoParameters? parameters))
        {
            isoParametersList.Remove(parameters);
        }

        isoSpriteRenderersPool.Remove(isoID);
        isoFurnitureControllersPool.Remove(isoID);
    }

    public void destroyAllIsoObjects()
    {
        foreach (SceneObject isoObject in isoObjectsPool.Values)
        {
            isoObject.Destroy();
        }

        isoObjectsPool.Clear();
        isoParametersPool.Clear();
        isoParametersList.Clear();
        isoSpriteRenderersPool.Clear();
        isoFurnitureControllersPool.Clear();
        seenCount = 0;
    }

    /// <summary>Gives an object another id.</summary>
    public void setIsoID(string isoID, string newIsoID)
    {
        Rekey(isoObjectsPool, isoID, newIsoID)?.Name = newIsoID;

        Rekey(isoParametersPool, isoID, newIsoID)?.isoID = newIsoID;

        Rekey(isoSpriteRenderersPool, isoID, newIsoID);
        Rekey(isoFurnitureControllersPool, isoID, newIsoID)?.isoID = newIsoID;
    }

    /// <summary>Lets these objects count as registered before all others, in this order.</summary>
    internal void PutFirst(IEnumerable<string> isoIDs)
    {
        IsoParameters[] ordered = [.. isoIDs.Select(getIsoParameters).OfType<IsoParameters>().Union(isoParametersList)];
        isoParametersList.Clear();
        isoParametersList.AddRange(ordered);
        seenCount = 0;
    }

    /// <summary>Puts an object on a grid point.</summary>
    public void setPositionPoint(string isoID, float x, float y, float z)
    {
        if (isoObjectsPool.TryGetValue(isoID, out SceneObject? isoObject) && isoParametersPool.TryGetValue(isoID, out IsoParameters? p))
        {
            Vector3 iso = new Vector3(x, y, z) * cellSize;
            MoveTo(isoObject, iso, 0);
            (p.isoX, p.isoY, p.isoZ) = (iso.X, iso.Y, iso.Z);
            (p.isoPointX, p.isoPointY, p.isoPointZ) = (Rounding.Whole(x), Rounding.Whole(y), Rounding.Whole(z));
        }
    }

    /// <summary>Sets the size in cells.</summary>
    public void setSizePoint(string isoID, float width, float length, float height)
    {
        if (getIsoParameters(isoID) is { } p)
        {
            (p.isoWidth, p.isoLength, p.isoHeight) = (width * cellSize, length * cellSize, height * cellSize);
        }
    }

    /// <summary>Turns an object to its other side.</summary>
    public void rotateIso(string isoID) => rotateIso(isoID, getIsoParameters(isoID)?.orientation == 1 ? -1 : 1);

    public void rotateIso(string isoID, int orientation)
    {
        if (getIsoParameters(isoID) is { } p && p.orientation != orientation)
        {
            p.orientation = orientation;
            (p.isoWidth, p.isoLength) = (p.isoLength, p.isoWidth);
            Vector2 scale = p.Object.LocalScale;
            p.Object.LocalScale = new Vector2(MathF.Abs(scale.X) * orientation, scale.Y);
        }
    }

    public void setIsoSortingOrder(string isoID, int order)
    {
        if (getIsoSpriteRendrer(isoID) is { } renderer && getIsoParameters(isoID) is { } parameters)
        {
            parameters.sortingOrder = order;
            renderer.Order = order;
            Vector3 place = renderer.Object.Position;
            renderer.Object.Position = place with { Z = order * OrderDepth };
        }
    }

    /// <summary>The layer of everything here, also of what will be registered.</summary>
    public void setSortingLayerName(string layer)
    {
        sortingLayer = layer;
        foreach (Drawable renderer in isoSpriteRenderersPool.Values)
        {
            renderer.SortingLayer = layer;
        }
    }

    public void setIsoTag(string isoID, string isoTag)
    {
        getIsoParameters(isoID)?.isoTag = isoTag;

        getFurnitureController(isoID)?.isoTag = isoTag;
    }

    public SceneObject? getIsoObject(string isoID) => isoObjectsPool.GetValueOrDefault(isoID);

    public IsoParameters? getIsoParameters(string isoID) => isoParametersPool.GetValueOrDefault(isoID);

    /// <summary>What the depth order is written to: the avatar itself, or an empty picture on furniture.</summary>
    public Drawable? getIsoSpriteRendrer(string isoID) => isoSpriteRenderersPool.GetValueOrDefault(isoID);

    public FurnitureController? getFurnitureController(string isoID) => isoFurnitureControllersPool.GetValueOrDefault(isoID);

    public string? getIsoTag(string isoID) => getIsoParameters(isoID)?.isoTag;

    public string? getIsoName(string isoID) => getIsoParameters(isoID)?.isoName;

    public int getCountIsoObjectsByName(string isoName)
    {
        int count = 0;
        foreach (IsoParameters parameters in isoParametersList)
        {
            count += parameters.isoName == isoName ? 1 : 0;
        }

        return count;
    }

    public IReadOnlyDictionary<string, SceneObject> getIsoObjectsPool() => isoObjectsPool;

    /// <summary>In the order of registration.</summary>
    public IReadOnlyList<IsoParameters> getIsoParemetersList() => isoParametersList;

    /// <summary>Shows the skill icons of the furniture anew.</summary>
    public void showHideSkills()
    {
        foreach (FurnitureController controller in isoFurnitureControllersPool.Values)
        {
            controller.showHideSkillIcon();
        }
    }

    private static T? Rekey<T>(Dictionary<string, T> pool, string isoID, string newIsoID)
        where T : class
    {
        if (pool.Remove(isoID, out T? entry))
        {
            pool[newIsoID] = entry;
        }

        return entry;
    }

    private void MoveTo(SceneObject isoObject, Vector3 iso, float depth)
    {
        Vector3 units = pixelsWorldToUnitsWorld(isoPixelsSpaceToPixelsWorld(iso));
        isoObject.Position = units with { Z = depth };
    }
}
