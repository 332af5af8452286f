namespace Pelmora.Client;

/// <summary>Lets people and pets through: doors open near them, and nobody stays where a thing was put.</summary>
public sealed partial class RoomManager
{
    private const double SecondsBetweenLooks = 0.3;

    /// <summary>In the yard, for a room that is full.</summary>
    private static readonly GridPoint lastResort = new(35, 77);

    /// <summary>Moves everybody off blocked cells. Whoever only passes one walks on.</summary>
    public IEnumerator freePlayersPositions()
    {
        foreach (IsoParameters p in isoEngine.getIsoParemetersList())
        {
            if (IsWalker(p) && !isoEngine.isWalkable(p.isoPointX, p.isoPointY) && Moving.instance?.IsPassing(p.isoID) != true)
            {
                GridPoint free = FirstFree(p.isoPointX, p.isoPointY, 69, 70) ?? FirstFree(34, 35, 69, 70)
                    ?? FirstFree(HomeGrid.FirstX, HomeGrid.FirstY, 33, 34) ?? lastResort;

                // A walk that went on would pull the walker back.
                Moving.instance?.stop(p.isoID);
                isoEngine.setPositionPoint(p.isoID, free.X, free.Y, 0);
                if (p.isoID == GameManager.user_id)
                {
                    // The thing may be gone again when somebody comes in.
                    WalkMessages.StandAt(free, p.orientation);
                }
            }
        }

        yield break;
    }

    private static bool IsWalker(IsoParameters p) => p.isoTag is "Player" or "Pet";

    private static bool IsNear(IsoParameters door, IsoParameters walker)
    {
        int across = walker.isoPointX - door.isoPointX;
        int along = walker.isoPointY - door.isoPointY;
        if (door.orientation != 1)
        {
            (across, along) = (along, across);
        }

        return across is >= -2 and <= 1 && along is >= -1 and <= 6;
    }

    /// <summary>Opens the doors that somebody stands at. They close by themselves.</summary>
    private IEnumerator checkDoors()
    {
        IWaitable pause = Wait.Seconds(SecondsBetweenLooks);
        while (true)
        {
            yield return pause;
            IReadOnlyList<IsoParameters> all = isoEngine.getIsoParemetersList();
            for (int i = 0; i < all.Count; i++)
            {
                if (all[i].isoTag == "Door" && all[i].isoID != IsoEngine.placedIsoObject && IsSomebodyNear(all[i], all))
                {
                    isoEngine.getFurnitureController(all[i].isoID)?.openDoor();
                }
            }
        }
    }

    private static bool IsSomebodyNear(IsoParameters door, IReadOnlyList<IsoParameters> all)
    {
        for (int i = 0; i < all.Count; i++)
        {
            if (IsWalker(all[i]) && IsNear(door, all[i]))
            {
                return true;
            }
        }

        return false;
    }

    private GridPoint? FirstFree(int fromX, int fromY, int toX, int toY)
    {
        for (int x = fromX; x <= toX; x++)
        {
            for (int y = fromY; y <= toY; y++)
            {
                if (isoEngine.isWalkable(x, y))
                {
                    return new GridPoint(x, y);
                }
            }
        }

        return null;
    }
}
