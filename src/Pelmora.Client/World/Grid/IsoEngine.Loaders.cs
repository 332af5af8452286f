using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>
/// Builds furniture, wall pieces and floor tiles from the content server. Each loader is a routine that its caller runs; the object
/// is found by its id afterwards, or not, when its files couldn't be had.
/// </summary>
public sealed partial class IsoEngine
{
    /// <summary>The wall that looks away from the light is a little darker, which gives a room its depth.</summary>
    private static readonly Color awayFromLight = new(0.95f, 0.93f, 0.95f);
    private const double MostSecondsOfTries = 30;

    /// <summary>Builds a piece of furniture at the grid's origin.</summary>
    public IEnumerator addFurnitureIso(string isoName, string isoTag, string isoID, int orientation, bool setCollider)
    {
        if (getIsoObject(isoID).Exists())
        {
            Log.Warn("isoFurniture already added and will be deleted");
            destroyFurnitureIso(isoID);
        }

        if (!ContentNames.Check(isoName) || !ContentNames.Check(isoTag))
        {
            yield break;
        }

        yield return FurnitureFiles.Load(isoTag, isoName, MostSecondsOfTries);
        if (FurnitureFiles.Sheet(isoName) is not { List: { } list } atlas || !atlas.Has(isoTag + ".png"))
        {
            Log.Warn($"no pictures for {isoTag} {isoName}");
            yield break;
        }

        // Built where it will stand, so that it goes with the place even while it is being set up.
        var thing = new SceneObject(isoID, Object) { Tag = TagOf(isoID), ActiveSelf = false };
        try
        {
            FurnitureController controller = thing.Add<FurnitureController>();
            controller.isoName = isoName;
            controller.isoTag = isoTag;
            controller.isoID = isoID;
            controller.orientation = orientation;
            controller.xml = list;
            controller.useCollider = setCollider;
            controller.atlas = atlas;
            yield return controller.init();

            thing.ActiveSelf = true;
            thing.LocalScale = new Vector2(0.5f * orientation, 0.5f);
            AddParameters(thing, list, orientation);
            addIso(isoName, isoTag, isoID, thing);
            isoFurnitureControllersPool[isoID] = controller;
        }
        finally
        {
            // Stopped or failed on the way: nobody would find it again.
            if (getIsoObject(isoID) != thing)
            {
                thing.Destroy();
            }
        }
    }

    /// <summary>Builds a piece of furniture on a grid point.</summary>
    public IEnumerator addFurnitureIsoWithPosPoints(
        string isoName, string isoTag, string isoID, Vector3 position, int orientation, bool setArea, bool setCollider)
    {
        yield return addFurnitureIso(isoName, isoTag, isoID, orientation, setCollider);
        setPositionPoint(isoID, position.X, position.Y, position.Z);
        if (setArea)
        {
            setAreaFurnitureIso(isoID);
        }
    }

    /// <summary>Builds a piece of wall covering; a position of -1 leaves it unplaced.</summary>
    public IEnumerator addWallIso(
        string isoName, string isoTag, string isoID, int orientation, float posPointX, float posPointY, int sortingOrder) =>
        AddCovering(isoName, isoTag, isoID, orientation, posPointX, posPointY, sortingOrder);

    /// <summary>Builds a floor tile; a position of -1 leaves it unplaced.</summary>
    public IEnumerator addFloorIso(string isoName, string isoTag, string isoID, float posPointX, float posPointY, int sortingOrder) =>
        AddCovering(isoName, isoTag, isoID, 1, posPointX, posPointY, sortingOrder);

    /// <summary>Runs loaders side by side and ends when all have ended. Empties the list.</summary>
    public IEnumerator parallelLoad(List<IEnumerator> loads) => AssetsManager.SideBySide(this, loads);

    private static string TagOf(string isoID) => isoID switch
    {
        "MailboxFull_ID1" or "Mailbox_ID1" => "Mailbox",
        "Booth_ID1" => "Booth",
        _ => "Furniture",
    };

    private IEnumerator AddCovering(string isoName, string isoTag, string isoID, int orientation, float x, float y, int order)
    {
        if (!ContentNames.Check(isoName) || !ContentNames.Check(isoTag))
        {
            yield break;
        }

        yield return FurnitureFiles.Load(isoTag, isoName, MostSecondsOfTries);
        if (PutCovering(isoName, isoTag, isoID, orientation, order) && x != -1 && y != -1)
        {
            setPositionPoint(isoID, x, y, 0);
        }
    }

    /// <summary>Builds a piece of covering at once, at the grid's origin. Its files must be there; without them it says no.</summary>
    internal bool PutCovering(string isoName, string isoTag, string isoID, int orientation, int order)
    {
        if (FurnitureFiles.Sheet(isoName) is not { List: not null } atlas || !atlas.TryGet(isoTag + ".png", out Sprite? sprite))
        {
            Log.Warn($"no picture for {isoTag} {isoName}");
            return false;
        }

        var thing = new SceneObject(isoID, Object);
        AddParameters(thing, atlas.List, orientation).sortingOrder = order;
        thing.Add(isoTag == "Wall" ? new WallController() : new FloorController());
        SpriteRenderer own = thing.Get<SpriteRenderer>()!;
        own.Sprite = sprite;
        own.Order = order;
        own.Color = orientation == 1 ? Color.White : awayFromLight;
        thing.LocalScale = new Vector2(0.5f * orientation, 0.5f);
        addIso(isoName, isoTag, isoID, thing);
        return true;
    }

    private IsoParameters AddParameters(SceneObject thing, XElement? list, int orientation)
    {
        (int width, int length) = FurnitureFiles.SizeIn(list);
        IsoParameters parameters = thing.Add<IsoParameters>();
        parameters.orientation = orientation;
        parameters.isoWidth = (orientation == 1 ? width : length) * cellSize;
        parameters.isoLength = (orientation == 1 ? length : width) * cellSize;
        return parameters;
    }
}
