namespace Pelmora.Client;

/// <summary>Walks a barman or a waitress from one spot to another, with something to do at each. Every client sees a round of its own.</summary>
internal static class Wanderer
{
    private const double SecondsBetweenLooks = 1;
    private const double SecondsAtWork = 4;

    public static IEnumerator Walk(IsoEngine engine, Player worker, GridPoint[] spots)
    {
        while (true)
        {
            GridPoint goal = spots[Random.Shared.Next(spots.Length)];
            engine.Object.Get<Moving>()!.moveToPoint(worker.isoID, goal.X, goal.Y);
            do
            {
                yield return Wait.Seconds(SecondsBetweenLooks);
            }
            while (engine.getIsoParameters(worker.isoID) is not { } at || at.isoPointX != goal.X || at.isoPointY != goal.Y);

            yield return null;
            worker.play("emptyAction", true);
            yield return Wait.Seconds(SecondsAtWork);
        }
    }
}
