namespace Pelmora.Client;

/// <summary>What furniture does to the cells under it.</summary>
public sealed partial class IsoEngine
{
    /// <summary>The id of the piece that is being carried in the room editor.</summary>
    public const string placedIsoObject = "placedIsoObject";

    /// <summary>Small things can stand on it.</summary>
    public static bool isTable(string isoTag) => FurnitureKind.Of(isoTag).IsTable;

    /// <summary>It can stand on a table.</summary>
    public static bool isSettable(string isoTag) => FurnitureKind.Of(isoTag).IsSmall;

    /// <summary>Marks the cells under an object as taken.</summary>
    public void setAreaFurnitureIso(string isoID)
    {
        if (getIsoParameters(isoID) is not { } p)
        {
            return;
        }

        p.setArea = true;
        var (x0, y0, x1, y1) = Footprint(p);
        setWalkableRange(x0, y0, x1, y1, p.isoTag == "Door");
        setBuildRange(x0, y0, x1, y1, false);
        if (isTable(p.isoTag))
        {
            setPutRange(x0, y0, x1, y1, true);
            setBuildPutRange(x0, y0, x1, y1, true);
        }
        else if (isSettable(p.isoTag))
        {
            SetSettableBlock(p, false);
        }
        else
        {
            setPutRange(x0, y0, x1, y1, false);
            setBuildPutRange(x0, y0, x1, y1, false);
        }
    }

    /// <summary>Gives the cells back. A door's become a closed wall again.</summary>
    public void clearAreaFurnitureIso(string isoID)
    {
        if (getIsoParameters(isoID) is not { } p)
        {
            return;
        }

        var (x0, y0, x1, y1) = Footprint(p);
        setWalkableRange(x0, y0, x1, y1, p.isoTag != "Door");
        setBuildRange(x0, y0, x1, y1, true);
        if (isSettable(p.isoTag))
        {
            SetSettableBlock(p, true);
        }
        else
        {
            setPutRange(x0, y0, x1, y1, false);
            setBuildPutRange(x0, y0, x1, y1, true);
        }
    }

    /// <summary>Marks all footprints anew: tables before what stands on them, which is raised on the way.</summary>
    public void recalculate()
    {
        foreach (IsoParameters p in isoParametersList)
        {
            if (IsMarked(p))
            {
                clearAreaFurnitureIso(p.isoID);
            }
        }

        foreach (IsoParameters p in isoParametersList)
        {
            if (IsMarked(p) && !isSettable(p.isoTag))
            {
                setAreaFurnitureIso(p.isoID);
            }
        }

        foreach (IsoParameters p in isoParametersList)
        {
            if (isSettable(p.isoTag) && !IsCarried(p))
            {
                setAreaFurnitureIso(p.isoID);
                int x = Rounding.Whole(p.isoX) / Rounding.Whole(cellSize);
                int y = Rounding.Whole(p.isoY) / Rounding.Whole(cellSize);
                bool onTable = isPut(x, y) && isPut(x + Rounding.Whole(p.isoWidth / cellSize), y + Rounding.Whole(p.isoLength / cellSize));
                setPositionPoint(p.isoID, x, y, onTable ? PlacingRules.TableHeight : 0);
            }
        }
    }

    public void destroyFurnitureIso(string isoID)
    {
        clearAreaFurnitureIso(isoID);
        destroyIso(isoID);
        recalculate();
    }

    private static bool IsMarked(IsoParameters p) => p.setArea && !IsCarried(p) && p.isoTag is not ("Player" or "Pet");

    private static bool IsCarried(IsoParameters p) => p.isoID == placedIsoObject || p.IsCarriedAlong;

    private (int X0, int Y0, int X1, int Y1) Footprint(IsoParameters p)
    {
        float x = p.isoX / cellSize;
        float y = p.isoY / cellSize;
        return (Rounding.Whole(x), Rounding.Whole(y),
            Rounding.Whole(x + (p.isoWidth / cellSize) - 1), Rounding.Whole(y + (p.isoLength / cellSize) - 1));
    }

    /// <summary>Small things leave room beside them: only the first third of each side is taken.</summary>
    private void SetSettableBlock(IsoParameters p, bool free)
    {
        float x = p.isoX / cellSize;
        float y = p.isoY / cellSize;
        setBuildPutRange(
            Rounding.Whole(x), Rounding.Whole(y), Rounding.Whole(x + Rounding.Whole(p.isoWidth / cellSize / 3)),
            Rounding.Whole(y + Rounding.Whole(p.isoLength / cellSize / 3)), free);
    }
}
