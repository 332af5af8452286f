namespace Pelmora.Client;

/// <summary>Walks people and pets from cell to cell.</summary>
public sealed class Moving : SingleComponent<Moving>
{
    /// <summary>Seconds for one world unit.</summary>
    private const float Pace = 1.1180351f;

    private const float ShortestStep = 0.001f;
    private const float SameSpot = 9.9999994e-11f;

    /// <summary>Where everybody who walks is going.</summary>
    private readonly Dictionary<string, GridPoint> walking = new(StringComparer.Ordinal);

    private IsoEngine isoEngine = null!;

    /// <summary>A walk has ended; tells the iso id of the walker.</summary>
    public Signal<string> destinationEvent { get; } = new();

    /// <summary>
    /// Finds a way from where the object stands, walks it and answers its cells. Null: refused or nothing to walk; empty: there is no
    /// way.
    /// </summary>
    public List<GridPoint>? moveToPoint(string isoID, float x, float y)
    {
        if (isoEngine.getIsoParameters(isoID) is not { } p || ActionsManager.instance?.inAction(isoID) == true)
        {
            return null;
        }

        List<GridPoint>? route;
        if (x == p.isoPointX && y == p.isoPointY)
        {
            route = [new GridPoint(p.isoPointX, p.isoPointY)];
        }
        else
        {
            route = AStar.instance?.findPath(p.isoPointX, p.isoPointY, x, y);
            if (route is not { Count: > 0 })
            {
                return route;
            }

            route.RemoveAt(0);
        }

        moveByPath(isoID, route);
        return route;
    }

    /// <summary>Walks a route from a message: cells [x, y] by number.</summary>
    public void moveByPath(string isoID, Json path)
    {
        var route = new List<GridPoint>(path.Count);
        foreach (Json cell in path)
        {
            if (cell.Count >= 2)
            {
                route.Add(new GridPoint(cell[0].Int, cell[1].Int));
            }
        }

        moveByPath(isoID, route);
    }

    public void moveByPath(string isoID, List<GridPoint> path) => WalkOn(isoID, path, next: 0);

    /// <summary>Distance in the plane of the picture; not its square, whatever the name says.</summary>
    public static float distanceSquared(Vector3 a, Vector3 b) => Vector2.Distance(a.AsVector2(), b.AsVector2());

    /// <summary>Stops a walk where it is.</summary>
    public void stop(string isoID)
    {
        if (!walking.Remove(isoID))
        {
            return;
        }

        Tweens.Stop(isoID);
        if (isoEngine.getIsoObject(isoID) is { IsAlive: true } walker)
        {
            Stand(walker);
        }
    }

    /// <summary>Is somebody on the way to a cell where they can stay?</summary>
    internal bool IsPassing(string isoID) => walking.TryGetValue(isoID, out GridPoint goal) && isoEngine.isWalkable(goal.X, goal.Y);

    /// <summary>Which way somebody will look after a walk: the last step to a side decides.</summary>
    internal int FacingAtEnd(SceneObject walker, List<GridPoint> route)
    {
        for (int i = route.Count - 1; i >= 0; i--)
        {
            float aside = PlaceOf(route[i]).X - (i > 0 ? PlaceOf(route[i - 1]) : walker.Position).X;
            if (Math.Abs(aside) > ShortestStep)
            {
                return Math.Sign(aside);
            }
        }

        return walker.LocalScale.X < 0 ? -1 : 1;
    }

    protected override void Created()
    {
        base.Created();
        isoEngine = Object.Get<IsoEngine>()!;
    }

    private Vector3 PlaceOf(GridPoint cell) => isoEngine.pointToPixelsWorldUnits(new Vector3(cell.X, cell.Y, 0));

    private void WalkOn(string isoID, List<GridPoint> path, int next)
    {
        if (isoEngine.getIsoObject(isoID) is not { IsAlive: true, IsActive: true } walker)
        {
            stop(isoID);
            return;
        }

        if (next == path.Count || ActionsManager.instance?.inAction(isoID) == true)
        {
            return;
        }

        walker.Get<Player>()?.play(walker.Get<Player>()!.walkAnimation, true);
        walker.Get<AnthroPet>()?.play("walk", true);
        Vector3 current = walker.Position;
        while (next < path.Count - 1 && Vector2.DistanceSquared(current.AsVector2(), PlaceOf(path[next]).AsVector2()) < SameSpot)
        {
            // Somebody else's walker may be a step ahead here.
            next++;
        }

        Vector3 target = PlaceOf(path[next]);
        if (Vector3.DistanceSquared(current, target) < SameSpot)
        {
            Stand(walker);
            destinationEvent.Raise(isoID);
            return;
        }

        float seconds = distanceSquared(current, target) * Pace;
        walking[isoID] = path[^1];
        Tweens.Start(
            isoID, current, target, seconds > 0 ? seconds : ShortestStep, Ease.Linear, place => Step(isoID, walker, place),
            () => Reached(isoID, walker, path, next + 1), this);
    }

    private static void Stand(SceneObject walker)
    {
        walker.Get<Player>()?.play(walker.Get<Player>()!.stayAnimation, true);
        walker.Get<AnthroPet>()?.Rest();
    }

    private void Step(string isoID, SceneObject walker, Vector3 place)
    {
        if (!walker.IsAlive)
        {
            walking.Remove(isoID);
            Tweens.Stop(isoID);
            return;
        }

        Vector3 before = walker.Position;
        if (before.X != place.X)
        {
            isoEngine.rotateIso(isoID, before.X < place.X ? 1 : -1);
        }

        // z belongs to the depth order.
        walker.Position = place with { Z = before.Z };
        if (isoEngine.getIsoParameters(isoID) is { } p)
        {
            Vector3 iso = isoEngine.pixelsWorldToIsoPixelsSpace(isoEngine.unitsWorldToPixelsWorld(place));
            (p.isoX, p.isoY) = (iso.X, iso.Y);
            p.isoPointX = Rounding.NearestCell(iso.X, isoEngine.cellSize);
            p.isoPointY = Rounding.NearestCell(iso.Y, isoEngine.cellSize);
        }
    }

    private void Reached(string isoID, SceneObject walker, List<GridPoint> path, int next)
    {
        // Who has arrived and does something there isn't to be stopped as a walker any more.
        walking.Remove(isoID);
        if (next < path.Count)
        {
            WalkOn(isoID, path, next);
            return;
        }

        Stand(walker);
        destinationEvent.Raise(isoID);
    }
}
