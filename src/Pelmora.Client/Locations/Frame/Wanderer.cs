namespace Pelmora.Client;

/// <summary>
/// Walks a barman or a waitress from one spot to another, with something to do at each. Every client sees a round of its own, and in it
/// nobody goes on while the player talks to them.
/// </summary>
internal static class Wanderer
{
    private const double SecondsBetweenLooks = 1;
    private const double SecondsAtWork = 4;
    private const int FarthestAside = 6;

    private static bool IsTalking => DialogsManager.instance is { isShown: true };

    public static IEnumerator Walk(IsoEngine engine, Player worker, GridPoint[] spots)
    {
        Moving moving = engine.Object.Get<Moving>()!;
        while (true)
        {
            GridPoint goal = Beside(engine, spots[Chance.Dice.Next(spots.Length)]);
            moving.moveToPoint(worker.isoID, goal.X, goal.Y);
            do
            {
                yield return Wait.Until(() => IsTalking, SecondsBetweenLooks);
                if (IsTalking)
                {
                    moving.stop(worker.isoID);
                    yield return Wait.Until(() => !IsTalking);
                    moving.moveToPoint(worker.isoID, goal.X, goal.Y);
                }
            }
            while (engine.getIsoParameters(worker.isoID) is not { } at || at.isoPointX != goal.X || at.isoPointY != goal.Y);

            yield return null;
            worker.play("emptyAction", true);
            yield return Wait.Seconds(SecondsAtWork);
            yield return Wait.Until(() => !IsTalking);
        }
    }

    /// <summary>
    /// The spots lie close to the tables, whose size comes with their pictures: a covered one would end the round for good.
    /// </summary>
    private static GridPoint Beside(IsoEngine engine, GridPoint spot) =>
        (from x in CellRange.Steps(spot.X - FarthestAside, spot.X + FarthestAside)
         from y in CellRange.Steps(spot.Y - FarthestAside, spot.Y + FarthestAside)
         where engine.isWalkable(x, y)
         orderby Math.Abs(x - spot.X) + Math.Abs(y - spot.Y)
         select new GridPoint(x, y)).FirstOrDefault(spot);
}
